#include "social/chat/windows/UIWinChat.h"

#include "app/GameInstance.h"
#include "app/account/PlayerData.h"
#include "constants/Numbers.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "engine/ui/Layout.h"
#include "foundation/text/Format.h"
#include "foundation/text/ReadNumber.h"
#include "foundation/text/Unicode.h"
#include "foundation/time/TimeManager.h"
#include "social/PlainText.h"
#include "social/chat/Chat.h"
#include "social/chat/ChatGuild.h"
#include "social/chat/windows/ChatLines.h"
#include "ui/controls/ButtonSpriteProcedure.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/texts/BBCodeProcedure.h"
#include "ui/windows/MainUiConnector.h"
#include "ui/windows/UiWindowStack.h"

#include <span>

namespace inn {

BINDABLE(UIWinChatTextItem, BaseListItem, MessageLabel);
BINDABLE(UIWinChat, UiWindow, ChatTextList, ChatInput, EntireButton, GuildChannelButton, LanguageComboBox,
         ChannelGroup, EmptyLabel, ChannelLabel, GuildNoticeLabel, GeneralNoticeLabel, Prompt, OnCloseButton,
         OnEntireButton, OnGuildButton, OnClickChangeChannelButton, OnTextInputSubmit,
         OnLanguageClickShieldClicked);

namespace {

constexpr std::size_t latestMessages = ClientConstants::MaxChatMessageHolderCount;
constexpr int mostLines = 200;

bool HasGuild() { return ChatGuild::Id() >= 0; }

int IndexOf(LanguageType language, int channel) {
    return static_cast<int>(language) * Chat::ChannelsPerLanguage + channel;
}

// Tells the player where it is not.
bool CheckConnected() {
    if (!Game().Chat->IsLogined())
        UiWinSimpleNotification::CreateA1(ConstString.UI_ChatServerConnectFailed);
    return Game().Chat->IsLogined();
}

void ShowNotice(Label& label, const std::string& text, bool isOnScreen) {
    label.Text = text;
    label.Owner().SetActive(isOnScreen && !text.empty());
}

} // namespace

// --- Opening and closing

void UIWinChat::OnCreate() {
    if (!GameInstance::Instance || !Game().Chat)
        return;
    using enum UiComboBox::ButtonType;
    LanguageComboBox->AddButtons({English, Korean, Indonesian, Spanish, Portuguese});
    LanguageComboBox->OnButtonSelectedHandler = Bind(this, &UIWinChat::ChangeChatLanguageChannel);
    Chat& chat = *Game().Chat;
    chat.OnNoticeReceived += Bind(this, &UIWinChat::Chat_NoticeReceived);
    chat.ChannelChanged += Bind(this, &UIWinChat::Chat_ChannelChanged);
    chat.OnLoginned += Bind(this, &UIWinChat::Init);
}

void UIWinChat::OpenChatWindow() {
    isShown = true;
    MainUiConnector::Instance->WindowStack->BlockLoadingIndicator(true);
    ClickShield->Owner().SetActive(true);
    PanelContents->SetActive(true);
    SetInputMode(inputMode);
    Init();
}

void UIWinChat::HideChatWindow() {
    isShown = false;
    if (const Ref<MainUiConnector> ui = MainUiConnector::Instance;
        ui && ui->WindowStack) // the scene may be ending
        ui->WindowStack->BlockLoadingIndicator(false);
    ClickShield->Owner().SetActive(false);
    PanelContents->SetActive(false);
}

void UIWinChat::OnCloseButton() {
    HideChatWindow();
    Closed();
}

void UIWinChat::Init() {
    currentLanguage = Player().AccountData.AccountLang();
    GeneralNoticeLabel->Text = "";
    FollowChannel();
    if (isGuildScreen && !HasGuild())
        OnEntireButton();
    LanguageComboBox->CloseComboBox();
    HandleMessageListChanged();
}

// --- Channels

// The server says where the player is: a new login, for one, begins in the first channel again.
void UIWinChat::FollowChannel() {
    const Record<chat::UserData> user = Game().Chat->UserData();
    const bool isGuild = user->ChannelType == "Guild";
    if (user && !isGuild) {
        currentLanguage = static_cast<LanguageType>(user->ChannelIndex / Chat::ChannelsPerLanguage);
        currentGeneralChannel = user->ChannelIndex % Chat::ChannelsPerLanguage;
    }
    if (const auto button = FromText<UiComboBox::ButtonType>(ToText(currentLanguage)))
        LanguageComboBox->SelectButton(*button);
    ShowScreen(isGuild);
}

void UIWinChat::ShowScreen(bool isGuild) {
    isGuildScreen = isGuild;
    ButtonSpriteProcedure::SetChosen(*EntireButton, !isGuild);
    ButtonSpriteProcedure::SetChosen(*GuildChannelButton, isGuild);
    if (!isGuild && !HasGuild())
        ButtonSpriteProcedure::SetDeactivatedButtonSprite(*GuildChannelButton);
    LanguageComboBox->Owner().SetActive(!isGuild);
    RefreshChannelText();

    const Text notice = ChatGuild::Notice();
    const std::string line = Format(ConstString.UI_GuildNoticeFormat, PlainText(notice));
    ShowNotice(*GuildNoticeLabel,
               notice.IsEmpty() ? "" : BBCodeProcedure::SetBBCode(BBCodeType::SkyBlue, line), isGuild);
    ShowNotice(*GeneralNoticeLabel, std::string(GeneralNoticeLabel->Text), !isGuild);
}

void UIWinChat::RefreshChannelText() {
    ChannelGroup->SetActive(!isGuildScreen);
    ChannelLabel->Text = Game().Chat->UserData() ? Format("Ch.{0}", currentGeneralChannel) : "Ch.?";
}

void UIWinChat::OnEntireButton() {
    if (!isGuildScreen)
        return;
    currentGeneralChannel = 0;
    ShowScreen(false);
    ClearLines();
    Game().Chat->ChangeChannel(IndexOf(currentLanguage, 0));
}

void UIWinChat::OnGuildButton() {
    if (!HasGuild())
        UiWinSimpleNotification::CreateA1(ConstString.UI_GuildNotJoined);
    else if (!isGuildScreen) {
        SetInputMode(TextInputMode::SendMessage);
        ShowScreen(true);
        ClearLines();
        Game().Chat->ChangeToGuildChannel(static_cast<int>(ChatGuild::Id()));
    }
}

void UIWinChat::ChangeChatLanguageChannel(UiComboBox::ButtonType button) {
    const auto language = FromText<LanguageType>(ToText(button));
    if (!Game().Chat->UserData() || !language || language == currentLanguage)
        return;
    currentLanguage = *language;
    Game().Chat->ChangeChannel(IndexOf(currentLanguage, currentGeneralChannel));
}

void UIWinChat::Chat_ChannelChanged(bool /*isGuildChannel*/) {
    ClearLines();
    FollowChannel();
}

void UIWinChat::Chat_NoticeReceived() {
    const auto& notice = Game().Chat->NoticeMessage();
    const auto text = notice ? ChatLines::NoticeText(*notice) : std::nullopt;
    if (!text)
        return;
    const UTCDateTime now = TimeManager::Now();
    const bool holds = notice->WriteTime <= now && now <= ChatLines::ExpiryOf(*notice);
    ShowNotice(*GeneralNoticeLabel, holds ? *text : "", !isGuildScreen);
}

// --- Typing

void UIWinChat::SetInputMode(TextInputMode mode) {
    inputMode = mode;
    const bool takesNumber = mode == TextInputMode::ChangeChannel;
    ChatInput->Keyboard = takesNumber ? Keyboard::Number : Keyboard::Text;
    ChatInput->Placeholder = takesNumber ? std::string(ConstString.UI_AvailableChannelsMsg) : Prompt->Text;
}

void UIWinChat::OnClickChangeChannelButton() {
    if (!CheckConnected())
        return;
    SetInputMode(TextInputMode::ChangeChannel);
    ChatInput->Value.clear();
    ChatInput->Focus();
}

void UIWinChat::OnTextInputSubmit() {
    if (!CheckConnected())
        return;
    if (inputMode == TextInputMode::SendMessage)
        Game().Chat->GeneralChannel.SendGeneralMessage(ChatInput->Value);
    else if (!EnterChannel(ChatInput->Value))
        return;
    SetInputMode(TextInputMode::SendMessage);
    ChatInput->Value.clear();
    ChatInput->Focus(); // for the next line
}

// False where the player is to type another number.
bool UIWinChat::EnterChannel(const std::string& typed) {
    int channel = 0;
    if (ReadNumber(Trim(typed), channel) != std::errc())
        return true;
    if (channel < 0 || channel >= Chat::ChannelsPerLanguage) {
        UiWinSimpleNotification::CreateA1(ConstString.UI_AvailableChannelsMsg);
        return false;
    }
    if (channel == currentGeneralChannel)
        return false;
    Game().Chat->ChangeChannel(IndexOf(currentLanguage, channel));
    return true;
}

// --- The lines

void UIWinChat::HandleMessageListChanged() {
    const bool isConnected = Game().Chat->IsLogined();
    if (std::exchange(showsFailure, !isConnected) || !isConnected)
        ClearLines();
    if (isConnected) {
        const auto messages = ChatLines::OfChannel();
        for (const ChatMessage& message : std::span(messages).last(std::min(messages.size(), latestMessages)))
            if (message.WriteTime > lastDisplayedMessageTime)
                Append(message);
    } else
        lines.Add(BBCodeProcedure::SetBBCode(BBCodeType::Yellow, ConstString.UI_ChatServerConnectFailed));
    ShowLines();
}

void UIWinChat::Append(const ChatMessage& message) {
    const bool isSystem = message.SenderName.IsEmpty();
    const bool isEntry = isSystem && message.MessageType == "channel_changed";
    if (!isEntry && !(isSystem && message.MessageType == "channel_changing"))
        lastDisplayedMessageTime = message.WriteTime;
    if (const Text* const channel = message.MessageParameters.Find("channel_index"); channel && isEntry) {
        ReadNumber(*channel, currentGeneralChannel);
        RefreshChannelText();
    }

    const bool isOwn = message.GameUserID == std::to_string(Player().AccountData.UserID);
    const auto sender = ChatLines::Render(isSystem ? "sender_name_notice"
                                          : isOwn  ? "sender_name_own"
                                                   : "sender_name",
                                          message);
    const auto text = ChatLines::Render(message.MessageType, message);
    if (sender && text)
        lines.Add(Format(isSystem ? "[aaaaaa]{0} {1}[-]" : "[ffffff]{0} {1}[-]", *sender, *text));
    if (lines.Count() > mostLines)
        lines.Edit().erase(lines.Edit().begin());
}

void UIWinChat::ClearLines() {
    lines = Empty;
    lastDisplayedMessageTime = UTCDateTime::MinValue();
    ShowLines();
}

void UIWinChat::ShowLines() {
    if (!isShown)
        return;
    EmptyLabel->SetActive(lines.IsEmpty());
    LayOut(Owner());
    ChatTextList->SetData(lines.Copy(), false);
    ChatTextList->SetIndex(lines.Count());
}

} // namespace inn
