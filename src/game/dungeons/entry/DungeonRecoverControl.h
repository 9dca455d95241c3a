// A run that the server has let in and never seen end. At the start the player must take it up again, which
// costs nothing, or give it up. The application object owns it.
#pragma once

#include "heroes/HeroLists.h"
#include "wire/Dungeons.h"

namespace inn {

struct ItemGenBaseSpec;

class DungeonRecoverControl {
public:
    static void AskDungeonRetry();
    static void RemoveRecord();

private:
    static void CancelRetry();
    static void ReloadDungeon();
    static void Resume(const RetryDungeonInfo& retryInfo);
};

// Rebuilds a run of the campaign, and as well one of a daily or guerrilla dungeon.
struct ScenarioDungeonRecoverControl {
    static void ReloadScenarioDungeon(const RetryDungeonInfo& info);

    // --- Also for the modes that resume in a way of their own
    static HeroDataList GenHeroList(const List<std::int64_t>& ids); // those that are still hired
    static const ItemGenBaseSpec* GenItemSpec(int index);           // null for 0
};

} // namespace inn
