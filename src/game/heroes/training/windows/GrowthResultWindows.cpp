#include "heroes/training/windows/GrowthResultWindows.h"

#include "app/sound/GlobalEffectSoundManager.h"
#include "data/formulas/HeroGrowth.h"
#include "data/rooms/RoomSpecManagers.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "heroes/HeroData.h"
#include "heroes/HeroProcedure.h"
#include "heroes/icons/HeroClassIconImageNameProcedure.h"
#include "heroes/icons/UIGradeStarDrawer.h"
#include "heroes/screens/HeroTexts.h"
#include "heroes/screens/skills/SkillIcons.h"
#include "heroes/screens/stats/StatUpdaters.h"
#include "heroes/screens/view/MainHeroDetailCameraController.h"
#include "heroes/training/TrainingDataManager.h"
#include "heroes/training/windows/TrainingTab.h"
#include "items/payment/CheckCost.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/icons/StandardIconHolders.h"
#include "ui/texts/BBCodeProcedure.h"
#include "world/cameras/ResolutionSetting.h"

namespace inn {

BINDABLE(GrowthResultWindow, UiWindow, HeroNameLabel, EvolutionLevelLabel, ClassIcon, GradeStarDrawer,
         HeroDetailTexture);
BINDABLE(WinPopUpHeroTrainingResult, GrowthResultWindow, ExpResultValueLabel, OldLevelLabel, NewLevelLabel,
         NecessaryGold, ConditionCheckSuccessHandler);
BINDABLE(WinPopUpHeroReinforceResult, GrowthResultWindow, OldLevelLabel, NewLevelLabel, CurrentStatUpdater,
         DeltaLabels);
BINDABLE(WinPopUpHeroSkillEnhanceResult, GrowthResultWindow, OldLevelLabels, NewLevelLabels, Skills);
BINDABLE(WinPopUpHeroEvolutionResult, GrowthResultWindow, OldLevelLabel, NewLevelLabel, SkinOrSkillLabel,
         HeroIcon, PassiveSkillIcon);

namespace {

// The new value is blue where it has risen.
void ShowChange(Label& before, Label& after, std::string_view format, int from, int to) {
    before.Text = Format(format, from);
    after.Text = Format(format, to);
    if (to > from)
        after.Text = Format("[{1}]{0}[-]", after.Text, BBCodeProcedure::GetBBCode(BBCodeType::Blue));
}

} // namespace

void ShowSkillStep(const std::vector<Ref<Label>>& before, const std::vector<Ref<Label>>& after, int level) {
    for (const Ref<Label>& label : before)
        label->Text = Format("Lv.{0}", level);
    for (const Ref<Label>& label : after)
        label->Text = std::to_string(level + 1);
}

// --- The hero

void GrowthResultWindow::ShowHero(const HeroData& hero) {
    const HeroSpec& spec = *hero.HeroSpec;
    GlobalEffectSoundManager::PlayResultPopUpSound();
    HeroNameLabel->Text = HeroTexts::LevelAndName(hero);
    ClassIcon->Name = HeroClassIconImageNameProcedure::GetClassSpriteName(spec);
    GradeStarDrawer->UpdateFrom(static_cast<int>(spec.Grade) + 1, spec);
    EvolutionLevelLabel->Text = std::to_string(spec.EvolutionLevel + 1);
    Start(HeroView().ShowCheering(&spec, HeroDetailTexture));
}

// The window below may have taken the hero view back already.
void GrowthResultWindow::OnClosedEvent() {
    if (HeroView().WinHeroDetailTexture == HeroDetailTexture)
        ResolutionSetting::ReleaseHeroDetailCameraTexture();
}

// --- Training

Ref<WinPopUpHeroTrainingResult> WinPopUpHeroTrainingResult::Create(std::shared_ptr<HeroData> target,
                                                                   int oldLevel, std::int64_t expGained,
                                                                   int index) {
    const auto window =
        Push<WinPopUpHeroTrainingResult>("UI2/Window/TrainingRoom/Training/WinPopUpTrainingResult");
    window->targetHeroData = target;
    window->scareCrowIndex = index;
    window->ShowHero(*target);
    window->ExpResultValueLabel->Text = Format("+{0:n0}", expGained);
    ShowChange(*window->OldLevelLabel, *window->NewLevelLabel, "Lv.{0}", oldLevel, target->CurrentLevel);
    window->NecessaryGold->SetAmount(CurrentTrainingRoomSpec().RequireGold);
    window->Show();
    HeroMaxLevelEventController::UpdateHeroMaxLevelEventProgress(*target);
    return window;
}

void WinPopUpHeroTrainingResult::ConditionCheckSuccessHandler() {
    if (targetHeroData->IsMaxLevelReached())
        UiWinSimpleNotification::CreateA1(ConstString.UI_CannotTrainMaxLevelHero);
    else
        StartTrainingAndClose(*targetHeroData, scareCrowIndex);
}

// --- Reinforcement

std::vector<int> WinPopUpHeroReinforceResult::StatsOf(const HeroData& hero) {
    const ActorParameter& stats = hero.Parameters;
    return {stats.BattlePower(), stats.Attack(false, hero.HeroType), stats.Defence(false, HeroType::Physical),
            stats.Defence(false, HeroType::Magical), static_cast<int>(stats.MaxHP())};
}

Ref<WinPopUpHeroReinforceResult> WinPopUpHeroReinforceResult::Create(const std::shared_ptr<HeroData>& target,
                                                                     int oldLevel,
                                                                     const std::vector<int>& oldStats) {
    const auto window =
        Push<WinPopUpHeroReinforceResult>("UI2/Window/TrainingRoom/Reinforce/WinPopUpReinforceResult");
    window->ShowHero(*target);
    ShowChange(*window->OldLevelLabel, *window->NewLevelLabel, "+{0}", oldLevel, target->ReinforceLevel);
    window->CurrentStatUpdater->UpdateForm(*target, CurrentBaseStatType::Summary);
    const std::vector<int> stats = StatsOf(*target);
    for (std::size_t line = 0; line < oldStats.size(); ++line)
        window->DeltaLabels.at(line)->Text = Format("(+{0:n0})", stats.at(line) - oldStats[line]);
    window->Show();
    return window;
}

// --- Skills

Ref<WinPopUpHeroSkillEnhanceResult>
WinPopUpHeroSkillEnhanceResult::Create(const std::shared_ptr<HeroData>& target) {
    const auto window = Push<WinPopUpHeroSkillEnhanceResult>(
        "UI2/Window/TrainingRoom/SkillEnhance/WinPopUpSkillEnhanceResult");
    window->ShowHero(*target);
    ShowSkillStep(window->OldLevelLabels, window->NewLevelLabels, target->HeroSkill.SkillLevel - 1);
    window->Skills->UpdateFrom(*target);
    window->Show();
    return window;
}

// --- Evolution

Ref<WinPopUpHeroEvolutionResult> WinPopUpHeroEvolutionResult::Create(const std::shared_ptr<HeroData>& target,
                                                                     int oldLevel) {
    const auto window =
        Push<WinPopUpHeroEvolutionResult>("UI2/Window/TrainingRoom/Evolution/WinPopUpEvolutionResult");
    window->ShowHero(*target);
    ShowChange(*window->OldLevelLabel, *window->NewLevelLabel, "Max Lv.{0}", oldLevel,
               target->HeroSpec->MaxLevel);

    const std::optional<std::size_t> skill = CommonCalculator::GetPassiveSkillLearntAt(*target->HeroSpec);
    window->SkinOrSkillLabel->Text = skill ? ConstString.UI_TrainingRoom_EvolutionNewSkillGet
                                           : ConstString.UI_TrainingRoom_EvolutionNewSkinGet;
    window->PassiveSkillIcon->Owner().SetActive(skill.has_value());
    window->HeroIcon->Owner().SetActive(!skill);
    if (skill)
        window->PassiveSkillIcon->Icon().UpdateFrom(*target->HeroSkill.PassiveSkills().at(*skill),
                                                    target->HeroSkill.SkillLevel, true, true);
    else
        window->HeroIcon->Icon().UpdateFrom(target);
    window->Show();
    return window;
}

} // namespace inn
