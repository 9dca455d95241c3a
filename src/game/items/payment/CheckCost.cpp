#include "items/payment/CheckCost.h"

#include "app/account/AccountProcedure.h"
#include "app/account/Currencies.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"
#include "items/payment/Shortages.h"

namespace inn {

BINDABLE(CheckCost, ConditionBase, CostValue, CostType, Amount);

void CheckCost::SetAmount(int necessaryAmount, std::string_view textFormat) {
    Amount = necessaryAmount;
    if (!CostValue)
        return;
    const std::string amount = Format("{0:#,##0}", Amount);
    CostValue->Text = textFormat.empty() ? amount : Format(textFormat, amount, CostTypeString());
    CostValue->Tint = CanPass() ? Colour{} : Colour{1, 0, 0, 1};
}

std::string CheckCost::CostTypeString() const {
    const auto name = CurrencyOf(CostType).Name;
    return name ? (ConstString.*name).Value() : "";
}

bool CheckCost::CanPass() { return AccountProcedure::CanPay(CostType, Amount); }

void CheckCost::AfterFailure() { TellShortage(CurrencyOf(CostType).Shortage); }

} // namespace inn
