// Lets a figure blink, ever faster, while it warms up an attack. The attack's state owns it.
#pragma once

#include "engine/core/Component.h"
#include "foundation/Names.h"

#include <functional>
#include <string>

namespace inn {

class WarmUpMaterialControl {
public:
    // The figure is the renderer of the actor's object of that name, or else its first; the texture is the
    // skill's PickingNotiMaterial. `isDone` is asked in each frame.
    WarmUpMaterialControl(Ref<Component> actor, std::string prefabName, std::string textureName,
                          std::function<bool()> isDone)
        : actor(actor), prefabName(std::move(prefabName)), textureName(std::move(textureName)),
          isDone(std::move(isDone)) {}

    // On the actor. Once it is done, or the actor goes, the figure looks as before.
    void StartToChange() const { actor->Start(Blink(*this)); }
    void ReleaseResources() const;

private:
    static Routine Blink(WarmUpMaterialControl control);

    Ref<Component> actor;
    std::string prefabName;
    std::string textureName;
    std::function<bool()> isDone;
};

} // namespace inn
