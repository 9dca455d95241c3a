#include "tests/game/support/TimedScreen.h"

#include "ui/windows/MainUiConnector.h"
#include "ui/windows/UiWindowStack.h"

#include <ctime>
#include <fstream>

namespace inn {

double ThreadMilliseconds() {
    timespec time{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return static_cast<double>(time.tv_sec) * 1e3 + static_cast<double>(time.tv_nsec) / 1e6;
}

TimedScreen::TimedScreen(const Screen& replaced, std::filesystem::path file)
    : PictureScreen(replaced.Width(), replaced.Height()), file(std::move(file)) {}

TimedScreen::~TimedScreen() {
    std::ofstream lines(file, std::ios::app);
    for (const auto& [name, opening] : openings)
        lines << opening.Milliseconds << ' ' << name << std::endl;
}

void TimedScreen::Present() {
    const double frame = ThreadMilliseconds() - frameStart;
    NoticeNewWindows();
    const bool isWaiting =
        MainUiConnector::Instance && MainUiConnector::Instance->WindowStack->IsLoadingIndicatorShown();
    for (auto& [name, opening] : openings) {
        if (!opening.Window)
            continue;
        opening.Milliseconds += frame;
        if (opening.Window->CurrentState() == UiWindow::WindowState::Open && !isWaiting)
            opening.Window = nullptr;
    }
    frameStart = ThreadMilliseconds();
}

void TimedScreen::NoticeNewWindows() {
    if (!MainUiConnector::Instance)
        return;
    for (const Object* const child : MainUiConnector::Instance->WindowStack->Owner().Children())
        if (const Ref<UiWindow> window = child->GetInChildren<UiWindow>(Search::All))
            openings.try_emplace(child->Name().substr(0, child->Name().find("(Clone)")), window);
}

} // namespace inn
