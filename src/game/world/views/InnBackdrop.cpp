#include "world/views/InnBackdrop.h"

#include "app/account/PlayerData.h"
#include "app/constants/ClientConstants.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "world/levels/LevelDataManager.h"

namespace inn {

BINDABLE(InnBackdrop, Component, Rooms, Roof);

void InnBackdrop::OnUpdate() {
    const int count = Player().LevelManager->InnLevelCount();
    if (std::exchange(shownCount, count) != count)
        Build();
}

void InnBackdrop::Build() {
    constexpr float height = ClientConstants::InnLevelHeight;
    for (Object* const room : Rooms->Children())
        room->Destroy();
    int top = 0;
    const LevelDataManager& levels = *Player().LevelManager;
    for (const auto& [floor, id] : levels.InnLevelFloorMap) {
        const std::string name(levels.FindById(id)->Spec->AssetName);
        const auto room = Instantiate("Level/" + name + "/" + name + "_Set", *Rooms);
        room->SetLocalPosition({0, (static_cast<float>(floor) - 0.5f) * height, 0});
        room->SetLocalEulerAngles({0, 180, 0});
        top = floor;
    }
    Roof->SetLocalPosition({0, (static_cast<float>(top) + 0.5f) * height + 2.45f, 0});
}

} // namespace inn
