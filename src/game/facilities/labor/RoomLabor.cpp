#include "facilities/labor/RoomLabor.h"

#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "foundation/text/Format.h"
#include "world/actors/ActorControl.h"
#include "world/levels/LevelDataManager.h"

#include <stdexcept>

namespace inn {

const RoomLabor RoomLabor::Restaurant{HeroLaborEventType::CookingFood, LevelType::Restaurant,
                                      &AccountData::CookParty, "Restaurant", "-Restaurant"};
const RoomLabor RoomLabor::Alchemy{HeroLaborEventType::AlchemyItem, LevelType::Shop,
                                   &AccountData::AlchemyParty, "Alchemy", ""};
const RoomLabor RoomLabor::Blacksmith{HeroLaborEventType::ModifyingItem, LevelType::Blacksmith,
                                      &AccountData::ItemModifyParty, "Blacksmith", "-Blacksmith"};

void RoomLabor::AddLaborParty(Work work) const {
    if (!work)
        throw std::logic_error(Format("[AddLaborParty-{0}] Wrong work.", Name));
    SceneObjects().ActorController->Start(Join(work->Workers));
}

void RoomLabor::Initialize(std::vector<Work> works) const {
    SceneObjects().ActorController->Start([this, works = std::move(works)]() -> Routine {
        for (const Work& work : works)
            if (!work->IsFinished())
                co_await Join(work->Workers);
    });
}

Routine RoomLabor::Join(WorkerList workers) const {
    if (workers.IsEmpty())
        co_return;
    auto& party = Player().AccountData.*Slot;
    if (party) {
        co_await party->AddHeroesToParty(workers);
    } else {
        party = HeroLaborEventParty::Create(workers, Type, Player().LevelManager->FindLevel(Floor));
        co_await party->StartWorking();
    }
}

void RoomLabor::CompleteLaborParty(const Work& work) const {
    if (!work)
        throw std::logic_error(Format("[CompleteLaborParty{0}] Wrong work.", CompleteTag));
    auto& party = Player().AccountData.*Slot;
    if (!party)
        return;
    party->RemoveHeroesFromParty(work->Workers);
    if (party->Party.empty())
        party.reset();
}

} // namespace inn
