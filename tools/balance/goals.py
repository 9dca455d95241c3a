"""What quests ask for and what they open, in the words of story.py and errands.py."""

import dungeons

# By the key of a goal's words. Places and items are {0}; so is the count of any other deed.
WORDS = {
    "Bring": ("{0} {1}/{2}", "{0} {1}/{2}", "{0} {1}/{2}"),
    "Dungeon": ('Clear "{0}"', '"{0}" 클리어', 'Tuntaskan "{0}"'),
    "Exploration": ("Explore {0} ×{1}", "{0} 탐험 {1}회", "Jelajahi {0} ×{1}"),
    "Restaurant": ("Cook in the restaurant ×{0}", "식당에서 요리 {0}회", "Masak di restoran ×{0}"),
    "Alchemy": ("Brew in the laboratory ×{0}", "연금술실에서 제조 {0}회", "Meramu di lab ×{0}"),
    "Bedroom": ("Let a hero sleep in ×{0}", "영웅 푹 재우기 {0}회", "Tidurkan pahlawan ×{0}"),
    "FirstDraw": ("Hire a hero in the gem shop", "보석 상점에서 영웅 고용", "Rekrut pahlawan di toko permata"),
    "ReturnHero": ("Trade with the broker ×{0}", "중개인과 거래 {0}회", "Bertukar dengan makelar ×{0}"),
    "CashShopHero": ("Hire heroes in the gem shop ×{0}", "보석 상점에서 영웅 고용 {0}회", "Rekrut pahlawan di toko permata ×{0}"),
    "BlacksmithReinforce": ("Reinforce equipment ×{0}", "장비 강화 {0}회", "Perkuat peralatan ×{0}"),
    "BlacksmithCraft": ("Craft equipment ×{0}", "장비 제작 {0}회", "Buat peralatan ×{0}"),
    "BlacksmithDisassemble": ("Take equipment apart ×{0}", "장비 분해 {0}회", "Bongkar peralatan ×{0}"),
    "BlacksmithModify": ("Tune equipment ×{0}", "장비 개조 {0}회", "Modifikasi peralatan ×{0}"),
    "TrainingReinforce": ("Reinforce a hero ×{0}", "영웅 강화 {0}회", "Perkuat pahlawan ×{0}"),
    "TrainingTraining": ("Train a hero at a scarecrow ×{0}", "허수아비 훈련 {0}회", "Latih pahlawan di sasana ×{0}"),
    "UsePotionDungeon": ("Take a tonic into a dungeon ×{0}", "물약을 챙겨 던전 입장 {0}회", "Bawa tonik ke dungeon ×{0}"),
    "DailyDungeon": ("Clear a daily dungeon ×{0}", "요일 던전 클리어 {0}회", "Tuntaskan dungeon harian ×{0}"),
    "PVP": ("Fight in the arena ×{0}", "투기장 전투 {0}회", "Bertarung di arena ×{0}"),
    "ChangeMascotNone": ("Change the inn's mascot", "여관의 마스코트 바꾸기", "Ganti maskot penginapan"),
    "AcquireMoneyMileage": ("Have {0} honor points", "명예 점수 {0} 모으기", "Miliki {0} poin kehormatan"),
    "RaisePub": ("Raise the pub to level {0}", "주점 {0}레벨 달성", "Naikkan kedai ke level {0}"),
    "RaiseLobby": ("Raise the lobby to level {0}", "로비 {0}레벨 달성", "Naikkan lobi ke level {0}"),
    "SpawnInn": ("Drive the intruders out of the inn", "여관의 침입자 쫓아내기", "Usir penyusup dari penginapan"),
    "FixRoom": ("Work the smithy's bellows", "대장간 풀무 밟기", "Pompa ubub di bengkel"),
    "TouchHero": ("Rouse the heroes", "영웅들 깨우기", "Bangunkan para pahlawan"),
}
# Those of an advent name the stage's difficulty.
ADVENT_WORDS = WORDS | {"Dungeon": ('Clear "{0}" ({1})', '"{0}" ({1}) 클리어', 'Tuntaskan "{0}" ({1})')}

# What the player is told during an emergency, and its icon.
GUIDES = {
    "SpawnInn": (("Tap the intruders as they run by!", "지나가는 침입자를 두드리세요!", "Ketuk penyusup yang lewat!"), "emergency_mallet"),
    "FixRoom": (("Tap the bellows in the smithy!", "대장간의 풀무를 두드리세요!", "Ketuk ubub di bengkel!"), "menu_blacksmith"),
    "TouchHero": (("Tap the heroes in the inn!", "여관의 영웅들을 두드리세요!", "Ketuk para pahlawan di penginapan!"), "menu_heroinventory"),
}

