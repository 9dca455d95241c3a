"""The stages of the campaign and of the daily, guerrilla, advent and infinite dungeons, with their waves and names."""

from items import (CLASS_STONE_HEAP, ORE_HEAP, PROVISIONS, RARITIES, TIMBER_AND_STONE, TREASURES, stage_drops)
from texts import followed_by, text_row
from world import BOSS_KILL_POINTS, KILL_POINTS, MIMICS, gold, hero_exp

MOST_SECONDS_BETWEEN_WAVES = 12  # the first monsters fall sooner
STAGES_OF_A_DUNGEON = 15

# A dungeon has three parts of five stages. A stage is its name, who is met in it, its place, and who ends it:
# somebody whom that name announces. Neighbours look different. All difficulties have the same stages, only stronger.
CELLARS = [
    ("Behind the Beer Barrels", "맥주통 뒤편", "Di Balik Tong Bir", "Rat Rat Bat", "BeerCellar_01", "RatKing"),
    ("The Potato Store", "감자 창고", "Gudang Kentang", "Rat Bat Bat", "PotatoStore_01", "PotatoBeetle"),
    ("A Puddle with Opinions", "성질 있는 웅덩이", "Genangan Keras Kepala", "Rat Mudcrawler Bat", "PuddleCave_01", "Puddle"),
    ("Somebody Left the Gate Open", "누가 문을 열어 뒀나", "Gerbang Lupa Ditutup", "Wolf Mudcrawler Rat", "Cave01_01", "GreatWolf"),
    ("The Chief's Pantry", "우두머리의 식료품실", "Dapur Kepala Troll", "Wolf Goblin Bat", "Pantry_01", "TrollChief"),

    ("Goblin Market", "고블린 장터", "Pasar Goblin", "Goblin Goblin Spider", "GoblinMarket_01", "BossInspector"),
    ("No Smoking", "화기 엄금", "Dilarang Merokok", "Goblin BombGoblin Wolf", "PowderStore_01", "BossSmoker"),
    ("The Dusty Stairs", "먼지투성이 계단", "Tangga Berdebu", "Spider Skeleton Rat", "DustyStairs_01", "BossDustBunny"),
    ("The Previous Guests", "지난번 손님들", "Tamu Terdahulu", "Skeleton SkeletonArcher Bat", "OldBedrooms_01", "BossLongStay"),
    ("A Cold Study", "싸늘한 서재", "Ruang Baca Dingin", "Skeleton Ghoul SkeletonArcher", "ColdStudy_01", "Lich"),

    ("Late Supper", "늦은 저녁 식사", "Makan Larut Malam", "Ghoul Skeleton Spider", "DiningHall_01", "BossLateDiner"),
    ("The Orcs' Front Door", "오크네 현관", "Pintu Depan Orc", "OrcGrunt Goblin BombGoblin", "OrcGate_01", "BossDoorman"),
    ("The Orcs' Back Door", "오크네 뒷문", "Pintu Belakang Orc", "OrcGrunt OrcArcher Wolf", "OrcYard_01", "BossBackDoorman"),
    ("It's Getting Warm", "점점 따뜻해져요", "Mulai Panas", "OrcGrunt Ghoul BombGoblin", "BoilerRoom_01", "BossStoker"),
    ("The Oldest Tenant", "가장 오래된 세입자", "Penyewa Tertua", "OrcGrunt OrcArcher BombGoblin", "DragonsBed_01", "Dragon"),
]

