// The interface's own sounds: the tap of every button, a coin, a purse of more than ten, and a hero's growth.
// Part of the sound root; where there is none, what is played here is silent.
#pragma once

#include "app/sound/SoundSource.h"
#include "engine/core/Bind.h"

namespace inn {

class UiSoundManager : public Component {
public:
    Ref<SoundSource> Click;
    Ref<SoundSource> Coin1;
    Ref<SoundSource> Coin10;
    Ref<SoundSource> Fusion;

    static void PlayClick();
    static void PlayGold(int amount);

    void OnCreate() override;
    void OnDestroy() override;

private:
    static inline Ref<UiSoundManager> instance; // the running scene's
    Event<>::Token subscription = 0;            // to all buttons, which outlast the scene
};

} // namespace inn
