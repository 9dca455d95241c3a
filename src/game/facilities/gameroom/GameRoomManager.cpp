#include "facilities/gameroom/GameRoomManager.h"

#include "app/GameInstance.h"
#include "engine/core/Random.h"
#include "heroes/HeroData.h"
#include "world/actors/HeroActor.h"
#include "world/levels/LevelData.h"
#include "world/scene/LevelActor.h"

#include <stdexcept>

namespace inn {

namespace {

bool IsHeld(const GameRoomManager::Sit& sit) {
    const std::shared_ptr<HeroData> hero = sit.usingHero.lock();
    const LevelData* const level = hero && hero->Actor ? hero->Actor->ContainingLevel.get() : nullptr;
    return level && level->InstanceID == sit.instanceId;
}

Routine PlayGameEvent(GameRoomManager::SitPtr sit) {
    // TODO(guests): the machine's effects and the arrow; then "/gameroom/start", whose answer ends the game
    co_await Seconds(7);
    GameRoomManager::EndGame(*sit);
}

} // namespace

// TODO(guests): GameRoom_01_Actor calls this as it starts
void GameRoomManager::AddSit(const LevelActor& gameRoom) {
    const LevelFeatureSit& seats = *gameRoom.GetFeature(LevelFeatureType::Sit);
    const std::int64_t id = gameRoom.LvData->InstanceID;
    for (int index = 0; index < std::ssize(seats.EventMains); ++index)
        SitListMap[id].push_back(
            std::make_shared<Sit>(id, index, seats.EventMains[index], seats.EventInits[index]));
}

std::vector<GameRoomManager::SitPtr> GameRoomManager::FreeSeatsOf(const LevelData& level) const {
    const auto found = SitListMap.find(level.InstanceID);
    if (found == SitListMap.end())
        throw std::logic_error("Invalid access. Target level data's type is " + ToText(level.Spec->Type));
    std::vector<SitPtr> seats = found->second;
    std::erase_if(seats, [](const SitPtr& sit) { return IsHeld(*sit); });
    return seats;
}

GameRoomManager::SitPtr GameRoomManager::ReserveSit(HeroData& hero) {
    const std::vector<SitPtr> seats = FreeSeatsOf(*hero.Actor->ContainingLevel);
    if (seats.empty())
        return nullptr;
    const SitPtr& sit = seats[SharedRandom().Next() % seats.size()];
    ForceToExitGame(*sit); // of one who has left
    sit->complete = false;
    sit->usingHero = hero.weak_from_this();
    return sit;
}

void GameRoomManager::StartGame(const SitPtr& sit) {
    sit->startGame = true;
    sit->Play = Game().Start(PlayGameEvent(sit));
}

void GameRoomManager::EndGame(Sit& sit) {
    sit.complete = true;
    sit.usingHero.reset();
    sit.Play = {};
}

} // namespace inn
