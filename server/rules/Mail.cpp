/*
 * Fills and tidies the players' mailboxes, which lie in the store by user id. Every mail is made
 * by SendMail, which turns the enclosure into the parameters that the client shows and keeps the
 * enclosure itself beside them. Mailboxes are opened through MailboxOf, and that is when expired
 * mails are dropped. SendLetter puts a player's text into such a mail, and GiveHeroExp sends the
 * reward when a hero reaches its highest level.
 */
#include "server/rules/Mail.h"

#include "data/constants/MailTypes.h"
#include "data/constants/SharedConstants.h"
#include "data/constants/VornhollowConstants.h"
#include "data/heroes/HeroSpecManager.h"
#include "data/items/ItemGenSpecManager.h"
#include "engine/records/Derive.h"
#include "foundation/text/Unicode.h"
#include "server/game/Refuse.h"
#include "server/rules/Rewards.h"

#include <algorithm>

DESCRIBE(inn::server::Enclosure);
DESCRIBE(inn::server::Mail);
DESCRIBE(inn::server::Mailbox);

namespace inn::server {

using namespace SharedConstants;

// What the client's row and its text are made of.
static Map<Text, Text> ParametersOf(const Enclosure& enclosure) {
    Map<Text, Text> parameters = Empty;
    const auto set = [&](std::string_view key, const Text& value) { parameters[std::string(key)] = value; };
    set(MailParameter_Count, std::to_string(enclosure.Count));
    // A mail has one subject, so the first case that fits wins. A text letter has none of the
    // three and carries just the count.
    if (enclosure.Action == MailActionTypes::IssueMoney)
        set(MailType_IssueMoneyParam_MoneyType, ToText(enclosure.MoneyType));
    else if (enclosure.Action == MailActionTypes::IssueHeroAction)
        set(MailType_IssueHero_HeroUniqueName, enclosure.HeroName);
    else if (enclosure.ItemIndex != 0)
        set(MailParameter_BaseItemIndex, std::to_string(enclosure.ItemIndex));
    if (!enclosure.ChampionName.IsEmpty())
        set("userName", enclosure.ChampionName);
    return parameters;
}

Enclosure Enclosure::Money(MoneyTypes type, int amount) {
    return {.Action = MailActionTypes::IssueMoney, .Count = amount, .MoneyType = type};
}

Enclosure Enclosure::Items(int index, int count) {
    // Collecting differs between pieces and stacks, so the action is settled here by the item's
    // kind.
    return {.Action = ItemGenSpecManager::IsEquipment(ItemSpec(index))
                          ? MailActionTypes::IssueEquipmentItemAction
                          : MailActionTypes::IssueMiscItemAction,
            .Count = count,
            .ItemIndex = index};
}

Enclosure Enclosure::Hero(const Text& uniqueName) {
    return {.Action = MailActionTypes::IssueHeroAction, .HeroName = uniqueName};
}

Mailbox& MailboxOf(Player& player) {
    Mailbox& box = player.World.Store.Edit<Mailbox>(player.Account.Info.userId);
    const UTCDateTime now = UTCDateTime::Now();
    // There is no timer for expiry: an old mail stays in the store until its mailbox is next
    // opened.
    std::erase_if(box.Mails.Edit(),
                  [now](const Mail& mail) { return mail.View.ExpireTime <= now && !mail.View.IsLocked; });
    return box;
}

void SendMail(Player& receiver, std::string_view mailType, const Enclosure& enclosure,
              const Text& senderName) {
    // Lets callers pass a computed amount without asking first whether it is 0.
    if (enclosure.Count <= 0)
        return;
    Mailbox& box = MailboxOf(receiver);
    const UTCDateTime now = UTCDateTime::Now();
    // LastID only rises and is stored with the mailbox, so the id of a deleted mail is not given
    // out again.
    box.Mails.Add(Mail{.View = {.ID = ++box.LastID,
                                .SenderName = senderName,
                                .MailType = std::string(mailType),
                                .SendTime = now,
                                .ExpireTime = now.AddMinutes(DefaultMailExpireTimeMinutes),
                                .Parameters = ParametersOf(enclosure)},
                       .Enclosure = enclosure});
}

void SendLetter(Player& receiver, const Text& senderName, const TextMailSendRequestInfo& letter) {
    constexpr int longestTitle = 30, longestMessage = 300, mostLetters = 100;
    Require(!senderName.IsEmpty(), ServerFailureType::EmptyString); // it would pass for the inn's own
    Require(!letter.Title.IsEmpty() && !letter.Message.IsEmpty(), ServerFailureType::EmptyString);
    // Counted in UTF-16 units, so an emoji outside the basic plane takes two of the 30 or 300.
    Require(Utf16Length(letter.Title) <= longestTitle && Utf16Length(letter.Message) <= longestMessage,
            ServerFailureType::Packet_WrongPacket);
    // The enclosure's Count stays at its default of 1; with 0, SendMail would send nothing and the
    // next lines would change another mail.
    SendMail(receiver, "MailType_TextMail", {.Action = MailActionTypes::TextMail}, senderName);
    // The letter just sent is the last in the list, and opening the mailbox again can't drop it,
    // as its expiry lies ahead.
    auto& mails = MailboxOf(receiver).Mails.Edit();
    // Replaces the whole map, so the count that SendMail entered goes too.
    mails.back().View.Parameters = {{"title", letter.Title}, {"message", letter.Message}};

    const auto isUnlockedLetter = [](const Mail& mail) {
        return mail.Enclosure.Action == MailActionTypes::TextMail && !mail.View.IsLocked;
    };
    // The 101st unlocked letter pushes out the first one in the list, which is the oldest. Locked
    // letters and other mails neither count nor leave. As more than 100 match, find_if is sure to
    // find one.
    if (std::ranges::count_if(mails, isUnlockedLetter) > mostLetters)
        mails.erase(std::ranges::find_if(mails, isUnlockedLetter));
}

void GiveHeroExp(Player& player, HeroInfo& hero, std::int64_t exp) {
    const int levelBefore = hero.CurrentLevel;
    // Read before the experience is given, because the call below enters the hero's name in this
    // set. Asked afterwards, no hero would ever count as the first.
    const bool isFirst = !player.Account.Info.MaxLevelHeroSet.Contains(hero.UniqueName);
    GiveHeroExp(player.Account, hero, exp);
    // Pays only for the step onto the highest level. A hero that was there already keeps its level
    // and leaves by the first condition.
    if (hero.CurrentLevel == levelBefore || hero.CurrentLevel < SpecOf(hero).MaxLevel)
        return;
    SendMail(player, isFirst ? MailType_HeroFirstMaxLevelReward : MailType_HeroRepeatedMaxLevelReward,
             Enclosure::Money(MoneyTypes::Gem, isFirst
                                                   ? VornhollowConstants.HeroFirstMaxLevelGemRewardCount
                                                   : VornhollowConstants.HeroRepeatedMaxLevelGemRewardCount));
}

} // namespace inn::server
