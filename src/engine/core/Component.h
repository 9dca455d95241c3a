// What gives an object its behaviour. A component lives and dies with its object.
//
// Every class states what templates, events and messages may bind, once, in its .cpp:
//
//     BINDABLE(UiWinPub, UiWindow, Title, Buttons, RoomLevel, OnClickClose);
//
// Fields and operations stand in one list: a `Ref<…>` field (or a vector of them) is bound to an
// object or component, any other field takes its value from the template, and an operation (no
// argument, or one plain one) is called by name. What is stated is also what a copy takes over.
#pragma once

#include "engine/core/Object.h"
#include "engine/core/Routine.h"

namespace engine {

class Component : public Tracked {
public:
    Object& Owner() const { return *owner; }

    bool IsEnabled() const { return enabled; } // its own flag
    void SetEnabled(bool enabled);
    bool IsRunning() const; // enabled, created, and its object active

    // --- Routines: hosted here, ended for good when this object is deactivated or destroyed.
    RoutineHandle Start(Routine routine);
    void StopRoutines();

    // --- Hooks, in the order of a life. All of them are optional.
    virtual void OnCreate() {}       // once, when the object is first active
    virtual void OnEnable() {}
    virtual void OnStart() {}        // once, before its first update of any kind
    virtual void OnFixedUpdate() {}  // each 0.02 s of scaled time
    virtual void OnUpdate() {}       // each frame, in order of creation
    virtual void OnAfterUpdate() {}
    virtual void OnDisable() {}
    virtual void OnDestroy() {}
    virtual void OnPause(bool paused) {} // the whole application

    // --- Touch, for components of an object with a TouchBox.
    virtual void OnPress(bool down) {}
    virtual void OnDrag(Vec2 screenPixels) {}
    virtual void OnClick() {}

private:
    friend class Object;
    friend class Scene;
    Object* owner = nullptr;
    bool enabled = true;
};

} // namespace engine
