"""The main quest line, The Guest Book: what each quest asks for, opens and says. quests.py makes its rows.

The inn's guest book has lost three pages, and whoever stood on them cannot check out. Each page lies at
the end of a dungeon. A line of dialogue is a speaker of the CAST and its text.

The code counts on these: the pub's tutorial starts quest 1; quest 3 opens the shop as it starts and asks for
what the first draw reports; quest 12 opens the first spot as it starts; quest 22 opens evolution; every
lock that a window asks about is named by a quest. A quest has five dialogues at most.
"""

from goals import bring, clear, deed, emergency, explore, floor, lock, raise_floor, spots, stages

CAST = {
    # the key of the name, and of the face and the portrait
    "You": ("Story_Player", None),
    "Oskavine": ("Oskavine_01", "oskavine"),
    "Barmaid": ("Npc_Barmaid", "barmaid"),
    "Cook": ("Npc_Cook", "cook"),
    "Smith": ("Npc_Smith", "smith"),
    "Alchemist": ("Npc_Alchemist", "alchemist"),
    "Broker": ("Npc_Broker", "broker"),
    "Baron": ("Noblesse_Baron", "baron"),
    "Grumm": ("22_Grumm_01", "grumm"),
    "Troll": ("TrollChief_01", "trollchief_01"),
    "Lich": ("Lich_01", "lich_01"),
    "Dragon": ("Dragon_01", "dragon_01"),
    "Shadow": ("Tutorial_Boss_01", "shadow"),
}

BREAD, STEW, ROAST, STRENGTH_TONIC, LIFE_TONIC, TICKET, SUPPLY_CRATE = 6001, 6002, 6003, 6101, 6103, 6301, 6405
WHEAT, MEAT, MUSHROOM, HERB, TIMBER, STONE, IRON, LEATHER, MOONSTONE = range(7001, 7010)
WEAPON_ORE, ARMOR_ORE, ESSENCE, TUNING_STONE, POWDER, CATALYST, RECIPE = 7101, 7102, 7106, 7107, 7108, 7301, 7401
CLASS_STONES = range(7201, 7206)

QUESTS = []


def quest(title, client, goal, summary, *, opens=None, after=None, gives=None, hero=None, **dialogues):
    """Dialogues go by their moment: open, start, stage, boss, won, reached, complete."""
    QUESTS.append({"title": title, "client": client, "goal": goal, "summary": summary, "opens": opens,
                   "after": after, "gives": gives or {}, "hero": hero, "dialogues": dialogues})


# --- The first page: the oldest tenant

quest(("Something in the Cellar", "지하의 무언가", "Ada Sesuatu di Bawah"), "Barmaid", clear(1, 2),
      ("The ale is downstairs. So is whatever ate the last potato.", "맥주는 지하에 있어요. 마지막 감자를 먹어 치운 녀석도요.", "Birnya ada di bawah. Begitu juga si pemakan kentang terakhir."),
      gives={BREAD: 5, TIMBER: 3},
      start=[("Barmaid", "Those rats were only the doormen. Something in the potato store is still chewing.", "그 쥐들은 문지기였어요. 감자 창고에선 아직도 뭘 씹고 있거든요.", "Tikus tadi cuma penjaga pintu. Di gudang kentang masih ada yang mengunyah."),
             ("You", "Chewing what?", "뭘 씹는데요?", "Mengunyah apa?"),
             ("Barmaid", "I was hoping you would ask it. Take all five guests along this time, I'll mind the bar. And don't be shy with their skills!", "그걸 직접 물어봐 주세요. 이번엔 다섯 명 다 데려가세요. 바는 제가 볼게요. 스킬은 아끼지 말고요!", "Tolong tanyakan sendiri. Kali ini ajak kelima tamu, bar biar kujaga. Dan jangan pelit jurus!")],
      complete=[("Barmaid", "They found this under the potatoes. Your aunt's guest book!", "감자 밑에서 이게 나왔대요. 고모님의 숙박부예요!", "Mereka menemukan ini di bawah kentang. Buku tamu bibimu!"),
                ("Oskavine", "And three pages are torn out. Oh dear. I do love a story that starts like this.", "세 장이 찢겨 나갔네. 저런. 난 이렇게 시작하는 이야기가 참 좋더라.", "Dan tiga halamannya disobek. Aduh. Aku suka sekali cerita yang dimulai begini.")])

quest(("Uninvited Guests", "불청객", "Tamu Tak Diundang"), "Barmaid", emergency("SpawnInn", 5, monster="Rat_01"),
      ("The rats have taken the hint and moved upstairs.", "쥐들이 눈치를 채고 위층으로 이사 왔어요.", "Para tikus paham maksudmu dan pindah ke atas."),
      gives={BREAD: 3, WHEAT: 6},
      open=[("Barmaid", "Good news: the cellar is free of rats. Bad news: guess where they went.", "좋은 소식은 지하에 쥐가 없다는 거예요. 나쁜 소식은, 어디로 갔게요?", "Kabar baik: ruang bawah bebas tikus. Kabar buruk: coba tebak mereka pindah ke mana.")],
      start=[("Barmaid", "Here's the mallet. Tap them before they ask for a room!", "여기 망치요. 방 달라고 하기 전에 두드려 주세요!", "Ini palunya. Ketuk mereka sebelum sempat minta kamar!")],
      complete=[("Oskavine", "Rats don't run from heroes, {player_name}. They run from what is below the heroes.", "{player_name}, 쥐는 영웅을 피해 달아나는 게 아니야. 그보다 아래 있는 걸 피하는 거지.", "Tikus tidak lari dari pahlawan, {player_name}. Mereka lari dari yang ada di bawah para pahlawan.")])

quest(("Help Wanted", "일손 구함", "Dicari: Bantuan"), "Oskavine", deed("ReturnHero", words="FirstDraw", marks=False),
      ("Every hero comes out of a book. Open one in the gem shop.", "영웅은 모두 책에서 나와요. 보석 상점에서 한 권 펼쳐 보세요.", "Setiap pahlawan keluar dari buku. Buka satu di toko permata."),
      opens=lock("CashShop", "start"), gives={BREAD: 5},
      start=[("Oskavine", "Did you never wonder where heroes go after 'happily ever after'?", "'오래오래 행복하게' 다음에 영웅들이 어디로 가는지 궁금한 적 없었어?", "Pernah terpikir ke mana para pahlawan pergi setelah 'bahagia selamanya'?"),
             ("You", "Home?", "집이요?", "Pulang?"),
             ("Oskavine", "Here. They get bored by Tuesday. Come, let's open a book and let one out.", "여기로 와. 사흘이면 지루해지거든. 자, 책을 펼쳐서 한 명 꺼내 주자.", "Ke sini. Hari Selasa mereka sudah bosan. Ayo, kita buka satu buku dan keluarkan satu orang.")],
      complete=[("Barmaid", "One more for breakfast. We don't serve breakfast, by the way.", "아침 먹을 사람이 하나 늘었네요. 참고로 우린 아침을 안 팔아요.", "Satu lagi yang minta sarapan. Omong-omong, kita tidak menyediakan sarapan.")])

