#include "world/actors/ActorStatus.h"

#include "data/skills/SkillSpecs.h"
#include "foundation/text/Format.h"
#include "heroes/HeroData.h"
#include "world/actors/HeroActor.h"

#include <algorithm>

namespace inn {

namespace {

template <class CoolDowns> auto FindByName(CoolDowns& coolDowns, const SkillSpec& skill) {
    return std::ranges::find_if(coolDowns,
                                [&](const auto& each) { return each.Skill->SkillName == skill.SkillName; });
}

std::string Marker(std::string_view text, bool isOn) {
    return Format("[{0}]{1}[-]", isOn ? "ffff00" : "999999", text);
}

} // namespace

void ActorStatus::SetFlag(std::uint32_t flag, bool value) {
    if (HasFlag(flag) == value)
        return;
    RawFlag = value ? RawFlag | flag : RawFlag & ~flag;
    IsDirty = true;
}

void ActorStatus::Update(float seconds) {
    LevelElapsedInS += seconds;
    AccumAllActiveSkillCool(seconds);
}

// --- Cool-downs

void ActorStatus::ResetSkillCool(const SkillSpec& skill) {
    if (skill.Type != SkillType::Active)
        return;
    if (const auto known = FindByName(coolDowns, skill); known != coolDowns.end())
        *known = {&skill};
    else
        coolDowns.push_back({&skill});
}

void ActorStatus::AccumAllActiveSkillCool(float seconds) {
    for (CoolDown& coolDown : coolDowns) {
        if (coolDown.IsReady)
            continue;
        coolDown.Elapsed += seconds;
        coolDown.IsReady = coolDown.Elapsed >= coolDown.Skill->CoolTime;
    }
}

bool ActorStatus::IsSkillCoolDowned(const SkillSpec& skill) const {
    if (skill.Type == SkillType::Base)
        return true;
    const auto known = FindByName(coolDowns, skill);
    return known != coolDowns.end() && known->IsReady;
}

float ActorStatus::CoolDownLeft(const SkillSpec& skill) const {
    if (IsSkillCoolDowned(skill))
        return 0;
    const auto known = FindByName(coolDowns, skill);
    return known == coolDowns.end() || known->Elapsed == 0 ? 1 : 1 - known->Elapsed / known->Skill->CoolTime;
}

// --- For developers

std::string ActorStatus::ToDebugString(const HeroData& hero) const {
    std::string text = hero.OwnerPartyID != 0 ? Format("party:{0}\n", hero.OwnerPartyID) : "no party\n";
    text += IsPickable() ? "Pickable\n" : "";
    text += MustGoDungeonGate() ? "MustGoDungeonGate\n" : "";
    text += IsPvP() ? "IsPVP\n" : "";
    return text;
}

std::string ActorStatus::ToDebugSingleLineString(const HeroData& hero) const {
    const std::pair<std::string_view, bool> markers[] = {
        {"Pi", IsPickable()},
        {"Dn", MustGoDungeonGate()},
        {"Pv", IsPvP()},
        {"Ib", IsInBattle()},
        {"Me", hero.Actor && hero.Actor->DevMeshIsEnabled},
        {"Sl", IsSleeping()},
        {"Sp", IsSuperArmor()},
        {"Ps", IsPaused()},
        {"Us", IsUsingActiveSkill()},
        {"Fd", IsActiveSkillUsable()},
        {"Hd", IsHidden()},
    };
    std::string line;
    for (const auto& [name, isOn] : markers)
        line += (line.empty() ? "" : "/") + Marker(name, isOn);
    line += ' ';
    int slot = 0;
    for (const SkillSpec* const skill : hero.HeroSkill.ActiveSkills()) {
        ++slot;
        line += skill ? Marker(std::to_string(slot), IsSkillCoolDowned(*skill)) : Marker("x", false);
    }
    return line;
}

} // namespace inn
