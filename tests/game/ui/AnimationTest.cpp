#include "tests/engine/ui/InterfaceFixture.h"

#include "ui/animation/AdvanceAnimator.h"
#include "ui/animation/ReadyMarkTweener.h"
#include "ui/animation/Rotators.h"
#include "ui/animation/YawFlipTweenHelper.h"
#include "ui/layout/SubPanelContainer.h"
#include "ui/layout/UIWidgetDepthController.h"

namespace inn {

class Animations : public InterfaceFixture {
protected:
    template <class T> T& Make() { return *Put<Widget, T>("card", root, {0, 0}).template Get<T>(); }
};

TEST_F(Animations, ACardTurnsOverAndShowsItsOtherFaceFromTheEdge) {
    auto& card = Make<YawFlipTweenHelper>();
    std::string told;
    const auto note = [&](const char* what) {
        return [&told, what](Object& object) {
            told += what + std::to_string(static_cast<int>(object.LocalScale().x));
        };
    };
    card.FlipUpdateFrom(0.2f, 0.1f, note("first"), note("first"));
    Advance(0.2);
    EXPECT_LT(card.Owner().LocalScale().x, 1);
    card.FlipUpdateFrom(0.2f, 0.1f, note("hidden"), note("done")); // instead
    EXPECT_EQ(card.Owner().LocalScale(), Vec3(1));
    Advance(0.6);
    EXPECT_EQ(told, "hidden0done1");

    card.FlipUpdateFrom(0.2f, 0, nullptr, nullptr);
    Advance(0.1);
    bool isShaken = false;
    card.Shake([&] { isShaken = true; });
    EXPECT_EQ(card.Owner().LocalScale(), Vec3(1));
    Advance(0.25);
    EXPECT_GT(std::abs(std::remainder(card.Owner().LocalEulerAngles().z, 360.0f)), 5);
    Advance(0.6);
    EXPECT_TRUE(isShaken);
    EXPECT_NEAR(std::remainder(card.Owner().LocalEulerAngles().z, 360.0f), 0, 1e-3);
}

TEST_F(Animations, AReadyMarkBobsWhileTheGameStands) {
    auto& mark = Make<ReadyMarkTweener>();
    mark.ReadyText = Put("text", mark.Owner(), {0, 50});
    Time().SetScale(0);
    mark.Show();
    Advance(0.1);
    EXPECT_GT(mark.ReadyText->LocalPosition().y, 51);
    mark.Show(); // from where it rests, not from where it is
    Advance(0.75 + 0.17);
    EXPECT_NEAR(mark.ReadyText->LocalPosition().y, 58, 1);
    mark.Hide();
    EXPECT_FALSE(mark.Owner().IsActive());
}

TEST_F(Animations, GlidesBeginFromTheValueOfTheMoment) {
    Object& card = Put("card", root, {10, 0});
    const Ref<Widget> widget = card.Get<Widget>();
    bool isDone = false;
    AdvanceAnimator::To(widget, &Widget::Alpha, 0, 1, Easing::Linear, [&] { isDone = true; });
    AdvanceAnimator::MoveFrom(card, {100, 0, 0}, 1);
    EXPECT_EQ(card.LocalPosition().x, 110);
    widget->Alpha = 0.3f; // too late
    Advance(0.5);
    EXPECT_NEAR(widget->Alpha, 0.5, 0.05);
    EXPECT_NEAR(card.LocalPosition().x, 60, 5);
    Advance(0.6);
    EXPECT_TRUE(isDone);
    EXPECT_EQ(widget->Alpha, 0);
    EXPECT_EQ(card.LocalPosition().x, 10);
}

TEST_F(Animations, ATurningSpriteKeepsItsTime) {
    auto& wheel = Make<UiSpriteAutoRotator>();
    wheel.TargetSprite = wheel.Owner().Add<Sprite>();
    wheel.SecondsInRotation = 2;
    Advance(1);
    EXPECT_NEAR(wheel.Owner().LocalEulerAngles().z, 180, 0.5);
}

TEST_F(Animations, DepthsAndPanelsStack) {
    Object& outer = Put("outer", root, {0, 0});
    outer.Get<Widget>()->Depth = 3;
    Put("inner", outer, {0, 0}).Get<Widget>()->Depth = 5;
    auto& depths = outer.Add<UIWidgetDepthController>();
    Frame();
    depths.SetBaseDepth(10);
    depths.SetBaseDepth(20);
    EXPECT_EQ(outer.Get<Widget>()->Depth, 23);
    EXPECT_EQ(Find<Widget>("inner").Depth, 25);

    auto& panels = Make<SubPanelContainer>();
    panels.ContentsBase = panels.Owner();
    panels.InitialOffset = 10;
    panels.ClearSubPanels();
    std::vector<float> places;
    for (const int height : {100, 60}) {
        auto& panel = Make<SubPanelBase>();
        panel.Height = height;
        panels.AppendSubPanel(panel);
        places.push_back(panel.Owner().LocalPosition().y);
    }
    EXPECT_EQ(places, (std::vector<float>{-10, -110}));
    EXPECT_EQ(panels.CurrentSubPanelHeight, 170);
    panels.ClearSubPanels();
    Frame();
    EXPECT_TRUE(panels.Owner().Children().empty());
}

} // namespace inn
