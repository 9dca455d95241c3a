// These two put the row of skill buttons into the screen of a fight, when that is first used.
#pragma once

#include "engine/core/Component.h"
#include "foundation/Names.h"

namespace inn {

class ModuleDungeonHeroSkillControlUI;
class ModuleDungeonPlayingUIBase;

// On the row: one button for each place in the party.
class SkillButtonGenerator : public Component {
public:
    int baseXPos = -250, buttonWidth = 125;

    void Generate(ModuleDungeonHeroSkillControlUI& UIBase);
};

// On the screen, where the row stands: the panel that holds it, switched off.
class SkillControlUIGenerator : public Component {
public:
    void Generate(ModuleDungeonPlayingUIBase& UIBase);
};

} // namespace inn
