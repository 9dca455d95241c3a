#include "ui/windows/MainUiConnector.h"

#include "engine/core/Bindable.h"
#include "heroes/screens/view/MainHeroDetailCameraController.h"
#include "shell/menu/MenuControl.h"
#include "shell/topbar/MainTopPanel.h"
#include "ui/banners/UiSystemMessageController.h"
#include "ui/loading/LoadingScreen.h"
#include "world/cameras/MainSceneCameraDragHandler.h"

namespace inn {

BINDABLE(MainUiConnector, Component, WindowStack, UiRoot, LoadingScreen, MainTopPanel, InnBottomMenu,
         SystemMessageController, CameraDragHandler, HeroDetailCameraController);

} // namespace inn
