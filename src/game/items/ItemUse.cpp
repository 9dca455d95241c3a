#include "items/ItemUse.h"

#include "app/GameInstance.h"
#include "app/account/PlayerData.h"
#include "data/items/ItemInstance.h"
#include "data/texts/ConstString.h"
#include "foundation/text/Format.h"
#include "items/ItemInventoryData.h"
#include "items/ItemTexts.h"
#include "net/NetworkAPI.h"
#include "shell/topbar/MainTopPanel.h"
#include "ui/dialogs/UiWinSimpleConfirm.h"
#include "ui/dialogs/UiWinSimpleNotification.h"

namespace inn {

namespace {

struct Use {
    ItemPtr Stack;
    bool IsOfAll;
    std::function<void(bool isUsedUp)> OnUsed;

    void Remove(bool wasAll) const {
        Player().InventoryData->RemoveMiscItem(Stack->BaseItemIndex, wasAll ? Stack->StackCount() : 1);
    }
    void Consume(bool wasAll) const {
        const bool isUsedUp = wasAll || Stack->StackCount() == 1;
        Remove(wasAll);
        OnUsed(isUsedUp);
    }
};

void Tell(std::string_view message) { UiWinSimpleNotification::CreateA1(message); }

template <class Answer, class Request, class Apply>
void AskAndSend(const Use& use, std::string_view question,
                Operation<Answer(Request)> services::Inventory::* operation, Apply apply) {
    UiWinSimpleConfirm::CreateB1(question, [=] {
        (Game().Network().Inventory.*
         operation)({.UsingItemIndex = use.Stack->BaseItemIndex, .UseAll = use.IsOfAll}, apply);
    });
}

std::string QuestionAbout(const Use& use) {
    return Format(ConstString.UI_UseItemConfirm, ItemTexts::Name(*use.Stack));
}

// One of the account's two boosts, and what is said about it.
struct Boost {
    int AccountShopping::* Percent;
    UTCDateTime AccountShopping::* End;
    bool IsWorking;
    Text Different, Question, Result;
};

// One that runs is prolonged by its like only.
template <class Answer, class Request>
void UseBoost(const Use& use, const Boost& boost, Operation<Answer(Request)> services::Inventory::* operation,
              int Answer::* newPercent) {
    if (boost.IsWorking && Player().AccountData.*boost.Percent != use.Stack->BaseSpec().UseValue1)
        return Tell(boost.Different);
    AskAndSend(use, boost.Question, operation, [=](const Answer& answer) {
        Player().AccountData.*boost.Percent = answer.*newPercent;
        Player().AccountData.*boost.End = answer.NewEndTime;
        use.Consume(answer.UseAll);
        const UTCDateTime end = answer.NewEndTime;
        Tell(Format(boost.Result, answer.*newPercent,
                    end.ToString(ConstString.DatePattern) + " " + end.ToShortTimeString()));
    });
}

void UseExpBoost(const Use& use) {
    const Boost boost{&AccountShopping::ExpBoostValue,
                      &AccountShopping::ExpBoostEndTime,
                      Player().AccountData.HasExpBoostItemWorking(),
                      ConstString.UI_UseDifferentExpBoost,
                      ConstString.UI_ExpBoostConfirm,
                      ConstString.UI_ExpBoostResultFormat};
    UseBoost(use, boost, &services::Inventory::UseExpBoostItem, &UseExpBoostItemResultInfo::ExpBoostValue);
}

void UseGoldBoost(const Use& use) {
    const Boost boost{&AccountShopping::GoldBoostValue,
                      &AccountShopping::GoldBoostEndTime,
                      Player().AccountData.HasGoldBoostItemWorking(),
                      ConstString.UI_UseDifferentGoldBoost,
                      ConstString.UI_GoldBoostConfirm,
                      ConstString.UI_GoldBoostResultFormat};
    UseBoost(use, boost, &services::Inventory::UseGoldBoostItem, &UseGoldBoostItemResultInfo::GoldBoostValue);
}

void UseStaminaItem(const Use& use) {
    AskAndSend(use, QuestionAbout(use), &services::Inventory::UseStaminaItem,
               [use](const UseStaminaItemResultInfo& answer) {
                   if (!answer.IsSuccess)
                       return Tell(ConstString.UI_UseItemFailedRetryNotification);
                   use.Consume(answer.UseAll);
                   Player().AccountData.UpdateStamina(answer.CurrentStamina);
                   MainTopPanel::Instance->StaminaCounter->UpdateStamina(false);
                   Tell(Format(ConstString.UI_UseStaminaItemResultNotification, answer.StaminaGained));
               });
}

// Takes over the server's stacks. Returns a line for each kind of which there is more now.
std::string TakeOverStacks(const InventoryRefreshResultInfo& stored) {
    ItemInventoryData& inventory = *Player().InventoryData;
    Map<int, int> gains = Empty;
    for (const auto& [id, stack] : stored.ItemInventory)
        gains[stack.BaseItemIndex] += stack.StackCount;
    for (auto& [kind, count] : gains)
        count -= inventory.GetMiscItemTotalCount(kind);
    inventory.RefreshMiscInventory(stored.InvenSize, stored.ItemInventory);

    std::string lines;
    for (const auto& [kind, count] : gains)
        if (const ItemList stacks = inventory.FindMiscItems(kind); count > 0 && !stacks.empty())
            lines += Format("\n{0} +{1:n0}", ItemTexts::Name(*stacks.front()), count);
    return lines;
}

// The answer does not say what it has brought, so the inventory is asked for.
void UseOtherItem(const Use& use) {
    const auto showGains = [use](const InventoryRefreshResultInfo& stored) {
        const std::string gains = TakeOverStacks(stored);
        use.OnUsed(true); // every stack is a new one
        Tell(Format(ConstString.UI_UseItemResultNotification, ItemTexts::Name(*use.Stack)) + gains);
    };
    AskAndSend(use, QuestionAbout(use), &services::Inventory::UseItem, [=](const UseItemResultInfo& answer) {
        if (!answer.IsSuccess)
            return Tell(ConstString.UI_UseItemFailedRetryNotification);
        use.Remove(answer.UseAll);
        Game().Network().Inventory.RefreshInventory(InventoryType::Miscellaneous, showGains);
    });
}

} // namespace

void UseItem(const ItemPtr& stack, bool useAll, std::function<void(bool)> onUsed) {
    const Use use{stack, useAll, std::move(onUsed)};
    const Text& type = stack->BaseSpec().UseType;
    if (type == "ExpBoost")
        UseExpBoost(use);
    else if (type == "GoldBoost")
        UseGoldBoost(use);
    else if (type == "UseStaminaItem")
        UseStaminaItem(use);
    else if (!type.IsEmpty())
        UseOtherItem(use);
}

} // namespace inn
