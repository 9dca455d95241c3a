#include "engine/world/Figure.h"
#include "engine/animation/ClipPlayer.h"
#include "engine/pictures/ImageFile.h"
#include "tests/engine/world/WorldFixture.h"

namespace engine {

namespace {

// A body of one colour, with feet at the picture's lower edge.
std::string Body(std::uint32_t pixel) {
    return EncodePng({40, 60, std::vector<std::uint32_t>(40 * 60, pixel)});
}

constexpr std::uint32_t teamShade = 0xFF8C00EC; // bytes R G B A
constexpr std::uint32_t blue = 0xFFFF0000;

} // namespace

class Figures : public WorldFixture {
protected:
    Figures() : WorldFixture(Play::OwnContent) {
        Content.Write("Art/figures.json", R"({
            "TeamShades": ["#EC008C"], "HairShades": ["#0000FF"],
            "Poses": {"Attack": ["-attack-#"], "Die": ["-die-#"]},
            "Figures": {"fighter": {"File": "units/fighter", "Team": "#20C020", "Height": 4}, "lost": "units/lost",
                        "redhead": {"File": "units/fighter-attack-1", "Hair": "#C02010", "Height": 4},
                        "shooter": {"File": "units/fighter", "Height": 4, "Poses": {"Attack": ["-die-#"]}}}})");
        Content.Write("units/fighter.png", Body(teamShade));
        Content.Write("units/fighter-attack-1.png", Body(blue));
        Content.Write("units/fighter-die-1.png", Body(0xFF0000FF));
        Content.Write("People.clips.json",
                      R"({"Attack_01": {"Length": 1}, "DownLoop_01": {"Length": 9}, "Stand_01": {"Length": 1},
                "SleepLLoop_01": {"Length": 9}, "Hit_01": {"Length": 1, "IsGesture": true}})");
        PutCamera();
    }

    Figure& Put(std::string_view look) {
        Object& object = Object::Make("figure");
        object.SetPosition({0, -2, 0});
        object.SetEulerAngles({0, 90, 0}); // to the right
        object.Add<ClipPlayer>().Clips = Files().Load<ClipSet>("People");
        Figure& figure = object.Add<Figure>();
        figure.Sheet = Files().Load<FigureSheet>(look);
        return figure;
    }
};

TEST_F(Figures, WearTheirTeamsColourAndShowTheirClips) {
    Figure& figure = Put("fighter");
    EXPECT_EQ(HueAt({0.5f, 0.5f}), 'G');
    figure.Owner().Get<ClipPlayer>()->Play("Attack_01");
    EXPECT_EQ(HueAt({0.5f, 0.5f}), 'B');
    figure.Owner().Get<ClipPlayer>()->Play("Stand_01"); // without frames of its own
    EXPECT_EQ(HueAt({0.5f, 0.5f}), 'G');
    figure.Tint = {1, 1, 1, 0};
    EXPECT_EQ(HueAt({0.5f, 0.5f}), ' ');
}

TEST_F(Figures, HaveTheirHairDyed) {
    Put("redhead");
    EXPECT_EQ(HueAt({0.5f, 0.5f}), 'R');
}

TEST_F(Figures, ArePlainWhereTheirArtIsMissing) {
    const Colour nothing = Seen({0.5f, 0.35f});
    for (const std::string_view look : {"lost", "nobody"}) {
        Figure& figure = Put(look);
        EXPECT_NE(Seen({0.5f, 0.35f}), nothing) << look;
        figure.Owner().Destroy();
        Frame();
    }
}

TEST_F(Figures, CarryWhatIsAttachedToThem) {
    Figure& figure = Put("fighter");
    Object& hat = Object::Make("hat", figure.Owner());
    hat.Add<FigurePlace>().At = {0, 1};
    Frame();
    EXPECT_NEAR(hat.Position().y, 2, 0.2);
    EXPECT_NEAR(hat.Position().x, 0, 0.2);
    figure.Owner().Get<ClipPlayer>()->Play("DownLoop_01"); // on its back
    Frame();
    EXPECT_LT(hat.Position().y, -1);
    EXPECT_LT(hat.Position().x, -2.5);
    engine.Platform().Screen->SetWatched(false);
    figure.Owner().SetEulerAngles({0, -90, 0});
    Frame();
    EXPECT_GT(hat.Position().x, 2.5) << "whether or not anything is drawn";

    hat.Get<FigurePlace>()->IsHand = true;
    figure.Owner().Get<ClipPlayer>()->Play("Stand_01");
    Frame();
    EXPECT_LT(hat.Position().y, -1) << "an empty hand is left where it was";
    const Object& mug = Object::Make("mug", hat);
    Frame();
    EXPECT_NEAR(mug.Position().y, 2, 0.2);
}

TEST_F(Figures, StayInBedThroughAGestureButNotThroughAnotherPosture) {
    Figure& figure = Put("fighter");
    ClipPlayer& clips = *figure.Owner().Get<ClipPlayer>();
    const auto headAfter = [&](std::string_view clip) {
        clips.Play(clip);
        Advance(0.5);
        return figure.PointAt({0, 1}).y;
    };
    EXPECT_LT(headAfter("SleepLLoop_01"), 0.5);
    EXPECT_LT(headAfter("Hit_01"), 0.5);
    EXPECT_GT(headAfter("Stand_01"), 1.5);
    EXPECT_GT(headAfter("Hit_01"), 1.5);
}

TEST_F(Figures, ShowTheirDeathOnlyWhenDeadAndMayHavePosesOfTheirOwn) {
    Figure& figure = Put("fighter");
    figure.Owner().Get<ClipPlayer>()->Play("DownLoop_01");
    EXPECT_EQ(HueAt({0.5f, 0.35f}), 'G');
    figure.IsDead = true;
    EXPECT_EQ(HueAt({0.5f, 0.35f}), 'R');
    figure.Owner().Destroy();

    Put("shooter").Owner().Get<ClipPlayer>()->Play("Attack_01");
    EXPECT_EQ(HueAt({0.5f, 0.5f}), 'R');
}

TEST_F(Figures, KeepTheirPixelsSquareAndLoseTheArtsShadow) {
    constexpr std::uint32_t red = 0xFF0000FF, shadow = 0x99000000;
    Content.Write("units/fighter.png",
                  EncodePng({4, 2, {shadow, red, blue, shadow, shadow, red, blue, shadow}}));
    const Colour nothing = Seen({0.99f, 0.6f});
    Put("fighter").Owner().SetPosition({0, 0, 0}); // each of its pixels is 32 of the screen
    EXPECT_GT(Seen({0.47f, 0.4f}).R, 0.95f);
    EXPECT_GT(Seen({0.53f, 0.4f}).B, 0.95f);
    EXPECT_EQ(Seen({0.99f, 0.4f}), nothing);
}

} // namespace engine
