// A page of a shop lists the products of one window and tab of the table, as its template names them.
#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/PictureWidget.h"
#include "ui/lists/AdvenceListContent.h"
#include "wire/types/Shops.h"

namespace inn {

struct CashShopSpec;

class ShopPage : public Component {
public:
    ShopWindowType WindowType{};
    int Tab = 0;
    Ref<AdvenceListContent> ProductList;

    virtual void Refresh() { CreateProductList(*ProductList); } // its tab was chosen

protected:
    void CreateProductList(AdvenceListContent& list) const;
    virtual bool IsListed(const CashShopSpec& spec) const;
};

// Its list is made once, without what only events sell.
class UiWinCashShopGemChargeShopPage : public ShopPage {
public:
    void Refresh() override;

private:
    bool IsListed(const CashShopSpec& spec) const override;
};

// While an event runs, the same products stand below its banner.
class UiWinCashShopGachaShopPage : public ShopPage {
public:
    Ref<Object> NormalArea, EventArea;
    Ref<AdvenceListContent> ProductListWithEvent;
    Ref<PictureWidget> EventBackground;
    Ref<Label> EventLabel;

    void Refresh() override;
};

class SummonPointBanner : public Component {
public:
    Ref<Label> TitleLabel, SummonPointLabel, DescLabel;

    void Refresh();
    void OnCreate() override;
};

// For every level of the account.
class UiWinJewelShopSummonPointShopPage : public ShopPage {
public:
    Ref<inn::SummonPointBanner> SummonPointBanner;

    void Refresh() override;
    void RefreshSummonPointValue() { SummonPointBanner->Refresh(); }

private:
    bool IsListed(const CashShopSpec&) const override { return true; }
};

} // namespace inn
