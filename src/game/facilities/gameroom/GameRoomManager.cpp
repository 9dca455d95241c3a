/*
 * Hands out the game room's seats to heroes and plays a round at each. ReserveSit picks a free
 * seat, StartGame runs the round as a routine kept in the seat, and EndGame frees it. After the
 * round a hero who is still there pays his stake through the server, and the seat is freed with
 * the answer. A seat holds its hero weakly and counts as taken while he is in its room, so one who
 * leaves or is gone makes it free without any call.
 */
#include "facilities/gameroom/GameRoomManager.h"

#include "app/GameInstance.h"
#include "app/account/AccountProcedure.h"
#include "app/account/PlayerData.h"
#include "data/rooms/GuestRules.h"
#include "engine/core/Random.h"
#include "foundation/ScopeExit.h"
#include "heroes/HeroData.h"
#include "wire/Guests.h"
#include "world/actors/HeroActor.h"
#include "world/effects/EffectProcedure.h"
#include "world/levels/LevelData.h"
#include "world/levels/LevelDataManager.h"
#include "world/markers/HeadEvent.h"
#include "world/scene/LevelActor.h"
#include "world/scene/LevelActorEffectNames.h"

#include <stdexcept>

namespace inn {

namespace {

// Null for a hero who is gone, has no actor, or whose actor is in no level.
const LevelData* LevelOf(const std::shared_ptr<HeroData>& hero) {
    return hero && hero->Actor ? hero->Actor->ContainingLevel.get() : nullptr;
}

// Being set as usingHero is not enough: a hero who took a seat in room 7 and walked on to room 8
// no longer holds it.
bool IsHeld(const GameRoomManager::Sit& sit) {
    const LevelData* const level = LevelOf(sit.usingHero.lock());
    return level && level->InstanceID == sit.instanceId;
}

// The two seats beside a machine set it going.
struct Machine {
    std::string_view Seat, Dummy, Effect;
    PickingObjectType EyeCandy;
};
constexpr Machine machines[] = {
    {"EventSitMain_03", "Eyecandy3", LevelActorEffectNames::GameSlot_02, PickingObjectType::Eyecandy3},
    {"EventSitMain_04", "Eyecandy2", LevelActorEffectNames::GameSlot_01, PickingObjectType::Eyecandy2},
};

Ref<Object> ShowEffect(LevelActor& room, std::string_view name, Vec3 place) {
    const Ref<Object> effect = EffectProcedure::CreateGameRoomEffectObject(room, name);
    if (effect) {
        // Attaching resets position and rotation, so both are set after it.
        effect->SetParent(room.Owner(), Attach::ZeroPositionAndRotation);
        effect->SetLocalEulerAngles({0, 180, 0});
        effect->SetPosition(place);
        room.AddRenderedProp(*effect);
    }
    return effect;
}

Routine ShowRound(GameRoomManager::SitPtr sit) {
    constexpr Vec3 atTheReels{0, 1.7f, -0.3f}, aboveTheHead{0, 3.2f, 0};
    const Ref<LevelActor> room = Player().LevelManager->FindById(sit->instanceId)->LvRendering;
    // Declared before clearAway, which refers to it: locals are destroyed in reverse order, so the
    // list is still alive when the effects are cleared. It may hold null for an effect that was
    // not created.
    std::vector<Ref<Object>> effects;
    const ScopeExit clearAway([&] { // also for a hero who is called away
        for (const Ref<Object>& effect : effects)
            if (effect)
                effect->Destroy();
    });
    // Seats are matched by the name of their object. One that is not in the table skips the
    // machine's part and shows the arrow at once, so its round is 1.5 seconds shorter.
    const auto machine = std::ranges::find(machines, sit->SitMain->Name(), &Machine::Seat);
    if (machine != std::end(machines)) {
        room->OnEyeCandyClicked(machine->EyeCandy, {0, 0, 0});
        co_await Seconds(1.5f);
        effects.push_back(
            ShowEffect(*room, machine->Effect, room->Dummy(machine->Dummy).Position() + atTheReels));
    }
    effects.push_back(
        ShowEffect(*room, LevelActorEffectNames::GameArrow_01, sit->SitMain->Position() + aboveTheHead));
    co_await Seconds(GuestRules::SecondsOfARound);
}

void CollectStake(const GameRoomManager::SitPtr& sit, const std::shared_ptr<HeroData>& hero) {
    const GamerInfo gamer{hero->InstanceID, sit->instanceId, hero->HeroSpec->Personality};
    Game().Network().GameRoom.Start(gamer, [sit, hero](const GamerAfterPlayInfo& answer) {
        AccountProcedure::IncreaseGold(answer.UsedGold, false);
        // The hero may have walked off before the answer. The gold is booked all the same, but the
        // effect over his head needs him in a game room.
        if (const LevelData* const level = LevelOf(hero); level && level->Spec->Type == LevelType::GameRoom)
            hero->Actor->TavernHeadEvent->NotificationEffectManager.Create(NotificationEffectType::UseGold);
        // If the hero left, another may have reserved the seat meanwhile, and his game must not be
        // ended by this answer.
        if (sit->usingHero.lock() == hero)
            GameRoomManager::EndGame(*sit);
    });
}

Routine PlayGameEvent(GameRoomManager::SitPtr sit) {
    co_await ShowRound(sit);
    // Asked again after the round, as the hero may have left during it; then no stake is taken and
    // the seat is freed at once.
    if (IsHeld(*sit))
        CollectStake(sit, sit->usingHero.lock());
    else
        GameRoomManager::EndGame(*sit);
}

} // namespace

// To be called once for each room, since a second call would append its seats again. EventMains
// and EventInits are paired by index, so there must be an init for every main.
void GameRoomManager::AddSit(const LevelActor& gameRoom) {
    const LevelFeatureSit& seats = *gameRoom.GetFeature(LevelFeatureType::Sit);
    const std::int64_t id = gameRoom.LvData->InstanceID;
    for (int index = 0; index < std::ssize(seats.EventMains); ++index)
        SitListMap[id].push_back(
            std::make_shared<Sit>(id, index, seats.EventMains[index], seats.EventInits[index]));
}

std::vector<GameRoomManager::SitPtr> GameRoomManager::FreeSeatsOf(const LevelData& level) const {
    const auto found = SitListMap.find(level.InstanceID);
    // A room without an entry is a caller's mistake, unlike a room with all seats taken, which
    // gives an empty list.
    if (found == SitListMap.end())
        throw std::logic_error("Invalid access. Target level data's type is " + ToText(level.Spec->Type));
    // A copy, so that erasing the taken seats leaves the room's own list whole.
    std::vector<SitPtr> seats = found->second;
    std::erase_if(seats, [](const SitPtr& sit) { return IsHeld(*sit); });
    return seats;
}

GameRoomManager::SitPtr GameRoomManager::ReserveSit(HeroData& hero) {
    const std::vector<SitPtr> seats = FreeSeatsOf(*hero.Actor->ContainingLevel);
    if (seats.empty())
        return nullptr;
    // The remainder is a valid index, as the empty list has already returned: 7 with 3 free seats
    // gives seat 1.
    const SitPtr& sit = seats[SharedRandom().Next() % seats.size()];
    ForceToExitGame(*sit); // of one who has left
    sit->complete = false;
    // Needs a hero owned by a shared_ptr; otherwise the link is empty and the seat still counts as
    // free.
    sit->usingHero = hero.weak_from_this();
    return sit;
}

void GameRoomManager::StartGame(const SitPtr& sit) {
    sit->startGame = true;
    sit->Play = Game().Start(PlayGameEvent(sit));
}

// With usingHero reset, IsHeld is false and FreeSeatsOf offers the seat again.
void GameRoomManager::EndGame(Sit& sit) {
    sit.complete = true;
    sit.usingHero.reset();
    sit.Play = {};
}

} // namespace inn
