/*
 * Finds the rows of floor levels, words their effects and estimates how far a floor's work has
 * come. The forms of GetProductionInfo that take heroes add up their production power and pass it
 * on; the one that takes just a floor supplies the player's id, sent heroes and next level. They
 * all end in the form that takes a power. That one brings the volunteers' collected power up to
 * now, puts the given power in place of the player's own, and derives progress and remaining time.
 */
#include "guild/floors/GuildFloors.h"

#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/formulas/Heroes.h"
#include "data/formulas/Work.h"
#include "data/guild/GuildSpecManagers.h"
#include "data/texts/ConstString.h"
#include "data/texts/LangSpecManager.h"
#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"
#include "foundation/time/TimeManager.h"
#include "heroes/HeroData.h"

namespace inn {

BINDABLE(GuildFloorStep, Component, TargetFloorIcon, TitleBeforeLabel, TitleAfterLabel, EffectBeforeLabel,
         EffectAfterLabel);

const GuildReinforceSpec* FindGuildFloorSpec(GuildFloorType type, int level) {
    return Specs().GuildReinforceSpecManager->FindByFloorTypeAndLevel(type, level);
}

const GuildReinforceSpec* NextLevelOf(const GuildReinforceSpec& floor) {
    return FindGuildFloorSpec(floor.GuildFloorType, floor.Level + 1);
}

std::string GuildFloorName(GuildFloorType type) {
    return Specs().GuildReinforceLang->FindByName(ToText(type));
}

std::string GuildFloorEffect(const Text& formatId, const GuildReinforceSpec& level) {
    // A divisor of 1 means that the value is shown as it is; any other makes it a percentage. A
    // value of 150 with a divisor of 1000 is shown as 15.
    const auto value = static_cast<float>(level.ReinforceValue);
    return Format(Specs().GuildReinforceLang->FindByName(formatId),
                  level.ReinforceValueDiv == 1 ? value
                                               : value * 100 / static_cast<float>(level.ReinforceValueDiv));
}

void GuildFloorStep::Show(const GuildReinforceSpec& before) {
    const GuildReinforceSpec& after = *NextLevelOf(before);
    TargetFloorIcon->Name = before.IconSpriteName;
    TitleBeforeLabel->Text = Format("Lv.{0} {1}", before.Level, GuildFloorName(before.GuildFloorType));
    TitleAfterLabel->Text = Format("Lv.{0}", after.Level);
    // Both texts take their key from the row before: the first the full description, the second
    // the bare value format, which is filled with the number of the row after.
    EffectBeforeLabel->Text = GuildFloorEffect(before.ReinforceDescriptionID, before);
    EffectAfterLabel->Text = GuildFloorEffect(before.ReinforceStringFormatID, after);
}

// --- Production

ProductionInfo GetProductionInfo(std::int64_t userID, const GuildFloorStatusInfo& floor, double myProdPower,
                                 const GuildReinforceSpec* next) {
    // Without a next level there is no required power to measure against, so all but the player's
    // own power stays zero, the remaining time included.
    if (!next)
        return {.myProdPower = myProdPower};
    const UTCDateTime now = TimeManager::Now();
    double collected = 0, power = myProdPower;
    List<GuildReinforceUserInfo> volunteers = floor.ReinforceUserInfos;
    for (GuildReinforceUserInfo& each : volunteers) {
        // Adds what was produced since the last collection: 20 an hour over 1.5 hours adds 30.
        // Moving the time along with the sum keeps the same hours from being counted again. If the
        // clock is behind the last collection, nothing is taken away.
        if (const double hours = (now - each.LastCollectionTime).TotalHours(); hours > 0) {
            each.CollectedProductionPower += each.CurrentProductionPower * hours;
            each.LastCollectionTime = now;
        }
        collected += each.CollectedProductionPower;
        // The player's old rate is left out because power began with the new one, but what the
        // player has collected still counts. With others at 30 and 40 and a new rate of 25, the
        // total is 95.
        power += each.UserID == userID ? 0 : each.CurrentProductionPower;
    }
    const double required = next->RequiredProductionPower;
    // With 1000 required, 400 collected and 50 an hour, 12 hours remain and the ratio is 0.4. Zero
    // power gives Forever and a zero requirement gives ratio 0, which avoids both divisions by
    // zero. Once more than required is collected, the remaining time is negative.
    return {.totalProdPower = power,
            .elapsedTime = now - floor.ReinforceStartTime,
            .remainedTime =
                power == 0 ? ProductionInfo::Forever : TimeSpan::FromHours((required - collected) / power),
            .progressRatio = required == 0 ? 0 : collected / required,
            .myProdPower = myProdPower};
}

ProductionInfo GetProductionInfo(std::int64_t userID, const GuildFloorStatusInfo& floor,
                                 const List<HeroInfo>& heroes, const GuildReinforceSpec* next) {
    // These are heroes as the server sends them, so the build points come from the record itself.
    // No heroes means zero power, and only the other volunteers produce.
    double power = 0;
    for (const HeroInfo& hero : heroes)
        power += CommonCalculator::GetProductionPower(CommonCalculator::BuildPoint(hero), hero.ReinfoceLevel);
    return GetProductionInfo(userID, floor, power, next);
}

ProductionInfo GetProductionInfo(std::int64_t userID, const GuildFloorStatusInfo& floor,
                                 const GuildWork::Heroes& heroes, const GuildReinforceSpec* next) {
    // These are the player's own records, so the build points are worked out from each hero's spec
    // and current level.
    double power = 0;
    for (const auto& hero : heroes)
        power += CommonCalculator::GetProductionPower(
            CommonCalculator::GetBuildPoint(*hero->HeroSpec, hero->CurrentLevel), hero->ReinforceLevel);
    return GetProductionInfo(userID, floor, power, next);
}

ProductionInfo GetProductionInfo(const GuildFloorStatusInfo& floor) {
    return GetProductionInfo(Player().AccountData.UserID, floor, floor.MyReinforceInfo->Heroes,
                             FindGuildFloorSpec(floor.FloorType, floor.Level + 1));
}

// The ratio is not capped here: 0.12345 reads 12.345%, and 1.2 reads 120.000%.
std::string ProductionInfo::PercentText() const { return Format("{0:0.000}%", progressRatio * 100); }

std::string ProductionInfo::RemainedTimeText() const {
    // Forever is a marker for zero power and not a real span, so it is caught before any
    // formatting.
    return remainedTime == Forever ? "∞" : CreateRemainedTimeString(remainedTime);
}

std::string CreateRemainedTimeString(TimeSpan remaining) {
    constexpr int hour = 60, day = 24 * hour;
    // Adding a half before the cast rounds to the nearest minute. In the minute form one more is
    // added, so that 0.3 minutes left reads 1 and not 0.
    const auto minutes = static_cast<std::int64_t>(remaining.TotalMinutes() + 0.5);
    if (minutes < hour)
        return Format(ConstString.UI_GuildReinforce_EstimateMinuteFormat, minutes + 1);
    return minutes < day ? Format(ConstString.UI_GuildReinforce_EstimateHourFormat, remaining.Hours())
                         : Format(ConstString.UI_GuildReinforce_EstimateDayFormat, remaining.Days());
}

} // namespace inn
