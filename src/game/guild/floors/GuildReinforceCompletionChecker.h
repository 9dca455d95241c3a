// Lights the main menu's guild button while a floor's work has run out of time.
#pragma once

#include "engine/core/Component.h"
#include "foundation/time/UTCDateTime.h"

namespace inn {

class MenuCategory;

class GuildReinforceCompletionChecker : public Component {
public:
    Ref<MenuCategory> OwnerMenu;

    void SetGreenMarkerEnabled(bool isEnabled);
    void OnUpdate() override;

private:
    UTCDateTime lastUpdatTime = UTCDateTime::Now();
};

} // namespace inn
