#include "engine/core/Component.h"

#include "engine/core/Engine.h"
#include "engine/core/Routines.h"
#include "engine/core/Scene.h"

namespace engine {

// The only class without a base, and so without BINDABLE.
static const bool isRegistered = RegisterClass({.Name = "Component", .Type = &typeid(Component)}, "", {});

void Component::SetEnabled(bool on) {
    if (enabled == on)
        return;
    enabled = on;
    if (on && created && owner->IsActive())
        Engine::Current().Scene().Enable(*this);
    else if (!on && running)
        Engine::Current().Scene().Disable(*this);
}

RoutineHandle Component::Start(Routine routine) {
    return Engine::Current().Routines().Start(*this, std::move(routine));
}

void Component::StopRoutines() { Engine::Current().Routines().EndOf(*this); }

} // namespace engine
