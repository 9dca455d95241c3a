#include "app/GlobalObjectHolder.h"

#include "app/assets/FontManager.h"
#include "app/assets/ResourceManager.h"
#include "app/effects/EffectParts.h"
#include "app/files/SettingHolder.h"
#include "app/sound/SoundControl.h"
#include "app/time/TimeScaleController.h"
#include "arena/battle/ArenaBattleDungeonController.h"
#include "battle/BattleEventManager.h"
#include "battle/skills/SkillRangeProjector.h"
#include "dungeons/infinite/InfiniteDungeonController.h"
#include "dungeons/map/DungeonBottomMenu.h"
#include "dungeons/modes/AutoRetryScenarioDungeonManager.h"
#include "dungeons/modes/BattleDungeonController.h"
#include "dungeons/modes/ScenarioDungeonController.h"
#include "engine/core/Bindable.h"
#include "facilities/bedroom/BedManager.h"
#include "facilities/floors/InnCustomizingPresentationManager.h"
#include "facilities/gameroom/GameMachineManager.h"
#include "foundation/timers/InGameTimeEventManager.h"
#include "foundation/timers/RealTimeEventManager.h"
#include "guild/raid/battle/GuildRaidDungeonController.h"
#include "quests/tutorial/TutorialManager.h"
#include "shell/menu/MenuControl.h"
#include "shell/start/GameInitializer.h"
#include "shop/ads/AdsManager.h"
#include "shop/gacha/GachaPresentationManager.h"
#include "world/actors/ActorControl.h"
#include "world/cameras/CameraManager.h"
#include "world/cutscenes/InnEventCameraControl.h"
#include "world/movement/PathFinderManager.h"
#include "world/population/HeroSpawnManager.h"
#include "world/population/InnHeroCountManager.h"
#include "world/scene/LevelActorManager.h"

namespace inn {

// clang-format off: a line for each feature
BINDABLE(GlobalObjectHolder, Component,
         GameInitializer, InGameTimeEventManager, RealTimeEventManager, SettingHolder, TimeScaler,
         FontManager, ResourceManager, OutlineManager, SoundControl, InnBottomMenu,
         warningShow, warningHide, warningCount, ProjectileCollisonRadius
         // world
         , LevelActorManager, CameraManager, PathFinderManager, ActorController
         , HeroSpawnManager, InnHeroCountManager, InnCitizenCountManager, InnEventCameraControl
         // battle
         , BattleEventManager, SkillRangeProjector
         // dungeons
         , ScenarioDungeonBehaviourHandler, WeeklyDungeonBehaviourHandler, GuerrillaDungeonBehaviourHandler
         , AdventDungeonBehaviourHandler, InfiniteDungeonBehaviourHandler, GuildRaidDungeonBehaviourHandler, AutoRetryScenarioDungeonManager, DungeonBottomMenu
         // arena
         , ArenaBattleDungeonBehaviourHandler
         // facilities
         , InnCustomizingPresentationManager, MotionBlurManager
         , BedManager, GameMachineManager
         // quests
         , TutorialManager
         // shop
         , GachaPresentationManager, GachaAnimationClickShield, AdsManager
);
// clang-format on

static Ref<const GlobalObjectHolder> current;

const GlobalObjectHolder& SceneObjects() {
    static const GlobalObjectHolder none;
    return current ? *current : none;
}

// A tool's scene has only the managers that it needs.
static void InitIfThere(const auto& manager) {
    if (manager)
        manager->Init();
}

void GlobalObjectHolder::PostInitialize() {
    current = this;
    InitIfThere(InGameTimeEventManager);
    InitIfThere(RealTimeEventManager);
    InitIfThere(InnHeroCountManager);
    InitIfThere(CameraManager);
    InitIfThere(PathFinderManager);
    if (SettingHolder)
        SettingHolder->LoadLocalSetting();
}

} // namespace inn
