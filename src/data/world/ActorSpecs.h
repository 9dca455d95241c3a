// How figures and props look, sound and move.
#pragma once

#include "data/world/HeroAnimationType.h"
#include "engine/records/Enum.h"
#include "foundation/Names.h"
#include "wire/types/Heroes.h"

#include <string>
#include <vector>

namespace inn {

NAMED_ENUM(HeroActorKnockBackType, Stand, Fly, None);

struct PropActorColumns {
    std::string UniqueName;
    float ModelScale = 0;
    std::string SoundInit;
    std::string EffectMain;
    bool IsTrash = false; // litter, that guests drop and the player clears away
    float TrashHeight = 0, TrashDropRangeRadius = 0;
    float TrashRotationX = 0, TrashRotationY = 0, TrashRotationZ = 0;
};

struct PropActorSpec : PropActorColumns {
    std::vector<std::string> SoundNames;
    int SoundCount = 0;
};

struct HeroActorColumns {
    std::string ActorUniqueName;
    std::string PrefabName;
    ActorSize Size{};
    float CollisionRadius = 0, SightRadius = 0, StaringAngle = 0, BodyRadius = 0;
    float WalkSpeed = 0, RunSpeed = 0, RotateSpeed = 0, FusionMoveSpeed = 0;
    float ModelScale = 0;
    HeroActorKnockBackType KnockBackType{};
    HeroAnimationType InnWalkAniType{};
    HeroAnimationType DungeonWalkAniType{};
    HeroAnimationType InnRunAniType{};
    HeroAnimationType DungeonRunAniType{};
    std::string DrinkProp;
    std::string LevelUpEffect, DownStartEffect, SleepBaseEffect;
    std::string WalkSoundR, WalkSoundL, RunSoundR, RunSoundL;
    std::string SitSound, StandUpSoundR, StandUpSoundL, DownSound;
    std::string AuraEffectName, WeaponAuraEffectName;
};

struct HeroActorSpec : HeroActorColumns {
    std::vector<std::string> SoundNames; // the eight above, in their order
    int SoundCount = 0;
};

struct HeroActorPrefabSpec {
    std::string UniqueName;
    std::string VariantFrom; // the template that this one varies
};

} // namespace inn
