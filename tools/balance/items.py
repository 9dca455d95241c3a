"""Equipment of every slot and rarity, what improves it, and what is found where.

An item's number says what it is: 1 for weapons, 2 for armour, 3 for accessories, 4 for runes,
5 for relics; then its kind; then its rarity from 1 to 5.
"""

import itertools

RARITIES = range(1, 6)
PRICES = {1: 60, 2: 180, 3: 540, 4: 1600, 5: 4800}

# Of the shares, only Critical is shown in percent as a main value: the others are left to options.
EQUIPMENT = [
    # number, name, slot, wearer, what it raises, as new at rarity 1, for each level of reinforcement, options
    (11, "Blade", "Weapon", "Dealer", "PhysicalAtk", 20, 4, "Attack"),
    (12, "Mace", "Weapon", "Tanker", "PhysicalAtk", 14, 3, "Attack"),
    (13, "Bow", "Weapon", "Archer", "PhysicalAtk", 21, 4, "Attack"),
    (14, "Staff", "Weapon", "Magician", "MagicalAtk", 23, 5, "Attack"),
    (15, "Sceptre", "Weapon", "Supporter", "MagicalAtk", 16, 3, "Attack"),
    (21, "Mail", "Armor", "All", "PhysicalAC", 18, 4, "Defence"),
    (22, "Cloak", "Armor", "All", "MagicalAC", 18, 4, "Defence"),
    (31, "Ring", "Accessory", "All", "HP", 120, 25, "Support"),
    (32, "Amulet", "Accessory", "All", "Critical", 0.01, 0.001, "Support"),
    (41, "AttackRune", "AtkRune", "All", "Critical", 0.015, 0.0015, "Attack"),
    (42, "DefenceRune", "DefRune", "All", "MagicalAC", 12, 3, "Defence"),
    (43, "LifeRune", "HpRune", "All", "HP", 80, 18, "Support"),
    (51, "Fang", "AtkRelic", "All", "Critical", 0.02, 0.002, "Attack"),
    (52, "Scale", "DefRelic", "All", "PhysicalAC", 15, 3, "Defence"),
    (53, "Heart", "HPRelic", "All", "HP", 150, 30, "Support"),
]
BETTER_BY_RARITY = 1.9  # times the rarity below

# About a victory where such pieces are found: one of the first stages' costs next to nothing.
REINFORCEMENT_GOLD = (30, 300, 800, 1500, 3000)  # by rarity, for each of the first ten steps
EVOLUTION_GOLD = (1500, 4000, 7000, 10000)  # by stage, for each star

OPTIONS = {
    # what random options of each family raise: as shares, or from and to at rarity 1
    "Attack": [("PhysicalAtk", 3, 8), ("MagicalAtk", 3, 8), ("Critical", 0.005, 0.015), ("CriticalDmg", 0.02,
                                                                                         0.05),
               ("Hit", 0.005, 0.015), ("HP", 20, 60)],
    "Defence": [("PhysicalAC", 3, 8), ("MagicalAC", 3, 8), ("Block", 0.005, 0.015), ("Dodge", 0.005, 0.01),
                ("HP", 20, 60), ("ResistStun", 0.02, 0.05)],
    "Support": [("HP", 20, 60), ("PhysicalAC", 3, 8), ("MagicalAC", 3, 8), ("Dodge", 0.005, 0.01),
                ("ResistFreeze", 0.02, 0.05), ("ResistBurn", 0.02, 0.05)],
}


def used_as(kind, *values):
    return {"UseType": kind, "UseValueCount": len(values)} | {f"UseValue{at}": v for at, v in enumerate(values)}


ONE_STACK = 999999  # "use all" takes a whole kind on the server, but only the chosen stack on the client

