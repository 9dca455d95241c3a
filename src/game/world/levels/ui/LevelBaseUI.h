// The widget that follows a level over the main screen, and the level's curtain: a dark plane in front of
// it. UiProcedure::AttachLevelBaseUI makes it, and it goes when the level is removed.
#pragma once

#include "engine/ui/Label.h"
#include "foundation/Names.h"

#include <memory>

namespace inn {

struct LevelData;

class LevelBaseUI : public Component {
public:
    enum class FaderState { Closed, Closing, Open, Opening, Invalid };

    Ref<Object> Contents; // active while it is shown
    Ref<Label> LevelNameLabel;
    OptionalRef<Object> LevelFader; // made where the template has none
    Ref<Object> LevelFaderForCeil;
    float fadingSpeed = 2; // of the alpha, in a second
    float FaderClosedAlpha = 0.9f;
    float FaderOpendAlpha = 0;

    std::shared_ptr<LevelData> AttachedLevelData;
    FaderState FadingState = FaderState::Invalid;
    float currentFaderAlpha = 0;

    virtual void Initialize(std::shared_ptr<LevelData> newLevelData);
    virtual void UpdatePosition();
    virtual void SetEnabled(bool isEnabled); // its contents, not the component
    virtual std::string GetLevelNameForUI() const;
    void HideLevelInformationUI() { LevelNameLabel->Owner().SetActive(false); }

    // --- The curtain, which moves only while the widget is shown
    void CloseLevel();
    void OpenImmediately();

    void OnStart() override { BaseStart(); }
    void OnAfterUpdate() override { BaseUpdate(); } // when the camera has moved

    // --- Not used by the game yet
    void OpenLevel() { FadingState = FaderState::Opening; }
    void CloseImmediately();
    void SetFaderAlpha(float alpha);

protected:
    void BaseStart();
    void BaseUpdate();
    virtual void ApplyFaderAlphaToMaterial();

private:
    void FaderUpdate();
};

} // namespace inn
