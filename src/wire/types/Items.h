// Items: their kinds, slots, grades and options, and how lists of them are sorted.
#pragma once

#include "engine/records/Enum.h"
#include "foundation/Names.h"

namespace inn {

NAMED_ENUM(InventoryType, Hero, Equipment, Miscellaneous);
NAMED_ENUM(ItemCategory, Equipment, Consumable, Material, Rune, Invalid);

// The numbers are the server's, and in no order.
NAMED_ENUM(ItemSubCategory, Invalid, Weapon, Armor, Accessory = 4, CombatConsumable = 8, Food = 10,
           ExplorationConsumable, AdventTicket, EquipmentCancel, EvolutionStone, ReinforcePowder, ModifyStone,
           Material = 32, Catalyst = 176, AtkRune = 64, DefRune = 128, HpRune = 160, AtkRelic = 1024,
           DefRelic = 2048, HPRelic = 2560, DealerEvolutionStone, TankerEvolutionStone, ArcherEvolutionStone,
           MagicianEvolutionStone, SupporterEvolutionStone, EventItem, Recipe, WeaponOre, ArmorOre,
           AccessoryOre, RuneOre, RelicFragment, Essence, ClearTicket, Random);

NAMED_ENUM(ItemSlotType, Weapon, Armor, Accessory, AtkRune, DefRune, HpRune, AtkRelic, DefRelic, HpRelic, MAX,
           NoEquip);

NAMED_ENUM(ClassType, All, Supporter, Dealer, Tanker, Archer, Magician, Invalid);

NAMED_ENUM(ItemReinforceCategory, Weapon, Armor, Accessory, Rune, TankerRelic, DealerRelic, ArcherRelic,
           MagicianRelic, SupporterRelic);

NAMED_ENUM(ItemOptionType, Attack, Defence, Support);
NAMED_ENUM(ItemOptionTargetType, Weapon, Armor, Accessory);

// How an item got its options.
NAMED_ENUM(ItemSourceType, Gacha, Modify);

NAMED_ENUM(ItemQuestType, Normal, Quest);

// The quality, shown as a word before the name.
NAMED_ENUM(ItemInnerGrade, Invalid, Grade1, Grade2, Grade3, Grade4, Grade5, Grade6);

NAMED_ENUM(ItemMainValueType, Attack, Defence, BlockChance, EvadeChance, MaxHP, Regen, CriticalRatio,
           CriticalDamageRatio, BP, CP, UseSkill, Stamina, HeroExp, PhysicalAtk, PhysicalAC, MagicalAtk,
           MagicalAC, Critical, CriticalDmg, Dodge, Block, HP, Food, Atk_Multiply, HP_Multiply, AC_Multiply,
           CriticalDmg_Addition, Invalid);

NAMED_ENUM(Rarity, None = -1, Grade1, Grade2, Grade3, Grade4, Grade5, Grade6, Grade7, Grade8, Grade9, COUNT,
           Random, Invalid);

NAMED_ENUM(ProductType, Weapon, Armor, Accessory, LifeConsumable, CombatConsumable);

// Whether a drop set's entries are items or further drop sets. ItemDropSetSpec calls it ItemType.
NAMED_ENUM(DropItemType, BaseItem, DropSet);

NAMED_ENUM(EquipSortingType, Grade, Honor, Reinforcement, PhysicalAtk, MagicalAtk, PhysicalAC, MagicalAC, HP,
           Critical, Accuracy, Evade, Type, Quest, CriticalDmg, Atk_Multiply, HP_Multiply, AC_Multiply,
           CriticalDmg_Addition, Invalid);

NAMED_ENUM(MiscSortingType, Type, Grade, Honor, Quest, Invalid);

} // namespace inn
