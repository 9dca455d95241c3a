"""What there is to do beside the story: commissions, missions, achievements and the advent's quests."""

from goals import bring, clear, deed, emergency, explore
from items import ADVENT_TICKETS
from story import (ARMOR_ORE, BREAD, CATALYST, ESSENCE, HERB, IRON, LEATHER, LIFE_TONIC, MEAT, MOONSTONE, MUSHROOM,
                   POWDER, RECIPE, ROAST, STEW, STONE, STRENGTH_TONIC, SUPPLY_CRATE, TICKET, TIMBER, TUNING_STONE, WEAPON_ORE, WHEAT)

CLIENTS = {
    "baker": ("The Baker", "빵집 주인", "Tukang Roti"), "miller": ("The Miller", "방앗간 주인", "Penggiling"),
    "shepherdess": ("The Shepherdess", "양치기", "Gadis Gembala"), "pedlar": ("The Peddler", "행상인", "Pedagang"),
    "woodcutter": ("The Woodcutter", "나무꾼", "Penebang Kayu"), "minstrel": ("The Minstrel", "음유시인", "Pengamen"),
    "countess": ("The Countess", "백작 부인", "Putri Ningrat"), "duke": ("The Duke", "공작", "Adipati"), "barmaid": ("The Barmaid", "주점 점원", "Pelayan"),
}

