#include "app/GlobalObjectHolder.h"
#include "data/SpecManagers.h"
#include "data/quests/MainQuestSpecManagers.h"
#include "facilities/pub/emergency/EmergencyRequestProcedure.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "shell/menu/MenuControl.h"
#include "shell/topbar/MainTopPanel.h"
#include "tactics/TacticsContext.h"
#include "tests/game/facilities/pub/PubFixture.h"
#include "world/actors/HeroActor.h"
#include "world/actors/states/HeroActorState.h"
#include "world/cameras/CameraManager.h"
#include "world/levels/LevelDataManager.h"
#include "world/population/HeroSpawnManager.h"
#include "world/props/PropActor.h"
#include "world/scene/LevelActor.h"
#include "world/views/ViewBase.h"

#include <gmock/gmock.h>

namespace inn {
namespace {

using testing::HasSubstr;
using Tapped = PubEmergencyRequestMissionType;

constexpr int rollCall = 1061;

class Emergency : public YoungPub {
protected:
    static EmergencyRequestController& Panel() { return EmergencyRequestController::Instance(); }

    // As a finger would, where the camera shows the actor clear of the bars.
    bool TapIfSeen(const HeroActor& actor) {
        const Vec2 place =
            (Vec2(SceneObjects().CameraManager->InnCamera->ToViewport(actor.Position() + Vec3{0, 0.7f, 0})) -
             Vec2{0.5f, 0.5f}) *
            Vec2{ViewBase::Width, ViewBase::Height()};
        if (std::abs(place.y) > 420 || std::abs(place.x) > 260)
            return false;
        Tap(place);
        return true;
    }
    void HammerUntil(const std::function<bool()>& isEnough) {
        AdvanceUntil(
            [&] {
                if (const auto invasion = Panel().Invasion)
                    for (const Ref<HeroActor>& monster : std::vector(invasion->Monsters))
                        if (monster && monster->actorState->type == HeroActorStateType::Run &&
                            TapIfSeen(*monster))
                            break;
                return isEnough();
            },
            90);
    }
    static std::size_t MonstersInTheInn() {
        std::size_t count = 0;
        for (const auto& room : Player().LevelManager->FindLevels(LevelActorGroupType::Inn))
            count += std::ranges::count_if(room->EnemyActors,
                                           [](const auto& actor) { return static_cast<bool>(actor); });
        return count;
    }

