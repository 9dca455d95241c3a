"""Skills, what they leave behind, and what each level of them adds.

Damage and healing are in shares of the fighter's attack. A base attack comes about every
second and a half, another skill when its cool time is over.
"""

LEVELS = 5
MORE_BY_LEVEL = {"Base": 0.05, "Active": 0.12}

STRIKE = {"SkillHandler": "LogicalHitOnTarget", "SkillDistance": 1.2, "EffectHit": "HitMelee_01"}
PROVOKING = {"AggroPoint": 30}  # three times as much as others: the weapons of tankers
SHOT = {"SkillHandler": "StraightProjectile", "SkillDistance": 7}
MAGIC = SHOT | {"EffectHit": "HitMagic_01", "SoundHit": "magic"}
AROUND_ME = {"SkillRangeType": "Circle", "SkillRangeTarget": "Self", "SkillRangeDegree": 360}
AROUND_TARGET = {"SkillRangeType": "Circle", "SkillRangeTarget": "TargetEnemy", "SkillRangeDegree": 360}
BLOW = {"SkillHandler": "LogicalHitOnTarget", "EffectHit": "HitMagic_01", "SoundHit": "magic"}
FOR_ALL = {"SkillTarget": "PartyAll", "SkillDistance": 20, "EffectHit": "HitHeal_01", "SoundHit": "heal"}
HEALING = FOR_ALL | {"SkillHandler": "Heal"}
BLESSING = FOR_ALL | {"SkillHandler": "LogicalHitOnTarget", "SkillDamageValue": 0}
FOR_ITSELF = BLESSING | {"SkillTarget": "Self"}
SORCERY = {"CastingEffect": "Cast_01", "CastingEffectTime": 0.2, "SoundSkillCasting": "casting"}
SHAKE = {"CameraShakeDuration": 0.35, "CameraShakeStrength": 0.25}


def quake(second):
    """The ground shakes, and dust rises at that second of the clip."""
    return SHAKE | {"CastingEffect": "Quake_01", "CastingEffectTime": second, "CastingEffectDistance": 1}


def leaves(buff, chance=1):
    return {"TargetBuffName": buff, "TargetBuffChance": chance}


BASE_ATTACKS = {
    # name: wind-up in seconds, damage, the rest
    "Sword": (0.5, 1.0, STRIKE | {"SoundHit": "sword"}),
    "Dagger": (0.3, 0.85, STRIKE | {"SoundHit": "sword"}),
    "Axe": (0.7, 1.15, STRIKE | {"SoundHit": "sword"}),
    "Spear": (0.6, 1.0, STRIKE | PROVOKING | {"SkillDistance": 2, "SoundHit": "spear"}),
    "Hammer": (0.8, 1.2, STRIKE | PROVOKING | {"SoundHit": "hammer", "KnockBackPoint": 0.05}),
    "Fist": (0.5, 0.95, STRIKE | PROVOKING | {"SoundHit": "hammer"}),
    "Bow": (0.6, 1.0, SHOT | {"ProjectileEffect": "Arrow_01", "EffectHit": "HitArrow_01", "SoundHit": "bow"}),
    "Gun": (1.1, 1.5, SHOT | {"ProjectileEffect": "Bullet_01", "EffectHit": "HitArrow_01",
                              "SoundHit": "hammer"}),
    "Ember": (0.7, 1.0, MAGIC | {"ProjectileEffect": "Fire_01"}),
    "Spark": (0.6, 0.95, MAGIC | {"ProjectileEffect": "Spark_01"}),
    "Gloom": (0.8, 1.1, MAGIC | {"ProjectileEffect": "Gloom_01"}),
    "Frost": (0.7, 1.0, MAGIC | {"ProjectileEffect": "Frost_01"}),
    "Note": (0.6, 1.0, MAGIC | {"ProjectileEffect": "Spark_01"}),
    "Wand": (0.6, 1.0, MAGIC | {"ProjectileEffect": "Light_01"}),
    "Rune": (0.7, 1.05, MAGIC | {"ProjectileEffect": "Light_01"}),
    "Bite": (0.5, 1.0, STRIKE | {"SoundHit": "sword"}),
    "Web": (0.8, 0.9, SHOT | {"ProjectileEffect": "Gloom_01", "EffectHit": "HitMagic_01",
                              "SoundHit": "magic"} | leaves("Poisoned")),
    "FingerKick": (0, 1.0, STRIKE | {"SoundHit": "hammer", "AggroPoint": 0, "SkillManaGain": 0}),
}

