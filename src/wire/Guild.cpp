/*
 * Lists the guild's records for DESCRIBE. GuildInfo holds the floors by type, and each floor lists
 * its helpers without their heroes; only the player's own share has them, and another member's are
 * asked for with GuildReinforceUserDetailRequestInfo.
 */
#include "wire/Guild.h"

#include "engine/records/Derive.h"

DESCRIBE(inn::GuildMemberInfo);
DESCRIBE(inn::GuildShortInfo);
DESCRIBE(inn::GuildReinforceDetailUserInfo);
DESCRIBE(inn::GuildReinforceUserInfo);
DESCRIBE(inn::GuildFloorStatusInfo);
DESCRIBE(inn::GuildInfo);
DESCRIBE(inn::CreateGuildRequestInfo);
DESCRIBE(inn::GuildDonateRequestInfo);
DESCRIBE(inn::GuildDonateResponseInfo);
DESCRIBE(inn::GuildAddViceMasterRequestInfo);
// Has no fields, so the answer tells nothing beyond its arrival.
DESCRIBE(inn::GuildAddViceMasterResultInfo);
DESCRIBE(inn::GuildRemoveViceMasterRequestInfo);
DESCRIBE(inn::GuildRemoveViceMasterResultInfo);
DESCRIBE(inn::GuildReinforceRequestInfo);
DESCRIBE(inn::GuildReinforceResultInfo);
DESCRIBE(inn::GuildReinforceUserDetailRequestInfo);
DESCRIBE(inn::GuildReinforceCompleteInfo);
DESCRIBE(inn::GuildRaidRankerShortProfile);
DESCRIBE(inn::GuildRaidExplorationShortUserInfo);
DESCRIBE(inn::GuildRaidExplorationDetailUserInfo);
DESCRIBE(inn::GuildRaidExplorationInfo);
DESCRIBE(inn::GuildRaidExplorationCompletedInfo);
DESCRIBE(inn::GuildRaidBossInfo);
DESCRIBE(inn::GuildRaidDungeonEnterInfo);
DESCRIBE(inn::GuildRaidDungeonEnterPermitInfo);
// DamagedHPAmount is an int for one fight, but 64 bits wide in GuildRaidBossInfo, where the damage
// adds up.
DESCRIBE(inn::GuildRaidDungeonReturnInfo);
DESCRIBE(inn::GuildRaidDungeonReturnPermitInfo);
DESCRIBE(inn::GuildRaidGuildRankingInfo);
DESCRIBE(inn::GuildRaidSeasonRewardInfo);
DESCRIBE(inn::GuildRaidDungeonProgressInfo);
DESCRIBE(inn::UserGuildInfo);
