// A few coloured sparks that fly out of their object and fade: flames, smoke, a burst of light.
//
// It plays when it is enabled unless told otherwise, on scaled time, whether anybody looks or not.
// One that does not loop ends by itself.
#pragma once

#include "engine/world/Renderer.h"

#include <vector>

namespace engine {

class ParticleEffect : public Renderer {
public:
    float Duration = 1; // seconds in which it gives off sparks
    bool Loops = false;
    bool PlaysAtOnce = true;
    bool Emits = true; // false: what flies goes on, nothing is added
    int Burst = 12;    // sparks at the start of each round
    float Rate = 0;    // sparks a second after that

    float Life = 0.8f;        // of a spark, in seconds; each differs a little
    float Speed = 2;          // units a second
    float Spread = 180;       // degrees around the object's up axis
    Vec3 Pull{0, -3, 0};      // what bends their way: weight, or the rise of smoke
    float Reach = 0.1f;       // how far from its object a spark may begin
    Vec3 ReachShape{1, 1, 1}; // that reach along each axis, as a multiple
    bool Gathers = false;     // they fly the same ways inwards
    bool Follows = false;     // they move along with their object, and leave no trail
    float StartSize = 0.25f;  // units
    float EndSize = 0.05f;
    Colour StartTint{1, 0.8f, 0.4f, 1};
    Colour EndTint{1, 0.3f, 0.1f, 0};
    bool Glows = true;                              // adds light to what is behind
    std::shared_ptr<const engine::Picture> Picture; // of a spark; a soft dot without one

    // These two also reach the effects and flipbooks below its object.
    void Play();  // from the start; what flies goes on
    void Stop();  // gives off no more
    void Clear(); // takes away what flies
    bool IsPlaying() const { return isPlaying; }
    // Until the last spark of this effect and of those below its object is gone.
    bool IsAlive() const;
    bool IsRealTime = false; // whatever the time scale
    // Lets time pass beside the game's.
    void Advance(float seconds);

    void Paint(Painter& painter) const override;
    void OnEnable() override;
    void OnUpdate() override;

private:
    struct Spark {
        Vec3 Place; // in the world, or from the object that it follows
        Vec3 Speed;
        float Age;
        float Life;
    };

    void Begin();
    void Emit(int count, float age);
    float NextRandom(); // 0 to 1; looks only, so it takes nothing from the engine's random numbers

    std::vector<Spark> sparks;
    bool isPlaying = false;
    bool isBurstDue = false; // at the next step, when its object has been put in its place
    float played = 0;        // of this round
    float owed = 0;          // parts of a spark
    std::uint32_t seed = 0;
};

} // namespace engine
