#include "engine/core/Engine.h"

#include "engine/animation/Clips.h"
#include "engine/animation/Tweens.h"
#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "engine/core/Routines.h"
#include "engine/core/Scene.h"
#include "engine/core/ThreadsOwn.h"
#include "engine/core/Time.h"
#include "engine/platform/DeviceClock.h"
#include "engine/platform/Heap.h"
#include "engine/platform/Http.h"
#include "engine/platform/Input.h"
#include "engine/platform/Screen.h"
#include "engine/resources/Resources.h"
#include "engine/sound/Sounds.h"
#include "engine/templates/Template.h"
#include "engine/templates/TreeCopy.h"
#include "engine/ui/Touch.h"
#include "engine/world/Drawing.h"

#include <algorithm>
#include <stdexcept>
#include <utility>

namespace engine {

namespace {

constexpr double shortestFrame = 1.0 / 60;
constexpr double longestFrame = 1; // what takes longer is a pause: the computer has slept
constexpr int mostFixedSteps = 50; // in a frame; a slow machine does not catch up on the others

Engine* current = nullptr;

} // namespace

// In the order of their needs: what stands below may use what stands above until its end.
struct Engine::Parts {
    Parts(engine::Platform platform, EngineSettings settings, std::uint32_t seed)
        : Platform(std::move(platform)), Shared(SharedGenerator::Make(seed)),
          Loose(LooseGenerator::Make(seed)), Files(std::move(settings.Content)) {}

    engine::Platform Platform;
    FrameTime Time;
    std::unique_ptr<SharedGenerator> Shared;
    std::unique_ptr<LooseGenerator> Loose;
    Resources Files;
    engine::Routines Routines{Time};
    engine::Tweens Tweens;
    engine::Clips Clips;
    engine::Touch Touch;
    engine::Drawing Drawing;
    engine::Sounds Sounds;
    engine::Scene Scene;

