/*
 * Carries a result window from its creation to its closing. InitBase stores the stage and the
 * gains, Show starts a routine that books them one after the other, and Complete marks the end.
 * Closing early stops that routine and books what is left, with flags that keep each gain from
 * being given twice. The parts tested for null are optional, so one base serves windows of
 * different layouts.
 */
#include "dungeons/results/UiWinPopUpResultBase.h"

#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "data/formulas/HeroGrowth.h"
#include "data/items/ItemInstance.h"
#include "data/texts/ConstString.h"
#include "dungeons/results/UiHeroExpResult.h"
#include "dungeons/run/StageData.h"
#include "engine/core/Bindable.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "heroes/parties/PartyDataManager.h"
#include "items/lists/ItemLists.h"
#include "quests/main/ContentLocks.h"
#include "quests/main/MainQuestDataManager.h"
#include "ui/animation/UiPointEarningAnimator.h"
#include "ui/menu/MainMenu.h"
#include "ui/windows/ExternalInputController.h"
#include "wire/Items.h"
#include "world/effects/EffectProcedure.h"
#include "world/levels/LevelData.h"
#include "world/views/MainViewTargetGroupController.h"

namespace inn {

BINDABLE(UiWinPopUpResultBase, UiWindow, TopGroupLabel, BottomGroupLabel, FireworkPosition, PlayerExp,
         PartyExp, Gold, RewardDisplay, NoRewardLabel, WorldMapButton, PubButton, OnClickedPub);

UiWinPopUpResultBase::Gains UiWinPopUpResultBase::SharedGains(int gold, int accountExp, std::int64_t partyID,
                                                              int heroExp) {
    Gains shared{gold, accountExp, Empty, Empty};
    const auto party = Player().PartyManager->FindByID(partyID);
    // Both lists grow together, so an amount has the same place as its hero. An unknown party
    // leaves them empty. The amount is worked out for each hero, as it depends on the hero's
    // skills.
    for (const auto& hero : Player().HeroManager->AllHiredHeroes) {
        if (!party || !party->HeroInstanceIdList.Contains(hero->InstanceID))
            continue;
        shared.Heroes.Add(hero->InstanceID);
        shared.HeroExp.Add(CommonCalculator::GetHeroExpFromDungeon(hero->HeroSkill.GenSkillInfo(), heroExp));
    }
    return shared;
}

void UiWinPopUpResultBase::InitBase(std::shared_ptr<StageData> stage, Gains runGains,
                                    const List<ItemInfo>& rewardItems) {
    targetStage = std::move(stage);
    gains = std::move(runGains);
    if (PlayerExp)
        PlayerExp->Init();
    if (Gold)
        Gold->SetEmpty();
    if (PartyExp)
        PartyExp->Init(gains.Heroes);
    ItemList items;
    for (const ItemInfo& info : rewardItems)
        items.push_back(ItemInstance::Unpack(info));
    if (NoRewardLabel)
        NoRewardLabel->Text = items.empty() ? std::string_view(ConstString.UI_NoRewardItems) : "";
    if (RewardDisplay && !items.empty())
        RewardDisplay->CreateListContents(std::move(items), false, false, true);
    if (PubButton) {
        // One of the two buttons is shown: with something new in the pub the way leads there,
        // otherwise to the map. A window with the pub's button must have the other too.
        const bool owesReward = SceneObjects().InnBottomMenu->HasNewEvent(MenuItemType::Pub);
        PubButton->SetActive(owesReward);
        WorldMapButton->SetActive(!owesReward);
    }
}

// --- Counting up

void UiWinPopUpResultBase::Show() {
    UiWindow::Show();
    OnOpenEvent(true);
    // The handle is kept so that closing can stop the counting.
    counting = Start(WaitOpenAndShowResult());
}

void UiWinPopUpResultBase::OnOpenEvent(bool) {
    ExternalInputController::Instance->SetEscapeKeyEvent(
        *this, Bind(this, &UiWinPopUpResultBase::OnEscapeKeyPressed));
}

Routine UiWinPopUpResultBase::WaitOpenAndShowResult() {
    // Nothing is counted or booked by this routine while the window is still opening.
    co_await Until([this] { return CurrentState() == WindowState::Open; });
    if (FireworkPosition)
        EffectProcedure::CreateFireworkEffect(FireworkPosition->Position(), *FireworkPosition);
    co_await ShowResult();
}

Routine UiWinPopUpResultBase::ShowResult() {
    // The gold is not waited for; it runs beside the experience and does not delay the buttons.
    if (Gold)
        Gold->StartAnimation(gains.Gold);
    co_await GainAccountExp();
    CheckNewMainQuest();
    co_await GainHeroExp();
    Complete();
}

Routine UiWinPopUpResultBase::GainAccountExp() {
    // The flag is set before the gain is booked, so closing in the middle of the animation finds
    // it set and does not book again. An empty routine means there is nothing left to show.
    return PlayerExp && !std::exchange(hasAccountGained, true) ? PlayerExp->GainExp(gains.AccountExp)
                                                               : Routine();
}

Routine UiWinPopUpResultBase::GainHeroExp() {
    return PartyExp && !std::exchange(haveHeroesGained, true)
               ? PartyExp->GainedExp(gains.Heroes, gains.HeroExp)
               : Routine();
}

void UiWinPopUpResultBase::Complete() {
    // Reached from the counting and from the closing; the exchange lets only the first of them
    // call OnAllGained.
    if (!std::exchange(routineCompleted, true))
        OnAllGained();
}

void UiWinPopUpResultBase::CheckNewMainQuest() const {
    if (PlayerExp)
        Player().MainQuestDataManager->CheckNewMainQuest();
}

// --- Leaving

void UiWinPopUpResultBase::OnClickedPub() {
    if (!IsRoutineCompleted())
        return;
    ReturnToWorldMap();
    CheckNewMainQuest();
    ContentUnlockConditionChecker::ChangeViewToInnAndOpenPubWindow();
}

void UiWinPopUpResultBase::OnClosingEvent() {
    // Without a stage InitBase never ran, and there are no gains to book.
    if (!targetStage)
        return;
    // Stopped first, so the routine cannot go on with its next step while the rest is booked here.
    counting.Stop();
    // The calls themselves book the gains. Only the routines that would show them are dropped.
    std::ignore = GainAccountExp();
    std::ignore = GainHeroExp();
    Complete();
    // The local pointer keeps the level alive until its handler returns, even if the stage lets go
    // of it meanwhile.
    if (const std::shared_ptr<LevelData> level = targetStage->LevelData)
        level->OnDungeonCleared();
}

void UiWinPopUpResultBase::OnClosedEvent() {
    if (targetStage)
        ShowDungeonMenu();
}

void UiWinPopUpResultBase::ShowDungeonMenu() { MainViewTargetGroupController::Instance->ShowBottomMenu(); }

} // namespace inn
