// Lifts all widgets of its tree together, each as far above the others as the template has it.
#pragma once

#include "engine/core/Component.h"
#include "engine/ui/Widget.h"
#include "foundation/Names.h"

#include <utility>
#include <vector>

namespace inn {

// --- Not used by the game yet

class UIWidgetDepthController : public Component {
public:
    void SetBaseDepth(int baseDepth);
    void OnStart() override;

private:
    std::vector<std::pair<Ref<Widget>, int>> originalDepths;
};

} // namespace inn
