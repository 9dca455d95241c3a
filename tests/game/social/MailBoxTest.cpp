#include "social/mail/MailBox.h"

#include "tests/game/app/account/AccountFixture.h"

namespace inn {
namespace {

class MailList : public AccountFixture {};

TEST_F(MailList, ComesEveryFiveMinutesAndLosesWhatWasCollected) {
    MailBox box(network);
    Clock().Advance(301);
    Advance(0.3);
    http.Reply(R"({"ReturnValue":[{"ID":1},{"ID":2},{"ID":3}]})");
    ASSERT_EQ(box.MailList.Count(), 3);

    int listedInCallback = 0;
    box.RunAction({1, 2}, [&](const auto&) { listedInCallback = box.MailList.Count(); });
    http.Reply(
        R"({"ReturnValue":[{"ActionType":1,"MailID":1},{"ActionType":6,"MailID":2},{"ActionType":1,"MailID":9}]})");
    box.OpenTextMail(2);
    box.ChangeLockStatusOfTextMail(3, true);
    EXPECT_EQ(listedInCallback, 3);
    ASSERT_EQ(box.MailList.Count(), 2);
    EXPECT_TRUE(box.MailList[0].TextMailRead && !box.MailList[0].IsLocked);
    EXPECT_TRUE(box.MailList[1].IsLocked && !box.MailList[1].TextMailRead);
}

} // namespace
} // namespace inn
