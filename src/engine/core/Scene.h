// The living objects and what is due on them: hooks, updates and destruction. It belongs to the
// engine; everything else reaches it through Object, Component and Engine.
//
// Memory of what was destroyed is freed by FreeDestroyed alone, between the passes of a frame, so
// that no running code ever loses the ground under its feet.
#pragma once

#include "engine/core/Component.h"

#include <memory>
#include <span>
#include <vector>

namespace engine {

class Scene {
public:
    ~Scene();

    std::span<Object* const> Roots() const { return roots; }
    // Brings a tree to life, as the last child of a parent or at the top. Creation hooks run first,
    // in the tree's order, then enable hooks.
    Object& Enter(std::unique_ptr<Object> tree, Object* parent);
    // The same for several at the top: no enable hook runs before the last creation hook.
    void Enter(std::vector<std::unique_ptr<Object>> trees);
    void Enter(Component& component);
    // While they run, what was destroyed must stay in memory.
    bool IsInHooks() const { return !touched.empty(); }

    // --- Passes of a frame. Each first starts what has come to life since the last one.
    void FixedUpdate();
    void Update();
    void AfterUpdate();
    void Pause(bool paused);

    // --- Destruction
    void Mark(Object& object);
    void MarkAfter(Object& object, double due);
    void DestroyMarked(double now);
    void Destroy(Object& object);
    // The last to come is the first to go.
    void DestroyAll(bool keptOnesToo);
    void FreeDestroyed();

private:
    friend class Object;
    friend class Component;

    // Components with one update hook, by their order. New ones stand at the end until sorted in.
    struct Pass {
        std::vector<Component*> Components;
        std::size_t Sorted = 0;
        void Sort();
    };
    template <auto Hook> void Run(Pass& pass, const char* name);
    void StartArrived();
    void Enlist(Component& component);

    // An object's own flag, or its place in the tree, has changed.
    void ApplyActivity(Object& object);
    void SetActive(Object& tree, bool active);
    void Collect(Object& tree);
    void Wake(std::size_t first);  // what stands in `touched` from there on
    void Sleep(std::size_t first); // the same
    void Enable(Component& component);
    void Disable(Component& component);
    void EndLives(Object& tree);
    std::vector<Object*>& SiblingsOf(Object& object) {
        return object.parent ? object.parent->children : roots;
    }

    std::vector<Object*> roots;      // owned
    std::vector<Component*> arrived; // running, and not yet part of the passes
    Pass fixedUpdates;
    Pass updates;
    Pass afterUpdates;
    // Components whose hooks run now: each caller works on the end of it and cuts that off again.
    std::vector<Component*> touched;

    struct Timed {
        Ref<Object> Target;
        double Due;
    };
    std::vector<Ref<Object>> marked;
    std::vector<Timed> timed;
    std::vector<std::unique_ptr<Object>> destroyed;
};

} // namespace engine
