// The radio buttons for a list's sort key and the check boxes for its filter. An entry of a template,
// UI2/Item/SortItem or UI2/Item/FilterItem, names its key in the field of its family and leaves the other
// two alone. A group has the entries below it.
#pragma once

#include "engine/core/Bind.h"
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "items/sorting/FilteringTypeExtentions.h"
#include "items/sorting/SortingTypeExtentions.h"

#include <functional>
#include <vector>

namespace inn {

class WinFilterController;
class WinSortController;

class WinSortItem : public Component {
public:
    Ref<Object> RoundIcon; // shown while it is the chosen one
    Ref<Label> ItemName;
    inn::HeroSortingType HeroSortingType = inn::HeroSortingType::Invalid;
    inn::EquipSortingType EquipSortingType = inn::EquipSortingType::Invalid;
    inn::MiscSortingType MiscSortingType = inn::MiscSortingType::Invalid;

    void Init(WinSortController& group); // throws without a key, as does a tap
    void OnRadioButtonClicked();

private:
    template <class Use> void WithKey(const Use& use) const;

    Ref<WinSortController> controller;
};

class WinSortController : public Component {
public:
    std::vector<Ref<WinSortItem>> SortItems;
    HeroSortingType CurrentHeroSortingType{};
    EquipSortingType CurrentEquipSortingType{};
    MiscSortingType CurrentMiscSortingType{};

    void Init(HeroSortingType type);
    void Init(EquipSortingType type); // hides the keys of the stats that multiply
    void Init(MiscSortingType type);
    void SelectSortType(HeroSortingType type);
    void SelectSortType(EquipSortingType type);
    void SelectSortType(MiscSortingType type);

private:
    void InitItems();
    template <class Type> void Mark(Type WinSortItem::* family, Type type);
};

class WinFilterItem : public Component {
public:
    Ref<Object> CheckIcon;
    OptionalRef<Label> ItemName;
    OptionalRef<Sprite> GradeSprite; // in place of the name
    inn::HeroFilteringType HeroFilteringType = inn::HeroFilteringType::Invalid;
    inn::EquipFilteringType EquipFilteringType = inn::EquipFilteringType::Invalid;
    inn::MiscFilteringType MiscFilteringType = inn::MiscFilteringType::Invalid;

    // After a tap, once the group has followed it; with whether it is selected now.
    Event<WinFilterItem&, inn::HeroFilteringType, bool> OnHeroFilteringChanged;
    Event<WinFilterItem&, inn::EquipFilteringType, bool> OnEquipFilteringChanged;
    Event<WinFilterItem&, inn::MiscFilteringType, bool> OnMiscFilteringChanged;

    void Init(WinFilterController& group); // throws without a type, as does a tap
    void ActiveItem() { CheckIcon->SetActive(true); }
    void InactiveItem() { CheckIcon->SetActive(false); }
    void OnCheckButtonClicked();

    // Invalid where it is of another family.
    template <class Type> Type TypeIn() const {
        return std::get<Type>(std::tuple(HeroFilteringType, EquipFilteringType, MiscFilteringType));
    }

private:
    template <class Use> void WithType(const Use& use);

    Ref<WinFilterController> controller;
};

// Edits the selection that it is given in place. Selecting All, or the last type that is not, selects
// everything; deselecting All empties it.
class WinFilterController : public Component {
public:
    std::vector<Ref<WinFilterItem>> FilterItems;
    List<HeroFilteringType> CurrentHeroFilteringTypes;
    List<EquipFilteringType> CurrentEquipFilteringTypes;
    List<MiscFilteringType> CurrentMiscFilteringTypes;

    // The callback hears of every change but those by All.
    void Init(List<HeroFilteringType> selection, std::function<void()> callback = {});
    void Init(List<EquipFilteringType> selection, bool adjustPosition); // then it leaves the relics out
    void Init(List<MiscFilteringType> selection);

    template <class Type> void SelectFilterType(List<Type> selection);
    template <class Type> void AddFilterType(Type type);
    template <class Type>
    void RemoveFilterType(Type type); // throws for one of heroes or stacks that is not there
    void CheckAll();
    void ClearAll();
    bool IsEmpty() const;

private:
    template <class Type> List<Type>& Selection();
    template <class Type> bool IsComplete();
    template <class Type> void TellOfChange() const;
    void InitItems();

    std::function<void()> heroFilterCallback;
};

// A grade has a picture, all else a name. Either widget may be none.
struct WinFilterItemLabelSettingControl {
    static void SetHeroFilterLabel(Ref<Label> label, Ref<Sprite> gradeSprite, HeroFilteringType type);
    static void SetEquipmentFilterLabel(Ref<Label> label, Ref<Sprite> gradeSprite, EquipFilteringType type);
    static void SetMiscitemFilterLabel(Ref<Label> label, Ref<Sprite> gradeSprite, MiscFilteringType type);
};

} // namespace inn
