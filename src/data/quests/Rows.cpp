// Describes the rows of this folder's tables.
#include "data/quests/AdventSpecs.h"
#include "data/quests/EventSpecs.h"
#include "data/quests/MainQuestSpecs.h"
#include "data/quests/PubRequestSpecs.h"
#include "data/quests/QuestSpec.h"

#include "engine/records/Derive.h"

// Describes the quest row types to the record code. Flat structs are named alone; the joined form
// names a row type and then the structs that hold its columns, leaving out what the row type adds
// itself, such as the ItemID list.
DESCRIBE(inn::QuestSpec);

DESCRIBE_JOINED(inn::PubCollectingRequestSpec, inn::PubCollectingRequestColumns);
DESCRIBE(inn::PubActingRequestSpec);
DESCRIBE(inn::PubPlayingRequestSpec);
DESCRIBE_JOINED(inn::PubRequestSpec, inn::PubRequestColumns);
DESCRIBE(inn::PubRequestEnchantSpec);

DESCRIBE_JOINED(inn::PubQuestItemRequestSpec, inn::PubActingRequestSpec, inn::QuestItemColumns);
// PubRequestColumns also serves commissions and event quests, so a field added there changes the
// columns of all three.
DESCRIBE_JOINED(inn::MainQuestSpec, inn::PubRequestColumns, inn::MainQuestColumns);
DESCRIBE_JOINED(inn::PubQuestBranchSpec, inn::PubQuestBranchColumns);
DESCRIBE_JOINED(inn::EventQuestSpec, inn::PubRequestColumns, inn::MainQuestColumns, inn::EventQuestColumns);

DESCRIBE(inn::AdventSpec);
DESCRIBE_JOINED(inn::AdventTimeSpec, inn::AdventTimeColumns);
DESCRIBE_JOINED(inn::AdventBaseQuestSpec, inn::AdventBaseQuestColumns);
DESCRIBE(inn::AdventRareQuestSpec);
DESCRIBE_JOINED(inn::AdventQuestSpec, inn::AdventQuestColumns);
DESCRIBE(inn::AdventRewardSpec);

DESCRIBE(inn::EventRewardSpec);
DESCRIBE(inn::EventRewardGachaHeroSpec);
DESCRIBE(inn::EventRewardGachaEquipSpec);
DESCRIBE_JOINED(inn::CollectEventSpec, inn::CollectEventColumns);
