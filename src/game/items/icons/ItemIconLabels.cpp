#include "items/icons/ItemIconLabels.h"

#include "app/account/PlayerData.h"
#include "app/assets/Textures.h"
#include "data/items/ItemInstance.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "engine/core/Time.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "items/sorting/SortingTypeExtentions.h"
#include "ui/icons/StandardIconHandler.h"

#include <algorithm>

namespace inn {

BINDABLE(ItemStateLabelControl, StandardIconPart, StateGroup, EquipStateGroup, StateLabel, EquipStateLabel,
         EquipOwnerIcon);
BINDABLE(EquipmentSortTargetPointLabelControl, StandardIconPart, SortTargetIcon, SortTargetPointLabel);
BINDABLE(ItemSellCostControl, StandardIconPart, SellCostLabel);
BINDABLE(ItemSellCountControl, StandardIconPart, SellCountLabel);
BINDABLE(PrismControl, StandardIconPart, PrismTexture);

// --- State

void ItemStateLabelControl::TurnOnStateGroup() {
    StateGroup->SetActive(true);
    TurnOffEquipStateGroup();
}

void ItemStateLabelControl::TurnOnEquipStateGroup() {
    EquipStateGroup->SetActive(true);
    TurnOffStateGroup();
}

void ItemStateLabelControl::ShowState(std::string text) {
    TurnOnStateGroup();
    StateLabel->Text = std::move(text);
}

void ItemStateLabelControl::SetQuestItemState() { ShowState("Quest"); }

void ItemStateLabelControl::SetInProgressState() {
    ShowState(ConstString.UI_InProgress);
    hasAbnormalState = true;
}

void ItemStateLabelControl::SetRequiredLevelState(int level) {
    ShowState(Format(ConstString.UI_RequiredLevel, level));
}

void ItemStateLabelControl::ClearStateLabel() {
    TurnOffStateGroup();
    StateLabel->Text.clear();
    hasAbnormalState = false;
}

void ItemStateLabelControl::SetEquippedState(std::int64_t heroID) {
    EquipStateLabel->Text = ConstString.UI_Equipped;
    TurnOnEquipStateGroup();
    SetOwnerIcon(heroID);
}

void ItemStateLabelControl::SetOwnerIcon(std::int64_t heroID) {
    const HeroDataManager& heroes = *Player().HeroManager;
    if (heroes.ContainsId(heroID))
        EquipOwnerIcon->Picture = LoadIcon(heroes.FindById(heroID)->HeroSpec->FaceIconName);
    else
        TurnOffEquipStateGroup();
}

void ItemStateLabelControl::ClearEquippedState() {
    TurnOffEquipStateGroup();
    EquipStateLabel->Text.clear();
}

void ItemStateLabelControl::UpdateEquipmentStatusType(const ItemInstance& item,
                                                      bool isUpdatingBlindByEquipmentState,
                                                      bool activeColorState) {
    const bool isQuestItem = item.BaseSpec().QuestType == ItemQuestType::Quest;
    const bool isEquipped = !EquipStateLabel->Text.empty();
    if (item.IsModifying()) {
        ShowState(ConstString.ItemModifying);
        hasAbnormalState = true;
    } else if (isQuestItem) {
        SetQuestItemState();
    } else if (!isEquipped) {
        ClearStateLabel();
    }
    if (isUpdatingBlindByEquipmentState)
        BaseIcon().SetButtonColorInForce(activeColorState &&
                                         (isEquipped || isQuestItem || StateLabel->Text.empty()));
}

// --- The value that is sorted by

namespace {

struct ValueLook {
    ParamType Type;
    const char* Sprite;
    bool IsShare = false;
};

constexpr ValueLook valueLooks[] = {
    {ParamType::PhysicalAtk, "ui_img_working_atk"},
    {ParamType::MagicalAtk, "ui_img_working_matk"},
    {ParamType::HP, "ui_img_working_hp"},
    {ParamType::PhysicalAC, "ui_img_working_def"},
    {ParamType::MagicalAC, "ui_img_working_mdef"},
    {ParamType::Critical, "ui_img_working_crt", true},
    {ParamType::CriticalDmg, "ui_img_working_crtdmg", true},
    {ParamType::Atk_Multiply, "ui_img_working_atk_mul", true},
    {ParamType::HP_Multiply, "ui_img_working_hp_mul", true},
    {ParamType::AC_Multiply, "ui_img_working_def_mul", true},
    {ParamType::CriticalDmg_Addition, "ui_img_working_crtdmg_add", true},
};

} // namespace

void EquipmentSortTargetPointLabelControl::SetItem(const ItemInstance& item) {
    const auto look = std::ranges::find(valueLooks, sortType, &ValueLook::Type);
    if (look == std::end(valueLooks))
        return Hide();
    Show();
    const float value = SortingTypeExtentions::GetItemValue(item, sortType);
    SortTargetIcon->Name = look->Sprite;
    SortTargetPointLabel->Text =
        look->IsShare ? Format("{0:0.##%}", value) : Format("{0:n0}", static_cast<int>(value));
}

void EquipmentSortTargetPointLabelControl::Show() {
    if (sortType == ParamType::Invalid)
        return Hide();
    Owner().SetActive(true);
    BaseIcon().ItemStateLabelControl->TurnOffStateGroup();
}

void EquipmentSortTargetPointLabelControl::Hide() {
    Owner().SetActive(false);
    if (const ItemStateLabelControl& state = *BaseIcon().ItemStateLabelControl;
        !state.StateLabel->Text.empty())
        state.StateGroup->SetActive(true);
}

// --- Sale

void ItemSellCostControl::SetSellCost(const ItemInstance& item, int count) {
    Owner().SetActive(true);
    SellCostLabel->Text = Format("{0:#,##0}", std::int64_t{count} * item.SellPrice());
}

void ItemSellCountControl::SetSellCount(int sellCount, int stackCount) {
    Owner().SetActive(true);
    SellCountLabel->Text = Format("{0:n0}/{1:n0}", sellCount, stackCount);
}

// --- Shimmer

constexpr float riseSeconds = 0.8f;
constexpr float restSeconds = 1;

void PrismControl::Show() {
    Owner().SetActive(true);
    seconds = 0;
    Place();
}

void PrismControl::OnUpdate() {
    seconds = std::fmod(seconds + Time().Delta(), riseSeconds + restSeconds);
    Place();
}

// From the lower edge, -1, to the upper one, where it has faded again.
void PrismControl::Place() {
    const float offset = seconds < riseSeconds ? seconds / riseSeconds * 2 - 1 : -1;
    const float reach = (Owner().Get<Widget>()->Size.y - PrismTexture->Size.y) / 2;
    PrismTexture->Owner().SetLocalPosition({0, offset * reach, 0});
    PrismTexture->Alpha = 1 - offset * offset;
}

} // namespace inn
