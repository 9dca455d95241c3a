/*
 * Carries a program from its command line to its exit code. The options choose a window or a
 * headless platform, an engine is built on it, and after the first scene is loaded it runs until
 * it quits. Where a state is waited for, a Goal listens to the progress reports and watches the
 * deadline, quits the engine at the first outcome, and turns a failure into an exception once the
 * engine has stopped.
 */
#include "engine/program/Program.h"

#include "engine/core/Engine.h"
#include "engine/pictures/ImageFile.h"
#include "engine/platform/Headless.h"
#include "engine/platform/WindowPlatform.h"
#include "engine/program/FastRun.h"
#include "engine/program/FolderLock.h"
#include "engine/program/Progress.h"
#include "engine/world/Drawing.h"

#include <fstream>
#include <iostream>
#include <optional>

namespace engine {

namespace {

Platform MakePlatform(const std::string& title, const ProgramOptions& options, Deadline deadline) {
    if (!options.IsHeadless)
        return MakeWindowPlatform({title, options.Width, options.Height}, options.Data, options.Language);
    HeadlessSettings settings{.IsDrawn = !options.Shot.empty(),
                              .HasManualClock = false,
                              .Data = options.Data,
                              .Language = options.Language};
    // Width alone decides: at 0 the settings keep their own size, and a Height given by itself is
    // ignored.
    if (options.Width > 0) {
        settings.Width = options.Width;
        settings.Height = options.Height;
    }
    Platform platform = MakeHeadlessPlatform(settings);
    // IsFast takes effect only here, as the path with a window has already returned.
    if (options.IsFast)
        MakeFast(platform, deadline);
    return platform;
}

// Ends the program at the state that it is to reach, or when it cannot get there.
class Goal {
public:
    // The listener and the queued Watch() hold `this`, so a Goal has to stay where it was built:
    // copying is deleted, and Run() constructs it in place.
    Goal(Engine& engine, std::string state, double timeout, Deadline end)
        : engine(engine), state(std::move(state)), timeout(timeout), end(end) {
        SetProgressListener({.OnState = [this](std::string_view name) { End(name == this->state, ""); },
                             .OnGiveUp =
                                 [this](std::string_view reason) {
                                     End(true, IsLate() ? Lateness() : std::string(reason));
                                 }});
        Watch();
    }
    ~Goal() { SetProgressListener({}); }
    Goal(const Goal&) = delete;
    Goal& operator=(const Goal&) = delete;

    // Throws why it was not reached.
    void Check() const {
        if (!outcome)
            throw std::runtime_error("The program was closed before it reached " + state + ".");
        if (!outcome->empty())
            throw std::runtime_error(state + " was not reached: " + *outcome);
    }

private:
    void End(bool isEnd, std::string_view reason) {
        // The first outcome stands. A state reached after giving up, or a deadline that passes
        // after success, changes nothing.
        if (!isEnd || outcome)
            return;
        // An empty reason still sets the outcome, which Check() reads as success; no outcome at
        // all means that the engine stopped for another reason.
        outcome = reason;
        engine.Quit();
    }
    bool IsLate() const { return Deadline::clock::now() > end; }
    std::string Lateness() const {
        return "it took longer than " + std::to_string(static_cast<int>(timeout)) + " s";
    }
    void Watch() {
        // Queues itself again on every call, even after an outcome, when End() ignores it.
        if (IsLate())
            End(true, Lateness());
        engine.Queue([this] { Watch(); });
    }

    Engine& engine;
    std::string state;
    double timeout;
    Deadline end; // a fast run's own clock says nothing about how long someone has waited
    std::optional<std::string> outcome; // empty: reached
};

void SaveLastFrame(Engine& engine, const std::filesystem::path& path) {
    Screen& screen = *engine.Platform().Screen;
    if (!screen.Draws()) { // until now nobody has looked
        screen.SetWatched(true);
        engine.Drawing().Draw(screen);
    }
    std::ofstream file(path, std::ios::binary);
    file << EncodePng(screen.Read());
    // A file that could not be opened is noticed here too, since the stream keeps its error.
    if (!file.flush())
        throw std::runtime_error("The last frame can't be written to " + path.string() + ".");
}

Deadline DeadlineOf(const ProgramOptions& options) {
    // In a clock that counts nanoseconds in 64 bits, this is 1e18 of about 9.2e18, which leaves
    // room for the current time.
    constexpr double longest = 1e9; // seconds; more would not fit
    // Timeout counts only together with Until.
    if (options.Until.empty())
        return Deadline::max();
    const std::chrono::duration<double> timeout(std::min(options.Timeout, longest));
    return Deadline::clock::now() + std::chrono::duration_cast<Deadline::duration>(timeout);
}

int Run(const ProgramSettings& settings, const ProgramOptions& options) {
    // Declared first and so destroyed last: the lock outlives the engine and its platform, also
    // when an exception is thrown.
    const FolderLock lock(options.Data);
    const Deadline deadline = DeadlineOf(options);
    Engine engine(MakePlatform(settings.Title, options, deadline), {.Content = settings.Content});
    std::optional<Goal> goal;
    // Listens before Prepare and the first scene, so that a state reached during either counts.
    if (!options.Until.empty())
        goal.emplace(engine, options.Until, options.Timeout, deadline);
    engine.Platform().Screen->SetWatched(!options.IsHeadless);
    if (!options.IsHeadless)
        engine.Drawing().Loader().StartThread();
    if (settings.Prepare)
        settings.Prepare(options);
    engine.LoadScene(settings.FirstScene);
    if (engine.SceneName() != settings.FirstScene)
        throw std::runtime_error("The first scene, " + settings.FirstScene + ", can't be loaded.");
    const int exitCode = engine.Run();
    // Comes before Check(), which may throw, so a run that missed its goal leaves its picture too.
    if (!options.Shot.empty())
        SaveLastFrame(engine, options.Shot);
    if (goal)
        goal->Check();
    return exitCode;
}

} // namespace

int RunProgram(const ProgramSettings& settings, int count, const char* const* words) {
    try {
        // Skips the program's own name, so count must be at least 1.
        return Run(settings, ReadOptions({words + 1, words + count}));
    } catch (const BadOption& error) {
        std::cerr << error.what() << std::endl;
        return 2;
    } catch (const std::exception& error) {
        std::cerr << error.what() << std::endl;
        return 1;
    }
}

} // namespace engine
