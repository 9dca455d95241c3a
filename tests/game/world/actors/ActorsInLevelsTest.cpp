// Characters that the roster makes, in the rooms of the running inn.
#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "constants/ClientConstants.h"
#include "data/SpecManagers.h"
#include "data/heroes/HeroSpecManager.h"
#include "data/presentation/SoundSpecManagers.h"
#include "data/skills/SkillSpecs.h"
#include "data/tables/TableTexts.h"
#include "engine/core/Time.h"
#include "engine/world/Camera.h"
#include "engine/world/Figure.h"
#include "engine/world/Room.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "heroes/HeroProcedure.h"
#include "tactics/TacticsContext.h"
#include "tactics/script/TacticsSpecManager.h"
#include "tests/game/support/GameFixture.h"
#include "world/actors/ActorActionBoxConnector.h"
#include "world/actors/ActorControl.h"
#include "world/actors/HeroActor.h"
#include "world/actors/HeroActorActionControl.h"
#include "world/actors/sound/ActorSoundControl.h"
#include "world/actors/sound/HeroVoiceSoundControl.h"
#include "world/actors/states/HeroActorState.h"
#include "world/cameras/CameraManager.h"
#include "world/levels/LevelDataManager.h"
#include "world/movement/HeroActorMoveControl.h"
#include "world/props/PropActor.h"
#include "world/scene/LevelActor.h"
#include "world/scene/LevelActorAutoDoorManager.h"
#include "world/scene/LevelActorPropMatrix.h"
#include "world/sound/LevelActorSoundVolumeControl.h"

namespace inn {
namespace {

class ActorsInLevels : public GameFixture {
protected:
    ActorsInLevels() {
        EnterInn();
        pub = Player().LevelManager->FindLevel(LevelType::Pub);
        pub->SetIsMainCamVisible(true);
    }

    // At a place of the pub's floor, as the player sees it.
    Ref<HeroActor> Bring(std::string_view name, Vec3 place, ActorFoeType side = ActorFoeType::Friend) {
        const auto hero = Player().HeroManager->CreateHeroDataWithActor(
            name, ClientConstants::GenerateTempID(), 1, 0, 0, {}, false, false);
        const RoutineHandle made = Game().Start(Player().HeroManager->WaitForActorCreationgDone(hero));
        AdvanceUntil([&] { return !made.IsRunning(); });
        pub->AddActor(*hero->Actor, side, InPub(place), {0, 0, 0});
        return hero->Actor;
    }
    Vec3 InPub(Vec3 place) const { return pub->LvRendering->Owner().Position() + place; }
    static void Slay(HeroActor& actor) {
        actor.Status.SetIsActiveSkillUsable(true);
        actor.actionControl->boxConnector->HitBoxes.at(0)->PowerfulHit(actor.Position() + actor.Forward(),
                                                                       false, true);
        actor.CheckAsDead();
    }
    static bool IsDrawn(const HeroActor& actor) { return actor.Owner().GetInChildren<Figure>()->IsEnabled(); }

