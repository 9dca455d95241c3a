// What the windows about a guild's floors compute and say alike.
#pragma once

#include "data/guild/GuildSpecs.h"
#include "engine/core/Component.h"
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "guild/GuildWork.h"
#include "wire/Guild.h"

#include <limits>
#include <string>

namespace inn {

// Null beyond the highest level.
const GuildReinforceSpec* FindGuildFloorSpec(GuildFloorType type, int level);
const GuildReinforceSpec* NextLevelOf(const GuildReinforceSpec& floor);
std::string GuildFloorName(GuildFloorType type);
// The effect of a level, in the words of that key.
std::string GuildFloorEffect(const Text& formatId, const GuildReinforceSpec& level);

// How far a floor has come, as estimated between two answers of the server. Power is by the hour.
struct ProductionInfo {
    static constexpr TimeSpan Forever{std::numeric_limits<std::int64_t>::max()};

    std::string PercentText() const;
    std::string RemainedTimeText() const;

    double totalProdPower = 0;
    TimeSpan elapsedTime{};
    TimeSpan remainedTime{};
    double progressRatio = 0; // may exceed 1
    double myProdPower = 0;
};

// With these heroes, or this power, in place of the player's own. The volunteers of the floor's record, which
// are shared, catch up with the clock. The row is that of the next level.
ProductionInfo GetProductionInfo(std::int64_t userID, const GuildFloorStatusInfo& floor, double myProdPower,
                                 const GuildReinforceSpec* next);
ProductionInfo GetProductionInfo(std::int64_t userID, const GuildFloorStatusInfo& floor,
                                 const List<HeroInfo>& heroes, const GuildReinforceSpec* next);
ProductionInfo GetProductionInfo(std::int64_t userID, const GuildFloorStatusInfo& floor,
                                 const GuildWork::Heroes& heroes, const GuildReinforceSpec* next);
// With the heroes that the player has sent.
ProductionInfo GetProductionInfo(const GuildFloorStatusInfo& floor);

std::string CreateRemainedTimeString(TimeSpan remaining);

// A floor's level and effect, before and after: UI2/Window/Guild/FloorStep.
class GuildFloorStep : public Component {
public:
    Ref<Sprite> TargetFloorIcon;
    Ref<Label> TitleBeforeLabel, TitleAfterLabel, EffectBeforeLabel, EffectAfterLabel;

    void Show(const GuildReinforceSpec& before); // which is not the highest
};

} // namespace inn
