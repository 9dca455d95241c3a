// Makes the managers of this folder's tables.
#include "data/rewards/AttendSpecManager.h"
#include "data/rewards/RankRewardSpecManagers.h"
#include "data/tables/SpecMaking.h"

namespace inn {

MAKE_SPECS(AttendSpecManager);

MAKE_SPECS(ArenaRankRewardSpecManager);
MAKE_SPECS(HonorArenaRankRewardSpecManager);
MAKE_SPECS(InfiniteRankRewardSpecManager);

} // namespace inn
