// Tells widgets and colliders what fingers and keys do.
//
// The topmost active touch box under a finger gets press, every drag and release, wherever the
// finger goes; where there is none, the nearest collider in the world does. More than 10 screen
// pixels make a drag, and then there is no click. The second click of a double one reaches nothing that has
// come under the finger since the first: a question would be answered unread. A drag does. What one
// finger's click has covered, no other that was down already clicks; once it is free again, it does.
//
// Arrow keys choose among the buttons that a finger could reach, scrolling on in lists, and Confirm
// clicks. In a text input, Tab goes to the next one. The wheel turns the scroll view under the mouse.
#pragma once

#include "engine/core/Bind.h"
#include "engine/core/Component.h"
#include "engine/core/Object.h"
#include "engine/platform/Input.h"

#include <vector>

namespace engine {

class Layers;
class TextInput;

// On an object with a touch box: the wheel moves it as a finger would that drags up or down.
class WheelDrags : public Component {};

class Touch {
public:
    // Called by the engine at the start of each frame.
    void Notify(const InputState& input);
    // Looks for what the mouse is on now.
    void Hover(const Layers& layers);

    // This frame's fingers, pointer and keys, for code that reads them itself.
    const InputState& Input() const { return input; }

    // --- Of the finger that a component is being told about, in screen pixels
    Vec2 PressedAt() const { return told.PressedAt; }
    Vec2 Farthest() const { return told.Farthest; } // that it has been from there, along each axis
    bool IsDrag() const { return told.IsDrag; }     // too far for a click, or another finger's has covered it

    // Whether a press there would be the second of a double click, on something else than the first.
    bool IsUnmeant(Vec2 pixel) const;

    // Whether the mouse is on the object or the keys have chosen it.
    bool IsHovered(const Object& object) const { return hovered.Get() == &object || chosen.Get() == &object; }
    Ref<Object> Chosen() const { return chosen; }

    // A button is about to answer a click, whichever it is.
    Event<> ButtonClicked;

    // The text input that keys are for.
    Ref<TextInput> Writing;

private:
    struct Grip {
        int Finger;
        Ref<Object> Target;
        bool IsUnmeant; // as a click: its target hears nothing of it before it drags
        Vec2 Moved{0, 0};
        Vec2 Farthest{0, 0};
        bool IsDrag = false;
        bool MayBeCovered = false; // another finger has clicked meanwhile
    };

    void Follow(const Finger& finger);
    void Press(const Finger& finger);
    void Begin(Ref<Object> target);
    void Turn(float wheel);
    void DragByWheel();
    void EndWheelDrag();
    void Write();
    void Choose(Key key);
    template <class Call> void Tell(Ref<Object> target, const Call& call);

    InputState input;
    struct {
        Vec2 PressedAt{0, 0};
        Vec2 Farthest{0, 0};
        bool IsDrag = false;
    } told;
    std::vector<Grip> grips;
    struct {
        Ref<Object> Target;
        Vec2 Position{0, 0};
        double Time = -1;
    } clicked;           // last
    Ref<Object> wheeled; // held by the wheel
    float wheelWay = 0;  // pixels that it has still to go
    Ref<Object> hovered;
    Ref<Object> chosen;
};

// That of the running engine.
Touch& Touches();

} // namespace engine
