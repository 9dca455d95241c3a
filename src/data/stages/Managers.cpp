// Makes the managers of this folder's tables.
#include "data/stages/StageSpecManagers.h"
#include "data/stages/WaveSpecManager.h"
#include "data/tables/SpecMaking.h"

namespace inn {

MAKE_SPECS(AdventDungeonStageSpecManager);
MAKE_SPECS(GuerrillaDungeonStageSpecManager);
MAKE_SPECS(GuildRaidDungeonStageSpecManager);
MAKE_SPECS(InfiniteDungeonStageSpecManager);
MAKE_SPECS(ScenarioDungeonStageSpecManager);
MAKE_SPECS(WeeklyDungeonStageSpecManager);

MAKE_SPECS(WaveSpecManager);

} // namespace inn
