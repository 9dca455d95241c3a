// The honor arena lets the player pick the opponent, among a few with the points at stake. Others can be
// asked for: free of charge a few times, and then for gems.
#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/PictureWidget.h"
#include "ui/windows/UiWindow.h"
#include "wire/Arena.h"

#include <optional>

namespace inn {

class UIArenaKeyInfoUpdater;

// UI2/Window/HonorArena/HonorArenaMatchingListItem.
class HonorArenaMatchingListItem : public Component {
public:
    Ref<Object> Contents, SelectedBackground, CheckImage;
    Ref<PictureWidget> MascotIcon;
    Ref<Label> RankLabel, ScoreLabel, PowerLabel, NameLabel;
    Ref<Label> WinScoreLabel, WinScorePointLabel, LossScoreLabel, LossScorePointLabel;
    Event<int> OnSelected;

    void UpdateFrom(const ArenaStatusInfo& myInfo, const ArenaPlayerInfo& enemy, int place);
    void Clear(); // and forgets who listens
    void OnClicked();
    void Deselect() { ShowSelected(false); }
    void OnMascotClicked();

private:
    void ShowSelected(bool isSelected);

    int index = 0;
    ArenaPlayerInfo enemyInfo;
};

class UIWinPopUpHonorArenaMatchingListRefreshCountControl : public Component {
public:
    Ref<Object> FreeRefreshGroup, RefreshByGemGroup;
    Ref<Label> FreeRefreshCountLabel, RefreshRemainTimeLabel;
    Event<> OnRefresh; // the server has other opponents

    void Initialize();
    void OnClickedRefreshButton();
    void OnUpdate() override;

private:
    void ShowCount();
    void RefreshMatching();

    bool needUpdate = false; // it counts down to the next free one
};

class UIWinPopUpHonorArenaMatchingList : public UiWindow {
public:
    static Ref<UIWinPopUpHonorArenaMatchingList>
    Create(const ArenaStatusInfo& statusInfo, const ArenaPlayerInfo& playerInfo, int helpItemIndex,
           const HonorArenaMatchingCandidatesInfo& candidatesInfo);
    // With those whom the server offers.
    static void AskAndCreate(const ArenaStatusInfo& statusInfo, const ArenaPlayerInfo& playerInfo,
                             int helpItemIndex);

    std::vector<Ref<HonorArenaMatchingListItem>> EnemyList;
    Ref<Label> PowerLabel, MyInfoLabel, ArenaKeyCostLabel;
    Ref<UIArenaKeyInfoUpdater> KeyInfo;
    Ref<UIWinPopUpHonorArenaMatchingListRefreshCountControl> RefreshInfo;

    void OnEtnerButtonClicked();
    void OnArenaTicketRefillButtonClicked();
    void RefreshMatchingList();
    void Refresh() override;

private:
    void InitEnemyList(const HonorArenaMatchingCandidatesInfo& candidatesInfo);
    void OnEnemyItemSelected(int index);
    void SetTicketCount(int ticketCount);

    ArenaStatusInfo currentStatus;
    ArenaPlayerInfo playerInfo;
    int helpItemIndex = 0;
    std::vector<ArenaPlayerInfo> candidates; // as the rows show them: the lowest place first
    std::optional<int> selectedEnemyItemIndex;
};

} // namespace inn
