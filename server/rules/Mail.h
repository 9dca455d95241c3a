// The players' mailboxes. Whatever a feature pays by mail goes through SendMail, one thing in each:
//
//     SendMail(player, SharedConstants::MailType_ChapterClearGem, Enclosure::Money(MoneyTypes::Gem, 50));
//
// The type names a row of content/tables/MailTemplate.json. Only money may travel in a "GiftMailBox": the
// client collects all of those at once, and shows heroes and items one by one.
#pragma once

#include "server/game/World.h"

#include <string_view>

namespace inn::server {

// What a mail holds. Nothing of it is the player's, or even drawn, until it is collected.
struct Enclosure {
    static Enclosure Money(MoneyTypes type, int amount);
    static Enclosure Items(int index, int count = 1); // refuses an unknown kind
    static Enclosure Hero(const Text& uniqueName);

    MailActionTypes Action = MailActionTypes::Invalid;
    int Count = 1;
    MoneyTypes MoneyType = MoneyTypes::Invalid;
    int ItemIndex = 0;
    Text ChampionName{}; // engraved on a rune, which is then of the best quality
    Text HeroName{};
    std::int64_t AskerID = 0; // of a friend request
};

struct Mail {
    MailInfoViewOnly View;
    server::Enclosure Enclosure;
};

struct Mailbox {
    static constexpr std::string_view Collection = "mailboxes"; // by user id

    List<Mail> Mails = Empty; // the oldest first
    std::int64_t LastID = 0;
    int RewardedLevel = 0; // of the inn; 0 before the welcome
};

// Without the mails that have expired. A locked letter never does.
Mailbox& MailboxOf(Player& player);

// For a week, and from the inn itself unless a sender is named. None is sent for a count of 0.
void SendMail(Player& receiver, std::string_view mailType, const Enclosure& enclosure,
              const Text& senderName = "");
// A player's own words. Refuses an empty letter, and one that is longer than its window allows. In a mailbox
// full of letters the oldest that is not locked makes room.
void SendLetter(Player& receiver, const Text& senderName, const TextMailSendRequestInfo& letter);

// What handlers give a hero's experience with: reaching its highest level is rewarded by mail.
void GiveHeroExp(Player& player, HeroInfo& hero, std::int64_t exp);

} // namespace inn::server
