// The button that ties the account to the game sign-in, and says whether it is. In the settings.
#pragma once

#include "engine/core/Component.h"
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "foundation/Names.h"

namespace inn {

class UiAccountConnectController : public Component {
public:
    Ref<Label> SocialButtonLabel;
    Ref<Sprite> SocialButtonSprite;

    void Init();
    void OnSocialAccountConnectButtonClicked();
};

} // namespace inn
