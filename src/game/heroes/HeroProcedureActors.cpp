// What is done to the actors of heroes: they die, are hidden, placed, swapped and taken away.
#include "heroes/HeroProcedure.h"

#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "constants/Numbers.h"
#include "data/world/ActorSpecs.h"
#include "engine/resources/Resources.h"
#include "foundation/log/LoggerYelt.h"
#include "foundation/timers/DelayedTaskManager.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "heroes/parties/Party.h"
#include "heroes/parties/PartyDataManager.h"
#include "quests/tutorial/TutorialManager.h"
#include "tactics/TacticsContext.h"
#include "ui/loading/LoadingScreen.h"
#include "ui/windows/MainUiConnector.h"
#include "world/actors/ActorControl.h"
#include "world/actors/HeroActor.h"
#include "world/actors/HeroActorActionControl.h"
#include "world/actors/sound/ActorSoundControl.h"
#include "world/effects/EffectProcedure.h"
#include "world/levels/LevelData.h"
#include "world/markers/HeadEvent.h"
#include "world/movement/HeroActorMoveControl.h"
#include "world/population/HeroSpawnManager.h"
#include "world/population/InnHeroCountManager.h"
#include "world/scene/LevelActor.h"
#include "world/scene/LevelActorBoxConnector.h"
#include "world/scene/LevelActorManager.h"

#include <limits>
#include <stdexcept>

