// The managers that live in the main scene.
// Each is the object below this one that carries the field's name; a feature has its own in
// content/Scene/Features. This header names the managers only: include the one that you ask, too.
//
//     SceneObjects().TimeScaler->Clear();
#pragma once

#include "engine/core/Component.h"
#include "foundation/Names.h"

namespace inn {

class ActorControl;
class AdsManager;
class AdventDungeonController;
class ArenaBattleDungeonController;
class AutoRetryScenarioDungeonManager;
class BattleEventManager;
class BedManager;
class CameraManager;
class DungeonBottomMenu;
class FontManager;
class GachaPresentationManager;
class GameInitializer;
class GameMachineManager;
class GuerrillaDungeonController;
class GuildRaidDungeonController;
class HeroSpawnManager;
class InGameTimeEventManager;
class InfiniteDungeonController;
class InnCitizenCountManager;
class InnCustomizingPresentationManager;
class InnEventCameraControl;
class InnHeroCountManager;
class LevelActorManager;
class MainMenu;
class MotionBlurManager;
class OutlineManager;
class PathFinderManager;
class RealTimeEventManager;
class ResourceManager;
class ScenarioDungeonController;
class SettingHolder;
class SkillRangeProjector;
class SoundControl;
class TimeScaleController;
class TutorialManager;
class WeeklyDungeonController;

class GlobalObjectHolder : public Component {
public:
    Ref<inn::GameInitializer> GameInitializer;
    Ref<inn::InGameTimeEventManager> InGameTimeEventManager;
    Ref<inn::RealTimeEventManager> RealTimeEventManager;
    Ref<inn::SettingHolder> SettingHolder;
    Ref<TimeScaleController> TimeScaler;

    // --- World
    Ref<inn::HeroSpawnManager> HeroSpawnManager;
    Ref<inn::InnCitizenCountManager> InnCitizenCountManager;
    Ref<inn::InnHeroCountManager> InnHeroCountManager;
    Ref<inn::LevelActorManager> LevelActorManager;
    Ref<ActorControl> ActorController;
    Ref<inn::CameraManager> CameraManager;
    Ref<inn::PathFinderManager> PathFinderManager;

    // --- Battle
    Ref<inn::BattleEventManager> BattleEventManager;
    Ref<inn::SkillRangeProjector> SkillRangeProjector;

    // --- Dungeons
    Ref<ScenarioDungeonController> ScenarioDungeonBehaviourHandler;
    Ref<GuerrillaDungeonController> GuerrillaDungeonBehaviourHandler;
    Ref<WeeklyDungeonController> WeeklyDungeonBehaviourHandler;
    Ref<AdventDungeonController> AdventDungeonBehaviourHandler;
    Ref<InfiniteDungeonController> InfiniteDungeonBehaviourHandler;
    Ref<GuildRaidDungeonController> GuildRaidDungeonBehaviourHandler;
    Ref<ArenaBattleDungeonController> ArenaBattleDungeonBehaviourHandler;
    Ref<inn::DungeonBottomMenu> DungeonBottomMenu;
    Ref<inn::AutoRetryScenarioDungeonManager> AutoRetryScenarioDungeonManager;

    // --- Facilities
    Ref<inn::BedManager> BedManager;
    Ref<inn::GameMachineManager> GameMachineManager;
    Ref<inn::InnCustomizingPresentationManager> InnCustomizingPresentationManager;
    Ref<inn::InnEventCameraControl> InnEventCameraControl;

    // --- Quests
    Ref<inn::TutorialManager> TutorialManager;

    // --- Shop
    Ref<inn::GachaPresentationManager> GachaPresentationManager;
    Ref<inn::AdsManager> AdsManager;
    Ref<Object> GachaAnimationClickShield;

    // --- Application and interface
    Ref<inn::FontManager> FontManager;
    Ref<inn::ResourceManager> ResourceManager;
    Ref<inn::OutlineManager> OutlineManager;
    Ref<inn::MotionBlurManager> MotionBlurManager;
    Ref<inn::SoundControl> SoundControl;
    Ref<MainMenu> InnBottomMenu;

    // --- Values that the scene may tune
    float warningShow = 1;    // seconds for which the warning of a monster wave is seen,
    float warningHide = 0.2f; // and not seen,
    int warningCount = 3;     // so many times
    float ProjectileCollisonRadius = 1.25f;

    // Once, before anybody asks: from here on, SceneObjects() leads here.
    void PostInitialize();
};

// The running scene's. Where there is none, each manager reads as none.
const GlobalObjectHolder& SceneObjects();

} // namespace inn
