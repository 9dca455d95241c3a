/*
 * Chooses the music that belongs to the view just swiped in and has BGMManager play it; a view
 * without a case of its own gets the tavern's.
 */
#include "app/sound/SoundControl.h"

#include "engine/core/Bindable.h"

namespace inn {

BINDABLE(SoundControl, Component, UiSoundManager, GlobalEffectSoundManager);

BGMType SoundControl::Convert(ScreenType screen) const {
    switch (screen) {
    case ScreenType::Exploration: return BGMType::Exploration;
    case ScreenType::ScenarioDungeon:
        // The manager knows which dungeon music is due. Any answer but ScenarioDungeon is taken as
        // ScenarioHonorDungeon, so nothing else gets through from here.
        return BGMManager.GetScenarioDungeonBGMType() == BGMType::ScenarioDungeon
                   ? BGMType::ScenarioDungeon
                   : BGMType::ScenarioHonorDungeon;
    default: return BGMType::Tavern;
    }
}

void SoundControl::OnSwipeInEnd(ScreenType inScreen) { BGMManager.PlayBGM(Convert(inScreen)); }

} // namespace inn
