#include "engine/platform/sdl/Window.h"

#include "engine/platform/sdl/RendererScreen.h"
#include "engine/platform/sdl/WindowInput.h"
#include "engine/platform/software/PictureScreen.h"

#include <algorithm>
#include <cstdlib>
#include <stdexcept>

namespace engine {

namespace {

// Where the window system offers no drawing of its own: frames are drawn in memory, and what has changed of
// them is copied.
class CopiedScreen : public PictureScreen {
public:
    explicit CopiedScreen(std::shared_ptr<SDL_Window> window)
        : PictureScreen(1, 1, std::clamp<int>(std::thread::hardware_concurrency(), 1, mostThreads)),
          window(std::move(window)) {
        SDL_AddEventWatch(ForgetAfterEvent, this);
        FitWindow();
    }
    ~CopiedScreen() override { SDL_DelEventWatch(ForgetAfterEvent, this); }

    bool Draws() const override { return IsShown(*window); }

    void Present() override {
        if (!Draws())
            return;
        PictureScreen::Present();
        if (SDL_Surface* const shown = SDL_GetWindowSurface(window.get()))
            CopyTo(*shown);
        FitWindow();
    }

private:
    static constexpr int mostThreads = 4;

    // Once it is uncovered, restored or has another size, a window may have lost what it showed.
    static int ForgetAfterEvent(void* screen, SDL_Event* event) {
        if (event->type == SDL_WINDOWEVENT)
            static_cast<CopiedScreen*>(screen)->copied.clear();
        return 0;
    }

    void CopyTo(SDL_Surface& shown) {
        const Pixmap& frame = Frame().Sizes.front();
        const CanvasPlace canvas = CanvasPlace::In(shown.w, shown.h);
        if (canvas.Width != frame.Width || canvas.Height != frame.Height)
            return;
        std::vector<SDL_Rect> places;
        if (copied.empty())
            places = FillBars(shown, canvas);
        for (const PixelBox& box : Frame().ChangesSince(copied)) {
            const SDL_Rect& place = places.emplace_back(canvas.Left + box.Left, canvas.Top + box.Top,
                                                        box.Right - box.Left, box.Bottom - box.Top);
            SDL_ConvertPixels(place.w, place.h, SDL_PIXELFORMAT_RGBA32,
                              &frame.Pixels[static_cast<std::size_t>(box.Top) * frame.Width + box.Left],
                              frame.Width * 4, shown.format->format,
                              static_cast<char*>(shown.pixels) + place.y * shown.pitch +
                                  place.x * shown.format->BytesPerPixel,
                              shown.pitch);
        }
        if (!places.empty())
            SDL_UpdateWindowSurfaceRects(window.get(), places.data(), static_cast<int>(places.size()));
    }

    static std::vector<SDL_Rect> FillBars(SDL_Surface& shown, const CanvasPlace& canvas) {
        const int right = canvas.Left + canvas.Width, bottom = canvas.Top + canvas.Height;
        const std::vector<SDL_Rect> bars{{0, 0, canvas.Left, shown.h},
                                         {right, 0, shown.w - right, shown.h},
                                         {0, 0, shown.w, canvas.Top},
                                         {0, bottom, shown.w, shown.h - bottom}};
        SDL_FillRects(
            &shown, bars.data(), static_cast<int>(bars.size()),
            SDL_MapRGB(shown.format, CanvasPlace::BarRed, CanvasPlace::BarGreen, CanvasPlace::BarBlue));
        return bars;
    }

    void FitWindow() {
        const CanvasPlace canvas = CanvasOf(*window);
        if (canvas.Width != Width() || canvas.Height != Height())
            Resize(canvas.Width, canvas.Height);
    }

