// What scene code does with objects beyond their own operations, and the notices of what a player lacks.
#pragma once

#include "engine/core/Component.h"
#include "foundation/Names.h"
#include "wire/types/Items.h"

#include <span>
#include <string>
#include <string_view>

namespace inn {

struct CommonProcedure {
    // Tints materials that have a tint, for everybody who shares them.
    static void SetColor(const Object& object, Colour color);

    // Slides a point back along its direction until it is inside the room that stands there.
    static Vec3 TowardInsideWall(Vec3 pos, Vec3 direction, Vec3 levelPos);

    // --- What there is too little of, with the way to more where there is one
    static void CreateNotEnoughGoldPopUp();
    static void CreateNotEnoughGemPopUp();
    static void CreateNotEnoughMileagePopUp();
    static void CreateNotEnoughStaminaPopUp();
    static void CreateNotEnoughDungeonTicketPopup();
    static void CreateNotEnoughInventoryPopUp(InventoryType type);

    // --- Not used by the game yet
    // At the parent's origin, turned as it was in the world and then by the parent once more.
    static void SetParentWithMergedRotation(Object& parent, Object& child);

    // By names from the top to the bottom, among active objects. A name further down that nothing has is
    // passed over; none where the first leads nowhere.
    static Ref<Object> FindChildByNameRecursively(std::span<const std::string_view> namesFromTopToBottom,
                                                  Object& root);
    static void CreateNotEnoughMimicCoinPopUp();
    static void CreateNotEnoughFriendshipPointPopUp();
};

// --- Not used by the game yet

// Beside a renderer, it names the material that belongs there.
class StringContainer : public Component {
public:
    std::string MainInfoString;
};

} // namespace inn
