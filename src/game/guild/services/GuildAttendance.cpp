/*
 * Works out which attendance step a guild's last count reaches, shows it in a popup with a reward
 * to claim, and lists the steps level by level in a second window. Create sorts and trims the
 * steps, derives the progress from them, and fills the popup before showing it. A claim goes to
 * the server; success, or word that the reward was already taken, updates the received time in the
 * player's guild data, from which ShowReward sets the button again.
 */
#include "guild/services/GuildAttendance.h"

#include "app/GameInstance.h"
#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/guild/GuildSpecManagers.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"
#include "foundation/time/TimeManager.h"
#include "guild/GuildFailures.h"
#include "net/NetworkAPI.h"
#include "ui/controls/ButtonSpriteProcedure.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/lists/AdvenceListContent.h"

#include <algorithm>

namespace inn {

BINDABLE(UiGuildAttendReward, Component, DisabledRewardCountLabel, EnableRewardCountLabel, ConditionLabel,
         DisabledGroup, EnabledGroup);
BINDABLE(UiWinPopUpGuildAttendCheck, UiWindow, StepsBar, RewardItems, TodayAttendCheckStatusLabel,
         YesterdayAttendCheckStatusLabel, GetRewardButton, OnClicked_AttendRewardListButton,
         OnClicked_GetRewardButton);
BINDABLE(UiGuildAttendCheckRewardListItem, BaseListItem, LevelLabel, ConditionLabel, RewardLabel);
BINDABLE(UiWinPopUpGuildAttendCheckList, UiWindow, AttendListContent);

// The steps must ascend by AttendCheckedMembers, since the search is binary. With steps at 5, 10
// and 20 and a count of 12, next is the step at 20, reached is 1, and the bar stands at (1 + 2/10)
// / 2 = 0.6. A count equal to a threshold has reached that step.
GuildAttendProgress GuildAttendProgress::Of(const GuildAttendSteps& steps, int attendedCount) {
    const auto next =
        std::ranges::upper_bound(steps, attendedCount, {}, &GuildAttendSpec::AttendCheckedMembers);
    const int reached = static_cast<int>(next - steps.begin()) - 1;
    // Covers a count below the first step and also an empty list. It has to come before the test
    // for the end: with no steps next is the end too, and the bar would show full.
    if (reached < 0)
        return {};
    // Past the last step there is no next one to measure against. A single step leaves through
    // this return or the one above, so size - 1 is at least 1 below.
    if (next == steps.end())
        return {reached, 1};
    // Even where steps share a threshold, to is greater than from, because upper_bound passes over
    // the equal ones.
    const int from = steps[reached]->AttendCheckedMembers, to = (*next)->AttendCheckedMembers;
    const float between = static_cast<float>(attendedCount - from) / static_cast<float>(to - from);
    return {reached, (static_cast<float>(reached) + between) / static_cast<float>(steps.size() - 1)};
}

void UiGuildAttendReward::Init(const GuildAttendSpec& spec, bool isEnabled) {
    DisabledRewardCountLabel->Text = EnableRewardCountLabel->Text = Format("×{0}", spec.StaminaAmount);
    ConditionLabel->Text = Format(ConstString.UI_UserCount, spec.AttendCheckedMembers);
    EnabledGroup->SetActive(isEnabled);
    DisabledGroup->SetActive(!isEnabled);
}

void UiWinPopUpGuildAttendCheck::Create(GuildAttendSteps steps) {
    const auto window = Push<UiWinPopUpGuildAttendCheck>("UI2/Window/Guild/WinPopUpGuildAttendCheck");
    const GuildInfo& guild = *Player().GuildDataManager->Info();
    // Sorting comes first so that trimming drops the highest steps. Afterwards there is a reward
    // item for each step that is left.
    std::ranges::sort(steps, {}, &GuildAttendSpec::AttendCheckedMembers);
    steps.resize(std::min(steps.size(), window->RewardItems.size()));
    const auto progress = GuildAttendProgress::Of(steps, guild.LastAttendCheckedUserCount);
    // Only the highest step reached shows as enabled; the ones below it look the same as those
    // still ahead.
    for (int step = 0; step < std::ssize(steps); ++step)
        window->RewardItems[step]->Init(*steps[step], step == progress.ReachedStep);
    // ShowReward reads this flag, so it is set before the call.
    window->isStepReached = progress.ReachedStep >= 0;
    window->ShowReward();
    window->StepsBar->Value = progress.BarValue;
    window->TodayAttendCheckStatusLabel->Text = Format(
        ConstString.UI_TodayAttendCheckStatusFormat, guild.AttendCheckedUserCount, guild.MemberInfos.Count());
    window->YesterdayAttendCheckStatusLabel->Text =
        Format(ConstString.UI_YesterdayAttendCheckStatusFormat, guild.LastAttendCheckedUserCount,
               guild.MemberInfos.Count());
    window->Show();
}

void UiWinPopUpGuildAttendCheck::OnClicked_AttendRewardListButton() {
    UiWinPopUpGuildAttendCheckList::Create();
}

void UiWinPopUpGuildAttendCheck::ShowReward() {
    const UTCDateTime last = Player().GuildDataManager->AttendRewardReceived;
    // Ready needs a reached step and a last receipt on another date than today.
    ButtonSpriteProcedure::SetReady(*GetRewardButton,
                                    isStepReached && !TimeManager::IsTheSameDate(last, TimeManager::Now()));
}

void UiWinPopUpGuildAttendCheck::OnClicked_GetRewardButton() {
    // Shared by both answers after which nothing is left to claim today. The time is stored before
    // show runs, because ShowReward compares it with the present date.
    const auto tell = [show = Bind(this, &UiWinPopUpGuildAttendCheck::ShowReward)](const Text& answer) {
        Player().GuildDataManager->AttendRewardReceived = TimeManager::Now();
        show();
        UiWinSimpleNotification::CreateA1(answer);
    };
    Game().Network().Guild.AttendReward(
        [tell](int) { tell(ConstString.UI_GuildAttendRewardReceived); },
        TellGuildFailureBut(ServerFailureType::AlreadyGuildAttendRewardReceived,
                            [tell] { tell(ConstString.UI_AlreadyGuildAttendRewardReceived); }));
}

void UiGuildAttendCheckRewardListItem::OnSetItemData(int, ListEntry entry) {
    const auto& [level, steps] = entry.As<Data>();
    LevelLabel->Text = Format("Lv.{0}", level);
    // ConditionLabel is indexed along with RewardLabel and must be at least as long. Labels beyond
    // the level's steps are blanked, and steps beyond the labels are not shown.
    for (std::size_t step = 0; step < RewardLabel.size(); ++step) {
        const GuildAttendSpec* const spec = step < steps.size() ? steps[step] : nullptr;
        ConditionLabel[step]->Text =
            spec ? std::to_string(spec->AttendCheckedMembers) + ConstString.UI_Person.Value() : "";
        RewardLabel[step]->Text = spec ? Format("×{0}", spec->StaminaAmount) : "";
    }
}

void UiWinPopUpGuildAttendCheckList::Create() {
    const GuildAttendSpecManager& table = *Specs().GuildAttendSpecManager;
    int highest = 0;
    for (const GuildAttendSpec& spec : table.GetAllSpec())
        highest = std::max(highest, spec.GuildLevel);
    List<UiGuildAttendCheckRewardListItem::Data> rows = Empty;
    // Levels run from 1 without gaps up to the highest in the table, and an empty table gives no
    // rows.
    for (int level = 1; level <= highest; ++level)
        rows.Add({level, table.FindByLevel(level)});
    const auto window = Push<UiWinPopUpGuildAttendCheckList>("UI2/Window/Guild/WinPopUpGuildAttendCheckList");
    window->AttendListContent->SetData(rows, true);
    window->Show();
}

} // namespace inn
