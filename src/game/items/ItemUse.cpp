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
        Tell(Format(boost.Result, answer.*newPercent, answer.NewEndTime));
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
