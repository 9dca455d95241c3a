/*
 * Builds the windows that show what a package or a lucky shop reward contained. Each package
 * function pushes a template chosen by name, shows it, fills its amounts and icon slots through
 * the small helpers at the top, and returns the window to the caller. The two Init overloads fill
 * a window that is already there. Fields that a function does not set keep what the template gives
 * them, so template and function must fit each other.
 */
#include "shop/GoodsGainedWindows.h"

#include "app/account/Currencies.h"
#include "data/SpecManagers.h"
#include "data/items/ItemInstance.h"
#include "data/texts/ConstString.h"
#include "data/texts/LangSpecManager.h"
#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"
#include "heroes/HeroData.h"
#include "ui/icons/StandardIconHolders.h"

#include <stdexcept>

namespace inn {

BINDABLE(UIWinPackageGoodsGained, UiDialog, MoneySprite, SecondMoneySprite, MoneyCountLabel,
         MoneyMessageLabel, SecondMoneyCountLabel, SecondMoneyMessageLabel, HeroIconHolder, ItemIconHolder,
         ItemIconHolders);
BINDABLE(UIWinPopUpLuckyShopGoodsGained, UiDialog, RewardIconHolder);

namespace {

using Goods = UIWinPackageGoodsGained;

// Whole numbers with grouped thousands, so that 12500 reads like 12,500.
std::string Amount(int count) { return Format("{0:n0}", count); }

// Serves heroes and items alike, as long as the pointer tests false when empty. The slot is then
// cleared, so that no icon of the template remains.
void ShowIn(StandardIconDefaultHolder& holder, const auto& heroOrItem) {
    if (heroOrItem)
        holder.Icon().UpdateFrom(heroOrItem);
    else
        holder.Icon().ClearAndShowBaseBackgroundImage();
}

} // namespace

// --- Packages

Goods::Window Goods::Open(std::string_view layout) {
    // The layout is only the last part of the path: WinPackageGoodsGained becomes
    // UI2/Window/PopUp/WinPackageGoodsGained.
    const auto window = Push<Goods>(Format("UI2/Window/PopUp/{0}", layout));
    window->Show();
    return window;
}

void Goods::ShowMoney(CostType type, int count) {
    MoneySprite->Name = CurrencyOf(type).Icon;
    MoneyCountLabel->Text = Amount(count);
}

// Fills icons from the left and centres them by moving the row. With five icons and three items,
// two are hidden and the row moves 2 × 65 = 130 to the right. The move adds to the present
// position, so a second call on the same window would shift it further.
void Goods::ShowRow(const ItemList& items) {
    constexpr float halfAnIcon = 65;
    Object& row = ItemIconHolders->Owner();
    for (std::size_t place = 0; const Ref<StandardIconHandler>& icon : ItemIconHolders->Icons()) {
        // The icons set the limit. Items beyond their number are not shown.
        if (place < items.size()) {
            icon->UpdateFrom(items[place++]);
        } else {
            icon->HideAllContentsToMakeInvisibleIcon();
            row.SetLocalPosition(row.LocalPosition() + Vec3(halfAnIcon, 0, 0));
        }
    }
}

Goods::Window Goods::CreateMonthlyPackage(int gemCount, const std::shared_ptr<HeroData>& hero,
                                          const ItemPtr& item) {
    const Window window = Open("WinPackageGoodsGained");
    window->ShowMoney(CostType::Gem, gemCount);
    ShowIn(*window->HeroIconHolder, hero);
    ShowIn(*window->ItemIconHolder, item);
    return window;
}

Goods::Window Goods::CreateTranscendPackage(int goldCount, const List<ItemPtr>& items) {
    const Window window = Open("WinTranscendPackageGoodsGained");
    window->ShowMoney(CostType::Gold, goldCount);
    ItemPtr equipment;
    ItemList others;
    for (const ItemPtr& item : items) {
        // The first piece of equipment takes the hero's slot and everything that is not equipment
        // goes to the row. Sword, potion and scroll give the sword on its own and two icons in the
        // row.
        if (item->BaseSpec().ItemCategory != ItemCategory::Equipment)
            others.push_back(item);
        else if (!equipment)
            equipment = item;
    }
    ShowIn(*window->HeroIconHolder, equipment);
    // Without equipment the slot goes away altogether, where ShowIn alone would leave its
    // background.
    window->HeroIconHolder->Owner().SetActive(equipment != nullptr);
    window->ShowRow(others);
    // Depends on the list given and not on what reached the row. With equipment alone the row
    // stays active, though ShowRow has hidden its icons.
    window->ItemIconHolders->Owner().SetActive(!items.IsMissing());
    return window;
}

Goods::Window Goods::CreateCatalystPackage(int goldCount, const ItemPtr& item) {
    // Checked before Open, so that a failure leaves no half-filled window on the stack.
    if (!item)
        throw std::logic_error("A catalyst package is shown without its catalyst.");
    const Window window = Open("WinCatalystPackageGoodsGained");
    window->ShowMoney(CostType::Gold, goldCount);
    ShowIn(*window->ItemIconHolder, item);
    return window;
}

Goods::Window Goods::CreateClearTicketPackage(int gemCount, int staminaUnit, int staminaCount,
                                              const ItemPtr& item) {
    const Window window = Open(gemCount != 0 ? "WinClearTicketPackageGoodsGained"
                                             : "WinClearTicketPackageGoodsGainedWithoutGem");
    // Also guards the division. A unit of 60 and a count of 180 read as 60 ×3, and a remainder is
    // dropped, so 200 gives the same.
    if (staminaUnit > 0) {
        window->MoneyCountLabel->Text = Format("{0:n0} ×{1}", staminaUnit, staminaCount / staminaUnit);
        window->SecondMoneyCountLabel->Text = Amount(gemCount);
    }
    ShowIn(*window->ItemIconHolder, item);
    return window;
}

Goods::Window Goods::CreateMonthlyPackage_QOB(int gemCount, const std::shared_ptr<HeroData>& hero,
                                              const List<ItemInfo>& items) {
    // Shares the template of the transcend package. The slot that holds equipment there shows the
    // hero here.
    const Window window = Open("WinTranscendPackageGoodsGained");
    window->ShowMoney(CostType::Gem, gemCount);
    ShowIn(*window->HeroIconHolder, hero);
    ItemList unpacked;
    for (const ItemInfo& item : items)
        unpacked.push_back(ItemInstance::Unpack(item));
    window->ShowRow(unpacked);
    return window;
}

Goods::Window Goods::CreateStaminaPackage_ForQOB(int gemCount, int staminaCount) {
    const Window window = Open("WinPackageMultipleMoneyGained");
    window->ShowMoney(CostType::Gem, gemCount);
    // ShowMoney fills only the first amount, so the second is set by hand.
    window->SecondMoneySprite->Name = CurrencyOf(CostType::Stamina).Icon;
    window->SecondMoneyCountLabel->Text = Amount(staminaCount);
    return window;
}

// The first item goes into the hero's slot, so this suits a template that shows two items and no
// hero.
void Goods::Init(int count, CostType costType, const ItemPtr& item1, const ItemPtr& item2) {
    ShowMoney(costType, count);
    ShowIn(*HeroIconHolder, item1);
    ShowIn(*ItemIconHolder, item2);
}

// Sets no sprites, so the template itself must show gems first and gold second. Both amounts get
// the same message.
void Goods::Init(int gemCount, int goldCount) {
    MoneyCountLabel->Text = Amount(gemCount);
    SecondMoneyCountLabel->Text = Amount(goldCount);
    MoneyMessageLabel->Text = SecondMoneyMessageLabel->Text = ConstString.UI_SellItem_Result;
}

// --- One thing

Ref<UIWinPopUpLuckyShopGoodsGained> UIWinPopUpLuckyShopGoodsGained::Open(std::string_view subtitle,
                                                                         const auto& reward) {
    // Filled before Show, unlike the packages, which are shown first. Because reward is auto, this
    // function can be called only where its body is visible, as by the two Create functions below.
    const auto window =
        Push<UIWinPopUpLuckyShopGoodsGained>("UI2/Window/LuckyShop/WinPopUpLuckyShopGoodsGained");
    window->MessageLabel->Text = subtitle;
    ShowIn(*window->RewardIconHolder, reward);
    window->Show();
    return window;
}

Ref<UIWinPopUpLuckyShopGoodsGained>
UIWinPopUpLuckyShopGoodsGained::Create(const std::shared_ptr<HeroData>& hero) {
    // The hero is dereferenced for the name, so unlike in the packages it must not be null.
    const std::string name = Specs().HeroNameLangSpec->FindByName(hero->HeroSpec->UniqueName);
    return Open(Format(ConstString.UI_LuckyShop_HeroAcquiredTitle, name), hero);
}

Ref<UIWinPopUpLuckyShopGoodsGained> UIWinPopUpLuckyShopGoodsGained::Create(const ItemPtr& item) {
    const std::string name = Specs().ItemNameLangSpec->FindByName(item->BaseSpec().UiNameId);
    // The title takes the stack's size after the name. The item must not be null here either.
    return Open(Format(ConstString.UI_LuckyShop_ItemAcquiredTitle, name, item->StackCount()), item);
}

} // namespace inn
