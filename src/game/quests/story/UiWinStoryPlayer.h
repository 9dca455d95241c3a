// Plays a dialogue over whatever is on the screen: a line for each tap, with a portrait on either side.
//
//     UiWinStoryPlayer::Create(Specs().StoryScriptManager->GetScriptList(name, StoryEntryPoint::Beginning),
//     goOn);
//
// The game's time stands still until its callbacks have run, so that one story can follow another without a
// gap.
#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "ui/windows/UiWindow.h"

#include <functional>
#include <vector>

namespace inn {

class TimeScaleController;
class TutorialArrow;
struct StoryScriptSpec;

class UiWinStoryPlayer : public UiWindow {
public:
    // Without lines there is no window, and the callback runs inside the call.
    static Ref<UiWinStoryPlayer> Create(std::vector<const StoryScriptSpec*> scriptList,
                                        std::function<void()> callback, bool needToTimeStop = true);

    Ref<Sprite> LeftPortrait;
    Ref<Sprite> RightPortrait;
    Ref<Label> NameLabel;
    Ref<Label> ScriptLabel;
    Ref<inn::TutorialArrow> TutorialArrow;
    Ref<Panel> PanelAboveTutorialPanel;
    Ref<Object> Stage; // the box with those who speak
    Ref<Object> TopPlace, BottomPlace;

    void Skip(); // one line
    void OnButtonClicked_SkipToNextPart() { Hide(); }

    // Runs after the callback.
    void SetOuterCallBack(std::function<void()> action) { outerCallback = std::move(action); }
    void ClearOuterCallback() { outerCallback = {}; }

    void Show() override;
    void Hide() override; // also while it still opens
    bool ClosesByBackKey() const override { return false; }
    void OnDestroy() override;

private:
    void SetPortraitAndScript(const StoryScriptSpec& script);
    Routine OfferNextLine();
    void LetTimeGoOn();

    std::vector<const StoryScriptSpec*> scripts;
    std::size_t scriptIndex = 0;
    std::function<void()> callback;
    std::function<void()> outerCallback;
    bool needToStopTime = true;
    Ref<TimeScaleController> stoppedTime; // while this window holds it
    bool canSkip = false;
    bool alreadyHidden = false;
};

} // namespace inn
