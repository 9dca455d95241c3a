/*
 * Leads from the start of the program to the touch that begins the login. Control passes along a
 * chain: CheckMaintanenceStatus, CheckVersion, PreparePrerequisites, SetLoginEnable, each started
 * by the success of the one before. Two flags decide what a touch does. With loginIsAvailable it
 * starts the login, with patchDownloading alone it does nothing, and with neither it runs the
 * chain again from its beginning. The handles preparing and enabling keep the routines within
 * reach, so that a change of server can stop them.
 */
#include "shell/title/MainTitlePanel.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/Notices.h"
#include "app/assets/ResourceManager.h"
#include "app/login/AccountButtonClickHandler.h"
#include "app/login/LoginProcedure.h"
#include "app/login/SocialAccountConnectProcedure.h"
#include "app/platform/AnalyticsInit.h"
#include "app/tables/TableDownload.h"
#include "data/SpecManagers.h"
#include "data/texts/ConstString.h"
#include "data/texts/LangSpecManager.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "engine/core/Time.h"
#include "engine/program/Progress.h"
#include "engine/resources/Resources.h"
#include "foundation/log/LoggerYelt.h"
#include "foundation/profiling/ProcessorSection.h"
#include "foundation/text/Format.h"
#include "foundation/time/TimeManager.h"
#include "shell/settings/UiWinLanguageSettingPopup.h"
#include "shell/start/GameInitializer.h"
#include "ui/dialogs/UiWinSimpleConfirm.h"
#include "ui/dialogs/WebPage.h"
#include "ui/texts/BBCodeProcedure.h"
#include "wire/Account.h"
#include "wire/Envelopes.h"

#include <string>

