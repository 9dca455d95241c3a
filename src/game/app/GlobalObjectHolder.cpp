#include "app/GlobalObjectHolder.h"

#include "app/GameInitializer.h"
#include "app/GameInstance.h"
#include "app/files/SettingHolder.h"
#include "app/time/TimeScaleController.h"
#include "engine/core/Bindable.h"
#include "foundation/timers/InGameTimeEventManager.h"
#include "foundation/timers/RealTimeEventManager.h"

namespace inn {

// clang-format off: a line for each feature
BINDABLE(GlobalObjectHolder, Component,
         GameInitializer, InGameTimeEventManager, RealTimeEventManager, SettingHolder, TimeScaler
         // world
         // battle
         // dungeons
         // facilities
         // quests
         // shop
);
// clang-format on

const GlobalObjectHolder& SceneObjects() { return *GameInstance::Instance->GlobalObjects; }

void GlobalObjectHolder::PostInitialize() {
    InGameTimeEventManager->Init();
    RealTimeEventManager->Init();
    SettingHolder->LoadLocalSetting();
}

} // namespace inn
