/*
 * Closes an expedition: it frees the heroes, shows them with their finds, and leads out or back to
 * the ready window. Create fills the window and keeps the spec, the hero ids and both animations
 * for later. Either button hides the window, and OnClosedEvent then starts the party's return.
 */
#include "facilities/exploration/windows/UiWinPopUpExplorationResult.h"

#include "app/GameInstance.h"
#include "app/sound/GlobalEffectSoundManager.h"
#include "data/items/ItemInstance.h"
#include "dungeons/results/UiItemRewardResult.h"
#include "engine/core/Bindable.h"
#include "facilities/exploration/windows/UiWinPopUpExplorationReady.h"
#include "facilities/labor/windows/WorkRow.h"
#include "ui/icons/StandardIconHolders.h"

namespace inn {

BINDABLE(UiWinPopUpExplorationResult, UiWinPopUpResultBase, Party, OnExitButtonClicked, OnRetryButtonClicked);

Ref<UiWinPopUpExplorationResult>
UiWinPopUpExplorationResult::Create(const ExplorationResultInfo& info, const ExplorationSpec& spec,
                                    const List<std::int64_t>& partyMemberIdList, PartyAnimation returnParty,
                                    PartyAnimation pushParty) {
    const WorkerList party = WorkerProcedure::Find(partyMemberIdList);
    // The heroes must be idle again before a retry, because the ready window's Refresh drops those
    // who are at work.
    WorkerProcedure::Release(party, HeroActionType::Exploration);
    const auto window = Push<UiWinPopUpExplorationResult>("UI2/Window/Exploration/WinPopUpExplorationResult");
    GlobalEffectSoundManager::PlayExploreResultPopUpSound();
    window->partyExplorationSpec = &spec;
    window->partyMemberIdList = partyMemberIdList;
    window->returnParty = std::move(returnParty);
    window->pushParty = std::move(pushParty);

    ShowWorkersIn(*window->Party, party);
    // The base window takes packed items, so the reward stacks are built first and then packed one
    // by one.
    List<ItemInfo> finds = Empty;
    for (const ItemPtr& stack : UiItemRewardResult::MakeRewardItemInstanceList(info.RewardItems))
        finds.Add(stack->Pack());
    window->InitBaseWithAdditionalGemIcon(partyMemberIdList, finds, 0);
    window->Show();
    return window;
}

// Nothing is counted up.
Routine UiWinPopUpExplorationResult::ShowResult() {
    // The buttons ignore clicks until the routine counts as completed, so it reports its end at
    // once.
    Complete();
    co_return;
}

void UiWinPopUpExplorationResult::OnClosedEvent() { Game().Start(returnParty()); }

void UiWinPopUpExplorationResult::OnExitButtonClicked() {
    if (!IsRoutineCompleted())
        return;
    Hide();
    CheckNewMainQuest();
}

void UiWinPopUpExplorationResult::OnRetryButtonClicked() {
    if (!IsRoutineCompleted())
        return;
    Hide();
    // The spec's own index carries the difficulty, so the new window opens on the same one.
    // pushParty is copied, not moved.
    UiWinPopUpExplorationReady::Create(*partyExplorationSpec, pushParty, partyMemberIdList);
    CheckNewMainQuest();
}

} // namespace inn
