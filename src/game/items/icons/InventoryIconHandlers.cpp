#include "items/icons/InventoryIconHandlers.h"

#include "data/items/ItemInstance.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"
#include "heroes/HeroData.h"
#include "ui/controls/ClickOnDragViewHandler.h"
#include "world/actors/HeroActor.h"

namespace inn {

BINDABLE(PlainIconHandler, Component, OverlaySprite);
BINDABLE(FaceIconHandler, PlainIconHandler, LevelLabel, AccumLabel, DebugIdLabel, StateLabel, FaceSprite);
BINDABLE(InventoryHeroIconHandler, FaceIconHandler, QueueIndexLabel);
BINDABLE(InventoryHeroIconRowContainer, SubPanelBase, Icons);
BINDABLE(InventoryEnemyIconHandler, FaceIconHandler);
BINDABLE(InventoryItemIconHandler, PlainIconHandler, MainValueLabel, StackCountLabel, BackgroundSprite,
         IconSprite, RaritySprite);

static void WriteIfPresent(const Ref<Label>& label, std::string text) {
    if (label)
        label->Text = std::move(text);
}

// --- All three

void PlainIconHandler::SetButtonEnabled(bool isEnabled) {
    isButtonEnabled = isEnabled;
    Tint(isEnabled ? Colour{} : Colour{0.5f, 0.5f, 0.5f, 1});
}

void PlainIconHandler::OnStart() {
    if (const auto taps = Owner().GetInChildren<ClickOnDragViewHandler>(Search::All))
        taps->OnClickedEvent += Bind(this, [this](Object&, bool isLongPress) { OnTapped(isLongPress); });
}

void FaceIconHandler::ShowFace(const HeroSpec& spec, const HeroData* hero) {
    TargetHeroSpec = &spec;
    FaceSprite->Name = spec.FaceIconName;
    StateLabel->Text.clear();
    WriteIfPresent(LevelLabel, Format("Lv.{0}", hero ? hero->CurrentLevel : 1));
    WriteIfPresent(AccumLabel, hero && hero->ReinforceLevel > 0 ? Format("+{0}", hero->ReinforceLevel) : "");
    DebugIdLabel->Text = hero ? std::to_string(hero->InstanceID) : "inactive";
    isButtonEnabled = false; // until its owner is asked
}

void FaceIconHandler::ShowBlank() {
    FaceSprite->Name = "Icon_Blank";
    DebugIdLabel->Text = StateLabel->Text = "";
    WriteIfPresent(LevelLabel, "");
    WriteIfPresent(AccumLabel, "");
    SetChecked(false);
}

// --- A hero

void InventoryHeroIconHandler::UpdateFrom(InventoryHeroIconClickHandlerInterface* handler,
                                          std::shared_ptr<HeroData> heroData, const HeroSpec* heroSpec,
                                          bool isChecked) {
    if (!heroData && !heroSpec)
        return SetEmpty();
    clickHandler = handler;
    if (!heroSpec)
        throw std::invalid_argument("[Inventory] HeroSpec is null");
    SetChecked(isChecked);
    TargetHeroData = std::move(heroData);
    ShowFace(*heroSpec, TargetHeroData.get());
    if (clickHandler)
        SetButtonEnabled(clickHandler->CanClickHeroButton(*this));
}

void InventoryHeroIconHandler::SetEmpty() {
    TargetHeroData = nullptr;
    clickHandler = nullptr;
    queueIndex = 0;
    WriteIfPresent(QueueIndexLabel, "");
    ShowBlank();
}

int InventoryHeroIconHandler::SetCheckedWithIndexNumber(bool value, int index) {
    if (value == IsChecked())
        return 0;
    SetChecked(value);
    WriteIfPresent(QueueIndexLabel, value ? std::to_string(index) : "");
    const int lost = std::exchange(queueIndex, value ? index : 0);
    return value ? 0 : lost;
}

void InventoryHeroIconHandler::UpdateStateLabel(const HeroData* heroData) {
    StateLabel->Text.clear();
    if (heroData && heroData->OwnerPartyID != 0)
        StateLabel->Text = ConstString.InBattle;
    else if (heroData && heroData->Actor && heroData->Actor->Status.IsDoingFusion())
        StateLabel->Text = ConstString.InFusion;
}

void InventoryHeroIconHandler::OnTapped(bool isLongPress) {
    if (clickHandler && (isLongPress || clickHandler->CanClickHeroButton(*this)))
        clickHandler->OnHeroClicked(*this, isLongPress);
}

// --- An enemy

void InventoryEnemyIconHandler::UpdateFrom(InventoryEnemyIconClickHandlerInterface* handler,
                                           const HeroSpec* heroSpec, int baseLevel) {
    if (!heroSpec)
        return SetEmpty();
    clickHandler = handler;
    BaseLevel = baseLevel;
    SetChecked(false);
    ShowFace(*heroSpec, nullptr);
    if (clickHandler)
        SetButtonEnabled(clickHandler->CanClickHeroButton(*this));
}

void InventoryEnemyIconHandler::SetEmpty() {
    clickHandler = nullptr;
    ShowBlank();
}

void InventoryEnemyIconHandler::OnTapped(bool isLongPress) {
    if (isButtonEnabled && clickHandler && clickHandler->CanClickHeroButton(*this))
        clickHandler->OnHeroClicked(*this, isLongPress);
}

// --- An item

void InventoryItemIconHandler::UpdateFrom(InventoryItemIconClickHandlerInterface* handler,
                                          ItemPtr itemInstance) {
    if (!itemInstance)
        return SetEmpty();
    SetChecked(false);
    clickHandler = handler;
    TargetItemInstance = std::move(itemInstance);
    const ItemInstance& item = *TargetItemInstance;
    BackgroundSprite->Name = "Background_" + ToText(item.ItemRarity());
    IconSprite->Name = item.BaseSpec().IconName;
    RaritySprite->Name = "Star_" + ToText(item.ItemRarity());
    StackCountLabel->Text = item.StackCount() > 1 ? Format("{0:n0}", item.StackCount()) : "";
    isButtonEnabled = false;
    if (clickHandler)
        SetButtonEnabled(clickHandler->CanClickItemButton(*this));
}

void InventoryItemIconHandler::SetEmpty() {
    TargetItemInstance = nullptr;
    clickHandler = nullptr;
    MainValueLabel->Text = StackCountLabel->Text = IconSprite->Name = RaritySprite->Name = "";
    BackgroundSprite->Name = "Background_Blank";
    SetChecked(false);
}

void InventoryItemIconHandler::OnTapped(bool isLongPress) {
    if (isButtonEnabled && clickHandler && clickHandler->CanClickItemButton(*this))
        clickHandler->OnItemClicked(*this, isLongPress);
}

} // namespace inn
