// Something that the player has done. Commissions, advent quests and main quests ask for deeds, and count
// them by these rules in the client and on the server.
//
//     const Deed craft{PubRareRequestMissionType::Blacksmith, "Craft"};
//     if (craft.Advance(progress, goal) && progress == goal.ClearConditionNum)
//         …
#pragma once

#include "wire/types/Levels.h"
#include "wire/types/Quests.h"
#include "wire/types/Shops.h"

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

namespace inn {

struct AdventRareQuestSpec;
struct ExplorationSpec;
struct Holdings;
struct MainQuestSpec;
struct PubActingRequestSpec;
struct StageSpec;

class Deed {
public:
    // In the inn. With the name of a work it counts only for goals that name this work.
    Deed(PubRareRequestMissionType type) : type(type) {}
    Deed(PubRareRequestMissionType type, std::string_view workName) : type(type), target(workName) {}
    Deed(const StageSpec& clearedStage);
    Deed(const ExplorationSpec& exploredSpot);
    static Deed OfStage(std::string_view uniqueName, StageType stageType);
    static Deed OfSpot(int uniqueIndex);
    static Deed OfArenaFight() { return OfStage({}, StageType::Pvp); }
    static Deed OfEarning(MoneyTypes money, std::int64_t amount);

    // A spot counts at every difficulty, but for an advent, which names one. The level of a floor counts for
    // none of them: it is read.
    bool CountsFor(const PubActingRequestSpec& goal) const;
    bool CountsFor(const AdventRareQuestSpec& goal) const;

    // Moves the progress on, up to the goal. False where the deed does not count for that.
    bool Advance(int& progress, const PubActingRequestSpec& goal) const;
    bool Advance(int& progress, const AdventRareQuestSpec& goal) const;
    // A main quest asks how high a floor is and how much money there is, however long that has been so.
    bool Advance(int& progress, const MainQuestSpec& quest, const Holdings& holdings,
                 std::int64_t mileage) const;

    bool IsStage() const { return stageType.has_value(); }

private:
    PubRareRequestMissionType type;
    std::optional<std::string> target; // a stage, a work or a currency
    std::optional<StageType> stageType;
    std::optional<int> spot;
    int amount = 1;
};

} // namespace inn
