// Beds, the game room and the broker, for the veteran and on the game's own tables.
#include "data/SpecManagers.h"
#include "data/rooms/ArcadeSpecManagers.h"
#include "data/rooms/GuestRules.h"
#include "data/rooms/MercenaryBrokerSpecManager.h"
#include "server/rules/Work.h"
#include "server/tables/Rules.h"
#include "tests/foundation/TestClock.h"
#include "tests/server/support/TestClient.h"

#include <cmath>

namespace inn::server {
namespace {

using enum ServerFailureType;
constexpr double day = 24 * 3600;

class GuestsOnServer : public testing::Test {
protected:
    GuestsOnServer() {
        client.Login("ella");
        userId = client.UserId();
        for (const auto& [key, hero] : Info().HeroInventory)
            heroes.Add(hero.InstanceID);
    }

    AccountInfo Info() { return server.StoredAccount(userId).Info; }
    void Edit(const std::function<void(Account&)>& change) { server.EditAccount(userId, change); }
    template <class T> ServerFailureType Try(const std::string& path, const T& content) {
        const ServerFailureType failure = client.Refused(path, WriteJson(content));
        client.PacketIndex += failure == Default;
        return failure;
    }
    ServerFailureType Sleep(int bed, int hero) {
        return Try("/bedroom/use", UseBedRequestInfo{bed, heroes[hero]});
    }
    ServerFailureType Seat(int machine, int hero) {
        return Try("/gameroom/usegamemachine", GameMachineRequestInfo{machine, heroes[hero]});
    }
    ServerFailureType Collect(int machine, int gems, int medals) {
        return Try("/gameroom/completeusing", CompleteUsingGameMachineRequestInfo{machine, gems, medals});
    }

