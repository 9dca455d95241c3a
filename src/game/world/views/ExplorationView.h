// The view of the main screen with the country that heroes explore.
#pragma once

#include "world/views/ViewBase.h"

namespace inn {

class UiExplorationMap;

class ExplorationView : public ViewBase {
public:
    Ref<UiExplorationMap> Map; // none before Init

    void Init(); // once the account's expeditions are known
    void OnDragVerticalEvent(float value);
};

} // namespace inn