ACTIVE_SKILLS = {
    # name: cool time, damage or healing, the rest
    "WolfBane": (10, 2.6, STRIKE | {"SoundHit": "sword"} | leaves("Bleeding")),
    "SevenAtOneBlow": (12, 1.7, BLOW | AROUND_ME | {"SkillRangeRadius": 2.8, "SkillDistance": 1.5,
                                                    "SoundHit": "sword"}),
    "SpinningAxes": (12, 0.65, BLOW | AROUND_ME | {"SkillHandler": "WhirlWind", "SkillRangeRadius": 2.2,
                                                  "SkillDistance": 1.5,
                                                  "SuperArmorType": "IgnoreKnockBackPoint"}),
    "NamelessCut": (9, 3.6, STRIKE | {"SoundHit": "sword"}),
    "StandFast": (14, 0, FOR_ITSELF | leaves("StandingFast")),
    "HammerQuake": (13, 1.6, BLOW | AROUND_ME | {"SkillRangeRadius": 2.6, "SkillDistance": 1.5} | quake(0.65)
                    | leaves("Stunned", 0.7)),
    "TrollToll": (11, 2.4, STRIKE | {"SkillHandler": "LeapAttack", "SoundHit": "hammer"}
                  | leaves("Stunned", 0.5)),
    "IronOath": (13, 0.9, BLOW | AROUND_ME | {"SkillRangeRadius": 4, "SkillDistance": 2, "AggroPoint": 400}
                 | leaves("Provoked")),
    "ArrowRain": (12, 0, AROUND_TARGET | {"SkillHandler": "NONE", "SkillRangeRadius": 2.4, "SkillDistance": 7,
                                          "CarpetEffect": "ArrowRain", "EffectHit": "HitArrow_01",
                                          "SoundHit": "bow"}),
    "AppleShot": (9, 3.8, SHOT | {"ProjectileEffect": "Arrow_01", "EffectHit": "HitArrow_01",
                                  "ProjectileCastingEffect": "Aim_01", "ProjectileCastingEffectTime": 0.3,
                                  "SoundHit": "bow"}),
    "PowderKeg": (13, 2.0, BLOW | AROUND_TARGET | {"SkillRangeRadius": 2.4, "SkillDistance": 7}
                  | leaves("Burning", 0.8)),
    "PinningShot": (11, 2.1, SHOT | {"SkillHandler": "StraightPiercingProjectile",
                                     "ProjectileEffect": "Arrow_01", "EffectHit": "HitArrow_01",
                                     "SoundHit": "bow"} | leaves("Pinned")),
    "LastMatch": (11, 2.1, BLOW | AROUND_TARGET | {"SkillRangeRadius": 2.4, "SkillDistance": 7}
                  | leaves("Burning")),
    "RunawayBrooms": (12, 0, AROUND_TARGET | {"SkillHandler": "NONE", "SkillRangeRadius": 2.8,
                                              "SkillDistance": 7, "CarpetEffect": "RunawayBrooms",
                                              "EffectHit": "HitMagic_01", "SoundHit": "magic"}),
    "WitheringCurse": (14, 1.0, BLOW | {"SkillTarget": "EnemyAll", "SkillDistance": 20} | leaves("Withered")),
    "WinterHeart": (14, 1.6, BLOW | AROUND_TARGET | {"SkillRangeRadius": 3, "SkillDistance": 7}
                    | leaves("Frozen", 0.85)),
    # Every supporter heals: who draws one in Alice's place would lose half the battles otherwise.
    "DrinkMe": (11, 1.9, HEALING),
    "MarchingTune": (15, 1.2, HEALING | leaves("Marching")),
    "MidnightWish": (13, 0, BLESSING | leaves("Wishing")),
    "WardingRunes": (14, 1.8, HEALING | leaves("Warded")),

    # Those of the monsters, each with a trick of its own.
    "Screech": (8, 0.6, BLOW | AROUND_ME | {"SkillRangeDegree": 100, "SkillRangeRadius": 3, "SkillDistance": 1.5}
                | leaves("Silenced")),
    "Bristle": (7, 0, FOR_ITSELF | leaves("Bristling")),
    "Frenzy": (9, 0, FOR_ITSELF | leaves("Frenzied")),
    "DirtyTrick": (8, 0.8, STRIKE | {"SoundHit": "hammer"} | leaves("Blinded")),
    "Bomb": (3, 2.2, BLOW | AROUND_ME | SHAKE | {"SkillRangeRadius": 2.6, "SkillDistance": 1.2,
                                                 "CastingEffect": "Blast_01", "SoundSkillMain": "blast",
                                                 "UsePickingCancel": True, "PickingCountToCancel": 3}),
    "BoneWall": (7, 0, FOR_ITSELF | leaves("BoneWalled")),
    "GraveStench": (10, 0.8, BLOW | {"SkillDistance": 1.5} | leaves("Confused")),
    "WarCry": (9, 0, BLESSING | AROUND_ME | {"SkillTarget": "Party", "SkillRangeRadius": 4} | leaves("Rallied")),
    "Volley": (9, 1.2, BLOW | {"SkillRangeType": "Box", "SkillRangeTarget": "TargetEnemy", "SkillRangeX": 2,
                               "SkillRangeY": 6, "SkillDistance": 7, "EffectHit": "HitArrow_01",
                               "SoundHit": "bow"}),

    # Whoever ends a stage has one of these or of those above.
    "Belittle": (11, 1.2, BLOW | AROUND_TARGET | {"SkillRangeRadius": 2.4, "SkillDistance": 7} | leaves("Withered")),
    "HotAsh": (12, 1, BLOW | AROUND_TARGET | {"SkillRangeRadius": 2, "SkillDistance": 7} | leaves("Burning")),
    "Murk": (10, 1, BLOW | AROUND_ME | {"SkillRangeRadius": 3, "SkillDistance": 1.5} | leaves("Blinded")),
    "SecondHelping": (12, 2.5, HEALING | {"SkillTarget": "Self"}),
    "HardKnock": (9, 2.2, STRIKE | {"SoundHit": "hammer"} | leaves("Stunned", 0.7)),
    "Snap": (12, 1.2, STRIKE | {"SoundHit": "sword"} | leaves("Bleeding")),
    "Sting": (9, 2.4, STRIKE | {"SoundHit": "spear"} | leaves("Poisoned")),
    "ColdFeet": (13, 1.1, BLOW | AROUND_ME | {"SkillRangeRadius": 2.6, "SkillDistance": 1.5} | leaves("Frozen", 0.6)),
    "Grasp": (12, 1.2, BLOW | {"SkillDistance": 1.5} | leaves("Pinned", 0.7)),
    "LongStory": (13, 1, BLOW | {"SkillDistance": 7} | SORCERY | leaves("Petrified")),
    "ServiceCharge": (16, 0, BLOW | {"SkillTarget": "EnemyAll", "SkillDistance": 20} | SORCERY | SHAKE
                      | leaves("Tolled")),
    "RedPen": (11, 1.2, BLOW | AROUND_TARGET | {"SkillRangeRadius": 2.4, "SkillDistance": 7} | SORCERY
               | leaves("Silenced")),

    # Those of the bosses. The tutorial and the breath's effects know two by their names.
    "TrollSmash": (10, 1.8, BLOW | AROUND_ME | {"SkillRangeRadius": 2.8, "SkillDistance": 1.5} | quake(1.3)
                   | leaves("Stunned", 0.3)),
    "GraveCold": (11, 1.4, BLOW | AROUND_TARGET | {"SkillRangeRadius": 2.6, "SkillDistance": 7} | SORCERY
                  | leaves("Withered", 0.6)),
    "StoneGaze": (15, 0.5, BLOW | {"SkillDistance": 7} | SORCERY | leaves("Petrified")),
    "DeathsToll": (20, 0, BLOW | {"SkillTarget": "EnemyAll", "SkillDistance": 20} | SORCERY | SHAKE
                   | leaves("Tolled")),
    "Dragon_01_Skill_01": (12, 2.6, BLOW | {"SkillRangeType": "Box", "SkillRangeTarget": "Self",
                                            "SkillRangeDistance": 3, "SkillRangeX": 4, "SkillRangeY": 7,
                                            "SkillDistance": 5,
                                            # It gathers its breath first.
                                            "UsePickingCancel": True, "PickingCountToCancel": 6,
                                            "PickingWaitDuration": 2.5, "CancelBuffName": "Stunned",
                                            "PickingNotiMaterial": "dragon_glow"}
                           | SHAKE | leaves("Burning", 0.5)),
    "Tutorial_Boss_01_Skill_01": (12, 2.0, BLOW | {"SkillTarget": "EnemyAll", "SkillDistance": 20}),
}

