/*
 * Finds a picture by name, settles its natural size at once and leaves its pixels to the loader.
 * Read asks the art mapping first and otherwise tries files with known endings; either way it gets
 * an ImageSource, a size together with the work that makes the pixels. The size comes from the
 * head of the file where possible, so CropOf and HexCarpetSize have to foretell what Edited will
 * later produce. Edited applies the mapping's changes in a fixed order, and Refined enlarges small
 * art afterwards.
 */
#include "engine/pictures/Picture.h"

#include "engine/core/Engine.h"
#include "engine/pictures/ArtMap.h"
#include "engine/pictures/ImageEdits.h"
#include "engine/pictures/ImageFile.h"
#include "engine/platform/FileBytes.h"
#include "engine/world/Drawing.h"

namespace engine {

namespace {

constexpr int carpetPairs = 4, carpetRows = 4;

// The art is small. Drawn in its natural size on a fine screen, it has to have a pixel for each there.
Image Refined(Image image, float naturalSide) {
    // Art of 32 pixels with a natural side of 100 aims at 150, so it goes through 64 and 128 to
    // 256. Art that is already above largestRefined on its longer side stays as it is. An empty
    // image would never reach the goal, so the loop leaves it alone.
    constexpr float pixelsInUnit = 1.5f;
    constexpr int largestRefined = 256;
    while (!image.IsEmpty() && std::max(image.Width, image.Height) <= largestRefined &&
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
    // Hex tiles stay full squares, without the rounded corners that the loop below cuts.
    if (art.Hexes)
        return tile;
    const float corner = static_cast<float>(side) / 5;
    const float middle = static_cast<float>(side) / 2;
    for (int y = 0; y < side; ++y) {
        for (int x = 0; x < side; ++x) {
            // How far the pixel's centre lies outside an inner square that is smaller by the
            // corner's radius on each side; inside it this is zero. Its length is then the
            // distance that rounds the corner.
            const Vec2 beyond =
                glm::max(glm::abs(Vec2(x + 0.5f, y + 0.5f) - middle) - (middle - corner), Vec2(0));
            // Fades over one pixel at the rim. With a side of 64 the radius is 12.8: the corner
            // pixel is 17.4 away and vanishes, one in the middle of an edge is 12.3 away and gets
            // 0.5.
            colour.A = std::clamp(corner - glm::length(beyond), 0.0f, 1.0f);
            tile.Pixels[static_cast<std::size_t>(y) * side + x] = PixelOf(colour);
        }
    }
    return tile;
}

// The mapping gives left, top, width and height, while a box wants right and bottom: 10, 20, 30,
// 40 becomes 10, 20, 40, 60. A list of another length means the whole image. Edited and SourceOf
// both ask here, so that the foretold size matches the pixels.
PixelBox CropOf(const PictureArt& art, const Image& image) {
    const PixelBox whole{0, 0, image.Width, image.Height};
    const std::vector<int>& crop = art.Crop;
    return crop.size() == 4 ? Common(whole, {crop[0], crop[1], crop[0] + crop[2], crop[1] + crop[3]}) : whole;
}

// The order matters. Crop counts in pixels of the finished carpet, Trim looks at what the crop has
// left, and Grey comes before Tint so that the tint keeps its colour. A new step that changes the
// size also needs its counterpart in SourceOf.
Image Edited(Image image, const PictureArt& art, std::span<const std::uint32_t> teamShades) {
    if (art.IsPixelArt)
        image = WithoutShadow(std::move(image));
    if (art.Hexes)
        image = HexCarpet(image, carpetPairs, carpetRows);
    if (!art.Crop.empty())
        image = Cropped(image, CropOf(art, image));
    if (art.Trim)
        image = Cropped(image, VisibleBox(image));
    if (!art.Team.empty())
        ColourShades(image, teamShades, ColourFromText(art.Team));
    if (!art.Cloth.empty())
        DyeCloth(image, ColourFromText(art.Cloth));
    if (art.IsGrey)
        Grey(image);
    if (!art.Tint.empty())
        Tint(image, ColourFromText(art.Tint));
    return image;
}

// A picture's size in pixels, and the work that makes them.
struct ImageSource {
    int Width = 0, Height = 0;
    std::function<Image()> Make;
    bool IsEmpty() const { return Width <= 0 || Height <= 0; }
};

ImageSource SourceOf(Image image) {
    // Braces evaluate from left to right, so both sizes are read before the image is moved into
    // the lambda. Each call returns a copy.
    return {image.Width, image.Height, [image = std::move(image)] { return image; }};
}

// It decodes at once only where the head of the file does not tell the size.
ImageSource SourceOf(std::string_view head, std::function<Image()> decode, const PictureArt& art,
                     const ArtMap& map) {
    // What Trim leaves depends on the pixels, so no head can tell that size.
    std::optional<Image> whole = art.Trim ? std::nullopt : MeasureImage(head);
    // Takes its own copy of the art entry, as the work may run on another thread after Read has
    // returned.
    auto make = [decode = std::move(decode), art, shades = map.TeamShades()] {
        return Edited(decode(), art, shades);
    };
    if (!whole)
        return SourceOf(make());
    // Carpet first and crop second, as in Edited.
    if (art.Hexes)
        whole = HexCarpetSize(*whole, carpetPairs, carpetRows);
    const PixelBox part = CropOf(art, *whole);
    return {part.Right - part.Left, part.Bottom - part.Top, std::move(make)};
}

// Whoever makes the pixels reads the rest of the file.
ImageSource SourceOf(const PictureArt& art, const ArtMap& map) {
    std::string head = FileBytes(art.File, 1024).value_or("");
    // Formats that MeasureImage does not know come this way too. They are then decoded at once,
    // and the loader later gets the finished image.
    if (!MeasureImage(head)) // a JPEG may begin with long notes
        head = FileBytes(art.File).value_or("");
    return SourceOf(head, [file = art.File] { return LoadImage(file); }, art, map);
}

} // namespace

std::shared_ptr<Picture> Picture::Read(Resources& files, std::string_view path) {
    const auto map = Art();
    ImageSource source;
    PictureArt art;
    if (const auto known = map->Picture(path)) {
        art = *known;
        // An entry whose file yields no size falls back to the plain shape, which goes through
        // none of the edits.
        source = SourceOf(art, *map);
        if (source.IsEmpty())
            source = SourceOf(Plain(art));
    } else {
        // The first ending that yields a size wins, so a .png goes before a .jpg of the same name.
        // The lambda holds on to the bytes for the decoding to come.
        for (const std::string_view ending : {".png", ".jpg", ".webp", ".svg"})
            if (const auto bytes = files.Bytes(std::string(path) + std::string(ending));
                bytes && source.IsEmpty())
                source = SourceOf(*bytes, [bytes] { return DecodeImage(*bytes); }, art, *map);
    }
    if (source.IsEmpty())
        return nullptr;

    auto picture = std::make_shared<Picture>();
    const float fileSide = static_cast<float>(std::max(source.Width, source.Height));
    // The mapping's Size is for the longer side: a file of 200 by 100 with Size 50 has scale 0.25
    // and becomes 50 by 25. Very thin art could round to 0, so each side is at least 1.
    const float scale = art.Size > 0 ? art.Size / fileSide : 1;
    picture->Width = std::max(static_cast<int>(std::lround(static_cast<float>(source.Width) * scale)), 1);
    picture->Height = std::max(static_cast<int>(std::lround(static_cast<float>(source.Height) * scale)), 1);
    // Edges are given in pixels of the file and have to shrink or grow with it.
    if (art.Edges.size() == 4)
        picture->Fixed = {art.Edges[0] * scale, art.Edges[1] * scale, art.Edges[2] * scale,
                          art.Edges[3] * scale};
    // A screen that keeps no pictures needs only the sizes, so the work is dropped before it runs.
    if (!Engine::Current().Platform().Screen->KeepsPictures())
        return picture;

    Drawing& drawing = Engine::Current().Drawing();
    // Pixel art has pages of its own and skips Refined, so its pixels reach the page without that
    // enlargement.
    if (art.IsPixelArt)
        drawing.Loader().Load(picture, drawing.PixelArtPages(), std::move(source.Make));
    else
        drawing.Loader().Load(
            picture, drawing.Pages(),
            [make = std::move(source.Make), side = fileSide * scale] { return Refined(make(), side); });
    return picture;
}

} // namespace engine
