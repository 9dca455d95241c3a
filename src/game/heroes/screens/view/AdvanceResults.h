// Panels for the result of advancing one hero, or several. Their window fills them.
#pragma once

#include "engine/ui/Label.h"
#include "ui/lists/AdvenceListContent.h"

namespace inn {

// --- Not used by the game yet

class UiWinAdvanceHeroSingleResult : public Component {
public:
    Ref<Label> OldAdvanceLevelText, NewAdvanceLevelText, OldStatText, NewStatText;
    Ref<Label> HeroName, OldAdvanceLevel, NewAdvanceLevel, OldStat, NewStat;
    bool DoPopActor = false; // a figure on the hero view is this panel's, and goes with it

    void PopActor();

    void OnStart() override;
    void OnDisable() override { PopActor(); }
    void OnDestroy() override { PopActor(); }
};

class UiWinAdvanceHeroMultiResult : public Component {
public:
    Ref<AdvenceListContent> ItemList;
};

} // namespace inn
