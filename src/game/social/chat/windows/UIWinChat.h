// The whole chat: the channel's lines, a field for what the player says or for a channel's number, and the
// choice between the general channels of each language and the guild's.
//
// The top bar's chat line makes it once, and shows and hides it: it never goes on the stack. While it shows,
// no request covers it with the loading indicator.
#pragma once

#include "engine/ui/Sprite.h"
#include "engine/ui/TextInput.h"
#include "social/chat/ChatMessageHolder.h"
#include "ui/controls/UiComboBox.h"
#include "ui/lists/AdvenceListContent.h"
#include "ui/windows/UiWindow.h"
#include "wire/types/Accounts.h"

#include <string>

namespace inn {

class UIWinChatTextItem : public BaseListItem {
public:
    Ref<Label> MessageLabel;
    void OnSetItemData(int, ListEntry data) override { MessageLabel->Text = data.As<Text>(); }
};

class UIWinChat : public UiWindow {
public:
    Ref<AdvenceListContent> ChatTextList;
    Ref<TextInput> ChatInput;
    Ref<Sprite> EntireButton, GuildChannelButton;
    Ref<UiComboBox> LanguageComboBox;
    Ref<Object> ChannelGroup, EmptyLabel;
    Ref<Label> ChannelLabel, GuildNoticeLabel, GeneralNoticeLabel, Prompt;

    void OpenChatWindow();
    void HideChatWindow();
    bool IsShown() const { return isShown; }
    Event<> Closed; // by the player

    void HandleMessageListChanged(); // also while it is hidden
    const List<Text>& Lines() const { return lines; }

    void OnCloseButton();
    void OnEntireButton();
    void OnGuildButton();
    void OnClickChangeChannelButton();
    void OnTextInputSubmit();
    void OnLanguageClickShieldClicked() { LanguageComboBox->CloseComboBox(); }

    void OnCreate() override;

private:
    enum class TextInputMode { SendMessage, ChangeChannel };

    void Init();
    void FollowChannel();
    void ShowScreen(bool isGuild);
    void RefreshChannelText();
    void ChangeChatLanguageChannel(UiComboBox::ButtonType button);
    bool EnterChannel(const std::string& typed);
    void SetInputMode(TextInputMode mode);
    void Chat_ChannelChanged(bool isGuildChannel);
    void Chat_NoticeReceived();
    void Append(const ChatMessage& message);
    void ClearLines();
    void ShowLines();

    List<Text> lines = Empty;
    UTCDateTime lastDisplayedMessageTime; // only later messages are appended
    LanguageType currentLanguage{};
    int currentGeneralChannel = 0; // its number in that language
    TextInputMode inputMode = TextInputMode::SendMessage;
    bool isGuildScreen = false;
    bool isShown = false;
    bool showsFailure = false; // in place of the lines
};

} // namespace inn
