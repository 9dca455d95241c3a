#include "app/GameInstance.h"

#include "app/GameInitializer.h"
#include "app/GlobalObjectHolder.h"
#include "app/NetworkWindows.h"
#include "app/account/EventProcedure.h"
#include "app/account/PlayerData.h"
#include "app/assets/AtlasLoader.h"
#include "app/files/SettingHolder.h"
#include "app/log/EngineLogObserver.h"
#include "app/login/LoginHost.h"
#include "app/tables/TextAssetManager.h"
#include "app/title/MainTitlePanel.h"
#include "data/SpecOrder.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "engine/core/Random.h"
#include "engine/program/Progress.h"
#include "engine/ui/text/Font.h"
#include "foundation/log/CommonLocalLogger.h"
#include "foundation/log/LogContent.h"
#include "foundation/log/LoggerYelt.h"
#include "foundation/time/TimeManager.h"
#include "foundation/timers/DoOnMainThread.h"
#include "heroes/HeroDataManager.h"
#include "items/ItemInventoryData.h"
#include "items/sorting/InventoryFilters.h"
#include "ui/dialogs/UiWinErrorNotification.h"
#include "wire/Envelopes.h"

#include <optional>

namespace inn {

BINDABLE(GameInstance, Component);

namespace {

struct KnownLanguage {
    LanguageType Type;
    std::string_view Code; // for the glyphs that languages share
};
// All others read English.
constexpr KnownLanguage knownLanguages[] = {
    {LanguageType::Korean, "ko"},
    {LanguageType::Chinese, "zh"},
    {LanguageType::Indonesian, "id"},
};

// What the connection and the login ask of the game around them.
class Host : public NetworkWindows, public LoginHost {
public:
    using NetworkWindows::NetworkWindows;

    // --- The login
    NetworkAPI& Network() override { return GameInstance::Instance->Network(); }
    SettingHolder& Settings() override { return *GameInstance::Instance->GlobalObjects->SettingHolder; }
    TextAssetManager& Tables() override { return GameInstance::Instance->TextAssets(); }
    void SetLoginEnable() override {
        if (const Ref<MainTitlePanel> title = MainTitlePanel::Instance)
            title->SetLoginEnable();
    }
    void HideMainButtonsAndShowProgressBar() override {
        if (const Ref<MainTitlePanel> title = MainTitlePanel::Instance)
            title->HideMainButtonsAndShowProgressBar();
    }
    void StartInitializingGame(PlatformTypes platform, const AccountInfo& info) override {
        GameInstance::Instance->PlatformType = platform;
        GameInstance::Instance->GlobalObjects->GameInitializer->StartInitializingGame(info);
    }
    void RestartMainScene() override { GameInstance::RestartMainScene(); }

    // --- The connection

