#include "heroes/CakePropControl.h"

#include "world/actors/ActorActionBoxConnector.h"
#include "world/actors/HeroActor.h"
#include "world/actors/HeroActorActionControl.h"
#include "world/props/PropActor.h"

namespace inn {

void CakePropControl::CreateCake(const HeroActor& heroActor) {
    cake = PropProcedure::GenAttachedProp("Cake_01", *heroActor.actionControl->boxConnector->EventHandSwap_R,
                                          heroActor.ContainingLevel);
}

void CakePropControl::RemoveCake() {
    if (cake)
        cake->Destroy();
}

} // namespace inn
