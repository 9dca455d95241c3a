// The effects that characters load, by their paths.
#pragma once

#include <array>
#include <string_view>

namespace inn::HeroActorEffectNames {

// In this group each path is a folder and an effect of the same name in it. The constants are
// views of literals, which last for the whole run, so they can be kept without copying.
constexpr std::string_view Die = "fx_die_01/fx_die_01";
// A new effect for every character also needs an entry in HeroActorEffects; the constant alone
// loads nothing. The array takes its size from the list.
constexpr std::string_view EnergyBurst = "fx_energyburst_01/fx_energyburst_01";
constexpr std::string_view HeadEventActingPowerRecharging = "fx_actingpower_01/fx_actingpower_01";
constexpr std::string_view HeadEventActingPowerExhausted = "fx_sweat_02/fx_sweat_02";
constexpr std::string_view HeadEventUseGold = "fx_coinget_01/fx_coinget_01";
constexpr std::string_view HeadEventEarnExp = "fx_expget_01/fx_expget_01";
// The numbers of the fx_making series do not follow the order here: the restaurant has 02, the
// blacksmith 01, alchemy 03 and enhancing 04.
constexpr std::string_view HeadEventCommissionRestaurant = "fx_making_02/fx_making_02";
constexpr std::string_view HeadEventCommissionBlacksmith = "fx_making_01/fx_making_01";
constexpr std::string_view HeadEventCommissionAlchemy = "fx_making_03/fx_making_03";
constexpr std::string_view HeadEventLevelUp = "fx_levelup_01/fx_levelup_01";
constexpr std::string_view HeadEventEnhancingLevel = "fx_making_04/fx_making_04";

// What every character loads.
constexpr std::array HeroActorEffects{Die,
                                      EnergyBurst,
                                      HeadEventActingPowerRecharging,
                                      HeadEventActingPowerExhausted,
                                      HeadEventUseGold,
                                      HeadEventEarnExp,
                                      HeadEventCommissionRestaurant,
                                      HeadEventCommissionBlacksmith,
                                      HeadEventCommissionAlchemy,
                                      HeadEventLevelUp,
                                      HeadEventEnhancingLevel};

// Only the dragon's, and only the bomber's.
constexpr std::string_view BreathEffectDragon_01 = "BreathEffectDragon_01";
// Not part of HeroActorEffects, so whoever needs it has to load it separately.
constexpr std::string_view DragonSkillLoop_01 = "fx_dragon_skillloop_01/fx_dragon_skillloop_01";
// The path shares no more than the word spark with the constant's name, so search for both when
// renaming.
constexpr std::string_view SuicideBombSpark_01 = "fx_pt_spark/fx_pt_spark";

} // namespace inn::HeroActorEffectNames
