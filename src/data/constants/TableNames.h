// The names of all design tables, those that only the server reads included.
#pragma once

#include <string_view>

namespace inn::SharedConstants {

constexpr std::string_view SpecName_DummyPeddlerSpec = "DummyPeddlerSpec_Data";
constexpr std::string_view SpecName_HeroSpec = "HeroSpec_Data";
constexpr std::string_view SpecName_HeroPersonalitySpec = "HeroSpec_Personality";
constexpr std::string_view SpecName_HeroReinforceSpec = "HeroReinforceSpec_Data";
constexpr std::string_view SpecName_HeroEvolutionSpec = "HeroEvolutionSpec_Data";
constexpr std::string_view SpecName_SkillSpec = "SkillSpec_Data";
constexpr std::string_view SpecName_CarpetEffectSpec = "SkillSpec_CarpetEffect";
constexpr std::string_view SpecName_PassiveSkillSpec = "SkillSpec_PassiveSkill";
constexpr std::string_view SpecName_ItemGenSpec_BaseItem = "ItemGenSpec_BaseItem";
constexpr std::string_view SpecName_ItemGenSpec_RarityConfig = "ItemGenSpec_RarityConfig";
constexpr std::string_view SpecName_ItemGenSpec_Option = "ItemGenSpec_Option";
constexpr std::string_view SpecName_ItemGenSpec_Reinforce = "ItemGenSpec_ItemReinforceData";
constexpr std::string_view SpecName_ItemGenSpec_Modify = "ItemGenSpec_ItemModifyData";
constexpr std::string_view SpecName_ItemGenSpec_Evolution = "ItemGenSpec_ItemEvolutionData";
constexpr std::string_view SpecName_ItemGenSpec_InnerGrade = "ItemGenSpec_ItemInnerGradeData";
constexpr std::string_view SpecName_ItemGenSpec_MainValueFactor = "ItemGenSpec_ItemMainValueFactorData";
constexpr std::string_view SpecName_ItemGenSpec_Craft = "ItemGenSpec_ItemCraftData";
constexpr std::string_view SpecName_PlayerExpSpec = "PlayerExpSpec_Data";
constexpr std::string_view SpecName_BuffSpec = "BuffSpec_Data";
constexpr std::string_view SpecName_LevelExpSpec = "StageSpec_Exp";
constexpr std::string_view SpecName_LevelActorSpec = "LevelActorSpec_Data";
constexpr std::string_view SpecName_LevelActorFeatureSpec = "LevelActorFeatureSpec_Data";
constexpr std::string_view SpecName_LevelAnimSpec = "LevelAnimSpec_Data";
constexpr std::string_view SpecName_WaveSpec = "WaveSpec_Data";
constexpr std::string_view SpecName_StageSpec_Scenario = "StageSpec_Scenario";
constexpr std::string_view SpecName_StageSpec_Weekly = "StageSpec_Weekly";
constexpr std::string_view SpecName_StageSpec_Guerrilla = "StageSpec_Guerrilla";
constexpr std::string_view SpecName_StageSpec_Infinite = "StageSpec_Mimic";
constexpr std::string_view SpecName_StageSpec_Event = "StageSpec_Event";
constexpr std::string_view SpecName_StageSpec_GuildRaid = "StageSpec_GuildRaid";
constexpr std::string_view SpecName_AtlasAssetSpec_Data = "AssetSpec_atlas";
constexpr std::string_view SpecName_MaterialAssetSpec_Data = "AssetSpec_material";
constexpr std::string_view SpecName_TextureSpec_Data = "AssetSpec_texture";
constexpr std::string_view SpecName_ConstStringDataSpec_Data = "ConstString_Data";
constexpr std::string_view SpecName_SoundSpec_BGM = "SoundSpec_BGM";
constexpr std::string_view SpecName_SoundSpec_LevelPickingSound = "SoundSpec_LevelPickingSound";
constexpr std::string_view SpecName_DropSetSpec_Data = "DropSetSpec_Data";
constexpr std::string_view SpecName_TutorialSpec = "TutorialSpec_data";
constexpr std::string_view SpecName_TutoScriptOnTargetFloor = "TutorialSpec_tuto_targetfloor";
constexpr std::string_view SpecName_TutoScriptOnUI = "TutorialSpec_tuto_ui";
constexpr std::string_view SpecName_TutoScriptOnSimpleSpeechUI = "TutorialSpec_tuto_simplespeechui";
constexpr std::string_view SpecName_TutoScriptOnScreenScroll = "TutorialSpec_tuto_screenscroll";
constexpr std::string_view SpecName_TutoScriptOnScreenIndicator = "TutorialSpec_tuto_screenindicator";
constexpr std::string_view SpecName_IntroBattleSpec = "IntroBattleSpec_Data";
constexpr std::string_view SpecName_QuestSpec = "QuestSpec_Quest";
constexpr std::string_view SpecName_Speech = "SpeechSpec_Data";
constexpr std::string_view SpecName_CashShopSpec = "CashshopSpec_CashShop";
constexpr std::string_view SpecName_CashShopGachaHeroSpec = "CashshopSpec_GachaHero";
constexpr std::string_view SpecName_CashShopGachaEquipSpec = "CashshopSpec_GachaEquip";
constexpr std::string_view SpecName_CashShopPackageSpec = "CashshopSpec_Package";
constexpr std::string_view SpecName_LuckyShopSpec = "LuckyShopSpec_Data";
constexpr std::string_view SpecName_LuckyShopPackageSpec = "LuckyShopSpec_Package";
constexpr std::string_view SpecName_LuckyShopGoldGachaSpec = "LuckyShopSpec_GoldGacha";
constexpr std::string_view SpecName_LuckyShopEquipGachaSpec = "LuckyShopSpec_EquipGacha";
constexpr std::string_view SpecName_ExplorationSpec = "ExplorationSpec_Data";
constexpr std::string_view SpecName_ExplorationFindDungeonEventSpec = "ExplorationSpec_DungeonList";
constexpr std::string_view SpecName_MercenaryBrokerSpec = "MercenaryBrokerSpec_Data";
constexpr std::string_view SpecName_LevelEnhancementSpec = "LevelEnhancementSpec_Data";
constexpr std::string_view SpecName_MailTemplate = "MailTemplate";
constexpr std::string_view SpecName_ChatMessageTemplate = "ChatMessageTemplate";
constexpr std::string_view SpecName_MenuSpec_Item = "MenuSpec_Item";
constexpr std::string_view SpecName_MenuSpec_Category = "MenuSpec_Category";
constexpr std::string_view SpecName_SwearWordSpec = "SwearWordSpec_Data";
constexpr std::string_view SpecName_SwearWordNameBlacklistSpec = "SwearWordSpec_Blacklist";
constexpr std::string_view SpecName_InnManagementSpec = "InnManagementSpec_Data";
constexpr std::string_view SpecName_AttendSpec = "AttendSpec_Data";
constexpr std::string_view SpecName_AttendEventSpec = "AttendSpec_Event";
constexpr std::string_view SpecName_AttendComebackSpec = "AttendSpec_Comeback";
constexpr std::string_view SpecName_FormationSpec = "FormationSpec_Data";
constexpr std::string_view SpecName_RestaurantSpec = "RestaurantSpec_Data";
constexpr std::string_view SpecName_RestaurantReinforceSpec = "RestaurantSpec_Reinforce";
constexpr std::string_view SpecName_AlchemySpec = "AlchemySpec_Data";
constexpr std::string_view SpecName_AlchemyItemListSpec = "AlchemySpec_ItemList";
constexpr std::string_view SpecName_AlchemyReinforceSpec = "AlchemySpec_Reinforce";
constexpr std::string_view SpecName_PubRequestSpec = "PubRequestSpec_Data";
constexpr std::string_view SpecName_PubRequestEnchantSpec = "PubRequestSpec_Enchant";
constexpr std::string_view SpecName_PubRequestBaseSpec = "PubRequestSpec_TypeCollecting";
constexpr std::string_view SpecName_PubRequestActingSpec = "PubRequestSpec_TypeActing";
constexpr std::string_view SpecName_PubRequestPlayingSpec = "PubRequestSpec_TypePlaying";
constexpr std::string_view SpecName_PubRequestSpecialActingSpec = "PubRequestSpec_TypeQuestItem";
constexpr std::string_view SpecName_PubRequestBranchSpec = "PubRequestSpec_TypeBranch";
constexpr std::string_view SpecName_ArenaRankRewardSpec_RankingRewardData =
    "ArenaRankRewardSpec_RankingRewardData";
constexpr std::string_view SpecName_ArenaRankRewardSpec_PointRewardData =
    "ArenaRankRewardSpec_PointRewardData";
constexpr std::string_view SpecName_HonorArenaRankRewardSpec_RankingRewardData =
    "HonorArenaRankRewardSpec_RankingRewardData";
constexpr std::string_view SpecName_HonorArenaRankRewardSpec_PointRewardData =
    "HonorArenaRankRewardSpec_PointRewardData";
constexpr std::string_view SpecName_ArenaDummySpec_Data = "ArenaDummySpec_Data";
constexpr std::string_view SpecName_InfiniteRankRewardSpec_RankingRewardData =
    "InfiniteRankRewardSpec_RankingRewardData";
constexpr std::string_view SpecName_InfiniteRankRewardSpec_PointRewardData =
    "InfiniteRankRewardSpec_PointRewardData";
constexpr std::string_view SpecName_BedroomSpec = "BedroomSpec_Data";
constexpr std::string_view SpecName_BedroomConstantsSpec = "BedroomSpec_Cosntants";
constexpr std::string_view SpecName_InnOwnerRoomSpec = "InnOwnerRoomSpec_Data";
constexpr std::string_view SpecName_TrainingRoomSpec = "TrainingRoomSpec_Data";
constexpr std::string_view SpecName_TrainingRoomConstantsSpec = "TrainingRoomSpec_Cosntants";
constexpr std::string_view SpecName_BlacksmithSpec = "BlacksmithSpec_Data";
constexpr std::string_view SpecName_LobbySpec = "LobbySpec_Data";
constexpr std::string_view SpecName_AdventTimeSpec = "AdventTimeSpec_Data";
constexpr std::string_view SpecName_AdventSpec = "AdventSpec_Data";
constexpr std::string_view SpecName_AdventDungeonStageSpec = "AdventSpec_DungeonStage";
constexpr std::string_view SpecName_AdventDungeonQuestSpec = "AdventSpec_DungeonQuest";
constexpr std::string_view SpecName_AdventBaseQuestSpec = "AdventSpec_QuestTypeBase";
constexpr std::string_view SpecName_AdventRareQuestSpec = "AdventSpec_QuestTypeRare";
constexpr std::string_view SpecName_AdventRewardSpec = "AdventSpec_Reward";
constexpr std::string_view SpecName_MainQuestSpec = "PubRequestSpec_Main";
constexpr std::string_view SpecName_EventQuestSpec = "PubRequestSpec_Event";
constexpr std::string_view SpecName_IntroSceneSpec = "IntroSceneSpec_Data";
constexpr std::string_view SpecName_SkillLevelUpSpec = "HeroSpec_SkillLevelUp";
constexpr std::string_view SpecName_HonorShopSpec = "HonorshopSpec_Data";
constexpr std::string_view SpecName_HonorShopHonorGachaSpec = "HonorshopSpec_HonorGacha";
constexpr std::string_view SpecName_InfiniteShopSpec = "InfiniteShopSpec_Data";
constexpr std::string_view SpecName_InfiniteShopGachaTypeSpec = "InfiniteShopSpec_GachaType";
constexpr std::string_view SpecName_NoticeSpec = "NoticeSpec_Data";
constexpr std::string_view SpecName_NoticeRewardSpec = "NoticeSpec_RewardData";
constexpr std::string_view SpecName_CollectEventSpec = "CollectEvent_Data";
constexpr std::string_view SpecName_EventRewardSpec = "EventRewardSpec_Data";
constexpr std::string_view SpecName_EventRewardGachaHeroSpec = "EventRewardSpec_GachaHero";
constexpr std::string_view SpecName_EventRewardGachaEquipSpec = "EventRewardSpec_GachaEquip";
constexpr std::string_view SpecName_GuildSpec = "GuildSpec_Data";
constexpr std::string_view SpecName_GuildAttendSpec = "GuildSpec_AttendReward";
constexpr std::string_view SpecName_GuildShopSpec = "GuildShopSpec_Data";
constexpr std::string_view SpecName_GuildShopGachaSpec = "GuildShopSpec_GuildShopGacha";
constexpr std::string_view SpecName_GuildReinforceSpec = "GuildReinforceSpec_Data";
constexpr std::string_view SpecName_GuildReinforceAccelerateSpec = "GuildReinforceSpec_Acceleration";
constexpr std::string_view SpecName_GuildExploration = "GuildExplorationSpec_Data";
constexpr std::string_view SpecName_GuildRaidGuildReward = "GuildRaidRewardSpec_GuildReward";
constexpr std::string_view SpecName_GuildRaidExplorationReward = "GuildRaidRewardSpec_ExplorationReward";
constexpr std::string_view SpecName_GuildRaidBattleReward = "GuildRaidRewardSpec_BattleReward";
constexpr std::string_view SpecName_GuildRaidRewardGachaTable = "GuildRaidRewardSpec_RewardGachaTable";
constexpr std::string_view SpecName_GameRoomSlotMachineSpec = "ArcadeSpec_Slot";
constexpr std::string_view SpecName_GameRoomGuestSpec = "ArcadeSpec_Guest";
constexpr std::string_view SpecName_GameRoomGuestConditionSpec = "ArcadeSpec_GuestCondition";
constexpr std::string_view SpecName_GameRoomClearingHouseDataSpec = "ArcadeShopSpec_Data";
constexpr std::string_view SpecName_GameRoomClearingHouseRewardGachaSpec = "ArcadeShopSpec_RewardGacha";
constexpr std::string_view SpecName_GameRoomClearingHouseHeroGachaSpec = "ArcadeShopSpec_HeroGacha";
constexpr std::string_view SpecName_GameRoomClearingHouseEquipGachaSpec = "ArcadeShopSpec_EquipGacha";
constexpr std::string_view SpecName_GameRoomClearingHouseMaterialGachaSpec = "ArcadeShopSpec_MaterialGacha";
constexpr std::string_view SpecName_BuildLocalizingSpec_Hero = "BuildLocalizingSpec_Hero";
constexpr std::string_view SpecName_VornhollowConstantsSpec = "VornhollowConstants_Data";
constexpr std::string_view SpecName_ServerStringSpec_Data = "ServerString_Data";
constexpr std::string_view SpecName_LoginTimeRewardSpec_Data = "LoginTimeRewardSpec_Data";
constexpr std::string_view SpecName_ServerMaintenanceSpec_Data = "ServerMaintenanceSpec_Data";
constexpr std::string_view SpecName_CouponSpec_Data = "CouponSpec_Data";
constexpr std::string_view SpecName_CouponSpec_Reward = "CouponSpec_Reward";

} // namespace inn::SharedConstants
