/*
 * In each fixed step of a stage or combat level, turns the overlap of living actors' bodies into
 * pushes. OnFixedUpdate copies what matters of each actor into a Fighter, Separate compares these
 * pair by pair and sums the pushes in the copies, and the sums then go to the move controls. The
 * two lists run in parallel, so an index names the same actor in both.
 */
#include "world/scene/LevelActorCollisionManager.h"

#include "data/world/ActorSpecs.h"
#include "engine/core/Bindable.h"
#include "heroes/HeroData.h"
#include "world/actors/HeroActor.h"
#include "world/levels/LevelData.h"
#include "world/movement/HeroActorMoveControl.h"
#include "world/scene/LevelActor.h"

#include <glm/geometric.hpp>

namespace inn {

BINDABLE(LevelActorCollisionManager, Component);

LevelActorCollisionManager& LevelActorCollisionManager::AddTo(LevelActor& level) {
    auto& manager = level.Owner().Add<LevelActorCollisionManager>();
    manager.levelActor = level;
    level.collisionManager = manager;
    return manager;
}

void LevelActorCollisionManager::Separate(Fighter& a, Fighter& b) {
    constexpr float farthest = 5;
    if (a.IsEnemy != b.IsEnemy && !(a.IsMoving && b.IsMoving))
        return; // they fight where they stand
    const float inMotion = a.IsEnemy && b.IsEnemy ? 0.7f : 1.5f;
    // A moving friend and a standing one, both of radius 0.5, reach 0.75 + 0.5 = 1.25. At distance
    // 1 the strength is 0.25 / 1.25 = 0.2: the mover takes it whole, the stander times 0.006,
    // which is 0.0012.
    const float reach =
        a.BodyRadius * (a.IsMoving ? inMotion : 1) + b.BodyRadius * (b.IsMoving ? inMotion : 1);
    const Vec3 way = b.Position - a.Position;
    const float distance = glm::length(way);
    if (distance > farthest || distance >= reach)
        return;
    const Vec3 push = Normalised({way.x, 0, way.z}) * ((reach - distance) / reach);
    const float atRest = a.IsMoving || b.IsMoving ? 0.006f : 0.003f;
    a.Push -= push * (a.IsMoving ? 1 : atRest);
    b.Push += push * (b.IsMoving ? 1 : atRest);
}

void LevelActorCollisionManager::OnFixedUpdate() {
    if (!levelActor || !levelActor->LvData)
        return;
    const LevelData& level = *levelActor->LvData;
    if (!level.IsStage() && !level.IsLevelForCombat())
        return;
    actors.clear();
    fighters.clear();
    for (const LevelData::Actors* const side : {&level.FriendActors, &level.EnemyActors})
        for (const Ref<HeroActor>& actor : *side)
            if (actor && actor->AmIAlive) {
                actors.push_back(actor.Get());
                fighters.push_back({actor->Position(), actor->HeroActorSpec->BodyRadius,
                                    actor->HeroData->FoeType == ActorFoeType::Enemy,
                                    actor->moveControl->isMoving()});
            }
    for (std::size_t first = 0; first < fighters.size(); ++first) {
        for (std::size_t second = first + 1; second < fighters.size(); ++second)
            Separate(fighters[first], fighters[second]);
        // This push is complete here: pairs with lower indices came in earlier rounds, and those
        // with higher ones in the loop above.
        if (fighters[first].Push != Vec3(0))
            actors[first]->moveControl->AddInfluenceVector(fighters[first].Push);
    }
}

} // namespace inn
