/*
 * Builds one stage by hand in the player's level manager and fills it with characters made by the
 * player's own hero manager. A test places fighters with Friend and Enemy, which run the game
 * until each character exists, and then calls Begin to start their scripts. What happens can be
 * read from the stage, the characters and the controller registered here. TearDown takes the
 * characters off first, then the level, and only then lets the base fixture finish.
 */
#include "tests/game/support/BattleFixture.h"

#include "app/GameInstance.h"
#include "app/account/PlayerData.h"
#include "battle/skills/ActiveSkillController.h"
#include "constants/ClientConstants.h"
#include "data/SpecManagers.h"
#include "data/skills/BuffSpecManager.h"
#include "data/skills/SkillSpecManager.h"
#include "data/world/LevelActorSpecManager.h"
#include "dungeons/ScenarioDungeonView.h"
#include "engine/core/Bindable.h"
#include "heroes/HeroDataManager.h"
#include "heroes/HeroProcedure.h"
#include "tactics/targets/TargetProcedure.h"
#include "world/cameras/ResolutionSetting.h"
#include "world/levels/LevelDataManager.h"
#include "world/markers/HeadEvent.h"
#include "world/movement/HeroActorMoveControl.h"
#include "world/views/MainViewTargetGroupController.h"

namespace inn {

BINDABLE(NotingController, Component);

BattleFixture::BattleFixture() {
    EnterInn();
    screen = Object::Make("NotingController").Add<NotingController>();
    // One controller serves both types, so a test may switch the stage to Pvp and still read the
    // same notes.
    ModuleDungeonControllerProcedure::Register(StageType::Scenario, *screen);
    ModuleDungeonControllerProcedure::Register(StageType::Pvp, *screen);

    stage = LevelData::Create(ClientConstants::GenerateTempID(), Specs().LevelSpec->FindByName("Cave01_01"));
    stage->TypeOfStage = StageType::Scenario;
    stage->AggroPointOfStage = 100;
    Await(Player().LevelManager->AddLevelDataAtTop(stage));
    // Set by hand, since no run is there to open the section.
    stage->Status.SetIsSectionInBattle(true);
}

void BattleFixture::TearDown() {
    ClearStage();
    // The exchange empties the member before the call, so the fixture keeps no hold on the level
    // while it is removed.
    Player().LevelManager->RemoveLevelData(std::exchange(stage, {}));
    GameFixture::TearDown();
}

// The game owns the routine once it has started, and it moves on only as the game advances.
void BattleFixture::Await(Routine work) {
    const RoutineHandle running = Game().Start(std::move(work));
    AdvanceUntil([&] { return !running.IsRunning(); });
}

// --- Fighters

Ref<HeroActor> BattleFixture::Friend(std::string_view name, int place, int level) {
    return Bring(name, ActorFoeType::Friend, place, level);
}

Ref<HeroActor> BattleFixture::Enemy(std::string_view name, int place, int level) {
    return Bring(name, ActorFoeType::Enemy, place, level);
}

Ref<HeroActor> BattleFixture::Bring(std::string_view name, ActorFoeType side, int place, int level) {
    HeroDataManager& roster = *Player().HeroManager;
    const auto hero = roster.CreateHeroDataWithActor(name, ClientConstants::GenerateTempID(), level, 0, 0, {},
                                                     false, false);
    // The character is not there until this wait ends, and the next line dereferences it.
    Await(roster.WaitForActorCreationgDone(hero));
    HeroActor& actor = *hero->Actor;
    // Place and side are both settled before HomeOf is asked where the character stands.
    actor.FormationIndex = place;
    stage->AddActor(actor, side);
    const Object& home = *TargetProcedure::HomeOf(actor);
    actor.moveControl->SetPosition(home.Position());
    actor.moveControl->ImmediateRotateAndStop(YawOf(home.Forward()));
    HeroProcedure::ReadyForBattle(*hero);
    actor.CombatHeadEvent->MoveInToDungeon();
    actor.Status.SetIsInBattle(true);
    actor.Status.SetIsActiveSkillUsable(true);
    ActiveSkillManager::InitializeActiveSkillCooltime(*hero);
    return actor;
}

void BattleFixture::Begin() { stage->StartTacticsOfAllActors(); }

// Passes over the dead, those in the middle of a skill and those without a usable active one. One
// call makes one attempt for each hero, so a longer fight needs it repeated between frames.
void BattleFixture::FireSkills() {
    for (const Ref<HeroActor>& actor : stage->FriendActors) {
        ActiveSkillController& skill = *actor->HeroData->ActiveSkillController;
        if (actor->AmIAlive && !skill.IsSkillUsing && actor->HeroData->FindUsableSkill(SkillType::Active))
            skill.UseSkill();
    }
}

// Gathers the heroes before removing the first, so that changes to the stage's lists cannot upset
// the loop. The shared pointers keep the data alive meanwhile, and Actor is tested again in case a
// character has already gone.
void BattleFixture::ClearStage() {
    std::vector<std::shared_ptr<HeroData>> all;
    for (const auto* const side :
         {&stage->FriendActors, &stage->EnemyActors, &stage->DeadFriendActors, &stage->DeadEnemyActors})
        for (const Ref<HeroActor>& actor : *side)
            if (actor)
                all.push_back(actor->HeroData);
    for (const auto& hero : all)
        if (hero->Actor)
            HeroProcedure::RemoveHero(*hero);
}

void BattleFixture::WatchStage() {
    MainViewTargetGroupController::Instance->ChangeViewTo(ScreenType::ScenarioDungeon);
    // Gives the change of view time to take effect before its parts are used.
    Advance(1);
    MainViewTargetGroupController::Instance->ScenarioDungeonView->HideWorldMap(); // as a run does
    ResolutionSetting::CreateDungeonRenderTexture();
    MainViewTargetGroupController::Instance->GetCurrnetView().TurnOnAndDisableBlur();
    stage->SetIsMainCamVisible(true);
    Frame();
}

// --- Rows

const BuffSpec& BattleFixture::Buff(std::string_view name) { return *Specs().BuffSpecManager->Find(name); }

// Gives the level 1 row whatever the character's level; the name must be in the table.
const SkillSpec& BattleFixture::Skill(std::string_view name) {
    return *Specs().SkillSpec->FindByNameAndLevel(name, 1);
}

} // namespace inn
