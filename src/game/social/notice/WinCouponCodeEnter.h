// Takes a coupon's code. Its rewards come by mail; after a refusal the window stays for another try.
#pragma once

#include "engine/ui/TextInput.h"
#include "ui/windows/UiWindow.h"

namespace inn {

class WinCouponCodeEnter : public UiWindow {
public:
    static Ref<WinCouponCodeEnter> Create();

    Ref<TextInput> CodeInput;

    void OnClicked_Confirm();
    void OnClicked_Cancle() { Hide(); }
};

} // namespace inn
