/*
 * Builds a level's object from its template, hangs it below one of three bases and derives its
 * place from type and floor. AddLevelActor runs the whole chain, from the template through sign,
 * place and top frame to sound and effects. Level data and scene object point at each other
 * through LvRendering and LvData, and the later methods find the object by that link.
 * GetLevelTransformGlobalHeight and GetFloorOfGlobalHeight describe one layout from two sides, so
 * they have to change together.
 */
#include "world/scene/LevelActorManager.h"

#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "constants/ClientConstants.h"
#include "constants/Numbers.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "engine/resources/Resources.h"
#include "engine/world/FloorPlan.h"
#include "engine/world/Renderer.h"
#include "foundation/log/LoggerYelt.h"
#include "heroes/HeroData.h"
#include "world/actors/HeroActor.h"
#include "world/levels/LevelDataManager.h"
#include "world/movement/HeroActorMoveControl.h"
#include "world/population/InnHeroCountManager.h"
#include "world/scene/LevelActor.h"
#include "world/scene/LevelActorBoxConnector.h"
#include "world/scene/LevelActorPropMatrix.h"

#include <stdexcept>

namespace inn {

using namespace ClientConstants;

BINDABLE(LevelActorManager, Component, InnLvBase, DungeonLvBase, PvpLvBase);

namespace {

constexpr Vec3 arenaPosition{175, 0.7f, 11};
constexpr int frameLayer = 15;
// Serves both as the start of the asset's name and as the name of the placed frame, by which the
// next change finds the old one.
constexpr std::string_view signFrameName = "SignFrame_";

// Loading and releasing both take their path from here, so that they agree. An asset called Hall
// gives the location, then Hall/Hall, then the suffix.
std::string TemplateOf(const LevelData& level) {
    return Format("{0}{1}/{1}{2}", LevelActorPrefabLocation, level.Spec->AssetName, LevelPrefabSetSuffix);
}

} // namespace

// Read once; GetFloorOfGlobalHeight goes on measuring from this height even if the base is moved
// later.
void LevelActorManager::OnCreate() { InnLvBaseHeight = InnLvBase->Position().y; }
void LevelActorManager::OnUpdate() { Player().LevelManager->Update(); }

// --- Loading

Routine LevelActorManager::AddLevelActor(std::shared_ptr<LevelData> level, int atFloor, bool meshEnable) {
    // Has to come first, as the placing and the top frame below both read the floor. The level is
    // held by value, so it stays alive across the wait further down.
    level->Floor = atFloor;
    const Ref<LevelActor> actor = LoadLevelActorTemplate(level);
    if (level->IsInnLevel())
        AddOrChangeLevelSignDeco(*level);
    if (!meshEnable)
        actor->HideMesh();
    ResetLevelActor(*level);
    AddTopFrame(*level);
    actor->InitSoundControl();
    // OnAssetLoaded has to wait for this routine to end: rooms such as the dungeon gate create
    // their effects there.
    co_await actor->Start(actor->InitEffectManager());
    actor->OnAssetLoaded();
}

LevelActor& LevelActorManager::LoadLevelActorTemplate(const std::shared_ptr<LevelData>& level) {
    const std::string asset(level->Spec->AssetName);
    const std::string path = TemplateOf(*level);
    const Ref<LevelActor> actor = Instantiate<LevelActor>(path);
    if (!actor)
        throw std::runtime_error("The level " + path + " cannot be built.");
    actor->Owner().SetName(Format("{0}-{1}", asset, level->InstanceID));
    // A parking place until ResetLevelActor hangs the object below its base.
    actor->Owner().SetPosition(CameraInvisiblePosition);
    actor->LvData = level;
    level->LvRendering = actor;
    if (actor->ModelName.empty())
        actor->ModelName = asset;
    actor->InitializeDummies();
    return *actor;
}

void LevelActorManager::AddTopFrame(const LevelData& level) {
    const bool isCellar = level.IsInnLevel() && level.IsDecoLevel();
    // Frames belong to floors below zero, and there to hunting dungeons and the inn's decoration
    // level, whose frame hangs lower, at 6.7 instead of 7.5.
    if (level.Floor >= 0 || !(isCellar || level.IsHuntingDungeonLevel()))
        return;
    LevelActor& actor = *level.LvRendering;
    actor.TopFrameObject = Instantiate("LevelDeco/DungeonFrame/DungeonTop_Frame", actor.Owner());
    if (actor.TopFrameObject)
        actor.TopFrameObject->SetLocalPosition({0, isCellar ? 6.7f : 7.5f, 0});
}

// Integer division makes steps of three: levels 1 to 3 give SignFrame_01, levels 4 to 6 give
// SignFrame_02.
std::string LevelActorManager::GetSignDecoName(int level) {
    return Format("{0}{1:00}", signFrameName, (level + 2) / 3);
}

void LevelActorManager::AddOrChangeLevelSignDeco(const LevelData& level) {
    LevelActor& actor = *level.LvRendering;
    const Ref<Object> sign = actor.BoxConnector->MainSign;
    if (!sign)
        return;
    // Destroyed at once, so that the erase below already meets the old picture as a null reference
    // and drops it from the list.
    if (const Ref<Object> old = sign->Find(signFrameName, Match::Prefix))
        old->DestroyNow();
    std::erase(actor.BaseModelObjects, nullptr);

    const Ref<Object> frame = Instantiate(
        Format("{0}{1}/{2}", PropModelLoadPath, GetSignDecoName(level.Level), PropModelSetSuffix), sign);
    if (!frame)
        return;
    frame->SetName(signFrameName);
    if (const Ref<Renderer> picture = frame->GetInChildren<Renderer>())
        actor.BaseModelObjects.emplace_back(picture->Owner());
}

// --- Placing

Ref<Object> LevelActorManager::LvBase(const LevelData& level) const {
    // A category that fits none of these is logged and yields an empty reference, which
    // ResetLevelActor then passes on as the parent.
    if (level.IsInnLevel() || level.IsHuntingDungeonLevel())
        return InnLvBase;
    if (level.IsStage())
        return DungeonLvBase;
    if (level.IsPvpLevel())
        return PvpLvBase;
    LoggerYelt::Error("[LevelActorManager] NotSupported Level Category : " +
                      ToText(level.Spec->LevelCategory));
    return {};
}

void LevelActorManager::ResetLevelActor(const LevelData& level) {
    if (!level.LvRendering)
        return;
    Object& object = level.LvRendering->Owner();
    // Clears position and rotation, so the half turn and the place have to be set after it.
    object.SetParent(LvBase(level), Attach::ZeroPositionAndRotation);
    object.SetLocalEulerAngles({0, 180, 0});
    SetLevelDataOriginalPos(level);
    if (const Ref<LevelActorPropMatrix> grid = level.LvRendering->PropMatrix())
        grid->Init(object.Get<FloorPlan>()->Rows, static_cast<float>(level.Spec->Width));
    if (level.IsHuntingDungeonLevel())
        for (Object* const part : object.Children())
            if (part->Name().find("_Frame") != std::string::npos)
                part->SetLayer(frameLayer);
}

void LevelActorManager::SetLevelDataOriginalPos(const LevelData& level) {
    // Stages line up along z: floor 1 stands at the base itself, floor 3 at twice
    // ModuleDgnZDistance. The arena has one fixed place, whatever its floor.
    level.LvRendering->Owner().SetLocalPosition(
        level.IsPvpLevel() ? arenaPosition
        : level.IsStage()
            ? Vec3(0, 0, static_cast<float>(level.Floor - 1) * ClientConstants::ModuleDgnZDistance)
            : Vec3(0, GetLevelTransformGlobalHeight(level), 0));
}

float LevelActorManager::GetLevelTransformGlobalHeight(const LevelData& level) {
    const auto floor = static_cast<float>(level.Floor);
    // With an inn height of 4, floor 0 lies at -2 and floor 1 at 2. Below zero, floor -1 lies one
    // DungeonLevelHeight down; for the inn's decoration level the two dungeon heights cancel out
    // there, which leaves it InnBottomDecoLevelHeight down.
    if (level.Floor >= 0)
        return (floor - 0.5f) * InnLevelHeight;
    const bool isLow = level.IsInnLevel() && level.IsDecoLevel();
    return floor * DungeonLevelHeight + (isLow ? DungeonLevelHeight - InnBottomDecoLevelHeight : 0);
}

int LevelActorManager::GetFloorOfGlobalHeight(float height) const {
    const float above = height - InnLvBaseHeight;
    // The cast cuts toward zero, so a point slightly below the base gives 0 and needs the -1.
    // Above the base, with an inn height of 4, heights from 0 to under 2 are floor 0, and from 2
    // to under 6 floor 1.
    if (above < 0)
        return static_cast<int>(above / DungeonLevelHeight) - 1;
    const float aboveFirst = above - InnLevelHeight / 2;
    return aboveFirst < 0 ? 0 : static_cast<int>(aboveFirst / InnLevelHeight) + 1;
}

// Its actors go along, as they stand below it; where they are bound for has to follow.
void LevelActorManager::MoveLevelActor(const LevelData& level) {
    if (!level.LvRendering)
        return;
    // The world position before the move; the difference to the one after it is what the targets
    // are shifted by.
    const Vec3 before = level.LvRendering->Owner().Position();
    SetLevelDataOriginalPos(level);
    const Vec3 shift = level.LvRendering->Owner().Position() - before;
    level.ForEachActor([shift](HeroActor& actor) {
        // The actor has already moved with its parent, so its control is first brought to the new
        // position, and then its target follows by the same shift.
        actor.moveControl->SetPosition(actor.Position());
        actor.moveControl->ChangeTargetPosition(shift);
    });
}

// --- Removing

void LevelActorManager::RemoveInnLevelActor(Ref<LevelActor> levelActor) {
    if (!levelActor)
        return;
    // Heroes of inn levels leave both counting queues first, as the shared removal at the end
    // destroys the level's object.
    if (levelActor->LvData->IsInnLevel())
        levelActor->LvData->ForEachActor([](HeroActor& actor) {
            SceneObjects().InnCitizenCountManager->RemoveHeroFromQueue(*actor.HeroData);
            SceneObjects().InnHeroCountManager->RemoveHeroFromQueue(*actor.HeroData);
        });
    levelActor->LvData->ForEachActor([](HeroActor& actor) { actor.DestroyAllAttachments(); });
    RemoveDungeonLevelActor(levelActor);
}

void LevelActorManager::RemoveDungeonLevelActor(Ref<LevelActor> levelActor) {
    if (!levelActor)
        return;
    levelActor->Owner().SetParent({});
    levelActor->LvData->StopTacticsOfAllActors();
    levelActor->Owner().Destroy();
    // Comes after the object is given up, since the template is released only as far as it is
    // unused.
    Files().ReleaseUnused(TemplateOf(*levelActor->LvData));
}

} // namespace inn
