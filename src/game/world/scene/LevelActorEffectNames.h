// The effects that levels show, and which of them each type of level loads ahead.
#pragma once

#include "wire/types/Levels.h"

#include <string_view>
#include <vector>

namespace inn::LevelActorEffectNames {

using Name = std::string_view;

// Holds effect names as constants and picks, by level type, those to load ahead. The names are
// views of string literals, so the lists that LevelEffects returns stay valid for the whole run,
// and copying one copies no text. Some names are bare, others have two parts around a slash; both
// forms are handed out as they stand.
constexpr Name WormHole = "WormHole_01";
constexpr Name DungeonGateFloorGlow_01 = "DungeonGateFloorGlow_01";
constexpr Name DungeonGateFloorGlow_02 = "DungeonGateFloorGlow_02";
constexpr Name DungeonGateFloorGlow_03 = "DungeonGateFloorGlow_03";
constexpr Name DungeonGateFire_01 = "DungeonGateFire_01";
constexpr Name BedroomFire_01 = "BedroomFire_01";
constexpr Name BlacksmithRoomFire_01 = "BlacksmithRoomFire_01";
constexpr Name BlacksmithRoomFire_02 = "BlacksmithRoomFire_02";
constexpr Name BlacksmithFireSmoke_01 = "fx_firesmoke_01/fx_firesmoke_01";
constexpr Name BlacksmithAnvilHit_01 = "Effect_Blacksmith_01/Effect_Blacksmith_01";
constexpr Name InnOwnerRoomSmokeStack = "fx_pt_smoke_01/fx_pt_smoke_01";
constexpr Name GameSlot_01 = "fx_gameslot_01/fx_gameslot_01";
constexpr Name GameSlot_02 = "fx_gameslot_02/fx_gameslot_02";
constexpr Name GameArrow_01 = "fx_gamearrow_01/fx_gamearrow_01";
constexpr Name MonsterSpawn_01 = "fx_monsterspawn_01/fx_monsterspawn_01";
constexpr Name Rebirth_01 = "fx_revival_01/fx_revival_01";
constexpr Name EnemyAura_01 = "fx_enemyaura_01/fx_enemyaura_01";
constexpr Name DungeonDust_01 = "fx_dungeonparticle_01/fx_dungeonparticle_01";
constexpr Name Leaf_01 = "fx_leaf_01/fx_leaf_01";
constexpr Name Note_01 = "fx_note_01/fx_note_01";
constexpr Name Note_02 = "fx_note_02/fx_note_02";
constexpr Name FusionMain_01 = "FusionMain_01";
constexpr Name FusionTeleport_02 = "FusionTeleport_02";
constexpr Name Evolution_01 = "fx_absorb_01/fx_absorb_01";
// Constant and text differ here, so a search for one does not find the other.
constexpr Name Reinforece_01 = "ReinforceFinal";
constexpr Name ShopSmoke_01 = "fx_pt_smoke_03/fx_pt_smoke_03";
constexpr Name VictoryFirework = "fx_resultwin_01/fx_resultwin_01";
constexpr Name PcChangeEffect_01 = "pc_change_effect_01/pc_change_effect_01";

// Builds a new list at each call, which the caller owns and may change. A new effect takes two
// steps: a constant above, and an entry under each level type that is to load it.
inline std::vector<Name> LevelEffects(LevelType type) {
    switch (type) {
    case LevelType::Lobby: return {Leaf_01};
    case LevelType::Pub: return {Note_01, Note_02};
    case LevelType::Bedroom: return {BedroomFire_01};
    case LevelType::DungeonGate:
        return {WormHole, DungeonGateFloorGlow_01, DungeonGateFloorGlow_02, DungeonGateFloorGlow_03,
                DungeonGateFire_01};
    case LevelType::Blacksmith:
        return {BlacksmithRoomFire_01, BlacksmithRoomFire_02, BlacksmithFireSmoke_01, BlacksmithAnvilHit_01};
    // WormHole stands here as well as under the dungeon gate, because each list is complete by
    // itself and nothing is merged between types.
    case LevelType::InnOwnerRoom: return {WormHole, InnOwnerRoomSmokeStack};
    case LevelType::Shop: return {ShopSmoke_01};
    case LevelType::TrainingRoom: return {FusionMain_01, FusionTeleport_02, Evolution_01, Reinforece_01};
    case LevelType::GameRoom: return {GameSlot_01, GameSlot_02, GameArrow_01};
    case LevelType::FloorDungeon: return {MonsterSpawn_01, Rebirth_01, EnemyAura_01};
    case LevelType::ModuleDungeon:
        // The first three make up the whole list of FloorDungeon and also open that of PvP, so a
        // change meant for all three types has to be made three times.
        return {MonsterSpawn_01, Rebirth_01,      EnemyAura_01,
                DungeonDust_01,  VictoryFirework, PcChangeEffect_01};
    case LevelType::PvP: return {MonsterSpawn_01, Rebirth_01, EnemyAura_01, VictoryFirework};
    // A type without a case loads nothing ahead, and an empty list is a normal answer. A newly
    // added type ends up here until it gets its own case.
    default: return {};
    }
}

} // namespace inn::LevelActorEffectNames
