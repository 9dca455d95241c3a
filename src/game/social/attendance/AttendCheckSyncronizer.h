// The client's picture of the player's attendance. As it is made, it has the day's rewards sent and shows the
// calendars, unless that was done today; and it asks again when the next day begins. AccountData owns it.
#pragma once

#include "engine/core/Ref.h"
#include "engine/records/Record.h"
#include "foundation/Names.h"
#include "wire/Social.h"

#include <functional>

namespace inn {

class AttendCheckSyncronizer : public Tracked {
public:
    using Done = std::function<void()>;

    AttendCheckSyncronizer() { Initialize(); }

    Record<AttendInfo> CurrentAttendInfo; // missing until the first answer; no calendar opens before that

    void SyncToServer(Done callback);
    // For a day that has begun while the game was running. The callback follows the fetch of the mails.
    bool IsRewardDue() const;
    void TrySendRewardMail(Done callback);

    // One after the other, each with today's stamp coming down. Not during a tutorial.
    void ShowCalanederPopup() const;
    // All at once, the usual one on top.
    void OpenCalendars() const;

private:
    void Initialize();
    void RegisterUpdateEvent();
};

} // namespace inn
