// What a training or a growth has brought. Each shows the hero cheering, above what has changed; their
// templates build on UI2/Window/TrainingRoom/GrowthResult.
#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/PictureWidget.h"
#include "engine/ui/Sprite.h"
#include "ui/windows/UiWindow.h"

#include <memory>
#include <vector>

namespace inn {

class CheckCost;
class CurrentBaseStatUpdater;
class HeroData;
class StandardIconDefaultHolder;
class StandardPassiveSkillIconDefaultHolder;
class UIGradeStarDrawer;
class UiWinHeroDetailUpdatorSkills;

// That level on the first labels, and the next one on the others.
void ShowSkillStep(const std::vector<Ref<Label>>& before, const std::vector<Ref<Label>>& after, int level);

class GrowthResultWindow : public UiWindow {
public:
    Ref<Label> HeroNameLabel, EvolutionLevelLabel;
    Ref<Sprite> ClassIcon;
    Ref<UIGradeStarDrawer> GradeStarDrawer;
    Ref<PictureWidget> HeroDetailTexture;

    void OnClosedEvent() override;

protected:
    void ShowHero(const HeroData& hero);
};

class WinPopUpHeroTrainingResult : public GrowthResultWindow {
public:
    static Ref<WinPopUpHeroTrainingResult> Create(std::shared_ptr<HeroData> target, int oldLevel,
                                                  std::int64_t expGained, int index);

    Ref<Label> ExpResultValueLabel, OldLevelLabel, NewLevelLabel;
    Ref<CheckCost> NecessaryGold;

    void ConditionCheckSuccessHandler(); // the same hero trains again, at the same scarecrow

private:
    std::shared_ptr<HeroData> targetHeroData;
    int scareCrowIndex = 0;
};

class WinPopUpHeroReinforceResult : public GrowthResultWindow {
public:
    static std::vector<int> StatsOf(const HeroData& hero); // those whose gains it shows
    static Ref<WinPopUpHeroReinforceResult> Create(const std::shared_ptr<HeroData>& target, int oldLevel,
                                                   const std::vector<int>& oldStats);

    Ref<Label> OldLevelLabel, NewLevelLabel;
    Ref<CurrentBaseStatUpdater> CurrentStatUpdater;
    std::vector<Ref<Label>> DeltaLabels;
};

class WinPopUpHeroSkillEnhanceResult : public GrowthResultWindow {
public:
    static Ref<WinPopUpHeroSkillEnhanceResult> Create(const std::shared_ptr<HeroData>& target);

    std::vector<Ref<Label>> OldLevelLabels, NewLevelLabels;
    Ref<UiWinHeroDetailUpdatorSkills> Skills;
};

class WinPopUpHeroEvolutionResult : public GrowthResultWindow {
public:
    // The old level is the highest one that the hero could reach before.
    static Ref<WinPopUpHeroEvolutionResult> Create(const std::shared_ptr<HeroData>& target, int oldLevel);

    Ref<Label> OldLevelLabel, NewLevelLabel, SkinOrSkillLabel;
    Ref<StandardIconDefaultHolder> HeroIcon;
    Ref<StandardPassiveSkillIconDefaultHolder> PassiveSkillIcon;
};

} // namespace inn
