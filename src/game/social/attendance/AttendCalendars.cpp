/*
 * Builds the three attendance calendars from the account's record of received days. Each Create
 * works out a Page, with the days to list, how many carry a stamp already and which cell gets one
 * on opening, and Open makes the window from it. OnOpenEvent then brings down the newest stamp,
 * and OnClickedClose hides the window and runs the callback. The record is only read here, so it
 * must be up to date before a calendar is created.
 */
#include "social/attendance/AttendCalendars.h"

#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/constants/SharedConstants.h"
#include "data/formulas/Events.h"
#include "data/rewards/AttendSpecManager.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "social/attendance/AttendCheckCalanderItem.h"
#include "social/attendance/AttendCheckSyncronizer.h"
#include "ui/windows/ExternalInputController.h"

#include <algorithm>

namespace inn {

BINDABLE(AttendCalendar, UiWindow, Days, OnClickedClose);
BINDABLE(UiWinAttendCheckCalendar, AttendCalendar);
BINDABLE(UiWinEventAttendCalendar, AttendCalendar, TitleLabel);
BINDABLE(UiWinComebackAttendCalendar, AttendCalendar);

namespace {

using namespace SharedConstants;

const AttendInfo& Attendance() { return *Player().AccountData.AttendCheckSyncronizer->CurrentAttendInfo; }

// Takes the getter as a pointer to member, so that one loop serves all three tables. Days count
// from 1, and a count of 0 or less gives an empty page.
std::vector<const AttendSpec*> DaysOf(const AttendSpec& (AttendSpecManager::*get)(int) const, int count) {
    std::vector<const AttendSpec*> days;
    for (int day = 1; day <= count; ++day)
        days.push_back(&(*Specs().AttendSpecManager.*get)(day));
    return days;
}

// -1 before the first day.
int CellOfNewest(int received, int period) { return received > 0 ? (received - 1) % period : -1; }

} // namespace

// The body is visible in this file alone, so a calendar defined elsewhere could not use it.
template <class T> Ref<T> AttendCalendar::Open(std::string_view path, const Page& page, Callback callback) {
    const Ref<T> window = Push<T>(path);
    for (const AttendSpec* const day : page.Days) {
        const auto cell = Instantiate<AttendCheckCalanderItem>("UI2/Window/AttendCheck/Day", window->Days);
        cell->UpdateFrom(*day);
        // The number of cells so far is the index of this one, so it must be read before the
        // push_back. With Stamped at 3, cells 0, 1 and 2 are stamped, without the animation.
        if (std::ssize(window->cells) < page.Stamped)
            cell->CheckItem(false);
        window->cells.push_back(cell);
    }
    // OnOpenEvent reads both of these, so they are set before Show.
    window->newest = page.Newest;
    window->callback = std::move(callback);
    window->Show();
    return window;
}

void AttendCalendar::OnOpenEvent(bool isByRefresh) {
    if (callback) // or the back key would close it without
        ExternalInputController::Instance->SetEscapeKeyEvent(*this,
                                                             Bind(this, &AttendCalendar::OnClickedClose));
    // A refresh does not play the stamp again. The bounds leave out -1, which means no animation,
    // and a newest day that lies beyond a short page.
    if (!isByRefresh && newest >= 0 && newest < std::ssize(cells))
        cells[newest]->CheckItem(true);
}

void AttendCalendar::OnClickedClose() {
    Hide();
    // Empties the member before the call, so a second close cannot run the callback again. It may
    // be empty from the start.
    if (const Callback next = std::exchange(callback, {}))
        next();
}

Ref<UiWinAttendCheckCalendar> UiWinAttendCheckCalendar::Create(bool withAnimation, Callback callback) {
    constexpr int period = AttendCheckRewardTablePeriodDays;
    // The page starts over after each period: with 25 days, the 25th receipt falls on cell 24 and
    // the 26th on (26 - 1) % 25 = cell 0.
    const int newest = CellOfNewest(Attendance().LastReceivedIndex, period);
    // With animation the newest cell is left blank for the stamp to come down on. After 28
    // receipts newest is 2: cells 0 and 1 are stamped and 2 is animated, or all three are stamped
    // at once without animation. Before the first receipt newest is -1 and no cell is stamped
    // either way.
    const Page page{DaysOf(&AttendSpecManager::Get, period), withAnimation ? newest : newest + 1,
                    withAnimation ? newest : -1};
    return Open<UiWinAttendCheckCalendar>("UI2/Window/AttendCheck/WinAttendCalendar", page,
                                          std::move(callback));
}

Ref<UiWinEventAttendCalendar> UiWinEventAttendCalendar::Create(bool withAnimation, Callback callback) {
    constexpr int period = EventAttendCheckRewardTablePeriodDays;
    const AccountData& account = Player().AccountData;
    // Requires an attendance event in the account's event info, since its times are read next.
    const auto event = account.EventInfo()->TargetEventInfo(LimitedEventType::AttendCheck);
    // The cap keeps EventGet from being asked for a day past the table's period, however long the
    // event lasts.
    const int days = std::min((event->EventEndTime - event->EventBeginTime).Days(), period);
    const int received = Attendance().Event_LastReceivedIndex;
    const Page page{DaysOf(&AttendSpecManager::EventGet, days), received,
                    withAnimation ? CellOfNewest(received, period) : -1};
    const auto window = Open<UiWinEventAttendCalendar>("UI2/Window/AttendCheck/WinEventAttendCalendar", page,
                                                       std::move(callback));
    // Without a name for the event in the account's language, the title keeps the text the window
    // came with.
    if (const Text name = CommonCalculator::GetEventName(account.EventInfo(), LimitedEventType::AttendCheck,
                                                         account.AccountLang());
        !name.IsEmpty())
        window->TitleLabel->Text = name;
    return window;
}

Ref<UiWinComebackAttendCalendar> UiWinComebackAttendCalendar::Create(bool withAnimation) {
    const int received = Attendance().Comeback_LastReceivedIndex;
    const Page page{DaysOf(&AttendSpecManager::ComebackGet, ComebackAttendCheckRewardTablePeriodDays),
                    received, withAnimation ? CellOfNewest(received, AttendCheckRewardTablePeriodDays) : -1};
    // There is no callback here, so OnOpenEvent leaves the back key to its usual handling.
    return Open<UiWinComebackAttendCalendar>("UI2/Window/AttendCheck/WinComebackAttendCalendar", page, {});
}

} // namespace inn