COACH_ROAD = [
    ("The First Milestone", "첫 번째 이정표", "Tonggak Pertama", "Boar Boar Wolf", "Road01_01", "BossMilestone"),
    ("A Dropped Hatbox", "떨어진 모자 상자", "Kotak Topi Terjatuh", "Boar Footpad Bat", "AutumnLane_01", "BossAlmostHat"),
    ("The Shortcut", "지름길", "Jalan Pintas", "Wolf Sapling Boar", "Swamp_01", "BossLog"),
    ("Follow the Socks", "양말을 따라서", "Ikuti Kaus Kaki", "Skeleton Boar Poacher", "NestingRocks_01", "BossSockThief"),
    ("Somebody's Picnic", "누군가의 소풍", "Piknik Entah Siapa", "Sapling Footpad Poacher", "PicnicMeadow_01", "Bear"),

    ("The Toll Gate", "통행료 받는 문", "Gerbang Tol", "Footpad Footpad Poacher", "Road01_02", "Ogre"),
    ("Exact Change Only", "거스름돈 없음", "Harap Uang Pas", "Footpad BombGoblin Poacher", "CountingHouse_01", "BossCashier"),
    ("The Porter's Rearguard", "지배인의 후위대", "Pengawal Si Portir", "Skeleton SkeletonArcher Footpad", "LuggageTrail_01", "BossBellhop"),
    ("The Overturned Coach", "뒤집힌 마차", "Kereta Terguling", "Boar Poacher BombGoblin", "OverturnedCoach_01", "BossCoachHorse"),
    ("The Other Toll Gate", "또 통행료 받는 문", "Gerbang Tol Satunya", "Footpad Sapling Poacher", "MountainGate_01", "BossOtherOgre"),

    ("After Dark", "해가 진 뒤", "Selepas Gelap", "Wolf Sapling SkeletonArcher", "Road01_03", "BossLampSnuffer"),
    ("The Trees Lean In", "기울어 오는 나무들", "Pohon-pohon Merunduk", "Sapling Sapling Spider", "LeaningTrees_01", "BossEavesdropper"),
    ("Lost Property", "분실물", "Barang Hilang", "Skeleton Footpad Poacher", "LostProperty_01", "BossLostClerk"),
    ("No Through Road", "막다른 길", "Jalan Buntu", "Ghoul Sapling SkeletonArcher", "DeadEnd_01", "BossDeadEnd"),
    ("The Last Stop", "종점", "Perhentian Terakhir", "Skeleton Poacher BombGoblin", "CoachStop_01", "BossNightPorter"),
]

UNFINISHED_STORY = [
    ("Once Upon a Time", "옛날 옛적에", "Pada Suatu Hari", "Extra Extra Ghost", "ThroneRoom_01", "BossStepmother"),
    ("A Cast of Thousands", "수천 명의 단역", "Seribu Figuran", "Extra Revenant Ghost", "Theatre_01", "BossUnderstudy"),
    ("The Sting in the Tale", "이야기의 가시", "Sengat di Ujung Kisah", "Scorpion Extra Ghost", "Desert_01", "BossSpoiler"),
    ("Left at the Bridge", "다리에서 왼쪽", "Belok Kiri di Jembatan", "Revenant Scorpion SkeletonArcher", "Bridge_01", "BossBride"),
    ("A Knight Without a Quest", "할 일 없는 기사", "Kesatria Tanpa Tugas", "Revenant Extra Ghost", "Story01_01", "DeathKnight"),

    ("Meanwhile", "한편 그 무렵", "Sementara Itu", "Scorpion Ghost Ember", "Beach_01", "BossSubplot"),
    ("A Hole in the Plot", "줄거리의 구멍", "Lubang di Alur", "Extra Ghost Ghost", "PlotHole_01", "BossPlotHole"),
    ("The First Guest", "첫 손님", "Tamu Pertama", "Revenant Ember Ghost", "OldInn_01", "BossUnpaidBill"),
    ("Crossed Out", "지워진 줄", "Dicoret", "Scorpion Revenant Ember", "BlottedPage_01", "BossEditor"),
    ("The Ghost Writer", "유령 작가", "Sang Penulis Hantu", "Ghost Extra Revenant", "Story01_02", "Spectre"),

    ("And Then?", "그래서요?", "Lalu?", "Ember Scorpion Ghost", "Nursery_01", "BossSequel"),
    ("Burnt Drafts", "불탄 초고", "Naskah-naskah Hangus", "Ember Revenant Ember", "BurntLibrary_01", "BossFirstDraft"),
    ("The Cliffhanger", "벼랑 끝", "Bersambung", "Scorpion Ember BombGoblin", "Cliff_01", "BossCliffhanger"),
    ("The Last Page but One", "끝에서 두 번째 장", "Sehalaman Lagi", "Revenant Ghost Ember", "LastPage_01", "BossDeusExMachina"),
    ("How It Ends", "이야기의 끝", "Akhir Ceritanya", "Revenant Ember Ghost", "Story01_03", "ShadowDragon"),
]

