/*
 * Fills a tickable skill icon and stacks lines of text in a growing window. The icon decides
 * nothing about clicks itself: UpdateFrom asks its owner whether the skill can be clicked, and
 * OnClick reports back to that owner.
 */
#include "heroes/screens/skills/SkillListControls.h"

#include "data/skills/SkillSpecs.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"

namespace inn {

BINDABLE(InventorySkillIconHandler, Component, FaceSprite, OverlaySprite, DebugIdLabel, StateLabel);
BINDABLE(ReactSkillDescription, Component, Label);
BINDABLE(ReactSkillExtensionControl, Component, WindowBg, SkillTypeDescGroup);

void InventorySkillIconHandler::UpdateFrom(InventorySkillIconClickHandlerInterface* owner,
                                           const SkillSpec* skillSpec) {
    // Tested before anything changes, so a failed call leaves the icon as it was.
    if (skillSpec && !owner)
        throw std::invalid_argument("[Inventory] ClickHandler is null");
    TargetSkillSpec = skillSpec;
    clickHandler = owner;
    SetChecked(false);
    FaceSprite->Name = "Icon_Blank";
    DebugIdLabel->Text = StateLabel->Text = "";
    if (!skillSpec)
        return;
    FaceSprite->Name = skillSpec->UiIconName;
    DebugIdLabel->Text = skillSpec->SkillName;
    // Asked only once TargetSkillSpec is set, since the owner is handed this icon and may look at
    // its skill.
    SetIsButtonEnabled(owner->CanClickSkillButton(*this));
    StateLabel->Text = "skill";
}

void InventorySkillIconHandler::SetChecked(bool value) {
    isChecked = value;
    OverlaySprite->Owner().SetActive(value);
}

void InventorySkillIconHandler::SetIsButtonEnabled(bool value) {
    isButtonEnabled = value;
    FaceSprite->Tint = value ? Colour{} : Colour{0.5f, 0.5f, 0.5f, 1};
}

void InventorySkillIconHandler::OnClick() {
    // A blanked icon keeps its former enabled flag and may have no owner, so the skill has to be
    // tested too.
    if (TargetSkillSpec && isButtonEnabled)
        clickHandler->OnSkillClicked(*this);
}

void ReactSkillExtensionControl::Add(std::string_view text) {
    constexpr Vec3 lineDown{0, -descLabelHeight, 0};
    const auto line = Instantiate<ReactSkillDescription>("UI2/Window/J06.ReactSkillDescription", Owner());
    // The count is taken before the new line joins the list: the first line sits at 0, the third
    // at -60.
    line->Owner().SetLocalPosition(lineDown * static_cast<float>(descList.size()));
    line->SetText(text);
    descList.push_back(line);
    WindowBg->Size.y += descLabelHeight;
    SkillTypeDescGroup->SetLocalPosition(SkillTypeDescGroup->LocalPosition() + lineDown);
}

} // namespace inn