# Each: the main quest after which it is offered, its client, and its parts, which follow one another. A part:
# id, title, description, goal, gold, items. Those in ONCE never come again. Accounts hold the ids, here and below: a
# new row may stand anywhere, with an id that is not yet in kept_ids.txt.
COMMISSIONS = [
    (0, "miller", [(1031, ("My Other Boot", "장화 한 짝", "Sepatuku Sebelah"), ("I left it behind your beer barrels. Don't ask.", "맥주통 뒤에 두고 왔소. 이유는 묻지 마시오.", "Tertinggal di balik tong birmu. Jangan tanya."), clear(1, 1), 250, {WHEAT: 4})]),
    (0, "shepherdess", [(1041, ("Counting Sheep", "양 세기", "Menghitung Domba"), ("One is missing, and it likes potatoes.", "한 마리가 비어요. 감자를 좋아하는 애예요.", "Hilang satu, dan dia suka kentang."), clear(1, 2), 300, {LEATHER: 2})]),
    (0, "pedlar", [(1221, ("A Clean Getaway", "깨끗한 도주", "Kabur dengan Bersih"), ("I dropped my soap in a puddle. It won't give it back.", "웅덩이에 비누를 빠뜨렸소. 돌려주질 않는구려.", "Sabunku jatuh ke genangan. Dia tak mau mengembalikannya."), clear(1, 3), 350, {HERB: 3})]),
    (2, "barmaid", [(1051, ("They're Back", "또 왔어요", "Mereka Kembali"), ("The rats have brought their cousins.", "쥐들이 사촌까지 데려왔어요.", "Para tikus mengajak sepupunya."), emergency("SpawnInn", 8, "Rat_01"), 500, {MEAT: 3})]),
    (2, "minstrel", [(1061, ("A Tough Crowd", "졸린 관객", "Penonton yang Sulit"), ("They fell asleep in verse ninety. Wake them for the chorus.", "90절에서 다들 잠들었어요. 후렴 전에 깨워 주세요.", "Mereka tertidur di bait kesembilan puluh. Bangunkan untuk refreinnya."), emergency("TouchHero", 8), 400, {HERB: 4})]),
    (4, "pedlar", [(1071, ("Something Hot", "뜨끈한 것", "Yang Hangat-hangat"), ("I have eaten my own samples for a week. I sell soap.", "일주일째 견본만 먹었소. 난 비누 장수요.", "Seminggu ini aku makan daganganku sendiri. Aku jual sabun."), deed("Restaurant"), 450, {STONE: 4})]),
    (5, "countess", [
        (1081, ("The Picnic", "소풍", "Piknik"), ("I wish to eat outdoors, like the poor. Fetch bread.", "서민처럼 밖에서 먹어 보고 싶군요. 빵을 가져와요.", "Aku ingin makan di luar, seperti rakyat jelata. Ambilkan roti."), bring({BREAD: 3}), 400, {}),
        (1082, ("The Picnic", "소풍", "Piknik"), ("It appears that there is weather outdoors. Something warm.", "밖에는 날씨라는 게 있더군요. 따뜻한 걸로.", "Ternyata di luar ada cuaca. Bawakan yang hangat."), bring({STEW: 1}), 600, {}),
        (1083, ("The Picnic", "소풍", "Piknik"), ("A troll has taken the basket. My husband was in it.", "트롤이 바구니를 가져갔어요. 남편이 들어 있었는데.", "Keranjangnya diambil troll. Suamiku ada di dalamnya."), clear(1, 5), 900, {MOONSTONE: 1})]),
    (6, "baker", [(1011, ("Flour Shortage", "밀가루가 모자라", "Krisis Tepung"), ("The miller and I are not speaking. Bring wheat.", "방앗간 주인이랑 말 안 하는 중이에요. 밀을 갖다줘요.", "Aku sedang tak bicara dengan si penggiling. Bawakan gandum."), bring({WHEAT: 4}), 300, {BREAD: 2})]),
    (6, "woodcutter", [(1021, ("A Day Off", "하루만 쉬자", "Libur Sehari"), ("If I come home with timber, nobody asks where I was.", "목재만 들고 가면 어디 있었는지 아무도 안 물어.", "Kalau aku pulang bawa kayu, tak ada yang tanya aku dari mana."), bring({TIMBER: 3}), 300, {MUSHROOM: 3})]),
    (6, "duke", [(1091, ("Bed Tester", "침대 검사", "Penguji Ranjang"), ("Have somebody try the beds. I once met a pea.", "누가 먼저 자 보게. 전에 완두콩을 만난 적이 있어서.", "Suruh orang mencoba ranjangnya. Aku pernah terganjal kacang polong."), deed("Bedroom", count=2), 600, {ESSENCE: 2})]),
    (9, "woodcutter", [(1101, ("Blunt Speaking", "무딘 소리", "Bicara Tumpul"), ("Show me that your smith is any good, and I'll bring my axe.", "대장장이 솜씨를 보여 주면 내 도끼도 맡기지.", "Buktikan pandai besimu andal, nanti kubawa kapakku."), deed("Blacksmith", "Reinforce", 2), 700, {POWDER: 6})]),
    (9, "pedlar", [(1111, ("Any Old Iron", "고철 삽니다", "Besi Tua"), ("Take something apart. I sell the bits as relics.", "뭐든 분해해 주시오. 조각은 성물이라고 팔 거요.", "Bongkar sesuatu. Pecahannya kujual sebagai relik."), deed("Blacksmith", "Disassemble"), 600, {WEAPON_ORE: 4, ARMOR_ORE: 4})]),
    (12, "shepherdess", [(1131, ("Greener Grass", "더 푸른 풀밭", "Rumput Tetangga"), ("See whether the meadow is safe. The sheep have asked.", "풀밭이 안전한지 봐 주세요. 양들이 물어봐서요.", "Periksa apakah padang rumput aman. Domba-domba yang tanya."), explore(1, 2), 700, {LEATHER: 4})]),
    (13, "baker", [(1141, ("Self-Raising", "저절로 부푸는", "Mengembang Sendiri"), ("Brew something. I need to know that it wasn't my yeast.", "뭐든 만들어 봐요. 어제 폭발이 내 효모 탓이 아니란 걸 알아야겠어요.", "Ramu sesuatu. Aku perlu yakin bukan ragiku penyebabnya."), deed("Alchemy"), 700, {HERB: 8})]),
    (14, "minstrel", [
        (1151, ("The Ballad of the Inn", "여관의 노래", "Balada Penginapan"), ("Verse one needs ghosts. Go and meet some.", "1절엔 유령이 필요해요. 좀 만나고 오세요.", "Bait pertama butuh hantu. Temuilah beberapa."), clear(1, 9), 800, {}),
        (1152, ("The Ballad of the Inn", "여관의 노래", "Balada Penginapan"), ("Nothing rhymes with orc. Go and see if they have another name.", "오크랑 운이 맞는 말이 없어요. 다른 이름은 없는지 물어봐 주세요.", "Tak ada yang berima dengan orc. Tanyakan apa mereka punya nama lain."), clear(1, 12), 1500, {RECIPE: 1, TICKET: 2})]),
    (17, "duke", [(1161, ("My Nephew's Example", "조카에게 본보기를", "Teladan Keponakanku"), ("Let him watch somebody exercise. It may be catching.", "누가 운동하는 걸 보여 주게. 옮을지도 모르니.", "Biar dia menonton orang berlatih. Siapa tahu menular."), deed("Training", "Training"), 1000, {ESSENCE: 4})]),
    (18, "miller", [(1121, ("A New Millstone", "새 맷돌", "Batu Giling Baru"), ("The old one rolled off. It was last seen overtaking the post.", "헌것은 굴러가 버렸소. 우편 마차를 앞지르는 걸 봤다더군.", "Yang lama menggelinding. Terakhir terlihat menyalip kereta pos."), bring({STONE: 6, IRON: 2}), 900, {WHEAT: 10})]),
    (19, "pedlar", [(1171, ("Today's Special", "오늘의 특산품", "Spesial Hari Ini"), ("Whatever is behind that door today, I have a buyer.", "오늘 그 문 뒤에 뭐가 있든 살 사람이 있소.", "Apa pun yang ada di balik pintu itu hari ini, aku punya pembelinya."), deed("DailyDungeon"), 1200, {CATALYST: 1})]),
    (20, "countess", [(1181, ("Mud Is In", "진흙이 유행", "Lumpur Sedang Tren"), ("Everybody at court wears marsh on their face now.", "요즘 궁정에선 다들 얼굴에 늪을 바른답니다.", "Seisi istana sekarang memakai lumpur rawa di wajah."), explore(4), 1400, {TUNING_STONE: 2})]),
    (23, "barmaid", [(1191, ("The Weekly Show", "주간 공연", "Pentas Mingguan"), ("The goblins have come back for the applause.", "고블린들이 박수받으러 또 왔어요.", "Para goblin kembali demi tepuk tangan."), emergency("SpawnInn", 12, "Goblin_01"), 1500, {STRENGTH_TONIC: 1})]),
    (27, "duke", [(1201, ("A Small Wager", "작은 내기", "Taruhan Kecil"), ("I have bet on you. I shall not say which way.", "자네한테 걸었네. 어느 쪽인지는 말 않겠네.", "Aku bertaruh soal kamu. Menang atau kalah, rahasia."), deed("PVP", count=2), 1600, {LIFE_TONIC: 1})]),
    (28, "countess", [(1211, ("Sunday Guests", "일요일 손님", "Tamu Hari Minggu"), ("I told them that I cook. Deliver it at the back.", "내가 요리한다고 말해 뒀어요. 뒷문으로 배달해요.", "Aku bilang aku bisa masak. Antar lewat belakang."), bring({ROAST: 1, MUSHROOM: 5}), 2400, {MOONSTONE: 2})]),
]
ONCE = {"The Ballad of the Inn"}

