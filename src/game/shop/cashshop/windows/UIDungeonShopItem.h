// A package for summon points. Where it holds a hero of the player's choice, that is asked first.
#pragma once

#include "shop/cashshop/windows/ProductRow.h"
#include "wire/types/Heroes.h"

#include <string>

namespace inn {

class UIDungeonShopItem : public ProductRow {
public:
    void Init(const CashShopSpec& spec) override;
    void PurchaseButtonClicked() override;
    void OnUpdate() override;

private:
    Routine WaitForSelectionAndProceed(const CashShopSpec* spec, HeroGrade heroGrade);
    void ProceedPurchase(const CashShopSpec& spec, const std::string& selectedHeroname);
};

} // namespace inn
