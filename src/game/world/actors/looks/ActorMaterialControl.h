// An actor's tint, outline and rim light. A part of its actor.
//
//     actor.MaterialControl.OutlineControl.ShowPickingOutlineWithDuration(red, 0.4f, 0.05f);
//
// They change the own materials of its active renderers: others of the same model keep their look.
#pragma once

#include "engine/core/Math.h"
#include "engine/core/Ref.h"
#include "foundation/Names.h"

namespace inn {

class Actor;

class ActorMaterialMainColorControl {
public:
    void Init(Actor& owner);
    void ShowMainColor(Colour mainColor);
    void HideMainColor() { ShowMainColor({}); }

private:
    Ref<Actor> actor;
};

class ActorMaterialOutlineControl {
public:
    void Init(Actor& owner); // takes the model's own outline
    // Gives it another one of its own.
    void SetOwnOutline(Colour outlineColor, float thickness);

    // --- The outline that it wears. A thickness of 0 is the model's own.
    void ShowOutLine(Colour outlineColor, float thickness);
    void HideOutline();

    // --- One that lies over it for a moment. A thickness of 0 is that of the one that it wears.
    void ShowPickingOutline(Colour outlineColor, float thickness);
    void ShowPickingOutlineWithDuration(Colour outlineColor, float duration, float thickness);
    void HidePickingOutline() { SetOutLine(current.Colour, current.Thickness); }

    void SetOutLine(Colour outlineColor, float thickness);

    // --- Not used by the game yet
    void ShowOutlineWithDuration(Colour outlineColor, float duration, float thickness);

private:
    struct Outline {
        engine::Colour Colour{0, 0, 0, 0};
        float Thickness = 0;
    };
    void After(float seconds, void (ActorMaterialOutlineControl::*hide)());

    Ref<Actor> actor;
    Outline current, original;
};

class ActorMaterialRimControl {
public:
    void Init(Actor& owner);
    void ShowRimLight(Colour rimColor, float rimPower);
    void HideRimLight();

private:
    Ref<Actor> actor;
};

struct ActorMaterialControl {
    ActorMaterialMainColorControl MainColorControl;
    ActorMaterialOutlineControl OutlineControl;
    ActorMaterialRimControl RimControl;

    void Init(Actor& actor);
};

} // namespace inn
