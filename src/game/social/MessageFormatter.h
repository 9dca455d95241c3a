// Fills in the keywords of chat messages, mails and stories: "{sender_name} has found {+base_item_ui_name}".
// Those with a "+" are looked up from the others, in the reader's language. A keyword without a value stays
// as it is.
#pragma once

#include "engine/records/Map.h"
#include "engine/records/Text.h"
#include "foundation/Names.h"
#include "wire/Records.h"

#include <string>
#include <string_view>

namespace inn {

class AccountData;
namespace chat {
struct ReceiveMessagePacket;
}

struct MessageFormatter {
    // One after the other, so that a value may bring in a later keyword.
    static std::string Format(std::string_view format, const Map<Text, Text>& parameters);
    // Adds what is looked up to the map. Throws for an item, a kind of item or a product that there is not.
    static std::string FormatWithPreDefinedKeyWords(std::string_view format, Map<Text, Text>& parameters);
    // For stories, which know "player_name".
    static std::string FormatWithPreDefinedKeyWords(std::string_view format, const AccountData& accountData);

    static std::string ChatMessageFormat(std::string_view messageTemplateName,
                                         const chat::ReceiveMessagePacket& message);
    static std::string MailMessageFormat(std::string_view messageTemplateName,
                                         const MailInfoViewOnly& mailData);
};

} // namespace inn
