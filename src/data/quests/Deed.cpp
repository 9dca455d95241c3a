/*
 * Decides whether something the player did counts for a goal, and moves the goal's progress on.
 * The factories record a deed as a mission type plus a stage, a spot or a target name, and
 * CountsFor reads whichever of these is set. Advance asks CountsFor first and then adds the
 * amount, except for main quests about floors and money, which take their progress from what the
 * player holds.
 */
#include "data/quests/Deed.h"

#include "data/quests/QuestGoals.h"
#include "data/rooms/ExplorationSpecs.h"
#include "data/stages/StageSpecs.h"

#include <algorithm>

namespace inn {

namespace {

using Mission = PubRareRequestMissionType;

// Spots 103 and 203 both leave 3, so they are the same spot at two difficulties.
constexpr int spotsPerDifficulty = 100;

Mission MissionOf(AdventRareQuestMissionType type) {
    switch (type) {
    case AdventRareQuestMissionType::Dungeon: return Mission::Dungeon;
    case AdventRareQuestMissionType::Exploration: return Mission::Exploration;
    case AdventRareQuestMissionType::Alchemy: return Mission::Alchemy;
    case AdventRareQuestMissionType::Restaurant: return Mission::Restaurant;
    case AdventRareQuestMissionType::Bedroom: return Mission::Bedroom;
    }
    return Mission::Invalid;
}

} // namespace

Deed::Deed(const StageSpec& clearedStage) : Deed(OfStage(clearedStage.UniqueName, clearedStage.Type)) {}
Deed::Deed(const ExplorationSpec& exploredSpot) : Deed(OfSpot(exploredSpot.UniqueIndex)) {}

Deed Deed::OfStage(std::string_view uniqueName, StageType stageType) {
    Deed deed(Mission::Dungeon, uniqueName);
    deed.stageType = stageType;
    return deed;
}

Deed Deed::OfSpot(int uniqueIndex) {
    Deed deed(Mission::Exploration);
    deed.spot = uniqueIndex;
    return deed;
}

// The currency's text becomes the target, so only goals that name this currency match. The amount
// is kept as an int, which is why the 64-bit sum goes through AsProgress.
Deed Deed::OfEarning(MoneyTypes money, std::int64_t amount) {
    Deed deed(Mission::AcquireMoney, ToText(money));
    deed.amount = QuestGoals::AsProgress(amount);
    return deed;
}

bool Deed::CountsFor(const PubActingRequestSpec& goal) const {
    // These two goals go by the type of stage alone. They must come before the comparison of
    // mission types, since a stage deed is always of type Dungeon and would fail there.
    if (stageType && goal.MissionType == Mission::DailyDungeon)
        return stageType == StageType::Weekly;
    if (stageType && goal.MissionType == Mission::PVP)
        return stageType == StageType::Pvp;
    if (goal.MissionType != type || type == Mission::FloorReinforce ||
        (target && goal.MissionTarget != *target))
        return false;
    if (spot)
        return *spot % spotsPerDifficulty == QuestGoals::SpotNumbered(goal.MissionTarget);
    // A stage that gets here has matched by name. Work in the inn also needs a goal of play type
    // InnSuccess.
    return stageType || goal.PlayType == PubRareRequestPlayType::InnSuccess;
}

bool Deed::CountsFor(const AdventRareQuestSpec& goal) const {
    if (MissionOf(goal.MissionType) != type)
        return false;
    if (spot)
        return *spot == QuestGoals::SpotNumbered(goal.MissionTarget);
    // The target can be read unchecked because OfStage, which alone sets stageType, sets it too.
    return stageType ? goal.MissionTarget == *target : goal.PlayType == AdventRareQuestPlayType::InnSuccess;
}

static bool AdvanceTo(int& progress, int goal, int amount) {
    // From 8 towards 10, an amount of 5 adds only 2. Progress already past the goal stays as it
    // is. The amount must not be negative, or the bounds of clamp would be reversed.
    progress += std::clamp(goal - progress, 0, amount);
    return true;
}

bool Deed::Advance(int& progress, const PubActingRequestSpec& goal) const {
    return CountsFor(goal) && AdvanceTo(progress, goal.ClearConditionNum, amount);
}

bool Deed::Advance(int& progress, const AdventRareQuestSpec& goal) const {
    return CountsFor(goal) && AdvanceTo(progress, goal.ClearConditionNum, amount);
}

bool Deed::Advance(int& progress, const MainQuestSpec& quest, const Holdings& holdings,
                   std::int64_t mileage) const {
    const PubActingRequestSpec* const goal = QuestGoals::DeedOf(quest);
    if (!goal)
        return false;
    // Floors and money must skip the usual way, as CountsFor refuses every FloorReinforce deed.
    // Their progress is replaced, not added to, and the deed's own amount plays no part.
    if (type != Mission::FloorReinforce && type != Mission::AcquireMoney)
        return Advance(progress, *goal);
    if (goal->MissionType != type)
        return false;
    progress = QuestGoals::FirstProgress(quest, holdings, mileage);
    return true;
}

} // namespace inn
