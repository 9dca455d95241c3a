#include "engine/records/Describe.h"
#include "tests/server/support/TestClient.h"
#include "tests/support/TempFolder.h"
#include "wire/AccountInfo.h"

namespace inn::server {

using engine::TempFolder;

TEST(LoginRoutes, OpensAnAccountAndFindsItAgain) {
    const TempFolder save;
    std::int64_t user = 0;
    {
        Server server({.Save = save.Path()});
        TestClient ella(server);
        ella.Login("ella");
        const auto account = ella.Ask<AccountInfo>("/account/retrieve");
        EXPECT_LT(account.lastLoginTime - account.AccountCreateTime, TimeSpan::FromSeconds(3));
        EXPECT_FALSE(account.LevelInventory.IsEmpty());
        user = account.userId;

        TestClient bert(server);
        bert.Login("bert");
        EXPECT_NE(bert.UserId(), user);
        EXPECT_NE(bert.Ask<AccountInfo>("/account/retrieve").name, account.name);
        ella.Ask<Text>("/account/changeusername", "\"Ella\"");
    }
    Server server({.Save = save.Path()});
    TestClient ella(server);
    const auto answer = ella.Login("ella");
    EXPECT_EQ(answer.AccountID.Value().find("ella"), std::string::npos) << "The token is a secret.";
    const auto account = ella.Ask<AccountInfo>("/account/retrieve");
    EXPECT_EQ(account.userId, user);
    EXPECT_EQ(account.name, "Ella");
    EXPECT_EQ(account.LoginCount, 2);
}

// Clients read them without asking whether they are there.
TEST(LoginRoutes, GivesEveryListMapAndRecordOfAnAccount) {
    for (const char* const kind : {"veteran", "new"}) {
        Server server({.NewAccount = kind});
        TestClient visitor(server);
        visitor.Login("ella");
        const auto account = visitor.Ask<AccountInfo>("/account/retrieve");
        for (const FieldInfo& field : RecordOf<AccountInfo>().Fields()) {
            if (field.Type->Kind != TypeKind::Text && field.Type->IsMissing)
                EXPECT_FALSE(field.Type->IsMissing(field.In(&account))) << kind << ": " << field.Name;
        }
        EXPECT_EQ(account.GameMachinePlayCnt.Count(), 5);
        EXPECT_EQ(account.GameRoomClearingHouseItemPurchaseCnt.Count(), 8);
        EXPECT_EQ(account.MainQuestInfo->DialogShown.Count(), 5);
    }
}

TEST(LoginRoutes, AnswersWhatTheStartOfTheGameAsks) {
    Server server;
    TestClient visitor(server);
    visitor.Login("ella");
    for (const char* const path : {"/friend/getfriendsystemdata", "/friend/enquiryallfriend",
                                   "/mailbox/getall", "/attendcheck/updateandget", "/honorarena/status",
                                   "/honorarena/getwinnermascot", "/honorarena/getsupergrandslamrune"})
        EXPECT_GE(visitor.Value(path).Type(), JsonValue::Kind::Array) << path; // or an object
    EXPECT_EQ(visitor.Value("/guild/getinfo").Type(), JsonValue::Kind::Null);
}

} // namespace inn::server
