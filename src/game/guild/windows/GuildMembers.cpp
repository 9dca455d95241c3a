#include "guild/windows/GuildMembers.h"

#include "app/GameInstance.h"
#include "app/account/PlayerData.h"
#include "constants/Names.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"
#include "guild/GuildFailures.h"
#include "guild/windows/UiWinGuild.h"
#include "net/NetworkAPI.h"
#include "social/PlainText.h"
#include "social/mail/windows/TextMailWindows.h"
#include "social/ranking/RankDisplay.h"
#include "ui/dialogs/UiWinSimpleConfirm.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/lists/AdvenceListContent.h"

namespace inn {

BINDABLE(GuildPersonRow, BaseListItem, MascotTexture, LevelLabel, NameLabel, LastLoginLabel);
BINDABLE(UiGuildViceMasterButtonHandler, Component, ButtonLabel, ButtonSprite);
BINDABLE(UiGuildMemberListItem, GuildPersonRow, MasterIcon, RecentLabel, NormalGroup, ManageGroup,
         ViceMasterButton, ForceQuitButton, TransferButton, OnClicked_ViceMasterButton,
         OnClicked_SendMailButton, OnClicked_ForceQuitButton, OnClicked_TransferGuildButton);
BINDABLE(UiWinPopUpGuildMemberManage, UiWindow, MemberList);
BINDABLE(UiGuildJoinRequestListItem, GuildPersonRow, OnClicked_AcceptButton, OnClicked_RefuseButton);
BINDABLE(UiWinPopUpGuildJoinRequest, UiWindow, RequestList);

namespace {

// Something that is done to another player: it is asked, sent, and told. Both texts have a place for the
// name.
template <class Content> void AskAndSend(const Operation<void(Content)>& operation, const Content& content,
                                         const Text& userName, const Text& question, const Text& success,
                                         std::function<void()> afterwards = {}) {
    const auto tell = [message = Format(success, PlainText(userName)), afterwards] {
        UiWinSimpleNotification::CreateA1(message, afterwards);
    };
    UiWinSimpleConfirm::CreateB1(Format(question, PlainText(userName)),
                                 [operation, content, tell] { operation(content, tell, TellGuildFailure); });
}

} // namespace

template <class Person> void GuildPersonRow::ShowPerson(const Person& person) {
    ShowMascot(*MascotTexture, person.Mascot);
    LevelLabel->Text = Format("Lv.{0}", person.AccountLevel);
    NameLabel->Text = PlainText(person.UserName);
    LastLoginLabel->Text = LastSeenText(person.LastLoginTime);
}

// --- Members

void UiGuildViceMasterButtonHandler::SetFor(const GuildMemberInfo& member) {
    const bool isViceMaster = member.MemberType == GuildMemberType::ViceMaster;
    ButtonLabel->Text = isViceMaster ? ConstString.UI_DismissViceMaster : ConstString.UI_PromoteToViceMaster;
    ButtonSprite->Name =
        isViceMaster ? ClientConstants::CancelButtonSpriteName : ClientConstants::ActivatedButtonSpriteName2;
}

bool UiGuildMemberListItem::IsOwn() const {
    return data.MemberInfo->UserName == Player().AccountData.UserName();
}

void UiGuildMemberListItem::Init(const Data& shown) {
    data = shown;
    const GuildMemberInfo& member = *data.MemberInfo;
    ShowPerson(member);
    RecentLabel->Text = data.SortType == UiWinGuildInfo::ListSortType::RecendAttendCheck
                            ? Format(ConstString.UI_RecentAttendCheckFormat, member.RecentAttendCheckCount)
                            : Format(ConstString.UI_RecentGuildPointFormat, member.RecentGuildPoint);
    SetMasterIconState();

    const bool amIMaster = Player().GuildDataManager->AmIMaster();
    const bool isPlainMember = member.MemberType <= GuildMemberType::Member;
    ManageGroup->SetActive(data.ForMemberManage);
    ForceQuitButton->SetEnabled(isPlainMember);
    TransferButton->SetEnabled(isPlainMember && amIMaster);
    NormalGroup->SetActive(!data.ForMemberManage && !IsOwn());
    ViceMasterButton->Owner().SetActive(amIMaster);
    ViceMasterButton->SetFor(member);
}

void UiGuildMemberListItem::SetMasterIconState() {
    const GuildMemberType rank = data.MemberInfo->MemberType;
    MasterIcon->Name = rank == GuildMemberType::Master ? "ui_img_guildmaster" : "ui_img_guildvicemaster";
    MasterIcon->Owner().SetActive(rank >= GuildMemberType::ViceMaster);
}

void UiGuildMemberListItem::OnClicked_ViceMasterButton() {
    const bool isPromoted = data.MemberInfo->MemberType != GuildMemberType::ViceMaster;
    const auto onAnswer = [changed = data, isPromoted,
                           redraw = Bind(this, [this] { Init(data); })](const auto&) mutable {
        GuildDataManager& guild = *Player().GuildDataManager;
        GuildMemberInfo& member = changed.MemberInfo.Edit();
        member.MemberType = isPromoted ? GuildMemberType::ViceMaster : GuildMemberType::Member;
        isPromoted ? guild.AddViceMaster(member) : guild.RemoveViceMaster(member);
        redraw();
        changed.OnViceMasterChanged();
    };
    if (isPromoted)
        Game().Network().Guild.AddViceMaster({data.MemberInfo->UserID}, onAnswer, TellGuildFailure);
    else
        Game().Network().Guild.RemoveViceMaster({data.MemberInfo->UserID}, onAnswer, TellGuildFailure);
}

void UiGuildMemberListItem::OnClicked_SendMailButton() {
    if (!IsOwn())
        UiWinPopUpSendTextMail::Create(data.MemberInfo->UserName, false);
}

void UiGuildMemberListItem::OnClicked_ForceQuitButton() {
    const Text& name = data.MemberInfo->UserName;
    AskAndSend(Game().Network().Guild.ForceQuitGuild, name, name, ConstString.UI_GuildForceQuitMsgFormat,
               ConstString.UI_GuildForceQuitCompleteMsgFormat);
}

void UiGuildMemberListItem::OnClicked_TransferGuildButton() {
    const Text& name = data.MemberInfo->UserName;
    AskAndSend(Game().Network().Guild.TransferGuild, name, name, ConstString.UI_GuildTransferMsgFormat,
               ConstString.UI_GuildTransferCompleteMsgFormat, &UiWinGuild::Reopen);
}

void UiWinPopUpGuildMemberManage::Create(const GuildRecord& guild) {
    if (guild->MemberInfos.Count() <= 1) {
        UiWinSimpleNotification::CreateA1(ConstString.UI_NoGuildMember);
        return;
    }
    const auto window = Push<UiWinPopUpGuildMemberManage>("UI2/Window/Guild/WinPopUpGuildMemberManage");
    window->Init(guild);
    window->Show();
}

void UiWinPopUpGuildMemberManage::Init(const GuildRecord& guild) {
    List<UiGuildMemberListItem::Data> rows = Empty;
    for (const GuildMemberInfo& member : guild->MemberInfos)
        if (member.UserName != Player().AccountData.UserName())
            rows.Add({.ForMemberManage = true, .MemberInfo = member});
    MemberList->SetData(rows, true);
}

void UiWinPopUpGuildMemberManage::Refresh() {
    UiWindow::Refresh();
    ReloadGuild(*this, Bind(this, &UiWinPopUpGuildMemberManage::Init));
}

// --- Applicants

void UiGuildJoinRequestListItem::Init(const AccountEnquiryResult& shown) {
    applicant = shown;
    ShowPerson(applicant);
}

void UiGuildJoinRequestListItem::OnClicked_AcceptButton() {
    AskAndSend(Game().Network().Guild.AcceptJoinGuild, applicant.UserID, applicant.UserName,
               ConstString.UI_GuildJoinRequestAcceptMsgFormat,
               ConstString.UI_GuildJoinRequestAcceptCompleteMsgFormat);
}

void UiGuildJoinRequestListItem::OnClicked_RefuseButton() {
    AskAndSend(Game().Network().Guild.RefuseJoinGuild, applicant.UserID, applicant.UserName,
               ConstString.UI_GuildJoinRequestRefuseMsgFormat,
               ConstString.UI_GuildJoinRequestRefuseCompleteMsgFormat);
}

void UiWinPopUpGuildJoinRequest::Create(const List<AccountEnquiryResult>& applicants) {
    if (applicants.IsEmpty()) {
        UiWinSimpleNotification::CreateA1(ConstString.UI_NoGuildJoinRequest);
        return;
    }
    const auto window = Push<UiWinPopUpGuildJoinRequest>("UI2/Window/Guild/WinPopUpGuildJoinRequest");
    window->Init(applicants);
    window->Show();
}

void UiWinPopUpGuildJoinRequest::Init(const List<AccountEnquiryResult>& applicants) {
    RequestList->SetData(applicants, true);
}

void UiWinPopUpGuildJoinRequest::Refresh() {
    UiWindow::Refresh();
    // A player who has lost the rank must not be told so again each time the notice closes.
    Game().Network().Guild.GetAllJoinRequestUser(
        Bind(this, &UiWinPopUpGuildJoinRequest::Init),
        TellGuildFailureBut(ServerFailureType::UnauthorizedGuildOperation, Bind(this, &UiWindow::Hide)));
}

} // namespace inn
