/*
 * Builds the four popups of the raid's exploration and the rows of its reward list. Each static
 * Create pushes a window, fills its bound fields from the area's spec or the server's exploration
 * info, and shows it last. The hero selection and the gem popup also act: they send a request, and
 * their follow-up work runs in callbacks once the server has answered. The speed estimate splits
 * the guild's speed into that of the others, which is fixed when the window opens, and that of the
 * heroes picked at the moment.
 */
#include "guild/raid/ExplorationPopups.h"

#include "app/GameInstance.h"
#include "app/account/AccountProcedure.h"
#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/constants/VornhollowConstants.h"
#include "data/formulas/Guild.h"
#include "data/formulas/Heroes.h"
#include "data/guild/GuildRaidSpecManager.h"
#include "data/texts/ConstString.h"
#include "data/texts/LangSpecManager.h"
#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"
#include "foundation/time/TimeManager.h"
#include "guild/GuildFailures.h"
#include "guild/raid/GuildRaidProcedure.h"
#include "guild/services/GuildDonation.h"
#include "heroes/HeroData.h"
#include "items/icons/OtherItemStandardIconControl.h"
#include "net/NetworkAPI.h"
#include "social/ranking/RankDisplay.h"
#include "ui/controls/ButtonSpriteProcedure.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/icons/StandardIconHolders.h"
#include "ui/lists/AdvenceListContent.h"

#include <algorithm>

