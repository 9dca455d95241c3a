// A tab and its page. The row of tabs decides which is chosen and how each then looks.
//
// It stands on the tab's sprite, with its name below:
//
//     {"From": "UI2/Parts/Tab", "Name": "MailTab", "LayerTab": {"Contents": "MailPage"}}
#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "foundation/Names.h"

#include <string>
#include <string_view>

namespace inn {

class QuestNotiIconControl;

struct LayerTabUiConfiguration {
    std::string SpriteName;
    Colour TextColor;
    Colour OutLineColor;
    int FontSize = 0; // 0: the label keeps the looks that the window gives it
    Vec2 LabelPosition{0, 0};
};

struct LayerTabConfiguration {
    LayerTabUiConfiguration Selected;
    LayerTabUiConfiguration Unselected;
};

// The dots on a tab: green for what is new or complete on its page, red for where the main quest
// leads. One at a time.
class LayerTabNotiIcon : public Component {
public:
    Ref<QuestNotiIconControl> RedDot;
    Ref<QuestNotiIconControl> GreenDot;
};

class LayerTab : public Component {
public:
    OptionalRef<Object> Contents;
    Ref<Label> TabLabel;
    int TabIndex = 0; // its place in the row

    bool IsEnabled() const { return isEnabled; }
    bool IsSelected() const { return isSelected; }
    // Shown with its page, or hidden with it.
    void SetEnabled(bool value);
    void SetSelected(int selectionIndex, const LayerTabConfiguration& config);
    void SetTabNameLabel(std::string_view value) { TabLabel->Text = value; }

    // --- Dots. A disabled tab takes none.
    void SetCompleteNoti() { ShowDot(&LayerTabNotiIcon::GreenDot, &LayerTabNotiIcon::RedDot); }
    void ClearCompleteNoti() { HideDot(&LayerTabNotiIcon::GreenDot); }
    void SetMainQuestNoti() { ShowDot(&LayerTabNotiIcon::RedDot, &LayerTabNotiIcon::GreenDot); }
    void ClearMainQuestNoti() { HideDot(&LayerTabNotiIcon::RedDot); }

    void OnClick() override;

private:
    using Dot = Ref<QuestNotiIconControl> LayerTabNotiIcon::*;
    void ShowDot(Dot shown, Dot hidden);
    void HideDot(Dot dot);
    void PlaceDots();

    Ref<LayerTabNotiIcon> dots; // none before the first is needed
    bool isEnabled = false;
    bool isSelected = false;
};

} // namespace inn
