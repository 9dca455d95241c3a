// Heroes, saved parties and the training room, as the server keeps them.
#pragma once

#include "engine/records/List.h"
#include "engine/records/Map.h"
#include "engine/records/Record.h"
#include "engine/records/Text.h"
#include "foundation/time/UTCDateTime.h"
#include "wire/Items.h"
#include "wire/types/Heroes.h"
#include "wire/types/Levels.h"

#include <cstdint>

namespace inn {

// A hero's skills: one level for all, the active ones by name, the passive ones by id.
struct SkillInfo {
    int SkillLevel = 0;
    List<Text> ActiveSkillNames;
    List<int> PassiveSkillIDs;
};

// A hero: the player's own, or one of another player's party.
struct HeroInfo {
    std::int64_t InstanceID = 0;
    Text UniqueName;
    int CurrentLevel = 0;
    std::int64_t CurrentExp = 0;
    int ReinfoceLevel = 0;
    int ReinfocePoint = 0;
    Text LastDungeonTimeString;
    int PinIndex = 0; // the mark the player has put on the hero, from 1; 0 for none
    Text HiredTimeStampString;
    bool IsHiredNotiSeen = false;
    std::int64_t OwnerPartyID = 0; // what keeps the hero busy: a dungeon party, a work, a bed; 0 for nothing
    List<Record<ItemInfo>> EquipmentsPacked; // one for each slot, missing where the slot is empty
    Record<SkillInfo> HeroSkill;
    bool IsLocked = false;
    UTCDateTime AcquiredTime;
};

// The hero shown beside a player's name: a line of heroes, and the grade of the one shown.
struct AccountMascotInfo {
    int SetID = 0;
    HeroGrade Grade{};
};

// Guards a hero against being traded or used up, or lifts the guard.
struct HeroLockInfo {
    std::int64_t HeroID = 0;
    bool IsLock = false;
};

// The player has seen that this hero is new.
struct HireNotiCheckInfo {
    std::int64_t HeroID = 0;
};

// Switches automatic skills on or off for one kind of stage.
struct AutoSkillInfo {
    inn::StageType StageType{};
};

// Saved parties. Heroes stand at places 1 to 9 of the formation; the infinite dungeon's parties
// have reserves at 10 to 19.

// A saved party. It is sent to be changed or removed, and comes back as the server has stored it.
struct PartyInfo {
    std::int64_t InstanceID = 0;
    int FormationSpecIndex = 0;
    Map<int, std::int64_t> HeroList = Empty;
    Text UserDefinedName = "";
};

// Saves a new party.
struct PartyHeroInfo {
    int FormationSpecIndex = 0;
    Map<int, std::int64_t> HeroList;
};

// Gives a saved party a new name.
struct PartyRenameRequestInfo {
    std::int64_t InstanceID = 0;
    Text NewName;
};

// A saved party for the infinite dungeon and the guild raid, which have no names.
struct InfinitePartyInfo {
    std::int64_t InstanceID = 0;
    int FormationSpecIndex = 0;
    Map<int, std::int64_t> HeroList = Empty;
};

// Saves a new party for the infinite dungeon and the guild raid.
struct InfinitePartyHeroInfo {
    int FormationSpecIndex = 0;
    Map<int, std::int64_t> HeroList;
};

// The training room.

// Sends a hero to train at a scarecrow.
struct TrainingRoomStartTrainingRequestInfo {
    int SacreCrowIndex = 0;
    std::int64_t HeroId = 0;
};

// A hero at a scarecrow and what the training has cost.
struct HeroTrainingInfo {
    int ScareCrowIndex = 0;
    std::int64_t TraineeId = 0;
    int TrainingRoomLevel = 0;
    UTCDateTime StartTime;
    UTCDateTime FinishTime;
    int UsedGold = 0;
    int UsedStamina = 0;
};

// Calls a hero back from the scarecrow before the time is up.
struct TrainingRoomCancelTrainingRequestInfo {
    std::int64_t HeroId = 0;
};

// Fetches a hero from the scarecrow. Gems pay for the time that is left.
struct TrainingRoomCompleteTrainingRequestInfo {
    std::int64_t HeroId = 0;
    int GemCost = 0;
};

// What the hero has learnt, and the gems taken for it.
struct TrainingRoomCompleteTrainingResultInfo {
    std::int64_t HeroId = 0;
    std::int64_t ExpGained = 0;
    int GemUsed = 0;
};

// Raises a hero's reinforcement with materials, given as counts by item.
struct TrainingRoomReinforceRequestInfo {
    std::int64_t HeroId = 0;
    int NewReinforceLevel = 0;
    Map<int, int> Materials;
};

// The reinforcement level reached.
struct TrainingRoomReinforcePermitInfo {
    int Level = 0;
};

// Turns a hero into the next one of its line.
struct TrainingRoomEvolutionRequestInfo {
    std::int64_t HeroId = 0;
};

// The new hero, under the same instance id.
struct TrainingRoomEvolutionPermitInfo {
    Record<HeroInfo> Hero;
    List<ItemInfo> MiscItemInventory; // all of it, as the materials have left it
};

// Raises a hero's skills by using up another one.
struct TrainingRoomSkillEnhanceRequestInfo {
    std::int64_t HeroId = 0;
    std::int64_t ConsumedHeroId = 0;
};

// The raised skills and their price in gold.
struct TrainingRoomSkillEnhancePermitInfo {
    Record<inn::SkillInfo> SkillInfo;
    int Cost = 0;
};

// Heroes that can change into another one with a ticket.

// Changes a hero into another one of its kind.
struct HeroTransformRequestInfo {
    std::int64_t HeroInstanceID = 0;
    Text TargetUniqueName;
};

// The changed hero, and the equipment it can no longer wear.
struct HeroTransformResultInfo {
    Record<HeroInfo> ResultHero;
    List<ItemInfo> UnequippedItems;
};

// Gives the ticket back for keys.
struct HeroTransformKeyReceiveRequestInfo {
    std::int64_t HeroInstanceID = 0;
};

// The keys, which count as summon points.
struct HeroTransformKeyReceiveResultInfo {
    int DungeonKeyReceived = 0;
};

// Shared with the server, but neither sent nor received by this client.

struct ActiveSkill {
    Text Name;
};

// --- Not used by the game yet

struct PassiveSkill {
    int Id = 0;
};

struct EvolutionResultInfo {
    Text NewHeroUniqueName;
};

} // namespace inn
