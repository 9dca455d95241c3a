// The application object: all that one run of the game has, from its title screen to the next restart.
//
//     Game().Network().Party.Add(info);
//
// The title screen makes it before anything else comes to life. It goes with the main scene, and nothing
// of it outlasts a restart. Tables and player have shorter ways, Specs() and Player(). This
// header names the features' managers only: include the one that you ask, too.
#pragma once

#include "app/Owned.h"
#include "engine/core/Bind.h"
#include "engine/core/Component.h"
#include "engine/core/Log.h"
#include "engine/records/Record.h"
#include "foundation/Names.h"
#include "wire/types/Accounts.h"
#include "wire/types/Levels.h"

#include <memory>
#include <string>
#include <string_view>

namespace inn {

class ActiveSkillManager;
class AdventDungeonDataManager;
class AnimResourceManager;
class AssetResourceLoader;
class AtlasLoader;
class AudioClipResourceManager;
class BlacksmithEventControl;
class BlacksmithWorkbenchManager;
class Chat;
class CommonEffectManager;
class CommonLocalLogger;
class DungeonRecoverControl;
class EffectCache;
class ExplorationManager;
class FusionControl;
class GameRoomEventControl;
class GameRoomManager;
class GuerrillaDungeonDataManager;
class HeroActorDumpPropChanceControl;
class HeroAndEquipmentNewMarkControl;
class HeroData;
class HeroEvolutionEventControl;
class HeroReinforceEventControl;
class HeroVoiceSoundControl;
class HonorArenaBoastingManager;
class HonorArenaGrandSlamRuneShoppingManager;
class IconResourceManager;
class InfiniteDungeonDataManager;
class MaterialResourceManager;
class MercenaryBrokerManager;
class NetworkAPI;
class Notices;
class PrefabResourceManager;
class PropActorEffectPreloader;
class PropActorSoundPreloader;
class SpeechGenerator;
class StageClearInfoManager;
class StageSpecManager;
class TextAssetManager;
class TextureResourceAllocationPendingList;
class TextureResourceCacheRemoveReservationPool;
class TextureResourceManager;
class UITextureResourceManager;
class UTCDateTime;
class WeeklyDungeonDataManager;
struct EventInfo;
struct EventProcedure;
struct SpecManagers;
struct VersionInfo;

class GameInstance : public Component {
public:
    static constexpr int UpdatePlace = -1000; // before all others

    NAMED_MEMBER_ENUM(BattleType, ScenarioDungeon, GuerrillaDungeon, WeeklyDungeon, Arena, HonorArena,
                      Unknown);

    static inline Ref<GameInstance> Instance; // the running scene's

    // --- Making it, where there is none yet. The scene must have a GlobalObjectHolder.
    static void InitializeForMainGame();   // all but the tables that are downloaded
    static void InitializeForExporters();  // the game's own tables, and nothing else
    static void InitializeForMemoryTest(); // the title screen's tables, and the resource managers
    static void InitializeForSkillTest();  // all, with the game's own tables and without a server
    static inline Event<> Initialized;     // the features' managers are there
    static void ClearGameInstance() { Instance = nullptr; }

    // --- The design tables, in groups: one in each frame, or all at once
    static constexpr int SpecLoadedCountMax = 21;
    int SpecLoadedCount = 0;
    static void InitializeSpecManagers(); // all of them, at once
    static RoutineHandle InitializeSpecManagersAfterPatchLoad(bool noWait);
    Routine LoadSpecsRoutine(bool noWait);
    // Null for all but the scenario's and the advent's.
    static const StageSpecManager* GetStageSpecManager(StageType type);

    // --- Settings of the program, which outlast a restart
    static inline std::string ServerURL = "http://127.0.0.1:7780";
    static inline std::string StoreLink = "https://inn.example/new";

    // --- What it has
    NetworkAPI& Network() const;
    TextAssetManager& TextAssets() const; // the downloaded tables
    inn::AtlasLoader& AtlasLoader() const;
    inn::EventProcedure& EventProcedure() const;
    inn::Notices& Notices() const;
    CommonLocalLogger& LocalLogger() const;

    static UTCDateTime CurrentTime(); // the server's
    static const Record<inn::EventInfo>& EventInfo();

    // --- Assets (app/assets/AssetManagers.h and TextureManagers.h)
    Owned<inn::AssetResourceLoader> AssetResourceLoader;
    Owned<inn::TextureResourceCacheRemoveReservationPool> TextureResourceCacheRemoveReservationPool;
    Owned<inn::TextureResourceAllocationPendingList> TextureResourceAllocationPendingList;
    Owned<inn::UITextureResourceManager> UITextureResourceManager;
    Owned<inn::MaterialResourceManager> MaterialResourceManager;
    Owned<inn::AudioClipResourceManager> AudioClipResourceManager;
    Owned<inn::PrefabResourceManager> PrefabResourceManager;
    Owned<IconResourceManager> FaceIconTextureResourceManager;
    Owned<IconResourceManager> SkillIconTextureResourceManager;
    Owned<IconResourceManager> ItemIconTextureResourceManager;
    Owned<inn::TextureResourceManager> TextureResourceManager;
    Owned<IconResourceManager> CountryFlagTextureResourceManager;
    Owned<IconResourceManager> GuildLogoTextureResourceManager;
    Owned<inn::AnimResourceManager> AnimResourceManager;

