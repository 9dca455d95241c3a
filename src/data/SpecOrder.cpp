/*
 * Keeps one ordered list of steps, each of which fills one field of SpecManagers from one or more
 * named tables. A step is plain data plus a stored function, so building the list creates no
 * manager; that happens when CreateSpecManagers runs the steps whose group matches. The group
 * number and the position within a group together decide what exists when a manager is made. The
 * makers behind MakeSpecManager are specialised elsewhere, for example the one for SwearFilter,
 * and are bound to their step here through the type of the field.
 */
#include "data/SpecOrder.h"

#include "data/constants/TableNames.h"

namespace inn {

// Manager is deduced from the type of the field, so a row need not name it, and a maker of the
// wrong type cannot be paired with a field. Create's initialiser reads Tables, which works because
// the header declares Tables before Create: members are initialised in order of declaration, so
// swapping the two would copy a vector that does not exist yet. The lambda holds its own copy of
// the names instead of this, and so stays valid when a step is copied or moved. The string views
// do not own their text, which therefore has to outlive the steps.
template <class Manager, class... Names>
SpecStep::SpecStep(int group, std::shared_ptr<Manager> SpecManagers::* field, Names... tables)
    : Group(group), Tables{tables...}, Create([field, names = Tables](SpecManagers& specs) {
          // The maker receives specs as well as the names, so it can use managers that earlier
          // steps have put there. The field is assigned after the maker has returned: if that
          // throws, the field keeps what it held before. A second run replaces the manager, while
          // anyone who still holds the old shared_ptr keeps the old object. The header declares
          // MakeSpecManager without a body, so a new field type needs a specialisation of its own
          // or the program does not link.
          specs.*field = MakeSpecManager<Manager>(specs, names);
      }) {}

// The list is built on the first call and shared by later ones, as a static local whose
// initialisation the language makes thread-safe. Callers get a read-only view of it and may keep
// that view while the program runs. They can read Group and Tables without running Create, and so
// learn which tables a group needs without making a manager.
std::span<const SpecStep> SpecOrder() {
    using namespace SharedConstants;
    using All = SpecManagers;
    // Rows stand in ascending order of group, from 0 to 21, and the highest equals
    // SpecStep::LastGroup, so a new last group means changing both. The order of names within a
    // row matters too, since a maker finds its tables by position: SwearFilter reads tables[0],
    // and the SkillSpec row passes its skill table as tables[0] and the carpet effects as
    // tables[1]. A manager may also take a table that its name does not suggest, as
    // EventQuestSpecManager does with SpecName_PubRequestBranchSpec, so search the rows to learn
    // who uses a table.
    static const SpecStep order[] = {
        {0, &All::BGMSpecManager, SpecName_SoundSpec_BGM},
        {0, &All::SoundSourceSettingSpecManager, SpecName_SoundSpec_SoundSourceSetting},
        {0, &All::ConstStringDataSpecManager, SpecName_ConstStringDataSpec_Data},
        {0, &All::IntroSceneSpecManager, SpecName_IntroSceneSpec},
        {0, &All::IntroLangSpec, SpecName_LangSpec_Intro},
        {0, &All::PlayTipLang, SpecName_LangSpec_Tip},

        {1, &All::VornhollowConstantSpecManager, SpecName_VornhollowConstantsSpec},
        {1, &All::SwearFilter, SpecName_SwearWordSpec},
        {1, &All::ItemGenSpec, SpecName_ItemGenSpec_BaseItem, SpecName_ItemGenSpec_RarityConfig,
         SpecName_ItemGenSpec_Option, SpecName_ItemGenSpec_Craft, SpecName_ItemGenSpec_Reinforce,
         SpecName_ItemGenSpec_Modify, SpecName_ItemGenSpec_InnerGrade, SpecName_ItemGenSpec_MainValueFactor},
        {1, &All::PlayerLevelSpec, SpecName_PlayerExpSpec},
        {1, &All::BuffSpecManager, SpecName_BuffSpec},
        {1, &All::ItemDropSetManager, SpecName_DropSetSpec_Data},

        {2, &All::SkillSpec, SpecName_SkillSpec, SpecName_CarpetEffectSpec},
        {2, &All::PassiveSkillSpec, SpecName_PassiveSkillSpec},
        {2, &All::HeroNameLangSpec, SpecName_LangSpec_HeroName},
        {2, &All::ItemNameLangSpec, SpecName_LangSpec_ItemName},
        {2, &All::SkillNameLangSpec, SpecName_LangSpec_SkillName},
        {2, &All::HeroDescLangSpec, SpecName_LangSpec_HeroDesc},
        {2, &All::HeroPersonailtyNameLangSpec, SpecName_LangSpec_HeroPersonalityName},

        {3, &All::HeroPersonailtyDescLangSpec, SpecName_LangSpec_HeroPersonalityDesc},
        {3, &All::SkillDescLangSpec, SpecName_LangSpec_SkillDesc},
        {3, &All::InformationLangSpec, SpecName_LangSpec_Information},
        {3, &All::StatNameSpec, SpecName_LangSpec_Stat},
        {3, &All::MessageTemplateNameLangSpec, SpecName_LangSpec_MessageTemplate},
        {3, &All::LocationNameLangSpec, SpecName_LangSpec_Location},

        {4, &All::StageNameScenarioLangSpec, SpecName_LangSpec_StageNameScenario},
        {4, &All::StageNameGuerrillaLangSpec, SpecName_LangSpec_StageNameGuerrilla},
        {4, &All::StageNameWeeklyLangSpec, SpecName_LangSpec_StageNameWeekly},
        {4, &All::StageNameAdventLangSpec, SpecName_LangSpec_StageNameAdvent},
        {4, &All::StageNameEventLangSpec, SpecName_LangSpec_StageNameEvent},
        {4, &All::DungeonTitleNameWeeklyLangSpec, SpecName_LangSpec_TitleNameWeekly},
        {4, &All::DungeonTitleNameEventLangSpec, SpecName_LangSpec_TitleNameEvent},

        {5, &All::MenuCategoryLangSpec, SpecName_LangSpec_MenuCategory},
        {5, &All::MenuItemLangSpec, SpecName_LangSpec_MenuItem},
        {5, &All::QuestMissionTextLang, SpecName_LangSpec_QuestMissionText},
        {5, &All::QuestAchievementTitleLang, SpecName_LangSpec_QuestAchievementTitle},

        {6, &All::PubRequestTitleLang, SpecName_LangSpec_PubRequestTitle},
        {6, &All::PubRequestDescLang, SpecName_LangSpec_PubRequestDesc},
        {6, &All::PubRequestClientLang, SpecName_LangSpec_PubRequestClient},
        {6, &All::PubRequestConditionLang, SpecName_LangSpec_PubRequestCondition},

        {7, &All::StoryScriptLang, SpecName_LangSpec_StoryScript},
        {7, &All::HeroClassTypeNameLang, SpecName_LangSpec_HeroClassType},
        {7, &All::HeroClassTypeDescNameLang, SpecName_LangSpec_HeroClassTypeDescription},
        {7, &All::AttendUiNameLang, SpecName_LangSpec_AttendUiName},
        {7, &All::FormationUiNameLang, SpecName_LangSpec_FormationUiName},
        {7, &All::CashShopLang, SpecName_LangSpec_CashShop},
        {7, &All::InfiniteShopLang, SpecName_LangSpec_InfiniteShop},

        {8, &All::InnManagementLang, SpecName_LangSpec_InnManagement},
        {8, &All::ItemKindLang, SpecName_LangSpec_ItemKind},
        {8, &All::SpeechLang, SpecName_LangSpec_Speech},
        {8, &All::LevelActorNameLang, SpecName_LangSpec_LevelActorName},
        {8, &All::MainQuestContentLang, SpecName_LangSpec_MainQuestContent},
        {8, &All::DifficultyLang, SpecName_LangSpec_Difficulty},
        {8, &All::ArcadeShopLang, SpecName_LangSpec_ArcadeShop},
        {8, &All::D5RetentionLang, SpecName_LangSpec_D5Retention},
        {8, &All::StoryScriptManager, SpecName_StoryScriptSpec},

        {9, &All::LevelUp, SpecName_LevelExpSpec},
        {9, &All::HeroEvolutionSpec, SpecName_HeroEvolutionSpec},
        {9, &All::HeroReinforceSpec, SpecName_HeroReinforceSpec},
        {9, &All::HeroSpec, SpecName_HeroSpec, SpecName_HeroPersonalitySpec},

        {10, &All::HeroActorSpec, SpecName_HeroActorSpec},
        {10, &All::HeroActorPrefabSpec, SpecName_HeroActorPrefabSpec},
        {10, &All::PropActorSpec, SpecName_PropActorSpec},
        {10, &All::LevelSpec, SpecName_LevelActorSpec, SpecName_LevelActorFeatureSpec,
         SpecName_LevelAnimSpec},

        {11, &All::ScenarioDungeonStageSpec, SpecName_StageSpec_Scenario},

        {12, &All::WeeklyDungeonStageSpec, SpecName_StageSpec_Weekly},
        {12, &All::GuerrillaDungeonStageSpec, SpecName_StageSpec_Guerrilla},
        {12, &All::InfiniteDungeonStageSpec, SpecName_StageSpec_Infinite},
        {12, &All::GuildRaidDungeonStageSpec, SpecName_StageSpec_GuildRaid},
        {12, &All::WaveSpec, SpecName_WaveSpec},

        {13, &All::ExplorationSpec, SpecName_ExplorationSpec, SpecName_ExplorationFindDungeonEventSpec},
        {13, &All::MercenaryBrokerSpec, SpecName_MercenaryBrokerSpec},
        {13, &All::MercenaryBrokerLang, SpecName_LangSpec_MercenaryBroker},
        {13, &All::SpeechSpecManager, SpecName_Speech},

        {14, &All::LevelPickingSoundSpecManager, SpecName_SoundSpec_LevelPickingSound},
        {14, &All::HeroVoiceSpecManager, SpecName_HeroVoiceSpec},
        {14, &All::MenuCategorySpec, SpecName_MenuSpec_Category},
        {14, &All::MenuItemSpec, SpecName_MenuSpec_Item},

        {15, &All::QuestSpecManager, SpecName_QuestSpec},
        {15, &All::CashShopSpecManager, SpecName_CashShopSpec, SpecName_CashShopPackageSpec},
        {15, &All::GachaSpecManager, SpecName_CashShopGachaHeroSpec, SpecName_CashShopGachaEquipSpec},
        {15, &All::AttendSpecManager, SpecName_AttendSpec, SpecName_AttendEventSpec,
         SpecName_AttendComebackSpec},

        {16, &All::BlacksmithSpecManager, SpecName_BlacksmithSpec},
        {16, &All::LobbySpecManager, SpecName_LobbySpec},
        {16, &All::InnManagementSpecManager, SpecName_InnManagementSpec},
        {16, &All::TrainingRoomSpecManager, SpecName_TrainingRoomSpec},
        {16, &All::SkillLevelUpSpecManager, SpecName_SkillLevelUpSpec},

        {17, &All::FormationSpecManager, SpecName_FormationSpec},
        {17, &All::RestaurantSpecManager, SpecName_RestaurantSpec},
        {17, &All::RestaurantReinforceSpecManager, SpecName_RestaurantReinforceSpec},
        {17, &All::AlchemySpecManager, SpecName_AlchemySpec},
        {17, &All::AlchemyReinforceSpecManager, SpecName_AlchemyReinforceSpec},
        {17, &All::PubRequestSpecManager, SpecName_PubRequestSpec, SpecName_PubRequestEnchantSpec,
         SpecName_PubRequestBaseSpec, SpecName_PubRequestActingSpec, SpecName_PubRequestPlayingSpec},

        {18, &All::ArenaRankRewardSpecManager, SpecName_ArenaRankRewardSpec_RankingRewardData,
         SpecName_ArenaRankRewardSpec_PointRewardData},
        {18, &All::HonorArenaRankRewardSpecManager, SpecName_HonorArenaRankRewardSpec_RankingRewardData,
         SpecName_HonorArenaRankRewardSpec_PointRewardData},
        {18, &All::InfiniteRankRewardSpecManager, SpecName_InfiniteRankRewardSpec_RankingRewardData,
         SpecName_InfiniteRankRewardSpec_PointRewardData},
        {18, &All::BedroomSpecManager, SpecName_BedroomSpec},
        {18, &All::InnOwnerRoomSpecManager, SpecName_InnOwnerRoomSpec},
        {18, &All::AtlasSpec, SpecName_AtlasAssetSpec_Data},
        {18, &All::TextureSpec, SpecName_TextureSpec_Data},
        {18, &All::AdventSpecManager, SpecName_AdventSpec, SpecName_AdventTimeSpec},

        {19, &All::AdventQuestSpecManager, SpecName_AdventDungeonQuestSpec, SpecName_AdventBaseQuestSpec,
         SpecName_AdventRareQuestSpec},
        {19, &All::AdventDungeonStageSpec, SpecName_AdventDungeonStageSpec},
        {19, &All::AdventRewardSpecManager, SpecName_AdventRewardSpec},
        {19, &All::AdventLang, SpecName_LangSpec_Advent},
        {19, &All::MainQuestSpecManager, SpecName_MainQuestSpec, SpecName_PubRequestSpecialActingSpec},
        {19, &All::EventQuestSpecManager, SpecName_EventQuestSpec, SpecName_PubRequestBranchSpec},
        {19, &All::LockedContentSpecManager, SpecName_LockedContentSpec},

        {20, &All::NoticeSpecManager, SpecName_NoticeSpec},
        {20, &All::NoticeTitleLang, SpecName_LangSpec_NoticeTitle},
        {20, &All::CollectEventSpecManager, SpecName_CollectEventSpec},
        {20, &All::EventRewardSpecManager, SpecName_EventRewardSpec, SpecName_EventRewardGachaHeroSpec,
         SpecName_EventRewardGachaEquipSpec},
        {20, &All::EventRewardLang, SpecName_LangSpec_EventReward},

        {21, &All::GuildLevelSpecManager, SpecName_GuildSpec},
        {21, &All::GuildAttendSpecManager, SpecName_GuildAttendSpec},
        {21, &All::GuildShopSpecManager, SpecName_GuildShopSpec, SpecName_GuildShopGachaSpec},
        {21, &All::GuildShopLang, SpecName_LangSpec_GuildShop},
        {21, &All::GuildReinforceSpecManager, SpecName_GuildReinforceSpec,
         SpecName_GuildReinforceAccelerateSpec},
        {21, &All::GuildReinforceLang, SpecName_LangSpec_GuildReinforce},
        {21, &All::GuildRaidSpecManager, SpecName_GuildExploration, SpecName_GuildRaidGuildReward,
         SpecName_GuildRaidExplorationReward, SpecName_GuildRaidBattleReward,
         SpecName_GuildRaidRewardGachaTable},
        {21, &All::GuildRaidLang, SpecName_LangSpec_GuildRaid},
        {21, &All::SortTypeLang, SpecName_LangSpec_SortType},
        {21, &All::InfiniteShopSpec, SpecName_InfiniteShopSpec},
        {21, &All::InfiniteShopGachaTypeSpec, SpecName_InfiniteShopGachaTypeSpec},
        {21, &All::ArcadeSlotSpec, SpecName_GameRoomSlotMachineSpec},
        {21, &All::ArcadeGuestSpec, SpecName_GameRoomGuestSpec},
        {21, &All::ArcadeGuestConditionSpec, SpecName_GameRoomGuestConditionSpec},
        {21, &All::ArcadeShopDataSpec, SpecName_GameRoomClearingHouseDataSpec},
        {21, &All::ArcadeShopRewardGachaSpec, SpecName_GameRoomClearingHouseRewardGachaSpec},
        {21, &All::ArcadeShopHeroGachaSpec, SpecName_GameRoomClearingHouseHeroGachaSpec},
        {21, &All::ArcadeShopEquipGachaSpec, SpecName_GameRoomClearingHouseEquipGachaSpec},
        {21, &All::ArcadeShopMaterialGachaSpec, SpecName_GameRoomClearingHouseMaterialGachaSpec},
    };
    // The array converts to a span that takes its length from the array's type, so a new row is
    // counted without further change. Nothing is copied; the span stays valid because the array is
    // static.
    return order;
}

// Makes one group and does not bring earlier ones along: asking for 9 leaves 0 to 8 as they were.
// To have everything, call it for each group from 0 to SpecStep::LastGroup in ascending order.
// Code that uses a manager has to wait for its group; InnLevel, for instance, dereferences
// PlayerLevelSpec, which group 1 fills. A number that no row carries, such as 22, makes nothing
// and reports nothing.
void CreateSpecManagers(SpecManagers& specs, int group) {
    // Walks the whole list for each call instead of looking for where a group starts, so the rows
    // of one group would be found even if they did not stand together. Their order among
    // themselves still counts, because it is the order in which they run.
    for (const SpecStep& step : SpecOrder()) {
        // Group 1 thus begins with VornhollowConstantSpecManager, goes on to SwearFilter and ends
        // with ItemDropSetManager, while group 11 makes ScenarioDungeonStageSpec alone. An
        // exception from Create leaves the loop: managers made before it stay in place, and the
        // later ones of the group are not made.
        if (step.Group == group)
            step.Create(specs);
    }
}

} // namespace inn
