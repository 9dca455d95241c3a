// Keeps the living fighters of a level from standing inside one another, by pushes to their move controls.
// Whoever builds a stage adds it to the level's object.
#pragma once

#include "engine/core/Component.h"
#include "foundation/Names.h"

#include <vector>

namespace inn {

class HeroActor;
class LevelActor;

class LevelActorCollisionManager : public Component {
public:
    Ref<LevelActor> levelActor;

    static LevelActorCollisionManager& AddTo(LevelActor& level);

    struct Fighter {
        Vec3 Position{0, 0, 0};
        float BodyRadius = 0;
        bool IsEnemy = false;
        bool IsMoving = false;
        Vec3 Push{0, 0, 0};
    };
    // Adds to the push of both. Those who move count as larger, but for monsters among themselves.
    static void Separate(Fighter& a, Fighter& b);

    void OnFixedUpdate() override;

private:
    std::vector<HeroActor*> actors; // only within a step
    std::vector<Fighter> fighters;
};

} // namespace inn
