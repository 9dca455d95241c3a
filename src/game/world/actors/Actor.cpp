#include "world/actors/Actor.h"

#include "engine/core/Bindable.h"
#include "engine/core/Time.h"
#include "engine/world/Renderer.h"
#include "world/levels/LevelData.h"
#include "world/markers/HeadEvent.h"
#include "world/scene/LevelActor.h"
#include "world/scene/LevelActorPropMatrix.h"

namespace inn {

BINDABLE(Actor, Component, BaseModelObjects);

void Actor::InitBase() {
    TavernHeadEvent.Make(*this);
    CombatHeadEvent.Make(*this);
    MaterialControl.Init(*this);
}

bool Actor::IsContainingLevelVisible() const {
    return ContainingLevel && ContainingLevel->Status.IsLevelRendered();
}

bool Actor::IsInInnLevel() const { return ContainingLevel && ContainingLevel->IsInnLevel(); }

Ref<LevelActorPropMatrix> Actor::WalkGrid() const {
    return ContainingLevel && ContainingLevel->LvRendering ? ContainingLevel->LvRendering->PropMatrix()
                                                           : nullptr;
}

void Actor::SwitchMeshes(bool on) {
    for (const Ref<Object>& part : BaseModelObjects) {
        if (const Ref<Renderer> renderer = part ? part->Get<Renderer>() : nullptr) {
            renderer->SetEnabled(on);
            DevMeshIsEnabled = on;
        }
    }
}

void Actor::OnUpdate() {
    Status.Update(Time().Delta());
    UpdateChild();
    Status.IsDirty = false;
}

} // namespace inn
