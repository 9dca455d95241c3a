// What scene code does with objects beyond their own operations.
#pragma once

#include "engine/core/Object.h"
#include "foundation/Names.h"

#include <span>
#include <string_view>

namespace inn {

struct CommonProcedure {
    // At the parent's origin, turned as it was in the world and then by the parent once more.
    static void SetParentWithMergedRotation(Object& parent, Object& child);

    // By names from the top to the bottom, among active objects. A name further down that nothing has is
    // passed over; none where the first leads nowhere.
    static Ref<Object> FindChildByNameRecursively(std::span<const std::string_view> namesFromTopToBottom,
                                                  Object& root);

    // Tints materials that have a tint, for everybody who shares them.
    static void SetColor(const Object& object, Colour color);

    // Slides a point back along its direction until it is inside the room that stands there.
    static Vec3 TowardInsideWall(Vec3 pos, Vec3 direction, Vec3 levelPos);
};

} // namespace inn
