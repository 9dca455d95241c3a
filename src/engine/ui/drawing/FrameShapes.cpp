/*
 * Paints a frame pixel by pixel from signed distances: each shape tells how far a point is from
 * its edge, below zero inside, and that distance becomes a cover from 0 to 1. Shapes are blended
 * from the front to the back with a colour gradient and, if asked for, wood grain. OpaquePart
 * answers from the same shapes, without painting, which part of a stretched frame hides what is
 * behind it.
 */
#include "engine/ui/drawing/FrameShapes.h"

#include "engine/platform/PixelUnits.h"

#include <glm/common.hpp>
#include <glm/geometric.hpp>

namespace engine {

namespace {

// Beyond is measured from the box shrunk by the radius, which rounds the corners once the radius
// is taken off again. With half sizes of 10 and a radius of 4, the centre gives -6 - 4 = -10, its
// true distance to the edge.
float DistanceToBox(Vec2 point, Vec2 centre, Vec2 half, float radius) {
    radius = std::min({radius, half.x, half.y});
    const Vec2 beyond = glm::abs(point - centre) - half + radius;
    return glm::length(glm::max(beyond, Vec2(0))) + std::min(std::max(beyond.x, beyond.y), 0.0f) - radius;
}

// Needs at least one point. The nearest spot of each stretch is found by projecting the point on
// it and keeping the share between its ends.
float DistanceToLine(Vec2 point, const std::vector<Vec2>& points) {
    float nearest = glm::distance(point, points.front());
    for (std::size_t i = 1; i < points.size(); ++i) {
        const Vec2 along = points[i] - points[i - 1];
        // Two equal points in a row would divide zero by zero without this least length.
        const float length = std::max(glm::dot(along, along), 1e-6f);
        const float share = std::clamp(glm::dot(point - points[i - 1], along) / length, 0.0f, 1.0f);
        nearest = std::min(nearest, glm::distance(point, points[i - 1] + along * share));
    }
    return nearest;
}

// Below zero inside the shape.
float DistanceTo(const FrameShape& shape, Vec2 frameSize, Vec2 point) {
    // Y runs down here, so adding the lift moves the shape up. With a lift of -3, the point at 13
    // is measured as if at 10, and the shape appears 3 lower.
    point.y += shape.Lift;
    if (!shape.Points.empty())
        return DistanceToLine(point, shape.Points) - shape.Line / 2;
    const float distance =
        DistanceToBox(point, frameSize * 0.5f, frameSize * 0.5f - shape.Inset, shape.Radius);
    // An outline lies wholly within the edge: with a line of 2, distances of 0 and -2 both become
    // 0, and -1 in the middle of the line becomes -1.
    return shape.Line > 0 ? std::abs(distance + shape.Line / 2) - shape.Line / 2 : distance;
}

Colour Between(const Colour& a, const Colour& b, float share) {
    return {glm::mix(a.R, b.R, share), glm::mix(a.G, b.G, share), glm::mix(a.B, b.B, share),
            glm::mix(a.A, b.A, share)};
}

// One colour with another behind it.
Colour Over(const Colour& front, const Colour& back) {
    // Colours are not multiplied by their alpha, so the mix is divided by the joint alpha; that
    // must not be zero.
    const float alpha = front.A + back.A * (1 - front.A);
    if (alpha <= 0)
        return front;
    const auto mixed = [&](float f, float b) { return (f * front.A + b * back.A * (1 - front.A)) / alpha; };
    return {mixed(front.R, back.R), mixed(front.G, back.G), mixed(front.B, back.B), alpha};
}

// Between -1 and 1, and the same again after so many cells.
float Noise(Vec2 place, int columns, int rows) {
    // The remainders make the pattern wrap, but only for cells that are not negative. The products
    // are still int, so more than 30 columns or 111 rows could overflow them.
    const auto cell = [&](int x, int y) {
        auto hash = static_cast<std::uint32_t>((x % columns) * 73'856'093 ^ (y % rows) * 19'349'663);
        hash = (hash ^ hash >> 13) * 0x5BD1E995;
        return static_cast<float>((hash ^ hash >> 15) & 0xFFFF) / 32767.5f - 1;
    };
    const Vec2 at = place * Vec2(columns, rows);
    const Vec2 corner = glm::floor(at);
    const Vec2 share = glm::smoothstep(Vec2(0), Vec2(1), at - corner);
    const int x = static_cast<int>(corner.x);
    const int y = static_cast<int>(corner.y);
    return glm::mix(glm::mix(cell(x, y), cell(x + 1, y), share.x),
                    glm::mix(cell(x, y + 1), cell(x + 1, y + 1), share.x), share.y);
}

// How much lighter or darker wood is at a point. Planks lie across and meet themselves where the
// frame's middle is repeated.
float PlankShade(const Frame& frame, Vec2 point) {
    constexpr int planks = 3;
    constexpr float joint = 0.02f; // of a plank
    // Runs from 2 to 3 over the middle. The added 2 keeps places in the left and upper edges above
    // zero, as Noise and the plank's remainder need, and a whole number shifts neither pattern.
    const Vec2 place = (point - frame.Edge) / (frame.Size - frame.Edge * 2) + 2.0f;
    const float along = place.y * planks;
    const float inPlank = along - std::floor(along);
    // Halfway down the middle, place.y is 2.5 and along is 7.5, which is plank 1, the one without
    // a lean.
    const int plank = static_cast<int>(std::floor(along)) % planks;
    const float fromJoint = std::min(inPlank, 1 - inPlank);
    // Few cells across and many down stretch the noise into streaks along the planks.
    const float streaks = Noise(place, 2, 60) * 0.5f + Noise(place, 5, 110) * 0.3f;
    const float lean = static_cast<float>(plank - 1) * 0.35f;
    return fromJoint < joint ? -3.5f : streaks + lean + (inPlank < joint * 3 ? 0.8f : 0.0f);
}

} // namespace

Rect OpaquePart(const Frame& frame, const Rect& area) {
    // On its diagonal a round corner stays 1 - 0.707 = 0.293 of the radius away from both sides,
    // so this share clears it.
    constexpr float cutByCorner = 0.3f; // of its radius
    constexpr float softEdge = 2;
    for (const FrameShape& shape : frame.Shapes) {
        const bool isFilled = shape.Points.empty() && shape.Line == 0 && shape.Blur == 0 && !shape.Inside;
        const float inset = shape.Inset + shape.Radius * cutByCorner + softEdge;
        // The inset must fit into the edge, which keeps its size; in the stretched middle it would
        // no longer be true in units. The area has y up, so the lift is added at the bottom and
        // taken off at the top: an inset of 5 with a lift of -3 leaves out 2 below and 8 above.
        if (isFilled && shape.Head.A >= 1 && shape.Foot.A >= 1 && inset + std::abs(shape.Lift) <= frame.Edge)
            return {area.Min + glm::max(Vec2(inset, inset + shape.Lift), Vec2(0)),
                    area.Max - glm::max(Vec2(inset, inset - shape.Lift), Vec2(0))};
    }
    return {};
}

Image DrawFrame(const Frame& frame, float pixelsInUnit) {
    Image image{static_cast<int>(std::lround(frame.Size.x * pixelsInUnit)),
                static_cast<int>(std::lround(frame.Size.y * pixelsInUnit)),
                {}};
    for (int y = 0; y < image.Height; ++y) {
        for (int x = 0; x < image.Width; ++x) {
            // The pixel's centre, in units from the upper left corner.
            const Vec2 point = (Vec2(x, y) + 0.5f) / pixelsInUnit;
            const auto coverOf = [&](const FrameShape& shape) {
                // A sharp edge still fades over one pixel, which smooths it. At 2 pixels in a unit
                // the fade is 0.5, so a centre 0.125 inside the edge is covered by 0.5 + 0.25 =
                // 0.75.
                const float fade = std::max(shape.Blur, 1 / pixelsInUnit);
                const float cover =
                    std::clamp(0.5f - DistanceTo(shape, frame.Size, point) / fade, 0.0f, 1.0f);
                return shape.Blur > 0 ? cover * cover * (3 - 2 * cover) : cover;
            };
            Colour colour{0, 0, 0, 0};
            // From the front, until nothing shows through.
            for (auto behind = frame.Shapes.rbegin(); behind != frame.Shapes.rend() && colour.A < 1;
                 ++behind) {
                const FrameShape& shape = *behind;
                const float cover = coverOf(shape) * (shape.Inside ? coverOf(frame.Shapes.front()) : 1);
                if (cover <= 0)
                    continue;
                // The gradient spans the frame between its insets, even for a line through points.
                // The least height of 1 avoids dividing by zero.
                const float down =
                    (point.y + shape.Lift - shape.Inset) / std::max(frame.Size.y - shape.Inset * 2, 1.0f);
                Colour own = Between(shape.Head, shape.Foot, std::clamp(down, 0.0f, 1.0f));
                if (shape.Grain > 0) {
                    // Only the colour changes, not the alpha, so OpaquePart may ignore the grain.
                    // A grain of 0.1 gives 1 - 0.35 = 0.65 of the light at a joint.
                    const float light = 1 + shape.Grain * PlankShade(frame, point);
                    own = {own.R * light, own.G * light, own.B * light, own.A};
                }
                own.A *= cover;
                colour = Over(colour, own);
            }
            image.Pixels.push_back(PixelOf(colour));
        }
    }
    return image;
}

} // namespace engine
