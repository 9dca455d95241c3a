// What pops up where the player has picked something up in the inn, or has found nothing. Both keep to their
// point of the world, and end by themselves.
#pragma once

#include "engine/core/Component.h"
#include "foundation/Names.h"

#include <memory>

namespace inn {

class StandardIconDefaultHolder;
struct LevelData;

struct TrashPickingEventRewardIconProcedure {
    static void ShowItemIcon(int itemIndex, int count, Vec3 worldPos);
    static void ShowGoldIcon(int count, Vec3 worldPos);
    static void ShowGemIcon(int count, Vec3 worldPos);
};

class TrashPickingEventRewardIconHandler : public Component {
public:
    Ref<StandardIconDefaultHolder> Icon;
    Ref<Object> Contents; // rises

    static TrashPickingEventRewardIconHandler& CreateAndShowIcon();
    void Show(Vec3 worldPos); // once its icon is filled; above all that are there already

    void OnAfterUpdate() override;

private:
    Vec3 basePos{0, 0, 0};
};

class NoRewardIconHandler : public Component {
public:
    Ref<Object> Contents;
    Vec3 finalScale{1, 1, 1};

    static void ShowIcon(Vec3 worldPos, const std::shared_ptr<LevelData>& ownerLevel);

    void OnAfterUpdate() override;

private:
    std::weak_ptr<LevelData> ownerLevel;
    Vec3 InitPosition{0, 0, 0};
    float deltaScreenY = 0;
};

} // namespace inn
