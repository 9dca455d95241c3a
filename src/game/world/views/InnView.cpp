#include "world/views/InnView.h"

#include "engine/core/Bindable.h"
#include "shell/menu/MenuPanel.h"

namespace inn {

BINDABLE(InnView, WorldView);

void InnView::TurnOnView() {
    CameraObject().SetActive(true);
    WorldView::TurnOnView();
}

void InnView::TurnOffView() {
    CameraObject().SetActive(false);
    WorldView::TurnOffView();
}

void InnView::TurnOnUI() { MenuPanel::Instance->SetShowInnMenu(true); }
void InnView::TurnOffUI() { MenuPanel::Instance->SetShowInnMenu(false); }

void InnView::TurnOffAndBlur() {
    isBlurred = true;
    if (!isBlurBlocked)
        WorldView::TurnOffAndBlur();
}

void InnView::TurnOnAndDisableBlur() {
    isBlurred = false;
    if (!isBlurBlocked)
        WorldView::TurnOnAndDisableBlur();
}

void InnView::BlockTurnOffAndBlurRequest() {
    WorldView::TurnOnAndDisableBlur();
    isBlurBlocked = true;
}

void InnView::ReleaseTurnOffAndBlurBlock() {
    isBlurBlocked = false;
    if (isBlurred)
        WorldView::TurnOffAndBlur();
}

} // namespace inn
