// The mark of a new level: it pops in, four times as large at first.
#pragma once

#include "engine/core/Component.h"
#include "engine/ui/Sprite.h"
#include "foundation/Names.h"

namespace inn {

class UiLevelUpSpriteAnimator : public Component {
public:
    Ref<Sprite> LevelUpSprite;

    void StartAnimation(bool isLevelUp);
    void Hide() { LevelUpSprite->Owner().SetActive(false); }

    void OnCreate() override { Hide(); }
};

} // namespace inn
