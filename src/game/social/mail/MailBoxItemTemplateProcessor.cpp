/*
 * Turns a mail as the server sent it into the data that a row shows. The mail's type picks a
 * template, which gives the icon, the button's text, the message and the box. The tests at the end
 * class a mail by that box, so they go through the same lookup as the rows and cannot disagree
 * with them.
 */
#include "social/mail/MailBoxItemTemplateProcessor.h"

#include "data/SpecManagers.h"
#include "data/constants/MailTypes.h"
#include "data/constants/TableNames.h"
#include "data/tables/JsonSpecLoader.h"
#include "data/texts/ConstString.h"
#include "data/texts/LangSpecManager.h"
#include "engine/records/Derive.h"
#include "social/MessageFormatter.h"

#include <stdexcept>

DESCRIBE(inn::MailTemplateData);

namespace inn {

const MailTemplateData& MailBoxItemTemplateProcessor::GetMailTemplate(std::string_view mailType) {
    // Loaded at the first call and kept until the program ends, so the references handed out stay
    // valid.
    static const auto templates =
        JsonSpecLoader::Load<List<MailTemplateData>>(SharedConstants::SpecName_MailTemplate);
    // The names form the outer loop, so the whole table is searched for the exact type before the
    // fallback counts, wherever its row stands.
    for (const std::string_view wanted : {mailType, std::string_view("Unknown_MailType")})
        for (const MailTemplateData& row : templates)
            if (row.MailType.Value() == wanted)
                return row;
    throw std::runtime_error("There is no template for mails of the type " + std::string(mailType));
}

// A line for what comes with a mail. Who comes is seen when the book opens.
static std::string ContentsLine(const MailInfoViewOnly& mail) {
    Map<Text, Text> keywords = mail.Parameters.Copy();
    // An item index wins over a money type. A mail with neither gets an empty string, so its
    // message starts without a blank line.
    if (keywords.Find(SharedConstants::MailParameter_BaseItemIndex))
        return MessageFormatter::FormatWithPreDefinedKeyWords("{+base_item_ui_name}\n", keywords);
    const Text* const money = keywords.Find(SharedConstants::MailType_IssueMoneyParam_MoneyType);
    return money ? Specs().ItemKindLang->FindByName(*money) + "\n" : "";
}

MailBoxItemData MailBoxItemTemplateProcessor::GenerateMailBoxItemData(const MailInfoViewOnly& mail) {
    const MailTemplateData& row = GetMailTemplate(mail.MailType);
    return {.ID = mail.ID,
            .SenderName = mail.SenderName.IsEmpty() ? ConstString.MailSender_System_Text : mail.SenderName,
            .Message =
                ContentsLine(mail) + MessageFormatter::MailMessageFormat(row.MessageTemplateName, mail),
            .RewardIconSpriteName = row.RewardIcon,
            .MailBoxType = row.MailBoxType,
            .ExpireTime = mail.ExpireTime,
            .ActionButtonText = Specs().MessageTemplateNameLangSpec->FindByName(row.ActionText),
            .SourceData = mail};
}

MailBoxType BoxOf(const MailInfoViewOnly& mail) {
    return MailBoxItemTemplateProcessor::GetMailTemplate(mail.MailType).MailBoxType;
}

// A mail that falls back to "Unknown_MailType" is judged by the box of that row.
bool IsRewardMail(const MailInfoViewOnly& mail) {
    const MailBoxType box = BoxOf(mail);
    return box == MailBoxType::ItemGachaMailBox || box == MailBoxType::GiftMailBox;
}

bool IsTextMail(const MailInfoViewOnly& mail) { return BoxOf(mail) == MailBoxType::TextMail; }

bool IsUnreadTextMail(const MailInfoViewOnly& mail) { return IsTextMail(mail) && !mail.TextMailRead; }

} // namespace inn
