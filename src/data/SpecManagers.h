// Everything that the game's design tables say: one manager for each of them.
//
// They are made in the order of SpecOrder.h while the game starts, belong to the application
// object and answer queries until it goes. Before its turn has come, a manager is null. This
// header names the managers only: include the one that you ask, too.
//
//     Specs().HeroSpec->FindByName(name)
#pragma once

#include "data/texts/TextReader.h"
#include "foundation/Names.h"

#include <memory>

namespace inn {

// A new manager needs its name in this list and a pointer in the struct below. The bare
// declaration is enough because std::shared_ptr remembers how to destroy its object from the place
// where that was made. SpecManagers.cpp relies on this: it includes none of the managers' headers,
// yet its destructor releases them all. With std::unique_ptr it would not compile.
class AdventDungeonStageSpecManager;
class AdventQuestSpecManager;
class AdventRewardSpecManager;
class AdventSpecManager;
class AlchemyReinforceSpecManager;
class AlchemySpecManager;
class ArcadeGuestConditionSpecManager;
class ArcadeGuestSpecManager;
class ArcadeShopDataSpecManager;
class ArcadeShopEquipGachaSpecManager;
class ArcadeShopHeroGachaSpecManager;
class ArcadeShopMaterialGachaSpecManager;
class ArcadeShopRewardGachaSpecManager;
class ArcadeSlotSpecManager;
class ArenaRankRewardSpecManager;
class AtlasAssetSpecManager;
class AttendSpecManager;
class BGMSpecManager;
class BedroomSpecManager;
class BlacksmithSpecManager;
class BuffSpecManager;
class CashShopSpecManager;
class CollectEventSpecManager;
class ConstStringDataSpecManager;
class EventQuestSpecManager;
class EventRewardSpecManager;
class ExplorationSpecManager;
class FormationSpecManager;
class GachaSpecManager;
class GuerrillaDungeonStageSpecManager;
class GuildAttendSpecManager;
class GuildLevelSpecManager;
class GuildRaidDungeonStageSpecManager;
class GuildRaidSpecManager;
class GuildReinforceSpecManager;
class GuildShopSpecManager;
class HeroActorPrefabSpecManager;
class HeroActorSpecManager;
class HeroEvolutionSpecManager;
class HeroReinforceSpecManager;
class HeroSpecManager;
class HeroVoiceSpecManager;
class HonorArenaRankRewardSpecManager;
class InfiniteDungeonStageSpecManager;
class InfiniteRankRewardSpecManager;
class InfiniteShopGachaTypeSpecManager;
class InfiniteShopSpecManager;
class InnManagementSpecManager;
class InnOwnerRoomSpecManager;
class IntroSceneSpecManager;
class ItemDropSetSpecManager;
class ItemGenSpecManager;
class ItemNameLangSpecManager;
// One class stands behind many of the fields below, from IntroLangSpec to SortTypeLang. Since they
// share a type, the compiler does not notice when one is used in place of another; the field's
// name alone tells them apart.
class LangSpecManager;
class LevelActorSpecManager;
class LevelPickingSoundSpecManager;
class LevelUpSpecManager;
class LobbySpecManager;
class LockedContentSpecManager;
class MainQuestSpecManager;
class MenuCategorySpecManager;
class MenuItemSpecManager;
class MercenaryBrokerSpecManager;
class NoticeSpecManager;
class PassiveSkillSpecManager;
class PlayerLevelSpecManager;
class PropActorSpecManager;
class PubRequestSpecManager;
class QuestSpecManager;
class RestaurantReinforceSpecManager;
class RestaurantSpecManager;
class ScenarioDungeonStageSpecManager;
class SkillLevelUpSpecManager;
class SkillSpecManager;
class SoundSourceSettingSpecManager;
class SpeechSpecManager;
class StatNameLangSpecManager;
class StoryScriptSpecManager;
class SwearFilter;
class TacticsSpecManager;
class TextureSpecManager;
class TrainingRoomSpecManager;
class VornhollowConstantSpecManager;
class WaveSpecManager;
class WeeklyDungeonStageSpecManager;

// Holds the managers and makes none: the constructor leaves each pointer null until somebody
// assigns it. Fields are destroyed in the reverse of their order here, so the last pointer lets go
// first and Reader goes last. A manager that is also held elsewhere outlives the set, as the
// pointers are shared.
struct SpecManagers {
    // Those of the running game, or a set of their own for the threads that are given it (ThreadsOwn.h).
    enum class Reach { Game, Threads };
    // A set for threads must say Reach::Threads. The default enters the new set as the running
    // game's, in place of any that was there before, and Specs then hands it to every thread
    // without a set of its own.
    explicit SpecManagers(Reach reach = Reach::Game);
    // The body runs before the fields are destroyed, so the game's set is already withdrawn when
    // its managers go. A manager whose destructor called Specs on a thread without its own set
    // would get the exception.
    ~SpecManagers();
    // The running set is known by its address, and a copy would share its managers without being
    // entered. As the deleted copy also rules out moving, a set stays where it was made.
    SpecManagers(const SpecManagers&) = delete;
    SpecManagers& operator=(const SpecManagers&) = delete;

