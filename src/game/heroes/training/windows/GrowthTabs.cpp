#include "heroes/training/windows/GrowthTabs.h"

#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/formulas/HeroGrowth.h"
#include "data/formulas/Heroes.h"
#include "data/heroes/HeroGrowthSpecManagers.h"
#include "data/heroes/HeroSpecManager.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "heroes/screens/skills/SkillIcons.h"
#include "heroes/screens/stats/StatUpdaters.h"
#include "heroes/training/HeroGrowthProcedure.h"
#include "heroes/training/windows/GrowthResultWindows.h"
#include "heroes/training/windows/WinPopUpHeroSkillEnhance.h"
#include "items/payment/CheckCost.h"
#include "items/payment/UiRequiredMaterialsHolder.h"
#include "ui/controls/ValueSelector.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/texts/BBCodeProcedure.h"

namespace inn {

BINDABLE(GrowthTab, HeroChoiceTab);
BINDABLE(UiWinTrainingRoomReinforceTab, GrowthTab, ReinforceLevelLabel, NextReinforceLevelLabel, TargetLevel,
         CurrentStatUpdater, NextStatUpdater, Materials);
BINDABLE(WinPopUpHeroReinforceInfo, Component);
BINDABLE(WinPopUpHeroReinforceSelectionMaterialControl, Component);
BINDABLE(WinPopUpHeroReinforceSelection, UiWindow);
BINDABLE(UiWinTrainingRoomEvolutionTab, GrowthTab, EvolutionLevelLabel, NextEvolutionLevelLabel,
         MaxLevelLabel, NextMaxLevelLabel, NewSkillOrSkinMsgLabel, Materials);
BINDABLE(UiWinTrainingRoomSkillEnhanceTab, GrowthTab, SkillLevelLabels, NextSkillLevelLabels,
         SkillIconControl);

bool GrowthTab::CanSelectHero(const HeroData& hero) {
    return hero.ActionType.IsActionType(HeroActionType::DoNothing);
}

bool GrowthTab::CanChoose(const HeroData& hero) const {
    if (!CanSelectHero(hero))
        return false;
    const Text* const obstacle = Obstacle(hero);
    if (obstacle)
        UiWinSimpleNotification::CreateA1(*obstacle);
    return !obstacle;
}

void GrowthTab::SelectHero(const Entry& hero, std::function<void()> callback) {
    Choose(hero);
    doneCallback = std::move(callback);
}

void GrowthTab::ShowDetails(const Entry& hero) {
    HeroChoiceTab::ShowDetails(hero);
    hasShownDetails = true;
}

void GrowthTab::RefreshAfterDetails() {
    if (!std::exchange(hasShownDetails, false))
        return;
    const Entry hero = Chosen();
    Initialize();
    Choose(hero);
}

// --- Reinforcement

static int HighestLevelOf(const HeroData& hero) {
    return CommonCalculator::GetHighestReinforceLevel(*hero.HeroSpec, hero.ReinforceLevel);
}

bool UiWinTrainingRoomReinforceTab::FilterHeroes(const HeroData& hero) {
    return hero.ReinforceLevel < CommonCalculator::MaxHeroReinforceLevel;
}

const Text* UiWinTrainingRoomReinforceTab::Obstacle(const HeroData& hero) const {
    return HighestLevelOf(hero) > hero.ReinforceLevel
               ? nullptr
               : &ConstString.UI_TrainingRoom_Reinforce_MaxReinforceLevelHero;
}

void UiWinTrainingRoomReinforceTab::ShowChosen(const Entry& hero) {
    const int next = hero->ReinforceLevel + 1;
    ReinforceLevelLabel->Text = std::to_string(hero->ReinforceLevel);
    CurrentStatUpdater->UpdateForm(*hero, CurrentBaseStatType::Summary);
    NextStatUpdater->SetColor(std::string(BBCodeProcedure::GetBBCode(BBCodeType::Blue)));
    TargetLevel->Init(next, HighestLevelOf(*hero), next,
                      Bind(this, &UiWinTrainingRoomReinforceTab::SetNextLevelHeroInfoAndMaterials));
    SetNextLevelHeroInfoAndMaterials(next);
}

void UiWinTrainingRoomReinforceTab::SetNextLevelHeroInfoAndMaterials(int newLevel) {
    const HeroData& hero = *Chosen();
    NextReinforceLevelLabel->Text = std::to_string(newLevel);
    NextStatUpdater->UpdateFrom(hero, newLevel);
    usedMaterials = Empty;
    CommonCalculator::GetHeroReinforceRequiredMaterials(
        hero.ReinforceLevel, newLevel, hero.HeroSpec->HeroClassType, hero.HeroSpec->Grade, usedMaterials);
    Materials->UpdateFrom(usedMaterials);
    ShowWhetherReady();
}

void UiWinTrainingRoomReinforceTab::OnConfirmed() {
    const auto showResult = [this, oldLevel = Chosen()->ReinforceLevel,
                             oldStats = WinPopUpHeroReinforceResult::StatsOf(*Chosen())](Entry hero) {
        WinPopUpHeroReinforceResult::Create(hero, oldLevel, oldStats);
        Initialize();
    };
    HeroGrowthProcedure::Reinforce(Chosen(), TargetLevel->CurrentCount(), usedMaterials,
                                   {doneCallback, Bind(this, showResult)});
}

// --- Evolution

bool UiWinTrainingRoomEvolutionTab::FilterHeroWithEvolutionExist(const HeroData& hero) {
    return Specs().HeroSpec->FindEvolvedByName(*hero.HeroSpec) != nullptr;
}

bool UiWinTrainingRoomEvolutionTab::FilterHeroes(const HeroData& hero) { return hero.IsBeyondMaxLevel(); }

const Text* UiWinTrainingRoomEvolutionTab::Obstacle(const HeroData& hero) const {
    return CommonCalculator::FindEvolutionCost(*hero.HeroSpec)
               ? nullptr
               : &ConstString.UI_HeroDetailControl_Evolution_MaxLevel;
}

// The player counts the stages of a line from 1.
void UiWinTrainingRoomEvolutionTab::ShowChosen(const Entry& hero) {
    const HeroSpec& now = *hero->HeroSpec;
    const HeroSpec& next = *Specs().HeroSpec->FindEvolvedByName(now);
    EvolutionLevelLabel->Text = std::to_string(now.EvolutionLevel + 1);
    NextEvolutionLevelLabel->Text = std::to_string(next.EvolutionLevel + 1);
    MaxLevelLabel->Text = std::to_string(now.MaxLevel);
    NextMaxLevelLabel->Text = std::to_string(next.MaxLevel);
    NewSkillOrSkinMsgLabel->Text = CommonCalculator::GetPassiveSkillLearntAt(next)
                                       ? ConstString.UI_TrainingRoom_EvolutionNewSkill
                                       : ConstString.UI_TrainingRoom_EvolutionNewSkin;
    const HeroEvolutionSpec& cost = *CommonCalculator::FindEvolutionCost(now);
    Materials->UpdateFrom(cost);
    Price->SetAmount(cost.GoldCost);
}

void UiWinTrainingRoomEvolutionTab::OnConfirmed() {
    const auto showResult = [this, oldMaxLevel = Chosen()->HeroSpec->MaxLevel](Entry evolved) {
        WinPopUpHeroEvolutionResult::Create(evolved, oldMaxLevel);
        Initialize();
    };
    HeroGrowthProcedure::Evolve(Chosen(), {doneCallback, Bind(this, showResult)});
}

// --- Skills

bool UiWinTrainingRoomSkillEnhanceTab::FilterHeroWithMaxSkills(const HeroData& hero) {
    return !hero.HeroSkill.IsMaxLevel();
}

bool UiWinTrainingRoomSkillEnhanceTab::FilterHeroWithSameHeroExists(const HeroData& hero) {
    return std::ranges::any_of(Player().HeroManager->AllHiredHeroes, [&hero](const auto& other) {
        return WinPopUpHeroSkillEnhance::IsMaterialFor(hero, *other);
    });
}

const Text* UiWinTrainingRoomSkillEnhanceTab::Obstacle(const HeroData& hero) const {
    return CommonCalculator::GetSkillEnhanceCost(*hero.HeroSpec, hero.HeroSkill.SkillLevel)
               ? nullptr
               : &ConstString.UI_HeroDetailControl_SkillEnhance_MaxLevel;
}

void UiWinTrainingRoomSkillEnhanceTab::ShowChosen(const Entry& hero) {
    ShowSkillStep(SkillLevelLabels, NextSkillLevelLabels, hero->HeroSkill.SkillLevel);
    SkillIconControl->UpdateFrom(*hero);
}

void UiWinTrainingRoomSkillEnhanceTab::OnConfirmed() { WinPopUpHeroSkillEnhance::Create(Chosen()); }

} // namespace inn
