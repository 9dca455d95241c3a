// The states of characters. Those of one clip are rows of a table; those with phases are classes.
#include "app/GlobalObjectHolder.h"
#include "world/actors/states/HeroActorState.h"

#include "app/sound/SoundControl.h"
#include "battle/skills/AttackStates.h"
#include "data/world/ActorSpecs.h"
#include "engine/core/Time.h"
#include "foundation/log/LoggerYelt.h"
#include "heroes/HeroData.h"
#include "heroes/HeroProcedure.h"
#include "tactics/TacticsContext.h"
#include "world/actors/HeroActor.h"
#include "world/actors/HeroActorActionControl.h"
#include "world/effects/EffectProcedure.h"
#include "world/levels/LevelData.h"
#include "world/movement/HeroActorMoveControl.h"
#include "world/scene/LevelActor.h"

#include <algorithm>
#include <optional>

namespace inn {

namespace {

using Type = HeroActorStateType;
using State = HeroActorState;
using enum HeroAnimationType;

// Reads the parameter as T. One that holds nothing or another alternative gives the default
// instead of throwing, so a Sit without a parameter begins at Start and a Hit without one counts
// as not struck by an active skill.
template <class T> T ParamOr(const HeroActorStateParam& param, T otherwise) {
    const T* const given = std::get_if<T>(&param);
    return given ? *given : otherwise;
}

// --- States of one clip

struct PlainRow {
    HeroActorStateType Type;
    HeroAnimationType Clip;
    // Fixed for the whole state, unlike in the classes below that derive their traits from the
    // clip.
    unsigned Traits = 0;
    // Only a clip that fades in heeds the real-time flag of PlainState.
    bool FadesIn = false;
    std::optional<SpeechType> Speech = {};
    bool ForbidsSkills = false;
    // Runs in each frame in which the clip does not play. Without it the state lasts until
    // something else changes it.
    void (*AfterClip)(HeroActor&) = nullptr;
};

void StopMoving(HeroActor& actor) { actor.moveControl->Stop(); }
void StandAgain(HeroActor& actor) { actor.moveControl->StartStand(); }

// The drinker already sits, so the new state begins in the loop and skips the clip of sitting
// down. ChangeState replaces the Drinking state that called this, so what follows may use the
// actor but nothing of that state.
void SitOn(HeroActor& actor) {
    actor.ChangeState(Type::Sit, HeroActorSitStartType::Loop);
    actor.DumpDrinkProp();
}

// Each type may stand here once, as the search takes the first match. Types that CreateNewState
// handles in its switch never reach this table. Slumber shares the clip of Stun but has no trait,
// so IsStunned is false for it.
constexpr PlainRow plainRows[] = {
    {Type::Stand, STAND_01, State::InnStanding | State::Attackable, true, SpeechType::Stand},
    {Type::Idle, IDLE_01, State::Idling, false, SpeechType::Idle, false, StopMoving},
    {Type::Drinking, DRINKING_01, State::Drinking, false, SpeechType::Drinking, false, SitOn},
    {Type::Hit, HIT_01, State::Attackable, true, {}, false, StandAgain},
    {Type::Teleport, TELEPORT_01, State::Teleporting, false, {}, false, StopMoving},
    {Type::TurnL, TURNL_01, State::Turning},
    {Type::TurnR, TURNR_01, State::Turning},
    {Type::Stun, STUN_01, State::Stunned, false, {}, true},
    {Type::Slumber, STUN_01, 0, false, {}, true},
    {Type::Rank1SitLoop, RANK1SITLOOP_01, 0, true},
    {Type::Die, None},
};

// Plays the one clip of its row. Speech and the ban on skills begin in StartState and are taken
// back in FinalizeState, so both must run exactly once for each state.
class PlainState : public State {
public:
    PlainState(const PlainRow& row, HeroActor& actor, bool byRealTime = false)
        : State(row.Type, actor), row(row), byRealTime(byRealTime) {}

