#include "social/chat/windows/ChatLines.h"

#include "app/GameInstance.h"
#include "data/texts/ConstString.h"
#include "foundation/text/Format.h"
#include "foundation/text/ReadNumber.h"
#include "foundation/time/TimeManager.h"
#include "social/chat/Chat.h"
#include "social/chat/ChatGuild.h"
#include "social/chat/ChatMessageTemplateProcessor.h"
#include "ui/texts/BBCodeProcedure.h"

#include <stdexcept>

namespace inn::ChatLines {

std::vector<ChatMessage> OfChannel() {
    const Text channelType = Game().Chat->UserData()->ChannelType;
    std::vector<ChatMessage> messages = Game().Chat->MessageList();
    std::erase_if(messages, [&](const ChatMessage& message) {
        return message.ChannelType != channelType ||
               (channelType == "Guild" && !message.SenderName.IsEmpty() &&
                !ChatGuild::HasMember(message.SenderName));
    });
    return messages;
}

std::optional<std::string> Render(std::string_view messageType, const ChatMessage& message) {
    try {
        return ChatMessageTemplateProcessor::GenerateChatMessageListItem(messageType, message)
            .Message.Value();
    } catch (const std::invalid_argument&) {
        return {};
    }
}

std::optional<std::string> NoticeText(const ChatMessage& notice) {
    const Text* const text = notice.MessageParameters.Find(ToText(Game().Language));
    if (!text)
        return {};
    return BBCodeProcedure::SetBBCode(BBCodeType::Yellow,
                                      Format(ConstString.UI_EntireChatNoticeFormat, *text));
}

UTCDateTime ExpiryOf(const ChatMessage& notice) {
    std::int64_t ticks = 0;
    const Text* const expiry = notice.MessageParameters.Find("ExpireTime");
    if (expiry)
        ReadNumber(*expiry, ticks);
    return ticks > 0 ? TimeManager::GetClientTime(UTCDateTime(ticks)) : UTCDateTime::MinValue();
}

} // namespace inn::ChatLines
