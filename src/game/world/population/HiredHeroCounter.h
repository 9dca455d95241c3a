// A label for developers: how many heroes wander in the inn, of how many, and on request who they are.
#pragma once

#include "engine/ui/Label.h"
#include "foundation/Names.h"

#include <tuple>

namespace inn {

// --- Not used by the game yet

class HiredHeroCounter : public Component {
public:
    Ref<Label> HeroCountLabel;

    void OnUpdate() override;

private:
    std::tuple<int, int, bool> lastKnown{-1, -1, false}; // wandering, at most, and whether they are named
};

} // namespace inn
