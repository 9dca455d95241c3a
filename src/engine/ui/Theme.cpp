#include "engine/ui/Theme.h"

#include "engine/platform/PixelUnits.h"
#include "engine/records/Derive.h"
#include "engine/templates/Style.h"
#include "engine/ui/ThemeFile.h"

#include <algorithm>
#include <cstdio>

DESCRIBE(engine::themefile::Font);
DESCRIBE(engine::themefile::Shape);
DESCRIBE(engine::themefile::Frame);
DESCRIBE(engine::themefile::Theme);

namespace engine {

namespace {

FrameShape ShapeOf(const themefile::Shape& shape, const auto& colourOf) {
    FrameShape made{shape.Inset,  shape.Lift,  shape.Radius,           shape.Line, shape.Blur,
                    shape.Inside, shape.Grain, colourOf(shape.Colour), {},         {}};
    made.Foot = shape.Foot.empty() ? made.Head : colourOf(shape.Foot);
    for (const List<float>& point : shape.Points)
        made.Points.push_back({point[0], point[1]});
    return made;
}

std::string DigitsOf(const Colour& colour) {
    const std::uint32_t pixel = PixelOf(colour);
    char digits[16];
    std::snprintf(digits, sizeof digits, "#%02X%02X%02X%02X", pixel & 0xFF, pixel >> 8 & 0xFF,
                  pixel >> 16 & 0xFF, pixel >> 24);
    return digits;
}

std::optional<Colour> ReadColour(std::string_view text) { return CurrentTheme()->ColourOf(text); }

} // namespace

std::shared_ptr<Theme> Theme::Read(const Resources& files, std::string_view path) {
    auto theme = std::make_shared<Theme>();
    const auto text = files.Bytes(std::string(path) + ".json");
    if (!text)
        return theme;
    const JsonValue json = JsonValue::Parse(*text);
    const auto file = json.As<themefile::Theme>();
    theme->styles = json["Styles"];

    for (const auto& [name, digits] : file.Colours)
        theme->colours[name] = ColourFromText(digits);
    for (const auto& [digits, name] : file.TextColours)
        theme->textColours[PixelOf(ColourFromText(digits))] = theme->ColourOf(name);
    for (const auto& [name, fonts] : file.Fonts)
        for (const themefile::Font& font : fonts)
            theme->fonts[name].push_back({font.File, {font.Languages.begin(), font.Languages.end()}});
    for (const auto& [name, frame] : file.Frames) {
        // What a frame is like may itself be like another; colours nearer to it go first.
        const themefile::Frame* model = &frame;
        std::vector<const Map<std::string, std::string>*> colours{&frame.Colours};
        while (!model->Like.empty() && colours.size() < 8) {
            model = &file.Frames.At(model->Like);
            colours.push_back(&model->Colours);
        }
        const auto colourOf = [&](const std::string& colour) {
            for (const auto* own : colours)
                if (const std::string* found = own->Find(colour))
                    return theme->ColourOf(*found);
            return theme->ColourOf(colour);
        };
        const auto made = std::make_shared<Frame>(
            Frame{{model->Width, model->Height}, model->Edge, model->Repeats, {}, model->Disabled});
        for (const themefile::Shape& shape : model->Shapes)
            made->Shapes.push_back(ShapeOf(shape, colourOf));
        auto& all = theme->allFrames;
        const auto same = std::ranges::find_if(all, [&](const auto& known) { return *known == *made; });
        theme->frames[name] = same != all.end() ? *same : all.emplace_back(made);
    }
    return theme;
}

std::shared_ptr<const Theme> CurrentTheme() { return Files().Load<Theme>("theme"); }

JsonValue StyleOf(std::string_view component, std::string_view style) {
    return CurrentTheme()->StyleOf(component, style);
}

const ScalarInfo& DescribeScalar(Tag<Colour>) {
    static const auto info = ScalarInfo::Of<Colour>("Colour", &DigitsOf, &ReadColour);
    return info;
}

JsonValue Theme::StyleOf(std::string_view component, std::string_view style) const {
    return styles[component][style];
}

Colour Theme::ColourOf(std::string_view nameOrDigits) const {
    const auto found = colours.find(nameOrDigits);
    return found == colours.end() ? ColourFromText(nameOrDigits) : found->second;
}

Colour Theme::TextColourFor(Colour wanted) const {
    const auto found = textColours.find(PixelOf({wanted.R, wanted.G, wanted.B, 1}));
    if (found == textColours.end())
        return wanted;
    const Colour& own = found->second;
    return {own.R, own.G, own.B, wanted.A};
}

const std::vector<FontFile>& Theme::FontOf(std::string_view name) const {
    static const std::vector<FontFile> none;
    auto found = fonts.find(name);
    if (found == fonts.end())
        found = fonts.find("Text");
    return found == fonts.end() ? none : found->second;
}

std::shared_ptr<const Frame> Theme::FrameOf(std::string_view name) const {
    const auto found = frames.find(name);
    return found == frames.end() ? nullptr : found->second;
}

} // namespace engine
