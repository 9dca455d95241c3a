/*
 * Fills the quest list with one row for the main quest and one for each purchased commission.
 * QuestInfo builds the row data, and each row works out from its own data what to show. A row
 * without a request stands for the main quest and reads its state from MainQuestDataManager. Both
 * kinds share ShowRunning and differ there only in their colours.
 */
#include "quests/main/windows/QuestInfo.h"

#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/texts/ConstString.h"
#include "data/texts/LangSpecManager.h"
#include "engine/core/Bindable.h"
#include "facilities/pub/PubRequestDataManager.h"
#include "facilities/pub/RequestConditionStringMaker.h"
#include "quests/main/MainQuestDataManager.h"
#include "quests/main/windows/StageWayButton.h"
#include "shell/menu/MenuItemAction.h"

namespace inn {

BINDABLE(QuestInfo, Component, ListContent);
BINDABLE(QuestListItem, BaseListItem, QuestTitle, PointLabel, QuestCondition, NewLabel, NewQuestLabel,
         NotifyMessage, StageWay, OnItemClicked);

namespace {

constexpr Colour lime{145 / 255.0f, 1, 0, 1}, green{0, 1, 0, 1}, yellow{1, 1, 0, 1};

} // namespace

void QuestInfo::Init() {
    List<QuestListItem::QuestListData> rows = Empty;
    // The empty entry is the main quest's row. It goes in first and without a condition, so the
    // list has at least one row.
    rows.Add({});
    for (const auto& commission : Player().PubRequestDataManager->CurrentCommissionList)
        if (commission->IsPurchased)
            rows.Add({commission});
    ListContent->SetData(rows, false);
}

void QuestListItem::Init(const QuestListData& data) {
    // The ways to fill a row each write only some of the labels, so text from an earlier fill
    // would stay if it were not cleared here.
    for (const Ref<Label>& label :
         {QuestTitle, PointLabel, QuestCondition, NewLabel, NewQuestLabel, NotifyMessage})
        label->Text.clear();
    // Takes the button away until ShowRunning finds an open goal that leads to a stage.
    StageWay->LeadFrom(nullptr);
    if (data.Request)
        ShowRunning(*data.Request->Spec, data.Request->CurrentProgress, lime, lime);
    else
        ShowMainQuest();
}

void QuestListItem::ShowMainQuest() {
    const MainQuestDataManager& story = *Player().MainQuestDataManager;
    const MainQuestSpec* const quest = story.CurrentQuestSpec();
    // The order matters: the null test guards the dereferences below, and a running quest must be
    // caught before it could be offered as new.
    if (!quest) {
        NotifyMessage->Text = ConstString.UI_MainQuestAllClearedTitle;
    } else if (story.RunningQuestSpec()) {
        ShowRunning(*quest, story.CurrentProgress, yellow, green);
    } else if (MainQuestDataManager::IsActivated(*quest)) {
        NewQuestLabel->Text = ConstString.UI_MainQuestAvailable;
        NewLabel->Text = ConstString.UI_PubRequest_New;
    } else {
        NotifyMessage->Text = RequestConditionStringMaker::GetOpenCondition(*quest);
    }
}

void QuestListItem::ShowRunning(const PubRequestSpec& spec, int progress, Colour colour, Colour reachedMark) {
    // A reached goal shows a tick of size 20, an open one a dot of size 10. For the main quest the
    // tick is green while the title stays yellow; a commission is lime in both.
    const bool isReached = MainQuestDataManager::CheckQuestCompleted(&spec, progress);
    PointLabel->Text = isReached ? "✓" : "●";
    PointLabel->FontSize = isReached ? 20 : 10;
    PointLabel->Tint = isReached ? reachedMark : colour;
    QuestTitle->Text = Specs().PubRequestTitleLang->FindByName(spec.UiNameID);
    QuestTitle->Tint = colour;
    QuestCondition->Text = RequestConditionStringMaker::GetClearCondition(spec, false);
    // A reached goal passes null, which hides the button, as there is no stage left to win.
    StageWay->LeadFrom(isReached ? nullptr : &spec);
}

void QuestListItem::OnItemClicked() { OpenFromMenu(MenuItemActionType::Pub); }

} // namespace inn
