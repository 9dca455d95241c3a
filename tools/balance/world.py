"""The monsters, and what levels bring."""

from heroes import LAST_LEVEL, fighting_values
from voices import voice_of

MONSTERS = [
    # row, size, life and attack next to a dealer's, base attack, other skills; the large ones are bosses. Two
    # numbers are those of the first and of the last level: whom beginners meet is as strong as others later.
    ("Rat_01", "Small", 0.45, 0.45, "Bite", ""),
    ("Bat_01", "Small", 0.40, 0.50, "Bite", "Screech"),
    ("Mudcrawler_01", "Small", 0.75, 0.40, "Fist", "Bristle"),
    ("Wolf_01", "Medium", 0.60, 0.60, "Bite", "Frenzy"),
    ("Goblin_01", "Medium", 0.65, 0.60, "Spear", "DirtyTrick"),
    ("BombGoblin_01", "Medium", 0.35, 1.20, "Hammer", "Bomb"),
    ("Spider_01", "Medium", 0.70, 0.55, "Web", ""),
    ("Skeleton_01", "Medium", 0.80, 0.60, "Sword", "BoneWall"),
    ("SkeletonArcher_01", "Medium", 0.55, 0.70, "Bow", ""),
    ("Ghoul_01", "Medium", 0.95, 0.60, "Fist", "GraveStench"),
    ("OrcGrunt_01", "Medium", 1.00, 0.66, "Sword", "WarCry"),
    ("OrcArcher_01", "Medium", 0.62, 0.70, "Bow", "Volley"),
    ("Boar_01", "Medium", 0.95, 0.65, "Bite", "Bristle"),
    ("Footpad_01", "Medium", 0.85, 0.70, "Hammer", "DirtyTrick"),
    ("Poacher_01", "Medium", 0.58, 0.70, "Bow", "Volley"),
    ("Sapling_01", "Medium", 1.20, 0.60, "Fist", "BoneWall"),
    ("Extra_01", "Medium", 0.90, 0.55, "Fist", "GraveStench"),
    ("Ghost_01", "Medium", 0.55, 0.62, "Gloom", "Screech"),
    ("Scorpion_01", "Medium", 0.85, 0.66, "Spear", "Frenzy"),
    ("Revenant_01", "Medium", 0.95, 0.67, "Axe", "WarCry"),
    ("Ember_01", "Medium", 0.52, 0.70, "Ember", ""),
    ("RatKing_01", "Large", (3.1, 6), (1.05, 1.6), "Bite", "WarCry"),
    ("PotatoBeetle_01", "Large", (3.1, 6), (1.05, 1.6), "Bite", "Bristle"),
    ("Puddle_01", "Large", (3.1, 6), (1.05, 1.6), "Bite", "DirtyTrick"),
    ("GreatWolf_01", "Large", (3.1, 6), (1.05, 1.6), "Bite", "Frenzy"),
    ("TrollChief_01", "Large", 5.5, 1.5, "Fist", "TrollSmash"),
    ("Lich_01", "Large", 5.5, 1.8, "Gloom", "GraveCold StoneGaze DeathsToll"),
    ("Dragon_01", "Large", 5.8, 1.55, "Bite", "Dragon_01_Skill_01"),
    ("Bear_01", "Large", 5.2, 1.5, "Bite", "Frenzy"),
    ("Ogre_01", "Large", 5.2, 1.5, "Hammer", "TrollSmash"),
    ("DeathKnight_01", "Large", 5.0, 1.5, "Axe", "WarCry TrollSmash"),
    ("Spectre_01", "Large", 5.0, 1.6, "Gloom", "GraveCold StoneGaze"),
    ("ShadowDragon_01", "Large", 5.8, 1.6, "Bite", "Dragon_01_Skill_01 GraveCold"),

    # Each ends one stage of the campaign, with one trick. Those of a part are equally strong: who stands fast has
    # less life. The porter is the lich, back in uniform.
    ("BossInspector_01", "Large", 5.2, 1.5, "Spear", "Belittle"),
    ("BossSmoker_01", "Large", 5.2, 1.5, "Spear", "HotAsh"),
    ("BossDustBunny_01", "Large", 5.2, 1.5, "Fist", "Murk"),
    ("BossLongStay_01", "Large", 4.7, 1.5, "Axe", "StandFast"),
    ("BossLateDiner_01", "Large", 5.2, 1.5, "Bite", "SecondHelping"),
    ("BossDoorman_01", "Large", 5.2, 1.5, "Sword", "HardKnock"),
    ("BossBackDoorman_01", "Large", 5.2, 1.5, "Bow", "Volley"),
    ("BossStoker_01", "Large", 5.2, 1.5, "Fist", "HotAsh"),
    ("BossMilestone_01", "Large", 5.2, 1.5, "Fist", "TrollSmash"),
    ("BossAlmostHat_01", "Large", 5.2, 1.5, "Bite", "Bristle"),
    ("BossLog_01", "Large", 5.2, 1.5, "Bite", "Snap"),
    ("BossSockThief_01", "Large", 5.2, 1.5, "Bite", "Screech"),
    ("BossCashier_01", "Large", 5.2, 1.5, "Hammer", "ServiceCharge"),
    ("BossBellhop_01", "Large", 5.2, 1.5, "Spear", "WarCry"),
    ("BossCoachHorse_01", "Large", 5.2, 1.5, "Hammer", "HardKnock"),
    ("BossOtherOgre_01", "Large", 5.2, 1.5, "Fist", "Frenzy"),
    ("BossLampSnuffer_01", "Large", 5.2, 1.5, "Fist", "Murk"),
    ("BossEavesdropper_01", "Large", 5.2, 1.5, "Fist", "Grasp"),
    ("BossLostClerk_01", "Large", 5.2, 1.5, "Gloom", "LongStory"),
    ("BossDeadEnd_01", "Large", 4.7, 1.5, "Fist", "StandFast"),
    ("BossNightPorter_01", "Large", 5.5, 1.8, "Gloom", "GraveCold StoneGaze DeathsToll"),
    ("BossStepmother_01", "Large", 5.0, 1.5, "Gloom", "Belittle"),
    ("BossUnderstudy_01", "Large", 5.0, 1.5, "Sword", "WarCry"),
    ("BossSpoiler_01", "Large", 5.0, 1.5, "Spear", "Sting"),
    ("BossBride_01", "Large", 5.0, 1.5, "Sword", "ColdFeet"),
    ("BossSubplot_01", "Large", 5.0, 1.6, "Fist", "LongStory"),
    ("BossPlotHole_01", "Large", 5.0, 1.6, "Fist", "Grasp"),
    ("BossUnpaidBill_01", "Large", 5.0, 1.6, "Bite", "ServiceCharge"),
    ("BossEditor_01", "Large", 5.0, 1.6, "Gloom", "RedPen"),
    ("BossSequel_01", "Large", 5.5, 1.6, "Bite", "Frenzy"),
    ("BossFirstDraft_01", "Large", 5.5, 1.6, "Ember", "HotAsh"),
    ("BossCliffhanger_01", "Large", 5.5, 1.6, "Bite", "HardKnock"),
    ("BossDeusExMachina_01", "Large", 5.5, 1.6, "Gloom", "StoneGaze"),
    ("Tutorial_Boss_01", "Large", 8.0, 1.0, "Bite", "Tutorial_Boss_01_Skill_01"),
]