quest(("The Chief's Pantry", "우두머리의 식료품실", "Dapur Kepala Troll"), "Barmaid", clear(1, 5),
      ("A troll has our cook. He says that it is a job.", "트롤이 우리 요리사를 데리고 있어요. 취직시켜 준 거래요.", "Koki kita dibawa troll. Katanya itu tawaran kerja."),
      opens=floor("Restaurant"), gives={WHEAT: 12, MEAT: 6, MUSHROOM: 6},
      open=[("Barmaid", "We did have a cook. He went down for onions last spring.", "요리사가 있긴 했어요. 지난봄에 양파 가지러 내려갔죠.", "Dulu kita punya koki. Musim semi lalu dia turun mengambil bawang.")],
      boss=[("Troll", "Go away! Little man makes SOUP. Nobody ever made Chief soup.", "저리 가! 작은 사람이 수프 만든다. 아무도 대장한테 수프 안 해 줬다.", "Pergi! Orang kecil bikin SUP. Tak pernah ada yang bikin sup buat Kepala."),
            ("Cook", "Help! He wants it without salt!", "살려 줘! 소금을 빼고 만들래!", "Tolong! Dia mau supnya tanpa garam!")],
      complete=[("Cook", "Seven months of boiled boot. Give me a kitchen and nobody gets hurt.", "일곱 달 동안 장화만 삶았어. 주방만 주면 아무도 안 다쳐.", "Tujuh bulan merebus sepatu bot. Beri aku dapur, maka semua akan baik-baik saja."),
                ("You", "Was that floor there yesterday?", "저 층이 어제도 있었나요?", "Lantai itu kemarin sudah ada?"),
                ("Oskavine", "The inn grows for whoever comes home. Don't tell the tax office.", "이 여관은 누가 돌아올 때마다 자라거든. 세무서엔 비밀이야.", "Penginapan ini tumbuh untuk siapa pun yang pulang. Jangan bilang kantor pajak.")])

quest(("Mostly Breakfast", "일단은 아침밥", "Terutama Sarapan"), "Cook", deed("Restaurant"),
      ("Heroes fight better fed. They also complain more quietly.", "영웅은 배가 불러야 잘 싸워요. 불평도 조용해지고요.", "Pahlawan yang kenyang bertarung lebih baik. Keluhannya juga lebih pelan."),
      opens=stages(1, 10), gives={MEAT: 6, MUSHROOM: 6},
      start=[("Cook", "Lend me heroes with clean hands. One bakes a loaf in a quarter of an hour, five in three minutes.", "손 깨끗한 영웅들을 빌려줘. 빵 하나에 한 명이면 십오 분, 다섯이면 삼 분이야.", "Pinjami aku pahlawan yang tangannya bersih. Satu orang memanggang roti seperempat jam, berlima cuma tiga menit.")],
      complete=[("Cook", "The troll kept muttering about a tenant further down. Pays no rent. Heats the whole house.", "트롤이 더 아래 사는 세입자 얘길 하더라. 방세는 안 내는데 온 집을 데운대.", "Troll itu terus menggerutu soal penyewa di bawah sana. Tak pernah bayar sewa. Menghangatkan seisi rumah."),
                ("You", "I thought we had good chimneys.", "굴뚝이 좋은 줄 알았는데요.", "Kukira cerobong kita yang bagus.")])

quest(("No Room at the Inn", "빈방 없음", "Tak Ada Kamar"), "Barmaid", bring({TIMBER: 3, WHEAT: 3}),
      ("An inn should have beds. Timber for the frames, straw for the rest.", "여관엔 침대가 있어야죠. 틀은 목재로, 나머진 밀짚으로요.", "Penginapan harus punya ranjang. Kayu untuk rangka, sisanya jerami."),
      opens=floor("Bedroom"), gives={STONE: 5},
      open=[("Barmaid", "There's a tin soldier asleep in the umbrella stand.", "양철 병정이 우산꽂이에서 자고 있어요.", "Ada prajurit timah tertidur di tempat payung."),
            ("You", "Where are our beds?", "우리 침대는 어디 있는데요?", "Ranjang kita di mana?"),
            ("Barmaid", "Your aunt lost them at cards. To the Baron. One at a time.", "고모님이 카드로 잃으셨어요. 남작한테요. 하나씩 차례로.", "Bibimu kalah main kartu. Semuanya jatuh ke Baron. Satu demi satu.")],
      complete=[("Barmaid", "Beds! People will think we do this for a living.", "침대다! 누가 보면 숙박업 하는 줄 알겠어요.", "Ranjang! Nanti orang mengira ini pekerjaan kita.")])

quest(("Do Not Disturb", "방해하지 마세요", "Jangan Diganggu"), "Oskavine", deed("Bedroom"),
      ("Put a hero to bed, and ask in the morning what the dream was about.", "영웅을 재우고, 아침에 무슨 꿈을 꿨는지 물어보세요.", "Tidurkan seorang pahlawan, lalu tanyakan mimpinya besok pagi."),
      gives={POWDER: 10, WEAPON_ORE: 5},
      start=[("Oskavine", "Whoever sleeps here wakes up stronger. They also all have the same dream.", "여기서 자면 더 강해져서 일어나. 그리고 다들 똑같은 꿈을 꾸지.", "Siapa pun yang tidur di sini bangun lebih kuat. Mimpinya juga sama semua.")],
      complete=[("You", "A dragon made of shadow, asking how it ends. I've had that dream too.", "그림자로 된 용이 결말을 묻는 꿈이래요. 저도 꿨어요.", "Naga dari bayangan, yang bertanya bagaimana akhirnya. Aku juga pernah mimpi itu."),
                ("Oskavine", "Have you? It must be the cheese.", "그래? 치즈 때문일 거야.", "Oh ya? Pasti gara-gara keju.")])

quest(("Two Knocks Mean Yes", "두 번 치면 그렇다는 뜻", "Dua Ketukan Berarti Ya"), "Barmaid", clear(1, 7),
      ("Somebody is hammering for help behind the goblins' powder kegs.", "고블린 화약통 뒤에서 누가 망치로 구조 신호를 보내요.", "Ada yang memalu minta tolong di balik tong mesiu goblin."),
      opens=floor("Blacksmith"), gives={POWDER: 10, IRON: 4},
      open=[("Barmaid", "Hear that knocking in the pipes? That's our smith. He's being very rude.", "배관 두드리는 소리 들려요? 우리 대장장이예요. 욕을 하고 있네요.", "Dengar ketukan di pipa? Itu pandai besi kita. Bahasanya kasar sekali.")],
      won=[("You", "Are you hurt? Can you walk?", "다친 덴 없어요? 걸을 수 있겠어요?", "Kamu terluka? Bisa jalan?"),
           ("Smith", "Clang. ...Clang, clang.", "깡. ...깡, 깡.", "Tang. ...Tang, tang.")],
      complete=[("Barmaid", "He says thank you, and that your heroes' swords are a disgrace.", "고맙대요. 그리고 영웅들 칼 꼴이 말이 아니래요.", "Katanya terima kasih, dan pedang para pahlawanmu memalukan.")])

