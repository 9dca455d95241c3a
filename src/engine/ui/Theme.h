// The looks that all windows share, from one file, content/theme.json: colours and fonts by name,
// settings that templates take over with "Style", and the frames, buttons, bars and marks, each
// drawn from a few shapes.
//
// A theme stays as it is while an engine runs. What it lacks looks plain, and is never an error.
#pragma once

#include "engine/core/Math.h"
#include "engine/records/JsonValue.h"
#include "engine/resources/Resources.h"
#include "engine/ui/drawing/FrameShapes.h"

#include <map>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

struct FontFile {
    std::string File;
    std::vector<std::string> Languages; // of a collection's faces, in order; two-letter codes
};

class Theme : public Resource {
public:
    // By name or digits, "#RRGGBB"; white for anything else.
    Colour ColourOf(std::string_view nameOrDigits) const;
    // What a text shows for a colour that it asks for: its pure red, green and blue do not suit wood.
    Colour TextColourFor(Colour wanted) const;
    // Any other name is the font for "Text".
    const std::vector<FontFile>& FontOf(std::string_view name) const;
    // Null where there is none of that name.
    std::shared_ptr<const Frame> FrameOf(std::string_view name) const;
    // Each once, whatever names it has, in the order of the file.
    const std::vector<std::shared_ptr<const Frame>>& AllFrames() const { return allFrames; }

    // Settings for a class of components, missing where there are none of that name.
    JsonValue StyleOf(std::string_view component, std::string_view style) const;

    static std::shared_ptr<Theme> Read(const Resources& files, std::string_view path);

private:
    JsonValue styles;
    std::map<std::string, Colour, std::less<>> colours;
    std::map<std::uint32_t, Colour> textColours; // by the wanted colour's pixel
    std::map<std::string, std::vector<FontFile>, std::less<>> fonts;
    std::map<std::string, std::shared_ptr<const Frame>, std::less<>> frames;
    std::vector<std::shared_ptr<const Frame>> allFrames;
};

// That of the running engine.
std::shared_ptr<const Theme> CurrentTheme();

} // namespace engine
