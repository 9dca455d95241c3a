// A product of any page but the summon points'. What changes with time is shown anew once a second.
#pragma once

#include "engine/ui/Sprite.h"
#include "foundation/time/UTCDateTime.h"
#include "shop/cashshop/windows/ProductRow.h"

namespace inn {

class QuestNotiIconControl;
class StarRange;
class UICashShopItemSubscriptionArea;

class UICashShopItem : public ProductRow {
public:
    Ref<Object> ProductDescArea, AdsArea;
    Ref<Label> BonusLabel, DescLabel, AdsCountLabel;
    Ref<Sprite> CostSprite;
    Ref<PictureWidget> EventTexture;
    Ref<Button> AdsButton;
    Ref<StarRange> GachaStarDesc, GachaBonusStarDesc;
    Ref<Label> GachaDescLabel;
    Ref<UICashShopItemSubscriptionArea> SubscriptionArea;
    Ref<QuestNotiIconControl> MainQuestNotiIcon;

    void Init(const CashShopSpec& spec) override;
    void PurchaseButtonClicked() override;
    void OnButtonClicked_WatchingAds();
    void OnUpdate() override;

private:
    void ShowPrice(const CashShopSpec& spec);
    void ShowAsFree(); // until the next ShowPrice
    void ShowMoney(const CashShopSpec& spec);
    void ShowDraw(const CashShopSpec& spec);
    void ShowEventTexture(bool isShown);
    void SetMainQuestNotiIcon(const CashShopSpec& spec);
    void ShowTimes(const CashShopSpec& spec);
    void SetCanFreePurchaseText(const CashShopSpec& spec);
    void UpdateAdsInfoArea(const CashShopSpec& spec);

    UTCDateTime lastRefresh;
};

// A subscription that the player holds, and the button for its daily goods. Its row keeps it up to date.
class UICashShopItemSubscriptionArea : public Component {
public:
    Ref<Object> Contents;
    Ref<Label> RemainDaysLabel, RemainCountLabel, ReceiveButtonLabel;
    Ref<Button> ReceiveButton;

    void Init(const CashShopSpec& spec); // hidden for any other product
    bool IsShown() const { return Contents->IsSelfActive(); }
    void OnButtonClicked_DailyReceive();

private:
    int productIndex = 0;
};

} // namespace inn