    void StartState() override {
        if (row.Speech)
            BeginSpeech(*row.Speech);
        // The real-time flag is dropped for a clip that does not fade. The two types that can set
        // it, BStand and Hit, both fade in.
        row.FadesIn ? CrossFadeAnimation(row.Clip, byRealTime) : PlayAnimation(row.Clip);
        if (row.ForbidsSkills)
            actor.Status.SetIsActiveSkillUsable(false);
    }
    void UpdateState() override {
        // Replaces the base's check, so OnAnimationStop is not called for plain states. AfterClip
        // may replace this state, so nothing of it is touched after the call.
        if (row.AfterClip && !IsClipPlaying())
            row.AfterClip(actor);
    }
    void FinalizeState() override {
        if (row.Speech)
            EndSpeech(*row.Speech);
        if (row.ForbidsSkills)
            actor.Status.SetIsActiveSkillUsable(true);
    }

private:
    unsigned Traits() const override { return row.Traits; }

    // A copy and not a reference, because the rows for BStand, Run, Walk and Work are temporaries
    // that end with the call that makes the state.
    const PlainRow row;
    const bool byRealTime;
};

// --- Those whose row depends on the character and on where it is

PlainRow BattleStandRow(const HeroActor& actor) {
    // Outside the inn the row has no speech, so neither BeginSpeech nor EndSpeech is called for
    // it.
    return {Type::BStand, BSTAND_01, State::BattleStanding | State::Attackable, true,
            actor.IsInInnLevel() ? std::optional(SpeechType::Bstand) : std::nullopt};
}

PlainRow RunRow(const HeroActor& actor) {
    const HeroActorSpec& spec = *actor.HeroActorSpec;
    // The level is looked at once, when the state is made. A character that changes between inn
    // and dungeon keeps its clip until it gets a new state.
    return {Type::Run, actor.IsInInnLevel() ? spec.InnRunAniType : spec.DungeonRunAniType, State::Running,
            false, SpeechType::Run};
}

PlainRow WalkRow(const HeroActor& actor) {
    const HeroActorSpec& spec = *actor.HeroActorSpec;
    // HeroData may be missing, and such a character counts as not at work.
    const bool isAtWork = actor.HeroData && actor.HeroData->WorkingDungeonPartyInfo.IsWorking();
    // The speed is read once, when the state is made: 1 gives Work, 1.5 gives WorkFast. It matters
    // only where isAtWork holds.
    const SpeechType atWork = actor.CurrentActorSpeed > 1 ? SpeechType::WorkFast : SpeechType::Work;
    return {Type::Walk, actor.IsInInnLevel() ? spec.InnWalkAniType : spec.DungeonWalkAniType, State::Walking,
            false, isAtWork ? atWork : SpeechType::Walk};
}

PlainRow WorkRow(const HeroActor& actor) {
    // A model without the carrying clip falls back to the plain walk. Otherwise the watched clip
    // would count as ended at once.
    const bool canCarry = actor.actionControl->IsExist(ClipNameOf(MAKINGWALK_01));
    if (!canCarry)
        LoggerYelt::Warning("no MAKINGWALK_01 anim.");
    return {Type::Work, canCarry ? MAKINGWALK_01 : WALK_01, State::Walking, false,
            actor.CurrentActorSpeed > 1 ? SpeechType::MakingWorkFast : SpeechType::MakingWork};
}

// --- Sitting and sleeping

class HeroActorStateSit : public State {
public:
    HeroActorStateSit(HeroActor& actor, HeroActorSitStartType startType)
        : State(Type::Sit, actor), startType(startType) {}

