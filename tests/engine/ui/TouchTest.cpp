#include "engine/core/Bindable.h"
#include "engine/ui/Button.h"
#include "engine/ui/Panel.h"
#include "engine/world/Camera.h"
#include "engine/world/Collider.h"
#include "tests/engine/ui/InterfaceFixture.h"

#include <gmock/gmock.h>

#include <string>

namespace engine {

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

std::vector<std::string> felt;

class Skin : public Component {
public:
    void OnPress(bool down) override { Note(down ? "down" : "up"); }
    void OnDrag(Vec2 pixels) override { Note("drag " + std::to_string(static_cast<int>(pixels.x))); }
    void OnClick() override { Note("click"); }

private:
    void Note(const std::string& what) { felt.push_back(Owner().Name() + " " + what); }
};
BINDABLE(Skin, Component);

} // namespace

class Touching : public InterfaceFixture {
protected:
    Touching() { felt.clear(); }

    Object& Box(std::string_view name, Vec2 place, Vec2 size = {100, 100}) {
        return Put<Widget, TouchBox, Skin>(name, root, place, size);
    }

    // In the middle, so many seconds after the last frame. The fixture's own fingers would wait.
    void PressAgain(double seconds = 0.02) {
        const Screen& screen = *engine.Platform().Screen;
        auto& hand = dynamic_cast<HeadlessInput&>(*engine.Platform().Input);
        hand.Fingers.Press(0, Vec2(screen.Width(), screen.Height()) * 0.5f);
        engine.Frame(seconds);
    }
};

TEST_F(Touching, ASmallMovementIsStillAClickAndALargerOneIsNot) {
    Box("a", {0, 0});
    Press({0, 0});
    Drag({7, 0});
    Drag({-4, 0});
    Release();
    EXPECT_THAT(felt, ElementsAre("a down", "a drag 7", "a drag -4", "a up", "a click"));

    felt.clear();
    Press({0, 0});
    Drag({11, 0});
    Drag({-11, 0});
    Release();
    EXPECT_THAT(felt, ElementsAre("a down", "a drag 11", "a drag -11", "a up"));
}

TEST_F(Touching, ADragBelongsToWhatWasPressedWhereverItGoes) {
    Box("a", {-200, 0});
    Box("b", {200, 0});
    Press({-200, 0});
    Drag({400, 0});
    Release();
    EXPECT_THAT(felt, ElementsAre("a down", "a drag 400", "a up"));
}

TEST_F(Touching, ADoubleClickAnswersNothingThatItHasOpened) {
    Box("low", {0, 0});
    Tap({0, 0});
    felt.clear();
    PressAgain();
    Release();
    EXPECT_THAT(felt, ElementsAre("low down", "low up", "low click"));

    Box("question", {0, 0});
    felt.clear();
    PressAgain(0.5); // since the first click's frame, which had to load it
    Release();
    EXPECT_THAT(felt, IsEmpty());
    PressAgain();
    Release();
    EXPECT_THAT(felt, ElementsAre("question down", "question up", "question click"));

    Box("next", {0, 0});
    felt.clear();
    for (int clicks = 0; clicks < 10; ++clicks) { // for 0.37 seconds, without a pause
        PressAgain();
        Release();
    }
    EXPECT_THAT(felt, ElementsAre("next down", "next up", "next click"));
}

TEST_F(Touching, ADragMayBeginAtOnceAfterAClick) {
    Box("question", {0, 0});
    Tap({0, 0});
    Box("list", {0, 0});
    felt.clear();
    PressAgain();
    Drag({7, 0});
    EXPECT_THAT(felt, IsEmpty());
    Drag({7, 0});
    Drag({-9, 0});
    Release();
    EXPECT_THAT(felt, ElementsAre("list down", "list drag 14", "list drag -9", "list up"));
}

TEST_F(Touching, TwoThumbsClickInTurnUntilSomethingOpens) {
    Object& drum = Put<Widget, TouchBox, Button>("drum", root, {0, 0}, {400, 100});
    int clicks = 0;
    drum.Get<Button>()->Clicked += [&] {
        if (++clicks == 4)
            Box("question", {0, 0}, {400, 100});
    };
    Press({-100, 0}, 0);
    for (const int next : {1, 0, 1, 0, 1}) {
        Press({next * 200 - 100, 0}, next);
        Release(1 - next);
    }
    EXPECT_EQ(clicks, 4);
}

TEST_F(Touching, AThumbStillClicksWhereAnothersShieldHasGone) {
    Object& plus = Put<Widget, TouchBox, Button, Skin>("plus", root, {-200, 0});
    Box("minus", {200, 0});
    Object& shield = Box("shield", {0, 0}, {720, 1280});
    shield.SetActive(false);
    plus.Get<Button>()->Clicked += [&] { shield.SetActive(true); };
    Press({-200, 0}, 0);
    Press({200, 0}, 1);
    Release(0);
    shield.SetActive(false);
    Release(1);
    EXPECT_THAT(felt,
                ElementsAre("plus down", "minus down", "plus up", "plus click", "minus up", "minus click"));
}

