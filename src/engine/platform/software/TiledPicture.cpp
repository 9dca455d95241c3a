/*
 * Records clears and shapes instead of drawing them at once, and boils them down to one digest per
 * tile. SetBrush comes before Add, which mixes the last brush, the shape and the part it covers
 * into the tiles it touches. Finish redraws the tiles whose digest to be differs from the shown
 * one, then drops the record. ChangesSince makes the same comparison with digests that its caller
 * kept. A shape that shows another, changing picture takes in that one's shown digests, so a
 * change there reaches the tiles here.
 */
#include "engine/platform/software/TiledPicture.h"

#include <glm/common.hpp>

#include <bit>
#include <utility>

namespace engine {

namespace {

constexpr int tileWidth = 60;
constexpr int tileHeight = 32;
// So many tiles, a quarter of a usual window, are drawn by one thread: waking the others takes longer.
constexpr std::size_t mostAlone = 120;

// Folds the upper half of the 128-bit product onto the lower. The order of calls counts, so two
// shapes drawn the other way round give a tile another digest.
std::uint64_t Mixed(std::uint64_t digest, std::uint64_t value) {
    __extension__ using Wide = unsigned __int128;
    const Wide product = static_cast<Wide>(digest ^ value) * 0x9E3779B97F4A7C15;
    return static_cast<std::uint64_t>(product) ^ static_cast<std::uint64_t>(product >> 64);
}

std::uint64_t DigestOfClear(std::uint32_t colour) { return Mixed(1, colour); }
std::uint64_t DigestOfUpload(std::uint64_t number) { return Mixed(~0ull, number); }

std::uint64_t DigestOfBox(const PixelBox& box) {
    return Mixed(std::bit_cast<std::uint64_t>(std::array{box.Left, box.Top}),
                 std::bit_cast<std::uint64_t>(std::array{box.Right, box.Bottom}));
}

// The tiles that a box touches.
PixelBox TilesOf(const PixelBox& box) {
    // Right and bottom are exclusive and round up: a box from 50 to 130 touches columns 0 to 2, as
    // (130 + 59) / 60 is 3, while one that ends at 120 stops before column 2.
    return {box.Left / tileWidth, box.Top / tileHeight, (box.Right + tileWidth - 1) / tileWidth,
            (box.Bottom + tileHeight - 1) / tileHeight};
}

PixelBox BoundsOf(const RasterShape& shape, const PixelBox& clip) {
    Vec2 low = shape[0].Place, high = low;
    for (const RasterCorner& corner : shape) {
        low = glm::min(low, corner.Place);
        high = glm::max(high, corner.Place);
    }
    const Vec2 least(clip.Left, clip.Top), most(clip.Right, clip.Bottom);
    // Clamping comes before the cast, so far-off corners still fit an int. A shape from 120.5 to
    // 130 under a clip that ends at 100 gets 100 for both sides, and Add drops the empty box.
    const Vec2 from = glm::clamp(glm::floor(low), least, most);
    const Vec2 to = glm::clamp(glm::ceil(high), least, most);
    return {static_cast<int>(from.x), static_cast<int>(from.y), static_cast<int>(to.x),
            static_cast<int>(to.y)};
}

} // namespace

TiledPicture::TiledPicture(int width, int height) {
    Sizes.push_back({width, height, std::vector<std::uint32_t>(static_cast<std::size_t>(width) * height)});
    const PixelBox tiles = TilesOf({0, 0, width, height});
    columns = tiles.Right;
    rows = tiles.Bottom;
    // The new pixels are all zero, so the tiles start as if cleared to 0, and such a clear redraws
    // nothing at first.
    shown.assign(static_cast<std::size_t>(columns) * rows, DigestOfClear(0));
    next = shown;
    inRow.resize(rows);
}

void TiledPicture::SetUploaded(const PixelBox& pixels, std::uint64_t number) {
    const PixelBox tiles = TilesOf(pixels);
    for (int row = tiles.Top; row < tiles.Bottom; ++row)
        for (int column = tiles.Left; column < tiles.Right; ++column) {
            const std::size_t tile = static_cast<std::size_t>(row) * columns + column;
            // Setting both digests alike keeps Finish from drawing over the uploaded pixels.
            shown[tile] = next[tile] = DigestOfUpload(number);
        }
}

void TiledPicture::StartAnew() {
    cleared.reset();
    brushes.clear();
    shapes.clear();
    for (auto& row : inRow)
        row.clear();
    // Starting from zero forgets what lay beneath, so the same shapes added again give the same
    // digests and their tiles are kept. Without this, next goes on from what is shown, and shapes
    // count as drawn on top of it.
    std::ranges::fill(next, 0);
}

void TiledPicture::Clear(std::uint32_t colour) {
    StartAnew();
    cleared = colour;
    std::ranges::fill(next, DigestOfClear(colour));
}

void TiledPicture::SetBrush(const RasterBrush& brush, std::shared_ptr<const TiledPicture> source) {
    const Pixmap* const picture = brush.Picture;
    const std::array look{picture ? picture->Width : 0, picture && picture->IsPixelArt ? 1 : 0};
    brushDigest = Mixed(static_cast<std::uint64_t>(brush.Blend), std::bit_cast<std::uint64_t>(look));
    // An upload number stands for all the pixels of the source. Zero means that they change by
    // tile, and then Add looks at the tiles themselves.
    brushDigest = Mixed(brushDigest, source ? source->UploadNumber : 0);
    // The record shares ownership of the source, which therefore lives at least until the brushes
    // are dropped.
    brushes.push_back({brush, std::move(source)});
}

void TiledPicture::Add(const RasterShape& shape) {
    // StartAnew, Clear and Finish empty the brushes, so SetBrush has to be called again after each
    // of them before a shape is added.
    const Brush& brush = brushes.back();
    const PixelBox box = BoundsOf(shape, brush.Clip);
    if (box.IsEmpty())
        return;

    std::uint64_t digest = brushDigest;
    for (const RasterCorner& corner : shape) {
        digest = Mixed(digest, std::bit_cast<std::uint64_t>(corner.Place));
        digest = Mixed(digest, std::bit_cast<std::uint64_t>(corner.Texel));
        digest = Mixed(digest, corner.Tint);
    }
    const PixelBox tiles = TilesOf(box);
    const TiledPicture* const changing =
        brush.Source && brush.Source->UploadNumber == 0 ? brush.Source.get() : nullptr;
    const auto digestIn = [&](const PixelBox& part) {
        return changing->DigestOf(TexelsIn(part, shape, changing->Sizes.front()));
    };
    // For a few tiles, it is cheaper to look once at all that the shape shows.
    const bool isSmall = (tiles.Right - tiles.Left) * (tiles.Bottom - tiles.Top) <= 16;
    // Up to 16 tiles, say 4 by 4, share one digest of the whole source area, so a change in it
    // redraws them all. With 5 by 4, each tile looks up only its own part.
    if (changing && isSmall)
        digest = Mixed(digest, digestIn(box));
    for (int row = tiles.Top; row < tiles.Bottom; ++row) {
        // This is the index that the shape gets at the end of this method. The lists stay in
        // drawing order.
        inRow[row].push_back(shapes.size());
        for (int column = tiles.Left; column < tiles.Right; ++column) {
            std::uint64_t& tile = next[static_cast<std::size_t>(row) * columns + column];
            // A clip matters only where it cuts a tile.
            const PixelBox part = Common(box, BoxOfTiles(row, column, column + 1));
            // If a clip's left edge moves from 10 to 20 across a wide shape, column 0 gets another
            // part, but column 1, from 60 to 120, keeps its part and its digest.
            tile = Mixed(Mixed(tile, digest), DigestOfBox(part));
            if (changing && !isSmall)
                tile = Mixed(tile, digestIn(part));
        }
    }
    shapes.push_back({shape, box, brushes.size() - 1});
}

std::uint64_t TiledPicture::DigestOf(const PixelBox& pixels) const {
    const PixelBox tiles = TilesOf(pixels);
    std::uint64_t digest = 0;
    // Reads what the source shows, not what it is to show: shapes still waiting there would go
    // unnoticed.
    for (int row = tiles.Top; row < tiles.Bottom; ++row)
        for (int column = tiles.Left; column < tiles.Right; ++column)
            digest = Mixed(digest, shown[static_cast<std::size_t>(row) * columns + column]);
    return digest;
}

bool TiledPicture::WaitsFor(const TiledPicture& source) const {
    return std::ranges::any_of(brushes, [&](const Brush& brush) { return brush.Source.get() == &source; });
}

PixelBox TiledPicture::BoxOfTiles(int row, int first, int end) const {
    // The last tiles are cut at the picture's edge: at a width of 100, column 1 runs from 60 to
    // 100.
    return Common({first * tileWidth, row * tileHeight, end * tileWidth, (row + 1) * tileHeight},
                  {0, 0, Sizes.front().Width, Sizes.front().Height});
}

template <class Use>
void TiledPicture::ForChanges(int row, const std::vector<std::uint64_t>& digests, Use use) const {
    const std::size_t start = static_cast<std::size_t>(row) * columns;
    const auto isSame = [&](int column) { return digests[start + column] == shown[start + column]; };
    for (int first = 0; first < columns; ++first) {
        int end = first;
        while (end < columns && !isSame(end))
            ++end;
        if (end > first)
            use(BoxOfTiles(row, first, end));
        // The tile at end is known to be the same, so the loop may step over it. If tiles 1, 2 and
        // 4 differ, use gets the boxes of 1 to 2 and of 4.
        first = end;
    }
}

void TiledPicture::Finish(Crew& crew) {
    std::size_t changed = 0;
    for (std::size_t tile = 0; tile < next.size(); ++tile)
        changed += next[tile] != shown[tile];
    // Rows can go to different threads because each writes only its own pixels, has its own Raster
    // and merely reads the record.
    if (changed > mostAlone)
        crew.Share(rows, [this](int row) { FinishRow(row); });
    else
        for (int row = 0; row < rows; ++row)
            FinishRow(row);
    // Only now, since every row compares against the old digests. Next keeps its value, so later
    // shapes build on this picture.
    shown = next;
    cleared.reset();
    brushes.clear();
    shapes.clear();
    for (auto& row : inRow)
        row.clear();
}

void TiledPicture::FinishRow(int row) {
    Pixmap& canvas = Sizes.front();
    Raster raster;
    ForChanges(row, next, [&](const PixelBox& window) {
        if (cleared)
            for (int y = window.Top; y < window.Bottom; ++y)
                std::fill_n(&canvas.Pixels[static_cast<std::size_t>(y) * canvas.Width + window.Left],
                            window.Right - window.Left, *cleared);
        for (const std::size_t number : inRow[row]) {
            const Drawn& drawn = shapes[number];
            // The list of the row has settled the vertical overlap, so only left and right are
            // left to test.
            if (drawn.Box.Left < window.Right && drawn.Box.Right > window.Left)
                raster.Draw(drawn.Shape, brushes[drawn.Brush], canvas, window);
        }
    });
}

std::vector<PixelBox> TiledPicture::ChangesSince(std::vector<std::uint64_t>& seen) const {
    std::vector<PixelBox> changes;
    // An empty list has the wrong size too, and so yields the whole picture.
    if (seen.size() != shown.size())
        changes.push_back({0, 0, Sizes.front().Width, Sizes.front().Height});
    else
        for (int row = 0; row < rows; ++row)
            ForChanges(row, seen, [&](const PixelBox& box) { changes.push_back(box); });
    seen = shown;
    return changes;
}

} // namespace engine
