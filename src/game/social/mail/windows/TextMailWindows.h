// Writing a letter to another player or to the whole guild, and reading one.
#pragma once

#include "engine/ui/Sprite.h"
#include "engine/ui/TextInput.h"
#include "ui/windows/UiWindow.h"
#include "wire/Social.h"

namespace inn {

class UiScrollTextBox;

class UiWinPopUpSendTextMail : public UiWindow {
public:
    // Without a name it goes to the guild, or else to the player.
    static Ref<UiWinPopUpSendTextMail> Create(const Text& receiverName, bool entireGuild);

    Ref<Label> ReceiverLabel, ReceiverNameLabel;
    Ref<TextInput> TitleInput, MessageInput;

    void OnClicked_SendButton();
    void OnClicked_CancelButton(); // and the back key: asks before anything written is lost

private:
    TextMailSendRequestInfo Letter() const; // without colour tags

    Text receiverName;
    bool entireGuild = false;
};

class UiWinPopUpReceiveTextMail : public UiWindow {
public:
    static Ref<UiWinPopUpReceiveTextMail> Create(const MailInfoViewOnly& mail);

    Ref<Label> SenderLabel, SenderNameLabel, SubjectLabel;
    Ref<UiScrollTextBox> MessageBox;
    Ref<Sprite> LockSprite;

    void OnClicked_Lock();
    void OnClicked_Reply() { UiWinPopUpSendTextMail::Create(mail.SenderName, false); }

private:
    void ShowLock(bool isLocked) { LockSprite->Name = isLocked ? "ui_img_lock1" : "ui_img_lock2"; }

    MailInfoViewOnly mail;
};

} // namespace inn
