#include "items/panels/ItemSaleController.h"

#include "data/items/ItemInstance.h"

namespace inn {

bool ItemSaleController::Filter(const ItemInstance& item) {
    return item.BaseSpec().QuestType == ItemQuestType::Normal;
}

void ItemSaleController::CancelSale(const Action& onCancel) {
    Clear();
    if (onCancel)
        onCancel();
}

void ItemSaleController::SetCount(const ItemContext& context, int count) {
    if (count == context->SellCount)
        return;
    if (count == 0)
        std::erase(selectedIconList, context);
    else if (context->SellCount == 0)
        selectedIconList.push_back(context);
    SaleGold += std::int64_t{count - context->SellCount} * context->TargetData->SellPrice();
    context->SellCount = count;
    context->SetChosen(false);
}

void ItemSaleController::DropPicks() {
    for (const ItemContext& context : std::exchange(selectedIconList, {}))
        context->SellCount = 0;
    SaleGold = 0;
}

ItemSaleController::Action ItemSaleController::Finish(Action successCallback) {
    return Bind(this, [this, successCallback] {
        if (successCallback)
            successCallback();
        Clear();
    });
}

} // namespace inn
