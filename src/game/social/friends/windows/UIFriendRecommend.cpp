/*
 * Shows the player's own invitation code and takes in the code of whoever invited the player. A
 * search puts the owner of the typed code into the SearchingFriendInfo row, whose button then asks
 * for confirmation and sends the choice. Init fills the window before it is shown and is also the
 * callback after that choice, so it clears the field and the found player besides reading the
 * account.
 */
#include "social/friends/windows/UIFriendRecommend.h"

#include "app/account/PlayerData.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "foundation/text/Format.h"
#include "social/friends/FriendProcedure.h"
#include "social/friends/windows/FriendRows.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/texts/BBCodeProcedure.h"

namespace inn {

BINDABLE(UIFriendRecommend, UiWindow, SubTitleLabel, MyCodeLabel, AlreadyCodeInputLabel, CodeInputArea,
         TargetCodeInput, SearchingFriendInfo, OnCopyCodeButtonClicked, OnSearchButtonClicked);

Ref<UIFriendRecommend> UIFriendRecommend::Create() {
    const auto window = Push<UIFriendRecommend>("UI2/Window/Friend/WinInviteCode");
    window->Init();
    window->Show();
    return window;
}

void UIFriendRecommend::Init() {
    const AccountData& account = Player().AccountData;
    // Dereferenced without a check, so the friend data must be there before this window is opened.
    const FriendSystemData& friends = *account.FriendSyncronizer.FriendSystemData;
    SubTitleLabel->Text =
        Format(ConstString.UI_FriendsCountInviteMeFormat, friends.InvitationCodeEnteredCount);
    MyCodeLabel->Text = friends.InvitationCode;
    TargetCodeInput->Value.clear();
    SearchingFriendInfo->Owner().SetActive(false);
    AlreadyCodeInputLabel->Text =
        BBCodeProcedure::SetBBCode(BBCodeType::Red, ConstString.UI_AlreadyUsedInviteCode);
    // One flag decides both: once a code has been entered, the notice takes the place of the input
    // area.
    AlreadyCodeInputLabel->Owner().SetActive(account.InviteCodeEntered);
    CodeInputArea->SetActive(!account.InviteCodeEntered);
}

void UIFriendRecommend::OnCopyCodeButtonClicked() {
    Engine::Current().Platform().Device->SetClipboard(MyCodeLabel->Text);
}

void UIFriendRecommend::OnSearchButtonClicked() {
    std::string code = TargetCodeInput->Value;
    if (code.empty()) {
        UiWinSimpleNotification::CreateA1(ConstString.UI_Friend_TypeInInviteCode);
        return;
    }
    // Works on a copy, so the field keeps what was typed. Only a to z are changed: 'c' is 99, less
    // 97 plus 65 gives 67, which is 'C'. Thus "ab12c" is looked up as "AB12C".
    for (char& letter : code)
        if (letter >= 'a' && letter <= 'z')
            letter = static_cast<char>(letter - 'a' + 'A');
    FriendProcedure::CheckInviteCode(code, Bind(this, [this](const AccountEnquiryResult& owner) {
                                         SearchingFriendInfo->Owner().SetActive(true);
                                         SearchingFriendInfo->Init(owner);
                                     }));
}

} // namespace inn