    void StartState() override {
        // Start plays SITSTART_01 and reaches the loop through OnAnimationStop, Loop skips the
        // sitting down, and End goes straight to getting up. Only Start begins a speech.
        switch (startType) {
        case HeroActorSitStartType::Start:
            BeginSpeech(SpeechType::SitLoop);
            return PlayAnimation(SITSTART_01);
        case HeroActorSitStartType::Loop: return CrossFadeAnimation(SITLOOP_01);
        case HeroActorSitStartType::End: return ExitState();
        }
    }
    void ExitState() override { PlayAnimation(SITEND_01); }
    void FinalizeState() override { EndSpeech(SpeechType::SitEnd); }

private:
    void OnAnimationStop() override {
        // The end of SITEND_01 hands the character back to its moveControl, and the end of
        // SITSTART_01 leads into the loop. The loop has no branch, so the character sits until
        // ExitState or another state comes.
        if (IsInClip(SITEND_01))
            actor.moveControl->Stop();
        else if (IsInClip(SITSTART_01))
            CrossFadeAnimation(SITLOOP_01);
    }
    unsigned Traits() const override {
        // The answer follows the watched clip. During SITSTART_01 IsSitting is true and IsSat
        // false, in the loop both are true, and during SITEND_01 both are false.
        return IsInClip(SITLOOP_01) ? Sat : IsInClip(SITEND_01) ? StandingUpFromChair : StartSitting;
    }

    const HeroActorSitStartType startType;
};

class HeroActorStateSleep : public State {
public:
    using State::State;

    void StartState() override {
        PlayAnimation(Side(SLEEPLSTART_01, SLEEPRSTART_01));
        BeginSpeech(SpeechType::SleepLoop);
    }
    void ExitState() override {
        // Getting up ends through OnAnimationStop, which calls Stop after this clip. The effects
        // go now, so that they do not last while the character rises.
        PlayAnimation(Side(SLEEPLEND_01, SLEEPREND_01));
        actor.DestroyAllEffects();
    }
    void FinalizeState() override {
        // ExitState may have been skipped, so the effects are removed here as well.
        actor.DestroyAllEffects();
        actor.Status.SetIsSleeping(false); // also where it is torn out of bed
        EndSpeech(SpeechType::SleepEnd);
    }

private:
    HeroAnimationType Side(HeroAnimationType left, HeroAnimationType right) const {
        // One class serves both sides of the bed: for SleepL the left clip of each pair is played
        // and compared, otherwise the right one.
        return type == Type::SleepL ? left : right;
    }
    void OnAnimationStop() override {
        // Only now, with the loop, do the effect and the sleeping flag of Status begin. The loop
        // clip matches neither branch, so its end would not create a second effect.
        if (IsInClip(Side(SLEEPLSTART_01, SLEEPRSTART_01))) {
            PlayAnimation(Side(SLEEPLLOOP_01, SLEEPRLOOP_01));
            EffectProcedure::CreateSleepEffect(actor, actor.HeroActorSpec->SleepBaseEffect);
            actor.Status.SetIsSleeping(true);
        } else if (IsInClip(Side(SLEEPLEND_01, SLEEPREND_01))) {
            actor.moveControl->Stop();
        }
    }
    // Holds from lying down to getting up, so IsSleeping of the state is true earlier than the
    // flag in Status.
    unsigned Traits() const override { return Sleeping; }
};

// --- Struck down: it flies back, lies for a moment, and gets up or dies

class HeroActorStateDown : public State {
public:
    HeroActorStateDown(HeroActor& actor, bool byActiveSkill)
        : State(Type::Down, actor), byActiveSkill(byActiveSkill) {}

    // Skills and tactics stop together here but resume apart: skills when the character starts to
    // rise, tactics when it has risen.
    void StartState() override {
        PlayAnimation(DOWNSTART_01);
        ForbidSkills(true);
        actor.Tactics->SuspendTactics();
        EffectProcedure::CreateDownEffect(actor);
    }
    void UpdateState() override {
        // The base comes first, so the frame in which DOWNSTART_01 ends already counts as the
        // first frame of lying.
        State::UpdateState();
        if (IsInClip(DOWNLOOP_01))
            Lie();
    }
    void FinalizeState() override {
        // Skills are given back before the death is looked at, because Die changes the state and
        // so comes through here again. A dead character whose state is replaced before it has lain
        // its time is killed here instead of in Lie.
        ForbidSkills(false);
        if (IsDying())
            Die();
    }

private:
    static constexpr float downLoopLength = 0.1f;

