// The dungeons that follow the calendar. The application object owns both managers.
#pragma once

#include "engine/core/Bind.h"
#include "foundation/Names.h"
#include "foundation/time/UTCDateTime.h"
#include "wire/types/Quests.h"

#include <vector>

namespace inn {

struct AccountInfo;
struct WeeklyDungeonStageSpec;

// The daily dungeon: each day of the week has stages of its own, and so many victories.
class WeeklyDungeonDataManager {
public:
    void Init(const AccountInfo& info);

    // Both are today's: a look on another day begins them anew.
    int WeeklyDungeonClearedCount();
    bool WeeklyDungeonListRefreshed();

    // As the server has it after a run, which may end on another day than it began.
    void SetCleared(int count, UTCDateTime lastTime);
    void SetClearedCount(int count) { weeklyDungeonClearedCount = count; }
    void SetListRefreshed() { weeklyDungeonListRefreshed = true; } // gems have bought the day's entries back

    static std::vector<const WeeklyDungeonStageSpec*> GetStageSpecsOfTheDay();

private:
    void CheckDayChange();

    UTCDateTime weeklyDungeonClearedTime;
    int weeklyDungeonClearedCount = 0;
    bool weeklyDungeonListRefreshed = false;
};

// Tells when an advent's next phase begins. Where the game outlasts an advent, it forgets it: the quests at
// its end, points and stages as the next begins. What the server has kept for a clock that is set right
// meanwhile is there at the next start.
class AdventDungeonDataManager : public Tracked {
public:
    void Init(const AccountInfo& info);

    Event<AdventStatus> PhaseBegun; // the inn menu and the world map follow it

private:
    void FollowCalendar();
    void ForgetWhatIsOver();

    AdventStatus phase{};
    UTCDateTime adventEnd;           // of the one whose progress the game holds
    bool areQuestsForgotten = false; // once is enough: those of the next may have begun a moment ago
};

} // namespace inn
