"""Saved accounts know quests, missions and stages by their ids. kept_ids.txt lists every id that was ever used, with
what it stands for; one that is gone stays there, so that nothing else gets it."""

from pathlib import Path

LIST = Path(__file__).with_suffix(".txt")

# table, the column with the id, the one that says what it is, and the table of its texts, if any
HOLDERS = [
    ("PubRequestSpec_Main", "Id", "UiNameID", "PubRequestTitle"),
    ("PubRequestSpec_Data", "Id", "UiNameID", "PubRequestTitle"),
    ("QuestSpec_Quest", "Id", "MissionTextID", None),
    ("AdventSpec_DungeonQuest", "QuestID", "UiNameID", "Advent"),
    ("StageSpec_Scenario", "UniqueName", "UiStageNameId", "StageNameScenario"),
    ("AdventSpec_DungeonStage", "UniqueName", "UiStageNameId", "StageNameAdvent"),
]


def updated(tables):
    """The list with all new ids, or an error where an old one has changed."""
    kept = dict(line.split(": ", 1) for line in LIST.read_text().splitlines())
    used = {}
    for table, number, meaning, language in HOLDERS:
        texts = {row["UniqueName"]: row["English"] for row in tables[f"LangSpec{language}_Data"]} if language else {}
        for row in tables[table]:
            key = f"{table} {row[number]}"
            if key in used:
                raise SystemExit(f"Two rows have the id {key}.")
            used[key] = texts.get(row[meaning], row[meaning])

    gone = {(key.split()[0], meaning): key for key, meaning in kept.items() if key not in used}
    for key, meaning in used.items():
        was = gone.get((key.split()[0], meaning))
        if kept.get(key, meaning) != meaning:
            raise SystemExit(f"{key} is '{kept[key]}' on saved accounts and cannot become '{meaning}'. "
                             f"Give that an id of its own, or, if only its title is new, write it into {LIST.name}.")
        if key not in kept and was:
            raise SystemExit(f"'{meaning}' is {was} on saved accounts and must stay that.")
    return "".join(f"{key}: {meaning}\n" for key, meaning in (kept | used).items())
