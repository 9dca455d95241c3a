// How far the player has come in the dungeons. Filled at login, and changed by the same rules as on the
// server (data/stages/StageOpening.h); nothing here sends a request. An unknown stage's name throws.
#pragma once

#include "engine/records/List.h"
#include "engine/records/Text.h"
#include "foundation/Names.h"
#include "wire/types/Levels.h"

#include <map>
#include <set>
#include <string_view>

namespace inn {

struct AccountInfo;
struct ExplorationSpec;
struct GuerrillaDungeonStageSpec;
struct InfiniteDungeonStageSpec;
struct ScenarioDungeonStageSpec;
struct StageSpec;
struct WeeklyDungeonStageSpec;

// Game().StageClearInfoManager. Only the stages of the campaign and of advents are ever cleared or opened.
class StageClearInfoManager {
public:
    void OpenScenarioStages(const AccountInfo& info); // all that it has cleared
    void OpenAdventStages(const AccountInfo& info);
    void CloseAdventStages(); // none is cleared any more

    void SetAsCleared(StageType stageType, std::string_view name); // the first time, it opens what follows
    bool IsCleared(const StageSpec& spec) const { return cleared.contains(&spec); }
    bool IsOpened(const StageSpec& spec) const;

    void OpenNewStage(const StageSpec& spec); // the one after it
    // For the main quest, before it moves the limit, `spec` may be null: who stands at the limit gets the
    // next.
    void OpenNewScenarioStage(const ScenarioDungeonStageSpec* spec, bool isMainQuest);
    static void OpenNewRegion(const ExplorationSpec& explorationSpec);

private:
    std::set<const StageSpec*> cleared, opened;
};

// Player().ScenarioDungeonStageDataManager
class ScenarioDungeonStageDataManager {
public:
    void LoadFromServer(const AccountInfo& info);

    void UnlockStage(const Text& name);
    bool IsUnlocked(std::string_view name) const;

    // The furthest Easy stage that the main quest allows.
    const Text& UnlockedMaxStageName() const { return unlockedMaxStageName; }
    void UpdateMaxStage(Text name) { unlockedMaxStageName = std::move(name); }

    // --- Not used by the game yet
    bool NextStageCanBeUnlocked(std::string_view name) const;

private:
    List<Text> unlockedStageNameList = Empty;
    Text unlockedMaxStageName;
};

// Player().AdventStageDataManager
class AdventStageDataManager {
public:
    static void LoadFromServer(const AccountInfo& info); // only checks the names of its cleared stages
};

// Player().RecentlyEnteredDungeonDataManager: where the stage lists open. Null where there is no such stage.
class RecentlyEnteredDungeonDataManager {
public:
    void LoadFromServer(const AccountInfo& info);

    void SetRecentlyEntered(const StageSpec& spec); // of its mode, and in the campaign of its dungeon
    const ScenarioDungeonStageSpec* GetRecentlyEnteredScenarioDungeon(int dungeonIndex) const;
    const WeeklyDungeonStageSpec* GetRecentlyEnteredDailyDungeon() const;        // if today offers it
    const GuerrillaDungeonStageSpec* GetRecentlyEnteredGuerrillaDungeon() const; // while it is held

    // --- Not used by the game yet
    const InfiniteDungeonStageSpec* GetRecentlyEnteredInfiniteDungeon() const;

private:
    template <class Row> const Row* Find(StageType type, int dungeonIndex = 0) const;

    std::map<std::pair<StageType, int>, Text> names;
};

} // namespace inn
