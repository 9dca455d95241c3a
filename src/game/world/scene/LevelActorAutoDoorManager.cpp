/*
 * Opens a door for its first user and closes it after the last, who either leaves or is dropped by
 * the periodic check in OnUpdate(). The movement itself runs in the routine of DoorAnimation; this
 * class reads its State and sets its request flags. A request to close is heeded only by an
 * animation made with custom termination.
 */
#include "world/scene/LevelActorAutoDoorManager.h"

#include "engine/core/Bindable.h"
#include "engine/core/Time.h"
#include "world/scene/LevelActor.h"

#include <algorithm>

namespace inn {

BINDABLE(LevelActorAutoDoorManager, Component);

namespace {

constexpr float doorCheckTimeMax = 2;
constexpr float longestUse = 6;

using State = LevelActorAnimation::OpenState;

} // namespace

void LevelActorAutoDoorManager::RequestOpenDoor(Ref<HeroActor> user) {
    if (OwnerActor->IsLevelLocked())
        return;
    if (users.empty())
        OpenDoor();
    // A repeated request neither adds the user twice nor renews the time from which it goes stale.
    if (std::ranges::find(users, user, &User::Actor) == users.end())
        users.push_back({user, timeByFrame});
}

// Those who are gone all read as none, and are let go together.
void LevelActorAutoDoorManager::RequestCloseDoor(Ref<HeroActor> user) {
    std::erase_if(users, [&](const User& each) { return each.Actor == user; });
    if (users.empty())
        CloseDoor();
}

void LevelActorAutoDoorManager::OnUpdate() {
    timeByFrame += Time().Delta();
    elapsedDoorCheckTime += Time().Delta();
    if (elapsedDoorCheckTime < doorCheckTimeMax)
        return;
    elapsedDoorCheckTime = 0;
    // With checks at 2, 4, 6 and 8 s, a user since 1 s has 5 s at the third and stays, then 7 s at
    // the fourth and is dropped.
    const auto isStale = [this](const User& user) { return timeByFrame - user.Since >= longestUse; };
    // An empty list alone closes nothing, so a door opened through OpenDoor() without a user is
    // left as it is.
    if (std::erase_if(users, isStale) > 0 && users.empty())
        CloseDoor();
}

void LevelActorAutoDoorManager::OpenDoor() {
    if (!DoorAnimation)
        return;
    // Start() is kept for a door at rest, because it would cut off a running cycle.
    if (DoorAnimation->State == State::Ready)
        DoorAnimation->Start();
    else if (DoorAnimation->State == State::Terminating)
        DoorAnimation->RequestCustomOpen = true;
    else // whoever asked it to close is followed by somebody
        DoorAnimation->RequestCustomClose = false;
}

void LevelActorAutoDoorManager::CloseDoor() {
    if (DoorAnimation && (DoorAnimation->State == State::Starting || DoorAnimation->State == State::Started))
        DoorAnimation->RequestCustomClose = true;
}

void LevelActorAutoDoorManager::Enable() {
    if (DoorAnimation)
        DoorAnimation->State = State::Ready;
}

void LevelActorAutoDoorManager::Disable() {
    CloseDoor();
    Enable();
}

} // namespace inn
