// A web page inside the game.
#pragma once

#include "foundation/Names.h"

#include <string>
#include <string_view>

namespace inn {

class WebView {
public:
    struct Margins {
        int Left = 0, Top = 0, Right = 0, Bottom = 0; // pixels of the game around it

        bool operator==(const Margins&) const = default;
    };

    virtual ~WebView() = default;
    virtual void Show(std::string_view address, const Margins& margins) = 0;
    virtual void Hide() = 0;
};

// Remembers what it would show.
class LocalWebView : public WebView {
public:
    void Show(std::string_view address, const Margins& margins) override {
        Address = address;
        Around = margins;
    }
    void Hide() override { Address.clear(); }

    std::string Address; // empty while it is hidden
    Margins Around;
};

} // namespace inn
