#include "app/sound/UiSoundManager.h"

#include "engine/core/Bindable.h"
#include "engine/ui/Touch.h"

namespace inn {

BINDABLE(UiSoundManager, Component, Click, Coin1, Coin10, Fusion);

void UiSoundManager::OnCreate() {
    Instance = this;
    subscription = Touches().ButtonClicked += Bind(this, [] { PlayClick(); });
}

void UiSoundManager::OnDestroy() { Touches().ButtonClicked.Remove(subscription); }

void UiSoundManager::PlayClick() {
    if (Instance)
        Instance->Click->PlayMusicOneShot();
}

void UiSoundManager::PlayGold(int amount) {
    if (Instance)
        (amount > 10 ? Instance->Coin10 : Instance->Coin1)->PlayMusic();
}

} // namespace inn
