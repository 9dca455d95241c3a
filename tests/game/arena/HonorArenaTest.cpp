// The honor arena, from its preview to the winner's seat.
#include "arena/honor/Boasting.h"
#include "arena/honor/HallOfFame.h"
#include "arena/honor/MatchingList.h"
#include "arena/honor/Preview.h"
#include "arena/honor/WinnerChoices.h"
#include "arena/honor/WinnerIndicators.h"
#include "arena/windows/Lobbies.h"
#include "arena/windows/PlayerCards.h"
#include "battle/BattleScreen.h"
#include "battle/buttons/AutoSkillMark.h"
#include "data/formulas/HonorSeasons.h"
#include "data/texts/ConstString.h"
#include "dungeons/run/ModuleDungeonUIController.h"
#include "dungeons/selection/PartySelection.h"
#include "heroes/parties/windows/UIWinPopUpPartyModification.h"
#include "server/areas/arena/Ladder.h"
#include "server/rules/Heroes.h"
#include "tests/game/arena/ArenaFixture.h"
#include "tests/game/shop/Reveals.h"
#include "ui/icons/StandardIconHolders.h"
#include "ui/texts/BBCodeProcedure.h"
#include "world/levels/LevelData.h"

namespace inn {
namespace {

class HonorArenaSeasons : public ArenaFixture {
protected:
    // It is a later week of the first grade, and the second party has only such heroes.
    HonorArenaSeasons() {
        while (server::CurrentArenaSeason() == 1 ||
               HonorSeason::GradeOf(server::CurrentArenaSeason()) != HeroGrade::Grade1)
            Clock().Advance(7 * 24 * 3600);
        Seed([](server::Account& account) {
            PartyInfo party{server::NewInstanceId(account), 101, Empty, "Commoners"};
            for (const auto& [key, hero] : account.Info.HeroInventory)
                if (server::SpecOf(hero).Grade == HeroGrade::Grade1)
                    party.HeroList.Set(party.HeroList.Count() + 1, hero.InstanceID);
            account.Info.PartyInfo.Set(party.InstanceID, party);
        });
    }

