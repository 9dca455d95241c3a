// The blacksmith's tab that lists the workbenches: free, busy, or with a piece to collect.
#pragma once

#include "facilities/labor/windows/WorkRow.h"

namespace inn {

class AdvenceListContent;
struct BlacksmithLabor;

std::string WorkbenchTitle(int workbenchIndex);

class UiWinItemModifyOption : public Component {
public:
    Ref<AdvenceListContent> ListContent;

    void Init() { UpdateList(); }
    void UpdateList();
    void ClearList();
};

class ItemModifyListItem : public WorkRow {
public:
    struct Data {
        int WorkbenchIndex = 0;
        std::function<void()> Changed; // the bench has been taken or freed
    };

    void OnSetItemData(int index, ListEntry data) override;
    void OnStartButtonClicked() override;
    void OnInstantCompleteButtonClicked() override;
    void OnCancelButtonClicked() override;
    void OnCompleteButtonClicked() override { Completion()(0); }

private:
    std::function<void(int gems)> Completion() const; // of this work, whatever the row shows by then

    Data bench;
    std::shared_ptr<BlacksmithLabor> currWork;
};

} // namespace inn
