#include "items/windows/SortFilterControls.h"

#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"
#include "items/ItemSpriteNames.h"

#include <algorithm>
#include <stdexcept>

namespace inn {

BINDABLE(WinSortItem, Component, RoundIcon, ItemName, HeroSortingType, EquipSortingType, MiscSortingType,
         OnRadioButtonClicked);
BINDABLE(WinSortController, Component);
BINDABLE(WinFilterItem, Component, CheckIcon, ItemName, GradeSprite, HeroFilteringType, EquipFilteringType,
         MiscFilteringType, OnCheckButtonClicked);
BINDABLE(WinFilterController, Component);

namespace {

// The types of a family are numbered from 0, and All follows the last.
template <class Type> constexpr int typeCount = static_cast<int>(Type::All);

template <class Type> void FillIfSet(List<Type>& selection) {
    if (selection.IsMissing())
        return;
    selection.Edit() = {Type::All};
    for (int type = 0; type < typeCount<Type>; ++type)
        selection.Add(static_cast<Type>(type));
}

template <class Type> void ClearIfSet(List<Type>& selection) {
    if (!selection.IsMissing())
        selection.Clear();
}

[[noreturn]] void ThrowNoKey(const Component& entry) {
    throw std::logic_error(entry.Owner().Name() + " stands for nothing to sort or filter by.");
}

void ShowNameOrPicture(const Ref<Label>& label, const Ref<Sprite>& sprite, const std::string& name,
                       const std::string& picture) {
    if (label)
        label->Text = picture.empty() ? name : "";
    if (!sprite)
        return;
    sprite->Owner().SetActive(!picture.empty());
    sprite->Name = picture;
    sprite->Size = sprite->NaturalSize();
}

template <class Type> std::string StarsOf(Type type) {
    const bool isGrade = type >= Type::Grade1 && type <= Type::Grade5;
    return isGrade ? RarityIconNameProcedure::RaritySpriteName(FilteringTypeExtentions::ToRarity(type)) : "";
}

} // namespace

// --- Sort keys

template <class Use> void WinSortItem::WithKey(const Use& use) const {
    if (HeroSortingType != inn::HeroSortingType::Invalid)
        use(HeroSortingType);
    else if (EquipSortingType != inn::EquipSortingType::Invalid)
        use(EquipSortingType);
    else if (MiscSortingType != inn::MiscSortingType::Invalid)
        use(MiscSortingType);
    else
        ThrowNoKey(*this);
}

void WinSortItem::Init(WinSortController& group) {
    controller = group;
    WithKey([this](auto key) { ItemName->Text = SortingTypeExtentions::ToString(key); });
}

void WinSortItem::OnRadioButtonClicked() {
    WithKey([this](auto key) { controller->SelectSortType(key); });
}

void WinSortController::InitItems() {
    SortItems = Owner().GetAllInChildren<WinSortItem>(Search::All);
    for (const Ref<WinSortItem>& item : SortItems)
        item->Init(*this);
}

template <class Type> void WinSortController::Mark(Type WinSortItem::* family, Type type) {
    for (const Ref<WinSortItem>& item : SortItems)
        item->RoundIcon->SetActive((*item).*family == type);
}

void WinSortController::Init(HeroSortingType type) {
    InitItems();
    SelectSortType(type);
}

void WinSortController::Init(EquipSortingType type) {
    InitItems();
    for (const Ref<WinSortItem>& item : SortItems)
        if (item->EquipSortingType >= EquipSortingType::Atk_Multiply &&
            item->EquipSortingType <= EquipSortingType::CriticalDmg_Addition)
            item->Owner().SetActive(false);
    SelectSortType(type);
}

void WinSortController::Init(MiscSortingType type) {
    InitItems();
    SelectSortType(type);
}

void WinSortController::SelectSortType(HeroSortingType type) {
    Mark(&WinSortItem::HeroSortingType, CurrentHeroSortingType = type);
}

void WinSortController::SelectSortType(EquipSortingType type) {
    Mark(&WinSortItem::EquipSortingType, CurrentEquipSortingType = type);
}

void WinSortController::SelectSortType(MiscSortingType type) {
    Mark(&WinSortItem::MiscSortingType, CurrentMiscSortingType = type);
}

// --- One filter

template <class Use> void WinFilterItem::WithType(const Use& use) {
    using Labels = WinFilterItemLabelSettingControl;
    if (HeroFilteringType != inn::HeroFilteringType::Invalid)
        use(HeroFilteringType, OnHeroFilteringChanged, Labels::SetHeroFilterLabel);
    else if (EquipFilteringType != inn::EquipFilteringType::Invalid)
        use(EquipFilteringType, OnEquipFilteringChanged, Labels::SetEquipmentFilterLabel);
    else if (MiscFilteringType != inn::MiscFilteringType::Invalid)
        use(MiscFilteringType, OnMiscFilteringChanged, Labels::SetMiscitemFilterLabel);
    else
        ThrowNoKey(*this);
}

void WinFilterItem::Init(WinFilterController& group) {
    controller = group;
    WithType([this](auto type, auto&, auto setLabel) { setLabel(ItemName, GradeSprite, type); });
}

void WinFilterItem::OnCheckButtonClicked() {
    WithType([this](auto type, auto& changed, auto) {
        const bool isSelected = !CheckIcon->IsSelfActive();
        CheckIcon->SetActive(isSelected);
        if (isSelected)
            controller->AddFilterType(type);
        else
            controller->RemoveFilterType(type);
        changed(*this, type, isSelected);
    });
}

void WinFilterItemLabelSettingControl::SetHeroFilterLabel(Ref<Label> label, Ref<Sprite> gradeSprite,
                                                          HeroFilteringType type) {
    ShowNameOrPicture(label, gradeSprite, FilteringTypeExtentions::ToString(type), StarsOf(type));
}

void WinFilterItemLabelSettingControl::SetEquipmentFilterLabel(Ref<Label> label, Ref<Sprite> gradeSprite,
                                                               EquipFilteringType type) {
    const ItemInnerGrade quality = FilteringTypeExtentions::ToInnerGrade(type);
    ShowNameOrPicture(label, gradeSprite, FilteringTypeExtentions::ToString(type),
                      quality == ItemInnerGrade::Invalid
                          ? StarsOf(type)
                          : EquipmentInnerGradeSpriteNameProcedure::GetInnerGradeSpriteName(quality));
}

void WinFilterItemLabelSettingControl::SetMiscitemFilterLabel(Ref<Label> label, Ref<Sprite>,
                                                              MiscFilteringType type) {
    ShowNameOrPicture(label, nullptr, FilteringTypeExtentions::ToString(type), "");
}

// --- The group of filters

template <class Type> List<Type>& WinFilterController::Selection() {
    return std::get<List<Type>&>(
        std::tie(CurrentHeroFilteringTypes, CurrentEquipFilteringTypes, CurrentMiscFilteringTypes));
}

// Equipment goes by the entries that the group has, hidden ones too; the others by their whole family.
template <class Type> bool WinFilterController::IsComplete() {
    if constexpr (std::is_same_v<Type, EquipFilteringType>)
        return std::ranges::all_of(FilterItems, [this](const Ref<WinFilterItem>& item) {
            return item->EquipFilteringType >= Type::All ||
                   Selection<Type>().Contains(item->EquipFilteringType);
        });
    else
        return Selection<Type>().Count() == typeCount<Type>;
}

template <class Type> void WinFilterController::TellOfChange() const {
    if (std::is_same_v<Type, HeroFilteringType> && heroFilterCallback)
        heroFilterCallback();
}

template <class Type> void WinFilterController::SelectFilterType(List<Type> selection) {
    selection.Edit(); // a missing one would count as no selection at all
    Selection<Type>() = selection;
    if (selection.Contains(Type::All) || selection.Count() == typeCount<Type>)
        return CheckAll();
    for (const Ref<WinFilterItem>& item : FilterItems)
        item->CheckIcon->SetActive(selection.Contains(item->TypeIn<Type>()));
}

template <class Type> void WinFilterController::AddFilterType(Type type) {
    if (type == Type::All)
        return CheckAll();
    Selection<Type>().Add(type);
    if (IsComplete<Type>())
        CheckAll();
    TellOfChange<Type>();
}

template <class Type> void WinFilterController::RemoveFilterType(Type type) {
    if (type == Type::All)
        return ClearAll();
    if (!Selection<Type>().Remove(type) && !std::is_same_v<Type, EquipFilteringType>)
        throw std::logic_error(Format("The filter {0} is not selected.", type));
    Selection<Type>().Remove(Type::All);
    for (const Ref<WinFilterItem>& item : FilterItems)
        if (item->TypeIn<Type>() == Type::All)
            item->InactiveItem();
    TellOfChange<Type>();
}

#define FOR_FAMILY(Type)                                                                                     \
    template void WinFilterController::SelectFilterType(List<Type>);                                         \
    template void WinFilterController::AddFilterType(Type);                                                  \
    template void WinFilterController::RemoveFilterType(Type)
FOR_FAMILY(HeroFilteringType);
FOR_FAMILY(EquipFilteringType);
FOR_FAMILY(MiscFilteringType);
#undef FOR_FAMILY

void WinFilterController::InitItems() {
    FilterItems = Owner().GetAllInChildren<WinFilterItem>(Search::All);
    for (const Ref<WinFilterItem>& item : FilterItems)
        item->Init(*this);
}

void WinFilterController::Init(List<HeroFilteringType> selection, std::function<void()> callback) {
    InitItems();
    SelectFilterType(std::move(selection));
    heroFilterCallback = std::move(callback);
}

void WinFilterController::Init(List<EquipFilteringType> selection, bool adjustPosition) {
    InitItems();
    for (const Ref<WinFilterItem>& item : FilterItems)
        if (adjustPosition && item->EquipFilteringType >= EquipFilteringType::AtkRelic &&
            item->EquipFilteringType <= EquipFilteringType::HpRelic)
            item->Owner().SetActive(false); // the layout closes the gap
    SelectFilterType(std::move(selection));
}

void WinFilterController::Init(List<MiscFilteringType> selection) {
    InitItems();
    SelectFilterType(std::move(selection));
}

void WinFilterController::CheckAll() {
    for (const Ref<WinFilterItem>& item : FilterItems)
        item->ActiveItem();
    FillIfSet(CurrentHeroFilteringTypes);
    FillIfSet(CurrentEquipFilteringTypes);
    FillIfSet(CurrentMiscFilteringTypes);
}

void WinFilterController::ClearAll() {
    for (const Ref<WinFilterItem>& item : FilterItems)
        item->InactiveItem();
    ClearIfSet(CurrentHeroFilteringTypes);
    ClearIfSet(CurrentEquipFilteringTypes);
    ClearIfSet(CurrentMiscFilteringTypes);
}

bool WinFilterController::IsEmpty() const {
    return CurrentHeroFilteringTypes.IsEmpty() && CurrentEquipFilteringTypes.IsEmpty() &&
           CurrentMiscFilteringTypes.IsEmpty();
}

} // namespace inn
