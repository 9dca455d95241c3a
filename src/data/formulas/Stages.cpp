/*
 * Counts the monsters of a stage and builds the names of inn levels and collaboration tutorials.
 * The count goes from the stage to its wave group, and from each monster's name to its row in the
 * hero table, which holds monsters as well. The naming functions depend on their arguments and
 * fixed constants alone.
 */
#include "data/formulas/Stages.h"

#include "data/SpecManagers.h"
#include "data/constants/SharedConstants.h"
#include "data/heroes/HeroSpecManager.h"
#include "data/stages/StageSpecs.h"
#include "data/stages/WaveSpecManager.h"
#include "data/tables/SpecItemStringNullChecker.h"

#include <stdexcept>

namespace inn::CommonCalculator {

MonsterCount GetBossAndNormalMonsterCount(const StageSpec& stage) {
    MonsterCount count;
    for (const auto& wave : Specs().WaveSpec->GetWaveData(stage.WaveGroupName)) {
        for (const Text& name : wave.SpawnMonsterNames) {
            // Empty places have to be skipped before the lookup, which throws for a name that the
            // table lacks.
            if (SpecItemStringNullChecker::isNone(name))
                continue;
            const HeroSpec& monster = Specs().HeroSpec->FindByName(name);
            // Bosses are tested first, so that one whose foe type is Enemy is not counted twice.
            // Whoever is neither boss nor Enemy is left out. A name that fills three places counts
            // three times.
            if (monster.IsBoss)
                ++count.Bosses;
            else if (monster.BaseFoeType == ActorFoeType::Enemy)
                ++count.Normal;
        }
    }
    return count;
}

std::string_view GetLevelSpecNameFromInnLevelType(LevelType type) {
    switch (type) {
    case LevelType::Lobby: return SharedConstants::LevelName_Lobby;
    case LevelType::Pub: return SharedConstants::LevelName_Pub;
    case LevelType::Bedroom: return SharedConstants::LevelName_Bedroom;
    case LevelType::DungeonGate: return SharedConstants::LevelName_DungeonGate;
    case LevelType::Blacksmith: return SharedConstants::LevelName_BlacksmithRoom;
    case LevelType::InnOwnerRoom: return SharedConstants::LevelName_InnOwnerRoom;
    case LevelType::Shop: return SharedConstants::LevelName_Shop;
    case LevelType::Restaurant: return SharedConstants::LevelName_RestaurantRoom;
    case LevelType::TrainingRoom: return SharedConstants::LevelName_TrainingRoom;
    case LevelType::GameRoom: return SharedConstants::LevelName_GameRoom;
    default: throw std::runtime_error(Format("LevelType:{0} is not Inn level or implemented.", type));
    }
}

std::string CollaborationInnTutorialName(const EventDungeonStageSpec& stage) {
    // Event index 3 makes a name that ends in _3_01; its dungeon counterpart ends in _3_02.
    return Format("{0}_{1}_01", stage.CollaborationType, stage.EventIndex);
}

std::string CollaborationDungeonTutorialName(const EventDungeonStageSpec& stage) {
    return Format("{0}_{1}_02", stage.CollaborationType, stage.EventIndex);
}

} // namespace inn::CommonCalculator