    // Held by value and declared first, so it exists before any manager is stored and is destroyed
    // after the pointers have let go.
    TextReader Reader;

    // This field has the same name as its class, and from here on the plain name means the field
    // within this struct. That is why the types are written with inn:: in front; without it the
    // declaration would give the name two meanings in one class, which C++ does not allow.
    std::shared_ptr<inn::BGMSpecManager> BGMSpecManager;
    std::shared_ptr<inn::SoundSourceSettingSpecManager> SoundSourceSettingSpecManager;
    std::shared_ptr<inn::ConstStringDataSpecManager> ConstStringDataSpecManager;
    std::shared_ptr<inn::IntroSceneSpecManager> IntroSceneSpecManager;
    std::shared_ptr<inn::LangSpecManager> IntroLangSpec;
    std::shared_ptr<inn::LangSpecManager> PlayTipLang;

    std::shared_ptr<inn::VornhollowConstantSpecManager> VornhollowConstantSpecManager;
    // The one pointer here whose class is not called a manager. It is held like the others and is
    // just as null before it is assigned.
    std::shared_ptr<inn::SwearFilter> SwearFilter;
    std::shared_ptr<inn::ItemGenSpecManager> ItemGenSpec;
    std::shared_ptr<inn::PlayerLevelSpecManager> PlayerLevelSpec;
    std::shared_ptr<inn::BuffSpecManager> BuffSpecManager;
    // Field and class names do not always agree: an ItemDropSetSpecManager is asked for as
    // Specs().ItemDropSetManager. Go by the declaration here when you search for a table's users.
    std::shared_ptr<inn::ItemDropSetSpecManager> ItemDropSetManager;

    std::shared_ptr<inn::SkillSpecManager> SkillSpec;
    std::shared_ptr<inn::PassiveSkillSpecManager> PassiveSkillSpec;
    std::shared_ptr<inn::LangSpecManager> HeroNameLangSpec;
    // Has a class of its own, while its neighbours HeroNameLangSpec and SkillNameLangSpec are
    // plain LangSpecManager objects. StatNameSpec further down is another such case.
    std::shared_ptr<inn::ItemNameLangSpecManager> ItemNameLangSpec;
    std::shared_ptr<inn::LangSpecManager> SkillNameLangSpec;
    std::shared_ptr<inn::LangSpecManager> HeroDescLangSpec;
    std::shared_ptr<inn::LangSpecManager> HeroPersonailtyNameLangSpec;