# They fill the time between two waves of the infinite dungeon: row, size, life, what a kill scores.
# Its result counts kills by size, so no other monster has one in the table.
MIMICS = [("SmallMimic_01", "Small", 0.1, 5), ("Mimic_01", "Medium", 0.16, 10), ("GoldMimic_01", "Large", 0.24, 30)]
KILL_POINTS, BOSS_KILL_POINTS = 20, 150
LOOKS = {name: size for name, size, *_ in MONSTERS} | {name: "Medium" for name, *_ in MIMICS}

HANDS = {"Web", "Bow", "Gloom", "Ember"}  # attacks from afar

# Who looks and fights like another, and has so many times its life: the guild raid's bosses and the advent's guest.
RELATIVES = {"RaidTrollChief_01": ("TrollChief_01", 12), "RaidDeathKnight_01": ("DeathKnight_01", 12),
             "RaidDragon_01": ("Dragon_01", 12), "DragonsSister_01": ("Dragon_01", 1)}


def monster_rows():
    rows = {row["UniqueName"]: row for row in fighter_rows(MONSTERS)}
    yield from rows.values()
    for name, size, life, points in MIMICS:
        for row in fighter_rows([(name, "Small", life, 0.08, "Bite", "")]):
            yield row | {"KillPoint": points, "HeroSizeType": size}
    for name, (other, times) in RELATIVES.items():
        row = rows[other]
        yield row | {"UniqueName": name, "UiNameId": name, "Personality": name, "HPMin": row["HPMin"] * times,
                     "HPMax": row["HPMax"] * times}


def personality_rows():
    """Each monster has one of its own, whose text a tap on it shows. It neither gambles nor shops."""
    for row in monster_rows():
        name = row["Personality"]
        yield {"UniqueName": name, "UiDescId": name, "GamblingGold": 0, "ShopMaxGold": 0, "ShopMaxValue": 0}


def first_and_last(share):
    return share if isinstance(share, tuple) else (share, share)


