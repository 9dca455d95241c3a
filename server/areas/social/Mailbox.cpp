// Listing, collecting, writing and deleting mails, and those that wait for whoever looks into the mailbox.
#include "data/constants/MailTypes.h"
#include "server/game/Routes.h"
#include "server/rules/Friends.h"
#include "server/rules/Mail.h"
#include "server/rules/Rewards.h"

#include <algorithm>

namespace inn::server {

namespace {

using namespace SharedConstants;

void Welcome(Player& player) {
    constexpr int gold = 5000, gems = 100, blade = 1103, potion = 6101, potions = 3;
    SendMail(player, MailType_FirstInstallEventRewardGold, Enclosure::Money(MoneyTypes::Gold, gold));
    SendMail(player, MailType_FirstInstallEventRewardGem, Enclosure::Money(MoneyTypes::Gem, gems));
    SendMail(player, MailType_FirstInstallEventRewardEquip, Enclosure::Items(blade));
    SendMail(player, MailType_FirstInstallEventRewardEquip, Enclosure::Items(potion, potions));
}

void RewardLevel(Player& player, int level) {
    constexpr int goldForEachLevel = 50, gems = 10;
    SendMail(player, MailType_LevelUpRewardGold,
             Enclosure::Money(MoneyTypes::Gold, goldForEachLevel * level));
    SendMail(player, MailType_LevelUpRewardGem, Enclosure::Money(MoneyTypes::Gem, gems));
}

// The client asks at its start and at each new level.
List<MailInfoViewOnly> GetAll(Player& player) {
    Mailbox& box = MailboxOf(player);
    const int level = player.Account.Info.level;
    if (box.RewardedLevel == 0) {
        Welcome(player);
        box.RewardedLevel = level;
    }
    while (box.RewardedLevel < level)
        RewardLevel(player, ++box.RewardedLevel);

    List<MailInfoViewOnly> views = Empty;
    for (const Mail& mail : box.Mails)
        views.Add(mail.View);
    return views;
}

List<ItemInfo> GrantChampionsRune(Account& account, const Enclosure& enclosure) {
    ItemInfo rune = NewItem(enclosure.ItemIndex);
    rune.InnerGrade = ItemInnerGrade::Grade6;
    rune.SuperGrandSlammerName = enclosure.ChampionName;
    return {Grant(account, rune)};
}

// Grants what is in it, and says so in the record that belongs to its action.
RawJson Unwrap(Player& player, const Enclosure& enclosure) {
    Account& account = player.Account;
    const auto grantItems = [&] {
        return Grant(account, Reward{.Items = {{enclosure.ItemIndex, enclosure.Count}}}).Items;
    };
    switch (enclosure.Action) {
    case MailActionTypes::IssueMoney: {
        const auto purse = FromText<CostType>(ToText(enclosure.MoneyType)); // they share their names
        Require(purse.has_value(), ServerFailureType::InvalidMoneyType);
        Grant(account, *purse, enclosure.Count);
        return RawJson::Of(IssueMoneyResult{enclosure.MoneyType, enclosure.Count});
    }
    case MailActionTypes::IssueEquipmentItemAction:
        return RawJson::Of(enclosure.ChampionName.IsEmpty() ? grantItems()
                                                            : GrantChampionsRune(account, enclosure));
    case MailActionTypes::IssueMiscItemAction:
        grantItems();
        return RawJson::Of(IssueMiscItemResult{enclosure.ItemIndex, enclosure.Count});
    case MailActionTypes::IssueHeroAction:
        return RawJson::Of(Grant(account, Reward{.Heroes = {enclosure.HeroName}}).Heroes);
    case MailActionTypes::FriendRequest:
        MakeFriends(player.World, account,
                    Need(player.World.Accounts.FindByUser(enclosure.AskerID),
                         ServerFailureType::FriendServerDocumentKeyNotFound));
        return {};
    case MailActionTypes::TextMail: return {};
    default: Refuse(ServerFailureType::InvalidMailAction);
    }
}

// A mail that is gone, because it was collected or has expired, has no result.
List<MailActionResult> RunAction(Player& player, const List<std::int64_t>& ids) {
    auto& mails = MailboxOf(player).Mails.Edit();
    List<MailActionResult> results = Empty;
    for (const std::int64_t id : ids) {
        const auto mail = std::ranges::find(mails, id, [](const Mail& each) { return each.View.ID; });
        if (mail == mails.end())
            continue;
        const Enclosure enclosure = mail->Enclosure;
        if (enclosure.Action == MailActionTypes::TextMail)
            mail->View.TextMailRead = true; // and it stays
        else
            mails.erase(mail);
        results.Add(MailActionResult{enclosure.Action, id, Unwrap(player, enclosure)});
    }
    return results;
}

void Delete(Player& player, const List<std::int64_t>& ids) {
    std::erase_if(MailboxOf(player).Mails.Edit(),
                  [&](const Mail& mail) { return !mail.View.IsLocked && ids.Contains(mail.View.ID); });
}

void SendTextMail(Player& player, const TextMailSendRequestInfo& letter) {
    Accounts& accounts = player.World.Accounts;
    Require(!letter.ReceiverName.IsEmpty(), ServerFailureType::NonexistentAccount);
    Player receiver{player.World, accounts.Edit(Need(accounts.FindByName(letter.ReceiverName),
                                                     ServerFailureType::NonexistentAccount))};
    SendLetter(receiver, player.Account.Info.name, letter);
}

// A letter that has expired while it was read is answered as unlocked: a refusal would end the game.
MailInfoViewOnly ChangeLockStatus(Player& player, std::int64_t id) {
    for (Mail& mail : MailboxOf(player).Mails)
        if (mail.View.ID == id && mail.Enclosure.Action == MailActionTypes::TextMail) {
            mail.View.IsLocked = !mail.View.IsLocked;
            return mail.View;
        }
    MailInfoViewOnly gone;
    gone.ID = id;
    return gone;
}

const Routes mailbox{
    {&services::MailBox::SendTextMail, &SendTextMail},
    {&services::MailBox::ChangeLockStatus, &ChangeLockStatus},
    {&services::MailBox::GetAll, &GetAll},
    {&services::MailBox::RunAction, &RunAction},
    {&services::MailBox::Delete, &Delete},
};

} // namespace

} // namespace inn::server
