#include "engine/pictures/ImageFile.h"

#include <SDL_image.h>

#include <fstream>
#include <memory>
#include <sstream>

namespace engine {

namespace {

using SurfacePointer = std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)>;

// Collects what SDL writes.
SDL_RWops* WriteTo(std::string& bytes) {
    SDL_RWops* const stream = SDL_AllocRW();
    stream->hidden.unknown.data1 = &bytes;
    stream->size = [](SDL_RWops*) -> Sint64 { return -1; };
    stream->seek = [](SDL_RWops*, Sint64, int) -> Sint64 { return -1; };
    stream->read = [](SDL_RWops*, void*, std::size_t, std::size_t) -> std::size_t { return 0; };
    stream->write = [](SDL_RWops* to, const void* data, std::size_t size, std::size_t count) {
        static_cast<std::string*>(to->hidden.unknown.data1)
            ->append(static_cast<const char*>(data), size * count);
        return count;
    };
    stream->close = [](SDL_RWops* done) {
        SDL_FreeRW(done);
        return 0;
    };
    return stream;
}

} // namespace

Image DecodeImage(std::string_view bytes) {
    SDL_RWops* const stream = SDL_RWFromConstMem(bytes.data(), static_cast<int>(bytes.size()));
    SurfacePointer pixels(stream ? IMG_Load_RW(stream, 1) : nullptr, SDL_FreeSurface);
    if (pixels && pixels->format->format != SDL_PIXELFORMAT_RGBA32)
        pixels.reset(SDL_ConvertSurfaceFormat(pixels.get(), SDL_PIXELFORMAT_RGBA32, 0));
    if (!pixels)
        return {};
    Image image{pixels->w, pixels->h, {}};
    image.Pixels.reserve(static_cast<std::size_t>(image.Width) * image.Height);
    for (int y = 0; y < image.Height; ++y) {
        const auto* const row = reinterpret_cast<const std::uint32_t*>(
            static_cast<const char*>(pixels->pixels) + y * pixels->pitch);
        image.Pixels.insert(image.Pixels.end(), row, row + image.Width);
    }
    return image;
}

Image LoadImage(const std::string& path) {
    std::ostringstream bytes;
    bytes << std::ifstream(path, std::ios::binary).rdbuf();
    return DecodeImage(bytes.view());
}

std::string EncodePng(const Image& image) {
    std::string bytes;
    const SurfacePointer pixels(
        SDL_CreateRGBSurfaceWithFormatFrom(const_cast<std::uint32_t*>(image.Pixels.data()), image.Width,
                                           image.Height, 32, image.Width * 4, SDL_PIXELFORMAT_RGBA32),
        SDL_FreeSurface);
    if (pixels)
        IMG_SavePNG_RW(pixels.get(), WriteTo(bytes), 1);
    return bytes;
}

} // namespace engine
