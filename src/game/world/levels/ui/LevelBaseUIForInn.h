// The plate beside a room's sign: its name, stars for its level, and dots where something waits.
#pragma once

#include "engine/ui/PictureWidget.h"
#include "engine/ui/Sprite.h"
#include "ui/controls/QuestNotiIconControl.h"
#include "wire/types/Levels.h"
#include "world/levels/ui/LevelBaseUI.h"

#include <vector>

namespace inn {

class FloorReinforceLevelUI;

class LevelBaseUIForInnNotiDotControl : public Component {
public:
    Ref<QuestNotiIconControl> MainQuestNotiDot;
    Ref<QuestNotiIconControl> CompleteNotiDot;

    // Of the player's first room of that type; none where there is no such room, or it has no plate yet.
    static Ref<LevelBaseUIForInnNotiDotControl> OfFloor(LevelType type);

    void ShowMainQuestNotiDot() { MainQuestNotiDot->Show(); }
    void HideMainQuestNotiDot() { MainQuestNotiDot->Hide(); }
    void ShowCompleteNotiDot() { CompleteNotiDot->Show(); }
    void HideCompleteNotiDot() { CompleteNotiDot->Hide(); }
};

class LevelBaseUIForInn : public LevelBaseUI {
public:
    Ref<Object> Plate; // stands where the level's MainSignUiPositionObject is seen
    Ref<PictureWidget> LevelNameSprite;
    Ref<LevelBaseUIForInnNotiDotControl> NotiDotControl;
    Ref<Sprite> Star; // the first; the others are its copies
    Ref<FloorReinforceLevelUI> FloorReinforceGauge;

    void Initialize(std::shared_ptr<LevelData> newLevelData) override;
    void UpdatePosition() override;
    std::string GetLevelNameForUI() const override;
    void UpdateStar(); // a big one for every five levels, and small ones for the rest

    void OnUpdate() override;

    // --- Not used by the game yet
    // For an area of it that takes touches: dragging there moves the view, as anywhere else.
    void OnDragHorizontalEvent_CallMainSceneCameraDragHorizontalHandler(float value);
    void OnDragVerticalEvent_CallMainSceneCameraDragVerticalHandler(float value);
    void OnPressEvent_CallMainSceneCameraDragPressHandler(bool pressed);

private:
    int lastCheckedLevel = 0;
    std::vector<Ref<Sprite>> stars;
};

} // namespace inn
