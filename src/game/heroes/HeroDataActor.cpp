// What a hero's record does through its actor: tactics, the limits on its skills, relics and damage texts.
#include "data/tables/SpecItemStringNullChecker.h"
#include "heroes/HeroData.h"

#include "battle/overhead/DamageText.h"
#include "data/SpecManagers.h"
#include "data/world/PropActorSpecManager.h"
#include "foundation/log/LoggerYelt.h"
#include "tactics/TacticsContext.h"
#include "world/actors/HeroActor.h"
#include "world/levels/LevelData.h"
#include "world/props/PropActor.h"

namespace inn {

// --- Tactics

void HeroData::StartTactics() {
    // The level decides the script: BattleTacticsName where it is for combat, StandbyTacticsName
    // elsewhere.
    if (Actor && Actor->ContainingLevel)
        StartTactics(Actor->ContainingLevel->IsLevelForCombat() ? HeroSpec->BattleTacticsName
                                                                : HeroSpec->StandbyTacticsName);
}

void HeroData::StartTactics(std::string_view customTactics) {
    if (Actor && Actor->ContainingLevel)
        Actor->Tactics->StartTactics(customTactics, true);
}

void HeroData::SetInterrupt(InterruptFlagType type, std::string_view customTactics) {
    Actor->Tactics->SetInterrupt(type, customTactics);
}

void HeroData::SuspendTactics() { Actor->Tactics->SuspendTactics(); }
void HeroData::ResumeTactics() { Actor->Tactics->ResumeTactics(); }
void HeroData::StopTactics() { Actor->Tactics->StopTactics(); }
void HeroData::RestartTactics() { Actor->Tactics->RestartTactics(); }

void HeroData::SafeRestartTactics() {
    // Hands the running script back to itself as an interrupt; with no script active there is
    // nothing to restart.
    if (const Tactics* const script = Actor->Tactics->ActiveTactics)
        Actor->Tactics->SetInterrupt(InterruptFlagType::None, *script);
}

// --- Skills

bool HeroData::MayUse(SkillType type) const {
    // A record without an actor has no limits to ask about, so every type passes; IsCooledDown
    // treats it likewise.
    if (!Actor)
        return true;
    // The two limits are independent: a hero barred from skills can still make its base attack,
    // and the other way round.
    return type == SkillType::Base ? !Actor->Is(LimitedAction::BaseAttack)
                                   : !Actor->Is(LimitedAction::Skill) && Actor->Status.IsActiveSkillUsable();
}

bool HeroData::IsCooledDown(const SkillSpec& skill) const {
    return !Actor || Actor->Status.IsSkillCoolDowned(skill);
}

void HeroData::DestroyDamageTexts() {
    // The list is emptied before the first text is destroyed, so nothing reached from Destroy()
    // finds half-cleared entries. Texts that have gone by themselves are skipped.
    for (const Ref<DamageTextBase>& text : std::exchange(DamageTexts, {}))
        if (text)
            text->Owner().Destroy();
}

// --- Relics

const PropActorSpec* HeroData::GetRelicPropSpec(std::string_view name) const {
    if (name.empty())
        name = HeroSpec->RelicActorName1;
    if (SpecItemStringNullChecker::isNone(name))
        return nullptr;
    const PropActorSpec& prop = Specs().PropActorSpec->FindByName(name);
    // Specs are compared by address. If the current relic is already of this prop, no second one
    // is due; a different prop passes.
    if (Relic && Relic->PropActorSpec == &prop)
        return nullptr;
    if (HeroSpec->BaseFoeType == ActorFoeType::Friend && FoeType == ActorFoeType::Enemy && !Actor) {
        LoggerYelt::Error("[PVP] failed to create relic for pvp enemy");
        return nullptr;
    }
    return &prop;
}

void HeroData::GenRelicAt(Vec3 pos, Vec3 angle, std::string_view name) {
    // Relic changes only on success: when no prop is due or made, the earlier one stays
    // referenced.
    if (const Ref<PropActor> prop = GenUnattachedRelicAt(pos, angle, name))
        Relic = prop;
}

Ref<PropActor> HeroData::GenUnattachedRelicAt(Vec3 pos, Vec3 angle, std::string_view name) const {
    const PropActorSpec* const spec = GetRelicPropSpec(name);
    // The actor supplies the level to place the prop in, so without an actor nothing is made even
    // where a spec is due.
    return spec && Actor ? PropProcedure::GenUnattachedPropAt(*spec, pos, angle, Actor->ContainingLevel)
                         : nullptr;
}

void HeroData::DestroyRelic() {
    if (Relic)
        Relic->Owner().Destroy();
    // Must be null again, or GetRelicPropSpec could take the same prop for one still lying there.
    Relic = nullptr;
}

} // namespace inn
