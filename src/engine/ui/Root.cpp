#include "engine/ui/Root.h"

#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "engine/platform/Screen.h"

namespace engine {

BINDABLE(Root, Component);

namespace {

std::vector<Root*>& Running() {
    static std::vector<Root*> roots;
    return roots;
}

Vec2 ScreenSize() {
    const Screen& screen = *Engine::Current().Platform().Screen;
    return {screen.Width(), screen.Height()};
}

} // namespace

std::span<Root* const> Root::All() { return Running(); }

void Root::OnCreate() { Owner().SetLocalScale(Vec3(1 / UnitsInWorldUnit)); }

void Root::OnEnable() { Running().push_back(this); }

void Root::OnDisable() { std::erase(Running(), this); }

float Root::Height() const { return ScreenSize().y / PixelsInUnit(); }

float Root::PixelsInUnit() const { return ScreenSize().x / Width; }

Vec2 Root::ToScreen(Vec3 world) const {
    return Vec2(Owner().ToLocal(world)) * PixelsInUnit() + ScreenSize() * 0.5f;
}

Vec3 Root::FromScreen(Vec2 pixels) const {
    return Owner().ToWorld({(pixels - ScreenSize() * 0.5f) / PixelsInUnit(), 0});
}

} // namespace engine
