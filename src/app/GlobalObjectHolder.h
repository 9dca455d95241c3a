// The managers that live in the main scene, for the application object and all who reach them through it.
// Each is the object below this one that carries the field's name.
#pragma once

#include "engine/core/Component.h"
#include "foundation/Names.h"

namespace inn {

class GameInitializer;
class InGameTimeEventManager;
class RealTimeEventManager;
class SettingHolder;
class TimeScaleController;

class GlobalObjectHolder : public Component {
public:
    Ref<inn::GameInitializer> GameInitializer;
    Ref<inn::InGameTimeEventManager> InGameTimeEventManager;
    Ref<inn::RealTimeEventManager> RealTimeEventManager;
    Ref<inn::SettingHolder> SettingHolder;
    Ref<TimeScaleController> TimeScaler;

    // Once, when the application object has found them.
    void PostInitialize();
};

} // namespace inn
