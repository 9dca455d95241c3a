#include "engine/world/Camera.h"

#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "engine/world/Painter.h"
#include "engine/world/Renderer.h"
#include "engine/world/World.h"

namespace engine {

BINDABLE(Camera, Component, Order, Layers, IsOrthographic, FieldOfView, HalfHeight, Near, Clears, Background,
         Blur, Shake);

CameraPicture::CameraPicture(int width, int height)
    : Canvas(Engine::Current().Platform().Screen->MakeTarget(width, height)) {
    Width = width;
    Height = height;
    Page = Canvas;
}

Vec2 Camera::Size() const {
    if (Target)
        return {Target->Width, Target->Height};
    const Screen& screen = *Engine::Current().Platform().Screen;
    return {screen.Width(), screen.Height()};
}

View Camera::View() const {
    const Vec2 size = Size();
    const Quat rotation = Owner().Rotation();
    return {Owner().Position() + rotation * Shake,
            rotation,
            {IsOrthographic, FieldOfView, HalfHeight, size.x / size.y, Near}};
}

void Camera::Draw(Screen& screen) const {
    const Vec2 size = Size();
    Surface* const canvas = Target ? Target->Canvas.get() : nullptr;
    // Blurred, it draws a smaller picture and stretches that.
    const Vec2 drawn = glm::max(glm::round(size / (1 + Blur * 15)), Vec2(1));
    const auto small =
        Blur > 0 ? screen.MakeTarget(static_cast<int>(drawn.x), static_cast<int>(drawn.y)) : nullptr;

    screen.SetTarget(small ? small.get() : canvas);
    if (Clears)
        screen.Clear(Background);
    else if (small)
        screen.Clear({0, 0, 0, 0});
    Painter painter(View(), drawn);
    for (const Renderer* const renderer : World().Renderers)
        if (Layers >> renderer->Owner().Layer() & 1)
            renderer->Paint(painter);
    painter.Draw(screen);

    if (small) {
        screen.SetTarget(canvas);
        const Vertex corners[] = {
            {{0, 0}, {0, 1}}, {{size.x, 0}, {1, 1}}, {size, {1, 0}}, {{0, size.y}, {0, 0}}};
        constexpr int triangles[] = {0, 1, 2, 0, 2, 3};
        screen.Draw(small.get(), corners, triangles);
    }
}

void Camera::OnCopy(const Component& original) { Target = static_cast<const Camera&>(original).Target; }

void Camera::OnEnable() { World().Cameras.Add(*this); }

void Camera::OnDisable() { World().Cameras.Remove(*this); }

std::vector<Ref<Camera>> EnabledCameras() {
    std::vector<Ref<Camera>> cameras(World().Cameras.begin(), World().Cameras.end());
    std::ranges::stable_sort(cameras, {}, [](const Ref<Camera>& camera) { return camera->Order; });
    return cameras;
}

} // namespace engine
