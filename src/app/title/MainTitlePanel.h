// The title screen, and the first code of the game that runs: it makes the application object.
//
// It asks the server whether it is open and knows this version, brings the tables up to date, and then
// waits for the touch that starts the login. A touch before that asks the server again.
#pragma once

#include "engine/core/Component.h"
#include "engine/ui/Label.h"
#include "engine/ui/PictureWidget.h"
#include "engine/ui/ProgressBar.h"
#include "engine/ui/TextInput.h"
#include "foundation/Names.h"
#include "wire/Records.h"

#include <string>

namespace inn {

class MainTitlePanel : public Component {
public:
    static inline Ref<MainTitlePanel> Instance; // none once the login has succeeded

    Ref<Label> RevisionNumberLabel;
    Ref<Label> PolicyButtonLabel;
    Ref<PictureWidget> BackgroundTexture1;
    Ref<Widget> TouchTheScreenTexture;
    Ref<Object> ChangeLanguaugeButtonObject;
    Ref<Object> TopRightButtonGroup;
    Ref<ProgressBar> PatchLoadingBar;
    Ref<Label> LoadingProgressValueLabel;

    // Takes touches again, for instance after a login that ended early.
    void SetLoginEnable();
    // While a sign-in is under way.
    void HideMainButtonsAndShowProgressBar();

    void OnStartClicked();
    void OnButtonClicked_Policy();
    void OnForumButtonClicked();
    void OnDiscordButtonClicked();
    void OnButtonClicked_LanguageSetting();

    void OnCreate() override;
    void OnStart() override;

private:
    void CheckMaintanenceStatus();
    void TellMaintenance(const MaintenanceStatusInfo& status);
    void CheckVersion();
    Routine PreparePrerequisites();
    Routine LoginEnable();

    bool loginIsAvailable = false;
    bool patchDownloading = false;
};

} // namespace inn
