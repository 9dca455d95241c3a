// How figures and props look, sound and move.
#pragma once

#include "data/world/HeroAnimationType.h"
#include "engine/records/Enum.h"
#include "engine/records/Text.h"
#include "foundation/Names.h"
#include "wire/types/Heroes.h"

#include <vector>

namespace inn {

NAMED_ENUM(HeroActorKnockBackType, Stand, Fly, None);

struct PropActorColumns {
    Text UniqueName;
    float ModelScale = 0;
    Text SoundInit;
    Text EffectMain;
    bool IsTrash = false; // litter, that guests drop and the player clears away
    float TrashHeight = 0, TrashDropRangeRadius = 0;
    float TrashRotationX = 0, TrashRotationY = 0, TrashRotationZ = 0;
};

struct PropActorSpec : PropActorColumns {
    std::vector<Text> SoundNames;
    int SoundCount = 0;
};

struct HeroActorColumns {
    Text ActorUniqueName;
    Text PrefabName;
    ActorSize Size{};
    float CollisionRadius = 0, SightRadius = 0, StaringAngle = 0, BodyRadius = 0;
    float WalkSpeed = 0, RunSpeed = 0, RotateSpeed = 0, FusionMoveSpeed = 0;
    float ModelScale = 0;
    HeroActorKnockBackType KnockBackType{};
    HeroAnimationType InnWalkAniType{};
    HeroAnimationType DungeonWalkAniType{};
    HeroAnimationType InnRunAniType{};
    HeroAnimationType DungeonRunAniType{};
    Text DrinkProp;
    Text LevelUpEffect, DownStartEffect, SleepBaseEffect;
    Text WalkSoundR, WalkSoundL, RunSoundR, RunSoundL;
    Text SitSound, StandUpSoundR, StandUpSoundL, DownSound;
    Text AuraEffectName, WeaponAuraEffectName;
};

struct HeroActorSpec : HeroActorColumns {
    std::vector<Text> SoundNames; // the eight above, in their order
    int SoundCount = 0;
};

struct HeroActorPrefabSpec {
    Text UniqueName;
    Text VariantFrom; // the template that this one varies
};

} // namespace inn
