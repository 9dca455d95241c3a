/*
 * Maps a level's type to its menu entry, and through that entry's row in the menu table to an icon
 * name.
 */
#include "world/levels/LevelTypeProcedure.h"

#include "data/SpecManagers.h"
#include "data/presentation/MenuSpecManagers.h"

namespace inn {

bool LevelTypeProcedure::IsInnLevelType(LevelType type) {
    // Rests on the order of the enum: a type declared before GameRoom counts as an inn room unless
    // excluded here, so inserting or moving types changes the answer.
    return type < LevelType::GameRoom && type != LevelType::DungeonGate;
}

MenuItemType LevelTypeProcedure::GetMenuItemType(LevelType type) {
    switch (type) {
    case LevelType::Lobby: return MenuItemType::Lobby;
    case LevelType::Pub: return MenuItemType::Pub;
    case LevelType::Bedroom: return MenuItemType::Bedroom;
    case LevelType::Blacksmith: return MenuItemType::Blacksmith;
    case LevelType::Shop: return MenuItemType::AlchemyRoom;
    case LevelType::Restaurant: return MenuItemType::Restaurant;
    case LevelType::TrainingRoom: return MenuItemType::TrainingRoom;
    default: return MenuItemType::Library;
    }
}

Text LevelTypeProcedure::GetIconName(LevelType type) {
    // A menu type without a row gives an empty text instead of a failure.
    const MenuItemSpec* const item = Specs().MenuItemSpec->FindByType(GetMenuItemType(type));
    return item ? item->ButtonIconName : Text();
}

} // namespace inn