CARPETS = [
    {"UniqueName": "ArrowRain", "DamageValue": 0.45, "Duration": 3, "FirstHitTime": 0.5, "HitCount": 6,
     "EffectName": "ArrowRain_01"},
    {"UniqueName": "RunawayBrooms", "DamageValue": 0.38, "Duration": 4, "FirstHitTime": 0.4, "HitCount": 7,
     "EffectName": "Brooms_01"},
]

# All that their skills do, so these grow with the skill's level.
GROWING_BUFFS = ("StandingFast", "Marching", "Wishing", "Warded")

BUFFS = [
    # name, seconds, what it does
    ("StandingFast", 8, {"BuffType": "Buff", "Defence": 0.6, "MagicalDefence": 0.6, "ReflectDamage": 0.15,
                         "ConditionType": "Thorn", "EffectName": "StandingFast_01"}),
    ("Marching", 10, {"BuffType": "Buff", "Attack": 0.5, "MagicalAttack": 0.5}),
    ("Wishing", 6, {"BuffType": "Buff", "Heal": 0.55, "Cycle": 1}),
    ("Warded", 10, {"BuffType": "Buff", "Defence": 2.0, "MagicalDefence": 2.0, "BlockChance": 0.3}),
    ("Bleeding", 6, {"BuffType": "Debuff", "DamageValue": 0.25, "Cycle": 1, "ConditionType": "Bleed"}),
    ("Burning", 5, {"BuffType": "Debuff", "DamageValue": 0.25, "Cycle": 1, "ConditionType": "Burn"}),
    ("Stunned", 1.5, {"BuffType": "Debuff", "ConditionType": "Stun"}),
    ("Frozen", 2.5, {"BuffType": "Debuff", "ConditionType": "Freezing", "AnimationSpeed": 3}),
    ("Provoked", 5, {"BuffType": "Debuff", "ConditionType": "Aggro"}),
    ("Pinned", 6, {"BuffType": "Debuff", "Defence": 0.3, "MagicalDefence": 0.3, "Dodge": 0.1}),
    ("Withered", 7, {"BuffType": "Debuff", "Attack": 0.25, "MagicalAttack": 0.25}),

    # A fourth dose of poison becomes a venom that nothing removes. It halves healing, and ends in a cramp.
    ("Poisoned", 4, {"BuffType": "Debuff", "DamageValue": 0.08, "Cycle": 1, "ConditionType": "Poison",
                     "MaxStack": 3, "NextBuff": "Envenomed"}),
    ("Envenomed", 4, {"BuffType": "Debuff", "DamageValue": 0.15, "Cycle": 1, "ConditionType": "Poison",
                      "Heal": 0.5, "LastDamageValue": 0.8, "IsRemove": False}),
    ("Silenced", 3, {"BuffType": "Debuff", "ConditionType": "Silence"}),
    ("Blinded", 4, {"BuffType": "Debuff", "Hit": 0.2, "ConditionType": "ClearAggro"}),
    ("Confused", 3, {"BuffType": "Debuff", "ConditionType": "Confusion"}),
    ("Petrified", 4, {"BuffType": "Debuff", "ConditionType": "Petrify", "DamageSelf": 0.04, "Cycle": 3}),
    ("Tolled", 1, {"BuffType": "Debuff", "CutHP": 0.15, "EffectName": "None"}),
    ("Bristling", 5, {"BuffType": "Buff", "ReflectDamage": 0.15, "ConditionType": "Thorn",
                      "EffectName": "Bristling_01"}),
    ("Frenzied", 5, {"BuffType": "Buff", "Attack": 0.5, "ConditionType": "Fury", "RelayBuff": "Spent",
                     "LastEffectName": "Quake_01"}),
    ("Spent", 3, {"BuffType": "Debuff", "Attack": 0.3, "Defence": 0.5, "MagicalDefence": 0.5, "EffectName": "None"}),
    ("BoneWalled", 5, {"BuffType": "Buff", "Shield": 400, "ImmuneType": "Stun"}),
    ("Rallied", 6, {"BuffType": "Buff", "Attack": 0.25}),
]

