/*
 * Keeps the inn's population near a limit by means of a queue whose front is the next to leave.
 * The tick first drops heroes without an actor in the inn and takes its interval from the others'
 * time. Then it sends out the surplus, then a front hero whose time is up, and last lets one hired
 * hero in if there is room. That newcomer must differ in look from the queued heroes and from the
 * listed citizens.
 */
#include "world/population/InnHeroCountManager.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/account/EventProcedure.h"
#include "app/account/PlayerData.h"
#include "constants/Names.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "engine/core/Random.h"
#include "engine/platform/Screen.h"
#include "foundation/log/LoggerYelt.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "quests/tutorial/TutorialManager.h"
#include "tactics/TacticsContext.h"
#include "world/actors/HeroActor.h"
#include "world/levels/LevelDataManager.h"
#include "world/population/HeroSpawnManager.h"

#include <algorithm>

namespace inn {

BINDABLE(InnHeroCountManager, Component);
BINDABLE(InnCitizenCountManager, Component);

namespace {

auto Is(const HeroData& hero) {
    return [&hero](const std::shared_ptr<HeroData>& each) { return each.get() == &hero; };
}

bool HasLook(const WanderingQueue& queue, std::string_view actorName) {
    return std::ranges::any_of(
        queue, [&](const auto& each) { return std::string_view(each->HeroSpec->ActorName) == actorName; });
}

} // namespace

// --- How many

void InnHeroCountManager::Init() { SetMaxInnHeroesCount(Engine::Current().Platform().Screen->DeviceName()); }

void InnHeroCountManager::OnStart() {
    Game().EventProcedure().AccountLevelUp += Bind(this, [this](int) { AdjustMaxInnHeroesCount(); });
}

// Sets the device's limits alone; MaxInnHeroesCount keeps its value until AdjustMaxInnHeroesCount
// works it out from them.
void InnHeroCountManager::SetMaxInnHeroesCount(std::string_view graphicsDeviceName) {
    const bool isEmulated = graphicsDeviceName.find("Emulated") != std::string_view::npos;
    baseTimeQuantum = isEmulated ? 600 : 180;
    maxInnHeroesPerLevel = isEmulated ? 5 : 3;
    maxInnHeroesCountOnDevice = isEmulated ? 100 : 30;
}

void InnHeroCountManager::AdjustMaxInnHeroesCount() {
    const LevelDataManager& levels = *Player().LevelManager;
    // One level is left out, and a training room as well if there is one. Five levels with a
    // training room leave 3, which at 3 a room makes 9; twelve without one leave 11, and 33 is cut
    // to 30 on a device with that limit.
    const int rooms = levels.InnLevelCount() - (levels.FindLevel(LevelType::TrainingRoom) ? 2 : 1);
    MaxInnHeroesCount = std::clamp(maxInnHeroesPerLevel * rooms, 0, maxInnHeroesCountOnDevice);
}

// --- The tick

void InnHeroCountManager::InGameTimeEventCallBack() {
    if (!TutorialManager::IsPlaying())
        AdjustActiveHeroCount();
}

void InnHeroCountManager::AdjustActiveHeroCount() {
    AdjustTime();
    // A hero who must stay goes to the back again and the queue gets no shorter. Bounding the
    // tries by the first length lets the loop end even if all of them must stay.
    for (std::size_t tries = InnWanderingHeroes.size(); tries > 0 && IsOverCap(); --tries)
        RemoveOneHeroFromInn();
    if (IsOverCap())
        LoggerYelt::Error("Cannot remove any hero in Inn");
    // The front alone is asked, so a hero further back whose time has run out waits for its turn.
    if (!InnWanderingHeroes.empty() && InnWanderingHeroes.front()->InnWanderingTimeQuantum <= 0)
        RemoveOneHeroFromInn();
    if (activateFlag && std::ssize(InnWanderingHeroes) < MaxInnHeroesCount)
        AddHeroFromHired();
}

void InnHeroCountManager::AdjustTime() {
    // This has to come before any removal, as RemoveOneHeroFromInn uses the actor without a test.
    std::erase_if(InnWanderingHeroes,
                  [](const auto& hero) { return !hero->Actor || !hero->Actor->IsInInnLevel(); });
    for (const auto& hero : InnWanderingHeroes)
        hero->InnWanderingTimeQuantum -= CheckInterval;
}

void InnHeroCountManager::RemoveOneHeroFromInn() {
    // A copy, since the pop destroys the queue's own pointer. The pop must also precede AddHero,
    // which ignores a hero who is still queued; one that is put back gets a fresh time.
    const std::shared_ptr<HeroData> hero = InnWanderingHeroes.front();
    InnWanderingHeroes.pop_front();
    if (std::ranges::count(mustStayHeroes, hero) > 0)
        AddHero(hero);
    else
        hero->Actor->Tactics->SetPreemptiveTactics(ClientConstants::Tactics_InnLeaving);
}

bool InnHeroCountManager::MayWalkIn(const HeroData& hero) const {
    const std::string_view look = hero.HeroSpec->ActorName;
    return !hero.Actor && !IsInInn(look) && !SceneObjects().InnCitizenCountManager->IsInInn(look) &&
           hero.ActionType.IsActionType(HeroActionType::DoNothing) && !hero.IsCreatingByInnHeroCountManager;
}

void InnHeroCountManager::AddHeroFromHired() {
    const HeroDataList& hired = Player().HeroManager->AllHiredHeroes;
    if (hired.empty())
        return;
    // The search starts behind a random place and ends on it: with 4 hired and start 2 it tries 3,
    // 0, 1, 2. The first who may walk in is the only one for this tick.
    const std::size_t start = SharedRandom().Next() % hired.size();
    for (std::size_t step = 1; step <= hired.size(); ++step)
        if (const auto& hero = hired[(start + step) % hired.size()]; MayWalkIn(*hero)) {
            Start(SceneObjects().HeroSpawnManager->SpawnHeroFromRandomFloorRandomDoorByInnHeroCountManager(
                hero));
            return;
        }
}

// --- The queue

float InnHeroCountManager::GetTimeQuantum() const {
    // The factor runs from 0.9 to 1.1, so a base of 180 gives 162 to 198 seconds.
    return baseTimeQuantum * (0.9f + LooseRandom().Value() / 5);
}

void InnHeroCountManager::AddHero(const std::shared_ptr<HeroData>& hero) {
    if (std::ranges::count(InnWanderingHeroes, hero) > 0)
        return;
    hero->InnWanderingTimeQuantum = GetTimeQuantum();
    InnWanderingHeroes.push_back(hero);
}

void InnHeroCountManager::RemoveHeroFromQueue(const HeroData& hero) {
    std::erase_if(InnWanderingHeroes, Is(hero));
    FreeHeroFromMustStayState(hero);
}

bool InnHeroCountManager::IsInInn(std::string_view heroActorName) const {
    return HasLook(InnWanderingHeroes, heroActorName);
}

void InnHeroCountManager::FreeHeroFromMustStayState(const HeroData& hero) {
    if (const auto found = std::ranges::find_if(mustStayHeroes, Is(hero)); found != mustStayHeroes.end())
        mustStayHeroes.erase(found);
}

// --- Citizens

void InnCitizenCountManager::AddCitizen(const std::shared_ptr<HeroData>& citizen) {
    if (std::ranges::count(InnWanderingCitizens, citizen) > 0)
        return;
    citizen->InnWanderingTimeQuantum = LooseRandom().Range(300.0f, 310.0f);
    InnWanderingCitizens.push_back(citizen);
}

void InnCitizenCountManager::RemoveHeroFromQueue(const HeroData& citizen) {
    std::erase_if(InnWanderingCitizens, Is(citizen));
}

bool InnCitizenCountManager::IsInInn(std::string_view heroActorName) const {
    return HasLook(InnWanderingCitizens, heroActorName);
}

} // namespace inn
