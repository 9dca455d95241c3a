/*
 * Loads each level as two routines that meet in builds: one creates the level, adds it to the
 * player's LevelDataManager and brings in its NPC, the other waits for the outcome and attaches
 * the widget. A failure is stored in the entry and thrown again in the waiting routine. The entry
 * must therefore exist before the wait begins, and the wait takes it out.
 */
#include "world/levels/LevelInitializer.h"

#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/world/LevelActorSpecManager.h"
#include "ui/procedures/UiProcedure.h"
#include "wire/Facilities.h"
#include "world/levels/LevelDataManager.h"

#include <stdexcept>

namespace inn {

Routine LevelInitializer::BuildLevelInstance(LevelInfo info, bool hasFloor) {
    Build& build = builds.emplace(info.InstanceID, Build{})->second;
    try {
        const auto level = LevelData::Create(info.InstanceID, Specs().LevelSpec->FindByName(info.SpecName));
        level->Level = info.Level;
        level->Status.RawFlag = info.RawStatusFlag;
        LevelDataManager& levels = *Player().LevelManager;
        co_await (hasFloor ? levels.AddLevelDataExplicitlyAt(level, info.floor)
                           : levels.AddLevelDataAtTop(level));
        co_await levels.InitNPCs(level);
        // Set last, because the waiting routine goes on as soon as it sees Level, and would
        // otherwise attach the widget before the NPC is in.
        build.Level = level;
    } catch (const std::exception&) {
        build.Failure = std::current_exception();
    }
}

Routine LevelInitializer::WaitForLevelBuildAndAttachUI(LevelInfo info) {
    const auto place = builds.find(info.InstanceID);
    if (place == builds.end())
        throw std::logic_error("The level " + std::string(info.SpecName) + " is not being built.");
    co_await Until([place] { return place->second.Level || place->second.Failure; });
    const Build build = builds.extract(place).mapped();
    if (build.Failure)
        std::rethrow_exception(build.Failure);
    UiProcedure::AttachLevelBaseUI(build.Level);
}

Routine LevelInitializer::InitLevelBottomDeco() { return Player().LevelManager->AddInnDecoration(0); }

} // namespace inn
