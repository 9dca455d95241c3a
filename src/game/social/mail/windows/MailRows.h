// The rows of the mailbox's two lists. Each shows a MailBoxItemData.
#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "social/mail/MailBoxItemData.h"
#include "ui/lists/BaseListItem.h"

namespace inn {

// A reward, and how long it still waits.
class UiWinMailBoxItem : public BaseListItem {
public:
    Ref<Sprite> RewardIcon;
    Ref<Label> MessageLabel, CountLabel, ExpiryLabel, ActionLabel;
    Ref<Object> ActionButton;

    void OnSetItemData(int index, ListEntry data) override;
    void OnUpdate() override { ShowExpiry(); }
    void OnButtonClicked_RunAction();

private:
    void ShowExpiry();

    MailBoxItemData connectedData;
};

class UiWinTextMailBoxItem : public BaseListItem {
public:
    Ref<Sprite> MailIcon;
    Ref<Label> MessageLabel;
    Ref<Object> LockIcon;

    void OnSetItemData(int index, ListEntry data) override;
    void OnButtonClicked_RunAction();
    void OnButtonClicked_Delete();

private:
    MailBoxItemData connectedData;
};

} // namespace inn
