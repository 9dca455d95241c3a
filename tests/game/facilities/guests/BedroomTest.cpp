#include "data/rooms/GuestRules.h"
#include "data/texts/ConstString.h"
#include "facilities/bedroom/BedManager.h"
#include "facilities/bedroom/windows/BedroomBuffDisplay.h"
#include "facilities/bedroom/windows/BedroomPopUps.h"
#include "heroes/icons/HeroStandardIconControl.h"
#include "heroes/screens/detail/UIWinPopUpHeroDetail.h"
#include "shell/menu/MenuControl.h"
#include "tests/game/facilities/guests/GuestsFixture.h"
#include "tests/game/support/RunFixture.h"
#include "ui/icons/StandardIconHolders.h"
#include "world/actors/HeroActor.h"

namespace inn {
namespace {

class Bedrooms : public GuestsFixture {
protected:
    static int AttackOf(const HeroData& hero) { return hero.Parameters.Attack(false, hero.HeroType); }
    void AwaitSleep(const std::shared_ptr<HeroData>& hero) {
        AdvanceUntil([&] { return hero->Actor && hero->Actor->Status.IsSleeping(); });
        EXPECT_EQ(hero->Actor->ContainingLevel, Room(LevelType::Bedroom));
    }
};

TEST_F(Bedrooms, ANightInBedStrengthensAHeroForAWhile) {
    EnterInn();
    ASSERT_EQ(SceneObjects().BedManager->GetBedStates().size(), GuestRules::BedCount);
    const int tired = AttackOf(*Hero(0));
    const auto gold = Account().GoldCount;
    Open(MenuItemActionType::Bedroom);
    Choose(Hero(0));
    Screenshot("bed-choice");
    TapAndSettle("ConfirmButton");
    EXPECT_EQ(Account().GoldCount, gold - 50);
    EXPECT_EQ(TextOf("RemainingTimeLabel"), "00:01:59");
    Screenshot("beds");
    TapAndSettle("CloseButton");
    LookAt(LevelType::Bedroom);
    AwaitSleep(Hero(0));
    Advance(2);
    Screenshot("asleep");

    LogInAgain();
    const auto hero = Hero(0);
    AwaitSleep(hero);
    PassHours(0.5);
    AdvanceUntil([] { return SceneObjects().InnBottomMenu->HasNewEvent(MenuItemType::Bedroom); }, 2);
    StandardIconHandler& icon = StandardIconCache::CreateIconObjectUnder(Find("MainBaseUiPanel"));
    icon.UpdateFrom(hero);
    const Object& mark = icon.HeroIconControl->BedroomBuffControl->HasBedroomBuffIcon->Owner();
    Open(MenuItemActionType::Bedroom);
    TapAndSettle("CompleteButton");
    EXPECT_TRUE(mark.IsSelfActive());
    Advance(1.1);
    EXPECT_FALSE(mark.IsSelfActive());
    Screenshot("rested");
    EXPECT_GT(AttackOf(*hero), tired);
    TapAndSettle("ConfirmButton");
    TapAndSettle("StartButton");
    EXPECT_FALSE(Top<GuestChoiceWindow>().Candidates->FindContext(hero));

    UIWinPopUpHeroDetail::CreateWithIcons(hero);
    Settle();
    TapAndSettle("BedroomBuffIcon");
    EXPECT_EQ(TextOf("BedroomBuffDescLabel"), "Wears off in 2h");
    Screenshot("buff-tooltip");
    TapAndSettle("ClassButton");
    EXPECT_FALSE(Find("BedroomBuffTooltip").IsSelfActive());
    const std::string restedPower = TextOf("BattlePowerLabel");
    PassHours(2);
    Advance(1.2);
    EXPECT_EQ(AttackOf(*hero), tired);
    EXPECT_NE(TextOf("BattlePowerLabel"), restedPower);
    EXPECT_FALSE(Find("BedroomBuffIcon").IsSelfActive() || mark.IsSelfActive());
    Advance(1);
    EXPECT_FALSE(mark.IsSelfActive());
}

TEST_F(Bedrooms, ARestEndsEarlyForNothingOrForGems) {
    SeedRunningQuest(7); // a night in bed
    EnterInn();
    Open(MenuItemActionType::Bedroom);
    Choose(Hero(2));
    BecomesBusyBehind(*Top<GuestChoiceWindow>().Candidates, Hero(2));
    TapAndSettle("ConfirmButton");
    EXPECT_EQ(Message(), ConstString.UI_NoSelectedHeroPopUpMsg);
    TapAndSettle("OKButton");
    TapAndSettle("CancelButton");

    Choose(Hero(1));
    TapAndSettle("ConfirmButton");
    AwaitSleep(Hero(1));
    TapAndSettle("CancelWorkButton");
    TapAndSettle("OKButton");
    EXPECT_TRUE(Hero(1)->ActionType.IsActionType(HeroActionType::DoNothing) && !BedroomBuffOf(*Hero(1)));
    AdvanceUntil([] { return !Hero(1)->Actor; });

    const auto gems = Account().GemCount;
    Choose(Hero(1));
    TapAndSettle("ConfirmButton");
    TapAndSettle("InstantCompleteButton");
    TapAndSettle("RightButton");
    Top<UiWinPopUpUsingBedResult>();
    EXPECT_LT(Account().GemCount, gems);
    EXPECT_EQ(Stored().Info.MainQuestInfo->CurrentProgress, 1) << "the cancelled one does not count";
    ExpectAgreement();
    LogInAgain();
    EXPECT_EQ(SceneObjects().BedManager->GetBedroomBuffLevel(Hero(1)->InstanceID), 1);
}

class RestedHeroes : public RunFixture {};

TEST_F(RestedHeroes, AreMarkedInBattle) {
    Seed([](server::Account& account) {
        for (const auto& [key, hero] : account.Info.HeroInventory)
            account.Info.BedroomBuffs.Set(hero.InstanceID,
                                          {1, hero.InstanceID, UTCDateTime::Now().AddSeconds(600)});
    });
    EnterInn();
    ModuleDungeonControllerBase& run = Enter(Stage(StageType::Scenario, "Scenario01_01"));
    EXPECT_TRUE(std::ranges::any_of(FindAll("HasBedroomBuffIcon"),
                                    [](const Ref<Object>& mark) { return mark->IsActive(); }));
    WinAtOnce(run);
    TakeReward(run);
}

} // namespace
} // namespace inn