    std::vector<std::function<void()>> Tasks;
    std::vector<std::function<void()>> RunningTasks;
    std::string SceneName;
    std::string NextScene;
    InputState Input;
    std::int64_t FixedSteps = 0; // since start
    bool InFrame = false;
    bool IsQuitting = false;
    int ExitCode = 0;
};

Engine::Engine(engine::Platform platform, EngineSettings settings) {
    if (current)
        throw std::logic_error("An engine runs already.");
    PrepareHeap();
    Clock& clock = *platform.Clock;
    const auto seed = settings.Seed ? settings.Seed : static_cast<std::uint32_t>(clock.UniversalTicks());
    parts = std::make_unique<Parts>(std::move(platform), std::move(settings), seed);
    clock.HoldFor([this] { parts->Platform.Http->AwaitAnswers(); });
    SetDeviceClock(&clock);
    current = this;
}

Engine::~Engine() {
    parts->Scene.DestroyAll(true);
    parts->Scene.FreeDestroyed();
    SetDeviceClock(nullptr);
    parts.reset();
    current = nullptr;
}

Engine& Engine::Current() {
    if (!current || ThreadsOwn<WithoutEngine>::Find())
        throw std::logic_error("No engine runs.");
    return *current;
}

// --- Scenes

void Engine::LoadScene(std::string_view name) {
    parts->NextScene = name;
    if (!parts->InFrame && !parts->Scene.IsInHooks())
        ChangeScene();
}

void Engine::ChangeScene() {
    if (parts->NextScene.empty())
        return;
    const std::string name = std::exchange(parts->NextScene, {});
    const auto next = parts->Files.Load<Template>("Scene/" + name);
    if (!next)
        return;
    parts->Scene.DestroyAll(false);
    parts->Scene.FreeDestroyed();
    parts->SceneName = name;
    parts->Scene.Enter(TreeCopy::ChildrenOf(TreeCopy::Of(next->Tree())));
}

const std::string& Engine::SceneName() const { return parts->SceneName; }

std::span<Object* const> Engine::Roots() const { return parts->Scene.Roots(); }

// --- Frames

void Engine::Frame(double realSeconds) {
    if (parts->InFrame)
        throw std::logic_error("A frame runs already.");
    ChangeScene();
    parts->InFrame = true;
    FrameTime& time = parts->Time;
    engine::Scene& scene = parts->Scene;
    time.Advance(realSeconds);
    parts->Drawing.StartFrame();

    parts->Files.Step();
    Guarded("Answers", [this] { parts->Platform.Http->Poll(); });
    Guarded("Input", [this] {
        const bool wasAway = parts->Input.IsAway;
        parts->Platform.Input->Read(parts->Input);
        if (parts->Input.IsAway != wasAway)
            Pause(parts->Input.IsAway);
        if (parts->Input.QuitAsked)
            Quit();
        parts->Touch.Notify(parts->Input);
    });

    const auto stepsDue = static_cast<std::int64_t>(time.Now() / FrameTime::FixedStep + 1e-6);
    parts->FixedSteps = std::max(parts->FixedSteps, stepsDue - mostFixedSteps);
    for (; parts->FixedSteps < stepsDue; ++parts->FixedSteps)
        scene.FixedUpdate();

    scene.Update();
    Guarded("Routines", [this] { parts->Routines.Step(); });
    Guarded("Tweens", [this] { parts->Tweens.Step(parts->Time.Delta(), parts->Time.RealDelta()); });
    Guarded("Clips", [this] { parts->Clips.Step(parts->Time.Delta(), parts->Time.RealDelta()); });
    scene.AfterUpdate();

    RunTasks();
    scene.DestroyMarked(time.Now());
    scene.FreeDestroyed();

    Guarded("Sound", [this] { parts->Sounds.Step(parts->Time.RealDelta(), parts->Platform.Sound.get()); });
    Guarded("Drawing", [this] { parts->Drawing.Draw(*parts->Platform.Screen); });
    Guarded("Routines", [this] { parts->Routines.StepEndOfFrame(); });
    scene.FreeDestroyed();
    parts->InFrame = false;
}

void Engine::RunTasks() {
    parts->RunningTasks.swap(parts->Tasks);
    for (const auto& task : parts->RunningTasks)
        Guarded("A queued task", task);
    parts->RunningTasks.clear();
}

void Engine::Queue(std::function<void()> task) { parts->Tasks.push_back(std::move(task)); }

int Engine::Run() {
    Clock& clock = *parts->Platform.Clock;
    double last = clock.RealSeconds();
    while (!IsQuitting()) {
        const double early = last + shortestFrame - clock.RealSeconds();
        if (early > 0)
            clock.Sleep(early);
        const double now = clock.RealSeconds();
        const double passed = now - std::exchange(last, now);
        if (passed > longestFrame && !parts->Input.IsAway) { // or else it is paused already
            Pause(true);
            Pause(false);
        }
        Frame(std::min(passed, longestFrame));
    }
    return parts->ExitCode;
}

void Engine::Quit(int exitCode) {
    parts->IsQuitting = true;
    parts->ExitCode = exitCode;
}

bool Engine::IsQuitting() const { return parts->IsQuitting; }

void Engine::Pause(bool paused) { parts->Scene.Pause(paused); }

// --- Parts

Platform& Engine::Platform() { return parts->Platform; }
FrameTime& Engine::Time() { return parts->Time; }
Resources& Engine::Files() { return parts->Files; }
SharedGenerator& Engine::SharedRandom() { return *parts->Shared; }
LooseGenerator& Engine::LooseRandom() { return *parts->Loose; }
void Engine::SetRandom(std::unique_ptr<SharedGenerator> generator) { parts->Shared = std::move(generator); }
void Engine::SetRandom(std::unique_ptr<LooseGenerator> generator) { parts->Loose = std::move(generator); }
Scene& Engine::Scene() { return parts->Scene; }
Routines& Engine::Routines() { return parts->Routines; }
Tweens& Engine::Tweens() { return parts->Tweens; }
Clips& Engine::Clips() { return parts->Clips; }
Touch& Engine::Touch() { return parts->Touch; }
Drawing& Engine::Drawing() { return parts->Drawing; }
Sounds& Engine::Sounds() { return parts->Sounds; }

} // namespace engine
