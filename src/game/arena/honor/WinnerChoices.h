// What the honor arena's winner may choose: the hero who sits in every inn, and for winning in all five
// grades a rune. A choice that was not made is offered again when the preview next opens.
#pragma once

#include "ui/windows/UiWindow.h"
#include "wire/Arena.h"

#include <functional>

namespace inn {

class StandardIconDefaultHolders;
class StandardIconHandler;

// Opens those that are due, in that order. Its requests keep copies of it.
class HonorArenaWinnerInfoSettingControl {
public:
    // The winners begin with that of the last season.
    HonorArenaWinnerInfoSettingControl(const ArenaStatusInfo& currentStatus,
                                       List<ArenaRankerShortProfile> winnersList)
        : lastSeasonIndex(currentStatus.HonorArenaSeasonIndex - 1), winnersList(std::move(winnersList)) {}

    void CheckWinnerSetting() const;

private:
    bool AmIWinnerOfLastSeason() const;
    bool CheckWinnerMascotSetting() const; // says whether it has begun the choice
    void CheckSuperGrandSlamRuneSetting() const;

    int lastSeasonIndex;
    List<ArenaRankerShortProfile> winnersList;
};

// A row of icons, of which one has the tick: UI2/Window/HonorArena/WinnerChoice.
class WinnerChoiceWindow : public UiWindow {
public:
    Ref<StandardIconDefaultHolders> Choices;

    virtual void OnIconClicked(StandardIconHandler& icon, bool isLongPress);
    void OnClickedConfirmButton(); // nothing where there is nothing to choose

protected:
    void BeginWithFirst();
    virtual void Confirm(const StandardIconHandler& chosen) = 0;

private:
    Ref<StandardIconHandler> selected;
};

class UIWinPopUpHonorArenaSelectWinnerCharacter : public WinnerChoiceWindow {
public:
    static Ref<UIWinPopUpHonorArenaSelectWinnerCharacter>
    Create(int lastSeasonIndex, const List<HeroInfo>& party, std::function<void()> callback);

private:
    void Confirm(const StandardIconHandler& chosen) override;

    int lastSeasonIndex = 0;
    std::function<void()> callback; // after the choice
};

class UIWinPopUpHonorArenaSelectRewardRune : public WinnerChoiceWindow {
public:
    static Ref<UIWinPopUpHonorArenaSelectRewardRune> Create(int achievedSeasonIndex);

    void OnIconClicked(StandardIconHandler& icon, bool isLongPress) override;

private:
    void SetRunes();
    void Confirm(const StandardIconHandler& chosen) override;

    int achievedSeasonIndex = 0;
};

} // namespace inn
