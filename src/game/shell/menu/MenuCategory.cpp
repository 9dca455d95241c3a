#include "shell/menu/MenuCategory.h"

#include "data/SpecManagers.h"
#include "data/texts/LangSpecManager.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "guild/floors/GuildReinforceCompletionChecker.h"
#include "quests/main/StoryLock.h"
#include "shell/menu/MenuControl.h"
#include "shell/menu/MenuItem.h"
#include "shell/menu/MenuItemAction.h"

#include <algorithm>
#include <cmath>

namespace inn {

BINDABLE(MenuCategory, MenuButton, OnClickCategorySelectButton);

MenuCategory& MenuCategory::Create(MenuControl& menu, const MenuCategorySpec& spec, int index) {
    MenuCategory& category = *Instantiate<MenuCategory>("UI2/Menu/MenuCategory", menu.Categories);
    category.Owner().SetName("MenuCategory_" + ToText(spec.CategoryType));
    category.menu = menu;
    category.spec = &spec;
    category.categoryIndex = index;
    category.Dress(Specs().MenuCategoryLangSpec->FindByName(spec.UiNameId), spec.ButtonIconName);
    if (category.Unfolds()) {
        category.Owner().SetLocalPosition({62 + index * (menu.SpacingWidth + 148), 0, 0});
    } else {
        category.Owner().SetLocalPosition({142 + index * (menu.SpacingWidth + 108), -12.4f, 0});
        for (Widget* const widget : {category.BackgroundSprite.Get(), category.Icon.Get()})
            widget->Size = {std::round(widget->Size.x * 0.8f), std::round(widget->Size.y * 0.8f)};
        category.DisplayNameLabel->Size.x = category.BackgroundSprite->Size.x - 26;
        category.DisplayNameLabel->FontSize = 20;
    }
    if (spec.CategoryType == MenuCategoryType::CashShop)
        category.Owner().GetInChildren<StoryLock>()->Content = MainQuestLockContentType::CashShop;
    category.BackgroundSprite->Owner().SetActive(false);
    if (spec.CategoryType == MenuCategoryType::Guild)
        category.Owner().Add<GuildReinforceCompletionChecker>().OwnerMenu = category;
    return category;
}

bool MenuCategory::Unfolds() const {
    return spec->CategoryType == MenuCategoryType::CashShop || spec->CategoryType == MenuCategoryType::Inn;
}

Ref<MenuItem> MenuCategory::FindItem(MenuItemType type) const {
    const auto found =
        std::ranges::find(items, type, [](const auto& item) { return item->Spec().MenuItemType; });
    return found == items.end() ? nullptr : *found;
}

MenuItem& MenuCategory::AddItem(const MenuItemSpec& itemSpec) {
    MenuItem& added = MenuItem::Create(*this, itemSpec);
    items.push_back(added);
    std::ranges::stable_sort(items, {}, [](const auto& item) { return item->Spec().Order; });
    for (int index = 0; const Ref<MenuItem>& item : items)
        item->InitializePosition(index++, static_cast<int>(items.size()), menu->SpacingHeight);
    BackgroundSprite->Owner().SetActive(true);
    return added;
}

// --- Opening

bool MenuCategory::Selected() const { return menu->SelectedIndex() == categoryIndex; }

void MenuCategory::OnClickCategorySelectButton() {
    if (spec->CategoryType == MenuCategoryType::CashShop &&
        ContentUnlockConditionChecker::IsContentLocked(MainQuestLockContentType::CashShop, true))
        return menu->SelectCategory(-1);
    menu->SelectCategory(Selected() || !Unfolds() ? -1 : categoryIndex);
    switch (spec->CategoryType) {
    case MenuCategoryType::Guild: return OpenFromMenu(MenuItemActionType::Guild);
    case MenuCategoryType::Quest: return OpenFromMenu(MenuItemActionType::Quest);
    case MenuCategoryType::Management: return OpenFromMenu(MenuItemActionType::HeroInventory);
    default: return;
    }
}

void MenuCategory::ShowMenuItems() {
    if (!Unfolds())
        return;
    for (const Ref<MenuItem>& item : items)
        item->ShowAndAnimation();
}

void MenuCategory::HideMenuItems() {
    for (const Ref<MenuItem>& item : items)
        item->HideAndAnimation();
}

// --- Marks

bool MenuCategory::HasNewEvents() const {
    return std::ranges::any_of(items, [](const auto& item) { return item->HasNewEvent(); });
}

void MenuCategory::CheckNewEvents() { ShowMark(*NewEventNotiControl, HasNewEvents()); }

} // namespace inn
