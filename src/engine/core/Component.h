// What gives an object its behaviour. A component lives and dies with its object.
//
// Every class states what templates, events and messages may bind, once, in its .cpp (see
// Bindable.h); one that states nothing more than its base cannot be added either:
//
//     BINDABLE(UiWinPub, UiWindow, Title, Buttons, RoomLevel, OnClickClose);
//
// A constructor knows no object yet: what needs one belongs into OnCreate.
#pragma once

#include "engine/binding/ComponentClass.h"
#include "engine/core/Object.h"
#include "engine/core/Routine.h"

namespace engine {

class Component : public Tracked {
public:
    // Updates run in order of creation. A class that redefines this goes before (below 0) or after
    // (above 0) all others.
    static constexpr int UpdatePlace = 0;

    Object& Owner() const { return *owner; }
    const ComponentClass& Class() const { return *type; }

    bool IsEnabled() const { return enabled; } // its own flag
    void SetEnabled(bool enabled);
    bool IsRunning() const { return running; } // enabled, created, and its object active

    // --- Routines: hosted here, ended for good when this object is deactivated or destroyed.
    RoutineHandle Start(Routine routine);
    void StopRoutines();

    // Called on a template's own component once its file has set the plain fields.
    virtual void OnTemplateRead() {}
    // Called on a copy once its bindable fields are set: takes over what else was set on the original.
    virtual void OnCopy(const Component& /*original*/) {}

    // --- Hooks, in the order of a life. All of them are optional.
    virtual void OnCreate() {} // once, when the object is first active
    virtual void OnEnable() {}
    virtual void OnStart() {}       // once, before its first update of any kind
    virtual void OnFixedUpdate() {} // each 0.02 s of scaled time
    virtual void OnUpdate() {}      // each frame, in order of creation
    virtual void OnAfterUpdate() {}
    virtual void OnDisable() {}
    virtual void OnDestroy() {}              // only where OnCreate was called
    virtual void OnPause(bool /*paused*/) {} // the whole application

    // --- Touch, for components of an object with a TouchBox.
    virtual void OnPress(bool /*down*/) {}
    virtual void OnDrag(Vec2 /*screenPixels*/) {}
    virtual void OnClick() {}

private:
    friend class Object;
    friend class Scene;
    friend class TreeBuilder;
    friend class TreeCopy;

    bool enabled = true;
    bool created = false; // OnCreate was called
    bool running = false; // OnEnable was called, OnDisable not since
    bool started = false; // OnStart was called
    bool ready = false;   // running, and started before the pass that goes on now
    bool listed = false;  // in the scene's lists of updates
    Object* owner = nullptr;
    const ComponentClass* type = nullptr;
    std::int64_t order = 0; // among all components: the class's place, then creation
};

// --- Look-ups by type

// The component as a T, or null.
template <class T> T* As(Component& component) {
    if constexpr (std::is_base_of_v<Component, T>)
        return component.Class().IsA(ClassOf<T>()) ? static_cast<T*>(&component) : nullptr;
    else
        return dynamic_cast<T*>(&component);
}

template <class T> T& Object::Add() { return static_cast<T&>(Add(ClassOf<T>())); }

template <class T> Ref<T> Object::Get() const {
    for (const auto& component : components)
        if (T* const found = As<T>(*component))
            return found;
    return {};
}

template <class T> Ref<T> Object::GetInChildren(Search search) const {
    Ref<T> found;
    Visit(search, [&](Object& object) { return static_cast<bool>(found = object.Get<T>()); });
    return found;
}

template <class T> Ref<T> Object::GetInParents() const {
    for (const Object* object = this; object; object = object->parent)
        if (const Ref<T> found = object->Get<T>())
            return found;
    return {};
}

template <class T> std::vector<Ref<T>> Object::GetAllInChildren(Search search) const {
    std::vector<Ref<T>> all;
    Visit(search, [&](Object& object) {
        for (const auto& component : object.components)
            if (T* const found = As<T>(*component))
                all.emplace_back(found);
        return false;
    });
    return all;
}

} // namespace engine
