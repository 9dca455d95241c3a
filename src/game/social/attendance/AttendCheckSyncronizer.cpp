/*
 * Keeps the latest attendance answer and opens the calendars from it. If the reward is already
 * received, Initialize only plans the next check. Otherwise it has the reward mail sent, fetches
 * the mails, syncs once more and shows the popups. Every answer to SyncToServer plans the next one
 * at NextCheckTime, so the checks carry themselves on from day to day.
 */
#include "social/attendance/AttendCheckSyncronizer.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/Unanswered.h"
#include "app/account/LimitedEvents.h"
#include "app/account/PlayerData.h"
#include "foundation/time/TimeManager.h"
#include "foundation/timers/RealTimeEventManager.h"
#include "net/NetworkAPI.h"
#include "quests/tutorial/TutorialManager.h"
#include "shell/start/GameInitializer.h"
#include "social/attendance/AttendCalendars.h"
#include "social/mail/MailBox.h"

namespace inn {

void AttendCheckSyncronizer::Initialize() {
    const auto unanswered = AskingAgain(Bind(this, &AttendCheckSyncronizer::Initialize));
    Game().Network().AttendCheck.UpdateAndGet(Bind(this, [this, unanswered](const AttendInfo& info) {
        unanswered->Steps = {};
        CurrentAttendInfo = info;
        // The other path needs no registration here, because SyncToServer does it with the newer
        // answer.
        if (info.LastAttendRewardReceived)
            return RegisterUpdateEvent();
        TrySendRewardMail(Bind(this, [this] { SyncToServer([this] { ShowCalanederPopup(); }); }));
    }));
}

void AttendCheckSyncronizer::SyncToServer(Done callback) {
    const auto unanswered = AskingAgain(Bind(this, [this, callback] { SyncToServer(callback); }));
    Game().Network().AttendCheck.UpdateAndGet(
        Bind(this, [this, callback, unanswered](const AttendInfo& info) {
            unanswered->Steps = {};
            CurrentAttendInfo = info;
            // Comes after the assignment above, since it reads NextCheckTime from
            // CurrentAttendInfo, and before the callback, which may open windows.
            RegisterUpdateEvent();
            if (callback)
                callback();
        }));
}

void AttendCheckSyncronizer::RegisterUpdateEvent() {
    SceneObjects().RealTimeEventManager->RegisterInstantEvent(
        CurrentAttendInfo->NextCheckTime, Bind(this, [this] {
            SyncToServer([] { Player().MailBox->UpdateNow(); }); // its mark tells of the new day
        }));
}

// The answer at midnight already names the next one, so the time alone does not tell.
bool AttendCheckSyncronizer::IsRewardDue() const {
    // False before the first answer, when nothing is known of the day.
    return CurrentAttendInfo && (CurrentAttendInfo->NextCheckTime <= TimeManager::Now() ||
                                 !CurrentAttendInfo->LastAttendRewardReceived);
}

void AttendCheckSyncronizer::TrySendRewardMail(Done callback) {
    Game().Network().AttendCheck.TrySendRewardMail([callback] {
        const auto fetch = [callback] { Player().MailBox->UpdateNow(callback); };
        // The mails are fetched only once the start-up routine has ended. Before that the fetch,
        // and the callback with it, waits for the routine's end event.
        if (GameInitializer& initializer = *SceneObjects().GameInitializer;
            initializer.IsInitializeRoutineEnd)
            fetch();
        else
            initializer.InitializeRoutineEnd += fetch;
    });
}

void AttendCheckSyncronizer::ShowCalanederPopup() const {
    if (!CurrentAttendInfo || SceneObjects().TutorialManager->IsPlayingTutorial())
        return;
    // Copies the flag now, so an answer that arrives while the first calendars are open does not
    // change what follows. The event, in contrast, is looked up only when its turn comes.
    const Done showComeback = [isOpen = CurrentAttendInfo->Comeback_AttendRewardEnabled] {
        if (isOpen)
            UiWinComebackAttendCalendar::Create(true);
    };
    UiWinAttendCheckCalendar::Create(true, [showComeback] {
        if (IsEventOn(LimitedEventType::AttendCheck))
            UiWinEventAttendCalendar::Create(true, showComeback);
        else
            showComeback();
    });
}

void AttendCheckSyncronizer::OpenCalendars() const {
    if (!CurrentAttendInfo)
        return;
    // The reverse of the popup's order, because the window created last lies on top.
    if (CurrentAttendInfo->Comeback_AttendRewardEnabled)
        UiWinComebackAttendCalendar::Create(false);
    if (IsEventOn(LimitedEventType::AttendCheck))
        UiWinEventAttendCalendar::Create(false, {});
    UiWinAttendCheckCalendar::Create(false, {});
}

} // namespace inn
