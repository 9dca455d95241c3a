#include "facilities/labor/HeroLaborEventParty.h"

#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "constants/Names.h"
#include "engine/core/Random.h"
#include "foundation/log/LoggerYelt.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "heroes/HeroProcedure.h"
#include "tactics/TacticsContext.h"
#include "world/actors/ActorControl.h"
#include "world/actors/HeroActor.h"
#include "world/levels/LevelData.h"
#include "world/markers/HeadEvent.h"
#include "world/population/InnHeroCountManager.h"
#include "world/scene/LevelActor.h"

namespace inn {

namespace {

InnHeroCountManager& Wanderers() { return *SceneObjects().InnHeroCountManager; }

bool Has(const HeroDataList& heroes, const std::shared_ptr<HeroData>& hero) {
    return std::ranges::count(heroes, hero) > 0;
}

int OtherDoor(int door) { return (door + 1) % 2; }

void SendOff(HeroData& hero, std::string_view tactics) {
    if (!hero.Actor)
        return;
    hero.Actor->Tactics->SetPreemptiveTactics(tactics);
    Wanderers().RemoveHeroFromQueue(hero);
}

// Afterwards the hero has a figure that stands in no level, unless none can be made.
Routine LoadHeroActor(std::shared_ptr<HeroData> hero) {
    co_await Until([&] { return !hero->IsCreatingByInnHeroCountManager; });
    co_await Player().HeroManager->WaitForActorCreationgDone(hero);
    if (!hero->Actor) {
        co_await Player().HeroManager->CreateActor(hero);
    } else {
        HeroProcedure::TeleportHeroFromContainingLevel(*hero);
        hero->StopTactics();
    }
}

} // namespace

std::shared_ptr<HeroLaborEventParty> HeroLaborEventParty::Create(const WorkerList& heroes,
                                                                 HeroLaborEventType eventType,
                                                                 std::shared_ptr<LevelData> targetLevel) {
    const auto party = std::make_shared<HeroLaborEventParty>();
    party->Party.assign(heroes.begin(), heroes.end());
    party->Type = eventType;
    party->level = std::move(targetLevel);
    for (const HeroPtr& hero : heroes)
        hero->WorkingDungeonPartyInfo.SetWorkingParty(*party);
    return party;
}

std::string_view HeroLaborEventParty::TacticsName() const {
    using namespace ClientConstants;
    static constexpr std::string_view names[] = {Tactics_Labor_EnhancingLevel, Tactics_Labor_Restaurant,
                                                 Tactics_Labor_Blacksmith, Tactics_Laber_Alchemy};
    return names[static_cast<int>(Type)];
}

// --- Coming

Routine HeroLaborEventParty::StartWorking() {
    const auto self = shared_from_this();
    ChooseWorkers();
    int door = 0;
    for (const HeroPtr& hero : HeroDataList(WorkingHeroes)) {
        door = OtherDoor(door);
        if (Has(WorkingHeroes, hero))
            co_await InsertNewHero(hero, door);
    }
    for (const HeroPtr& hero : WorkingReadyHeroes)
        if (hero->WorkingDungeonPartyInfo.workingParty == this)
            SendOff(*hero, ClientConstants::Tactics_InnLeaving);
}

void HeroLaborEventParty::ChooseWorkers() {
    while (std::ssize(WorkingHeroes) < std::min<std::ptrdiff_t>(maxWorkHeroCount, std::ssize(Party))) {
        const HeroPtr hero = GetCandidateHero();
        if (!hero) {
            LoggerYelt::Error("Cannot get HeroLaborEventPartyMember!!");
            break;
        }
        WorkingHeroes.push_back(hero);
    }
    for (const HeroPtr& hero : Party)
        if (!Has(WorkingHeroes, hero))
            WorkingReadyHeroes.push_back(hero);
}

HeroLaborEventParty::HeroPtr HeroLaborEventParty::GetCandidateHero() const {
    const int count = static_cast<int>(Party.size());
    const int start = LooseRandom().Range(0, count);
    for (int step = 0; step < count; ++step)
        if (const HeroPtr& hero = Party[(start + step) % count]; !Has(WorkingHeroes, hero))
            return hero;
    return nullptr;
}

Routine HeroLaborEventParty::AddHeroesToParty(WorkerList heroes) {
    const auto self = shared_from_this();
    joiningHeroes.insert(joiningHeroes.end(), heroes.begin(), heroes.end());
    co_await HeroProcedure::RemoveHeroActorsOfParty(WorkerProcedure::IdsOf(heroes));
    for (const HeroPtr& hero : heroes) {
        if (std::erase(joiningHeroes, hero) == 0) // its work has ended meanwhile
            continue;
        WorkingReadyHeroes.push_back(hero);
        Party.push_back(hero);
        hero->WorkingDungeonPartyInfo.SetWorkingParty(this);
        SendOff(*hero, ClientConstants::Tactics_InnLeaving);
    }
    if (WorkingHeroes.size() == 1 && !WorkingReadyHeroes.empty()) {
        const int door = OtherDoor(WorkingHeroes.front()->WorkingDungeonPartyInfo.WorkingDoorIndex());
        SceneObjects().ActorController->Start(InsertNewHero(CallToWork(WorkingReadyHeroes), door));
    }
}

HeroLaborEventParty::HeroPtr HeroLaborEventParty::CallToWork(HeroDataList candidates) {
    const HeroPtr& hero = candidates[SharedRandom().Next() % candidates.size()];
    std::erase(WorkingReadyHeroes, hero);
    WorkingHeroes.push_back(hero);
    return hero;
}

Routine HeroLaborEventParty::InsertNewHero(HeroPtr hero, int doorIndex) {
    const auto self = shared_from_this();
    HeroDataWorkingParty& link = hero->WorkingDungeonPartyInfo;
    if (link.workingParty != this)
        co_return;
    link.SetDoorIndex(doorIndex);
    co_await LoadHeroActor(hero);
    if (!hero->Actor)
        co_return;
    if (link.workingParty == this) {
        Wanderers().AddHero(hero);
        Wanderers().SetHeroMustStay(hero);
        hero->Actor->Line = level->LvRendering->ReserverLine();
        level->AddEnteringHeroFromDoor(*hero, ActorFoeType::Friend, TacticsName(), doorIndex);
    } else if (!link.IsWorking() && !hero->Actor->ContainingLevel) { // its work has ended meanwhile
        SendToStandBy(*hero);
    }
}

// --- Shifts

HeroDataList HeroLaborEventParty::HeroesWhoCanTakeOver() const {
    HeroDataList heroes = WorkingReadyHeroes;
    std::erase_if(heroes, [this](const HeroPtr& hero) {
        return hero->Actor && hero->Actor->ContainingLevel && hero->Actor->ContainingLevel != level;
    });
    return heroes;
}

Routine HeroLaborEventParty::ChangeHero(Ref<HeroActor> terminatedHeroActor) {
    HeroActor& actor = *terminatedHeroActor;
    const HeroPtr tired = actor.HeroData;
    const HeroDataList candidates = HeroesWhoCanTakeOver();
    if (!Has(WorkingHeroes, tired))
        co_return;
    if (candidates.empty()) {
        tired->RestartTactics();
        co_return;
    }
    if (actor.IsBoostButtonActivated)
        actor.TavernHeadEvent->ClearAll();
    const HeroPtr fresh = CallToWork(candidates);
    SendOff(*tired, ClientConstants::Tactics_DestroySelf);
    level->LvRendering->FreeLine(std::exchange(actor.Line, nullptr));
    std::erase(WorkingHeroes, tired);
    WorkingReadyHeroes.push_back(tired);
    co_await InsertNewHero(fresh, tired->WorkingDungeonPartyInfo.WorkingDoorIndex());
}

// --- Going

void HeroLaborEventParty::RemoveHeroesFromParty(WorkerList heroes) {
    for (const HeroPtr& hero : heroes.Copy()) {
        std::erase(joiningHeroes, hero);
        std::erase(Party, hero);
        if (std::erase(WorkingReadyHeroes, hero) > 0) {
            heroes.Remove(hero);
            hero->WorkingDungeonPartyInfo.FreeFromLabor();
        }
    }
    for (const HeroPtr& hero : heroes) {
        if (std::erase(WorkingHeroes, hero) == 0)
            continue;
        Release(*hero);
        if (!WorkingReadyHeroes.empty())
            SceneObjects().ActorController->Start(InsertNewHero(
                CallToWork(WorkingReadyHeroes), hero->WorkingDungeonPartyInfo.WorkingDoorIndex()));
    }
}

void HeroLaborEventParty::FreeFromLabor() {
    for (const HeroPtr& hero : Party)
        Release(*hero);
}

void HeroLaborEventParty::Release(HeroData& hero) const {
    hero.WorkingDungeonPartyInfo.FreeFromLabor();
    if (!hero.Actor)
        return;
    hero.Actor->SetAnimSpeed(1);
    level->LvRendering->FreeLine(std::exchange(hero.Actor->Line, nullptr));
    Wanderers().FreeHeroFromMustStayState(hero);
    SendToStandBy(hero);
}

void HeroLaborEventParty::SendToStandBy(HeroData& hero) const {
    const std::string_view standby = hero.HeroSpec->StandbyTacticsName;
    Wanderers().AddHero(hero.shared_from_this());
    if (hero.Actor->ContainingLevel) {
        hero.SetInterrupt(InterruptFlagType::EscapeToSafePosition, standby);
    } else {
        hero.StopTactics();
        level->AddEnteringHeroFromDoor(hero, ActorFoeType::Friend, standby, 0);
    }
}

} // namespace inn
