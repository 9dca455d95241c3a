// A fixture with an interface to build on. One unit is one pixel, unless the device has other measures.
#pragma once

#include "engine/ui/Root.h"
#include "engine/ui/Touch.h"
#include "engine/ui/TouchBox.h"
#include "engine/ui/Widget.h"
#include "tests/support/EngineFixture.h"

namespace engine {

class InterfaceFixture : public EngineFixture {
protected:
    explicit InterfaceFixture(const HeadlessSettings& device = {.Language = "en"})
        : EngineFixture(Play::Game, device), root(Object::Make("Root")) {
        root.Add<Root>();
    }

    // An object with a widget of that size, and with the components that are asked for.
    template <class W = Widget, class... Others>
    Object& Put(std::string_view name, Object& parent, Vec2 place, Vec2 size = {100, 100}) {
        Object& object = Object::Make(name, parent);
        object.SetLocalPosition({place, 0});
        object.Add<W>().Size = size;
        (object.Add<Others>(), ...);
        return object;
    }

    Object& root;
};

} // namespace engine
