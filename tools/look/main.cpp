// Draws a template without a window, to see how it looks on any screen:
//
//     build/play/bin/look UI2/Parts/Question question.png 1080x2340 ko
#include "data/SpecManagers.h"
#include "data/SpecOrder.h"
#include "engine/core/Engine.h"
#include "engine/pictures/ImageFile.h"
#include "engine/platform/Headless.h"
#include "engine/platform/Screen.h"
#include "engine/ui/Root.h"
#include "engine/ui/text/Font.h"

#include <cstdio>
#include <fstream>

namespace {

using namespace engine;

// Instantiates the template under a fresh root, runs a few frames and writes the screen as a PNG.
// Returns 1 if the template can't be instantiated, and throws on a malformed size.
int Look(std::string_view path, const char* file, std::string_view size, std::string_view language) {
    HeadlessSettings settings{.IsDrawn = true, .Language = std::string(language)};
    // Both numbers must be read: "1080x" yields one and throws. This comes before the engine
    // because the platform is made from these settings.
    if (std::sscanf(std::string(size).c_str(), "%dx%d", &settings.Width, &settings.Height) != 2)
        throw std::runtime_error("A size is written like 720x1280.");
    Engine engine(MakeHeadlessPlatform(settings), {});
    SetTextLanguage(language);
    inn::SpecManagers specs; // for the captions
    // Any language other than ko and id gets English captions.
    specs.Reader.Language = language == "ko"   ? inn::LanguageType::Korean
                            : language == "id" ? inn::LanguageType::Indonesian
                                               : inn::LanguageType::English;
    CreateSpecManagers(specs, inn::SpecStep::BeforeDownload);

    Object& root = Object::Make("Root");
    root.Add<Root>();
    if (!Instantiate(path, root))
        return 1;
    // Three frames advance the clock by 0.05 seconds before the picture is taken.
    for (int frame = 0; frame < 3; ++frame)
        engine.Frame(1.0 / 60);
    // Without binary mode, Windows would expand each newline byte and spoil the PNG.
    std::ofstream(file, std::ios::binary) << EncodePng(engine.Platform().Screen->Read());
    return 0;
}

} // namespace

int main(int count, char** words) {
    if (count < 3) {
        std::puts("look TEMPLATE FILE.png [WIDTHxHEIGHT [LANGUAGE]]");
        return 2;
    }
    try {
        // Arguments go by position, so a language can be given only after a size.
        return Look(words[1], words[2], count > 3 ? words[3] : "720x1280", count > 4 ? words[4] : "en");
    } catch (const std::exception& error) {
        std::fprintf(stderr, "%s\n", error.what());
        return 1;
    }
}
