/*
 * Gives heroes their experience and plays it back on their rows. A row books the gain as soon as
 * GainExp is called, and the routine it returns only replays it from the old level, so the display
 * may be cut short without loss. The party makes one row for each hero, runs the rows side by side
 * and waits until each has raised its flag. Init has to come first, since a row finds its hero
 * through its icon.
 */
#include "dungeons/results/UiHeroExpResult.h"

#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "app/files/SettingHolder.h"
#include "data/texts/ConstString.h"
#include "dungeons/modes/AutoRetryScenarioDungeonManager.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "heroes/HeroProcedure.h"
#include "heroes/icons/HeroStandardIconControl.h"
#include "heroes/screens/HeroTexts.h"
#include "social/mail/MailBox.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/icons/StandardIconHolders.h"

namespace inn {

BINDABLE(UiHeroExpResult, UiExpResult, IconHolder);
BINDABLE(UiHeroPartyExpResult, Component, HeroExpResultHolders);

// --- One hero

UiHeroExpResult& UiHeroExpResult::CreateIconObjectUnder(Object& parent) {
    return *Instantiate<UiHeroExpResult>("UI2/Window/ResultWinBase/HeroExpResult", parent);
}

void UiHeroExpResult::AnnounceMaxLevel(const HeroData& hero) {
    if (!SceneObjects().AutoRetryScenarioDungeonManager->IsPlayingAutoRetryInScenarioDungeon())
        UiWinSimpleNotification::CreateForMaxLevelHero(
            Format(ConstString.UI_HeroMaxLevelMsgFormat, HeroTexts::Name(*hero.HeroSpec)));
}

std::int64_t UiHeroExpResult::HeroInstanceID() const {
    const auto hero = icon ? icon->TargetHeroData() : nullptr;
    return hero ? hero->InstanceID : 0;
}

void UiHeroExpResult::Init(const std::shared_ptr<HeroData>& hero) {
    icon = StandardIconCache::CreateIconObjectUnder(*IconHolder);
    icon->UpdateFrom(hero);
    icon->SetClickHandlerType(StandardIconClickHandler::NoClick);
    SetExp(*hero, hero->CurrentLevel, hero->CurrentExp);
    ResetMarker();
}

void UiHeroExpResult::SetExp(const HeroData& hero, int lv, std::int64_t exp) {
    // At the highest level there is no next one to fill, so the need is given as 0.
    ShowExp(exp, lv >= hero.HeroSpec->MaxLevel ? 0 : HeroProcedure::BaseExpNeededToLevelUp(hero));
}

void UiHeroExpResult::SetLevel(int lv, int maxLv) { icon->HeroIconControl->SetHeroLevelLabel(lv, maxLv); }

Routine UiHeroExpResult::GainExp(int gainedExp) {
    HeroData& hero = *icon->TargetHeroData();
    // Both are read before HandleExpGained changes the hero, as the display starts from the old
    // level. The sum is not yet split into levels: 80 held and 150 gained give 230.
    const int curLv = hero.CurrentLevel;
    const std::int64_t curExp = hero.CurrentExp + gainedExp;
    ShowGain(gainedExp);
    auto maxExpList = HeroProcedure::HandleExpGained(hero, gainedExp);
    // Here, and not as the gauge gets there: its window may be left before.
    if (hero.CurrentLevel > curLv && hero.IsBeyondMaxLevel()) {
        HeroMaxLevelEventController::UpdateHeroMaxLevelEventProgress(hero);
        Player().MailBox->UpdateNow();
    }
    return ShowGaining(curLv, curExp, std::move(maxExpList));
}

// The flag is lowered first, so a second gain is waited for like the first. It rises only when
// Gaining has run to its end, and WaitForRows depends on that.
Routine UiHeroExpResult::ShowGaining(int curLv, std::int64_t curExp, std::vector<std::int64_t> maxExpList) {
    AllExpGained = false;
    SetLevel(curLv, icon->TargetHeroData()->HeroSpec->MaxLevel);
    co_await Gaining(curLv, curExp, std::move(maxExpList));
    AllExpGained = true;
}

void UiHeroExpResult::OnLevelReached(int lv) {
    const HeroData& hero = *icon->TargetHeroData();
    SetLevel(lv, hero.HeroSpec->MaxLevel);
    // Compared for equality, so levels passed on the way announce nothing.
    if (lv != hero.HeroSpec->MaxLevel)
        return;
    // The retry is switched off before the announcement, because AnnounceMaxLevel asks the manager
    // and stays silent while a retry plays.
    if (SceneObjects().SettingHolder->GetSettingValue(SettingTypes::StopAutoBattleOnFull) == 1)
        SceneObjects().AutoRetryScenarioDungeonManager->HideAndDeactivate();
    AnnounceMaxLevel(hero);
}

// --- The party

void UiHeroPartyExpResult::Init(const List<std::int64_t>& heroIdList) {
    HeroDataList party;
    // Goes through the roster and not through the ids, so an id without a hired hero is passed
    // over, and one given twice still makes a single row.
    for (const auto& hero : Player().HeroManager->AllHiredHeroes)
        if (heroIdList.Contains(hero->InstanceID))
            party.push_back(hero);
    Init(party);
}

void UiHeroPartyExpResult::Init(HeroDataSpan heroList) {
    // Checked before any slot or row is touched, so a throw leaves the component as it was.
    if (heroList.size() > HeroExpResultHolders.size())
        throw std::length_error("too many heroes in party.");
    for (std::size_t slot = 0; slot < HeroExpResultHolders.size(); ++slot)
        HeroExpResultHolders[slot]->SetActive(slot < heroList.size());
    for (const auto& hero : heroList) {
        // The number of rows made so far is the index of the next slot. Rows are only ever
        // appended, so Init is meant to be called once.
        heroExpResults.emplace_back(
            UiHeroExpResult::CreateIconObjectUnder(*HeroExpResultHolders[heroExpResults.size()]));
        heroExpResults.back()->Init(hero);
    }
}

Routine UiHeroPartyExpResult::GainedExp(int gainedExp) {
    for (const Ref<UiHeroExpResult>& row : heroExpResults)
        row->Start(row->GainExp(gainedExp));
    return WaitForRows();
}

Routine UiHeroPartyExpResult::GainedExp(const List<std::int64_t>& heroes, const List<int>& expList) {
    for (const Ref<UiHeroExpResult>& row : heroExpResults) {
        // Amounts are matched by id, because the rows may stand in another order. For ids 7, 3 and
        // amounts 50, 20, the row of hero 3 gains 20. A missing or negative amount counts as 0,
        // and of a repeated id the last one holds.
        int amount = 0;
        for (int place = 0; place < std::min(heroes.Count(), expList.Count()); ++place)
            if (heroes[place] == row->HeroInstanceID())
                amount = std::max(expList[place], 0);
        // Started even for 0, since a row that never ran would not raise its flag and the wait
        // would not end.
        row->Start(row->GainExp(amount));
    }
    return WaitForRows();
}

Routine UiHeroPartyExpResult::WaitForRows() {
    co_await Until([this] {
        // True at once without rows, so an empty party holds nothing up.
        return std::ranges::all_of(heroExpResults, [](const auto& row) { return row->AllExpGained; });
    });
}

} // namespace inn
