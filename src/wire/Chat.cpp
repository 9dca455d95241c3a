#include "wire/Chat.h"

#include "engine/records/Derive.h"

DESCRIBE(inn::chat::UserData);
DESCRIBE(inn::chat::SendMessagePacket);
DESCRIBE(inn::chat::ReceiveMessagePacket);
DESCRIBE(inn::chat::LongPollingChannelMessage);
