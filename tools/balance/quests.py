"""The tables of story.py and errands.py, with their texts."""

from collections import defaultdict
from datetime import date, timedelta

import errands
import goals
import story
from goals import numbered
from texts import followed_by, text_row

MOMENTS = {"open": "QuestOpen", "start": "QuestStart", "stage": "QuestStageStart", "boss": "FindBoss",
           "won": "QuestStageComplete", "reached": "QuestConditionComplete", "complete": "QuestComplete"}
TROPHIES = [("trophy_bronze", "I", 10), ("trophy_silver", "II", 20), ("trophy_gold", "III", 40)]
ADVENT, FIRST_ADVENT, LAST_ADVENT, PHASE_DAYS = 1, date(2024, 1, 1), date(2040, 1, 1), 7

# Other features write their own rows into these tables; ours are those whose keys begin so.
SHARED = {"StoryScriptSpec_Data": "MainQuest_", "LangSpecStoryScript_Data": "MainQuest_",
          "LangSpecAdvent_Data": "Advent_"}


class Tables:
    def __init__(self):
        self.rows = defaultdict(list)

    def add(self, table, row):
        self.rows[table].append(row)

    def add_numbered(self, table, row):
        number = len(self.rows[table]) + 1
        self.add(table, {"UniqueID": number} | row)
        return number

    def text(self, table, key, words):
        row = text_row(key, words)
        if row not in self.rows[f"LangSpec{table}_Data"]:
            self.add(f"LangSpec{table}_Data", row)
        return key


def request(tables, key, title, description, goal, face, items):
    """The columns that main quests and commissions share."""
    kind, words, row = goal
    if kind == "Playing":
        tables.text("PubRequestDesc", row["MissionGuideMsg"], goals.GUIDES[words][0])
    return {
        "UiNameID": tables.text("PubRequestTitle", key, title), "RequestType": kind,
        "RequestType" + kind: tables.add_numbered("PubRequestSpec_Type" + kind, row),
        "RunningTime": goals.EMERGENCY_SECONDS if kind == "Playing" else 0,
        "RequestDescriptionID": tables.text("PubRequestDesc", key, description),
        "PubRequestCondition": tables.text("PubRequestCondition", "Goal_" + words, goals.WORDS[words]),
        "RequestClientIcon": "face_" + face,
    } | numbered("DropItemID{}", items) | numbered("DropItemCount{}", items.values())


def dialogue(tables, script, lines):
    """Two of the cast face each other. The innkeeper may be anybody and is not seen: in a talk with you,
    as in one of three, who speaks, or spoke last, or is about to, stands on the left."""
    speakers = list(dict.fromkeys(speaker for speaker, *_ in lines))
    left = next((speaker for speaker in speakers if speaker != "You"), None)
    right = speakers[1] if len(speakers) == 2 and "You" not in speakers else None
    for place, (speaker, *words) in enumerate(lines, 1):
        left = left if speaker in ("You", right) else speaker
        tables.add("StoryScriptSpec_Data", {
            "StageUniqueName": script, "EntryPoint": "Beginning", "StoryAlign": place,
            "LeftPortraitName": "portrait_" + story.CAST[left][1] if left else "",
            "RightPortraitName": "portrait_" + story.CAST[right][1] if right else "",
            "IsSpeakerOnLeftSide": speaker == left, "HeroNameLangId": story.CAST[speaker][0],
            "ScriptLangId": tables.text("StoryScript", f"{script}_{place}", words)})
    return script


def main_quests(tables):
    for kind, words in goals.OPENINGS.items():
        tables.text("PubRequestDesc", "Opens_" + kind, words)
    for number, quest in enumerate(story.QUESTS, 1):
        key = f"MainQuest_{number:02}"
        row = {"Id": number} | request(tables, key, quest["title"], quest["summary"], quest["goal"],
                                       story.CAST[quest["client"]][1], quest["gives"])
        row |= {
            "AppearType": "StageClear" if quest["after"] else "MainScenario",
            "RequestLevel": goals.stage(*quest["after"]) if quest["after"] else "None",
            "DropSetType": "Hero" if quest["hero"] else "Item", "DropHero": quest["hero"] or "None",
            "PlayerExp": 10 + number, "DefaultRewardGold": 200 + 25 * number,
            "DefaultRewardGem": 100 if quest["hero"] else 20, "DefaultRewardHonorPoint": 10 + number}
        assert len(quest["dialogues"]) <= 5, key
        for slot, (moment, lines) in enumerate(quest["dialogues"].items(), 1):
            row[f"NpcDescType{slot}"] = MOMENTS[moment]
            row[f"NpcDescTypeValue{slot}"] = dialogue(tables, f"{key}_{moment.capitalize()}", lines)
        tables.add("PubRequestSpec_Main", row | (quest["opens"] or {}))


def taken_by(goal):
    """The items that it takes."""
    return {item for column, item in goal[2].items() if column.startswith(("ItemID", "MaterialItemID")) and item}


