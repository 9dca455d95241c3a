#include "samples/engine/House.h"

#include "engine/animation/Tween.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "engine/core/Random.h"
#include "engine/program/Progress.h"
#include "engine/sound/SoundEmitter.h"
#include "engine/ui/Touch.h"
#include "engine/world/Figure.h"
#include "samples/engine/Guests.h"
#include "samples/engine/Resident.h"

namespace sample {

using namespace engine;

BINDABLE(House, Component, Rooms, GoldLabel, OnGuestsClicked, OnCheerClicked, OnLightClicked);

void House::OnStart() {
    for (const GuestInfo& guest : guests) {
        Object& room = Rooms[guest.Home]->Owner();
        const Ref<Resident> resident = Instantiate<Resident>("Figures/Person", room);
        resident->Owner().SetName(guest.Name);
        resident->Owner().Get<Figure>()->Sheet = Files().Load<FigureSheet>(guest.Figure);
        resident->Home = room.Position() - Vec3(0, 0, 0.5f);
        resident->Pastime = guest.Pastime;
    }
    Start(ShowAll());
}

// Nobody has touched anything yet: the book is opened for them.
Routine House::ShowAll() {
    co_await Seconds(2);
    ReachState("rooms");
    OnGuestsClicked();
    co_await Seconds(1.5);
    ReachState("sample");
}

void House::OnUpdate() {
    if (Touches().Input().Has(Key::Back))
        guestBook ? guestBook->Destroy() : Engine::Current().Quit();
}

void House::OnGuestsClicked() {
    if (!guestBook)
        guestBook = Instantiate("Windows/GuestBook", Owner());
}

void House::OnCheerClicked() {
    for (const Ref<Resident>& resident : Engine::Current().FindComponents<Resident>())
        resident->Cheer();
    EarnGold(25);
}

void House::OnLightClicked() {
    isNight = !isNight;
    for (const Ref<engine::Room>& room : Rooms)
        TweenTo(room, &engine::Room::Light,
                isNight ? Colour{0.3f, 0.3f, 0.48f, 1} : Colour{0.72f, 0.6f, 0.5f, 1}, 0.8f);
}

void House::EarnGold(int amount) {
    gold += amount;
    GoldLabel->Text = std::to_string(gold);
    ScaleTo(GoldLabel->Owner(), {1.4f, 1.4f, 1}, 0.12f).Loop(2, TweenLoop::BackAndForth);
}

} // namespace sample
