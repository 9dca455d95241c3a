/*
 * Keeps a local copy of the player's mails and talks to the server about them. The whole list is
 * fetched at a fixed interval and whenever UpdateNow is called; in between, RunAction and the two
 * methods for text mails amend the copy.
 */
#include "social/mail/MailBox.h"

#include "app/GlobalObjectHolder.h"
#include "constants/Numbers.h"
#include "foundation/time/TimeManager.h"
#include "foundation/timers/RealTimeEventManager.h"
#include "net/NetworkAPI.h"
#include "shell/menu/MenuPanel.h"

namespace inn {

MailBox::MailBox(NetworkAPI& network) : network(network) {
    // The first fetch by timer comes one full period after construction, so whoever needs the
    // mails earlier has to call UpdateNow.
    const TimeSpan period(0, 0, ClientConstants::MailBoxUpdateIntervalMinutes, 0);
    if (const Ref<RealTimeEventManager> timers = SceneObjects().RealTimeEventManager)
        timers->RegisterPermanentEvent(TimeManager::Now() + period, period,
                                       Bind(this, [this] { UpdateNow(); }));
}

void MailBox::UpdateNow(CallbackDelegate<> onComplete) {
    network.MailBox.GetAll(
        Bind(this, [this, onComplete = std::move(onComplete)](const List<MailInfoViewOnly>& mails) {
            // Replaced before the callback runs, so that the callback already finds the new mails
            // in MailList.
            MailList = mails;
            if (onComplete)
                onComplete();
            if (MenuPanel::Instance)
                MenuPanel::Instance->InnMenuController->UpdateNewMailIcon();
        }));
}

void MailBox::RunAction(const List<std::int64_t>& mailIdList,
                        CallbackDelegate<List<MailActionResult>> onComplete) {
    network.MailBox.RunAction(
        mailIdList,
        Bind(this, [this, onComplete = std::move(onComplete)](const List<MailActionResult>& results) {
            // Runs before the mails are erased, so the callback can still look up in MailList the
            // mail that a result belongs to.
            if (onComplete)
                onComplete(results);
            // Mails that were carried out leave the copy without a new fetch. Text mails stay, as
            // they can be read again and locked.
            for (const MailActionResult& result : results)
                if (result.ActionType != MailActionTypes::TextMail)
                    std::erase_if(MailList.Edit(),
                                  [&](const auto& mail) { return mail.ID == result.MailID; });
        }));
}

// Changes the copy alone and sends nothing. An unknown ID has no effect.
void MailBox::OpenTextMail(std::int64_t mailID) {
    for (MailInfoViewOnly& mail : MailList)
        if (mail.ID == mailID)
            mail.TextMailRead = true;
}

// Like OpenTextMail, this only brings the local copy up to date.
void MailBox::ChangeLockStatusOfTextMail(std::int64_t mailID, bool isLocked) {
    for (MailInfoViewOnly& mail : MailList)
        if (mail.ID == mailID)
            mail.IsLocked = isLocked;
}

} // namespace inn
