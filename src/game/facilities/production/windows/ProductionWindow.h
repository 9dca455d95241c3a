// The window of the restaurant and of the alchemy room: the recipes with the details of the selected one, and
// the works that run.
#pragma once

#include "engine/ui/Button.h"
#include "facilities/labor/windows/WorkRow.h"
#include "facilities/production/ProductionDataManager.h"
#include "ui/windows/RoomWindows.h"
#include "ui/windows/UiWindow.h"

namespace inn {

class AdvenceListContent;
class CheckCost;
class LayerTabController;
class RecipeGrid;
class UiRequiredMaterialsHolder;

class ProductionWindow : public UiWindow {
public:
    static Ref<ProductionWindow> Create(const ProductionRoom& room);

    Ref<Label> MainTitleLabel, StatusLabel;
    Ref<LayerTabController> LayTabController;

    // --- The recipes
    Ref<RecipeGrid> AvailableList;
    Ref<Object> NotificationGroup, InfoGroup; // without a selection, and with one
    Ref<StandardIconDefaultHolder> ItemHolder;
    Ref<Label> EventNameLabel, ItemNameLabel, UseLabel, ProductionPowerLabel;
    Ref<CheckCost> NecessaryGold;
    Ref<UiRequiredMaterialsHolder> NecessaryMaterials;
    Ref<Button> StartButton;

    // --- The works
    Ref<AdvenceListContent> WorkingList;
    Ref<Object> NoWorkingListLabel;

    const ProductionRoom& Room() const { return *room; }
    void RefreshTab();
    void MoveToWorkingList();
    void OnStartButtonClicked();
    void OnMoreInfoButtonClicked();

    void Refresh() override;

private:
    enum Tab { Available, Working };

    void Init();
    void ShowSelection();
    void ShowWorks();

    const ProductionRoom* room = nullptr;
    TabBadges badges;
};

struct UiWinRestaurant {
    static Ref<ProductionWindow> Create();
};
struct UiWinAlchemyRoom {
    static Ref<ProductionWindow> Create();
};

class ProductionWorkRow : public WorkRow {
public:
    struct Data {
        Ref<ProductionWindow> Window;
        ProductionDataManager::Work Labor;
    };

    void OnSetItemData(int index, ListEntry data) override;
    void OnInstantCompleteButtonClicked() override;
    void OnCancelButtonClicked() override;
    void OnCompleteButtonClicked() override;

private:
    Data shown;
};

} // namespace inn
