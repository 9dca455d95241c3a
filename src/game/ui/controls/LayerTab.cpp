#include "ui/controls/LayerTab.h"

#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "engine/ui/Layout.h"
#include "ui/controls/LayerTabController.h"
#include "ui/controls/QuestNotiIconControl.h"

namespace inn {

BINDABLE(LayerTabNotiIcon, Component, RedDot, GreenDot);
BINDABLE(LayerTab, Component, Contents, TabLabel);

namespace {

constexpr float labelMargin = 10;
constexpr float dotOnSelected = 20; // above the tab's middle
constexpr float dotOnOthers = 12;

} // namespace

void LayerTab::SetEnabled(bool value) {
    isEnabled = value;
    Owner().SetActive(value);
    if (Contents)
        Contents->SetActive(value);
}

void LayerTab::SetSelected(int selectionIndex, const LayerTabConfiguration& config) {
    if (!isEnabled)
        return;
    isSelected = selectionIndex == TabIndex;
    if (Contents)
        Contents->SetActive(isSelected);
    const LayerTabUiConfiguration& looks = isSelected ? config.Selected : config.Unselected;
    Owner().Get<Sprite>()->Name = looks.SpriteName;
    if (looks.FontSize > 0) {
        TabLabel->FontSize = looks.FontSize;
        TabLabel->Tint = looks.TextColor;
        TabLabel->OutlineTint = looks.OutLineColor;
        // By its margins, which hold as well where the tab gets its size later.
        Fill& room = *TabLabel->Owner().Get<Fill>();
        room.Top = labelMargin - looks.LabelPosition.y;
        room.Bottom = labelMargin + looks.LabelPosition.y;
    }
    PlaceDots();
}

void LayerTab::OnClick() {
    if (const Ref<LayerTabController> row = Owner().GetInParents<LayerTabController>())
        row->OnButtonClicked_Tab(*this);
}

void LayerTab::ShowDot(Dot shown, Dot hidden) {
    if (!isEnabled)
        return;
    if (!dots) {
        dots = Instantiate<LayerTabNotiIcon>("UI2/Noti/LayerTabNotiIcon", Owner());
        HideDot(shown);
    }
    HideDot(hidden);
    ((*dots).*shown)->Show();
    PlaceDots();
}

void LayerTab::HideDot(Dot dot) {
    if (dots)
        ((*dots).*dot)->Hide();
}

void LayerTab::PlaceDots() {
    if (!dots)
        return;
    Vec3 place = dots->Owner().LocalPosition();
    place.y = isSelected ? dotOnSelected : dotOnOthers;
    dots->Owner().SetLocalPosition(place);
}

} // namespace inn
