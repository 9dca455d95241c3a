// A fight against the guild's boss, which enters with the wounds that the guild has dealt it so far. However
// the fight ends, its damage is reported. After a victory the stage stays until the result is closed.
#pragma once

#include "dungeons/reserves/ReserveDungeonController.h"
#include "wire/Guild.h"

namespace inn {

struct GuildRaidDungeonStageSpec;

class GuildRaidDungeonController : public ReserveDungeonController {
public:
    GuildRaidDungeonController();

    void InitInfo(GuildRaidBossInfo info, HeroDataList enteredHeroes); // before each entry
    // For DungeonEntry. A refusal is told.
    static void RequestEntry(const GuildRaidDungeonEnterInfo& request,
                             std::function<void(std::int64_t partyID)> permitted);

    void OnAnalysis(HeroData& attacker, HeroData& defender, int attackerValue);
    void SetClearInfo(GuildRaidDungeonReturnPermitInfo info) { clearInfo = std::move(info); }
    static void ApplyClearResult(const GuildRaidDungeonReturnPermitInfo& info);

    Routine CreateDungeonAndAssignHeroes(std::shared_ptr<PartyData> partyData,
                                         bool isInvokedFromTutorial) override;
    void RequestHelpItem(int uniqueIndex, std::function<void()> whenAccepted) override;

private:
    void Wound(HeroData& boss) const;
    void RequestReturn() override;
    void ShowResult() override;
    void LeaveWithoutResult();
    void RemoveDungeonAndHeroActors(inn::LevelData& lvData) override;

    GuildRaidBossInfo _info;
    std::int64_t currentDamagedHPAmount = 0;
    std::uint64_t damageListener = 0;

    // Of the last return, for its result.
    int reportedDamage = 0;
    GuildRaidDungeonReturnPermitInfo clearInfo;
    std::shared_ptr<StageData> foughtStage;
};

struct GuildRaidDungeonRecoverControl {
    // Where the season or the boss is gone, the player is told and giveUp runs.
    static void ReloadGuildRaidDungeon(const RetryDungeonInfo& info, std::function<void()> giveUp);
};

// --- Not used by the game yet

class GuildRaidDungeonDataManager {
public:
    static const GuildRaidDungeonStageSpec& GetStageSpec(); // the first; throws for an empty table
};

} // namespace inn