# What a counter is called as a mission, and what it asks for; {0} is the count.
COUNTERS = {
    "ScenarioDungeonPlayCount": (("Downstairs", "지하로", "Ke Bawah"), ("Enter the dungeons {0} times", "던전 {0}회 입장", "Masuk dungeon {0} kali")),
    "UsedStaminaAmount": (("Hard Day", "고된 하루", "Hari Berat"), ("Spend {0} stamina", "행동력 {0} 사용", "Habiskan {0} stamina")),
    "CompletedPubRequestCount": (("Odd Jobs", "심부름", "Serabutan"), ("Completed commissions: {0}", "의뢰 {0}개 완료", "Selesaikan {0} tugas")),
    "RestaurantLaborPlayCount": (("Kitchen", "주방", "Dapur"), ("Cook {0} dishes", "요리 {0}개 만들기", "Masak {0} hidangan")),
    "AlchemyLaborPlayCount": (("Laboratory", "연금술실", "Lab"), ("Brew {0} batches", "{0}회 제조", "Meramu {0} kali")),
    "CompletedUsingBedCount": (("Lights Out", "소등", "Lampu Padam"), ("Nights that heroes slept: {0}", "영웅 {0}회 재우기", "Tidurkan pahlawan {0} kali")),
    "CompletedExplorationCount": (("Fresh Air", "바깥바람", "Udara Segar"), ("Finished explorations: {0}", "탐험 {0}회 완료", "Selesaikan {0} penjelajahan")),
    "EquipmentReinforcingPlayCount": (("Smithy", "대장간", "Bengkel"), ("Reinforce equipment by {0} levels", "장비 {0}단계 강화", "Perkuat peralatan {0} level")),
    "EquipmentDisassemblyPlayCount": (("Scrap", "고철", "Rongsokan"), ("Take {0} pieces of equipment apart", "장비 {0}개 분해", "Bongkar {0} peralatan")),
    "EquipmentCraftPlayCount": (("Handmade", "수제", "Buatan Tangan"), ("Craft {0} pieces of equipment", "장비 {0}개 제작", "Buat {0} peralatan")),
    "DailyDungeonPlayCount": (("Revolving Door", "회전문", "Pintu Putar"), ("Enter the daily dungeon {0} times", "요일 던전 {0}회 입장", "Masuk dungeon harian {0} kali")),
    "AcquiredGoldAmount": (("Takings", "매상", "Pemasukan"), ("Earn {0:n0} gold", "골드 {0:n0} 벌기", "Dapatkan {0:n0} emas")),
    "CompletedDailyMissionCount": (("Routine", "일과", "Rutinitas"), ("Complete {0} daily missions", "일일 임무 {0}개 완료", "Selesaikan {0} misi harian")),
    "CompletedWeeklyMissionCount": (("A Good Week", "보람찬 한 주", "Pekan Baik"), ("Complete {0} weekly missions", "주간 임무 {0}개 완료", "Selesaikan {0} misi mingguan")),
    "InnLevel": (None, ("Reach inn level {0}", "여관 {0}레벨 달성", "Capai level penginapan {0}")),
    "ClearedMainQuestIndex": (None, ("Complete main quest {0}", "메인 퀘스트 {0} 완료", "Selesaikan quest utama {0}")),
    "ClearedScenarioDungeonStageIndex": (None, ('Clear "{0}" ({1}-{2})', '"{0}" ({1}-{2}) 클리어', 'Tuntaskan "{0}" ({1}-{2})')),
    "NewGainedHeroCount": (None, ("Hire {0} more heroes", "영웅 {0}명 더 고용", "Rekrut {0} pahlawan lagi")),
    "MaxLevelHeroCount": (None, ("Heroes at their top level: {0}", "영웅 {0}명 최고 레벨 달성", "Bawa {0} pahlawan ke level tertinggi")),
    "HeroEvolutionPlayCount": (None, ("Evolved heroes: {0}", "영웅 {0}회 진화", "Evolusikan {0} pahlawan")),
    "DeadHeroCount": (None, ("Have heroes carried home {0} times", "영웅이 {0}회 실려 오기", "Pahlawan digotong pulang {0} kali")),
    "MaxLevelFloorCount": (None, ("Floors at their top level: {0}", "{0}개 층 최고 레벨 달성", "Naikkan {0} lantai ke level tertinggi")),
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
    (101, "ScenarioDungeonPlayCount", 5, money("Stamina", 15)), (102, "UsedStaminaAmount", 40, money("Gold", 1000)),
    (103, "CompletedPubRequestCount", 1, money("Mileage", 10)), (104, "RestaurantLaborPlayCount", 3, money("Gold", 500)),
    (105, "CompletedUsingBedCount", 1, money("Stamina", 10)), (106, "CompletedExplorationCount", 1, money("Gold", 500)),
    (107, "EquipmentReinforcingPlayCount", 2, item(POWDER, 5)), (108, "CompletedDailyMissionCount", 5, money("Gem", 20)),
]