quest(("A Cold Forge", "식어 버린 화덕", "Tungku yang Dingin"), "Smith", emergency("FixRoom", 15),
      ("The fire has been out for a year. Work the bellows in the smithy.", "불이 꺼진 지 일 년이에요. 대장간의 풀무를 밟아 주세요.", "Apinya sudah setahun padam. Pompa ubub di bengkel."),
      opens=floor("DungeonGate"), gives={WEAPON_ORE: 10, ARMOR_ORE: 10, POWDER: 10},
      start=[("Smith", "Clang.", "깡.", "Tang."),
             ("Barmaid", "He says the bellows won't pump themselves, and that he was once young and full of hope.", "풀무가 저절로 움직이진 않는대요. 자기도 한때는 젊고 꿈이 많았대요.", "Katanya ubub tak akan memompa sendiri, dan dulu dia juga muda dan penuh harapan."),
             ("You", "All that in one clang?", "깡 한 번에 그게 다요?", "Semua itu dalam satu tang?")],
      complete=[("Smith", "Clang, clang!", "깡, 깡!", "Tang, tang!"),
                ("Barmaid", "He says what lives in a cellar should stay there, so he has made it a gate. It only squeaks a little.", "지하실에 사는 것들은 지하실에 있어야 한대요. 그래서 문을 만들었고요. 조금밖에 안 삐걱거려요.", "Katanya penghuni ruang bawah harus tetap di bawah, jadi dibuatnya gerbang. Deritnya cuma sedikit.")])

quest(("A Sharper Argument", "더 날카로운 설득", "Alasan yang Lebih Tajam"), "Smith", deed("Blacksmith", "Reinforce"),
      ("The dead do not listen to reason. Reinforce a piece of equipment.", "죽은 자들에겐 말이 안 통해요. 장비를 하나 강화하세요.", "Orang mati tak bisa diajak bicara. Perkuat satu peralatan."),
      opens=stages(1, 15), gives={POWDER: 10, STEW: 3},
      open=[("Baron", "So this is the heir. I hold your aunt's debts, and I have always wanted somewhere to keep my horses.", "자네가 상속인인가. 고모의 빚 문서는 내가 갖고 있네. 마침 말 둘 곳이 필요했지.", "Jadi ini pewarisnya. Surat utang bibimu ada padaku, dan sejak dulu aku butuh tempat untuk kuda-kudaku."),
            ("You", "How much do we owe?", "빚이 얼마인데요?", "Berapa utang kami?"),
            ("Baron", "About three hundred years' rent for one large room. Good day.", "큰 방 하나 삼백 년 치 방세쯤 되지. 그럼 이만.", "Kira-kira sewa tiga ratus tahun untuk satu kamar besar. Permisi.")],
      complete=[("Oskavine", "What an oddly exact sum. I should go further down, if I were you.", "묘하게 딱 떨어지는 액수네. 나라면 더 아래로 내려가 보겠어.", "Jumlah yang anehnya begitu tepat. Kalau aku jadi kamu, aku turun lebih dalam.")])

quest(("The Previous Guests", "지난번 손님들", "Tamu Terdahulu"), "Oskavine", clear(1, 10),
      ("The skeletons all carry luggage. Find out what they are waiting for.", "해골들이 모두 짐을 들고 있어요. 뭘 기다리는지 알아보세요.", "Semua tengkorak membawa koper. Cari tahu apa yang mereka tunggu."),
      opens=floor("AlchemyRoom"), gives={HERB: 12, MUSHROOM: 4},
      boss=[("Lich", "Good evening. I am the night porter. Nobody is checking out.", "안녕하십니까. 야간 지배인입니다. 퇴실은 아무도 못 합니다.", "Selamat malam. Saya portir malam. Tak ada yang boleh keluar dari penginapan."),
            ("You", "You work for me?", "우리 직원이었어요?", "Kamu bekerja untukku?"),
            ("Lich", "I worked for Marigold. You are a draft from upstairs.", "저는 메리골드 님을 모셨습니다. 당신은 위층에서 새어 든 외풍이고요.", "Saya bekerja untuk Marigold. Anda cuma angin dari lantai atas.")],
      won=[("Lich", "Keep the study, and the man in the cupboard. I keep the page.", "서재와 벽장 속 남자는 가지십시오. 그 한 장은 제가 갖겠습니다.", "Silakan ambil ruang baca dan orang di dalam lemari. Halamannya saya simpan.")],
      complete=[("Alchemist", "I came for one night, in a year that began with a different number. Is there a laboratory?", "하룻밤 묵으러 왔는데, 그때랑 연도 앞자리가 다르군요. 실험실 있습니까?", "Aku datang untuk semalam, di tahun yang angka depannya masih lain. Ada laboratorium?"),
                ("Oskavine", "Whoever is torn out of the book can't leave, you see. Not even by dying.", "숙박부에서 찢겨 나간 사람은 떠날 수가 없거든. 죽어서도 말이야.", "Begini, siapa yang tersobek dari buku tak bisa pergi. Mati pun tidak.")])

quest(("Fresh Air", "바깥바람", "Udara Segar"), "Alchemist", explore(1),
      ("Ink that mends a book needs things that grow in daylight.", "책을 고칠 잉크에는 햇빛 아래서 자란 재료가 필요해요.", "Tinta penambal buku butuh bahan yang tumbuh di bawah matahari."),
      opens=spots(1, "start"), gives={HERB: 10, MUSHROOM: 4},
      start=[("Alchemist", "A torn page can be glued back. I need herbs, dew, and no questions about the smell.", "찢긴 장은 다시 붙일 수 있어요. 약초와 이슬이 필요하고, 냄새에 대해선 묻지 마세요.", "Halaman yang sobek bisa dilem lagi. Aku butuh herba, embun, dan jangan tanya soal baunya."),
             ("Barmaid", "There's a meadow behind the inn. Send somebody who needs the walk.", "여관 뒤에 풀밭이 있어요. 산책이 필요한 사람을 보내세요.", "Ada padang rumput di belakang penginapan. Kirim orang yang butuh jalan-jalan.")],
      complete=[("Alchemist", "Green! I had forgotten that things come in green without my help.", "초록색! 제가 손대지 않아도 초록색인 게 있다는 걸 잊고 있었네요.", "Hijau! Aku sudah lupa ada benda yang hijau tanpa bantuanku.")])

quest(("Eyebrows Grow Back", "눈썹은 다시 자란다", "Alis Bisa Tumbuh Lagi"), "Alchemist", deed("Alchemy"),
      ("Brew anything at all, to see whether the flasks still hold.", "플라스크가 멀쩡한지 보게 아무거나 만들어 보세요.", "Ramu apa saja, untuk mengecek botolnya masih utuh."),
      opens=spots(3, words="MoreSpots"), gives={STRENGTH_TONIC: 2},
      start=[("Alchemist", "If it turns blue, stir. If it turns to look at you, run.", "파랗게 변하면 저으세요. 이쪽을 쳐다보면 뛰시고요.", "Kalau jadi biru, aduk. Kalau dia menoleh padamu, lari.")],
      complete=[("Alchemist", "The glue is ready. And this by-product makes people hit things. Do take it.", "풀이 완성됐어요. 부산물은 마시면 뭘 때리고 싶어지는데, 가져가세요.", "Lemnya jadi. Dan hasil sampingannya bikin orang ingin memukul sesuatu. Silakan dibawa.")])

quest(("Dutch Courage", "병에 든 용기", "Nyali dalam Botol"), "Alchemist", deed("UsePotion", "Dungeon"),
      ("Give a party a tonic before it goes down.", "파티가 내려가기 전에 물약을 챙겨 주세요.", "Beri tim sebotol tonik sebelum turun."),
      opens=floor("TrainingRoom"), gives={ESSENCE: 10},
      start=[("Alchemist", "It is perfectly safe. I tested it on the troll, and he has since taken up poetry.", "아주 안전해요. 트롤한테 시험해 봤는데 그 뒤로 시를 쓰더군요.", "Aman sekali. Sudah kucoba pada si troll, dan sejak itu dia menulis puisi.")],
      complete=[("Grumm", "Strength from a bottle! In my day we got it from lifting each other. I'm opening a gym.", "병에서 힘을 얻다니! 나 때는 서로를 들어 올리면서 길렀어. 훈련장을 열겠다.", "Kekuatan dari botol! Zamanku dulu kami saling mengangkat. Aku mau buka sasana.")])

