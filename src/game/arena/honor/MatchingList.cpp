#include "arena/honor/MatchingList.h"

#include "app/GlobalObjectHolder.h"
#include "app/Telling.h"
#include "app/account/PlayerData.h"
#include "arena/ArenaProcedure.h"
#include "arena/Ladder.h"
#include "arena/windows/Lobbies.h"
#include "arena/windows/PlayerCards.h"
#include "data/constants/SharedConstants.h"
#include "data/constants/VornhollowConstants.h"
#include "data/formulas/Arena.h"
#include "data/texts/ConstString.h"
#include "dungeons/modes/AutoRetryScenarioDungeonManager.h"
#include "engine/core/Bindable.h"
#include "foundation/time/TimeManager.h"
#include "items/payment/UiWinSimpleConfirmUse.h"
#include "net/NetworkAPI.h"
#include "social/PlainText.h"
#include "social/ranking/RankDisplay.h"
#include "ui/procedures/CommonProcedure.h"
#include "ui/texts/BBCodeProcedure.h"
#include "ui/texts/DurationUIProcedure.h"
#include "ui/windows/MainUiConnector.h"
#include "ui/windows/UiWindowStack.h"

namespace inn {

BINDABLE(HonorArenaMatchingListItem, Component, Contents, SelectedBackground, CheckImage, MascotIcon,
         RankLabel, ScoreLabel, PowerLabel, NameLabel, WinScoreLabel, WinScorePointLabel, LossScoreLabel,
         LossScorePointLabel, OnClicked, OnMascotClicked);
BINDABLE(UIWinPopUpHonorArenaMatchingListRefreshCountControl, Component, FreeRefreshGroup, RefreshByGemGroup,
         FreeRefreshCountLabel, RefreshRemainTimeLabel, OnClickedRefreshButton);
BINDABLE(UIWinPopUpHonorArenaMatchingList, UiWindow, EnemyList, PowerLabel, MyInfoLabel, ArenaKeyCostLabel,
         KeyInfo, RefreshInfo, OnEtnerButtonClicked, OnArenaTicketRefillButtonClicked);

namespace {

using MatchingList = UIWinPopUpHonorArenaMatchingList;
using RefreshControl = UIWinPopUpHonorArenaMatchingListRefreshCountControl;

constexpr int mostFreeRefreshes = SharedConstants::HonorArenaMaxFreeMatchingListRefreshCount;

int FreeRefreshes() { return Player().AccountData.HonorArenaFreeMatchingListRefreshCount; }

void Highlight(Label& label, BBCodeType colour, bool isOn) {
    const std::string plain = BBCodeProcedure::RemoveBBCode(label.Text);
    label.Text = isOn ? BBCodeProcedure::SetBBCode(colour, plain) : plain;
}

} // namespace

// --- The window

void MatchingList::AskAndCreate(const ArenaStatusInfo& statusInfo, const ArenaPlayerInfo& playerInfo,
                                int helpItemIndex) {
    Game().Network().HonorArena.GetMatching(std::bind_front(Create, statusInfo, playerInfo, helpItemIndex));
}

Ref<MatchingList> MatchingList::Create(const ArenaStatusInfo& statusInfo, const ArenaPlayerInfo& playerInfo,
                                       int helpItemIndex,
                                       const HonorArenaMatchingCandidatesInfo& candidatesInfo) {
    const auto window = Push<MatchingList>("UI2/Window/HonorArena/WinPopUpHonorArenaMatchingList");
    window->currentStatus = statusInfo;
    window->playerInfo = playerInfo;
    window->helpItemIndex = helpItemIndex;
    window->PowerLabel->Text = ArenaTexts::Power(ArenaParty::HeroesOf(playerInfo.Party));
    window->MyInfoLabel->Text = ArenaSeason::StandingText(statusInfo, ConstString.UI_PvP_MyInfoFormat,
                                                          ConstString.UI_HonorArena_NotAppliedMsg);
    window->KeyInfo->OnTicketCountModified += Bind(window.Get(), &MatchingList::SetTicketCount);
    window->KeyInfo->UpdateForm(true);
    window->InitEnemyList(candidatesInfo);
    window->RefreshInfo->OnRefresh += Bind(window.Get(), &MatchingList::RefreshMatchingList);
    window->RefreshInfo->Initialize();
    window->Show();
    return window;
}

void MatchingList::Refresh() {
    UiWindow::Refresh();
    KeyInfo->UpdateForm(true);
}

void MatchingList::SetTicketCount(int ticketCount) {
    Highlight(*ArenaKeyCostLabel, BBCodeType::Red, ticketCount < 1);
}

void MatchingList::RefreshMatchingList() {
    Game().Network().HonorArena.GetMatching(Bind(this, &MatchingList::InitEnemyList));
}

void MatchingList::InitEnemyList(const HonorArenaMatchingCandidatesInfo& candidatesInfo) {
    candidates.assign(candidatesInfo.Candidates.begin(), candidatesInfo.Candidates.end());
    std::ranges::stable_sort(candidates, std::greater(), &ArenaPlayerInfo::Rank);
    selectedEnemyItemIndex.reset();
    for (int index = 0; index < std::ssize(EnemyList); ++index) {
        HonorArenaMatchingListItem& row = *EnemyList[index];
        row.Clear();
        if (index < std::ssize(candidates)) {
            row.UpdateFrom(currentStatus, candidates[index], index);
            row.OnSelected += Bind(this, &MatchingList::OnEnemyItemSelected);
        }
    }
    EnemyList.front()->OnClicked();
}

void MatchingList::OnEnemyItemSelected(int index) {
    selectedEnemyItemIndex = index;
    for (const Ref<HonorArenaMatchingListItem>& row : EnemyList)
        if (row != EnemyList[index])
            row->Deselect();
}

void MatchingList::OnEtnerButtonClicked() {
    if (!ArenaSeason::IsOpenOrTell(currentStatus) || !Ladder::Honor.HasTicketOrOfferShop() ||
        !selectedEnemyItemIndex)
        return;
    Game().CurrentBattleType = Ladder::Honor.Battle;
    ArenaProcedure::EnterArenaProcess(currentStatus, playerInfo, false, helpItemIndex, true,
                                      candidates[*selectedEnemyItemIndex]);
    SceneObjects().AutoRetryScenarioDungeonManager->HideAndDeactivate();
    MainUiConnector::Instance->WindowStack->CloseAllWindowStack();
}

void MatchingList::OnArenaTicketRefillButtonClicked() { Ladder::OpenTicketShop(); }

// --- A candidate

void HonorArenaMatchingListItem::UpdateFrom(const ArenaStatusInfo& myInfo, const ArenaPlayerInfo& enemy,
                                            int place) {
    index = place;
    enemyInfo = enemy;
    Contents->SetActive(true);
    ShowMascot(*MascotIcon, enemy.Mascot);
    RankLabel->Text = ArenaTexts::Rank(enemy.Rank);
    ScoreLabel->Text = ArenaTexts::Score(enemy.Score);
    NameLabel->Text = PlainText(enemy.UserName);
    PowerLabel->Text = ArenaTexts::Power(ArenaParty::HeroesOf(enemy.Party));

    const int myScore = ArenaSeason::IsJoined(myInfo) ? myInfo.Score : 0;
    WinScoreLabel->Text = ConstString.UI_HonorArena_WinScoreLabel;
    LossScoreLabel->Text = ConstString.UI_HonorArena_LossScoreLabel;
    WinScorePointLabel->Text =
        Format("+{0}", CommonCalculator::HonorArenaVictoryRewardPoint(myScore, enemy.Score));
    LossScorePointLabel->Text =
        Format("{0}", CommonCalculator::HonorArenaDefeatedRewardPoint(myScore, enemy.Score));
}

void HonorArenaMatchingListItem::Clear() {
    Contents->SetActive(false);
    OnSelected.Clear();
}

void HonorArenaMatchingListItem::OnClicked() {
    if (!Contents->IsSelfActive())
        return;
    ShowSelected(true);
    OnSelected(index);
}

void HonorArenaMatchingListItem::ShowSelected(bool isSelected) {
    CheckImage->SetActive(isSelected);
    SelectedBackground->SetActive(isSelected);
    for (const Ref<Label>& gain : {WinScoreLabel, WinScorePointLabel})
        Highlight(*gain, BBCodeType::Green, isSelected);
    for (const Ref<Label>& loss : {LossScoreLabel, LossScorePointLabel})
        Highlight(*loss, BBCodeType::Red, isSelected);
}

void HonorArenaMatchingListItem::OnMascotClicked() { UIWinPopUpArenaUserInfo::Create(enemyInfo); }

// --- Other opponents

void RefreshControl::Initialize() {
    needUpdate = false;
    if (FreeRefreshes() >= mostFreeRefreshes)
        return ShowCount();
    Game().Network().HonorArena.CheckFreeRefreshCount(
        [show = Bind(this, &RefreshControl::ShowCount)](
            const HonorArenaFreeRefreshMatchingCountCheckInfo& free) {
            Player().AccountData.SetHonorArenaFreeRefreshCountInfo(free.Count, free.NextRefreshTime);
            show();
        });
}

void RefreshControl::ShowCount() {
    needUpdate = FreeRefreshes() < 1;
    FreeRefreshGroup->SetActive(!needUpdate);
    RefreshByGemGroup->SetActive(needUpdate);
    FreeRefreshCountLabel->Text = Format("{0}/{1}", FreeRefreshes(), mostFreeRefreshes);
}

void RefreshControl::OnUpdate() {
    if (!needUpdate)
        return;
    const TimeSpan left =
        Player().AccountData.HonorArenaNextFreeMatchingListRefreshCountRefillTime - TimeManager::Now();
    if (left < TimeSpan())
        Initialize();
    else
        RefreshRemainTimeLabel->Text = DurationUIProcedure::GetCountdownLabel(left);
}

void RefreshControl::OnClickedRefreshButton() {
    if (FreeRefreshes() > 0)
        return RefreshMatching();
    UiWinSimpleConfirmUseGem::Create(VornhollowConstants.HonorArenaMatchingListRefreshCostGem,
                                     ConstString.UI_HonorArena_RefreshMathchingListWithGem,
                                     Bind(this, &RefreshControl::RefreshMatching));
}

// The server decides whether it is free.
void RefreshControl::RefreshMatching() {
    const std::function<void()> show = Bind(this, [this] {
        OnRefresh();
        Initialize();
    });
    Game().Network().HonorArena.RefreshMatching(
        [show](const HonorArenaRefreshMatchingResultInfo& result) {
            Player().AccountData.SetHonorArenaFreeRefreshCountInfo(result.ResultFreeRefreshCount,
                                                                   result.NextRefreshTime);
            Player().AccountData.SetGem(result.ResultGem);
            show();
        },
        Telling({{ServerFailureType::NotEnoughGem, {}, &CommonProcedure::CreateNotEnoughGemPopUp}}));
}

} // namespace inn
