// The windows before and after a fight against the guild's boss.
#pragma once

#include "dungeons/reserves/ReservePartySelection.h"
#include "dungeons/results/UiWinPopUpResultBase.h"
#include "engine/ui/ProgressBar.h"
#include "wire/Guild.h"

namespace inn {

class StandardIconDefaultHolder;

class UiWinPopUpGuildRaidDungeonPartySelection : public ReservePartySelection {
public:
    static Ref<UiWinPopUpGuildRaidDungeonPartySelection> Create(const StageSpec& sSpec,
                                                                GuildRaidBossInfo info);

private:
    void OnClickedEnterButton() override;

    GuildRaidBossInfo info;
};

class UiWinPopUpGuildRaidDungeonResult : public UiWinPopUpResultBase {
public:
    // The boss is as it stands after this fight.
    static Ref<UiWinPopUpGuildRaidDungeonResult> Create(int damage, GuildRaidBossInfo bossInfo,
                                                        const GuildRaidDungeonReturnPermitInfo& resultInfo,
                                                        std::shared_ptr<StageData> targetStage);

    Ref<Object> BossEliminatedTopArea, BossNotEliminatedTopArea, RetryButton;
    Ref<StandardIconDefaultHolder> BossIcon;
    Ref<ProgressBar> BossHPBar;
    Ref<Label> BossHPLabel, DamageAmountLabel, ScoreAmountLabel;
    Ref<CheckCost> RetryStminaCost;

    void OnClickedReturn(); // to the raid's window
    void OnClickedRetry();  // without an entry left, it offers more for gems
    void Refresh() override;

private:
    void ShowBoss();
    void ShowRetryCost();
    void BuyEntries(int gemCost);
    void RetryDungeon();
    void OnEscapeKeyPressed() override { OnClickedReturn(); }

    GuildRaidBossInfo bossInfo;
};

} // namespace inn
