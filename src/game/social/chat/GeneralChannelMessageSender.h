// What the player says in the chat, and what the game announces there for the player: rare heroes and
// items, and goods of the guild shop. Each travels as a type with parameters, which every reader puts
// into words of their own language. Nothing is sent, or reported, while the chat is logged out.
//
//     Game().Chat->GeneralChannel.NoticeTakedHero(heroSpec, "achievement");
#pragma once

#include "engine/records/List.h"
#include "engine/records/Map.h"
#include "engine/records/Text.h"
#include "foundation/Names.h"
#include "wire/Chat.h"
#include "wire/types/Items.h"

namespace inn {

class Chat;
class ItemInstance;
struct HeroInfo;
struct HeroSpec;

class GeneralChannelMessageSender {
public:
    explicit GeneralChannelMessageSender(Chat& chatClient) : chatClient(chatClient) {}

    void SendGeneralMessage(const Text& message); // unless it is blank

    // The location is a key of the table of locations' names. Staff announce nothing.
    void NoticeTakedHero(const HeroSpec& heroSpec, const Text& takeLocationType);
    void NoticeTakedItem(const ItemInstance& item, const Text& takeLocationType);        // only a rare one
    void NoticeTakedItem_For_SR(const ItemInstance& item, const Text& takeLocationType); // any

    // Equipment or a rune of five stars or more. Throws where there is no such item.
    static bool CheckOverGrade5EquipmentItem(int baseItemIndex);

    // --- Not used by the game yet
    void NoticeTakeGuildShopProduct(const Text& productNameLang);

private:
    Chat& chatClient;
};

struct GenerateTakeItemMessageHelper {
    static Map<Text, Text> ExtractEquipmentItemParameters(const ItemInstance& item);
    static chat::SendMessagePacket GenerateTakeItemWithoutLocationLevelMessage(const ItemInstance& item,
                                                                               const Text& takeLocationType);
};

// For what a shop's draw has brought: announced from five stars on.
struct SendChatMessageOverGrade5 {
    static void TrySendChatMessageOver5GradeHero(const HeroInfo& heroInfo, bool isHonorShop);
    static void TrySendChatMessageOver5GradeEquip(const ItemInstance& item, bool isHonorShop);
};

} // namespace inn
