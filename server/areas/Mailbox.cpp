// Listing, collecting and deleting mails, and those that wait for whoever looks into the mailbox.
#include "data/constants/MailTypes.h"
#include "server/game/Routes.h"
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
    constexpr int goldForEachLevel = 200, gems = 10;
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
RawJson Unwrap(Account& account, const Enclosure& enclosure) {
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
        return RawJson::Of(enclosure.ChampionName.IsEmpty() ? grantItems() : GrantChampionsRune(account, enclosure));
    case MailActionTypes::IssueMiscItemAction:
        grantItems();
        return RawJson::Of(IssueMiscItemResult{enclosure.ItemIndex, enclosure.Count});
    case MailActionTypes::IssueHeroAction:
        return RawJson::Of(Grant(account, Reward{.Heroes = {enclosure.HeroName}}).Heroes);
    // TODO(social): a FriendRequest makes friends; a TextMail is marked as read, and stays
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
        mails.erase(mail);
        results.Add(MailActionResult{enclosure.Action, id, Unwrap(player.Account, enclosure)});
    }
    return results;
}

void Delete(Player& player, const List<std::int64_t>& ids) {
    std::erase_if(MailboxOf(player).Mails.Edit(),
                  [&](const Mail& mail) { return !mail.View.IsLocked && ids.Contains(mail.View.ID); });
}

const Routes mailbox{
    {&services::MailBox::GetAll, &GetAll},
    {&services::MailBox::RunAction, &RunAction},
    {&services::MailBox::Delete, &Delete},
};

} // namespace

} // namespace inn::server
