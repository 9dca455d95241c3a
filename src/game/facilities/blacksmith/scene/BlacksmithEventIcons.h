// The icons of the blacksmith's shows. They stand on the picture of the event camera, above the anvil.
#pragma once

#include "engine/ui/PictureWidget.h"
#include "engine/ui/Sprite.h"
#include "foundation/Names.h"
#include "items/Items.h"

#include <functional>

namespace inn {

class StandardIconDefaultHolder;

// What goes onto the anvil.
class BlacksmithEventUIIcon : public Component {
public:
    static Ref<BlacksmithEventUIIcon> Create(const ItemGenBaseSpec& spec, int frontDepth);

    Ref<PictureWidget> Icon;
    Ref<Sprite> RuneBG, RuneFG, Frame, BG;

    Routine Move(Vec3 from, Vec3 to);
    // Spirals into the centre, and shrinks to nothing on the way where it has to.
    Routine MoveAsMaterial(Vec3 centerPos, float degreeFromCenter, bool needScale);
    // It is beaten flat, and springs back unless that was the last time.
    Routine Hit(std::function<void()> hitAction, bool isLastHit);

private:
    void Init(const ItemGenBaseSpec& spec, int frontDepth);
};

// Brings an item and its materials together, for one show.
class BlacksmithEventUIIconControl {
public:
    explicit BlacksmithEventUIIconControl(Vec3 anvilTop) : anvilTop(anvilTop) {}

    // Up to ten of the materials, drawn by chance, spiral into the item. Without one, the first of them stays
    // in its place. Null materials are empty places, which use up a draw.
    Routine SetTargetItemAndMaterials(ItemPtr targetItem, ItemList materials);
    Routine MoveItemFromInitToTargetPosition();
    Routine Hit(std::function<void()> hitAction, bool isLastHit);
    void DestroyIcons() { DestroyIconsFrom(0); }

private:
    Vec3 PlaceAbove(float height) const;
    void DestroyIconsFrom(std::size_t first);

    Vec3 anvilTop;
    std::vector<Ref<BlacksmithEventUIIcon>> iconList; // the one that is struck comes first
};

// What comes off the anvil: it pops up, rises, and removes itself.
class BlacksmithEventRewardIconHandler : public Component {
public:
    // One after the other. Answers in how many seconds the last one begins.
    static float ShowIcons(const ItemList& items, Vec3 worldPos);

    Ref<StandardIconDefaultHolder> Icon;

private:
    void Init(const ItemPtr& item, Vec3 worldPos, float delay, int uiDepth);
};

} // namespace inn
