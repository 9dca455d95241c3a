/*
 * Fills the rooms with residents from the guest table, then plays a timed opening and answers the
 * buttons. The opening shows the guest book through the same method as its button. That method and
 * the back key share one reference to the book, which tells them whether it is open. The light
 * button turns a flag and fades rooms and glowing props towards the colours that belong to it.
 */
#include "samples/engine/House.h"

#include "engine/animation/Tween.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "engine/core/Random.h"
#include "engine/program/Progress.h"
#include "engine/sound/SoundEmitter.h"
#include "engine/ui/Touch.h"
#include "engine/world/Figure.h"
#include "engine/world/Prop.h"
#include "samples/engine/Guests.h"
#include "samples/engine/Resident.h"

namespace sample {

using namespace engine;

BINDABLE(House, Component, Rooms, GoldLabel, LightLabel, OnGuestsClicked, OnCheerClicked, OnLightClicked);

void House::OnStart() {
    for (const GuestInfo& guest : guests) {
        // The guest's floor is the index into Rooms, so the scene has to bind a room for each
        // floor.
        Object& room = Rooms[guest.Home]->Owner();
        const Ref<Resident> resident = Instantiate<Resident>("Figures/Person", room);
        resident->Owner().SetName(guest.Name);
        resident->Owner().Get<Figure>()->Sheet = Files().Load<FigureSheet>(guest.Figure);
        // Set right after the resident is made, since its OnStart already picks a place around
        // Home.
        resident->Home = room.Position() - Vec3(0, 0, 0.5f);
        resident->Pastime = guest.Pastime;
        if (!guest.Sound.empty())
            resident->Owner().Get<SoundEmitter>()->Clip = Files().Load<SoundClip>(guest.Sound);
    }
    Start(ShowAll());
}

// Nobody has touched anything yet: the book is opened for them.
Routine House::ShowAll() {
    // The pauses add up: the book opens after about 2 seconds, and the last state is reported 1.5
    // seconds later, when its opening tween of 0.3 seconds is over.
    co_await Seconds(2);
    ReachState("rooms");
    co_await NextFrame();
    OnGuestsClicked();
    co_await Seconds(1.5);
    ReachState("sample");
}

void House::OnUpdate() {
    // Back closes the book if it is open and quits only if it is not.
    if (Touches().Input().Has(Key::Back))
        guestBook ? guestBook->Destroy() : Engine::Current().Quit();
}

void House::OnGuestsClicked() {
    PlaySound("button");
    // A second click while the book is open must not stack another on top.
    if (!guestBook)
        guestBook = Instantiate("Windows/GuestBook", Owner());
}

void House::OnCheerClicked() {
    PlaySound("fanfare");
    for (const Ref<Resident>& resident : Engine::Current().FindComponents<Resident>())
        resident->Cheer();
    EarnGold(25);
}

void House::OnLightClicked() {
    PlaySound("button");
    isNight = !isNight;
    // The label names what the next click brings, not what is shown now.
    LightLabel->Text = isNight ? "Day" : "Night";
    // By day the light goes back to that of a newly made Room, so the default is kept in one
    // place.
    for (const Ref<engine::Room>& room : Rooms)
        TweenTo(room, &engine::Room::Light, isNight ? Colour{0.28f, 0.28f, 0.44f, 1} : engine::Room().Light,
                0.8f);
    for (const Ref<Prop>& prop : Engine::Current().FindComponents<Prop>())
        if (prop->Glows) // the sky and what the windows show of it
            TweenTo(prop, &Prop::Tint, isNight ? Colour{0.22f, 0.26f, 0.45f, 1} : Colour(), 0.8f);
}

void House::PlaySound(std::string_view name) { PlayAt({0, 0, 0}, Files().Load<SoundClip>(name)); }

void House::EarnGold(int amount) {
    gold += amount;
    GoldLabel->Text = std::to_string(gold);
    // The second loop runs backwards, so the label swells and returns within 0.24 seconds.
    ScaleTo(GoldLabel->Owner(), {1.4f, 1.4f, 1}, 0.12f).Loop(2, TweenLoop::BackAndForth);
}

} // namespace sample
