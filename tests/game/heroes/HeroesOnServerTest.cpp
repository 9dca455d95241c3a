// The roster and the saved parties against the server.
#include "app/GameInstance.h"
#include "app/account/PlayerData.h"
#include "data/texts/ConstString.h"
#include "heroes/CakePropControl.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "heroes/icons/HeroPickingIndicator.h"
#include "heroes/icons/HeroStandardIconControl.h"
#include "heroes/parties/FormationDataManager.h"
#include "net/NetworkAPI.h"
#include "shell/menu/MenuItem.h"
#include "tests/game/support/GameFixture.h"
#include "ui/icons/StandardIconHolders.h"
#include "world/actors/HeroActor.h"

namespace inn {
namespace {

class HeroesOnServer : public GameFixture {
protected:
    // Looked up at each call instead of being kept, so that the tests reach the current player
    // after LogInAgain too.
    static FormationDataManager& Saved() { return *Player().FormationDataManager; }
    static std::shared_ptr<HeroData> Hired(int place) {
        return Player().HeroManager->AllHiredHeroes.at(place);
    }
};

TEST_F(HeroesOnServer, PartiesAndFormationsAreThereAfterTheNextLogin) {
    EnterInn();
    int answers = 0;
    const auto count = [&answers] { ++answers; };
    // The refusal meets the first of the three additions, the party led by hero 4. Its callback
    // does not run, which leaves three answers out of four requests.
    server.Refuse("/party/add", droppedFailure);
    for (const int leader : {4, 0, 1})
        Saved().AddParty(Party(0, {{1, Hired(leader)}}, 101, ""), count);
    Saved().AddInfiniteParty(Party(0, {{1, Hired(0)}, {19, Hired(2)}}, 101, ""), count);
    Settle();
    EXPECT_EQ(answers, 3);

    // Leaders 0 and 1 made it into the list, so index 1 is the party of hero 1. It is changed in
    // place and then sent.
    const std::shared_ptr<Party> edited = Saved().FindPartyByIndex(1);
    edited->Heroes.Set(2, Hired(3));
    Saved().UpdateParty(*edited);
    Saved().RemoveParty(Saved().FindPartyByIndex(0)->InstanceID);
    const std::int64_t gold = Player().AccountData.GoldCount;
    // Raising formation 101 costs 800 gold and turns it into 102, also in the infinite party that
    // was saved with 101.
    Saved().LevelupFormation(101);
    ExpectAgreement();
    EXPECT_EQ(Saved().partyList, FormationDataManager::Parties{edited});
    EXPECT_EQ(Player().AccountData.GoldCount, gold - 800);

    LogInAgain();
    EXPECT_EQ(Saved().GetAllAvailableFormation().back(), 102);
    // The party of hero 0 was removed, so the edited one has moved up to index 0.
    EXPECT_EQ(Saved().FindPartyByIndex(0)->Heroes.At(2), Hired(3));
    EXPECT_EQ(Saved().FindInfinitePartyByIndex(0)->SpecID, 102);
    EXPECT_EQ(Saved().FindInfinitePartyByIndex(0)->Heroes.At(19), Hired(2));
    EXPECT_EQ(Hired(0)->EquipedItemsCount(), 9);

    Saved().RemoveInfiniteParty(Saved().FindInfinitePartyByIndex(0)->InstanceID);
    Saved().ClearPartyForTutorial();
    Settle();
    EXPECT_TRUE(Stored().Info.PartyInfo.IsEmpty());
    EXPECT_TRUE(Stored().Info.InfinitePartyInfo.IsEmpty());
}

TEST_F(HeroesOnServer, AClientThatWasWrongTakesOverTheServersInventories) {
    EnterInn();
    const std::shared_ptr<HeroData> hero = Hired(1);
    // The hero may have an actor already, and a second one must not be started. Creation takes
    // some frames, hence the wait.
    if (!hero->Actor)
        Game().Start(Player().HeroManager->CreateActor(hero));
    AdvanceUntil([&hero] { return static_cast<bool>(hero->Actor); });
    // Changes the account behind the client's back: another level, one item less, a different
    // stack and a larger hero inventory.
    Seed([&hero](server::Account& account) {
        AccountInfo& info = account.Info;
        info.HeroInventory.At(std::to_string(hero->InstanceID)).CurrentLevel = 39;
        info.EquipItemInventory.Remove(Text(info.EquipItemInventory.begin()->first));
        info.MiscItemInventory.begin()->second.StackCount = 3;
        info.invenSizeHero = 70;
    });
    const std::pair<ServerFailureType, Text> refusals[] = {
        {ServerFailureType::BusyHero, ConstString.UI_BusyHeroInPartyMsg},
        {ServerFailureType::NoEquipmentInventorySpace, ConstString.UI_NotEnoughEquipInventorySizeMsg},
        {ServerFailureType::NoMiscInventorySpace, ConstString.UI_NotEnoughMiscInventorySizeMsg},
    };
    // The lock request merely carries the failure. Each of the three must bring its own notice,
    // which has to be closed before the next round.
    for (const auto& [failure, notice] : refusals) {
        server.Refuse("/hero/lock", failure);
        Game().Network().Hero.SetHeroLock({hero->InstanceID, true});
        Settle();
        EXPECT_EQ(Message(), notice.Value());
        TapAndSettle("OKButton");
    }
    // The level came from the server, but the record is the old one, and the actor still points to
    // it.
    EXPECT_EQ(Player().HeroManager->FindById(hero->InstanceID), hero);
    EXPECT_EQ(hero->CurrentLevel, 39);
    EXPECT_EQ(hero->Actor->HeroData, hero);

    // No refusal is waiting this time, so the request goes through and the callback sets the flag
    // on the client's side.
    Game().Network().Hero.SetHeroLock({hero->InstanceID, true}, [&hero] { hero->IsLocked = true; });
    Settle();
    EXPECT_TRUE(Stored().Info.HeroInventory.At(std::to_string(hero->InstanceID)).IsLocked);
}

TEST_F(HeroesOnServer, TheMenuIsMarkedUntilEveryNewHeroWasSeen) {
    EnterInn();
    const auto isMarked = [this] { return Find("MenuItem_HeroInventory").Get<MenuItem>()->HasNewEvent(); };
    for (const int place : {0, 1})
        HeroDataManager::CheckAsNewHero(*Hired(place));
    // Checked before each hero is shown: after the first, the second still keeps the mark up.
    // Showing the new mark on an icon is what counts as having seen the hero.
    for (const int place : {0, 1}) {
        EXPECT_TRUE(isMarked());
        StandardIconHandler& icon = StandardIconCache::CreateIconObjectUnder(Find("MainBaseUiPanel"));
        icon.UpdateFrom(Hired(place));
        icon.HeroIconControl->ShowNewMark();
    }
    EXPECT_FALSE(isMarked());
}

TEST_F(HeroesOnServer, ACakeAndAnIndicatorStayWithTheirHeroForAWhile) {
    EnterInn();
    // A copy with its own id and actor, so the hired hero is not moved by the test.
    const auto hero = Player().HeroManager->CopyHeroDataWithActor(*Hired(0), -7);
    AdvanceUntil([&hero] { return static_cast<bool>(hero->Actor); });
    const Object& hand = *hero->Actor->Owner().Find("EventHandSwap_R");
    CakePropControl cake;
    cake.CreateCake(*hero->Actor);
    EXPECT_EQ(hand.Children().size(), 1u);
    cake.RemoveCake();

    const Ref<HeroPickingIndicator> indicator = Object::Make("Indicator").Add<HeroPickingIndicator>();
    indicator->OwnerHero = hero;
    // The indicator's time starts here. It must still be there after 2.5 seconds and be gone one
    // second later.
    indicator->ResetDeathTimer();
    Frame();
    const float before = indicator->Owner().LocalPosition().x;
    // The hero takes a step along x, and the indicator has to follow by itself.
    hero->Actor->SetPosition(hero->Actor->Position() + Vec3(1, 0, 0));
    Advance(2.5);
    EXPECT_NE(indicator->Owner().LocalPosition().x, before);
    EXPECT_TRUE(hand.Children().empty());
    Advance(1);
    // The reference turns false once the indicator has been destroyed.
    EXPECT_FALSE(indicator);
}

} // namespace
} // namespace inn
