// What is kept or left out to save time never shows.
#include "engine/core/Bindable.h"
#include "engine/ui/PictureWidget.h"
#include "engine/ui/Root.h"
#include "engine/world/Room.h"
#include "tests/engine/world/WorldFixture.h"

namespace engine {

namespace {

// Paints nothing and counts how often it is asked to. Count is mutable because Paint is const,
// which also lets a test reset it through a const reference.
class PaintCounter : public Renderer {
public:
    mutable int Count = 0;
    void Paint(Painter&) const override { ++Count; }
};
BINDABLE(PaintCounter, Renderer);

} // namespace

class Sparing : public WorldFixture {};

TEST_F(Sparing, AKeptBackdropFollowsEveryChangeAtOnce) {
    Camera& camera = PutCamera();
    Prop& fitting = PutTile({0, 0, 0}, {1, 0, 0, 1});
    fitting.Layer = PaintLayer::Fittings;
    // The first frame after a change has to show it, and a frame 0.1 seconds later, which may
    // reuse what was kept, has to look the same.
    const auto hueOnceKept = [&](Vec2 place) {
        const char first = HueAt(place);
        Advance(0.1);
        EXPECT_EQ(HueAt(place), first);
        return first;
    };
    EXPECT_EQ(hueOnceKept({0.5f, 0.5f}), 'R');
    fitting.Tint = {0, 1, 0, 1};
    EXPECT_EQ(hueOnceKept({0.5f, 0.5f}), 'G');
    // The camera rises by 3 of the 10 units in view, so the tile sinks from 0.5 to 0.2.
    camera.Owner().SetPosition({0, 3, -20});
    EXPECT_EQ(hueOnceKept({0.5f, 0.2f}), 'G');

    // The walker stands in front of the fitting without being in its layer; when it goes, the
    // fitting has to reappear.
    Prop& walker = PutTile({0, 0, 0}, {0, 0, 1, 1});
    EXPECT_EQ(hueOnceKept({0.5f, 0.2f}), 'B');
    walker.SetEnabled(false);
    EXPECT_EQ(hueOnceKept({0.5f, 0.2f}), 'G');
    fitting.SetEnabled(false);
    EXPECT_EQ(hueOnceKept({0.5f, 0.2f}), ' ');
}

TEST_F(Sparing, TheSkyIsSeenAllAroundAHouse) {
    PutCamera();
    Prop& sky = PutTile({0, 0, 50}, {0, 0, 1, 1});
    sky.Layer = PaintLayer::Far;
    sky.Height = 30;
    Room& room = Object::Make("room").Add<Room>();
    room.Size = {3, 3, 3};
    room.Light = {1, 0, 0, 1};
    room.Floor = room.Walls = room.Ceiling = Files().Load<Picture>("wall_timber");
    EXPECT_EQ(HueAt({0.5f, 0.65f}), 'R');
    // These points lie just outside the room: 0.2 and 0.8 are 1.69 units to the sides, past the
    // walls at 1.5; 0.82 is 3.2 units up, above the ceiling at 3; 0.48 is 0.2 below the floor.
    for (const Vec2 around : {Vec2(0.2f, 0.65f), Vec2(0.8f, 0.65f), Vec2(0.5f, 0.82f), Vec2(0.5f, 0.48f)})
        EXPECT_EQ(HueAt(around), 'B');
}

// The world as a picture of the interface.
class SparingView : public Sparing {
protected:
    SparingView() {
        camera.Target = picture;
        root.Add<Root>();
    }

    // The size fills the whole interface, 8 units to a pixel of the screen. Widgets shown later
    // lie above earlier ones, so a second call covers the view.
    PictureWidget& Show(std::shared_ptr<const Picture> shown) {
        PictureWidget& widget = Object::Make("picture", root).Add<PictureWidget>();
        widget.Picture = std::move(shown);
        widget.Size = {720, 1280};
        return widget;
    }
    // Runs whole frames and tells how often the world was painted in them; a frame that leaves the
    // camera out adds nothing.
    int DrawnIn(int frames) {
        counter.Count = 0;
        for (int i = 0; i < frames; ++i)
            Frame();
        return counter.Count;
    }