MINE = {"SkillType": "Normal"}
# What the second parameter names, its owner gets too.
OF_PARTY = {"SkillType": "Advanced", "FirstTarget": "PartyAll", "SecondTarget": "PartyAll"}
ON_ENEMIES = {"SkillType": "Advanced", "FirstTarget": "EnemyAll", "SecondTarget": "EnemyAll"}
NOBODY = {"FirstTarget": "Invalid", "FirstParameter": "Invalid", "SecondTarget": "Invalid",
          "SecondParameter": "Invalid"}

PASSIVE_SKILLS = {
    # name: id, what it raises, by how much at level 1 and for each level more, for whom
    "KeenEdge": (1001, ("Attack", "M_Attack"), 0.10, 0.03, MINE),
    "Fury": (1002, ("CriticalDamageRatio",), 0.25, 0.07, MINE),
    "LuckyStrike": (1003, ("CriticalRatio",), 0.06, 0.02, MINE),
    "Leech": (1004, ("DrainLife",), 0.04, 0.01, MINE | {"Frequency": 1}),
    "LightFeet": (1005, ("EvadeChance",), 0.05, 0.015, MINE),
    "ThickSkin": (1006, ("Defense", "M_Defense"), 0.15, 0.05, MINE),
    "ShieldArm": (1007, ("BlockChance",), 0.08, 0.02, MINE),
    "Stout": (1008, ("MaxHP",), 0.12, 0.04, MINE),
    "SharpEye": (1009, ("Accuracy",), 0.06, 0.02, MINE),
    "QuickMind": (1010, ("Accuracy", "EvadeChance"), 0.04, 0.01, MINE),
    "Pathfinder": (1011, ("HeroExp",), 0.05, 0.02, MINE),
    "Vanguard": (1012, ("Attack", "M_Attack"), 0.05, 0.015,
                 OF_PARTY | {"FirstParameter": "MagicalAtk", "SecondParameter": "PhysicalAtk"}),
    "Guardian": (1013, ("MaxHP",), 0.06, 0.02, OF_PARTY | {"FirstTarget": "Self", "FirstParameter": "HP", "SecondParameter": "HP"}),
    "Dread": (1014, ("Attack", "M_Attack"), 0.05, 0.015,
              ON_ENEMIES | {"FirstParameter": "PhysicalAtk", "SecondParameter": "MagicalAtk"}),
    "Anthem": (1015, ("Attack", "M_Attack"), 0.05, 0.015,
               OF_PARTY | {"FirstParameter": "PhysicalAtk", "SecondParameter": "MagicalAtk"}),
}

