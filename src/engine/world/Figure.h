// A character: a flat picture that faces the camera and plays the frames of the clip that its
// object plays. The whole picture moves along: it hops when it walks, and falls over where there
// are no frames of a fall.
#pragma once

#include "engine/world/FigureSheet.h"
#include "engine/world/Renderer.h"
#include "engine/world/Stance.h"

namespace engine {

class Figure : public Renderer {
public:
    std::shared_ptr<const FigureSheet> Sheet; // by its name in the art mapping
    float Height = 0;                         // of the standing figure, in units; 0: what the mapping says
    float Shadow = 0.4f;                      // how dark the floor is below it
    Colour Tint;

    void Paint(Painter& painter) const override;

private:
    ClipMoment Now() const;
    bool LooksLeft(const Painter& painter) const;

    mutable bool looksLeft = false;
};

} // namespace engine
