// The infinite dungeon, from its button to the day's ranking.
#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "battle/skills/ActiveSkillController.h"
#include "data/SpecManagers.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/texts/ConstString.h"
#include "dungeons/entry/DungeonEntry.h"
#include "dungeons/infinite/InfiniteDungeonController.h"
#include "dungeons/infinite/windows/InfiniteEntryWindows.h"
#include "dungeons/infinite/windows/UiWinInfinite.h"
#include "dungeons/infinite/windows/UiWinPopupInfiniteDungeonResult.h"
#include "dungeons/reserves/UiWinPopupHeroTagDialog.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "heroes/parties/FormationDataManager.h"
#include "heroes/parties/windows/FormationGrid.h"
#include "heroes/parties/windows/UIWinPopUpPartyModification.h"
#include "items/lists/HeroPicker.h"
#include "net/NetworkAPI.h"
#include "social/mail/MailBox.h"
#include "tests/game/dungeons/ReserveFixture.h"
#include "ui/icons/StandardIconHolders.h"
#include "world/actors/HeroActor.h"
#include "world/levels/LevelData.h"

namespace inn {
namespace {

class MimicTower : public ReserveFixture {
protected:
    static InfiniteDungeonController& Climb() { return *SceneObjects().InfiniteDungeonBehaviourHandler; }
    static const ItemGenBaseSpec& Potion() {
        return *std::ranges::find(Specs().ItemGenSpec->GetAllIItemSpecs(), ItemSubCategory::CombatConsumable,
                                  &ItemGenBaseSpec::ItemSubCategory);
    }

