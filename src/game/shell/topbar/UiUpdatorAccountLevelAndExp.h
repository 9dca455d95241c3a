// The account's level in large digits, and how much of it is done.
#pragma once

#include "engine/core/Component.h"
#include "engine/ui/Sprite.h"
#include "foundation/Names.h"

#include <vector>

namespace inn {

class UiUpdatorAccountLevelAndExp : public Component {
public:
    Ref<Object> LevelDigitParent;
    Ref<Sprite> ExpSprite; // filled as far as the level is

    void UpdateLevelLabel(int level);
    void UpdateExp();

    void OnStart() override;

private:
    std::vector<Ref<Sprite>> levelDigitSprites;
};

} // namespace inn
