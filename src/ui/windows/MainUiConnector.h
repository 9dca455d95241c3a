// Where the rest of the game finds the parts of the main scene's interface:
//
//     MainUiConnector::Instance->WindowStack->CloseTopWindow();
#pragma once

#include "engine/core/Component.h"
#include "engine/ui/Root.h"
#include "ui/windows/UiWindowStack.h"

namespace inn {

// The three pictures that the main screen swipes between.
NAMED_ENUM(ScreenType, Exploration, Inn, ScenarioDungeon);

class MainUiConnector : public Component {
public:
    static inline Ref<MainUiConnector> Instance; // the running scene's

    Ref<UiWindowStack> WindowStack;
    Ref<Root> UiRoot;
    ScreenType CurrentView = ScreenType::Inn;

    void OnCreate() override { Instance = this; }
};

} // namespace inn
