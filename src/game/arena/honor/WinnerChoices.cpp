#include "arena/honor/WinnerChoices.h"

#include "app/GameInstance.h"
#include "app/account/PlayerData.h"
#include "arena/honor/Boasting.h"
#include "arena/honor/HallOfFame.h"
#include "arena/windows/PlayerCards.h"
#include "data/SpecManagers.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/items/ItemInstance.h"
#include "data/texts/ConstString.h"
#include "data/texts/LangSpecManager.h"
#include "engine/core/Bindable.h"
#include "heroes/HeroData.h"
#include "net/NetworkAPI.h"
#include "social/PlainText.h"
#include "ui/dialogs/UiWinSimpleConfirm.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/icons/StandardIconHolders.h"

namespace inn {

BINDABLE(WinnerChoiceWindow, UiWindow, Choices, OnClickedConfirmButton);
BINDABLE(UIWinPopUpHonorArenaSelectWinnerCharacter, WinnerChoiceWindow);
BINDABLE(UIWinPopUpHonorArenaSelectRewardRune, WinnerChoiceWindow);

using Setting = HonorArenaWinnerInfoSettingControl;
using MascotChoice = UIWinPopUpHonorArenaSelectWinnerCharacter;
using RuneChoice = UIWinPopUpHonorArenaSelectRewardRune;

// --- Which are due

void Setting::CheckWinnerSetting() const {
    if (!CheckWinnerMascotSetting())
        CheckSuperGrandSlamRuneSetting();
}

bool Setting::AmIWinnerOfLastSeason() const {
    return !winnersList.IsEmpty() && winnersList[0].UserID == Player().AccountData.UserID;
}

bool Setting::CheckWinnerMascotSetting() const {
    if (!AmIWinnerOfLastSeason() ||
        Player().AccountData.HonorArenaSeasonIndoexOfMascotCharacter == lastSeasonIndex)
        return false;
    HonorWinners::AskForParty(lastSeasonIndex, [*this](const HonorArenaRankerPartyInfo& answer) {
        if (answer.Party.IsMissing())
            CheckSuperGrandSlamRuneSetting();
        else
            MascotChoice::Create(lastSeasonIndex, answer.Party,
                                 [*this] { CheckSuperGrandSlamRuneSetting(); });
    });
    return true;
}

void Setting::CheckSuperGrandSlamRuneSetting() const {
    const AccountData& account = Player().AccountData;
    for (const ArenaRankerShortProfile& winner : winnersList)
        if (winner.IsSuperGrandSlam && winner.UserID == account.UserID &&
            winner.AchievedSeasonIndex != account.HonorArenaSuperGrandSlamSeasonIndex)
            RuneChoice::Create(winner.AchievedSeasonIndex);
}

// --- Choosing

void WinnerChoiceWindow::BeginWithFirst() {
    Choices->SetClickHandler(Bind(this, &WinnerChoiceWindow::OnIconClicked));
    if (StandardIconHandler& first = *Choices->Icons().front(); !first.IsCleared())
        OnIconClicked(first, false);
}

void WinnerChoiceWindow::OnIconClicked(StandardIconHandler& icon, bool) {
    if (selected)
        selected->CheckControl->SetChecked(false);
    selected = icon;
    icon.CheckControl->SetChecked(true);
}

void WinnerChoiceWindow::OnClickedConfirmButton() {
    if (selected)
        Confirm(*selected);
}

// --- The mascot

Ref<MascotChoice> MascotChoice::Create(int lastSeasonIndex, const List<HeroInfo>& party,
                                       std::function<void()> callback) {
    const auto window = Push<MascotChoice>("UI2/Window/HonorArena/WinPopUpHonorArenaSelectWinnerCharacter");
    window->lastSeasonIndex = lastSeasonIndex;
    window->callback = std::move(callback);
    ArenaParty::Show(*window->Choices, ArenaParty::HeroesOf(party));
    window->BeginWithFirst();
    window->Show();
    return window;
}

void MascotChoice::Confirm(const StandardIconHandler& chosen) {
    const Text name = chosen.TargetHeroData()->HeroSpec->UniqueName;
    const std::function<void()> leave = Bind(this, [this] {
        Hide();
        if (callback)
            callback();
    });
    const auto seat = [name, leave, season = lastSeasonIndex] {
        Player().AccountData.SetHonorArenaMascotInfo(name, season, Player().AccountData.UserName());
        Game().HonorArenaBoastingManager->SetWinnerCharacter();
        UiWinSimpleNotification::CreateA1(ConstString.UI_HonorArena_SelectWinnerCharacterDone, leave);
    };
    UiWinSimpleConfirm::CreateB1(ConstString.UI_HonorArena_SelectWinnerCharacterConfirm, [name, seat] {
        Game().Network().HonorArena.SetWinnerMascotCharacter(name, seat);
    });
}

// --- The rune

Ref<RuneChoice> RuneChoice::Create(int achievedSeasonIndex) {
    const auto window = Push<RuneChoice>("UI2/Window/HonorArena/WinPopUpHonorArenaSelectRewardRune");
    window->achievedSeasonIndex = achievedSeasonIndex;
    window->SetRunes();
    window->BeginWithFirst();
    window->Show();
    return window;
}

void RuneChoice::SetRunes() {
    Choices->Clear();
    auto icon = Choices->Icons().begin();
    for (const ItemGenBaseSpec& kind : Specs().ItemGenSpec->GetAllIItemSpecs()) {
        if (!kind.UserCreated || icon == Choices->Icons().end())
            continue;
        const auto rune = Specs().ItemGenSpec->GenerateItemFromIndex(kind.UniqueIndex);
        rune->InnerGrade = ItemInnerGrade::Grade6;
        rune->SuperGrandSlammerName = Player().AccountData.UserName();
        rune->Initialize();
        (*icon++)->UpdateFrom(rune);
    }
}

void RuneChoice::OnIconClicked(StandardIconHandler& icon, bool isLongPress) {
    isLongPress ? icon.OpenDetails() : WinnerChoiceWindow::OnIconClicked(icon, false);
}

void RuneChoice::Confirm(const StandardIconHandler& chosen) {
    const ItemGenBaseSpec& kind = chosen.TargetItemData()->BaseSpec();
    const std::string name = Format(Specs().ItemNameLangSpec->FindByName(kind.UiNameId),
                                    PlainText(Player().AccountData.UserName()));
    const auto done = [name, season = achievedSeasonIndex, leave = Bind(this, &UiWindow::Hide)] {
        Player().AccountData.SetHonorArenaSuperGrandSlamSeasonIndex(season);
        UiWinSimpleNotification::CreateA1(Format(ConstString.UI_HonorArena_SelectRewardRuneDone, name),
                                          leave);
    };
    UiWinSimpleConfirm::CreateB1(
        Format(ConstString.UI_HonorArena_SelectRewardRuneConfirm, name),
        [index = kind.UniqueIndex, done] { Game().Network().HonorArena.SetSuperGrandSlamRune(index, done); });
}

} // namespace inn
