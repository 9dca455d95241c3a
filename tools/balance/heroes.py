"""The heroes: who they are, what they can do, and how their lines grow.

To add one, add a line to HEROES and a skill to skills.py, name its pictures in
content/Art/heroes.json and run tools/balance/make.
"""

from voices import voice_of

STAGES = 5  # of each line; a passive skill comes with the third and one with the fifth
LEVEL_CAPS = (20, 30, 40, 50, 60)
LAST_LEVEL = 60

# How many times the values of level 1 a hero has at the last level. What defence takes off a blow
# rises ever more slowly, and must not come near all of it.
GROWTH, DEFENCE_GROWTH = 20, 6

# Fighting values at level 1. Attack is for the class's own kind, physical or magical.
CLASSES = {
    #             attack  hp    def  mdef  hit   dodge crit  block mana by hit
    "Dealer":    (100,    850,  50,  35,   1.00, 0.06, 0.15, 0.05, 4),
    "Tanker":    (60,     1500, 110, 80,   0.97, 0.02, 0.05, 0.20, 8),
    "Archer":    (105,    650,  35,  35,   1.05, 0.08, 0.18, 0.02, 4),
    "Magician":  (115,    600,  25,  60,   1.02, 0.04, 0.10, 0.02, 4),
    "Supporter": (80,     720,  40,  60,   1.00, 0.06, 0.05, 0.05, 5),
}

# Each star makes a hero this much stronger than the last.
STAR_BONUS = 0.12
EVOLUTION_BONUS = 0.06

# Looks change with the second and the fourth stage.
LOOKS = (1, 2, 2, 3, 3)

# number name               stars gender personality work        base   skill          passives
HEROES = {
    "Dealer": """
  11     RedHood            1     Female Cheerful    Exploration Dagger WolfBane       KeenEdge    LightFeet
  12     BraveTailor        2     Male   Boastful    Build       Sword  SevenAtOneBlow Fury        LuckyStrike
  13     Rumpel             3     Male   Grumpy      Blacksmith  Axe    SpinningAxes   Leech       Fury
  78     NoNameYet          4     Male   Calm        Exploration Sword  NamelessCut    LuckyStrike Vanguard
""",
    "Tanker": """
  21     TinSoldier         1     Male   Calm        Build       Spear  StandFast      ThickSkin   ShieldArm
  22     Grumm              2     Male   Grumpy      Blacksmith  Hammer HammerQuake    ThickSkin   Stout
  23     BridgeTroll        3     Male   Cheerful    Cook        Fist   TrollToll      Stout       Leech
  48     IronMaskKnight     4     Male   Shy         Blacksmith  Hammer IronOath       ShieldArm   Guardian
""",
    "Archer": """
  31     Wren               1     Female Cheerful    Exploration Bow    ArrowRain      LuckyStrike SharpEye
  32     AppleMarksman      2     Male   Boastful    Cook        Bow    AppleShot      SharpEye    KeenEdge
  33     OldPowder          3     Male   Grumpy      Alchemy     Gun    PowderKeg      Fury        Stout
  38     Huntsman           3     Male   Calm        Exploration Bow    PinningShot    KeenEdge    Pathfinder
""",
    "Magician": """
  44     TheLittleMatchGirl 2     Female Shy         Cook        Ember  LastMatch      KeenEdge    QuickMind
  43     BroomApprentice    1     Male   Boastful    Alchemy     Spark  RunawayBrooms  QuickMind   LuckyStrike
  42     Nightshade         3     Female Grumpy      Alchemy     Gloom  WitheringCurse Leech       Dread
  41     SnowQueen          5     Female Calm        Alchemy     Frost  WinterHeart    Fury        Dread
""",
    "Supporter": """
  51     PiedPiper          2     Male   Boastful    Exploration Note   MarchingTune   QuickMind   Anthem
  52     Godmother          3     Female Cheerful    Build       Wand   MidnightWish   Pathfinder  Guardian
  53     RuneReader         3     Male   Calm        Blacksmith  Rune   WardingRunes   ThickSkin   Guardian
  54     Alice              1     Female Cheerful    Cook        Wand   DrinkMe        LightFeet   Pathfinder
""",
}

