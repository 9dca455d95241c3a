#include "ui/windows/MainUiConnector.h"

#include "engine/core/Bindable.h"
#include "heroes/screens/view/MainHeroDetailCameraController.h"
#include "shell/topbar/MainTopPanel.h"
#include "ui/banners/UiSystemMessageController.h"
#include "ui/loading/LoadingScreen.h"
#include "world/cameras/MainSceneCameraDragHandler.h"

namespace inn {

BINDABLE(MainUiConnector, Component, WindowStack, UiRoot, LoadingScreen, SystemMessageController,
         CameraDragHandler, HeroDetailCameraController);

void MainUiConnector::OnCreate() {
    Instance = this;
    MainTopPanel::Instance = Owner().GetInChildren<MainTopPanel>(Search::All); // inactive for now
}

} // namespace inn
