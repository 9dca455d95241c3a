// What several features do to heroes: dress them, heal and hurt them, let them gain experience, and put
// their actors on levels and take them away. Nothing here asks the server or checks a price.
#pragma once

#include "engine/core/Math.h"
#include "engine/core/Ref.h"
#include "engine/core/Routine.h"
#include "engine/records/List.h"
#include "engine/records/Record.h"
#include "foundation/Names.h"
#include "heroes/HeroLists.h"
#include "wire/types/Heroes.h"

#include <cstdint>
#include <memory>
#include <vector>

namespace inn {

class HeroActor;
class ItemInstance;
class Party;
struct ItemInfo;
struct LevelData;
enum class LevelActorConnectorType : int;

// Where a hero stood whom a reserve is to replace.
struct InfiniteDungeonReplaceTargetHeroInfo {
    static InfiniteDungeonReplaceTargetHeroInfo Of(const HeroData& hero);

    ActorFoeType FoeType{};
    Vec3 Position{0, 0, 0};
    int FormationIndex = 0;
    Vec3 EulerAngles{0, 0, 0};
};

struct HeroProcedure {
    // --- Equipment. What is worn is in no list of the inventory.
    static void EquipItems(HeroData& heroData, const List<Record<ItemInfo>>& equipmentsPacked);
    // What the slot held is lost: take it off first.
    static void EquipItem(HeroData& heroData, std::shared_ptr<ItemInstance> equipment, int index);
    static std::shared_ptr<ItemInstance> UnequipItem(HeroData& heroData, int index); // null for an empty slot

    // --- Hit points
    static void ModifylHp(HeroData& heroData, float value);          // by so much, within 0 and the maximum
    static void ModifyCurrentHP(HeroData& hero, std::int64_t newHP); // unchecked
    static void ReadyForBattle(HeroData& hero);                      // full HP, and no skill in use

    // --- Experience
    static std::int64_t BaseExpNeededToLevelUp(const HeroData& heroData); // 0 where there is no next level
    // What each level on the way needed, for the bar of a result window. Beyond the last level it is lost.
    static std::vector<std::int64_t> HandleExpGained(HeroData& heroData, std::int64_t baseExpGained);

    static bool CanRecruit(const HeroData& hero); // nothing holds it

    // --- Hurting and killing
    using Actors = std::vector<Ref<HeroActor>>;
    static void DamageTo(HeroData& heroData, std::int64_t value); // only one with an actor
    // Once it has fallen: a friend leaves a relic, a monster is taken away. Throws for the keeper of a room.
    static void Kill(HeroData& heroData);
    static void KillFriend(HeroData& heroData);
    static void GiveKillReward(const HeroData& defender);

    // --- Taking away
    static void RemoveMonster(HeroData& heroData);
    static void RemoveHero(HeroData& heroData);          // actor and record
    static void RemoveHeroActorOnly(HeroData& heroData); // at once
    static void RemoveHeroDataOnly(HeroData& heroData);
    static void RemoveHeroDelayed(HeroData& heroData); // the actor, which others may use until the frame ends
    static void RemoveHeroFromContainingLevel(HeroData& hero);
    static void TeleportHeroFromContainingLevel(HeroData& hero);

    // --- Out of sight and still, though it stays in its level
    static void HideHero(HeroActor& hero);
    static void RevealHero(HeroActor& hero, Vec3 pos);

    // --- The actors of a party. Ids of 0 are empty cells.
    static HeroDataList GenHeroActorsOfParty(const List<std::int64_t>& heroIDList);
    // The list must outlive the routine, as a local of the one that waits for it does.
    static Routine WaitCreatingHeroActorsOfParty(HeroDataList heroDataList, Actors* heroActorList);
    static Routine RemoveHeroActorsOfParty(List<std::int64_t> heroInstanceIDList);
    // On the cells of the formation, which is that of the first one's party unless it is given.
    static void AssignActorsTo(LevelData& lvData, const Actors& actors, ActorFoeType foeType,
                               LevelActorConnectorType posType);
    static void AssignActorsTo(LevelData& lvData, const Actors& actors, ActorFoeType foeType,
                               LevelActorConnectorType posType, const Party* form);
    // A reserve takes the place of one who fights.
    static void RemoveHeroActorByReplace(HeroData& heroData);
    static void ReplaceHeroData(LevelData& lvData, HeroData& dest,
                                const InfiniteDungeonReplaceTargetHeroInfo& destReplaceInfo, HeroData& src,
                                bool removeDest);

    // --- Measures
    static float GetDistance2Between(const HeroActor& src, const HeroActor& dst); // squared
    static float GetDistance2Between(const HeroActor& src, Vec3 dstPos);
    // Below 0 where it is in reach; the largest float without a defender.
    static float GetDistanceLackingToTargetEnemy(const HeroActor& attacker, Ref<HeroActor> defender,
                                                 float attackRadius);
    static float GetAngleToTargetEnemy(const HeroActor& attacker); // 0 without a living one

    // --- Not used by the game yet
    static void ForceToLevelUp(HeroData& heroData); // throws at its last level
    static void KillMonster(HeroData& heroData) { RemoveMonster(heroData); }
    static void GenGoldProp(const HeroData& hero);
};

// Counts a hero at its last level for the account, and for the event that rewards it.
struct HeroMaxLevelEventController {
    static void UpdateHeroMaxLevelEventProgress(const HeroData& targetHero);
};

} // namespace inn
