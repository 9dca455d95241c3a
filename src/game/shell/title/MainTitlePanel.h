// The title screen, and the first code of the game that runs: it makes the application object.
//
// It asks the server whether it is open and knows this version, brings the tables up to date, and then
// waits for the touch that starts the login. A touch before that asks the server again.
#pragma once

#include "engine/animation/Tween.h"
#include "engine/core/Component.h"
#include "engine/ui/Label.h"
#include "engine/ui/ProgressBar.h"
#include "engine/ui/TextInput.h"
#include "foundation/Names.h"
#include "shell/title/TitleParts.h"
#include "wire/Records.h"

#include <memory>

namespace inn {

class ProcessorSection;

class MainTitlePanel : public Component {
public:
    static inline Ref<MainTitlePanel> Instance; // none once the login has succeeded

    Ref<Label> RevisionNumberLabel;
    Ref<Label> TouchTheScreenTexture;
    Ref<ProgressBar> PatchLoadingBar;
    Ref<Label> LoadingProgressValueLabel;

    // What may come before the game.
    Ref<Sprite> BackgroundTexture1;
    Ref<CILoader> StudioLogo;
    Ref<Label> CenterIntroTextLabel;
    Ref<Label> BottomIntroTextLabel;
    Ref<Sprite> BottomIntroTextBackground;
    LoadingSceneControl LoadingScene;

    // Shown once the tables are there.
    Ref<Object> ChangeLanguaugeButtonObject;
    Ref<Object> TopRightButtonGroup;
    Ref<Label> CommunityButtonLabel;

    // For developers, in a group that the template keeps inactive.
    Ref<TextInput> IpInputField;
    void OnConnectButtonClicked();
    void OnResetAccountClicked_DEV();
    void OnLogOut();

    // Shows the prompt and takes touches, for the first time or after a login that ended early.
    void SetLoginEnable();
    // While another program asks for the account.
    void HideMainButtonsAndShowProgressBar();

    void OnStartClicked();
    void OnButtonClicked_Policy();
    void OnForumButtonClicked();
    void OnDiscordButtonClicked();
    void OnButtonClicked_LanguageSetting();

    MainTitlePanel();
    ~MainTitlePanel() override;
    void OnCreate() override;
    void OnStart() override;
    void OnPause(bool paused) override;

private:
    void CheckMaintanenceStatus();
    void CheckVersion();
    void TellMaintenance(const MaintenanceStatusInfo& status);
    Routine PreparePrerequisites();
    Routine LoginEnable();
    void HidePrompt();

    bool loginIsAvailable = false;
    bool patchDownloading = false; // or done, and the prompt is about to be shown
    RoutineHandle preparing;
    RoutineHandle enabling;
    Tween prompt;
    std::unique_ptr<ProcessorSection> login; // from the touch until this goes
};

} // namespace inn
