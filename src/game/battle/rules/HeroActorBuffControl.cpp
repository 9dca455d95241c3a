/*
 * Admits, times and ends the buffs and debuffs of one character. A new one first looks for itself
 * among those active, then for an immunity or a free place, and only then is created and listed;
 * each update lets both lists age and drops what has expired. Entries taken off early end with
 * End(true), expired ones with End(false), and in both cases they leave their list before they
 * end. Loops that may remove entries run over a copy of the list. Skills come in through
 * TargetBuff, which rolls the chance against the target's resistance.
 */
#include "battle/rules/HeroActorBuffControl.h"

#include "battle/rules/AccumManaProcedure.h"
#include "battle/rules/ConditionProcedure.h"
#include "battle/skills/HeroActorSkillHandler.h"
#include "battle/widgets/BuffIcons.h"
#include "data/skills/BuffSpec.h"
#include "data/skills/SkillSpecs.h"
#include "engine/core/Bindable.h"
#include "engine/core/Random.h"
#include "engine/core/Time.h"
#include "heroes/HeroData.h"
#include "world/actors/HeroActor.h"

#include <algorithm>
#include <cmath>

namespace inn {

BINDABLE(HeroActorBuffControl, Component);

namespace {

// By number, although the two differ at 256 and 2048: the tables count on it.
bool WardsOff(const BuffSpec& buff, const BuffSpec& debuff) {
    // None is ruled out first, so a buff without an immunity cannot match a debuff by a number
    // they happen to share.
    return buff.ImmuneType != ImmuneType::None &&
           static_cast<int>(buff.ImmuneType) == static_cast<int>(debuff.ConditionType);
}

// Conditions without a resistance of their own yield 0, which leaves the chance as it is.
float ResistanceTo(UnusualCondition condition, const ActorParameter& stats) {
    using enum UnusualCondition;
    switch (condition) {
    case Stun: return stats.ResistStun();
    case Petrify: return stats.ResistPetrify();
    case Freezing: return stats.ResistFreeze();
    case Confusion: return stats.ResistConfusion();
    case Silence: return stats.ResistSilence();
    case Poison: return stats.ResistPoison();
    case Burn: return stats.ResistBurn();
    case Bleed: return stats.ResistBleed();
    default: return 0;
    }
}

} // namespace

void HeroActorBuffControl::OnCreate() { OwnerActor = Owner().Get<HeroActor>(); }

// --- Adding

void HeroActorBuffControl::AddBuff(const BuffSpec& buffSpec, Ref<HeroActor> attacker) {
    if (!OwnerActor->AmIAlive)
        return;
    // This comes before any room is made, so refreshing in a full list pushes nothing out.
    if (const std::shared_ptr<BuffInstance> same = FindActivatedBuffInstance(buffSpec))
        return same->Overlap();
    if (!(buffSpec.BuffType == BuffType::Buff ? MakeRoomForBuff(buffSpec) : MakeRoomForDebuff(buffSpec)))
        return;
    // The multipliers have to be noted before Create, while nothing is on; later they could
    // already hold a buff's share, and SettleStats would settle on the wrong value. Making room
    // may itself have emptied the lists, so the check follows it.
    if (BuffList.empty() && DebuffList.empty())
        unbuffed = OwnerActor->HeroData->Parameters.mulBuffs;
    if (auto instance = BuffInstance::Create(buffSpec, attacker, *OwnerActor))
        ListOf(buffSpec.BuffType).push_back(std::move(instance));
}

// The size is checked again because Remove may find nothing removable, and then the newcomer is
// refused. Debuffs are warded off only once the buff is sure of its place, and those that are not
// removable stay.
bool HeroActorBuffControl::MakeRoomForBuff(const BuffSpec& buff) {
    if (BuffList.size() >= BuffSpec::buffMax)
        Remove(BuffType::Buff, 1);
    if (BuffList.size() >= BuffSpec::buffMax)
        return false;
    for (const auto& debuff : Buffs(DebuffList))
        if (WardsOff(buff, *debuff->buffSpec))
            RemoveBuff(debuff, false);
    return true;
}

// A buff that wards the debuff off refuses it outright. In a full list only the front entry is
// tried: if that one may not be removed, the new debuff is turned away.
bool HeroActorBuffControl::MakeRoomForDebuff(const BuffSpec& debuff) {
    if (std::ranges::any_of(BuffList, [&](const auto& buff) { return WardsOff(*buff->buffSpec, debuff); }))
        return false;
    return DebuffList.size() < BuffSpec::debuffMax || RemoveBuff(DebuffList.front(), false);
}

// Without a group name the row itself must be the same, compared by address. With one, any active
// row of that group counts, so a different row of the group is refreshed instead of added beside
// it.
std::shared_ptr<BuffInstance>
HeroActorBuffControl::FindActivatedBuffInstance(const BuffSpec& buffSpec) const {
    for (const auto& active : buffSpec.BuffType == BuffType::Buff ? BuffList : DebuffList)
        if (buffSpec.SpecGroupName.IsEmpty() ? active->buffSpec == &buffSpec
                                             : active->buffSpec->SpecGroupName == buffSpec.SpecGroupName)
            return active;
    return nullptr;
}

void HeroActorBuffControl::SelfBuff() {
    const SkillSpec* const skill = OwnerActor->CurrentSkillSpec;
    if (skill && skill->TargetBuffSpec &&
        GetChance(skill->TargetBuffChance, *skill->TargetBuffSpec, *OwnerActor))
        AddBuff(*skill->TargetBuffSpec, OwnerActor);
}

// The roll is made against the target's resistance, not the user's. A failed roll is shown over
// the target, which SelfBuff does not do.
void HeroActorBuffControl::TargetBuff(HeroActor& target, const SkillSpec& skill) {
    if (!skill.TargetBuffSpec)
        return;
    if (GetChance(skill.TargetBuffChance, *skill.TargetBuffSpec, target))
        target.AddBuff(*skill.TargetBuffSpec, OwnerActor);
    else
        target.skillHandler->ShowSkillBuffIgnored();
}

// A chance of 0.8 against a resistance of 0.3 needs a draw below 0.5.
bool HeroActorBuffControl::GetChance(float chance, const BuffSpec& buffSpec, const HeroActor& actor) {
    return LooseRandom().Value() < chance - ResistanceTo(buffSpec.ConditionType, actor.HeroData->Parameters);
}

// --- Removing

bool HeroActorBuffControl::RemoveBuff(std::shared_ptr<BuffInstance> instance, bool forceRemove) {
    if (!instance || !(forceRemove || instance->buffSpec->IsRemove))
        return false;
    // The icon goes by its position in BuffList, so the slot must be found before the erase. A
    // debuff is not found there, the slot equals the size, and no icon is touched.
    const auto slot = std::ranges::find(BuffList, instance) - BuffList.begin();
    if (slot < std::ssize(BuffList) && OwnerActor->buffIconController)
        OwnerActor->buffIconController->RemoveBuffIcon(static_cast<int>(slot));
    // The parameter is a copy of the pointer, which keeps the instance alive for End even if the
    // list held the last other one.
    std::erase(ListOf(instance->buffSpec->BuffType), instance);
    instance->End(true);
    return true;
}

// Entries that may not be removed do not use up the count: with a fixed one in front and a count
// of 1, the second goes.
void HeroActorBuffControl::Remove(BuffType type, int count) {
    for (const auto& instance : Buffs(ListOf(type)))
        if (count > 0 && RemoveBuff(instance, false))
            --count;
}

void HeroActorBuffControl::ClearDebuff() { EndAll(DebuffList); }

void HeroActorBuffControl::ClearAll() {
    EndAll(BuffList);
    EndAll(DebuffList);
}

// The list is emptied before the first End, so whatever ending an entry does to the list cannot
// disturb this loop. Whether an entry is removable is not asked.
void HeroActorBuffControl::EndAll(Buffs& list) {
    for (const auto& instance : std::exchange(list, {}))
        instance->End(true);
}

void HeroActorBuffControl::Clear(UnusualCondition conditions) {
    Flag<UnusualCondition> lifted;
    lifted.On(conditions);
    for (const auto& debuff : Buffs(DebuffList))
        if (lifted.Is(debuff->buffSpec->ConditionType))
            ConditionProcedure::Remove(*OwnerActor, *debuff->buffSpec);
}

void HeroActorBuffControl::SettleStats() const {
    StatTable& multipliers = OwnerActor->HeroData->Parameters.mulBuffs;
    for (int index = 0; index < static_cast<int>(ParamType::MAX); ++index)
        if (const auto type = static_cast<ParamType>(index);
            std::abs(multipliers[type] - unbuffed[type]) < 1e-5f)
            multipliers[type] = unbuffed[type];
}

// --- Time

void HeroActorBuffControl::OnUpdate() {
    Tick(BuffList, Time().Delta());
    Tick(DebuffList, Time().Delta());
}

// A cycle or a last damage may kill, which empties the list. An entry leaves it before it ends, so that its
// relay finds room and cannot end it once more.
void HeroActorBuffControl::Tick(Buffs& list, float delta) {
    // The index moves on only when the entry stays, since after an erase the next one has slid
    // into its place. The size is read anew each round because an update may shorten the list.
    for (std::size_t index = 0; index < list.size();) {
        const std::shared_ptr<BuffInstance> instance = list[index];
        instance->Update(delta);
        if (!instance->IsExpire()) {
            ++index;
            continue;
        }
        std::erase(list, instance);
        instance->End(false);
    }
}

// --- The buff of a skill

void SkillHandlerBuffControl::AddBuff(const SkillSpec& skill, std::span<const Ref<HeroActor>> targets) const {
    if (!skill.TargetBuffSpec)
        return;
    std::vector<Ref<HeroActor>> served;
    for (const Ref<HeroActor>& target : targets) {
        if (!actor || !target || !target->AmIAlive)
            continue;
        actor->buffControl->TargetBuff(*target, skill);
        served.push_back(target);
    }
    // Mana waits for a second loop because each call needs the final count: with four targets of
    // whom one is dead, three calls are made, each with 3. Targets whose roll failed are counted
    // too.
    if (skill.SkillDamageValue <= 0 && IsForOwnSide(skill))
        for (const Ref<HeroActor>& target : served)
            AccumManaProcedure::AccumManaOnHealOrBuffOnEachParyMember(actor, target, skill,
                                                                      static_cast<int>(served.size()));
}

} // namespace inn