# the key of its name, that of its waves, its stages
DUNGEONS = [("Cellars", "Cellar", CELLARS), ("CoachRoad", "Road", COACH_ROAD),
            ("UnfinishedStory", "Story", UNFINISHED_STORY)]

# name, its mark in the names of waves, each dungeon's first and last level, stamina, times the reward.
# The main quest leads through all Easy stages before any other is needed.
DIFFICULTIES = [
    ("Easy", "", ((1, 11), (12, 19), (20, 24)), 7, 1.0),
    ("Normal", "N", ((25, 32), (33, 39), (40, 45)), 9, 1.2),
    ("Hard", "H", ((45, 50), (51, 55), (56, 60)), 12, 1.5),
]

# day, title, place, who is met, boss, drop set. On the weekend there is gold, and experience.
DAYS = [
    ("Monday", ("The Pantry", "식료품 창고", "Gudang Makanan"), "Pantry_01", "Rat Boar Bat", "BossLateDiner", PROVISIONS),
    ("Tuesday", ("The Timber Yard", "목재 야적장", "Gudang Kayu"), "AutumnLane_01", "Sapling Footpad Poacher", "BossLog", TIMBER_AND_STONE),
    ("Wednesday", ("The Old Mine", "옛 광산", "Tambang Tua"), "DeadEnd_01", "Mudcrawler Scorpion Goblin", "BossDeadEnd", ORE_HEAP),
    ("Thursday", ("The Standing Stones", "선돌 언덕", "Batu Tegak"), "Cliff_01", "Wolf Ghost Sapling", "BossMilestone", CLASS_STONE_HEAP),
    ("Friday", ("The Strongroom", "금고실", "Ruang Harta"), "CountingHouse_01", "Skeleton Revenant SkeletonArcher", "BossCashier", TREASURES),
    ("Saturday", ("Market Day", "장날", "Hari Pasar"), "GoblinMarket_01", "Footpad Goblin Poacher", "BossInspector", "RewardGold"),
    ("Sunday", ("The Tilting Yard", "마상 시합장", "Lapangan Tanding"), "Story01_01", "OrcGrunt Extra OrcArcher", "DeathKnight", "HeroExpReward"),
]
DAILY_TIERS = [("Easy", "I", 5), ("Normal", "II", 22), ("Hard", "III", 44)]

# Each is found in the stages of the campaign from its level on.
GUERRILLAS = [
    (("A Hole in the Skirting", "굽도리의 구멍", "Lubang di Kaki Dinding"), 3, "Cave01_02", "Rat Goblin Rat", "BossDustBunny", "VeryEasy"),
    (("The Smugglers' Cupboard", "밀수꾼의 벽장", "Lemari Penyelundup"), 12, "PowderStore_01", "Footpad Goblin Poacher", "BossSmoker", "Easy"),
    (("The Highwaymen's Savings", "노상강도의 저금", "Tabungan Para Begal"), 24, "NestingRocks_01", "Footpad BombGoblin Poacher", "BossSockThief", "Normal"),
    (("The Miser's Tomb", "구두쇠의 무덤", "Makam Si Kikir"), 36, "Cave01_03", "Revenant Ghost Extra", "BossUnpaidBill", "Hard"),
    (("The Dragon's Other Purse", "용의 비상금", "Dompet Lain Sang Naga"), 48, "DragonsBed_01", "Ember Scorpion Ember", "Dragon", "VeryHard"),
]
GUERRILLA_CHANCE = 0.15

