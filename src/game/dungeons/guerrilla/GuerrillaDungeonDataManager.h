// The guerrilla dungeons that the player has found, and how many may still be cleared today. They can be
// entered during the server's guerrilla period; in its hot time they pay more and are not counted.
//
//     Game().GuerrillaDungeonDataManager->HasDungeon(name)
#pragma once

#include "engine/core/Bind.h"
#include "wire/Dungeons.h"

#include <optional>
#include <vector>

namespace inn {

struct AccountInfo;

class GuerrillaDungeonClearCountControl : public Tracked {
public:
    explicit GuerrillaDungeonClearCountControl(const AccountInfo& info);

    int ClearCount() const { return guerrillaDungeonClearLimitCount; } // that are left
    void ResetCountFromServer(int count) { guerrillaDungeonClearLimitCount = count; }
    Event<> OnResetTimeCallback; // each midnight

private:
    void OnMidnight();

    int guerrillaDungeonClearLimitCount;
};

class GuerrillaDungeonDataManager {
public:
    static bool IsPeriod();
    static bool IsHotTime();

    void Init(const AccountInfo& info);
    std::optional<GuerrillaDungeonClearCountControl> ClearCountInfo;

    // An empty name does nothing.
    void AddDungeon(const Text& stageName, int count);
    void RemoveDungeon(const Text& stageName); // one entry of it
    Event<> OnDungeonListChanged;

    bool HasDungeon(const Text& stageName) const { return guerrillaDungeonOpenInfo.Contains(stageName); }
    int OpenedStageCount() const { return guerrillaDungeonOpenInfo.Count(); }
    std::vector<GuerrillaDungeonOpenInfo> GetSortedOpenedStageList() const;

private:
    Map<Text, GuerrillaDungeonOpenInfo> guerrillaDungeonOpenInfo = Empty;
};

} // namespace inn