    TestClock clock;
    Server server;
    TestClient client{server};
    const Rules::Here here{*Rules::Of("content")};
    std::int64_t userId = 0;
    List<std::int64_t> heroes = Empty;
};

TEST_F(GuestsOnServer, ABedTakesOneIdleHeroWhoIsNotRested) {
    ASSERT_EQ(Sleep(0, 0), Default);
    EXPECT_EQ(Sleep(0, 1), Bedroom_BusyBed);
    EXPECT_EQ(Sleep(1, 0), BusyHero);
    EXPECT_EQ(Sleep(4, 1), Bedroom_InvalidBed);
    EXPECT_EQ(Try("/bedroom/completeusing", CompleteUsingBedRequestInfo{0, 0}), FinishTimeIsNotYetCome);
    clock.Advance(1800);
    ASSERT_EQ(Try("/bedroom/completeusing", CompleteUsingBedRequestInfo{0, 0}), Default);
    EXPECT_EQ(Try("/bedroom/completeusing", CompleteUsingBedRequestInfo{0, 0}), Bedroom_NotUsingBed);
    EXPECT_EQ(Sleep(0, 0), Bedroom_AlreadyHasBuff);
    clock.Advance(7200);
    EXPECT_EQ(Sleep(0, 0), Default);
}

TEST_F(GuestsOnServer, AMachinePaysItsOwnFigureAFewTimesADay) {
    Edit([](Account& account) {
        OwnFloor(account, LevelType::GameRoom).Level = 6;
        account.Info.GameMachineRecommendConditionIndexList = {1, 1, 10, 1, 1}; // the third asks for a man
    });
    const std::int64_t medals = Info().gameroommedal;
    EXPECT_EQ(Seat(5, 0), GameRoom_InvalidGameMachine);
    ASSERT_EQ(Seat(2, 0), Default);
    EXPECT_EQ(Seat(2, 1), GameRoom_Guest_BusyGameMachine);
    clock.Advance(3600);
    EXPECT_EQ(Collect(2, 0, 105), InvalidMoneyAmount);
    ASSERT_EQ(Collect(2, 0, 104), Default);
    EXPECT_EQ(Info().gameroommedal, medals + 104 + 30);

    ASSERT_EQ(Seat(4, 0), Default);
    client.Value("/gameroom/cancelusing", WriteJson(CancelUsingGameMachineRequestInfo{4}));
    EXPECT_EQ(Seat(4, 0), InvalidOperation);
    const std::string newDay = "/gameroom/gamemachineplaycntandrecommendconditioninitialization";
    clock.Advance(day);
    client.Value(newDay);
    EXPECT_EQ(client.Refused(newDay), GameRoom_Guest_NotInitTime);
    EXPECT_EQ(Seat(4, 0), Default);
}

TEST_F(GuestsOnServer, ABetterOfficeBringsMachines) {
    for (const auto& [office, machines] : {std::pair(1, 1), {2, 3}, {3, 5}}) {
        Edit([office = office](Account& account) {
            OwnFloor(account, LevelType::GameRoom).Level = 1;
            OwnFloor(account, LevelType::InnOwnerRoom).Level = office;
            account.Info.GameMachineRecommendConditionIndexList = {1, 1, 1, 1, 1};
        });
        EXPECT_EQ(Seat(machines, 0), GameRoom_InvalidGameMachine);
        ASSERT_EQ(Seat(machines - 1, 0), Default);
        client.Value("/gameroom/cancelusing", WriteJson(CancelUsingGameMachineRequestInfo{machines - 1}));
    }
}

TEST(GameRoomLevels, AddMedalsInSinglePrecision) {
    const struct {
        int Level, Basic, Paid;
    } cases[] = {{5, 100, 100},  {6, 100, 104},  {6, 7, 7},        {11, 10, 10},
                 {13, 100, 111}, {30, 200, 239}, {31, 1001, 1211}, {33, 1001, 1221}};
    for (const auto [level, basic, paid] : cases)
        EXPECT_EQ(GuestRules::MachineMedals({.RewardMedal = basic}, GuestRules::MedalPlusPercent(level)),
                  paid)
            << level;
}

TEST_F(GuestsOnServer, NoMoreRoundsArePaidThanTheSeatsAllow) {
    GamerInfo gamer{.Personality = "Calm"};
    Edit([&](Account& account) { gamer.GameRoomID = OwnFloor(account, LevelType::GameRoom).InstanceID; });
    const auto paysGold = [&] {
        return client.Ask<GamerAfterPlayInfo>("/gameroom/start", WriteJson(gamer)).UsedGold > 0;
    };
    for (int seat = 0; seat < 4; ++seat)
        EXPECT_TRUE(paysGold());
    EXPECT_FALSE(paysGold());
    clock.Advance(7);
    EXPECT_TRUE(paysGold());
    clock.Advance(-9 * 3600);
    paysGold();
    clock.Advance(7);
    EXPECT_TRUE(paysGold()) << "the clock was ahead";
}

TEST_F(GuestsOnServer, TheSlotMachineRefusesWrongBetsAndPaysWhatItShows) {
    const std::string play = "/gameroom/slotmachineplay";
    const List<bool> threeLines{true, false, true, false, true};
    const std::pair<GameRoomBetRequestInfo, ServerFailureType> wrong[] = {
        {{7, threeLines, 3}, InvalidMoneyAmount},     {{-5, threeLines, 3}, InvalidMoneyAmount},
        {{5, threeLines, 1}, InvalidOperation},       {{5, {true}, 1}, InvalidOperation},
        {{5, threeLines, 3, true}, InvalidOperation},
    };
    for (const auto& [bet, reason] : wrong)
        EXPECT_EQ(Try(play, bet), reason);

    std::int64_t medals = Info().gameroommedal;
    int wins = 0;
    for (int spin = 0; spin < 100; ++spin) {
        const auto answer =
            client.Ask<GameRoomBetResponseInfo>(play, WriteJson(GameRoomBetRequestInfo{5, threeLines, 3}));
        const auto isThreeOfAKind = [&](int a, int b, int c) {
            const auto& shown = answer.SelectMarkSpec;
            return shown[a].UniqueIndex == shown[b].UniqueIndex &&
                   shown[b].UniqueIndex == shown[c].UniqueIndex;
        };
        const bool isWon[] = {isThreeOfAKind(1, 4, 7), false, isThreeOfAKind(2, 5, 8), false,
                              isThreeOfAKind(2, 4, 6)};
        medals -= 15;
        for (int line = 0; line < 5; ++line) {
            ASSERT_EQ(static_cast<bool>(answer.RewardSpec[line]), isWon[line]);
            medals += isWon[line] ? 5 * answer.RewardSpec[line]->RewardRatio : 0;
            wins += isWon[line];
        }
        ASSERT_EQ(answer.PossessionMedal, medals);
    }
    EXPECT_GT(wins, 0);
}

TEST_F(GuestsOnServer, TheHouseWinsInTheLongRun) {
    double total = 0, medalsForOne = 0, freeSpins = 0;
    for (const ArcadeSlotSpec& symbol : Specs().ArcadeSlotSpec->Rows())
        total += symbol.Frequency;
    for (const ArcadeSlotSpec& symbol : Specs().ArcadeSlotSpec->Rows()) {
        const double chance = std::pow(symbol.Frequency / total, 3);
        medalsForOne += symbol.BonusType == BonusType::Medal ? chance * symbol.RewardRatio : 0;
        freeSpins += symbol.BonusType == BonusType::FreeSpin ? 5 * chance : 0;
    }
    EXPECT_NEAR(medalsForOne / (1 - freeSpins), 0.85, 0.1);
}

TEST_F(GuestsOnServer, TheClearingHouseSellsOnlyWhatIsOnOfferToday) {
    const auto buyHero = [this](int product) {
        return Try("/gameroom/clearinghouseherogacha", GameRoomClaeringHouseGachaRequestInfo{product});
    };
    Edit([](Account& account) { account.Info.GameRoomClearingHouseDailyItemIndex = 8; });
    EXPECT_EQ(buyHero(10), AlreadyTerminatedEvent);
    EXPECT_EQ(buyHero(1), InvalidOperation);
    EXPECT_EQ(buyHero(7), Default);
    EXPECT_EQ(buyHero(7), GameRoom_ClearingHouseItemPurchaeCntOver);
    Edit([](Account& account) {
        account.Info.GameRoomClearingHouseDailyItemIndex = 10;
        account.Info.gameroommedal = 1799;
    });
    EXPECT_EQ(buyHero(10), GameRoom_NoMedal);
}

TEST_F(GuestsOnServer, TheBrokerTakesAllOrNobody) {
    Edit([this](Account& account) { account.Info.HeroInventory[std::to_string(heroes[1])].IsLocked = true; });
    ASSERT_EQ(Sleep(0, 2), Default);
    List<std::int64_t> tooMany = Empty;
    for (int place = 3; place < heroes.Count(); ++place)
        tooMany.Add(heroes[place]);
    const std::tuple<int, List<std::int64_t>, ServerFailureType> trades[] = {
        {2, {heroes[0]}, MercenaryBroker_NeedUpdateList},
        {1, tooMany, MercenaryBroker_MinimumHeroCountLimit},
        {1, {heroes[0], heroes[1]}, MercenaryBroker_HeroIsLocked},
        {1, {heroes[0], heroes[2]}, BusyHero},
        {1, {heroes[0], heroes[0]}, DuplicatedSelection},
    };
    for (const auto& [offer, ids, reason] : trades)
        EXPECT_EQ(Try("/mercenarybroker/trade", MercenaryTradeRequestInfo{offer, false, "", ids}), reason);
    EXPECT_EQ(Info().HeroInventory.Count(), heroes.Count());
}

TEST_F(GuestsOnServer, TheBrokerChecksWhatAnOfferAsksFor) {
    auto& offer = const_cast<MercenaryBrokerSpec&>(Specs().MercenaryBrokerSpec->GetAlwaysOnListSpec());
    const MercenaryBrokerSpec asInTheTable = offer;
    offer.ConditionValue2 = 100;
    for (const auto& [condition, answer] :
         {std::pair(MercenaryConditionType::HeroMinLevel, MercenaryBroker_NotMatchedHero),
          {MercenaryConditionType::StatHP, Default}}) {
        offer.Condition2 = condition;
        EXPECT_EQ(Try("/mercenarybroker/trade", MercenaryTradeRequestInfo{1, false, "", {heroes[0]}}),
                  answer);
    }
    offer = asInTheTable;
}

} // namespace
} // namespace inn::server
