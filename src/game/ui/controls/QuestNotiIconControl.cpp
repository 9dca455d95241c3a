#include "ui/controls/QuestNotiIconControl.h"

#include "engine/core/Bindable.h"
#include "engine/ui/Widget.h"

namespace inn {

BINDABLE(QuestNotiIconControl, Component, Glow, glowUpSize, glowDownSize, glowUpDuration, glowDownDuration);

void QuestNotiIconControl::Show() {
    if (Owner().IsActive() && sequence.IsAlive())
        return;
    Owner().SetActive(true);
    KillTweener();
    Init();
    sequence = Sequence()
                   .Add(ScaleTo(Glow, glowUpSize, glowUpDuration))
                   .Add(ScaleTo(Glow, glowDownSize, glowDownDuration))
                   .Loop(-1)
                   .RealTime();
}

void QuestNotiIconControl::Hide() {
    KillTweener();
    Owner().SetActive(false);
}

void QuestNotiIconControl::SetDepth(int depth, int glowDepth) {
    if (const Ref<Widget> own = Owner().Get<Widget>())
        own->Depth = depth;
    if (const Ref<Widget> glow = Glow->Get<Widget>())
        glow->Depth = glowDepth;
}

} // namespace inn
