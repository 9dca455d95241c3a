/*
 * Keeps one component alive across scenes, which subscribes the device to its topic and holds the
 * latest push token.
 */
#include "app/platform/AnalyticsInit.h"

#include "app/platform/PlatformServices.h"
#include "engine/core/Bindable.h"

namespace inn {

BINDABLE(AnalyticsInit, Component);

void AnalyticsInit::Initialize() {
    if (instance == this)
        return;
    if (instance) {
        Owner().Destroy();
        return;
    }
    instance = this;
    Owner().KeepAcrossScenes();

    PushMessages& messages = *Services().PushMessages;
    // Bound before Start, so that a token which comes during it is not missed; a later one
    // replaces it.
    messages.TokenReceived += Bind(this, [this](const std::string& received) { token = received; });
    messages.Start();
    messages.Unsubscribe("/topics/time_reward_test"); // from when the game was tried out
    messages.Subscribe("/topics/time_reward");
}

Text AnalyticsInit::MessagingToken() { return instance ? instance->token : Text(); }

} // namespace inn
