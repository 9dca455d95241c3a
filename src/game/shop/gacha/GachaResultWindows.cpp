/*
 * Turns the outcome of a draw into cards and shows them in a reveal window after the book has
 * played. Each Present copies its arguments into a callback for the presentation manager, which
 * runs Create when the book is done. Create then builds the cards with CardsOf, settles the place
 * of the last card and adds the offer from OfferAgain. Products travel through all of this as
 * plain pointers, so a spec must outlive both the book and the window.
 */
#include "shop/gacha/GachaResultWindows.h"

#include "app/GlobalObjectHolder.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/items/ItemInstance.h"
#include "data/shop/CashShopSpecs.h"
#include "data/shop/SmallShopSpecs.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "heroes/HeroData.h"
#include "heroes/screens/HeroTexts.h"
#include "items/ItemTexts.h"
#include "shop/cashshop/Buying.h"
#include "shop/cashshop/CashShopDataManager.h"
#include "shop/gacha/GachaPresentationManager.h"
#include "shop/infinite/UiWinInfiniteShop.h"
#include "ui/icons/StandardIconHandler.h"

namespace inn {

BINDABLE(UiWinPopUpCashShopHeroGachaResult, CardRevealWindow);
BINDABLE(UiWinPopUpCashShopEquipGachaResult, CardRevealWindow);
BINDABLE(UiWinPopUpInfiniteShopGachaResult, CardRevealWindow);

namespace {

using Cards = std::vector<CardRevealWindow::Card>;

// Stars are the number of the grade plus one, so a grade of 0 shows one star and a grade of 4
// shows five. The test for "Honor" minds upper and lower case and matches it anywhere in the
// unique name. Fill holds a shared_ptr, which keeps the hero alive for as long as the card may
// draw it.
Cards CardsOf(const UiWinPopUpCashShopHeroGachaResult::Heroes& heroes) {
    Cards cards;
    for (const std::shared_ptr<HeroData>& hero : heroes)
        cards.push_back(
            {.Name = HeroTexts::Name(*hero->HeroSpec),
             .Stars = static_cast<int>(hero->HeroSpec->Grade) + 1,
             .IsHonor = std::string_view(hero->HeroSpec->UniqueName).find("Honor") != std::string_view::npos,
             .Fill = [hero](StandardIconHandler& icon) { icon.UpdateFrom(hero, false); }});
    return cards;
}

// Rarity counts from 0 as the grade of heroes does, hence the plus one. IsHonor is not set for
// items and keeps its default.
Cards CardsOf(const ItemList& items, bool removeCountLabel) {
    Cards cards;
    for (const ItemPtr& item : items)
        cards.push_back(
            {.Name = ItemTexts::Name(*item),
             .Stars = static_cast<int>(item->ItemRarity()) + 1,
             .Fill = [=](StandardIconHandler& icon) { icon.UpdateFrom(item, removeCountLabel); }});
    return cards;
}

// An empty offer stands for nothing to buy again. Otherwise the button goes through ConfirmBuying,
// so a repeated purchase takes the same road as a first one.
CardRevealWindow::Offer OfferAgain(const CashShopSpec* product) {
    if (!product || product->PriceType == CostType::Ads) // the next advert is some time off
        return {};
    return {[product] { CashShopConfirmBuyingProcedure::ConfirmBuying(*product); }, product->PriceType,
            UICashShopUtils::ShownPrice(*product)};
}

CardRevealWindow::Offer OfferAgain(const InfiniteShopSpec* product) {
    if (!product)
        return {};
    return {[product] { InfiniteShopConfirmBuyingProcedure::ConfirmBuying(*product); },
            CostType::InfiniteCoin, product->Price};
}

void AfterTheBook(GachaPresentationManager::OnCompleted showResult) {
    SceneObjects().GachaPresentationManager->StartOpenBook(std::move(showResult));
}

} // namespace

void UiWinPopUpCashShopHeroGachaResult::Present(Heroes heroes, const CashShopSpec* productSpec) {
    // Captures by value, because Present has returned by the time the book ends.
    AfterTheBook([=] { Create(heroes, productSpec); });
}

Ref<UiWinPopUpCashShopHeroGachaResult>
UiWinPopUpCashShopHeroGachaResult::Create(const Heroes& heroes, const CashShopSpec* productSpec) {
    const auto window =
        Push<UiWinPopUpCashShopHeroGachaResult>("UI2/Window/CashShop/WinPopUpCashShopHeroGachaResult");
    // The bonus place is fixed for heroes, whatever the product's BonusType says; the equipment
    // window reads it from the product.
    window->Reveal(CardsOf(heroes), LastCard::IsBonus, OfferAgain(productSpec));
    return window;
}

void UiWinPopUpCashShopEquipGachaResult::Present(ItemList items, const CashShopSpec* productSpec) {
    AfterTheBook([=] { Create(items, productSpec); });
}

Ref<UiWinPopUpCashShopEquipGachaResult>
UiWinPopUpCashShopEquipGachaResult::Create(const ItemList& items, const CashShopSpec* productSpec) {
    const auto window =
        Push<UiWinPopUpCashShopEquipGachaResult>("UI2/Window/CashShop/WinPopUpCashShopEquipGachaResult");
    // The first item alone decides the title. The test for an empty list must come first, as
    // items[0] does not exist then; such a list gets the title for equipment.
    const bool isEquipment = items.empty() || ItemGenSpecManager::IsEquipment(items[0]->BaseSpec());
    window->TitleLabel->Text =
        isEquipment ? ConstString.UI_Gacha_NewEquipments : ConstString.UI_Gacha_NewItem;
    // Without a product there is no bonus to set apart, and the last card stays in the grid with
    // the others.
    const bool hasBonus = productSpec && productSpec->BonusType != CashShopBonusType::None;
    window->Reveal(CardsOf(items, true), hasBonus ? LastCard::IsBonus : LastCard::InGrid,
                   OfferAgain(productSpec));
    return window;
}

void UiWinPopUpInfiniteShopGachaResult::Present(ItemList items, const InfiniteShopSpec* productSpec) {
    AfterTheBook([=] { Create(items, productSpec); });
}

Ref<UiWinPopUpInfiniteShopGachaResult>
UiWinPopUpInfiniteShopGachaResult::Create(const ItemList& items, const InfiniteShopSpec* productSpec) {
    const auto window =
        Push<UiWinPopUpInfiniteShopGachaResult>("UI2/Window/InfiniteShop/WinPopUpInfiniteShopGachaResult");
    window->Reveal(CardsOf(items, false), LastCard::InGrid, OfferAgain(productSpec));
    return window;
}

} // namespace inn