# The wings of the advent's map, "Wing_1" and so on among the locations: the name of its stages, icon, place, who is met, boss, the levels of its stages.
ADVENT = 1
WINGS = [
    (("The Luggage Room", "짐 보관실", "Ruang Koper"), "face_bossbellhop_01", "LostProperty_01", "Goblin Footpad Rat", "BossBellhop", (4, 9, 14)),
    (("The Steam Bath", "증기탕", "Pemandian Uap"), "face_bossstoker_01", "BoilerRoom_01", "Mudcrawler Ember Ghost", "BossStoker", (20, 26, 32)),
    (("The Best Suite", "특실", "Kamar Terbaik"), "face_dragon_01", "ThroneRoom_01", "Ember Scorpion OrcArcher", "DragonsSister", (39, 46, 53)),
]
LADDER = [(20, "Gold", 2000), (60, "Gem", 20), (120, "Item", 6101), (200, "Gold", 8000), (320, "Mileage", 50),
          (480, "Gem", 50), (700, "Item", 7009), (1000, "Gold", 30000), (1400, "Gem", 100),
          (2000, "Hero", "41_SnowQueen_01")]
MONEY_ICONS = {"Gold": "coinicon", "Gem": "jewelicon", "Mileage": "mileageicon"}

# The tower meets the campaign's monsters again, stage by stage, with a boss in every fifth wave.
TOWER_WAVES, SECONDS_BETWEEN_TOWER_WAVES = 60, 20
# Mimic coins for the day: up to that place, or within so many hundredths of a percent.
TOWER_RANKS = [("Rank", 1, 500), ("Rank", 2, 420), ("Rank", 3, 360), ("Rank", 10, 280), ("Percentage", 5000, 200),
               ("Percentage", 7500, 150), ("Percentage", 10000, 100)]
# Beside gold, every tenth wave gives one of these in turn: kind, slot, picture.
TOWER_PIECES = [("Equipment", "Weapon", "item_blade_{}"), ("Rune", "AtkRune", "rune_attackrune")]


# The area, and its boss's level, place and name.
RAIDS = [("Marsh", 15, "Swamp_01", "TrollChief"), ("Keep", 35, "Story01_01", "DeathKnight"),
         ("Peaks", 55, "Cliff_01", "Dragon")]


