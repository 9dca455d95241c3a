// Where the rest of the game finds the parts of the main scene's interface:
//
//     MainUiConnector::Instance->WindowStack->CloseTopWindow();
#pragma once

#include "engine/core/Component.h"
#include "engine/ui/Root.h"
#include "ui/windows/ScreenType.h"
#include "ui/windows/UiWindowStack.h"

namespace inn {

class LoadingScreen;
class MainHeroDetailCameraController;
class MainSceneCameraDragHandler;
class UiSystemMessageController;

class MainUiConnector : public Component {
public:
    static inline Ref<MainUiConnector> Instance; // the running scene's

    Ref<UiWindowStack> WindowStack;
    Ref<Root> UiRoot;
    Ref<inn::LoadingScreen> LoadingScreen;
    Ref<UiSystemMessageController> SystemMessageController;
    OptionalRef<MainSceneCameraDragHandler> CameraDragHandler;
    OptionalRef<MainHeroDetailCameraController> HeroDetailCameraController;
    ScreenType CurrentView = ScreenType::Inn;

    void OnCreate() override;
};

} // namespace inn
