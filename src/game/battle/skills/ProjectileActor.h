// A shot on its way. It flies straight and level towards where its target stood, and hits whom it touches of
// that one's side: the first, or if it pierces, each once. A friend at whom a confused one shot is hit even
// if that one has come to itself meanwhile. It ends with its caster, at a wall, or after five seconds on the
// clock. A component that its effect is given at the launch.
#pragma once

#include "engine/core/Component.h"
#include "foundation/Names.h"

#include <vector>

namespace inn {

class HeroActor;
struct SkillSpec;

class ProjectileActor : public Component {
public:
    static constexpr float flyDistancePerSec = 16;

    // For the caster's current skill.
    void Init(HeroActor& actor, Ref<HeroActor> target, Vec3 lastKnownTargetPos, bool pierces);

    void OnUpdate() override;

private:
    void SetRotationOnInit(Vec3 flyTargetPosition);
    bool IsInTrainingRoom() const;
    bool IsLost() const;
    void Fly(float deltaTime);
    void CheckAllCollision();
    bool CheckAttackCollision(const HeroActor& defender) const;
    void OnHit(HeroActor& enemy);
    void StartToDisappear();
    void TryDestroyByDisappearing();

    Ref<HeroActor> ownerActor;
    const SkillSpec* skillSpec = nullptr;
    std::vector<Ref<HeroActor>> targetList; // whom it can still touch
    double creationTime = 0;                // real seconds
    bool isPiercing = false;
    bool hasTouched = false; // whether or not that was a hit
    bool isDisappearing = false;
};

bool IsProjectile(const SkillSpec& skill);

// Launches the shot of a character's current skill. Nothing is hit yet.
struct SkillProjectile {
    static void ProcessStraightProjectile(HeroActor& actor);
    static void ProcessStraightPiercingProjectile(HeroActor& actor);
};

} // namespace inn
