// Switches for developers, which make features say more about what they do. All are off, and the panel
// hides itself: activate it again to have it choose the quality of pictures by the settings.
#pragma once

#include "engine/core/Component.h"
#include "foundation/Names.h"

namespace inn {

class MainDebugPanel : public Component {
public:
    // Of the whole process, so that they can be set from a debugger before a restart.
    static inline bool IsLevelStatusDebugging = false;
    static inline bool IsActorPosDebugging = false;
    static inline bool IsTacticsStatusDebugging = false;
    static inline bool IsActorStatusDebugging = false;
    static inline bool IsSystemLogDebugging = false;
    static inline bool IsHeroNameDisplayDebugging = false;

    void OnCreate() override { Owner().SetActive(false); }
    void OnStart() override;
};

} // namespace inn
