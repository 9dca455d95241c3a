// The devices that the game runs on. Each keeps its identifier, a random one, in the data folder,
// and speaks the system's language unless another is given.
#pragma once

#include "engine/platform/Platform.h"

#include <string>
#include <vector>

namespace engine {

class DataFolder;

// With a window's clipboard and the system's browser.
std::unique_ptr<Device> MakeDesktop(DataFolder& data, std::string language = {});

// Whom nobody watches: it opens no browser, but knows what it was asked to open.
class HeadlessDevice : public Device {
public:
    explicit HeadlessDevice(DataFolder& data, std::string language = {});

    std::string Language() const override { return language; }
    std::string Identifier() const override { return identifier; }
    bool OpenAddress(std::string_view address) override;
    std::string Clipboard() const override { return clipboard; }
    void SetClipboard(std::string_view text) override { clipboard = text; }

    const std::vector<std::string>& Opened() const { return opened; }

private:
    std::string language;
    std::string identifier;
    std::string clipboard;
    std::vector<std::string> opened;
};

} // namespace engine
