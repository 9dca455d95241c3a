#include "engine/world/ParticleEffect.h"

#include "engine/core/Bindable.h"
#include "engine/core/Time.h"
#include "engine/world/Room.h"
#include "engine/world/Shapes.h"

#include <cmath>
#include <numbers>

namespace engine {

BINDABLE(ParticleEffect, Renderer, Duration, Loops, PlaysAtOnce, Emits, Burst, Rate, Life, Speed, Spread,
         Pull, Reach, StartSize, EndSize, StartTint, EndTint, Glows, Picture, Play, Stop, Clear);

void ParticleEffect::OnEnable() {
    Renderer::OnEnable();
    if (PlaysAtOnce)
        Play();
}

void ParticleEffect::Play() {
    isPlaying = true;
    played = 0;
    owed = 0;
    if (Emits)
        Emit(Burst, 0);
}

void ParticleEffect::Stop() { isPlaying = false; }

void ParticleEffect::Clear() { sparks.clear(); }

bool ParticleEffect::IsAlive() const {
    if (isPlaying || !sparks.empty())
        return true;
    for (const Object* const child : Owner().Children())
        for (const Ref<ParticleEffect>& part : child->GetAllInChildren<ParticleEffect>())
            if (part->isPlaying || !part->sparks.empty())
                return true;
    return false;
}

void ParticleEffect::OnUpdate() { Advance(Time().Delta()); }

void ParticleEffect::Advance(float seconds) {
    for (Spark& spark : sparks) {
        spark.Age += seconds;
        spark.Speed += Pull * seconds;
        spark.Place += spark.Speed * seconds;
    }
    std::erase_if(sparks, [](const Spark& spark) { return spark.Age >= spark.Life; });
    if (!isPlaying)
        return;

    played += seconds;
    if (Emits) {
        owed += Rate * seconds;
        Emit(static_cast<int>(owed), seconds / 2);
        owed -= std::floor(owed);
    }
    if (played < Duration)
        return;
    if (Loops)
        Play();
    else
        Stop();
}

void ParticleEffect::Emit(int count, float age) {
    constexpr std::size_t most = 400; // of one effect at a time
    const Quat turn = Owner().Rotation();
    const float size = Owner().WorldScale().y;
    for (; count > 0 && sparks.size() < most; --count) {
        const float around = NextRandom() * 2 * std::numbers::pi_v<float>;
        const float aside = glm::radians(Spread) * std::sqrt(NextRandom());
        const Vec3 way = turn * Vec3(std::sin(aside) * std::cos(around), std::cos(aside),
                                     std::sin(aside) * std::sin(around));
        const Vec3 start =
            Owner().Position() +
            turn * Vec3(NextRandom() - 0.5f, NextRandom() - 0.5f, NextRandom() - 0.5f) * (2 * Reach * size);
        sparks.push_back({start, way * (Speed * size * (0.6f + 0.8f * NextRandom())), age,
                          Life * (0.7f + 0.6f * NextRandom())});
    }
}

float ParticleEffect::NextRandom() {
    seed = seed * 1664525 + 1013904223;
    return static_cast<float>(seed >> 8) / static_cast<float>(1 << 24);
}

void ParticleEffect::Paint(Painter& painter) const {
    const PicturePages::Place look =
        Picture ? PicturePages::Place{Picture->Page, Picture->Uv} : Shapes().SoftDot;
    const Colour main = MainColour();
    const float scale = Owner().WorldScale().y;
    const Ref<Room> room = RoomAt(Owner().Position());
    Piece piece{.Page = look.Page.get(), .Blend = Glows ? Blend::Add : Blend::Mix};
    if (room)
        piece.Clip = room->Opening(painter);
    for (const Spark& spark : sparks) {
        const float share = spark.Age / spark.Life;
        const auto between = [share](float a, float b) { return a + (b - a) * share; };
        const float half = between(StartSize, EndSize) * scale / 2;
        const Colour tint{between(StartTint.R, EndTint.R) * main.R, between(StartTint.G, EndTint.G) * main.G,
                          between(StartTint.B, EndTint.B) * main.B, between(StartTint.A, EndTint.A) * main.A};
        const auto corner = [&](float x, float y) {
            return PieceCorner{spark.Place + painter.View().Right() * (x * half) +
                                   painter.View().Up() * (y * half),
                               look.Uv.Min + Vec2(x + 1, 1 - y) / 2.0f * look.Uv.Size(), tint};
        };
        piece.At = spark.Place;
        painter.AddQuad(piece, {corner(-1, -1), corner(1, -1), corner(1, 1), corner(-1, 1)});
    }
}

} // namespace engine
