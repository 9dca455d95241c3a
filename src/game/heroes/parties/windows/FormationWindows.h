// Choosing the formation of a party among those that the player owns, and levelling one up for gold.
#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "heroes/parties/Party.h"
#include "ui/lists/AdvenceListContent.h"
#include "ui/windows/UiWindow.h"

#include <functional>

namespace inn {

class CheckCost;
class FormationGrid;

// The party, normal or infinite, carries each choice at once. Confirming moves its heroes to the same places
// of the new formation; cancelling takes the choice back, but no level-up.
class UIWinPopUpFormationSelect : public UiWindow {
public:
    static Ref<UIWinPopUpFormationSelect> Create(std::shared_ptr<Party> form);

    Ref<AdvenceListContent> FormationList;

    bool IsUsing(int formationID) const { return party->SpecID == formationID; }
    void OnClickedListItem(int formationID);
    void OnConfirmButtonClicked();
    void OnCancelButtonClicked();

    void OnOpenEvent(bool isByRefresh) override;

private:
    void FillList();
    void ReseatHeroes();

    std::shared_ptr<Party> party;
    int specID = 0; // as the window opened
};

class FormationListItem : public BaseListItem {
public:
    struct Data {
        const FormationSpec* Spec;
        Ref<UIWinPopUpFormationSelect> ParentWindow;
    };

    Ref<Label> FormationNameLabel, FormationBuffLabel, ReinforceButtonLabel;
    Ref<Sprite> Background, ReinforceButtonSprite, UseButtonSprite;
    OptionalRef<Object> IsUsing;
    Ref<FormationGrid> FormationHolder;

    void OnSetItemData(int index, ListEntry entry) override;
    void Refresh();
    void OnUseButtonClicked();
    void OnReinforceButtonClicked();

private:
    std::shared_ptr<Data> data; // the list's own, so that a level-up outlasts scrolling
};

class UIWinPopUpFormationReinforcement : public UiWindow {
public:
    using Callback = std::function<void(int newFormationID)>;
    // Throws where the table has no next level.
    static Ref<UIWinPopUpFormationReinforcement> Create(const FormationSpec& spec, Callback callback);

    Ref<FormationGrid> FormationHolder;
    Ref<Label> BeforeFormationNameLabel, AfterFormationNameLabel;
    std::vector<Ref<Label>> BuffString; // now, and at the next level
    Ref<CheckCost> NecessaryGold;

    void ConditionCheckSuccessHandler();

private:
    void ShowResult();

    const FormationSpec* nextSpec = nullptr;
    Callback callbackHandler;
};

class UIWinPopUpFormationReinforceComplete : public UiWindow {
public:
    static Ref<UIWinPopUpFormationReinforceComplete> Create(int specID);

    Ref<FormationGrid> FormationHolder;
    Ref<Label> FormationNameLabel, FormationBuffLabel;
};

} // namespace inn
