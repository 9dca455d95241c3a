// A banner that slides in from the side of the screen, and out again.
#pragma once

#include "ui/banners/UiSystemMessageBase.h"

namespace inn {

class UiSlidingMessage : public UiSystemMessageBase {
public:
    Vec3 hidingPos{0, 0, 0};
    Ref<Object> Board, Line; // one of the two is shown

    void Show() override;
    void Hide() override;
    void OnUpdate() override;
};

} // namespace inn
