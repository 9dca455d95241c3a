#include "shell/menu/MenuControl.h"

#include "app/files/NewMarkStorage.h"
#include "data/SpecManagers.h"
#include "data/presentation/MenuSpecManagers.h"
#include "engine/core/Bindable.h"
#include "engine/ui/Touch.h"
#include "engine/ui/TouchBox.h"
#include "facilities/pub/emergency/EmergencyRequestController.h"
#include "heroes/icons/HeroAndEquipmentNewMarkControl.h"
#include "shell/menu/MenuCategory.h"
#include "shell/menu/MenuItem.h"
#include "shell/menu/MenuItemAction.h"
#include "shell/menu/MenuPanel.h"
#include "ui/windows/MainUiConnector.h"
#include "world/levels/ui/LevelBaseUIForInn.h"

#include <algorithm>
#include <stdexcept>

namespace inn {

BINDABLE(BottomMenu, Component, BottomMenuAlphaSeconds, BottomMenuSpeedSeconds, BottomMenuMovePosition);
BINDABLE(MainMenu, BottomMenu);
BINDABLE(MenuControl, MainMenu, Categories, SpacingWidth, SpacingHeight);

// --- Making it

void MenuControl::OnCreate() {
    shownPosition = Owner().LocalPosition();
    menuActive = true;
}

void MenuControl::OnStart() {
    if (const Ref<MenuPanel> panel = MenuPanel::Instance)
        panel->AllMenuPanelObjectHided += Bind(this, [this] { SelectCategory(-1); });
}

void MenuControl::InitializeUIMenu(const std::function<bool(LevelType)>& ownsFloor) {
    for (const MenuCategorySpec& spec : Specs().MenuCategorySpec->SpecList())
        AddCategory(spec);
    for (const MenuItemSpec& spec : Specs().MenuItemSpec->SpecList())
        if (ownsFloor(spec.InnMenuLevelType))
            AddMenuItem(spec);
}

void MenuControl::AddCategory(const MenuCategorySpec& spec) {
    for (const Ref<MenuCategory>& category : categoryList)
        if (category->Spec().UniqueName == spec.UniqueName)
            throw std::runtime_error("Menu Category is Already Added UniqueName: " +
                                     std::string(spec.UniqueName));
    categoryList.push_back(MenuCategory::Create(*this, spec, static_cast<int>(categoryList.size())));
}

void MenuControl::AddMenuItem(const MenuItemSpec& spec) {
    if (HasMenuItem(spec.MenuItemType))
        throw std::runtime_error("MenuItem Already Added. UniqueName: " + std::string(spec.UniqueName));
    FindCategory(spec.CategoryType)->AddItem(spec).Clicked +=
        [action = spec.ActionType] { OpenFromMenu(action); };
}

void MenuControl::FollowNewMarks(LocalStorageDataManager& marks) {
    const auto mark = [this](MenuItemType type) {
        return Bind(this, [this, type](auto) { SetNewEvent(type); });
    };
    marks.NewHeroStroage.Added += mark(MenuItemType::HeroInventory);
    marks.NewHeroStroage.Emptied += &HeroAndEquipmentNewMarkControl::CheckInventoryMark;
    marks.NewEquipmentStorage.Added += mark(MenuItemType::HeroInventory);
    marks.NewEquipmentStorage.Emptied += &HeroAndEquipmentNewMarkControl::CheckInventoryMark;
    marks.NewQuestStorage.Added += mark(MenuItemType::Quest);
    marks.NewQuestStorage.Emptied += Bind(this, [this] { ClearNewEvent(MenuItemType::Quest); });
    marks.NewHeroStroage.RaiseAll();
    marks.NewEquipmentStorage.RaiseAll();
    marks.NewQuestStorage.RaiseAll();
}

Ref<MenuCategory> MenuControl::FindCategory(MenuCategoryType type) const {
    const auto found = std::ranges::find(categoryList, type,
                                         [](const auto& category) { return category->Spec().CategoryType; });
    return found == categoryList.end() ? nullptr : *found;
}

Ref<MenuItem> MenuControl::FindItem(MenuItemType type) const {
    for (const Ref<MenuCategory>& category : categoryList)
        if (const Ref<MenuItem> item = category->FindItem(type))
            return item;
    return {};
}

Ref<MenuCategory> MenuControl::InnMenuCategoryForTutorial() const {
    return FindCategory(MenuCategoryType::Inn);
}
Ref<MenuCategory> MenuControl::ShopMenuCategoryForTutorial() const {
    return FindCategory(MenuCategoryType::CashShop);
}
Ref<MenuItem> MenuControl::CashShopMenuItemForTutorial() const { return FindItem(MenuItemType::JewelShop); }
Ref<MenuItem> MenuControl::HonorShopMenuItemForTutorial() const { return FindItem(MenuItemType::HonorShop); }
Ref<MenuItem> MenuControl::PubMenuItemForTutorial() const { return FindItem(MenuItemType::Pub); }

// --- The open category

void MenuControl::SelectCategory(int index) {
    if (index == selectedIndex)
        return;
    selectedIndex = index;
    for (const Ref<MenuCategory>& category : categoryList)
        category->Selected() ? category->ShowMenuItems() : category->HideMenuItems();
}

void MenuControl::OnUpdate() {
    if (selectedIndex == -1 || IsMyTutorialGoing)
        return;
    const auto& fingers = Touches().Input().Fingers;
    if (!fingers.empty() &&
        std::ranges::none_of(fingers, [this](const Finger& finger) { return IsOverMenu(finger.Position); }))
        SelectCategory(-1);
}

bool MenuControl::IsOverMenu(Vec2 pixels) const {
    const Vec3 place = MainUiConnector::Instance->UiRoot->FromScreen(pixels);
    return std::ranges::any_of(Owner().GetAllInChildren<TouchBox>(), [place](const Ref<TouchBox>& box) {
        return box->IsEnabled() && box->Area().Contains(box->Owner().ToLocal(place));
    });
}

// --- Marks

bool MenuControl::HasNewEvent(MenuItemType type) const {
    const Ref<MenuItem> item = FindItem(type);
    return item && item->HasNewEvent();
}

bool MenuControl::MarkNewEvent(MenuItemType type, bool isNew) {
    const Ref<MenuItem> item = FindItem(type);
    if (item)
        item->SetHasNewEvent(isNew);
    return static_cast<bool>(item);
}

void MenuControl::MarkMainQuest(MenuCategoryType category, MenuItemType item, LevelType floor, bool isShown) {
    if (const auto sign = LevelBaseUIForInnNotiDotControl::OfFloor(floor))
        isShown ? sign->ShowMainQuestNotiDot() : sign->HideMainQuestNotiDot();
    const Ref<MenuCategory> marked = FindCategory(category);
    if (!marked)
        return;
    marked->UpdateMainQuestIcon(isShown);
    if (const Ref<MenuItem> markedItem = marked->FindItem(item))
        markedItem->UpdateMainQuestIcon(isShown);
}

// --- Sliding in and out

void MenuControl::ShowBottomMenu() {
    if (EmergencyRequestController::IsRunning())
        return;
    menuActive = true;
    Owner().SetActive(true);
    Slide(0, 1, {});
}

void MenuControl::HideBottomMenu() {
    menuActive = false;
    Slide(BottomMenuMovePosition, 0, Bind(this, [this] { Owner().SetActive(false); }));
}

void MenuControl::Slide(float down, float alpha, std::function<void()> then) {
    tweens.KillAll();
    tweens.AddTweener(FadeTo(Owner().Get<Widget>(), alpha, BottomMenuAlphaSeconds).RealTime());
    tweens.AddTweener(MoveLocalTo(Owner(), shownPosition - Vec3{0, down, 0}, BottomMenuSpeedSeconds)
                          .RealTime()
                          .Then(std::move(then)));
}

} // namespace inn
