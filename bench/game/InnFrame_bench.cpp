// What a frame of the inn costs without a graphics card, at 720 x 1280: its own rooms, 30 figures in view,
// drawn into the picture that the main screen shows.
#include "engine/animation/ClipPlayer.h"
#include "engine/core/Engine.h"
#include "engine/platform/Headless.h"
#include "engine/ui/PictureWidget.h"
#include "engine/ui/Root.h"
#include "engine/world/Camera.h"
#include "engine/world/Figure.h"
#include "engine/world/Room.h"

#include <benchmark/benchmark.h>

#include <cmath>

namespace engine {

namespace {

constexpr const char* rooms[] = {"Lobby_01", "Pub_01", "Restaurant_01", "Bedroom_01"};
constexpr const char* people[] = {"RedHood_1", "Grumm_1", "Wren_1", "Alice_1", "Baron", "Baker", "Smith"};
constexpr double frame = 1.0 / 60;

// A template with only what is seen of it: its other parts would ask for a running game.
Ref<Object> Put(const std::string& path) {
    const Ref<Object> object = Instantiate(path);
    for (const Ref<Component>& part : object->GetAllInChildren<Component>())
        if (!As<Renderer>(*part) && !As<Lamp>(*part) && !As<ClipPlayer>(*part) && !As<FigurePlace>(*part))
            part->SetEnabled(false);
    return object;
}

// The inn camera, with what stands around the house.
Object& PutWorld() {
    const Ref<Object> world = Put("World/Cameras");
    world->Find("Roof")->SetPosition({0, 36.2f, 0});
    Object& eye = *world->Find("InnCamera");
    eye.SetActive(true);

    const auto picture = std::make_shared<const CameraPicture>(720, 1280);
    eye.Get<Camera>()->Target = picture;
    Object& root = Object::Make("Root");
    root.Add<Root>();
    PictureWidget& view = Object::Make("View", root).Add<PictureWidget>();
    view.Picture = picture;
    view.Size = {720, 1280};
    return eye;
}

void PutRooms() {
    float height = 3.75f;
    for (const std::string name : rooms) {
        const Ref<Object> room = Put("Level/" + name + "/" + name + "_Set");
        room->SetPosition({0, height, 0});
        room->SetEulerAngles({0, 180, 0});
        height += 7.5f;
    }
}

void PutPeople() {
    for (int i = 0; i < 30; ++i) {
        const Ref<Object> person = Put(std::string("Character/") + people[i % std::size(people)] + "/Set");
        const int inRoom = i / 3;
        person->SetPosition({static_cast<float>(inRoom) - 4.5f, 3.75f + static_cast<float>(i % 3) * 7.5f,
                             1.5f + static_cast<float>(inRoom % 2)});
        person->Get<ClipPlayer>()->Play(i % 2 ? "Walk_01" : "Stand_01");
    }
}

void InnFrame(benchmark::State& state) {
    Engine engine(MakeHeadlessPlatform({.IsDrawn = true}), {.Seed = 1});
    Object& eye = PutWorld();
    PutRooms();
    PutPeople();
    for (int warmUp = 0; warmUp < 60; ++warmUp)
        engine.Frame(frame);
    const Vec3 rest = eye.Position();
    const auto sway = static_cast<float>(state.range(0));
    float turn = 0;
    for (auto _ : state) {
        turn += 0.1f;
        eye.SetPosition(rest + Vec3(0, sway * std::sin(turn), 0));
        engine.Frame(frame);
    }
}
BENCHMARK(InnFrame)->ArgName("scrolling")->Arg(0)->Arg(1)->Unit(benchmark::kMillisecond);

} // namespace

} // namespace engine
