/*
 * Finds the template row for a message's type, lets MessageFormatter build the text from it, and
 * filters the result. The rows come from a table that is loaded once.
 */
#include "social/chat/ChatMessageTemplateProcessor.h"

#include "data/SpecManagers.h"
#include "data/constants/TableNames.h"
#include "data/tables/JsonSpecLoader.h"
#include "engine/records/Derive.h"
#include "engine/records/List.h"
#include "foundation/text/SwearFilter.h"
#include "social/MessageFormatter.h"
#include "wire/Chat.h"

#include <stdexcept>

DESCRIBE(inn::ChatMessageTemplateData);

namespace inn {

const ChatMessageTemplateData*
ChatMessageTemplateProcessor::GetMessageTemplate(std::string_view messageType) {
    // Loaded at the first call and kept until the program ends, so the returned row pointers stay
    // valid.
    static const auto templates =
        JsonSpecLoader::Load<List<ChatMessageTemplateData>>(SharedConstants::SpecName_ChatMessageTemplate);
    // The whole table is searched for the type itself before "unknown" is tried, so the order of
    // the rows does not matter.
    for (const std::string_view wanted : {messageType, std::string_view("unknown")})
        for (const ChatMessageTemplateData& row : templates)
            if (row.MessageType == wanted)
                return &row;
    return nullptr;
}

ChatMessageListItem
ChatMessageTemplateProcessor::GenerateChatMessageListItem(const chat::ReceiveMessagePacket& message) {
    return GenerateChatMessageListItem(message.MessageType, message);
}

ChatMessageListItem
ChatMessageTemplateProcessor::GenerateChatMessageListItem(std::string_view messageType,
                                                          const chat::ReceiveMessagePacket& message) {
    const ChatMessageTemplateData* const row = GetMessageTemplate(messageType);
    if (!row)
        throw std::invalid_argument("No template for chat messages of the type " + std::string(messageType));
    // The filter runs over the finished text and so covers the words that came in as parameters.
    // Parameters and SenderName are passed on as they arrived.
    return {.Message = Specs().SwearFilter->Replace(
                MessageFormatter::ChatMessageFormat(row->MessageTemplateName, message)),
            .ActionType = row->ActionType,
            .Parameters = message.MessageParameters,
            .GameUserID = message.GameUserID,
            .SenderName = message.SenderName};
}

} // namespace inn
