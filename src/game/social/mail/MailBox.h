// The player's mails, as the server listed them last. PlayerData owns it. It asks again every five minutes,
// and whenever a feature expects mail:
//
//     Player().MailBox->UpdateNow();
#pragma once

#include "engine/core/Bind.h"
#include "net/Operation.h"
#include "wire/Social.h"

#include <cstdint>

namespace inn {

class NetworkAPI;

class MailBox : public Tracked {
public:
    explicit MailBox(NetworkAPI& network);

    List<MailInfoViewOnly> MailList = Empty; // in the server's order

    void UpdateNow(CallbackDelegate<> onComplete = {});
    // Collects, accepts or opens them. After the callback they leave the list, but for text mails.
    void RunAction(const List<std::int64_t>& mailIdList, CallbackDelegate<List<MailActionResult>> onComplete);

    // Both only follow what a window has told the server.
    void OpenTextMail(std::int64_t mailID);
    void ChangeLockStatusOfTextMail(std::int64_t mailID, bool isLocked);

private:
    NetworkAPI& network;
};

} // namespace inn
