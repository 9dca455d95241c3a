/*
 * Measures and renders the glyphs of one font face through FreeType, and asks HarfBuzz how far a
 * pair of characters shifts. Open loads the same font file into both libraries. Advance and
 * Kerning work in unscaled font units divided by the em, so the pixel size that DrawWide sets on
 * the shared face does not affect them. Their results stay in maps that const methods fill, so
 * const calls are still writes.
 */
#include "engine/ui/text/Typeface.h"

#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_ADVANCES_H
#include FT_OUTLINE_H
#include <hb.h>

#include <cmath>
#include <utility>

namespace engine {

namespace {

// FreeType counts in 1/64 of a pixel.
constexpr float fixedPoint = 64;

// Made at the first call and released at exit. If FreeType cannot start, the pointer stays null,
// and Open then gives no typeface.
FT_Library Library() {
    static const auto library = [] {
        FT_Library made = nullptr;
        FT_Init_FreeType(&made);
        return std::unique_ptr<FT_LibraryRec_, decltype(&FT_Done_FreeType)>(made, FT_Done_FreeType);
    }();
    return library.get();
}

template <class T, auto Release> struct Releaser {
    void operator()(T* held) const { Release(held); }
};
template <class T, auto Release> using Held = std::unique_ptr<T, Releaser<T, Release>>;

GlyphPicture Copied(const FT_GlyphSlotRec& drawn) {
    GlyphPicture picture{drawn.bitmap_left,
                         drawn.bitmap_top,
                         static_cast<int>(drawn.bitmap.width),
                         static_cast<int>(drawn.bitmap.rows),
                         {}};
    picture.Coverage.reserve(static_cast<std::size_t>(picture.Width) * picture.Height);
    for (int y = 0; y < picture.Height; ++y) {
        // The pitch, not the width, leads from row to row, as rows may be padded; the copy leaves
        // the padding out. A copy is needed because the next glyph loaded into the face reuses
        // this bitmap.
        const std::uint8_t* const row = drawn.bitmap.buffer + y * drawn.bitmap.pitch;
        picture.Coverage.insert(picture.Coverage.end(), row, row + picture.Width);
    }
    return picture;
}

} // namespace

struct Typeface::Handles {
    Held<FT_FaceRec_, FT_Done_Face> Face;
    Held<hb_font_t, hb_font_destroy> Shaper;
    Held<hb_buffer_t, hb_buffer_destroy> Pair;
    float PixelsInEm = 0; // that the face is set to
};

Typeface::Typeface(std::unique_ptr<Handles> handles) : handles(std::move(handles)) {}
// Defined here because unique_ptr needs the complete Handles to destroy it.
Typeface::~Typeface() = default;

std::unique_ptr<Typeface> Typeface::Open(const std::filesystem::path& file, int index) {
    FT_Face face = nullptr;
    if (!Library() || FT_New_Face(Library(), file.c_str(), index, &face) != 0)
        return nullptr;
    auto handles = std::make_unique<Handles>();
    // Owned before the next check, so that returning early releases the face.
    handles->Face.reset(face);
    if (!FT_IS_SCALABLE(face))
        return nullptr;

    // HarfBuzz counts references: the font keeps the face and the face keeps the blob, so both
    // local holders may let go when Open ends.
    const Held<hb_blob_t, hb_blob_destroy> bytes(hb_blob_create_from_file(file.c_str()));
    const Held<hb_face_t, hb_face_destroy> tables(hb_face_create(bytes.get(), static_cast<unsigned>(index)));
    // A new font's scale is its units per em, which is why Kerning divides positions by that.
    handles->Shaper.reset(hb_font_create(tables.get()));
    handles->Pair.reset(hb_buffer_create());
    return std::unique_ptr<Typeface>(new Typeface(std::move(handles)));
}

std::uint32_t Typeface::GlyphOf(char32_t character) const {
    return FT_Get_Char_Index(handles->Face.get(), character);
}

float Typeface::Advance(std::uint32_t glyph) const {
    const auto [known, isNew] = advances.try_emplace(glyph, 0.0f);
    if (isNew) {
        FT_Fixed units = 0;
        // Without scaling the result is in font units: 1024 in an em of 2048 gives 0.5. On failure
        // units stays 0, and that is cached too.
        FT_Get_Advance(handles->Face.get(), glyph, FT_LOAD_NO_SCALE, &units);
        known->second = static_cast<float>(units) / handles->Face->units_per_EM;
    }
    return known->second;
}

float Typeface::Kerning(char32_t left, char32_t right) const {
    // The left character fills the upper 32 bits, so a pair and its reverse have separate entries.
    const auto [known, isNew] = kerning.try_emplace(std::uint64_t(left) << 32 | right, 0.0f);
    if (isNew) {
        const char32_t characters[] = {left, right};
        hb_buffer_t* const pair = handles->Pair.get();
        hb_buffer_reset(pair);
        hb_buffer_add_utf32(pair, reinterpret_cast<const std::uint32_t*>(characters), 2, 0, 2);
        hb_buffer_guess_segment_properties(pair);
        // A ligature would merge the pair into one glyph, and there would be no first advance to
        // compare.
        const hb_feature_t noLigatures{HB_TAG('l', 'i', 'g', 'a'), 0, 0, HB_FEATURE_GLOBAL_END};
        hb_shape(handles->Shaper.get(), pair, &noLigatures, 1);
        unsigned count = 0;
        const hb_glyph_position_t* const places = hb_buffer_get_glyph_positions(pair, &count);
        // Kerning shows as a change in the first glyph's advance: 1100 units shaped against 1200
        // alone, in an em of 2000, gives -0.05. With another count of glyphs the pair keeps 0.
        if (count == 2)
            known->second = static_cast<float>(places[0].x_advance) / handles->Face->units_per_EM -
                            Advance(GlyphOf(left));
    }
    return known->second;
}

GlyphPicture Typeface::DrawWide(std::uint32_t glyph, float pixelsInEm) const {
    const FT_Face face = handles->Face.get();
    // The face is resized when the size differs from the last one drawn. At 72 dots per inch a
    // point is a pixel, so 16 pixels are passed as 1024.
    if (std::exchange(handles->PixelsInEm, pixelsInEm) != pixelsInEm)
        FT_Set_Char_Size(face, 0, std::lround(pixelsInEm * fixedPoint), 72, 72);
    // Light hinting sharpens what lies flat and leaves the widths alone.
    if (FT_Load_Glyph(face, glyph, FT_LOAD_TARGET_LIGHT | FT_LOAD_NO_BITMAP) != 0)
        return {};
    // The matrix is in 16.16 fixed point, where 0x10000 is 1. It stretches x alone, after hinting
    // and before rendering, so the extra columns hold real detail of the outline.
    constexpr FT_Fixed one = 0x10000;
    const FT_Matrix widening{penPlaces * one, 0, 0, one};
    FT_Outline_Transform(&face->glyph->outline, &widening);
    return FT_Render_Glyph(face->glyph, FT_RENDER_MODE_NORMAL) == 0 ? Copied(*face->glyph) : GlyphPicture();
}

} // namespace engine
