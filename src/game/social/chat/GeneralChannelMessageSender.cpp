/*
 * Builds the packets for what the player types and for announcements of gains, and hands them to
 * the Chat, which drops them while it is logged out. Announcements pass MayAnnounce first; typed
 * messages do not. The SendChatMessageOverGrade5 functions are the entry for shop purchases: they
 * name the shop and go through the game's Chat. Items and heroes travel as numbers and names, to
 * be put into words by the receiver.
 */
#include "social/chat/GeneralChannelMessageSender.h"

#include "app/GameInstance.h"
#include "app/account/PlayerData.h"
#include "constants/Names.h"
#include "data/SpecManagers.h"
#include "data/constants/VornhollowConstants.h"
#include "data/heroes/HeroSpecManager.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/items/ItemInstance.h"
#include "foundation/text/Format.h"
#include "foundation/text/Unicode.h"
#include "social/chat/Chat.h"

#include <stdexcept>

namespace inn {

namespace {

const Text& OwnName() { return Player().AccountData.UserName(); }

// A setting of 1 or more turns announcements off for everyone. A name with "GM" anywhere in it, in
// capitals, is never announced.
bool MayAnnounce() {
    return VornhollowConstants.Int_DisableAquisitionNotice < 1 &&
           OwnName().Value().find("GM") == std::string::npos;
}

template <class Grade> std::string Stars(Grade grade) { return std::to_string(static_cast<int>(grade) + 1); }

std::string_view Shop(bool isHonorShop) {
    return isHonorShop ? ClientConstants::LocationHonorShop : ClientConstants::LocationCashShop;
}

} // namespace

// A message of nothing but blanks is not sent. Trimming serves only this test: the text goes out
// with its outer blanks.
void GeneralChannelMessageSender::SendGeneralMessage(const Text& message) {
    if (!Trim(message).empty())
        chatClient.SendGeneralChannelMessageRaw({"general_message", {{"message", message}}, OwnName()});
}

void GeneralChannelMessageSender::NoticeTakedHero(const HeroSpec& heroSpec, const Text& takeLocationType) {
    if (MayAnnounce())
        chatClient.SendGeneralChannelMessageRaw({"take_hero",
                                                 {{"take_location_type", takeLocationType},
                                                  {"hero_grade_number", Stars(heroSpec.Grade)},
                                                  {"hero_unique_name", heroSpec.UniqueName}},
                                                 OwnName()});
}

void GeneralChannelMessageSender::NoticeTakedItem(const ItemInstance& item, const Text& takeLocationType) {
    // MayAnnounce is asked first, so the item's lookup, which throws for an unknown index, is
    // skipped when nothing would be sent.
    if (MayAnnounce() && CheckOverGrade5EquipmentItem(item.BaseItemIndex))
        NoticeTakedItem_For_SR(item, takeLocationType);
}

void GeneralChannelMessageSender::NoticeTakedItem_For_SR(const ItemInstance& item,
                                                         const Text& takeLocationType) {
    // Asked again because this method can also be called directly, past the grade check.
    if (MayAnnounce())
        chatClient.SendGeneralChannelMessageRaw(
            GenerateTakeItemMessageHelper::GenerateTakeItemWithoutLocationLevelMessage(item,
                                                                                       takeLocationType));
}

void GeneralChannelMessageSender::NoticeTakeGuildShopProduct(const Text& productNameLang) {
    // Goes out without a sender's name. The Chat therefore adds no local line for it, and a holder
    // counts it among the system's messages.
    if (MayAnnounce())
        chatClient.SendGeneralChannelMessageRaw(
            {"guildshop_productpurchased", {{"guildshop_product_lang", productNameLang}}, {}});
}

bool GeneralChannelMessageSender::CheckOverGrade5EquipmentItem(int baseItemIndex) {
    const ItemGenBaseSpec* const item = Specs().ItemGenSpec->FindBaseSpec(baseItemIndex);
    if (!item)
        throw std::invalid_argument(Format("There is no item {0} to announce.", baseItemIndex));
    // Both conditions must hold: an item of high rarity that is not equipment is not announced.
    return ItemGenSpecManager::IsEquipment(*item) && item->Rarity >= Rarity::Grade5;
}

Map<Text, Text> GenerateTakeItemMessageHelper::ExtractEquipmentItemParameters(const ItemInstance& item) {
    // The rarity is sent as stars, one above the enum's value, whereas the inner grade is sent as
    // the bare value.
    Map<Text, Text> parameters{{"base_item_index", std::to_string(item.BaseItemIndex)},
                               {"item_rarity", Stars(item.ItemRarity())},
                               {"item_grade", std::to_string(static_cast<int>(item.InnerGrade))}};
    // OptionValues is read at the same places as Options and must be at least as long. The keys
    // count from 1, so two options give option1, optionvalue1, option2 and optionvalue2.
    for (int place = 0; place < item.Options.Count(); ++place) {
        parameters[Format("option{0}", place + 1)] = std::to_string(item.Options[place]);
        parameters[Format("optionvalue{0}", place + 1)] = Format("{0}", item.OptionValues[place]);
    }
    return parameters;
}

chat::SendMessagePacket
GenerateTakeItemMessageHelper::GenerateTakeItemWithoutLocationLevelMessage(const ItemInstance& item,
                                                                           const Text& takeLocationType) {
    Map<Text, Text> parameters = ExtractEquipmentItemParameters(item);
    parameters["take_location_type"] = takeLocationType;
    parameters["userName"] = item.SuperGrandSlammerName;
    return {"take_item_without_location_level", parameters, OwnName()};
}

// The grade is checked here because NoticeTakedHero announces a hero of any grade.
void SendChatMessageOverGrade5::TrySendChatMessageOver5GradeHero(const HeroInfo& heroInfo, bool isHonorShop) {
    if (const HeroSpec& hero = Specs().HeroSpec->FindByName(heroInfo.UniqueName);
        hero.Grade >= HeroGrade::Grade5)
        Game().Chat->GeneralChannel.NoticeTakedHero(hero, Shop(isHonorShop));
}

void SendChatMessageOverGrade5::TrySendChatMessageOver5GradeEquip(const ItemInstance& item,
                                                                  bool isHonorShop) {
    // No check is needed here, as NoticeTakedItem looks at the grade and the kind of item itself.
    Game().Chat->GeneralChannel.NoticeTakedItem(item, Shop(isHonorShop));
}

} // namespace inn
