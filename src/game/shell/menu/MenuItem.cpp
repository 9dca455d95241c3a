#include "shell/menu/MenuItem.h"

#include "data/SpecManagers.h"
#include "data/formulas/Shop.h"
#include "data/texts/LangSpecManager.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "engine/ui/TouchBox.h"
#include "foundation/time/TimeManager.h"
#include "shell/menu/MenuCategory.h"
#include "shell/menu/MenuControl.h"
#include "world/levels/ui/LevelBaseUIForInn.h"

namespace inn {

BINDABLE(MenuItem, MenuButton, OnClickedSelf);

namespace {

constexpr float animationTime = 0.5f;
constexpr int itemHeight = 124;

} // namespace

MenuItem& MenuItem::Create(MenuCategory& category, const MenuItemSpec& spec) {
    MenuItem& item = *Instantiate<MenuItem>("UI2/Menu/MenuItem", category.Owner());
    item.Owner().SetName("MenuItem_" + std::string(spec.UniqueName));
    item.parentCategory = category;
    item.spec = &spec;
    item.Dress(Specs().MenuItemLangSpec->FindByName(spec.UiNameId), spec.ButtonIconName);
    item.SetReach(category.Selected());
    item.BackgroundSprite->Alpha = category.Selected() ? 1 : 0;
    return item;
}

void MenuItem::InitializePosition(int index, int count, int spacing) {
    const int step = itemHeight + spacing;
    openPosition = {0, step + 0.75f * (index * step), 0};
    arrivesAfter = animationTime * (index + 1) / count;
    Owner().SetLocalPosition({0, 0, 0});
    Owner().SetSiblingIndex(0); // the nearest lies above the others, and the category above all
}

// Folded, it is unseen, and must not catch what is meant for others.
void MenuItem::SetReach(bool isOpen) { BackgroundSprite->Owner().Get<TouchBox>()->SetEnabled(isOpen); }

void MenuItem::Glide(Vec3 place, float alpha) {
    SetReach(alpha > 0);
    tweens.KillAll();
    if (alpha > 0)
        Owner().SetLocalPosition({0, 0, 0});
    tweens.AddTweener(FadeTo(BackgroundSprite, alpha, animationTime));
    tweens.AddTweener(MoveLocalTo(Owner(), place, arrivesAfter));
}

void MenuItem::OnClickedSelf() {
    Clicked();
    if (parentCategory->Selected())
        parentCategory->Menu().SelectCategory(-1);
}

LevelType MenuItem::FloorOf(MenuItemType item) {
    switch (item) {
    case MenuItemType::Blacksmith: return LevelType::Blacksmith;
    case MenuItemType::Restaurant: return LevelType::Restaurant;
    case MenuItemType::TrainingRoom: return LevelType::TrainingRoom;
    case MenuItemType::GameRoom: return LevelType::GameRoom;
    case MenuItemType::AlchemyRoom: return LevelType::Shop;
    case MenuItemType::Bedroom: return LevelType::Bedroom;
    case MenuItemType::Pub: return LevelType::Pub;
    case MenuItemType::Library: return LevelType::InnOwnerRoom;
    case MenuItemType::Lobby: return LevelType::Lobby;
    default: return LevelType::None;
    }
}

void MenuItem::SetHasNewEvent(bool isNew) {
    hasNewEvent = isNew;
    ShowMark(*NewEventNotiControl, isNew);
    if (const auto sign = LevelBaseUIForInnNotiDotControl::OfFloor(FloorOf(spec->MenuItemType)))
        isNew ? sign->ShowCompleteNotiDot() : sign->HideCompleteNotiDot();
    parentCategory->CheckNewEvents();
}

void MenuItem::OnUpdate() {
    if (spec->MenuItemType == MenuItemType::LuckyShop)
        Icon->Name = CommonCalculator::IsLuckyShopOpened(TimeManager::ServerNow()) ? "ui_btn_main_37"
                                                                                   : "ui_btn_main_37_gray";
}

} // namespace inn
