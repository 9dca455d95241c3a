// The application object: all that one run of the game has, from its title screen to the next restart.
//
//     GameInstance::Instance->Network().Party.Add(info);
//     GameInstance::Instance->GlobalObjects->TimeScaler->Clear();
//
// The title screen makes it before anything else comes to life. It goes with the main scene, and nothing
// of it outlasts a restart. Tables and player have shorter ways, Specs() and Player().
#pragma once

#include "engine/core/Component.h"
#include "engine/core/Log.h"
#include "foundation/Names.h"
#include "wire/types/Accounts.h"

#include <memory>
#include <string>
#include <string_view>

namespace inn {

class AtlasLoader;
class CommonLocalLogger;
class GlobalObjectHolder;
class NetworkAPI;
class Notices;
class TextAssetManager;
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

    LanguageType Language{};      // that of the settings
    PlatformTypes PlatformType{}; // with which the player has signed in
    bool IsGameStarted = false;   // the inn stands

    static VersionInfo GetVersionInfo();
    // Plays on another server from here on. Only before the login.
    void ResetNetworkEnvironment(std::string_view serverUrl);

    // --- Chance, from the shared generator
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

} // namespace inn
