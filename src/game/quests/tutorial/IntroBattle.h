// The tutorials' opening battle. Its steps and the rules of battle tell each other here how far it is.
#pragma once

#include "foundation/Names.h"
#include "wire/Records.h"

#include <cstdint>
#include <memory>
#include <string_view>

namespace inn {

class HeroActor;
class HeroData;
struct HeroSpec;
struct SkillSpec;

struct IntroBattle {
    bool IsPlayingIntroBattleTutorial = false;
    bool CheckFullMana = false;
    bool CheckIntroBossSkillActivated = false;
    bool IsIntroBattleBossSpecialSkillProcessed = false;
    bool IsIntroBossSkillLogicalHit = false;

    static void InitHeroSkill(SkillInfo& skill, const HeroSpec& spec);
    static std::shared_ptr<HeroData> CreateIntroHero(std::string_view uniqueName, std::int64_t instanceID);
    static void SetVisibleInnNameUI(bool isVisible); // the name boards of all levels
    static bool IsIntroBossActor(const HeroActor& actor);
    static bool IsIntroBattleBossSpecialSkill(const HeroActor& actor, const SkillSpec& skillSpec);
};

} // namespace inn