quest(("Lift With Your Beard", "수염으로 들어라", "Angkat Pakai Janggut"), "Grumm", deed("Training", "Reinforce"),
      ("It is getting warm down there. Reinforce a hero in the gym.", "아래가 점점 뜨거워져요. 훈련장에서 영웅을 강화하세요.", "Di bawah mulai panas. Perkuat seorang pahlawan di sasana."),
      opens=lock("TrainingRoom_Reinforce", "start"), gives={LIFE_TONIC: 2, STEW: 3},
      start=[("Grumm", "Bring me your weakest. No, don't point. They know who they are.", "제일 약한 녀석을 데려와. 아니, 가리키지 마. 본인이 알아.", "Bawa yang paling lemah. Tidak, jangan ditunjuk. Orangnya tahu sendiri.")],
      complete=[("Grumm", "There. That one might last a whole sentence against a dragon.", "됐다. 이제 용 앞에서 한 문장은 버티겠군.", "Nah. Yang itu mungkin bertahan satu kalimat melawan naga."),
                ("You", "Against a what?", "뭐 앞에서요?", "Melawan apa?")])

quest(("The Oldest Tenant", "가장 오래된 세입자", "Penyewa Tertua"), "Oskavine", clear(1, 15),
      ("Room one has not been cleaned for three hundred years. Knock first.", "1호실은 삼백 년째 청소를 안 했어요. 노크부터 하세요.", "Kamar nomor satu tiga ratus tahun tak dibersihkan. Ketuk dulu."),
      after=(1, 12), opens=stages(2, 8), hero="12_BraveTailor_01",
      stage=[("Oskavine", "Be polite. She's a guest.", "예의 바르게 굴어. 손님이니까.", "Yang sopan. Dia tamu.")],
      boss=[("Dragon", "I asked to be woken at SEVEN.", "일곱 시에 깨워 달라고 했을 텐데.", "Aku minta dibangunkan jam TUJUH."),
            ("You", "It is about seven.", "지금 일곱 시쯤 됐는데요.", "Ini kira-kira jam tujuh."),
            ("Dragon", "OF WHICH CENTURY?", "몇 세기 일곱 시냐!", "ABAD KE BERAPA?")],
      won=[("Dragon", "Oh, that's better. I'm a horror before my first fight. Is this yours? I used it as a bookmark.", "아, 좀 낫군. 난 아침에 한판 하기 전엔 성질이 나빠. 이거 네 거냐? 책갈피로 썼다만.", "Ah, lega. Sebelum bertarung pagi-pagi aku memang menyebalkan. Ini punyamu? Kupakai jadi pembatas buku.")],
      complete=[("Barmaid", "The first page! And a tailor who came to stitch it in and won't leave.", "첫 번째 장이에요! 꿰매러 온 재봉사는 눌러앉겠대요.", "Halaman pertama! Dan penjahit yang datang untuk menjahitnya tak mau pulang."),
                ("Dragon", "I'll settle my bill when the book is whole. A dragon never pays against a damaged ledger.", "방세는 숙박부가 온전해지면 내겠다. 용은 찢어진 장부를 보고 돈을 내지 않아.", "Tagihanku kulunasi kalau bukunya sudah utuh. Naga tak pernah membayar buku yang rusak.")])

# --- The second page: the night porter

quest(("Scarecrows Don't Hit Back", "허수아비는 반격하지 않는다", "Orang-orangan Tak Balas"), "Grumm", deed("Training", "Training"),
      ("The porter has fled with the second page. Train a hero for the chase.", "지배인이 두 번째 장을 들고 달아났어요. 뒤쫓을 영웅을 훈련시키세요.", "Si portir kabur membawa halaman kedua. Latih pahlawan untuk mengejarnya."),
      opens=lock("TrainingRoom_Trn", "start"), gives={STEW: 3, TIMBER: 10},
      open=[("Barmaid", "The night porter's gone! He took a page, the good umbrella and all the skeletons.", "야간 지배인이 사라졌어요! 숙박부 한 장이랑 좋은 우산이랑 해골들을 다 데리고요.", "Portir malam kabur! Dia membawa satu halaman, payung yang bagus, dan semua tengkorak.")],
      start=[("Grumm", "I've hired scarecrows. They've no brains, so they'll fit right in.", "허수아비를 고용했다. 머리가 비었으니 금방 적응할 거야.", "Aku mempekerjakan orang-orangan. Mereka tak punya otak, jadi pasti cepat betah.")],
      complete=[("Grumm", "The scarecrow lost. Narrowly.", "허수아비가 졌다. 아슬아슬하게.", "Orang-orangannya kalah. Tipis.")])

quest(("Aunt Marigold's Plans", "메리골드 고모의 도면", "Rencana Bibi Marigold"), "Barmaid", raise_floor("Pub", 2, {TIMBER: 5, STONE: 5}),
      ("Her drawings show how to enlarge the pub with next to nothing.", "고모의 도면대로 하면 적은 재료로 주점을 넓힐 수 있어요.", "Gambarnya menunjukkan cara memperluas kedai nyaris tanpa modal."),
      opens=lock("DailyDungeon"), gives={TIMBER: 15, STONE: 15},
      start=[("Barmaid", "A bigger pub means more gossip, and somebody must have seen forty skeletons with an umbrella.", "주점이 커지면 소문도 늘어요. 우산 든 해골 마흔을 본 사람이 분명 있을 거예요.", "Kedai lebih besar berarti gosip lebih banyak, dan pasti ada yang melihat empat puluh tengkorak berpayung."),
             ("You", "There's a note on the plans. 'For whoever comes after me. Mind the third stair.'", "도면에 메모가 있네요. '내 다음 사람에게. 셋째 계단 조심.'", "Ada catatan di gambarnya. 'Untuk siapa pun setelah aku. Awas anak tangga ketiga.'")],
      complete=[("Barmaid", "It worked! A peddler told me about a door that leads somewhere else each day of the week.", "통했어요! 행상인이 그러는데, 요일마다 다른 곳으로 열리는 문이 있대요.", "Berhasil! Seorang pedagang cerita soal pintu yang tiap hari menuju tempat lain.")])

quest(("A Door for Every Day", "요일마다 다른 문", "Lain Hari, Lain Pintu"), "Oskavine", deed("DailyDungeon"),
      ("See where the door leads today.", "오늘은 문이 어디로 이어지는지 가 보세요.", "Lihat ke mana pintu itu menuju hari ini."),
      gives={stone: 6 for stone in CLASS_STONES},
      start=[("Oskavine", "Marigold used it for shopping. Never go on a Monday without a coat.", "메리골드는 장 보러 갈 때 썼지. 월요일엔 꼭 외투를 챙겨.", "Dulu Marigold memakainya untuk belanja. Hari Senin jangan lupa mantel.")],
      complete=[("You", "You knew my aunt well.", "고모를 잘 아셨나 봐요.", "Kamu kenal baik bibiku."),
                ("Oskavine", "I knew her grandmother well. I have a very good moisturizer.", "그 할머니도 잘 알았어. 내가 좋은 크림을 쓰거든.", "Aku kenal baik neneknya. Krim wajahku memang bagus.")])

