#include "items/lists/ChoiceTab.h"

#include "app/account/PlayerData.h"
#include "data/items/ItemInstance.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "heroes/HeroData.h"
#include "heroes/screens/UiWinHeroManagement.h"
#include "items/payment/CheckCost.h"
#include "items/windows/ItemDetailWindows.h"
#include "ui/controls/ButtonSpriteProcedure.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/icons/StandardIconHolders.h"

namespace inn {

namespace {

// --- What differs between heroes and items

void Build(InventoryControllerHero& list, bool) {
    list.SetAutoStatusLabel();
    list.SetAutoBlindIcon();
    list.SetSortActionTypeFirst();
    list.CreateListContents({}, false);
}

void Build(InventoryControllerEquip& list, bool resetScroll) {
    list.SetAutoStatusLabel();
    list.SetAutoBlindIcon();
    list.CreateListContents(nullptr, false, false, resetScroll);
}

void Build(InventoryControllerConsumable& list, bool resetScroll) {
    list.CreateListContents(false, false, resetScroll);
}

bool IsFree(const HeroData& hero) { return hero.ActionType.IsActionType(HeroActionType::DoNothing); }
bool IsFree(const ItemInstance& item) { return !item.IsModifying(); }

void OpenDetails(const ItemPtr& item) { OpenItemDetails(item); }
void OpenDetails(const std::shared_ptr<HeroData>& hero) {
    UiWinHeroManagement::Create(hero);
    Player().LocalStorage.NewHeroStroage.Remove(hero->InstanceID);
}

} // namespace

template <class ListControl, class Base> void ChoiceTab<ListControl, Base>::Initialize(bool resetScroll) {
    if (!std::exchange(isListening, true))
        Listen();
    ClearSelection();
    Build(*Candidates, resetScroll);
}

template <class ListControl, class Base> void ChoiceTab<ListControl, Base>::Listen() {
    Candidates->Filter += [tab = Ref<ChoiceTab>(*this)](const Thing& thing) { return tab->IsListed(thing); };
    Candidates->Clicked += Bind(this, [this](const ContextPtr<Entry>& context, bool isLongPress) {
        OnTapped(context->TargetData, isLongPress);
    });
    ChosenIcon->Icon().SetClickHandler(
        Bind(this, [this](StandardIconHandler&, bool isLongPress) { OnTapped(chosen, isLongPress); }));
}

template <class ListControl, class Base> void ChoiceTab<ListControl, Base>::CloseTab() {
    if (!isListening)
        return;
    ClearSelection();
    Candidates->Clear();
    Candidates->IconDataList.clear();
}

template <class ListControl, class Base>
void ChoiceTab<ListControl, Base>::OnTapped(Entry entry, bool isLongPress) {
    if (!entry)
        return;
    if (isLongPress)
        ShowDetails(entry);
    else if (entry == chosen)
        ClearSelection();
    else
        Choose(entry);
}

template <class ListControl, class Base> bool ChoiceTab<ListControl, Base>::Choose(const Entry& entry) {
    if (!entry || !Candidates->FindContext(entry) || !CanChoose(*entry))
        return false;
    SetChosen(entry);
    return true;
}

template <class ListControl, class Base> void ChoiceTab<ListControl, Base>::SetChosen(Entry entry) {
    const auto mark = [this](bool isChosen) {
        if (const auto context = chosen ? Candidates->FindContext(chosen) : nullptr)
            context->SetChosen(isChosen);
    };
    mark(false);
    chosen = std::move(entry);
    mark(true);

    Content->SetActive(chosen != nullptr);
    Prompt->SetActive(chosen == nullptr);
    Price->SetAmount(0);
    ChosenIcon->Owner().SetActive(chosen != nullptr);
    if (chosen) {
        ChosenIcon->Icon().UpdateFrom(chosen);
        ShowChosen(chosen);
    } else {
        ChosenIcon->Icon().ClearAndShowBaseBackgroundImage();
        ShowNothingChosen();
    }
    ShowWhetherReady();
}

template <class ListControl, class Base> void ChoiceTab<ListControl, Base>::ShowWhetherReady() {
    ButtonSpriteProcedure::SetReady(*ConfirmButton, chosen && !ConditionBase::FindFailing(this->Owner()));
}

// The player may have been to the shop for what was lacking.
template <class ListControl, class Base> void ChoiceTab<ListControl, Base>::OnUpdate() {
    const bool canPay = Price->CanPass();
    if (std::exchange(couldPay, canPay) == canPay)
        return;
    Price->SetAmount(Price->Amount);
    ShowWhetherReady();
}

template <class ListControl, class Base> void ChoiceTab<ListControl, Base>::ConditionCheckSuccessHandler() {
    if (chosen)
        OnConfirmed();
    else
        UiWinSimpleNotification::CreateA1(NothingChosenNotice());
}

template <class ListControl, class Base>
bool ChoiceTab<ListControl, Base>::CanChoose(const Thing& thing) const {
    return IsFree(thing);
}

template <class ListControl, class Base> void ChoiceTab<ListControl, Base>::ShowDetails(const Entry& entry) {
    OpenDetails(entry);
}

template <class ListControl, class Base>
const Text& ChoiceTab<ListControl, Base>::NothingChosenNotice() const {
    return std::is_same_v<Thing, HeroData> ? ConstString.UI_TrainingRoom_SelectHeroPlease
                                           : ConstString.UI_Blacksmith_SelectTarget;
}

template class ChoiceTab<InventoryControllerHero, Component>;
template class ChoiceTab<InventoryControllerEquip, Component>;
template class ChoiceTab<InventoryControllerConsumable, Component>;
template class ChoiceTab<InventoryControllerHero, UiWindow>;
template class ChoiceTab<InventoryControllerEquip, UiWindow>;
template class ChoiceTab<InventoryControllerConsumable, UiWindow>;

#define CHOICE_MEMBERS                                                                                       \
    Candidates, ChosenIcon, Content, Prompt, Price, ConfirmButton, ConditionCheckSuccessHandler
BINDABLE(HeroChoiceTab, Component, CHOICE_MEMBERS);
BINDABLE(EquipChoiceTab, Component, CHOICE_MEMBERS);
BINDABLE(MiscChoiceTab, Component, CHOICE_MEMBERS);
BINDABLE(HeroChoiceWindow, UiWindow, CHOICE_MEMBERS);
BINDABLE(EquipChoiceWindow, UiWindow, CHOICE_MEMBERS);
BINDABLE(MiscChoiceWindow, UiWindow, CHOICE_MEMBERS);

} // namespace inn
