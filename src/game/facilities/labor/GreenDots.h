// The marks that say that something waits to be collected. Both live on the top panel, and look once a
// second. A room's condition is one function in GreenDots.cpp.
#pragma once

#include "engine/core/Component.h"
#include "foundation/time/UTCDateTime.h"

namespace inn {

// Sets and clears the main menu's marks of rooms and subscriptions.
class GreenDotChecker : public Component {
public:
    static inline Ref<GreenDotChecker> Instance;

    bool HasGreenDotSomewhere = false;

    void OnCreate() override { Instance = this; }
    void OnUpdate() override;

private:
    UTCDateTime lastUpdateTime = UTCDateTime::MinValue();
};

// The sign that is up while there is any such mark.
class GreenDotIndicator : public Component {
public:
    Ref<Object> SpriteGroup;

    void OnStart() override { SpriteGroup->SetActive(false); }
    void OnUpdate() override;

private:
    UTCDateTime lastUpdateTime = UTCDateTime::MinValue();
};

} // namespace inn
