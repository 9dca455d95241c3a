// A stage with an interface and fingers to touch it with. One unit is one pixel here.
#pragma once

#include "engine/platform/Headless.h"
#include "engine/ui/Root.h"
#include "engine/ui/Touch.h"
#include "engine/ui/TouchBox.h"
#include "engine/ui/Widget.h"
#include "tests/stage/Stage.h"

#include <map>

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

    // Each of these takes one frame. Places are from the middle of the screen.
    void Press(Vec2 place, int finger = 0) {
        Hand().Fingers.Press(finger, places[finger] = middle + place);
        Frame();
    }
    void Drag(Vec2 movement, int finger = 0) {
        Hand().Fingers.Move(finger, places[finger] += movement);
        Frame();
    }
    void Release(int finger = 0) {
        Hand().Fingers.Release(finger, places[finger]);
        Frame();
    }
    void Tap(Vec2 place) {
        Press(place);
        Release();
    }
    void Type(std::initializer_list<Key> keys, std::string_view typed = "") {
        for (const Key key : keys)
            Hand().Press(key);
        Hand().Type(typed);
        Frame();
    }

    Object& root;

private:
    HeadlessInput& Hand() { return static_cast<HeadlessInput&>(*engine.Outside().Input); }

    const Vec2 middle{360, 640};
    std::map<int, Vec2> places; // of the fingers, in pixels
};

} // namespace engine