quest(("A Trail of Luggage", "짐 가방을 따라서", "Jejak Koper"), "Barmaid", clear(2, 4),
      ("Skeletons drop things. Follow the socks.", "해골들은 물건을 잘 흘려요. 양말을 따라가세요.", "Tengkorak suka menjatuhkan barang. Ikuti kaus kakinya."),
      opens=spots(6), gives={RECIPE: 1, WEAPON_ORE: 20, IRON: 10},
      won=[("You", "A luggage label. 'Home, please.' They all say that.", "짐표예요. '집으로 부탁합니다.' 전부 똑같이 적혀 있어요.", "Label koper. 'Tolong, ke rumah.' Semuanya tertulis begitu.")],
      complete=[("Barmaid", "Three hundred years in a lobby. And I get cross when the brewer's late.", "로비에서 삼백 년이라니. 난 술 배달만 늦어도 화가 나는데.", "Tiga ratus tahun di lobi. Padahal aku kesal kalau kiriman bir telat."),
                ("Smith", "Clang.", "깡.", "Tang."),
                ("Barmaid", "He found a recipe in one of the trunks. He's trying not to look pleased.", "가방에서 제작법을 찾았대요. 좋은 티를 안 내려고 애쓰는 중이에요.", "Dia menemukan resep di salah satu koper. Dia pura-pura tidak senang.")])

quest(("Made to Measure", "맞춤 제작", "Dibuat Sesuai Ukuran"), "Smith", deed("Blacksmith", "Craft"),
      ("Have the smith craft something from a recipe.", "제작법으로 대장장이에게 장비를 만들게 하세요.", "Minta pandai besi membuat sesuatu dari resep."),
      gives={stone: 10 for stone in CLASS_STONES},
      start=[("Smith", "Clang, clang. Clang?", "깡, 깡. 깡?", "Tang, tang. Tang?"),
             ("You", "Yes, with a pointy end. ...Oh no. I understood that.", "네, 끝은 뾰족하게요. ...어떡해. 알아들었어.", "Ya, ujungnya yang runcing. ...Astaga. Aku mengerti.")],
      complete=[("Oskavine", "You're beginning to sound like an innkeeper.", "제법 여관 주인 같아졌네.", "Kamu mulai terdengar seperti pemilik penginapan.")])

quest(("The Next Chapter", "다음 장", "Bab Berikutnya"), "Oskavine", clear(2, 8),
      ("The porter's rearguard is more than your heroes were written for.", "지배인의 후위대는 영웅들의 원래 이야기보다 벅찬 상대예요.", "Pengawal si portir terlalu berat bagi kisah pahlawanmu."),
      opens=lock("TrainingRoom_Evo_Skl"), gives={ESSENCE: 15, STEW: 5},
      start=[("Oskavine", "Your heroes have only ever done what their tales say. Let's see what they do when the tale runs out.", "영웅들은 여태 이야기에 적힌 대로만 살았어. 이야기가 바닥나면 어떻게 하는지 보자.", "Selama ini pahlawanmu cuma mengikuti dongengnya. Mari lihat apa yang terjadi kalau dongengnya habis.")],
      complete=[("Grumm", "That wasn't in my story. I made it up as I went. Is that allowed?", "그건 내 이야기에 없던 거야. 하면서 지어냈어. 그래도 되나?", "Itu tidak ada di ceritaku. Kukarang sambil jalan. Boleh, ya?"),
                ("Oskavine", "It's called growing. At the top of their strength they can all do it now.", "그걸 성장이라고 해. 이제 끝까지 단련하면 누구든 할 수 있어.", "Itu namanya tumbuh. Di puncak kekuatannya, mereka semua kini bisa.")])

quest(("Goblins on Holiday", "휴가 온 고블린", "Goblin Berlibur"), "Baron", emergency("SpawnInn", 10, monster="Goblin_01"),
      ("Somebody has told the goblins that the drinks are free.", "누가 고블린들에게 술이 공짜라고 했나 봐요.", "Ada yang bilang pada goblin bahwa minumannya gratis."),
      opens=stages(2, 15), gives={LEATHER: 10, POWDER: 20},
      open=[("Baron", "I'd hate for anything to frighten your guests. A coach party of goblins, say, at about... now.", "손님들이 놀랄 일이 생기면 안 될 텐데. 이를테면 고블린 단체 관광객이라든가. 바로... 지금쯤.", "Sayang sekali kalau tamumu sampai ketakutan. Misalnya oleh serombongan goblin, kira-kira... sekarang.")],
      complete=[("Barmaid", "The guests thought it was a show. They want to know if it's on every week.", "손님들은 공연인 줄 알아요. 매주 하느냐고 묻던데요.", "Tamu-tamu mengira itu pentas. Mereka tanya apakah ada tiap minggu."),
                ("Baron", "I paid those goblins in advance!", "고블린들한테 선불로 줬단 말이다!", "Goblin-goblin itu sudah kubayar di muka!")])

quest(("A Face for the Sign", "간판에 걸 얼굴", "Wajah untuk Papan Nama"), "Barmaid", deed("ChangeMascot", "None"),
      ("The inn is getting famous. Choose a hero for its sign in the office.", "여관이 유명해지고 있어요. 주인실에서 간판에 걸 영웅을 고르세요.", "Penginapan makin terkenal. Pilih pahlawan untuk papan namanya di kantor."),
      opens=floor("GameRoom"), gives={TICKET: 3},
      start=[("Barmaid", "Our sign shows either a lion or a turnip. Opinion is divided.", "우리 간판 그림이 사자인지 순무인지 의견이 갈려요.", "Gambar di papan kita entah singa entah lobak. Pendapat terbagi.")],
      complete=[("Barmaid", "Look what the new sign has shaken loose: your aunt's card room!", "새 간판을 달았더니 이게 나왔어요. 고모님의 카드 방이에요!", "Lihat apa yang muncul gara-gara papan baru: ruang kartu bibimu!"),
                ("You", "She had five aces in this drawer. She lost to the Baron on purpose?", "서랍에 에이스가 다섯 장 있어요. 남작한테 일부러 진 거예요?", "Ada lima kartu as di laci ini. Jadi dia sengaja kalah dari Baron?"),
                ("Oskavine", "He came every evening for thirty years. It was the only way he knew to be invited.", "삼십 년 동안 매일 저녁 왔거든. 그 사람은 초대받는 법을 그것밖에 몰랐어.", "Tiga puluh tahun Baron datang tiap malam. Cuma itu caranya supaya diundang.")])

quest(("Word from the Marsh", "늪에서 온 소식", "Kabar dari Rawa"), "Broker", explore(4),
      ("The broker knows where the porter went. The first hint is free.", "중개인이 지배인의 행방을 알아요. 첫 힌트는 공짜래요.", "Makelar tahu ke mana si portir pergi. Petunjuk pertama gratis."),
      opens=lock("BlackSmith_Evo_Mod"), gives={TUNING_STONE: 5, CATALYST: 3},
      start=[("Broker", "Tall fellow, no skin? Tried to hire a coach for forty. Ask along the reeds.", "키 크고 피부 없는 양반? 사십 인승 마차를 빌리려던데. 갈대밭 쪽에 물어봐요.", "Jangkung, tak berkulit? Dia mau sewa kereta untuk empat puluh orang. Tanya saja di sekitar alang-alang.")],
      complete=[("Broker", "He takes them on an outing every year. To the edge of the inn's land, and back.", "해마다 소풍을 데려간대요. 여관 땅 끝까지 갔다가 돌아오는 거지.", "Tiap tahun mereka diajaknya tamasya. Sampai batas tanah penginapan, lalu balik lagi."),
                ("You", "That is the saddest kidnapping I ever heard of.", "그렇게 슬픈 납치는 처음 들어요.", "Itu penculikan paling sedih yang pernah kudengar.")])

