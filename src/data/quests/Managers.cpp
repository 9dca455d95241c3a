// Makes the managers of this folder's tables.
#include "data/quests/AdventSpecManager.h"
#include "data/quests/AdventTaskSpecManagers.h"
#include "data/quests/EventSpecManagers.h"
#include "data/quests/MainQuestSpecManagers.h"
#include "data/quests/PubRequestSpecManager.h"
#include "data/quests/QuestSpecManager.h"
#include "data/tables/SpecMaking.h"

namespace inn {

MAKE_SPECS(AdventSpecManager);

MAKE_SPECS(AdventQuestSpecManager);
MAKE_SPECS(AdventRewardSpecManager);

MAKE_SPECS(CollectEventSpecManager);
MAKE_SPECS(EventRewardSpecManager);

// These two call PubRequestSpecManager from their constructors, so it has to be there before they
// are built, although it stands below them here. The order of these lines does not show what
// depends on what.
MAKE_SPECS(EventQuestSpecManager);
MAKE_SPECS(MainQuestSpecManager);

MAKE_SPECS(PubRequestSpecManager);

MAKE_SPECS(QuestSpecManager);

} // namespace inn