# Those whose rows are not called after the rule: the tutorial knows them by these names.
ROW_NAMES = {"NoNameYet": "78_NoNameYet{}"}

# What each is offered work for, in points at level 1 and at the last.
MASTERY, MASTERY_OTHERS = (30, 150), (10, 60)
WORKS = ("Exploration", "Blacksmith", "Cook", "Alchemy", "Build")

MAGICAL = ("Magician", "Supporter")
RANGED = ("Archer", "Magician", "Supporter")


def row_name(number, name, stage):
    return ROW_NAMES.get(name, f"{number}_{name}_{{:02}}").format(stage + 1)


def fighting_values(hero_class, strength):
    """The columns that damage and healing go by."""
    attack, hp, defence, magic_defence, hit, dodge, critical, block, mana = CLASSES[hero_class]
    kind = "Magical" if hero_class in MAGICAL else "Physical"

    def range_of(column, value, growth=GROWTH):
        first = round(value * strength)
        return {column + "Min": first, column + "Max": first * growth}

    return (range_of(kind + "Atk", attack) | range_of("HP", hp)
            | range_of("PhysicalDef", defence, DEFENCE_GROWTH)
            | range_of("MagicalDef", magic_defence, DEFENCE_GROWTH)
            | {"HitChance": hit, "DodgeChance": dodge, "CriticalChance": critical, "CriticalDmgBonus": 1.5,
               "BlockChance": block, "BlockDmgReduction": 0.4, "ManaMax": 100, "ManaGainByHit": mana})


def works(mastery):
    points = {}
    for work in WORKS:
        points[work + "Point"], points[work + "Max"] = MASTERY if work == mastery else MASTERY_OTHERS
    return points | {"HeroMasteryType": mastery}


def hero_lines():
    for hero_class, lines in HEROES.items():
        for line in lines.strip().splitlines():
            yield hero_class, line


def hero_rows(passive_ids):
    for hero_class, line in hero_lines():
        number, name, stars, gender, personality, work, base, skill, first, second = line.split()
        stars = int(stars)
        for stage in range(STAGES):
            key = f"{number}_{name}"
            strength = (1 + STAR_BONUS * (stars - 1)) * (1 + EVOLUTION_BONUS * stage)
            yield {
                "UniqueName": row_name(number, name, stage), "SetID": number, "EvolutionLevel": stage,
                "MinLevel": 1, "MaxLevel": LEVEL_CAPS[stage], "LevelLimit": LAST_LEVEL, "IsCollectable": True,
                "Grade": f"Grade{stars}", "GivenAtInitialization": stars == 1 and stage == 0,
                "HeroGachaID": stars if stage == 0 else 0, "ActorName": f"{name}_{LOOKS[stage]}",
                "ActorType": "Hero", "UiNameId": key, "UiDescriptionId": key,
                "FaceIconName": f"face_{name.lower()}", "BaseFoeType": "Friend",
                "AttackType": "Ranged" if hero_class in RANGED else "Melee",
                "RelicActorName1": "Gravestone_01", "RelicActorName2": "None",
                "NPCTacticsOnInit": "CitizenEntering", "StandbyTacticsName": f"Inn{personality}",
                "BattleTacticsName": f"Battle{hero_class}", "InitialHitBoxOn": True,
                "HeroClassType": hero_class, **fighting_values(hero_class, strength),
                "ReinforceGrowthBonus": 1.5, "ReinforceCurveType": 1.2, "HeroSizeType": "Medium",
                "PassiveSkill1": passive_ids[first], "PassiveSkill2": passive_ids[second], "Skill1": base,
                "Skill2": skill, "GachaFrequency": 10 if stage == 0 else 0, "Personality": personality,
                "GenderType": gender, **works(work), "HeroVoiceSpec": voice_of(name, gender),
            }


