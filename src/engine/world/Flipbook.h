// Plays a row of pictures in the world: a flame, a blast, an arrow on its way.
//
// It plays from its creation, on scaled time. One that does not loop shows nothing after its end.
#pragma once

#include "engine/pictures/PicturePages.h"
#include "engine/records/Enum.h"
#include "engine/world/Renderer.h"

namespace engine {

// The files of the art or the content that fit a pattern, "halo/teleport-#", without their ending. Where
// they are not installed it has no frames, and a soft dot is shown.
class FrameStrip : public Resource {
public:
    struct Frame {
        PicturePages::Place Picture;
        Rect Area; // what is seen of it, around its middle; the longer side of the whole is 1
    };
    std::vector<Frame> Frames;

    static std::shared_ptr<FrameStrip> Read(Resources& files, std::string_view pattern);
};

NAMED_ENUM(FlipbookWay, Facing, // around its object, facing the camera
           Aimed,               // the same, its upper edge where the object's forward axis is seen to point
           Lying);              // flat on the floor

class Flipbook : public Renderer {
public:
    std::shared_ptr<const FrameStrip> Frames;
    FlipbookWay Way = FlipbookWay::Facing;
    float Size = 2;       // units
    float Seconds = 0.6f; // of one round
    bool Loops = false;
    bool Glows = true; // adds light to what is behind
    Colour Tint;
    float Growth = 1;    // its size at the end of a round, as a multiple
    bool Fades = false;  // in and out again in each round
    float Spin = 0;      // degrees a second
    float Nearer = 0.6f; // units: it is painted over what stands less than this before it

    void Play();
    void Stop() { isPlaying = false; }
    bool IsPlaying() const { return isPlaying; }
    bool IsRealTime = false; // whatever the time scale
    // Lets time pass beside the game's.
    void Advance(float seconds);

    void Paint(Painter& painter) const override;
    void OnCreate() override;
    void OnUpdate() override;

private:
    bool isPlaying = false;
    float played = 0;
};

} // namespace engine
