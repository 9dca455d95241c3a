#include "wire/Arena.h"

#include "engine/records/Derive.h"

DESCRIBE(inn::ArenaPlayerInfo);
DESCRIBE(inn::ArenaStatusInfo);
DESCRIBE(inn::ArenaBeginRequestInfo);
DESCRIBE(inn::ArenaLeaderboardSelectRequestInfo);
DESCRIBE(inn::ArenaRankerShortProfile);
DESCRIBE(inn::ArenaSeasonRewardInfo);
DESCRIBE(inn::HonorArenaMatchingCandidatesInfo);
DESCRIBE(inn::HonorArenaFreeRefreshMatchingCountCheckInfo);
DESCRIBE(inn::HonorArenaRefreshMatchingResultInfo);
DESCRIBE(inn::HonorArenaBeginRequestInfo);
DESCRIBE(inn::HonorArenaSeasonRewardInfo);
DESCRIBE(inn::HonorArenaRankerListInfo);
DESCRIBE(inn::HonorArenaRankerPartyInfo);
DESCRIBE(inn::HonorArenaSuperGrandSlamRankerParyInfo);
DESCRIBE(inn::HonorArenaSuperGrandSlamRuneInfo);
DESCRIBE(inn::HonorArenaWinnerMascotInfo);
DESCRIBE(inn::HonorArenaRankerListRequestInfo);
DESCRIBE(inn::HonorArenaRankerPartyRequestInfo);