    // --- Heroes
    std::shared_ptr<HeroData> User; // the innkeeper, who casts the player's own skills
    void CreateUserActor();
    Routine WaitForUserActorCreationAndFinalizeStatus();
    Owned<HeroAndEquipmentNewMarkControl> NewMarkControl;
    Owned<inn::FusionControl> FusionControl;
    Owned<HeroEvolutionEventControl> HeroEvolutionControl;
    Owned<HeroReinforceEventControl> HeroReinforceControl;

    // --- World
    Owned<inn::SpeechGenerator> SpeechGenerator;
    Owned<inn::HeroVoiceSoundControl> HeroVoiceSoundControl;
    Owned<inn::PropActorEffectPreloader> PropActorEffectPreloader;
    Owned<inn::PropActorSoundPreloader> PropActorSoundPreloader;
    Owned<HeroActorDumpPropChanceControl> DumpPropControl;

    // --- Battle
    BattleType CurrentBattleType = BattleType::Unknown;
    Ref<Object> EffectBase; // out of sight: the parent of effects that all share
    Ref<inn::EffectCache> EffectCache;
    Ref<Object> PvpCameraBase;
    Ref<Object> PvpAudioListnerBase;
    Owned<inn::ActiveSkillManager> ActiveSkillManager;
    Owned<inn::CommonEffectManager> CommonEffectManager;

    // --- Dungeons
    Owned<inn::DungeonRecoverControl> DungeonRecoverControl;
    Owned<inn::StageClearInfoManager> StageClearInfoManager;
    Owned<inn::WeeklyDungeonDataManager> WeeklyDungeonDataManager;
    Owned<inn::GuerrillaDungeonDataManager> GuerrillaDungeonDataManager;
    Owned<inn::AdventDungeonDataManager> AdventDungeonDataManager;
    Owned<inn::InfiniteDungeonDataManager> InfiniteDungeonDataManager;

    // --- Facilities
    Owned<inn::BlacksmithWorkbenchManager> BlacksmithWorkbenchManager;
    Owned<inn::BlacksmithEventControl> BlacksmithEventControl;
    Owned<inn::GameRoomManager> GameRoomManager;
    Owned<inn::GameRoomEventControl> GameRoomEventControl;
    Owned<inn::ExplorationManager> ExplorationManager;
    Owned<inn::MercenaryBrokerManager> MercenaryBrokerManager;

    // --- Other players
    Owned<inn::Chat> Chat;
    // Once.
    void InitializeChat(std::string_view accessToken, std::int64_t userID, std::string_view userName,
                        std::int64_t guildID);
    Owned<inn::HonorArenaBoastingManager> HonorArenaBoastingManager;
    Owned<inn::HonorArenaGrandSlamRuneShoppingManager> HonorArenaGrandSlamRuneShoppingManager;

    LanguageType Language{};      // that of the settings
    PlatformTypes PlatformType{}; // with which the player has signed in
    bool IsGameStarted = false;   // the inn stands
    bool IsAppleReview = false;   // a store's reviewer plays, and nothing is locked
    bool IsExit = false;          // the next press of the back key ends the game
    static bool IsActorStatusLogging();

    static VersionInfo GetVersionInfo();
    // Plays on another server from here on. Only before the login.
    void ResetNetworkEnvironment(std::string_view serverUrl, bool review = false);

    // --- Random numbers, from the shared generator
    static bool RollDice100(int prob100);
    static bool RollDice10000(int prob);
    static float GetRandomScale(float min, float max); // in steps of 0.01, with both ends

    // --- The ends
    // What the back key does where no window has an answer of its own.
    static void OnEscapeKeyPressed();
    static void RestartMainScene();
    static void TerminateApplication();

    GameInstance();
    ~GameInstance() override;
    void OnUpdate() override;
    void OnDestroy() override;

private:
    struct Parts;

    static Ref<GameInstance> InitializeBase(); // none where there is one already
    void InitializeLanguage();
    void InitializeLoggerYelt();
    void InitializeSpecManagersBeforePatchLoad();
    void InitializeResourceManagers();
    void InitializeNetworkAPI();
    void InitializeEtcs();
    void ReportError(Severity severity, const std::string& text);

    std::unique_ptr<Parts> parts;
};

// The running game. Throws where there is none.
inline GameInstance& Game() { return *GameInstance::Instance; }

} // namespace inn