# Others who are about the inn. They never fight, but for the player's own figure, which kicks.
GUESTS = [
    # row, side, gender, personality, look, skill
    ("Citizen_Baker", "Citizen", "Male", "Cheerful", "Baker", "Fist"),
    ("Citizen_Miller", "Citizen", "Male", "Grumpy", "Miller", "Fist"),
    ("Citizen_Shepherdess", "Citizen", "Female", "Shy", "Shepherdess", "Fist"),
    ("Citizen_Pedlar", "Citizen", "Male", "Boastful", "Pedlar", "Fist"),
    ("Citizen_Woodcutter", "Citizen", "Male", "Calm", "Woodcutter", "Fist"),
    ("Citizen_Minstrel", "Citizen", "Male", "Cheerful", "Minstrel", "Fist"),
    ("Noblesse_Countess", "Noblesse", "Female", "Boastful", "Countess", "Fist"),
    ("Noblesse_Baron", "Noblesse", "Male", "Grumpy", "Baron", "Fist"),
    ("Noblesse_Duke", "Noblesse", "Male", "Calm", "Duke", "Fist"),
    ("Innkeeper", "User", "Male", "Cheerful", "Innkeeper", "FingerKick"),
    ("Oskavine_01", "NPC", "Female", "Calm", "Oskavine", "Wand"),
    ("Npc_Barmaid", "NPC", "Female", "Cheerful", "Barmaid", "Fist"),
    ("Npc_Smith", "NPC", "Male", "Grumpy", "Smith", "Hammer"),
    ("Npc_Cook", "NPC", "Male", "Cheerful", "Cook", "Fist"),
    ("Npc_Alchemist", "NPC", "Male", "Calm", "Alchemist", "Wand"),
    ("Npc_Broker", "NPC", "Male", "Boastful", "Broker", "Dagger"),
    ("Npc_Dealer", "NPC", "Female", "Calm", "Dealer", "Dagger"),
]
ENTERING = {"Npc_Broker": "MercenaryBrokerEntering"}
GUEST_ROWS = {"Npc_Broker": "MercenaryBroker"}  # where the code asks for a row by name


def guest_rows():
    for name, side, gender, personality, look, skill in GUESTS:
        strolls = side in ("Citizen", "Noblesse")
        yield {
            "UniqueName": GUEST_ROWS.get(name, name), "SetID": 0, "EvolutionLevel": 0, "MinLevel": 1,
            "MaxLevel": LAST_LEVEL, "LevelLimit": LAST_LEVEL, "IsCollectable": False, "Grade": "Grade1",
            "GivenAtInitialization": False, "ActorName": look, "ActorType": "NPC", "UiNameId": name,
            "UiDescriptionId": name, "FaceIconName": f"face_{look.lower()}", "BaseFoeType": side,
            "AttackType": "Melee", "RelicActorName1": "None", "RelicActorName2": "None",
            "NPCTacticsOnInit": "CitizenEntering" if strolls else ENTERING.get(name, "JustStay"),
            "StandbyTacticsName": f"Inn{personality}" if strolls else "JustStay",
            "BattleTacticsName": "JustStay", "HeroClassType": "Dealer", **fighting_values("Dealer", 1),
            "HeroSizeType": "Medium", "Skill1": skill, "Personality": personality, "GenderType": gender,
            "HeroMasteryType": "None", "HeroVoiceSpec": "None",
        }


# The archer who shows new players how to fight, and is gone after that.
def tutorial_rows(rows):
    archer = next(row for row in rows if row["UniqueName"] == "31_Wren_03")
    yield archer | {"UniqueName": "39_Tutorial_Archer", "SetID": 39, "IsCollectable": False,
                    "EvolutionLevel": 0, "UiNameId": "39_Tutorial_Archer",
                    "UiDescriptionId": "39_Tutorial_Archer", "GachaFrequency": 0}


PERSONALITIES = [
    # name, gold for games, most gold for a purchase, most it is worth
    ("Cheerful", 300, 2000, 3), ("Boastful", 500, 3000, 4), ("Grumpy", 100, 1500, 2),
    ("Calm", 200, 2500, 4), ("Shy", 100, 1000, 2),
]


def personality_rows():
    for name, games, gold, value in PERSONALITIES:
        yield {"UniqueName": name, "UiDescId": name, "GamblingGold": games, "ShopMaxGold": gold,
               "ShopMaxValue": value}
