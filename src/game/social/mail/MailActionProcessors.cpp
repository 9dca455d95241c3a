/*
 * Enters the results of mail actions into the player's account and shows them. Each result is
 * applied and, where it is equipment with a known origin, announced in the chat; then one window
 * is opened for the whole list. Heroes take another way: Apply passes them over, and Present
 * receives them while it shows them. Text mails bring no results here and are simply opened.
 */
#include "social/mail/MailActionProcessors.h"

#include "app/GameInstance.h"
#include "app/account/AccountProcedure.h"
#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/items/ItemInstance.h"
#include "items/ItemInventoryData.h"
#include "quests/QuestStanding.h"
#include "shop/gacha/GachaResultWindows.h"
#include "social/chat/Chat.h"
#include "social/mail/windows/MailResultWindows.h"
#include "social/mail/windows/TextMailWindows.h"

#include <algorithm>
#include <stdexcept>

namespace inn {

namespace {

using Action = MailActionTypes;
using Results = List<MailActionResult>;

void AddMoney(const IssueMoneyResult& money) {
    // A type without a case changes nothing and gives no sign of it, so a new currency has to be
    // added here to reach the account.
    switch (money.MoneyType) {
    case MoneyTypes::Gem: return AccountProcedure::IncreaseGem(money.Count);
    case MoneyTypes::Gold: return AccountProcedure::IncreaseGold(money.Count, true);
    case MoneyTypes::Mileage: return AccountProcedure::IncreaseMileage(money.Count);
    case MoneyTypes::Stamina: return AccountProcedure::IncreaseStamina(money.Count);
    case MoneyTypes::FriendshipPoint: return AccountProcedure::IncreaseFriendshipPoint(money.Count);
    case MoneyTypes::InfiniteCoin: return AccountProcedure::IncreaseInfiniteCoin(money.Count);
    case MoneyTypes::PaidGem: return AccountProcedure::IncreasePaidGem(money.Count);
    default: return;
    }
}

// A hero joins as it is presented.
void Apply(const MailActionResult& result) {
    switch (result.ActionType) {
    case Action::IssueMoney: AddMoney(result.GetResult<IssueMoneyResult>()); break;
    // Both actions carry a list of ItemInfo, so they share a branch. The type asked of GetResult
    // must fit the action, here and in the functions below.
    case Action::IssueEquipmentItemAction:
    case Action::IssueMultipleItemAction: ReceiveItems(result.GetResult<List<ItemInfo>>()); break;
    case Action::IssueMiscItemAction: {
        const auto stack = result.GetResult<IssueMiscItemResult>();
        Player().InventoryData->AddMiscItem(stack.BaseItemIndex, stack.Count);
        break;
    }
    default: break;
    }
}

// In the chat, where the mail says where its equipment is from.
void Announce(const List<MailInfoViewOnly>& mails, const MailActionResult& result) {
    // The origin stands in the mail and not in the result, so the mail is looked up by its ID.
    // Where it isn't in the list, nothing is announced.
    const auto mail = std::ranges::find(mails, result.MailID, &MailInfoViewOnly::ID);
    if (result.ActionType != Action::IssueEquipmentItemAction || mail == mails.end())
        return;
    // Equipment from a mail without this parameter is added silently; with it, there is one notice
    // for each piece.
    if (const Text* const location = mail->Parameters.Find("take_location_type"))
        for (const ItemInfo& piece : result.GetResult<List<ItemInfo>>())
            Game().Chat->GeneralChannel.NoticeTakedItem(*ItemInstance::Unpack(piece), *location);
}

// The pointer leads into the given list and is good only as long as that list is unchanged. It is
// null where no result has the action.
const MailActionResult* First(const Results& results, Action action) {
    const auto found = std::ranges::find(results, action, &MailActionResult::ActionType);
    return found != results.end() ? &*found : nullptr;
}

// A single result passes. A hero beside a gift of gold makes two results with one hero among them,
// and that throws.
void RequireUnmixed(const Results& results, Action action, const char* complaint) {
    if (results.Count() > 1 && std::ranges::count(results, action, &MailActionResult::ActionType) == 1)
        throw std::runtime_error(complaint);
}

void PresentItems(const MailActionResult& result) {
    // Unpacks the items only to show them; Apply has already added them to the inventory.
    ItemList items;
    for (const ItemInfo& item : result.GetResult<List<ItemInfo>>())
        items.push_back(ItemInstance::Unpack(item));
    UiWinPopUpCashShopEquipGachaResult::Present(items);
}

void Present(const Results& results) {
    // The order of these checks decides which window opens. With gold and equipment together only
    // the equipment is shown, though Apply has added the gold too. The window for goods comes last
    // and is given the whole list.
    if (const MailActionResult* const equipment = First(results, Action::IssueEquipmentItemAction))
        return PresentItems(*equipment);
    if (const MailActionResult* const heroes = First(results, Action::IssueHeroAction)) {
        RequireUnmixed(results, Action::IssueHeroAction,
                       "현재 히어로 결과창은 한번에 하나의 결과만 뿌릴 수 있게 만들어짐.");
        // Takes the first hero of the result, so the list inside must not be empty.
        UiWinPopUpCashShopHeroGachaResult::Present({ReceiveHero(heroes->GetResult<List<HeroInfo>>()[0])});
    } else if (const MailActionResult* const consumable = First(results, Action::IssueMiscItemAction)) {
        RequireUnmixed(results, Action::IssueMiscItemAction,
                       "현재 소모성 아이템 결과창은 한번에 하나의 결과만 뿌릴 수 있게 만들어짐.");
        const auto stack = consumable->GetResult<IssueMiscItemResult>();
        // This item is made for the window alone; the stack itself was added by Apply.
        UIWinPopUpGetHeroItemMailBox::Create(
            Specs().ItemGenSpec->GenerateItemFromIndex(stack.BaseItemIndex, stack.Count));
    } else if (const MailActionResult* const items = First(results, Action::IssueMultipleItemAction))
        PresentItems(*items);
    else
        UIWinAmountOfGoodsGainedforMailBox::Create(results);
}

} // namespace

void MailActionRewardProcessor::Process(const List<MailInfoViewOnly>& mailList, const Results& resultList) {
    // The loop ends before anything is presented, so money and items are already in the account
    // when a window opens, or when Present throws. Apply adds without looking for repeats, so the
    // same results must not be processed twice.
    for (const MailActionResult& result : resultList) {
        Apply(result);
        Announce(mailList, result);
    }
    Present(resultList);
}

void MailActionTextMailProcessor::Process(const MailInfoViewOnly& mail) {
    UiWinPopUpReceiveTextMail::Create(mail);
}

} // namespace inn
