/*
 * After each update a subclass names the view to watch, or none, which hides the arrows and leaves
 * the bar alone. For a view, the contents' overhang at either end decides which arrows show, and
 * its motion decides the bar's alpha. Both arrows share one blink, so they pulse together.
 */
#include "ui/lists/ScrollIndicator.h"

#include "engine/core/Bindable.h"
#include "engine/core/Time.h"
#include "ui/lists/AdvenceListContent.h"
#include "ui/lists/UiScrollTextBox.h"

namespace inn {

BINDABLE(ScrollSigns, Component, IconUpOrLeft, IconDownOrRight);
BINDABLE(ScrollIndicator, ScrollSigns, TargetList);
BINDABLE(TextBoxScrollIndicator, ScrollSigns, ScrollTextBox);
BINDABLE(VerticalScrollIndicatorWithScrollView, ScrollSigns, ScrollView);

namespace {

constexpr int faintest = 10; // fiftieths
constexpr int fullest = 50;
constexpr float barAppears = 6; // alpha in a second
constexpr float barGoes = 3;
constexpr float standsStill = 0.01f;

} // namespace

void ScrollSigns::Blink::Step() {
    Fiftieths += Rises ? 1 : -1;
    // Clamps and turns round at a limit: a blink reset to 0 climbs to 50, then swings between 50
    // and 10.
    if (Rises ? Fiftieths >= fullest : Fiftieths <= faintest) {
        Fiftieths = Rises ? fullest : faintest;
        Rises = !Rises;
    }
}

void ScrollSigns::HideArrows() {
    for (const auto& icon : {IconUpOrLeft, IconDownOrRight})
        if (icon)
            icon->Visible = false;
}

void ScrollSigns::OnAfterUpdate() {
    if (const Ref<engine::ScrollView> view = View()) {
        ShowArrows(*view);
        FadeBar(*view);
    } else {
        HideArrows();
    }
}

void ScrollSigns::ShowArrows(const engine::ScrollView& view) {
    const Rect region = view.Panel().ClipRegion();
    const Rect contents = view.ContentBounds();
    const bool isVertical = view.Axis == Axis::Vertical;
    const float before = isVertical ? contents.Max.y - region.Max.y : region.Min.x - contents.Min.x;
    const float after = isVertical ? region.Min.y - contents.Min.y : contents.Max.x - region.Max.x;
    // The sum is the contents' length less the view's. With -40 before and 20 after, the contents
    // are shorter than the view, so the second arrow stays hidden.
    const bool isLonger = before + after > Hidden();
    const bool needed[] = {before > Hidden(), isLonger && after > Hidden()};
    if (needed[0] || needed[1])
        blink.Step();
    else
        blink = {0, true};

    Owner().SetPosition(view.Owner().ToWorld({region.Centre(), 0}));
    const OptionalRef<Sprite> icons[] = {IconUpOrLeft, IconDownOrRight};
    for (const int end : {0, 1}) {
        if (!icons[end])
            continue;
        Sprite& icon = *icons[end];
        icon.Visible = needed[end];
        icon.Alpha = static_cast<float>(blink.Fiftieths) / fullest;
        // A third of the icon's height is kept from the edge: in a region 300 high, an icon of 30
        // stands at 140 or -140 from the centre.
        const float inside = std::trunc(icon.Size.y / 3);
        const Vec2 place = region.Size() * 0.5f - inside;
        const float side = end == 0 ? 1.0f : -1.0f;
        icon.Owner().SetLocalPosition(isVertical ? Vec3(0, place.y * side, 0) : Vec3(-place.x * side, 0, 0));
    }
}

void ScrollSigns::FadeBar(const engine::ScrollView& view) {
    if (!view.ScrollBar)
        return;
    const bool moves = view.IsDragged() || view.IsSpringing() || std::abs(view.Momentum()) > standsStill;
    // Real time counts here: the bar is full after a sixth of a second and gone after a third.
    barAlpha = std::clamp(barAlpha + Time().RealDelta() * (moves ? barAppears : -barGoes), 0.0f, 1.0f);
    view.ScrollBar->Alpha = barAlpha;
}

Ref<engine::ScrollView> ScrollIndicator::View() const {
    // A list without rows is not ready, so an empty one shows no arrows.
    return TargetList->IsReady() ? TargetList->scrollView : nullptr;
}

float ScrollIndicator::Hidden() const { return TargetList->cellHeight / 2; }

Ref<engine::ScrollView> TextBoxScrollIndicator::View() const {
    return ScrollTextBox->IsReady() ? ScrollTextBox->ScrollView : nullptr;
}

} // namespace inn
