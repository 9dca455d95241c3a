/*
 * Plays the game by pressing and releasing a finger on the headless input. Go queues itself again
 * on every turn and acts about once a second: it tries the current step of the way, else the first
 * general button within reach. While the first step is still open and no button can be touched, it
 * swipes on to look for it. The time of the next act and the place in the way travel as arguments,
 * so no state is kept outside.
 */
#include "client/PlaysByItself.h"

#include "engine/core/Engine.h"
#include "engine/core/Time.h"
#include "engine/platform/Headless.h"
#include "engine/world/Reach.h"
#include "foundation/Names.h"

#include <algorithm>
#include <string_view>
#include <vector>

namespace inn {

namespace {

// Means an object called Name under one called Below. Where several fit, a Skipped of 2 passes
// over two and takes the third.
struct Step {
    std::string_view Below, Name;
    int Skipped = 0; // of those that a finger reaches
};

// From the world map into a fight. The first try to enter ends the way for a player who has a party.
constexpr Step way[] = {
    {"RockCave", "Flag"},
    {"WindowStack", "EnterButton"},
    {"EnterButtonForTutorial", "EnterButton"},
    {"WindowStack", "PartySettingButton"},
    {"HeroController", "StandardIcon(Clone)", 0},
    {"HeroController", "StandardIcon(Clone)", 1},
    {"HeroController", "StandardIcon(Clone)", 2},
    {"WindowStack", "RightButton"},
    {"EnterButtonForTutorial", "EnterButton"},
};

// Where the next step is out of reach: the first that is not.
constexpr std::string_view others[] = {"OKButton", "ConfirmButton", "GuestButton", "TouchTheScreenTexture",
                                       "SkipButton"};

// The cast to a reference throws std::bad_cast on any other input, so all of this works on a
// headless platform only.
FingerTrail& Fingers() { return dynamic_cast<HeadlessInput&>(*Engine::Current().Platform().Input).Fingers; }

std::vector<Ref<Object>> FindAll(std::string_view name) {
    std::vector<Ref<Object>> found;
    for (const Object* const root : Engine::Current().Roots())
        for (const Ref<Object>& object : root->FindAll(name, Match::Exact, Search::ActiveOnly))
            found.push_back(object);
    return found;
}

bool Touch(const std::vector<Ref<Object>>& candidates, int skipped = 0) {
    // The count goes down only for objects within reach. With skipped 1 and the candidates
    // covered, free, free, the first is ignored, the second uses up the count and the third is
    // touched.
    for (const Ref<Object>& object : candidates)
        if (const Reach reach = ReachOf(*object); reach.IsFree && skipped-- == 0) {
            Fingers().Press(0, reach.Pixel);
            Fingers().Release(0, reach.Pixel);
            return true;
        }
    return false;
}

bool Take(const Step& step) {
    // Every parent starts again with the full count; matches are not added up across parents.
    return std::ranges::any_of(FindAll(step.Below), [&](const Ref<Object>& parent) {
        return Touch(parent->FindAll(step.Name, Match::Exact, Search::ActiveOnly), step.Skipped);
    });
}

// Towards the next view on the right.
void Swipe() {
    for (const Ref<Object>& area : FindAll("DragArea"))
        if (const Reach reach = ReachOf(*area); reach.IsFree) {
            // The finger travels left to column 1 at the same height, which pulls in the view on
            // the right.
            const Vec2 edge{1, reach.Pixel.y};
            Fingers().Press(0, reach.Pixel);
            // Move and release wait for one turn of the queue each, so that the input shows a drag
            // and not a tap.
            Engine::Current().Queue([edge] {
                Fingers().Move(0, edge);
                Engine::Current().Queue([edge] { Fingers().Release(0, edge); });
            });
        }
}

void Go(double next, std::size_t step) {
    const double now = Time().RealNow();
    if (now >= next) {
        next = now + 1;
        // The bound is tested first, since after the last step the index lies past the end. From
        // then on only the general buttons are touched.
        if (step < std::size(way) && Take(way[step]))
            ++step;
        else if (std::ranges::none_of(others, [](std::string_view name) { return Touch(FindAll(name)); }) &&
                 step == 0)
            Swipe();
    }
    Engine::Current().Queue([next, step] { Go(next, step); });
}

} // namespace

void PlayByItself() { Go(0, 0); }

} // namespace inn
