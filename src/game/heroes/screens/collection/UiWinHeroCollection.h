// The album of all kinds of heroes, in colour where the account has ever had one. It shows the account as it
// was when the window opened.
#pragma once

#include "heroes/screens/collection/HeroKindRow.h"
#include "ui/windows/UiWindow.h"

namespace inn {

class AdvenceListContent;
class WinFilterController;

class UiHeroCollectionRow : public HeroKindRow {};

// The first form of each line, under a filter by class and grade: UI2/Hero/CollectionList.
class UiWinHeroCollectionNormal : public Component {
public:
    Ref<Label> DivideBarTitle;
    Ref<WinFilterController> FilterController;
    Ref<AdvenceListContent> HeroCollectionList;
    std::vector<CollectionData> CollectionDataList; // all of them, in the order of the list

    void Init();
    void CreateHeroCollectionList();

private:
    virtual bool Lists(const HeroSpec& spec) const;
    virtual const Text& CountFormat() const;
};

class UiWinHeroCollection : public UiWindow {
public:
    static Ref<UiWinHeroCollection> Create();

    Ref<Label> HeroMaxLevelRewardMsg;
    Ref<UiWinHeroCollectionNormal> NormalTab;

    void Init();
    void OnMoreInfoButtonClicked();
};

// --- Not used by the game yet

// The same for the honor heroes, in all their forms.
class UiWinHeroCollectionHonor : public UiWinHeroCollectionNormal {
    bool Lists(const HeroSpec& spec) const override;
    const Text& CountFormat() const override;
};

} // namespace inn
