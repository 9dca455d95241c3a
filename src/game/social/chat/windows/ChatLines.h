// What the chat's bar and its window both draw from.
#pragma once

#include "social/chat/ChatMessageHolder.h"

#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace inn::ChatLines {

// Those of the present channel; in the guild's, none from players who have left it.
std::vector<ChatMessage> OfChannel();
// The message in the words of that type. None for one that can't be put into words: anybody may send such.
std::optional<std::string> Render(std::string_view messageType, const ChatMessage& message);

// The operators' notice as a line; none where it has no text in the game's language.
std::optional<std::string> NoticeText(const ChatMessage& notice);
UTCDateTime ExpiryOf(const ChatMessage& notice);

} // namespace inn::ChatLines
