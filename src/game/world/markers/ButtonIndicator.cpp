/*
 * Makes the buttons over actors and decides when they are seen and at what depth. The manager
 * instantiates the template of a kind, initialises the button and pushes it on its stack; the push
 * makes the actor's inn set check visibility, which comes back here as Show or Hide. On its way
 * out a button leaves that stack before its object is destroyed.
 */
#include "world/markers/ButtonIndicator.h"

#include "constants/TemplatePaths.h"
#include "engine/core/Bindable.h"
#include "ui/controls/QuestNotiIconControl.h"
#include "world/actors/Actor.h"
#include "world/markers/HeadEvent.h"

namespace inn {

using namespace ClientConstants;

BINDABLE(ButtonIndicator, HeadEventUIBase, MainSprite, MainQuestNotificationIcon);

// In the order of ButtonIndicatorType.
constexpr std::string_view templatePaths[] = {
    PrefabLocationHeadEventPeddler,
    PrefabLocationHeadEventPeddlerComplete,
    PrefabLocationHeadEventPeddlerOhtres,
    PrefabLocationHeadEventHarvestMaintenanceExpense,
    PrefabLocationHeadEventEvolutionCompleted,
    PrefabLocationHeadEventMercenaryTrade,
    PrefabLocationHeadEventBoostCooking,
    PrefabLocationHeadEventBoostModifyingItem,
    PrefabLocationHeadEventBoostAlchemy,
    PrefabLocationHeadEventBoostFloorReinforce,
    PrefabLocationHeadEventHonorArenaWinner,
    PrefabLocationHeadEventHonorArenaEmptyWinner,
    PrefabLocationHeadEventEventQuest,
};

void ButtonIndicator::ShowMainQuestNoti() {
    if (MainQuestNotificationIcon)
        MainQuestNotificationIcon->Show();
}

void ButtonIndicator::HideMainQuestNoti() {
    if (MainQuestNotificationIcon)
        MainQuestNotificationIcon->Hide();
}

void ButtonIndicator::Remove() {
    // Taking it off the stack lets the next newest button appear. With the actor gone there is no
    // set left to tell.
    if (TargetActor)
        TargetActor->TavernHeadEvent->ButtonIndicatorManager.ClearItem(*this);
    HeadEventUIBase::Remove();
}

void ButtonIndicator::SetDepth() {
    // UIDepth is the actor's place in its level's list. With a BaseMinDepth of 400 and third
    // place, which is 2, the parts get 402 and the quest icon 404 and 403, just above them.
    const int depth = BaseMinDepth + TargetActor->TavernHeadEvent->UIDepth;
    for (const Ref<Widget>& part : MainSprite->Owner().GetAllInChildren<Widget>(Search::All))
        part->Depth = depth;
    if (MainQuestNotificationIcon)
        MainQuestNotificationIcon->SetDepth(depth + 2, depth + 1);
}

void ButtonIndicator::Show() {
    MainSprite->Owner().SetActive(IsContainingLevelSeenByMainCamera());
    // A changed place in the level's list reaches the button only through this call, so it is made
    // on each Show.
    SetDepth();
}

Ref<ButtonIndicator> ButtonIndicatorManager::Create(ButtonIndicatorType type) {
    const auto button =
        InstantiateOver(TargetActor, templatePaths[static_cast<int>(type)]).Get<ButtonIndicator>();
    // This has to come before Push, which can lead to Show, and SetDepth then reads TargetActor
    // and BaseMinDepth.
    button->Initialize(TargetActor, ViewOf(TargetActor), HeadEventType::ButtonIndicator);
    Push(*button);
    return button;
}

} // namespace inn