    // On the board of that season, with Wren and Alice.
    void PutFirst(int season) {
        server.Transact([season, user = Player().AccountData.UserID](server::World& world) {
            auto& all = world.Store.Edit<server::Board>(Format("honor {0}", season)).Contenders.Edit();
            std::erase_if(all, [user](const server::Contender& each) { return each.UserID == user; });
            all.insert(all.begin(),
                       {user, 999, {server::NewHero("31_Wren_03"), server::NewHero("54_Alice_03")}});
        });
    }
    static HeroData& Seated() { return *Game().HonorArenaBoastingManager->Seated(); }
    HonorSeatIndicator& AwaitSeatButton() {
        AdvanceUntil([] {
            const auto& seated = Game().HonorArenaBoastingManager->Seated();
            return seated && seated->Actor && seated->Actor->ContainingLevel;
        });
        Advance(0.1);
        return *MainViewTargetGroupController::Instance->Owner().GetInChildren<HonorSeatIndicator>(
            Search::All);
    }
    void OpenPreview() {
        UiWinHonorArenaPreview::Create();
        Settle();
    }
};

TEST_F(HonorArenaSeasons, AdmitsItsGradeAndLetsThePlayerPickTheOpponent) {
    EnterInn();
    SwipeToTheMap();
    TapAndSettle("HonorPvpButton");
    Screenshot("honor-preview");
    const auto& groups = Top<UiWinHonorArenaPreview>().GradeArenaGroups;
    EXPECT_TRUE(groups[0]->SelectedFrame->IsActive());
    EXPECT_FALSE(groups[1]->SelectedFrame->IsActive());
    const std::string winner = groups[0]->WinnerName->Text;
    TapTop("HallOfFameButton");
    EXPECT_EQ(TopText("UserNameLabel"), winner);
    Screenshot("honor-hall");
    server.Refuse("/honorarena/rankerpartyoftheseason", ServerFailureType::CouchbaseReadFailed);
    TapTop("MascotButton");
    ExpectNotice(ConstString.UI_AccountDeletedUser);
    TapTop("MascotButton");
    EXPECT_EQ(Top<UIWinPopUpHonorArenaWinnerInfo>().IDLabel->Text, winner);
    TapTop("ConfirmButton");
    TapTop("CloseButton");

    TapTop("EnterButton");
    TapTop("MascotButton");
    EXPECT_EQ(Top<UIWinPopUpArenaUserInfo>().RankLabel->Text, "#1");
    TapTop("ConfirmButton");
    TapTop("RewardListButton");
    Screenshot("honor-rewards");
    TapTop("ConfirmButton");
    TapTop("EnterButton");
    Screenshot("honor-party");
    TapTop("PartySettingButton");
    Screenshot("honor-choice");
    EXPECT_EQ(Top<UIWinPopUpPartyModification>().HeroController->IconDataList[0]->TargetData->HeroSpec->Grade,
              HeroGrade::Grade1);
    TapTop("CloseButton");
    TapTop("EnterButton");
    EXPECT_EQ(Message(), ConstString.UI_HonorArena_GradeLimitedHeroInParty);
    TapTop("OKButton");
    Top<UIWinPopUpDungeonPartySelection>().PartyButtonController->OnPartyButtonClicked(1);
    TapTop("EnterButton");

    // Five others are free, and then they cost gems.
    const std::int64_t gems = Player().AccountData.GemCount;
    for (int left = 5; left > 0; --left) {
        EXPECT_EQ(TopText("FreeRefreshCountLabel"), Format("{0}/5", left));
        TapTop("RefreshButton");
    }
    TapTop("RefreshButton");
    TapTop("RightButton");
    EXPECT_EQ(Player().AccountData.GemCount, gems - 5);
    TapTop("Enemy3");
    Screenshot("honor-matching");
    PassHours(1.1);
    EXPECT_EQ(TopText("FreeRefreshCountLabel"), "1/5");

    const HonorArenaMatchingListItem& chosen = *Top<UIWinPopUpHonorArenaMatchingList>().EnemyList[2];
    const std::string name = chosen.NameLabel->Text,
                      gain = BBCodeProcedure::RemoveBBCode(chosen.WinScorePointLabel->Text);
    TapTop("EnterButton");
    AwaitFirstBlow();

    // Cut off, it is played again as it was, on the same ticket.
    LogInAgain();
    TapTop("OKButton");
    AwaitFirstBlow();
    EXPECT_TRUE(Arena().IsHonorArena());
    EXPECT_EQ(TextOf("EnemyUserName"), name);
    Arena().GetUIController().PlayingUI->Owner().GetInChildren<AutoSkillMark>()->OnClicked();
    EXPECT_TRUE(Arena().GetBattleScreen()->IsAutoBattle());
    Advance(1);
    Screenshot("honor-fight");
    StrikeAll(Arena().EnemiesList);
    EXPECT_EQ(AwaitResult().ScoreDeltaLabel->Text, "Score " + gain);
    Screenshot("honor-result");
    TapTop("FindNextEnemyButton");
    EXPECT_EQ(TopText("ArenaKeyCountLabel"), "4/5");

    PassHours(7 * 24);
    LogInAgain();
    OpenPreview();
    TapTop("EnterButton");
    EXPECT_TRUE(Top<UiWinHonorArena>().currentStatus.IsCalculated);
}

TEST_F(HonorArenaSeasons, ShowsWhatFitsAndSendsNothingWithoutAChoice) {
    EnterInn();
    const ArenaStatusInfo status{.SeasonEndTime = UTCDateTime::Now().AddDays(1)};
    List<ArenaPlayerInfo> many;
    for (const int rank : {3, 10, 7, 1, 2, 20})
        many.Add({.Rank = rank});
    const auto list = UIWinPopUpHonorArenaMatchingList::Create(status, {}, 0, {many});
    Settle();
    EXPECT_EQ(list->EnemyList.front()->RankLabel->Text, "#21");
    EXPECT_EQ(list->EnemyList.back()->RankLabel->Text, "#4");

    const auto empty = UIWinPopUpHonorArenaMatchingList::Create(status, {}, 0, {});
    Settle();
    TapTop("EnterButton");
    EXPECT_EQ(TopWindow(), empty);
    const auto choice = UIWinPopUpHonorArenaSelectWinnerCharacter::Create(1, Empty, {});
    Settle();
    TapTop("ConfirmButton");
    EXPECT_EQ(TopWindow(), choice);

    List<HeroInfo> crowd;
    for (int count = 0; count < 6; ++count)
        crowd.Add(HeroInfoExtensions::ToHeroInfo(*RecentParty()[0]));
    EXPECT_TRUE(UIWinPopUpHonorArenaWinnerInfo::Create("Crowd", {}, crowd)
                    ->PartyMemberIcons->Icons()
                    .back()
                    ->TargetHeroData());
}

TEST_F(HonorArenaSeasons, SeatsTheWinnersHeroAndGivesTheGrandChampionARune) {
    EnterInn();
    HonorSeatIndicator& empty = AwaitSeatButton();
    EXPECT_EQ(Seated().HeroSpec->UniqueName, "Oskavine_01");
    empty.OnClickHandler();
    Settle();
    ExpectNotice(ConstString.UI_HonorArena_EmptyWinner);

    const int last = server::CurrentArenaSeason() - 1;
    for (int season = last - 4; season <= last; ++season)
        PutFirst(season);
    OpenPreview();
    TapOn(Top<UIWinPopUpHonorArenaSelectWinnerCharacter>().Choices->Icons()[1]->Owner());
    Screenshot("honor-mascot");
    TapTop("ConfirmButton");
    TapTop("OKButton"); // the question
    TapTop("OKButton"); // the notice
    TapOn(Top<UIWinPopUpHonorArenaSelectRewardRune>().Choices->Icons()[2]->Owner());
    Screenshot("honor-rune");
    TapTop("ConfirmButton");
    const std::string name = Player().AccountData.UserName();
    EXPECT_TRUE(Message().ends_with(name + "'s Rune of Life"));
    TapTop("OKButton");
    TapTop("OKButton");
    EXPECT_EQ(Top<UiWinHonorArenaPreview>().SuperGrandSlammerName->Text, name);
    TapTop("SuperGrandSlammerButton");
    EXPECT_EQ(Top<UIWinPopUpHonorArenaSuperGrandSlammerInfo>().PartyList->GetDataLength(), 5);
    Screenshot("honor-slam");
    TapTop("MoreInfoButton");
    Screenshot("honor-slam-help");
    EXPECT_EQ(Seated().HeroSpec->UniqueName, "54_Alice_03");

    LogInAgain();
    HonorSeatIndicator& crown = AwaitSeatButton();
    EXPECT_EQ(Seated().HeroSpec->UniqueName, "54_Alice_03");
    EXPECT_EQ(Seated().Actor->ContainingLevel->Spec->Type, LevelType::InnOwnerRoom);
    EXPECT_EQ(crown.NameLabel->Text, "<" + name + ">");
    for (int turn = 0; turn < 12; ++turn) {
        Press({0, 200});
        Drag({0, -500});
        Release();
        Advance(0.1);
    }
    Screenshot("honor-seat");
    crown.OnClickHandler();
    Settle();
    EXPECT_EQ(Top<UIWinPopUpHonorArenaWinnerInfo>().IDLabel->Text, name);
    OpenPreview();
    EXPECT_NO_THROW(Top<UiWinHonorArenaPreview>()) << "Nothing is left to choose.";

    ASSERT_TRUE(Game().HonorArenaGrandSlamRuneShoppingManager->RuneSpec);
    Player().AccountData.SetSuperGrandSlamRuneAsBought();
    EXPECT_FALSE(Game().HonorArenaGrandSlamRuneShoppingManager->RuneSpec);

    // The champion's own is in the mail.
    TapTop("CloseButton");
    TapTop("ConfirmButton");
    TapAndSettle("MailButton");
    Screenshot("honor-rune-mail");
    auto buttons = FindAll("ActionButton");
    std::erase_if(buttons, [](const Ref<Object>& each) { return !each->IsActive(); });
    TapOn(*std::ranges::min(buttons, {}, [](const Ref<Object>& each) { return each->Position().y; }));
    AdvanceUntil([this] { return IsRevealed(TopWindow()); });
    Screenshot("honor-rune-card");
    const auto items = Stored().Info.EquipItemInventory;
    EXPECT_TRUE(std::ranges::any_of(
        items, [&name](const auto& each) { return each.second.SuperGrandSlammerName == name; }));
}

} // namespace
} // namespace inn