namespace inn {

namespace {

HeroDataManager& Roster() { return *Player().HeroManager; }

// The level's list and the actor's own link are both undone. The level is held in a local
// meanwhile, and an actor without one only has its link cleared.
void LeaveLevel(HeroActor& actor) {
    if (const std::shared_ptr<LevelData> level = actor.ContainingLevel)
        level->RemoveActor(actor);
    actor.RemoveContainingLevel();
}

// It will not come back by itself.
void LeaveWorld(HeroActor& actor) {
    // The inn's queue is left first, while the actor still has its level.
    if (actor.IsInInnLevel())
        SceneObjects().InnHeroCountManager->RemoveHeroFromQueue(*actor.HeroData);
    LeaveLevel(actor);
    actor.Owner().SetParent({});
}

// Hiding and revealing share one path, so that whatever is switched off here is switched on again:
// tactics, the pause flag, animations, the head display and the actor itself. The actor keeps its
// level, hence the far place it is moved to while hidden.
void SetHidden(HeroActor& actor, bool isHidden, Vec3 place) {
    actor.moveControl->SetPosition(place);
    isHidden ? actor.Tactics->SuspendTactics() : actor.Tactics->ResumeTactics();
    actor.Status.SetIsPaused(isHidden);
    isHidden ? actor.actionControl->PauseAllAnimation() : actor.actionControl->ResumeAllAnimation();
    actor.TavernHeadEvent->SetVisibility(!isHidden);
    actor.SetHidden(isHidden);
}

// Stops a fallen actor from being seen or hit, but leaves it in its level and alive as an object.
// Removal is a separate step.
void HideRemains(HeroActor& actor) {
    actor.DestroyAuraEffect();
    actor.TurnOffRendering();
    actor.actionControl->ActorAction_HitBox_Deactivate();
}

// From 1; 0 for one who has none.
int CellOf(const HeroData& hero, const Party& form) {
    // Compares instance ids and skips empty cells. The walk does not stop at a match, so if an id
    // stood in two cells the one walked last would count.
    int found = 0;
    for (const auto& [cell, member] : form.Heroes)
        if (member && member->InstanceID == hero.InstanceID)
            found = cell;
    return found;
}

} // namespace

// --- Hurting and killing

void HeroProcedure::DamageTo(HeroData& heroData, std::int64_t value) {
    if (heroData.Actor)
        heroData.Actor->Damage(value);
}

// Chooses by the side the hero fights on. A friend's actor and record both stay, whereas an enemy
// normally loses both. Sides not named here are left untouched.
void HeroProcedure::Kill(HeroData& heroData) {
    switch (heroData.FoeType) {
    case ActorFoeType::Friend: return KillFriend(heroData);
    case ActorFoeType::Enemy:
        if (heroData.Actor)
            heroData.Actor->CombatHeadEvent->ClearAll();
        // Only the remains are hidden here, because the actor has to last until its carpet ends.
        // Going on to RemoveMonster would destroy it at once.
        if (heroData.Actor && heroData.Actor->CarpetActive) // which takes it away when it ends
            return HideRemains(*heroData.Actor);
        return RemoveMonster(heroData);
    case ActorFoeType::NPC: throw std::logic_error("Killing NPC Hero");
    default: return;
    }
}

// Needs an actor, as it is dereferenced unchecked. The relic takes the place and rotation of the
// fallen actor, and in PvP none is made.
void HeroProcedure::KillFriend(HeroData& heroData) {
    HeroActor& actor = *heroData.Actor;
    actor.TurnOffRendering();
    actor.actionControl->ActorAction_HitBox_Deactivate();
    if (!actor.Status.IsPvP())
        heroData.GenRelicAt(actor.Position(), actor.Owner().EulerAngles());
}

void HeroProcedure::GiveKillReward(const HeroData& defender) {
    if (!defender.Actor->Status.IsPvP() && defender.FoeType == ActorFoeType::Friend)
        LoggerYelt::Warning("[HeroData] KillReward is called by killing friend");
}

void HeroProcedure::GenGoldProp(const HeroData& hero) {
    // The rotation about x is dropped and the other two are kept: angles of 30, 90, 0 become 0,
    // 90, 0.
    const Vec3 angles = hero.Actor->Owner().EulerAngles();
    hero.GenUnattachedRelicAt(hero.Actor->Position(), {0, angles.y, angles.z});
}

// --- Taking away

void HeroProcedure::RemoveMonster(HeroData& heroData) {
    if (heroData.Actor)
        HideRemains(*heroData.Actor);
    RemoveHero(heroData);
}

void HeroProcedure::RemoveHero(HeroData& heroData) {
    // Keeps the record alive until both steps are done, even if the actor or a manager held the
    // last other reference. The HeroData must therefore be owned by a shared_ptr, or
    // shared_from_this throws.
    const auto held = heroData.shared_from_this();
    RemoveHeroActorOnly(heroData);
    RemoveHeroDataOnly(heroData);
}

void HeroProcedure::RemoveHeroActorOnly(HeroData& heroData) {
    const Ref<HeroActor> actor = heroData.Actor;
    // A second call for the same actor, even one made from within the steps below, ends here
    // because the mark is set before anything is torn down.
    if (!actor || actor->IsRemoving())
        return;
    const auto held = heroData.shared_from_this();
    actor->SetIsRemoving();
    heroData.DestroyRelic();
    // The level and the scene parent are left before the head displays, sounds, tactics and
    // movement are shut down. DestroyNow comes last, since each of these steps still reaches
    // through the actor.
    LeaveWorld(*actor);
    actor->TavernHeadEvent->ClearAll();
    actor->CombatHeadEvent->ClearAll();
    actor->soundControl->UnloadSoundSources();
    actor->Tactics->StopTactics();
    actor->moveControl->Stop();
    actor->Owner().DestroyNow();
    // From here on the hero counts as one without an actor, which is what the null checks
    // elsewhere in these methods test.
    heroData.Actor = {};
}

void HeroProcedure::RemoveHeroDataOnly(HeroData& heroData) {
    heroData.DestroyRelic();
    // A hero who is not hired goes through the spawn manager, provided it still has an actor and
    // is not in PvP. All others are removed from the roster by id. Once RemoveHeroActorOnly has
    // emptied Actor, the second way is taken.
    if (!heroData.IsHired && heroData.Actor && !heroData.Actor->Status.IsPvP())
        SceneObjects().HeroSpawnManager->RemoveImmediately(heroData);
    else
        Roster().RemoveHeroData(heroData.InstanceID);
}

// Splits the removal in two: the record is dealt with and unlinked now, the actor is only made
// invisible and destroyed later by a task. Without an actor nothing happens, not even to the
// record.
void HeroProcedure::RemoveHeroDelayed(HeroData& heroData) {
    const auto held = heroData.shared_from_this();
    const Ref<HeroActor> actor = heroData.Actor;
    if (!actor)
        return;
    actor->TurnOffRendering();
    // An instance id of 0 marks a hero that the roster is not asked about; the spawn manager takes
    // it away instead.
    if (heroData.InstanceID != 0)
        Roster().DeactivateHiredHero(heroData);
    else
        SceneObjects().HeroSpawnManager->RemoveImmediately(heroData);
    heroData.Actor = {};
    // The task captures the actor and not the HeroData, whose link is already empty. The actor is
    // tested again when the task runs, as something else may have destroyed it in between.
    DelayedTaskManager::AddTask([actor] {
        if (!actor)
            return;
        // Must be read before LeaveLevel, which clears ContainingLevel.
        const bool wasInDungeon = actor->ContainingLevel && !actor->IsInInnLevel();
        LeaveLevel(*actor);
        actor->TavernHeadEvent->ClearEvent(HeadEventType::SpeechBubble);
        actor->Owner().DestroyNow();
        // Unused resources are released only when the last child of the dungeon base has gone, not
        // after each single removal.
        if (wasInDungeon && SceneObjects().LevelActorManager->DungeonLvBase->Children().empty())
            Files().ReleaseUnused();
    });
}

void HeroProcedure::RemoveHeroFromContainingLevel(HeroData& hero) {
    if (hero.Actor)
        LeaveLevel(*hero.Actor);
}

void HeroProcedure::TeleportHeroFromContainingLevel(HeroData& hero) {
    // The effect is placed first, while the actor still stands in its level. The actor itself is
    // not destroyed.
    if (hero.Actor)
        EffectProcedure::CreateDisappearEffect(hero.Actor->Position());
    RemoveHeroFromContainingLevel(hero);
}

// --- Hiding

void HeroProcedure::HideHero(HeroActor& hero) {
    SetHidden(hero, true, ClientConstants::CameraInvisiblePosition);
}
void HeroProcedure::RevealHero(HeroActor& hero, Vec3 pos) { SetHidden(hero, false, pos); }

// --- Parties

HeroDataList HeroProcedure::GenHeroActorsOfParty(const List<std::int64_t>& heroIDList) {
    // Cells of 0 are skipped, so the result can be shorter than the list: 7, 0, 9 gives two
    // heroes. Each other id must belong to a hero of the roster, as the result is dereferenced.
    HeroDataList heroes;
    for (const std::int64_t id : heroIDList)
        if (id != 0)
            heroes.push_back(Roster().FindById(id));
    // Creation is only started here and runs on as routines, so the returned heroes may not have
    // actors yet. WaitCreatingHeroActorsOfParty waits for them. A hero who already has an actor is
    // logged and keeps it.
    for (const auto& hero : heroes) {
        if (hero->Actor)
            LoggerYelt::Error("HeroActor must be null when battle party newly created!!");
        else
            SceneObjects().ActorController->Start(Roster().CreateActor(hero));
    }
    return heroes;
}

Routine HeroProcedure::WaitCreatingHeroActorsOfParty(HeroDataList heroDataList, Actors* heroActorList) {
    for (const auto& hero : heroDataList) {
        // The heroes are awaited one after another, so the actors are appended in the order of the
        // list, whichever is finished first.
        co_await Roster().WaitForActorCreationgDone(hero);
        if (TutorialManager::IsPlaying())
            MainUiConnector::Instance->LoadingScreen->AddCurrentLoadingValue(3);
        HeroActor& actor = *hero->Actor;
        // A new actor is taken out of any level and parent and parked out of view. It belongs to
        // no level until AssignActorsTo places it.
        LeaveLevel(actor);
        actor.Owner().SetParent({});
        actor.SetPosition(ClientConstants::CameraInvisiblePosition);
        ReadyForBattle(*hero);
        heroActorList->emplace_back(actor);
    }
}

Routine HeroProcedure::RemoveHeroActorsOfParty(List<std::int64_t> heroInstanceIDList) {
    for (const std::int64_t id : heroInstanceIDList.Copy()) {
        const std::shared_ptr<HeroData> hero = Roster().FindById(id);
        // An actor still being made would not be there to remove and would appear afterwards, so
        // the routine waits frame by frame. The shared_ptr keeps the record alive meanwhile.
        while (hero->IsCreatingByInnHeroCountManager)
            co_await NextFrame();
        if (hero->Actor)
            EffectProcedure::CreateDisappearEffect(hero->Actor->Position());
        RemoveHeroActorOnly(*hero);
    }
}

void HeroProcedure::AssignActorsTo(LevelData& lvData, const Actors& actors, ActorFoeType foeType,
                                   LevelActorConnectorType posType) {
    // The first actor speaks for the whole list, which must not be empty: at(0) throws otherwise.
    // If its party is unknown, an error is logged and nobody is placed.
    const std::int64_t partyID = actors.at(0)->HeroData->OwnerPartyID;
    if (const auto party = Player().PartyManager->FindByID(partyID))
        AssignActorsTo(lvData, actors, foeType, posType, party->Form.get());
    else
        LoggerYelt::Error("failed to find PartyData by id : {0}", partyID);
}

void HeroProcedure::AssignActorsTo(LevelData& lvData, const Actors& actors, ActorFoeType foeType,
                                   LevelActorConnectorType posType, const Party* form) {
    const auto places = lvData.LvRendering->BoxConnector->FindPositions(posType);
    if (actors.empty())
        return LoggerYelt::Error("no actors to be assigned");
    for (const Ref<HeroActor>& actor : actors) {
        // Without a formation or without marked places, the level itself decides where the actor
        // goes, and FormationIndex is left as it was.
        if (!form || places.empty()) {
            lvData.AddActor(*actor, foeType);
            continue;
        }
        // Cells count from 1 and places from 0: cell 3 gives index 2 and the third place. One who
        // is in no cell gets index -1 and is put on the first place.
        actor->FormationIndex = CellOf(*actor->HeroData, *form) - 1;
        const auto place = static_cast<std::size_t>(std::max(actor->FormationIndex, 0));
        // With three places, cell 4 gives place 3 and throws. Actors earlier in the list have been
        // added by then.
        if (place >= places.size())
            throw std::out_of_range(Format("{0} has no place for cell {1}", lvData.Name, place + 1));
        lvData.AddActor(*actor, foeType, *places[place]);
    }
}

// Needs an actor, and has to be taken while it still stands where the replacement shall appear.
InfiniteDungeonReplaceTargetHeroInfo InfiniteDungeonReplaceTargetHeroInfo::Of(const HeroData& hero) {
    const HeroActor& actor = *hero.Actor;
    return {hero.FoeType, actor.Position(), actor.FormationIndex, actor.Owner().EulerAngles()};
}

// Takes the actor out of the fight without destroying it: heroData.Actor stays set, and the record
// is kept. The relic goes even if the actor is in no level.
void HeroProcedure::RemoveHeroActorByReplace(HeroData& heroData) {
    const Ref<HeroActor> actor = heroData.Actor;
    if (!actor)
        return;
    heroData.DestroyRelic();
    // Held in a local because LeaveWorld cuts the actor's link to it, and the level's enemies are
    // still needed below.
    const std::shared_ptr<LevelData> level = actor->ContainingLevel;
    if (!level)
        return;
    LeaveWorld(*actor);
    actor->CombatHeadEvent->MoveOutFromDungeon();
    actor->Tactics->StopTactics();
    actor->TurnOffRendering();
    // Enemies who were aiming at the one who left lose their target, or they would go on fighting
    // an actor outside the level.
    for (const Ref<HeroActor>& enemy : level->EnemyActors)
        if (enemy && enemy->ActionTargetActor() == actor)
            enemy->TargetChange({});
}

// The replacement must already have an actor, and it takes side, place, rotation and formation
// index from the snapshot, not from dest. With removeDest false, dest is not touched at all.
void HeroProcedure::ReplaceHeroData(LevelData& lvData, HeroData& dest,
                                    const InfiniteDungeonReplaceTargetHeroInfo& place, HeroData& src,
                                    bool removeDest) {
    if (removeDest)
        RemoveHeroActorByReplace(dest);
    EffectProcedure::CreatePcChangeEffect(*lvData.LvRendering, place.Position);
    HeroActor& actor = *src.Actor;
    actor.TurnOnRendering();
    actor.FormationIndex = place.FormationIndex;
    // The actor joins the level before its battle state is set, and its tactics start last, when
    // level, side and state are all in place.
    lvData.AddActor(actor, place.FoeType, place.Position, place.EulerAngles);
    actor.CombatHeadEvent->MoveInToDungeon();
    actor.Status.SetIsInBattle(true);
    actor.ChangeState(HeroActorStateType::BStand);
    src.StartTactics();
}

// --- Measures

float HeroProcedure::GetDistance2Between(const HeroActor& src, const HeroActor& dst) {
    return GetDistance2Between(src, dst.Position());
}

float HeroProcedure::GetDistance2Between(const HeroActor& src, Vec3 dstPos) {
    const Vec3 way = dstPos - src.Position();
    // No square root is taken, so compare the result with a squared range: a distance of 5 gives
    // 25.
    return glm::dot(way, way);
}

float HeroProcedure::GetDistanceLackingToTargetEnemy(const HeroActor& attacker, Ref<HeroActor> defender,
                                                     float attackRadius) {
    if (!defender)
        return std::numeric_limits<float>::max();
    // At a distance of 10, with a body radius of 1 and an attack radius of 3, 6 are lacking. At a
    // distance of 3 the result is -1, which is in reach.
    return glm::length(defender->Position() - attacker.Position()) - defender->HeroActorSpec->BodyRadius -
           attackRadius;
}

float HeroProcedure::GetAngleToTargetEnemy(const HeroActor& attacker) {
    const Ref<HeroActor> target = attacker.ActionTargetActor();
    return target && target->AmIAlive
               ? AngleBetween(attacker.Forward(), target->Position() - attacker.Position())
               : 0;
}

} // namespace inn
