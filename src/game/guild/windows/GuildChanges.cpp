/*
 * Sends the master's changes of name, description, join type and emblem to the server, and writes
 * them into the guild's record once it agrees. Each popup is opened through PushFor, which gives
 * it the record. The free changes share one path: Confirm takes a request with the present values,
 * replaces its own fields and passes it to Modify. The name has a path of its own, as it costs
 * gems and is checked before it is sent.
 */
#include "guild/windows/GuildChanges.h"

#include "app/GameInstance.h"
#include "app/account/AccountProcedure.h"
#include "data/constants/VornhollowConstants.h"
#include "data/formulas/Guild.h"
#include "data/guild/GuildLimits.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"
#include "guild/GuildFailures.h"
#include "guild/emblem/EmblemSelection.h"
#include "guild/joining/GuildForm.h"
#include "items/payment/CheckCost.h"
#include "net/NetworkAPI.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/procedures/CommonProcedure.h"

#include <tuple>

namespace inn {

BINDABLE(GuildChangeWindow, UiWindow);
BINDABLE(UiWinPopUpChangeGuildName, GuildChangeWindow, NameInput, BlockDescriptionLabel, GemCost,
         OnClicked_CheckGuildName, OnClicked_Confirm);
BINDABLE(UiWinPopUpChangeGuildDescription, GuildChangeWindow, DescriptionInput, OnClicked_Confirm);
BINDABLE(UiWinPopUpChangeGuildJoinType, GuildChangeWindow, JoinType, OnClicked_Confirm);
BINDABLE(UiWinPopUpChangeGuildLogo, GuildChangeWindow, EmblemChoice, OnClicked_Confirm);

// What a request to modify can change, of the request or of the guild.
static auto Modifiable(auto& guild) {
    // The tuple holds references, so one function serves both to compare two sides and to assign
    // one to the other. A field left out here would count as unchanged in Modify and would not
    // reach the record.
    return std::tie(guild.Description, guild.IsPrivateGuild, guild.LogoID, guild.CountryCode);
}

template <class Window>
Ref<Window> GuildChangeWindow::PushFor(const GuildRecord& guild, std::string_view templatePath) {
    // The record is set before Show; callers fill the controls afterwards, through the returned
    // window.
    const auto window = Push<Window>(templatePath);
    window->info = guild;
    window->Show();
    return window;
}

CreateGuildRequestInfo GuildChangeWindow::Unchanged() const {
    return CommonCalculator::CreateModifyRequestInfoFromGuildInfo(*info);
}

void GuildChangeWindow::Modify(const CreateGuildRequestInfo& request, const Text& success) {
    // Compares values, not edits: a text changed and then changed back counts as no change, and no
    // request is sent.
    if (Modifiable(request) == Modifiable(*info)) {
        UiWinSimpleNotification::CreateA1(ConstString.UI_GuildStatusNoChangedMsg);
        return;
    }
    // The record and the request are captured by value, so the answer does not depend on the
    // popup's own fields. It is mutable because the captured record is edited.
    const auto onAnswer = [guild = info, request, success,
                           close = Bind(this, &UiWindow::Hide)](const GuildInfo&) mutable {
        // Writes through the references into the record, with the values that were sent rather
        // than those in the answer.
        Modifiable(guild.Edit()) = Modifiable(request);
        // The close callback goes to the notice, which ties the popup's closing to it.
        UiWinSimpleNotification::CreateA1(success, close);
    };
    Game().Network().Guild.ModifyGuild(request, onAnswer, TellGuildFailure);
}

// --- The name

static std::string RenameBlockText() {
    // Used both in the popup and for the server's refusal, so the two give the same number of
    // days.
    return Format(ConstString.UI_GuildNameBlockDescriptionLabel, GuildLimits::RenameBlockDays);
}

void UiWinPopUpChangeGuildName::Create(const GuildRecord& guild) {
    const auto window = PushFor<UiWinPopUpChangeGuildName>(guild, "UI2/Window/Guild/WinPopUpChangeGuildName");
    window->NameInput->MaxLength = GuildLimits::NameLength;
    window->NameInput->Focus();
    window->BlockDescriptionLabel->Text = RenameBlockText();
    window->GemCost->SetAmount(VornhollowConstants.GuildNameChangeGemCost);
}

void UiWinPopUpChangeGuildName::CheckName(std::function<void()> whenFree) {
    // The guild's present name is turned away without asking the server, and whenFree is not run.
    if (info->Name == NameInput->Value)
        UiWinSimpleNotification::CreateA1(ConstString.UI_GuildNameNotVerified);
    else
        CheckGuildName(NameInput->Value, std::move(whenFree));
}

void UiWinPopUpChangeGuildName::OnClicked_CheckGuildName() { CheckName(&TellGuildNameIsFree); }

void UiWinPopUpChangeGuildName::OnClicked_Confirm() {
    // The gems are checked first, so a player short of them causes no name check.
    if (!AccountProcedure::CanPay(CostType::Gem, VornhollowConstants.GuildNameChangeGemCost))
        return CommonProcedure::CreateNotEnoughGemPopUp();
    // The name is captured at the click, so the one sent is the one that was checked, even if the
    // input has been edited in the meantime.
    CheckName(Bind(this, [this, name = NameInput->Value] { Send(name); }));
}

void UiWinPopUpChangeGuildName::Send(const Text& name) {
    const auto onChanged = [guild = info, name, close = Bind(this, &UiWindow::Hide)]() mutable {
        // The gems are deducted only after the server has changed the name, by the same constant
        // that was shown and checked.
        AccountProcedure::Pay(CostType::Gem, VornhollowConstants.GuildNameChangeGemCost);
        guild.Edit().Name = name;
        UiWinSimpleNotification::CreateA1(ConstString.UI_GuildNameChangedMsg, close);
    };
    // The refusal over the rename block gets its own text with the number of days; other failures
    // are left to TellGuildFailureBut.
    Game().Network().Guild.ChangeGuildName(name, onChanged,
                                           TellGuildFailureBut(ServerFailureType::CannotChangeUserName, [] {
                                               UiWinSimpleNotification::CreateA1(RenameBlockText());
                                           }));
}

// --- What costs nothing

void UiWinPopUpChangeGuildDescription::Create(const GuildRecord& guild) {
    const auto window =
        PushFor<UiWinPopUpChangeGuildDescription>(guild, "UI2/Window/Guild/WinPopUpChangeGuildDescription");
    window->DescriptionInput->Value = guild->Description;
    window->DescriptionInput->MaxLength = GuildLimits::TextLength;
}

void UiWinPopUpChangeGuildDescription::OnClicked_Confirm() {
    CreateGuildRequestInfo request = Unchanged();
    request.Description = DescriptionInput->Value;
    Modify(request, ConstString.UI_GuildDescriptionChangedMsg);
}

void UiWinPopUpChangeGuildJoinType::Create(const GuildRecord& guild) {
    // Starts from the guild's present type, so confirming without a choice ends in the notice that
    // nothing changed.
    PushFor<UiWinPopUpChangeGuildJoinType>(guild, "UI2/Window/Guild/WinPopUpChangeGuildJoinType")
        ->JoinType->Choose(guild->IsPrivateGuild);
}

void UiWinPopUpChangeGuildJoinType::OnClicked_Confirm() {
    CreateGuildRequestInfo request = Unchanged();
    request.IsPrivateGuild = JoinType->IsPrivate();
    Modify(request, ConstString.UI_GuildJoinTypeChangedMsg);
}

void UiWinPopUpChangeGuildLogo::Create(const GuildRecord& guild) {
    PushFor<UiWinPopUpChangeGuildLogo>(guild, "UI2/Window/Guild/WinPopUpChangeGuildLogo")
        ->EmblemChoice->Show(guild->LogoID, guild->CountryCode);
}

void UiWinPopUpChangeGuildLogo::OnClicked_Confirm() {
    CreateGuildRequestInfo request = Unchanged();
    // Logo and country go in one request, and a change to either is enough for it to be sent.
    request.LogoID = EmblemChoice->LogoPreview->LogoID();
    request.CountryCode = EmblemChoice->FlagPreview->CountryCode();
    Modify(request, ConstString.UI_GuildLogoChangedMsg);
}

} // namespace inn
