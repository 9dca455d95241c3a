// What a character is doing with its body. A state plays its clips, reacts when one ends, and answers
// the questions that movement and tactics ask instead of looking at its type.
//
// HeroActor::ChangeState makes a new one at every change. It belongs to its actor, and may replace itself
// in any of its operations: whoever calls one holds the state meanwhile.
#pragma once

#include "data/presentation/SpeechSpec.h"
#include "data/world/HeroAnimationType.h"
#include "world/actors/states/HeroActorStateType.h"

#include <memory>
#include <string>
#include <string_view>

namespace inn {

class HeroActor;

std::string_view ClipNameOf(HeroAnimationType clip);

class HeroActorState {
public:
    // What a state says of itself, one bit each.
    enum Trait : unsigned {
        Knockbackable = 1 << 0,
        BattleCrying = 1 << 1,
        Sleeping = 1 << 2,
        Drinking = 1 << 3,
        Attackable = 1 << 4, // it may begin an attack
        InnStanding = 1 << 5,
        BattleStanding = 1 << 6,
        StartSitting = 1 << 7,
        Sat = 1 << 8,
        StandingUpFromChair = 1 << 9,
        Idling = 1 << 10,
        Walking = 1 << 11,
        Running = 1 << 12,
        Turning = 1 << 13,
        FusioningL = 1 << 14,
        FusioningR = 1 << 15,
        FlyingBack = 1 << 16,
        StayingDown = 1 << 17,
        Attacking = 1 << 18,
        Teleporting = 1 << 19,
        LeadingFusion = 1 << 20,
        Stunned = 1 << 21,
    };

    HeroActorState(HeroActorStateType type, HeroActor& actor) : type(type), actor(actor) {}
    virtual ~HeroActorState() = default;
    HeroActorState(const HeroActorState&) = delete;
    HeroActorState& operator=(const HeroActorState&) = delete;

    const HeroActorStateType type;

    virtual void StartState() {}
    virtual void UpdateState();     // each frame: OnAnimationStop while its clip does not play
    virtual void ExitState() {}     // asks it to play its last clip, if it has one
    virtual void FinalizeState() {} // before the next one starts

    bool IsKnockbackable() const { return Has(Knockbackable); }
    bool IsBattleCrying() const { return Has(BattleCrying); }
    bool IsSleeping() const { return Has(Sleeping); }
    bool IsDrinking() const { return Has(Drinking); }
    bool IsStanding() const { return Has(InnStanding | BattleStanding); }
    bool IsAttackable() const { return Has(Attackable); }
    bool IsSat() const { return Has(Sat); }
    bool IsSitting() const { return Has(StartSitting | Sat); }
    bool IsIdle() const { return Has(Idling); }
    bool IsWalking() const { return Has(Walking); }
    bool IsRunning() const { return Has(Running); }
    bool IsTurnning() const { return Has(Turning); }
    bool IsAttacking() const { return Has(Attacking); }
    bool IsTeleporting() const { return Has(Teleporting); }
    bool IsStunned() const { return Has(Stunned); }
    bool Has(unsigned anyOf) const { return (Traits() & anyOf) != 0; }

    std::string DevGetStateString() const { return ToText(type); }

    // --- Not used by the game yet
    bool IsInnStanding() const { return Has(InnStanding); }
    bool IsBattleStanding() const { return Has(BattleStanding); }
    bool IsStartSitting() const { return Has(StartSitting); }
    bool IsStandingUpFromChair() const { return Has(StandingUpFromChair); }
    bool IsFusioning() const { return Has(FusioningL | FusioningR); }
    bool IsFusioningL() const { return Has(FusioningL); }
    bool IsFusioningR() const { return Has(FusioningR); }
    bool IsFlyingBack() const { return Has(FlyingBack); }
    bool IsStayingDown() const { return Has(StayingDown); }
    bool IsFusionMain() const { return Has(LeadingFusion); }

protected:
    virtual unsigned Traits() const { return 0; }
    virtual void OnAnimationStop() {}

    // --- Each of these makes it the clip that is watched. One that the model lacks has ended at once.
    void PlayAnimation(std::string_view clip);
    void CrossFadeAnimation(std::string_view clip);
    void PlayAnimationByRealTime(std::string_view clip);
    void CrossFadeAnimationByRealTime(std::string_view clip);
    void PlayAnimation(HeroAnimationType clip) { PlayAnimation(ClipNameOf(clip)); }
    void CrossFadeAnimation(HeroAnimationType clip, bool byRealTime = false);
    bool IsInClip(HeroAnimationType clip) const { return currentClip == ClipNameOf(clip); }
    bool IsClipPlaying() const;

    // --- What the character may say when the state begins, while it lasts, and when it ends
    void BeginSpeech(SpeechType speech);
    void EndSpeech(SpeechType speech);

    HeroActor& actor;

private:
    std::string_view currentClip; // a constant, or the text of a table
    int speechEventIndex = 0;
};

struct ActorStateProcedure {
    // None, and a line in the log, for a type that is none.
    static std::shared_ptr<HeroActorState> CreateNewState(HeroActorStateType type, HeroActor& actor,
                                                          HeroActorStateParam param = {});

    // Whether the model has the clips for it.
    static bool IsRunnable(const HeroActor& actor);
    static bool IsWalkable(const HeroActor& actor);
    static bool CanStartTeleportEnd(const HeroActor& actor);
    static bool IsDrinkable(const HeroActor& actor);
    static bool IsSleepable(const HeroActor& actor);
};

} // namespace inn
