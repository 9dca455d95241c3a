#include "social/MessageFormatter.h"

#include "social/chat/ChatMessageTemplateProcessor.h"
#include "tests/game/items/ItemTablesFixture.h"
#include "wire/Chat.h"

namespace inn {
namespace {

class MessageWords : public ItemTablesFixture {
protected:
    MessageWords() { account.SetAccountLang(LanguageType::English); }
};

TEST_F(MessageWords, AreFilledInInTheirOrderAndLookedUp) {
    const struct {
        const char* Format;
        Map<Text, Text> Parameters;
        const char* Said;
    } cases[] = {
        {"{a}{b}{c}", {{"a", "{b}"}, {"b", "{a}"}}, "{a}{a}{c}"},
        {"<{a}>", {{"a", Text()}}, "<>"},
        {"{a}{a}", {{"a", "{a}!"}}, "{a}!{a}!"},
        {"{+item_grade}", {{"item_grade", "6"}}, "[SR]"},
        {"{+item_grade}", {{"item_grade", "0"}}, "{+item_grade}"},
        {"{+base_item_ui_name} {itemsubcategory}",
         {{"base_item_index", "7001"}, {"baseitemindex", "6001"}},
         "Bread Food"},
        {"{+take_location_name}", {{"take_location_type", "Nowhere"}}, "Nowhere"},
        {"{+hero_name}", {{"hero_unique_name", "Oskavine_01"}}, "Oskavine"},
    };
    for (auto [format, parameters, said] : cases)
        EXPECT_EQ(MessageFormatter::FormatWithPreDefinedKeyWords(format, parameters), said);

    for (const char* key : {"baseitemindex", "itemsubcategory", "cashshopproductindex"}) {
        Map<Text, Text> parameters{{key, "nonsense"}};
        EXPECT_THROW(MessageFormatter::FormatWithPreDefinedKeyWords("", parameters), std::invalid_argument)
            << key;
    }
}

TEST_F(MessageWords, CannotBeBlownUpByTheirSender) {
    Map<Text, Text> parameters;
    for (int key = 0; key < 40; ++key)
        parameters[std::to_string(key)] = Format("{0}{0}", "{" + std::to_string(key + 1) + "}");
    EXPECT_LT(MessageFormatter::Format("{0}", parameters).size(), 20000);
}

TEST_F(MessageWords, OfTheChatAreMaskedAndNeverWithoutATemplate) {
    const auto line = ChatMessageTemplateProcessor::GenerateChatMessageListItem(
        {.SenderName = "Ella",
         .MessageType = "general_message",
         .MessageParameters = {{"message", "oh shit"}}});
    EXPECT_EQ(line.Message, "oh ----");
    EXPECT_EQ(line.Parameters.Count(), 1);
    EXPECT_EQ(ChatMessageTemplateProcessor::GetMessageTemplate("from_the_future")->MessageType, "unknown");
}

} // namespace
} // namespace inn
