"""What heroes and monsters are heard crying out. content/Art/sounds.json has the sounds."""

LANGUAGES = ("English", "Korean", "Indonesian")

# Everybody else sounds like a man or a woman.
CRIES = {
    "bat": "Bat_01",
    "bear": "Bear_01 BossDustBunny_01",
    "bird": "BossSockThief_01 BossCliffhanger_01",
    "boar": "Boar_01",
    "bones": "Skeleton_01 SkeletonArcher_01 Revenant_01 DeathKnight_01 BossLongStay_01 BossBellhop_01",
    "dragon": "Dragon_01 ShadowDragon_01 Tutorial_Boss_01 BossStoker_01 BossLog_01 BossUnpaidBill_01 BossSequel_01",
    "dwarf": "Rumpel Grumm OldPowder RuneReader BossCashier_01",
    "flame": "Ember_01 BossFirstDraft_01",
    "ghost": "Ghost_01 Spectre_01 BossLampSnuffer_01 BossStepmother_01 BossBride_01 BossDeusExMachina_01",
    "goblin": "Goblin_01 BombGoblin_01 BossInspector_01 BossSmoker_01",
    "horse": "BossCoachHorse_01",
    "lich": "Lich_01 BossNightPorter_01 BossEditor_01",
    "mimic": "SmallMimic_01 Mimic_01 GoldMimic_01",
    "mud": "Mudcrawler_01 Puddle_01 BossSubplot_01 BossPlotHole_01",
    "ogre": "Ogre_01 BossOtherOgre_01",
    "orc": "OrcGrunt_01 OrcArcher_01 BossDoorman_01 BossBackDoorman_01",
    "rat": "Rat_01 RatKing_01 BossAlmostHat_01",
    "spider": "Spider_01 Scorpion_01 PotatoBeetle_01 BossSpoiler_01",
    "tree": "Sapling_01 BossEavesdropper_01",
    "troll": "BridgeTroll TrollChief_01 BossMilestone_01 BossDeadEnd_01",
    "wolf": "Wolf_01 GreatWolf_01",
    "zombie": "Ghoul_01 Extra_01 BossLateDiner_01",
}
AT_THE_SCARECROW = ("man", "woman", "dwarf", "troll")


def voice_of(name, gender):
    return next((voice for voice, names in CRIES.items() if name in names.split()),
                "woman" if gender == "Female" else "man")


def voice_rows():
    for voice in ("man", "woman", *CRIES):
        for language in LANGUAGES:
            yield {"UniqueName": voice, "Language": language,
                   "Train": f"effort_{voice}" if voice in AT_THE_SCARECROW else "None", "Die": f"cry_{voice}"}
