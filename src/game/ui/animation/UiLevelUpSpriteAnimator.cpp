/*
 * Lights the sprite and shrinks it to its normal size in half a second, or hides it when no level
 * was gained.
 */
#include "ui/animation/UiLevelUpSpriteAnimator.h"

#include "engine/animation/Tween.h"
#include "engine/core/Bindable.h"

namespace inn {

BINDABLE(UiLevelUpSpriteAnimator, Component, LevelUpSprite);

void UiLevelUpSpriteAnimator::StartAnimation(bool isLevelUp) {
    if (!isLevelUp)
        return Hide();
    Owner().SetActive(true);
    Object& sprite = LevelUpSprite->Owner();
    sprite.SetActive(true);
    sprite.SetLocalScale({4, 4, 1});
    ScaleTo(sprite, {1, 1, 1}, 0.5f);
}

} // namespace inn
