#include "tests/game/support/TimedScreen.h"

#include "engine/world/Drawing.h"
#include "social/chat/windows/UIWinChat.h"
#include "ui/windows/MainUiConnector.h"
#include "ui/windows/UiWindowStack.h"

#include <gtest/gtest.h>

#include <ctime>
#include <fstream>
#include <utility>

namespace inn {

namespace {

using Milliseconds = std::chrono::duration<double, std::milli>;

// The chat is never on the stack: it is made with the inn, and then shown and hidden.
bool IsOpen(UiWindow& window) {
    const UIWinChat* const chat = As<UIWinChat>(window);
    return chat ? chat->IsShown() : window.CurrentState() == UiWindow::WindowState::Open;
}

} // namespace

double ThreadMilliseconds() {
    timespec time{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return static_cast<double>(time.tv_sec) * 1e3 + static_cast<double>(time.tv_nsec) / 1e6;
}

TimedScreen::TimedScreen(const Screen& replaced, std::filesystem::path file)
    : PictureScreen(replaced.Width(), replaced.Height()), file(std::move(file)) {
    Engine::Current().Drawing().Loader().StartThread();
}

TimedScreen::~TimedScreen() {
    const testing::TestInfo* const info = testing::UnitTest::GetInstance()->current_test_info();
    const std::string test = info ? std::string(info->test_suite_name()) + '.' + info->name() : "";
    std::ofstream lines(file, std::ios::app);
    for (const auto& [name, opening] : openings)
        lines << opening.Milliseconds << ' ' << name << ' ' << test << std::endl;
}

std::shared_ptr<Surface> TimedScreen::MakeTarget(int width, int height) {
    const double start = ThreadMilliseconds();
    auto target = PictureScreen::MakeTarget(width, height);
    frameStart += ThreadMilliseconds() - start;
    return target;
}

void TimedScreen::Present() {
    const double frame = ThreadMilliseconds() - frameStart;
    NoticeNewWindows();
    const bool isWaiting =
        MainUiConnector::Instance && MainUiConnector::Instance->WindowStack->IsLoadingIndicatorShown();
    constexpr double idleFrame = 1;
    const bool hasOnlyWaited = std::exchange(wasWaiting, isWaiting) && isWaiting && frame < idleFrame;
    for (auto& [name, opening] : openings) {
        if (!opening.Window || (hasOnlyWaited && opening.Milliseconds > 0))
            continue;
        opening.Milliseconds += frame;
        if (IsOpen(*opening.Window) && !isWaiting)
            opening.Window = nullptr;
    }
    const Milliseconds rest(1000.0 / 60 - frame);
    Engine::Current().Drawing().Loader().AwaitThread(
        std::chrono::duration_cast<PictureLoader::Duration>(rest));
    frameStart = ThreadMilliseconds();
}

void TimedScreen::NoticeNewWindows() {
    if (!MainUiConnector::Instance)
        return;
    const auto notice = [this](const Object& object, const Ref<UiWindow>& window) {
        openings.try_emplace(object.Name().substr(0, object.Name().find("(Clone)")), window);
    };
    for (const Object* const child : MainUiConnector::Instance->WindowStack->Owner().Children())
        if (const Ref<UiWindow> window = child->GetInChildren<UiWindow>(Search::All))
            notice(*child, window);
    for (const Object* const child : MainUiConnector::Instance->Owner().Children())
        if (const Ref<UIWinChat> chat = child->Get<UIWinChat>(); chat && chat->IsShown())
            notice(*child, chat);
}

} // namespace inn
