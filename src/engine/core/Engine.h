// The running engine: one at a time in a process. It owns the platform, the scene, the clocks
// and everything that a frame moves, and runs frames in one fixed order:
//
//  1. input notifications      5. the after-update pass
//  2. fixed steps              6. queued tasks, once each; then destruction of what was marked
//  3. updates                  7. drawing
//  4. routines, tweens, clips  8. routines waiting for the end of the frame
//
// Answers from servers come first of all. There are at most 60 frames a second.
#pragma once

#include "engine/core/Component.h"
#include "engine/platform/Platform.h"

#include <filesystem>
#include <functional>
#include <memory>
#include <string>
#include <string_view>

namespace engine {

class Clips;
class Drawing;
class FrameTime;
class LooseGenerator;
class Resources;
class Routines;
class Scene;
class SharedGenerator;
class Sounds;
class Touch;
class Tweens;

struct EngineSettings {
    std::filesystem::path Content = "content"; // read-only game files
    std::uint32_t Seed = 0;                    // 0: from the clock
};

class Engine {
public:
    Engine(engine::Platform platform, EngineSettings settings);
    ~Engine(); // ends the scene; the last to come is the first to go

    static Engine& Current(); // throws where none runs

    // --- Scenes, by the name of their template below "Scene/". The old one's objects go, but for
    // those kept across scenes. It loads at once, or before the next frame where one runs. A missing
    // one changes nothing, but for a line in the log.
    void LoadScene(std::string_view name);
    const std::string& SceneName() const;
    std::span<Object* const> Roots() const;
    template <class T> Ref<T> FindComponent(Search search = Search::ActiveOnly) const;
    template <class T> std::vector<Ref<T>> FindComponents(Search search = Search::ActiveOnly) const;

    // --- Frames
    // One frame of so many real seconds.
    void Frame(double realSeconds);
    // Frames on the platform's clock until something quits; the exit code. More than a second without a frame
    // counts as a pause, as while the computer sleeps.
    int Run();
    void Quit(int exitCode = 0);
    bool IsQuitting() const;
    // Hands OnPause(paused) to every component.
    void Pause(bool paused);
    // Runs once at the end of this frame's updates, in order. One queued by another task runs in the
    // next frame.
    void Queue(std::function<void()> task);

    engine::Platform& Platform();
    FrameTime& Time();
    Resources& Files();
    engine::SharedGenerator& SharedRandom();
    engine::LooseGenerator& LooseRandom();
    // A test hands out its own numbers.
    void SetRandom(std::unique_ptr<SharedGenerator> generator);
    void SetRandom(std::unique_ptr<LooseGenerator> generator);

    // --- For the engine's own parts; the game uses what they offer.
    engine::Scene& Scene();
    engine::Routines& Routines();
    engine::Tweens& Tweens();
    engine::Clips& Clips();
    engine::Touch& Touch();
    engine::Drawing& Drawing();
    engine::Sounds& Sounds();

private:
    struct Parts;
    void RunTasks();
    void ChangeScene();

    std::unique_ptr<Parts> parts;
};

// A copy of a template below the content folder, ready for use when the call returns: its tree
// built, its fields bound, its creation hooks run. It is named like the template with "(Clone)"
// after it. A missing template gives none and one log line.
Ref<Object> Instantiate(std::string_view templatePath, Ref<Object> parent = {});
// A copy of a live object with its settings as they stand.
Ref<Object> Instantiate(const Object& original, Ref<Object> parent = {});
// The same, as the first component of a type.
template <class T> Ref<T> Instantiate(std::string_view templatePath, Ref<Object> parent = {}) {
    const Ref<Object> copy = Instantiate(templatePath, parent);
    return copy ? copy->GetInChildren<T>(Search::All) : Ref<T>();
}

template <class T> Ref<T> Engine::FindComponent(Search search) const {
    for (const Object* const root : Roots())
        if (const Ref<T> found = root->GetInChildren<T>(search))
            return found;
    return {};
}

template <class T> std::vector<Ref<T>> Engine::FindComponents(Search search) const {
    std::vector<Ref<T>> all;
    for (const Object* const root : Roots()) {
        const auto found = root->GetAllInChildren<T>(search);
        all.insert(all.end(), found.begin(), found.end());
    }
    return all;
}

} // namespace engine
