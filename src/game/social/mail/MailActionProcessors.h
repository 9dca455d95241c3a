// What follows the server's answer to MailBox::RunAction.
#pragma once

#include "foundation/Names.h"
#include "wire/Social.h"

namespace inn {

struct MailActionRewardProcessor {
    // Adds it all to the account and shows one kind of it: equipment, a hero, a consumable, several items
    // or else the money. Throws for one hero or one consumable among other results.
    static void Process(const List<MailInfoViewOnly>& mailList, const List<MailActionResult>& resultList);
};

struct MailActionTextMailProcessor {
    static void Process(const MailInfoViewOnly& mail); // opens it to be read
};

} // namespace inn