    std::shared_ptr<LevelData> pub;
};

TEST_F(ActorsInLevels, WalkAroundFurnitureSeenOrNotAndHoldOneReservation) {
    const Ref<HeroActor> hero = Bring("11_RedHood_01", {-2.5f, 0, 2.2f});
    const Vec3 behindTheBar = InPub({-3.5f, 0, 5.2f});
    ASSERT_FALSE(hero->moveControl->SetWalkTargetPosition(behindTheBar, {}));
    float rightmost = -100;
    AdvanceUntil([&] {
        rightmost = std::max(rightmost, hero->Position().x - InPub({}).x);
        return !hero->moveControl->isMoving();
    });
    EXPECT_EQ(hero->Position(), behindTheBar);
    EXPECT_GT(rightmost, -0.8f);

    // Unseen, a clock stands in for its clips.
    ClipPlayer& clips = *hero->actionControl->Animation;
    const auto see = [&](bool isSeen, double seconds) {
        for (int frame = 0; frame < seconds * 60; ++frame) {
            pub->Status.SetIsMainCamVisible(isSeen);
            hero->actionControl->OnUpdate();
        }
    };
    see(false, 0.1);
    hero->actionControl->IdleMotionBegin();
    see(false, 1);
    EXPECT_FALSE(clips.IsEnabled());
    see(true, 0.01);
    EXPECT_TRUE(clips.IsEnabled());
    EXPECT_NEAR(clips.Seconds("Idle_01"), 1, 0.05);

    const auto lobby = Player().LevelManager->FindLevel(LevelType::Lobby);
    const auto bedroom = Player().LevelManager->FindLevel(LevelType::Bedroom);
    const int inLobby = lobby->CurrentPeopleCount(), inBedroom = bedroom->CurrentPeopleCount();
    const std::shared_ptr<HeroData> record = hero->HeroData;
    hero->ReserveLevelToMoveIn(lobby);
    EXPECT_EQ(lobby->CurrentPeopleCount(), inLobby + 1);
    hero->ReserveLevelToMoveIn(bedroom);
    EXPECT_EQ(lobby->CurrentPeopleCount(), inLobby);
    EXPECT_EQ(bedroom->CurrentPeopleCount(), inBedroom + 1);
    HeroProcedure::RemoveHeroActorOnly(*record);
    EXPECT_EQ(bedroom->CurrentPeopleCount(), inBedroom);
    EXPECT_FALSE(hero);
}

TEST_F(ActorsInLevels, WaitBehindTheDoorsOutOfSight) {
    const Camera& camera = *SceneObjects().CameraManager->InnCamera;
    const Room& room = *pub->LvRendering->Owner().GetInChildren<Room>();
    const auto fromMiddle = [&](Vec3 place) {
        return std::abs(camera.ToScreen(place).x - camera.ToScreen(pub->LvRendering->Owner().Position()).x);
    };
    const float wall =
        fromMiddle(room.Owner().ToWorld(room.Centre + Vec3(room.Size.x, 0, -room.Size.z) / 2.0f));
    const Ref<HeroActor> broadest = Bring("48_IronMaskKnight_05", {0, 0, 2});
    const Rect body = broadest->Owner().GetInChildren<Figure>()->Sheet->Standing().Area;
    for (const auto& door : pub->LvRendering->DoorFeature()->DoorManagers)
        for (const float side : {body.Min.x, body.Max.x})
            EXPECT_GT(fromMiddle(door->MainPositionObject->Position() + Vec3(side, 0, 0)), wall);
}

TEST_F(ActorsInLevels, StayHiddenWhenTheirLevelComesIntoViewAgain) {
    const Ref<HeroActor> hero = Bring("11_RedHood_01", {0, 0, 2});
    hero->SetHidden(true);
    for (const bool isInView : {false, true}) {
        pub->SetIsMainCamVisible(isInView);
        Frame();
    }
    EXPECT_FALSE(IsDrawn(*hero));
    hero->SetHidden(false);
    EXPECT_TRUE(IsDrawn(*hero));
}

TEST_F(ActorsInLevels, FriendsFallAndRiseAgainAndMonstersAreTakenAway) {
    Tactics& standby = Specs().TacticsManager->TacticsNameMap["InnCheerful"] = {};
    const Ref<HeroActor> hero = Bring("11_RedHood_01", {-2, 0, 2.2f});
    const Ref<HeroActor> wolf = Bring("Wolf_01", {2, 0, 2.2f}, ActorFoeType::Enemy);
    std::string events;
    pub->OnEnemyDiedEvent += [&](auto&, auto&) { events += "enemy "; };
    pub->OnPartyMemberDiedEvent += [&](auto&, auto&) { events += "friend "; };
    hero->Set_OnHeroDeath([&] { events += "death "; });
    hero->Set_OnHeroRebirth([&] { events += "rebirth"; });
    wolf->TargetChange(hero);
    EXPECT_EQ(hero->GetTargetedActors(), 1);

    Slay(*wolf);
    wolf->CheckAsDead();
    EXPECT_EQ(hero->GetTargetedActors(), 0);
    hero->Damage(1'000'000);
    Slay(*hero);
    Advance(0.5);
    Screenshot("falling");
    AdvanceUntil([&] { return !wolf && hero->isKilled; });
    EXPECT_TRUE(pub->EnemyActors.empty());
    EXPECT_EQ(hero->actorState->type, HeroActorStateType::Die);
    hero->TurnOnRendering();
    EXPECT_FALSE(IsDrawn(*hero));

    hero->Rebirth();
    EXPECT_EQ(events, "enemy friend death rebirth");
    EXPECT_TRUE(IsDrawn(*hero) && hero->actorState->IsStanding());
    EXPECT_EQ(hero->HeroData->Parameters.CurHP, hero->HeroData->Parameters.MaxHP());
    EXPECT_EQ(hero->Tactics->ActiveTactics, &standby);

    // Those whose fall is cut short die all the same, and only once.
    hero->Status.FlagIsActiveSkillUsable = 0;
    const Ref<HeroActor> rat = Bring("Rat_01", {2, 0, 2.2f}, ActorFoeType::Enemy);
    for (const Ref<HeroActor>& each : {hero, rat}) {
        Slay(*each);
        each->moveControl->Stop();
    }
    EXPECT_FALSE(rat);
    EXPECT_TRUE(hero->isKilled);
    EXPECT_EQ(hero->Status.FlagIsActiveSkillUsable, 0);
    pub->OnEnemyDiedEvent.Clear();
    pub->OnPartyMemberDiedEvent.Clear();
}

// A fight would go another way, since its dice fall in other frames.
TEST_F(ActorsInLevels, TakeNoLongerToComeForTheirVoices) {
    const HeroSpec& wolf = Specs().HeroSpec->FindByName("Wolf_01");
    const auto secondsToMake = [&](const char* voice) {
        const_cast<HeroSpec&>(wolf).HeroVoiceSpec = voice;
        Files().ReleaseUnused();
        const double begin = Time().Now();
        const std::shared_ptr<HeroData> record = Bring(wolf.UniqueName, {})->HeroData;
        const double seconds = Time().Now() - begin;
        HeroProcedure::RemoveHeroActorOnly(*record);
        Advance(0.1);
        return seconds;
    };
    secondsToMake("None");
    EXPECT_FLOAT_EQ(secondsToMake("wolf"), secondsToMake("None"));
}

TEST_F(ActorsInLevels, AreAsLoudAsTheirLevelAndSpeakOneAtATime) {
    SetTableStore([](std::string_view) {
        return std::make_shared<const std::string>(
            "UniqueName,Language,Die,Revive\nBright,English,chest,magic\n");
    });
    Specs().HeroVoiceSpecManager = std::make_shared<HeroVoiceSpecManager>("Voices");
    SetTableStore({});
    const_cast<HeroSpec&>(*Player().HeroManager->AllHiredHeroes.at(0)->HeroSpec).HeroVoiceSpec = "Bright";
    const Ref<HeroActor> hero =
        Bring(Player().HeroManager->AllHiredHeroes[0]->HeroSpec->UniqueName, {0, 0, 2});

    const SoundSourceAndVolume hit =
        hero->soundControl->SoundsMap.at(std::string(hero->HeroData->FindMainAttackSkill()->SoundHit));
    pub->LvRendering->soundControl->SetVolume(0.5f);
    EXPECT_EQ(hit.sound->Volume, hit.volume / 2);
    HeroProcedure::RemoveHeroFromContainingLevel(*hero->HeroData);
    pub->LvRendering->soundControl->SetVolume(0);
    EXPECT_EQ(hit.sound->Volume, hit.volume / 2);

    const auto copies = [&] { return FindAll("magic(Clone)").size(); };
    HeroVoiceSoundControl& voice = *Game().HeroVoiceSoundControl;
    voice.PlaySound(*hero, HeroVoiceType::Die);
    EXPECT_TRUE(voice.IsPlayingSoundExists());
    voice.PlaySound(*hero, HeroVoiceType::Revive);
    EXPECT_EQ(copies(), 0u);
    AdvanceUntil([&] { return !voice.IsPlayingSoundExists(); });
    voice.PlaySound(*hero, HeroVoiceType::Revive);
    EXPECT_EQ(copies(), 1u);

    EXPECT_TRUE(SceneObjects().ActorController->CreateProp("Mug_01"));
    EXPECT_FALSE(SceneObjects().ActorController->CreateProp("NoSuchProp"));
}

} // namespace
} // namespace inn
