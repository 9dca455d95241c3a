// The numbers that the game is balanced with: costs, intervals, factors, switches.
//
//     const double share = stage.StageLevel / VornhollowConstants.DefFactor;
//
// They come from the first table that is read while the game starts, which the server may replace. Until
// then they are 0.
#pragma once

namespace inn {

struct TunableNumbers {
    // Stamina, friends and the inventory.
    int StaminaSupplyIntervalMinutes = 0;
    int StaminaRefillGemCost = 0;
    int StaminaRefillFriendshipCost = 0;
    int StaminaHalfRefillGemCost = 0;
    int SenderFriendShipPointCount = 0;
    int ReceiverFriendShipPointCount = 0;
    int MaxFriendShipPoint = 0;
    int InventoryExtendedSize = 0;
    int InventoryExtendGemCost = 0;

    // Heroes.
    float HeroStatGrowthFactor = 0;
    int HeroMinLevel = 0;
    int HeroReinforcementLimit = 0;
    int HeroFirstMaxLevelGemRewardCount = 0;
    int HeroRepeatedMaxLevelGemRewardCount = 0;
    float SubscriptionExpBonusRate = 0;
    int DungeonKeyCountByNotTransforming = 0;
    int TransformLimitDay = 0;

    // Gems for small things.
    int AllRebirthGemCost = 0;
    int ChangeNameGemCost = 0;
    int PubRequestRefreshGemCost = 0;
    float ImmediateGemCostConstC = 0;
    float ImmediateGemCostConstD = 0;

    // Work in the inn.
    int FloorMaxLevel = 0;
    float LaborTimeMinFactor = 0;
    float ProductionPowerC = 0;
    float ProductionPowerM = 0;
    float MaxProductionPowerBonusByReinforcement = 0;
    int MaxSerializedWorkCount = 0;
    int CashShopIndex_For_MaxSerializedWorkBonus = 0;
    float MaxSerializedWorkBonus_BySubscription = 0;

    // Dungeons.
    int MaxDailyDungeonClearCount = 0;
    int DailyDungeonResetGemCost = 0;
    int MaxGuerrillaDungeonClearCount = 0;
    int LastScenarioDungeonIndex = 0;
    int InfiniteResetRoundGemCost = 0;
    int TurnOnBattleStartMessages = 0;

    // Both arenas.
    int MaxArenaTicket = 0;
    int MaxHonorArenaTicket = 0;
    int HonorArenaMatchingListRefreshCostGem = 0;
    int ArenaBattleTimeSeconds = 0;
    int ArenaSuddenDeathBeginTimeInSeconds = 0;
    float ArenaSuddenDeathAttackUpCoefficient = 0;
    float ArenaSuddenDeathHealUpCoefficient = 0;
    float PvPHealFactor = 0;
    float PvPHpFactor = 0;
    float PvPDefenceFactor = 0;
    float PvPAttackFactor = 0;

    // Fighting.
    int DefFactor = 0;
    float DefenceLogFactor = 0;
    int UseOldDefence = 0;
    int MaxCriticalChance = 0;
    int UseMaxCriticalDamageRatio = 0;
    float MaxCriticalDamageRatio = 0;
    int MaxBlockChance = 0;
    int UseMaxBlockDamageReductionRate = 0;
    float MaxBlockDamageReductionRate = 0;
    int MinHitChance = 0;
    int DamageRandomizerRange = 0;
    int UseSkillDistanceAddition = 0;
    float AttackReductionByConfusion = 0;
    float ManaGainRatioByCarpet = 0;

    // Healing.
    float HealerAttackRatio = 0;
    float SelfHealReduction = 0;
    float TankerHealingBonus = 0;
    float HealerHealingReduction = 0;
    float HealingCarpetPaneltyToHealer = 0;
    float AttackToHealRatioMin = 0;
    float AttackToHealRatioMax = 0;
    float AttackToHealRatioForMonster = 0;

