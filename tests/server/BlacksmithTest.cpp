// What the blacksmith refuses, and what its draws keep to; for the veteran and on the game's own tables.
#include "server/accounts/Account.h"
#include "server/rules/Items.h"
#include "tests/server/support/TestClient.h"

#include <set>

namespace inn::server {
namespace {

using enum ServerFailureType;

class VeteransBlacksmith : public testing::Test {
protected:
    Account Stored() { return server.StoredAccount(userId); }
    std::int64_t Piece(int kind) {
        for (const auto& [key, piece] : Stored().Info.EquipItemInventory)
            if (piece.BaseItemIndex == kind)
                return piece.Id;
        return 0;
    }
    std::int64_t Hero(int place) {
        const Account account = Stored();
        return std::next(account.Info.HeroInventory.begin(), place)->second.InstanceID;
    }
    ModifyWorkBeginRequestInfo Work(int kind, List<bool> fixed, int bench = 0, int hero = 0) {
        return {.ItemInstanceID = Piece(kind),
                .OptionFixedStatus = fixed,
                .WorkbenchIndex = bench,
                .WorkersID = {Hero(hero)}};
    }
    template <class T> ServerFailureType Try(const std::string& path, const T& content) {
        return client.Refused("/item/" + path, WriteJson(content));
    }
    template <class Answer, class T> Answer Ask(const std::string& path, const T& content) {
        return client.Ask<Answer>("/item/" + path, WriteJson(content));
    }

    static constexpr int ore = 7101, catalyst = 7301;
    const List<bool> none{false, false, false, false};
    Server server;
    TestClient client{server};
    const std::int64_t userId = (client.Login("ella"), client.Ask<AccountInfo>("/account/retrieve").userId);
};

TEST_F(VeteransBlacksmith, RefusesWhatAnHonestClientNeverAsks) {
    using Reinforcement = ReinforceEquipmentRequestInfo;
    const std::int64_t blade = Piece(1103);
    const std::string before = WriteJson(Stored().Info);

    EXPECT_EQ(Try("craft", std::int64_t{7001}), ItemCraft_NoScroll);
    EXPECT_EQ(Try("craft", std::int64_t{7401} + (std::int64_t{1} << 32)), ItemCraft_NoScroll);
    EXPECT_EQ(Try("craft", std::int64_t{7403}), NotEnoughItemCount);
    EXPECT_EQ(Try("disassemble", DisassembleEquipmentsRequestInfo{{blade, Piece(2104)}}), InvalidMaterial);
    EXPECT_EQ(Try("reclassify", ReclassifyRequestInfo{blade, ore}), InvalidMaterial);
    EXPECT_EQ(Try("reclassify", ReclassifyRequestInfo{blade, 7305}), NotEnoughItemCount);

    const std::pair<Reinforcement, ServerFailureType> reinforcements[] = {
        {{blade, 0, {{ore, 3}}}, ItemReinforce_InvalidLevel},
        {{blade, 100, {{ore, 3}}}, ItemReinforce_InvalidLevel},
        {{blade, 2, {{ore, 3}}}, ItemReinforce_InvalidMaterialCount},
        {{blade, 1, {{ore, 3}, {catalyst, 1}}}, ItemReinforce_InvalidMaterialCount},
        {{blade, 1, Empty}, ItemReinforce_InvalidMaterialCount},
    };
    for (const auto& [request, failure] : reinforcements)
        EXPECT_EQ(Try("reinforce", request), failure) << WriteJson(request);

    const std::pair<ModifyWorkBeginRequestInfo, ServerFailureType> works[] = {
        {Work(1103, none, 1), ItemModify_NotEnoughBenchCount},
        {Work(1103, none, -1), ItemModify_NotEnoughBenchCount},
        {Work(1101, none), NoOption},
        {Work(1103, {true, true, false, false}), ItemOptionFix_InvalidCount},
        {Work(1103, {false, false, true, false}), ItemOptionFix_InvalidStatus},
        {Work(1103, {false}), ItemOptionFix_InvalidStatus},
    };
    for (const auto& [request, failure] : works)
        EXPECT_EQ(Try("modifybegin", request), failure) << WriteJson(request);
    EXPECT_EQ(Try("modifydone", ModifyWorkCompleteRequestInfo{12345, 0}), ItemModify_NoSuchWork);
    EXPECT_EQ(WriteJson(Stored().Info), before);
}

TEST_F(VeteransBlacksmith, LeavesAPieceAtTheBenchAlone) {
    const std::int64_t blade = Piece(1103);
    const auto work = Ask<ModifyWorkInfo>("modifybegin", Work(1103, none));
    EXPECT_EQ(Try("modifybegin", Work(1203, none, 0, 1)), ItemModify_OccupiedWorkbench);
    EXPECT_EQ(Try("reinforce", ReinforceEquipmentRequestInfo{blade, 1, {{ore, 3}}}), InvalidTarget);
    EXPECT_EQ(Try("reclassify", ReclassifyRequestInfo{blade, catalyst}), InvalidTarget);
    EXPECT_EQ(Try("disassemble", DisassembleEquipmentsRequestInfo{{blade}}), TryingToSellModifyingItem);
    EXPECT_NE(Try("modifydone", ModifyWorkCompleteRequestInfo{work.InstanceID, 0}), Default);
    EXPECT_EQ(Stored().Info.BlacksmithWorkInfo.Count(), 1);
}

TEST_F(VeteransBlacksmith, KeepsTheNumberOfOptionsAndRepeatsNone) {
    server.EditAccount(userId, [](Account& account) { Grant(account, NewItem(7107, 100)); });
    for (int round = 0; round < 12; ++round) {
        const auto work = Ask<ModifyWorkInfo>("modifybegin", Work(1404, {false, false, true, false}));
        const auto done = Ask<ModifyWorkCompletePermitInfo>(
            "modifydone", ModifyWorkCompleteRequestInfo{work.InstanceID, 500});
        const List<int>& options = done.Modified->Options;
        // The six rows that modification draws from follow those of new items, in the same order.
        const std::set<int> values{options[0] - 6, options[1] - 6, options[2]};
        EXPECT_EQ(values.size(), 3) << WriteJson(options);
        EXPECT_GT(*values.begin(), 0);
        EXPECT_EQ(options[2], 40);
        EXPECT_EQ(options[3], 0);
        EXPECT_TRUE(done.OldOptionFixedInfo[2] && !done.Modified->OptionFixed[2]);
    }
}

} // namespace
} // namespace inn::server