TEST_F(Touching, AThumbStillClicksWhereItRollsOntoANeighbour) {
    Box("a", {0, 0});
    Box("b", {100, 0});
    Box("c", {-300, 0});
    Press({47, 0}, 0);
    Press({-300, 0}, 1);
    Release(1);
    Drag({6, 0}, 0);
    Release(0);
    EXPECT_EQ(felt.back(), "a click");
}

TEST_F(Touching, EveryFingerHasItsOwnBox) {
    Box("a", {-200, 0});
    Box("b", {200, 0});
    Press({-200, 0}, 1);
    Press({200, 0}, 2);
    Release(1);
    Release(2);
    EXPECT_THAT(felt, ElementsAre("a down", "b down", "a up", "a click", "b up", "b click"));
}

TEST_F(Touching, TheTopmostBoxCatches) {
    Object& low = Box("low", {0, 0});
    Object& high = Box("high", {0, 0}); // later in the tree
    Tap({0, 0});
    EXPECT_EQ(felt.front(), "high down");

    low.Get<Widget>()->Depth = 1;
    felt.clear();
    Tap({0, 0});
    EXPECT_EQ(felt.front(), "low down");

    // A shield in a higher panel lies over everything, seen or not.
    Object& window = Object::Make("window", root);
    window.Add<Panel>().Depth = 5;
    Object& shield = Put<Widget, TouchBox>("shield", window, {0, 0}, {720, 1280});
    shield.Get<Widget>()->Alpha = 0;
    felt.clear();
    Tap({0, 0});
    EXPECT_THAT(felt, IsEmpty());

    window.SetActive(false);
    low.SetActive(false);
    Tap({0, 0});
    EXPECT_EQ(felt.front(), "high down");
    high.Get<TouchBox>()->SetEnabled(false);
    felt.clear();
    Tap({0, 0});
    EXPECT_THAT(felt, IsEmpty());
}

TEST_F(Touching, TheWorldIsTouchedWhereTheInterfaceLeavesItFree) {
    Object::Make("eye").Add<Camera>().IsOrthographic = true;
    Object& gate = Object::Make("gate");
    gate.SetPosition({0, 0, 10});
    gate.Add<BoxCollider>().Size = {4, 4, 1};
    gate.Add<Skin>();
    Tap({0, 0});
    EXPECT_THAT(felt, ElementsAre("gate down", "gate up", "gate click"));

    Box("a", {0, 0});
    felt.clear();
    Tap({0, 0});
    EXPECT_THAT(felt, ElementsAre("a down", "a up", "a click"));
}

TEST_F(Touching, AClickMayDestroyTheListThatRaisedIt) {
    Object& list = Object::Make("list", root);
    int clicks = 0;
    for (int i = 0; i < 3; ++i) {
        Object& row = Put<Widget, TouchBox, Button, Skin>("row", list, {0, i * 200.0f});
        row.Get<Button>()->Clicked += [&] {
            ++clicks;
            list.DestroyNow();
        };
    }
    Tap({0, 0});
    Frame();
    Tap({0, 0});
    EXPECT_EQ(clicks, 1);
}

class Buttons : public InterfaceFixture {
protected:
    Button& Put(Vec2 place) {
        return *InterfaceFixture::Put<Widget, TouchBox, Button>("button", root, place).Get<Button>();
    }
    Event<>::Handler Note(std::string what) {
        return [this, what] { heard.push_back(what); };
    }

    std::vector<std::string> heard;
};

TEST_F(Buttons, ALongPressTakesTheClicksPlace) {
    Button& button = Put({0, 0});
    button.Clicked += Note("click");
    Press({0, 0});
    Advance(0.4);
    Release();
    EXPECT_THAT(heard, ElementsAre("click")); // nobody waits for a long press

    heard.clear();
    button.LongPressed += Note("long");
    engine.Time().SetScale(0);
    Press({0, 0});
    Advance(0.25);
    EXPECT_THAT(heard, IsEmpty());
    Advance(0.1);
    Release();
    EXPECT_THAT(heard, ElementsAre("long"));
}

TEST_F(Buttons, RepeatFasterAndFasterUntilTheFingerSlides) {
    Button& button = Put({0, 0});
    button.Repeated += Note("again");
    Press({0, 0});
    Advance(0.2);
    EXPECT_EQ(heard.size(), 0u);
    Advance(0.28);
    EXPECT_EQ(heard.size(), 2u);
    Advance(2);
    const auto fast = heard.size();
    EXPECT_GT(fast, 60u);
    Drag({20, 0});
    Advance(1);
    EXPECT_EQ(heard.size(), fast);
}

TEST_F(Buttons, KeysReachThoseThatAFingerCouldReach) {
    Put({-200, 0}).Clicked += Note("left");
    Put({200, 0}).Clicked += Note("right");
    Put({200, -300}).Clicked += Note("covered");
    Button& off = Put({0, 0});
    off.Clicked += Note("off");
    off.SetEnabled(false);
    Object& cover = InterfaceFixture::Put<Widget, TouchBox>("cover", root, {200, -300}, {200, 200});

    Type({Key::Next, Key::Confirm, Key::Right, Key::Confirm, Key::Down, Key::Confirm});
    EXPECT_THAT(heard, ElementsAre("left", "right", "right"));

    cover.SetActive(false);
    Type({Key::Down, Key::Confirm});
    EXPECT_EQ(heard.back(), "covered");
}

} // namespace engine
