// Describes the rows of this folder's tables.
#include "data/rewards/AttendSpec.h"
#include "data/rewards/RankRewardSpecs.h"

#include "engine/records/Derive.h"

// Describes the reward rows for rankings, scores and attendance; each is a flat struct, so none
// needs the joined form.
DESCRIBE(inn::ArenaRankRewardRankingRewardSpec);
DESCRIBE(inn::ArenaRankRewardPointRewardSpec);
DESCRIBE(inn::HonorArenaRankingRewardSpec);
DESCRIBE(inn::HonorArenaPointRewardSpec);
DESCRIBE(inn::InfiniteRankingRewardSpec);
DESCRIBE(inn::InfinitePointRewardSpec);

DESCRIBE(inn::AttendSpec);
