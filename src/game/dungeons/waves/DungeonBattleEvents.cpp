/*
 * Switches a level in and out of battle, and lets a party leave one that it has cleared. The start
 * event rouses heroes and wave monsters and marks the section as in battle; the wait event takes
 * back only the skill buttons and that mark, not the actors' own status. The finish event hands
 * its work to a coroutine, which goes on after Process has returned and calls back at the end.
 */
#include "dungeons/waves/DungeonBattleEvents.h"

#include "app/GlobalObjectHolder.h"
#include "battle/IDungeonController.h"
#include "battle/skills/ActiveSkillController.h"
#include "dungeons/run/ModuleDungeonUIController.h"
#include "heroes/HeroData.h"
#include "world/actors/HeroActor.h"
#include "world/levels/LevelData.h"
#include "world/movement/HeroActorMoveControl.h"
#include "world/scene/LevelActor.h"
#include "world/scene/LevelActorBoxConnector.h"

namespace inn {

namespace {

void BeginToFight(HeroActor& actor) {
    actor.HeroData->StartTactics();
    ActiveSkillManager::InitializeActiveSkillCooltime(*actor.HeroData);
}

// Sends the living heroes to the exit and looks every 0.2 s who has arrived. The time is counted
// in steps, so the curtain is due at 0.6 s and the wait gives up at 1.6 s, even with heroes still
// on the way.
Routine RunOutOf(std::shared_ptr<LevelData> level) {
    constexpr float step = 0.2f, curtainAfter = 0.5f, longest = 1.5f;
    const Ref<Object> end = level->LvRendering->BoxConnector->SectionEndMainPosition;
    const Vec3 exit = end ? end->Position() : Vec3(0);
    LevelData::Actors running;
    for (const Ref<HeroActor>& hero : level->FriendActors)
        if (end && hero && hero->AmIAlive) {
            hero->moveControl->SetRunDirectTargetPosition(exit);
            running.push_back(hero);
        }
    if (running.empty()) {
        co_await Seconds(1);
        co_return;
    }
    co_await NextFrame();
    for (float elapsed = 0;; elapsed += step) {
        std::erase_if(running, [exit](const Ref<HeroActor>& hero) {
            // One test for two cases: a null entry is dropped, a hero still on the way stays.
            if (!hero || !ActorMoveControl::IsSamePosition(hero->Position(), exit))
                return !hero;
            hero->IsTurnOffBySectionClear__TEMP = true;
            hero->TurnOffRendering();
            return true;
        });
        if (running.empty())
            break;
        if (elapsed > curtainAfter && !level->Status.IsCurtainClosed())
            level->CloseCurtain();
        if (elapsed > longest)
            break;
        co_await Seconds(step);
    }
}

Routine Finish(std::shared_ptr<LevelData> level, std::function<void(LevelData&)> finishBattle) {
    co_await RunOutOf(level);
    const LevelData::Actors& party = level->FriendActors;
    for (const Ref<HeroActor>& hero : party)
        if (hero)
            hero->moveControl->Stop();
    // Without a first hero, or where that hero's OwnerPartyID is 0, the callback is not called.
    if (!party.empty() && party.front() && party.front()->HeroData->OwnerPartyID != 0)
        finishBattle(*level);
}

} // namespace

void EventDungeonStartBattle::Process(GameInstance&) {
    if (!TargetStage->LevelData)
        return;
    SetBattleStatusOfFriendActors();
    SetBattleStatusOfMonsterActors();
    DungeonController().GetUIController().Screen().EnableSkillButtons();
    TargetStage->LevelData->Status.SetIsSectionInBattle(true);
}

void EventDungeonStartBattle::SetBattleStatusOfFriendActors() const {
    // Loops over a copy, so a change to the level's list meanwhile does not break the loop. Heroes
    // already in battle are skipped, as their tactics and cooldowns would be started anew.
    for (const Ref<HeroActor>& hero : LevelData::Actors(TargetStage->LevelData->FriendActors))
        if (hero && hero->AmIAlive && !hero->Status.IsInBattle()) { // not one who is still falling
            hero->Status.SetIsInBattle(true);
            BeginToFight(*hero);
        }
}

void EventDungeonStartBattle::SetBattleStatusOfMonsterActors() const {
    for (const Ref<HeroActor>& monster : waveMonsters)
        if (monster && monster->AmIAlive) {
            monster->Status.SetIsInBattle(true);
            monster->Status.SetIsActiveSkillUsable(true);
            // Ends a run still in progress before the tactics start.
            monster->moveControl->Stop();
            BeginToFight(*monster);
        }
}

void EventDungeonWaitBattle::Process(GameInstance&) {
    DungeonController().GetUIController().Screen().DisableSkillButtons();
    if (TargetStage->LevelData)
        TargetStage->LevelData->Status.SetIsSectionInBattle(false);
}

// The base is initialised first and reads lvData before it is moved into ClearedLevel.
EventDungeonFinished::EventDungeonFinished(std::shared_ptr<LevelData> lvData,
                                           std::function<void(LevelData&)> finishBattle)
    : BattleEventBase(lvData->Stage.lock(), lvData->TypeOfStage.value_or(StageType::Scenario)),
      ClearedLevel(std::move(lvData)), FinishBattleEvent(std::move(finishBattle)) {}

void EventDungeonFinished::Process(GameInstance&) {
    if (ClearedLevel->LvRendering)
        SceneObjects().BattleEventManager->Start(Finish(ClearedLevel, FinishBattleEvent));
}

} // namespace inn
