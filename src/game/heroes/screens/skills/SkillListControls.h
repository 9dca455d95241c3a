// For templates that list skills, or say more about one: an icon that can be ticked, and a stack of lines.
#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "foundation/Names.h"

#include <vector>

namespace inn {

class InventorySkillIconHandler;
struct SkillSpec;

// The owner is a component above the icon, and so outlasts it.
struct InventorySkillIconClickHandlerInterface {
    virtual ~InventorySkillIconClickHandlerInterface() = default;
    virtual bool CanClickSkillButton(InventorySkillIconHandler& iconHandler) = 0;
    virtual void OnSkillClicked(InventorySkillIconHandler& iconHandler) = 0;
};

class InventorySkillIconHandler : public Component {
public:
    Ref<Sprite> FaceSprite, OverlaySprite;
    Ref<Label> DebugIdLabel, StateLabel;
    const SkillSpec* TargetSkillSpec = nullptr;

    // Without a skill it is blank. Throws for a skill without an owner.
    void UpdateFrom(InventorySkillIconClickHandlerInterface* owner, const SkillSpec* skillSpec);
    bool IsChecked() const { return isChecked; }
    void SetChecked(bool value);
    void SetIsButtonEnabled(bool value); // grey where not

    void OnClick() override;

    // --- Not used by the game yet
    void ToggleCheckState() { SetChecked(!isChecked); }
    bool IsButtonEnabled() const { return isButtonEnabled; }

private:
    InventorySkillIconClickHandlerInterface* clickHandler = nullptr;
    bool isChecked = false;
    bool isButtonEnabled = false;
};

class ReactSkillDescription : public Component {
public:
    Ref<engine::Label> Label;

    void SetText(std::string_view text) { Label->Text = text; }
};

// --- Not used by the game yet

class ReactSkillExtensionControl : public Component {
public:
    static constexpr float descLabelHeight = 30;

    Ref<Sprite> WindowBg;
    Ref<Object> SkillTypeDescGroup; // below the lines

    void Add(std::string_view text); // the window grows by a line

private:
    std::vector<Ref<ReactSkillDescription>> descList;
};

} // namespace inn