    void OpenParty() {
        SwipeToTheMap();
        TapAndSettle("InfiniteButton");
        TapTop("EnterButton");
    }
    void AwaitWave(int wave) {
        PlayUntil(
            [&] { return Climb().CurrentWave() >= wave && Climb().IsCurrentStageSetReadyForTutorial(); });
    }
    void StrikeUntil(const std::function<bool()>& holds, double seconds = 120) {
        PlayUntil(
            [&] {
                if (Climb().stage)
                    for (const Ref<HeroActor>& monster : StageData::Actors(Climb().AllEnemyList()))
                        if (monster && monster->AmIAlive && monster->Status.IsInBattle())
                            Strike(monster);
                return holds();
            },
            seconds);
        Settle();
    }
    void GiveUp() {
        TapAndSettle("ExitButtonObject");
        TapTop("OKButton");
        Advance(0.5);
    }
    static std::vector<std::int64_t> Field() {
        std::vector<std::int64_t> ids;
        for (const Ref<HeroActor>& actor : Climb().AllFriendList())
            ids.push_back(actor->HeroData->InstanceID);
        return ids;
    }
    static HeroData& Reserve(int number) { return *Climb().GetEnteredHeroes().at(5 + number); }
    InfiniteStatusInfo Status() {
        InfiniteStatusInfo status;
        Game().Network().Infinite.Status([&](const InfiniteStatusInfo& answer) { status = answer; });
        Settle();
        return status;
    }
};

TEST(SkippableWaves, EndAtTheFirstTooStrongAndBeforeTheBestAndTheLast) {
    std::vector<WaveData> waves(4);
    for (int power = 0; WaveData & wave : waves)
        wave.SkipPower = power += 100;
    const struct {
        int Power, MaxWave, Last;
    } cases[] = {{99, 30, -1}, {100, 30, 0}, {250, 30, 1}, {999, 1, -1},
                 {999, 0, -1}, {999, 3, 1},  {999, 30, 2}};
    for (const auto& [power, maxWave, last] : cases)
        EXPECT_EQ(InfiniteDungeonController::SkippableWaveIndex(waves, power, maxWave), last)
            << power << " " << maxWave;
}

TEST_F(MimicTower, IsClimbedByTouchAndPaidAtMidnight) {
    EnterInn();
    Give(Potion().UniqueIndex, 3);
    LogInAgain();
    SwipeToTheMap();
    TapAndSettle("InfiniteButton");
    Screenshot("tower");
    TapTop("MascotIcon");
    Top<UiWinPopupInfiniteUserInfo>();
    Screenshot("tower-climber");
    TapTop("ConfirmButton");
    TapTop("RankRewardButton");
    Screenshot("tower-rank-rewards");
    TapTop("ConfirmButton");

    TapTop("EnterButton");
    TapTop("EnterButton");
    ExpectNotice(ConstString.UI_TrainingRoom_NoHeroSelected);
    TapTop("PartySettingButton");
    InventoryControllerHero& heroes = *Top<UiWinPopupInfinitePartyModification>().HeroController;
    for (int place = 0; place < 8; ++place)
        TapOn(heroes.FindIcon(heroes.IconDataList[place]->TargetData)->Owner());
    Screenshot("tower-editor");
    TapTop("RightButton");
    Screenshot("tower-party");
    TapTop("EnterButton");
    AwaitWave(1);
    ASSERT_EQ(Climb().GetEnteredHeroes().size(), 8u);
    ASSERT_EQ(Field().size(), 5u);

    // A potion, and a reserve for one who is in the middle of a skill.
    const std::int64_t lifeWithoutPotion = Reserve(1).Parameters.MaxHP();
    DrinkPotion();
    EXPECT_GT(Reserve(1).Parameters.MaxHP(), lifeWithoutPotion);
    TapAndSettle("HeroTagButton");
    TapOn(Top<UiWinPopupHeroTagDialog>().HeroHolder->Icons()[5]->Owner());
    Screenshot("tower-tag");
    HeroData& leaving = *Climb().AllFriendList()[1]->HeroData;
    leaving.ActiveSkillController->UseSkill();
    TapTop("Place2");
    EXPECT_EQ(Field()[1], Reserve(0).InstanceID);
    EXPECT_FALSE(leaving.ActiveSkillController->IsSkillUsing);
    TapAndSettle("HeroTagButton");
    EXPECT_FALSE(TopWindow()) << "it cools down";

    StrikeUntil([] { return Climb().AllEnemyList().size() > 0 && Climb().CurrentScore() >= 60; });
    Advance(3);
    Screenshot("tower-mimics");
    StrikeUntil([] { return Climb().CurrentWave() >= 5; });
    EXPECT_GT(Climb().KillCountByMimicSize(HeroSizeType::Small), 0);
    Climb().UseHelpItem(&Potion());
    GiveUp();
    EXPECT_EQ(TextOf("RoundWaveLabel"), Format(ConstString.UI_InfiniteResult_WaveScore, 5));
    Screenshot("tower-result");
    PassHours(0.1);
    Advance(0.2);
    const std::int64_t lifeAfterwards = Reserve(1).Parameters.MaxHP();
    Reserve(1).Parameters.InitBuffs();
    EXPECT_EQ(Reserve(1).Parameters.MaxHP(), lifeAfterwards) << "the potion has ended with the run";

    TapTop("ExitButton");
    const InfiniteStatusInfo today = Top<UiWinInfinite>().CurrentStatus();
    EXPECT_EQ(today.Records.Find(1)->Score, Climb().CurrentScore());
    EXPECT_EQ(today.MaxWave, 5);
    EXPECT_EQ(Top<UiWinInfinite>().GetAvailableRound(), 2);
    Screenshot("tower-after");
    TapTop("FirstClearRewardButton");
    Screenshot("tower-wave-rewards");
    TapTop("ConfirmButton");

    PassHours(24);
    Advance(0.1);
    Settle();
    EXPECT_EQ(Top<UiWinInfinite>().GetAvailableRound(), 1) << "the open window has gone on to the new day";
    EXPECT_TRUE(Status().Records.IsEmpty());
    std::multiset<std::string> mails;
    Game().Network().MailBox.GetAll([&](const auto& answer) {
        for (const auto& mail : answer)
            mails.insert(mail.MailType);
    });
    Settle();
    for (const char* type : {"MailType_InfiniteRankReward", "MailType_InfiniteWaveRewardGem"})
        EXPECT_EQ(mails.count(type), 1u) << type;
}

TEST_F(MimicTower, GoesOnFromItsLastSaveWithTheSameField) {
    EnterInn();
    SaveReserveParty(3);
    OpenParty();
    TapTop("EnterButton");
    AwaitWave(1);

    // The first starter goes out and comes back in the second place; the third falls.
    HeroData& first = *Climb().AllFriendList()[0]->HeroData;
    Climb().ReplaceHero(first, Reserve(0));
    Advance(3);
    Climb().ReplaceHero(*Climb().AllFriendList()[1]->HeroData, first);
    Strike(Climb().AllFriendList()[2]);
    StrikeUntil([] { return Climb().CurrentWave() >= 5; });
    const std::vector<std::int64_t> field = Field();
    const int savedScore = Stored().Run.Retry.EarnedScore;
    ASSERT_GT(savedScore, 0);

    LogInAgain();
    PlayUntil([&] { return static_cast<bool>(TopWindow()); });
    Settle();
    TapTop("OKButton");
    AwaitWave(5);
    EXPECT_EQ(Climb().CurrentWave(), 5);
    EXPECT_EQ(Climb().CurrentScore(), savedScore);
    EXPECT_EQ(Field(), field);
    EXPECT_FALSE(Climb().AllFriendList()[2]->AmIAlive);
    EXPECT_EQ(TextOf("RemainLabel"), "7/8");

    // It ends while the player is in the inn: the result waits.
    MainViewTargetGroupController::Instance->ChangeViewTo(ScreenType::Inn);
    Advance(1);
    for (const Ref<HeroActor>& hero : StageData::Actors(Climb().AllFriendList()))
        if (hero->AmIAlive)
            Strike(hero);
    PlayUntil([] { return !Climb().stage; });
    EXPECT_FALSE(TopWindow());
    SwipeToTheMap();
    Top<UiWinPopupInfiniteDungeonResult>();
    EXPECT_EQ(Status().Records.Find(1)->Wave, 5);
}

TEST_F(MimicTower, ReservesSkipWavesAndGemsOpenARoundAgain) {
    EnterInn();
    SaveReserveParty(3);
    OpenParty();
    for (const int cell : {0, 1}) // they change places
        TapOn(Top<UIWinPopUpDungeonPartySelection>().PartyFormation->Icons()[cell]->Owner());
    TapTop("EnterButton");
    AwaitWave(1);
    StrikeUntil([] { return Climb().CurrentWave() >= 3; });
    GiveUp();
    TapTop("ExitButton");
    const std::int64_t gems = Stored().Info.gem;
    TapTop("ResetRoundGo");
    TapTop("RightButton");
    ExpectNotice(ConstString.UI_Infinite_ResetRoundComplete);
    EXPECT_LT(Stored().Info.gem, gems);
    EXPECT_EQ(Top<UiWinInfinite>().GetAvailableRound(), 1);

    TapTop("EnterButton");
    TapTop("EnterButton");
    HeroPicker& picker = *Top<UiWinPopupInfinitePlaySetting>().Picker;
    for (const HeroContext& entry : picker.Candidates->IconDataList)
        TapOn(picker.Candidates->FindIcon(entry->TargetData)->Owner());
    EXPECT_EQ(picker.Chosen().Count(), 3) << "starters cannot be set aside";
    const Object& marked = picker.Candidates->FindIcon(picker.Chosen()[0])->Owner();
    TapOn(marked);
    EXPECT_EQ(picker.Chosen().Count(), 2);
    TapOn(marked);
    EXPECT_EQ(picker.Chosen().Count(), 3) << "one that was taken back is idle again";
    Screenshot("tower-skip");
    TapTop("ConfirmButton");
    AwaitWave(1);
    EXPECT_EQ(Climb().CurrentWave(), 3);
    EXPECT_EQ(Climb().CurrentScore(), Climb().waveList[0].SkipScore + Climb().waveList[1].SkipScore);
    EXPECT_TRUE(Reserve(0).ActionType.IsActionType(HeroActionType::Dungeon));
    TapAndSettle("HeroTagButton");
    EXPECT_FALSE(TopWindow()) << "nobody is left on the bench";
    GiveUp();
    EXPECT_TRUE(Reserve(0).ActionType.IsActionType(HeroActionType::DoNothing));
}

TEST_F(MimicTower, AHeroWhoComesBackHasTheBonusesOfOneWhoStayed) {
    constexpr int lifeForAll = 1013;
    ExpectToDiffer("heroes"); // they learn it on the client alone
    EnterInn();
    SaveReserveParty(3);
    for (const auto& [cell, hero] : Player().FormationDataManager->infinitePartyList.at(0)->Heroes) {
        SkillInfo skills = hero->HeroSkill.GenSkillInfo();
        skills.SkillLevel = 1;
        skills.PassiveSkillIDs = {lifeForAll};
        hero->HeroSkill.ResetSkill(skills);
    }
    OpenParty();
    TapTop("EnterButton");
    AwaitWave(1);
    const auto starter = [](int place) -> HeroData& { return *Climb().AllFriendList()[place]->HeroData; };
    HeroData &away = starter(0), &fallen = starter(1), &stayed = starter(2);
    const auto bonusOf = [](HeroData& hero) { return hero.Parameters.mulBuffs[ParamType::HP]; };
    const float before = bonusOf(stayed);
    Strike(fallen.Actor);
    ASSERT_LT(bonusOf(stayed), before);

    Climb().ReplaceHero(away, Reserve(0));
    Climb().ReplaceHero(fallen, Reserve(1));
    Climb().ReplaceHero(Reserve(0), away);
    EXPECT_NEAR(bonusOf(stayed), before, 1e-4);
    EXPECT_NEAR(bonusOf(away), before, 1e-4);
    GiveUp();
}

TEST_F(MimicTower, ShowsTheTagsInOtherPlayersNamesAsText) {
    EnterInn();
    UiWinInfinite::Create();
    Settle();
    AdvenceListContent& ranking = *Top<UiWinInfinite>().RankingList;
    const auto widthInRow = [&](const char* name, const char* guild) {
        ranking.SetData(List<InfiniteRankerShortProfile>{{.UserName = name, .GuildName = guild}}, true);
        Advance(0.1);
        return ranking.Owner().GetInChildren<InfiniteLeaderboardItem>()->NameLabel->TextSize().x;
    };
    const auto widthInDetails = [](const char* name) {
        return UiWinPopupInfiniteUserInfo::Create({.Party = Empty, .UserName = name})->IDLabel->TextSize().x;
    };
    EXPECT_GT(widthInRow("[FF0000]Bo", ""), 2 * widthInRow("Bo", ""));
    EXPECT_GT(widthInRow("Bo", "[FF0000]Bo"), 2 * widthInRow("Bo", "Bo"));
    EXPECT_GT(widthInDetails("[FF0000]Bo"), 2 * widthInDetails("Bo"));
}

TEST_F(MimicTower, EndsAtItsTop) {
    EnterInn();
    SaveReserveParty(3);
    OpenParty();
    TapTop("EnterButton");
    AwaitWave(1);
    Seed([](server::Account& account) { account.Run.Retry.ReachedWaveCount = 60; });
    LogInAgain();
    PlayUntil([&] { return static_cast<bool>(TopWindow()); });
    Settle();
    TapTop("OKButton");
    AwaitWave(60);
    StrikeUntil([] { return !Climb().stage; });
    Top<UiWinPopupInfiniteDungeonResult>();
    EXPECT_EQ(Status().MaxWave, 60);
}

} // namespace
} // namespace inn
