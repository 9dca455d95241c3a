/*
 * Hands a click to OnClickedAction with the TargetStoreId, if an action is set.
 */
#include "shop/PeddlerIndicator.h"

#include "engine/core/Bindable.h"

namespace inn {

BINDABLE(PeddlerIndicator, ButtonIndicator);

void PeddlerIndicator::OnClicked() {
    if (OnClickedAction)
        OnClickedAction(TargetStoreId);
}

} // namespace inn
