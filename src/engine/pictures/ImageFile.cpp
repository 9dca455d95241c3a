/*
 * Turns encoded pictures into 32-bit pixels and back through SDL, and reads sizes from file heads
 * without decoding. LoadImage fetches a file and hands its bytes to DecodeImage, which answers
 * with an empty image when decoding fails. MeasureImage looks at the first bytes to choose between
 * PNG, JPEG and SVG, each with its own way to the numbers. EncodePng lets SDL write through a
 * stream that appends to a string.
 */
#include "engine/pictures/ImageFile.h"

#include "engine/platform/FileBytes.h"

#include <SDL_image.h>

#include <charconv>
#include <memory>

namespace engine {

namespace {

using SurfacePointer = std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)>;

// Collects what SDL writes.
SDL_RWops* WriteTo(std::string& bytes) {
    SDL_RWops* const stream = SDL_AllocRW();
    stream->hidden.unknown.data1 = &bytes;
    // The string only grows at its end, so the stream reports an unknown size and refuses to seek
    // or read.
    stream->size = [](SDL_RWops*) -> Sint64 { return -1; };
    stream->seek = [](SDL_RWops*, Sint64, int) -> Sint64 { return -1; };
    stream->read = [](SDL_RWops*, void*, std::size_t, std::size_t) -> std::size_t { return 0; };
    stream->write = [](SDL_RWops* to, const void* data, std::size_t size, std::size_t count) {
        static_cast<std::string*>(to->hidden.unknown.data1)
            ->append(static_cast<const char*>(data), size * count);
        // SDL 2 counts whole items here, not bytes; a smaller number than asked for would mean a
        // failed write.
        return count;
    };
    stream->close = [](SDL_RWops* done) {
        SDL_FreeRW(done);
        return 0;
    };
    return stream;
}

// The highest byte comes first: 01 2C gives 1 * 256 + 44 = 300. Four bytes from 0x80000000 up turn
// negative, and MeasureImage then refuses the size.
int BigEndian(std::string_view bytes) {
    std::uint32_t number = 0;
    for (const char byte : bytes)
        number = number << 8 | static_cast<std::uint8_t>(byte);
    return static_cast<int>(number);
}

// A segment is a mark of two bytes and its length. That of the frame goes on with depth, height and width.
Image SizeOfJpeg(std::string_view segments) {
    constexpr int baselineFrame = 0xFFC0, progressiveFrame = 0xFFC2;
    // Nine bytes reach to the end of the width: mark 0-1, length 2-3, depth 4, height 5-6, width
    // 7-8.
    while (segments.size() >= 9 && segments.starts_with('\xFF')) {
        if (const int mark = BigEndian(segments.substr(0, 2));
            mark >= baselineFrame && mark <= progressiveFrame)
            return {BigEndian(segments.substr(7, 2)), BigEndian(segments.substr(5, 2))};
        // The length counts its own two bytes but not the mark, hence the 2. A segment that goes
        // on beyond the given bytes empties the view, which ends the loop without a size.
        segments.remove_prefix(std::min<std::size_t>(2 + BigEndian(segments.substr(2, 2)), segments.size()));
    }
    return {};
}

// An attribute's value; 0 where it is missing, or has a fraction or a unit.
int WholeNumberAfter(std::string_view tag, std::string_view start) {
    const std::size_t place = tag.find(start);
    if (place == tag.npos)
        return 0;
    tag.remove_prefix(place + start.size());
    int number = 0;
    const char* const end = std::from_chars(tag.begin(), tag.end(), number).ptr;
    // The number has to end at the closing quote: 24" gives 24, while 24px" and 24.5" give 0. A
    // number too large for an int leaves 0 as well.
    return end != tag.end() && *end == '"' ? number : 0;
}

} // namespace

Image DecodeImage(std::string_view bytes) {
    [[maybe_unused]] static const int once =
        IMG_Init(IMG_INIT_PNG | IMG_INIT_JPG); // or else two threads might both do it
    SDL_RWops* const stream = SDL_RWFromConstMem(bytes.data(), static_cast<int>(bytes.size()));
    // The 1 has SDL_image close the stream, whether or not it can decode it.
    SurfacePointer pixels(stream ? IMG_Load_RW(stream, 1) : nullptr, SDL_FreeSurface);
    if (pixels && pixels->format->format != SDL_PIXELFORMAT_RGBA32)
        pixels.reset(SDL_ConvertSurfaceFormat(pixels.get(), SDL_PIXELFORMAT_RGBA32, 0));
    if (!pixels)
        return {};
    Image image{pixels->w, pixels->h, {}};
    image.Pixels.reserve(static_cast<std::size_t>(image.Width) * image.Height);
    // Row by row, because a surface may pad its rows: the pitch is in bytes and can exceed Width *
    // 4.
    for (int y = 0; y < image.Height; ++y) {
        const auto* const row = reinterpret_cast<const std::uint32_t*>(
            static_cast<const char*>(pixels->pixels) + y * pixels->pitch);
        image.Pixels.insert(image.Pixels.end(), row, row + image.Width);
    }
    return image;
}

std::optional<Image> MeasureImage(std::string_view bytes) {
    // A PNG has 8 bytes of signature, then 4 of length and 4 of type for its first chunk, so the
    // width starts at 16 and the height at 20.
    constexpr std::size_t pngWidth = 16, pngHeight = 20;
    Image size;
    if (bytes.starts_with("\x89PNG") && bytes.size() >= pngHeight + 4) {
        size = {BigEndian(bytes.substr(pngWidth, 4)), BigEndian(bytes.substr(pngHeight, 4))};
    } else if (bytes.starts_with("\xFF\xD8")) {
        size = SizeOfJpeg(bytes.substr(2));
    } else if (bytes.starts_with("<svg")) {
        const std::string_view tag = bytes.substr(0, bytes.find('>'));
        // The space before each name keeps stroke-width=" from passing for the width.
        size = {WholeNumberAfter(tag, " width=\""), WholeNumberAfter(tag, " height=\"")};
    }
    return size.Width > 0 && size.Height > 0 ? std::optional(size) : std::nullopt;
}

Image LoadImage(const std::string& path) { return DecodeImage(FileBytes(path).value_or("")); }

std::string EncodePng(const Image& image) {
    std::string bytes;
    // The surface borrows the image's pixels and does not free them, so the image has to outlive
    // it. Saving only reads them, which is why the const may be cast away.
    const SurfacePointer pixels(
        SDL_CreateRGBSurfaceWithFormatFrom(const_cast<std::uint32_t*>(image.Pixels.data()), image.Width,
                                           image.Height, 32, image.Width * 4, SDL_PIXELFORMAT_RGBA32),
        SDL_FreeSurface);
    if (pixels)
        IMG_SavePNG_RW(pixels.get(), WriteTo(bytes), 1);
    return bytes;
}

} // namespace engine
