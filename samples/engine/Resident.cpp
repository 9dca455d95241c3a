/*
 * Keeps a figure busy with an endless routine: walk to a random place around Home, then do the
 * pastime a few times. A cheer stops that routine, plays its own clip and enters the routine anew.
 * All of them drive the one clip player fetched in OnStart, so only one may run at a time.
 */
#include "samples/engine/Resident.h"

#include "engine/core/Bindable.h"
#include "engine/core/Random.h"
#include "engine/core/Time.h"
#include "engine/sound/SoundEmitter.h"

namespace sample {

using namespace engine;

BINDABLE(Resident, Component, Home, Reach, Pastime, Speed, Spell, Cheer, OnStrike, OnSpell);

void Resident::OnStart() {
    clips = Owner().Get<ClipPlayer>();
    Owner().SetPosition(AnyPlace());
    Start(Live());
}

Routine Resident::Live() {
    for (;;) {
        co_await WalkTo(AnyPlace());
        for (int times = LooseRandom().Range(1, 4); times > 0; --times)
            co_await Do(Pastime);
    }
}

Vec3 Resident::AnyPlace() const {
    const auto within = [](float reach) { return LooseRandom().Range(-reach, reach); };
    return Home + Vec3(within(Reach.x), 0, within(Reach.y));
}

Routine Resident::WalkTo(Vec3 place) {
    clips->CrossFade("Walk_01");
    // The exact comparison ends the loop because the last step, when no more than one step is
    // left, sets the place itself.
    while (Owner().Position() != place) {
        const Vec3 way = place - Owner().Position();
        const float step = Speed * Time().Delta();
        Owner().LookAt(place);
        Owner().SetPosition(glm::length(way) <= step ? place : Owner().Position() + Normalised(way) * step);
        co_await NextFrame();
    }
}

Routine Resident::Do(std::string clip) {
    clips->Play(clip);
    // The clip's name is captured by value, so the condition holds its own copy while it waits.
    co_await Until([this, clip] { return !clips->IsPlaying(clip); });
}

void Resident::OnStrike() { Owner().Get<SoundEmitter>()->PlayOnce(); }

void Resident::OnSpell() {
    OnStrike();
    Spell->Play();
}

void Resident::Cheer() {
    // Ends the walk, the pastime or an earlier cheer, which would otherwise go on moving the
    // figure beside the new one.
    StopRoutines();
    Start(CheerAndGoOn());
}

Routine Resident::CheerAndGoOn() {
    // A random delay of up to half a second, so that residents told to cheer together do not move
    // in step.
    co_await Seconds(LooseRandom().Range(0.0f, 0.5f));
    co_await Do("BattleCryLoop_01");
    co_await Live();
}

} // namespace sample
