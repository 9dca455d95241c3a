#include "app/login/windows/UiAccountConnectController.h"

#include "app/account/PlayerData.h"
#include "app/login/PlatformAccountProcedure.h"
#include "app/login/SocialAccountConnectProcedure.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"

namespace inn {

BINDABLE(UiAccountConnectController, Component, SocialButtonLabel, SocialButtonSprite,
         OnSocialAccountConnectButtonClicked);

void UiAccountConnectController::Init() {
    const bool isGuest = Player().AccountData.PrivateID.Value().find("local") != std::string::npos;
    const bool isConnected = PlatformAccountProcedure::Platform() != PlatformTypes::DEV && !isGuest;
    SocialButtonSprite->Name = "ui_btn_login_google_normal";
    SocialButtonLabel->Text = SocialAccountConnectProcedure::ServiceName();
    if (isConnected)
        SocialButtonLabel->Text += Format(" [{0}]", ConstString.UI_AccountConnected);
}

void UiAccountConnectController::OnSocialAccountConnectButtonClicked() {
    SocialAccountConnectProcedure::OnSocialAccountConnectButtonClicked();
}

} // namespace inn
