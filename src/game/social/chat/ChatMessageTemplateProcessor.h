// Turns a chat message, which travels as a type and its parameters, into a line in the reader's language.
// "ChatMessageTemplate" says which text each type has.
#pragma once

#include "engine/records/Map.h"
#include "engine/records/Text.h"
#include "foundation/Names.h"

#include <string_view>

namespace inn {

namespace chat {
struct ReceiveMessagePacket;
}

struct ChatMessageTemplateData {
    Text MessageType;
    Text ActionType;
    Text MessageTemplateName;
};

struct ChatMessageListItem {
    Text Message; // without its swear words
    Text ActionType;
    Map<Text, Text> Parameters;
    Text GameUserID;
    Text SenderName;
};

struct ChatMessageTemplateProcessor {
    // That of "unknown" for a type that has none; null where that is missing too.
    static const ChatMessageTemplateData* GetMessageTemplate(std::string_view messageType);

    // Both throw where a message cannot be put into words.
    static ChatMessageListItem GenerateChatMessageListItem(const chat::ReceiveMessagePacket& message);
    static ChatMessageListItem GenerateChatMessageListItem(std::string_view messageType,
                                                           const chat::ReceiveMessagePacket& message);
};

} // namespace inn
