#include "tests/game/ui/DialogFixture.h"
#include "ui/dialogs/UiWinErrorNotification.h"
#include "ui/dialogs/UiWinSimpleConfirm.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/dialogs/UiWinSimpleSelection.h"
#include "ui/dialogs/WinAmountOfGoodsGained.h"
#include "ui/dialogs/WinHighGradeIncludedNotification.h"
#include "ui/dialogs/WinPopUp2C1.h"

#include <gmock/gmock.h>

namespace inn {

using testing::ElementsAre;

class Dialogs : public DialogFixture {
protected:
    void Ask(bool hearsNo = true) {
        UiWinSimpleConfirm::CreateB1("?", Note("yes"), hearsNo ? Note("no") : nullptr);
    }
    void Choose() { UiWinSimpleSelection::CreateB2("", "?", "a", Note("a"), "b", Note("b"), Note("none")); }
    void Warn() { WinHighGradeIncludedNotification::Create("!", "?", Note("yes"), Note("no")); }
    void Tell() { UiWinSimpleNotification::CreateA1("!", Note("read")); }
    void Give() { WinAmountOfGoodsGained::Create("!", CostType::Gem, 1200, Note("taken")); }
};

TEST_F(Dialogs, AreAnsweredByTheirButtonsAndTheBackKey) {
    struct Case {
        std::function<void()> Open;
        const char* Button; // none: the back key
        const char* Heard;
    };
    for (const auto& [open, button, answer] : {
             Case{[&] { Tell(); }, "OKButton", "read "},
             Case{[&] { Tell(); }, nullptr, "read "},
             Case{[&] { Ask(); }, "OKButton", "yes "},
             Case{[&] { Ask(); }, "CancelButton", "no "},
             Case{[&] { Ask(); }, nullptr, "no "},
             Case{[&] { Ask(false); }, nullptr, ""},
             Case{[&] { Choose(); }, "LeftButton", "a "},
             Case{[&] { Choose(); }, "RightButton", "b "},
             Case{[&] { Choose(); }, "CloseButton", "none "},
             Case{[&] { Choose(); }, nullptr, ""},
             Case{[&] { Warn(); }, "ConfirmButton", "yes "},
             Case{[&] { Warn(); }, "CancelButton", "no "},
             Case{[&] { Warn(); }, nullptr, ""},
             Case{[&] { Give(); }, "OKButton", "taken "},
             Case{[&] { Give(); }, nullptr, "taken "},
         }) {
        open();
        Frame();
        button ? Tap(button) : PressBack();
        EXPECT_EQ(TakeHeard(), answer) << (button ? button : "back key");
        EXPECT_EQ(Stack().Count(), 0);
        Frame();
    }
}

TEST_F(Dialogs, CountTheFirstAnswerEvenWhileTheyOpen) {
    const auto question = UiWinSimpleConfirm::CreateB1("?", Note("yes"), Note("no"));
    question->OnClicked_OK();
    question->OnClicked_Cancel();
    question->OnClicked_OK();
    EXPECT_EQ(TakeHeard(), "yes ");
    EXPECT_EQ(Stack().Count(), 0);
    Tell();
    PressBack();
    EXPECT_EQ(TakeHeard(), "read ");
    EXPECT_EQ(Stack().Count(), 0);
}

TEST_F(Dialogs, SayWhatTheyWereGiven) {
    Tell();
    EXPECT_EQ(Shown("TitleLabel"), "Notice");
    EXPECT_EQ(Shown("ConfirmButtonLabel"), "OK");
    UiWinSimpleNotification::CreateA1("Fire", "The kitchen is on fire.");
    EXPECT_EQ(Shown("TitleLabel"), "Fire");
    Choose();
    EXPECT_EQ(Shown("TitleLabel"), "OK");
    Give();
    EXPECT_EQ(Shown("CountLabel"), "1,200");
}

TEST_F(Dialogs, OfPatienceCloseWhenAllIsDoneAndLeaveWhatComesNext) {
    bool isReady = false;
    WinPopUp2C1::CreateC1WithoutTimer("", "Wait.", "Done.", [&] { return isReady; }, [&] { Tell(); }, 0.5f);
    isReady = true;
    Advance(0.5);
    EXPECT_EQ(Shown("MessageLabel"), "Wait."); // at least so long
    isReady = false;
    Advance(0.5);
    PressBack();
    EXPECT_EQ(Shown("MessageLabel"), "Wait.");
    isReady = true;
    Advance(0.1);
    EXPECT_EQ(Shown("MessageLabel"), "Done.");
    Advance(0.2);
    EXPECT_EQ(Stack().Count(), 1);
    PressBack();
    EXPECT_EQ(TakeHeard(), "read ");
}

TEST_F(Dialogs, AnErrorEndsTheGameWithoutAWindow) {
    UiWinErrorNotification::Create("Error 7", "The cellar is gone.");
    EXPECT_TRUE(engine.IsQuitting());
    EXPECT_EQ(Stack().Count(), 0);
    EXPECT_THAT(TakeReports(), ElementsAre("Error 7: The cellar is gone."));
}

using BackKey = Dialogs;

TEST_F(BackKey, AsksBeforeItEndsTheGame) {
    Stack().PushLoadingIndicator();
    PressBack();
    EXPECT_EQ(Stack().Count(), 0);
    Stack().PopLoadingIndicator();
    Frame();
    PressBack();
    Frame();
    PressBack(); // no
    EXPECT_EQ(Stack().Count(), 0);
    PressBack();
    Frame();
    EXPECT_FALSE(engine.IsQuitting());
    Tap("OKButton");
    EXPECT_TRUE(engine.IsQuitting());
}

TEST_F(BackKey, IsForTheWindowOnTop) {
    Ask();
    Choose();
    Tell();
    Frame();
    for (const char* const answer : {"read ", "", "no "}) {
        PressBack();
        EXPECT_EQ(TakeHeard(), answer);
    }
    EXPECT_EQ(Stack().Count(), 0);
}

TEST_F(BackKey, ReachesNoWindowBehindAnAdvert) {
    const Ref<Object> advert = MainUiConnector::Instance->Owner().Find("AdsClickShield");
    Ask();
    Frame();
    for (const bool isCovered : {true, false}) {
        advert->SetActive(isCovered);
        PressBack();
        EXPECT_EQ(TakeHeard(), isCovered ? "" : "no ");
    }
}

TEST_F(BackKey, ReachesNoWindowOverAStoryWhileItLoads) {
    Tell();
    const Ref<UiWindow> story = Stack().Peek();
    story->PanelsInDepth.push_back(Object::Make("Speakers", story->Owner()).Add<Panel>());
    story->PanelsInDepth.back()->Depth = 901;
    Ask();
    Frame();
    Stack().PushLoadingIndicator();
    PressBack();
    EXPECT_EQ(TakeHeard(), "");
}

} // namespace inn