# Of formations, by their level.
FORMATION_SKILLS = {
    "Formation_Attack": (2001, ("Attack", "M_Attack"), 0.02, 0.005, MINE),
    "Formation_Defence": (2002, ("Defense", "M_Defense"), 0.06, 0.015, MINE),
    "Formation_Life": (2003, ("MaxHP",), 0.03, 0.0075, MINE),
    "Formation_Critical": (2004, ("CriticalRatio",), 0.04, 0.012, MINE),
}

def all_alike(share):
    """What a potion for battles raises: all of these by the same, since its one line names one number."""
    return dict.fromkeys(("Attack", "M_Attack", "Defense", "M_Defense", "MaxHP"), share)


# Of a good night's sleep and of what a party takes along. They have no levels.
OTHER_SKILLS = [
    ("Rested_1", 3001, {"Attack": 0.05, "M_Attack": 0.05, "Defense": 0.05, "M_Defense": 0.05}),
    ("Rested_2", 3002, {"Attack": 0.08, "M_Attack": 0.08, "Defense": 0.08, "M_Defense": 0.08}),
    ("Rested_3", 3003, {"Attack": 0.12, "M_Attack": 0.12, "Defense": 0.12, "M_Defense": 0.12}),
    ("Tonic_Strength", 3101, all_alike(0.08)),
    ("Tonic_Skin", 3102, all_alike(0.12)),
    ("Tonic_Life", 3103, all_alike(0.16)),
    ("Rations", 3201, {"FindBonusRate": 0.2}),
]


def passive_id(name):
    return PASSIVE_SKILLS[name][0]


