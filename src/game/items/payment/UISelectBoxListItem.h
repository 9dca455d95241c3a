// One of several ways to pay, as a row that can be chosen: UI2/Parts/SelectBoxListItem.
#pragma once

#include "engine/ui/Label.h"
#include "items/Items.h"
#include "wire/types/Shops.h"

namespace inn {

class StandardIconDefaultHolder;

class UISelectBoxListItem : public Component {
public:
    Ref<StandardIconDefaultHolder> IconHolder;
    Ref<Label> TextLabel;
    Ref<Object> SelectedIcon;

    void Init(CostType costType, int cost); // gold, gems or friendship points
    // With the item that takes equipment of this rarity off; for null, by watching an advert.
    void Init(const ItemPtr& targetItem);
    void InitFromString(std::string_view text) { TextLabel->Text = text; }
    void SetSelectedIcon() { SelectedIcon->SetActive(true); }
    void ResetSelectedIcon() { SelectedIcon->SetActive(false); }
};

} // namespace inn
