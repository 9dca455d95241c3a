// The messages of the present channel, each once and in the order in which they came, and the operators'
// latest notice. A message without a sender's name is the system's. Belongs to the Chat.
#pragma once

#include "foundation/Names.h"
#include "wire/Chat.h"

#include <optional>
#include <vector>

namespace inn {

using ChatMessage = chat::ReceiveMessagePacket;

class ChatMessageHolder {
public:
    void Add(const ChatMessage& message);
    // Drops those that are older than a day first.
    const std::vector<ChatMessage>& GetMessageList();
    void RemoveAllNotifyMessage();  // the system's
    void RemoveAllGeneralMessage(); // the players'

    std::optional<ChatMessage> NoticeChatMessage;

private:
    std::vector<ChatMessage> chatMessageList;
};

} // namespace inn
