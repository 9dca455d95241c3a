// The chat's line in the top bar: the latest that a player has said, and the operators' notice. A tap on it
// opens the chat window. It lives as long as the bar.
#pragma once

#include "engine/core/Component.h"
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "foundation/Names.h"

namespace inn {

class UIWinChat;

class ChatUIController : public Component {
public:
    Ref<Object> ChatLine;
    Ref<Sprite> ChatBackground;
    Ref<Label> LastMessageLabel, NoticeLabel;

    void OnClickedOpenChatWindowButton();
    bool CloseChatWindow(); // false where it was not open

    void OnStart() override;
    void OnEnable() override { Start(NoticeExpireChecker()); }
    void OnDisable() override { CloseChatWindow(); } // a cut-scene puts the top bar away

    // --- Not used by the game yet
    Routine ClearMessage(); // after three seconds

private:
    void OnChatInitialized();
    void OnLoadComplete();
    void OnChatWindowClosed() { ChatLine->SetActive(true); }
    void OnMessageListChanged();
    void ShowLastMessage();
    void Chat_NoticeReceived();
    Routine NoticeExpireChecker();

    Ref<UIWinChat> winChat; // made as the loading screen closes
};

} // namespace inn
