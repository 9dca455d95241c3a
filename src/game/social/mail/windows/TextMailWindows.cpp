/*
 * Runs the window for writing a letter and the one for reading it. A written letter is stripped of
 * its tags, checked for a title and a body, and sent either to the guild or to one player; the
 * window closes once the player has dismissed the notice of success. The reading window fills
 * itself from a mail's parameters, and changes its lock only when the server has answered.
 */
#include "social/mail/windows/TextMailWindows.h"

#include "app/GameInstance.h"
#include "app/Telling.h"
#include "app/account/PlayerData.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"
#include "net/NetworkAPI.h"
#include "social/PlainText.h"
#include "social/mail/MailBox.h"
#include "ui/dialogs/UiWinSimpleConfirm.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/lists/UiScrollTextBox.h"
#include "ui/texts/BBCodeProcedure.h"
#include "ui/windows/ExternalInputController.h"

namespace inn {

BINDABLE(UiWinPopUpSendTextMail, UiWindow, ReceiverLabel, ReceiverNameLabel, TitleInput, MessageInput,
         OnClicked_SendButton, OnClicked_CancelButton);
BINDABLE(UiWinPopUpReceiveTextMail, UiWindow, SenderLabel, SenderNameLabel, SubjectLabel, MessageBox,
         LockSprite, OnClicked_Lock, OnClicked_Reply);

// --- Writing

Ref<UiWinPopUpSendTextMail> UiWinPopUpSendTextMail::Create(const Text& receiverName, bool entireGuild) {
    const auto window = Push<UiWinPopUpSendTextMail>("UI2/Window/MailBox/WinPopUpSendTextMail");
    window->entireGuild = entireGuild;
    // A given name comes first, then the label for the whole guild, and last the player's own
    // name. The name shown is PlainText of this, while the letter is sent with the name as it
    // stands here.
    window->receiverName = !receiverName.IsEmpty() ? receiverName
                           : entireGuild           ? ConstString.UI_AllGuildMember
                                                   : Player().AccountData.UserName();
    window->ReceiverLabel->Text = Format("{0}:", ConstString.UI_Receiver);
    window->ReceiverNameLabel->Text = PlainText(window->receiverName);
    window->TitleInput->Placeholder = ConstString.UI_SendTextMailTitleExample;
    window->MessageInput->Placeholder = ConstString.UI_SendTextMailBodyExample;
    // The back key takes the same way as the cancel button, so it too asks before a draft is lost.
    ExternalInputController::Instance->SetEscapeKeyEvent(
        *window, Bind(window.Get(), &UiWinPopUpSendTextMail::OnClicked_CancelButton));
    window->Show();
    return window;
}

// For the guild, receiverName may hold just a label for display, so the letter goes out with no
// receiver. Both buttons judge emptiness by this result, so a title made up of nothing but tags
// counts as empty.
TextMailSendRequestInfo UiWinPopUpSendTextMail::Letter() const {
    return {entireGuild ? Text() : receiverName, BBCodeProcedure::RemoveBBCode(TitleInput->Value),
            BBCodeProcedure::RemoveBBCode(MessageInput->Value)};
}

void UiWinPopUpSendTextMail::OnClicked_SendButton() {
    const TextMailSendRequestInfo letter = Letter();
    // Makes a callback out of a message. Closing hangs on the notice it shows, so after the
    // refusals below the window stays open with the text still in it.
    const auto telling = [close = Bind(this, &UiWindow::Hide)](std::string message) {
        return [=] { UiWinSimpleNotification::CreateA1(message, close); };
    };
    if (letter.Title.IsEmpty() || letter.Message.IsEmpty())
        UiWinSimpleNotification::CreateA1(ConstString.UI_EmptyTitleOrBodyTextMail);
    else if (entireGuild)
        Game().Network().Guild.SendMailToAll(letter,
                                             telling(ConstString.UI_SendTextMailToGuildMemberCompletedMsg));
    else
        Game().Network().MailBox.SendTextMail(
            letter, telling(Format(ConstString.UI_SendTextMailCompletedMsgFormat, PlainText(receiverName))),
            Telling({{ServerFailureType::NonexistentAccount, ConstString.UI_CannotFindUser}}));
}

void UiWinPopUpSendTextMail::OnClicked_CancelButton() {
    // Closes at once only if both fields are empty. A title alone is enough to be asked.
    if (const TextMailSendRequestInfo letter = Letter(); letter.Title.IsEmpty() && letter.Message.IsEmpty())
        Hide();
    else
        UiWinSimpleConfirm::CreateB1(ConstString.UI_DeleteWrittenTextMailMsg, Bind(this, &UiWindow::Hide));
}

// --- Reading

Ref<UiWinPopUpReceiveTextMail> UiWinPopUpReceiveTextMail::Create(const MailInfoViewOnly& mail) {
    // A parameter that the mail lacks becomes an empty text, so a letter without a title can still
    // be read.
    const auto written = [&](const char* key) {
        const Text* const text = mail.Parameters.Find(key);
        return text ? PlainText(*text) : "";
    };
    const auto window = Push<UiWinPopUpReceiveTextMail>("UI2/Window/MailBox/WinPopUpReceiveTextMail");
    // The window keeps the mail because the lock button needs its ID later and the reply button
    // its sender.
    window->mail = mail;
    window->SenderLabel->Text = Format("{0}:", ConstString.UI_Sender);
    window->SenderNameLabel->Text = PlainText(mail.SenderName);
    window->SubjectLabel->Text = written("title");
    window->MessageBox->Set(written("message"));
    window->MessageBox->ScrollView->CentresSmallContents = false;
    window->MessageBox->ScrollView->Reset();
    window->ShowLock(mail.IsLocked);
    Player().MailBox->OpenTextMail(mail.ID);
    window->Show();
    return window;
}

void UiWinPopUpReceiveTextMail::OnClicked_Lock() {
    // Sends just the ID, and the lock's new state is read from the mail in the answer. MailBox's
    // list and the sprite are both set from it, so they agree with the server and with each other.
    Game().Network().MailBox.ChangeLockStatus(
        mail.ID, [id = mail.ID,
                  show = Bind(this, &UiWinPopUpReceiveTextMail::ShowLock)](const MailInfoViewOnly& changed) {
            Player().MailBox->ChangeLockStatusOfTextMail(id, changed.IsLocked);
            show(changed.IsLocked);
        });
}

} // namespace inn