# The server chooses among them each week.
WEEKLY = [
    (201, "ScenarioDungeonPlayCount", 30, item(TICKET, 5)), (202, "CompletedPubRequestCount", 10, money("Gem", 30)),
    (203, "RestaurantLaborPlayCount", 20, money("Gold", 5000)), (204, "AlchemyLaborPlayCount", 10, item(MOONSTONE, 3)),
    (205, "CompletedExplorationCount", 8, money("Stamina", 60)), (206, "EquipmentDisassemblyPlayCount", 10, item(SUPPLY_CRATE, 3)),
    (207, "DailyDungeonPlayCount", 6, money("Mileage", 50)), (208, "AcquiredGoldAmount", 20000, money("Gem", 20)),
    (209, "CompletedDailyMissionCount", 25, money("Gem", 40)), (210, "CompletedWeeklyMissionCount", 4, money("Gem", 80)),
]

# Chains of bronze, silver and gold; the id is that of bronze. Most counters begin anew at each step; levels and sums of money go on.
ACHIEVEMENTS = [
    (1001, "InnLevel", ("A Rising House", "번창하는 여관", "Makin Tersohor"), gems((5, 30), (15, 60), (40, 150))),
    (1011, "ClearedMainQuestIndex", ("Page Turner", "책장을 넘기며", "Kutu Buku"), gems((16, 100), (28, 150), (40, 300))),
    (1021, "ClearedScenarioDungeonStageIndex", ("Deeper Still", "더 깊은 곳으로", "Makin Dalam"),
     [(15, any_weapon("Grade2")), (60, any_weapon("Grade3")), (105, any_weapon("Grade4"))]),
    (1031, "AcquiredGoldAmount", ("In the Black", "흑자", "Untung Besar"), gems((20000, 20), (200000, 60), (2000000, 200))),
    (1041, "NewGainedHeroCount", ("No Vacancies", "빈방 없습니다", "Kamar Penuh"), [(5, money("Gem", 50)), (20, any_hero(3)), (60, any_hero(4))]),
    (1051, "MaxLevelHeroCount", ("Top of the Class", "수석 졸업", "Juara Kelas"), gems((1, 20), (5, 50), (15, 120))),
    (1061, "HeroEvolutionPlayCount", ("Character Development", "인물의 성장", "Tumbuh Kembang"),
     [(1, item(ESSENCE, 10)), (5, item(ESSENCE, 30)), (15, any_hero(4))]),
    (1071, "CompletedPubRequestCount", ("Everybody's Friend", "동네 해결사", "Sahabat Semua"), gems((5, 20), (30, 60), (100, 150))),
    (1081, "RestaurantLaborPlayCount", ("Second Helpings", "한 그릇 더", "Tambah Lagi"), gems((10, 20), (100, 50), (500, 120))),
    (1091, "CompletedExplorationCount", ("Muddy Boots", "진흙투성이 장화", "Sepatu Berlumpur"), gems((5, 20), (30, 50), (100, 120))),
    (1101, "CompletedUsingBedCount", ("Five More Minutes", "오 분만 더", "Lima Menit Lagi"), gems((5, 20), (30, 50), (100, 120))),
    (1111, "EquipmentCraftPlayCount", ("Clang, Clang", "깡, 깡", "Tang, Ting, Tung"), gems((3, 20), (15, 50), (50, 120))),
    (1121, "DeadHeroCount", ("Only a Scratch", "긁혔을 뿐이야", "Cuma Lecet"),
     [(10, money("Stamina", 30)), (50, money("Stamina", 60)), (200, money("Stamina", 120))]),
    (1131, "MaxLevelFloorCount", ("Five Stars", "오성급", "Bintang Lima"), gems((1, 30), (4, 80), (8, 200))),
]

