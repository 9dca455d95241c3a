// Colours, and the forms of texts that no table translates.
#pragma once

#include "engine/core/Math.h"
#include "foundation/Names.h"

#include <array>
#include <string_view>

namespace inn::ClientConstants {

// Takes parts from 0 to 255 and gives them from 0 to 1: Rgb(201, 37, 161) becomes about 0.79,
// 0.15, 0.63 with an alpha of 1. Nothing is clamped, so 510 would give 2. The divisor has to be a
// float, as whole numbers would cut everything below 255 down to 0.
constexpr Colour Rgb(int red, int green, int blue, int alpha = 255) {
    return {red / 255.0f, green / 255.0f, blue / 255.0f, alpha / 255.0f};
}

// Colours
constexpr std::array HeroPinColors{Rgb(255, 0, 0), Rgb(0, 255, 0), Rgb(0, 0, 255), Rgb(255, 255, 0),
                                   Rgb(255, 0, 255)};
constexpr Colour NormalDungeonWormHoleFrameOutlineColor = Rgb(201, 37, 161);
constexpr Colour InfiniteDungeonWormHoleFrameOutlineColor = Rgb(28, 201, 56);
constexpr Colour RaidDungeonWormHoleFrameOutlineColor = Rgb(20, 118, 201);
// The light colours have an alpha of 200, about 0.78, where the outlines above are opaque.
constexpr Colour NormalDungeonWormHoleEffectMainLightColor = Rgb(230, 47, 247, 200);
constexpr Colour InfiniteDungeonWormHoleEffectMainLightColor = Rgb(100, 247, 74, 200);
constexpr Colour RaidDungeonWormHoleEffectMainLightColor = Rgb(74, 147, 247, 200);
constexpr Colour UI_InnCustom_GemColor = Rgb(180, 50, 255);

// Texts
constexpr std::string_view FormationNameFormat = "Lv.{0} {1}";
// The numbers name the arguments, not their order in the text: the third one comes first. With 5,
// a name and FF0000 it gives [FF0000]Lv.5, the name and [-], the same bracket form as in
// BattplePowerSimplifyCharacter.
constexpr std::string_view BlueFormationNameFormat = "[{2}]Lv.{0} {1}[-]";

// --- Nothing here needs those below: to change one changes nothing.

// Colours
constexpr Colour superArmorColor = Rgb(0, 255, 244);
constexpr Colour UserSwordRainGlowColorBase1 = Rgb(255, 0, 0);
constexpr Colour UserSwordRainGlowColorBase2 = Rgb(255, 144, 144);
constexpr Colour SkillCoolGagueGlowBaseColor = Rgb(255, 255, 0);
constexpr Colour HeroFaceIconGray = Rgb(64, 64, 64);
constexpr Colour TextColorOnBasicGauge = Rgb(246, 165, 70);
constexpr Colour TextColorInProgress = Rgb(55, 150, 189);
constexpr Colour TextColorRecruiting = Rgb(196, 46, 46);
constexpr Colour TextColorCompleted = Rgb(134, 189, 55);
constexpr Colour TextColorOnInfoLayer = Rgb(86, 54, 28);
constexpr Colour TextColorWhiteOnInfoLayer = Rgb(255, 255, 255);
constexpr Colour TextColorRedOnInfoLayer = Rgb(255, 0, 0);
constexpr Colour TextColorYellowOnInfoLayer = Rgb(255, 255, 0);
constexpr Colour BedroomAPGaugeColorRed = Rgb(255, 36, 0);
constexpr Colour BedroomAPGaugeColorGreen = Rgb(0, 255, 96);
constexpr Colour BedroomAPGaugeColorBlue = Rgb(0, 128, 255);
constexpr Colour UiWinHeroDetailBackgroundColor = Rgb(54, 35, 26);
constexpr Colour TextColorForDungeonEnhanceInfoBox = Rgb(202, 202, 202);
// These three are plain numbers, not colours. From 150 to 255 in steps of 5 takes exactly 21
// steps; a step that does not divide 105 would miss the upper end.
constexpr int SkillCoolGagueGlowGreenDark = 150;
constexpr int SkillCoolGagueGlowGreenLight = 255;
constexpr int SkillCoolGagueGlowDelta = 5;

// Texts
constexpr std::string_view EnhanceCostTextFormat = "{0:n0} {1}";
// A bare pattern for a time, without a numbered place. UI_SellEquipments_SellingDuration has the
// same pattern inside one. In .NET notation HH is the hour of the day, from 00 to 23, so it does
// not count past a day.
constexpr std::string_view TimeFormat = "HH:mm:ss";
constexpr std::string_view UI_InnCustom_LevelFloorText = "{0}F";
constexpr std::string_view UI_InnCustom_EnhanceLevelText = "Lv {0}";
constexpr std::string_view UI_InnCustom_LevelNameAndLevelText = "{0} Lv{1}";
constexpr std::string_view UI_InnCustom_LevelFloorAndNameText = "{0}F {1}";
// Nothing stands between the two, so a space has to come with one of the arguments.
constexpr std::string_view UI_InnCustom_EnhanceDurationText = "{0}{1}";
constexpr std::string_view UI_SellEquipments_SelectedEquipmentsCount = "{0}/{1}";
constexpr std::string_view UI_SellEquipments_SellingDuration = "{0:HH:mm:ss}";
// One decimal, also for whole numbers: 2 becomes 2.0.
constexpr std::string_view UI_SellEquipments_PriceMultiplier = "{0:F1}";
constexpr std::string_view UI_SellEquipments_Price = "{0}";
constexpr std::string_view UI_CurPerTot_TextFormat = "{0}/{1}";
// This and the three below end in a space, so that a version can follow directly.
constexpr std::string_view VersionTextDev = "[Dev] ";
constexpr std::string_view VersionTextStage = "[Stage] ";
constexpr std::string_view VersionTextQA = "[QA] ";
constexpr std::string_view VersionTextLocal = "[Local] ";
// Each # leaves out a digit that is not needed, while the closing 0 is printed in any case:
// 1234567 becomes 1,234,567, and 0 stays 0 instead of vanishing.
constexpr std::string_view PrintCommaPerEvery1000 = "{0:###,###,###,##0}";
constexpr std::string_view BattplePowerSimplifyCharacter = "[FF0000]K[-]";

} // namespace inn::ClientConstants
