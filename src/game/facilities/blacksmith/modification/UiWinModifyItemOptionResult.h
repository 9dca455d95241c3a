// A modified piece. The options that were drawn anew are blue and marked.
#pragma once

#include "engine/records/List.h"
#include "engine/ui/Label.h"
#include "items/Items.h"
#include "ui/windows/UiWindow.h"

namespace inn {

class StandardIconDefaultHolder;

class UiWinModifyItemOptionResult : public UiWindow {
public:
    static Ref<UiWinModifyItemOptionResult> Create(const ItemPtr& item, const List<bool>& oldOptionFixedInfo);

    Ref<StandardIconDefaultHolder> TargetItem;
    Ref<Label> ItemNameLabel, MainStat;
    std::vector<Ref<Label>> StatNames, StatValues, OptionStatuses; // one of each for an option

private:
    void SetOptions(const ItemInstance& item, const List<bool>& oldOptionFixedInfo);
};

} // namespace inn
