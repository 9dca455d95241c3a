#include "engine/pictures/Picture.h"

#include "engine/core/Engine.h"
#include "engine/pictures/ArtMap.h"
#include "engine/pictures/ImageEdits.h"
#include "engine/pictures/ImageFile.h"
#include "engine/world/Drawing.h"

namespace engine {

namespace {

// The art is small. Drawn in its natural size on a fine screen, it has to have a pixel for each there.
Image Refined(Image image, float naturalSide) {
    constexpr float pixelsInUnit = 1.5f;
    constexpr int largestRefined = 256;
    while (std::max(image.Width, image.Height) <= largestRefined &&
           static_cast<float>(std::max(image.Width, image.Height)) < naturalSide * pixelsInUnit)
        image = Doubled(image);
    return image;
}

// In place of art that is not installed: a tile, or all of a floor or wall.
Image Plain(const PictureArt& art) {
    const int side = art.Size > 0 ? static_cast<int>(art.Size) : 64;
    Colour colour = art.Tint.empty() ? Colour{0.62f, 0.55f, 0.47f, 1} : ColourFromText(art.Tint);
    Image tile{side, side,
               std::vector<std::uint32_t>(static_cast<std::size_t>(side) * side, PixelOf(colour))};
    if (art.Hexes)
        return tile;
    const float corner = static_cast<float>(side) / 5;
    const float middle = static_cast<float>(side) / 2;
    for (int y = 0; y < side; ++y) {
        for (int x = 0; x < side; ++x) {
            const Vec2 beyond =
                glm::max(glm::abs(Vec2(x + 0.5f, y + 0.5f) - middle) - (middle - corner), Vec2(0));
            colour.A = std::clamp(corner - glm::length(beyond), 0.0f, 1.0f);
            tile.Pixels[static_cast<std::size_t>(y) * side + x] = PixelOf(colour);
        }
    }
    return tile;
}

Image Edited(Image image, const PictureArt& art, const ArtMap& map) {
    if (art.IsPixelArt)
        image = WithoutShadow(std::move(image));
    if (art.Hexes)
        image = HexCarpet(image, 4, 4);
    if (art.Crop.size() == 4)
        image =
            Cropped(image, {art.Crop[0], art.Crop[1], art.Crop[0] + art.Crop[2], art.Crop[1] + art.Crop[3]});
    if (art.Trim)
        image = Cropped(image, VisibleBox(image));
    if (!art.Team.empty())
        ColourShades(image, map.TeamShades(), ColourFromText(art.Team));
    if (!art.Tint.empty())
        Tint(image, ColourFromText(art.Tint));
    return image;
}

} // namespace

std::shared_ptr<Picture> Picture::Read(Resources& files, std::string_view path) {
    const auto map = Art();
    Image image;
    PictureArt art;
    if (const auto known = map->Picture(path)) {
        art = *known;
        image = Edited(LoadImage(art.File), art, *map);
        if (image.IsEmpty())
            image = Plain(art);
    } else {
        for (const std::string_view ending : {".png", ".jpg", ".webp", ".svg"})
            if (const auto bytes = files.Bytes(std::string(path) + std::string(ending));
                bytes && image.IsEmpty())
                image = DecodeImage(*bytes);
    }
    if (image.IsEmpty())
        return nullptr;

    auto picture = std::make_shared<Picture>();
    const float fileSide = static_cast<float>(std::max(image.Width, image.Height));
    const float scale = art.Size > 0 ? art.Size / fileSide : 1;
    picture->Width = std::max(static_cast<int>(std::lround(static_cast<float>(image.Width) * scale)), 1);
    picture->Height = std::max(static_cast<int>(std::lround(static_cast<float>(image.Height) * scale)), 1);
    if (art.Edges.size() == 4)
        picture->Fixed = {art.Edges[0] * scale, art.Edges[1] * scale, art.Edges[2] * scale,
                          art.Edges[3] * scale};

    Screen& screen = *Engine::Current().Platform().Screen;
    if (screen.KeepsPictures()) {
        Drawing& drawing = Engine::Current().Drawing();
        picture->IsOpaque =
            std::ranges::all_of(image.Pixels, [](std::uint32_t pixel) { return pixel >> 24 == 0xFF; });
        const auto place = art.IsPixelArt
                               ? drawing.PixelArtPages().Add(screen, image)
                               : drawing.Pages().Add(screen, Refined(std::move(image), fileSide * scale));
        picture->Page = place.Page;
        picture->Uv = place.Uv;
    }
    return picture;
}

} // namespace engine
