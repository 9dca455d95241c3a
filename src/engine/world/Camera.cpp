/*
 * Turns an object's place and the camera's settings into a View, and draws what the renderers in
 * its layers paint for it. Draw collects their pieces in a Painter, then draws the still ones
 * before the moving ones. A sharp camera that clears gets its still part from a Backdrop; a
 * blurred one draws into a small surface that is stretched at the end.
 */
#include "engine/world/Camera.h"

#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "engine/world/Backdrop.h"
#include "engine/world/EffectWidget.h"
#include "engine/world/Painter.h"
#include "engine/world/Renderer.h"
#include "engine/world/World.h"

#include <cmath>

namespace engine {

BINDABLE(Camera, Component, Order, Layers, IsOrthographic, FieldOfView, ForAspect, HalfHeight, Near, Lift,
         LiftStart, Clears, Background, Blur, Shake);

CameraPicture::CameraPicture(int width, int height, int samples) {
    const auto sampled = [samples](int side) {
        // Samples count by area, so each side grows by their root: 4 samples turn 100 by 50 into
        // 200 by 100. Width and Height keep the size asked for.
        return static_cast<int>(std::ceil(side * std::sqrt(samples)));
    };
    Canvas = Engine::Current().Platform().Screen->MakeTarget(sampled(width), sampled(height));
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
    // With ForAspect 1.5 on 900 by 1200 pixels this is 2, and 60 degrees become about 98. The
    // default of 0 gives 1, which changes nothing.
    const float widening = std::max(ForAspect * size.y / size.x, 1.0f);
    const float degrees = 2 * glm::degrees(std::atan(std::tan(glm::radians(FieldOfView) / 2) * widening));
    return {Owner().Position() + rotation * Shake,
            rotation,
            {IsOrthographic, degrees, HalfHeight, size.x / size.y, Near, Lift, LiftStart}};
}

void Camera::Draw(Screen& screen, Surface* canvas, const Rect& part) const {
    if (Target)
        canvas = Target->Canvas.get();
    // The canvas may be larger than Size() when its picture has several samples per pixel.
    const Vec2 size = canvas ? Vec2(canvas->Width, canvas->Height) : Size();
    // Blurred, it draws a smaller picture and stretches that.
    const Vec2 drawn = glm::max(glm::round(size / (1 + Blur * 15)), Vec2(1));
    const auto small =
        Blur > 0 ? screen.MakeTarget(static_cast<int>(drawn.x), static_cast<int>(drawn.y)) : nullptr;

    constexpr float margin = 1; // whoever shows the picture may filter it
    // The part is a share of the viewport; it is rounded outwards to whole pixels before the
    // margin is added.
    const Rect clip{glm::floor(part.Min * drawn) - margin, glm::ceil(part.Max * drawn) + margin};
    Painter painter(View(), drawn);
    for (const Renderer* const renderer : World().Renderers)
        if (Layers >> renderer->Owner().Layer() & 1 && !EffectWidget::Shows(*renderer))
            renderer->Paint(painter);

    screen.SetTarget(small ? small.get() : canvas);
    if (Clears && !small) {
        if (!backdrop)
            backdrop = std::make_shared<Backdrop>();
        backdrop->Draw(screen, canvas, painter, clip, Background);
    } else {
        // Transparent where the camera does not clear, so that the mixing below leaves the canvas
        // visible where nothing was painted.
        if (small)
            screen.Clear(Clears ? Background : Colour{0, 0, 0, 0});
        painter.DrawStill(screen, clip);
    }
    painter.DrawMoving(screen, clip);
    if (Target && Clears)
        Target->IsOpaque = Background.A == 1;

    if (small) {
        screen.SetTarget(canvas);
        DrawWhole(screen, *small, size, Clears ? Blend::Solid : Blend::Mix);
    }
}

// Target is not in the list of BINDABLE, so it is taken over here; original and copy then share
// one picture.
void Camera::OnCopy(const Component& original) { Target = static_cast<const Camera&>(original).Target; }

void Camera::OnEnable() { World().Cameras.Add(*this); }

void Camera::OnDisable() {
    World().Cameras.Remove(*this);
    backdrop.reset();
}

std::vector<Ref<Camera>> EnabledCameras() {
    std::vector<Ref<Camera>> cameras(World().Cameras.begin(), World().Cameras.end());
    // Stable, so that cameras of equal order keep their sequence in the world's list.
    std::ranges::stable_sort(cameras, {}, [](const Ref<Camera>& camera) { return camera->Order; });
    return cameras;
}

} // namespace engine
