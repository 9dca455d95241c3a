/*
 * Turns the screen's size into margins for the platform's web view, so that the frame grows with
 * the screen.
 */
#include "app/platform/WebViewer.h"

#include "app/platform/PlatformServices.h"
#include "engine/core/Engine.h"
#include "engine/platform/Screen.h"

namespace inn {

void WebViewer::Show(std::string_view url) {
    const Screen& screen = *Engine::Current().Platform().Screen;
    // Fractions are cut off: a width of 1000 leaves 19 pixels at each side.
    const auto share = [](int length, double part) { return static_cast<int>(length * part); };
    const int side = share(screen.Width(), 0.0194);
    Services().WebView->Show(url, {.Left = side,
                                   .Top = share(screen.Height(), 0.0742),
                                   .Right = side,
                                   .Bottom = share(screen.Height(), 0.0257)});
}

} // namespace inn
