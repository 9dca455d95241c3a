// The sign over a monster that asks to be tapped.
#pragma once

#include "engine/core/Component.h"
#include "foundation/Names.h"

namespace inn {

class HeroActor;

// On the sign: it follows its monster while that lives.
class FingerKickNotiPositionControl : public Component {
public:
    Ref<HeroActor> actor;
    void OnAfterUpdate() override;
};

// The monster owns it.
class FingerKickNotiControl {
public:
    explicit FingerKickNotiControl(Ref<HeroActor> actor) : actor(actor) {}

    void Show();
    void Hide();

private:
    Ref<HeroActor> actor;
    Ref<FingerKickNotiPositionControl> indicator;
};

} // namespace inn
