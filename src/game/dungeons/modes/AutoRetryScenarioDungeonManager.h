// The switch by which a stage of the campaign is entered again and again: a mark on the dungeon's view, which
// is all that a finger reaches while it is on. It is off when the game starts. The result window and the
// campaign's controller do the repeating.
#pragma once

#include "engine/ui/PictureWidget.h"
#include "engine/ui/Sprite.h"
#include "foundation/Names.h"

namespace inn {

class AutoSkillMarkAnimationControl;
struct StageSpec;

class AutoRetryMark : public Component {
public:
    void Init(bool isActivated);
    bool IsActivated() const { return isActive; }
    void OnClicked();

    void OnUpdate() override;

private:
    void SetColor();

    Ref<AutoSkillMarkAnimationControl> animControl;
    Ref<Sprite> BackgroundSprite;
    bool isActive = false;
};

// Lets the edges of the screen glow, and fade again.
class AutoRetryEdgeFader : public Component {
public:
    Colour EdgeColor;

    void OnStart() override;
    void OnUpdate() override;

private:
    Ref<PictureWidget> LeftTexture, RightTexture;
    bool alphaIncreasing = true;
    float alpha = 0;
};

// SceneObjects().AutoRetryScenarioDungeonManager
class AutoRetryScenarioDungeonManager : public Component {
public:
    bool IsPlayingAutoRetryInScenarioDungeon() const { return isPlayingAutoRetryInScenarioDungeon; }

    void Init();
    void Activate() { Switch(true); }
    void Deactivate() { Switch(false); }
    void OnRetryButtonClicked() { Switch(!isPlayingAutoRetryInScenarioDungeon); }
    void OnBlockerClicked(); // ends a retry that has no run, as after a refused entry
    void HideAndDeactivate() {
        Hide();
        Deactivate();
    }

    // --- The mark and its line. The first stages have them only to be switched off.
    void Show(); // while a stage of the campaign is fought
    void Hide();
    void OnScenarioDungeonEntering(const StageSpec* spec);

private:
    void Switch(bool isOn);

    Ref<Object> ClickEater, AutoRetryNotificationLabel, ActiveImages, InactiveImages;
    Ref<AutoRetryMark> DungeonAutoRetryMark;
    bool isPlayingAutoRetryInScenarioDungeon = false;
};

} // namespace inn
