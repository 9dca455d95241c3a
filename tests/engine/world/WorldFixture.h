// A fixture whose frames are drawn in memory and can be looked at.
#pragma once

#include "engine/platform/Screen.h"
#include "engine/world/Camera.h"
#include "engine/world/Prop.h"
#include "tests/support/EngineFixture.h"

namespace engine {

class WorldFixture : public EngineFixture {
protected:
    explicit WorldFixture(Play play = Play::Game)
        : EngineFixture(play, {.Width = 90, .Height = 160, .IsDrawn = true, .Language = "en"}) {}

    // Looks along the z axis at a part of the world that is 10 units high, from 20 units away.
    Camera& PutCamera(Vec3 place = {0, 0, -20}) {
        Object& object = Object::Make("camera");
        object.SetPosition(place);
        Camera& camera = object.Add<Camera>();
        camera.IsOrthographic = true;
        return camera;
    }

    // A plain tile of its own colour around a place.
    Prop& PutTile(Vec3 place, Colour tint, int layer = 0) {
        Object& object = Object::Make("tile");
        object.SetPosition(place);
        object.SetLayer(layer);
        Prop& tile = object.Add<Prop>();
        tile.Way = PropWay::Hanging;
        tile.Height = 2;
        tile.Tint = tint;
        return tile;
    }

    // What is to be seen at a point of the viewport after another frame.
    Colour Seen(Vec2 viewport) {
        Frame();
        const Image image = engine.Platform().Screen->Read();
        const auto x = static_cast<std::size_t>(viewport.x * static_cast<float>(image.Width));
        const auto y = static_cast<std::size_t>((1 - viewport.y) * static_cast<float>(image.Height));
        const std::uint32_t pixel = image.Pixels[y * static_cast<std::size_t>(image.Width) + x];
        const auto share = [&](int shift) { return static_cast<float>(pixel >> shift & 0xFF) / 255; };
        return {share(0), share(8), share(16), share(24)};
    }
    // Which of the three colours it mostly is; a blank where none stands out.
    char HueAt(Vec2 viewport) {
        const Colour colour = Seen(viewport);
        const float most = std::max({colour.R, colour.G, colour.B});
        const bool isGrey = most - std::min({colour.R, colour.G, colour.B}) < 0.2f;
        return isGrey ? ' ' : most == colour.R ? 'R' : most == colour.G ? 'G' : 'B';
    }
};

} // namespace engine
