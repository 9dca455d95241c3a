// Timed work and stores, for the veteran: what an honest client never asks.
#include "server/rules/Work.h"
#include "tests/foundation/TestClock.h"
#include "tests/server/support/TestClient.h"
#include "tests/support/TempFolder.h"
#include "wire/Facilities.h"

namespace inn::server {
namespace {

using enum ServerFailureType;

class VeteransWork : public testing::Test {
protected:
    Account Stored() { return server.StoredAccount(userId); }
    List<std::int64_t> Heroes(int first, int count) {
        List<std::int64_t> ids = Empty;
        for (const auto& [key, hero] : Stored().Info.HeroInventory)
            if (first-- <= 0 && ids.Count() < count)
                ids.Add(hero.InstanceID);
        return ids;
    }
    template <class T> ServerFailureType Try(const std::string& path, const T& content) {
        return client.Refused(path, WriteJson(content));
    }
    template <class T> void Do(const std::string& path, const T& content) {
        client.Value(path, WriteJson(content));
    }

    Server server;
    TestClient client{server};
    const std::int64_t userId = (client.Login("ella"), client.Ask<AccountInfo>("/account/retrieve").userId);
};

TEST_F(VeteransWork, CookingIsChecked) {
    using Order = StartRestaurantProductionRequestInfo;
    const auto work =
        client.Ask<RestaurantProductionInfo>("/restaurant/start", WriteJson(Order{Heroes(0, 1), 3, 1}));
    const std::string before = WriteJson(Stored().Info);
    const std::pair<Order, ServerFailureType> orders[] = {
        {{Heroes(0, 2), 1, 1}, BusyHero},
        {{Heroes(1, 0), 1, 1}, InvalidHero},
        {{Heroes(1, 6), 1, 1}, InvalidHero},
        {{Heroes(1, 1), 99, 1}, Restaurant_WrongProductionSpec},
        {{Heroes(1, 1), 1, 0}, Restaurant_WrongCountRequest},
        {{Heroes(1, 1), 1, 16}, AlreadyTerminatedEvent}, // 15 with the subscription
        {{Heroes(11, 1), 6, 10}, HeroActingPowerIsLow},
    };
    for (const auto& [order, refusal] : orders)
        EXPECT_EQ(Try("/restaurant/start", order), refusal) << WriteJson(order);
    using Collect = CompleteRestaurantProductionRequestInfo;
    EXPECT_EQ(Try("/restaurant/complete", Collect{work.InstanceID, 0}), FinishTimeIsNotYetCome);
    EXPECT_EQ(Try("/restaurant/complete", Collect{work.InstanceID, 1}), TooLowGemCostToImmediatelyComplete);
    EXPECT_EQ(Try("/alchemy/complete", Collect{work.InstanceID, 99}), NoProductionInfo);
    EXPECT_EQ(WriteJson(Stored().Info), before);

    Do("/restaurant/start", Order{Heroes(1, 1), 1, 1});
    EXPECT_EQ(Try("/restaurant/start", Order{Heroes(2, 1), 1, 1}), MaxConcurrency);
    Do("/restaurant/complete", Collect{work.InstanceID, 99});
    EXPECT_EQ(Try("/restaurant/complete", Collect{work.InstanceID, 99}), NoProductionInfo);
}

TEST_F(VeteransWork, RaisingAFloorIsChecked) {
    using Order = InnCustomizeReinforceStartRequestInfo;
    const std::pair<Order, ServerFailureType> orders[] = {
        {{LevelType::Pub, 2, Heroes(0, 1)}, LowInnOwnerRoomReinforceLevel},
        {{LevelType::InnOwnerRoom, 3, Heroes(0, 1)}, InnCustomize_InvalidEnhanceLevel},
        {{LevelType::GameRoom, 2, Heroes(0, 1)}, InnCustomize_NoSpec},
    };
    for (const auto& [order, refusal] : orders)
        EXPECT_EQ(Try("/inncustomize/start", order), refusal) << WriteJson(order);
    Do("/inncustomize/start", Order{LevelType::InnOwnerRoom, 2, Heroes(0, 1)});
    EXPECT_EQ(Try("/inncustomize/start", Order{LevelType::InnOwnerRoom, 2, Heroes(1, 1)}),
              AlreadyFloorReinforceBegan);

    const Account account = Stored();
    const std::int64_t office = FindFloor(account, LevelType::InnOwnerRoom)->InstanceID;
    using Collect = InnCustomizeReinforceCompleteRequestInfo;
    EXPECT_EQ(Try("/inncustomize/complete", Collect{office, 0}), FinishTimeIsNotYetCome);
    Do("/inncustomize/complete", Collect{office, 50});
    EXPECT_EQ(Stored().Info.gem, account.Info.gem - 50);
    EXPECT_EQ(Try("/inncustomize/cancel", office), CannotFindReinforceStatus);
}

TEST_F(VeteransWork, AStorePaysForWhatItHasSoldAsItCloses) {
    const Account before = Stored();
    const std::int64_t floor = FindFloor(before, LevelType::Shop)->InstanceID;
    List<std::int64_t> spare = Empty;
    for (const auto& [key, piece] : before.Info.EquipItemInventory)
        if (!piece.IsLocked && spare.Count() < 2)
            spare.Add(piece.Id);
    const std::string open = "/store/registerequipmentstosell", close = "/store/closestore";
    EXPECT_EQ(Try(open, SellEquipmentsRequestInfo{floor, {spare[0], spare[0]}}), Store_AlreadySelling);
    EXPECT_EQ(Try(open, SellEquipmentsRequestInfo{7, spare}), Store_NotUsable);
    Do(open, SellEquipmentsRequestInfo{floor, spare});
    EXPECT_EQ(Try(open, SellEquipmentsRequestInfo{floor, spare}), Store_AlreadyBusy);

    Do("/store/buyequipmentbyhero", BuyEquipmentByHeroRequestInfo{floor, spare[0], -3});
    const auto income = client.Ask<IncomeResultInfo>(close, WriteJson(CloseStoreRequestInfo{floor}));
    EXPECT_GT(income.EarnedGold, 0);
    EXPECT_EQ(Stored().Info.gold, before.Info.gold + income.EarnedGold);
    EXPECT_TRUE(Stored().Info.EquipItemInventory.Contains(std::to_string(spare[1])));
    EXPECT_EQ(Try(close, CloseStoreRequestInfo{floor}), Store_NotOpen);
}

TEST(WorkInAnotherZone, EndsAtTheSameMoment) {
    const engine::TempFolder save;
    const auto secondsLeft = [&](double hoursAhead) {
        const TestClock clock(hoursAhead);
        Server server({.Save = save.Path()});
        TestClient client(server);
        client.Login("ella");
        const AccountInfo account = client.Ask<AccountInfo>("/account/retrieve");
        const StartRestaurantProductionRequestInfo order{
            {account.HeroInventory.begin()->second.InstanceID}, 3, 1};
        const auto work = account.RestaurantProductionInfo.IsEmpty()
                              ? client.Ask<RestaurantProductionInfo>("/restaurant/start", WriteJson(order))
                              : account.RestaurantProductionInfo.begin()->second;
        return (work.EndTime - UTCDateTime::Now()).TotalSeconds();
    };
    const double atHome = secondsLeft(9);
    EXPECT_EQ(secondsLeft(-7), atHome);
}

} // namespace
} // namespace inn::server