quest(("Fine Tuning", "미세 조정", "Sentuhan Halus"), "Smith", deed("Blacksmith", "Modify"),
      ("The porter knows all your weapons by now. Have one tuned at the anvil.", "지배인은 이제 우리 무기를 다 알아요. 모루에서 하나를 개조하세요.", "Si portir sudah hafal semua senjatamu. Modifikasi satu di bengkel."),
      opens=lock("PvP"), gives={POWDER: 20, STRENGTH_TONIC: 2},
      start=[("Smith", "Ting.", "팅.", "Ting."),
             ("Barmaid", "That's his indoor voice. It's delicate work.", "속삭이는 거예요. 섬세한 작업이거든요.", "Itu suara bisiknya. Pekerjaannya halus.")],
      complete=[("Baron", "Enough! I challenge this establishment. In the arena, like gentlemen, with other people fighting.", "더는 못 참아! 이 여관에 결투를 신청한다. 투기장에서, 신사답게, 싸움은 남이 하는 걸로.", "Cukup! Kutantang penginapan ini. Di arena, secara terhormat, orang lain yang bertarung.")])

quest(("A Matter of Honor", "명예가 걸린 일", "Demi Kehormatan"), "Baron", deed("PVP"),
      ("Fight in the arena. Win or lose, people will talk.", "투기장에서 싸우세요. 이기든 지든 소문은 나요.", "Bertarunglah di arena. Menang atau kalah, orang akan membicarakannya."),
      gives={ROAST: 2},
      start=[("Oskavine", "I'm the host there too. I have a lot of evenings to fill.", "거기 사회도 내가 봐. 남는 저녁이 많아서.", "Di sana pembawa acaranya juga aku. Malamku banyak yang kosong.")],
      complete=[("Baron", "That was... rather fun. Marigold used to shout at the referee.", "그거... 꽤 재미있더군. 메리골드는 심판한테 소리를 지르곤 했지.", "Tadi itu... lumayan seru. Dulu Marigold suka meneriaki wasit."),
                ("You", "There's a chair free by the fire on Thursdays.", "목요일엔 난롯가 자리가 비어요.", "Tiap Kamis ada kursi kosong di dekat perapian."),
                ("Baron", "I shall come and assess its value.", "가치를 감정하러 들르겠네.", "Aku akan datang menaksir harganya.")])

quest(("The Night Porter", "야간 지배인", "Portir Malam"), "Oskavine", clear(2, 15),
      ("He has run out of road. Bring back the second page, and him.", "그는 더 갈 곳이 없어요. 두 번째 장과 그를 데려오세요.", "Dia kehabisan jalan. Bawa pulang halaman kedua, dan dia juga."),
      after=(2, 12), opens=stages(3, 8), hero="52_Godmother_01",
      stage=[("Lich", "Every morning they left. Every morning I stripped the beds. Do you know how quiet it is at ten?", "아침마다 다들 떠났습니다. 아침마다 저는 침대보를 걷었지요. 열 시가 얼마나 조용한지 아십니까?", "Tiap pagi mereka pergi. Tiap pagi saya melepas seprai. Tahukah Anda betapa sunyinya jam sepuluh?"),
             ("You", "So you tore them out of the book.", "그래서 숙박부에서 찢어 낸 거군요.", "Jadi kamu menyobek mereka dari buku."),
             ("Lich", "I only wanted one full house.", "한 번만 만실이었으면 했습니다.", "Saya cuma ingin sekali saja penuh.")],
      won=[("You", "We have heroes on every floor and nobody to wake them at seven. Come home.", "층마다 영웅이 가득한데 일곱 시에 깨워 줄 사람이 없어요. 돌아와요.", "Di tiap lantai ada pahlawan dan tak ada yang membangunkan mereka jam tujuh. Pulanglah."),
           ("Lich", "...On every floor? Who is counting the towels?", "...층마다요? 수건은 누가 세고 있습니까?", "...Di tiap lantai? Siapa yang menghitung handuk?")],
      complete=[("Barmaid", "A lady has waved her luggage upstairs. She does wishes until midnight, and breakfast never.", "어떤 부인이 지팡이로 짐을 올려 보냈어요. 소원은 자정까지, 아침 식사는 사양이래요.", "Ada nyonya yang menaikkan kopernya dengan lambaian tongkat. Dia melayani permohonan sampai tengah malam, dan tak pernah sarapan."),
                ("Lich", "Forty departures, all bills waived. They waved back. I had not expected that.", "마흔 분 퇴실, 요금은 모두 면제했습니다. 손을 흔들어 주시더군요. 뜻밖이었습니다.", "Empat puluh tamu pulang, semua tagihan dihapus. Mereka balas melambai. Saya tidak menyangka."),
                ("You", "And the third page?", "세 번째 장은요?", "Lalu halaman ketiga?"),
                ("Lich", "I took two. The third was gone before my time. There was only one name on it.", "제가 찢은 건 두 장입니다. 세 번째는 그 전부터 없었습니다. 이름이 하나뿐인 장이었지요.", "Saya mengambil dua. Yang ketiga hilang sebelum zaman saya. Isinya cuma satu nama.")])

# --- The third page: how it ends

quest(("Nobody Wakes at Seven", "일곱 시에 아무도 안 일어난다", "Tak Ada yang Bangun Pagi"), "Lich", emergency("TouchHero", 10),
      ("The heroes are walking in their sleep. Tap them awake.", "영웅들이 잠든 채 돌아다녀요. 두드려서 깨우세요.", "Para pahlawan berjalan sambil tidur. Ketuk agar bangun."),
      opens=spots(9), gives={ROAST: 2, HERB: 15},
      open=[("Lich", "I rang the bell at seven. They got up, but they did not wake.", "일곱 시에 종을 쳤습니다. 다들 일어나긴 했는데 깨지는 않았습니다.", "Jam tujuh lonceng saya bunyikan. Mereka berdiri, tapi tidak bangun.")],
      complete=[("Grumm", "The dream again. It's bigger. It had my ending in its mouth.", "또 그 꿈이야. 더 커졌어. 내 결말을 입에 물고 있더군.", "Mimpi itu lagi. Makin besar. Akhir ceritaku ada di mulutnya."),
                ("You", "Oskavine, is it still the cheese? ...Oskavine?", "오스카빈, 아직도 치즈 때문이에요? ...오스카빈?", "Oskavine, masih gara-gara keju? ...Oskavine?")])

quest(("The Empty Stool", "빈 의자", "Bangku Kosong"), "Barmaid", explore(7),
      ("Oskavine has gone, and left her ale unfinished. Search the hills.", "오스카빈이 맥주를 남기고 사라졌어요. 언덕을 찾아보세요.", "Oskavine pergi tanpa menghabiskan birnya. Cari di perbukitan."),
      gives={MOONSTONE: 3},
      start=[("Barmaid", "She has sat on that stool since before I was born. It's still warm. It's always been warm.", "제가 태어나기 전부터 그 의자에 앉아 있었어요. 아직 따뜻해요. 늘 따뜻했어요.", "Dia duduk di bangku itu sejak sebelum aku lahir. Masih hangat. Selalu hangat.")],
      complete=[("Barmaid", "Her scarf, tied to a signpost. And a note: 'Don't follow. P.S. Left at the bridge.'", "이정표에 목도리가 묶여 있었대요. 쪽지도요. '따라오지 마. 추신, 다리에서 왼쪽.'", "Syalnya, terikat di penunjuk jalan. Dan pesan: 'Jangan ikuti aku. NB: di jembatan belok kiri.'")])

