// What the honor arena's button opens: the last winner in each grade, this week's grade, and whoever has won
// them all. It leads on to the lobby, and asks a winner for the choices that are due.
#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/PictureWidget.h"
#include "ui/windows/UiWindow.h"
#include "wire/Arena.h"

namespace inn {

struct HonorArenaPrevieWinnerProcedure {
    // The first whose season had that grade, or null.
    static const ArenaRankerShortProfile*
    GetWinnerInfoOfGrade(HeroGrade grade, const List<ArenaRankerShortProfile>& winnersList);
};

// UI2/Window/HonorArena/HonorArenaPreviewGradeGroup.
class HonorArenaPreviewGradeGroup : public Component {
public:
    Ref<PictureWidget> BackgroundImage, WinnerMascotIcon;
    Ref<Object> SelectedFrame;
    Ref<Label> WinnerName, WinnerSeasonIndex;

    void Init(const ArenaRankerShortProfile* winner, HeroGrade shownGrade, int currentSeasonIndex);
    void OnClickedWinnerIconButton();
    void OnClickedShowHallOfFameButton();

private:
    ArenaRankerShortProfile info; // nobody has the user id 0
    HeroGrade grade{};
};

class UiWinHonorArenaPreview : public UiWindow {
public:
    static void Create(); // once the server has settled what was left open

    Ref<Label> SuperGrandSlammerName, ArenaOfTheWeekTitleLabel;
    Ref<PictureWidget> SuperGrandSlammerMascotIcon;
    Ref<Object> SuperGrandSlamHelpButton;
    std::vector<Ref<HonorArenaPreviewGradeGroup>> GradeArenaGroups; // from the lowest

    void OnEnterButtonClicked();
    void OnMoreInfoButtonClicked();
    void OnSuperGrandSlammerMascotButtonClicked();
    void OnSuperGrandSlamHelpButtonClicked();

private:
    static void Open(const ArenaStatusInfo& currentStatus, const ArenaRankerShortProfile& slammer,
                     const List<ArenaRankerShortProfile>& winnersList);
    void SetSuperGrandSlammerInfo(const ArenaRankerShortProfile& slammer);

    ArenaRankerShortProfile superGrandSlammerInfo;
};

} // namespace inn
