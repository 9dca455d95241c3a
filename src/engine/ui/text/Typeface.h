// One font file: the measures of its glyphs, and their pictures at any size.
//
// Measures are in ems, so that a text is as wide on every screen and without one.
#pragma once

#include <cstdint>
#include <filesystem>
#include <memory>
#include <unordered_map>
#include <vector>

namespace engine {

// How much of each pixel a glyph covers, rows from the top, and where it lies around the pen.
struct GlyphPicture {
    int Left = 0;
    int Top = 0; // pixels above the baseline
    int Width = 0;
    int Height = 0;
    std::vector<std::uint8_t> Coverage;
};

class Typeface {
public:
    // None where the file is missing or no font.
    static std::unique_ptr<Typeface> Open(const std::filesystem::path& file, int index);
    ~Typeface();

    // 0 where the font lacks the character.
    std::uint32_t GlyphOf(char32_t character) const;
    float Advance(std::uint32_t glyph) const;
    // What two neighbours move together or apart.
    float Kerning(char32_t left, char32_t right) const;

    // A pen that stands between two pixels gives a picture for just that place. With an outline the
    // glyph is wider by so many pixels on every side.
    GlyphPicture Draw(std::uint32_t glyph, float pixelsInEm, float penX, float outline) const;

private:
    struct Handles;
    explicit Typeface(std::unique_ptr<Handles> handles);

    std::unique_ptr<Handles> handles;
    mutable std::unordered_map<std::uint32_t, float> advances;
    mutable std::unordered_map<std::uint64_t, float> kerning;
};

} // namespace engine
