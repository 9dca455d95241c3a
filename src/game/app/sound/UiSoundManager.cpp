#include "app/sound/UiSoundManager.h"

#include "engine/core/Bindable.h"
#include "engine/ui/Touch.h"

namespace inn {

BINDABLE(UiSoundManager, Component, Click, Coin1, Coin10, Fusion);

void UiSoundManager::OnCreate() {
    instance = this;
    subscription = Touches().ButtonClicked += Bind(this, [] { PlayClick(); });
}

void UiSoundManager::OnDestroy() { Touches().ButtonClicked.Remove(subscription); }

void UiSoundManager::PlayClick() {
    if (instance)
        instance->Click->PlayMusicOneShot();
}

void UiSoundManager::PlayGold(int amount) {
    if (instance)
        (amount > 10 ? instance->Coin10 : instance->Coin1)->PlayMusic();
}

} // namespace inn
