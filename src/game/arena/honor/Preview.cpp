#include "arena/honor/Preview.h"

#include "app/Telling.h"
#include "app/assets/Textures.h"
#include "arena/ArenaProcedure.h"
#include "arena/Ladder.h"
#include "arena/honor/HallOfFame.h"
#include "arena/honor/WinnerChoices.h"
#include "arena/windows/Lobbies.h"
#include "data/formulas/HonorSeasons.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "net/NetworkAPI.h"

namespace inn {

BINDABLE(HonorArenaPreviewGradeGroup, Component, BackgroundImage, WinnerMascotIcon, SelectedFrame, WinnerName,
         WinnerSeasonIndex, OnClickedWinnerIconButton, OnClickedShowHallOfFameButton);
BINDABLE(UiWinHonorArenaPreview, UiWindow, SuperGrandSlammerName, ArenaOfTheWeekTitleLabel,
         SuperGrandSlammerMascotIcon, SuperGrandSlamHelpButton, GradeArenaGroups, OnEnterButtonClicked,
         OnMoreInfoButtonClicked, OnSuperGrandSlammerMascotButtonClicked, OnSuperGrandSlamHelpButtonClicked);

using Preview = UiWinHonorArenaPreview;

const ArenaRankerShortProfile*
HonorArenaPrevieWinnerProcedure::GetWinnerInfoOfGrade(HeroGrade grade,
                                                      const List<ArenaRankerShortProfile>& winnersList) {
    for (const ArenaRankerShortProfile& winner : winnersList)
        if (HonorSeason::GradeOf(winner.AchievedSeasonIndex) == grade)
            return &winner;
    return nullptr;
}

// --- The window

void Preview::Create() {
    ArenaProcedure::SettleThenOpen(Ladder::Honor, [](const ArenaStatusInfo& status) {
        Game().Network().HonorArena.GetSuperGrandSlamUserProfile(
            [status](const ArenaRankerShortProfile& slammer) {
                Game().Network().HonorArena.GetHonorArenaRankerOfTheLast5Weeks(
                    std::bind_front(Open, status, slammer));
            });
    });
}

void Preview::Open(const ArenaStatusInfo& currentStatus, const ArenaRankerShortProfile& slammer,
                   const List<ArenaRankerShortProfile>& winnersList) {
    const auto window = Push<Preview>("UI2/Window/HonorArena/WinHonorArenaSeasonPreview");
    const int season = currentStatus.HonorArenaSeasonIndex;
    window->ArenaOfTheWeekTitleLabel->Text =
        Format(ConstString.UI_HonorArena_ArenaOfTheWeekTitleFormat, HonorSeason::CycleOf(season));
    window->SetSuperGrandSlammerInfo(slammer);
    for (std::size_t index = 0; index < window->GradeArenaGroups.size(); ++index) {
        const auto grade = static_cast<HeroGrade>(index);
        window->GradeArenaGroups[index]->Init(
            HonorArenaPrevieWinnerProcedure::GetWinnerInfoOfGrade(grade, winnersList), grade, season);
    }
    window->Show();
    HonorArenaWinnerInfoSettingControl(currentStatus, winnersList).CheckWinnerSetting();
}

void Preview::SetSuperGrandSlammerInfo(const ArenaRankerShortProfile& slammer) {
    superGrandSlammerInfo = slammer;
    HonorWinners::Show(slammer, *SuperGrandSlammerMascotIcon, *SuperGrandSlammerName,
                       ConstString.UI_HonorArena_EmptySuperGrandSlammer);
    SuperGrandSlamHelpButton->SetActive(slammer.UserID == 0);
}

void Preview::OnEnterButtonClicked() { UiWinHonorArena::Create(); }
void Preview::OnMoreInfoButtonClicked() { Ladder::Honor.ShowHelp(); }
void Preview::OnSuperGrandSlamHelpButtonClicked() { UIWinPopUpHonorArenaSuperGrandSlamHelp::Create(); }

void Preview::OnSuperGrandSlammerMascotButtonClicked() {
    if (superGrandSlammerInfo.UserID == 0)
        return;
    Game().Network().HonorArena.GetSuperGrandSlamPartyInfo(
        std::bind_front(UIWinPopUpHonorArenaSuperGrandSlammerInfo::Create, superGrandSlammerInfo.UserName,
                        superGrandSlammerInfo.Mascot),
        Telling({{ServerFailureType::HonorArenaNoSuperGrandSlammer,
                  ConstString.UI_HonorArena_NoSuperGrandSlammer},
                 {ServerFailureType::CouchbaseReadFailed, ConstString.UI_HonorArena_NoSuperGrandSlammer}}));
}

// --- A grade

void HonorArenaPreviewGradeGroup::Init(const ArenaRankerShortProfile* winner, HeroGrade shownGrade,
                                       int currentSeasonIndex) {
    info = winner ? *winner : ArenaRankerShortProfile{};
    grade = shownGrade;
    const bool isCurrent = grade == HonorSeason::GradeOf(currentSeasonIndex);
    BackgroundImage->Picture =
        LoadTexture(Format("ui_img_pvp_{0}star{1}", static_cast<int>(grade) + 1, isCurrent ? "" : "_g"));
    SelectedFrame->SetActive(isCurrent);
    HonorWinners::Show(info, *WinnerMascotIcon, *WinnerName, ConstString.UI_HonorArena_Preview_WinnerEmpty);
    WinnerSeasonIndex->Text = winner ? HonorWinners::SeasonText(info) : "";
    WinnerSeasonIndex->Owner().SetActive(winner != nullptr);
}

void HonorArenaPreviewGradeGroup::OnClickedWinnerIconButton() { HonorWinners::OpenParty(info); }

void HonorArenaPreviewGradeGroup::OnClickedShowHallOfFameButton() {
    Game().Network().HonorArena.GetHonorArenaRankerOfTheGradeListInfo(
        grade, std::bind_front(UIWinPopUpHonorArenaHallOfFame::Create, grade));
}

} // namespace inn
