// The two windows in which a modification gets its piece and its workers. Each closes as it is confirmed.
#pragma once

#include "facilities/labor/windows/WorkerSelectionWindow.h"
#include "items/lists/ChoiceTab.h"

namespace inn {

class UiWinPopUpEquipDetailItemInfo;
struct ItemGenModifySpec;

// Among those that have an option, and that nobody wears.
class UiWinModifyItemTargetItemSelection : public EquipChoiceWindow {
public:
    static Ref<UiWinModifyItemTargetItemSelection> Create();

    Ref<Label> TitleLabel;
    Ref<UiWinPopUpEquipDetailItemInfo> SelectedItemInfo;
    Event<const ItemPtr&> OnConfirm;

private:
    bool IsListed(const ItemInstance& item) const override;
    void ShowChosen(const ItemPtr& item) override;
    void ShowNothingChosen() override;
    void OnConfirmed() override;
};

class UiWinModifyItemTargetHeroSelection : public WorkerSelectionWindow {
public:
    static Ref<UiWinModifyItemTargetHeroSelection> Create(const ItemGenModifySpec& spec);
    static WorkEstimate GetProductionInfo(const WorkerList& members, const ItemGenModifySpec& spec);

    Ref<Label> RequiredProductionPowerLabel;
    Event<const WorkerList&> OnConfirm; // perhaps with nobody

private:
    WorkTerms Terms() const override;
    void ProcessWork() override;
    bool IsReady() const override { return !SelectedHeroes().IsEmpty(); } // paid later

    const ItemGenModifySpec* modifySpec = nullptr;
};

} // namespace inn
