// The whole outside world without a person in it: nothing is heard, fingers and keys come from
// code, and the clock may stand still until it is moved.
#pragma once

#include "engine/platform/FingerTrail.h"
#include "engine/platform/Platform.h"

#include <filesystem>
#include <string>
#include <string_view>

namespace engine {

struct HeadlessSettings {
    int Width = 720;
    int Height = 1280;
    bool IsDrawn = false;       // by software, into a picture that can be read
    bool HasManualClock = true; // or else the system's
    std::filesystem::path Data; // the folder of persistent files; without one they last as long as this run
    std::string Language;       // the system's, unless given
};

// Its parts are a ManualClock, a HeadlessInput and a HeadlessDevice.
Platform MakeHeadlessPlatform(const HeadlessSettings& settings = {});

class HeadlessInput : public Input {
public:
    FingerTrail Fingers;
    bool IsAway = false;
    // For the next frame.
    void Press(Key key) { next.Keys.push_back(key); }
    void Type(std::string_view text) { next.Typed += text; }
    void Compose(std::string_view text) { next.Composing = text; }
    void Turn(float notches) { next.Wheel += notches; }

    void Read(InputState& state) override;

private:
    InputState next;
};

} // namespace engine
