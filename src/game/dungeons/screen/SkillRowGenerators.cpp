/*
 * Builds the row of skill buttons in two stages. The generator on the screen creates the row
 * beneath itself, lets the generator found inside the row fill its button slots, and then hands
 * the row, switched off, to the playing UI.
 */
#include "dungeons/screen/SkillRowGenerators.h"

#include "dungeons/screen/ModuleDungeonHeroSkillButton.h"
#include "dungeons/screen/ModuleDungeonHeroSkillControlUI.h"
#include "dungeons/screen/ModuleDungeonPlayingUIBase.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"

namespace inn {

BINDABLE(SkillButtonGenerator, Component, baseXPos, buttonWidth);
BINDABLE(SkillControlUIGenerator, Component);

void SkillButtonGenerator::Generate(ModuleDungeonHeroSkillControlUI& UIBase) {
    // The slots in SkillButtons set the number of buttons. With the default -250 and 125 they
    // stand at -250, -125, 0 and onwards.
    for (int x = baseXPos; Ref<ModuleDungeonHeroSkillButton> & button : UIBase.SkillButtons) {
        button = Instantiate<ModuleDungeonHeroSkillButton>("UI2/Window/N09.HeroSkillButton", Owner());
        button->Owner().SetLocalPosition({x, 0, 0});
        x += buttonWidth;
    }
}

void SkillControlUIGenerator::Generate(ModuleDungeonPlayingUIBase& UIBase) {
    const auto row = Instantiate<ModuleDungeonHeroSkillControlUI>(
        "UI2/Window/N08.ModuleDungeonPlayingUISkillControl", Owner());
    row->Owner().GetInChildren<SkillButtonGenerator>(Search::All)->Generate(*row);
    row->SetActive(false);
    UIBase.SetBattleUIController(row);
}

} // namespace inn
