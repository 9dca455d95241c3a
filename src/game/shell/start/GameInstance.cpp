#include "app/GameInstance.h"

#include "app/GlobalObjectHolder.h"
#include "app/account/EventProcedure.h"
#include "app/account/PlayerData.h"
#include "app/assets/AssetManagers.h"
#include "app/assets/AtlasLoader.h"
#include "app/assets/TextureManagers.h"
#include "app/effects/EffectCache.h"
#include "app/files/SettingHolder.h"
#include "app/log/EngineLogObserver.h"
#include "app/tables/TextAssetManager.h"
#include "arena/honor/Boasting.h"
#include "battle/BattleEventManager.h"
#include "battle/skills/ActiveSkillController.h"
#include "constants/ClientConstants.h"
#include "data/SpecOrder.h"
#include "data/heroes/HeroSpecManager.h"
#include "data/stages/StageSpecManagers.h"
#include "data/texts/ConstString.h"
#include "dungeons/entry/DungeonRecoverControl.h"
#include "dungeons/guerrilla/GuerrillaDungeonDataManager.h"
#include "dungeons/infinite/InfiniteDungeonController.h"
#include "dungeons/progress/DungeonCalendars.h"
#include "dungeons/progress/StageProgress.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "engine/core/Random.h"
#include "engine/ui/text/Font.h"
#include "facilities/blacksmith/modification/BlacksmithLabor.h"
#include "facilities/blacksmith/scene/BlacksmithEventControl.h"
#include "facilities/broker/MercenaryBrokerManager.h"
#include "facilities/exploration/ExplorationManager.h"
#include "facilities/gameroom/GameRoomEventControl.h"
#include "facilities/gameroom/GameRoomManager.h"
#include "foundation/log/CommonLocalLogger.h"
#include "foundation/log/LogContent.h"
#include "foundation/log/LoggerYelt.h"
#include "foundation/time/TimeManager.h"
#include "foundation/timers/DoOnMainThread.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "heroes/icons/HeroAndEquipmentNewMarkControl.h"
#include "heroes/training/scenes/FusionControl.h"
#include "heroes/training/scenes/HeroEvolutionEventControl.h"
#include "heroes/training/scenes/HeroReinforceEventControl.h"
#include "items/sorting/InventoryFilters.h"
#include "net/chat/ChatAPI.h"
#include "shell/debug/MainDebugPanel.h"
#include "shell/start/GameHost.h"
#include "shell/topbar/MainTopPanel.h"
#include "social/chat/Chat.h"
#include "social/chat/windows/ChatUIController.h"
#include "tactics/script/TacticsSpecManager.h"
#include "ui/dialogs/UiWinErrorNotification.h"
#include "ui/dialogs/UiWinSimpleConfirm.h"
#include "ui/windows/MainUiConnector.h"
#include "world/actors/HeroActor.h"
#include "world/actors/sound/HeroVoiceSoundControl.h"
#include "world/actors/sound/PropActorSoundPreloader.h"
#include "world/effects/CommonEffectManager.h"
#include "world/markers/SpeechGenerator.h"
#include "world/props/HeroActorDumpPropChanceControl.h"
#include "world/props/PropActorEffectPreloader.h"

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

} // namespace

