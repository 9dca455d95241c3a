/*
 * Keeps track of which hero lies in which bed and which heroes carry a buff from a rest. The room
 * has to register its beds first, because the account data and the answers to requests find a bed
 * by its place in bedsInFloor. The answer to a request pays the cost, then reserves or frees the
 * bed and lets BedProcedure move the hero's actor. Buffs sit in a map by hero id, filled from the
 * account and from collected rests, and OnUpdate sweeps out the ended ones.
 */
#include "facilities/bedroom/BedManager.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/account/AccountProcedure.h"
#include "app/account/Deeds.h"
#include "app/account/PlayerData.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "facilities/bedroom/Bedroom_01_Actor.h"
#include "facilities/bedroom/windows/BedroomPopUps.h"
#include "foundation/time/TimeManager.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "quests/missions/MissionManager.h"
#include "wire/AccountInfo.h"
#include "world/actors/HeroActor.h"
#include "world/levels/LevelData.h"

namespace inn {

BINDABLE(BedManager, Component);

namespace {

// The finish time is compared after the delay, not before it. A rest that is over by then needs no
// walk to the bed, yet the bed stays reserved until the rest is collected or cancelled.
Routine GoToBedLater(std::shared_ptr<HeroData> hero, UTCDateTime finishTime, float timeDelay) {
    co_await Seconds(timeDelay);
    if (finishTime > TimeManager::Now())
        co_await BedProcedure::SendHeroToRest(hero);
}

} // namespace

Bed::Bed(Bedroom_01_Actor& bedroom, LevelFeatureType bedType, int bedIndex)
    : Bedroom(bedroom), BedType(bedType), BedIndex(bedIndex) {}

// BedIndex counts within one side, so it is only meaningful together with the feature returned
// here. Whatever is not SleepL is taken as the right side.
LevelFeatureBasicTwoState& Bed::Side() const {
    return BedType == LevelFeatureType::SleepL ? *Bedroom->BedL : *Bedroom->BedR;
}

// The order of insertion fixes the index by which requests name a bed. With two places on each
// side, the first right bed is number 2 in the list, while its own BedIndex is 0. Swapping the
// sides would put heroes into the wrong beds.
void BedManager::AddBeds(Bedroom_01_Actor& bedroom) {
    for (const Ref<LevelFeatureBasicTwoState>& side : {bedroom.BedL, bedroom.BedR})
        for (int index = 0; index < std::ssize(side->EventInits); ++index)
            bedsInFloor.push_back(std::make_unique<Bed>(bedroom, side->FeatureType, index));
}

void BedManager::LoadFromServer(const AccountInfo& info) {
    constexpr float secondsBetweenSleepers = 2;
    float timeDelay = 0;
    for (const auto& [index, rest] : info.BedInfo) {
        // Each bed is reserved at once and only the walk is put off: the first hero sets out after
        // 0 seconds, the second after 2, the third after 4.
        UseBed(rest, timeDelay);
        timeDelay += secondsBetweenSleepers;
    }
    bedroomBuffInfo = info.BedroomBuffs;
}

// --- Beds

std::vector<Ref<Bed>> BedManager::GetBedStates() const {
    std::vector<Ref<Bed>> beds;
    for (const auto& bed : bedsInFloor)
        beds.emplace_back(*bed);
    return beds;
}

void BedManager::UseBed(const UsingBedInfo& info, float timeDelay) {
    const std::shared_ptr<HeroData> hero = Player().HeroManager->FindById(info.UsingHeroId);
    // Has to come before the routine starts, since SendHeroToRest gives up on a hero that has no
    // bed. An index outside the list throws here.
    Reserve(*bedsInFloor.at(info.BedIndex), hero, info.BedLevel, info.FinishTime);
    Game().Start(GoToBedLater(hero, info.FinishTime, timeDelay));
}

// Ties three things together: the bed knows its user, the hero knows its bed, and the side's slot
// for that bed holds the actor. LeaveTheBed undoes all three, so a change to one needs the same
// change in the other.
void BedManager::Reserve(Bed& bed, const std::shared_ptr<HeroData>& hero, int bedLevel,
                         UTCDateTime finishTime) {
    bed.SetUser(hero, TimeManager::Now(), finishTime);
    bed.BedLevel = bedLevel;
    hero->SetUsingBed(bed, bed.Bedroom->LvData->InstanceID);
    bed.Side().EventStates[bed.BedIndex] = hero->Actor;
}

void BedManager::LeaveTheBed(HeroData& user) {
    // Kept in a local because the side's slot is emptied after the hero has let go of its own
    // reference. A hero without a bed is left as it is.
    const Ref<Bed> bed = user.UsingBed;
    if (!bed)
        return;
    bed->Clear();
    user.ClearUsingBed();
    bed->Side().EventStates[bed->BedIndex] = nullptr;
}

void BedManager::RequestForUsingBed(int bedIndex, std::int64_t heroId,
                                    std::function<void()> successCallback) {
    Game().Network().BedRoom.UseBed({bedIndex, heroId}, Bind(this, [=, this](const UsingBedInfo& rest) {
                                        // Gold is paid by the amount in the answer, and the
                                        // callback comes last, when the bed is already reserved.
                                        AccountProcedure::Pay(CostType::Gold, rest.UsedGold);
                                        UseBed(rest, 0);
                                        if (successCallback)
                                            successCallback();
                                    }));
}

void BedManager::RequestForLeavingBed(int bedIndex, int gemCost) {
    Game().Network().BedRoom.CompleteUsingBed(
        {bedIndex, gemCost},
        Bind(this, [=, this](const BedroomBuffInfo& buff) { OnRestCompleted(bedIndex, gemCost, buff); }));
}

void BedManager::OnRestCompleted(int bedIndex, int gemCost, const BedroomBuffInfo& buff) {
    AccountProcedure::Pay(CostType::Gem, gemCost);
    // Stored before the hero announces it, so that a listener who asks for the buff finds it.
    bedroomBuffInfo.Set(buff.UsingHeroId, buff);
    Player().HeroManager->FindById(buff.UsingHeroId)->BedroomBuffControl.OnBedroomBuffAdded();
    BedProcedure::StopResting(*bedsInFloor.at(bedIndex)->User);
    Deeds::Tell(PubRareRequestMissionType::Bedroom);
    Player().MissionManager->AddMissionCount(QuestMissionTypes::CompletedUsingBedCount, 1);
    UiWinPopUpUsingBedResult::Create(buff);
}

void BedManager::RequestForCancellationUsingBed(int bedIndex, std::function<void()> successCallback) {
    Game().Network().BedRoom.CancelUsingBed({bedIndex}, Bind(this, [=, this] {
                                                BedProcedure::StopResting(*bedsInFloor.at(bedIndex)->User);
                                                if (successCallback)
                                                    successCallback();
                                            }));
}

// --- Buffs

std::optional<BedroomBuffInfo> BedManager::GetBuffInfoIfValid(std::int64_t heroId) const {
    const BedroomBuffInfo* const buff = bedroomBuffInfo.Find(heroId);
    // The map may still hold an ended buff until the next sweep, so the time is checked on every
    // query.
    return buff && buff->BuffFinishTime >= TimeManager::Now() ? std::optional(*buff) : std::nullopt;
}

std::optional<BedroomBuffInfo> BedroomBuffOf(const HeroData& hero) {
    const Ref<BedManager> beds = SceneObjects().BedManager;
    return beds ? beds->GetBuffInfoIfValid(hero.InstanceID) : std::nullopt;
}

// A buff that has ended but is not yet swept out counts as missing too, so callers should ask
// HasBedroomBuff first.
int BedManager::GetBedroomBuffLevel(std::int64_t heroId) const {
    if (const auto buff = GetBuffInfoIfValid(heroId))
        return buff->BedLevel;
    throw std::logic_error(Format("Target hero(id:{0}) has not bedroom buff.", heroId));
}

void BedManager::CopyHeroBedroomBuff(const HeroData& hero, const HeroData& copyHero) {
    // A copy is handed over because buff points into the same map that Set changes.
    if (const BedroomBuffInfo* const buff = bedroomBuffInfo.Find(hero.InstanceID))
        bedroomBuffInfo.Set(copyHero.InstanceID, BedroomBuffInfo(*buff));
}

void BedManager::OnUpdate() {
    checkElapsedInS += Time().Delta();
    if (checkElapsedInS < 1)
        return;
    // Starts again from zero and drops the excess: with frames of 0.4 seconds the sweep runs every
    // third frame, at 1.2 seconds.
    checkElapsedInS = 0;
    if (!bedroomBuffInfo.IsEmpty())
        DropEndedBuffs();
}

void BedManager::DropEndedBuffs() {
    const UTCDateTime now = TimeManager::Now();
    const HeroDataManager& roster = *Player().HeroManager;
    // Walks over a copy, as entries are removed on the way.
    for (const auto& [heroId, buff] : bedroomBuffInfo.Copy()) {
        const bool isKnown = roster.ContainsId(heroId);
        // Only a hero on the roster keeps its buff. An unknown id, such as that of a preview's
        // copy, goes at the first sweep however much time it has left, and nobody is told.
        if (isKnown && buff.BuffFinishTime > now)
            continue;
        bedroomBuffInfo.Remove(heroId);
        if (isKnown)
            roster.FindById(heroId)->BedroomBuffControl.OnBedroomBuffRemoved();
    }
}

} // namespace inn
