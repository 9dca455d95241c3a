// The application object: all that one run of the game has, from its title screen to the next restart.
//
//     Game().Network().Party.Add(info);
//
// The title screen makes it before anything else comes to life. It goes with the main scene, and nothing
// of it outlasts a restart. Tables and player have shorter ways, Specs() and Player(). This
// header names the features' managers only: include the one that you ask, too.
#pragma once

#include "app/Owned.h"
#include "engine/core/Component.h"
#include "engine/core/Log.h"
#include "foundation/Names.h"
#include "wire/types/Accounts.h"

#include <memory>
#include <string>
#include <string_view>

namespace inn {

class ActiveSkillManager;
class AdventDungeonDataManager;
class AtlasLoader;
class BlacksmithEventControl;
class BlacksmithWorkbenchManager;
class Chat;
class CommonEffectManager;
class CommonLocalLogger;
class DungeonRecoverControl;
class ExplorationManager;
class FusionControl;
class GameRoomEventControl;
class GameRoomManager;
class GlobalObjectHolder;
class GuerrillaDungeonDataManager;
class HeroActorDumpPropChanceControl;
class HeroAndEquipmentNewMarkControl;
class HeroData;
class HeroEvolutionEventControl;
class HeroReinforceEventControl;
class HeroVoiceSoundControl;
class HonorArenaBoastingManager;
class HonorArenaGrandSlamRuneShoppingManager;
class InfiniteDungeonDataManager;
class MercenaryBrokerManager;
class NetworkAPI;
class Notices;
class PropActorEffectPreloader;
class PropActorSoundPreloader;
class SpeechGenerator;
class StageClearInfoManager;
class TextAssetManager;
class WeeklyDungeonDataManager;
struct EventProcedure;
struct SpecManagers;
struct VersionInfo;

class GameInstance : public Component {
public:
    static constexpr int UpdatePlace = -1000; // before all others

    static inline Ref<GameInstance> Instance; // the running scene's
    static void InitializeForMainGame();

    // --- Settings of the program, which outlast a restart
    static inline std::string ServerURL = "http://127.0.0.1:7780";
    static inline std::string StoreLink = "https://inn.example/new";

    // --- What it has
    Ref<GlobalObjectHolder> GlobalObjects;
    NetworkAPI& Network() const;
    TextAssetManager& TextAssets() const; // the downloaded tables
    inn::AtlasLoader& AtlasLoader() const;
    inn::EventProcedure& EventProcedure() const;
    inn::Notices& Notices() const;
    CommonLocalLogger& LocalLogger() const;

    // --- Heroes
    std::shared_ptr<HeroData> User;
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
    Owned<inn::HonorArenaBoastingManager> HonorArenaBoastingManager;
    Owned<inn::HonorArenaGrandSlamRuneShoppingManager> HonorArenaGrandSlamRuneShoppingManager;

    LanguageType Language{};      // that of the settings
    PlatformTypes PlatformType{}; // with which the player has signed in
    bool IsGameStarted = false;   // the inn stands

    static VersionInfo GetVersionInfo();
    // Plays on another server from here on. Only before the login.
    void ResetNetworkEnvironment(std::string_view serverUrl);

    // --- Random numbers, from the shared generator
    static bool RollDice100(int prob100);
    static bool RollDice10000(int prob);
    static float GetRandomScale(float min, float max); // in steps of 0.01, with both ends

    // --- The ends
    static void RestartMainScene();
    static void TerminateApplication();

    GameInstance();
    ~GameInstance() override;
    void OnCreate() override;
    void OnUpdate() override;
    void OnDestroy() override;

private:
    struct Parts;

    void InitializeLanguage();
    void ReportError(Severity severity, const std::string& text);

    std::unique_ptr<Parts> parts;
};

// The running game. Throws where there is none.
inline GameInstance& Game() { return *GameInstance::Instance; }

} // namespace inn
