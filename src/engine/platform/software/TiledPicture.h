// The pixels of a surface in memory, drawn late and in tiles.
//
// What is drawn waits until somebody needs the picture. By then each tile has a digest of all that is drawn
// there, and one whose digest is still the same keeps its pixels.
#pragma once

#include "engine/platform/software/Crew.h"
#include "engine/platform/software/Raster.h"

#include <memory>

namespace engine {

class TiledPicture {
public:
    TiledPicture(int width, int height);

    // The picture, and for one that was uploaded whole also its halves, for drawing it small.
    std::vector<Pixmap> Sizes;
    // Of one that was uploaded whole and has stayed so. Null: it changes by tile.
    std::uint64_t UploadNumber = 0;

    // New pixels were written there; no other upload has this number.
    void SetUploaded(const PixelBox& pixels, std::uint64_t number);
    // Whatever it shows, or was to show, will be covered.
    void StartAnew();
    void Clear(std::uint32_t colour);
    // Of the shapes that follow. The source must have been finished.
    void SetBrush(const RasterBrush& brush, std::shared_ptr<const TiledPicture> source);
    void Add(const RasterShape& shape);

    bool IsWaiting() const { return cleared || !brushes.empty(); }
    bool WaitsFor(const TiledPicture& source) const;
    // The result does not depend on the size of the crew.
    void Finish(Crew& crew);

    // What differs from the tiles that somebody has last seen. These are brought up to date; at first, or to
    // get the whole picture, there are none.
    std::vector<PixelBox> ChangesSince(std::vector<std::uint64_t>& seen) const;

private:
    struct Brush : RasterBrush {
        std::shared_ptr<const TiledPicture> Source;
    };
    struct Drawn {
        RasterShape Shape;
        PixelBox Box;
        std::size_t Brush;
    };

    std::uint64_t DigestOf(const PixelBox& pixels) const;
    PixelBox BoxOfTiles(int row, int first, int end) const;
    // Calls use(first, end) for each run of tiles in a row whose digests differ.
    template <class Use> void ForChanges(int row, const std::vector<std::uint64_t>& digests, Use use) const;
    void FinishRow(int row);

    int columns, rows;
    // A digest for each tile, row by row: of what it shows, and of what it is to show.
    std::vector<std::uint64_t> shown, next;

    std::optional<std::uint32_t> cleared;
    std::vector<Brush> brushes;
    std::uint64_t brushDigest = 0; // of the last one
    std::vector<Drawn> shapes;
    std::vector<std::vector<std::size_t>> inRow; // the shapes that touch each row of tiles
};

} // namespace engine
