#include "data/SpecOrder.h"

namespace inn {

template <class Manager, class... Names>
SpecStep::SpecStep(int group, std::shared_ptr<Manager> SpecManagers::* field, Names... tables)
    : Group(group), Tables{tables...}, Create([field, names = Tables](SpecManagers& specs) {
          specs.*field = MakeSpecManager<Manager>(specs, names);
      }) {}

std::span<const SpecStep> SpecOrder() {
    using All = SpecManagers;
    static const SpecStep order[] = {
        {0, &All::BGMSpecManager, "SoundSpec_BGM"},
        {0, &All::SoundSourceSettingSpecManager, "SoundSpec_Settings"},
        {0, &All::ConstStringDataSpecManager, "ConstString_Data"},
        {0, &All::IntroSceneSpecManager, "IntroSceneSpec_Data"},
        {0, &All::IntroLangSpec, "LangSpecIntro_Data"},
        {0, &All::PlayTipLang, "LangSpecTip_Data"},

        {1, &All::VornhollowConstantSpecManager, "VornhollowConstants_Data"},
        {1, &All::SwearFilter, "SwearWordSpec_Data"},
        {1, &All::ItemGenSpec, "ItemGenSpec_BaseItem", "ItemGenSpec_RarityConfig", "ItemGenSpec_Option",
         "ItemGenSpec_ItemCraftData", "ItemGenSpec_ItemReinforceData", "ItemGenSpec_ItemModifyData",
         "ItemGenSpec_ItemInnerGradeData", "ItemGenSpec_ItemMainValueFactorData"},
        {1, &All::PlayerLevelSpec, "PlayerExpSpec_Data"},
        {1, &All::BuffSpecManager, "BuffSpec_Data"},
        {1, &All::ItemDropSetManager, "DropSetSpec_Data"},

        {2, &All::SkillSpec, "SkillSpec_Data", "SkillSpec_CarpetEffect"},
        {2, &All::PassiveSkillSpec, "SkillSpec_PassiveSkill"},
        {2, &All::HeroNameLangSpec, "LangSpecHeroName_Data"},
        {2, &All::ItemNameLangSpec, "LangSpecItemName_Data"},
        {2, &All::SkillNameLangSpec, "LangSpecSkillName_Data"},
        {2, &All::HeroDescLangSpec, "LangSpecHeroDesc_Data"},
        {2, &All::HeroPersonailtyNameLangSpec, "LangSpecHeroPersonalityName_Data"},

        {3, &All::HeroPersonailtyDescLangSpec, "LangSpecHeroPersonalityDesc_Data"},
        {3, &All::SkillDescLangSpec, "LangSpecSkillDesc_Data"},
        {3, &All::InformationLangSpec, "LangSpecInformation_Data"},
        {3, &All::StatNameSpec, "LangSpecStat_Data"},
        {3, &All::MessageTemplateNameLangSpec, "LangSpecMessageTemplate_Data"},
        {3, &All::LocationNameLangSpec, "LangSpecLocation_Data"},

        {4, &All::StageNameScenarioLangSpec, "LangSpecStageNameScenario_Data"},
        {4, &All::StageNameGuerrillaLangSpec, "LangSpecStageNameGuerrilla_Data"},
        {4, &All::StageNameWeeklyLangSpec, "LangSpecStageNameWeekly_Data"},
        {4, &All::StageNameAdventLangSpec, "LangSpecStageNameAdvent_Data"},
        {4, &All::StageNameEventLangSpec, "LangSpecStageNameEvent_Data"},
        {4, &All::DungeonTitleNameWeeklyLangSpec, "LangSpecTitleNameWeekly_Data"},
        {4, &All::DungeonTitleNameEventLangSpec, "LangSpecTitleNameEvent_Data"},

        {5, &All::MenuCategoryLangSpec, "LangSpecMenuCategory_Data"},
        {5, &All::MenuItemLangSpec, "LangSpecMenuItem_Data"},
        {5, &All::QuestMissionTextLang, "LangSpecQuestMissionText_Data"},
        {5, &All::QuestAchievementTitleLang, "LangSpecQuestAchievementTitle_Data"},

        {6, &All::PubRequestTitleLang, "LangSpecPubRequestTitle_Data"},
        {6, &All::PubRequestDescLang, "LangSpecPubRequestDesc_Data"},
        {6, &All::PubRequestClientLang, "LangSpecPubRequestClient_Data"},
        {6, &All::PubRequestConditionLang, "LangSpecPubRequestCondition_Data"},

        {7, &All::StoryScriptLang, "LangSpecStoryScript_Data"},
        {7, &All::HeroClassTypeNameLang, "LangSpecHeroClassType_Data"},
        {7, &All::HeroClassTypeDescNameLang, "LangSpecHeroClassTypeDescription_Data"},
        {7, &All::AttendUiNameLang, "LangSpecAttendUiName_Data"},
        {7, &All::FormationUiNameLang, "LangSpecFormationUiName_Data"},
        {7, &All::CashShopLang, "LangSpecCashShop_Data"},
        {7, &All::InfiniteShopLang, "LangSpecInfiniteShop_Data"},

        {8, &All::InnManagementLang, "LangSpecInnManagement_Data"},
        {8, &All::ItemKindLang, "LangSpecItemKind_Data"},
        {8, &All::SpeechLang, "LangSpecSpeech_Data"},
        {8, &All::LevelActorNameLang, "LangSpecLevelActorName_Data"},
        {8, &All::MainQuestContentLang, "LangSpecMainQuestLockContent_Data"},
        {8, &All::DifficultyLang, "LangSpecDifficulty_Data"},
        {8, &All::ArcadeShopLang, "LangSpecArcadeShop_Data"},
        {8, &All::D5RetentionLang, "LangSpecD5Retention_Data"},
        {8, &All::StoryScriptManager, "StoryScriptSpec_Data"},

        {9, &All::LevelUp, "StageSpec_Exp"},
        {9, &All::HeroEvolutionSpec, "HeroEvolutionSpec_Data"},
        {9, &All::HeroReinforceSpec, "HeroReinforceSpec_Data"},
        {9, &All::HeroSpec, "HeroSpec_Data", "HeroSpec_Personality"},

        {10, &All::HeroActorSpec, "HeroActorSpec_Data"},
        {10, &All::HeroActorPrefabSpec, "HeroActorPrefabSpec_Data"},
        {10, &All::PropActorSpec, "PropActorSpec_Data"},
        {10, &All::LevelSpec, "LevelActorSpec_Data", "LevelActorFeatureSpec_Data", "LevelAnimSpec_Data"},

        {11, &All::ScenarioDungeonStageSpec, "StageSpec_Scenario"},

        {12, &All::WeeklyDungeonStageSpec, "StageSpec_Weekly"},
        {12, &All::GuerrillaDungeonStageSpec, "StageSpec_Guerrilla"},
        {12, &All::InfiniteDungeonStageSpec, "StageSpec_Mimic"},
        {12, &All::GuildRaidDungeonStageSpec, "StageSpec_GuildRaid"},
        {12, &All::WaveSpec, "WaveSpec_Data"},

        {13, &All::ExplorationSpec, "ExplorationSpec_Data", "ExplorationSpec_DungeonList"},
        {13, &All::MercenaryBrokerSpec, "MercenaryBrokerSpec_Data"},
        {13, &All::MercenaryBrokerLang, "LangSpecMercenaryBroker_Data"},
        {13, &All::SpeechSpecManager, "SpeechSpec_Data"},

        {14, &All::LevelPickingSoundSpecManager, "SoundSpec_LevelPickingSound"},
        {14, &All::HeroVoiceSpecManager, "HeroVoiceSpec_Data"},
        {14, &All::MenuCategorySpec, "MenuSpec_Category"},
        {14, &All::MenuItemSpec, "MenuSpec_Item"},

        {15, &All::QuestSpecManager, "QuestSpec_Quest"},
        {15, &All::CashShopSpecManager, "CashshopSpec_CashShop", "CashshopSpec_Package"},
        {15, &All::GachaSpecManager, "CashshopSpec_GachaHero", "CashshopSpec_GachaEquip"},
        {15, &All::AttendSpecManager, "AttendSpec_Data", "AttendSpec_Event", "AttendSpec_Comeback"},

        {16, &All::BlacksmithSpecManager, "BlacksmithSpec_Data"},
        {16, &All::LobbySpecManager, "LobbySpec_Data"},
        {16, &All::InnManagementSpecManager, "InnManagementSpec_Data"},
        {16, &All::TrainingRoomSpecManager, "TrainingRoomSpec_Data"},
        {16, &All::SkillLevelUpSpecManager, "HeroSpec_SkillLevelUp"},

        {17, &All::FormationSpecManager, "FormationSpec_Data"},
        {17, &All::RestaurantSpecManager, "RestaurantSpec_Data"},
        {17, &All::RestaurantReinforceSpecManager, "RestaurantSpec_Reinforce"},
        {17, &All::AlchemySpecManager, "AlchemySpec_Data"},
        {17, &All::AlchemyReinforceSpecManager, "AlchemySpec_Reinforce"},
        {17, &All::PubRequestSpecManager, "PubRequestSpec_Data", "PubRequestSpec_Enchant",
         "PubRequestSpec_TypeCollecting", "PubRequestSpec_TypeActing", "PubRequestSpec_TypePlaying"},

        {18, &All::ArenaRankRewardSpecManager, "ArenaRankRewardSpec_RankingRewardData",
         "ArenaRankRewardSpec_PointRewardData"},
        {18, &All::HonorArenaRankRewardSpecManager, "HonorArenaRankRewardSpec_RankingRewardData",
         "HonorArenaRankRewardSpec_PointRewardData"},
        {18, &All::InfiniteRankRewardSpecManager, "InfiniteRankRewardSpec_RankingRewardData",
         "InfiniteRankRewardSpec_PointRewardData"},
        {18, &All::BedroomSpecManager, "BedroomSpec_Data"},
        {18, &All::InnOwnerRoomSpecManager, "InnOwnerRoomSpec_Data"},
        {18, &All::AtlasSpec, "AssetSpec_atlas"},
        {18, &All::TextureSpec, "AssetSpec_texture"},
        {18, &All::AdventSpecManager, "AdventSpec_Data", "AdventTimeSpec_Data"},

        {19, &All::AdventQuestSpecManager, "AdventSpec_DungeonQuest", "AdventSpec_QuestTypeBase",
         "AdventSpec_QuestTypeRare"},
        {19, &All::AdventDungeonStageSpec, "AdventSpec_DungeonStage"},
        {19, &All::AdventRewardSpecManager, "AdventSpec_Reward"},
        {19, &All::AdventLang, "LangSpecAdvent_Data"},
        {19, &All::MainQuestSpecManager, "PubRequestSpec_Main", "PubRequestSpec_TypeQuestItem"},
        {19, &All::EventQuestSpecManager, "PubRequestSpec_Event", "PubRequestSpec_TypeBranch"},
        {19, &All::LockedContentSpecManager, "LockedContentSpec_Data"},

        {20, &All::NoticeSpecManager, "NoticeSpec_Data"},
        {20, &All::NoticeTitleLang, "LangSpecNoticeTitle_Data"},
        {20, &All::CollectEventSpecManager, "CollectEvent_Data"},
        {20, &All::EventRewardSpecManager, "EventRewardSpec_Data", "EventRewardSpec_GachaHero",
         "EventRewardSpec_GachaEquip"},
        {20, &All::EventRewardLang, "LangSpecEventReward_Data"},

        {21, &All::GuildLevelSpecManager, "GuildSpec_Data"},
        {21, &All::GuildAttendSpecManager, "GuildSpec_AttendReward"},
        {21, &All::GuildShopSpecManager, "GuildShopSpec_Data", "GuildShopSpec_GuildShopGacha"},
        {21, &All::GuildShopLang, "LangSpecGuildShop_Data"},
        {21, &All::GuildReinforceSpecManager, "GuildReinforceSpec_Data", "GuildReinforceSpec_Acceleration"},
        {21, &All::GuildReinforceLang, "LangSpecGuildReinforce_Data"},
        {21, &All::GuildRaidSpecManager, "GuildExplorationSpec_Data", "GuildRaidRewardSpec_GuildReward",
         "GuildRaidRewardSpec_ExplorationReward", "GuildRaidRewardSpec_BattleReward",
         "GuildRaidRewardSpec_RewardGachaTable"},
        {21, &All::GuildRaidLang, "LangSpecGuildRaid_Data"},
        {21, &All::SortTypeLang, "LangSpecSortType_Data"},
        {21, &All::InfiniteShopSpec, "InfiniteShopSpec_Data"},
        {21, &All::InfiniteShopGachaTypeSpec, "InfiniteShopSpec_GachaType"},
        {21, &All::ArcadeSlotSpec, "ArcadeSpec_Slot"},
        {21, &All::ArcadeGuestSpec, "ArcadeSpec_Guest"},
        {21, &All::ArcadeGuestConditionSpec, "ArcadeSpec_GuestCondition"},
        {21, &All::ArcadeShopDataSpec, "ArcadeShopSpec_Data"},
        {21, &All::ArcadeShopRewardGachaSpec, "ArcadeShopSpec_RewardGacha"},
        {21, &All::ArcadeShopHeroGachaSpec, "ArcadeShopSpec_HeroGacha"},
        {21, &All::ArcadeShopEquipGachaSpec, "ArcadeShopSpec_EquipGacha"},
        {21, &All::ArcadeShopMaterialGachaSpec, "ArcadeShopSpec_MaterialGacha"},
    };
    return order;
}

void CreateSpecManagers(SpecManagers& specs, int group) {
    for (const SpecStep& step : SpecOrder()) {
        if (step.Group == group)
            step.Create(specs);
    }
}

} // namespace inn
