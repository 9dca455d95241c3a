/*
 * Puts the fixed captions on the single result panel when it starts, and takes that panel's figure
 * off the hero view once for each time DoPopActor is set, whether the panel is disabled or
 * destroyed first.
 */
#include "heroes/screens/view/AdvanceResults.h"

#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "heroes/screens/view/MainHeroDetailCameraController.h"
#include "ui/windows/MainUiConnector.h"

namespace inn {

BINDABLE(UiWinAdvanceHeroSingleResult, Component, OldAdvanceLevelText, NewAdvanceLevelText, OldStatText,
         NewStatText, HeroName, OldAdvanceLevel, NewAdvanceLevel, OldStat, NewStat);
BINDABLE(UiWinAdvanceHeroMultiResult, Component, ItemList);

void UiWinAdvanceHeroSingleResult::OnStart() {
    OldAdvanceLevelText->Text = ConstString.UI_Gacha_ExAdvanceLevelText;
    NewAdvanceLevelText->Text = ConstString.UI_Gacha_NowAdvanceLevelText;
    OldStatText->Text = NewStatText->Text = ConstString.UI_Gacha_TotalStatText;
}

// When the whole scene ends, the hero view may have gone first.
void UiWinAdvanceHeroSingleResult::PopActor() {
    const Ref<MainUiConnector> interface = MainUiConnector::Instance;
    // The flag is lowered before the other tests, so OnDestroy after OnDisable pops nothing more.
    if (std::exchange(DoPopActor, false) && interface && interface->HeroDetailCameraController)
        HeroView().PopActorRequest();
}

} // namespace inn
