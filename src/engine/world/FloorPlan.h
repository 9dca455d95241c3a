// A floor seen from above, as rows of text with a letter for each square: the far row first. What the
// letters mean is the game's affair.
#pragma once

#include "engine/core/Component.h"

#include <string>
#include <vector>

namespace engine {

class FloorPlan : public Component {
public:
    std::vector<std::string> Rows;
};

} // namespace engine
