// A dot that glows where something waits for the player. It is shown while its object is active.
#pragma once

#include "engine/animation/Tween.h"
#include "engine/core/Component.h"
#include "foundation/Names.h"

namespace inn {

class QuestNotiIconControl : public Component {
public:
    Ref<Object> Glow;
    Vec3 glowUpSize{1.2f, 1.2f, 1};
    Vec3 glowDownSize{1, 1, 1};
    float glowUpDuration = 0.7f;
    float glowDownDuration = 0.5f;

    void Init() { Glow->SetLocalScale(glowDownSize); }
    void Show(); // one that glows already goes on
    void Hide();
    void SetDepth(int depth, int glowDepth);
    void KillTweener() { sequence.Kill(); }

private:
    Tween sequence;
};

} // namespace inn
