// A hero whom the player need not own, to be tried at any evolution, level, skill level and reinforcement.
#pragma once

#include "heroes/screens/detail/HeroDetailWindow.h"

namespace inn {

class ValueSelector;

class UIWinPopUpHeroDetailCollection : public HeroDetailWindow {
public:
    // The window changes the record as it likes: give it one of its own.
    static Ref<UIWinPopUpHeroDetailCollection> Create(std::shared_ptr<HeroData> heroData);

    Ref<ValueSelector> EvolutionControl, HeroLevelControl, SkillLevelControl, ReinforceControl;
    Ref<Label> EvolutionLevelLabel, HeroLevelLabel, SkillLevelLabel, ReinforceLevelLabel;

    void Refresh() override;
    void OnClickHeroStoryButton(); // once the figure stands
    void OnClosedEvent() override;

private:
    void ShowFigure();
    void OnEvolutionChanged(int evolution);
    void OnLevelChanged(int level);
    void OnSkillLevelChanged(int level);
    void OnReinforceChanged(int level);
};

} // namespace inn