    // The mercenary broker.
    int TradeOn = 0;
    float TradeNormalCalculatorGrade1 = 0;
    float TradeNormalCalculatorGrade2 = 0;
    float TradeNormalCalculatorGrade3 = 0;
    float TradeNormalCalculatorGrade4 = 0;
    float TradeNormalCalculatorGrade5 = 0;
    float TradeNormalReinforceMaxValue = 0;

    // Guilds and their raid.
    int GuildCreateGemCost = 0;
    int GuildNameChangeGemCost = 0;
    int GuildDonationGemCostMin = 0;
    int GuildDonationGoldCostMin = 0;
    int GuildDonationGemToToken = 0;
    float GuildDonationGoldToToken = 0;
    int GuildExplorationPointFactor = 0;
    float GuildExplorationSoulStoneFactor = 0;
    int GuildExplorationAccCostMin = 0;
    int GuildExplorationAccSoulStoneFactor = 0;
    int GuildExplorationResetCost = 0;
    int GuildRaidMaxClearCount = 0;
    int GuildRaidRefreshGemCost = 0;
    int GuildRaidRefreshGemCostAdd = 0;
    float GuildBattlePointFactor = 0;

    // Switches that the table may leave out.
    int Int_RewardVideoIntervalInS = 0;
    int Int_EnableAds = 0;
    int Int_EnableAdsToAll = 0;
    int Int_LimitedAdsUserID = 0;
    int Int_DisableAquisitionNotice = 0;
    int Int_EnableSaraNewSkill = 0;
    int Int_EnableInfiniteDungeon = 0;
    int Int_EnableGuildRaid = 0;

    // --- Not used by the game yet

    // Stamina, friends and the inventory.
    int InitialInventorySizeForEquipment = 0;
    int InitialInventorySizeForMaterial = 0;
    int InitialInventorySizeForHero = 0;

    // What a new account has.
    int InitialGoldAmount = 0;
    int InitialGemAmount = 0;
    int InitialHonorPoint = 0;
    int InitialMedalAmount = 0;

    // Heroes.
    float ExpRatioGrade1 = 0;
    float ExpRatioGrade2 = 0;
    float ExpRatioGrade3 = 0;
    float ExpRatioGrade4 = 0;
    float ExpRatioGrade5 = 0;
    int ExpLarge = 0;
    int DungeonKeyCountForUpdate = 0;
    float EnchantFactor = 0;

    // Work in the inn.
    int ExplorationTimeReductionByAdsInM = 0;
    int RestaurantTimeReductionByAdsInM = 0;
    int AlchemyTimeReductionByAdsInM = 0;
    int MaxRewardTypeCount = 0;

    // Dungeons.
    float AutoBattleBannerDurationInM = 0;
    float BannerAdjustment = 0;

    // Both arenas.
    int ArenaBattleTimeMinutes = 0;
    int ArenaTicketSupplyIntervalMinutes = 0;
    int ArenaTicketGemCost = 0;
    int HonorArenaBattleTimeMinutes = 0;
    int HonorArenaTicketSupplyIntervalMinutes = 0;
    int HonorArenaTicketGemCost = 0;

    // Fighting.
    int UseOldCriticalChance = 0;

    // The mercenary broker.
    float TradeGradeBonus = 0;
    float TradeLevelBonus = 0;
    float TradeGradeFactor = 0;
    float TradeLevelFactor = 0;

    // Guilds and their raid.
    int GuildReinforcePointFactorPerSeconds = 0;
    int GuildDeleteMasterIdleHours = 0;
    int GuildDeleteCheckPeriodHours = 0;

    // Events and chat.
    int Event_hny_21_IngredientDropFlag = 0;
    float Event_hny_21_IngredientDropRatio = 0;
    float Event_hny_21_IngredientOneMoreDropRatio = 0;
    float GetChatMessageIntervalInS = 0;
    float GetChatMessageMaxIntervalInS = 0;

    // Switches that the table may leave out.
    int Int_RealModeAds = 0;
};

extern const TunableNumbers& VornhollowConstants;

} // namespace inn
