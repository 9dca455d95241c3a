// The interface's own sounds: a tap, a coin, a purse of more than ten, and a hero's growth.
#pragma once

#include "app/sound/SoundSource.h"

namespace inn {

class UiSoundManager : public Component {
public:
    Ref<SoundSource> Click;
    Ref<SoundSource> Coin1;
    Ref<SoundSource> Coin10;
    Ref<SoundSource> Fusion;
};

} // namespace inn
