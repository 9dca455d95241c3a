/*
 * Shows and hides a stage's scenery, locks the view, and stages the end of a fight, down to
 * handing its levels back. The functions hold no state of their own: what they change lives in the
 * level data, in the actors and in shared managers such as the camera, the drag handler and the
 * damage texts. SetLocked comes in pairs, true before false, while the ending steps take the
 * fighters from their last blow through the victory pose to the removal of the stage's levels.
 */
#include "dungeons/run/StageShow.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "battle/overhead/DamageTextManager.h"
#include "battle/rules/HeroActorBuffControl.h"
#include "dungeons/cameras/ModuleDungeonCameraMoveControl.h"
#include "dungeons/run/DustControl.h"
#include "heroes/HeroData.h"
#include "heroes/HeroProcedure.h"
#include "ui/windows/MainUiConnector.h"
#include "world/actors/ActorActionBoxConnector.h"
#include "world/actors/HeroActor.h"
#include "world/actors/HeroActorActionControl.h"
#include "world/cameras/CameraManager.h"
#include "world/cameras/MainSceneCameraDragHandler.h"
#include "world/levels/LevelDataManager.h"
#include "world/markers/HeadEvent.h"
#include "world/movement/HeroActorMoveControl.h"
#include "world/props/PropActor.h"
#include "world/scene/LevelActor.h"
#include "world/scene/LevelActorBoxConnector.h"

namespace inn::StageShow {

// --- Scenery

void ShowWallBG(const StageData& stage) {
    if (const auto& door = stage.DoorLevelData; door && door->LvRendering->BoxConnector->DungeonModuleBG)
        door->LvRendering->BoxConnector->DungeonModuleBG->SetActive(true);
}

void SetWallFG(const LevelData& lvData, bool isShown) {
    if (const Ref<Object> wall = lvData.LvRendering->BoxConnector->DungeonModuleFG)
        wall->SetActive(isShown);
}

void ShakeDust(const StageData* stage, bool shakes) {
    // Null is let through for the stage alone. A stage whose levels RemoveLevels has taken no
    // longer has the LevelData read below, so it must not come here.
    if (!stage)
        return;
    if (const auto& dust = stage->LevelData->LvRendering->DungeonDustControl)
        shakes ? dust->BeginShaking() : dust->StopShaking();
}

void SetLocked(const LevelData& lvData, bool isLocked) {
    MainUiConnector::Instance->CameraDragHandler->IsCustomViewChanging = isLocked;
    SceneObjects().CameraManager->CameraMoveControl->IsCameraMoveAllowed = !isLocked;
    lvData.ForEachActor([isLocked](HeroActor& actor) {
        // Locking bares all heads, but unlocking brings back those of the living alone, so a hero
        // that fell in the meantime stays without its display.
        if (isLocked || actor.AmIAlive)
            actor.CombatHeadEvent->SetVisibility(!isLocked);
        for (const Ref<DamageTextBase>& text : actor.HeroData->DamageTexts)
            if (text)
                text->SetEnabled(!isLocked);
    });
    // The loop above reached the texts that exist already; those still to come are held back by
    // the manager, for this one screen type.
    DamageTextManager& texts = *DamageTextManager::Manager;
    constexpr ScreenType view = ScreenType::ScenarioDungeon;
    isLocked ? texts.HideNewGeneratedDamageText(view) : texts.ShowNewGeneratedDamageText(view);
}

// --- The end of a fight

void StrikeDown(HeroActor& actor) {
    actor.CheckAsDead();
    actor.actionControl->boxConnector->HitBoxes.at(0)->PowerfulHit(Game().User->Actor->Position(), false,
                                                                   true);
    HeroProcedure::DamageTo(*actor.HeroData, actor.HeroData->Parameters.MaxHP());
}

// A hero without an actor counts as down, so a wait on this cannot hang on one that has been
// removed.
bool IsStillFalling(const HeroData& hero) { return hero.Actor && !hero.Actor->isKilled; }

// The heroes come by value, because the routine sleeps between its steps and a reference could
// outlive the caller's list. The camera is a bare pointer and has to last until the routine ends.
// Heroes are waited for one after another, and a hero that dies or vanishes during a pause ends
// its own wait.
Routine WaitUsingActiveSkill(StageData::Actors heroes, const ModuleDungeonCameraMoveControl* camera) {
    constexpr float step = 0.1f;
    for (const Ref<HeroActor>& hero : heroes)
        while (hero && hero->AmIAlive && hero->Status.IsUsingActiveSkill())
            co_await Seconds(step);
    while (camera->IsPlayingActiveSkillCamera())
        co_await Seconds(step);
}

void ClearHPGauges(const LevelData& lvData) {
    for (const Ref<HeroActor>& hero : lvData.FriendActors)
        if (hero && hero->AmIAlive)
            hero->CombatHeadEvent->HPGaugeManager.Clear();
}

void LineUpForVictory(const LevelData& lvData) {
    const LevelActorBoxConnector& level = *lvData.LvRendering->BoxConnector;
    const LevelData::Actors party = lvData.FriendActors;
    // One set of places serves the whole party: with three victory places and four heroes, all
    // four stand on PcPositions. That fallback needs a place per hero too, as at() throws beyond
    // the end.
    const auto& places =
        level.VictoryPcPositions.size() >= party.size() ? level.VictoryPcPositions : level.PcPositions;
    for (std::size_t index = 0; index < party.size(); ++index) {
        HeroActor& hero = *party[index];
        const Object& place = *places.at(index);
        hero.buffControl->ClearAll();
        if (hero.AmIAlive) {
            // Tactics and movement stop before the hero is placed, or they could carry it off its
            // spot again.
            hero.HeroData->StopTactics();
            hero.moveControl->Stop();
            hero.moveControl->SetPosition(place.Position());
            hero.Owner().SetEulerAngles(place.EulerAngles());
            hero.ChangeState(HeroActorStateType::BattleCry);
        } else if (const Ref<PropActor> relic = hero.HeroData->Relic) {
            // A fallen hero is represented by its relic, which takes the same place and turn;
            // without a relic the place stays empty.
            if (relic->moveControl)
                relic->moveControl->Stop();
            relic->SetPosition(place.Position());
            relic->Owner().SetEulerAngles(place.EulerAngles());
            relic->ChangeState(PropAnimationType::BATTLECRY_01);
        }
    }
}

// The exchange empties the stage's own field before the manager is called, so the stage does not
// hold on to a removed level. The camera's check comes last, when both levels are gone.
void RemoveLevels(StageData& stage) {
    Player().LevelManager->RemoveLevelData(std::exchange(stage.LevelData, {}));
    Player().LevelManager->RemoveLevelData(std::exchange(stage.DoorLevelData, {}));
    MainUiConnector::Instance->CameraDragHandler->CheckVisibleLevelsForMainCamera(true);
}

} // namespace inn::StageShow
