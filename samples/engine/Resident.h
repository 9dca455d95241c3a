// Somebody who lives in a room: walks about, stops, and does what people do there.
#pragma once

#include "engine/animation/ClipPlayer.h"
#include "engine/core/Component.h"
#include "engine/world/ParticleEffect.h"

namespace sample {

class Resident : public engine::Component {
public:
    engine::Vec3 Home{0, 0, 0};      // the middle of the room's floor
    engine::Vec2 Reach{3.2f, 1.4f};  // how far from there it goes, to the sides and in depth
    std::string Pastime = "Idle_01"; // a clip
    float Speed = 1.2f;              // units a second

    engine::Ref<engine::ParticleEffect> Spell;

    void Cheer();
    void OnStrike();
    void OnSpell();

    void OnClick() override { Cheer(); }
    void OnStart() override;

private:
    engine::Vec3 AnyPlace() const;
    engine::Routine Live();
    engine::Routine CheerAndGoOn();
    engine::Routine WalkTo(engine::Vec3 place);
    engine::Routine Do(std::string clip);

    engine::Ref<engine::ClipPlayer> clips;
};

} // namespace sample
