/*
 * Simulates and draws short-lived sparks. Each update hands its time step to Advance, which moves
 * and expires what flies and then, while the effect plays, has Emit append new sparks to the same
 * list; Paint turns that list into quads that face the camera. Begin only sets the flags and
 * counters that Advance reads, so nothing comes out before the next step. Ending the play stops
 * the supply alone, and sparks already out live to their own end.
 */
#include "engine/world/ParticleEffect.h"

#include "engine/core/Bindable.h"
#include "engine/core/Time.h"
#include "engine/pictures/PictureLoader.h"
#include "engine/world/Flipbook.h"
#include "engine/world/Room.h"
#include "engine/world/Shapes.h"

#include <bit>
#include <cmath>
#include <numbers>
#include <utility>

namespace engine {

BINDABLE(ParticleEffect, Renderer, Duration, Loops, PlaysAtOnce, Emits, Burst, Rate, Life, Speed, Spread,
         Pull, Reach, ReachShape, Gathers, Follows, StartSize, EndSize, StartTint, EndTint, Glows, Picture,
         Play, Stop, Clear);

// The base call puts the effect among the world's renderers, so an override that leaves it out
// would never be registered for painting.
void ParticleEffect::OnEnable() {
    Renderer::OnEnable();
    if (PlaysAtOnce)
        Begin();
}

// Leaves the sparks alone, so a restart or a new loop overlaps with what still flies from the
// round before.
void ParticleEffect::Begin() {
    isPlaying = isBurstDue = true;
    played = 0;
    owed = 0;
}

void ParticleEffect::Play() {
    for (const Ref<ParticleEffect>& part : Owner().GetAllInChildren<ParticleEffect>(Search::All))
        part->Begin();
    for (const Ref<Flipbook>& part : Owner().GetAllInChildren<Flipbook>(Search::All))
        part->Play();
}

void ParticleEffect::Stop() {
    // With isPlaying false, Advance returns before its emitting part, so a burst that was still
    // due does not come out either.
    for (const Ref<ParticleEffect>& part : Owner().GetAllInChildren<ParticleEffect>(Search::All))
        part->isPlaying = false;
    for (const Ref<Flipbook>& part : Owner().GetAllInChildren<Flipbook>(Search::All))
        part->Stop();
}

// Takes only this effect's own sparks and does not touch isPlaying: an effect that still plays
// fills up again.
void ParticleEffect::Clear() { sparks.clear(); }

bool ParticleEffect::IsAlive() const {
    const auto flies = [](const Ref<ParticleEffect>& part) {
        return part->isPlaying || !part->sparks.empty();
    };
    const auto plays = [](const Ref<Flipbook>& part) { return part->IsPlaying(); };
    return isPlaying || !sparks.empty() ||
           std::ranges::any_of(Owner().GetAllInChildren<ParticleEffect>(), flies) ||
           std::ranges::any_of(Owner().GetAllInChildren<Flipbook>(), plays);
}

void ParticleEffect::OnUpdate() { Advance(IsRealTime ? Time().RealDelta() : Time().Delta()); }

void ParticleEffect::Advance(float seconds) {
    // Scaled by the object's height scale, as speed, reach and spark size are, so that a larger
    // effect keeps the same shape.
    const Vec3 pull = Pull * Owner().WorldScale().y;
    for (Spark& spark : sparks) {
        spark.Age += seconds;
        spark.Speed += pull * seconds;
        spark.Place += spark.Speed * seconds;
    }
    // Done before anything is emitted, so the sparks left here have an age below their life.
    std::erase_if(sparks, [](const Spark& spark) { return spark.Age >= spark.Life; });
    if (!isPlaying)
        return;

    played += seconds;
    // The flag is cleared even while Emits is false: that round's burst is then lost, not put off.
    if (std::exchange(isBurstDue, false) && Emits)
        Emit(Burst, 0);
    if (Emits) {
        // Whole sparks are emitted and the fraction is carried over. At a Rate of 10 and steps of
        // 0.04 seconds, owed runs 0.4, 0.8, 1.2; the third step emits one and keeps 0.2.
        owed += Rate * seconds;
        Emit(static_cast<int>(owed), seconds / 2);
        owed -= std::floor(owed);
    }
    if (played < Duration)
        return;
    // Begin sets played back to 0, so time beyond Duration is dropped, and the next burst comes
    // with the following step.
    if (Loops)
        Begin();
    else
        isPlaying = false;
}

void ParticleEffect::Emit(int count, float age) {
    // Sparks beyond this limit are dropped, not owed for later.
    constexpr std::size_t most = 400; // of one effect at a time
    if (seed == 0)                    // no two alike
        seed = static_cast<std::uint32_t>(Time().Frame()) * 7919 +
               std::bit_cast<std::uint32_t>(Owner().Position().x);
    const Quat turn = Owner().Rotation();
    const float size = Owner().WorldScale().y;
    for (; count > 0 && sparks.size() < most; --count) {
        const float around = NextRandom() * 2 * std::numbers::pi_v<float>;
        // Draws the cosine evenly between 1 and that of Spread, which spreads directions evenly
        // over the sphere instead of crowding them at the axis. Spread 0 gives the up axis alone,
        // 90 the upper half, 180 the whole sphere.
        const float aside = std::acos(1 - NextRandom() * (1 - std::cos(glm::radians(Spread))));
        const Vec3 way = turn * Vec3(std::sin(aside) * std::cos(around), std::cos(aside),
                                     std::sin(aside) * std::sin(around));
        const Vec3 off = Vec3(NextRandom(), NextRandom(), NextRandom()) * 2.0f - 1.0f;
        const Vec3 start =
            (Follows ? Vec3(0) : Owner().Position()) + turn * (off * ReachShape) * (Reach * size);
        const Vec3 speed = way * (Speed * size * (0.6f + 0.8f * NextRandom()));
        const float life = Life * (0.7f + 0.6f * NextRandom());
        // A gathering spark begins where the outward one would have ended and flies back: at speed
        // 2 and life 0.8 it starts 1.6 units out. Pull still bends it, so it meets its start only
        // roughly unless Pull is zero.
        sparks.push_back(Gathers ? Spark{start + speed * life, -speed, age, life}
                                 : Spark{start, speed, age, life});
    }
}

float ParticleEffect::NextRandom() {
    seed = seed * 1664525 + 1013904223;
    // The upper 24 bits fit a float exactly, so the result stays below 1; the low bits of such a
    // generator repeat too soon to be of use.
    return static_cast<float>(seed >> 8) / static_cast<float>(1 << 24);
}

void ParticleEffect::Paint(Painter& painter) const {
    if (sparks.empty())
        return;
    const PicturePages::Place look = Picture ? PlaceOf(*Picture) : Shapes().SoftDot;
    const Colour main = MainColour();
    const float scale = Owner().WorldScale().y;
    const Ref<Room> room = RoomOf(Owner());
    Piece piece{.Page = look.Page.get(), .Blend = Glows ? Blend::Add : Blend::Mix};
    if (room)
        piece.Clip = room->Opening(painter);
    for (const Spark& spark : sparks) {
        const float share = spark.Age / spark.Life;
        const auto between = [share](float a, float b) { return a + (b - a) * share; };
        const float half = between(StartSize, EndSize) * scale / 2;
        const Colour tint{between(StartTint.R, EndTint.R) * main.R, between(StartTint.G, EndTint.G) * main.G,
                          between(StartTint.B, EndTint.B) * main.B, between(StartTint.A, EndTint.A) * main.A};
        // Only the object's position is added. Its rotation went into Place and Speed at birth, so
        // turning the object later does not swing sparks that already fly.
        piece.At = Follows ? Owner().Position() + spark.Place : spark.Place;
        const auto corner = [&](float x, float y) {
            return PieceCorner{piece.At + painter.View().Right() * (x * half) +
                                   painter.View().Up() * (y * half),
                               look.Uv.Min + Vec2(x + 1, 1 - y) / 2.0f * look.Uv.Size(), tint};
        };
        painter.AddQuad(piece, {corner(-1, -1), corner(1, -1), corner(1, 1), corner(-1, 1)});
    }
}

} // namespace engine
