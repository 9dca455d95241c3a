// One font file: the measures of its glyphs, and their pictures at any size.
//
// Measures are in ems, so that a text is as wide on every screen and without one.
#pragma once

#include "engine/ui/text/GlyphPicture.h"

#include <cstdint>
#include <filesystem>
#include <memory>
#include <unordered_map>

namespace engine {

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

    // With a column for each place that the pen can have within a pixel.
    GlyphPicture DrawWide(std::uint32_t glyph, float pixelsInEm) const;

private:
    struct Handles;
    explicit Typeface(std::unique_ptr<Handles> handles);

    std::unique_ptr<Handles> handles;
    mutable std::unordered_map<std::uint32_t, float> advances;
    mutable std::unordered_map<std::uint64_t, float> kerning;
};

} // namespace engine