// In the order in which they are made; each uses those above it.
struct GameInstance::Parts {
    GameHost Host{StoreLink};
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

// --- Making it

void GameInstance::InitializeForMainGame() {
    const Ref<GameInstance> game = InitializeBase();
    if (!game)
        return;
    game->InitializeLanguage();
    game->InitializeLoggerYelt();
    game->InitializeSpecManagersBeforePatchLoad();
    game->InitializeResourceManagers();
    game->InitializeNetworkAPI();
    game->InitializeEtcs();
    ItemFilterPreset::Initialize();
}

void GameInstance::InitializeForExporters() {
    if (InitializeBase())
        InitializeSpecManagers();
}

void GameInstance::InitializeForMemoryTest() {
    if (const Ref<GameInstance> game = InitializeBase()) {
        game->InitializeSpecManagersBeforePatchLoad();
        game->InitializeResourceManagers();
    }
}

void GameInstance::InitializeForSkillTest() {
    if (const Ref<GameInstance> game = InitializeBase()) {
        InitializeSpecManagers();
        game->InitializeResourceManagers();
        game->InitializeNetworkAPI(); // the player's data asks through it
        game->InitializeEtcs();
    }
}

Ref<GameInstance> GameInstance::InitializeBase() {
    if (Instance)
        return {};
    Instance = Object::Make("GameInstance").Add<GameInstance>();
    Engine::Current().FindComponent<GlobalObjectHolder>(Search::All)->PostInitialize();
    LoggerYelt::CreateSingletonLogger();
    Instance->parts = std::make_unique<Parts>();
    return Instance;
}

void GameInstance::InitializeLoggerYelt() {
    SetReportFollower([self = Ref(this)](Severity severity, std::string_view text) {
        if (severity >= Severity::Error)
            DoOnMainThread::ExecuteOnMainThread([self, severity, text = std::string(text)] {
                if (self)
                    self->ReportError(severity, text);
            });
    });
}

void GameInstance::InitializeResourceManagers() {
    AssetResourceLoader.Make();
    TextureResourceCacheRemoveReservationPool.Make();
    TextureResourceAllocationPendingList.Make();
    UITextureResourceManager.Make();
    MaterialResourceManager.Make();
    AudioClipResourceManager.Make();
    PrefabResourceManager.Make();
    FaceIconTextureResourceManager.Make(UITextureType::FaceIcon);
    SkillIconTextureResourceManager.Make(UITextureType::SkillIcon);
    ItemIconTextureResourceManager.Make(UITextureType::ItemIcon);
    TextureResourceManager.Make();
    CountryFlagTextureResourceManager.Make(UITextureType::CountryFlag);
    GuildLogoTextureResourceManager.Make(UITextureType::GuildLogo);
    AnimResourceManager.Make();
}

void GameInstance::InitializeNetworkAPI() { ResetNetworkEnvironment(ServerURL); }

void GameInstance::InitializeEtcs() {
    EffectBase = Object::Make("EffectBase", Owner());
    EffectBase->SetPosition(ClientConstants::CameraInvisiblePosition);
    EffectCache = EffectBase->Add<inn::EffectCache>();
    PvpCameraBase = Instantiate(ClientConstants::PrefabLocationPvpCameraBase, Owner());
    PvpAudioListnerBase = Instantiate(ClientConstants::PrefabLocationPvpAudioListnerBase, Owner());

    DungeonRecoverControl.Make();
    StageClearInfoManager.Make();
    WeeklyDungeonDataManager.Make();
    GuerrillaDungeonDataManager.Make();
    AdventDungeonDataManager.Make();
    InfiniteDungeonDataManager.Make();

    GameRoomManager.Make();
    GameRoomEventControl.Make();
    MercenaryBrokerManager.Make();

    ExplorationManager.Make();

    HonorArenaBoastingManager.Make();
    HonorArenaGrandSlamRuneShoppingManager.Make();

    BlacksmithWorkbenchManager.Make();
    BlacksmithEventControl.Make();
    FusionControl.Make();
    HeroEvolutionControl.Make();
    HeroReinforceControl.Make();

    parts->PlayerData.emplace(Network(), parts->EventProcedure);
    Player().AccountData.SetAccountLang(Language);

    HeroVoiceSoundControl.Make();
    PropActorSoundPreloader.Make();
    PropActorEffectPreloader.Make();
    CommonEffectManager.Make();
    SpeechGenerator.Make();
    DumpPropControl.Make();

    NewMarkControl.Make();
    ActiveSkillManager.Make();

    Initialized();
}

void GameInstance::OnDestroy() { SetReportFollower({}); }

void GameInstance::InitializeLanguage() {
    const auto chosen =
        static_cast<LanguageType>(SceneObjects().SettingHolder->GetSettingValue(SettingTypes::Language));
    const auto known = std::ranges::find(knownLanguages, chosen, &KnownLanguage::Type);
    const bool isKnown = known != std::end(knownLanguages);
    Language = isKnown ? chosen : LanguageType::English;
    parts->Specs.Reader.Language = Language;
    SetTextLanguage(isKnown ? known->Code : "en");
}

void GameInstance::OnUpdate() {
    if (parts->PlayerData) // a tool has none
        parts->LogObserver.UpdateMainThread(Network().LogError, !Player().AccountData.APIKey.IsEmpty());
    DoOnMainThread::UpdateMainThread();
    if (IsGameStarted)
        SceneObjects().BattleEventManager->Process(*this);
}

// --- What it has

NetworkAPI& GameInstance::Network() const { return parts->Network->NetworkAPI; }
TextAssetManager& GameInstance::TextAssets() const { return parts->TextAssets; }
AtlasLoader& GameInstance::AtlasLoader() const { return parts->AtlasLoader; }
EventProcedure& GameInstance::EventProcedure() const { return parts->EventProcedure; }
Notices& GameInstance::Notices() const { return *parts->Network; }
CommonLocalLogger& GameInstance::LocalLogger() const { return parts->LocalLogger; }

VersionInfo GameInstance::GetVersionInfo() {
    return {.BinaryRevision = 39182, .ProtocolCRC = 0xB13CEE67, .MajorVersion = 1};
}

// The new one takes the place of the old, so that all who hold Network() ask through it.
void GameInstance::ResetNetworkEnvironment(std::string_view serverUrl, bool review) {
    ServerURL = serverUrl;
    parts->Network.emplace(ServerURL, GetVersionInfo(), *Engine::Current().Platform().Http, parts->Host);
    IsAppleReview = review;
}

UTCDateTime GameInstance::CurrentTime() { return TimeManager::Now(); }
const Record<EventInfo>& GameInstance::EventInfo() { return Player().AccountData.EventInfo(); }
bool GameInstance::IsActorStatusLogging() { return MainDebugPanel::IsActorStatusDebugging; }

// --- The design tables

static_assert(GameInstance::SpecLoadedCountMax == SpecStep::LastGroup);

void GameInstance::InitializeSpecManagersBeforePatchLoad() {
    CreateSpecManagers(parts->Specs, SpecStep::BeforeDownload);
}

void GameInstance::InitializeSpecManagers() {
    SetTableStore({}); // nothing was downloaded
    Game().InitializeSpecManagersBeforePatchLoad();
    InitializeSpecManagersAfterPatchLoad(true);
}

RoutineHandle GameInstance::InitializeSpecManagersAfterPatchLoad(bool noWait) {
    return Game().Start(Game().LoadSpecsRoutine(noWait));
}

Routine GameInstance::LoadSpecsRoutine(bool noWait) {
    for (SpecLoadedCount = 0; SpecLoadedCount < SpecLoadedCountMax;) {
        const int group = SpecLoadedCount + 1;
        if (constexpr int groupWithScripts = 13; group == groupWithScripts)
            parts->Specs.TacticsManager = TacticsSpecManager::Create();
        CreateSpecManagers(parts->Specs, group);
        ++SpecLoadedCount;
        if (!noWait)
            co_await NextFrame();
    }
}

const StageSpecManager* GameInstance::GetStageSpecManager(StageType type) {
    switch (type) {
    case StageType::Scenario: return Specs().ScenarioDungeonStageSpec.get();
    case StageType::Advent: return Specs().AdventDungeonStageSpec.get();
    default: return nullptr;
    }
}

// --- The innkeeper and the chat

void GameInstance::CreateUserActor() {
    User = Player().HeroManager->CreateHeroDataWithActor(Specs().HeroSpec->UserSpec()->UniqueName,
                                                         ClientConstants::GenerateTempID(), 1, 0, 0, {},
                                                         false, false);
}

Routine GameInstance::WaitForUserActorCreationAndFinalizeStatus() {
    co_await Player().HeroManager->WaitForActorCreationgDone(User);
    User->Actor->Owner().SetParent(Owner());
    User->Actor->SetCurrentSkillSpec(User->FindMainAttackSkill());
}

void GameInstance::InitializeChat(std::string_view accessToken, std::int64_t userID,
                                  std::string_view userName, std::int64_t guildID) {
    if (Chat)
        throw std::logic_error("Chat Initialize가 두 번 호출되었습니다.");
    if (const Ref<ChatAPI> api = ChatAPI::Instance; api && api->ServerUrl.IsEmpty())
        api->ServerUrl = ServerURL; // unless the scene names a server for the chat, the game's is that too
    Chat.Make(Chat::Credentials{PlatformType, Text(accessToken), userID, Text(userName), guildID});
}

// --- Errors

// The first before the login goes to the server, and the first after each: where one thing fails, much
// else does.
void GameInstance::ReportError(Severity severity, const std::string& text) {
    Text& key = Player().AccountData.APIKey;
    const bool isOfTheDriver = text.find("Desired shader compiler platform") != std::string::npos;
    if (isOfTheDriver || (!key.IsMissing() && key.IsEmpty()))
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

void GameInstance::OnEscapeKeyPressed() {
    UiWindowStack& stack = *MainUiConnector::Instance->WindowStack;
    if (Instance && Instance->IsExit)
        return TerminateApplication();
    const Ref<UiWindow> top = stack.Peek();
    if (!top && MainTopPanel::Instance->ChatBar->CloseChatWindow())
        return;
    if (!top)
        UiWinSimpleConfirm::CreateB1(ConstString.UI_ApplicationExitMsg, &TerminateApplication);
    else if (top->ClosesByBackKey())
        stack.CloseTopWindow();
}

void GameInstance::RestartMainScene() { Engine::Current().LoadScene("InitialScene"); }
void GameInstance::TerminateApplication() { Engine::Current().Quit(); }

} // namespace inn