    void ExpectPeaceAfter(const char* notice) {
        Settle();
        SkipStories();
        EXPECT_THAT(Message(), HasSubstr(notice));
        TapAndSettle("OKButton");
        SkipStories();
        Advance(0.5);
        EXPECT_FALSE(Panel().Owner().IsActive());
        EXPECT_FALSE(MainTopPanel::Instance->LockButtons);
        EXPECT_TRUE(IsInReach("MenuCategory_Inn/Button"));
    }
};

TEST_F(Emergency, ACommissionIsGivenUpRunsOutAndIsWon) {
    Offer({{1, rollCall}});
    EnterInn();
    const auto hero = Player().HeroManager->AllHiredHeroes.at(0);
    HeroSpawnManager& spawner = *SceneObjects().HeroSpawnManager;
    spawner.Start(spawner.SpawnHero(hero, Player().LevelManager->FindLevel(LevelType::Pub), true, true,
                                    ActorFoeType::Friend));
    AdvanceUntil([&] { return hero->Actor && hero->Actor->ContainingLevel; });
    hero->Actor->Tactics->StartTactics("JustStay", true);
    hero->Actor->SetPosition(hero->Actor->ContainingLevel->LvRendering->Owner().Position() + Vec3{0, 0, 1});
    const auto begin = [this] {
        OpenPub();
        TapOn(*RowOf(rollCall).ReceiveButton);
        Advance(0.5);
    };
    begin();
    EXPECT_FALSE(TopWindow());
    EXPECT_EQ(Panel().RemainTimeLabel->Text, "01:30");
    SceneObjects().InnBottomMenu->ShowBottomMenu();
    EXPECT_FALSE(SceneObjects().InnBottomMenu->Owner().IsActive());
    EmergencyRequestController::Count(Tapped::TouchTrash);
    ASSERT_TRUE(TapIfSeen(*hero->Actor));
    EXPECT_EQ(Panel().ProgressLabel->Text, "1/8");
    Tap("Room_Sign");
    EXPECT_FALSE(TopWindow());

    // The server never hears of this loss.
    server.Refuse("/pubrequest/fail", droppedFailure);
    Tap("EmergencyController/ExitButton");
    ExpectPeaceAfter("try again");

    begin();
    EXPECT_EQ(Panel().ProgressLabel->Text, "0/8");
    PassHours(91.0 / 3600);
    Frame();
    ExpectPeaceAfter("try again");
    ExpectAgreement();

    begin();
    for (int tap = 0; tap < 9; ++tap)
        EmergencyRequestController::Count(Tapped::TouchHero);
    ExpectPeaceAfter("Well done");
    OpenPub();
    TapOn(*RowOf(rollCall).CompleteButton);
    EXPECT_TRUE(Pub().CurrentCommissionList[0]->IsCompleted);
    LogInAgain();
}

TEST_F(Emergency, AMainQuestsMonstersAreLostToAndThenBeaten) {
    StandAt(2);
    EnterInn();
    const auto begin = [this] {
        OpenPub();
        AcceptMainQuest();
        SkipStories();
        ASSERT_TRUE(EmergencyRequestController::IsRunning());
    };
    begin();
    LogInAgain();
    EXPECT_EQ(Story().CurrentInstanceID, 0);

    begin();
    HammerUntil([] { return Story().CurrentProgress == 1; });
    Advance(0.1);
    Screenshot("emergency");
    Tap("EmergencyController/ExitButton");
    ExpectPeaceAfter("try again");
    EXPECT_EQ(Story().CurrentProgress, 0);
    ExpectAgreement();

    // The server never hears of this loss.
    begin();
    server.Refuse("/mainquest/fail", droppedFailure);
    Tap("EmergencyController/ExitButton");
    ExpectPeaceAfter("try again");

    // At once, while the old spawner may still be waiting.
    begin();
    HammerUntil([] { return !EmergencyRequestController::IsRunning(); });
    ExpectPeaceAfter("Well done");
    AdvanceUntil([] { return MonstersInTheInn() == 0; }, 10);
    OpenPub();
    TapAndSettle("OpenedGroup/CompleteButton");
    TapAndSettle("ConfirmButton");
    SkipStories();
    EXPECT_EQ(Story().CurrQuestIndex, 3);
}

TEST_F(Emergency, WithoutATimeLimitTheBarCountsAndAnOldSpawnerLeavesItAlone) {
    EnterInn();
    PubRequestSpec quest = *Specs().MainQuestSpecManager->FindQuestByIndex(2);
    PubPlayingRequestSpec task = *quest.PlayingSpec;
    task.SpawnIntervalMin = task.SpawnIntervalMax = 1;
    quest.PlayingSpec = &task;
    quest.RunningTime = 0;
    EmergencyRequestProcedure::Begin(quest, EmergencyRequestController::QuestType::Event);
    EmergencyRequestProcedure::KillAllMonsters(); // while the first is being made
    EmergencyRequestProcedure::ClearEmergencyRequest();

    EmergencyRequestProcedure::Begin(quest, EmergencyRequestController::QuestType::Event);
    Advance(2.8);
    ASSERT_TRUE(EmergencyRequestController::IsRunning() && Panel().Owner().IsActive());
    EXPECT_EQ(Panel().Invasion->Monsters.size(), 3);
    task.MissionType = Tapped::TouchTrash;
    HeroActor& barmaid = *Player().LevelManager->FindLevel(LevelType::Pub)->NpcActors.at(0);
    ASSERT_TRUE(barmaid.DumpTrash());
    const Ref<PropActor> litter = barmaid.ContainingLevel->LvRendering->Owner().GetInChildren<PropActor>();
    litter->UserClickEvent();
    litter->UserClickEvent(); // a piece counts once
    Settle();
    EXPECT_EQ(Panel().RemainTimeLabel->Text, "");
    EXPECT_FLOAT_EQ(Panel().TimeProgressBar->Value, 0.2f);
    Panel().Clear();

    const std::int64_t gems = Player().AccountData.GemCount;
    ASSERT_TRUE(barmaid.DumpGem(10'000) && barmaid.DumpEventItem());
    for (const auto& prop : barmaid.ContainingLevel->LvRendering->Owner().GetAllInChildren<PropActor>())
        if (prop->UserClickEvent)
            prop->UserClickEvent();
    Settle();
    EXPECT_EQ(Player().AccountData.GemCount, gems + 1);
}

} // namespace
} // namespace inn
