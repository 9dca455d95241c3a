// What an evolution shows over its close-up: the stones that spiral into the hero, and its new skill.
#pragma once

#include "engine/ui/PictureWidget.h"
#include "foundation/Names.h"

#include <vector>

namespace inn {

class HeroActor;
class HeroData;
class StandardPassiveSkillIconDefaultHolder;
struct PassiveSkillSpec;

// One stone.
class HeroEvolutionUIIcon : public Component {
public:
    Ref<PictureWidget> Icon;

    void Init(HeroActor& hero, std::string_view iconName);
    void OnUpdate() override;

private:
    void Place() const;

    Ref<HeroActor> targetHero;
    float distanceFromCenter = 200;
    float degreeFromCenter = 0;
    float scale = 1;
};

class HeroEvolutionUIIconControl {
public:
    void ShowIcons(const HeroData& hero); // one for each piece that its evolution takes
    void DestroyIcons();

private:
    std::vector<Ref<HeroEvolutionUIIcon>> iconList;
};

// Rises over the hero, and is gone 2.2 seconds later.
class EvolutionRewardIconHandler : public Component {
public:
    static void ShowIcon(const PassiveSkillSpec& skill, int skillLevel, Vec3 worldPos);

    Ref<StandardPassiveSkillIconDefaultHolder> Icon;
};

} // namespace inn
