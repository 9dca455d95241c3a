// The popups around the raid's boss: its summoning, the ranking of the guilds, and the rewards.
#pragma once

#include "data/guild/GuildRaidSpecs.h"
#include "engine/ui/Label.h"
#include "ui/lists/BaseListItem.h"
#include "ui/windows/UiWindow.h"
#include "wire/Guild.h"

#include <variant>

namespace inn {

class AdvenceListContent;
class GuildIconHandler;
class StandardIconDefaultHolder;
class StandardIconDefaultHolders;

class UiWinPopUpGuildRaidExplorationResult : public UiWindow {
public:
    static void Create(const GuildExplorationSpec& spec,
                       std::function<void()> callback); // which may be empty

    Ref<Label> SubTitleLabel, MasteryGainLabel;
    Ref<StandardIconDefaultHolder> BossIconHolder;

    void OnOkClicked();

private:
    std::function<void()> callback;
};

// --- The guilds

class UiWinPopUpGuildRaidGuildRanking : public UiWindow {
public:
    static void Create(int targetStageIndex); // without a boss, the own guild's place is not told

    Ref<Label> InfoLabel;
    Ref<AdvenceListContent> RankingList;

private:
    void ShowRanking(const List<GuildRaidGuildRankingInfo>& ranking);

    bool hasBoss = false;
};

class GuildRaidGuildRankingItem : public BaseListItem {
public:
    Ref<Label> RankLabel, NameLabel, ScoreLabel;
    Ref<GuildIconHandler> Emblem;

    void OnSetItemData(int, ListEntry entry) override;
};

// --- Rewards

class UiWinPopUpGuildRaidBossRewardInfo : public UiWindow {
public:
    static void Create(const GuildRaidBossInfo& info);

    Ref<Label> MyInfoLabel;
    Ref<AdvenceListContent> GuildRewardList, BattleRewardList;
};

class GuildRaidBossRewardListItem : public BaseListItem {
public:
    using Data = std::variant<const GuildRaidGuildRewardSpec*, const GuildRaidRewardSpec*>;

    Ref<Label> RankLabel;
    Ref<StandardIconDefaultHolders> IconHolders; // points or gold, then the prize

    void OnSetItemData(int, ListEntry entry) override;

private:
    void InitGuildRewardData(const GuildRaidGuildRewardSpec& reward);
    void InitBattleRewardData(const GuildRaidRewardSpec& reward);
    void ShowPlacesAndPrize(const GuildRaidRewardColumns& reward, const GuildRaidRewardColumns* better);
};

// What the guild's place in the last season has brought. The server has paid it already.
class UiWinPopUpGuildRaidRewardResult : public UiWindow {
public:
    static void Create(const GuildRaidSeasonRewardInfo& info);

    Ref<Label> RankLabel;
    Ref<StandardIconDefaultHolder> IconHolder;
};

} // namespace inn
