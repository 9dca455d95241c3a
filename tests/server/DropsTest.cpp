// What is picked up from the inn's floor, and what guests buy.
#include "foundation/time/TimeManager.h"
#include "server/accounts/Account.h"
#include "server/rules/Items.h"
#include "tests/foundation/TestClock.h"
#include "tests/server/support/TestClient.h"

namespace inn::server {
namespace {

class InnFloor : public testing::Test {
protected:
    Account Stored() { return server.StoredAccount(userId); }
    void Edit(const std::function<void(AccountInfo&)>& change) {
        server.EditAccount(userId, [&](Account& account) { change(account.Info); });
    }
    // How many of so many taps have brought something.
    int Collect(const std::string& path, int taps) {
        int paid = 0;
        while (taps-- > 0)
            paid += client.Ask<int>(path) > 0;
        return paid;
    }
    std::int64_t Pantry() {
        const Account account = Stored();
        std::int64_t count = 0;
        for (int kind = 7001; kind <= 7004; ++kind)
            count += CountItems(account, kind);
        return count;
    }

    static constexpr int day = 24 * 3600;

    TestClock clock;
    Server server;
    TestClient client{server};
    const std::int64_t userId = (client.Login("ella"), client.Ask<AccountInfo>("/account/retrieve").userId);
};

TEST_F(InnFloor, PaysGoldAndGemsUpToTheDaysLimit) {
    const AccountInfo before = Stored().Info;
    const int gold = client.Ask<int>("/touchevent/getgold");
    EXPECT_EQ(Stored().Info.gold, before.gold + gold);
    Edit([](AccountInfo& info) { info.TouchEventGoldAcquiredCount = 98; });
    EXPECT_EQ(Collect("/touchevent/getgold", 5), 2);
    EXPECT_EQ(Collect("/touchevent/getgem", 12), 10);
    EXPECT_EQ(Stored().Info.gem, before.gem + 10);

    clock.Advance(day);
    EXPECT_EQ(Collect("/touchevent/getgold", 3), 3);
    EXPECT_EQ(Collect("/touchevent/getgem", 3), 3);
}

TEST_F(InnFloor, PaysAgainTheDayAfterAClockThatWasAheadIsSetRight) {
    clock.Advance(100 * day);
    Collect("/touchevent/getgem", 10);
    Collect("/collectevent/getitem", 20);
    clock.Advance(-100 * day);
    const AccountInfo info = client.Ask<AccountInfo>("/account/retrieve");
    EXPECT_LE(info.LastTouchEventGemTime, UTCDateTime::Now()) << "The client drops no gems until then.";
    EXPECT_EQ(Collect("/collectevent/getitem", 1), 0);
    clock.Advance(day);
    EXPECT_EQ(Collect("/touchevent/getgem", 3), 3);
    EXPECT_EQ(Collect("/collectevent/getitem", 3), 3);
}

TEST_F(InnFloor, GivesItemsForSomeLitterAndForEveryScrollUpToTheDaysLimit) {
    const std::int64_t before = Pantry();
    const int kept = Collect("/touchevent/gettrash", 40);
    EXPECT_GT(kept, 0);
    EXPECT_LT(kept, 40);
    EXPECT_EQ(Collect("/touchevent/gettrash", 30), 0);
    EXPECT_EQ(Collect("/collectevent/getitem", 22), 20);
    EXPECT_EQ(Pantry(), before + kept + 20);
}

TEST_F(InnFloor, SellsAGuestOnlyWhatIsOnSaleAndOnlyOnce) {
    const std::string path = "/store/buyequipmentbyhero";
    const AccountInfo before = Stored().Info;
    std::int64_t piece = 0, gone = 0;
    for (const auto& [key, spare] : before.EquipItemInventory)
        gone = std::exchange(piece, spare.Id);
    const std::string request = WriteJson(BuyEquipmentByHeroRequestInfo{7, piece, -3});
    EXPECT_EQ(client.Refused(path, request), ServerFailureType::Store_NotOpen);

    Edit([&](AccountInfo& info) {
        info.ConsignmentSaleInfo.Set(
            "7", {.StoreId = 7, .ProductsOnSale = {piece, gone}, .SoldOutProducts = Empty});
    });
    client.Value("/inventory/saleequips",
                 WriteJson(SaleInventoryEquipItemsRequestInfo{.EquipItemInstanceIdList = {gone}}));
    EXPECT_EQ(Stored().Info.ConsignmentSaleInfo.At("7").ProductsOnSale, List<std::int64_t>{piece});
    const auto answer = client.Ask<SoldEquipmentToHeroInfo>(path, request);
    EXPECT_EQ(answer.SoldInfo->Product->Id, piece);
    EXPECT_EQ(client.Refused(path, request), ServerFailureType::Store_NotForSale);
    const AccountInfo after = Stored().Info;
    EXPECT_EQ(after.EquipItemInventory.Find(std::to_string(piece)), nullptr);
    EXPECT_EQ(after.ConsignmentSaleInfo.At("7").SoldOutProducts[0].BuyerId, -3);
}

} // namespace
} // namespace inn::server
