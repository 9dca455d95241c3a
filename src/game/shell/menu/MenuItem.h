// Opens the window of a room or a feature. It lies folded behind its category until that is opened.
#pragma once

#include "data/presentation/MenuSpecs.h"
#include "engine/core/Bind.h"
#include "shell/menu/MenuButton.h"
#include "ui/animation/MultipleTweenHelper.h"

namespace inn {

class MenuCategory;

class MenuItem : public MenuButton {
public:
    static MenuItem& Create(MenuCategory& category, const MenuItemSpec& spec);

    const MenuItemSpec& Spec() const { return *spec; }
    Event<> Clicked;
    void OnClickedSelf();

    // Its place in the fan, from the category upwards.
    void InitializePosition(int index, int count, int spacing);
    void ShowAndAnimation() { Glide(openPosition, 1); }
    void HideAndAnimation() { Glide({0, 0, 0}, 0); }

    static LevelType FloorOf(MenuItemType item); // whose sign shows its marks too; None for most
    bool HasNewEvent() const { return hasNewEvent; }
    void SetHasNewEvent(bool isNew);

    void OnUpdate() override;

private:
    void SetReach(bool isOpen);
    void Glide(Vec3 place, float alpha);

    Ref<MenuCategory> parentCategory;
    const MenuItemSpec* spec = nullptr;
    float arrivesAfter = 0; // seconds
    Vec3 openPosition{0, 0, 0};
    bool hasNewEvent = false;
    MultipleTweenHelper tweens;
};

} // namespace inn
