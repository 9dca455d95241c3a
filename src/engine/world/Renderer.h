// What can be seen in the world. Disabled, it is not.
#pragma once

#include "engine/core/Component.h"
#include "engine/world/Material.h"

namespace engine {

class Painter;

class Renderer : public Component {
public:
    std::shared_ptr<const engine::Material> SharedMaterial;
    // This renderer's own from the first call on: SharedMaterial then is a copy of what it was.
    const engine::Material& Material();

    // Adds what it shows to a camera's picture.
    virtual void Paint(Painter& painter) const = 0;

    void OnCreate() override;
    void OnEnable() override;
    void OnDisable() override;

protected:
    // "_Color" with "_Alpha".
    Colour MainColour() const;

private:
    std::shared_ptr<const engine::Material> ownMaterial;
};

} // namespace engine