OTHERS = [
    # number, name, category, kind, rarity, most in a stack, price, picture, the rest
    # Boosts last so many minutes and add so many in a hundred.
    (6001, "Bread", "Consumable", "Food", 1, ONE_STACK, 10, "bread", used_as("ExpBoost", 20, 10)),
    (6002, "Stew", "Consumable", "Food", 2, ONE_STACK, 40, "stew", used_as("ExpBoost", 30, 20)),
    (6003, "Roast", "Consumable", "Food", 3, ONE_STACK, 160, "roast", used_as("ExpBoost", 60, 30)),
    (6101, "StrengthTonic", "Consumable", "CombatConsumable", 2, 99, 80, "tonic_red", {"HasPassiveID": 3101}),
    (6102, "SkinTonic", "Consumable", "CombatConsumable", 2, 99, 80, "tonic_grey", {"HasPassiveID": 3102}),
    (6103, "LifeTonic", "Consumable", "CombatConsumable", 2, 99, 80, "tonic_green", {"HasPassiveID": 3103}),
    (6201, "TravelRations", "Consumable", "ExplorationConsumable", 1, 99, 30, "rations", {"HasPassiveID": 3201}),
    (6301, "ClearTicket", "Consumable", "ClearTicket", 1, 999, 0, "ticket", {}),
    # The crate holds one draw of a drop set.
    (6401, "ScholarsTea", "Consumable", "Invalid", 2, ONE_STACK, 100, "tea", used_as("ExpBoost", 60, 50)),
    (6402, "SagesTea", "Consumable", "Invalid", 4, ONE_STACK, 300, "sage_tea", used_as("ExpBoost", 60, 100)),
    (6403, "LuckyHorseshoe", "Consumable", "Invalid", 3, ONE_STACK, 200, "horseshoe", used_as("GoldBoost", 60, 50)),
    (6404, "StrongCoffee", "Consumable", "Invalid", 2, ONE_STACK, 50, "coffee", used_as("UseStaminaItem", 30)),
    (6405, "SupplyCrate", "Consumable", "Invalid", 3, ONE_STACK, 80, "crate", used_as("DropSet", 8)),
    (100001, "AdventTicket", "Consumable", "AdventTicket", 1, 999, 0, "advent_ticket", {}),

    (7001, "Wheat", "Material", "Material", 1, 9999, 3, "wheat", {}),
    (7002, "Meat", "Material", "Material", 1, 9999, 5, "meat", {}),
    (7003, "Mushroom", "Material", "Material", 1, 9999, 4, "mushroom", {}),
    (7004, "Herb", "Material", "Material", 1, 9999, 4, "herb", {}),
    (7005, "Timber", "Material", "Material", 1, 9999, 6, "timber", {}),
    (7006, "Stone", "Material", "Material", 1, 9999, 6, "stone", {}),
    (7007, "IronOre", "Material", "Material", 2, 9999, 12, "iron", {}),
    (7008, "Leather", "Material", "Material", 2, 9999, 12, "leather", {}),
    (7009, "Moonstone", "Material", "Material", 3, 9999, 60, "moonstone", {}),
    (7010, "SoulStone", "Material", "Material", 3, 9999, 20, "soul_stone", {}),
    (890001, "Gemstone", "Material", "Material", 3, 9999, 2, "gemstone", {}),

    (7101, "WeaponOre", "Material", "WeaponOre", 1, 9999, 15, "weapon_ore", {}),
    (7102, "ArmorOre", "Material", "ArmorOre", 1, 9999, 15, "armor_ore", {}),
    (7103, "AccessoryOre", "Material", "AccessoryOre", 1, 9999, 15, "accessory_ore", {}),
    (7104, "RuneOre", "Material", "RuneOre", 1, 9999, 15, "rune_ore", {}),
    (7105, "RelicFragment", "Material", "RelicFragment", 2, 9999, 30, "relic_fragment", {}),
    (7106, "Essence", "Material", "Essence", 2, 9999, 30, "essence", {}),
    (7107, "ModifyStone", "Material", "ModifyStone", 2, 9999, 40, "modify_stone", {}),
    (7108, "ReinforcePowder", "Material", "ReinforcePowder", 1, 9999, 10, "powder", {}),

    (7201, "DealerStone", "Material", "DealerEvolutionStone", 2, 9999, 50, "dealer_stone", {}),
    (7202, "TankerStone", "Material", "TankerEvolutionStone", 2, 9999, 50, "tanker_stone", {}),
    (7203, "ArcherStone", "Material", "ArcherEvolutionStone", 2, 9999, 50, "archer_stone", {}),
    (7204, "MagicianStone", "Material", "MagicianEvolutionStone", 2, 9999, 50, "magician_stone", {}),
    (7205, "SupporterStone", "Material", "SupporterEvolutionStone", 2, 9999, 50, "supporter_stone", {}),
]
OTHERS += [(7300 + rarity, f"Catalyst_{rarity}", "Material", "Catalyst", rarity, 999, 40 * rarity ** 2,
            f"catalyst_{rarity}", {}) for rarity in RARITIES]
