// A thing that stands or lies in a level, or that a character carries: a mug, a box, a coin, a gravestone.
//
//     const auto chest = PropProcedure::GenUnattachedPropAt(spec, place, angles, level);
//     chest->actionControl->EndBegin();
//
// It appears with its clip Start_01 and loops from then on. It is shown and hidden with its level, and ends
// with that at the latest.
#pragma once

#include "engine/core/Bind.h"
#include "world/actors/Actor.h"
#include "world/actors/ActorActionControl.h"
#include "world/movement/ActorMoveControl.h"

#include <functional>
#include <optional>

namespace engine {
class ParticleEffect;
}

namespace inn {

class PickingHitBox;
class PropActor;
class PropActorSoundControl;
struct PropActorSpec;

// In the order of ClientConstants::PropAnimationNames.
enum class PropAnimationType { LOOP_01, Run_01, START_01, END_01, BATTLECRY_01, Drop_01, Hit_01 };

class PropActorActionControl : public ActorActionControl {
public:
    void StartBegin(); // with its sound
    void LoopBegin();
    void EndBegin();
    using ActorActionControl::IsPlaying;
    bool IsPlaying(PropAnimationType aniType) const;

    // For the one moment that its clips mark: a lid opens, a hammer lands.
    void AddAnimationEvent01Handler(std::function<void()> action) {
        OnAnimationEvent_01 += std::move(action);
    }
    void ClearAnimationEvent01Handler() { OnAnimationEvent_01.Clear(); }
    void PropActorAction_AnimationEvent_01() { OnAnimationEvent_01(); }

    void OnCreate() override;
    void OnUpdate() override;

    // --- Not used by the game yet
    bool IsAnimationCompleted() const { return isAnimationCompleted; } // its End_01 is over

private:
    Ref<PropActor> actor;
    bool isAnimationCompleted = false;
    Event<> OnAnimationEvent_01;
};

// Lets a relic run along with its party.
class PropActorMoveControl : public ActorMoveControl {
public:
    float SpeedRatio = 1;

    void StartStand() override;

    void OnCreate() override;
    void OnUpdate() override;

private:
    Actor& MovedActor() const override;
    void SetRunTargetPositionCommon() override;
    void Rotate(float deltaTime);
    void Run(float deltaTime);

    Ref<PropActor> actor;
};

class PropActor : public Actor {
public:
    Ref<PropActorActionControl> actionControl;
    Ref<PropActorSoundControl> soundControl;
    Ref<PropActorMoveControl> moveControl; // none for one that never moves
    const inn::PropActorSpec* PropActorSpec = nullptr;

    // Once it has its row. Place and angles are those of the world; fingers do not find it yet.
    void Init(Ref<Object> parent, Vec3 pos, Vec3 angle, std::shared_ptr<LevelData> lvData);

    PropAnimationType ActorState() const { return actorState; }
    void ChangeState(PropAnimationType newState); // the current one does not begin again
    void ShowMainEffect();

    // --- Taps. The first one on what a hero has dropped collects it.
    std::function<void()> UserClickEvent;
    void OnPickingBoxHit(PickingHitBox& hitBox);
    void SetDefaultClickEventHandler() { UserClickEvent = {}; }
    void SetClickTrashCollectHandler() { CollectWith(&PropActor::OnTrashClicked); }
    void SetClickItemCollectHandler() { CollectWith(&PropActor::OnEventPropClicked); }
    void SetClickGoldPropCollectHandler() { CollectWith(&PropActor::OnGoldPropClicked); }
    void SetClickGemPropCollectHandler() { CollectWith(&PropActor::OnGemPropClicked); }

    // --- Its end
    void SetSelfDestroyTime(float time); // seconds of the game or real ones, whichever pass first
    void DestroySelfAfterAnimation(PropAnimationType aniType) { destroySelfAnimation = aniType; }
    void Destroy() override;

    void OnCreate() override;

    // --- Not used by the game yet
    void DestroyImmediately() { Destroy(); }

private:
    void UpdateChild() override;
    bool IsOver() const;
    void Pulse();
    void CollectWith(void (PropActor::*request)() const);
    void OnTrashClicked() const;
    void OnEventPropClicked() const;
    void OnGoldPropClicked() const;
    void OnGemPropClicked() const;

    PropAnimationType actorState = PropAnimationType::LOOP_01;
    std::optional<PropAnimationType> destroySelfAnimation;
    Ref<ParticleEffect> particle; // where it is nothing but sparks
    bool isCollected = false;
    float colorB = 1, colorBDelta = 0; // the alpha of one that pulses, and its step
};

struct PropProcedure {
    // These give none where the row has no template.
    static Ref<PropActor> GenUnattachedPropAt(const PropActorSpec& propSpec, Vec3 pos, Vec3 angle,
                                              std::shared_ptr<LevelData> level);
    // Below an object, at its place and turned as it is. Throws where there is no such row.
    static Ref<PropActor> GenAttachedProp(std::string_view propName, Object& parent,
                                          std::shared_ptr<LevelData> level);
};

} // namespace inn
