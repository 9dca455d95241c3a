// A character's side of a fight: targets, shields, conditions, death and revival.
#include "world/actors/HeroActor.h"

#include "app/GameInstance.h"
#include "battle/kick/FingerKickNotiControl.h"
#include "battle/rules/HeroActorBuffControl.h"
#include "data/skills/BuffSpec.h"
#include "heroes/HeroData.h"
#include "heroes/HeroProcedure.h"
#include "tactics/TacticsContext.h"
#include "tactics/targets/AggroPointControl.h"
#include "world/actors/sound/HeroVoiceSoundControl.h"
#include "world/levels/LevelData.h"
#include "world/markers/HeadEvent.h"
#include "world/movement/HeroActorMoveControl.h"
#include "world/props/PropActor.h"

#include <algorithm>

namespace inn {

// --- Targets

void HeroActor::TargetChange(Ref<HeroActor> newTarget) {
    // The count in each target has to match those who aim at it, because a fallen enemy is removed
    // once it reaches zero. Choosing the same target again takes one off and adds it back, so the
    // count stays right.
    if (actionTargetActor)
        actionTargetActor->SubTargetedActor();
    actionTargetActor = newTarget;
    if (newTarget)
        newTarget->AddTargetedActor();
    // Without a target the position becomes a point two units ahead, so a skill that falls back on
    // it still has a direction.
    LastKnownActionTargetActorPosition = newTarget ? newTarget->Position() : Position() + Forward() * 2.0f;
}

// --- Shields

void HeroActor::AddShield(const std::shared_ptr<BuffInstance>& buffInstance, float value) {
    // The points come from the caller and Max from the spec, so the two may differ from the start.
    // The buff is held weakly: a shield does not prolong its life, and buffInstance must not be
    // null here.
    Shield.push_back({.value = value, .Max = buffInstance->buffSpec->Shield, .buffInstance = buffInstance});
}

// A shield already used up has no entry left, so removing its buff finds nothing. A null argument
// would match each entry whose buff no longer exists.
void HeroActor::RemoveShield(const std::shared_ptr<BuffInstance>& buffInstance) {
    std::erase_if(Shield,
                  [&](const ShieldInfo& shield) { return shield.buffInstance.lock() == buffInstance; });
}

float HeroActor::GetShield() const {
    float sum = 0;
    for (const ShieldInfo& shield : Shield)
        sum += shield.value;
    return sum;
}

float HeroActor::GetShieldMax() const {
    float sum = 0;
    for (const ShieldInfo& shield : Shield)
        sum += shield.Max;
    return sum;
}

// With shields of 30 and 50, a damage of 45 uses up the first and leaves 35 on the second, and 0
// is returned. A damage of 100 breaks both and returns 20. Zero or negative damage comes back
// unchanged.
std::int64_t HeroActor::BreakShield(std::int64_t damage) {
    for (auto shield = Shield.begin(); damage > 0 && shield != Shield.end();) {
        // Shields pay in whole points, since the cast cuts the fraction: one of 10.6 takes at most
        // 10.
        const std::int64_t taken = std::min(damage, static_cast<std::int64_t>(shield->value));
        shield->value -= static_cast<float>(taken);
        damage -= taken;
        // Erasing hands back the following entry, which is why the loop head has no step of its
        // own.
        shield = shield->value <= 0 ? Shield.erase(shield) : shield + 1;
    }
    return damage;
}

void HeroActor::Damage(std::int64_t value) {
    // Health stops at 0. With 20 health, a shield of 30 and a damage of 60, 30 points get through
    // and 20 - 30 is raised to 0. When the shields absorb it all, health is not touched.
    if (const std::int64_t left = BreakShield(value); left > 0)
        HeroProcedure::ModifyCurrentHP(*HeroData,
                                       std::max<std::int64_t>(HeroData->Parameters.CurHP - left, 0));
}

// --- Buffs and conditions

bool HeroActor::Is(LimitedAction action) const { return buffControl->ActionFlag.Is(action); }
void HeroActor::On(LimitedAction action) { buffControl->ActionFlag.On(action); }
void HeroActor::Off(LimitedAction action) { buffControl->ActionFlag.Off(action); }

bool HeroActor::Is(UnusualCondition condition) const {
    return buffControl->UnusualConditionFlag.Is(condition);
}
bool HeroActor::Or(UnusualCondition conditions) const {
    return buffControl->UnusualConditionFlag.Or(conditions);
}
void HeroActor::On(UnusualCondition condition) { buffControl->UnusualConditionFlag.On(condition); }
void HeroActor::Off(UnusualCondition condition) { buffControl->UnusualConditionFlag.Off(condition); }
void HeroActor::Clear(UnusualCondition conditions) { buffControl->Clear(conditions); }

bool HeroActor::Is(ImmuneType immunity) const {
    // None is ruled out before the flags are asked, so something that names no immunity is never
    // held off by one.
    return immunity != ImmuneType::None && buffControl->ImmuneFlag.Is(immunity);
}
void HeroActor::On(ImmuneType immunity) { buffControl->ImmuneFlag.On(immunity); }
void HeroActor::Off(ImmuneType immunity) { buffControl->ImmuneFlag.Off(immunity); }

void HeroActor::AddBuff(const BuffSpec& buff, Ref<HeroActor> attacker) {
    buffControl->AddBuff(buff, attacker);
}

void HeroActor::RemoveBuff(const std::shared_ptr<BuffInstance>& buffInstance, bool forceRemove) {
    buffControl->RemoveBuff(buffInstance, forceRemove);
}

void HeroActor::AddEffect(UnusualCondition condition, Ref<Object> effect) {
    RemoveEffect(condition);
    effects[condition] = effect;
}

void HeroActor::RemoveEffect(UnusualCondition condition) {
    // The entry leaves the map before its object is destroyed. An unknown condition gives an empty
    // node, and an effect that has already vanished leaves an empty reference; both are passed
    // over.
    if (const auto removed = effects.extract(condition); removed && removed.mapped())
        removed.mapped()->Destroy();
}

// --- Taps in a fight

void HeroActor::CreatePickingNotiIndicator() {
    // A notice still on display is hidden before a new one takes its place.
    DestroyPickingNoti();
    pickingNotiControl.Make(this).Show();
}

void HeroActor::DestroyPickingNoti() {
    // Hidden before it is released. With no notice the call changes nothing, so death and
    // OnDestroy may both make it.
    if (pickingNotiControl)
        pickingNotiControl->Hide();
    pickingNotiControl.Reset();
}

// --- Death and revival

void HeroActor::CheckAsDead() {
    if (!AmIAlive)
        return;
    Game().HeroVoiceSoundControl->PlaySound(*this, HeroVoiceType::Die);
    // The dead must let go of their target too: otherwise a fallen enemy that they aimed at would
    // keep a count above zero and never be removed.
    TargetChange({});
    // Set before the buffs are cleared and the level is told, so whoever asks during those calls
    // already sees a dead character.
    AmIAlive = false;
    TavernHeadEvent->ClearAll();
    CombatHeadEvent->SetVisibility(false);
    Tactics->StopTactics();
    buffControl->ClearAll();

    // The level asks whether it was in battle, and who hears of it may take it out of the level.
    const std::shared_ptr<LevelData> level = ContainingLevel;
    const bool isEnemy = HeroData->FoeType == ActorFoeType::Enemy;
    if (isEnemy)
        HeroProcedure::GiveKillReward(*HeroData);
    if (level)
        isEnemy ? level->OnEnemyKilled(*HeroData) : level->OnFriendKilled(*HeroData);

    DestroyBuffProp();
    Status.SetIsInBattle(false);
    Status.SetIsActiveSkillUsable(false);
    AggroPointControl->Clear();
    DestroyPickingNoti();
    // Told last, when target, buffs and battle status are already gone, so a listener meets the
    // finished state and may start a revival from it.
    onHeroDeath();
}

void HeroActor::Rebirth() {
    Game().HeroVoiceSoundControl->PlaySound(*this, HeroVoiceType::Revive);
    RestoreLife();
    // The relic marks where the character comes back, so its position has to be read before
    // StandUpAgain destroys it.
    if (HeroData->Relic)
        moveControl->SetPosition(HeroData->Relic->Position());
    // Tactics start after RestoreLife, so they find a living character with its health refilled.
    HeroData->StartTactics();
    StandUpAgain();
    CombatHeadEvent->SetVisibility(true);
    onHeroRebirth();
}

// Leaves out the voice, the move to the relic, the tactics, the combat head display and the
// rebirth event; the character stands up where it is.
void HeroActor::RebirthWithoutTatics() {
    RestoreLife();
    StandUpAgain();
}

void HeroActor::RestoreLife() {
    isKilled = false;
    // This also arms CheckAsDead again, which returns early for one who is not alive.
    AmIAlive = true;
    HeroProcedure::ModifyCurrentHP(*HeroData, HeroData->Parameters.MaxHP(false));
}

void HeroActor::StandUpAgain() {
    moveControl->Stop();
    HeroData->DestroyRelic();
    TurnOnRendering();
}

// Replaces the listeners instead of joining them: any handler added to the event before is lost.
// Set_OnHeroRebirth works the same way.
void HeroActor::Set_OnHeroDeath(std::function<void()> action) {
    onHeroDeath.Clear();
    onHeroDeath += std::move(action);
}

void HeroActor::Set_OnHeroRebirth(std::function<void()> action) {
    onHeroRebirth.Clear();
    onHeroRebirth += std::move(action);
}

} // namespace inn
