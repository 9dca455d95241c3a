// A screen for measuring. The game does all that it does for a graphics card: it loads pictures and glyphs
// and builds its triangles. Nobody fills them, and clearing a camera's new picture is not timed: the card
// does both. As in a window, a second thread decodes the pictures, and has 1/60 s for that in each frame,
// however fast a test steps.
//
// It notes the main thread's time that each window takes to open for the first time: that of all frames from
// the one that pushes it until it is drawn, with the answers that it has asked for and whatever else happens
// in them. What a test does between those frames counts too. Only idle frames (under 1 ms) behind the loading
// indicator are left out: how many there are is up to the server. At its end it appends a line for each
// window to the file: milliseconds, the window, and the test.
#pragma once

#include "engine/core/Ref.h"
#include "engine/platform/software/PictureScreen.h"
#include "foundation/Names.h"

#include <filesystem>
#include <map>

namespace inn {

class UiWindow;

// Of this thread alone, since the tests' server runs in the same process.
double ThreadMilliseconds();

class TimedScreen : public PictureScreen {
public:
    explicit TimedScreen(const Screen& replaced, std::filesystem::path file = {});
    ~TimedScreen() override;

    bool Draws() const override { return true; }
    std::shared_ptr<Surface> MakeTarget(int width, int height) override;
    void Clear(Colour) override {}
    void Draw(const Surface*, std::span<const Vertex>, std::span<const int>, Blend) override {}
    void Present() override;

private:
    struct Opening {
        Ref<UiWindow> Window; // until it is drawn
        double Milliseconds = 0;
    };

    void NoticeNewWindows();

    std::filesystem::path file;
    std::map<std::string, Opening> openings;
    bool wasWaiting = false;
    double frameStart = ThreadMilliseconds();
};

} // namespace inn