quest(("Strong Coffee", "아주 진한 커피", "Kopi Kental"), "Alchemist", deed("Alchemy", count=2),
      ("To walk into a dream you must be very much awake.", "꿈속으로 걸어 들어가려면 아주 말짱히 깨어 있어야 해요.", "Untuk masuk ke dalam mimpi, kamu harus benar-benar melek."),
      gives={LIFE_TONIC: 3, STRENGTH_TONIC: 3},
      start=[("Alchemist", "Two batches. One to drink, and one to put out the first.", "두 번 만듭니다. 하나는 마실 것, 하나는 그걸 끌 것.", "Dua kali. Satu untuk diminum, satu untuk memadamkan yang pertama.")],
      complete=[("Alchemist", "I can hear colors. Beige is very dull. Off you go!", "색깔이 들려요. 베이지색은 정말 지루하군요. 어서 가세요!", "Aku bisa mendengar warna. Krem itu membosankan sekali. Silakan berangkat!")])

quest(("Left at the Bridge", "다리에서 왼쪽", "Belok Kiri di Jembatan"), "Lich", clear(3, 4),
      ("The way is littered with last lines.", "길에 마지막 문장들이 널려 있어요.", "Jalannya penuh kalimat penutup yang berserakan."),
      gives={ESSENCE: 15, POWDER: 20},
      won=[("Shadow", "And then? And then? AND THEN?", "그래서? 그래서? 그다음은?", "Lalu? Lalu? LALU?"),
           ("You", "It sounds like a child at bedtime.", "자기 싫은 아이 같아요.", "Seperti anak kecil yang tak mau tidur.")],
      complete=[("Lich", "A story that is never finished does not go away. It goes downstairs, and grows.", "끝맺지 않은 이야기는 사라지지 않습니다. 아래로 내려가서 자라지요.", "Cerita yang tak pernah selesai tidak hilang. Ia turun ke bawah, lalu tumbuh.")])

quest(("Provisions", "길 떠날 채비", "Perbekalan"), "Cook", bring({BREAD: 5, STEW: 2}),
      ("Nobody was ever talked into coming home on an empty stomach.", "빈속인 사람을 집에 오라고 설득할 순 없어요.", "Tak ada yang bisa dibujuk pulang dengan perut kosong."),
      gives={ROAST: 3},
      start=[("Cook", "She sent my stew back every night for years, and ate it every night. Pack two.", "몇 년을 매일 내 스튜에 트집 잡고는 매일 다 먹었어. 두 그릇 싸.", "Bertahun-tahun semurku dicelanya tiap malam, dan tiap malam habis. Bawa dua.")],
      complete=[("Troll", "Chief carries basket. Chief wrote poem about it. 'Basket. Heavy. Like heart.'", "대장이 바구니 든다. 시도 썼다. '바구니. 무겁다. 마음처럼.'", "Kepala bawa keranjang. Kepala tulis puisi soal keranjang. 'Keranjang. Berat. Seperti hati.'")])

quest(("The First Guest", "첫 손님", "Tamu Pertama"), "Barmaid", clear(3, 8),
      ("Catch up with Oskavine, and do not let her change the subject.", "오스카빈을 따라잡으세요. 말을 돌리게 두지 마시고요.", "Susul Oskavine, dan jangan biarkan dia mengalihkan pembicaraan."),
      opens=stages(3, 15), gives={MOONSTONE: 3, TUNING_STONE: 5},
      won=[("Oskavine", "I was the first guest. I couldn't pay, so I offered a story: I would leave when it was over.", "내가 첫 손님이었어. 돈이 없어서 이야기로 내겠다고 했지. 이야기가 끝나면 떠나겠다고.", "Akulah tamu pertama. Aku tak punya uang, jadi kutawarkan cerita: aku pergi kalau ceritanya selesai."),
           ("You", "And you never finished it.", "그리고 끝내지 않았군요.", "Dan kamu tak pernah menyelesaikannya."),
           ("Oskavine", "It was raining. Then it was winter. Then I liked it here. So I tore out my page.", "비가 왔거든. 그다음엔 겨울이었고. 그다음엔 여기가 좋아졌어. 그래서 내 장을 찢었지.", "Waktu itu hujan. Lalu musim dingin. Lalu aku betah. Jadi kusobek halamanku.")],
      complete=[("Oskavine", "The shadow is my ending, {player_name}. It has the page, and it's tired of waiting.", "{player_name}, 그 그림자가 내 결말이야. 그 장을 갖고 있고, 기다리다 지쳤어.", "Bayangan itu akhir ceritaku, {player_name}. Halamannya ada padanya, dan ia sudah bosan menunggu."),
                ("You", "Eat your stew. We'll think of something.", "스튜부터 드세요. 방법을 찾아볼게요.", "Habiskan semurmu. Nanti kita cari akal.")])

quest(("Built to Last", "튼튼하게", "Dibangun agar Awet"), "Lich", raise_floor("Lobby", 2),
      ("The shadow is leaning on the front door. Strengthen the lobby.", "그림자가 현관문을 밀고 있어요. 로비를 보강하세요.", "Bayangan itu bersandar di pintu depan. Perkokoh lobi."),
      gives={TIMBER: 20, STONE: 20},
      start=[("Lich", "Something without a reservation is trying to get in. I have told it that we are full.", "예약 없는 무언가가 들어오려 합니다. 만실이라고 말해 두었습니다.", "Ada sesuatu tanpa pesanan kamar yang mencoba masuk. Saya bilang kita penuh."),
             ("You", "You enjoyed saying that.", "그 말 하면서 좋았죠?", "Kamu senang mengatakannya, ya.")],
      complete=[("Baron", "I sent my own masons. Purely to protect my investment. Is it Thursday yet?", "내 석공들을 보냈네. 순전히 투자금을 지키려는 거야. 목요일은 아직인가?", "Kukirim tukang batuku sendiri. Semata-mata demi investasiku. Sudah hari Kamis?")])

quest(("A Good Name", "좋은 평판", "Nama Baik"), "Broker", deed("ReturnHero"),
      ("A shadow shrinks where people speak well of you. Let the broker find a hero a new inn.", "좋은 소문이 도는 곳에선 그림자가 줄어들어요. 중개인을 통해 영웅 하나를 다른 여관에 보내세요.", "Bayangan menyusut di tempat namamu harum. Biarkan makelar mencarikan penginapan baru bagi seorang pahlawan."),
      gives={TICKET: 5},
      start=[("Broker", "Half the heroes in the land owe you a breakfast. Give me one who talks a lot, and they'll all remember.", "이 나라 영웅 절반이 당신한테 아침밥을 빚졌어요. 수다스러운 영웅 하나만 맡기면 다들 기억해 낼 거예요.", "Separuh pahlawan negeri ini berutang sarapan padamu. Beri aku satu yang cerewet, nanti semuanya ingat.")],
      complete=[("Broker", "They're all coming. No fee. I feel quite ill.", "다들 온대요. 보수도 없이. 속이 다 울렁거리네.", "Semuanya datang. Tanpa bayaran. Perutku jadi mual.")])

