// Holds the battle screen of one controller while its run plays, and feeds it the time. It stands beside its
// controller in the main scene.
#pragma once

#include "dungeons/run/RunScreen.h"
#include "engine/core/Component.h"

namespace inn {

class ModuleDungeonUIController : public Component {
public:
    Ref<Component> PlayingUI; // a RunScreen and a BattleScreen
    bool IsPlaying = false;

    // Where no screen plays, one that shows nothing.
    RunScreen& Screen();

    void InitUI(const std::shared_ptr<StageData>& stage);
    bool IsShown() const { return isShown; }
    void HideUI() { SetShown(false); }
    void ShowUI() { SetShown(true); }
    void TerminateUI();

    void OnUpdate() override;

private:
    void SetShown(bool show);

    RunScreen unseen;
    bool isShown = false;
};

} // namespace inn
