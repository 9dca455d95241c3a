// What a frame of many moving objects costs, beside as many bare virtual calls, and what opening a
// window does.
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "engine/platform/Headless.h"
#include "engine/ui/Label.h"
#include "engine/ui/Layout.h"
#include "engine/ui/Root.h"

#include <benchmark/benchmark.h>

namespace engine {

namespace {

// Two benchmarks do the same small addition to 10,000 positions, once through components in engine
// frames and once through plain virtual calls, so their difference is what the engine adds. The
// third builds one window as a template and times how copies of it are made and switched on.
// Objects are made only after a BenchedEngine, which they need, and each benchmark has its own.
constexpr int objectCount = 10'000;

class Walker : public Component {
public:
    void OnUpdate() override { Owner().SetPosition(Owner().Position() + Vec3(0.01f, 0, 0.02f)); }
};
BINDABLE(Walker, Component);

struct BenchedEngine {
    Engine Engine{MakeHeadlessPlatform(), {.Seed = 1}};
    void Frame() { Engine.Frame(1.0 / 60); }
};

void FrameOfMovingObjects(benchmark::State& state) {
    BenchedEngine engine;
    for (int i = 0; i < objectCount; ++i)
        Object::Make("walker").Add<Walker>();
    for (auto _ : state)
        engine.Frame();
}
BENCHMARK(FrameOfMovingObjects)->Unit(benchmark::kMicrosecond);

class Bare {
public:
    virtual ~Bare() = default;
    virtual void Update() { place += Vec3(0.01f, 0, 0.02f); }

private:
    Vec3 place{0, 0, 0};
};

void BareVirtualCalls(benchmark::State& state) {
    // Each object is allocated on its own, and is reached through a pointer.
    std::vector<std::unique_ptr<Bare>> all;
    for (int i = 0; i < objectCount; ++i)
        all.push_back(std::make_unique<Bare>());
    for (auto _ : state) {
        for (const auto& object : all)
            object->Update();
        // Makes the new positions count as read, so that the optimizer can't drop the additions.
        benchmark::ClobberMemory();
    }
}
BENCHMARK(BareVirtualCalls)->Unit(benchmark::kMicrosecond);

// A real window with sixteen rows of its list: pictures, texts and buttons, bound and laid out.
void OpenWindowOf100Widgets(benchmark::State& state) {
    BenchedEngine engine;
    Object& root = Object::Make("Root");
    root.Add<Root>();
    const Ref<Object> window = Instantiate("UI2/Parts/Window", root);
    window->Find("Contents")->Add<Column>();
    for (int i = 0; i < 16; ++i) {
        const Ref<Object> row = Instantiate("UI2/Parts/Row", window->Find("Contents"));
        Instantiate("UI2/Parts/Slot", row);
        Object::Make("Name", row).Add<Label>().Text = "A guest";
        Instantiate("UI2/Parts/Button", row)->GetInChildren<Label>()->Text = "Greet";
    }
    const auto count = window->GetAllInChildren<Widget>().size();
    // An error set before the loop keeps it from running, so a template that has shrunk gives no
    // misleading time.
    if (count < 100)
        state.SkipWithError("The window is too small");
    // The template is switched off before it is copied, and each copy is switched on within the
    // timed part.
    window->SetActive(false);

    for (auto _ : state) {
        const Ref<Object> copy = Instantiate(*window, root);
        copy->SetActive(true);
        state.PauseTiming();
        // Destroying the copy and running a frame happen while the clock stands still. Without
        // them the copies would pile up under the root from one iteration to the next.
        copy->DestroyNow();
        engine.Frame();
        state.ResumeTiming();
    }
    state.counters["widgets"] = static_cast<double>(count);
}
BENCHMARK(OpenWindowOf100Widgets)->Unit(benchmark::kMicrosecond);

} // namespace

} // namespace engine