quest(("Bats in the Rafters", "서까래의 박쥐", "Kelelawar di Loteng"), "Barmaid", emergency("SpawnInn", 12, monster="Bat_01"),
      ("The shadow has sent its small change ahead.", "그림자가 잔챙이들을 먼저 보냈어요.", "Bayangan itu mengirim anak buah recehnya lebih dulu."),
      gives={STRENGTH_TONIC: 3, LIFE_TONIC: 3},
      start=[("Barmaid", "Same mallet as on your first day. I've had it framed, so mind the glass.", "첫날 쓰던 그 망치예요. 액자에 넣어 뒀으니 유리 조심하세요.", "Palu yang sama dengan hari pertamamu. Sudah kubingkai, jadi awas kacanya.")],
      complete=[("Dragon", "Some of us are trying to sleep. Who is this other dragon, and why is it wearing my shape?", "잠 좀 자자. 저 용은 누구고, 왜 내 모습을 하고 있는 거냐?", "Ada yang sedang berusaha tidur di sini. Siapa naga satu lagi itu, dan kenapa ia memakai bentukku?")])

quest(("Ink for One Line", "한 줄을 쓸 잉크", "Tinta untuk Sebaris"), "Alchemist", bring({HERB: 10, MOONSTONE: 2}),
      ("You have an idea. It needs ink that a shadow cannot eat.", "좋은 생각이 났어요. 그림자가 먹지 못할 잉크가 필요해요.", "Kamu punya ide. Butuh tinta yang tak bisa dimakan bayangan."),
      gives={ROAST: 3, ESSENCE: 20},
      start=[("You", "The book says that a guest must leave when the bill is paid. What does it say about staff?", "숙박부엔 손님은 계산이 끝나면 떠나야 한다고 돼 있죠. 직원은요?", "Menurut buku, tamu harus pergi kalau tagihannya lunas. Kalau pegawai bagaimana?"),
             ("Lich", "Nothing whatever. I have been dead for two centuries and never had a day off.", "아무 말도 없습니다. 저는 죽은 지 이백 년인데 하루도 못 쉬었습니다.", "Tak ada sepatah kata pun. Saya sudah mati dua abad dan belum pernah dapat libur."),
             ("Alchemist", "Oh, that's sly. Bring me moonstone.", "오, 교활하군요. 월장석을 가져오세요.", "Oh, licik juga. Bawakan aku batu bulan.")],
      complete=[("Alchemist", "Enough for one line. Do check the spelling.", "딱 한 줄 분량이에요. 맞춤법 조심하세요.", "Cukup untuk sebaris. Periksa ejaannya, ya.")])

quest(("How It Ends", "이야기의 끝", "Akhir Ceritanya"), "Oskavine", clear(3, 15),
      ("Hold the shadow still for as long as it takes to finish a story.", "이야기 하나를 끝낼 동안만 그림자를 붙잡아 두세요.", "Tahan bayangan itu sampai ceritanya selesai."),
      after=(3, 12), hero="48_IronMaskKnight_01",
      stage=[("Oskavine", "If this goes badly, I want you to know that I never once paid for a drink.", "혹시 잘못되면 이건 알아 둬. 난 술값을 한 번도 낸 적이 없어.", "Kalau ini gagal, perlu kamu tahu: aku tak pernah sekali pun membayar minumanku."),
             ("Barmaid", "We know.", "알아요.", "Kami tahu.")],
      boss=[("Shadow", "AND THEN?", "그다음은?", "LALU?"),
            ("Oskavine", "Hush, I'm getting to it. Keep it busy, all of you. It's a long last chapter.", "쉿, 지금 하잖아. 다들 시간 좀 끌어 줘. 마지막 장이 길거든.", "Sst, ini sedang kuceritakan. Kalian semua, buat dia sibuk. Bab terakhirnya panjang.")],
      won=[("Oskavine", "...and the traveler came in out of the rain, and somebody said: stay as long as you like. The end.", "...그리고 나그네가 비를 피해 들어서자 누군가 말했습니다. 있고 싶은 만큼 있으라고. 끝.", "...dan si pengelana masuk dari hujan, lalu ada yang berkata: tinggallah selama kamu suka. Tamat."),
           ("Shadow", "Oh. That's a good one. Good night.", "아. 좋은 이야기다. 잘 자.", "Oh. Itu bagus. Selamat malam.")],
      complete=[("Lich", "There is also a knight who will not take off his mask, not even to sign. I gave him a room without a mirror.", "서명할 때도 가면을 벗지 않는 기사님이 오셨습니다. 거울 없는 방을 드렸습니다.", "Ada juga kesatria yang tak mau melepas topengnya, bahkan saat tanda tangan. Saya beri dia kamar tanpa cermin."),
                ("Oskavine", "There's my page, and my bill is paid. I'll get my coat.", "내 장도 돌아왔고 방값도 치렀네. 외투 가져올게.", "Halamanku kembali, tagihanku lunas. Kuambil mantelku dulu."),
                ("You", "Read it first. I've added a line.", "먼저 읽어 보세요. 한 줄 적었어요.", "Baca dulu. Aku menambah sebaris."),
                ("Oskavine", "'Oskavine. Storyteller. Staff.' ...You've spelled it right, too. Nobody look at me.", "'오스카빈. 이야기꾼. 직원.' ...맞춤법도 맞았네. 다들 이쪽 보지 마.", "'Oskavine. Pencerita. Pegawai.' ...Ejaannya benar pula. Jangan ada yang melihatku.")])

quest(("Full House", "만실", "Rumah Penuh"), "Cook", deed("Restaurant", count=3),
      ("The book is whole and everybody is staying for dinner.", "숙박부는 온전해졌고, 모두 저녁을 먹고 간대요.", "Bukunya utuh kembali, dan semua ikut makan malam."),
      hero="41_SnowQueen_01",
      start=[("Dragon", "Three hundred years, one large room. Count it if you like.", "삼백 년, 큰 방 하나. 세어 보든가.", "Tiga ratus tahun, satu kamar besar. Hitung saja kalau mau."),
             ("Baron", "Paid in full. How dreadful. What excuse have I for calling now?", "완납이로군. 끔찍해. 이제 무슨 핑계로 온단 말인가?", "Lunas. Celaka. Sekarang apa alasanku untuk mampir?"),
             ("Cook", "Dinner. Sit. Three courses, and somebody tell the troll it has salt in it.", "저녁밥. 앉아. 세 가지 나온다. 트롤한텐 소금 들었다고 누가 말해 줘.", "Makan malam. Duduk. Tiga hidangan, dan tolong bilang si troll itu pakai garam.")],
      complete=[("Lich", "Every bed is taken, {player_name}. And there is a queen at the door, dripping snow.", "{player_name} 님, 침대가 모두 찼습니다. 그런데 문 앞에 여왕님이 눈을 털고 계십니다.", "Semua ranjang terisi, {player_name}. Dan di pintu ada seorang ratu yang meneteskan salju."),
                ("You", "Tell her to stay as long as she likes. The inn will grow.", "있고 싶은 만큼 계시라고 해요. 여관은 또 자랄 테니까.", "Bilang padanya, tinggallah selama dia suka. Penginapan ini akan tumbuh."),
                ("Oskavine", "Now that is how a story starts. Once upon a time, at the end of the road...", "이야기는 그렇게 시작하는 거야. 옛날 옛적, 길 끝에...", "Nah, begitulah cerita dimulai. Pada suatu hari, di ujung jalan...")])