namespace inn {

BINDABLE(MainTitlePanel, Component, BackgroundTexture1, StudioLogo, CenterIntroTextLabel,
         BottomIntroTextLabel, BottomIntroTextBackground, RevisionNumberLabel, TouchTheScreenTexture,
         PatchLoadingBar, LoadingProgressValueLabel, ChangeLanguaugeButtonObject, TopRightButtonGroup,
         CommunityButtonLabel, OnStartClicked, OnButtonClicked_Policy, OnForumButtonClicked,
         OnDiscordButtonClicked, OnButtonClicked_LanguageSetting, IpInputField, OnConnectButtonClicked,
         OnResetAccountClicked_DEV, OnLogOut);

namespace {

// A version text of "12" gives "CRelease-v12"; without the asset the label reads "CRelease" alone.
std::string RevisionText() {
    constexpr std::string_view build = "CRelease";
    if (!Files().Has<TextAsset>("VersionCode"))
        return std::string(build);
    std::string version = Files().Load<TextAsset>("VersionCode")->Text;
    // A text asset may end in a line break, which would otherwise go into the label with the
    // number.
    std::erase_if(version, [](char letter) { return letter == '\r' || letter == '\n'; });
    return Format("{0}-v{1}", build, version);
}

// Whoever waits for the game to go on by itself waits in vain.
void Stop(std::string_view reason, Notices::Button button) {
    Game().Notices().ShowNotice(std::string(reason), button);
    GiveUp(reason);
}

} // namespace

MainTitlePanel::MainTitlePanel() = default;
MainTitlePanel::~MainTitlePanel() = default;

void MainTitlePanel::OnCreate() {
    Instance = this;
    // CheckMaintanenceStatus dereferences GameInstance::Instance without a test, so this has to
    // come before the first check, which OnStart makes.
    GameInstance::InitializeForMainGame();

    const LangSpecManager& texts = *Specs().IntroLangSpec;
    RevisionNumberLabel->Text = RevisionText();
    TouchTheScreenTexture->Text = texts.FindByName("TouchTheScreen");
    HidePrompt();
    IpInputField->Value = GameInstance::ServerURL;
    CommunityButtonLabel->Text = texts.FindByName("Community");
    // These three stay hidden until PreparePrerequisites has the tables and shows them again.
    RevisionNumberLabel->Owner().SetActive(false);
    ChangeLanguaugeButtonObject->SetActive(false);
    TopRightButtonGroup->SetActive(false);
    StudioLogo->Initialize();
}

void MainTitlePanel::OnStart() {
    LoadingScene.Init(CenterIntroTextLabel, BottomIntroTextLabel, BottomIntroTextBackground);
    ReleaseWhenInnIsSeen(*BackgroundTexture1);
    CheckMaintanenceStatus();
}

// The scale from before the pause is not kept: going on sets it to 1, whatever it was.
void MainTitlePanel::OnPause(bool paused) { Time().SetScale(paused ? 0 : 1); }

// --- Is the server there for us?

void MainTitlePanel::CheckMaintanenceStatus() {
    // Until the download begins, a touch finds both flags false and asks again. That is also how
    // the player retries after a closed server or a refused version.
    patchDownloading = false;
    GameInstance& game = *GameInstance::Instance;
    game.Network().MaintenanceStatus.GetMaintenanceEndTime(
        game.Language, Bind(this, [this](const MaintenanceStatusInfo& status) {
            // An end that has passed means that the server is open. An end equal to the present
            // moment still counts as closed.
            if (status.EndTime < TimeManager::Now())
                CheckVersion();
            else
                TellMaintenance(status);
        }));
}

// Hour and minute go in as plain numbers, 14 and 5 for 14:05, so any padding has to come from the
// format text. A message from the server takes the first place and moves them to the second and
// third.
void MainTitlePanel::TellMaintenance(const MaintenanceStatusInfo& status) {
    const int hour = status.EndTime.Hour();
    const int minute = status.EndTime.Minute();
    Stop(status.Message.IsEmpty()
             ? Format(ConstString.UI_ServerIsMaintenanceMsgFormatWithLocalTime, hour, minute)
             : Format(ConstString.UI_ServerIsMaintenanceCustomMsgFormatWithLocalTime, status.Message, hour,
                      minute),
         Notices::Button::Close);
}

void MainTitlePanel::CheckVersion() {
    Game().Network().CompatibleVersion.GetVersionsInfo(
        Bind(this, [this](const Map<std::int64_t, Text>& versions) {
            // Only the keys count: this program is accepted if its ProtocolCRC is among them, and
            // the text stored with it is not read.
            if (versions.Contains(GameInstance::GetVersionInfo().ProtocolCRC)) {
                // Comes after the version is accepted, and again each time the chain gets this
                // far, for example after a change of server.
                Engine::Current().FindComponent<AnalyticsInit>()->Initialize();
                preparing = Start(PreparePrerequisites());
            } else
                Stop(ConstString.UI_ErrorMsgBinaryVersionVerification, Notices::Button::OpenStore);
        }));
}

// --- Tables, then the prompt

Routine MainTitlePanel::PreparePrerequisites() {
    GameInstance& game = *GameInstance::Instance;
    // It lives in the routine's own frame, so it outlasts the wait below and can still be asked
    // how it ended.
    TableDownload download(game.TextAssets(), game.Network(), GameInstance::ServerURL, game.Notices());
    // From here a touch does nothing. After a success the flag stays set, which covers the time
    // until LoginEnable sets loginIsAvailable.
    patchDownloading = true;
    SceneObjects().ResourceManager->LoadPatchDone = false;
    // The wait also ends when the download fails, so IsDone has to be asked before LoadPatchDone
    // may be set.
    co_await download.Run(PatchLoadingBar, LoadingProgressValueLabel);
    if (!download.IsDone()) {
        patchDownloading = false; // a touch tries again
        GiveUp("The design tables did not arrive.");
        co_return;
    }
    SceneObjects().ResourceManager->LoadPatchDone = true;
    // Init leaves the flag false, so this holds the routine up only if an intro has been started
    // since.
    co_await Until([this] { return !LoadingScene.IsLoadingSceneShowing; });
    RevisionNumberLabel->Owner().SetActive(true);
    ChangeLanguaugeButtonObject->SetActive(true);
    TopRightButtonGroup->SetActive(true);
    SetLoginEnable();
}

void MainTitlePanel::SetLoginEnable() {
    // At most one LoginEnable may be under way. A second one beside it would start the fade anew
    // and report "title" twice.
    enabling.Stop();
    enabling = Start(LoginEnable());
}

// Touches no flag and no other button; SetLoginEnable brings the prompt back.
void MainTitlePanel::HideMainButtonsAndShowProgressBar() { HidePrompt(); }

void MainTitlePanel::HidePrompt() {
    // The fade repeats until it is killed, so it ends before its label is hidden. OnCreate comes
    // here before there is any fade, with an empty Tween.
    prompt.Kill();
    TouchTheScreenTexture->Owner().SetActive(false);
}

// Counted from the start: after one second the prompt appears and touches are taken, after two
// "title" is reported.
Routine MainTitlePanel::LoginEnable() {
    co_await Seconds(1);
    HidePrompt();
    TouchTheScreenTexture->Owner().SetActive(true);
    // The fade begins at the label's present alpha, so this makes it swing between 0 and 1.
    TouchTheScreenTexture->Alpha = 0;
    prompt = FadeTo(TouchTheScreenTexture, 1, 1).Loop(-1, TweenLoop::BackAndForth);
    loginIsAvailable = true;
    co_await Seconds(1); // until the prompt is seen
    ReachState("title");
}

void MainTitlePanel::OnStartClicked() {
    if (loginIsAvailable) {
        // Measures until the panel is destroyed or a later touch puts a new section in its place.
        // In that case the new one is built before the old one ends.
        login = std::make_unique<ProcessorSection>(
            "login", ProfileAccumulator::GetProfileAccumulator(GameInitializer::Timings));
        HidePrompt();
        LoginProcedure::StartGame(loginIsAvailable, PlatformTypes::GOOGLE);
    } else if (!patchDownloading)
        CheckMaintanenceStatus();
}

// --- Other buttons

void MainTitlePanel::OnButtonClicked_Policy() { OpenWebPage(ConstString.PolicyURL); }
void MainTitlePanel::OnForumButtonClicked() { OpenWebPage(ConstString.CommunityForumURL); }
void MainTitlePanel::OnDiscordButtonClicked() { OpenWebPage(ConstString.DiscordURL); }
void MainTitlePanel::OnButtonClicked_LanguageSetting() { UiWinLanguageSettingPopup::Create(); }

// --- For developers

void MainTitlePanel::OnConnectButtonClicked() {
    LoggerYelt::Log("Reset network to '{0}'", IpInputField->Value);
    preparing.Stop(); // it asks the old one
    Game().ResetNetworkEnvironment(IpInputField->Value);
    // The tables that are here are the other server's.
    enabling.Stop();
    // The prompt may already be up, so stopping the routine is not enough. With this flag false,
    // and patchDownloading cleared by the check below, a touch asks the new server again and
    // cannot log in with the old tables.
    loginIsAvailable = false;
    HidePrompt();
    CheckMaintanenceStatus();
}

// The click itself resets nothing; the reset is handed to the confirm window as its action. It
// captures nothing, so it does not depend on this panel.
void MainTitlePanel::OnResetAccountClicked_DEV() {
    UiWinSimpleConfirm::CreateB1(
        BBCodeProcedure::SetBBCode(BBCodeType::DarkRed, Format(ConstString.UI_QuestionForResetAccount,
                                                               SocialAccountConnectProcedure::ServiceName())),
        [] { AccountButtonClickHandler::ResetAccount(PlatformTypes::GOOGLE); });
}

void MainTitlePanel::OnLogOut() { AccountButtonClickHandler::LogOut(); }

} // namespace inn
