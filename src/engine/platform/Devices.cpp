/*
 * Provides the device behind the game: its language, a lasting random identifier, the clipboard
 * and the opening of web addresses. Both kinds settle language and identifier as they are
 * constructed, with the same helpers. Desktop passes addresses and clipboard on to the system,
 * while HeadlessDevice keeps them in memory.
 */
#include "engine/platform/Devices.h"

#include "engine/platform/DataFolder.h"
#include "engine/platform/sdl/Window.h"

#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <random>
#include <ranges>

#include <SDL.h>

namespace engine {

namespace {

// "ko_KR.UTF-8" is "ko". Where nothing sensible is set, it is English.
std::string SystemLanguage() {
    // The order is that of precedence in POSIX. The first variable that is set decides, even if it
    // names no language of two letters: "C.UTF-8" gives "en" without a look at the next.
    for (const char* const name : {"LC_ALL", "LC_MESSAGES", "LANG"}) {
        const char* const value = std::getenv(name);
        if (!value || !*value)
            continue;
        const std::string_view locale = value;
        const auto language = locale.substr(0, locale.find_first_of("_.@"));
        return std::string(language.size() == 2 ? language : "en");
    }
    return "en";
}

std::string KeptIdentifier(DataFolder& data) {
    constexpr std::string_view name = "device";
    // Anything but 32 characters counts as damaged and is replaced.
    if (const auto kept = data.Read(name); kept && kept->size() == 32)
        return *kept;
    std::string identifier;
    std::random_device random;
    for (int part = 0; part < 4; ++part) {
        // Eight hexadecimal digits and the closing zero; four such parts make the 32.
        char digits[9];
        std::snprintf(digits, sizeof digits, "%08x", static_cast<unsigned>(random()));
        identifier += digits;
    }
    data.Write(name, identifier, Privacy::OwnerOnly);
    return identifier;
}

bool IsWebAddress(std::string_view address) {
    // Other schemes, such as file:, are kept from the system's opener, which might start any
    // program for them.
    return address.starts_with("https://") || address.starts_with("http://");
}

// SDL starts the system's opener and never learns that there is none.
bool HasOpener() {
    const char* const folders = std::getenv("PATH");
    return std::ranges::any_of(
        std::views::split(std::string_view(folders ? folders : ""), ':'), [](const auto& folder) {
            // With an error code, a folder that cannot be read counts as one without the opener
            // instead of throwing.
            std::error_code unreadable;
            return std::filesystem::exists(std::filesystem::path(folder.begin(), folder.end()) / "xdg-open",
                                           unreadable);
        });
}

class Desktop : public Device {
public:
    Desktop(DataFolder& data, std::string language)
        : language(language.empty() ? SystemLanguage() : std::move(language)),
          identifier(KeptIdentifier(data)) {}

    std::string Language() const override { return language; }
    std::string Identifier() const override { return identifier; }
    // The browser is a process of its own, started without a shell.
    bool OpenAddress(std::string_view address) override {
        // The cheap check of the address comes first, and SDL is asked only when both hold. It
        // wants a string that ends in a zero, which a view does not promise, hence the copy.
        return IsWebAddress(address) && HasOpener() && SDL_OpenURL(std::string(address).c_str()) == 0;
    }
    std::string Clipboard() const override { return ClipboardText(); }
    void SetClipboard(std::string_view text) override { SetClipboardText(text); }

private:
    std::string language;
    std::string identifier;
};

} // namespace

std::unique_ptr<Device> MakeDesktop(DataFolder& data, std::string language) {
    return std::make_unique<Desktop>(data, std::move(language));
}

HeadlessDevice::HeadlessDevice(DataFolder& data, std::string language)
    : language(language.empty() ? SystemLanguage() : std::move(language)), identifier(KeptIdentifier(data)) {}

// Answers by the address alone, without looking for an opener, so the result is the same on every
// machine.
bool HeadlessDevice::OpenAddress(std::string_view address) {
    if (IsWebAddress(address))
        opened.emplace_back(address);
    return IsWebAddress(address);
}

} // namespace engine
