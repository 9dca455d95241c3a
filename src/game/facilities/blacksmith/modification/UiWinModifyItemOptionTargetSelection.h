// Sets a modification up for one free workbench: the piece, the options that stay, then the workers.
#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "facilities/labor/TimedWork.h"
#include "items/Items.h"
#include "ui/windows/UiWindow.h"

#include <functional>

namespace inn {

class CheckCost;
class ReadyMarkTweener;
class StandardIconDefaultHolders;
class UiRequiredMaterialsHolder;
class UiWinModifyItemOptionFixControl;
struct ItemGenModifySpec;
struct WorkEstimate;

class UiWinModifyItemOptionTargetSelection : public UiWindow {
public:
    // It closes once the work has begun, which the callback hears of.
    static Ref<UiWinModifyItemOptionTargetSelection> Create(int workbenchIndex,
                                                            std::function<void()> onBegun);

    Ref<Label> TitleLabel;
    Ref<UiWinModifyItemOptionFixControl> ItemOptionControl;
    Ref<Object> EmptyItemInfoGroup, EmptyHeroInfoGroup;
    Ref<UiRequiredMaterialsHolder> Materials;
    Ref<Sprite> SelectHeroButtonSprite;
    Ref<StandardIconDefaultHolders> HeroIcons;
    Ref<Label> ProductionPowerLabel, DurationLabel;
    Ref<CheckCost> GoldCost; // with that of the fixed options
    Ref<ReadyMarkTweener> ReadyToWorkMark;

    void OnSelectEquipmentButtonClicked();
    void OnSelectHeroButtonClicked();
    void ConditionCheckSuccessHandler();
    void OnOpenEvent(bool isByRefresh) override;

private:
    void OnTargetEquipmentSelected(const ItemPtr& item);
    void ForgetEquipment();
    void OnHeroSelected(const WorkerList& heroes);
    WorkEstimate Estimate() const;
    void ShowTerms();
    void ProcessWork();

    const ItemGenModifySpec* modifySpec = nullptr; // of the chosen piece
    WorkerList selectedHeros = Empty;
    int workbenchIndex = 0;
    std::function<void()> onBegun;
};

} // namespace inn
