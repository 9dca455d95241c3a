// The arena, from its button to the season's reward.
#include "app/files/NewMarkStorage.h"
#include "arena/ArenaProcedure.h"
#include "arena/ArenaSides.h"
#include "arena/PvPMenu.h"
#include "arena/battle/ArenaBattleDungeonPlayingUI.h"
#include "arena/windows/Lobbies.h"
#include "arena/windows/PlayerCards.h"
#include "battle/rules/BattleProcedure.h"
#include "data/texts/ConstString.h"
#include "dungeons/cameras/DungeonCameraController.h"
#include "dungeons/map/DungeonBottomMenu.h"
#include "dungeons/run/ModuleDungeonUIController.h"
#include "engine/platform/DataFolder.h"
#include "facilities/pub/PubRequestDataManager.h"
#include "foundation/time/TimeManager.h"
#include "heroes/screens/detail/UIWinPopUpHeroDetail.h"
#include "items/ItemInventoryData.h"
#include "net/NetworkAPI.h"
#include "server/accounts/Residents.h"
#include "server/areas/arena/Ladder.h"
#include "shop/cashshop/windows/ShopWindows.h"
#include "tests/game/arena/ArenaFixture.h"
#include "ui/icons/StandardIconHolders.h"
#include "ui/texts/SeasonCountdown.h"
#include "world/cameras/CameraManager.h"
#include "world/levels/LevelData.h"
#include "world/movement/HeroActorMoveControl.h"
#include "world/scene/LevelActor.h"

