// A stage with an interface and fingers to touch it with. One unit is one pixel here.
#pragma once

#include "engine/ui/Root.h"
#include "engine/ui/Touch.h"
#include "engine/ui/TouchBox.h"
#include "engine/ui/Widget.h"
#include "tests/stage/Stage.h"

#include <vector>

namespace engine {

class InterfaceStage : public Stage {
protected:
    InterfaceStage() : root(Object::Make("Root")) { root.Add<Root>(); }

    // An object with a widget of that size, and with the components that are asked for.
    template <class W = Widget, class... Others>
    Object& Put(std::string_view name, Object& parent, Vec2 place, Vec2 size = {100, 100}) {
        Object& object = Object::Make(name, parent);
        object.SetLocalPosition({place, 0});
        object.Add<W>().Size = size;
        (object.Add<Others>(), ...);
        return object;
    }

    // From the middle of the screen.
    void Press(Vec2 place, int finger = 0) { Tell({finger, FingerPhase::Pressed, middle + place, {0, 0}}); }
    void Drag(Vec2 movement, int finger = 0) {
        Tell({finger, FingerPhase::Moved, engine.Touch().Position() + movement, movement});
    }
    void Release(int finger = 0) { Tell({finger, FingerPhase::Released, engine.Touch().Position(), {0, 0}}); }
    void Tap(Vec2 place) {
        Press(place);
        Release();
    }
    void Type(std::vector<Key> keys, std::string typed = "") {
        InputState state;
        state.Keys = std::move(keys);
        state.Typed = std::move(typed);
        engine.Touch().Notify(state);
    }

    Object& root;

private:
    void Tell(Finger finger) {
        std::erase_if(fingers, [&](const Finger& other) { return other.Id == finger.Id; });
        for (Finger& other : fingers)
            other = {other.Id, FingerPhase::Resting, other.Position, {0, 0}};
        fingers.push_back(finger);
        InputState state;
        state.Fingers = fingers;
        engine.Touch().Notify(state);
        std::erase_if(fingers, [](const Finger& other) { return other.Phase == FingerPhase::Released; });
    }

    const Vec2 middle{360, 640};
    std::vector<Finger> fingers;
};

} // namespace engine
