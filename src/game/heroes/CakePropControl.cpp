#include "heroes/CakePropControl.h"

#include "app/GlobalObjectHolder.h"
#include "data/SpecManagers.h"
#include "data/world/PropActorSpecManager.h"
#include "world/actors/ActorActionBoxConnector.h"
#include "world/actors/ActorControl.h"
#include "world/actors/HeroActor.h"
#include "world/actors/HeroActorActionControl.h"
#include "world/props/PropActor.h"

namespace inn {

void CakePropControl::CreateCake(const HeroActor& heroActor) {
    const PropActorSpec& spec = Specs().PropActorSpec->FindByName("Cake_01");
    cake = SceneObjects().ActorController->CreateProp(spec.UniqueName);
    cake->PropActorSpec = &spec;
    // TODO(world): cake->Init(hand, its position, its angles, the actor's level) in place of these two
    cake->Owner().SetParent(heroActor.actionControl->boxConnector->EventHandSwap_R,
                            Attach::ZeroPositionAndRotation);
    cake->SetContainingLevel(heroActor.ContainingLevel);
}

void CakePropControl::RemoveCake() {
    if (cake)
        cake->Destroy();
}

} // namespace inn