def fighter_rows(monsters):
    for name, size, life, attack, base, skills in monsters:
        is_boss = size == "Large"
        script = "BattleBomber" if skills == "Bomb" else "BattleBoss" if skills else "BattleMonster"
        values = fighting_values("Dealer", 1)
        for column, share in zip(("HPMin", "HPMax"), first_and_last(life)):
            values[column] = round(values[column] * share)
        for column, share in zip(("PhysicalAtkMin", "PhysicalAtkMax"), first_and_last(attack)):
            values[column] = round(values[column] * share * 0.75)
        row = {
            "UniqueName": name, "SetID": 0, "EvolutionLevel": 0, "MinLevel": 1, "MaxLevel": 500,
            "LevelLimit": LAST_LEVEL, "IsCollectable": False, "Grade": "Grade1",
            "GivenAtInitialization": False, "ActorName": name, "ActorType": "Monster", "UiNameId": name,
            "UiDescriptionId": "None", "FaceIconName": f"face_{name.lower()}", "BaseFoeType": "Enemy",
            "AttackType": "Ranged" if base in HANDS else "Melee", "RelicActorName1": "None",
            "RelicActorName2": "None", "NPCTacticsOnInit": "InnSpawnMonster",
            "StandbyTacticsName": "InnSpawnMonster",
            "BattleTacticsName": script, "InitialHitBoxOn": True,
            "IsBoss": is_boss, "HeroClassType": "Dealer", **values, "ReinforceGrowthBonus": 3,
            "ReinforceCurveType": 1, "KillPoint": BOSS_KILL_POINTS if is_boss else KILL_POINTS,
            "HeroSizeType": "None", "Skill1": base,
            "Personality": name, "GenderType": "None", "HeroMasteryType": "None",
            "HeroVoiceSpec": voice_of(name, "None"),
        }
        row |= {f"Skill{slot}": skill for slot, skill in enumerate(skills.split(), 2)}
        if is_boss:
            row |= {"ResistStun": 0.5, "ResistFreeze": 0.5, "ResistKnockback": 0.9}
        yield row


def gold(level):
    return 60 + 25 * level


def hero_exp(level):
    return 20 + 8 * level


def hero_level_rows():
    """What it takes to reach a level: about two victories in a stage of one's own level, nine at the end."""
    for level in range(1, LAST_LEVEL + 1):
        need = hero_exp(level) * (1.5 + level / 8 + (level / 20) ** 3) if level > 1 else 0
        yield {"Level": level} | {f"Exp{stars}": round(need * (0.85 + 0.15 * stars)) for stars in range(1, 6)}


def player_level_rows():
    for level in range(1, 101):
        yield {"Exp": 30 * level - 20, "MaxStamina": 60 + level}


# name, the five places of the three by three, its two skills
FORMATIONS = [
    (101, "Wedge", (1, 2, 3, 5, 8), 2001, 2003),
    (201, "Wall", (1, 3, 7, 8, 9), 2002, 2003),
    (301, "Arrowhead", (1, 3, 5, 7, 8), 2001, 2004),
    (401, "Circle", (2, 4, 5, 6, 8), 2002, 2004),
]
FORMATION_LEVELS = 20


def formation_rows():
    for first, name, places, one, two in FORMATIONS:
        for level in range(1, FORMATION_LEVELS + 1):
            yield {"UniqueID": first + level - 1, "UIName": name, "GoldCost": 400 * level * (level - 1),
                   "Lv": level} | {
                f"PositionNumber{member}": place for member, place in enumerate(places, 1)} | {
                "Passive1": one, "Passive2": two}


LOOK_SIZES = {"Small": (0.8, 0.3), "Medium": (1.0, 0.45), "Large": (1.7, 0.9)}


def actor_rows(rows):
    """How everyone in the hero table looks and moves."""
    seen = set()
    for row in rows:
        name = row["ActorName"]
        if name in seen:
            continue
        seen.add(name)
        size = LOOKS.get(name, row["HeroSizeType"])
        scale, radius = LOOK_SIZES[size]
        yield {
            "ActorUniqueName": name, "PrefabName": name, "Size": size,
            "CollisionRadius": radius, "SightRadius": 15, "StaringAngle": 30, "BodyRadius": radius,
            "WalkSpeed": 1.2, "RunSpeed": 3.5, "RotateSpeed": 540, "FusionMoveSpeed": 1.5,
            "ModelScale": scale, "KnockBackType": "Stand" if size == "Large" else "Fly",
            "InnWalkAniType": "WALK_01", "DungeonWalkAniType": "WALK_01", "InnRunAniType": "RUN_01",
            "DungeonRunAniType": "RUN_01", "DrinkProp": "Mug_01", "LevelUpEffect": "None",
            "DownStartEffect": "None", "SleepBaseEffect": "Sleep_01",
            "WalkSoundR": "None", "WalkSoundL": "None",
            "RunSoundR": "None", "RunSoundL": "None", "SitSound": "None", "StandUpSoundR": "None",
            "StandUpSoundL": "None", "DownSound": "None", "AuraEffectName": "None",
            "WeaponAuraEffectName": "None",
        }


def model_rows(rows):
    for name in dict.fromkeys(row["ActorName"] for row in rows):
        yield {"UniqueName": name, "VariantFrom": name}