OTHERS += [(7400 + rarity, f"WeaponRecipe_{rarity}", "Material", "Recipe", rarity, 99, 50 * rarity ** 2,
            "recipe", {}) for rarity in RARITIES]

MIMIC_RUNES, MIMIC_CATALYSTS = 31000, 32000  # the groups in mimic boxes; the hundreds are their stars
CLASS_STONES = {"Dealer": 7201, "Tanker": 7202, "Archer": 7203, "Magician": 7204, "Supporter": 7205}
ORES = {"Weapon": 7101, "Armor": 7102, "Accessory": 7103, "Rune": 7104}
# The groups from which the game room's clearing house draws: provisions, ores, rare things, class stones.
MATERIAL_DRAWS = {item: group for group, items in enumerate(
    [range(7001, 7007), ORES.values(), (7009, 7106, 7107), CLASS_STONES.values()], 1) for item in items}
RELICS = ("TankerRelic", "DealerRelic", "ArcherRelic", "MagicianRelic", "SupporterRelic")


def value_of(first, rarity):
    value = first * BETTER_BY_RARITY ** (rarity - 1)
    return round(value) if first >= 1 else round(value, 4)


def item_rows():
    rows = list(common_item_rows())
    return rows + [champion_rune(row) for row in rows if row["ItemCategory"] == "Rune" and row["Rarity"] == "Grade5"]


def champion_rune(best):
    """What a grand slam in the honor arena brings: a little better than the best, and in no draw."""
    row = {column: value for column, value in best.items() if not column.endswith("GachaID")}
    return row | {"UniqueIndex": best["UniqueIndex"] + 4, "UiNameId": "Champion" + best["UiNameId"].split("_")[0],
                  "MainValueBase": value_of(best["MainValueBase"] * 1.25, 1), "UserCreated": True}


def common_item_rows():
    for number, name, slot, wearer, raises, value, growth, options in EQUIPMENT:
        for rarity in RARITIES:
            picture = {"IconName": f"item_{name.lower()}_{rarity}", "IconName2": "None"}
            if slot.endswith("Rune"):
                picture = {"IconName": f"rune_{name.lower()}", "IconName2": f"rune_back_{rarity}"}
            yield {
                "UniqueIndex": number * 100 + rarity, "UiNameId": f"{name}_{rarity}",
                "ItemCategory": "Rune" if slot.endswith("Rune") else "Equipment", "ItemSubCategory": slot,
                "UseClass1": wearer, "UseClass2": "All" if wearer == "All" else "Invalid", **picture,
                "Rarity": f"Grade{rarity}",
                "EquipGachaID": 0 if slot.endswith("Relic") else rarity,  # no window has slots for relics
                "MimicGachaID": MIMIC_RUNES + 100 * rarity if slot.endswith("Rune") else 0,
                "MaxStack": 1, "MainValueType": raises,
                "MainValueBase": value_of(value, rarity), "MainValueGrowth": value_of(growth, rarity),
                "OptionType": options, "Price": PRICES[rarity], "PriceBonus": PRICES[rarity] // 10,
                "DisassembleBonusDropSetId": 200 + rarity, "UseType": "None",
                "UsePlace": f"Use_{name}" if "Relic" in slot else "None", "QuestType": "Normal",
            }
    for number, name, category, kind, rarity, stack, price, picture, more in OTHERS:
        yield {
            "UniqueIndex": number, "UiNameId": name, "ItemCategory": category, "ItemSubCategory": kind,
            "UseClass1": "All", "UseClass2": "All", "IconName": f"item_{picture}", "IconName2": "None",
            "MimicGachaID": MIMIC_CATALYSTS + 100 * rarity if kind == "Catalyst" else 0,
            "Rarity": f"Grade{rarity}", "MaxStack": stack, "MainValueType": "Invalid", "Price": price,
            "PriceBonus": 0, "UseType": "None", "UsePlace": f"Use_{name.split('_')[0]}",
        } | more | {"MaterialGachaID": MATERIAL_DRAWS.get(number, 0), "QuestType": "Normal"}


