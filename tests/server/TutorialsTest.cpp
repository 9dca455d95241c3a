#include "server/accounts/Account.h"
#include "tests/server/support/TestClient.h"
#include "wire/Quests.h"

namespace inn::server {
namespace {

using enum ServerFailureType;

std::string Named(const std::string& tutorial) { return R"({"TutorialName": ")" + tutorial + "\"}"; }

TEST(TutorialsOnServer, AreFinishedInTheirOrderAndRewardedOnce) {
    Server server({.NewAccount = "new"});
    TestClient client(server);
    client.Login("ella");
    client.Value("/account/retrieve");
    EXPECT_EQ(client.Refused("/tutorial/finishpubtuto", Named("Tutorial4")), Tutorial_InvalidTutorialName);
    EXPECT_EQ(client.Refused("/tutorial/finishpubtuto", Named("Tutorial1")), Tutorial_InvalidTutorialName);

    std::string current = "Tutorial1";
    for (const std::string path : {"finish", "finishportaltuto", "finishscenariodungeontuto"})
        current = client.Ask<IntroTutorialResultInfo>("/tutorial/" + path, Named(current)).NewTutorialName;
    EXPECT_EQ(current, "Tutorial4");
    EXPECT_FALSE(client.Ask<PubTutorialResultInfo>("/tutorial/finishpubtuto", Named(current))
                     .RewardItemList.IsEmpty());
    EXPECT_EQ(client.Refused("/tutorial/finishpubtuto", Named(current)), Tutorial_AlreadyCleared);
}

} // namespace
} // namespace inn::server
