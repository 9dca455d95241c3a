/*
 * Fills templates in two stages: first the "+" keywords are derived from the given ones and added
 * to the map, then every "{key}" in the text is replaced by its value. Chat and mail both go
 * through FromTemplate, which works on a copy of the parameters and finds the template by name.
 * Chat values are cleaned with OneLine before that. The variant for an account skips the first
 * stage and knows a single keyword.
 */
#include "social/MessageFormatter.h"

#include "app/account/AccountData.h"
#include "data/SpecManagers.h"
#include "data/constants/MailTypes.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/shop/CashShopSpecManager.h"
#include "data/texts/LangSpecManager.h"
#include "foundation/text/Format.h"
#include "foundation/text/ReadNumber.h"
#include "social/PlainText.h"
#include "wire/Chat.h"
#include "wire/Social.h"

#include <algorithm>
#include <stdexcept>

namespace inn {

namespace {

using Keywords = Map<Text, Text>;

// Does not return, which lets callers use the pointer or the optional right after their check.
[[noreturn]] void ThrowUnknown(std::string_view what, const Text& value) {
    throw std::invalid_argument(Format("A message names the {0} {1}, which there is not.", what, value));
}

int NumberIn(const Text& text) {
    // The -1 stands unless ReadNumber puts a number in its place, and is then looked up like any
    // other index.
    int number = -1;
    ReadNumber(text, number);
    return number;
}

// Takes the index under either of two keys, the shared constant first. A message without one is
// left alone, while an index without an item throws.
void AddItem(Keywords& keywords) {
    const Text* index = keywords.Find(SharedConstants::MailParameter_BaseItemIndex);
    if (!index)
        index = keywords.Find("base_item_index");
    if (!index)
        return;
    const ItemGenBaseSpec* const item = Specs().ItemGenSpec->FindBaseSpec(NumberIn(*index));
    if (!item)
        ThrowUnknown("item", *index);
    const std::string name = Specs().ItemNameLangSpec->FindByName(item->UiNameId);
    const Text* const champion = keywords.Find("userName");
    keywords["+base_item_index"] = *index;
    // With a "userName" the item's name is itself a format that takes the player's name; otherwise
    // it is used as it stands.
    keywords["+base_item_ui_name"] = champion ? Format(name, *champion) : name;
    keywords["+base_item_icon_name"] = item->IconName;
    // AddItemKind reads this key next, so a message that names just an item gets the name of its
    // kind as well.
    keywords[SharedConstants::MailParameter_ItemSubCategory] = ToText(item->ItemSubCategory);
}

void AddItemKind(Keywords& keywords) {
    const Text* const name = keywords.Find(SharedConstants::MailParameter_ItemSubCategory);
    if (!name)
        return;
    const auto kind = FromText<ItemSubCategory>(*name);
    if (!kind)
        ThrowUnknown("kind of item", *name);
    // Invalid is a known kind and does not throw, but it adds no name, so the keyword stays
    // visible in the text.
    if (kind != ItemSubCategory::Invalid)
        keywords["+item_sub_category_name"] = Specs().ItemKindLang->FindByName(ToText(*kind));
}

void AddItemGrade(Keywords& keywords) {
    constexpr const char* grades[] = {"[D]", "[C]", "[B]", "[A]", "[S]", "[SR]"};
    const Text* const grade = keywords.Find("item_grade");
    // Grades count from 1: "1" gives [D] and "6" gives [SR]. A missing grade becomes 0 and, like a
    // number out of range, adds nothing.
    const int number = grade ? NumberIn(*grade) : 0;
    if (number >= 1 && number <= std::ssize(grades))
        keywords["+item_grade"] = grades[number - 1];
}

void AddNames(Keywords& keywords) {
    if (const Text* const place = keywords.Find("take_location_type")) {
        const Text name = Specs().LocationNameLangSpec->FindByName(*place);
        // A place without a translation is shown by its raw value.
        keywords["+take_location_name"] = name.IsEmpty() ? *place : name;
    }
    if (const Text* const index = keywords.Find(SharedConstants::MailParameter_CashShopProductIndex)) {
        const CashShopSpec* const product =
            Specs().CashShopSpecManager->GetCashShopSpecByIndex(NumberIn(*index));
        if (!product)
            ThrowUnknown("product", *index);
        keywords["+product_ui_name"] = Specs().CashShopLang->FindByName(product->UiNameID);
    }
    if (const Text* const hero = keywords.Find("hero_unique_name"))
        keywords["+hero_name"] = Specs().HeroNameLangSpec->FindByName(*hero);
    if (const Text* const product = keywords.Find("guildshop_product_lang"))
        keywords["+guildshop_product_name"] = Specs().GuildShopLang->FindByName(*product);
}

// A line break would let a player begin a line in somebody else's name.
std::string OneLine(const Text& written) {
    std::string line = PlainText(written);
    std::ranges::replace(line, '\n', ' ');
    return line;
}

std::string FromTemplate(std::string_view templateName, const Keywords& given, const Keywords& added) {
    Keywords keywords = given.Copy();
    // Added after the copy, so the real sender replaces a parameter that is also called
    // "sender_name".
    for (const auto& [key, value] : added)
        keywords[key] = value;
    return MessageFormatter::FormatWithPreDefinedKeyWords(
        Specs().MessageTemplateNameLangSpec->FindByName(templateName), keywords);
}

} // namespace

std::string MessageFormatter::Format(std::string_view format, const Keywords& parameters) {
    // Other players choose the values, and each may multiply the places for the next.
    constexpr std::size_t longest = 16384;
    std::string text(format);
    for (const auto& [key, value] : parameters) {
        const std::string place = "{" + key.Value() + "}";
        // The search goes on behind the inserted value, so a value that contains its own place is
        // not filled again and the loop ends. The length is tested before each replacement, so the
        // text can pass the limit by one value at most; places still open then stay as they are.
        for (auto at = text.find(place); at != text.npos && text.size() <= longest;
             at = text.find(place, at + value.Size()))
            text.replace(at, place.size(), value.Value());
    }
    return text;
}

std::string MessageFormatter::FormatWithPreDefinedKeyWords(std::string_view format, Keywords& parameters) {
    // Must run before AddItemKind, which reads the kind that this writes. Format comes last, once
    // all keywords are there.
    AddItem(parameters);
    AddItemKind(parameters);
    AddItemGrade(parameters);
    AddNames(parameters);
    return Format(format, parameters);
}

std::string MessageFormatter::FormatWithPreDefinedKeyWords(std::string_view format,
                                                           const AccountData& accountData) {
    return Format(format, {{"player_name", accountData.UserName()}});
}

std::string MessageFormatter::ChatMessageFormat(std::string_view messageTemplateName,
                                                const chat::ReceiveMessagePacket& message) {
    // Cleans each value before the lookups, so that looked-up names and icons are added untouched
    // afterwards.
    Keywords written = Empty;
    for (const auto& [key, value] : message.MessageParameters)
        written[key] = OneLine(value);
    return FromTemplate(
        messageTemplateName, written,
        {{"sender_name", OneLine(message.SenderName)}, {"message_type", OneLine(message.MessageType)}});
}

std::string MessageFormatter::MailMessageFormat(std::string_view messageTemplateName,
                                                const MailInfoViewOnly& mailData) {
    return FromTemplate(messageTemplateName, mailData.Parameters,
                        {{"sender_name", mailData.SenderName}, {"+mail_type", mailData.MailType}});
}

} // namespace inn
