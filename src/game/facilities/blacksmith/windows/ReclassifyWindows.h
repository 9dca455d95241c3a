// A catalyst draws the quality of a piece of equipment anew. The blacksmith's tab chooses the piece; the
// window of catalysts, which the hero screens open too, does the rest.
#pragma once

#include "items/lists/ChoiceTab.h"

namespace inn {

class CatalystPerformanceDescriptionItem;

class UiWinItemReclassify : public EquipChoiceTab {
public:
    Ref<StandardIconDefaultHolder> ResultIcon;
    Ref<Label> ItemNameLabel;

    void Refresh() { Initialize(false); }

private:
    bool IsListed(const ItemInstance& item) const override;
    void ShowChosen(const ItemPtr& item) override;
    void OnConfirmed() override;
};

// It stays open after a success, for another try.
class UiWinPopUpSelectCatalyst : public MiscChoiceWindow {
public:
    // None for a piece that is being modified. The callback hears of each success, after its show.
    static Ref<UiWinPopUpSelectCatalyst> Create(const ItemPtr& item, std::function<void()> callback);

    Ref<StandardIconDefaultHolder> TargetItemIcon;
    Ref<Label> CatalystNameLabel;
    std::vector<Ref<CatalystPerformanceDescriptionItem>> CatalystPerformanceDescriptions; // the best first

private:
    bool IsListed(const ItemInstance& item) const override;
    void ShowChosen(const ItemPtr& catalyst) override;
    void ShowNothingChosen() override;
    const Text& NothingChosenNotice() const override;
    void OnConfirmed() override;
    void CatalystDone();

    std::int64_t itemId = 0; // each success replaces its ItemInstance
    std::function<void()> callback;
};

} // namespace inn
