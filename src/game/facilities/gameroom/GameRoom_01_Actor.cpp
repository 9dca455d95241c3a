#include "facilities/gameroom/GameRoom_01_Actor.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "engine/core/Bindable.h"
#include "facilities/gameroom/GameMachineManager.h"
#include "facilities/gameroom/GameRoomManager.h"

namespace inn {

BINDABLE(GameRoom_01_Actor, CutSceneRoomActor);

void GameRoom_01_Actor::StartChild() {
    CutSceneRoomActor::StartChild();
    Game().GameRoomManager->AddSit(*this);
    SceneObjects().GameMachineManager->FirstAddGameMachine(*this);
}

} // namespace inn