namespace inn {

BINDABLE(UiWinPopUpGuildRaidExplorationDetail, UiWindow, AreaNameLabel, MonsterDescLabel, RewardDescLabel,
         MonsterIconHolder, RewardIconHolder);
BINDABLE(UiWinPopUpGuildRaidExplorationHeroSelection, GuildHeroSelectionWindow, TitleLabel,
         ExplorationAreaInfoLabel, WorkSpeedLabel, MasteryLabel, DragonIconHolder);
BINDABLE(UiWinPopUpGuildRaidExplorationAccelerate, UiWindow, Gems, SoulStoneCountLabel, ConfirmButton,
         OnClicked_AccelerateButton);
BINDABLE(UiWinPopUpGuildRaidExplorationRewardInfo, UiWindow, MyInfoLabel, RewardList);
BINDABLE(GuildRaidExplorationRewardListItem, BaseListItem, RankLabel, IconHolders);

namespace {

std::string RaidText(const Text& key) { return Specs().GuildRaidLang->FindByName(key); }

// Turns exploration points into speed. The first factor is a float, so neither the product nor the
// quotient is cut to whole numbers: with a factor of 400, a mastery of 50 gives 50 * 60 / 400 =
// 7.5.
float SpeedOf(int mastery) {
    return static_cast<float>(mastery) * 60 /
           static_cast<float>(VornhollowConstants.GuildExplorationPointFactor);
}

} // namespace

// --- An area

void UiWinPopUpGuildRaidExplorationDetail::Create(const GuildExplorationSpec& area) {
    const auto window = Push<UiWinPopUpGuildRaidExplorationDetail>(
        "UI2/Window/Guild/Raid/WinPopUpGuildRaidExplorationDetail");
    window->AreaNameLabel->Text = RaidText(area.UiNameId);
    window->MonsterDescLabel->Text = RaidText(area.MonsterDescriptionID);
    window->RewardDescLabel->Text = RaidText(area.RewardDescriptionID);
    window->MonsterIconHolder->Icon().UpdateFrom(GuildRaidBoss::Of(area).MakeForDisplay(), true);
    // Of all the area's reward rows only the one for first place is shown. Without such a row the
    // holder is left as it was pushed.
    for (const GuildRaidRewardSpec* const reward :
         Specs().GuildRaidSpecManager->GetExplorationRewardSpec(area.UniqueIndex))
        if (reward->Ranking == 1)
            window->RewardIconHolder->Icon().OtherItemIconControl->UpdateFromGuildRaidGachaReward(
                0, reward->RewardTextureName);
    window->Show();
}

// --- Sending heroes

Ref<UiWinPopUpGuildRaidExplorationHeroSelection>
UiWinPopUpGuildRaidExplorationHeroSelection::Create(const GuildExplorationSpec& area,
                                                    const GuildRaidExplorationInfo& info) {
    const auto window = Push<UiWinPopUpGuildRaidExplorationHeroSelection>(
        "UI2/Window/Guild/Raid/WinPopUpGuildRaidExplorationHeroSelection");
    const auto boss = GuildRaidBoss::Of(area);
    window->TitleLabel->Text = Format(ConstString.UI_GuildExplore_SelectHeroFormat, RaidText(area.UiNameId));
    window->DragonIconHolder->Icon().UpdateFrom(boss.Spec, true);
    // The icon is there to look at only and must not react to clicks.
    window->DragonIconHolder->Icon().SetClickHandlerType(StandardIconClickHandler::NoClick);
    window->ExplorationAreaInfoLabel->Text =
        Format(ConstString.UI_GuildExplore_AreaInfoFormat, boss.Level, boss.Name());
    // A share, not a percentage: 250 points of 1000 give 0.25, which the bar takes as it is and
    // the label shows as 25.0%. It is worked out once, for the moment the window opens.
    const float progress = CommonCalculator::CurrentGuildExploreProgress(info, TimeManager::Now()) /
                           static_cast<float>(area.CompletePoint);
    window->CurrentProgressBar->Value = progress;
    window->ProgressBarLabel->Text = Format("{0:F1}%", progress * 100);
    // Has to run before the speed is worked out below, because it hands over the heroes the player
    // already has exploring, and SelectedMastery() counts on the selection being in place.
    window->Begin(ExplorationWork, info.MyExploreInfo->Heroes, ParamType::ExplorationPoint);
    // The guild's speed already includes the player's own heroes, so their part is taken out here
    // and ShowEstimate() adds that of the current selection. If the guild makes 12 and the
    // player's heroes 5 of it, 7 is kept; a new selection worth 8 then shows 15 instead of 20.
    window->workSpeedPerMinute =
        CommonCalculator::CurrentGuildRaidExplorationSpeed(info) - SpeedOf(window->SelectedMastery());
    // Needs workSpeedPerMinute, so it comes after the assignment.
    window->ShowEstimate();
    window->Show();
    return window;
}

// Adds up the exploration points of the selected heroes, each by its spec and current level. An
// empty selection gives 0.
int UiWinPopUpGuildRaidExplorationHeroSelection::SelectedMastery() const {
    int mastery = 0;
    for (const auto& hero : Selected())
        mastery += CommonCalculator::GetExplorationPoint(*hero->HeroSpec, hero->CurrentLevel);
    return mastery;
}

// Shows what the guild's speed would be with the present selection, by adding its speed to that of
// the others. With nobody selected the speed of the others remains.
void UiWinPopUpGuildRaidExplorationHeroSelection::ShowEstimate() {
    const int mastery = SelectedMastery();
    MasteryLabel->Text = Format("{0:n0}", mastery);
    WorkSpeedLabel->Text = GuildDataManager::SpeedString(workSpeedPerMinute + SpeedOf(mastery));
}

// Success goes to the caller's onAccepted and a refusal to TellGuildFailure, so this method
// changes no hero itself.
void UiWinPopUpGuildRaidExplorationHeroSelection::Send(const List<std::int64_t>& heroIds,
                                                       std::function<void()> onAccepted) {
    Game().Network().GuildRaid.SupportExploration(heroIds, std::move(onAccepted), TellGuildFailure);
}

// --- Hurrying

void UiWinPopUpGuildRaidExplorationAccelerate::Create() {
    using Window = UiWinPopUpGuildRaidExplorationAccelerate;
    const auto window = Push<Window>("UI2/Window/Guild/Raid/WinPopUpGuildRaidExplorationAccelerate");
    // The stepper reports back to UpdateSoulStoneArea(), which keeps the soul stones and the
    // button in step with the gems.
    window->Gems->Begin(CostType::Gem, VornhollowConstants.GuildExplorationAccCostMin,
                        Bind(window.Get(), &Window::UpdateSoulStoneArea));
    // Sets the label and the button for the starting amount, before the player has touched the
    // stepper.
    window->UpdateSoulStoneArea();
    window->Show();
}

void UiWinPopUpGuildRaidExplorationAccelerate::UpdateSoulStoneArea() {
    SoulStoneCountLabel->Text =
        Format("{0:n0}", CommonCalculator::CalculateGuildExplorationAccelerateSoulStoneCount(Gems->Amount()));
    // This changes the button's look; the click handler checks the amount again for itself.
    ButtonSpriteProcedure::SetReady(*ConfirmButton, Gems->Amount() > 0);
}

void UiWinPopUpGuildRaidExplorationAccelerate::OnClicked_AccelerateButton() {
    // Copied once, so that the amount sent, the amount paid and the soul stones in the message
    // agree even if the stepper moves while the server is answering.
    const int gems = Gems->Amount();
    if (gems < 1) {
        UiWinSimpleNotification::CreateA1(ConstString.UI_GuildRaid_AccelerateZeroGem);
        return;
    }
    const auto close = Bind(this, &UiWindow::Hide);
    // Runs after the server has accepted. Paying here and not at the click means that a refused
    // request takes no gems from the player's account data.
    const auto onHurried = [gems, close] {
        close();
        AccountProcedure::Pay(CostType::Gem, gems);
        UiWinSimpleNotification::CreateA1(
            Format(ConstString.UI_GuildRaid_AccelerateExploration_AcquiredSoulStoneMsgFormat,
                   CommonCalculator::CalculateGuildExplorationAccelerateSoulStoneCount(gems)));
    };
    // An exploration that is already complete leaves nothing to hurry, so the popup closes for
    // that failure too. After other failures it stays open with the amount still set. Either way
    // the failure is passed on to TellGuildFailure, whose result is returned to the network call.
    Game().Network().GuildRaid.AccelerateExploration(gems, onHurried, [close](ServerFailureType failure) {
        if (failure == ServerFailureType::GuildRaidExplorationIsAlreadyCompleted)
            close();
        return TellGuildFailure(failure);
    });
}

// --- Rewards

void UiWinPopUpGuildRaidExplorationRewardInfo::Create(const GuildRaidExplorationInfo& info) {
    const auto window = Push<UiWinPopUpGuildRaidExplorationRewardInfo>(
        "UI2/Window/Guild/Raid/WinPopUpGuildRaidExplorationRewardInfo");
    window->MyInfoLabel->Text =
        OwnRaidStandingText(ConstString.UI_GuildRaid_ExplorationPopupMyInfoFormat, info.RankersInfo);
    // The list gets pointers to the specs, and GuildRaidExplorationRewardListItem reads its
    // entries as exactly that pointer type. Both have to change together.
    window->RewardList->SetData(
        List<const GuildRaidRewardSpec*>(
            Specs().GuildRaidSpecManager->GetExplorationRewardSpec(info.ExplorationAreaIndex)),
        true);
    window->Show();
}

void GuildRaidExplorationRewardListItem::OnSetItemData(int, ListEntry entry) {
    const GuildRaidRewardSpec& reward = *entry.As<const GuildRaidRewardSpec*>();
    // The neighbouring row's ranking goes into the text as well, so that a row can stand for a
    // span of places. Where there is no such row the pointer is null and an empty optional is
    // passed instead.
    const auto* const better = Specs().GuildRaidSpecManager->GetPrevExplorationRewardSpec(reward);
    RankLabel->Text = RewardedPlacesText(
        {reward.RankType, reward.Ranking}, better ? std::optional(better->Ranking) : std::nullopt,
        ConstString.UI_RankRewardPercentageTextFormat, ConstString.UI_RankRewardTextFormat);
    // The holders must have at least two icons: the first is for gold, the second for the gacha
    // reward. The second is cleared for other reward types, so that a row which is filled again
    // doesn't keep the icon of its last entry.
    const auto& icons = IconHolders->Icons();
    icons[0]->OtherItemIconControl->UpdateFromGold(reward.GoldReward);
    if (reward.RewardType == GuildRaidRewardType::RewardGacha)
        icons[1]->OtherItemIconControl->UpdateFromGuildRaidGachaReward(reward.RewardAmount,
                                                                       reward.RewardTextureName);
    else
        icons[1]->Clear();
}

} // namespace inn