    std::shared_ptr<inn::LangSpecManager> HeroPersonailtyDescLangSpec;
    std::shared_ptr<inn::LangSpecManager> SkillDescLangSpec;
    std::shared_ptr<inn::LangSpecManager> InformationLangSpec;
    std::shared_ptr<inn::StatNameLangSpecManager> StatNameSpec;
    std::shared_ptr<inn::LangSpecManager> MessageTemplateNameLangSpec;
    std::shared_ptr<inn::LangSpecManager> LocationNameLangSpec;

    // The next five have one type and differ only in the kind of stage. Code that shows a stage
    // must pick the field itself, and a wrong pick still compiles.
    std::shared_ptr<inn::LangSpecManager> StageNameScenarioLangSpec;
    std::shared_ptr<inn::LangSpecManager> StageNameGuerrillaLangSpec;
    std::shared_ptr<inn::LangSpecManager> StageNameWeeklyLangSpec;
    std::shared_ptr<inn::LangSpecManager> StageNameAdventLangSpec;
    std::shared_ptr<inn::LangSpecManager> StageNameEventLangSpec;
    std::shared_ptr<inn::LangSpecManager> DungeonTitleNameWeeklyLangSpec;
    std::shared_ptr<inn::LangSpecManager> DungeonTitleNameEventLangSpec;

    std::shared_ptr<inn::LangSpecManager> MenuCategoryLangSpec;
    std::shared_ptr<inn::LangSpecManager> MenuItemLangSpec;
    std::shared_ptr<inn::LangSpecManager> QuestMissionTextLang;
    std::shared_ptr<inn::LangSpecManager> QuestAchievementTitleLang;

    std::shared_ptr<inn::LangSpecManager> PubRequestTitleLang;
    std::shared_ptr<inn::LangSpecManager> PubRequestDescLang;
    std::shared_ptr<inn::LangSpecManager> PubRequestClientLang;
    std::shared_ptr<inn::LangSpecManager> PubRequestConditionLang;

    std::shared_ptr<inn::LangSpecManager> StoryScriptLang;
    std::shared_ptr<inn::LangSpecManager> HeroClassTypeNameLang;
    std::shared_ptr<inn::LangSpecManager> HeroClassTypeDescNameLang;
    std::shared_ptr<inn::LangSpecManager> AttendUiNameLang;
    std::shared_ptr<inn::LangSpecManager> FormationUiNameLang;
    std::shared_ptr<inn::LangSpecManager> CashShopLang;
    std::shared_ptr<inn::LangSpecManager> InfiniteShopLang;

    std::shared_ptr<inn::LangSpecManager> InnManagementLang;
    std::shared_ptr<inn::LangSpecManager> ItemKindLang;
    std::shared_ptr<inn::LangSpecManager> SpeechLang;
    std::shared_ptr<inn::LangSpecManager> LevelActorNameLang;
    std::shared_ptr<inn::LangSpecManager> MainQuestContentLang;
    std::shared_ptr<inn::LangSpecManager> DifficultyLang;
    std::shared_ptr<inn::LangSpecManager> ArcadeShopLang;
    std::shared_ptr<inn::LangSpecManager> D5RetentionLang;
    // Not to be mixed up with StoryScriptLang above, which is a LangSpecManager.
    std::shared_ptr<inn::StoryScriptSpecManager> StoryScriptManager;

    // Holds the LevelUpSpecManager. SkillLevelUpSpecManager is a separate class with a field of
    // its own further down.
    std::shared_ptr<inn::LevelUpSpecManager> LevelUp;
    std::shared_ptr<inn::HeroEvolutionSpecManager> HeroEvolutionSpec;
    std::shared_ptr<inn::HeroReinforceSpecManager> HeroReinforceSpec;
    std::shared_ptr<inn::HeroSpecManager> HeroSpec;

