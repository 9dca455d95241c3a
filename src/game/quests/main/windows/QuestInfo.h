// The small list that slides in over the inn: where the story stands, then the commissions that were
// accepted. A tap on any of them opens the pub. RefreshQuestPanel (quests/QuestStanding.h) keeps it up to
// date.
#pragma once

#include "engine/ui/Label.h"
#include "ui/lists/AdvenceListContent.h"
#include "ui/lists/BaseListItem.h"

#include <memory>

namespace inn {

class StageWayButton;
struct PubRequest;
struct PubRequestSpec;

class QuestListItem : public BaseListItem {
public:
    struct QuestListData {
        std::shared_ptr<PubRequest> Request; // none for the main quest
    };

    Ref<Label> QuestTitle, PointLabel, QuestCondition; // of what runs
    Ref<Label> NewLabel, NewQuestLabel;                // of a main quest on offer
    Ref<Label> NotifyMessage;                          // why none is
    Ref<StageWayButton> StageWay;

    void Init(const QuestListData& data);
    void OnSetItemData(int, ListEntry data) override { Init(data.As<QuestListData>()); }
    void OnItemClicked();

private:
    void ShowMainQuest();
    void ShowRunning(const PubRequestSpec& spec, int progress, Colour colour, Colour reachedMark);
};

class QuestInfo : public Component {
public:
    Ref<AdvenceListContent> ListContent;

    void Init();
};

} // namespace inn
