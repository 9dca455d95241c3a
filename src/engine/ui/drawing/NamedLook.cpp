/*
 * Finds the frame or picture for a name and keeps it until another name is asked for; a frame goes
 * first, and an empty name loads no picture.
 */
#include "engine/ui/drawing/NamedLook.h"

#include "engine/pictures/Picture.h"
#include "engine/ui/Theme.h"

namespace engine {

const NamedLook& NamedLook::Of(const std::string& newName) const {
    if (newName == name)
        return *this;
    name = newName;
    Frame = CurrentTheme()->FrameOf(name);
    Picture = Frame || name.empty() ? nullptr : Files().Load<engine::Picture>(name);
    return *this;
}

Vec2 NamedLook::NaturalSize() const {
    return Frame ? Frame->Size : Picture ? Vec2(Picture->Width, Picture->Height) : Vec2(0);
}

} // namespace engine
