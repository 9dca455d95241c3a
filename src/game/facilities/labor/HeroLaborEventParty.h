// The heroes who are seen at work in one room. Two of them carry boxes, one at each door, and now and then
// hand their place to one of the others, who wait out of sight.
//
// AccountData holds it: one for all works of a room (RoomLabor.h), or one for each floor that is being
// raised. Its routines run on the actor controller, and keep it alive while they wait for a figure.
#pragma once

#include "engine/core/Ref.h"
#include "engine/core/Routine.h"
#include "facilities/labor/TimedWork.h"

#include <string_view>

namespace inn {

class HeroActor;
struct LevelData;

NAMED_ENUM(HeroLaborEventType, FloorReinforce, CookingFood, ModifyingItem, AlchemyItem);

class HeroLaborEventParty : public Tracked, public std::enable_shared_from_this<HeroLaborEventParty> {
public:
    // Nothing is seen before StartWorking.
    static std::shared_ptr<HeroLaborEventParty> Create(const WorkerList& heroes, HeroLaborEventType eventType,
                                                       std::shared_ptr<LevelData> targetLevel);

    HeroDataList Party; // each of them either works or waits
    HeroLaborEventType Type{};

    Routine StartWorking();
    Routine AddHeroesToParty(WorkerList heroes);
    // Those of them who were waiting also leave the caller's list.
    void RemoveHeroesFromParty(WorkerList heroes);
    // Its shift is over. Where nobody can take its place, it begins the next.
    Routine ChangeHero(Ref<HeroActor> terminatedHeroActor);
    // Lets all go; the owner then drops the party.
    void FreeFromLabor();

    // --- Not used by the game yet
    const HeroDataList& CurrentWorkingHeroes() const { return WorkingHeroes; }
    const HeroDataList& CurrentWorkingReadyHeroes() const { return WorkingReadyHeroes; }

private:
    using HeroPtr = std::shared_ptr<HeroData>;
    static constexpr int maxWorkHeroCount = 2;

    void ChooseWorkers();
    HeroPtr GetCandidateHero() const;
    HeroDataList HeroesWhoCanTakeOver() const;
    // One of these waiting heroes, by chance, works from now on.
    HeroPtr CallToWork(HeroDataList candidates);
    Routine InsertNewHero(HeroPtr hero, int doorIndex);
    void Release(HeroData& hero) const;
    void SendToStandBy(HeroData& hero) const;
    std::string_view TacticsName() const;

    std::shared_ptr<LevelData> level;
    HeroDataList WorkingHeroes, WorkingReadyHeroes;
    HeroDataList joiningHeroes; // of a further work, until their figures are gone
};

} // namespace inn
