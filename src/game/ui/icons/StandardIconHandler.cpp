/*
 * Fills, empties, greys and clicks one icon by delegating to a control for each kind of content.
 * The UpdateFrom overloads narrow their input down to a hero or an item and pass it to the
 * matching control. IconType then decides which control is asked for the item, for the details and
 * for the new mark. Clicks from the touch handler and from OnClicked meet in Click, which opens
 * the details or calls the handler that was set. Greying is separate and gives way to an abnormal
 * state of the labels.
 */
#include "ui/icons/StandardIconHandler.h"

#include "app/account/PlayerData.h"
#include "constants/Names.h"
#include "data/SpecManagers.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/items/ItemInstance.h"
#include "engine/core/Bindable.h"
#include "engine/ui/TouchBox.h"
#include "foundation/log/DebugQuorv.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "heroes/icons/HeroSpriteNames.h"
#include "heroes/icons/HeroStandardIconControl.h"
#include "items/ItemSpriteNames.h"
#include "items/icons/ItemIconControls.h"
#include "items/icons/OtherItemStandardIconControl.h"
#include "ui/controls/ClickOnDragViewHandler.h"

namespace inn {

BINDABLE(StandardIconHandler, Component, HeroIconControl, HeroStateLabelControl, EquipmentIconControl,
         MiscItemIconControl, OtherItemIconControl, CheckControl, Fader, ItemStateLabelControl,
         ItemSellCostControl, ItemSellCountControl, Prism, FormationNumberLabel, VisibleContents,
         EmptyContents, Contents, BaseIcon, OnClicked, OnDecreaseSellCountClicked);

// The template is a cleared icon. Nothing is cleared here: one that is born inactive may be filled already.
void StandardIconHandler::OnCreate() {
    Owner().Get<ClickOnDragViewHandler>()->OnClickedEvent +=
        Bind(this, [this](Object&, bool isLongPress) { Click(isLongPress); });
}

// --- Content

void StandardIconHandler::UpdateFrom(const std::shared_ptr<HeroData>& heroData, bool forDisplay) {
    HeroIconControl->UpdateFrom(heroData, forDisplay, true);
}

void StandardIconHandler::UpdateFrom(const HeroSpec& heroSpec, bool forDisplay) {
    // A spec has no hero behind it, so a dummy is made and takes the same way as a real one.
    UpdateFrom(HeroDataManager::CreateDummyHeroData(heroSpec, 1), forDisplay);
}

void StandardIconHandler::UpdateFrom(const ItemPtr& item, bool removeCountLabel) {
    // Null has to be tested first, since BaseSpec is read from the item. It goes to the equipment
    // control, which does the clearing.
    if (!item || ItemGenSpecManager::IsEquipment(item->BaseSpec()))
        EquipmentIconControl->UpdateFrom(item, removeCountLabel, true);
    else
        MiscItemIconControl->UpdateFrom(item, removeCountLabel);
}

void StandardIconHandler::UpdateFrom(const ItemGenBaseSpec* itemSpec, int stackCount, bool removeCountLabel) {
    if (!itemSpec)
        return;
    const ItemPtr item = Specs().ItemGenSpec->GenerateItemFromIndex(itemSpec->UniqueIndex);
    // Only items that stack take the count and the grade. For equipment stackCount has no effect:
    // a count of 3 still shows the one item as it was generated.
    if (!ItemGenSpecManager::IsEquipment(*itemSpec)) {
        item->InnerGrade = itemSpec->UserCreated ? ItemInnerGrade::Grade5 : ItemInnerGrade::Invalid;
        item->SetStackCountBeyondMaxStack(stackCount);
    }
    UpdateFrom(item, removeCountLabel);
}

void StandardIconHandler::SetIconType(HandlerType type) {
    IconType = type;
    if (type != HandlerType::Hero)
        HeroIconControl->Clear();
    if (type != HandlerType::Equipment)
        EquipmentIconControl->Clear();
    if (type != HandlerType::Consumable)
        MiscItemIconControl->Clear();
    // Relies on the order of HandlerType: Hero, Equipment and Consumable stand before Gold, so
    // only they clear this control. None stands last and leaves it alone, which is why Clear
    // empties it separately.
    if (type < HandlerType::Gold)
        OtherItemIconControl->Clear();
}

ItemPtr StandardIconHandler::TargetItemData() const {
    // Null for heroes, currencies and Other, even if an item control still holds something.
    return IconType == HandlerType::Equipment    ? EquipmentIconControl->TargetItem
           : IconType == HandlerType::Consumable ? MiscItemIconControl->TargetItem
                                                 : nullptr;
}

std::shared_ptr<HeroData> StandardIconHandler::TargetHeroData() const {
    // Asked whatever IconType is, so it depends on the hero control being cleared when another
    // kind takes over.
    return HeroIconControl->TargetHeroData();
}

// --- Empty slots

void StandardIconHandler::Clear() {
    OnClickHandler = OnDecreaseSellCountClickHandler = nullptr;
    ClickHandlerType = StandardIconClickHandler::Default;
    // Set directly, so ButtonColorStatusChanged is not raised.
    isButtonColorActive = true;
    FormationNumberLabel->Text.clear();
    // None empties the hero, equipment and item controls. The control for other items is not
    // touched by that method and needs its own call.
    ClearAndShowBaseBackgroundImage(HandlerType::None);
    OtherItemIconControl->Clear();
}

void StandardIconHandler::ClearAndShowBaseBackgroundImage() {
    // Empties the slot but keeps its kind and its click handlers, unlike Clear.
    ClearAndShowBaseBackgroundImage(IconType);
    FormationNumberLabel->Text.clear();
}

void StandardIconHandler::ClearAndShowBaseBackgroundImage(HandlerType handlerType) {
    // Hero clears only the hero control and Equipment only the equipment control. Any other kind,
    // such as Consumable or None, passes all three tests and clears all three.
    if (handlerType != HandlerType::Equipment)
        HeroIconControl->Clear();
    if (handlerType != HandlerType::Hero)
        EquipmentIconControl->Clear();
    if (handlerType != HandlerType::Equipment && handlerType != HandlerType::Hero)
        MiscItemIconControl->Clear();
}

void StandardIconHandler::ClearAndShowUnavailableFormationBackgroundImage() {
    SetBaseIcon(ClientConstants::UnavailableFormationBackgroundSpriteName);
    FormationNumberLabel->Text.clear();
    ShowBaseIcon();
}

void StandardIconHandler::UpdateFormationNumber(int index) {
    // Changes the picture and the number of the slot without switching to it. ShowBaseIcon does
    // that.
    SetBaseIcon(ClientConstants::FormationBackgroundSpriteName);
    FormationNumberLabel->Text = std::to_string(index);
}

void StandardIconHandler::ShowSlot(bool isEmpty) {
    // Both are set together, so exactly one of them is active. IsCleared reads the first.
    EmptyContents->SetActive(isEmpty);
    Contents->SetActive(!isEmpty);
}

void StandardIconHandler::HideAllContentsToMakeInvisibleIcon() {
    VisibleContents->SetActive(false);
    SetBaseIcon(ClientConstants::FormationBackgroundSpriteName);
}

void StandardIconHandler::RefreshDepth(int depth) {
    // The depth is added, not set: calling this twice with 10 raises every widget by 20, and a
    // negative value lowers them.
    for (const Ref<Widget>& widget : Owner().GetAllInChildren<Widget>(Search::All))
        widget->Depth += depth;
}

// --- Clicks

void StandardIconHandler::SetClickHandler(ClickHandler handler) {
    // The handler is tested before it is moved away. An empty one gives NoClick rather than
    // Default, so the details do not open either.
    ClickHandlerType = handler ? StandardIconClickHandler::Custom : StandardIconClickHandler::NoClick;
    OnClickHandler = std::move(handler);
}

void StandardIconHandler::SetTouchable(bool isTouchable) { Owner().Get<TouchBox>()->SetEnabled(isTouchable); }

void StandardIconHandler::OnDecreaseSellCountClicked() {
    // The call runs on a copy, so the handler may replace itself meanwhile.
    if (const ClickHandler handler = OnDecreaseSellCountClickHandler)
        handler(*this, false);
}

bool StandardIconHandler::HasContent() const {
    if (IconType == HandlerType::Hero)
        return TargetHeroData() != nullptr;
    if (IconType == HandlerType::Other)
        return !OtherItemIconControl->CurrentTextureName().empty();
    // Gold, Gem and the other currencies end here and get null, so they count as empty and take
    // clicks only after SetClickableEvenWithNullData.
    return TargetItemData() != nullptr;
}

void StandardIconHandler::Click(bool isLongPress) {
    if (!HasContent() && !clickableEvenWithNullData)
        return;
    // The handler may destroy this icon, so self is tested before any member is touched again.
    // With NoClick nothing is called, but the new mark still goes.
    const Ref<StandardIconHandler> self = this;
    if (ClickHandlerType == StandardIconClickHandler::Default)
        OpenDetails();
    else if (const ClickHandler handler = OnClickHandler;
             handler && ClickHandlerType == StandardIconClickHandler::Custom)
        handler(*this, isLongPress); // a copy, since it may set another
    if (self)
        RemoveNewStatus();
}

void StandardIconHandler::OpenDetails() {
    switch (IconType) {
    case HandlerType::Hero: return HeroIconControl->DefaultClickHandler();
    case HandlerType::Equipment: return EquipmentIconControl->DefaultClickHandler();
    case HandlerType::Consumable: return MiscItemIconControl->DefaultClickHandler();
    // Currencies, Other and None have no details to open, so a default click on them only logs.
    default: DebugQuorv::LogWarning("StandardIconHandler.OnClicked(Default) : NotImplemented");
    }
}

void StandardIconHandler::RemoveNewStatus() {
    // The mark is hidden on the icon and the ID is removed from local storage, both for equipment
    // and for heroes. The target may be null if the icon is clickable without content, hence the
    // tests.
    if (IconType == HandlerType::Equipment) {
        EquipmentIconControl->HideNewMark();
        if (const ItemPtr item = TargetItemData())
            Player().LocalStorage.NewEquipmentStorage.Remove(item->InstanceID);
    } else if (IconType == HandlerType::Hero) {
        HeroIconControl->HideNewMark();
        if (const std::shared_ptr<HeroData> hero = TargetHeroData())
            Player().LocalStorage.NewHeroStroage.Remove(hero->InstanceID);
    }
}

// --- Grey or not

bool StandardIconHandler::HasAbnormalState() const {
    return ItemStateLabelControl->HasAbnormalState() || HeroStateLabelControl->HasAbnormalState();
}

std::string StandardIconHandler::DisabledFrameName() const {
    // A hero decides the frame by its spec, unless the control shows it for the mascot flag.
    // Otherwise the item decides, and without an item the frame is the one for items that are not
    // honor items.
    if (const std::shared_ptr<HeroData> hero = TargetHeroData(); hero && !HeroIconControl->ShowForMascotFlag)
        return std::string(HeroIconImageNameProcedure::HeroIconDisabledFrameName(*hero->HeroSpec));
    const ItemPtr item = TargetItemData();
    return IconImageNameProcedure::DisabledFrameName(item && item->BaseSpec().IsHonor);
}

void StandardIconHandler::SetButtonColor(bool isActive) {
    // In an abnormal state the call is dropped: neither the flag nor the veil changes, and nothing
    // is remembered for later.
    if (!HasAbnormalState())
        SetButtonColorInForce(isActive);
}

void StandardIconHandler::SetButtonColorInForce(bool isActive) {
    // Listeners hear only of real changes, and before the veil follows. The veil itself is renewed
    // on every call, since its frame depends on the content, which may have changed in between.
    if (std::exchange(isButtonColorActive, isActive) != isActive)
        ButtonColorStatusChanged(*this);
    if (isActive)
        Fader->Hide();
    else
        Fader->Show(DisabledFrameName());
}

} // namespace inn