def option_rows():
    number = 0
    for family, options in OPTIONS.items():
        for rarity in RARITIES:
            for place in "Gacha", "Modify":
                for raises, least, most in options:
                    number += 1
                    yield {
                        "UniqueIndex": number, "OptionType": family, "CreatePlace": place,
                        "Rarity": f"Grade{rarity}", "Frequency": 10, "ParamType": raises,
                        "ValueMin": value_of(least, rarity),
                        "ValueMax": value_of(most, rarity), "UiDescriptionId": raises, "IsHonor": False}


def reinforcement_rows():
    for is_honor, kind in itertools.product((False, True), (*ORES, *RELICS)):
        for rarity in RARITIES:
            for step in range(10):
                yield {
                    "Type": kind, "IsHonor": is_honor, "Rarity": f"Grade{rarity}",
                    "ReinforceLvMin": max(1, 10 * step), "ReinforceLvMax": 10 * step + 9,
                    "Material1": ORES.get(kind, 7105), "Quantity1": (step + 1) * rarity,
                    "Material2": 7108 if step else 0, "Quantity2": step * rarity,
                    "GoldCost": REINFORCEMENT_GOLD[rarity - 1] * (step + 1)}


def modification_rows():
    for is_honor, rarity in itertools.product((False, True), RARITIES):
        yield {"Rarity": f"Grade{rarity}", "RequiredProductionPower": 20 * rarity,
               "CostPerHour": 100 * rarity, "Material1": 7107, "Quantity1": rarity, "FixCost1": 100 * rarity,
               "FixCost2": 200 * rarity, "FixCost3": 400 * rarity, "IsHonor": is_honor}


def craft_rows():
    for rarity in RARITIES:
        yield {"RecipeIndex": 7400 + rarity, "DropSetID": 300 + rarity, "GoldCost": 200 * rarity ** 2,
               "Material1": 7007, "Quantity1": 5 * rarity, "Material2": 7101, "Quantity2": 3 * rarity,
               "Material3": 7009 if rarity > 2 else 0, "Quantity3": rarity - 2 if rarity > 2 else 0,
               "TargetSilhouetteIconName": f"item_blade_{rarity}"}


ADVENT_TICKETS = 601


def drop_row(number, entries, nothing=0, kind="BaseItem"):
    row = {"id": number, "DropItemType": kind}
    for place, (item, weight) in enumerate(entries, 1):
        row |= {f"Item{place}": item, f"Frequency{place}": weight}
    return row | {"NoDropFrequency": nothing}


PROVISIONS, TIMBER_AND_STONE, ORE_HEAP, CLASS_STONE_HEAP = 1, 2, 3, 4
TREASURES = 5, 8, 9  # of Easy, Normal and Hard
STONES_ON_THE_WAY, TREASURES_ON_THE_WAY = 6, 7  # of the long expeditions


