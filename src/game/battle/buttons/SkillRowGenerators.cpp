#include "battle/buttons/SkillRowGenerators.h"

#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"

namespace inn {

BINDABLE(SkillButtonGenerator, Component, baseXPos, buttonWidth);
BINDABLE(SkillControlUIGenerator, Component);

// TODO(dungeons): the two templates; the panel and the screen take what is made here
void SkillButtonGenerator::OnCreate() {
    for (int x = baseXPos; Ref<Object> & button : SkillButtons) {
        button = Instantiate("UI2/Window/N09.HeroSkillButton", Owner());
        button->SetLocalPosition({x, 0, 0});
        x += buttonWidth;
    }
}

void SkillControlUIGenerator::OnCreate() {
    BattleUIController = Instantiate("UI2/Window/N08.ModuleDungeonPlayingUISkillControl", Owner());
    BattleUIController->SetActive(false);
}

} // namespace inn
