#include "guild/joining/UiWinCreateGuild.h"

#include "app/GameInstance.h"
#include "app/account/AccountProcedure.h"
#include "constants/ClientConstants.h"
#include "data/constants/VornhollowConstants.h"
#include "data/guild/GuildLimits.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "guild/GuildFailures.h"
#include "guild/emblem/EmblemSelection.h"
#include "guild/joining/GuildForm.h"
#include "guild/windows/UiWinGuild.h"
#include "items/payment/UiWinSimpleConfirmUse.h"
#include "net/NetworkAPI.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/texts/BBCodeProcedure.h"

namespace inn {

BINDABLE(UiWinCreateGuild, Component, NameInput, DescriptionInput, JoinType, EmblemChoice, GemCost,
         OnClicked_CheckGuildName, OnClicked_Create);

static void Found(const CreateGuildRequestInfo& request) {
    const auto onAnswer = [](std::int64_t guildId) {
        if (guildId < 0) {
            UiWinSimpleNotification::CreateA1(ConstString.UI_GuildCreateFailMsg, &CloseAllWindows);
            return;
        }
        AccountProcedure::Pay(CostType::Gem, VornhollowConstants.GuildCreateGemCost);
        UiWinSimpleNotification::CreateA1(ConstString.UI_GuildCreateSuccessMsg, &UiWinGuild::Reopen);
    };
    Game().Network().Guild.CreateGuild(request, onAnswer, TellGuildFailure);
}

void UiWinCreateGuild::Initialize() {
    GemCost->SetAmount(VornhollowConstants.GuildCreateGemCost);
    if (std::exchange(isInitialized, true))
        return;
    NameInput->Placeholder = ConstString.UI_PleaseInputName;
    DescriptionInput->MaxLength = GuildLimits::TextLength;
    JoinType->Choose(false);
    EmblemChoice->Show(0, ClientConstants::AvailableGuildCountryCodes.front());
}

void UiWinCreateGuild::OnClicked_CheckGuildName() {
    CheckGuildName(BBCodeProcedure::RemoveBBCode(NameInput->Value), &TellGuildNameIsFree);
}

void UiWinCreateGuild::OnClicked_Create() {
    const CreateGuildRequestInfo request{.Name = BBCodeProcedure::RemoveBBCode(NameInput->Value),
                                         .CountryCode = EmblemChoice->FlagPreview->CountryCode(),
                                         .LogoID = EmblemChoice->LogoPreview->LogoID(),
                                         .Description =
                                             BBCodeProcedure::RemoveBBCode(DescriptionInput->Value),
                                         .Notice = "",
                                         .IsPrivateGuild = JoinType->IsPrivate()};
    CheckGuildName(request.Name, Bind(this, [request] {
                       UiWinSimpleConfirmUseGem::Create(VornhollowConstants.GuildCreateGemCost,
                                                        ConstString.UI_ToCreateGuild,
                                                        [request] { Found(request); });
                   }));
}

} // namespace inn
