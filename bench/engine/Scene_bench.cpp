// What a frame of many moving objects costs, beside as many bare virtual calls, and what opening a
// window does.
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "engine/platform/Headless.h"

#include <benchmark/benchmark.h>

#include <cstdlib>
#include <filesystem>
#include <fstream>

namespace engine {

namespace {

constexpr int objectCount = 10'000;

class Walker : public Component {
public:
    void OnUpdate() override { Owner().SetPosition(Owner().Position() + Vec3(0.01f, 0, 0.02f)); }
};
BINDABLE(Walker, Component);

// Content of its own, gone with the engine.
class BenchedEngine {
public:
    BenchedEngine() : engine(MakeHeadlessPlatform(), {.Content = content, .Seed = 1}) {}
    ~BenchedEngine() { std::filesystem::remove_all(content); }

    void Write(const char* name, const std::string& text) const { std::ofstream(content / name) << text; }
    void Frame() { engine.Frame(1.0 / 60); }

private:
    static std::filesystem::path MakeFolder() {
        std::string name = std::filesystem::temp_directory_path() / "inn-bench-XXXXXX";
        if (!mkdtemp(name.data()))
            throw std::runtime_error("No folder can be made for this benchmark.");
        return name;
    }

    const std::filesystem::path content = MakeFolder();
    Engine engine;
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
    std::vector<std::unique_ptr<Bare>> all;
    for (int i = 0; i < objectCount; ++i)
        all.push_back(std::make_unique<Bare>());
    for (auto _ : state) {
        for (const auto& object : all)
            object->Update();
        benchmark::ClobberMemory();
    }
}
BENCHMARK(BareVirtualCalls)->Unit(benchmark::kMicrosecond);

// Twenty rows of a picture, two texts and a button with its text: 100 widgets and their layout.
void OpenWindowOf100Widgets(benchmark::State& state) {
    BenchedEngine engine;
    engine.Write("Row.template.json", R"json({
        "Widget": {"Size": [600, 60]},
        "Children": [
            {"Name": "Icon", "Sprite": {"Size": [50, 50]}, "Position": [-270, 0]},
            {"Name": "Title", "Label": {"Text": "A guest", "Size": [200, 30]}, "Position": [-100, 15]},
            {"Name": "Call", "Sprite": {"Size": [120, 50]}, "TouchBox": {}, "Button": {}, "Position": [220, 0],
             "Children": [{"Name": "Text", "Label": {"Text": "Greet", "Size": [100, 30]}}]}
        ]
    })json");
    std::string rows;
    for (int i = 0; i < 20; ++i)
        rows += (i ? ", " : "") + std::string(R"({"From": "Row"})");
    engine.Write("Window.template.json",
                 R"({"Panel": {"Size": [700, 1200]}, "Column": {}, "Children": [)" + rows + "]}");
    Object& root = Object::Make("Root");
    for (auto _ : state) {
        const Ref<Object> window = Instantiate("Window", root);
        state.PauseTiming();
        window->DestroyNow();
        engine.Frame();
        state.ResumeTiming();
    }
}
BENCHMARK(OpenWindowOf100Widgets)->Unit(benchmark::kMicrosecond);

} // namespace

} // namespace engine
