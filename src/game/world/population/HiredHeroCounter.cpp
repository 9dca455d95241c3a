/*
 * Compares the count, the maximum and the name switch with those of the last update, and builds
 * the text anew only when one of them differs.
 */
#include "world/population/HiredHeroCounter.h"

#include "app/GlobalObjectHolder.h"
#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"
#include "heroes/HeroData.h"
#include "heroes/screens/HeroTexts.h"
#include "shell/debug/MainDebugPanel.h"
#include "world/population/InnHeroCountManager.h"

namespace inn {

BINDABLE(HiredHeroCounter, Component, HeroCountLabel);

void HiredHeroCounter::OnUpdate() {
    const InnHeroCountManager& inn = *SceneObjects().InnHeroCountManager;
    const int wandering = static_cast<int>(inn.InnWanderingHeroes.size());
    const bool showsNames = MainDebugPanel::IsHeroNameDisplayDebugging;
    // Stores the new values and compares the old ones in one step. The initial -1 matches no
    // count, so the first update writes the label.
    if (const std::tuple now{wandering, inn.MaxInnHeroesCount, showsNames};
        std::exchange(lastKnown, now) == now)
        return;
    std::string text = Format("Hired:{0}/{1}", wandering, inn.MaxInnHeroesCount);
    if (showsNames) {
        // Together with the break before each name, this leaves an empty line under "Hired:3/10".
        text += "\n";
        for (const auto& hero : inn.InnWanderingHeroes)
            text += Format("\n{0}:{1}", hero->InstanceID, HeroTexts::Name(*hero->HeroSpec));
    }
    HeroCountLabel->Text = text;
}

} // namespace inn
