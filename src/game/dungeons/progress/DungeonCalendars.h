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

    // Of a victory, which ends the day before it.
    void SetClearedTime(UTCDateTime time) {
        CheckDayChange();
        weeklyDungeonClearedTime = time;
    }
    void SetClearedCount(int count) { weeklyDungeonClearedCount = count; }
    void SetListRefreshed() { weeklyDungeonListRefreshed = true; } // gems have bought the day's entries back

    static std::vector<const WeeklyDungeonStageSpec*> GetStageSpecsOfTheDay();

private:
    void CheckDayChange();

    UTCDateTime weeklyDungeonClearedTime;
    int weeklyDungeonClearedCount = 0;
    bool weeklyDungeonListRefreshed = false;
};

// Tells when the advent's next phase begins: once for each start of the game. Where the game outlasts an
// advent, it forgets what the server forgets: the quests at its end, points and stages as the next begins.
class AdventDungeonDataManager : public Tracked {
public:
    void Init();

    Event<AdventStatus> PhaseBegun; // the inn menu and the world map follow it

private:
    void UpdateRealTimeEvents();
    void ForgetWhatIsOver();

    UTCDateTime adventEnd; // of the one whose progress the game holds
};

} // namespace inn