def commissions(tables):
    for group, (after, client, parts) in enumerate(errands.COMMISSIONS, 1):
        soon = story.QUESTS[after:after + 10]
        for line, (number, title, description, goal, gold, items) in enumerate(parts, 1):
            assert not any(taken_by(goal) & taken_by(quest["goal"]) for quest in soon), (
                f"{title[0]} takes what the story soon needs.")
            row = {"Id": number, "QuestGroup": group, "QuestGroupLine": line}
            tables.add("PubRequestSpec_Data", row | request(
                tables, f"Commission_{number}", title, description, goal, client, items) | {
                "AppearType": "UniqueMainScenario" if title[0] in errands.ONCE else "MainScenario",
                "RequestLevel": after, "RequestFrequency": 10 + after,  # the later ones crowd out the first
                "RequestClientDescriptID": tables.text("PubRequestClient", "Client_" + client, errands.CLIENTS[client]),
                "PlayerExp": 8 + after, "DefaultRewardGold": gold})


def missions(tables):
    def add(number, kind, counter, count, text, reward, more):
        tables.add("QuestSpec_Quest", {"Id": number, "Type": kind, "MissionType": counter, "ClearValue": count,
                                       "MissionTextID": text} | reward | more)

    for kind, listed, points in ("DailyMission", errands.DAILY, 1), ("WeeklyMission", errands.WEEKLY, 5):
        for number, counter, count, reward in listed:
            words = [f"[{title}] {task}" for title, task in zip(*errands.COUNTERS[counter])]
            add(number, kind, counter, count, tables.text("QuestMissionText", "Mission_" + counter, words), reward,
                {"PriorQuestId": -1, "AchievePoint": points})
    for first, counter, title, steps in errands.ACHIEVEMENTS:
        text = tables.text("QuestMissionText", "Achievement_" + counter, errands.COUNTERS[counter][1])
        for number, ((count, reward), (trophy, numeral, points)) in enumerate(zip(steps, TROPHIES), first):
            name = tables.text("QuestAchievementTitle", f"Achievement_{number}", followed_by(title, numeral))
            add(number, "Achievement", counter, count, text, reward, {
                "AchieveTitleID": name, "TrophyType": trophy, "PriorQuestId": number - 1 if number > first else -1,
                "AchievePoint": points})
    # A chapter is a dungeon at one difficulty; its number stands for the count.
    text = tables.text("QuestMissionText", "Mission_ChapterClear",
                       ("Clear all stages of a chapter", "챕터의 모든 스테이지 클리어", "Tuntaskan semua stage satu bab"))
    for tier, difficulty in enumerate(("Easy", "Normal", "Hard"), 1):
        for dungeon in (1, 2, 3):
            add(3000 + 10 * tier + dungeon, "ChapterClearMission", "ChapterClear" + difficulty, dungeon, text,
                errands.money("Gem", 50 * tier), {"PriorQuestId": -1, "AchievePoint": 0})


def advent_goal(tables, goal):
    if isinstance(goal, dict):
        return {"RequestType": "Base", "RequestTypeBase": tables.add_numbered("AdventSpec_QuestTypeBase", goals.bring(goal)[2])}
    mission, stage, count = goal
    return {"RequestType": "Rare", "RequestTypeRare": tables.add_numbered("AdventSpec_QuestTypeRare", {
        "PlayType": "DungeonClear" if stage else "InnSuccess", "MissionType": mission,
        "MissionTarget": goals.stage(*stage) if stage else "None", "ClearConditionNum": count,
        "ClearConditionDesc": tables.text("Advent", "Advent_Goal_" + mission, goals.ADVENT_WORDS[mission])})}


def advent(tables):
    prepare, dungeon, place = (tables.text("Advent", key, words) for key, words in errands.ADVENT_NAMES.items())
    tables.add("AdventSpec_Data", {
        "UniqueID": ADVENT, "PreparatoryIcon": "face_dragon_01", "PreparatoryIconName": prepare,
        "PreparatoryNpcPrefab": "Dragon_01", "PreparatoryQuestID": ADVENT, "PreparatoryTime": 24 * PHASE_DAYS,
        "AdventIcon": "face_dragon_01", "AdventIconName": dungeon, "AdventStanceIcon": "advent_dragon_01",
        "AdventStanceIconName": dungeon, "AdventMapImage": "map_advent", "AdventMapName": place,
        "AdventTime": 24 * PHASE_DAYS - 1, "RewardGroupID": ADVENT})
    for day in range(0, (LAST_ADVENT - FIRST_ADVENT).days, 2 * PHASE_DAYS):
        tables.add("AdventTimeSpec_Data", {"AdventIndex": ADVENT, "AdventOpenDate": FIRST_ADVENT + timedelta(day)})
    for number, title, description, goal, drops in errands.ADVENT_QUESTS:
        is_last = number == errands.ADVENT_QUESTS[-1][0]
        tables.add("AdventSpec_DungeonQuest", {
            "QuestGroupID": ADVENT, "QuestID": number, "UiTitleID": prepare,
            "UiNameID": tables.text("Advent", f"Advent_Quest_{number}", title),
            "RequestDescriptionID": tables.text("Advent", f"Advent_Quest_{number}_Desc", description),
        } | advent_goal(tables, goal) | {"Repeat": is_last, "DropSetId": drops, "FirstFinishRewardGem": 50 * is_last})


def all_tables():
    tables = Tables()
    for write in main_quests, commissions, missions, advent:
        write(tables)
    return tables.rows.items()
