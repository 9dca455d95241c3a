// Stands on a window that leaves the top bar its room: there the bar is seen above whatever lies behind,
// such as a window that fills the screen. It cannot be pressed.
#pragma once

#include "engine/core/Component.h"
#include "foundation/Names.h"

namespace inn {

class TopBarRoom : public Component {
public:
    void OnAfterUpdate() override; // the uppermost such window comes last
    void OnDestroy() override;

private:
    static void SetDepth(int depth);
};

} // namespace inn
