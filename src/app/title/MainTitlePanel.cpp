/*
 * Ties the title's widgets and button methods to the engine and, on creation, makes the panel
 * reachable and sets up the game's application object.
 */
#include "app/title/MainTitlePanel.h"

#include "app/GameInitializer.h"
#include "app/GameInstance.h"
#include "app/NetworkWindows.h"
#include "app/tables/TableDownload.h"
#include "data/texts/ConstString.h"
#include "engine/animation/Tween.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "engine/program/Progress.h"
#include "engine/resources/Resources.h"
#include "foundation/text/Format.h"
#include "foundation/time/TimeManager.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "wire/Envelopes.h"

namespace inn {

// The macro takes the members by name, so one that is renamed in the header must be renamed here
// too. The last five are methods, the others fields.
BINDABLE(MainTitlePanel, Component, RevisionNumberLabel, PolicyButtonLabel, BackgroundTexture1,
         TouchTheScreenTexture, ChangeLanguaugeButtonObject, TopRightButtonGroup, PatchLoadingBar,
         LoadingProgressValueLabel, OnStartClicked, OnButtonClicked_Policy, OnForumButtonClicked,
         OnDiscordButtonClicked, OnButtonClicked_LanguageSetting);

void MainTitlePanel::OnCreate() {
    // Set first, so that whatever the initialization runs can already find the title.
    Instance = this;
    GameInstance::InitializeForMainGame();
}

} // namespace inn
