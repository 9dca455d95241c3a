/*
 * Binds the holder's fields to their scene objects and prepares both timer managers before the
 * local settings are loaded. PostInitialize follows these references, so they must be bound first.
 */
#include "app/GlobalObjectHolder.h"

#include "app/GameInitializer.h"
#include "app/files/SettingHolder.h"
#include "app/time/TimeScaleController.h"
#include "engine/core/Bindable.h"
#include "foundation/timers/InGameTimeEventManager.h"
#include "foundation/timers/RealTimeEventManager.h"

namespace inn {

BINDABLE(GlobalObjectHolder, Component, GameInitializer, InGameTimeEventManager, RealTimeEventManager,
         SettingHolder, TimeScaler);

void GlobalObjectHolder::PostInitialize() {
    InGameTimeEventManager->Init();
    RealTimeEventManager->Init();
    SettingHolder->LoadLocalSetting();
}

} // namespace inn
