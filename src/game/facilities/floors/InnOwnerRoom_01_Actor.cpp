#include "facilities/floors/InnOwnerRoom_01_Actor.h"

#include "app/GlobalObjectHolder.h"
#include "engine/core/Bindable.h"
#include "engine/world/ParticleEffect.h"
#include "world/effects/EffectProcedure.h"
#include "world/scene/InnRoof.h"
#include "world/scene/LevelActorManager.h"

namespace inn {

BINDABLE(InnOwnerRoom_01_Actor, InnRoomActor);

void InnOwnerRoom_01_Actor::StartChild() {
    InnRoomActor::StartChild();
    DimensionGatePos = Dummy("GatePoint");
    for (const Ref<Object>& smokestack : Owner().FindAll("effect_Smokestack_01", Match::Exact))
        LightChimney(*smokestack);
}

// A room clips all that stands below it, so the smoke goes with the roof.
void InnOwnerRoom_01_Actor::LightChimney(Object& smokestack) {
    const Ref<ParticleEffect> effect = EffectProcedure::CreateInnOwnerRoomSmoke(*this, smokestack);
    const Ref<InnRoof> roof = SceneObjects().LevelActorManager->InnLvBase->GetInChildren<InnRoof>();
    if (!effect || !roof)
        return;
    Object& smoke = effect->Owner();
    AddRenderedProp(smoke);
    smoke.SetParent(roof->Owner(), Attach::ZeroPositionAndRotation);
    smoke.SetLocalPosition(smokestack.Position() - Owner().Position() - roof->Offset);
}

void InnOwnerRoom_01_Actor::PlayIdleAnimation(bool isPlay) {
    InnRoomActor::PlayIdleAnimation(isPlay);
    PlayCloudAnimation(isPlay, 0.05f);
}

} // namespace inn
