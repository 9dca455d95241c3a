// These two put the row of skill buttons into the screen of a fight, as that is made.
#pragma once

#include "engine/core/Component.h"
#include "foundation/Names.h"

#include <array>

namespace inn {

// On the row: one button for each place in the party.
class SkillButtonGenerator : public Component {
public:
    int baseXPos = -250, buttonWidth = 125;
    std::array<Ref<Object>, 5> SkillButtons;

    void OnCreate() override;
};

// On the screen: the panel that holds the row, switched off. Its template says where it stands.
class SkillControlUIGenerator : public Component {
public:
    Ref<Object> BattleUIController;

    void OnCreate() override;
};

} // namespace inn
