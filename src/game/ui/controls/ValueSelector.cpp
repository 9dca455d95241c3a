/*
 * Keeps a count within two bounds and shows on its buttons whether a step either way is possible.
 * Init and Refresh store their values through Set; a click goes through Step to Refresh, so the
 * listener hears of it.
 */
#include "ui/controls/ValueSelector.h"

#include "engine/core/Bindable.h"
#include "ui/controls/ButtonSpriteProcedure.h"

namespace inn {

BINDABLE(ValueSelector, Component, PlusButtonSprite, MinusButtonSprite, OnPlusClicked, OnMinusClicked);

void ValueSelector::Init(int minCount, int maxCount, int currentCount,
                         std::function<void(int)> onCountChanged) {
    Set(minCount, maxCount, currentCount);
    this->onCountChanged = std::move(onCountChanged);
}

void ValueSelector::Refresh(int minCount, int maxCount, int currentCount) {
    Set(minCount, maxCount, currentCount);
    // The listener gets the count after clamping, and is called even if it has not changed.
    if (onCountChanged)
        onCountChanged(this->currentCount);
}

void ValueSelector::Set(int min, int max, int count) {
    minCount = min;
    maxCount = max;
    // With bounds 1 and 10, a count of 0 becomes 1 and 15 becomes 10.
    currentCount = count < min ? min : std::min(count, max);
    ShowButtons(currentCount<max, currentCount> min);
}

void ValueSelector::Step(int by) {
    const int count = currentCount + by;
    // The buttons change only their looks, so a click at a bound still arrives here and is
    // dropped.
    if (count >= minCount && count <= maxCount)
        Refresh(minCount, maxCount, count);
}

void ValueSelector::DisableAllSelector() { ShowButtons(false, false); }

void ValueSelector::ShowButtons(bool canAdd, bool canTake) {
    using Looks = ButtonSpriteProcedure;
    (canAdd ? Looks::SetTopbarBuyButtonSprite : Looks::SetTopbarBuyButtonDisableSprite)(*PlusButtonSprite);
    (canTake ? Looks::SetSubtractionButtonSprite
             : Looks::SetSubtractionButtonDisableSprite)(*MinusButtonSprite);
}

} // namespace inn
