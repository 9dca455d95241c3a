// The marks that say that something waits to be collected. Both live on the top panel, and look once a
// second. A room's condition is one function in GreenDots.cpp.
#pragma once

#include "engine/core/Component.h"
#include "engine/ui/Label.h"
#include "foundation/time/UTCDateTime.h"

#include <string>

namespace inn {

// Sets and clears the main menu's marks of rooms and subscriptions.
class GreenDotChecker : public Component {
public:
    static inline Ref<GreenDotChecker> Instance;

    std::string Waiting; // what waits, in words: the first of it, or nothing

    void OnCreate() override { Instance = this; }
    void OnUpdate() override;

private:
    UTCDateTime lastUpdateTime = UTCDateTime::MinValue();
};

// The sign that names what waits, and is down where nothing does.
class GreenDotIndicator : public Component {
public:
    Ref<Object> SpriteGroup;
    Ref<Label> TitleLabel;

    void OnStart() override { SpriteGroup->SetActive(false); }
    void OnUpdate() override;

private:
    UTCDateTime lastUpdateTime = UTCDateTime::MinValue();
};

} // namespace inn
