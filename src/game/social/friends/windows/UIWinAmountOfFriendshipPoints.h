// After friendship points were sent: how many went out, and how many that has earned.
#pragma once

#include "engine/ui/Label.h"
#include "ui/windows/UiWindow.h"

namespace inn {

class UIWinAmountOfFriendshipPoints : public UiWindow {
public:
    static Ref<UIWinAmountOfFriendshipPoints> Create(int sendPoints, int getPoints);

    Ref<Label> SendPointLabel, GetPointLabel;
};

} // namespace inn
