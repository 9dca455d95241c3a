// What follows the guerrilla period and its hot time on the screen: the button of the dungeon's view, and two
// parts for the stage list, UI2/Dungeon/GuerrillaClearCount and UI2/Dungeon/GuerrillaHotTimeBonus.
#pragma once

#include "engine/animation/Tween.h"
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "foundation/Names.h"
#include "foundation/time/UTCDateTime.h"

#include <functional>

namespace inn {

// A button that the dungeon's view has for as long as an event runs.
class IEventDungeonButton : public Component {
public:
    Object& GetButtonObject() const { return Owner(); }
    virtual void ShowButton() { Owner().SetActive(true); }
    void HideButton() { Owner().SetActive(false); }
    void Destroy() { Owner().Destroy(); }
};

class GuerrillaDungeonButton : public IEventDungeonButton {
public:
    static Ref<GuerrillaDungeonButton> Create(Object& parent);

    Ref<Object> HotTimeGroup, HotTimeLabel, HasDungeonNotiGroup;

    void ShowButton() override;
    void OnGuerillaIconClicked();

private:
    void UpdateNotices();

    Tween hotTimeTween;
};

// The clears that are left, or in the hot time how long that lasts.
class UiWinPopUpGuerrillaStageSelectionClearCountControl : public Component {
public:
    Ref<Object> HotTimeGroup, NormalGroup;
    Ref<Label> HotTimeRemainTimeLabel, ClearCountValueLabel;

    void Init(std::function<void()> onHotTimeFinished);
    static bool CanEnterDungeon();
    void SetClearCountLabel();

private:
    void CheckHotTime();
    Routine ShowRemainingTime(UTCDateTime end);

    std::function<void()> OnHotTimeFinishedCallback;
};

class UiWinPopUpGuerrillaStageSelectionHotTimeBonusIconControl : public Component {
public:
    Ref<Sprite> IconSprite;

    void Init();
};

} // namespace inn
