#include "world/levels/LevelInitializer.h"

#include "app/account/PlayerData.h"
#include "app/constants/ClientConstants.h"
#include "data/SpecManagers.h"
#include "data/world/LevelActorSpecManager.h"
#include "wire/Facilities.h"
#include "world/levels/LevelDataManager.h"

namespace inn {

static std::shared_ptr<LevelData> MakeLevel(std::int64_t id, std::string_view specName) {
    auto level = std::make_shared<LevelData>();
    level->InstanceID = id;
    level->Spec = &Specs().LevelSpec->FindByName(specName);
    level->Name = level->Spec->UniqueName;
    return level;
}

void LevelInitializer::BuildLevelInstance(const LevelInfo& info) {
    const auto level = MakeLevel(info.InstanceID, info.SpecName);
    level->Floor = info.floor;
    level->Level = info.Level;
    level->Status.RawFlag = info.RawStatusFlag;
    Player().LevelManager->AddLevelDataWithoutActorCreation(level);
}

void LevelInitializer::InitLevelBottomDeco() {
    Player().LevelManager->AddLevelDataAtWithoutActorCreation(
        MakeLevel(ClientConstants::GenerateTempID(), "InnBottom_01"), 0);
}

} // namespace inn