namespace inn {
namespace {

constexpr int tonic = 6101, most = std::numeric_limits<int>::max();

class ArenaFights : public ArenaFixture {
protected:
    void EnterFromTheMap() {
        SwipeToTheMap();
        TapAndSettle("PvpButton");
        TapTop("EnterButton");
        TapTop("EnterButton");
        AwaitFirstBlow();
    }
    static ArenaBattleDungeonPlayingUI& Screen() {
        return *As<ArenaBattleDungeonPlayingUI>(*Arena().UIController->PlayingUI);
    }
    // Nobody strikes until the time is up.
    void RunOutTheClock() {
        SpeedUp(20);
        AdvanceUntil([] { return Arena().IsStageCleared() || Arena().AllPartyDied(); });
        SpeedUp(1);
    }
};

TEST_F(ArenaFights, AreWonAndLostFromTheLobbyAndTheSeasonPays) {
    Give(tonic, 1);
    EnterInn();
    SwipeToTheMap();
    TapAndSettle("PvpButton");
    EXPECT_EQ(Top<UiWinArena>().RankingList->GetDataLength(), 30);
    EXPECT_EQ(TopText("MyInfoLabel"), ConstString.UI_Pvp_NotAppliedDetailMsg);
    EXPECT_EQ(TopText("PointToNextRewardLabel"), ConstString.UI_Pvp_Applies);
    TapTop("MascotButton");
    EXPECT_EQ(Top<UIWinPopUpArenaUserInfo>().RankLabel->Text, "#1");
    Screenshot("arena-card");
    TapTop("ConfirmButton");
    TapTop("EnterButton");
    const int tonics = Player().InventoryData->GetMiscItemTotalCount(tonic);
    TapOn(*Find("HelpItemHolders").Children().front());
    Screenshot("arena-party");
    TapTop("EnterButton");
    AdvanceUntil([this] { return Arena().IsStageReady() && !TopWindow(); });
    Advance(0.4);
    Screenshot("arena-intro");
    AwaitFirstBlow();
    EXPECT_EQ(Player().InventoryData->GetMiscItemTotalCount(tonic), tonics - 1);
    EXPECT_TRUE(RecentParty()[0]->ActionType.IsActionType(HeroActionType::PvP));

    // Both sides fight, and the opponent fires skills that nobody presses.
    SpeedUp(3);
    AdvanceUntil([] {
        return std::ranges::any_of(Arena().EnemiesList, [](const auto& enemy) {
            return enemy && enemy->Status.IsUsingActiveSkill();
        });
    });
    SpeedUp(1);
    Screenshot("arena-fight");
    const int dealt = Arena().GetSumOfDamages(ActorFoeType::Friend);
    EXPECT_GT(dealt, 0);
    EXPECT_GT(Arena().GetSumOfDamages(ActorFoeType::Enemy), 0);
    EXPECT_LT(Find("EnemyHPGaugeSprite").Get<Sprite>()->Fill, 1);

    StrikeAll(Arena().EnemiesList);
    AdvanceUntil([] { return Arena().IsStageCleared(); });
    Advance(0.5);
    Screenshot("arena-victory");
    TapAndSettle("GetRewardButton");
    Screen().ClickedReturnToInn(); // as the panel's own two seconds would
    Arena().SendReturnToInnInfo();
    LadderResultWindow& won = AwaitResult();
    Screenshot("arena-result");
    EXPECT_EQ(won.ScoreDeltaLabel->Text, "Score +20");
    EXPECT_NEAR(std::stod(won.EnemyPartyPowerLabel->Text) / std::stod(won.MyPartyPowerLabel->Text), 1, 0.4);
    EXPECT_TRUE(std::ranges::any_of(won.MyAnalysis,
                                    [](const auto& line) { return line->ResultProgress->Value > 0; }));
    EXPECT_FALSE(Arena().stage);
    EXPECT_TRUE(RecentParty()[0]->ActionType.IsActionType(HeroActionType::DoNothing));

    // Giving up is a defeat.
    TapTop("FindNextEnemyButton");
    AwaitFirstBlow();
    TapAndSettle("ExitButtonObject");
    TapTop("OKButton");
    EXPECT_EQ(AwaitResult().LoseSprite->Alpha, 1);
    TapTop("GoToArenaButton");
    EXPECT_EQ(Top<UiWinArena>().currentStatus.Score, 25);
    EXPECT_LT(Top<UiWinArena>().currentStatus.Rank, 36);
    EXPECT_EQ(TopText("ArenaKeyCountLabel"), "3/5");
    Screenshot("arena-lobby");
    TapTop("RewardListButton");
    Screenshot("arena-rewards");
    TapTop("ConfirmButton");
    ExpectAgreement();

    PassHours(7 * 24);
    EXPECT_EQ(TopText("ArenaRemainTimeLabel"), "00:00:00 left");
    TapTop("EnterButton");
    ExpectNotice(ConstString.UI_PvP_NotOpened);
    EXPECT_FALSE(TopWindow());
    LogInAgain();
    UiWinArena::Create();
    Settle();
    EXPECT_TRUE(Top<UiWinArena>().currentStatus.IsCalculated);
    List<MailInfoViewOnly> mails;
    Game().Network().MailBox.GetAll([&](const List<MailInfoViewOnly>& all) { mails = all; });
    Settle();
    EXPECT_EQ(std::ranges::count(mails, Text("MailType_ArenaRewardGem"), &MailInfoViewOnly::MailType), 1);
}

TEST_F(ArenaFights, LeftToThemselvesGoToTheStronger) {
    Seed([](server::Account& account) { account.Info.UseAutoSkillAtPvP = true; });
    EnterInn();
    for (const auto& [resident, isWon] : {std::pair(0, true), std::pair(server::residentCount - 1, false)}) {
        RetryDungeonInfo fight{.PartyMembers = Empty};
        fight.MyPartyInfo = Stored().Info.PartyInfo.At(Stored().Info.RecentlyUsedFormationID);
        for (const auto& hero : RecentParty())
            fight.PartyMembers.Add(hero->InstanceID);
        server.Transact([&](server::World& world) {
            const server::Ladder& ladder = server::Ladder::Arena;
            const int season = server::CurrentArenaSeason();
            const std::int64_t user = server::Residents(world)[resident]->Info.userId;
            fight.ArenaBattlePlayer =
                *ladder.FighterAt(world, season, ladder.BoardOf(world, season).RankOf(user));
        });
        ArenaRecoverControl::ReloadArena(fight, false);
        AwaitFirstBlow();
        SpeedUp(3);
        AdvanceUntil([] { return Arena().IsStageCleared() || Arena().AllPartyDied(); }, 60);
        SpeedUp(1);
        EXPECT_EQ(Arena().IsStageCleared(), isWon);
        EXPECT_FALSE(Arena().SuddenDeathBegin());
        Screen().ClickedReturnToInn();
        AwaitResult().Hide();
    }
}

TEST_F(ArenaFights, CountForACommissionAndEndWithTheLastTicket) {
    Seed([](server::Account& account) {
        constexpr int wager = 1201;
        account.Info.ArenaTicket = 1;
        account.Info.PubRequestInfo.Edit().CurrentCommissionList = {{1, wager}};
        account.Info.PubRequestInfo.Edit().PurchasedCommissionList = {
            {1, {1, wager, PubRequestType::Acting}}};
    });
    EnterInn();
    EnterFromTheMap();
    StrikeAll(Arena().EnemiesList);
    LadderResultWindow& result = AwaitResult();
    EXPECT_EQ(Player().PubRequestDataManager->CurrentCommissionList[0]->CurrentProgress, 1);

    TapOn(result.EnemyAnalysis[0]->Icon->Owner());
    Screenshot("arena-hero");
    Top<UIWinPopUpHeroDetail>().Hide();
    Settle();

    TapTop("FindNextEnemyButton");
    ExpectNotice(ConstString.UI_RefillArenaTicketFromJewelShop);
    Screenshot("arena-ticket-shop");
    EXPECT_NO_THROW(Top<UiWinJewelShop>());
}

TEST_F(ArenaFights, ThatRunOutOfTimeGoByTheTally) {
    EnterInn();
    EnterFromTheMap();
    Arena().SuspendAllHeroesInCurrentStageTacticsForTutorial();
    SpeedUp(20);
    AdvanceUntil([] { return Arena().SuddenDeathBegin(); });
    EXPECT_EQ(TextOf("TimerLabel"), "40");
    SpeedUp(1);
    Advance(2.2);
    Screenshot("arena-sudden-death");
    EXPECT_EQ(TextOf("DescriptionLabel"), "Attack +100%, healing only 50%. Make it quick!");
    RunOutTheClock();
    EXPECT_TRUE(Arena().AllPartyDied()) << "Equal damage is a defeat.";
    Screenshot("arena-defeat");
    TapAndSettle("ReturnToInnButton");
    EXPECT_EQ(AwaitResult().MyAnalysis[0]->ResultProgress->Value, 0);

    // Sums beyond the largest number stay there.
    TapTop("FindNextEnemyButton");
    AwaitFirstBlow();
    EXPECT_FALSE(Arena().SuddenDeathBegin());
    Arena().SuspendAllHeroesInCurrentStageTacticsForTutorial();
    HeroData& enemy = *Arena().EnemiesList[0]->HeroData;
    for (const std::size_t place : {0, 0, 1})
        BattleProcedure::Damage(*RecentParty()[place], enemy, most);
    BattleProcedure::Damage(enemy, *RecentParty()[0], -12345);
    EXPECT_EQ(Arena().GetSumOfDamages(ActorFoeType::Friend), most);
    Advance(0.1);
    const auto& digits = Find("EnemyDamages").Get<NumberPresentor>()->NumberSprites;
    EXPECT_EQ(digits[7]->Name, "ui_img_number_level_1");
    EXPECT_EQ(digits[3]->Name, "ui_img_number_level_5");
    EXPECT_FALSE(digits[2]->Owner().IsSelfActive());
    RunOutTheClock();
    EXPECT_EQ(AwaitResult().WinSprite->Alpha, 1) << "The victory returns by itself.";
    TapTop("GoToInnButton");
    AdvanceUntil([] { return MainUiConnector::Instance->CurrentView == ScreenType::Inn; });
}

TEST_F(ArenaFights, ThatAreCutOffArePlayedAgainOrGivenUp) {
    EnterInn();
    EnterFromTheMap();
    const std::string opponent = TextOf("EnemyUserName");
    LogInAgain();
    TapTop("OKButton");
    AwaitFirstBlow();
    EXPECT_EQ(TextOf("EnemyUserName"), opponent);
    EXPECT_LT(Arena().EnemiesList[0]->HeroData->InstanceID, 0);
    EXPECT_EQ(Player().AccountData.ArenaTicket(), 4);
    StrikeAll(Arena().EnemiesList);
    EXPECT_EQ(AwaitResult().ScoreDeltaLabel->Text, "Score +20");

    TapTop("FindNextEnemyButton");
    AwaitFirstBlow();
    LogInAgain();
    for (const char* const button : {"CancelButton", "OKButton", "OKButton"})
        TapTop(button);
    UiWinArena::Create();
    Settle();
    EXPECT_EQ(Top<UiWinArena>().currentStatus.Score, 25);
    TapTop("CloseButton");

    EnterFromTheMap();
    LogInAgain();
    EXPECT_EQ(Message(), ConstString.UI_RetryDungeon);
    PassHours(7 * 24);
    TapTop("OKButton");
    ExpectNotice(ConstString.UI_ArenaSeasonEnded);
}

TEST_F(ArenaFights, AreNotGivenUpOnceTheyAreWon) {
    EnterInn();
    EnterFromTheMap();
    TapAndSettle("ExitButtonObject");
    EXPECT_EQ(Message(), ConstString.UI_GiveUpBattle);
    StrikeAll(Arena().EnemiesList);
    Advance(0.1);
    EXPECT_FALSE(TopWindow());
    EXPECT_EQ(AwaitResult().ScoreDeltaLabel->Text, "Score +20");
}

TEST_F(ArenaFights, KeepAnOpponentWhoWasPushedAsideInThePicture) {
    EnterInn();
    EnterFromTheMap();
    for (const auto& side : {Arena().PlayerHeroList, Arena().EnemiesList})
        for (const Ref<HeroActor>& hero : side)
            hero->HeroData->StopTactics();
    const Vec3 home = Arena().stage->LevelData->LvRendering->Owner().Position();
    for (const Ref<HeroActor>& hero : Arena().PlayerHeroList)
        hero->moveControl->SetPosition(home + Vec3(1, 0, 14));
    const HeroActor& opponent = *Arena().EnemiesList[0];
    opponent.moveControl->SetPosition(home + Vec3(-3.5f, 0, 12));
    Advance(3);
    Screenshot("arena-aside");
    const Camera& camera = *SceneObjects().CameraManager->DungeonCameraController->DefaultCamera;
    EXPECT_GT(camera.ToViewport(opponent.Position()).x, 0.08f);
}

TEST_F(ArenaFights, BehindAnotherViewAndWithAnEmptyPlaceComeToTheirEnd) {
    EnterInn();
    MainViewTargetGroupController::Instance->BlockSwipe();
    const HeroDataList heroes = RecentParty();
    ArenaPlayerInfo side = ArenaPlayerInfoExtension::PlayerSide(
        {heroes.data(), 1}, {0, 101, {{1, heroes[0]->InstanceID}}}, -1, 0);
    side.Party.Add(HeroInfo{});
    Game().Network().Arena.Status([&](const ArenaStatusInfo& status) {
        ArenaProcedure::EnterArenaProcess(status, side, false, 0, false);
    });
    AwaitFirstBlow();
    Advance(1);
    ASSERT_FALSE(ArenaBattleDungeonController::IsWatched());
    EXPECT_FALSE(TopWindow()) << "Nothing waits for the stage any more.";

    StrikeAll(Arena().EnemiesList);
    Advance(6);
    EXPECT_TRUE(Arena().IsStageCleared() && Arena().stage) << "The victory waits to be seen.";
    MainViewTargetGroupController::Instance->UnblockSwipe();
    SwipeToTheMap();
    EXPECT_EQ(AwaitResult().MyAnalysis[1]->CharacterName->Text, "");
}

TEST_F(ArenaFights, LobbyShowsTheWayUpAndGivesUpOnAServerThatNeverSettles) {
    Seed([](server::Account& account) {
        account.Info.ArenaTicket = 0;
        account.Info.ArenaRewardEventActivated = true;
    });
    EnterInn();
    EXPECT_EQ(SceneObjects().DungeonBottomMenu->PvPGroup->ArenaMenuItem->BackgroundSprite->Name,
              "ui_btn_main_35");
    Game().Network().Arena.Enter();
    Settle();
    const auto openAt = [this](std::int64_t rank) {
        server.Transact([rank, user = Player().AccountData.UserID](server::World& world) {
            auto& all = world.Store.Edit<server::Board>(Format("arena {0}", server::CurrentArenaSeason()))
                            .Contenders.Edit();
            std::iter_swap(std::ranges::find(all, user, &server::Contender::UserID), all.begin() + rank);
        });
        UiWinArena::Create();
        Settle();
    };
    // Of 37: the first ten, and the better half.
    for (const auto& [rank, way] : {std::pair(15, "6 places to go"), std::pair(25, "7 places to go")}) {
        openAt(rank);
        EXPECT_EQ(TopText("PointToNextRewardLabel"), way);
    }
    EXPECT_TRUE(TopText("MyInfoLabel").starts_with("#26 of 37 (70.27%)"));
    openAt(0);
    EXPECT_FALSE(Top<UiWinArena>().DisableObjectForFirstRanker->IsActive());
    TapTop("EnterButton");
    ExpectNotice(ConstString.UI_RefillArenaTicketFromJewelShop);

    SeasonCountdown& countdown = *Top<UiWinArena>().ArenaInfoUpdator->ArenaRemainTimeLabel;
    countdown.CountTo(TimeManager::Now() + TimeSpan(2, 3, 4, 5));
    EXPECT_EQ(TopText("ArenaRemainTimeLabel"), "2d 3h left");
    countdown.CountTo(TimeManager::Now() + TimeSpan(0, 0, 30, 0));
    Advance(2.5);
    EXPECT_EQ(TopText("ArenaRemainTimeLabel"), "00:29:59 left");

    // A season that is still to come is never settled.
    server.Transact([user = Player().AccountData.UserID](server::World& world) {
        world.Store.Edit<server::Standing>(Format("arena {0}", user)).Season = 9999;
    });
    const Ref<UiWindow> before = TopWindow();
    UiWinArena::Create();
    Settle();
    EXPECT_EQ(TopWindow(), before);
}

TEST_F(ArenaFights, SkillsOfPartiesAreKeptAndAnUnreadableFileIsAbsent) {
    EnterInn();
    Player().LocalStorage.ArenaPartySkillDataStorage.Set({2, {11, 12}, {1}, {2}});
    const std::string file = Format("arena_party_skill_data_{0}.dat", Player().AccountData.UserID);
    EXPECT_EQ(engine.Platform().Data->Read(file),
              R"({"2":{"PartyIndex":2,"HeroInstanceIDList":[11,12],"SkillSlot1":[1],"SkillSlot2":[2]}})")
        << "Players have theirs under these names.";
    const auto reloaded = [] {
        ArenaPartySkillDataLocalStorage storage;
        storage.Load(Player().AccountData.UserID);
        return storage.GetDataList();
    };
    EXPECT_EQ(reloaded().At(2).HeroInstanceIDList, (List<std::int64_t>{11, 12}));
    SaveProcedure::WriteDebugFile(file, "{\"2\": [");
    EXPECT_EQ(reloaded().Count(), 0);
}

TEST(ArenaSides, AnOpponentKeepsFivePlacedHeroesUnderTemporaryIDs) {
    ArenaPlayerInfo stored{.Party = Empty};
    for (int id = 1; id <= 7; ++id) {
        stored.Party.Add({.InstanceID = id});
        if (id != 2)
            stored.PartyInfo.Edit().HeroList.Set(id, id);
    }
    const ArenaPlayerInfo enemy = ArenaPlayerInfoExtension::WithTemporaryIDs(stored);
    ASSERT_EQ(enemy.Party.Count(), 5);
    EXPECT_EQ(enemy.PartyInfo->HeroList.Count(), 5);
    EXPECT_EQ(enemy.Party[1].InstanceID, enemy.PartyInfo->InstanceID - 2);
    EXPECT_EQ(enemy.PartyInfo->HeroList.At(3), enemy.Party[1].InstanceID);
    EXPECT_EQ(stored.Party[0].InstanceID, 1);
}

TEST(ArenaSides, RivalsAreTheNeighboursOfTheNewRank) {
    constexpr std::int64_t own = 100, none = 0;
    const struct {
        std::int64_t Rank;
        std::vector<std::int64_t> Rows; // by their ranks; user ids are one more
        std::int64_t Above, Below;
    } cases[] = {{5, {6, 5, 4}, 5, 7},
                 {5, {4, 5}, 5, none},
                 {5, {5, 6}, none, 7},
                 {0, {0, 1}, none, none},
                 {3, {}, none, none}};
    for (const auto& each : cases) {
        List<ArenaRankerShortProfile> rows;
        for (const std::int64_t rank : each.Rows)
            rows.Add({.Rank = rank, .UserID = rank == each.Rank ? own : rank + 1});
        const ArenaRivals rivals = ArenaRivals::Around(each.Rank, rows, own);
        EXPECT_EQ(rivals.lastRival->UserID, each.Above);
        EXPECT_EQ(rivals.prevRival->UserID, each.Below);
    }
}

} // namespace
} // namespace inn
