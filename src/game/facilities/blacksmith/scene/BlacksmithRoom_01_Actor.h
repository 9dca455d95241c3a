// The blacksmith's room: its fires, its bellows, which an emergency may want pumped, and its anvil.
#pragma once

#include "engine/world/Prop.h"
#include "world/cutscenes/CutSceneRoomActor.h"
#include "world/picking/PickingArrow.h"

#include <optional>

namespace inn {

class BlacksmithRoom_01_Actor : public CutSceneRoomActor {
public:
    static Ref<BlacksmithRoom_01_Actor> Find(); // none until the floor is built

    Ref<Object> Bellows;
    Ref<Object> Anvil, AnvilTop;
    Ref<Prop> AnvilProp;

    void ShowBellowsTouchIndicator();
    void HideBellowsTouchIndicator();

    // Cold at 0. From 1 on it is struck, and glows hotter up to the fourth time.
    void SetAnvilHot(int hitCount);
    void AfterAnvilHot();

    void StartChild() override;
    void OnEyeCandyClicked(PickingObjectType type, Vec3 hitPosition) override;

private:
    std::vector<std::shared_ptr<const Picture>> anvilHotTextures;
    std::optional<PickingArrowForObjectControl> pickingArrow;
};

} // namespace inn