    std::shared_ptr<inn::HeroActorSpecManager> HeroActorSpec;
    std::shared_ptr<inn::HeroActorPrefabSpecManager> HeroActorPrefabSpec;
    std::shared_ptr<inn::PropActorSpecManager> PropActorSpec;
    // Despite its short name this is the LevelActorSpecManager; the PlayerLevelSpecManager is in
    // PlayerLevelSpec.
    std::shared_ptr<inn::LevelActorSpecManager> LevelSpec;

    // Each kind of stage has its own class, so code for several kinds must choose among the
    // fields. The Advent one stands apart from these, further down beside the other Advent fields.
    std::shared_ptr<inn::ScenarioDungeonStageSpecManager> ScenarioDungeonStageSpec;

    std::shared_ptr<inn::WeeklyDungeonStageSpecManager> WeeklyDungeonStageSpec;
    std::shared_ptr<inn::GuerrillaDungeonStageSpecManager> GuerrillaDungeonStageSpec;
    std::shared_ptr<inn::InfiniteDungeonStageSpecManager> InfiniteDungeonStageSpec;
    std::shared_ptr<inn::GuildRaidDungeonStageSpecManager> GuildRaidDungeonStageSpec;
    std::shared_ptr<inn::WaveSpecManager> WaveSpec;

    // Filling the tables alone leaves this one null, so a set made for threads has it only if its
    // maker assigns it as well.
    std::shared_ptr<inn::TacticsSpecManager> TacticsManager; // scripts, not tables: the game makes it
    std::shared_ptr<inn::ExplorationSpecManager> ExplorationSpec;
    std::shared_ptr<inn::MercenaryBrokerSpecManager> MercenaryBrokerSpec;
    std::shared_ptr<inn::LangSpecManager> MercenaryBrokerLang;
    std::shared_ptr<inn::SpeechSpecManager> SpeechSpecManager;

    std::shared_ptr<inn::LevelPickingSoundSpecManager> LevelPickingSoundSpecManager;
    std::shared_ptr<inn::HeroVoiceSpecManager> HeroVoiceSpecManager;
    std::shared_ptr<inn::MenuCategorySpecManager> MenuCategorySpec;
    std::shared_ptr<inn::MenuItemSpecManager> MenuItemSpec;

    std::shared_ptr<inn::QuestSpecManager> QuestSpecManager;
    std::shared_ptr<inn::CashShopSpecManager> CashShopSpecManager;
    std::shared_ptr<inn::GachaSpecManager> GachaSpecManager;
    std::shared_ptr<inn::AttendSpecManager> AttendSpecManager;

    std::shared_ptr<inn::BlacksmithSpecManager> BlacksmithSpecManager;
    std::shared_ptr<inn::LobbySpecManager> LobbySpecManager;
    std::shared_ptr<inn::InnManagementSpecManager> InnManagementSpecManager;
    std::shared_ptr<inn::TrainingRoomSpecManager> TrainingRoomSpecManager;
    std::shared_ptr<inn::SkillLevelUpSpecManager> SkillLevelUpSpecManager;

    std::shared_ptr<inn::FormationSpecManager> FormationSpecManager;
    std::shared_ptr<inn::RestaurantSpecManager> RestaurantSpecManager;
    std::shared_ptr<inn::RestaurantReinforceSpecManager> RestaurantReinforceSpecManager;
    std::shared_ptr<inn::AlchemySpecManager> AlchemySpecManager;
    std::shared_ptr<inn::AlchemyReinforceSpecManager> AlchemyReinforceSpecManager;
    std::shared_ptr<inn::PubRequestSpecManager> PubRequestSpecManager;

