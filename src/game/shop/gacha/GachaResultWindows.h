// The results of draws. What they show is the player's already. Present plays the book first:
//
//     UiWinPopUpCashShopHeroGachaResult::Present({hero});
//
// With a product they offer to buy it again.
#pragma once

#include "items/Items.h"
#include "shop/gacha/CardRevealWindow.h"

#include <memory>
#include <vector>

namespace inn {

class HeroData;
struct CashShopSpec;
struct InfiniteShopSpec;

// The last of several is the bonus.
class UiWinPopUpCashShopHeroGachaResult : public CardRevealWindow {
public:
    using Heroes = std::vector<std::shared_ptr<HeroData>>;
    static void Present(Heroes heroes, const CashShopSpec* productSpec = nullptr);
    static Ref<UiWinPopUpCashShopHeroGachaResult> Create(const Heroes& heroes,
                                                         const CashShopSpec* productSpec);

    bool TutorialEventDone() const { return AreButtonsShown(); }
};

// Items of any kind. The last of several is the bonus where the product has one.
class UiWinPopUpCashShopEquipGachaResult : public CardRevealWindow {
public:
    static void Present(ItemList items, const CashShopSpec* productSpec = nullptr);
    static Ref<UiWinPopUpCashShopEquipGachaResult> Create(const ItemList& items,
                                                          const CashShopSpec* productSpec);
};

class UiWinPopUpInfiniteShopGachaResult : public CardRevealWindow {
public:
    static void Present(ItemList items, const InfiniteShopSpec* productSpec);
    static Ref<UiWinPopUpInfiniteShopGachaResult> Create(const ItemList& items,
                                                         const InfiniteShopSpec* productSpec);
};

} // namespace inn
