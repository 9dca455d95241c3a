#include "engine/world/FigureSheet.h"

#include "engine/core/Engine.h"
#include "engine/pictures/ImageEdits.h"
#include "engine/pictures/ImageFile.h"
#include "engine/world/Drawing.h"

namespace engine {

namespace {

constexpr float usualHeight = 1.8f; // units
constexpr float usualPixels = 50;   // of a standing person in the art

// A pawn, in place of a figure that nobody has drawn.
Image Pawn() {
    constexpr int side = 72;
    Image image{side, side, std::vector<std::uint32_t>(side * side)};
    for (int y = 0; y < side; ++y) {
        for (int x = 0; x < side; ++x) {
            const Vec2 at(x + 0.5f - side / 2, y + 0.5f);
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

// The rows that show more than a shadow.
PixelBox SolidBox(Image image) {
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

} // namespace

std::shared_ptr<FigureSheet> FigureSheet::Read(Resources&, std::string_view name) {
    auto sheet = std::make_shared<FigureSheet>();
    sheet->map = Art();
    sheet->art = sheet->map->Figure(name).value_or(FigureArt{});
    const Image standing = sheet->Load(sheet->art.File);
    const PixelBox body = SolidBox(standing);
    const auto pixels = static_cast<float>(std::max(body.Bottom - body.Top, 1));
    sheet->height = sheet->art.Height > 0 ? sheet->art.Height : pixels * usualHeight / usualPixels;
    sheet->unitsInPixel = sheet->height / pixels;
    sheet->feet = static_cast<float>(body.Bottom) - static_cast<float>(standing.Height) / 2 - 1;
    return sheet;
}

Image FigureSheet::Load(const std::string& file) const {
    Image image = LoadImage(file);
    if (image.IsEmpty()) {
        image = Pawn();
        if (!art.Team.empty())
            Tint(image, ColourFromText(art.Team));
        return image;
    }
    if (!art.Team.empty())
        ColourShades(image, map->TeamShades(), ColourFromText(art.Team));
    if (!art.Tint.empty())
        Tint(image, ColourFromText(art.Tint));
    return image;
}

const std::vector<FigureFrame>& FigureSheet::Frames(std::string_view clip) const {
    if (const auto known = byClip.find(clip); known != byClip.end())
        return *known->second;
    std::vector<std::string> files = map->Frames(art, clip);
    if (files.empty())
        files = {""};
    auto& frames = byFiles[files];
    if (!frames) {
        auto cut = std::make_shared<Frameset>();
        for (const std::string& file : files)
            cut->push_back(Cut(Load(file)));
        frames = cut;
    }
    return *byClip.emplace(clip, frames).first->second;
}

FigureFrame FigureSheet::Cut(const Image& image) const {
    const PixelBox box = VisibleBox(image);
    const Vec2 middle(static_cast<float>(image.Width) / 2, static_cast<float>(image.Height) / 2 + feet);
    const Image seen = Doubled(Cropped(image, box));
    Screen& screen = *Engine::Current().Platform().Screen;
    PicturePages& pages = Engine::Current().Drawing().Pages();
    return {pages.Add(screen, seen),
            pages.Add(screen, InWhite(seen)),
            {Vec2(box.Left - middle.x, middle.y - box.Bottom) * unitsInPixel,
             Vec2(box.Right - middle.x, middle.y - box.Top) * unitsInPixel}};
}

} // namespace engine
