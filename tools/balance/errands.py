"""What there is to do beside the story: commissions, missions, achievements and the advent's quests."""

from goals import bring, clear, deed, emergency, explore
from items import ADVENT_TICKETS
from story import (ARMOR_ORE, BREAD, CATALYST, ESSENCE, HERB, IRON, LEATHER, LIFE_TONIC, MEAT, MOONSTONE, MUSHROOM,
                   POWDER, RECIPE, ROAST, STEW, STONE, STRENGTH_TONIC, TICKET, TIMBER, TUNING_STONE, WEAPON_ORE, WHEAT)

CLIENTS = {
    "baker": ("The Baker", "빵집 주인"), "miller": ("The Miller", "방앗간 주인"),
    "shepherdess": ("The Shepherdess", "양치기"), "pedlar": ("The Pedlar", "행상인"),
    "woodcutter": ("The Woodcutter", "나무꾼"), "minstrel": ("The Minstrel", "음유시인"),
    "countess": ("The Countess", "백작 부인"), "duke": ("The Duke", "공작"), "barmaid": ("The Barmaid", "주점 점원"),
}

# Each: the main quest after which it is offered, its client, and its parts, which follow one another. A part:
# title, description, goal, gold, items. Those in ONCE never come again.
COMMISSIONS = [
    (0, "baker", [(("Flour Shortage", "밀가루가 모자라"), ("The miller and I are not speaking. Bring wheat.", "방앗간 주인이랑 말 안 하는 중이에요. 밀을 갖다줘요."), bring({WHEAT: 4}), 300, {BREAD: 2})]),
    (0, "woodcutter", [(("A Day Off", "하루만 쉬자"), ("If I come home with timber, nobody asks where I was.", "목재만 들고 가면 어디 있었는지 아무도 안 물어."), bring({TIMBER: 3}), 300, {MUSHROOM: 3})]),
    (0, "miller", [(("My Other Boot", "장화 한 짝"), ("I left it behind your beer barrels. Don't ask.", "맥주통 뒤에 두고 왔소. 이유는 묻지 마시오."), clear(1, 1), 250, {WHEAT: 4})]),
    (0, "shepherdess", [(("Counting Sheep", "양 세기"), ("One is missing, and it likes potatoes.", "한 마리가 비어요. 감자를 좋아하는 애예요."), clear(1, 2), 300, {LEATHER: 2})]),
    (2, "barmaid", [(("They're Back", "또 왔어요"), ("The rats have brought their cousins.", "쥐들이 사촌까지 데려왔어요."), emergency("SpawnInn", 8, "Rat_01"), 500, {MEAT: 3})]),
    (2, "minstrel", [(("A Tough Crowd", "졸린 관객"), ("They fell asleep in verse ninety. Wake them for the chorus.", "90절에서 다들 잠들었어요. 후렴 전에 깨워 주세요."), emergency("TouchHero", 8), 400, {HERB: 4})]),
    (4, "pedlar", [(("Something Hot", "뜨끈한 것"), ("I have eaten my own samples for a week. I sell soap.", "일주일째 견본만 먹었소. 난 비누 장수요."), deed("Restaurant"), 450, {STONE: 4})]),
    (5, "countess", [
        (("The Picnic", "소풍"), ("I wish to eat outdoors, like the poor. Fetch bread.", "서민처럼 밖에서 먹어 보고 싶군요. 빵을 가져와요."), bring({BREAD: 3}), 400, {}),
        (("The Picnic", "소풍"), ("It appears that there is weather outdoors. Something warm.", "밖에는 날씨라는 게 있더군요. 따뜻한 걸로."), bring({STEW: 1}), 600, {}),
        (("The Picnic", "소풍"), ("A troll has taken the basket. My husband was in it.", "트롤이 바구니를 가져갔어요. 남편이 들어 있었는데."), clear(1, 5), 900, {MOONSTONE: 1})]),
    (6, "duke", [(("Bed Tester", "침대 검사"), ("Have somebody try the beds. I once met a pea.", "누가 먼저 자 보게. 전에 완두콩을 만난 적이 있어서."), deed("Bedroom", count=2), 600, {ESSENCE: 2})]),
    (9, "woodcutter", [(("Blunt Speaking", "무딘 소리"), ("Show me that your smith is any good, and I'll bring my axe.", "대장장이 솜씨를 보여 주면 내 도끼도 맡기지."), deed("Blacksmith", "Reinforce", 2), 700, {POWDER: 6})]),
    (9, "pedlar", [(("Any Old Iron", "고철 삽니다"), ("Take something apart. I sell the bits as relics.", "뭐든 분해해 주시오. 조각은 성물이라고 팔 거요."), deed("Blacksmith", "Disassemble"), 600, {WEAPON_ORE: 4, ARMOR_ORE: 4})]),
    (10, "miller", [(("A New Millstone", "새 맷돌"), ("The old one rolled off. It was last seen overtaking the post.", "헌것은 굴러가 버렸소. 우편 마차를 앞지르는 걸 봤다더군."), bring({STONE: 6, IRON: 2}), 900, {WHEAT: 10})]),
    (12, "shepherdess", [(("Greener Grass", "더 푸른 풀밭"), ("See whether the meadow is safe. The sheep have asked.", "풀밭이 안전한지 봐 주세요. 양들이 물어봐서요."), explore(1, 2), 700, {LEATHER: 4})]),
    (13, "baker", [(("Self-Raising", "저절로 부푸는"), ("Brew something. I need to know that it wasn't my yeast.", "뭐든 만들어 봐요. 어제 폭발이 내 효모 탓이 아니란 걸 알아야겠어요."), deed("Alchemy"), 700, {HERB: 8})]),
    (14, "minstrel", [
        (("The Ballad of the Inn", "여관의 노래"), ("Verse one needs ghosts. Go and meet some.", "1절엔 유령이 필요해요. 좀 만나고 오세요."), clear(1, 9), 800, {}),
        (("The Ballad of the Inn", "여관의 노래"), ("Nothing rhymes with orc. Go and see if they have another name.", "오크랑 운이 맞는 말이 없어요. 다른 이름은 없는지 물어봐 주세요."), clear(1, 12), 1500, {RECIPE: 1, TICKET: 2})]),
    (17, "duke", [(("My Nephew's Example", "조카에게 본보기를"), ("Let him watch somebody exercise. It may be catching.", "누가 운동하는 걸 보여 주게. 옮을지도 모르니."), deed("Training", "Training"), 1000, {ESSENCE: 4})]),
    (19, "pedlar", [(("Today's Special", "오늘의 특산품"), ("Whatever is behind that door today, I have a buyer.", "오늘 그 문 뒤에 뭐가 있든 살 사람이 있소."), deed("DailyDungeon"), 1200, {CATALYST: 1})]),
    (20, "countess", [(("Mud Is In", "진흙이 유행"), ("Everybody at court wears marsh on their face now.", "요즘 궁정에선 다들 얼굴에 늪을 바른답니다."), explore(4), 1400, {TUNING_STONE: 2})]),
    (23, "barmaid", [(("The Weekly Show", "주간 공연"), ("The goblins have come back for the applause.", "고블린들이 박수받으러 또 왔어요."), emergency("SpawnInn", 12, "Goblin_01"), 1500, {STRENGTH_TONIC: 1})]),
    (27, "duke", [(("A Small Wager", "작은 내기"), ("I have bet on you. I shall not say which way.", "자네한테 걸었네. 어느 쪽인지는 말 않겠네."), deed("PVP", count=2), 1600, {LIFE_TONIC: 1})]),
    (28, "countess", [(("Sunday Guests", "일요일 손님"), ("I told them that I cook. Deliver it at the back.", "내가 요리한다고 말해 뒀어요. 뒷문으로 배달해요."), bring({ROAST: 1, MUSHROOM: 5}), 2400, {MOONSTONE: 2})]),
]
ONCE = {"The Ballad of the Inn"}