    void OnAnimationStop() override {
        if (IsInClip(DOWNEND_01)) {
            // Stop may replace this state or end the actor, so the reference is taken before it
            // and the actor is not read again after it.
            const Ref<TacticsContext> tactics = actor.Tactics;
            actor.moveControl->Stop();
            if (tactics) // a monster that died meanwhile is gone
                tactics->ResumeTactics();
        } else if (IsInClip(DOWNSTART_01)) {
            CrossFadeAnimation(DOWNLOOP_01, byActiveSkill);
        }
    }
    // Runs in each frame of DOWNLOOP_01. The first call only starts the clock and, for a dead
    // character, the dying effect. With frames of 0.04 s the next calls reach 0.04, 0.08 and 0.12,
    // so the fourth call passes 0.1 and goes on.
    void Lie() {
        if (!downLoopTime) {
            downLoopTime = 0;
            if (!actor.AmIAlive)
                EffectProcedure::CreateDyingEffect(actor);
            return;
        }
        *downLoopTime += Time().Delta();
        // A living character that is stunned lies on until the stun ends, while its time keeps
        // growing, so it rises in the first frame without the stun. A dead one does not wait for
        // that.
        if (*downLoopTime < downLoopLength || (actor.AmIAlive && actor.Is(UnusualCondition::Stun)))
            return;
        downLoopTime.reset();
        if (IsDying())
            return Die();
        CrossFadeAnimation(DOWNEND_01, byActiveSkill);
        ForbidSkills(false);
    }
    // False as soon as the death is under way or the actor is being removed, which keeps Kill from
    // being called twice.
    bool IsDying() const { return !actor.AmIAlive && !actor.isKilled && !actor.IsRemoving(); }
    void Die() {
        // The mark must come before ChangeState: that finalises this state, which asks IsDying
        // again and would otherwise call Die without end.
        actor.isKilled = true;
        actor.ChangeState(Type::Die);
        HeroProcedure::Kill(*actor.HeroData);
    }
    // Dying finalises this state a second time, and the count must not be raised twice.
    void ForbidSkills(bool forbid) {
        // std::exchange stores the new wish and returns the old one, so the status hears only of
        // changes: true, false, false leads to two calls, not three.
        if (std::exchange(forbidsSkills, forbid) != forbid)
            actor.Status.SetIsActiveSkillUsable(!forbid);
    }
    unsigned Traits() const override {
        // On the ground it can be knocked back only while stunned, then again in DOWNEND_01.
        // During DOWNSTART_01 it counts as flying back.
        if (IsInClip(DOWNLOOP_01))
            return actor.Is(UnusualCondition::Stun) ? StayingDown | Knockbackable : StayingDown;
        return IsInClip(DOWNEND_01) ? Knockbackable : FlyingBack;
    }

    const bool byActiveSkill;
    bool forbidsSkills = false;
    std::optional<float> downLoopTime;
};

// --- Once in the inn, and over and over after a victory

class HeroActorStateBattleCry : public State {
public:
    using State::State;
    void StartState() override { PlayAnimation(BATTLECRYSTART_01); }

private:
    void OnAnimationStop() override {
        // In the inn, or without a level, the clips run START, END and then Stop. Elsewhere they
        // run START, LOOP, END and START again, until another state takes over.
        const bool isOnce = !actor.ContainingLevel || actor.IsInInnLevel();
        if (IsInClip(BATTLECRYSTART_01))
            PlayAnimation(isOnce ? BATTLECRYEND_01 : BATTLECRYLOOP_01);
        else if (IsInClip(BATTLECRYLOOP_01))
            PlayAnimation(BATTLECRYEND_01);
        else if (isOnce)
            actor.moveControl->Stop();
        else
            StartState();
    }
    unsigned Traits() const override { return BattleCrying; }
};

// --- The cut-scenes of growth

class HeroActorStateFusionMain : public State {
public:
    using State::State;
    void StartState() override { PlayAnimation(BATTLECRYSTART_01); }

private:
    // Also restarts the loop each time it ends, so this state never leaves by itself.
    void OnAnimationStop() override { PlayAnimation(BATTLECRYLOOP_01); }
    unsigned Traits() const override { return LeadingFusion; }
};

// One of the two who slide into the hero in the middle.
class HeroActorStateFusion : public State {
public:
    using State::State;
    void StartState() override { PlayAnimation(FUSIONSTART_01); }

private:
    void OnAnimationStop() override {
        PlayAnimation(FUSIONLOOP_01);
        actor.Status.SetIsFusionMoveBegun(true);
    }
    unsigned Traits() const override {
        // Neither side is reported before the loop begins or after the move is done, so the trait
        // marks just the time of sliding.
        if (!IsInClip(FUSIONLOOP_01) || actor.Status.IsFusionMoveDone())
            return 0;
        return type == Type::FusionL ? FusioningL : FusioningR;
    }
};

class HeroActorStateEvolution : public State {
public:
    using State::State;

