/*
 * Tracks which heroes are inside which dungeon and which numbered tracks are taken. CreateParty
 * reserves a track, ties the heroes to the party and rebuilds their buffs. A party with id 0
 * occupies its track but stays out of PartyMap until it is registered, so lookups and counts do
 * not see it. RemoveParty gives the track back, and only after the members have been taken out.
 * Party power is summed separately, from owned heroes or from the records of another player.
 */
#include "heroes/parties/PartyDataManager.h"

#include "app/account/PlayerData.h"
#include "foundation/log/LoggerYelt.h"
#include "foundation/time/TimeManager.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "heroes/parties/FormationDataManager.h"

#include <algorithm>

namespace inn {

int PartyData::HeroCount() const {
    // Zeros are empty places and do not count: the ids 7, 0, 9 give 3 - 1 = 2.
    return HeroInstanceIdList.Count() - static_cast<int>(std::ranges::count(HeroInstanceIdList, 0));
}

void PartyData::AddToParty(HeroData& hero) {
    // Membership is recorded on both sides, in the party's list and on the hero, and the two must
    // change together. For a party that still has id 0, the hero's OwnerPartyID stays 0 as well.
    HeroInstanceIdList.Add(hero.InstanceID);
    hero.OwnerPartyID = InstanceID;
}

void PartyData::RemoveFromParty(HeroData& hero) {
    hero.OwnerPartyID = 0;
    HeroInstanceIdList.Remove(hero.InstanceID);
}

void PartyData::SetInstanceID(std::int64_t id) {
    InstanceID = id;
    // The party must already be owned by a shared_ptr, or shared_from_this throws. Members added
    // under the former id still carry that one, so each is given the new id.
    Player().PartyManager->RegisterParty(id, shared_from_this());
    for (const std::int64_t member : HeroInstanceIdList)
        Player().HeroManager->FindById(member)->OwnerPartyID = id;
}

void PartyData::UpdateDungeonTime() const {
    // The time is read once, so that all members get the same stamp.
    const UTCDateTime now = TimeManager::Now();
    for (const std::int64_t member : HeroInstanceIdList)
        if (member != 0)
            Player().HeroManager->FindById(member)->LastDungeonTime = now;
}

std::shared_ptr<PartyData> PartyDataManager::CreateParty(std::int64_t instanceID, PartyType partyType,
                                                         HeroDataSpan heroes, const StageSpec* stageSpec,
                                                         int dungeonTrackIndex,
                                                         std::int64_t formationInstanceID,
                                                         const ItemGenBaseSpec* itemBaseSpec,
                                                         bool isInfiniteParty) {
    // The track comes first, so that a failure returns before any hero or map has been changed.
    const int track = TakeTrack(partyType, dungeonTrackIndex);
    if (track < 0) {
        LoggerYelt::Exception("[Party] Failed to create new party : no empty dungeon track");
        return nullptr;
    }
    const auto party = std::make_shared<PartyData>(instanceID, itemBaseSpec);
    party->TargetDungeonType = partyType;
    party->DungeonTrackIndex = track;
    party->TargetStageSpec = stageSpec;
    // An id of 0 is not registered: several waiting parties would share that key and replace one
    // another in the map.
    if (instanceID != 0)
        RegisterParty(instanceID, party);
    party->Form = Player().FormationDataManager->Of(isInfiniteParty).FindByID(formationInstanceID);
    const FormationSpec* const formation = party->Form ? party->Form->Spec() : nullptr;

    // Null entries in the span are empty places and are passed over. For the others, the buffs are
    // reset before the new ones are set, since a reset afterwards would wipe them. The party buff
    // gets the whole span, because it depends on the group and not just on this hero.
    for (const auto& hero : heroes) {
        if (!hero)
            continue;
        party->AddToParty(*hero);
        hero->Parameters.InitBuffs(); // an entry that was refused has left its own
        if (formation)
            hero->Parameters.SetFormationBuff(*formation);
        hero->Parameters.SetPartyBuffPassiveSkillValue(heroes);
        hero->Parameters.SetItemBuff(itemBaseSpec);
    }
    return party;
}

int PartyDataManager::TakeTrack(PartyType partyType, int wanted) {
    // The first use of a kind creates its row with all tracks free. With tracks 0 and 1 taken, a
    // negative request gets 2. With all 16 taken, the search ends at 16, which the limit check
    // turns into -1, as it does for a requested track of 16 or more.
    auto& taken = PartyAssignTable[partyType];
    const int track =
        wanted >= 0 ? wanted : static_cast<int>(std::ranges::find(taken, false) - taken.begin());
    if (track >= UltimateMaxPartyCount)
        return -1;
    taken[track] = true;
    return track;
}

void PartyDataManager::RegisterParty(std::int64_t instanceID, std::shared_ptr<PartyData> party) {
    PartyMap.Set(instanceID, std::move(party));
}

void PartyDataManager::RemoveParty(std::int64_t instanceID) {
    // The local pointer keeps the party alive after the map drops it, as its kind and track are
    // still needed to free the place. Both refusals are logged and change nothing.
    const std::shared_ptr<PartyData> party = FindByID(instanceID);
    if (!party)
        return LoggerYelt::Exception("[PartyManager] Failed to remove party : non-existent party");
    if (party->HeroCount() > 0)
        return LoggerYelt::Exception("[PartyManager] Failed to remove party : not-empty");
    PartyMap.Remove(instanceID);
    PartyAssignTable[party->TargetDungeonType].at(party->DungeonTrackIndex) = false;
}

std::shared_ptr<PartyData> PartyDataManager::FindByID(std::int64_t instanceID) const {
    const auto* const party = PartyMap.Find(instanceID);
    return party ? *party : nullptr;
}

std::shared_ptr<PartyData> PartyDataManager::FindPartyData(PartyType type) const {
    // With several parties of one kind, the first in the map's order is returned.
    for (const auto& [id, party] : PartyMap)
        if (party->TargetDungeonType == type)
            return party;
    return nullptr;
}

int PartyDataManager::PartyCount(PartyType dungeonType) const {
    const auto typeOf = [](const auto& entry) { return entry.second->TargetDungeonType; };
    return static_cast<int>(std::ranges::count(PartyMap, dungeonType, typeOf));
}

int PartyPowerProcedure::GetPartyPower(HeroDataSpan heroes) {
    int power = 0;
    // An empty place adds 0.
    for (const auto& hero : heroes)
        power += hero ? hero->Parameters.BattlePower() : 0;
    return power;
}

int PartyPowerProcedure::GetPartyPower(const List<HeroInfo>& heroes) {
    int power = 0;
    // The wire records carry no computed power, so a temporary HeroData is built for each one and
    // dropped after the sum.
    for (const HeroInfo& hero : heroes)
        power += Player().HeroManager->CreateHeroDataFromHeroInfo(hero, false)->Parameters.BattlePower();
    return power;
}

} // namespace inn
