#include "app/time/DelayPlay.h"

#include "engine/core/Bindable.h"
#include "engine/world/ParticleEffect.h"

namespace inn {

BINDABLE(DelayPlay, Component, DelayTime);

void DelayPlay::OnCreate() {
    for (const Ref<ParticleEffect>& sparks : Owner().GetAllInChildren<ParticleEffect>(Search::All)) {
        sparks->PlaysAtOnce = false;
        sparks->Stop();
        sparks->Clear();
    }
}

Routine DelayPlay::PlayLater() {
    co_await Seconds(DelayTime);
    for (const Ref<ParticleEffect>& sparks : Owner().GetAllInChildren<ParticleEffect>(Search::All)) {
        sparks->Clear();
        sparks->Play();
    }
}

} // namespace inn
