// What the rows of all shop pages share: a product's name and picture, and a package's contents and limit.
// Templates build on UI2/Window/CashShop/ProductRow.
#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Label.h"
#include "engine/ui/PictureWidget.h"
#include "ui/lists/BaseListItem.h"

#include <vector>

namespace inn {

struct CashShopSpec;

class ProductRow : public BaseListItem {
public:
    struct Data {
        const CashShopSpec* Spec = nullptr;
    };
    Data ConnectedData;

    Ref<Label> ItemNameLabel, CostLabel, PurchaseButtonLabel, PackageRepurchaseLabel;
    Ref<PictureWidget> ItemBackgroundTexture;
    Ref<Button> PurchaseButton;
    Ref<Object> PackageDescArea, PurchaseArea, CostArea, Fader;
    std::vector<Ref<Label>> PackageDescriptionList;

    void OnSetItemData(int index, ListEntry data) override;
    virtual void Init(const CashShopSpec& spec); // as for sale, and no package
    virtual void PurchaseButtonClicked() {}

protected:
    void ShowPackage(const CashShopSpec& spec);
    void WatchAvailability(const CashShopSpec& spec); // shows it anew where that has changed

private:
    bool isPackagePurchaseEnable = false;
};

} // namespace inn
