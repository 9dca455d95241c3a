// The root of all sound in the main scene, and its ear. Music starts with it. Its template,
// "Sound/SoundControl", brings all that belongs to it.
//
// The ear goes with the camera of the view that the player looks at: in the inn at the depth of its
// rooms, elsewhere a little above the floor of the dungeons. What the scene does not name leaves it where
// it is.
#pragma once

#include "app/sound/BGMManager.h"
#include "app/sound/GlobalEffectSoundManager.h"
#include "app/sound/UiSoundManager.h"
#include "ui/windows/ScreenType.h"

namespace inn {

class LevelsSoundManager;

class SoundControl : public Component {
public:
    inn::BGMManager BGMManager;
    Ref<inn::UiSoundManager> UiSoundManager;
    Ref<inn::GlobalEffectSoundManager> GlobalEffectSoundManager;
    Ref<LevelsSoundManager> innLevelManager, dungeonLevelManager;

    Ref<Object> InnCamera;
    Ref<Object> DungeonCamera;
    Ref<Object> InnLvBase; // below which the rooms stand
    Ref<Object> DungeonLvBase;

    // Another view of the main screen has come.
    void OnSwipeInEnd(ScreenType inScreen);
    void MainCameraFocusInn();
    void MainCameraFocusDungeon();
    // Once the inn stands: each level as loud as the camera is near.
    void AdjustLevelSounds();
    BGMType Convert(ScreenType screen) const;

    void OnStart() override;
    void OnAfterUpdate() override;

private:
    Ref<Object> TargetCamera;
    bool isInInn = true;
};

} // namespace inn
