#include "facilities/guests/Guests.h"

#include "app/account/PlayerData.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "heroes/HeroProcedure.h"
#include "world/actors/HeroActor.h"
#include "world/effects/EffectProcedure.h"

namespace inn::Guests {

Routine Vanish(std::shared_ptr<HeroData> hero) {
    co_await Player().HeroManager->WaitForActorCreationgDone(hero);
    if (!hero->Actor)
        co_return;
    EffectProcedure::CreateDisappearEffect(hero->Actor->Position());
    HeroProcedure::HideHero(*hero->Actor);
    HeroProcedure::RemoveHeroActorOnly(*hero);
}

} // namespace inn::Guests