def stage_drops(difficulty, dungeon):
    """The drop set of a stage: three for each difficulty, one for each dungeon."""
    return 101 + 3 * difficulty + dungeon - 1


REST_OF_OUTFIT = ("Armor", "Accessory", "AtkRune", "DefRune", "HpRune")


def drop_rows():
    yield drop_row(ADVENT_TICKETS, [(100001, 10)])
    yield drop_row(PROVISIONS, [(7001, 10), (7002, 10), (7003, 10), (7004, 10)])
    yield drop_row(TIMBER_AND_STONE, [(7005, 10), (7006, 10), (7007, 6), (7008, 6)])
    yield drop_row(ORE_HEAP, [(ore, 10) for ore in ORES.values()] + [(7108, 10)])
    yield drop_row(CLASS_STONE_HEAP, [(stone, 10) for stone in CLASS_STONES.values()])
    for treasures, catalysts, recipes in (  # recipes are for better weapons than those that lie about there
            (TREASURES[0], {1: 2, 2: 2}, {1: 1, 2: 3}), (TREASURES[1], {2: 2, 3: 2}, {3: 3, 4: 1}),
            (TREASURES[2], {3: 2, 4: 1, 5: 1}, {4: 3, 5: 1})):
        yield drop_row(treasures, [(7009, 10), (7106, 14), (7107, 6)] + [
            (kind + rarity, weight) for kind, rarities in ((7300, catalysts), (7400, recipes))
            for rarity, weight in rarities.items()])
    yield drop_row(STONES_ON_THE_WAY, [(PROVISIONS, 40), (TIMBER_AND_STONE, 25), (CLASS_STONE_HEAP, 35)], kind="DropSet")
    yield drop_row(TREASURES_ON_THE_WAY, [
        (PROVISIONS, 30), (TIMBER_AND_STONE, 30), (ORE_HEAP, 25), (TREASURES[0], 15)], kind="DropSet")
    for difficulty in range(3):
        for third in range(3):
            rarity = min(1 + difficulty + third // 2, 5)
            yield drop_row(stage_drops(difficulty, third + 1), [
                (PROVISIONS, 30), (TIMBER_AND_STONE, 24), (ORE_HEAP, 16), (CLASS_STONE_HEAP, 10 + 2 * third),
                (TREASURES[difficulty], 4 + 2 * difficulty), (410 + rarity, 6), (420 + rarity, 6)], kind="DropSet")
    for rarity in RARITIES:
        yield drop_row(200 + rarity, [(ore, 10) for ore in ORES.values()] + [(7108, 20)])
        finds = [(410, ("Weapon",)), (420, REST_OF_OUTFIT)] if rarity < 5 else []  # no stage has the best
        for first, slots in [(300, ("Weapon",)), *finds]:
            yield drop_row(first + rarity, [
                (number * 100 + rarity, 10) for number, _, slot, *_ in EQUIPMENT if slot in slots])


def hero_evolution_rows():
    for stars in RARITIES:
        for hero_class, stone in CLASS_STONES.items():
            for stage in range(1, 5):
                yield {"HeroGrade": f"Grade{stars}", "EvolutionLevel": stage, "HeroClassType": hero_class,
                       "Material1": stone, "Quantity1": (4 + stars) * stage,
                       "Material2": 7009 if stage > 2 else 0,
                       "Quantity2": stars if stage > 2 else 0, "GoldCost": EVOLUTION_GOLD[stage - 1] * stars}


def hero_reinforcement_rows():
    for stars in RARITIES:
        for hero_class, stone in CLASS_STONES.items():
            for step in range(10):
                yield {"HeroGrade": f"Grade{stars}", "HeroClassType": hero_class,
                       "ReinforceLvMin": max(1, 10 * step), "ReinforceLvMax": 10 * step + 9,
                       "Material1": 7106, "Quantity1": (step + 1) * ((stars + 1) // 2),
                       "Material2": stone if step > 1 else 0, "Quantity2": step if step > 1 else 0}
