/*
 * Turns the art of a figure into frames measured in units around the point on the floor below it.
 * Read makes a FrameCutter, whose constructor measures the standing picture and so fixes the scale
 * and the floor line for all pictures cut after it. Load recolours a file, Cut crops it and stores
 * it in colour and in white, and FrameOf remembers the result by file name, so poses can share
 * one.
 */
#include "engine/world/FigureSheet.h"

#include "engine/core/Engine.h"
#include "engine/pictures/ImageEdits.h"
#include "engine/pictures/ImageFile.h"
#include "engine/world/Drawing.h"

#include <map>

namespace engine {

namespace {

constexpr float usualUnitsInPixel = 0.044f; // a person of 50 pixels is 2.2 units high

// A pawn, in place of a figure that nobody has drawn.
Image Pawn() {
    constexpr int side = 72;
    Image image{side, side, std::vector<std::uint32_t>(side * side)};
    for (int y = 0; y < side; ++y) {
        for (int x = 0; x < side; ++x) {
            const Vec2 at(x + 0.5f - side / 2, y + 0.5f);
            // Both head and body count pixels inward from the outline, negative outside it. The
            // body widens from 6 pixels on each side at row 28 to 14 at row 60.
            const float head = 9 - glm::length(at - Vec2(0, 21));
            const float width = 6 + (at.y - 28) * 0.25f;
            const float body = at.y < 28 ? -1 : std::min(width - std::abs(at.x), 60 - at.y);
            const float cover = std::clamp(std::max(head, body) + 0.5f, 0.0f, 1.0f);
            const float light = 0.62f - at.x * 0.012f;
            image.Pixels[y * side + x] = PixelOf({light, light * 0.95f, light * 0.88f, cover});
        }
    }
    return image;
}

// Without what is only a glow or a stray dot.
PixelBox SolidBox(Image image) {
    // Works on its own copy of the image, so the faint pixels are gone only for the measuring.
    for (std::uint32_t& pixel : image.Pixels)
        if (pixel >> 24 < 0xD0)
            pixel = 0;
    return VisibleBox(image);
}

Image InWhite(Image image) {
    for (std::uint32_t& pixel : image.Pixels)
        pixel |= 0x00FFFFFF;
    return image;
}

// Turns the files of one figure into its frames, each file once.
class FrameCutter {
public:
    FrameCutter(const ArtMap& map, const FigureArt& art) : map(map), art(art) {
        const Image standing = Load(art.File);
        const PixelBox body = SolidBox(standing);
        // At least 1, so that a picture with nothing solid in it does not divide by zero below.
        const auto pixels = static_cast<float>(std::max(body.Bottom - body.Top, 1));
        unitsInPixel = art.Height > 0 ? art.Height / pixels : usualUnitsInPixel;
        // The floor line lies 2 pixels above the lowest solid row: 72 pixels high with Bottom at
        // 60 gives 60 - 36 - 2 = 22.
        feet = static_cast<float>(body.Bottom) - static_cast<float>(standing.Height) / 2 - 2;
        if (art.Flies)
            feet += flight / unitsInPixel;
    }

    const FigureFrame& FrameOf(const std::string& file) {
        // A map keeps its elements in place, so references given out earlier stay valid when more
        // files are added.
        const auto [known, isNew] = frames.try_emplace(file);
        if (isNew)
            known->second = Cut(Load(file));
        return known->second;
    }

private:
    static constexpr float flight = 0.7f; // units above the floor

    Image Load(const std::string& file) const {
        Image image = WithoutShadow(LoadImage(file));
        if (image.IsEmpty()) {
            image = Pawn();
            if (!art.Team.empty())
                Tint(image, ColourFromText(art.Team));
            return image;
        }
        // Team and hair go by lists of shades, so they come before the steps that change all
        // colours.
        if (!art.Team.empty())
            ColourShades(image, map.TeamShades(), ColourFromText(art.Team));
        if (!art.Hair.empty())
            DyeShades(image, map.HairShades(), ColourFromText(art.Hair));
        if (art.Light != 1)
            Brighten(image, art.Light);
        if (!art.Tint.empty())
            Tint(image, ColourFromText(art.Tint));
        return image;
    }

    FigureFrame Cut(const Image& image) const {
        const PixelBox box = VisibleBox(image);
        const Vec2 middle(static_cast<float>(image.Width) / 2, static_cast<float>(image.Height) / 2 + feet);
        // Pixels count downwards and units upwards, so Bottom gives the lower edge. With the floor
        // line at row 58, a Bottom of 60 lies 2 pixels below the floor. The area is filled even
        // where the screen keeps no pictures, because Read takes the height from it.
        FigureFrame frame{.Area = {Vec2(box.Left - middle.x, middle.y - box.Bottom) * unitsInPixel,
                                   Vec2(box.Right - middle.x, middle.y - box.Top) * unitsInPixel}};
        Screen& screen = *Engine::Current().Platform().Screen;
        if (const Image seen = Cropped(image, box); screen.KeepsPictures() && !seen.IsEmpty()) {
            PicturePages& pages = Engine::Current().Drawing().PixelArtPages();
            frame.Picture = pages.Add(screen, seen);
            frame.Shape = pages.Add(screen, InWhite(seen));
        }
        return frame;
    }

    const ArtMap& map;
    const FigureArt& art;
    float unitsInPixel;
    float feet; // pixels from the middle of each picture down to the floor
    std::map<std::string, FigureFrame> frames;
};

} // namespace

std::shared_ptr<FigureSheet> FigureSheet::Read(Resources&, std::string_view name) {
    const auto map = Art();
    const FigureArt art = map->Figure(name).value_or(FigureArt{});
    FrameCutter cutter(*map, art);
    auto sheet = std::make_shared<FigureSheet>();
    sheet->standing = cutter.FrameOf(art.File);
    // Measured from the floor line, so for a figure that flies it includes the gap below it.
    sheet->height = std::max(sheet->standing.Area.Max.y, usualUnitsInPixel);
    if (!Engine::Current().Platform().Screen->KeepsPictures())
        return sheet;
    for (const ArtMap::Pose& pose : map->Poses(art)) {
        sheet->poses.push_back({pose.Name, {}});
        for (const std::string& file : pose.Files)
            sheet->poses.back().Frames.push_back(cutter.FrameOf(file));
    }
    return sheet;
}

// The first pose that fits wins, in the order of the map: "Walk" ahead of "WalkBack" would take
// the clips of both. The span points into this sheet and must not outlive it.
std::span<const FigureFrame> FigureSheet::Frames(std::string_view clip) const {
    for (const Pose& pose : poses)
        if (clip.starts_with(pose.Name))
            return pose.Frames;
    return {};
}

} // namespace engine
