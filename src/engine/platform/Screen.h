// What is drawn on: a window, a picture in memory, or nothing at all.
//
// Everything a frame shows arrives as textured triangles in screen pixels. Positions start at the
// lower left corner and grow up and right, like every other place in the engine.
#pragma once

#include "engine/core/Math.h"

#include <cstdint>
#include <memory>
#include <optional>
#include <span>
#include <string>
#include <vector>

namespace engine {

// Straight alpha, rows from the top.
struct Image {
    int Width = 0;
    int Height = 0;
    std::vector<std::uint32_t> Pixels; // 0xAABBGGRR, as bytes R G B A
    bool IsEmpty() const { return Pixels.empty(); }
};

// Pixels that the screen holds. A screen that draws nothing keeps only the size.
class Surface {
public:
    virtual ~Surface() = default;
    int Width = 0;
    int Height = 0;
    bool IsPixelArt = false; // enlarged, its pixels stay squares
};

struct Vertex {
    Vec2 Position;
    Vec2 Uv;                         // 0 to 1, from the picture's upper left corner
    std::uint32_t Tint = 0xFFFFFFFF; // bytes R G B A
};

enum class Blend { Mix, Add, Solid };

class Screen {
public:
    virtual ~Screen() = default;
    virtual int Width() const = 0;
    virtual int Height() const = 0;
    virtual std::string DeviceName() const { return {}; } // of what draws, where that has one
    // False: nobody looks, and building triangles is a waste.
    virtual bool Draws() const = 0;
    // A screen in memory need not draw what nobody looks at. Until it does, it keeps only pictures.
    virtual void SetWatched(bool /*watched*/) {}
    virtual bool KeepsPictures() const { return Draws(); }

    // A picture may be drawn much smaller than it is and stays smooth, until a part of it is updated.
    // An image with a size but no pixels gives a clear surface, to be filled by updates.
    virtual std::shared_ptr<Surface> Upload(const Image& image) = 0;
    virtual void Update(Surface& surface, const Image& part, int left, int top) = 0;
    virtual std::shared_ptr<Surface> MakeTarget(int width, int height) = 0;

    // Between two calls of Present. A null target is the screen itself; a new target has no clip.
    virtual void SetTarget(Surface* target) = 0;
    virtual void Clear(Colour colour) = 0;
    virtual void SetClip(std::optional<Rect> pixels) = 0;
    virtual void Draw(const Surface* picture, std::span<const Vertex> corners, std::span<const int> triangles,
                      Blend blend = Blend::Mix) = 0;
    virtual void Present() = 0;
    // The last presented frame; empty where nothing is drawn.
    virtual Image Read() = 0;
};

} // namespace engine
