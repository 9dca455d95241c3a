/*
 * Gathers the paths of the effects that a character or a level can need, has an EffectLoader load
 * them, and later hands out copies by path. Each Load method builds a list from spec tables and
 * passes it to LoadAll, which waits for one load after the other. The auras come last:
 * HeroActorAdditionalEffect asks the character's EffectManager for them, so they have to be loaded
 * before they are added.
 */
#include "world/effects/ActorEffectManagers.h"

#include "data/skills/BuffSpec.h"
#include "data/skills/SkillSpecs.h"
#include "data/world/ActorSpecs.h"
#include "heroes/HeroData.h"
#include "world/actors/HeroActor.h"
#include "world/actors/looks/HeroActorEffectNames.h"
#include "world/levels/LevelData.h"
#include "world/scene/LevelActor.h"
#include "world/scene/LevelActorEffectNames.h"

#include <algorithm>
#include <cctype>

namespace inn {

namespace {

// They point into the tables, or are constants.
using Paths = std::vector<std::string_view>;

// The list is taken by value because the routine pauses between loads: its own copy outlives the
// caller's. The texts behind the views are not copied and must last until the end, as must the
// loader.
Routine LoadAll(EffectLoader* loader, Paths paths) {
    for (const std::string_view path : paths)
        co_await loader->LoadEffect(std::string(path));
}

// Empty fields and "None" go in as they stand, and duplicates stay. A skill with a carpet and one
// of the two buffs adds 4 + 1 + 2 = 7 paths.
void AddEffectsOfSkill(Paths& paths, const SkillSpec& skill) {
    paths.insert(paths.end(), {skill.CastingEffect, skill.ProjectileCastingEffect, skill.EffectHit,
                               skill.ProjectileEffect});
    if (skill.CarpetEffectSpec)
        paths.push_back(skill.CarpetEffectSpec->EffectName);
    for (const BuffSpec* const buff : {skill.TargetBuffSpec, skill.CancelBuff})
        if (buff)
            paths.insert(paths.end(), {buff->EffectName, buff->LastEffectName});
}

Paths EffectsOfBody(const HeroActor& actor) {
    using namespace HeroActorEffectNames;
    const HeroActorSpec& body = *actor.HeroActorSpec;
    Paths paths{body.DownStartEffect, body.LevelUpEffect, body.SleepBaseEffect, body.AuraEffectName,
                body.WeaponAuraEffectName};
    const Text& name = body.ActorUniqueName; // a raid's boss has the body of an ordinary one
    // Matched by the exact unique name of the body, so a new body that breathes or blows up has to
    // be entered here too, or its extra effects are not in this list.
    if (name == "Dragon_01" || name == "ShadowDragon_01")
        paths.insert(paths.end(), {BreathEffectDragon_01, DragonSkillLoop_01});
    else if (name == "BombGoblin_01")
        paths.push_back(SuicideBombSpark_01);
    return paths;
}

// Only the letters of the name are lowered, so the prefix must be lower case already. "Aura_Hand"
// matches "aura_"; "Aur" does not, as three letters never equal five. The letters go through
// unsigned char because tolower must not be given a negative value.
bool BeginsWith(std::string_view name, std::string_view lowerCasePrefix) {
    return std::ranges::equal(name.substr(0, lowerCasePrefix.size()), lowerCasePrefix,
                              [](unsigned char letter, char lower) { return std::tolower(letter) == lower; });
}

} // namespace

// --- Auras

void HeroActorAdditionalEffect::AddAuraEffects() { AddAt("aura_", actor.HeroActorSpec->AuraEffectName); }

void HeroActorAdditionalEffect::AddWeaponAuraEffects() {
    AddAt("weaponaura_", actor.HeroActorSpec->WeaponAuraEffectName);
}

// Nodes are collected first and given their auras afterwards, since SetParent changes the very
// tree that Visit walks. "weaponaura_" does not begin with "aura_", so the two kinds never share a
// node.
void HeroActorAdditionalEffect::AddAt(std::string_view nodePrefix, std::string_view effectName) {
    std::vector<Ref<Object>> nodes;
    actor.Owner().Visit(Search::ActiveOnly, [&](Object& node) {
        if (BeginsWith(node.Name(), nodePrefix))
            nodes.emplace_back(node);
        return false;
    });
    for (const Ref<Object>& node : nodes) {
        // Asked for once per node, because each node needs an object of its own. A second call
        // adds a second set.
        if (const Ref<Object> aura = actor.EffectManager->GetEffect(effectName)) {
            aura->SetParent(node, Attach::ZeroPositionAndRotation);
            effects.push_back(aura);
        }
    }
}

void HeroActorAdditionalEffect::SetActive(bool isActive) {
    // Only auras that were made got into the list, so the test is for those that have gone since.
    for (const Ref<Object>& aura : effects)
        if (aura)
            aura->SetActive(isActive);
}

// --- Characters

Routine HeroActorEffectManager::LoadEffects() {
    co_await LoadFromEffectNameList();
    co_await LoadSkillEffects();
    co_await LoadActorEffect();
}

Routine HeroActorEffectManager::LoadFromEffectNameList() {
    using HeroActorEffectNames::HeroActorEffects;
    return LoadAll(&effectLoader, Paths(HeroActorEffects.begin(), HeroActorEffects.end()));
}

// Not a routine itself: the skills are read at the call, and the finished list moves into the
// routine of LoadAll.
Routine HeroActorEffectManager::LoadSkillEffects() {
    Paths paths;
    for (const SkillSpec* const skill : heroActor.HeroData->HeroSkill.ActiveSkills())
        if (skill)
            AddEffectsOfSkill(paths, *skill);
    return LoadAll(&effectLoader, std::move(paths));
}

Routine HeroActorEffectManager::LoadActorEffect() { return LoadAll(&effectLoader, EffectsOfBody(heroActor)); }

Routine HeroActorEffectManager::LoadEffectsForDetailView() {
    const HeroActorSpec& body = *heroActor.HeroActorSpec;
    return LoadAll(&effectLoader, {body.AuraEffectName, body.WeaponAuraEffectName});
}

// Empty and "None" mean that no effect is wanted, so they never reach the loader and its log. The
// match is exact: "none" would be looked up.
Ref<Object> HeroActorEffectManager::GetEffect(std::string_view pathName) const {
    return pathName.empty() || pathName == "None" ? nullptr : effectLoader.GetEffect(pathName);
}

// --- Levels

Routine LevelActorEffectManager::LoadEffects() {
    const LevelActorSpec& spec = *levelActor.LvData->Spec;
    // A list of its own, so adding the surroundings leaves the names of the type as they were.
    Paths paths = LevelActorEffectNames::LevelEffects(spec.Type);
    paths.push_back(spec.EnvironmentEffectName);
    return LoadAll(&effectLoader, std::move(paths));
}

} // namespace inn
