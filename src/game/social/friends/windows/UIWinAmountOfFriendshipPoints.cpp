/*
 * Opens the window that tells how many friendship points were sent and how many were earned, each
 * written with group separators and without decimals, so that 12345 reads as 12,345.
 */
#include "social/friends/windows/UIWinAmountOfFriendshipPoints.h"

#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"

namespace inn {

BINDABLE(UIWinAmountOfFriendshipPoints, UiWindow, SendPointLabel, GetPointLabel);

Ref<UIWinAmountOfFriendshipPoints> UIWinAmountOfFriendshipPoints::Create(int sendPoints, int getPoints) {
    const auto window = Push<UIWinAmountOfFriendshipPoints>("UI2/Window/PopUp/WinAmountOfFriendshipPoints");
    window->SendPointLabel->Text = Format("{0:n0}", sendPoints);
    window->GetPointLabel->Text = Format("{0:n0}", getPoints);
    window->Show();
    return window;
}

} // namespace inn
