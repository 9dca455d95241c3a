// The root of all sound in the main scene, and its ear, which goes where the player looks. Music starts
// with it. Its template, "Sound/SoundControl", brings all that belongs to it.
#pragma once

#include "app/sound/BGMManager.h"
#include "app/sound/GlobalEffectSoundManager.h"
#include "app/sound/UiSoundManager.h"
#include "ui/windows/MainUiConnector.h"

namespace inn {

class SoundControl : public Component {
public:
    static inline Ref<SoundControl> Instance; // the running scene's

    inn::BGMManager BGMManager;
    Ref<inn::UiSoundManager> UiSoundManager;
    Ref<inn::GlobalEffectSoundManager> GlobalEffectSoundManager;

    // Another view of the main screen has come: its music, and the ear before it.
    void OnSwipeInEnd(ScreenType inScreen);
    BGMType Convert(ScreenType screen) const;

    void OnCreate() override { Instance = this; }
    void OnStart() override { BGMManager.Init(Owner()); }
};

} // namespace inn
