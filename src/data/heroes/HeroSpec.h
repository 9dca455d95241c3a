// Everyone who fights or walks in the game: heroes, monsters, guests and the player's own figure.
#pragma once

#include "engine/records/Text.h"
#include "foundation/Names.h"
#include "wire/types/Accounts.h"
#include "wire/types/Heroes.h"
#include "wire/types/Items.h"

#include <cstdint>
#include <vector>

namespace inn {

// Holds one row of the heroes' table as plain columns and, in the derived struct, lists made from
// the numbered ones. HeroSpecManager fills those lists and finds rows by UniqueName, by
// BaseFoeType and, for collectable heroes, by SetID together with EvolutionLevel. A change to one
// of these columns therefore changes what its lookups return.
struct HeroColumns {
    int LevelMod = 0;
    Text UniqueName;
    int EvolutionLevel = 0; // the hero's place in its line, from 0
    int MinLevel = 0, MaxLevel = 0, LevelLimit = 0;
    // Added to the reinforcement level before the bonus curve is worked out, so it shifts where on
    // the curve a hero starts.
    int ReinforcementLevelMod = 0;
    // Only rows with this set enter the lines of evolution and the sorted list of heroes that can
    // be owned.
    bool IsCollectable = false;
    HeroGrade Grade{};
    bool GivenAtInitialization = false;
    int HeroGachaID = 0, EventGachaID = 0;
    // Need not be unique: a search by it takes the first row that matches.
    Text ActorName;
    inn::ActorType ActorType{};
    // UiNameId is also the first sort key of the collectable heroes, compared as text.
    Text UiNameId, UiDescriptionId;
    // Puts friends, citizens and noblesse into their lists and marks the player's own figure.
    ActorFoeType BaseFoeType{};
    ActorAttackType AttackType{};
    Text RelicActorName1, RelicActorName2;
    Text FaceIconName;
    Text NPCTacticsName, NPCTacticsOnInit, StandbyTacticsName, BattleTacticsName;
    bool InitialHitBoxOn = false;
    bool IsBoss = false;
    ClassType HeroClassType = ClassType::Invalid;
    int PhysicalAtkMin = 0, PhysicalAtkMax = 0;
    int MagicalAtkMin = 0, MagicalAtkMax = 0;
    // These are 64 bits wide, unlike the attack and defence values; storing them in an int could
    // cut them off.
    std::int64_t HPMin = 0, HPMax = 0;
    float HitChance = 0, DodgeChance = 0;
    int PhysicalDefMin = 0, PhysicalDefMax = 0;
    int MagicalDefMin = 0, MagicalDefMax = 0;
    float ReinforceGrowthBonus = 0, ReinforceCurveType = 0; // factor and exponent of what reinforcement adds
    int ManaMax = 0;
    float ManaGainByHit = 0;
    float ResistBurn = 0, ResistPoison = 0, ResistBleed = 0, ResistPetrify = 0, ResistStun = 0;
    float ResistKnockback = 0, ResistFreeze = 0, ResistConfusion = 0, ResistSilence = 0;
    float CriticalChance = 0, CriticalDmgBonus = 0;
    float BlockChance = 0, BlockDmgReduction = 0;
    float DeBufDamageRatio = 0;
    int KillPoint = 0;
    inn::HeroSizeType HeroSizeType{};
    int PassiveSkill1 = 0, PassiveSkill2 = 0;
    Text Skill1, Skill2, Skill3, Skill4, Skill5;
    Text Skill6, Skill7, Skill8, Skill9, Skill10;
    int GachaFrequency = 0;
    int SetID = 0; // the line of heroes that it belongs to
    Text Personality;
    int VisitRuleInnLevel = 0, VisitRuleInnFunction = 0;
    Text VisitRuleOwnHero;
    int EventCoolTime = 0, EventSpeechOccur = 0;
    inn::GenderType GenderType{};
    int ExplorationPoint = 0, ExplorationMax = 0;
    int BlacksmithPoint = 0, BlacksmithMax = 0;
    int CookPoint = 0, CookMax = 0;
    int AlchemyPoint = 0, AlchemyMax = 0;
    int BuildPoint = 0, BuildMax = 0;
    inn::HeroMasteryType HeroMasteryType{};
    inn::CollaborationType CollaborationType{};
    Text HeroVoiceSpec;
};

// The lists are filled by HeroSpecManager::Build and not by the table, so they are empty in a row
// that has not been through it. PassiveSkillIDs takes both columns, also where one is 0.
struct HeroSpec : HeroColumns {
    std::vector<Text> SkillSpecNames; // all ten, also the empty ones
    std::vector<int> PassiveSkillIDs;
};

} // namespace inn
