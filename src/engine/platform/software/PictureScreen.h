// A screen in memory, drawn without a graphics card. Its pictures are the same on every machine.
//
// What is drawn waits until the end of the frame, or until something else needs it (TiledPicture.h).
#pragma once

#include "engine/platform/software/TiledPicture.h"

namespace engine {

class PictureScreen : public Screen {
public:
    PictureScreen(int width, int height, int threads = 1);

    int Width() const override { return frame->Width; }
    int Height() const override { return frame->Height; }
    bool Draws() const override { return isWatched; }
    void SetWatched(bool watched) override { isWatched = watched; }
    bool KeepsPictures() const override { return true; }

    std::shared_ptr<Surface> Upload(const Image& image) override;
    void Update(Surface& surface, const Image& part, int left, int top) override;
    std::shared_ptr<Surface> MakeTarget(int width, int height) override;

    void SetTarget(Surface* target) override;
    void Clear(Colour colour) override;
    void SetClip(std::optional<Rect> pixels) override;
    void Draw(const Surface* picture, std::span<const Vertex> corners, std::span<const int> triangles,
              Blend blend) override;
    void Present() override;
    Image Read() override;

protected:
    // The last presented frame, premultiplied; opaque where everything was cleared with full alpha.
    const TiledPicture& Frame() const;
    void Resize(int width, int height);

private:
    TiledPicture& Canvas();
    void Finish(TiledPicture& picture);
    // What is to show a picture as it is now, before it changes.
    void FinishReadersOf(const TiledPicture& picture);

    Crew crew;
    bool isWatched = true;
    std::shared_ptr<Surface> frame;
    Surface* target;
    PixelBox clip;
    std::vector<RasterCorner> points; // of one call of Draw
    std::uint64_t uploads = 0;
    std::vector<std::shared_ptr<TiledPicture>> waiting; // to be finished
};

} // namespace engine
