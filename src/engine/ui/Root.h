// The top of an interface, and its measure: 720 units wide and as high as the screen's shape
// makes it, 1280 on a 9:16 screen, with the origin in the centre. 640 units are one unit of the world.
#pragma once

#include "engine/core/Component.h"

namespace engine {

class Root : public Component {
public:
    static constexpr float Width = 720;
    static constexpr float UnitsInWorldUnit = 640;

    float Height() const;
    float PixelsInUnit() const;

    // Between a place in the interface, as world position, and a point of the screen in pixels
    // from the lower left corner.
    Vec2 ToScreen(Vec3 world) const;
    Vec3 FromScreen(Vec2 pixels) const;

    // Those that are running, in order of creation.
    static std::span<Root* const> All();

    void OnCreate() override;
    void OnEnable() override;
    void OnDisable() override;
};

} // namespace engine