# What the player is told when something opens; {0} is its name. Locks have a message of their own.
OPENINGS = {
    "Scenario": ('The way is open as far as "{0}".', '길이 열렸어요: "{0}"까지', 'Jalan terbuka sampai "{0}".'),
    "Exploration": ("Your heroes can now explore as far as {0}.", "이제 {0}까지 탐험할 수 있어요.", "Pahlawanmu kini bisa menjelajah sampai {0}."),
    "MoreSpots": ("There are two more places to explore in {0}.", "{0}에서 탐험할 곳이 두 군데 늘었어요.", "Ada dua tempat baru untuk dijelajahi di {0}."),
    "Floor": ("The inn grows a new floor: {0}", "여관에 새 층이 생겨요: {0}", "Penginapan dapat lantai baru: {0}"),
}

LOCK_ICONS = {"CashShop": "menu_cashshop", "BlackSmith_Evo_Mod": "menu_blacksmith",
              "DailyDungeon": "opened_stages", "PvP": "menu_guild"}


def stages_of(dungeon, difficulty):
    return [row["UniqueName"] for row in dungeons.all_tables()["StageSpec_Scenario"]
            if row["DungeonIndex"] == dungeon and row["Difficulty"] == difficulty]


def stage(dungeon, number):
    """An Easy stage."""
    return stages_of(dungeon, "Easy")[number - 1]


def numbered(pattern, values, places=5):
    """Columns such as ItemID_01 to ItemID_05, with 0 in those that are not needed."""
    values = list(values)
    return {pattern.format(place + 1): values[place] if place < len(values) else 0 for place in range(places)}


# --- Goals: the kind of request, the key of its words, and its row in that kind's table

def bring(items):
    return "Collecting", "Bring", numbered("ItemID_{:02}", items) | numbered("Num_{:02}", items.values())


def deed(mission, target="", count=1, words=None, marks=True):
    is_outside = mission in ("Dungeon", "Exploration", "DailyDungeon", "PVP")
    return "Acting", words or mission + target, {
        "PlayType": "DungeonClear" if is_outside else "InnSuccess", "MissionType": mission,
        "MissionTarget": target or "None", "ClearConditionNum": count, "NeedNotificationIcon": marks}


def clear(dungeon, number):
    return deed("Dungeon", stage(dungeon, number), words="Dungeon")


def explore(spot, count=1):
    return deed("Exploration", str(spot), count, words="Exploration")


def raise_floor(name, level, materials=None):
    """With materials, these are taken in place of the floor's own."""
    kind, words, row = deed("FloorReinforce", name, level, words="Raise" + name)
    if not materials:
        return kind, words, row
    return "QuestItem", words, (row | numbered("MaterialItemID{}", materials)
                                | numbered("MaterialItemCount{}", materials.values()))


EMERGENCY_SECONDS = 90


def emergency(mission, count, monster=None):
    is_bellows = mission == "FixRoom"
    return "Playing", mission, {
        "PlayType": "Touch", "MissionType": mission, "TypeTarget": "Blacksmith" if is_bellows else "None",
        "SpawnType": "Object" if is_bellows else "Random", "SpawnTime": EMERGENCY_SECONDS if monster else 0,
        "TargetName": "BlacksmithRoom_01_Blower" if is_bellows else monster or "None",
        "SpawnIntervalMin": 0.6, "SpawnIntervalMax": 1.6, "ClearConditionNum": count,
        "QuestBarIcon": GUIDES[mission][1], "MissionGuideMsg": "Guide_" + mission}


# --- What a main quest opens, at its "start" or when it is "complete"

def opening(kind, value, icon, moment, words=None):
    words = words or kind
    return {"OpenContentType": kind, "TypeOpenCondition": "Quest" + moment.capitalize(), "OpenContentValue": value,
            "OpenContentIcon": icon, "OpenContentText": "Opens_" + words if words in OPENINGS else "None"}


def floor(name):
    return opening("Floor", name, "menu_" + name.lower(), "complete")


def lock(name, moment="complete"):
    return opening("LockContent", name, LOCK_ICONS.get(name, "menu_trainingroom"), moment)


def spots(last, moment="complete", words=None):
    return opening("Exploration", last, "opened_spots", moment, words)


def stages(dungeon, last):
    """Only Easy stages wait for the story."""
    return opening("Scenario", stage(dungeon, last), "opened_stages", "complete")
