// What a delivery has contained. They change nothing of the account.
#pragma once

#include "engine/records/List.h"
#include "engine/ui/Sprite.h"
#include "items/Items.h"
#include "ui/dialogs/UiDialog.h"
#include "wire/Records.h"
#include "wire/types/Shops.h"

#include <memory>

namespace inn {

class HeroData;
class StandardIconDefaultHolder;
class StandardIconDefaultHolders;

// Each kind of package has a template of its own, which shows the parts that it needs. A missing hero or item
// leaves an empty slot.
class UIWinPackageGoodsGained : public UiDialog {
public:
    using Window = Ref<UIWinPackageGoodsGained>;

    Ref<Sprite> MoneySprite, SecondMoneySprite;
    Ref<Label> MoneyCountLabel, MoneyMessageLabel, SecondMoneyCountLabel, SecondMoneyMessageLabel;
    Ref<StandardIconDefaultHolder> HeroIconHolder, ItemIconHolder;
    Ref<StandardIconDefaultHolders> ItemIconHolders;

    void Init(int count, CostType costType, const ItemPtr& item1, const ItemPtr& item2);
    void Init(int gemCount, int goldCount);

    // --- Not used by the game yet
    static Window CreateMonthlyPackage(int gemCount, const std::shared_ptr<HeroData>& hero,
                                       const ItemPtr& item);
    static Window CreateTranscendPackage(int goldCount, const List<ItemPtr>& items);
    static Window CreateCatalystPackage(int goldCount, const ItemPtr& item); // throws without the item
    static Window CreateClearTicketPackage(int gemCount, int staminaUnit, int staminaCount,
                                           const ItemPtr& item);
    static Window CreateMonthlyPackage_QOB(int gemCount, const std::shared_ptr<HeroData>& hero,
                                           const List<ItemInfo>& items);
    static Window CreateStaminaPackage_ForQOB(int gemCount, int staminaCount);

private:
    static Window Open(std::string_view layout);
    void ShowMoney(CostType type, int count);
    void ShowRow(const ItemList& items); // in the middle
};

// One hero or one stack, by its name.
class UIWinPopUpLuckyShopGoodsGained : public UiDialog {
public:
    static Ref<UIWinPopUpLuckyShopGoodsGained> Create(const std::shared_ptr<HeroData>& hero);
    static Ref<UIWinPopUpLuckyShopGoodsGained> Create(const ItemPtr& item);

    Ref<StandardIconDefaultHolder> RewardIconHolder;

private:
    static Ref<UIWinPopUpLuckyShopGoodsGained> Open(std::string_view subtitle, const auto& reward);
};

} // namespace inn
