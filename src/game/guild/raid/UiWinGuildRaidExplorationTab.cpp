/*
 * Drives the raid window's exploration page. Refresh() drops the old state and asks the server,
 * and Show() stores the answer, looks up the area's spec and draws either the list of areas or the
 * running exploration. The info and spec fields decide which buttons are shown and which clicks
 * are obeyed. Starting or retrying an exploration ends in Refresh(), while summoning the boss
 * leads to the result popup and the boss tab. Drawing the page also frees heroes who are marked as
 * exploring but no longer are.
 */
#include "guild/raid/UiWinGuildRaidExplorationTab.h"

#include "app/GameInstance.h"
#include "app/account/PlayerData.h"
#include "app/assets/Textures.h"
#include "data/SpecManagers.h"
#include "data/constants/VornhollowConstants.h"
#include "data/guild/GuildRaidSpecManager.h"
#include "data/heroes/HeroSpecManager.h"
#include "data/texts/ConstString.h"
#include "data/texts/LangSpecManager.h"
#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"
#include "foundation/time/TimeManager.h"
#include "guild/GuildFailures.h"
#include "guild/raid/ExplorationPopups.h"
#include "guild/raid/GuildRaidProcedure.h"
#include "guild/services/GuildPriceDialogs.h"
#include "net/NetworkAPI.h"
#include "ui/controls/ButtonSpriteProcedure.h"
#include "ui/dialogs/UiWinSimpleConfirm.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/lists/AdvenceListContent.h"
#include "ui/texts/DurationUIProcedure.h"
#include "ui/texts/SeasonCountdown.h"