# What a counter is called as a mission, and what it asks for; {0} is the count.
COUNTERS = {
    "ScenarioDungeonPlayCount": (("Downstairs", "지하로"), ("Enter the dungeons {0} times", "던전 {0}회 입장")),
    "UsedStaminaAmount": (("Hard Day", "고된 하루"), ("Spend {0} stamina", "행동력 {0} 사용")),
    "CompletedPubRequestCount": (("Odd Jobs", "심부름"), ("Commissions to complete: {0}", "의뢰 {0}개 완료")),
    "RestaurantLaborPlayCount": (("Kitchen", "주방"), ("Cook {0} dishes", "요리 {0}개 만들기")),
    "AlchemyLaborPlayCount": (("Laboratory", "실험실"), ("Brew {0} batches", "{0}회 제조")),
    "CompletedUsingBedCount": (("Lights Out", "소등"), ("Nights for heroes to sleep: {0}", "영웅 {0}회 재우기")),
    "CompletedExplorationCount": (("Fresh Air", "바깥바람"), ("Expeditions to finish: {0}", "탐험 {0}회 완료")),
    "EquipmentReinforcingPlayCount": (("Smithy", "대장간"), ("Reinforce equipment by {0} levels", "장비 {0}단계 강화")),
    "EquipmentDisassemblyPlayCount": (("Scrap", "고철"), ("Take {0} pieces of equipment apart", "장비 {0}개 분해")),
    "EquipmentCraftPlayCount": (("Handmade", "수제"), ("Craft {0} pieces of equipment", "장비 {0}개 제작")),
    "DailyDungeonPlayCount": (("Revolving Door", "회전문"), ("Enter the daily dungeon {0} times", "요일 던전 {0}회 입장")),
    "AcquiredGoldAmount": (("Takings", "매상"), ("Earn {0:n0} gold", "골드 {0:n0} 벌기")),
    "CompletedDailyMissionCount": (("Routine", "일과"), ("Complete {0} daily missions", "일일 임무 {0}개 완료")),
    "CompletedWeeklyMissionCount": (("A Good Week", "보람찬 한 주"), ("Complete {0} weekly missions", "주간 임무 {0}개 완료")),
    "InnLevel": (None, ("Reach inn level {0}", "여관 {0}레벨 달성")),
    "ClearedMainQuestIndex": (None, ("Complete main quest {0}", "메인 퀘스트 {0} 완료")),
    "ClearedScenarioDungeonStageIndex": (None, ("Clear {0} ({1}-{2})", "{0} ({1}-{2}) 클리어")),
    "NewGainedHeroCount": (None, ("Summon {0} more heroes", "영웅 {0}명 더 소환")),
    "MaxLevelHeroCount": (None, ("Heroes to bring to their top level: {0}", "영웅 {0}명 최고 레벨 달성")),
    "HeroEvolutionPlayCount": (None, ("Heroes to evolve: {0}", "영웅 {0}회 진화")),
    "DeadHeroCount": (None, ("Have heroes carried home {0} times", "영웅이 {0}회 실려 오기")),
    "MaxLevelFloorCount": (None, ("Floors to raise to their top level: {0}", "{0}개 층 최고 레벨 달성")),
}


