#include "tests/foundation/TestClock.h"
#include "tests/server/support/TestClient.h"
#include "wire/AccountInfo.h"
#include "wire/Social.h"

namespace inn::server {

TEST(KeysRoutes, ACodeFetchesAnAccountOnceWithinTwoDays) {
    TestClock clock;
    Server server;
    TestClient ella(server);
    ella.Login("ella");
    ella.Ask<Text>("/account/changeusername", "\"Ella\"");
    TestClient other(server);
    const auto request = [](std::string_view name, const Text& code) {
        return engine::WriteJson(DataTransferRequestInfo{.UserName = name,
                                                         .Code = code,
                                                         .PlatformType = PlatformTypes::GOOGLE,
                                                         .AccessToken = "local:other"});
    };
    const char* const path = "/datatransfer/transfer";
    EXPECT_EQ(other.Refused(path, request("Ella", "")), ServerFailureType::DataTransfer_NotMatchedCode);
    const Text late = ella.Ask<DataTransferIssuedCodeInfo>("/datatransfer/issuecode").Code;
    clock.Advance(48 * 3600 + 1);
    EXPECT_EQ(other.Refused(path, request("Ella", late)), ServerFailureType::DataTransfer_CodeExpired);

    const Text code = ella.Ask<DataTransferIssuedCodeInfo>("/datatransfer/issuecode").Code;
    EXPECT_EQ(other.Refused(path, request("Ella", late)), ServerFailureType::DataTransfer_NotMatchedCode);
    EXPECT_EQ(other.Refused(path, request("", code)), ServerFailureType::CouchbaseReadFailed);
    other.Ask<Text>(path, request("Ella", code));
    EXPECT_EQ(other.Refused(path, request("Ella", code)), ServerFailureType::DataTransfer_NotMatchedCode);
    EXPECT_EQ(ella.Refused("/account/retrieve"), ServerFailureType::SessionExpired);
    other.Login("other");
    EXPECT_EQ(other.Ask<AccountInfo>("/account/retrieve").name, "Ella");
}

} // namespace inn::server
