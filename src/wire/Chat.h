// What the client and the chat server exchange.
#pragma once

#include "engine/records/List.h"
#include "engine/records/Map.h"
#include "engine/records/Text.h"
#include "foundation/time/UTCDateTime.h"

namespace inn::chat {

// The chat session as the server sees it. Any answer may bring it up to date.
struct UserData {
    Text GameUserID;
    Text UserID;
    Text DisplayName;
    Text PublicUserCode;
    Text Token; // every request after the login carries it
    Text ChannelType;
    int ChannelIndex = 0;
};

struct SendMessagePacket {
    Text MessageType; // names the text it is shown with, filled from the parameters
    Map<Text, Text> MessageParameters;
    Text SenderName;
};

struct ReceiveMessagePacket {
    Text GameUserID;
    Text PublicUserCode;
    Text SenderName;
    UTCDateTime WriteTime;
    Text MessageType; // "Notice" is the operators' own
    Map<Text, Text> MessageParameters = Empty;
    Text ChannelType; // "General" or "Guild"
};

// What has been written since the last one, in order.
struct LongPollingChannelMessage {
    List<ReceiveMessagePacket> GeneralChannelMessages;
};

} // namespace inn::chat
