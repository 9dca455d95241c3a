// Conditions on what the player has picked, and on room for what an action brings.
#pragma once

#include "items/payment/ConditionBase.h"

#include <string>

namespace inn {

class UiIconSelectedData;

// Fails while an inventory holds more than its size.
class CheckInventorySpace : public ConditionBase {
public:
    bool CheckEquipInventory = false;
    bool CheckMiscInventory = false;

    bool CanPass() override;
    void AfterFailure() override;
};

// --- Not used by the game yet

class CheckIconSelection : public ConditionBase {
public:
    Ref<UiIconSelectedData> TargetSelected;
    int MinSelectionCount = 1;
    std::string CustomFailureMessage;

    void SetCustomFailureMessage(std::string msg) { CustomFailureMessage = std::move(msg); }
    bool CanPass() override;
    void AfterFailure() override;
};

} // namespace inn
