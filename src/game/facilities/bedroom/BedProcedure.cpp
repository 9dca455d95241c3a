/*
 * Moves a hero's actor to bed and out again, and puts the effect of a rest into words. The way in
 * removes the actor, spawns it anew for the bedroom and then gives it the sleeper's tactics. It
 * depends on UsingBed, which BedManager sets beforehand and clears when the rest stops.
 */
#include "facilities/bedroom/BedManager.h"

#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "constants/Names.h"
#include "data/SpecManagers.h"
#include "data/rooms/RoomSpecManagers.h"
#include "data/skills/PassiveSkillSpecManager.h"
#include "data/texts/ConstString.h"
#include "facilities/guests/Guests.h"
#include "heroes/HeroData.h"
#include "heroes/screens/skills/UiWinPopUpSkillDetail.h"
#include "tactics/TacticsContext.h"
#include "ui/texts/DurationUIProcedure.h"
#include "world/actors/ActorControl.h"
#include "world/actors/HeroActor.h"
#include "world/levels/LevelDataManager.h"
#include "world/population/HeroSpawnManager.h"
#include "world/scene/LevelFeatures.h"

namespace inn {

namespace {

std::shared_ptr<LevelData> Bedroom() { return Player().LevelManager->FindLevel(LevelType::Bedroom); }

// A hero without an actor counts as no longer entering, which ends the wait in SendHeroToRest.
bool IsStillEntering(const HeroData& hero) {
    return hero.Actor &&
           hero.Actor->Tactics->TacticsName() == ClientConstants::Tactics_NewlyActivatedHeroFromLeft;
}

} // namespace

Routine BedProcedure::SendHeroToRest(std::shared_ptr<HeroData> hero) {
    if (!hero->UsingBed)
        co_return;
    co_await Guests::Vanish(hero);
    co_await SceneObjects().ActorController->Start(
        SceneObjects().HeroSpawnManager->SpawnHero(hero, Bedroom(), true, true, ActorFoeType::Friend));
    // The rest may be stopped while the hero walks in, so the bed is asked for each frame and once
    // more before the sleeper's tactics are given.
    while (hero->UsingBed && IsStillEntering(*hero))
        co_await NextFrame();
    if (hero->UsingBed && hero->Actor)
        hero->SetInterrupt(InterruptFlagType::EscapeToSafePosition, ClientConstants::Tactics_BedroomUser);
}

void BedProcedure::StopResting(HeroData& hero) {
    // Only the walk needs an actor; the bed is freed without one too.
    if (hero.Actor)
        hero.SetInterrupt(InterruptFlagType::EscapeToSafePosition, ClientConstants::Tactics_BedroomLeaving);
    BedManager::LeaveTheBed(hero);
}

const BedroomSpec& BedProcedure::CurrentRest() {
    return Specs().BedroomSpecManager->GetSpec(Bedroom()->Level);
}

std::string BedProcedure::DescribeBuff(const BedroomSpec& rest) {
    return DescribeSkill(Specs().PassiveSkillSpec->Need(rest.PassiveID, 0));
}

std::string BedProcedure::DescribeBuffDuration(const BedroomSpec& rest) {
    return Format(ConstString.UI_Bedroom_EffectDuration,
                  DurationUIProcedure::GetDurationLabel(TimeSpan::FromSeconds(rest.MaintainTimeSec)));
}

} // namespace inn
