// What a whole frame costs without a graphics card, at 720 x 1280: a crowd in its rooms, and an
// interface over it.
#include "engine/animation/ClipPlayer.h"
#include "engine/core/Engine.h"
#include "engine/platform/Headless.h"
#include "engine/ui/Label.h"
#include "engine/ui/ProgressBar.h"
#include "engine/ui/Root.h"
#include "engine/ui/Sprite.h"
#include "engine/world/Camera.h"
#include "engine/world/Figure.h"
#include "engine/world/Room.h"

#include <benchmark/benchmark.h>

namespace engine {

namespace {

// A scene is put together once from rooms, figures and widgets, and then the same engine frame is
// timed again and again. The Put functions hand nothing back: each makes its objects through
// Object::Make, so the engine has to exist before they are called. Rooms and camera are there in
// each case, while the numbers of figures and widgets come from the benchmark's arguments.
constexpr int floorCount = 3;
constexpr float floorHeight = 5.9f;

void PutRooms() {
    for (int floor = 0; floor < floorCount; ++floor) {
        Object& object = Object::Make("room");
        object.SetPosition({0, static_cast<float>(floor) * floorHeight, 0});
        Room& room = object.Add<Room>();
        room.Size = {9, 5.4f, 5};
        room.Floor = room.Ceiling = Files().Load<Picture>("floor_planks");
        room.Walls = Files().Load<Picture>("wall_plaster");
        room.Panels = Files().Load<Picture>("wall_panels");
        room.Beams = Files().Load<Picture>("beams");
    }
    Object& eye = Object::Make("eye");
    eye.SetPosition({0, 8, -25});
    eye.Add<Camera>().FieldOfView = 38;
}

// Figures are dealt out to the floors in turn, then fill each floor in rows of 14. Figure 100 goes
// to floor 100 % 3 = 1 at height 5.9; it is number 33 there, so column 5 gives x = -0.9 and row 2
// gives z = -0.2.
void PutFigures(int count) {
    constexpr std::string_view looks[] = {"knight", "archer", "mage",  "priest",
                                          "smith",  "thief",  "druid", "orc"};
    // One clip is shared by all figures, while each has a ClipPlayer of its own.
    const auto strike = std::make_shared<const Clip>(Clip{.Wrap = ClipWrap::Loop});
    for (int i = 0; i < count; ++i) {
        Object& object = Object::Make("figure");
        const int inRoom = i / floorCount;
        object.SetPosition({static_cast<float>(inRoom % 14) * 0.6f - 3.9f,
                            static_cast<float>(i % floorCount) * floorHeight,
                            static_cast<float>(inRoom / 14) * 0.8f - 1.8f});
        ClipPlayer& clips = object.Add<ClipPlayer>();
        clips.Add("Attack_01", strike);
        clips.Play("Attack_01");
        object.Add<Figure>().Sheet = Files().Load<FigureSheet>(looks[i % std::size(looks)]);
    }
}

// Ten columns 70 apart run from x = -315 to 315. With 500 widgets there are 50 rows 25 apart, from
// y = -612 to 613. Sprites and bars are a little smaller than this grid, so that they don't
// overlap each other.
void PutWidgets(int count) {
    Object& root = Object::Make("Root");
    root.Add<Root>();
    for (int i = 0; i < count; ++i) {
        Object& object = Object::Make("widget", root);
        object.SetLocalPosition(
            {static_cast<float>(i % 10) * 70 - 315, static_cast<float>(i / 10) * 25 - 612, 0});
        if (i % 3 == 0) {
            object.Add<Label>().Text = "Guest [FFD36B]" + std::to_string(i) + "[-]";
            object.Get<Label>()->FontSize = 16;
        } else if (i % 3 == 1) {
            object.Add<Sprite>().Name = "ButtonGreen";
            object.Get<Sprite>()->Size = {66, 24};
        } else {
            object.Add<ProgressBar>().Value = 0.6f;
            object.Get<ProgressBar>()->Size = {66, 20};
        }
    }
}

void DrawnFrame(benchmark::State& state) {
    Engine engine(MakeHeadlessPlatform({.IsDrawn = true}), {.Seed = 1});
    PutRooms();
    PutFigures(static_cast<int>(state.range(0)));
    PutWidgets(static_cast<int>(state.range(1)));
    // These 60 frames are not timed.
    for (int frame = 0; frame < 60; ++frame) // pictures are loaded when they are first seen
        engine.Frame(1.0 / 60);
    for (auto _ : state)
        engine.Frame(1.0 / 60);
}
// The first case is the price of the rooms and the bare root; taking it from the others leaves
// that of the figures, the widgets or both.
BENCHMARK(DrawnFrame)
    ->ArgNames({"figures", "widgets"})
    ->Args({0, 0})
    ->Args({200, 0})
    ->Args({0, 500})
    ->Args({200, 500})
    ->Unit(benchmark::kMillisecond);

} // namespace

} // namespace engine
