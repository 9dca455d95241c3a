#include "ui/windows/MainUiConnector.h"

#include "engine/core/Bindable.h"
#include "heroes/screens/view/MainHeroDetailCameraController.h"
#include "ui/banners/UiSystemMessageController.h"
#include "ui/loading/LoadingScreen.h"
#include "ui/menu/MenuControl.h"
#include "ui/topbar/MainTopPanel.h"
#include "world/cameras/MainSceneCameraDragHandler.h"

namespace inn {

BINDABLE(MainUiConnector, Component, WindowStack, UiRoot, LoadingScreen, MainTopPanel, InnBottomMenu,
         SystemMessageController, CameraDragHandler, HeroDetailCameraController);

} // namespace inn