    // The order of these members matters: view is made by Show, which needs picture and root to
    // exist already.
    const std::shared_ptr<const CameraPicture> picture = std::make_shared<CameraPicture>(90, 160);
    Camera& camera = PutCamera();
    const PaintCounter& counter = Object::Make("counter").Add<PaintCounter>();
    Object& root = Object::Make("Root");
    PictureWidget& view = Show(picture);
};

TEST_F(SparingView, IsDrawnOnlyWhileSomeOfItIsSeen) {
    const auto isDrawn = [&] { return DrawnIn(1) > 0; };
    PictureWidget& cover = Show(Files().Load<Picture>("wall_timber"));
    EXPECT_FALSE(isDrawn());
    cover.Alpha = 0.9f;
    EXPECT_TRUE(isDrawn());
    cover.Alpha = 1;
    // 60 units stay free at each side, enough for the world to be needed again.
    cover.Size.x = 600;
    EXPECT_TRUE(isDrawn());
    const Ref<Object> window = Instantiate("UI2/Parts/Window", root);
    EXPECT_FALSE(isDrawn());
    window->SetActive(false);
    EXPECT_TRUE(isDrawn());
    // Both are 720 wide, so at 800 to the side no part of the view is left on the screen.
    view.Owner().SetLocalPosition({800, 0, 0}); // beside the screen
    EXPECT_FALSE(isDrawn());
}

TEST_F(SparingView, IsCompleteAsSoonAsABarHasLeft) {
    PutTile({0, 4, 0}, {1, 0, 0, 1}).Layer = PaintLayer::Fittings;
    PictureWidget& bar = Show(Files().Load<Picture>("wall_timber"));
    bar.Size.y = 600;
    // The bar now reaches from 40 to 640, the top edge, and hides the point at 0.9, which is at
    // 512.
    bar.Owner().SetLocalPosition({0, 340, 0});
    // A new place for each call keeps the camera moving, and repeating 0.3 leaves it at rest. In
    // both cases the part that the bar hid must be there in the very frame in which it leaves.
    const auto hueAfter = [&](float cameraPlace) {
        camera.Owner().SetPosition({cameraPlace, 0, -20});
        return HueAt({0.5f, 0.9f});
    };
    EXPECT_NE(hueAfter(0.1f), 'R');
    EXPECT_NE(hueAfter(0.2f), 'R');
    bar.Owner().SetActive(false);
    EXPECT_EQ(hueAfter(0.3f), 'R'); // on its way
    bar.Owner().SetActive(true);
    EXPECT_NE(hueAfter(0.3f), 'R');
    bar.Owner().SetActive(false);
    EXPECT_EQ(hueAfter(0.3f), 'R'); // at rest
}

TEST_F(SparingView, BehindAQuestionIsDrawnLessOftenButNeverLateWhenThatComesOrGoes) {
    Prop& tile = PutTile({0, 4, 0}, {1, 0, 0, 1});
    const Vec2 place(0.5f, 0.9f); // above the question
    const Ref<Object> question = Instantiate("UI2/Parts/Question", root);
    EXPECT_EQ(HueAt(place), 'R');
    tile.Tint = {0, 1, 0, 1};
    // Behind a question the world is drawn in one frame out of four.
    EXPECT_EQ(DrawnIn(40), 10);
    EXPECT_EQ(HueAt(place), 'G');

    tile.Tint = {0, 0, 1, 1};
    // The question leaves right after the tint changed, so the next frame may not show the older
    // picture. The same holds below when it comes back.
    question->SetActive(false);
    EXPECT_EQ(HueAt(place), 'B');
    tile.Tint = {1, 0, 0, 1};
    question->SetActive(true);
    EXPECT_EQ(HueAt(place), 'R');
    // The frame before has just drawn the world, so this one is skipped; a second question forces
    // a drawing at once.
    EXPECT_EQ(DrawnIn(1), 0);
    const Ref<Object> second = Instantiate("UI2/Parts/Question", root); // upon the first one
    EXPECT_EQ(DrawnIn(1), 1);

    // The topmost question now shows the world itself, so the saving ends and each frame draws it.
    Show(picture).Owner().SetParent(second);
    EXPECT_EQ(DrawnIn(30), 30);
}

} // namespace engine