    void ShowNotice(const std::string& message, Button button) override {
        NetworkWindows::ShowNotice(message, button);
        if (button != Button::Close) // nobody comes further without a person
            GiveUp(message);
    }
    void RefreshInventory(InventoryType type, const InventoryRefreshResultInfo& inventory) override {
        if (type == InventoryType::Equipment)
            return Player().InventoryData->RefreshEquipInventory(inventory.InvenSize,
                                                                 inventory.ItemInventory);
        if (type == InventoryType::Miscellaneous)
            return Player().InventoryData->RefreshMiscInventory(inventory.InvenSize, inventory.ItemInventory);
        Player().HeroManager->RefreshHeroInventory(inventory.InvenSize, inventory.HeroInventory);
    }
    void OnSessionClosed() override {
        AccountData& account = Player().AccountData;
        account.APIKey = {};
        account.UpdateNextSupplyTime(UTCDateTime::MaxValue());
    }
};

} // namespace

// In the order in which they are made; each uses those above it.
struct GameInstance::Parts {
    Host Host{StoreLink};
    SpecManagers Specs;
    TextAssetManager TextAssets{*Engine::Current().Platform().Data, Host};
    inn::AtlasLoader AtlasLoader;
    inn::EventProcedure EventProcedure;
    EngineLogObserver LogObserver;
    CommonLocalLogger LocalLogger{*Engine::Current().Platform().Data, "Client"};
    std::optional<NetworkEnvironment> Network;
    std::optional<PlayerData> PlayerData;
};

GameInstance::GameInstance() = default;
GameInstance::~GameInstance() = default;

void GameInstance::InitializeForMainGame() {
    if (!Instance)
        Object::Make("GameInstance").Add<GameInstance>();
}

void GameInstance::OnCreate() {
    Instance = this;
    GlobalObjects = Engine::Current().FindComponent<GlobalObjectHolder>(Search::All);
    GlobalObjects->PostInitialize();
    LoggerYelt::CreateSingletonLogger();
    parts = std::make_unique<Parts>();
    InitializeLanguage();
    SetReportFollower([self = Ref(this)](Severity severity, std::string_view text) {
        if (severity >= Severity::Error)
            DoOnMainThread::ExecuteOnMainThread([self, severity, text = std::string(text)] {
                if (self)
                    self->ReportError(severity, text);
            });
    });
    CreateSpecManagers(parts->Specs, SpecStep::BeforeDownload);
    ResetNetworkEnvironment(ServerURL);
    ItemFilterPreset::Initialize();
}

void GameInstance::OnDestroy() { SetReportFollower({}); }

void GameInstance::InitializeLanguage() {
    const auto chosen =
        static_cast<LanguageType>(GlobalObjects->SettingHolder->GetSettingValue(SettingTypes::Language));
    const auto known = std::ranges::find(knownLanguages, chosen, &KnownLanguage::Type);
    const bool isKnown = known != std::end(knownLanguages);
    Language = isKnown ? chosen : LanguageType::English;
    parts->Specs.Reader.Language = Language;
    SetTextLanguage(isKnown ? known->Code : "en");
}

void GameInstance::OnUpdate() {
    parts->LogObserver.UpdateMainThread(Network().LogError, !Player().AccountData.APIKey.IsEmpty());
    DoOnMainThread::UpdateMainThread();
}

// --- What it has

NetworkAPI& GameInstance::Network() const { return parts->Network->NetworkAPI; }
TextAssetManager& GameInstance::TextAssets() const { return parts->TextAssets; }
AtlasLoader& GameInstance::AtlasLoader() const { return parts->AtlasLoader; }
EventProcedure& GameInstance::EventProcedure() const { return parts->EventProcedure; }
Notices& GameInstance::Notices() const { return parts->Host; }
CommonLocalLogger& GameInstance::LocalLogger() const { return parts->LocalLogger; }

VersionInfo GameInstance::GetVersionInfo() {
    return {.BinaryRevision = 39182, .ProtocolCRC = 0xB13CEE67, .MajorVersion = 1};
}

void GameInstance::ResetNetworkEnvironment(std::string_view serverUrl) {
    ServerURL = serverUrl;
    parts->PlayerData.reset(); // it asks through the connection
    parts->Network.emplace(ServerURL, GetVersionInfo(), *Engine::Current().Platform().Http, parts->Host);
    parts->PlayerData.emplace(parts->Network->NetworkAPI, parts->EventProcedure);
    Player().AccountData.SetAccountLang(Language);
    Player().AccountData.OnEventInfoLoaded +=
        Bind(this, [this] { Start(parts->AtlasLoader.ReloadEventAtlas(Player().AccountData.EventInfo())); });
}

// --- Errors

// The first before the login goes to the server, and the first after each: where one thing fails, much
// else does.
void GameInstance::ReportError(Severity severity, const std::string& text) {
    Text& key = Player().AccountData.APIKey;
    if (!key.IsMissing() && key.IsEmpty())
        return;
    const services::LogError& server = Network().LogError;
    const auto& report = key.IsMissing() ? server.ReportErrorBeforeLogin : server.ReportError;
    const bool isFatal = severity == Severity::Exception;
    report(
        {isFatal ? LogTypes::Exception : LogTypes::Error, text, TimeManager::Now()},
        [isFatal](std::int64_t id) {
            if (isFatal)
                UiWinErrorNotification::Create(Format(ConstString.UI_ErrorIDFormat, id),
                                               ConstString.UI_ErrorNotificationMessage);
        },
        [](ServerFailureType failure) {
            LoggerYelt::Warning("ErrorMessageSendFailed:{0}", ToText(failure));
            return FailoverActions::NONE;
        });
    key = "";
}

// --- Random numbers

bool GameInstance::RollDice100(int prob100) {
    return Engine::Current().SharedRandom().Next() % 100 < prob100;
}

bool GameInstance::RollDice10000(int prob) { return Engine::Current().SharedRandom().Next() % 10000 < prob; }

float GameInstance::GetRandomScale(float min, float max) {
    const int first = static_cast<int>(min * 100);
    const int last = static_cast<int>(max * 100);
    return static_cast<float>(Engine::Current().SharedRandom().Next(first, last + 1)) / 100;
}

// --- The ends

void GameInstance::RestartMainScene() { Engine::Current().LoadScene("InitialScene"); }
void GameInstance::TerminateApplication() { Engine::Current().Quit(); }

} // namespace inn
