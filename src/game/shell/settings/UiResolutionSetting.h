// The quality of the world's pictures: three buttons, the chosen one lit.
#pragma once

#include "engine/core/Component.h"
#include "engine/ui/Sprite.h"
#include "world/cameras/ResolutionSetting.h"

namespace inn {

class UiResolutionSetting : public Component {
public:
    Ref<Sprite> LowSprite;
    Ref<Sprite> NormalSprite;
    Ref<Sprite> HighSprite;

    // Applies the stored one.
    void Init();
    void LowResolutionClicked() { Choose(ResolutionOption::Low); }
    void NormalResolutionClicked() { Choose(ResolutionOption::Medium); }
    void HighResolutionClicked() { Choose(ResolutionOption::High); }

private:
    void Choose(ResolutionOption quality);
};

} // namespace inn
