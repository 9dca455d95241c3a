// The editor of a party: up to five heroes on the cells of its formation, and in an infinite party ten
// reserves. It changes the party in place; confirming tells the server, cancelling puts everything back. A
// party of id 0 stands among the saved ones while the editor is open.
#pragma once

#include "heroes/parties/Party.h"
#include "items/lists/InventoryControllerHero.h"
#include "ui/windows/UiWindow.h"

namespace inn {

class FormationGrid;

class UIWinPopUpPartyModification : public UiWindow {
public:
    static constexpr int maxHeroCount = 5;

    // With needStatus, busy heroes can't join; with a grade other than Invalid, only heroes of that grade.
    // The tutorial's editor sends nothing, and leaves a confirmed party among the saved ones.
    static Ref<UIWinPopUpPartyModification> Create(std::shared_ptr<Party> formation, bool needStatus,
                                                   HeroGrade honorArenaSeasonGrade = HeroGrade::Invalid,
                                                   bool isCalledFromTutorial = false);

    Ref<Label> FormationNameLabel, FormationBuffDescription, PartyPowerLabel, HeroSelectSubTitleLabel;
    Ref<FormationGrid> FormationHolder;
    Ref<InventoryControllerHero> HeroController;

    // Once the saved parties are as the player wants them: after the server's answer, if it was asked.
    Event<>& OnClosed() { return *closed; }

    void OnMoreInfoButtonClicked();
    void OnClickedFormationSelect();
    void OnClickedPartySave();
    void OnClickedClose();

    void OnOpenEvent(bool isByRefresh) override;
    void OnClosingEvent() override;

protected:
    void Init(std::shared_ptr<Party> edited, bool needStatus);
    virtual bool HasReserves() const { return false; }

private:
    int Capacity() const { return HasReserves() ? Party::MostWithReserves : maxHeroCount; }
    void TakeChangesBack();
    void RemoveIfTemporary() const;
    void SetUpHeroList();
    void ShowParty();
    void OnListClicked(const HeroContext& entry, bool isLongPress);
    void OnCellClicked(StandardIconHandler& cell, bool isLongPress);
    bool CanJoin(const InventoryIconContext<std::shared_ptr<HeroData>>& entry) const;
    void Seat(const std::shared_ptr<HeroData>& hero);
    void Unseat(const std::shared_ptr<HeroData>& hero);
    void ShowChange(const std::shared_ptr<HeroData>& hero);
    void Close();

    std::shared_ptr<Event<>> closed = std::make_shared<Event<>>(); // the answer comes after the window's end
    std::shared_ptr<Party> party;
    ChosenHeroes selectedHeroList = Empty;  // shared with the list, which ticks them whenever it is built
    Map<int, std::int64_t> originalHeroDic; // by id: a hero may get another record meanwhile
    int originalFormSpecID = 0;
    bool isDecided = false; // saved or cancelled
    bool isStatusNeeded = true;
    bool isCalledFromTutorial = false;
    HeroGrade honorArenaSeasonGrade = HeroGrade::Invalid;
};

class UiWinPopupInfinitePartyModification : public UIWinPopUpPartyModification {
public:
    static Ref<UiWinPopupInfinitePartyModification> Create(std::shared_ptr<Party> party, bool needStatus);

private:
    bool HasReserves() const override { return true; }
};

} // namespace inn
