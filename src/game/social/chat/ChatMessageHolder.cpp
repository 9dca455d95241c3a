/*
 * Keeps the message list free of repeats and old lines. Add compares a message with those held,
 * while age is checked only when the list is read, so old messages stay in memory until then.
 */
#include "social/chat/ChatMessageHolder.h"

#include "foundation/time/TimeManager.h"

#include <algorithm>

namespace inn {

namespace {

bool CompareMessageParameters(const Map<Text, Text>& a, const Map<Text, Text>& b) {
    for (const auto& [key, value] : a)
        if (const Text* const other = b.Find(key); !other || *other != value)
            return false;
    // The loop finds each pair of a in b; the counts rule out extra keys in b. {x: 1} against {x:
    // 1, y: 2} passes the loop and fails here.
    return a.Count() == b.Count();
}

} // namespace

void ChatMessageHolder::Add(const ChatMessage& message) {
    const bool isHeld = std::ranges::any_of(chatMessageList, [&](const ChatMessage& held) {
        return held.WriteTime == message.WriteTime && held.SenderName == message.SenderName &&
               CompareMessageParameters(held.MessageParameters, message.MessageParameters);
    });
    if (!isHeld)
        chatMessageList.push_back(message);
}

const std::vector<ChatMessage>& ChatMessageHolder::GetMessageList() {
    std::erase_if(chatMessageList, [oldest = TimeManager::Now().AddDays(-1)](const ChatMessage& message) {
        // MinValue stands for a message without a time, which never grows too old.
        return message.WriteTime < oldest && message.WriteTime != UTCDateTime::MinValue();
    });
    return chatMessageList;
}

void ChatMessageHolder::RemoveAllNotifyMessage() {
    std::erase_if(chatMessageList, [](const ChatMessage& message) { return message.SenderName.IsEmpty(); });
}

void ChatMessageHolder::RemoveAllGeneralMessage() {
    std::erase_if(chatMessageList, [](const ChatMessage& message) { return !message.SenderName.IsEmpty(); });
}

} // namespace inn
