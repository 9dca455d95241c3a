/*
 * Keeps an ordered list of picked heroes or items for a grid of icons. SetCandidates cuts the
 * candidates into rows, and each row fills its icons, ticks those already picked and sends their
 * clicks to the controller. The picks live in a UiIconSelectedData found through the controller's
 * object, not in the icons, so a row that is filled again can restore its ticks. A viewer takes
 * over the controller's callbacks and copies the picks to its own data after each change.
 */
#include "ui/icons/UiIconSelection.h"

#include "engine/animation/Tween.h"
#include "engine/core/Bindable.h"
#include "heroes/HeroData.h"
#include "heroes/icons/HeroIconLabels.h"

#include <algorithm>

namespace inn {

BINDABLE(UiIconSelectedData, Component, IconType);
BINDABLE(UiIconSelectionController, Component, IconCandidates, MaxSelectionCount,
         ChangeSelectedIconBySelectOtherWhenMaxIsOne, IgnoreLongTouch);
BINDABLE(UiIconSelectionRow, BaseListItem);
BINDABLE(UiIconSelectionViewer, Component, SelectedIconHolders, SelectionController);

namespace {

using RowData = UiIconSelectionRow::Data;

bool IsItemKind(HandlerType kind) {
    return kind == HandlerType::Equipment || kind == HandlerType::Consumable;
}

void NeedPickableKind(HandlerType kind) {
    if (kind != HandlerType::Hero && !IsItemKind(kind))
        throw std::logic_error("Picking is not implemented for " + ToText(kind) + ".");
}

// Null never counts as picked, so an empty icon at the end of a row gets no tick.
template <class T> bool Contains(const std::vector<T>& picks, const T& wanted) {
    return wanted && std::ranges::find(picks, wanted) != picks.end();
}

// Null entries stay in the list but are not counted: two heroes with a null between them give 2.
template <class T> int CountPresent(const std::vector<T>& picks) {
    return static_cast<int>(std::ssize(picks) - std::ranges::count(picks, nullptr));
}

// The member pointer says which list of the row is filled, so heroes and items share this code.
// With five icons to a row, 12 candidates give rows of 5, 5 and 2.
template <class T> List<RowData> CutRows(const std::vector<T>& candidates, std::vector<T> RowData::* field,
                                         UiIconSelectionController& owner) {
    List<RowData> rows = Empty;
    for (std::size_t at = 0; at < candidates.size(); ++at) {
        // True at 0, 5, 10 and so on, so a row exists before the first candidate is put into it.
        // No candidates give no rows.
        if (at % UiIconSelectionRow::IconCount == 0)
            rows.Add({.OwnerController = owner});
        (rows.Edit().back().*field).push_back(candidates[at]);
    }
    return rows;
}

// A hero is free only outside any party, with no action under way and no interrupt.
bool IsFree(const HeroData& hero) {
    return hero.OwnerPartyID == 0 && hero.ActionType.IsActionType(HeroActionType::DoNothing) &&
           hero.InterruptFlag == InterruptType::None;
}

} // namespace

// --- The picks

UiIconSelectedData& UiIconSelectedData::Of(Object& object) {
    // The component is added on first use, and later calls find the same one, so the picks have
    // one home per object.
    const auto found = object.GetInChildren<UiIconSelectedData>(Search::All);
    return found ? *found : object.Add<UiIconSelectedData>();
}

int UiIconSelectedData::GetSelectedIconCount() const {
    return IconType == HandlerType::Hero ? CountPresent(SelectedHeroList)
           : IsItemKind(IconType)        ? CountPresent(SelectedItemList)
                                         : 0;
}

void UiIconSelectedData::SetDataFromIcons(const std::vector<Ref<StandardIconHandler>>& selectedIcons) {
    NeedPickableKind(IconType);
    Clear();
    for (const Ref<StandardIconHandler>& icon : selectedIcons) {
        if (IconType == HandlerType::Hero)
            SelectedHeroList.push_back(icon->TargetHeroData());
        else
            SelectedItemList.push_back(icon->TargetItemData());
    }
    if (SetDataCallback)
        SetDataCallback();
}

void UiIconSelectedData::SetDataFromSelectedData(const UiIconSelectedData& selectedData) {
    // Copies the list that the source's kind names. The other list, the kind of this object and
    // its callback are left alone: the viewer sets the kind itself, and CopyData runs the
    // callback.
    NeedPickableKind(selectedData.IconType);
    if (selectedData.IconType == HandlerType::Hero)
        SelectedHeroList = selectedData.SelectedHeroList;
    else
        SelectedItemList = selectedData.SelectedItemList;
}

void UiIconSelectedData::Clear() {
    // Only the list of the present kind is emptied, so IconType has to be right before the call.
    // ClearAll ignores the kind.
    if (IconType == HandlerType::Hero)
        SelectedHeroList.clear();
    else if (IsItemKind(IconType))
        SelectedItemList.clear();
}

void UiIconSelectedData::ClearAll() {
    SelectedHeroList.clear();
    SelectedItemList.clear();
}

// --- Picking

void UiIconSelectionController::SetCandidates(const HeroDataList& heroList) {
    // The kind is set before the rows are, because they ask IsSelected, which chooses the list by
    // it. Earlier picks are not dropped and show as ticked if they are among the new candidates.
    SelectedData().IconType = HandlerType::Hero;
    IconCandidates->SetData(CutRows(heroList, &RowData::HeroData, *this), true);
}

void UiIconSelectionController::SetCandidates(const ItemList& itemList) {
    // Equipment stands for items of both kinds here, since both use SelectedItemList.
    SelectedData().IconType = HandlerType::Equipment;
    IconCandidates->SetData(CutRows(itemList, &RowData::ItemData, *this), true);
}

ItemPtr UiIconSelectionController::LastSelectedItem() const {
    const ItemList& items = SelectedData().SelectedItemList;
    return items.empty() ? nullptr : items.back();
}

void UiIconSelectionController::CopyData(UiIconSelectedData& destination) const {
    destination.SetDataFromSelectedData(SelectedData());
    // Runs after the copy, so the callback sees the new picks.
    if (destination.SetDataCallback)
        destination.SetDataCallback();
}

bool UiIconSelectionController::CanSelectMore() const {
    // When a new pick replaces the old one there is always room. Otherwise a maximum of 3 allows
    // another at 2 picks and refuses it at 3.
    return IsReplacing() || CurrentSelectedCount() < MaxSelectionCount;
}

bool UiIconSelectionController::IsSelected(const StandardIconHandler& icon) const {
    const UiIconSelectedData& picks = SelectedData();
    return picks.IconType == HandlerType::Hero ? Contains(picks.SelectedHeroList, icon.TargetHeroData())
                                               : Contains(picks.SelectedItemList, icon.TargetItemData());
}

void UiIconSelectionController::OnIconClicked(StandardIconHandler& icon, bool isLongTouch) {
    const auto hero = icon.TargetHeroData();
    if (isLongTouch && !IgnoreLongTouch) {
        icon.OpenDetails();
        if (hero) // an item is picked as well
            return;
    }
    // A ticked icon can be unticked without asking whether the hero is free or the validator
    // agrees.
    if (icon.CheckControl->IsChecked()) {
        OnIconDeselected(icon);
        // ValidateCheckFunctor is asked last, so it only sees icons that are free and have room.
        // The picks change before the tick does, so listeners to the tick find them up to date.
        icon.CheckControl->SetChecked(false);
    } else if ((!hero || IsFree(*hero)) && CanSelectMore() &&
               (!ValidateCheckFunctor || ValidateCheckFunctor(*this, icon))) {
        OnIconSelected(icon);
        icon.CheckControl->SetChecked(true);
    }
}

void UiIconSelectionController::DropOnlyPick() {
    // The ticks have to go before the picks are cleared, since IsSelected finds the icon through
    // them.
    for (const Ref<BaseListItem>& row : IconCandidates->getItemList())
        for (const Ref<StandardIconHandler>& icon : static_cast<UiIconSelectionRow&>(*row).Icons())
            if (IsSelected(*icon))
                icon->CheckControl->SetChecked(false);
    SelectedData().Clear();
}

void UiIconSelectionController::OnIconSelected(StandardIconHandler& icon) {
    // Makes room when one pick replaces another. OnDeselectedCallback is not run for the old one;
    // listeners hear only of the new pick, when the list is complete again.
    if (IsReplacing() && CurrentSelectedCount() == 1)
        DropOnlyPick();
    if (IconType() == HandlerType::Hero)
        SelectedData().SelectedHeroList.push_back(icon.TargetHeroData());
    else
        SelectedData().SelectedItemList.push_back(icon.TargetItemData());
    if (OnSelectedCallback)
        OnSelectedCallback(icon);
}

void UiIconSelectionController::OnIconDeselected(StandardIconHandler& icon) {
    UiIconSelectedData& picks = SelectedData();
    // Erasing keeps the order of the remaining picks. If the target was not among them, no
    // callback runs.
    const auto removed = picks.IconType == HandlerType::Hero
                             ? std::erase(picks.SelectedHeroList, icon.TargetHeroData())
                             : std::erase(picks.SelectedItemList, icon.TargetItemData());
    if (removed > 0 && OnDeselectedCallback)
        OnDeselectedCallback(icon);
}

// --- The candidates

const std::vector<Ref<StandardIconHandler>>& UiIconSelectionRow::Icons() const {
    return Owner().Get<StandardIconDefaultHolders>()->Icons();
}

void UiIconSelectionRow::OnSetItemData(int, ListEntry data) {
    const Data& row = data.As<Data>();
    // Every icon of the row is set, since it may still show an earlier row. With 2 candidates in a
    // row of five, the other three get null and are cleared.
    for (std::size_t at = 0; at < Icons().size(); ++at) {
        StandardIconHandler& icon = *Icons()[at];
        if (at < row.HeroData.size()) {
            icon.HeroStateLabelControl->SetUpdatingStateLabelForHero();
            icon.HeroStateLabelControl->SetUpdatingBlindByHeroState();
            icon.UpdateFrom(row.HeroData[at]);
        } else {
            icon.UpdateFrom(at < row.ItemData.size() ? row.ItemData[at] : nullptr);
        }
        // IsSelected compares the icon's target, so the icon has to be filled first.
        icon.CheckControl->SetChecked(row.OwnerController->IsSelected(icon));
        icon.SetClickHandler(Bind(&*row.OwnerController, &UiIconSelectionController::OnIconClicked));
    }
}

// --- Showing the picks

void UiIconSelectionViewer::SetSelectionController(UiIconSelectionController& controller) {
    // The controller has one callback of each sort, so whatever was set there before is replaced,
    // and only the viewer set last is kept up to date.
    SelectionController = Ref(controller);
    SelectedData().IconType = controller.IconType();
    controller.OnSelectedCallback = Bind(this, [this](StandardIconHandler&) { UpdateSelectionIcons(true); });
    controller.OnDeselectedCallback =
        Bind(this, [this](StandardIconHandler&) { UpdateSelectionIcons(false); });
}

void UiIconSelectionViewer::OnStart() {
    SelectedIconHolders->Clear();
    if (!SelectionController)
        return;
    // A callback that is already there is left in place, so a viewer connected before its start is
    // not connected twice.
    if (!SelectionController->OnSelectedCallback) // only the template has named it
        SetSelectionController(*SelectionController);
    // Shows picks made before the start, without the pulse.
    UpdateSelectionIcons(false);
}

void UiIconSelectionViewer::UpdateSelectionIcons(bool added) {
    UiIconSelectedData& picks = SelectedData();
    picks.IconType = SelectionController->IconType();
    // The kind was set just above because the copy does not bring it along, and the count below
    // depends on it.
    SelectionController->CopyData(picks);
    SelectedIconHolders->Clear();

    const auto& slots = SelectedIconHolders->Icons();
    // Picks beyond the slots are not shown: 3 picks over 2 slots fill both with the first two.
    const auto count = std::min<std::size_t>(picks.GetSelectedIconCount(), slots.size());
    for (std::size_t at = 0; at < count; ++at) {
        if (picks.IconType == HandlerType::Hero)
            slots[at]->UpdateFrom(picks.SelectedHeroList[at]);
        else
            slots[at]->UpdateFrom(picks.SelectedItemList[at]);
    }
    if (!added || count == 0)
        return;
    // New picks are appended, so the last filled slot holds the newest while there are slots
    // enough. It grows to 1.1 in 0.15 seconds, and the delay of the same length lets the way back
    // start when that ends, 0.3 seconds in all.
    constexpr float pulseSeconds = 0.15f;
    Object& last = slots[count - 1]->Owner();
    ScaleTo(last, {1.1f, 1.1f, 1}, pulseSeconds);
    ScaleTo(last, {1, 1, 1}, pulseSeconds).Ease(Easing::Linear).Delay(pulseSeconds);
}

} // namespace inn
