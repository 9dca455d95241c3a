// A player who starts from nothing, and does by touch whatever the game shows them to do.
//
//     TEST_F(Journey, GoesOn) {
//         EnterInn();
//         FollowTutorials();
//         AcceptMainQuest();
//     }
//
// With INN_SHOTS there is a picture of each thing that the player answers, numbered in order.
#pragma once

#include "tests/game/support/ListTouches.h"

namespace inn {

class TutorialManager;

class JourneyFixture : public ListTouches {
protected:
    JourneyFixture() : ListTouches("new") {}

    static constexpr std::string_view playerName = "Ella";
    static TutorialManager& Tutorials();

    // Answers one line of a story, a pointer, a swiping hand or the question for a name; false without any.
    bool FollowGuide();
    // Throws, with the step, where the game shows no way on.
    void FollowGuidesUntil(const std::function<bool()>& holds);
    void FollowTutorials(); // until none plays and no story is told

    // From the inn with no window open, through the menu and the pub. What the quest opens and says is
    // confirmed and read, and the tutorial that it starts has begun.
    void AcceptMainQuest();

private:
    void TakePicture();

    int pictures = 0;
};

} // namespace inn