def money(kind, amount):
    return {"RewardType": kind, "RewardAmount": amount}


def item(index, count):
    return money("ConsumableItem", count) | {"RewardItemID": index}


def any_hero(stars):
    return money("RandomHero", 1) | {"RewardHeroGrade": f"Grade{stars}"}


def any_weapon(rarity):
    return money("RandomEquipment", 1) | {"RewardItemSubCategory": "Weapon", "RewardItemRarity": rarity}


def gems(*steps):
    return [(count, money("Gem", amount)) for count, amount in steps]


DAILY = [
    ("ScenarioDungeonPlayCount", 5, money("Stamina", 15)), ("UsedStaminaAmount", 40, money("Gold", 1000)),
    ("CompletedPubRequestCount", 1, money("Mileage", 10)), ("RestaurantLaborPlayCount", 3, money("Gold", 500)),
    ("CompletedUsingBedCount", 1, money("Stamina", 10)), ("CompletedExplorationCount", 1, money("Gold", 500)),
    ("EquipmentReinforcingPlayCount", 2, item(POWDER, 5)), ("CompletedDailyMissionCount", 5, money("Gem", 20)),
]

# The server chooses among them each week.
WEEKLY = [
    ("ScenarioDungeonPlayCount", 30, item(TICKET, 5)), ("CompletedPubRequestCount", 10, money("Gem", 30)),
    ("RestaurantLaborPlayCount", 20, money("Gold", 5000)), ("AlchemyLaborPlayCount", 10, item(MOONSTONE, 3)),
    ("CompletedExplorationCount", 8, money("Stamina", 60)), ("EquipmentDisassemblyPlayCount", 10, item(CATALYST, 2)),
    ("DailyDungeonPlayCount", 6, money("Mileage", 50)), ("AcquiredGoldAmount", 20000, money("Gem", 20)),
    ("CompletedDailyMissionCount", 25, money("Gem", 40)), ("CompletedWeeklyMissionCount", 4, money("Gem", 80)),
]

