#include "quests/tutorial/TutorialManager.h"

#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "shell/topbar/MainTopPanel.h"
#include "tests/game/support/GameFixture.h"

namespace inn {
namespace {

class TutorialSteps : public GameFixture {};

TEST_F(TutorialSteps, RunBehindAShieldThatAlwaysComesDown) {
    EnterInn();
    TutorialManager& manager = *SceneObjects().TutorialManager;
    const List<Text>& cleared = Player().AccountData.ClearedTutorialNames;
    const auto isShielded = [this] { return !IsInReach("MenuCategory_Inn/Button"); };
    std::string heard;
    manager.TutorialMap["First"] = [&] {
        return TutorialData{{[&] {
                                 heard += "a";
                                 manager.CurrentSequenceActionCompleted();
                             },
                             [&] { heard += "b"; },
                             [] { TutorialManager::ActivateTutorialObjectAndStart("Tutorial2"); }}};
    };
    manager.TutorialMap["Tutorial2"] = [&] { return TutorialData{{[&] { heard += "c"; }}}; };

    TutorialManager::ActivateTutorialObjectAndStart("First", [&] { heard += "end"; });
    Frame();
    EXPECT_EQ(heard, "ab");
    EXPECT_TRUE(isShielded());
    manager.CurrentSequenceActionCompleted();
    EXPECT_EQ(heard, "abc");
    EXPECT_EQ(MainTopPanel::Instance->AccountNameLabel->Text, "????");
    EXPECT_FALSE(cleared.Contains("First")); // it was replaced
    const int before = cleared.Count();
    manager.CurrentSequenceActionCompleted();
    EXPECT_EQ(heard, "abcend");
    EXPECT_EQ(cleared.Count(), before); // the veteran had cleared it already
    EXPECT_FALSE(TutorialManager::IsPlaying() || isShielded());

    TutorialManager::ActivateTutorialObjectAndStartAfterSeconds("First", 0.1f);
    Frame();
    EXPECT_TRUE(isShielded() && !TutorialManager::IsPlaying());
    Advance(0.2);
    TutorialManager::ActivateTutorialObjectAndStart("");
    EXPECT_TRUE(TutorialManager::IsPlaying());
    TutorialManager::ActivateTutorialObjectAndStart("HeroReturn");
    EXPECT_TRUE(cleared.Contains("First"));
    EXPECT_EQ(heard, "abcendab");

    TutorialManager::ActivateTutorialObjectAndStartAfterSeconds("HeroReturn", 0.1f);
    Advance(0.2);
    EXPECT_FALSE(isShielded());
}

} // namespace
} // namespace inn
