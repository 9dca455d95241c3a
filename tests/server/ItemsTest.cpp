// Selling and using items, for the veteran and on the game's own tables.
#include "server/rules/Items.h"
#include "server/accounts/Account.h"
#include "tests/server/support/TestClient.h"

namespace inn::server {
namespace {

using enum ServerFailureType;

// Each test has its own server with ella logged in. Try and Ask add the "/inventory/" prefix, so
// tests name just the last part of a route.
class VeteransItems : public testing::Test {
protected:
    Account Stored() { return server.StoredAccount(userId); }
    // The first spare piece of that kind, after this change.
    std::int64_t Piece(int kind, const std::function<void(ItemInfo&)>& change = [](ItemInfo&) {}) {
        // 0 also means that nothing was found yet, which limits the change to the first match. A
        // caller gets 0 if there is no such piece.
        std::int64_t id = 0;
        server.EditAccount(userId, [&](Account& account) {
            for (auto& [key, piece] : account.Info.EquipItemInventory)
                if (piece.BaseItemIndex == kind && id == 0) {
                    id = piece.Id;
                    change(piece);
                }
        });
        return id;
    }
    template <class T> ServerFailureType Try(const std::string& path, const T& content) {
        return client.Refused("/inventory/" + path, WriteJson(content));
    }
    template <class Answer, class T> Answer Ask(const std::string& path, const T& content) {
        return client.Ask<Answer>("/inventory/" + path, WriteJson(content));
    }

    static constexpr int wheat = 7001, meat = 7002, tea = 6401, strongTea = 6402, coffee = 6404,
                         gemstone = 890001;
    Server server;
    TestClient client{server};
    // The login has to come before the request for the account, and the comma keeps that order.
    // Server and client must be declared above.
    const std::int64_t userId = (client.Login("ella"), client.Ask<AccountInfo>("/account/retrieve").userId);
};

TEST_F(VeteransItems, AreSoldWholeOrNotAtAll) {
    const std::int64_t spare = Piece(1103), locked = Piece(2104);
    const std::int64_t atWork = Piece(1203, [](ItemInfo& piece) { piece.IsModifying = true; });
    // Ends as the id of the last worn piece found, because an empty slot keeps the value from
    // before.
    std::int64_t worn = 0;
    for (const auto& [key, hero] : Stored().Info.HeroInventory)
        for (const Record<ItemInfo>& slot : hero.EquipmentsPacked)
            worn = slot ? slot->Id : worn;
    // Taken after Piece has marked the mace as being modified, so that the comparison at the end
    // sees nothing but what the requests did.
    const std::string before = WriteJson(Stored().Info);

    // The spare piece stands first beside one that cannot be sold. A sale carried out piece by
    // piece would already have taken it before meeting the obstacle.
    const std::pair<List<std::int64_t>, ServerFailureType> pieces[] = {
        {{spare, locked}, InvalidMaterial},
        {{spare, atWork}, TryingToSellModifyingItem},
        {{spare, worn}, MaterialAlreadyOwnByHero},
        {{spare, spare}, OverlapItemInstanceID},
        {{spare, 12345}, NoTargetItem},
        {Empty, NoTargetItem},
    };
    for (const auto& [ids, failure] : pieces)
        EXPECT_EQ(Try("saleequips", SaleInventoryEquipItemsRequestInfo{ids}), failure) << WriteJson(ids);

    // Kinds and counts are parallel lists. Counts for the same kind add up: wheat twice at 150
    // makes 300, more than there is. Lists of unequal length are refused, as is a negative count,
    // and 1103 is equipment, so there is no stack of it.
    const std::pair<SaleInventoryMiscItemsRequestInfo, ServerFailureType> stacks[] = {
        {{{wheat, meat}, {1, 201}}, NotEnoughItemCount},
        {{{wheat, wheat}, {150, 150}}, NotEnoughItemCount},
        {{{wheat, meat}, {1, -1}}, MinusCount},
        {{{wheat, meat}, {1}}, NoTargetItem},
        {{{1103}, {1}}, NotEnoughItemCount},
    };
    for (const auto& [request, failure] : stacks) {
        EXPECT_EQ(Try("salemiscs", request), failure) << WriteJson(request);
        EXPECT_EQ(Try("gemstonetransform", request), failure) << WriteJson(request);
    }
    // A gemstone cannot itself be turned into gemstones.
    EXPECT_EQ(Try("gemstonetransform", GemstoneTransformRequestInfo{{gemstone}, {1}}), InvalidMaterial);
    // Compares the whole account, so a partial sale or a stray change anywhere in it would show.
    EXPECT_EQ(WriteJson(Stored().Info), before);
}

TEST_F(VeteransItems, FetchMoreInABetterPub) {
    server.EditAccount(userId, [](Account& account) {
        for (auto& [key, level] : account.Info.LevelInventory)
            if (level.SpecName == "Pub_01")
                level.Level = 3;
    });
    // Read before the sale, which changes it.
    const std::int64_t gold = Stored().Info.gold;
    const auto sale = Ask<SaleInventoryResultInfo>(
        "salemiscs", SaleInventoryMiscItemsRequestInfo{{wheat, meat}, {100, 40}});
    // 100 wheat at 3 and 40 meat at 5 make 500, and the pub at level 3 adds a tenth: 500 * 11 / 10
    // = 550. Multiplying first keeps the integer division from cutting too early.
    EXPECT_EQ(sale.TotalSellPrice, (100 * 3 + 40 * 5) * 11 / 10);
    EXPECT_EQ(sale.FinalGolds, gold + sale.TotalSellPrice);
}

TEST_F(VeteransItems, AreUsedOnlyForWhatTheyAreGoodFor) {
    EXPECT_EQ(Try("useexpboostitem", UseItemRequestInfo{coffee}), InvalidItemId);
    EXPECT_EQ(Try("usegoldboostitem", UseItemRequestInfo{tea}), InvalidItemId);
    EXPECT_EQ(Try("usestaminaitem", UseItemRequestInfo{tea}), InvalidItemId);
    EXPECT_EQ(Try("useitem", UseItemRequestInfo{wheat}), InvalidItemId);

    // The second value chooses between one piece (false) and the whole stack (true).
    const auto one = Ask<UseExpBoostItemResultInfo>("useexpboostitem", UseItemRequestInfo{tea, false});
    // Refused while the tea's boost is running, and the count at the end shows that the strong tea
    // was not used up.
    EXPECT_EQ(Try("useexpboostitem", UseItemRequestInfo{strongTea}), InvalidItemId);
    const auto rest = Ask<UseExpBoostItemResultInfo>("useexpboostitem", UseItemRequestInfo{tea, true});
    // The rest of the tea adds 120 minutes to the end already reached, rather than counting from
    // now.
    EXPECT_EQ(rest.NewEndTime, one.NewEndTime.AddMinutes(2 * 60));
    EXPECT_EQ(Try("useexpboostitem", UseItemRequestInfo{tea, true}), NotEnoughItemCount);
    EXPECT_EQ(CountItems(Stored(), strongTea), 1);
}

} // namespace
} // namespace inn::server
