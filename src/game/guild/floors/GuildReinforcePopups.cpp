/*
 * Runs the popups for one floor's work. The detail popup keeps the floor's status and level row,
 * estimates progress anew on each update, and hands both to the selection popup when the player
 * wants to send heroes. The selection popup leaves picking and confirming to its base class and
 * supplies the estimate and the request. The result popup is filled once, from the answer that
 * completes the work. Each Create pushes its window, fills it and only then shows it.
 */
#include "guild/floors/GuildReinforcePopups.h"

#include "app/GameInstance.h"
#include "app/account/PlayerData.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "foundation/log/LoggerYelt.h"
#include "foundation/text/Format.h"
#include "guild/GuildFailures.h"
#include "guild/floors/GuildVolunteers.h"
#include "net/NetworkAPI.h"

#include <algorithm>

namespace inn {

BINDABLE(UiWinPopUpGuildReinforceHeroSelection, GuildHeroSelectionWindow, Step, ProductionPowerLabel,
         RemainTimeLabel);
BINDABLE(UiWinPopUpGuildReinforceDetail, UiWindow, Step, WorkingProgressBar, WorkingProgressBarLabel,
         RemainedTimeLabel, Volunteers, VolunteerButton, OnClicked_VolunteerButton,
         OnClicked_AccelerationButton);
BINDABLE(UiWinPopUpGuildReinforceResult, UiWindow, TargetFloorLabel, Step, MyReinforceArea, Volunteers);

// --- Sending heroes

Ref<UiWinPopUpGuildReinforceHeroSelection>
UiWinPopUpGuildReinforceHeroSelection::Create(const GuildReinforceSpec& spec,
                                              const GuildFloorStatusInfo& info) {
    const auto window =
        Push<UiWinPopUpGuildReinforceHeroSelection>("UI2/Window/Guild/WinPopUpGuildReinforceHeroSelection");
    // ShowEstimate reads this row, the floor's status and the selected heroes, so both are stored
    // and Begin is called before it.
    window->nextReinforceSpec = NextLevelOf(spec);
    window->guildFloorStatusInfo = info;
    window->Step->Show(spec);
    window->Begin(FloorWork, info.MyReinforceInfo->Heroes, ParamType::BuildPoint);
    window->ShowEstimate();
    window->Show();
    return window;
}

// Runs on every update too, so the numbers follow the clock as well as the picks. Without a next
// level the labels stay as they are.
void UiWinPopUpGuildReinforceHeroSelection::ShowEstimate() {
    if (!nextReinforceSpec)
        return;
    // The selected heroes stand in for those the player has at work, so the estimate tells what
    // confirming would bring.
    const ProductionInfo production =
        GetProductionInfo(Player().AccountData.UserID, guildFloorStatusInfo, Selected(), nextReinforceSpec);
    ProductionPowerLabel->Text =
        Format("{0:n1}/{1:n0}", production.totalProdPower, nextReinforceSpec->RequiredProductionPower);
    RemainTimeLabel->Text = production.RemainedTimeText();
    CurrentProgressBar->Value = static_cast<float>(production.progressRatio);
    // On an idle floor the percentage is fixed at 0%, while the power and the remaining time
    // already count the selected heroes.
    ProgressBarLabel->Text = guildFloorStatusInfo.IsReinforcing ? production.PercentText() : "0%";
}

void UiWinPopUpGuildReinforceHeroSelection::Send(const List<std::int64_t>& heroIds,
                                                 std::function<void()> onAccepted) {
    // Sends the whole selection, not just what changed. onAccepted runs only on success, and is
    // captured by value because the answer can come after Send has returned.
    Game().Network().Guild.ReinforceGuild(
        {nextReinforceSpec->GuildFloorType, heroIds},
        [onAccepted](const GuildReinforceResultInfo&) { onAccepted(); }, TellGuildFailure);
}

// --- How it goes

Ref<UiWinPopUpGuildReinforceDetail> UiWinPopUpGuildReinforceDetail::Create(const GuildReinforceSpec& spec,
                                                                           const GuildFloorStatusInfo& info) {
    const auto window = Push<UiWinPopUpGuildReinforceDetail>("UI2/Window/Guild/WinPopUpGuildReinforceDetail");
    // Only the address is kept, so the row must outlive the window.
    window->curSpec = &spec;
    window->Step->Show(spec);
    window->Init(info);
    window->Show();
    return window;
}

void UiWinPopUpGuildReinforceDetail::Init(const GuildFloorStatusInfo& info) {
    guildFloorStatusInfo = info;
    Volunteers->CreateListContents(info.ReinforceUserInfos);
}

void UiWinPopUpGuildReinforceDetail::Refresh() {
    UiWindow::Refresh();
    // Only the status and the volunteers are renewed; the level row and the step stay as Create
    // set them. If the reloaded guild has no entry for this floor, a default status takes its
    // place.
    ReloadGuild(*this, [this](const GuildRecord& guild) {
        const GuildFloorStatusInfo* const floor = guild->FloorStatus.Find(curSpec->GuildFloorType);
        Init(floor ? *floor : GuildFloorStatusInfo());
    });
}

void UiWinPopUpGuildReinforceDetail::OnUpdate() {
    // An idle floor is cleared and left before the estimate, which would read the player's own
    // part in the work.
    if (!guildFloorStatusInfo.IsReinforcing) {
        WorkingProgressBar->Value = 0;
        WorkingProgressBarLabel->Text = RemainedTimeLabel->Text = "";
        return;
    }
    const ProductionInfo production = GetProductionInfo(guildFloorStatusInfo);
    // The estimate can run past the goal: 1050 of 1000 is a ratio of 1.05. It is then shown as a
    // full bar and 100%, without the remaining time, which would be negative, and no more heroes
    // can be sent.
    const bool isDone = production.progressRatio >= 1;
    VolunteerButton->SetEnabled(!isDone);
    WorkingProgressBar->Value = isDone ? 1 : static_cast<float>(production.progressRatio);
    WorkingProgressBarLabel->Text = isDone ? "100%" : production.PercentText();
    RemainedTimeLabel->Text = isDone ? "" : production.RemainedTimeText();
}

void UiWinPopUpGuildReinforceDetail::OnClicked_VolunteerButton() {
    UiWinPopUpGuildReinforceHeroSelection::Create(*curSpec, guildFloorStatusInfo);
}

void UiWinPopUpGuildReinforceDetail::OnClicked_AccelerationButton() {
    // Only logs: no request goes out and nothing in the window changes.
    LoggerYelt::Warning("Remove this accelerate button");
}

// --- How it has ended

Ref<UiWinPopUpGuildReinforceResult>
UiWinPopUpGuildReinforceResult::Create(const GuildReinforceCompleteInfo& info) {
    const auto window = Push<UiWinPopUpGuildReinforceResult>("UI2/Window/Guild/WinPopUpGuildReinforceResult");
    window->TargetFloorLabel->Text =
        Format(ConstString.UI_FloorReinforceResultLabel, info.FloorLevel, GuildFloorName(info.FloorType));
    // Show dereferences the next level's row, so the step is filled only if both rows exist.
    if (const auto* const before = FindGuildFloorSpec(info.FloorType, info.FloorLevel);
        before && NextLevelOf(*before))
        window->Step->Show(*before);
    // Sorting works on a copy, so the list in the answer keeps its order.
    List<GuildVolunteer> volunteers = info.ParticipatedUserInfos.Copy();
    // The player is looked up before the sort, since afterwards the iterator could point at
    // someone else. A player who took no part gets no icon.
    const auto own = std::ranges::find(volunteers, Player().AccountData.UserID, &GuildVolunteer::UserID);
    if (own != volunteers.end())
        GuildReinforceIconHandler::CreateIconObjectUnder(*window->MyReinforceArea).UpdateFrom(*own);
    // Highest power first. The sort is stable, so equals keep the order of the answer: of 30, 50
    // and 30, the 50 leads and the two 30s follow as they came.
    std::ranges::stable_sort(volunteers, std::greater(), &GuildVolunteer::CurrentProductionPower);
    window->Volunteers->CreateListContents(volunteers);
    window->Show();
    return window;
}

} // namespace inn
