#include "social/chat/windows/ChatUIController.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "foundation/text/Format.h"
#include "foundation/time/TimeManager.h"
#include "quests/tutorial/TutorialManager.h"
#include "shell/start/GameInitializer.h"
#include "social/PlainText.h"
#include "social/chat/Chat.h"
#include "social/chat/windows/ChatLines.h"
#include "social/chat/windows/UIWinChat.h"
#include "ui/texts/BBCodeProcedure.h"
#include "ui/windows/MainUiConnector.h"

#include <algorithm>

namespace inn {

BINDABLE(ChatUIController, Component, ChatLine, ChatBackground, LastMessageLabel, NoticeLabel,
         OnClickedOpenChatWindowButton);

namespace {

// Empty where there is nothing to show. Staff are yellow.
std::string LineOf(const ChatMessage& message) {
    const auto render = [&](std::string_view type) { return ChatLines::Render(type, message).value_or(""); };
    const std::string text = render(message.MessageType);
    const std::string& sender = message.SenderName.Value();
    if (sender.starts_with("GM"))
        return BBCodeProcedure::SetBBCode(BBCodeType::Yellow,
                                          sender == "GM" ? Format("{0} {1}", render("sender_name_GM"), text)
                                                         : Format("[{0}] {1}", PlainText(sender), text));
    const bool isOwn = message.GameUserID == Game().Chat->UserData()->GameUserID;
    return text.empty() ? "" : render(isOwn ? "sender_name_own" : "sender_name") + text;
}

} // namespace

// The bar is activated during the start-up, and may start on either side of its last steps.
void ChatUIController::OnStart() {
    ChatBackground->Owner().SetActive(false);
    const Ref<GameInitializer> initializer = SceneObjects().GameInitializer;
    if (!initializer)
        return;
    if (initializer->IsInitializeRoutineEnd)
        OnChatInitialized();
    else
        initializer->InitializeRoutineEnd += Bind(this, &ChatUIController::OnChatInitialized);
    if (initializer->IsInitialized)
        OnLoadComplete();
    else
        initializer->OnLoadingScreenClosed += Bind(this, &ChatUIController::OnLoadComplete);
}

void ChatUIController::OnChatInitialized() {
    Game().Chat->OnMessageListChanged += Bind(this, &ChatUIController::OnMessageListChanged);
    Game().Chat->OnNoticeReceived += Bind(this, &ChatUIController::Chat_NoticeReceived);
    OnMessageListChanged();
}

void ChatUIController::OnLoadComplete() {
    winChat = Instantiate<UIWinChat>("UI2/Window/Chat/WinChat", MainUiConnector::Instance->Owner());
    winChat->HideChatWindow();
    winChat->Closed += Bind(this, &ChatUIController::OnChatWindowClosed);
    winChat->HandleMessageListChanged();
    ChatLine->SetActive(true);
}

void ChatUIController::OnClickedOpenChatWindowButton() {
    if (TutorialManager::IsPlaying()) // it would stay open behind the shield
        return;
    winChat->OpenChatWindow();
    ChatLine->SetActive(false);
}

bool ChatUIController::CloseChatWindow() {
    if (!winChat || !winChat->IsShown())
        return false;
    winChat->OnCloseButton();
    return true;
}

void ChatUIController::OnMessageListChanged() {
    ShowLastMessage();
    if (winChat)
        winChat->HandleMessageListChanged();
}

void ChatUIController::ShowLastMessage() {
    const auto messages = ChatLines::OfChannel();
    const auto last = std::find_if(messages.rbegin(), messages.rend(),
                                   [](const ChatMessage& message) { return !message.SenderName.IsEmpty(); });
    if (const std::string line = last != messages.rend() ? LineOf(*last) : ""; !line.empty()) {
        LastMessageLabel->Text = line;
        ChatBackground->Owner().SetActive(true);
    }
}

Routine ChatUIController::ClearMessage() {
    co_await Seconds(3);
    LastMessageLabel->Text = "";
    ChatBackground->Owner().SetActive(false);
}

void ChatUIController::Chat_NoticeReceived() {
    const auto& notice = Game().Chat->NoticeMessage();
    if (!notice) {
        NoticeLabel->Text = "";
        return;
    }
    const UTCDateTime now = TimeManager::Now();
    if (const auto text = ChatLines::NoticeText(*notice);
        text && notice->WriteTime < now && now < ChatLines::ExpiryOf(*notice)) {
        NoticeLabel->Text = *text;
        ChatBackground->Owner().SetActive(true);
    }
}

Routine ChatUIController::NoticeExpireChecker() {
    for (;;) {
        co_await RealSeconds(1);
        if (!GameInstance::Instance || !Game().Chat)
            continue;
        if (auto& notice = Game().Chat->NoticeMessage();
            notice && ChatLines::ExpiryOf(*notice) < TimeManager::Now()) {
            notice.reset();
            Chat_NoticeReceived();
        }
    }
}

} // namespace inn
