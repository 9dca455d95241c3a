// The three calendars of attendance, which differ in their days and stamps only. They show the record that
// AttendCheckSyncronizer has; the callback follows the player's closing.
#pragma once

#include "engine/ui/Label.h"
#include "ui/windows/UiWindow.h"

#include <functional>
#include <vector>

namespace inn {

class AttendCheckCalanderItem;
struct AttendSpec;

class AttendCalendar : public UiWindow {
public:
    using Callback = std::function<void()>;

    Ref<Object> Days;
    const std::vector<Ref<AttendCheckCalanderItem>>& Cells() const { return cells; }

    void OnClickedClose();
    void OnOpenEvent(bool isByRefresh) override;

protected:
    struct Page {
        std::vector<const AttendSpec*> Days;
        int Stamped = 0; // from the first day on
        int Newest = -1; // the cell on which a stamp comes down as the window opens
    };
    template <class T> static Ref<T> Open(std::string_view path, const Page& page, Callback callback);

private:
    std::vector<Ref<AttendCheckCalanderItem>> cells;
    int newest = -1;
    Callback callback;
};

// 25 days, again and again.
class UiWinAttendCheckCalendar : public AttendCalendar {
public:
    static Ref<UiWinAttendCheckCalendar> Create(bool withAnimation, Callback callback);
};

// The whole days of the event, 15 at most.
class UiWinEventAttendCalendar : public AttendCalendar {
public:
    static Ref<UiWinEventAttendCalendar> Create(bool withAnimation, Callback callback);
    Ref<Label> TitleLabel;
};

// 15 days for a player who has come back.
class UiWinComebackAttendCalendar : public AttendCalendar {
public:
    static Ref<UiWinComebackAttendCalendar> Create(bool withAnimation);
};

} // namespace inn
