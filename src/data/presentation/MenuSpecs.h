// The main menu and notices.
#pragma once

#include "engine/records/Enum.h"
#include "engine/records/Text.h"
#include "foundation/Names.h"
#include "wire/types/Accounts.h"
#include "wire/types/Levels.h"
#include "wire/types/Shops.h"

namespace inn {

NAMED_ENUM(MenuCategoryType, CashShop, Guild, Quest, Inn, Management);

NAMED_ENUM(MenuItemType, HeroInventory, Blacksmith, Restaurant, TrainingRoom, Portal, GameRoom, AlchemyRoom,
           Bedroom, Pub, Library, Lobby, Guild, Quest, CashShop, HonorShop, LuckyShop, JewelShop);

// What an item of the menu does: to go where it is named for.
using MenuItemActionType = MenuItemType;

struct MenuCategorySpec {
    Text UniqueName, UiNameId;
    int Order = 0;
    Text ButtonIconName;
    MenuCategoryType CategoryType{};
};

struct MenuItemSpec {
    Text UniqueName;
    inn::MenuItemType MenuItemType{};
    Text UiNameId;
    LevelType InnMenuLevelType{}; // the floor it leads to
    MenuCategoryType CategoryType{};
    MenuItemActionType ActionType{};
    int Order = 0;
    Text ButtonIconName;
};

struct NoticeSpec {
    int UniqueID = 0;
    Text UiTitleNameID;
    NoticeType Type{};
    LimitedEventType EventType{};
    inn::CollaborationType CollaborationType{};
    int SortNumber = 0; // hidden when not above 0
    Text TitleSpriteName, DecoTextureName, MainTextureName;
};

} // namespace inn
