// One commission in the pub's list. Its buttons only ask: the commission changes with the server's answer,
// and the list is filled anew then.
#pragma once

#include "engine/ui/Label.h"
#include "ui/controls/QuestNotiIconControl.h"
#include "ui/lists/BaseListItem.h"

#include <functional>
#include <memory>

namespace inn {

struct PubRequest;
struct PubRequestSpec;
class StageWayButton;

// The goal of a request that is accepted, or else the word that it is not.
void ShowConditionLine(Label& label, const PubRequestSpec& spec, bool isAccepted);

class PubListItem : public BaseListItem {
public:
    struct Data {
        std::shared_ptr<PubRequest> Request;
        std::function<void()> Callback; // after it was accepted or collected
    };

    Ref<Label> CommissionTitle, ClientName, CommissionClearCondition;
    Ref<Label> OfferLabel; // the pay; before it is accepted, the goal too
    Ref<Object> CompleteMark, Fader;
    Ref<Object> DetailViewButton, ReceiveButton, CompleteButton;
    Ref<StageWayButton> StageWay;
    Ref<QuestNotiIconControl> CompleteNotiIcon;

    const PubRequest& Commission() const { return *shown.Request; }

    void OnSetItemData(int index, ListEntry data) override;
    void OnDetailViewButtonClicked();
    void OnReceiveButtonClicked();
    void OnCompleteButtonClicked();

private:
    void ShowCondition();

    Data shown;
};

} // namespace inn
