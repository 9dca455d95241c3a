#include "guild/GuildFailures.h"

#include "app/account/PlayerData.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bind.h"
#include "guild/raid/GuildRaidProcedure.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/windows/MainUiConnector.h"

#include <algorithm>

namespace inn {

namespace {

using Messages = InterfaceMessages;
using enum ServerFailureType;

struct Reaction {
    ServerFailureType Failure;
    Text InterfaceMessages::* Notice = nullptr;
    void (*Action)() = nullptr; // in place of a notice
};

constexpr Reaction reactions[] = {
    {GuildNotJoined, nullptr, &TellLeftTheGuild},
    {UnauthorizedGuildOperation, &Messages::UI_NotAuthorizedByGuild},
    {NotEnoughGold, &Messages::UI_CannotBuyPopUp_NotEnoughGoldMsg},
    {NotEnoughGem, &Messages::UI_CannotBuyPopUp_NotEnoughGemMsg},
    {NotEnoughGuildPoint, &Messages::UI_NotEnoughGuildPoint},

    {GuildSearchFailed, &Messages::UI_SearchGuildFailed},
    {GuildNotExists, &Messages::UI_GuildNotExist},
    {GuildIsFull, &Messages::UI_GuildIsFull},
    {AlreadyGuildJoined, &Messages::UI_AlreadyGuildJoined},
    {AlreadySendGuildJoinRequest, &Messages::UI_AlreadySentGuildJoinRequest},
    {InvalidGuildJoinRequest, &Messages::UI_InvalidGuildJoinRequest},

    {GuildNameExist, &Messages::UI_GuildNameExists},
    {GuildNameNotVerified, &Messages::UI_GuildNameNotVerified},
    {InvalidGuildNotice, &Messages::UI_GuildNoticeInvalid},
    {GuildCannotBeDeleted, &Messages::UI_OnlyMasterInGuildBeforeDeleteGuildMsg},
    {GuildMasterCannotQuitGuild, &Messages::UI_GuildMasterCannotDeleteAccount},
    {GuildFloorIsReinforcing, &Messages::UI_GuildCannotTransferWhenReinforcing},

    {GuildAttendRewardIsNull, &Messages::UI_CannotReceiveGuildAttendReward},
    {AlreadyGuildAttendRewardReceived, &Messages::UI_AlreadyGuildAttendRewardReceived},
    {GuildShopPurchaseCountExceeded, &Messages::UI_GuildShop_NormalShopProductPurchaseCountExceed},

    {NoHero, &Messages::UI_NoHeroInReinforcement},
    {MasterMustVolunteerHero, &Messages::UI_GuildReinforce_MasterMustVolunteerMoreThanOne},
    {NotEnoughGuildLevel, &Messages::UI_CannotGuildReinforce},
    {GuildFloorIsNotReinforcing, &Messages::UI_GuildStatusNoChangedMsg},
    {GuildReinforceIsNotCompleted, &Messages::UI_GuildStatusNoChangedMsg},

    {GuildRaidSeasonEnded, nullptr, &TellRaidSeasonOver},
    {GuildRaidExplorationIsAlreadyCompleted, &Messages::UI_GuildRaidExplorationAlreadyCompleted},
    {GuildRaidExplorationIsNotCompleted, &Messages::UI_GuildStatusNoChangedMsg},
    {GuildRaidBossNotSummoned, &Messages::UI_GuildRaid_NoSummonedBoss},
    {GuildRaidBossAlreadyEliminated, &Messages::UI_GuildRaid_AlreadyBossEliminated},
    {GuildRaidBossNotYetEliminated, &Messages::UI_GuildRaidExploreTab_AlreadyBossSummoned},
};

} // namespace

FailoverActions TellGuildFailure(ServerFailureType failure) {
    const auto reaction = std::ranges::find(reactions, failure, &Reaction::Failure);
    if (reaction == std::end(reactions))
        return FailoverActions::RunDefaultFailover;
    if (reaction->Action)
        reaction->Action();
    else
        UiWinSimpleNotification::CreateA1(ConstString.*reaction->Notice);
    return FailoverActions::NONE;
}

FailoverDelegate TellGuildFailureBut(ServerFailureType own, std::function<void()> answer) {
    return [own, answer = std::move(answer)](ServerFailureType failure) {
        if (failure != own)
            return TellGuildFailure(failure);
        answer();
        return FailoverActions::NONE;
    };
}

void TellLeftTheGuild() {
    CloseAllWindows();
    Player().GuildDataManager->UpdateGuildInfo({});
    UiWinSimpleNotification::CreateA1(ConstString.UI_GuildNotJoined,
                                      &GuildRaidProcedure::ReleaseAllExploringHeroes);
}

void TellRaidSeasonOver() {
    CloseAllWindows();
    UiWinSimpleNotification::CreateA1(ConstString.UI_GuildRaidSeasonEnded,
                                      &GuildRaidProcedure::ReleaseAllExploringHeroes);
}

void ReloadGuild(Component& asker, std::function<void(const GuildRecord&)> show) {
    Player().GuildDataManager->Reload(Bind(&asker, [show = std::move(show)](const GuildRecord& guild) {
        guild ? show(guild) : TellLeftTheGuild();
    }));
}

void CloseAllWindows() { MainUiConnector::Instance->WindowStack->CloseAllWindowStack(); }

} // namespace inn