class Tables(dict):
    """Rows by the name of their table."""

    def add(self, table, row):
        self.setdefault(table, []).append(row)

    def name(self, table, key, words):
        self.add(table, text_row(key, words))

    def wave(self, group, index, monsters, **columns):
        places = [f"{name}_01" for name in monsters] + ["NONE"] * (9 - len(monsters))
        self.add("WaveSpec_Data", {
            "WaveGroup": group, "Index": index, "WaveTimeSec": 0, "WaveLevel": 0
        } | {f"MonsterName{place}": monster for place, monster in enumerate(places, 1)} | columns)

    def stage(self, table, kind, name, group, level, place, stamina, met, boss, columns):
        """Three waves, the more crowded the higher the level, with the boss in the last."""
        crowd = met.split() * 2
        size = 2 + (level > 5) + (level >= 40)
        seconds = min(6 + level // 4, MOST_SECONDS_BETWEEN_WAVES)
        for index, monsters in enumerate((crowd[:size], crowd[:size + 1], crowd[:2] + [boss]), 1):
            self.wave(group, index, monsters, WaveTimeSec=(index - 1) * seconds)
        self.add(table, {
            "StageIndex": len(self.get(table, ())) + 1, "UniqueName": name, "UiStageNameId": name, "StageLevel": level,
            # Heroes have better equipment by then, and so have those below; at last the best of both meet.
            "ReinforcementMod": round(level * level / 220 + 0.7 * max(level - 45, 0)), "Type": kind, "LevelActorName": place,
            "WaveGroupName": group, "RequireActingpower": stamina, "AggroPoint": 100} | columns)


def rewards(level, stamina, times):
    return {"PlayerExpReward": stamina, "HeroExpReward": round(hero_exp(level) * times),
            "RewardGold": round(gold(level) * times)}


def campaign(tables):
    """Only a dungeon's first stage has "_01" in its name, only a difficulty's last "_15" in that of its waves."""
    for dungeon, (key, waves, stages) in enumerate(DUNGEONS, 1):
        for tier, (difficulty, mark, levels, stamina, times) in enumerate(DIFFICULTIES):
            first, last = levels[dungeon - 1]
            for number, (*words, met, place, boss) in enumerate(stages, 1):
                name = f"Scenario{dungeon:02}_{tier * STAGES_OF_A_DUNGEON + number:02}"
                level = first + round((last - first) * (number - 1) / (STAGES_OF_A_DUNGEON - 1))
                found = sum(level >= guerrilla[1] for guerrilla in GUERRILLAS)
                tables.name("LangSpecStageNameScenario_Data", name, words)
                tables.stage("StageSpec_Scenario", "Scenario", name, f"{waves}{mark}_{number:02}", level, place, stamina, met, boss, {
                    "DungeonIndex": dungeon, "DungeonUiNameId": key, "Difficulty": difficulty, "RewardMin": 1,
                    "RewardMax": 3, "DropSetId": stage_drops(tier, dungeon), **rewards(level, stamina, times),
                    "GuerrillaDungeonProb": GUERRILLA_CHANCE if found else 0, "MinGuerrillaDungeonID": max(found - 1, 1),
                    "MaxGuerrillaDungeonID": max(found, 1), "LockedContents": False})

    # Where new players see what a battle is.
    tables.name("LangSpecStageNameScenario_Data", "Tutorial_Battle", ("The Dream", "꿈속의 전투", "Mimpi"))
    tables.wave("Tutorial", 1, ["Goblin", "Goblin", "Wolf", "Tutorial_Boss"])
    tables.add("StageSpec_Scenario", {
        "StageIndex": 1001, "UniqueName": "Tutorial_Battle", "UiStageNameId": "Tutorial_Battle",
        "StageLevel": 1, "Type": "Scenario", "LevelActorName": "Cave01_01", "WaveGroupName": "Tutorial",
        "RequireActingpower": 0, "AggroPoint": 100, "DungeonIndex": 0, "DungeonUiNameId": "Cellars",
        "Difficulty": "Easy", "RewardMin": 0, "RewardMax": 0, "DropSetId": 0, "PlayerExpReward": 0,
        "HeroExpReward": 0, "RewardGold": 0, "LockedContents": False})


def daily(tables):
    for day, words, place, met, boss, prize in DAYS:
        tables.name("LangSpecTitleNameWeekly_Data", day, words)
        for tier, (difficulty, numeral, level) in enumerate(DAILY_TIERS):
            name, stamina = f"Daily_{day}_{tier + 1}", 6 + 2 * tier
            paid = rewards(level, stamina, 1)
            found = prize[tier] if prize == TREASURES else prize
            drops = (0, 0, 0) if prize in paid else (found, 4 + 3 * tier, 6 + 4 * tier)
            if prize in paid:
                paid[prize] *= 5
            tables.name("LangSpecStageNameWeekly_Data", name, followed_by(words, numeral))
            tables.stage("StageSpec_Weekly", "Weekly", name, name, level, place, stamina, met, boss, {
                "UiTitleNameId": day, "Week": day, "Difficulty": difficulty, **paid,
                **dict(zip(("DropSetId", "MinRewardCount", "MaxRewardCount"), drops))})


def guerrilla(tables):
    for number, (words, level, place, met, boss, difficulty) in enumerate(GUERRILLAS, 1):
        name = f"Guerrilla_{number}"
        tables.name("LangSpecStageNameGuerrilla_Data", name, words)
        tables.stage("StageSpec_Guerrilla", "Guerrilla", name, name, level, place, 3, met, boss, {
            "RewardGold": 6 * gold(level), "HeroExpReward": 0, "Difficulty": difficulty})


def advent(tables):
    for wing, (words, icon, place, met, boss, levels) in enumerate(WINGS, 1):
        for number, level in enumerate(levels, 1):
            name, stamina = f"Advent_{wing}_{number}", 4 + 2 * wing
            tables.name("LangSpecStageNameAdvent_Data", name, followed_by(words, number))
            tables.stage("AdventSpec_DungeonStage", "Advent", name, name, level, place, stamina, met, boss, {
                "GroupID": ADVENT, "DungeonIndex": wing, "DungeonUiNameId": f"Wing_{wing}",
                "DungeonEnabledIconName": icon, "DungeonDisabledIconName": icon, "RequireActingticket": 1,
                "RewardPoint": 10 + level, **rewards(level, stamina, 1)})
    for rung, (points, kind, value) in enumerate(LADDER, 1):
        tables.add("AdventSpec_Reward", {
            "RewardGroupID": ADVENT, "RewardID": rung, "AchievePoint": points, "RewardType1": kind, "Value1": value,
            "Value1Icon": MONEY_ICONS.get(kind, "None"), "RewardType2": "None", "Value2": "None", "Value2Icon": "None"})


def tower(tables):
    tables.add("StageSpec_Mimic", {
        "StageIndex": 1, "UniqueName": "MimicTower", "UiStageNameId": "MimicTower", "StageLevel": 1,
        "ReinforcementMod": 0, "Type": "Infinite", "LevelActorName": "InfiniteDungeon_01", "WaveGroupName": "Tower",
        "RequireActingpower": 0, "AggroPoint": 100})
    stages = [(met.split(), boss) for *_, listed in DUNGEONS for *_, met, _, boss in listed]
    for index in range(1, TOWER_WAVES + 1):
        met, boss = stages[(index - 1) % len(stages)]
        level = round(1.2 * index)
        has_boss = index % 5 == 0
        crowd = met[:2] + [boss] if has_boss else (met * 2)[:3 + (index > 5) + (index > 30)]
        timing = {"WaveTimeSec": (index - 1) * SECONDS_BETWEEN_TOWER_WAVES, "WaveLevel": level - 1}
        # Five reserves of the wave's level skip it, for its monsters' points and those of a few mimics.
        tables.wave("Tower", index, crowd, **timing, ReinforcementMod=round(level * level / 220),
                    SkipPower=party_power(level),
                    SkipScore=KILL_POINTS * len(crowd) + has_boss * (BOSS_KILL_POINTS - KILL_POINTS) + 150)
        tables.wave("Tower_Bonus", index, [name.removesuffix("_01") for name, *_ in MIMICS], **timing)

    for kind, ranking, coins in TOWER_RANKS:
        tables.add("InfiniteRankRewardSpec_RankingRewardData",
                   {"RankType": kind, "Ranking": ranking, "PointReward": coins})
    for wave in range(5, TOWER_WAVES + 1, 5):
        kind, slot, picture, amount, rarity = "Gold", "Invalid", "None", 600 * wave, "None"
        if wave % 10 == 0:
            kind, slot, picture = TOWER_PIECES[(wave // 10 - 1) % len(TOWER_PIECES)]
            grade = min(2 + wave // 20, RARITIES[-1])
            picture, amount, rarity = picture.format(grade), 1, f"Grade{grade}"
        tables.add("InfiniteRankRewardSpec_PointRewardData", {
            "Point": wave, "GemReward": 10 + 2 * wave, "RewardType": kind, "RewardAmount": amount,
            "RewardItemSubCategory": slot, "RewardItemRarity": rarity, "RewardTextureName": picture})


def party_power(level):
    """About that of five heroes who have come so far."""
    return 1500 + 16 * level * level


def guild_raid(tables):
    """One for each area of GuildExplorationSpec_Data.csv, with nobody in it but the boss.

    That is not reinforced: the guild's damage is counted against the life of its level alone."""
    for number, (area, level, place, boss) in enumerate(RAIDS, 1):
        name = f"GuildRaid_{number}"
        tables.wave(name, 1, ["Raid" + boss])
        tables.add("StageSpec_GuildRaid", {
            "StageIndex": number, "UniqueName": name, "UiStageNameId": area, "StageLevel": level,
            "ReinforcementMod": 0, "Type": "GuildRaid", "LevelActorName": place,
            "WaveGroupName": name, "RequireActingpower": 10, "AggroPoint": 100, "UiStageDescription": f"{area}_Boss",
            "DropRewardMin": 1, "DropRewardMax": 3, "DropSetId": TREASURES[number - 1], "RewardGold": 3 * gold(level),
            "BackgroundImage": f"raid_area_{area.lower()}"})


def all_tables():
    tables = Tables()
    for write in campaign, daily, guerrilla, advent, tower, guild_raid:
        write(tables)
    return tables
