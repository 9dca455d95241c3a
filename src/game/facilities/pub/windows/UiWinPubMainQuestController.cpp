#include "facilities/pub/windows/UiWinPubMainQuestController.h"

#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "app/time/TimeScaleController.h"
#include "data/SpecManagers.h"
#include "data/quests/MainQuestSpecManagers.h"
#include "data/texts/ConstString.h"
#include "data/texts/LangSpecManager.h"
#include "engine/core/Bindable.h"
#include "facilities/pub/RequestConditionStringMaker.h"
#include "facilities/pub/emergency/EmergencyRequestProcedure.h"
#include "facilities/pub/windows/PubListItem.h"
#include "facilities/pub/windows/UiWinPopUpPubCommisionDetail.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "quests/QuestStanding.h"
#include "quests/main/MainQuestDataManager.h"
#include "quests/main/windows/StageWayButton.h"
#include "ui/dialogs/UiWinSimpleConfirm.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/texts/BBCodeProcedure.h"
#include "ui/windows/MainUiConnector.h"

#include <algorithm>

namespace inn {

BINDABLE(UiWinPubMainQuestControllerLockedGroup, Component, OpenConditionLabel, LockedMessageLabel);
BINDABLE(UiWinPubMainQuestControllerOpenedGroup, Component, QuestSimpleExplain, QuestClearCondition,
         DetailViewButton, StartButton, CompleteButton, StageWay, StartNotiIcon, CompleteNotiIcon);
BINDABLE(UiWinPubMainQuestController, Component, QuestTitle, NotClearedArea, AllClearedArea, LockedGroup,
         OpenedGroup, OnDetailViewButtonClicked, OnStartButtonClicked, OnCompleteButtonClicked);

namespace {

MainQuestDataManager& Story() { return *Player().MainQuestDataManager; }

auto IdleHeroCount() {
    return std::ranges::count_if(Player().HeroManager->AllHiredHeroes, [](const auto& hero) {
        return hero->ActionType.IsActionType(HeroActionType::DoNothing);
    });
}

bool IsReached(const MainQuestSpec& quest) {
    switch (quest.RequestType) {
    case PubRequestType::Collecting:
    case PubRequestType::Acting:
    case PubRequestType::Playing:
    case PubRequestType::QuestItem:
        return MainQuestDataManager::CheckQuestCompleted(&quest, Story().CurrentProgress);
    default: return true;
    }
}

void BeginEmergency(const MainQuestSpec& quest) {
    MainUiConnector::Instance->WindowStack->CloseAllWindowStack();
    EmergencyRequestProcedure::Begin(quest, EmergencyRequestController::QuestType::MainQuest);
}

} // namespace

// --- The two groups

void UiWinPubMainQuestControllerLockedGroup::Show(const MainQuestSpec& spec) {
    Owner().SetActive(true);
    OpenConditionLabel->Text = RequestConditionStringMaker::GetOpenCondition(spec);
    LockedMessageLabel->Text = BBCodeProcedure::SetBBCode(BBCodeType::Yellow, ConstString.UI_MainQuestLocked);
}

void UiWinPubMainQuestControllerOpenedGroup::Init(const MainQuestSpec& quest) {
    spec = &quest;
    QuestSimpleExplain->Text = Specs().PubRequestTitleLang->FindByName(quest.UiNameID);
}

void UiWinPubMainQuestControllerOpenedGroup::Show(bool isReceived, bool isCompleted) {
    const bool isReady = isReceived && isCompleted;
    Owner().SetActive(true);
    ShowConditionLine(*QuestClearCondition, *spec, isReceived);
    DetailViewButton->SetActive(isReceived);
    StartButton->SetActive(!isReceived);
    StageWay->LeadFrom(isReceived && !isReady ? spec : nullptr);
    CompleteButton->SetActive(isReady);
    isReceived ? StartNotiIcon->Hide() : StartNotiIcon->Show();
    isReady ? CompleteNotiIcon->Show() : CompleteNotiIcon->Hide();
}

// --- The panel

void UiWinPubMainQuestController::Init(const MainQuestSpec* s) {
    spec = s;
    AllClearedArea->SetActive(!spec);
    NotClearedArea->SetActive(spec);
    if (!spec)
        return;
    QuestTitle->Text = Format(ConstString.UI_MainStoryNameFormat, spec->Id);
    if (!MainQuestDataManager::IsActivated(*spec)) {
        OpenedGroup->Hide();
        return LockedGroup->Show(*spec);
    }
    LockedGroup->Hide();
    OpenedGroup->Init(*spec);
    OpenedGroup->Show(Story().CurrentInstanceID != 0, CompleteIsAvailable());
}

bool UiWinPubMainQuestController::CompleteIsAvailable() const { return spec && IsReached(*spec); }

void UiWinPubMainQuestController::OnDetailViewButtonClicked() { UiWinPopUpPubCommisionDetail::Create(*spec); }

void UiWinPubMainQuestController::OnStartButtonClicked() {
    if (IdleHeroCount() < HeroCountRequirement) {
        UiWinSimpleNotification::CreateA1(ConstString.UI_ExplorationInsufficientFreeHero);
        return;
    }
    // The emergency begins also where the window has gone meanwhile.
    const auto started = [&quest = *spec, show = Bind(this, &UiWinPubMainQuestController::ShowAccepted)] {
        RefreshQuestPanel();
        show();
        if (quest.RequestType == PubRequestType::Playing && !IsReached(quest)) {
            SceneObjects().TimeScaler->Clear();
            BeginEmergency(quest);
        }
    };
    UiWinSimpleConfirm::CreateB1(ConstString.UI_MainQuestReceivePopupMsg,
                                 [&quest = *spec, started] { Story().StartQuest(quest, started); });
}

void UiWinPubMainQuestController::FakeStartForTutorial() {
    UiWinSimpleConfirm::CreateB1(ConstString.UI_MainQuestReceivePopupMsg, Bind(this, [this] {
                                     Story().FakeStartQuestForTutorial(*spec);
                                     ShowAccepted();
                                     if (spec->RequestType == PubRequestType::Playing)
                                         BeginEmergency(*spec);
                                 }));
}

void UiWinPubMainQuestController::OnCompleteButtonClicked() {
    const MainQuestSpec* const next = Specs().MainQuestSpecManager->FindQuestByIndex(spec->Id + 1);
    Story().CompleteQuest(*spec, [showNext = Bind(this, [this, next] { Init(next); })]() mutable {
        showNext();
        RefreshQuestPanel();
    });
}

} // namespace inn
