/*
 * Step first moves the playings on and drops what has ended, then lists what is heard and hands
 * that to the device. Hear turns one playing into a volume for each ear, by where the listener is,
 * and merges it into the list.
 */
#include "engine/sound/Sounds.h"

#include <algorithm>

namespace engine {

void Sounds::Step(float realSeconds, SoundDevice* device) {
    for (SoundEmitter* const emitter : Emitters)
        emitter->Advance(realSeconds);
    for (Placed& free : Free)
        free.Sound.Position += realSeconds;
    std::erase_if(Free, [](const Placed& free) { return free.Sound.HasEnded(); });
    // Comes after the time has moved on, so that sounds also end without a device.
    if (!device)
        return;

    heard.clear();
    for (const SoundEmitter* const emitter : Emitters) {
        if (emitter->IsMuted)
            continue;
        const Placed from{{}, emitter->Owner().Position(), emitter->Near, emitter->Reach};
        Hear(emitter->current, emitter->Volume, emitter->Loops, from);
        for (const Playing& sound : emitter->once)
            Hear(sound, emitter->Volume, false, from);
    }
    for (const Placed& free : Free)
        Hear(free.Sound, 1, false, free);
    device->Play(heard);
}

void Sounds::Hear(const Playing& sound, float volume, bool loops, const Placed& from) {
    if (sound.HasEnded() || sound.Clip->File.empty())
        return;
    volume *= sound.Volume * sound.Clip->Volume;
    float aside = 0; // -1 is left
    if (const SoundListener* const ear = Listeners.Latest(); ear && from.Reach > 0) {
        const Vec3 way = from.Place - ear->Owner().Position();
        const float distance = glm::length(way);
        // With Near 2 and Reach 10, a distance of 6 gives (10 - 6) / 8 = 0.5. The 0.001 avoids a
        // division by zero where Reach is not beyond Near.
        volume *= std::clamp((from.Reach - distance) / std::max(from.Reach - from.Near, 0.001f), 0.0f, 1.0f);
        // Next to the listener there is no side yet.
        aside = glm::dot(way, ear->Owner().Rotation() * Vec3(1, 0, 0)) / std::max(distance, from.Near);
    }
    if (volume <= 0)
        return;
    constexpr float farSide = 0.6f; // how much quieter the other ear hears
    // Wholly to the right, aside is 1: the left ear gets 0.4 of the volume, the right one all of
    // it.
    const float left = volume * (1 - farSide * std::max(aside, 0.0f));
    const float right = volume * (1 - farSide * std::max(-aside, 0.0f));
    // Playings that began in one frame have moved on by the same steps, so their positions are
    // exactly equal. The first one's Id and loops stand for them.
    const auto same = std::ranges::find_if(heard, [&](const HeardSound& other) {
        return other.Clip == sound.Clip && other.Position == sound.Position;
    });
    if (same == heard.end()) {
        heard.push_back({sound.Id, sound.Clip, sound.Position, left, right, loops});
    } else {
        same->Left = std::max(same->Left, left);
        same->Right = std::max(same->Right, right);
    }
}

} // namespace engine
