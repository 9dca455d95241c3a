/*
 * Finds the two sides of beds, lights the candles, and hands the room to BedManager only once both
 * sides are set, since AddBeds reads them.
 */
#include "facilities/bedroom/Bedroom_01_Actor.h"

#include "app/GlobalObjectHolder.h"
#include "engine/core/Bindable.h"
#include "engine/world/ParticleEffect.h"
#include "facilities/bedroom/BedManager.h"
#include "world/effects/EffectProcedure.h"

namespace inn {

BINDABLE(Bedroom_01_Actor, InnRoomActor);

void Bedroom_01_Actor::StartChild() {
    InnRoomActor::StartChild();
    BedL = GetFeature(LevelFeatureType::SleepL);
    BedR = GetFeature(LevelFeatureType::SleepR);

    std::vector<Ref<Object>> candles;
    // Only gathers the candles; the fires are made after the walk, so that creating them cannot
    // disturb it.
    Owner().Visit(Search::All, [&](Object& object) {
        if (object.Name() == "BedroomFire")
            candles.emplace_back(object);
        return false;
    });
    for (const Ref<Object>& candle : candles)
        if (const Ref<ParticleEffect> fire = EffectProcedure::CreateBedroomFire(*this, *candle))
            AddRenderedProp(fire->Owner());

    SceneObjects().BedManager->AddBeds(*this);
}

} // namespace inn
