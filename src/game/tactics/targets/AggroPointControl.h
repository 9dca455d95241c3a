// The points that opponents have earned against one character. Who has the most is its aggro target. Points
// never decay. A part of its character.
#pragma once

#include "engine/core/Ref.h"
#include "foundation/Names.h"

#include <functional>
#include <vector>

namespace inn {

class HeroActor;

class AggroPointControl {
public:
    explicit AggroPointControl(HeroActor& actor) : actor(actor) {}

    // Another has made this character its aggro target, and has ceased to.
    std::function<void(HeroActor& enemy)> onMaxAggroTargetSet, onMaxAggroTargetCleared;

    void AddPoint(float point, HeroActor& target); // only more than 0 counts
    void AddFirstTarget(HeroActor& target);        // the stage's points, while nobody has any
    Ref<HeroActor> MaxAggroPointTarget();          // never one who is dead
    void Clear();                                  // forgets the target, but not the points

private:
    struct Entry {
        Ref<HeroActor> Opponent;
        float Points = 0;
    };

    float& PointsOf(HeroActor& opponent);
    void RefreshMaxAggroPointTarget();
    void ChangeTarget(Ref<HeroActor> target);

    HeroActor& actor;
    std::vector<Entry> aggroPointMap; // in the order in which they came
    Ref<HeroActor> maxAggroPointTarget;
};

} // namespace inn
