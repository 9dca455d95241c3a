#include "items/ItemUse.h"

#include "app/GameInstance.h"
#include "app/account/PlayerData.h"
#include "data/items/ItemInstance.h"
#include "data/texts/ConstString.h"
#include "foundation/text/Format.h"
#include "items/ItemInventoryData.h"
#include "items/ItemTexts.h"
#include "net/NetworkAPI.h"
#include "ui/dialogs/UiWinSimpleConfirm.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/topbar/MainTopPanel.h"

namespace inn {

namespace {

struct Use {
    ItemPtr Stack;
    bool IsOfAll;
    std::function<void(bool isUsedUp)> OnUsed;

    void Consume(bool wasAll) const {
        const int held = Stack->StackCount();
        Player().InventoryData->RemoveMiscItem(Stack->BaseItemIndex, wasAll ? held : 1);
        OnUsed(wasAll || held == 1);
    }
};

void Tell(std::string_view message) { UiWinSimpleNotification::CreateA1(message); }

template <class Answer, class Request, class Apply>
void AskAndSend(const Use& use, std::string_view question,
                Operation<Answer(Request)> services::Inventory::* operation, Apply apply) {
    UiWinSimpleConfirm::CreateB1(question, [=] {
        (Game().Network().Inventory.*
         operation)({.UsingItemIndex = use.Stack->BaseItemIndex, .UseAll = use.IsOfAll}, apply,
                    [](ServerFailureType) { return FailoverActions::NONE; });
    });
}

std::string QuestionAbout(const Use& use) {
    return Format(ConstString.UI_UseItemConfirm, ItemTexts::Name(*use.Stack));
}

void UseExpBoost(const Use& use) {
    const AccountData& account = Player().AccountData;
    if (account.HasExpBoostItemWorking() && account.ExpBoostValue != use.Stack->BaseSpec().UseValue1)
        return Tell(ConstString.UI_UseDifferentExpBoost);
    AskAndSend(use, ConstString.UI_ExpBoostConfirm, &services::Inventory::UseExpBoostItem,
               [use](const UseExpBoostItemResultInfo& answer) {
                   Player().AccountData.ExpBoostValue = answer.ExpBoostValue;
                   Player().AccountData.ExpBoostEndTime = answer.NewEndTime;
                   use.Consume(answer.UseAll);
                   Tell(Format(ConstString.UI_ExpBoostResultFormat, answer.ExpBoostValue, answer.NewEndTime));
               });
}

void UseGoldBoost(const Use& use) {
    const AccountData& account = Player().AccountData;
    if (account.HasGoldBoostItemWorking() && account.GoldBoostValue != use.Stack->BaseSpec().UseValue1)
        return Tell(ConstString.UI_UseDifferentGoldBoost);
    AskAndSend(
        use, ConstString.UI_GoldBoostConfirm, &services::Inventory::UseGoldBoostItem,
        [use](const UseGoldBoostItemResultInfo& answer) {
            Player().AccountData.GoldBoostValue = answer.GoldBoostValue;
            Player().AccountData.GoldBoostEndTime = answer.NewEndTime;
            use.Consume(answer.UseAll);
            Tell(Format(ConstString.UI_GoldBoostResultFormat, answer.GoldBoostValue, answer.NewEndTime));
        });
}

void UseStaminaItem(const Use& use) {
    AskAndSend(use, QuestionAbout(use), &services::Inventory::UseStaminaItem,
               [use](const UseStaminaItemResultInfo& answer) {
                   if (!answer.IsSuccess)
                       return Tell(ConstString.UI_UseItemFailedRetryNotification);
                   use.Consume(answer.UseAll);
                   Player().AccountData.UpdateStamina(answer.CurrentStamina);
                   MainTopPanel::Instance().StaminaCounter->UpdateStamina(false);
                   Tell(Format(ConstString.UI_UseStaminaItemResultNotification, answer.StaminaGained));
               });
}

// What it brings is the server's business alone.
void UseOtherItem(const Use& use) {
    AskAndSend(use, QuestionAbout(use), &services::Inventory::UseItem,
               [use](const UseItemResultInfo& answer) {
                   if (!answer.IsSuccess)
                       return Tell(ConstString.UI_UseItemFailedRetryNotification);
                   use.Consume(answer.UseAll);
                   Tell(Format(ConstString.UI_UseItemResultNotification, ItemTexts::Name(*use.Stack)));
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