def skill_row(name, kind, level, damage, more):
    return {
        "SkillName": name, "UiNameId": name, "UiDescriptionId": name, "Level": level, "Type": kind,
        "UiIconName": f"skill_{name.lower()}", "SkillTarget": "Enemy", "HitCount": 1,
        "SkillRangeType": "None", "SkillRangeTarget": "None", "TargetBuffName": "None",
        "CancelBuffName": "None", "CarpetEffect": "None",
        "SkillDamageValue": round(damage * (1 + MORE_BY_LEVEL[kind] * (level - 1)), 3),
        "ProjectileEffect": "None", "ProjectileCastingEffect": "None", "CastingEffect": "None",
        "EffectHit": "None", "SoundSkillCasting": "None", "SoundSkillMain": "None", "SoundHit": "None",
    } | more | {"SoundCriticalHit": "critical"}


def clip_of(kind, skill):
    """A figure's first clip of each kind strikes, its second one shoots or casts."""
    moves = {"WhirlWind": "Skill_04", "LeapAttack": "Skill_05"}
    return moves.get(skill.get("SkillHandler"), kind + ("_01" if skill.get("SkillDistance", 9) < 4 else "_02"))


def of_level(name, level):
    return name if level == 1 else f"{name}_{level}"


def stronger(values, level, columns):
    """The same with these columns of a skill's level."""
    more = 1 + MORE_BY_LEVEL["Active"] * (level - 1)
    return values | {column: round(values[column] * more, 3) for column in columns if column in values}


def carpet_rows():
    for carpet in CARPETS:
        for level in range(1, LEVELS + 1):
            yield stronger(carpet, level, ["DamageValue"]) | {"UniqueName": of_level(carpet["UniqueName"], level)}


def skill_rows():
    for level in range(1, LEVELS + 1):
        for name, (wait, damage, more) in BASE_ATTACKS.items():
            yield skill_row(name, "Base", level, damage, {"SkillManaGain": 12, "AggroPoint": 10} | more) | {
                "SkillAnimName": clip_of("Attack", more), "AttackReadyInS": wait}
        for name, (cool, damage, more) in ACTIVE_SKILLS.items():
            if "CarpetEffect" in more:
                more = more | {"CarpetEffect": of_level(more["CarpetEffect"], level)}
            if more.get("TargetBuffName") in GROWING_BUFFS:
                more = more | {"TargetBuffName": of_level(more["TargetBuffName"], level)}
            yield skill_row(name, "Active", level, damage, {"AggroPoint": 40} | more) | {
                "SkillAnimName": clip_of("Skill", more), "AttackReadyInS": 0.2, "CoolTime": cool,
                "ManaCost": 100, "KnockBackPoint": 0.15 if damage else 0}


def buff_rows():
    """A condition brings its own effect."""
    levels = [(name, level, seconds, stronger(effects, level, ("Attack", "MagicalAttack", "Defence", "MagicalDefence", "Heal")))
              for name, seconds, effects in BUFFS for level in range(1, LEVELS + 1 if name in GROWING_BUFFS else 2)]
    for name, level, seconds, effects in levels:
        yield {
            "UniqueName": of_level(name, level), "Duration": seconds, "MaxStack": 1, "NextBuff": "None", "SpecGroupName": name,
            "RelayBuff": "None", "EffectName": "None" if "ConditionType" in effects else f"{name}_01",
            "EffectLocationType": "Head" if name in ("Marching", "Rallied") else "Body",
            "LastEffectName": "None",
            "HeadEventName": "None", "IsRemove": True} | effects | {"IconName": f"buff_{name.lower()}"}


def passive_row(name, number, level, values):
    return {"ID": number, "UiNameId": name, "UiDescriptionId": name, "Grade": "B",
            "Level": level} | values | {"SkillIcon": f"passive_{name.lower()}"}


def passive_rows(formation_levels):
    for skills, levels in (PASSIVE_SKILLS, LEVELS), (FORMATION_SKILLS, formation_levels):
        for name, (number, fields, first, more, whom) in skills.items():
            for level in range(1, levels + 1):
                value = round(first + more * (level - 1), 4)
                yield passive_row(name, number, level, dict.fromkeys(fields, value) | NOBODY | whom)
    for name, number, values in OTHER_SKILLS:
        yield passive_row(name, number, 0, values | NOBODY | MINE)


def level_costs():
    for stars in range(1, 6):
        for level in range(2, LEVELS + 1):
            yield {"HeroGrade": f"Grade{stars}", "SkillLevel": level,
                   "GoldCost": 500 * stars * (level - 1) ** 2}