# --- The advent: every other week the dragon's sister comes to stay.

ADVENT_NAMES = {
    "Advent_Prepare": ("A Visitor Is Coming", "손님이 온다", "Ada Tamu Mau Datang"),
    "Advent_Dungeon": ("The Dragon's Sister", "용의 언니", "Saudari Sang Naga"),
    "Advent_Map": ("The Sister's Wing", "언니의 별관", "Sayap Sang Saudari"),
}

# Id, title, description, what to bring or (deed, target, count), the drop set of its reward. The last one repeats.
ADVENT_QUESTS = [
    (1, ("A Scorched Postcard", "그을린 엽서", "Kartu Pos Hangus"), ("The dragon's sister is coming to stay. Shore up the ceiling.", "용의 언니가 묵으러 온대요. 천장부터 받쳐 두세요.", "Saudari sang naga mau menginap. Topang langit-langitnya."), {TIMBER: 5, STONE: 5}, 3),
    (2, ("Air the Room", "방 환기", "Angin-anginkan Kamar"), ("She wants the pantry. Somebody is living in it.", "식료품실을 쓰겠대요. 지금 누가 살고 있는데요.", "Dia mau ruang makanan. Sayangnya sudah ada penghuninya."), ("Dungeon", (1, 5), 2), 4),
    (3, ("A Light Snack", "가벼운 간식", "Camilan Ringan"), ("She eats like a bird. A very large one, with teeth.", "새 모이만큼 먹는대요. 이빨 달린 아주 큰 새요.", "Makannya seperti burung. Burung raksasa yang bergigi."), ("Restaurant", None, 2), 4),
    (4, ("Sleep While You Can", "잘 수 있을 때 자 두기", "Tidurlah Selagi Bisa"), ("She snores. Let the heroes rest beforehand.", "코를 곤대요. 영웅들을 미리 재워 두세요.", "Dia mendengkur. Biarkan para pahlawan istirahat dulu."), ("Bedroom", None, 2), 5),
    (5, ("More Snacks", "간식 추가", "Camilan Lagi"), ("She has written again. She is bringing her appetite.", "엽서가 또 왔어요. 식욕도 데려온대요.", "Dia berkirim surat lagi. Nafsu makannya ikut dibawa."), {ROAST: 1, STEW: 2}, ADVENT_TICKETS),
]
