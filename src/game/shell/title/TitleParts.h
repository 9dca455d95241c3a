// What the title screen can show before the game: the studio's logo, and texts that introduce the story.
#pragma once

#include "engine/core/Component.h"
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "foundation/Names.h"

namespace inn {

class CILoader : public Component {
public:
    static inline bool CIWasShowed = false; // in this process

    Ref<Sprite> CITexture;

    // Hides the logo. Its picture is freed once the inn is seen.
    void Initialize();

    // --- Not used by the game yet
    Routine ShowQuorvCI();
};

// The title screen owns it, and waits while it shows.
struct LoadingSceneControl {
    // Empties the texts.
    void Init(Ref<Label> centerLabel, Ref<Label> bottomLabel, Ref<Widget> bottomBackground);

    bool IsLoadingSceneShowing = false;
    Ref<Label> CenterIntroTextLabel;
    Ref<Label> BottomIntroTextLabel;
    Ref<Widget> BottomIntroTextBackground;
};

// Frees a sprite's picture when the loading screen closes, which is long after the title has gone.
void ReleaseWhenInnIsSeen(const Sprite& sprite);

} // namespace inn
