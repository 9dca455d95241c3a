/*
 * Plays the whole game against a local server, from the title screen to the inn, by tapping
 * objects found by name. The tests follow the way in, the ways back to the title and the cases
 * where the game gives up. The word in state tells how far the game has come; where an earlier
 * value could pass for the new one, it is cleared before the next Reach.
 */
#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "app/login/windows/UiWinDataTransferLogin.h"
#include "app/platform/PlatformServices.h"
#include "app/sound/SoundControl.h"
#include "data/SpecManagers.h"
#include "engine/core/Log.h"
#include "engine/core/Routines.h"
#include "engine/platform/DataFolder.h"
#include "engine/program/Progress.h"
#include "engine/ui/Label.h"
#include "engine/ui/TextInput.h"
#include "engine/ui/Touch.h"
#include "shell/settings/UiWinLanguageSettingPopup.h"
#include "tests/game/support/GameFixture.h"
#include "world/views/MainViewTargetGroupController.h"

#include <gmock/gmock.h>

namespace inn {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

class JourneyTest : public GameFixture {
protected:
    // The music, once one has faded into the other.
    std::string Heard() {
        // Long enough for a change of music to finish, so the old track has fallen silent.
        Advance(1.5);
        // The names of all audible loops are joined, so two tracks playing at once fail the
        // comparison instead of hiding one another. Sounds that do not loop are left out.
        std::string heard;
        for (const Ref<SoundSource>& track :
             SceneObjects().SoundControl->Owner().GetAllInChildren<SoundSource>())
            if (track->Loops && track->IsPlaying() && !track->IsMuted && track->Volume > 0)
                heard += track->Owner().Name();
        return heard;
    }
};

TEST_F(JourneyTest, BringsANewPlayerToTheInnAndKnowsHimAfterARestart) {
    ReachTitle();
    // Counted at the first title and compared at the second: a routine or timer left over from the
    // first game would raise the number.
    const std::size_t routines = engine.Routines().Count();
    const std::size_t timers = Clock().TimersLeft();
    SignInAsGuest();
    Reach("inn");
    EXPECT_EQ(Find<Label>("LoadingProgressValueLabel").Text, "100.0%");
    EXPECT_EQ(Find<Label>("AccountNameLabel").Text, "Innkeeper");
    const std::int64_t player = Player().AccountData.UserID;

    // Nothing of the first game may be left when the second begins.
    const std::weak_ptr<void> tables = Specs().HeroSpec;
    GameInstance::RestartMainScene();
    Frame();
    EXPECT_TRUE(tables.expired());
    EXPECT_FALSE(GameInstance::Instance);
    // Between two games there is no player, and asking for one throws instead of giving the old
    // one.
    EXPECT_THROW(Player(), std::logic_error);
    // A listener left here would belong to an object of the game that has just ended.
    EXPECT_TRUE(Touches().ButtonClicked.IsEmpty());
    Reach("title");
    EXPECT_EQ(engine.Routines().Count(), routines);
    EXPECT_EQ(Clock().TimersLeft(), timers);
    // No guest sign-in this time: the touch alone leads to the inn, with the same account as
    // before.
    Tap("TouchTheScreenTexture");
    Reach("inn");
    EXPECT_EQ(Player().AccountData.UserID, player);
}

TEST_F(JourneyTest, EachViewHasItsMusic) {
    ReachTitle();
    EXPECT_EQ(Heard(), "bgm_title");
    SignInAsGuest();
    Reach("inn");
    // The inn stands at both ends of the list, so its music is also checked on the way back from
    // another view.
    for (const auto& [view, music] : {std::pair{ScreenType::Inn, "bgm_tavern"},
                                      {ScreenType::ScenarioDungeon, "bgm_cellars"},
                                      {ScreenType::Exploration, "bgm_journey"},
                                      {ScreenType::Inn, "bgm_tavern"}}) {
        MainViewTargetGroupController::Instance->ChangeViewTo(view);
        EXPECT_EQ(Heard(), music);
    }
}

TEST_F(JourneyTest, TheTitleComesAlsoToAnImpatientFinger) {
    engine.LoadScene("MainScene");
    // At most 300 rounds of 0.2 seconds, a minute of game time, so a title that never comes fails
    // the test instead of hanging it.
    for (int touches = 0; state != "title" && touches < 300; ++touches) {
        Advance(0.2);
        // The state is looked at again because the title may have come during Advance, and it
        // should not receive this tap.
        if (state != "title" && IsInReach("Backdrop"))
            Tap("Backdrop");
    }
    EXPECT_EQ(state, "title");
}

TEST_F(JourneyTest, TheTitleOffersLanguagesAndAnInnFromAnotherDevice) {
    ReachTitle();
    TapAndSettle("ChangeLanguaugeButtonObject");
    Top<UiWinLanguageSettingPopup>().Hide();
    Frame();
    TapAndSettle("TouchTheScreenTexture");
    TapAndSettle("DataTransferLogin");
    // The window's presence is shown by Top not throwing.
    EXPECT_NO_THROW(Top<UiWinDataTransferLogin>());
}

TEST_F(JourneyTest, ARestartForgetsASignInThatNobodyAnswered) {
    // It keeps the callback and never calls it, so the sign-in is still pending when the scene
    // restarts.
    class Busy : public LocalSignIn {
        void Authenticate(std::function<void(bool)> answer) override { kept = std::move(answer); }
        std::function<void(bool)> kept;
    };
    services.SignIn = std::make_unique<Busy>();
    ReachTitle();
    Tap("TouchTheScreenTexture");
    Frame();
    Tap("SocialButton");
    GameInstance::RestartMainScene();
    // It still holds the word from before the restart; cleared, it can come only from the new
    // title.
    state.clear();
    Reach("title");
    SignInAsGuest();
    Reach("inn");
}

TEST_F(JourneyTest, SaysWhyTheServerLetsNobodyIn) {
    const std::pair<ServerFailureType, const char*> cases[] = {
        {ServerFailureType::ServerIsMaintenance, "closed for cleaning"},
        {ServerFailureType::BinaryVersionVerification, "newer version"},
        {ServerFailureType::TimeOut, "isn't answering"},
    };
    for (const auto& [failure, message] : cases) {
        // Set anew for each case, just before the scene is loaded again, so each start meets its
        // own refusal.
        server.Refuse("/maintenancestatus/getstatus2", failure);
        engine.LoadScene("MainScene");
        Advance(1);
        EXPECT_THAT(Find<Label>("MessageLabel").Text, HasSubstr(message));
        EXPECT_THAT(givenUp, HasSubstr(message));
    }
}

TEST_F(JourneyTest, AServerThatHasStartedAgainLeadsBackToTheTitle) {
    EnterInn();
    // The client still believes in its session; it learns of the loss through the tap on the quest
    // menu.
    server.EndSessions();
    TapAndSettle("MenuCategory_Quest/Button");
    EXPECT_THAT(Message(), HasSubstr("Let's knock again."));
    EXPECT_EQ(std::exchange(givenUp, ""), Message());
    state.clear();
    Tap("OKButton");
    Reach("title");
    Tap("TouchTheScreenTexture");
    Reach("inn");
}

TEST_F(JourneyTest, GoesToAnotherServer) {
    ReachTitle();
    // The first server would refuse the login, so reaching the inn proves that the game now talks
    // to the other one.
    server.Refuse("/auth/login", ServerFailureType::SessionExpired);
    const server::Server other;
    // The panel is shown just long enough to enter the address and is hidden again before the
    // title returns.
    Find("Developers").SetActive(true);
    Find<TextInput>("IpInputField").Value = other.Address();
    Tap("ConnectButton");
    Find("Developers").SetActive(false);
    state.clear();
    Reach("title");
    SignInAsGuest();
    Reach("inn");
    engine.Quit(); // the fixture's own server knows nothing of this player
}

TEST_F(JourneyTest, ATableThatCannotBeReadLeadsBackToTheTitle) {
    ReachTitle();
    // Removed after the title is reached, when the download is over, so the gap shows during
    // loading. The restart fetches the table again, and the second attempt gets through.
    engine.Platform().Data->Remove("inn_tables/SkillSpec_Data.asset");
    SignInAsGuest();
    Advance(5);
    EXPECT_THAT(TakeReports(), ElementsAre(HasSubstr("SkillSpec_Data")));
    Tap("OKButton");
    state.clear();
    Reach("title");
    Tap("TouchTheScreenTexture");
    Reach("inn");
}

TEST_F(JourneyTest, AnExceptionIsReportedAndEndsTheGame) {
    ReachTitle();
    // A plain error is reported and the game goes on, but it uses up the one report, so the
    // exception after it does not end the game either.
    Report(Severity::Error, "A lamp fell over.");
    Advance(1);
    EXPECT_FALSE(engine.IsQuitting());
    Report(Severity::Exception, "So did another, but one report is enough.");
    Advance(1);
    EXPECT_FALSE(engine.IsQuitting());

    // A new game may report once more, and this time the exception comes first and ends it.
    GameInstance::RestartMainScene();
    Advance(1);
    Report(Severity::Exception, "The inn burns.");
    Advance(1);
    EXPECT_TRUE(engine.IsQuitting());
    // Three are the lines reported above, and the fourth is the one with the server's name for it.
    EXPECT_EQ(TakeReports().size(), 4u); // with the line that says how the server calls it
}

} // namespace inn
