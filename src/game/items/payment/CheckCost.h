// A price, and whether the player can pay it. The label is red where not.
#pragma once

#include "engine/ui/Label.h"
#include "items/payment/ConditionBase.h"
#include "wire/types/Shops.h"

#include <string>
#include <string_view>

namespace inn {

class CheckCost : public ConditionBase {
public:
    OptionalRef<Label> CostValue;
    inn::CostType CostType = inn::CostType::Gold;
    int Amount = 0;

    // In the format, {0} is the amount and {1} the currency's name.
    void SetAmount(int necessaryAmount, std::string_view textFormat = {});
    std::string CostTypeString() const; // empty for all but gold and gems

    bool CanPass() override;
    void AfterFailure() override;
};

} // namespace inn
