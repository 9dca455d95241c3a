// The way into either arena: the player's standing, the season's end, the tickets, the first thirty, and what
// the player's place and the next better one are worth. A lobby keeps the status that it has opened with.
#pragma once

#include "engine/ui/Label.h"
#include "ui/windows/UiWindow.h"
#include "wire/Arena.h"

namespace inn {

class AdvenceListContent;
class SeasonCountdown;
class UIArenaRewardInfo;
struct Ladder;

class UIArenaInfoUpdater : public Component {
public:
    Ref<Label> MyInfoLabel;
    Ref<SeasonCountdown> ArenaRemainTimeLabel;

    void UpdateForm(const ArenaStatusInfo& status, bool isHonorArena);
};

// The tickets: UI2/Window/Arena/Tickets.
class UIArenaKeyInfoUpdater : public Component {
public:
    Ref<Label> ArenaKeyCountLabel;
    Event<int> OnTicketCountModified;

    void UpdateForm(bool isHonor);
};

// UI2/Window/Arena/Lobby has what the two share.
class LadderLobby : public UiWindow {
public:
    Ref<AdvenceListContent> RankingList;
    Ref<Label> EmptyLabel, PointToNextRewardLabel;
    Ref<Object> DisableObjectForFirstRanker;
    Ref<UIArenaRewardInfo> CurrentReward, NextReward;
    Ref<UIArenaInfoUpdater> ArenaInfoUpdator;
    Ref<UIArenaKeyInfoUpdater> ArenaKeyInfoUpdator;
    ArenaStatusInfo currentStatus;

    void OnClickConfirm();
    virtual void OnClickShowRewardInfo() = 0;
    void OnMoreInfoButtonClicked();
    void Refresh() override;

protected:
    explicit LadderLobby(const Ladder& ladder) : ladder(ladder) {}
    // Once the server has settled what was left open.
    static void Open(const Ladder& ladder, std::string_view templatePath);
    virtual void ChooseParty() = 0; // the season runs, and there is a ticket

private:
    void Init(const List<ArenaRankerShortProfile>& currentLeaderboard);
    void InitializeReward();

    const Ladder& ladder;
};

class UiWinArena : public LadderLobby {
public:
    UiWinArena();
    static void Create();
    void OnClickShowRewardInfo() override;

private:
    void ChooseParty() override;
};

class UiWinHonorArena : public LadderLobby {
public:
    UiWinHonorArena();
    static void Create();
    void OnClickShowRewardInfo() override;

private:
    void ChooseParty() override;
};

} // namespace inn
