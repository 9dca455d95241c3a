// A character: a flat picture that faces the camera and shows the clip that plays on its object or
// around it. The whole picture moves along: it hops when it walks, folds its legs when it sits, and falls
// over where there are no frames of a fall. A gesture leaves it sitting or lying as it was.
#pragma once

#include "engine/world/FigureSheet.h"
#include "engine/world/Renderer.h"
#include "engine/world/Stance.h"

namespace engine {

class ClipPlayer;
class View;

class Figure : public Renderer {
public:
    std::shared_ptr<const FigureSheet> Sheet; // by its name in the art mapping
    float Shadow = 0.55f;                     // how dark the floor is below it
    Colour Tint;
    bool IsDead = false; // knocked down, it shows its frames of dying if it has any

    // In the world, as it stands upright.
    float Height() const;
    // In the world: a point of the figure as it is seen now, or would be if anything were drawn, in shares of
    // its height from its feet, x forward.
    Vec3 PointAt(Vec2 share) const;

    void Paint(Painter& painter) const override;

private:
    struct Look {
        const FigureFrame* Frame;
        engine::Stance Stance;
    };

    Look Now() const;
    bool IsSeenBy(const View& view) const;
    void Face(const View& view, const Stance& stance) const;

    mutable Ref<ClipPlayer> clips; // once it is found
    // Both in the world, as the last camera saw it.
    mutable Vec3 ahead{1, 0, 0};
    mutable Vec3 toEye{0, 0, -1};
};

// Keeps its object at a point of the figure around it: in a hand, over the head.
class FigurePlace : public Component {
public:
    Vec2 At{0, 1};         // as in PointAt
    bool IsSteady = false; // as if the figure stood still, whoever looks: for what rules depend on
    bool IsHand = false;   // it follows only while something hangs on it

    void OnCreate() override { Follow(); }
    void OnAfterUpdate() override;

private:
    void Follow();

    Ref<Figure> figure;
};

} // namespace engine
