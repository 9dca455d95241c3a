// The infinite dungeon's shop: mimic boxes for infinite coins, which the top bar shows while it is open.
#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/PictureWidget.h"
#include "ui/lists/BaseListItem.h"
#include "ui/windows/UiWindow.h"

namespace inn {

class AdvenceListContent;
class StarRange;
struct InfiniteShopSpec;

class UiWinInfiniteShop : public UiWindow {
public:
    static Ref<UiWinInfiniteShop> Create();

    Ref<AdvenceListContent> ProductList;

    void OnClosedEvent() override;
};

class UiInfiniteShopItem : public BaseListItem {
public:
    struct Data {
        const InfiniteShopSpec* Spec = nullptr;
    };

    Ref<Label> NameLabel, DescLabel, CostLabel;
    Ref<PictureWidget> ItemBackgroundTexture;
    Ref<StarRange> Stars;

    void OnSetItemData(int index, ListEntry data) override;
    void PurchaseButtonClicked();

private:
    const InfiniteShopSpec* spec = nullptr;
};

struct InfiniteShopConfirmBuyingProcedure {
    static void ConfirmBuying(const InfiniteShopSpec& spec);
};

} // namespace inn