# Chains of bronze, silver and gold. Most counters begin anew at each step; levels and sums of money go on.
ACHIEVEMENTS = [
    ("InnLevel", ("A Rising House", "번창하는 여관"), gems((5, 30), (15, 60), (40, 150))),
    ("ClearedMainQuestIndex", ("Page Turner", "책장을 넘기며"), gems((16, 100), (28, 150), (40, 300))),
    ("ClearedScenarioDungeonStageIndex", ("Deeper Still", "더 깊은 곳으로"),
     [(15, any_weapon("Grade2")), (60, any_weapon("Grade3")), (105, any_weapon("Grade4"))]),
    ("AcquiredGoldAmount", ("In the Black", "흑자"), gems((20000, 20), (200000, 60), (2000000, 200))),
    ("NewGainedHeroCount", ("No Vacancies", "빈방 없습니다"), [(5, money("Gem", 50)), (20, any_hero(3)), (60, any_hero(4))]),
    ("MaxLevelHeroCount", ("Top of the Class", "수석 졸업"), gems((1, 20), (5, 50), (15, 120))),
    ("HeroEvolutionPlayCount", ("Character Development", "인물의 성장"),
     [(1, item(ESSENCE, 10)), (5, item(ESSENCE, 30)), (15, any_hero(4))]),
    ("CompletedPubRequestCount", ("Everybody's Friend", "동네 해결사"), gems((5, 20), (30, 60), (100, 150))),
    ("RestaurantLaborPlayCount", ("Second Helpings", "한 그릇 더"), gems((10, 20), (100, 50), (500, 120))),
    ("CompletedExplorationCount", ("Muddy Boots", "진흙투성이 장화"), gems((5, 20), (30, 50), (100, 120))),
    ("CompletedUsingBedCount", ("Five More Minutes", "오 분만 더"), gems((5, 20), (30, 50), (100, 120))),
    ("EquipmentCraftPlayCount", ("Clang, Clang", "깡, 깡"), gems((3, 20), (15, 50), (50, 120))),
    ("DeadHeroCount", ("Only a Scratch", "긁혔을 뿐이야"),
     [(10, money("Stamina", 30)), (50, money("Stamina", 60)), (200, money("Stamina", 120))]),
    ("MaxLevelFloorCount", ("Five Stars", "오성급"), gems((1, 30), (4, 80), (8, 200))),
]

# --- The advent: every other week the dragon's sister comes to stay.

ADVENT_NAMES = {
    "Advent_Prepare": ("A Visitor Is Coming", "손님이 온다"),
    "Advent_Dungeon": ("The Dragon's Sister", "용의 언니"),
    "Advent_Map": ("The Guest Wing", "별관"),
}

# Title, description, what to bring or (deed, target, count), the drop set of its reward. The last one repeats.
ADVENT_QUESTS = [
    (("A Scorched Postcard", "그을린 엽서"), ("The dragon's sister is coming to stay. Shore up the ceiling.", "용의 언니가 묵으러 온대요. 천장부터 받쳐 두세요."), {TIMBER: 5, STONE: 5}, 3),
    (("Air the Room", "방 환기"), ("She wants the pantry. Somebody is living in it.", "식료품실을 쓰겠대요. 지금 누가 살고 있는데요."), ("Dungeon", (1, 5), 2), 4),
    (("A Light Snack", "가벼운 간식"), ("She eats like a bird. A very large one, with teeth.", "새 모이만큼 먹는대요. 이빨 달린 아주 큰 새요."), ("Restaurant", None, 2), 4),
    (("Sleep While You Can", "잘 수 있을 때 자 두기"), ("She snores. Let the heroes rest beforehand.", "코를 곤대요. 영웅들을 미리 재워 두세요."), ("Bedroom", None, 2), 5),
    (("More Snacks", "간식 추가"), ("She has written again. She is bringing her appetite.", "엽서가 또 왔어요. 식욕도 데려온대요."), {MEAT: 6, HERB: 4}, ADVENT_TICKETS),
]
