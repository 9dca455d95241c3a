// What a hero's record does through its actor: tactics, the limits on its skills, relics and damage texts.
#include "heroes/HeroData.h"

#include "data/SpecManagers.h"
#include "data/world/PropActorSpecManager.h"
#include "foundation/log/LoggerYelt.h"
#include "foundation/text/Unicode.h"

namespace inn {

// --- Tactics

void HeroData::StartTactics() {
    // TODO(tactics): with an actor in a level and a runner, StartTactics(BattleTacticsName) in a level for
    // combat, else StandbyTacticsName
}

void HeroData::StartTactics(std::string_view) {
    // TODO(tactics): with an actor in a level, start that script on its runner, clearing attachments
}

void HeroData::SetInterrupt(InterruptFlagType, std::string_view) {
    // TODO(tactics): the runner's SetInterrupt
}

void HeroData::SuspendTactics() {
    // TODO(tactics): the runner's SuspendTactics
}

void HeroData::ResumeTactics() {
    // TODO(tactics): the runner's ResumeTactics
}

void HeroData::StopTactics() {
    // TODO(tactics): the runner's StopTactics
}

void HeroData::RestartTactics() {
    // TODO(tactics): the runner's RestartTactics
}

void HeroData::SafeRestartTactics() {
    // TODO(tactics): SetInterrupt(None, the runner's TacticsName)
}

// --- Skills

bool HeroData::MayUse(SkillType) const {
    // TODO(world): with an actor, Base: not Is(BaseAttack); Active: not Is(Skill), and IsActiveSkillUsable
    return true;
}

bool HeroData::IsCooledDown(const SkillSpec&) const {
    // TODO(world): with an actor, its status' IsSkillCoolDowned
    return true;
}

void HeroData::DestroyDamageTexts() {
    // TODO(battle): destroy the object of each, in order
    DamageTexts.clear();
}

// --- Relics

const PropActorSpec* HeroData::GetRelicPropSpec(std::string_view name) const {
    if (name.empty())
        name = HeroSpec->RelicActorName1;
    if (name.empty() || IsWord(name, "none"))
        return nullptr;
    const PropActorSpec& prop = Specs().PropActorSpec->FindByName(name);
    // TODO(world): null where Relic is a prop of the same UniqueName
    if (HeroSpec->BaseFoeType == ActorFoeType::Friend && FoeType == ActorFoeType::Enemy && !Actor) {
        LoggerYelt::Error("[PVP] failed to create relic for pvp enemy");
        return nullptr;
    }
    return &prop;
}

void HeroData::GenRelicAt(Vec3 pos, Vec3 angle, std::string_view name) {
    if (const Ref<PropActor> prop = GenUnattachedRelicAt(pos, angle, name))
        Relic = prop;
}

Ref<PropActor> HeroData::GenUnattachedRelicAt(Vec3, Vec3, std::string_view) const {
    // TODO(world): with GetRelicPropSpec(name), CreateProp and Init under the effect root, in the actor's
    // level
    return nullptr;
}

void HeroData::DestroyRelic() {
    // TODO(world): destroy the relic's object
    Relic = nullptr;
}

} // namespace inn
