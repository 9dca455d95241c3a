#include "ui/controls/ButtonSound.h"

#include "app/sound/UiSoundManager.h"
#include "engine/core/Bindable.h"
#include "engine/ui/Button.h"

namespace inn {

BINDABLE(ButtonSound, Component);

void ButtonSound::OnCreate() { Owner().Get<Button>()->Clicked += &UiSoundManager::PlayClick; }

} // namespace inn
