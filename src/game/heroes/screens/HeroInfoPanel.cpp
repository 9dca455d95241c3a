#include "heroes/screens/HeroInfoPanel.h"

#include "app/account/PlayerData.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "heroes/icons/UiHeroEquipmentIcon.h"
#include "heroes/screens/HeroTexts.h"
#include "heroes/screens/detail/HeroDetailControls.h"
#include "heroes/screens/detail/UIWinPopUpHeroDetail.h"
#include "heroes/screens/equipment/UIWinPopUpHeroDetailEquipItemControl.h"
#include "heroes/screens/skills/SkillIcons.h"
#include "heroes/screens/stats/StatPages.h"
#include "heroes/training/TrainingDataManager.h"
#include "heroes/training/windows/GrowthTabs.h"
#include "heroes/training/windows/TrainingTab.h"
#include "heroes/training/windows/UiWinTrainingRoom.h"
#include "heroes/training/windows/WinPopUpHeroSkillEnhance.h"
#include "items/lists/InventoryControllerHero.h"
#include "items/windows/ItemDetailWindows.h"
#include "quests/main/ContentLocks.h"
#include "ui/controls/LayerTabController.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/icons/StandardIconHolders.h"

namespace inn {

BINDABLE(HeroInfoPanel, Component, IconHolder, NameLabel, ExpUpdator, LockButtonSprite, LayerTabController,
         EquipmentIconUpdater, RuneIconUpdater, CurrentBaseStatUpdater, PersonalityControl, SkillUpdator,
         ListMarginAfterClicked, OnCloseButtonClicked, OnLockButtonClicked, OnHeroDetailButtonClicked,
         OnReinforceButtonClicked, OnEvolutionButtonClicked, OnSkillEnhanceButtonClicked,
         OnTrainingButtonClicked);

namespace {

using Content = MainQuestLockContentType;

constexpr int tabCount = 3;

// These two tell the player what is in the way.
bool IsOpen(Content content) { return !ContentUnlockConditionChecker::IsContentLocked(content, true); }

bool Holds(bool condition, std::string_view otherwise) {
    if (!condition)
        UiWinSimpleNotification::CreateA1(otherwise);
    return condition;
}

bool IsIdle(const HeroData& hero) {
    return Holds(GrowthTab::CanSelectHero(hero), ConstString.UI_HeroDetailControl_DoSomething);
}

} // namespace

void HeroInfoPanel::OnCreate() {
    EntryPanel::OnCreate();
    LayerTabController->Initialize(tabCount, 0);
    for (const auto& row : {EquipmentIconUpdater, RuneIconUpdater})
        for (const Ref<UiHeroEquipmentIcon>& icon : row->Equipments)
            icon->Clicked += Bind(this, &HeroInfoPanel::OnClickedEquipmentIcon);
}

// --- The selection

HeroContext HeroInfoPanel::FindContext(const std::shared_ptr<HeroData>& hero) const {
    return HeroListController->FindContext(hero);
}

AdvenceListContent& HeroInfoPanel::HostList() const { return *HeroListController->ListContents; }

void HeroInfoPanel::OnIconClicked(const HeroContext& context, bool isLongPress) {
    if (!context || lock.IsBusy())
        return;
    if (isLongPress && context->TargetData && context->TargetData != SelectedHero())
        return UIWinPopUpHeroDetail::CreateWithIcons(context->TargetData);
    EntryPanel::OnIconClicked(context, isLongPress);
}

// --- Showing

void HeroInfoPanel::UpdateFrom(const std::shared_ptr<HeroData>& hero) {
    for (const auto& row : {EquipmentIconUpdater, RuneIconUpdater}) {
        row->UpdateFrom(hero.get());
        if (hero) {
            row->ShowEquippableItemIndicator(*hero->HeroSpec);
            row->ShowHasSuperiorCandidateMark();
        }
    }
    if (!hero)
        return;
    NameLabel->Text = HeroTexts::ReinforcedName(*hero);
    IconHolder->Icon().UpdateFrom(hero, false);
    ExpUpdator->UpdateFrom(*hero);
    LockButtonSprite->Name = HeroLockSwitch::SpriteName(*hero);
    CurrentBaseStatUpdater->UpdateForm(*hero, CurrentBaseStatType::Summary);
    PersonalityControl->Init(*hero);
    SkillUpdator->UpdateFrom(*hero);
}

void HeroInfoPanel::Refresh() {
    const std::shared_ptr<HeroData> hero = SelectedHero();
    if (!hero)
        return;
    const HeroDataManager& roster = *Player().HeroManager;
    if (!roster.ContainsId(hero->InstanceID))
        Close();
    else if (const auto current = roster.FindById(hero->InstanceID); current != hero)
        OnHeroGrown(current);
    else
        UpdateFrom(hero);
}

void HeroInfoPanel::OnHeroGrown(std::shared_ptr<HeroData> hero) {
    DeselectItem();
    HeroListController->CreateListContents(Player().HeroManager->AllHiredHeroes, {}, true, false, false);
    SelectItemIconOfItemData(hero);
    if (!SelectedHero())
        Clear();
}

// --- Buttons

void HeroInfoPanel::OnLockButtonClicked() {
    if (const auto hero = SelectedHero())
        lock.Toggle(hero, Bind(this, &HeroInfoPanel::Refresh));
}

void HeroInfoPanel::OnHeroDetailButtonClicked() {
    if (const auto hero = SelectedHero())
        UIWinPopUpHeroDetail::CreateWithIcons(hero);
}

void HeroInfoPanel::OnClickedEquipmentIcon(UiHeroEquipmentIcon& icon, bool isLongPress) {
    if (isLongPress)
        UiWinPopUpEquipDetail::CreateForArenaResult(icon.IconHandler().TargetItemData());
    else if (const auto hero = SelectedHero())
        UIWinPopUpHeroDetailEquipItemControl::Create(hero, EquipmentIconUpdater, RuneIconUpdater,
                                                     icon.SlotIndex);
}

// --- The ways to the training room

// An evolution puts another record in the hero's place, and a fusion may take it away.
std::function<void()> HeroInfoPanel::FollowGrowthOf(const HeroData& hero) {
    return Bind(this, [this, id = hero.InstanceID] {
        const HeroDataManager& roster = *Player().HeroManager;
        OnHeroGrown(roster.ContainsId(id) ? roster.FindById(id) : nullptr);
    });
}

void HeroInfoPanel::OnReinforceButtonClicked() {
    const auto hero = SelectedHero();
    if (hero && IsOpen(Content::TrainingRoom) && IsOpen(Content::TrainingRoom_Reinforce) &&
        Holds(UiWinTrainingRoomReinforceTab::FilterHeroes(*hero),
              ConstString.UI_HeroDetailControl_Reinforce_MaxLevel) &&
        IsIdle(*hero))
        UiWinTrainingRoom::CreateWithReinforceHero(hero, FollowGrowthOf(*hero));
}

void HeroInfoPanel::OnEvolutionButtonClicked() {
    using Tab = UiWinTrainingRoomEvolutionTab;
    const auto hero = SelectedHero();
    if (hero && IsOpen(Content::TrainingRoom_Evo_Skl) &&
        Holds(Tab::FilterHeroes(*hero), ConstString.UI_HeroDetailControl_Evolution_NotMaxLevel) &&
        IsIdle(*hero) &&
        Holds(Tab::FilterHeroWithEvolutionExist(*hero), ConstString.UI_HeroDetailControl_Evolution_MaxLevel))
        UiWinTrainingRoom::CreateWithEvolutionHero(hero, FollowGrowthOf(*hero));
}

void HeroInfoPanel::OnSkillEnhanceButtonClicked() {
    using Tab = UiWinTrainingRoomSkillEnhanceTab;
    const auto hero = SelectedHero();
    if (hero && IsOpen(Content::TrainingRoom_Evo_Skl) &&
        Holds(Tab::FilterHeroWithSameHeroExists(*hero),
              ConstString.UI_HeroDetailControl_SkillEnhance_NotExistSameHero) &&
        IsIdle(*hero) &&
        Holds(Tab::FilterHeroWithMaxSkills(*hero), ConstString.UI_HeroDetailControl_SkillEnhance_MaxLevel))
        WinPopUpHeroSkillEnhance::Create(hero);
}

void HeroInfoPanel::OnTrainingButtonClicked() {
    const auto hero = SelectedHero();
    if (!hero || !IsOpen(Content::TrainingRoom_Trn) ||
        !Holds(UiWinPopUpSelectTrainee::FilterHeroes(*hero),
               ConstString.UI_HeroDetailControl_Training_MaxLevel) ||
        !IsIdle(*hero))
        return;
    const std::optional<int> place = Player().TrainingDataManager->FindFreeScareCrow();
    if (Holds(place.has_value(), ConstString.UI_HeroDetailControl_Training_RoomFull))
        UiWinPopUpSelectTrainee::Create(*place, hero);
}

} // namespace inn
