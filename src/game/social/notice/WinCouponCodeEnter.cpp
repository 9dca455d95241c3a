/*
 * Asks for a coupon code and sends it to the server as it was typed. Create opens the window with
 * the cursor already in the input. Confirming sends the code with two handlers: one announces the
 * success and updates the mail box, the other matches the type of failure to a text.
 */
#include "social/notice/WinCouponCodeEnter.h"

#include "app/GameInstance.h"
#include "app/Telling.h"
#include "app/account/PlayerData.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "net/NetworkAPI.h"
#include "social/mail/MailBox.h"
#include "ui/dialogs/UiWinSimpleNotification.h"

namespace inn {

BINDABLE(WinCouponCodeEnter, UiWindow, CodeInput, OnClicked_Confirm, OnClicked_Cancle);

Ref<WinCouponCodeEnter> WinCouponCodeEnter::Create() {
    const auto window = Push<WinCouponCodeEnter>("UI2/Window/Coupon/WinCouponCodeEnter");
    window->CodeInput->Placeholder = ConstString.UI_WinCouponCodeEnter_InputGuide;
    window->Show();
    window->CodeInput->Focus();
    return window;
}

void WinCouponCodeEnter::OnClicked_Confirm() {
    using enum ServerFailureType;
    // Hiding this window is left to the notification, which receives it as a callback, while the
    // mail box is updated without waiting for that.
    const auto onRedeemed = [close = Bind(this, &UiWindow::Hide)] {
        UiWinSimpleNotification::CreateA1(ConstString.UI_CouponReceivedInMailBox, close);
        Player().MailBox->UpdateNow();
    };
    Game().Network().Coupon.GetCouponRewardsFromUserInputCode(
        CodeInput->Value, onRedeemed,
        Telling({{InvalidCouponCode, ConstString.UI_WinCouponCodeEnter_InvalidCode},
                 {AlreadyReceivedCouponCode, ConstString.UI_AlreadyReceivedCoupon},
                 {ExpiredCouponCode, ConstString.UI_ExpiredCouponCode},
                 {AlreadyReceivedCouponCodeByOtherPlayer, ConstString.UI_AlreadyReceivedCouponByOtherPlayer},
                 {CouponLevelRequirement, ConstString.UI_CouponLevelRequirementMismatch}}));
}

} // namespace inn