namespace inn {

BINDABLE(UiWinGuildRaidExplorationTab, Component, RemainTimeLabel, ExploreReadyArea, ExploringArea,
         SummonedArea, ExplorationAreaList, GuildMemberLeaderboardList, AreaTexture, HeroIconTextures,
         CurrentAreaInfoLabel, ExploreRemainTimeLabel, ExplorationProgressLabel, NoMemberLabel, GuildGemCost,
         ExplorationProgressBar, AccelerateButton, HeroSupportButton, BossSummonButton, RetryExploreButton,
         OnClicked_AreaInfoButton, OnClicked_RewardListButton, OnClicked_RetryExploreButton,
         OnClicked_AccelerateButton, OnClicked_HeroSupportButton, OnClicked_BossSummonButton);
BINDABLE(GuildRaidExplorationAreaListItem, BaseListItem, AreaNameLabel, ExploreButtonSprite,
         OnClicked_InfoButton, OnClicked_ExploreButton);

namespace {

using Tab = UiWinGuildRaidExplorationTab;

// The usable state changes only the sprite. A grey button can still receive clicks, which is why
// the handlers check their conditions again.
void ShowButton(Sprite& button, bool isShown, bool isUsable) {
    button.Owner().SetActive(isShown);
    isUsable ? ButtonSpriteProcedure::SetConfirmButtonSprite(button)
             : ButtonSpriteProcedure::SetDisabledButtonSprite(button);
}

std::string TimeLeftText(UTCDateTime completeTime) {
    const TimeSpan left = completeTime - TimeManager::Now();
    // No text is shown for a completion time of MaxValue, which stands for no known end, or for
    // one that has been reached.
    if (completeTime == UTCDateTime::MaxValue() || left <= TimeSpan())
        return "";
    return Format(ConstString.UI_TimeLeft, DurationUIProcedure::GetTimeLeftLabel(left));
}

} // namespace

// --- Showing

void Tab::Refresh() {
    // Clears the last answer before asking for a new one. With spec null neither CanHeroSupport()
    // nor CanBossSummon() holds, so support, hurrying and summoning stay blocked until Show() has
    // run.
    info = {};
    spec = nullptr;
    ShowButtons();
    Game().Network().GuildRaid.GetExplorationInfo(Bind(this, &Tab::Show), TellGuildFailure);
}

void Tab::Show(const GuildRaidExplorationInfo& answer) {
    info = answer;
    // Null means that no area is being explored, and the choice between the two views below rests
    // on that.
    spec = Specs().GuildRaidSpecManager->GetExplorationSpec(info.ExplorationAreaIndex);
    if (info.IsMaintenanceTime)
        return TellRaidSeasonOver();
    RemainTimeLabel->CountTo(info.SeasonEndTime);
    ExploreReadyArea->SetActive(!spec);
    // Stays active after the boss has been summoned, since the area's spec is still there;
    // SummonedArea then comes on in addition.
    ExploringArea->SetActive(spec);
    SummonedArea->SetActive(info.IsBossSummoned);
    spec ? ShowExploration() : ShowAreas();
    ShowButtons();
    NoMemberLabel->Owner().SetActive(info.RankersInfo.IsEmpty());
    GuildMemberLeaderboardList->SetData(info.RankersInfo, true);
}

void Tab::ShowAreas() {
    // With no area chosen nobody can be exploring, so marks left from an earlier exploration are
    // removed.
    GuildRaidProcedure::ReleaseAllExploringHeroes();
    List<GuildRaidExplorationAreaListItem::Data> rows = Empty;
    // The rows keep the addresses of the specs, so these must live as long as the list is in use.
    for (const GuildExplorationSpec& area : Specs().GuildRaidSpecManager->GetAllExplorationSpec())
        rows.Add({&area, info.AmIGuildMaster, this});
    ExplorationAreaList->SetData(rows, false);
}

void Tab::ShowExploration() {
    const auto boss = GuildRaidBoss::Of(*spec);
    // Once the boss is summoned the bar is drawn full, whatever CurrentPoint says: an area of 5000
    // points shows 5,000/5,000.
    const int points = info.IsBossSummoned ? spec->CompletePoint : info.CurrentPoint;
    AreaTexture->Picture = LoadTexture(spec->BackgroundImage);
    CurrentAreaInfoLabel->Text =
        Format(ConstString.UI_GuildExplore_CurrentAreaInfoFormat, boss.Level, boss.Name());
    ExplorationProgressBar->Value = static_cast<float>(points) / static_cast<float>(spec->CompletePoint);
    ExplorationProgressLabel->Text = Format("{0:n0}/{1:n0}", points, spec->CompletePoint);
    ExploreRemainTimeLabel->Text = TimeLeftText(info.CompleteTime);
    SetHeroTextures();
    // Three cases: with no completed exploration to collect, stray heroes are checked; with one
    // whose boss isn't summoned in this answer, it is collected and the boss shown; with both,
    // nothing is left to do.
    if (!info.IsExistsCompletedExploration)
        ReleaseStrayHeroes();
    else if (!info.IsBossSummoned)
        GuildRaidProcedure::ProcessAfterCompleteExploration();
}

// A new season has called them home, and the guild has set out again before the player looked.
void Tab::ReleaseStrayHeroes() const {
    // The server lists none of the player's heroes here, so the ones still marked locally are out
    // of date.
    if (info.MyExploreInfo->Heroes.IsEmpty())
        GuildRaidProcedure::ReleaseAllExploringHeroes();
}

void Tab::SetHeroTextures() {
    const List<HeroInfo>& heroes = info.MyExploreInfo->Heroes;
    // Goes by the widgets, not the heroes. With 5 widgets and 3 heroes the last two are emptied,
    // and heroes beyond the number of widgets aren't shown.
    for (int place = 0; place < std::ssize(HeroIconTextures); ++place) {
        HeroIconTextures[place]->Picture = nullptr;
        if (place < heroes.Count())
            HeroIconTextures[place]->Picture =
                LoadIcon(Specs().HeroSpec->FindByName(heroes[place].UniqueName).FaceIconName);
    }
}

bool Tab::CanBossSummon() const {
    return IsComplete() && !info.IsBossSummoned && Player().GuildDataManager->AmIMaster();
}

// Below the full points, hurrying and support are shown and usable. At full points hurrying turns
// grey; the master gets the summon button in place of support, while other members see support in
// grey. After the summoning only the retry button is left, usable for the master.
void Tab::ShowButtons() {
    ShowButton(*AccelerateButton, !info.IsBossSummoned, CanHeroSupport());
    // Replaces the sprite that ShowButton() has just set, so it must come after that call.
    if (CanHeroSupport())
        ButtonSpriteProcedure::SetActivatedButtonSprite(*AccelerateButton); // beside the main one
    ShowButton(*HeroSupportButton, !info.IsBossSummoned && !CanBossSummon(), CanHeroSupport());
    ShowButton(*BossSummonButton, CanBossSummon(), true);
    ShowButton(*RetryExploreButton, info.IsBossSummoned, info.AmIGuildMaster);
    GuildGemCost->Text = Format("{0:n0}", VornhollowConstants.GuildExplorationResetCost);
}

// --- Buttons

void Tab::OnClicked_AreaInfoButton() {
    if (spec)
        UiWinPopUpGuildRaidExplorationDetail::Create(*spec);
}

void Tab::OnClicked_RewardListButton() {
    if (spec)
        UiWinPopUpGuildRaidExplorationRewardInfo::Create(info);
    else
        UiWinSimpleNotification::CreateA1(ConstString.UI_SelectGuildExplorationArea);
}

void Tab::OnClicked_RetryExploreButton() {
    // Asks the player's guild data and not the last answer, whose AmIGuildMaster only sets the
    // button's look.
    if (!Player().GuildDataManager->AmIMaster())
        return;
    // A new exploration has to wait until the summoned boss is beaten.
    if (!info.IsBossEliminated) {
        UiWinSimpleNotification::CreateA1(ConstString.UI_GuildRaidExploreTab_AlreadyBossSummoned);
        return;
    }
    // The question needs the guild's points as they are now.
    ReloadGuild(*this, [refresh = Bind(this, &Tab::Refresh)](const GuildRecord&) {
        // The request is sent only after the player confirms, and refresh serves as its success
        // callback, so the page then redraws from a new answer.
        UiWinSimpleConfirmUseGuildGem::Create(
            VornhollowConstants.GuildExplorationResetCost, ConstString.UI_GuildRaidExploreTab_RetryExploreMsg,
            [refresh] { Game().Network().GuildRaid.RetryExploration(refresh, TellGuildFailure); });
    });
}

void Tab::OnClicked_AccelerateButton() {
    if (CanHeroSupport())
        UiWinPopUpGuildRaidExplorationAccelerate::Create();
}

void Tab::OnClicked_HeroSupportButton() {
    // The condition also guarantees that spec isn't null where it is dereferenced.
    if (CanHeroSupport())
        UiWinPopUpGuildRaidExplorationHeroSelection::Create(*spec, info);
}

void Tab::OnClicked_BossSummonButton() {
    if (!CanBossSummon())
        return;
    // The area is captured as a pointer of its own, because a Refresh() before the answer arrives
    // would set the spec field to null.
    const auto onSummoned = [area = spec](const List<std::int64_t>& heroes) {
        // The server names the heroes to free; they are released before the boss is presented.
        ExplorationWork.Release(GuildWork::Find(heroes));
        GuildRaidProcedure::ShowSummonedBoss(*area);
    };
    Game().Network().GuildRaid.CompleteExploration(onSummoned, TellGuildFailure);
}

// --- An area to choose

void GuildRaidExplorationAreaListItem::OnSetItemData(int, ListEntry entry) {
    // The entry is copied, since both click handlers need it later.
    data = entry.As<Data>();
    AreaNameLabel->Text = Specs().GuildRaidLang->FindByName(data.Spec->UiNameId);
    data.AmIGuildMaster ? ButtonSpriteProcedure::SetActivatedButtonSprite(*ExploreButtonSprite)
                        : ButtonSpriteProcedure::SetDeactivatedButtonSprite(*ExploreButtonSprite);
}

void GuildRaidExplorationAreaListItem::OnClicked_InfoButton() {
    UiWinPopUpGuildRaidExplorationDetail::Create(*data.Spec);
}

void GuildRaidExplorationAreaListItem::OnClicked_ExploreButton() {
    if (!data.AmIGuildMaster)
        return;
    // The callback captures the area's index and the page's refresh, not the row, so it doesn't
    // depend on what the row shows when the player confirms.
    UiWinSimpleConfirm::CreateB1(
        Format(ConstString.UI_GuildExporationStartConfirmMsgFormat, AreaNameLabel->Text),
        [area = data.Spec->UniqueIndex, refresh = Bind(data.Tab.Get(), &Tab::Refresh)] {
            Game().Network().GuildRaid.StartExploration(area, refresh, TellGuildFailure);
        });
}

} // namespace inn
