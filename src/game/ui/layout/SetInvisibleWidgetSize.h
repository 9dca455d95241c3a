// Keeps a widget as large as the whole screen, wherever it stands in the tree.
#pragma once

#include "engine/core/Component.h"
#include "engine/ui/Widget.h"
#include "foundation/Names.h"

namespace inn {

// --- Not used by the game yet

class SetInvisibleWidgetSize : public Component {
public:
    Ref<Widget> TargetWidget;

    void OnStart() override { OnUpdate(); }
    void OnUpdate() override;
};

} // namespace inn
