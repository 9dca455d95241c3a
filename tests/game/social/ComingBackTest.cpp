// Calendars, the notice board and its coupon.
#include "data/texts/ConstString.h"
#include "foundation/time/TimeManager.h"
#include "social/attendance/AttendCalendars.h"
#include "social/attendance/AttendCheckCalanderItem.h"
#include "social/attendance/AttendCheckSyncronizer.h"
#include "social/mail/MailBox.h"
#include "social/notice/UiWinNotice.h"
#include "social/notice/WinCouponCodeEnter.h"
#include "tests/game/social/SocialFixture.h"

#include <algorithm>

namespace inn {
namespace {

class ComingBack : public SocialFixture {
protected:
    static int Mails(std::string_view typeBegin) {
        return static_cast<int>(
            std::ranges::count_if(Player().MailBox->MailList, [&](const MailInfoViewOnly& mail) {
                return mail.MailType.Value().starts_with(typeBegin);
            }));
    }
    // Stamps and days of the calendar on top, which is closed.
    template <class Calendar> std::pair<int, int> Read(const char* picture = nullptr) {
        Settle();
        if (picture) {
            Advance(1);
            Screenshot(picture);
        }
        const auto& cells = Top<Calendar>().Cells();
        const auto stamps =
            std::ranges::count_if(cells, [](const auto& cell) { return cell->Stamp->IsRunning(); });
        const std::pair<int, int> read(stamps, cells.size());
        Confirm();
        return read;
    }
};

TEST_F(ComingBack, IsStampedOnceADayAndPaidByMail) {
    Seed([](server::Account& account) {
        const UTCDateTime today = UTCDateTime::Now().MakeYMD();
        account.Info.EventInfo.Edit().AttendCheckEventInfo =
            EventTimeInfo{.EventBeginTime = today, .EventEndTime = today.AddDays(7)};
        account.Attendance = {.LastReceivedIndex = 24, .LastCheckDate = today.AddDays(-40)};
    });
    EnterInn();
    EXPECT_EQ(Read<UiWinAttendCheckCalendar>("calendar"), std::pair(25, 25));
    EXPECT_EQ(Read<UiWinEventAttendCalendar>("calendar-event"), std::pair(1, 7));
    EXPECT_EQ(Read<UiWinComebackAttendCalendar>("calendar-comeback"), std::pair(1, 15));
    LogInAgain();
    EXPECT_FALSE(TopWindow());
    EXPECT_EQ(Mails("MailType_AttendReward"), 1);

    PassHours(24);
    Advance(0.3);
    Settle();
    EXPECT_FALSE(TopWindow());
    TapAndSettle("MailButton");
    EXPECT_EQ(Mails("MailType_AttendReward"), 2) << "a day that begins during play pays at the mailbox";
    TapAndSettle("CloseButton");
    AttendCheckSyncronizer& attendance = *Player().AccountData.AttendCheckSyncronizer;
    attendance.OpenCalendars();
    EXPECT_EQ(Read<UiWinAttendCheckCalendar>(), std::pair(1, 25)) << "the cycle begins again";
    EXPECT_EQ(Read<UiWinEventAttendCalendar>(), std::pair(2, 7));
    EXPECT_EQ(Read<UiWinComebackAttendCalendar>(), std::pair(2, 15));

    // A server's counts beyond the cells.
    const UTCDateTime now = TimeManager::Now();
    Player().AccountData.SetEventInfo(EventInfo{
        .AttendCheckEventInfo = EventTimeInfo{.EventBeginTime = now, .EventEndTime = now.AddDays(40)}});
    attendance.CurrentAttendInfo.Edit().Event_LastReceivedIndex =
        attendance.CurrentAttendInfo.Edit().Comeback_LastReceivedIndex = 20;
    attendance.ShowCalanederPopup();
    Read<UiWinAttendCheckCalendar>();
    EXPECT_EQ(Read<UiWinEventAttendCalendar>(), std::pair(15, 15));
    EXPECT_EQ(Read<UiWinComebackAttendCalendar>(), std::pair(15, 15));

    const Record<AttendInfo> answered = std::exchange(attendance.CurrentAttendInfo, {});
    attendance.OpenCalendars();
    EXPECT_FALSE(TopWindow()) << "before the first answer";
    attendance.CurrentAttendInfo = answered;
}

TEST_F(ComingBack, TheMailboxTellsOfADayThatBeganDuringPlay) {
    Seed([](server::Account& account) {
        account.Attendance = {.LastReceivedIndex = 1, .LastCheckDate = UTCDateTime::Now().AddDays(-1)};
    });
    Clock().Advance(100); // or else the mails would be asked for at midnight anyway
    EnterInn();
    Confirm();
    PassHours(8 * 24); // nobody is there, and the mails expire
    Advance(0.3);
    Settle();
    EXPECT_TRUE(Player().MailBox->MailList.IsEmpty());
    EXPECT_TRUE(Find("NewMailNotiIcon").IsActive());
    TapAndSettle("MailButton");
    EXPECT_EQ(Mails("MailType_AttendReward"), 1);
    EXPECT_EQ(Stored().Attendance.LastReceivedIndex, 3) << "days left out lose nothing";
    TapAndSettle("ReceiveAll");
    TapAndSettle("ConfirmButton");
    TapAndSettle("CloseButton");
    PassHours((TimeManager::GetMidnightOfToday() - TimeManager::Now()).TotalHours() - 0.01);
    EXPECT_FALSE(Find("NewMailNotiIcon").IsSelfActive());
    PassHours(0.01);
    Advance(0.3);
    Settle();
    EXPECT_TRUE(Find("NewMailNotiIcon").IsActive());
}

TEST_F(ComingBack, TheBoardNamesACouponThatWorksOnce) {
    Seed([](server::Account& account) { account.Info.HeroMaxLevelCount = 3; });
    EnterInn();
    TapAndSettle("EventNoticeButton");
    Screenshot("notice");
    const std::string code = "WARMHEARTH";
    EXPECT_NE(TextOf("PictureTitleLabel").find(code), std::string::npos);
    Top<UiWinNotice>().NoticeList->GetItem(1)->Owner().SetName("SecondNotice");
    TapAndSettle("SecondNotice");
    Screenshot("notice-event");
    EXPECT_EQ(
        std::ranges::count_if(FindAll("RewardList/CompleteMark"),
                              [](const auto& mark) { return mark->template Get<Sprite>()->IsRunning(); }),
        1);
    TapAndSettle("SkipToday");
    EXPECT_FALSE(TopWindow());
    TapAndSettle("EventNoticeButton");
    EXPECT_TRUE(Top<UiWinNotice>().Check->IsActive());
    TapAndSettle("CloseButton");

    for (const auto& [typed, answer] : {std::pair(code, ConstString.UI_CouponReceivedInMailBox),
                                        {"", ConstString.UI_WinCouponCodeEnter_InvalidCode},
                                        {code, ConstString.UI_AlreadyReceivedCoupon}}) {
        if (!TopWindow())
            WinCouponCodeEnter::Create();
        Settle();
        Write("CodeInput", typed);
        Screenshot("coupon");
        TapAndSettle("ConfirmButton");
        EXPECT_EQ(Confirm(), answer);
    }
    EXPECT_EQ(Mails("MailType_Coupon"), 2);
    TapAndSettle("CancelButton");

    Player().AccountData.SetEventInfo(EventInfo{});
    TapAndSettle("EventNoticeButton");
    EXPECT_EQ(Message(), ConstString.UI_NoNotice);
}

} // namespace
} // namespace inn
