// How mails look. The server sends only a type and parameters; the table "MailTemplate" has the rest.
#pragma once

#include "social/mail/MailBoxItemData.h"

#include <string_view>

namespace inn {

struct MailTemplateData {
    Text MailType;
    inn::MailBoxType MailBoxType = inn::MailBoxType::Invalid;
    Text RewardIcon;
    Text ActionText, MessageTemplateName; // keys of the message templates' texts
};

struct MailBoxItemTemplateProcessor {
    // A type without a row gets that of "Unknown_MailType". Throws where the table lacks that too.
    static const MailTemplateData& GetMailTemplate(std::string_view mailType);
    static MailBoxItemData GenerateMailBoxItemData(const MailInfoViewOnly& mail);
};

// What a mail is, by the box of its template.
MailBoxType BoxOf(const MailInfoViewOnly& mail);
bool IsRewardMail(const MailInfoViewOnly& mail);
bool IsTextMail(const MailInfoViewOnly& mail);
bool IsUnreadTextMail(const MailInfoViewOnly& mail);

} // namespace inn