    std::shared_ptr<inn::ArenaRankRewardSpecManager> ArenaRankRewardSpecManager;
    std::shared_ptr<inn::HonorArenaRankRewardSpecManager> HonorArenaRankRewardSpecManager;
    std::shared_ptr<inn::InfiniteRankRewardSpecManager> InfiniteRankRewardSpecManager;
    std::shared_ptr<inn::BedroomSpecManager> BedroomSpecManager;
    std::shared_ptr<inn::InnOwnerRoomSpecManager> InnOwnerRoomSpecManager;
    // Holds the AtlasAssetSpecManager, under a shorter name.
    std::shared_ptr<inn::AtlasAssetSpecManager> AtlasSpec;
    std::shared_ptr<inn::TextureSpecManager> TextureSpec;
    std::shared_ptr<inn::AdventSpecManager> AdventSpecManager;

    std::shared_ptr<inn::AdventQuestSpecManager> AdventQuestSpecManager;
    std::shared_ptr<inn::AdventDungeonStageSpecManager> AdventDungeonStageSpec;
    std::shared_ptr<inn::AdventRewardSpecManager> AdventRewardSpecManager;
    std::shared_ptr<inn::LangSpecManager> AdventLang;
    std::shared_ptr<inn::MainQuestSpecManager> MainQuestSpecManager;
    std::shared_ptr<inn::EventQuestSpecManager> EventQuestSpecManager;
    std::shared_ptr<inn::LockedContentSpecManager> LockedContentSpecManager;

    std::shared_ptr<inn::NoticeSpecManager> NoticeSpecManager;
    std::shared_ptr<inn::LangSpecManager> NoticeTitleLang;
    std::shared_ptr<inn::CollectEventSpecManager> CollectEventSpecManager;
    std::shared_ptr<inn::EventRewardSpecManager> EventRewardSpecManager;
    std::shared_ptr<inn::LangSpecManager> EventRewardLang;

    // The guild's fields stand together up to GuildRaidLang, except for the raid's stages: those
    // are in GuildRaidDungeonStageSpec, with the other stages above.
    std::shared_ptr<inn::GuildLevelSpecManager> GuildLevelSpecManager;
    std::shared_ptr<inn::GuildAttendSpecManager> GuildAttendSpecManager;
    std::shared_ptr<inn::GuildShopSpecManager> GuildShopSpecManager;
    std::shared_ptr<inn::LangSpecManager> GuildShopLang;
    std::shared_ptr<inn::GuildReinforceSpecManager> GuildReinforceSpecManager;
    std::shared_ptr<inn::LangSpecManager> GuildReinforceLang;
    std::shared_ptr<inn::GuildRaidSpecManager> GuildRaidSpecManager;
    std::shared_ptr<inn::LangSpecManager> GuildRaidLang;
    std::shared_ptr<inn::LangSpecManager> SortTypeLang;
    // Its texts are not beside it but in InfiniteShopLang, far above, and ArcadeShopLang stands up
    // there too. The order of the fields does not group them by feature.
    std::shared_ptr<inn::InfiniteShopSpecManager> InfiniteShopSpec;
    std::shared_ptr<inn::InfiniteShopGachaTypeSpecManager> InfiniteShopGachaTypeSpec;
    std::shared_ptr<inn::ArcadeSlotSpecManager> ArcadeSlotSpec;
    std::shared_ptr<inn::ArcadeGuestSpecManager> ArcadeGuestSpec;
    std::shared_ptr<inn::ArcadeGuestConditionSpecManager> ArcadeGuestConditionSpec;
    std::shared_ptr<inn::ArcadeShopDataSpecManager> ArcadeShopDataSpec;
    std::shared_ptr<inn::ArcadeShopRewardGachaSpecManager> ArcadeShopRewardGachaSpec;
    std::shared_ptr<inn::ArcadeShopHeroGachaSpecManager> ArcadeShopHeroGachaSpec;
    std::shared_ptr<inn::ArcadeShopEquipGachaSpecManager> ArcadeShopEquipGachaSpec;
    std::shared_ptr<inn::ArcadeShopMaterialGachaSpecManager> ArcadeShopMaterialGachaSpec;
};

// Those of the running game, or of this thread. Throws where there is none.
SpecManagers& Specs();

} // namespace inn
