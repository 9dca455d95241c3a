#include "app/GameInstance.h"
#include "data/constants/VornhollowConstants.h"
#include "data/texts/ConstString.h"
#include "facilities/broker/MercenaryBrokerManager.h"
#include "facilities/broker/MercenaryConditionTypeProcedure.h"
#include "facilities/broker/windows/UiWinMercenaryTrade.h"
#include "heroes/icons/HeroIconLabels.h"
#include "heroes/parties/FormationDataManager.h"
#include "tests/game/facilities/guests/GuestsFixture.h"
#include "ui/controls/QuestNotiIconControl.h"
#include "ui/dialogs/WinHighGradeIncludedNotification.h"
#include "ui/icons/StandardIconHandler.h"
#include "world/actors/HeroActor.h"
#include "world/markers/ButtonIndicator.h"

namespace inn {
namespace {

class Brokers : public GuestsFixture {
protected:
    void AwaitButton() {
        AdvanceUntil([this] { return IsInReach("MercenaryTradeIndicator(Clone)/MainSprite"); });
    }
    void VisitBroker() {
        LookAt(LevelType::InnOwnerRoom);
        AwaitButton();
        Screenshot("broker");
        TapAndSettle("MercenaryTradeIndicator(Clone)/MainSprite");
    }
    void TapHero(int place) { TapEntry(*Top<UiWinMercenaryTrade>().HeroController, Hero(place)); }
    void TradeFromRoster() {
        Open(MenuItemActionType::HeroInventory);
        TapAndSettle("HeroReturnButton");
        TapHero(2);
        TapAndSettle("SendButton");
        TapAndSettle("OKButton");
        AwaitResult();
    }
    void AwaitResult() {
        AdvanceUntil([this] { return TopWindow() && As<UiWinMercenaryTradeResult>(*TopWindow()); });
    }
};

TEST_F(Brokers, HeroesLeaveThroughTheGate) {
    Seed([](server::Account& account) {
        auto hero = account.Info.HeroInventory.begin();
        const std::int64_t leaves = hero->second.InstanceID, stays = std::next(hero, 10)->second.InstanceID;
        account.Info.PartyInfo.Set(901, {901, 101, {{1, leaves}, {2, stays}}});
        account.Info.PartyInfo.Set(902, {902, 101, {{1, leaves}}});
    });
    EnterInn();
    const auto honor = Account().Mileage;
    VisitBroker();
    for (const int place : {0, 1, 2, 3, 4, 5, 6, 7, 7})
        TapHero(place);
    const std::string forecast = TextOf("HonorPointRewardValueLabel");
    Screenshot("trade");
    TapAndSettle("SendButton");
    TapAndSettle("OKButton");
    Top<WinHighGradeIncludedNotification>();
    TapAndSettle("ConfirmButton");
    ExpectNotice(ConstString.UI_MercenaryIncludesHeroesInParty.Value());
    EXPECT_EQ(std::to_string(Account().Mileage - honor), forecast);

    const auto first = Hero(0);
    AdvanceUntil(
        [&] { return first->Actor && first->Actor->ContainingLevel == Room(LevelType::InnOwnerRoom); });
    Advance(1.3);
    Screenshot("trade-gate");
    AwaitResult();
    Settle();
    EXPECT_EQ(TextOf("HonorPointReward"), forecast);
    EXPECT_EQ(Player().HeroManager->HeroCount(), 7);
    Screenshot("trade-result");
    TapAndSettle("ConfirmButton");
    AwaitButton();
    ExpectAgreement();
    LogInAgain();
}

TEST_F(Brokers, AreReachedFromTheRosterWhileTheirButtonIsOff) {
    EnterInn();
    LookAt(LevelType::InnOwnerRoom);
    AwaitButton();
    const auto isMarked = [this] {
        return Find<ButtonIndicator>("MercenaryTradeIndicator(Clone)").MainQuestNotificationIcon->IsRunning();
    };
    Game().MercenaryBrokerManager->NpcControl.ShowMainQuestNotiIcon();
    int& tradeOn = const_cast<TunableNumbers&>(VornhollowConstants).TradeOn;
    const int asInTheTable = std::exchange(tradeOn, 0);
    TapAndSettle("MercenaryTradeIndicator(Clone)/MainSprite");
    tradeOn = asInTheTable;
    ExpectNotice(ConstString.UI_UnderConstruction.Value());

    TradeFromRoster();
    Settle();
    TapAndSettle("ConfirmButton");
    EXPECT_FALSE(TopWindow());
    AwaitButton();
    EXPECT_TRUE(isMarked()) << "on the new button too";
}

TEST_F(Brokers, TakeTheirSeatBeforeATrade) {
    EnterInn();
    Advance(1.5); // the broker is on its way in
    TradeFromRoster();
}

TEST_F(Brokers, SomeHeroesMustStay) {
    Seed([](server::Account& account) { account.Info.MainQuestInfo.Edit().CurrentQuestIndex = 22; });
    EnterInn();
    VisitBroker();
    TapAndSettle("SendButton");
    ExpectNotice(ConstString.UI_NoSelectedHeroPopUpMsg.Value());
    for (const int ofGrade1 : {2, 4, 5})
        TapHero(ofGrade1);
    TapAndSettle("SendButton");
    EXPECT_TRUE(Message().starts_with("Keep one grade 1 hero."));
    TapAndSettle("OKButton");

    // One who is locked in its details is no longer chosen.
    InventoryControllerHero& candidates = *Top<UiWinMercenaryTrade>().HeroController;
    const auto stateOf = [&](const std::shared_ptr<HeroData>& hero) {
        Reveal(candidates, hero);
        return candidates.FindIcon(hero)->IconHandler->HeroStateLabelControl->StateLabel->Text;
    };
    HoldEntry(candidates, Hero(2));
    TapAndSettle("LockButton");
    TapAndSettle("CloseButton");
    EXPECT_EQ(stateOf(Hero(2)), ConstString.UI_HeroLocked.Value());
    TapHero(2);
    TapHero(0);
    BecomesBusyBehind(*Top<UiWinMercenaryTrade>().HeroController, Hero(0));
    EXPECT_EQ(TextOf("HonorPointRewardValueLabel"), "41");

    server.Refuse("/mercenarybroker/trade", ServerFailureType::MercenaryBroker_NeedUpdateList);
    TapAndSettle("SendButton");
    TapAndSettle("OKButton");
    ExpectNotice(ConstString.UI_Mercenary_UpdateTimePassed.Value());
    EXPECT_FALSE(TopWindow());

    using enum MercenaryConditionType;
    const struct {
        MercenaryConditionType Type;
        float Value;
        bool IsMet;
        const char* Ending;
    } conditions[] = {{StatHit, 0.15f, true, " 15%"},
                      {StatHP, 3e6f, false, " 3000000"},
                      {HeroMinLevel, 33, false, "Lv.33 or higher"},
                      {SexMale, 0, true, "Male"}};
    for (const auto [type, value, isMet, ending] : conditions) {
        EXPECT_EQ(MercenaryConditionTypeProcedure::IsMet(type, value, *Hero(0)), isMet) << ending;
        EXPECT_TRUE(MercenaryConditionTypeProcedure::GetConditionString(type, value).ends_with(ending))
            << ending;
    }
}

} // namespace
} // namespace inn
