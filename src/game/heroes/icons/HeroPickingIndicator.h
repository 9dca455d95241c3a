// A button with a text that follows a hero's head across the view for a few seconds, and then removes itself.
// Whoever makes one gives it its hero and resets its timer.
#pragma once

#include "engine/ui/Label.h"
#include "foundation/Names.h"

#include <memory>
#include <string>

namespace inn {

class HeroData;

// --- Not used by the game yet

class HeroPickingIndicator : public Component {
public:
    Ref<Label> ButtonLabel;
    std::shared_ptr<HeroData> OwnerHero;
    float DeathTimerInS = 0;

    void SetLabelText(std::string text) { ButtonLabel->Text = std::move(text); }
    void ResetDeathTimer() { DeathTimerInS = GetDeathTimeInS(); }
    void RemoveIndicator();

    virtual void UpdateBase() {} // each frame, once it is in its place
    virtual float GetDeathTimeInS() const { return 3; }
    virtual void OnButtonClicked();

    void OnUpdate() override;
};

} // namespace inn
