/*
 * Registers renderers with the world while they are enabled and gives each its own material on
 * demand. SharedMaterial equals ownMaterial as long as that private copy is in use.
 */
#include "engine/world/Renderer.h"

#include "engine/core/Bindable.h"
#include "engine/world/World.h"

namespace engine {

BINDABLE(Renderer, Component, SharedMaterial);

const Material& Renderer::Material() {
    // A material assigned since the last call differs from ownMaterial, so it is copied afresh and
    // the old copy let go.
    if (!ownMaterial || SharedMaterial != ownMaterial)
        SharedMaterial = ownMaterial = SharedMaterial
                                           ? std::make_shared<const engine::Material>(*SharedMaterial)
                                           : std::make_shared<const engine::Material>();
    return *ownMaterial;
}

Colour Renderer::MainColour() const {
    if (!SharedMaterial)
        return {};
    Colour colour = SharedMaterial->Colour("_Color");
    colour.A *= SharedMaterial->Number("_Alpha");
    return colour;
}

void Renderer::OnCreate() {
    // A copy of a live object: the material that its original had for itself is no file's.
    if (SharedMaterial && SharedMaterial->Path.empty())
        Material();
}

void Renderer::OnEnable() { World().Renderers.Add(*this); }

void Renderer::OnDisable() { World().Renderers.Remove(*this); }

} // namespace engine