    std::shared_ptr<SDL_Window> window;
    std::vector<std::uint64_t> copied; // the tiles that the window shows
};

// SDL would fall back to a display that nobody can see. A driver named by SDL_VIDEODRIVER goes first.
std::string VisibleDrivers() {
    std::string drivers;
    if (std::getenv("DISPLAY"))
        drivers = "x11";
    if (std::getenv("WAYLAND_DISPLAY"))
        drivers += drivers.empty() ? "wayland" : ",wayland";
    if (drivers.empty() && !std::getenv("SDL_VIDEODRIVER"))
        throw std::runtime_error("there is no display to open a window on (DISPLAY is not set)");
    return drivers;
}

// As long as any part of the window lives.
std::shared_ptr<void> StartVideo() {
    SDL_SetHint(SDL_HINT_VIDEODRIVER, VisibleDrivers().c_str());
    SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
    SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1"); // also for a window that lies behind another
    SDL_SetHint(SDL_HINT_RENDER_BATCHING, "1");
    if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0)
        throw std::runtime_error(std::string("there is no display to open a window on (") + SDL_GetError() +
                                 ")");
    return {nullptr, [](void*) { SDL_QuitSubSystem(SDL_INIT_VIDEO); }};
}

struct Size {
    int Width, Height;
};

Size PhoneShape() {
    SDL_Rect room{0, 0, 0, 0};
    SDL_GetDisplayUsableBounds(0, &room);
    constexpr int widestPhone = 720;
    constexpr int titleBar = 40; // above the window, which stands in the middle
    const int width = std::min({widestPhone, room.w, (room.h - titleBar * 2) * 9 / 16}) / 9 * 9;
    return width > 0 ? Size{width, width * 16 / 9} : Size{widestPhone, widestPhone * 16 / 9};
}

// Null where no graphics card stands behind it: a driver that draws in memory takes several times as long
// as we do.
SDL_Renderer* MakeCardRenderer(SDL_Window& window) {
    SDL_Renderer* const renderer =
        SDL_CreateRenderer(&window, -1, SDL_RENDERER_ACCELERATED | SDL_RENDERER_PRESENTVSYNC);
    if (!renderer || !SDL_GL_GetCurrentContext() || std::string_view(SDL_GetCurrentVideoDriver()) != "x11")
        return renderer; // only there can a window be filled without that driver
    constexpr unsigned nameOfRenderer = 0x1F01;
    const auto getString = reinterpret_cast<const char* (*)(unsigned)>(SDL_GL_GetProcAddress("glGetString"));
    const char* const text = getString ? getString(nameOfRenderer) : nullptr;
    const std::string_view name = text ? text : "";
    if (!name.starts_with("llvmpipe") && !name.starts_with("softpipe"))
        return renderer;
    SDL_DestroyRenderer(renderer);
    SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0");
    return nullptr;
}

} // namespace

bool IsShown(SDL_Window& window) {
    return !(SDL_GetWindowFlags(&window) & (SDL_WINDOW_MINIMIZED | SDL_WINDOW_HIDDEN));
}

CanvasPlace CanvasOf(SDL_Window& window) {
    int width = 1, height = 1;
    SDL_GetWindowSizeInPixels(&window, &width, &height);
    return CanvasPlace::In(width, height);
}

Window OpenWindow(const WindowSettings& settings) {
    const std::shared_ptr<void> video = StartVideo();
    const Size size =
        settings.Width > 0 && settings.Height > 0 ? Size{settings.Width, settings.Height} : PhoneShape();
    SDL_Window* const opened =
        SDL_CreateWindow(settings.Title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, size.Width,
                         size.Height, SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI);
    if (!opened)
        throw std::runtime_error(std::string("no window can be opened (") + SDL_GetError() + ")");
    const std::shared_ptr<SDL_Window> window(opened, [video](SDL_Window* done) { SDL_DestroyWindow(done); });
    // Less where the screen has no room for that, or less was asked for.
    SDL_SetWindowMinimumSize(opened, std::min(CanvasPlace::LeastWidth, size.Width),
                             std::min(CanvasPlace::LeastHeight, size.Height));

    Window parts;
    parts.Input = std::make_unique<WindowInput>(window);
    if (SDL_Renderer* const drawing = MakeCardRenderer(*opened))
        parts.Screen = std::make_unique<RendererScreen>(std::shared_ptr<SDL_Renderer>(
            drawing, [window](SDL_Renderer* done) { SDL_DestroyRenderer(done); }));
    else
        parts.Screen = std::make_unique<CopiedScreen>(window);
    return parts;
}

std::string ClipboardText() {
    const std::unique_ptr<char, decltype(&SDL_free)> text(SDL_GetClipboardText(), SDL_free);
    return text ? text.get() : "";
}

void SetClipboardText(std::string_view text) { SDL_SetClipboardText(std::string(text).c_str()); }

} // namespace engine