    void StartState() override {
        // Without a level there is no place to draw the effect, and the reference stays empty. The
        // clip and the music do not depend on it.
        if (actor.ContainingLevel)
            effect =
                EffectProcedure::CreateEvolutionEffect(*actor.ContainingLevel->LvRendering, actor.Position());
        PlayAnimation(GETENG_01);
        if (const Ref<SoundControl> sound = SceneObjects().SoundControl)
            sound->UiSoundManager->Fusion->PlayMusic();
    }
    void FinalizeState() override {
        // The effect does not end with the clip but with the state, so this must run even where
        // the state is cut short.
        if (effect)
            effect->Destroy();
    }

private:
    Ref<Object> effect;
};

} // namespace

std::shared_ptr<HeroActorState> ActorStateProcedure::CreateNewState(HeroActorStateType type, HeroActor& actor,
                                                                    HeroActorStateParam param) {
    using std::make_shared;
    // Types with phases, or with a row that depends on the actor, are made here, and the rest fall
    // through to the table. A new type needs either a case or a row, or the caller gets null.
    switch (type) {
    case Type::BStand:
        // During an active skill the fade into the stance runs by real time.
        return make_shared<PlainState>(BattleStandRow(actor), actor, actor.Status.IsUsingActiveSkill());
    case Type::Run: return make_shared<PlainState>(RunRow(actor), actor);
    case Type::Walk: return make_shared<PlainState>(WalkRow(actor), actor);
    case Type::Work: return make_shared<PlainState>(WorkRow(actor), actor);
    case Type::Sit:
        return make_shared<HeroActorStateSit>(actor, ParamOr(param, HeroActorSitStartType::Start));
    case Type::SleepL:
    case Type::SleepR: return make_shared<HeroActorStateSleep>(type, actor);
    case Type::Down: return make_shared<HeroActorStateDown>(actor, ParamOr(param, false));
    case Type::BattleCry: return make_shared<HeroActorStateBattleCry>(type, actor);
    case Type::FusionMain: return make_shared<HeroActorStateFusionMain>(type, actor);
    case Type::FusionL:
    case Type::FusionR: return make_shared<HeroActorStateFusion>(type, actor);
    case Type::Evolution: return make_shared<HeroActorStateEvolution>(type, actor);
    case Type::Attack: return make_shared<HeroActorStateAttack>(actor);
    case Type::AttackWithWarmUp: return make_shared<HeroActorStateAttackWithWarmUp>(actor);
    default: break;
    }
    // The rows are compared by their Type field. The parameter counts only for Hit, where true
    // makes its fade run by real time.
    if (const auto row = std::ranges::find(plainRows, type, &PlainRow::Type); row != std::end(plainRows))
        return make_shared<PlainState>(*row, actor, type == Type::Hit && ParamOr(param, false));
    LoggerYelt::Error("No matching State available!");
    return nullptr;
}

} // namespace inn
