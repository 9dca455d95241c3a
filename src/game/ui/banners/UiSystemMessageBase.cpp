#include "ui/banners/UiSystemMessageBase.h"

#include "engine/animation/Tween.h"
#include "engine/core/Bindable.h"
#include "engine/ui/Label.h"
#include "ui/windows/MainUiConnector.h"

#include <algorithm>

namespace inn {

BINDABLE(UiSystemMessageBase, Component, MessageType, ShowingDurationSec);

static constexpr float animationTime = 0.15f;

void UiSystemMessageBase::Grow(Object& object) {
    object.SetLocalScale({0.3f, 0.3f, 1});
    ScaleTo(object, {1, 1, 1}, animationTime).RealTime();
}

void UiSystemMessageBase::ShowBoardOrLine(Object& board, Object& line) {
    const bool isWindowOpen = MainUiConnector::Instance->WindowStack->Count() > 0;
    board.SetActive(!isWindowOpen);
    line.SetActive(isWindowOpen);
    if (!isWindowOpen)
        return;
    std::string text;
    for (const Ref<Label>& label : board.GetAllInChildren<Label>(Search::All))
        text += (text.empty() ? "" : "  ") + label->Text;
    std::ranges::replace(text, '\n', ' ');
    line.GetInChildren<Label>()->Text = text;
}

void UiSystemMessageBase::Hide() {
    ScaleTo(Owner(), {0, 0, 0}, animationTime).RealTime().Then(Bind(this, &UiSystemMessageBase::OnHidden));
}

void UiSystemMessageBase::OnHidden() {
    if (HideEventHandler)
        HideEventHandler();
    Owner().Destroy();
}

} // namespace inn
