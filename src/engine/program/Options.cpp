/*
 * Turns the command line into ProgramOptions by way of a table that gives each option its setter,
 * whether it takes a value, and the option it depends on. ReadOptions applies the words from left
 * to right and checks the dependencies at the end. Bad input ends in a BadOption with a message
 * for the user.
 */
#include "engine/program/Options.h"

#include <algorithm>
#include <charconv>
#include <optional>
#include <string_view>
#include <vector>

namespace engine {

namespace {

template <class Number> std::optional<Number> NumberFrom(std::string_view text) {
    Number number{};
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    // The whole text must be the number: "12px" and an empty text give nothing.
    return error == std::errc() && end == text.data() + text.size() ? std::optional(number) : std::nullopt;
}

void SetSize(ProgramOptions& options, std::string_view text) {
    constexpr int largest = 8192;
    const auto cross = std::min(text.find('x'), text.size());
    const auto width = NumberFrom<int>(text.substr(0, cross));
    // For "720x1280" the cross is at 3 and the height starts at 4. Without a cross, as in "720",
    // the inner min keeps the start within the text, the height is empty and the size is refused.
    const auto height = NumberFrom<int>(text.substr(std::min(cross + 1, text.size())));
    if (!width || !height || std::min(*width, *height) < 1 || std::max(*width, *height) > largest)
        throw BadOption("--size needs a width and a height in pixels, such as 720x1280");
    options.Width = *width;
    options.Height = *height;
}

void SetTimeout(ProgramOptions& options, std::string_view text) {
    const auto seconds = NumberFrom<double>(text);
    // Put this way round, the test also refuses "nan", which from_chars accepts.
    if (!seconds || !(*seconds > 0))
        throw BadOption("--timeout needs a number of seconds");
    options.Timeout = *seconds;
}

struct OptionInfo {
    std::string_view Name;
    bool HasValue;
    void (*Set)(ProgramOptions& options, std::string_view value);
    // Must be spelled like the Name of another entry, since ReadOptions looks for it among the
    // given ones.
    std::string_view Partner = {}; // means something only beside this one
};

constexpr OptionInfo known[] = {
    {"--server", true, [](ProgramOptions& options, std::string_view value) { options.Server = value; }},
    {"--data", true, [](ProgramOptions& options, std::string_view value) { options.Data = value; }},
    {"--language", true, [](ProgramOptions& options, std::string_view value) { options.Language = value; }},
    {"--size", true, SetSize},
    {"--headless", false, [](ProgramOptions& options, std::string_view) { options.IsHeadless = true; }},
    {"--fast", false, [](ProgramOptions& options, std::string_view) { options.IsFast = true; }, "--headless"},
    {"--until", true, [](ProgramOptions& options, std::string_view value) { options.Until = value; }},
    {"--timeout", true, SetTimeout, "--until"},
    {"--shot", true, [](ProgramOptions& options, std::string_view value) { options.Shot = value; }},
    {"--timings", false, [](ProgramOptions& options, std::string_view) { options.IsTimed = true; }},
};

} // namespace

ProgramOptions ReadOptions(std::span<const char* const> words) {
    ProgramOptions options;
    std::vector<const OptionInfo*> given;
    for (std::size_t i = 0; i < words.size(); ++i) {
        const std::string name = words[i];
        const auto option = std::ranges::find(known, name, &OptionInfo::Name);
        if (option == std::end(known))
            throw BadOption("There is no option " + name + "; ./play --help lists them all");
        std::string_view value;
        if (option->HasValue) {
            // Steps onto the value, so that the loop doesn't take it for an option. At the end of
            // the words, value stays empty and is refused below.
            if (++i < words.size())
                value = words[i];
            // In "--data --fast" the value was forgotten, so the next option is not swallowed as a
            // folder name.
            if (value.empty() || value.starts_with("--"))
                throw BadOption(name + " needs a value");
        }
        // An option given twice is set twice, and the last value stays.
        option->Set(options, value);
        given.push_back(option);
    }
    // Waits until all words are read, so that "--fast --headless" is as good as the other order.
    for (const OptionInfo* const option : given)
        if (!option->Partner.empty() &&
            std::ranges::find(given, option->Partner, &OptionInfo::Name) == given.end())
            throw BadOption(std::string(option->Name) + " works only with " + std::string(option->Partner));
    return options;
}

} // namespace engine
