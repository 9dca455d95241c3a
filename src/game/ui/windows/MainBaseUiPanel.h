// Lies under all windows, for what shows itself over the main views for a moment.
#pragma once

#include "engine/core/Component.h"
#include "foundation/Names.h"

namespace inn {

class MainBaseUiPanel : public Component {
public:
    static inline Ref<MainBaseUiPanel> Instance; // the running scene's

    Ref<Object> PanelContents;

    void OnCreate() override { Instance = this; }
};

} // namespace inn
