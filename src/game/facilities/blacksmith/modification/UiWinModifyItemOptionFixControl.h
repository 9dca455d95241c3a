// The piece that is to be modified, with its options. All but one of them can be fixed, each for more gold.
#pragma once

#include "engine/core/Bind.h"
#include "engine/records/List.h"
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "foundation/Names.h"
#include "items/Items.h"

#include <vector>

namespace inn {

class StandardIconDefaultHolder;

// The places that hold an option, in the order of ItemTexts::Options.
std::vector<int> OptionPlacesOf(const ItemInstance& item);
std::string MainStatLine(const ItemInstance& item);

class UiModifyItemOptionStat : public Component {
public:
    enum class State { Free, Fixed, Blocked };

    Ref<Label> StatName, StatValue, FixButtonLabel;
    Ref<Sprite> FixButtonSprite;
    std::function<void()> OnToggled; // not while it is blocked

    void SetState(State state);
    void OnFixbuttonClicked();

private:
    State state = State::Free;
};

class UiWinModifyItemOptionFixControl : public Component {
public:
    Ref<StandardIconDefaultHolder> TargetItemIcon;
    Ref<Label> ItemNameLabel, MainStat;
    std::vector<Ref<UiModifyItemOptionStat>> Stats;

    ItemPtr Item;
    List<float> ShownValues;  // of its options, until another bench draws them anew
    List<bool> OptionFixInfo; // by place
    Event<> Changed;          // by the player

    void Init(const ItemPtr& item); // with nothing fixed
    int FixedCount() const;

private:
    void Toggle(int place);
    void ShowButtons();
};

} // namespace inn
