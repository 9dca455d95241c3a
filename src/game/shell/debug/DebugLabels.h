// Small labels for developers: put one into a scene, and it says how things stand.
#pragma once

#include "engine/core/Component.h"
#include "engine/ui/Label.h"
#include "foundation/Names.h"

namespace inn {

// --- Not used by the game yet

// Frames in a second, as they come at normal speed, and the resolution that is set.
class FpsRenderer : public Component {
public:
    float UpdateIntervalInS = 1;
    bool ShowsFrames = true; // or only the resolution
    Ref<Label> FpsLabel;

    void OnStart() override { timeLeft = UpdateIntervalInS; }
    void OnUpdate() override;

private:
    float accum = 0;
    int frames = 0;
    float timeLeft = 0;
};

class ExpRenderer : public Component {
public:
    Ref<Label> ExpLabel;
    void OnUpdate() override;
};

class CitizenCounter : public Component {
public:
    Ref<Label> HeroCountLabel; // the account's id, by which players are helped
    void OnUpdate() override;
};

class DebugLevelAndActorCount : public Component {
public:
    Ref<Label> LevelCountLabel;
    Ref<Label> ActorCountLabel; // the heroes
    void OnUpdate() override;
};

} // namespace inn
