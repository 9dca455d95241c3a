#include "guild/windows/UiWinGuildManage.h"

#include "app/GameInstance.h"
#include "app/account/PlayerData.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"
#include "guild/GuildFailures.h"
#include "guild/windows/GuildChanges.h"
#include "guild/windows/GuildMembers.h"
#include "net/NetworkAPI.h"
#include "social/PlainText.h"
#include "social/mail/windows/TextMailWindows.h"
#include "ui/dialogs/UiWinSimpleConfirm.h"
#include "ui/dialogs/UiWinSimpleNotification.h"

namespace inn {

BINDABLE(UiWinGuildManage, Component, NameButton, DescriptionButton, JoinTypeButton, LogoButton,
         MembersButton, JoinRequestsButton, MailButton, QuitButton, DeleteButton, OnClicked_NameButton,
         OnClicked_DescriptionButton, OnClicked_JoinTypeButton, OnClicked_LogoButton, OnClicked_MembersButton,
         OnClicked_JoinRequestsButton, OnClicked_MailButton, OnClicked_GuildDeleteButton);

void UiWinGuildManage::Initialize(const GuildRecord& guild) {
    guildInfo = guild;
    const GuildMemberType rank = Player().GuildDataManager->MyMemberType();
    if (rank == GuildMemberType::Invalid)
        return;
    for (const auto& button :
         {NameButton, DescriptionButton, JoinTypeButton, LogoButton, MailButton, DeleteButton})
        button->SetEnabled(rank == GuildMemberType::Master);
    for (const auto& button : {MembersButton, JoinRequestsButton})
        button->SetEnabled(rank >= GuildMemberType::ViceMaster);
    QuitButton->SetEnabled(rank == GuildMemberType::Member);
}

void UiWinGuildManage::OnClicked_NameButton() { UiWinPopUpChangeGuildName::Create(guildInfo); }
void UiWinGuildManage::OnClicked_DescriptionButton() { UiWinPopUpChangeGuildDescription::Create(guildInfo); }
void UiWinGuildManage::OnClicked_JoinTypeButton() { UiWinPopUpChangeGuildJoinType::Create(guildInfo); }
void UiWinGuildManage::OnClicked_LogoButton() { UiWinPopUpChangeGuildLogo::Create(guildInfo); }
void UiWinGuildManage::OnClicked_MembersButton() { ReloadGuild(*this, &UiWinPopUpGuildMemberManage::Create); }
void UiWinGuildManage::OnClicked_MailButton() { UiWinPopUpSendTextMail::Create({}, true); }

void UiWinGuildManage::OnClicked_JoinRequestsButton() {
    Game().Network().Guild.GetAllJoinRequestUser(Bind(this, &UiWinPopUpGuildJoinRequest::Create),
                                                 TellGuildFailure);
}

void UiWinGuildManage::OnClicked_GuildDeleteButton() {
    const bool isMaster = Player().GuildDataManager->AmIMaster();
    if (isMaster && guildInfo->MemberInfos.Count() > 1) {
        UiWinSimpleNotification::CreateA1(ConstString.UI_OnlyMasterInGuildBeforeDeleteGuildMsg);
        return;
    }
    const auto onLeft = [isMaster] {
        Player().GuildDataManager->UpdateGuildInfo({});
        UiWinSimpleNotification::CreateA1(isMaster ? ConstString.UI_GuildDeleteSuccessMsg
                                                   : ConstString.UI_GuildQuitSuccessMsg,
                                          &CloseAllWindows);
    };
    const Text& question =
        isMaster ? ConstString.UI_GuildDeleteQuestionMsg : ConstString.UI_GuildQuitQuestionMsg;
    UiWinSimpleConfirm::CreateB1(Format(question, PlainText(guildInfo->Name)), [isMaster, onLeft] {
        const services::Guild& guild = Game().Network().Guild;
        (isMaster ? guild.DeleteGuild : guild.QuitGuild)(onLeft, TellGuildFailure);
    });
}

} // namespace inn
