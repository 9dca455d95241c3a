/*
 * Steps through a list of lines, one for each accepted tap. Create fills the window and calls
 * Show, which stops the time if asked to, locks the top panel's buttons and sets the first line.
 * Each line then waits for OfferNextLine before Skip may move on. Past the last line, Hide
 * releases the buttons, runs the callbacks and lets the time go on. OnDestroy does the releasing
 * where Hide has not run.
 */
#include "quests/story/UiWinStoryPlayer.h"

#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "app/sound/UiSoundManager.h"
#include "app/time/TimeScaleController.h"
#include "data/SpecManagers.h"
#include "data/presentation/StorySpecs.h"
#include "data/texts/LangSpecManager.h"
#include "engine/core/Bindable.h"
#include "quests/tutorial/TutorialArrow.h"
#include "quests/tutorial/TutorialManager.h"
#include "shell/topbar/MainTopPanel.h"
#include "social/MessageFormatter.h"

#include <algorithm>

namespace inn {

BINDABLE(UiWinStoryPlayer, UiWindow, LeftPortrait, RightPortrait, NameLabel, ScriptLabel, TutorialArrow,
         PanelAboveTutorialPanel, Stage, TopPlace, BottomPlace, Skip, OnButtonClicked_SkipToNextPart);

namespace {

// Who listens stands in the shade.
void ShowPortrait(Sprite& portrait, const Text& name, bool isSpeaking) {
    const float light = isSpeaking ? 1 : 0.5f;
    portrait.Tint = {light, light, light, 1};
    portrait.Name = name;
    // Comes after the name, so that the size is that of the new portrait.
    portrait.Size = portrait.NaturalSize();
}

std::string Spoken(const LangSpecManager& texts, const Text& key) {
    return MessageFormatter::FormatWithPreDefinedKeyWords(texts.FindByName(key), Player().AccountData);
}

} // namespace

Ref<UiWinStoryPlayer> UiWinStoryPlayer::Create(std::vector<const StoryScriptSpec*> scriptList,
                                               std::function<void()> callback, bool needToTimeStop) {
    if (scriptList.empty()) {
        if (callback)
            callback();
        return {};
    }
    const auto window = Push<UiWinStoryPlayer>("UI2/Window/N07.WinPopUpStoryScriptPlayer", false);
    window->scripts = std::move(scriptList);
    window->callback = std::move(callback);
    window->needToStopTime = needToTimeStop;
    // Puts the panel at least one above the tutorial's: with depths 10 and 20 it goes to 21, with
    // 30 and 20 it stays at 30.
    if (const Ref<Panel> tutorial = SceneObjects().TutorialManager->Owner().Get<Panel>())
        window->PanelAboveTutorialPanel->Depth =
            std::max<int>(window->PanelAboveTutorialPanel->Depth, tutorial->Depth + 1);
    // Comes after the fields are set, as Show reads the first script and needToStopTime.
    window->Show();
    return window;
}

void UiWinStoryPlayer::Show() {
    if (needToStopTime && !stoppedTime) {
        stoppedTime = SceneObjects().TimeScaler;
        stoppedTime->InsertExclusiveAtFirst(0, TimeScaleController::Endless);
    }
    UiWindow::Show();
    MainTopPanel::Instance->LockButtons = true;
    scriptIndex = 0;
    SetPortraitAndScript(*scripts.front());
}

void UiWinStoryPlayer::SetPortraitAndScript(const StoryScriptSpec& script) {
    Stage->SetParent(script.StandsAtTop ? TopPlace : BottomPlace, Attach::ZeroPosition);
    ShowPortrait(*LeftPortrait, script.LeftPortraitName, script.IsSpeakerOnLeftSide);
    ShowPortrait(*RightPortrait, script.RightPortraitName, !script.IsSpeakerOnLeftSide);
    NameLabel->Text = Spoken(*Specs().HeroNameLangSpec, script.HeroNameLangId);
    ScriptLabel->Text = Spoken(*Specs().StoryScriptLang, script.ScriptLangId);
    canSkip = false;
    TutorialArrow->Hide();
    Start(OfferNextLine());
}

// A tap that was meant for the fight, or for the line before, takes no line away unread.
Routine UiWinStoryPlayer::OfferNextLine() {
    constexpr float surprise = 0.8f, glance = 0.3f;
    // Counted in real time, since Show may have stopped the game's time.
    co_await RealSeconds(scriptIndex == 0 ? surprise : glance);
    canSkip = true;
    TutorialArrow->Show();
}

void UiWinStoryPlayer::Skip() {
    UiSoundManager::PlayClick();
    if (alreadyHidden || !canSkip)
        return;
    // With two lines, the first accepted tap shows index 1; the second brings the index to 2 and
    // hides the window.
    if (++scriptIndex < scripts.size())
        SetPortraitAndScript(*scripts[scriptIndex]);
    else
        Hide();
}

void UiWinStoryPlayer::Hide() {
    if (std::exchange(alreadyHidden, true))
        return;
    PanelContents->SetActive(false);
    // Unlocked before the callbacks, since one of them may open the next story, which locks the
    // buttons again.
    MainTopPanel::Instance->LockButtons = false;
    Leave();
    if (callback)
        callback();
    if (outerCallback)
        outerCallback();
    LetTimeGoOn();
}

// A window below may take this one along as it closes.
void UiWinStoryPlayer::OnDestroy() {
    // After Hide the lock may already belong to the next story, so it is left alone.
    if (!alreadyHidden && MainTopPanel::Instance)
        MainTopPanel::Instance->LockButtons = false;
    LetTimeGoOn();
}

// Both Hide and OnDestroy come here; the exchange sees to it that the stop is taken back once.
void UiWinStoryPlayer::LetTimeGoOn() {
    if (const Ref<TimeScaleController> time = std::exchange(stoppedTime, nullptr))
        time->RemoveFirst();
}

} // namespace inn
