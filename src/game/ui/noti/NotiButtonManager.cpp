/*
 * Keeps the notices in a vector whose order decides their places. Changes to it end in
 * RefreshActiveButton, which clears the fixed marks and activates the first five; OnUpdate then
 * moves the active ones, frame by frame, until each is fixed again.
 */
#include "ui/noti/NotiButtonManager.h"

#include "constants/Numbers.h"
#include "engine/animation/Tween.h"
#include "engine/core/Bindable.h"
#include "engine/ui/Button.h"

#include <algorithm>

namespace inn {

BINDABLE(NotiButtonManager, Component, InnGridManager, NotiEtc, CellWidth);

static constexpr std::size_t seenButtons = 5;

void NotiButtonManager::OnStart() {
    RefreshActiveButton();
    MoveLocalTo(Owner(), ClientConstants::InnNotiGridAnchorPos, 0.3f);
}

void NotiButtonManager::Insert(NotiButtonBase& button) {
    buttons.push_back(button);
    button.Owner().SetParent(InnGridManager, Attach::ZeroPosition);
    // Left of the five seen places at the default CellWidth, so that OnUpdate glides it in.
    button.Owner().SetLocalPosition({-1000, 0, 0});
    button.Owner().SetLocalScale({1, 1, 1});
    // Gives the newcomer the lock that is in force.
    LockButtons(isLocked);
    RefreshActiveButton();
}

void NotiButtonManager::RemoveNotiButton(NotiButtonBase& button) {
    // It leaves the row before it is destroyed, so the refresh below no longer touches it. Callers
    // must not use the button afterwards.
    std::erase(buttons, Ref(button));
    button.Owner().SetActive(false);
    button.Owner().Destroy();
    RefreshActiveButton();
}

void NotiButtonManager::NotiButtonClicked(NotiButtonBase& button) {
    // Insert appends, so without this the button would stand in the row twice.
    std::erase(buttons, Ref(button));
    Insert(button);
}

// All glide to their places anew.
void NotiButtonManager::RefreshActiveButton() {
    for (std::size_t i = 0; i < buttons.size(); ++i) {
        buttons[i]->IsFixed = false;
        buttons[i]->Owner().SetActive(i < seenButtons);
    }
    NotiEtc->SetActive(buttons.size() > seenButtons);
}

void NotiButtonManager::OnUpdate() {
    // Has to come before the loop, which dereferences each entry.
    if (std::erase_if(buttons, [](const auto& button) { return !button; }) > 0) // gone without a word
        RefreshActiveButton();
    for (std::size_t i = 0; i < buttons.size(); ++i) {
        NotiButtonBase& button = *buttons[i];
        if (button.IsFixed || !button.Owner().IsActive())
            continue;
        // Places run to the left from 0: with a CellWidth of 130, index 2 stands at -260.
        const Vec3 place{-CellWidth * static_cast<float>(i), 0, 0};
        const Vec3 way = place - button.Owner().LocalPosition();
        // Each frame covers 15% of the way that is left: from -1000 towards 0, the first step
        // reaches -850. Steps shrink with the distance, so the last 3 units are jumped to let the
        // button become fixed.
        button.IsFixed = glm::length(way) < 3;
        button.Owner().SetLocalPosition(button.IsFixed ? place
                                                       : button.Owner().LocalPosition() + way * 0.15f);
    }
}

Ref<NotiButtonBase> NotiButtonManager::Find(Kind kind, std::optional<std::int64_t> levelId) const {
    const auto found = std::ranges::find_if(buttons, [&](const Ref<NotiButtonBase>& button) {
        return button->ButtonType == kind && (!levelId || button->TargetLevelID == *levelId);
    });
    return found == buttons.end() ? nullptr : *found;
}

void NotiButtonManager::LockButtons(bool locked) {
    // Remembered for buttons that Insert adds later.
    isLocked = locked;
    for (const Ref<NotiButtonBase>& button : buttons)
        if (const Ref<Button> pressed = button->Owner().Get<Button>())
            pressed->SetEnabled(!locked);
}

} // namespace inn
