// The effects that belong to no actor and no level, loaded once at the start.
//
//     Game().CommonEffectManager->GetEffect(CommonEffectNames::ConditionStun_01)
#pragma once

#include "app/assets/EffectLoader.h"

#include <array>

namespace inn {

namespace CommonEffectNames {

// Each constant is the path that loads an effect and also the key that finds it again, so callers
// should use the constant and not retype the text.
constexpr std::string_view RevealTeleport_01 = "RevealTeleport_01";
constexpr std::string_view UIGachaGrade_05 = "fx_hero_gacha_grade_05/fx_hero_gacha_grade_05";
constexpr std::string_view UIGachaGrade_06 = "fx_hero_gacha_grade_06/fx_hero_gacha_grade_06";
constexpr std::string_view UIInnLevelUp_01 = "fx_innlevelup_01/fx_innlevelup_01";
constexpr std::string_view AddNewLevel_01 = "fx_addnewlevel_01/fx_addnewlevel_01";
constexpr std::string_view CrushRock_01 = "fx_crushrock_01/fx_crushrock_01";
constexpr std::string_view Demolish = "fx_demolish/fx_demolish";
constexpr std::string_view SkillFire_01 = "fx_icon_skillfire_01/fx_icon_skillfire_01";
constexpr std::string_view SkillBurst_01 = "fx_icon_skillburst_01/fx_icon_skillburst_01";
constexpr std::string_view SkillPossible_01 = "fx_icon_skillpossible_01/fx_icon_skillpossible_01";
constexpr std::string_view BallBurst_01 = "fx_ballburst_01/fx_ballburst_01";
constexpr std::string_view ConditionStun_01 = "fx_stun_01/fx_stun_01";
constexpr std::string_view ConditionPerification_01 = "fx_petrification_01/fx_petrification_01";
constexpr std::string_view ConditionFreeze_01 = "fx_freeze_01/fx_freeze_01";
constexpr std::string_view ConditionChaos_01 = "fx_chaos_01/fx_chaos_01";
constexpr std::string_view ConditionSilence_01 = "fx_silence_01/fx_silence_01";
constexpr std::string_view ConditionAggro_01 = "fx_aggro_01/fx_aggro_01";
constexpr std::string_view ConditionAggro_02 = "fx_aggro_02/fx_aggro_02";
constexpr std::string_view ConditionToxic_01 = "fx_toxic_01/fx_toxic_01";
constexpr std::string_view ConditionBurn_01 = "fx_burn_01/fx_burn_01";
constexpr std::string_view ConditionBleed_01 = "fx_bleed_01/fx_bleed_01";
constexpr std::string_view ConditionBuff_01 = "fx_buff_01/fx_buff_01";
// LevelActorEffectNames has a VictoryFirework too. That one comes from a level's own manager and
// plays above the stage; this one is for the firework over the interface.
constexpr std::string_view VictoryFirework = "fx_resultwin_01/fx_resultwin_01";

// LoadEffects walks this list and nothing else: a constant that is added above but not here
// compiles, yet GetEffect finds nothing for it. Type and length are deduced from the entries. They
// are views of literals, which last as long as the program.
constexpr std::array CommonEffects{RevealTeleport_01,
                                   UIGachaGrade_05,
                                   UIGachaGrade_06,
                                   UIInnLevelUp_01,
                                   AddNewLevel_01,
                                   CrushRock_01,
                                   Demolish,
                                   SkillFire_01,
                                   SkillBurst_01,
                                   SkillPossible_01,
                                   BallBurst_01,
                                   ConditionStun_01,
                                   ConditionPerification_01,
                                   ConditionFreeze_01,
                                   ConditionChaos_01,
                                   ConditionSilence_01,
                                   ConditionAggro_01,
                                   ConditionAggro_02,
                                   ConditionToxic_01,
                                   ConditionBurn_01,
                                   ConditionBleed_01,
                                   ConditionBuff_01,
                                   VictoryFirework};

} // namespace CommonEffectNames

// One loader holds what was loaded, and one flag tells the waiting routines when it is complete.
// LoadEffects has to be started by someone, as neither the getters nor WaitLoadDone does so.
class CommonEffectManager {
public:
    // Lowers the flag before the first load and raises it after the last, so a second run makes
    // new waiters wait again.
    Routine LoadEffects();
    // Goes on at once if the list is through already. It watches a member of this manager, which
    // must therefore outlive whoever waits.
    Routine WaitLoadDone() const;

    // A new one, and what it is made from. None, and a line in the log, for what is not loaded.
    Ref<Object> GetEffect(std::string_view pathName) const { return effectLoader.GetEffect(pathName); }
    // Gives the shared source and not an object in the scene. The pointer keeps the source alive
    // for as long as the caller holds it, and const keeps it unchanged for later copies.
    std::shared_ptr<const Template> GetEffectBaseSource(std::string_view pathName) const {
        return effectLoader.GetEffectBaseSource(pathName);
    }

private:
    EffectLoader effectLoader;
    // False from the start, so that a routine which waits before loading has begun does not slip
    // through.
    bool loadDone = false;
};

} // namespace inn
