// A hero's grade as a row of stars around this object, which move closer where they would not fit.
// UI2/Parts/GradeStars is one.
#pragma once

#include "engine/ui/Sprite.h"
#include "foundation/Names.h"

#include <vector>

namespace inn {

struct HeroSpec;

class UIGradeStarDrawer : public Component {
public:
    Ref<Sprite> StarSpriteObject; // inactive; each star is a copy of it
    int MaxWidth = 0;             // from the first star's middle to the last one's

    void UpdateFrom(int starCount, const HeroSpec& spec);
    void Clear();

private:
    std::vector<Ref<Object>> prevUsedObject;
};

} // namespace inn
