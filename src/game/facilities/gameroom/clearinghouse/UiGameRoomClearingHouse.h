// The page of the game room where medals buy draws: seven fixed products, and the one of the day.
#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/PictureWidget.h"
#include "ui/lists/BaseListItem.h"

namespace inn {

class AdvenceListContent;
struct ArcadeShopDataSpec;

class UiGameRoomClearingHouse : public Component {
public:
    Ref<AdvenceListContent> ProductList;

    void CreateProductList();
};

class UiGameRoomClearingHouseItem : public BaseListItem {
public:
    struct Data {
        const ArcadeShopDataSpec* Spec = nullptr;
    };

    Ref<Label> TitleLabel, SubTitleLabel, DailyCntLabel, CostLabel;
    Ref<PictureWidget> ItemIcon;

    void OnSetItemData(int index, ListEntry data) override;
    void PurchaseButtonClicked();

private:
    void Init();

    const ArcadeShopDataSpec* spec = nullptr;
};

} // namespace inn
