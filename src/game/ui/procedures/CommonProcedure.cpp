/*
 * Stateless helpers that attach, find and tint scene objects and bring a point back between a
 * room's walls. The popups at the end only choose what is lacking and leave the display to the
 * shortage functions.
 */
#include "ui/procedures/CommonProcedure.h"

#include "constants/Numbers.h"
#include "engine/core/Bindable.h"
#include "engine/world/Renderer.h"
#include "items/payment/Shortages.h"

#include <algorithm>

namespace inn {

BINDABLE(StringContainer, Component, MainInfoString);

void CommonProcedure::SetParentWithMergedRotation(Object& parent, Object& child) {
    child.SetParent(parent, Attach::ZeroPosition);
    // The rotation is read after SetParent, so the order of these two calls matters.
    child.SetLocalRotation(child.Rotation() * parent.Rotation());
}

Ref<Object>
CommonProcedure::FindChildByNameRecursively(std::span<const std::string_view> namesFromTopToBottom,
                                            Object& root) {
    Ref<Object> current = root;
    for (const std::string_view name : namesFromTopToBottom) {
        // Searches below the last object found; a miss leaves current where it was.
        if (const Ref<Object> found = current->Find(name, Match::Exact, Search::ActiveOnly))
            current = found;
        // Still at the root means that the first name wasn't found. With A, X, B and no X, B is
        // looked for below A. An empty list returns the root itself.
        if (current == &root)
            return {};
    }
    return current;
}

void CommonProcedure::SetColor(const Object& object, Colour color) {
    constexpr std::string_view tint = "_TintColor";
    // Renderers without a material, or whose material lacks the tint, are left as they are.
    for (const Ref<Renderer>& renderer : object.GetAllInChildren<Renderer>())
        if (const auto& material = renderer->SharedMaterial; material && material->Has(tint))
            material->Set(tint, color);
}

// How far it was moved.
static float Clamp(float& value, float least, float most) {
    // The result is positive above the range and negative below it: 12 held to 10 gives 2, -1 held
    // to 0 gives -1.
    const float before = value;
    value = std::clamp(value, least, most);
    return before - value;
}

Vec3 CommonProcedure::TowardInsideWall(Vec3 pos, Vec3 direction, Vec3 levelPos) {
    using namespace ClientConstants;
    // Along a wall there is nothing to slide back by.
    if (const float moved = Clamp(pos.x, levelPos.x + WallPosXMin, levelPos.x + WallPosXMax);
        moved != 0 && direction.x != 0)
        pos.z -= moved * direction.z / direction.x;
    if (const float moved = Clamp(pos.z, levelPos.z + WallPosZMin, levelPos.z + WallPosZMax);
        moved != 0 && direction.z != 0)
        pos.x -= moved * direction.x / direction.z;
    return pos;
}

// Whether a plain message or a confirmation appears depends on the notice's Offer, not on the
// function called.
void CommonProcedure::CreateNotEnoughGoldPopUp() { TellShortage(&NotEnoughGold); }
void CommonProcedure::CreateNotEnoughGemPopUp() { TellShortage(&NotEnoughGem); }
void CommonProcedure::CreateNotEnoughMileagePopUp() { TellShortage(&NotEnoughMileage); }
void CommonProcedure::CreateNotEnoughStaminaPopUp() { TellShortage(&NotEnoughStamina); }
void CommonProcedure::CreateNotEnoughMimicCoinPopUp() { TellShortage(&NotEnoughMimicCoin); }
void CommonProcedure::CreateNotEnoughFriendshipPointPopUp() { TellShortage(&NotEnoughFriendshipPoint); }
void CommonProcedure::CreateNotEnoughDungeonTicketPopup() { TellShortage(&NotEnoughDungeonTicket); }
void CommonProcedure::CreateNotEnoughInventoryPopUp(InventoryType type) { TellFullInventory(type); }

} // namespace inn
