// Runs as the player has them: by the battle's screen and the result windows.
#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "app/files/SettingHolder.h"
#include "battle/kick/FingerKickGauge.h"
#include "battle/skills/ActiveSkillController.h"
#include "data/SpecManagers.h"
#include "data/heroes/HeroSpec.h"
#include "data/items/ItemInstance.h"
#include "data/quests/AdventSpecManager.h"
#include "data/stages/StageSpecManagers.h"
#include "data/stages/StageSpecs.h"
#include "data/texts/ConstString.h"
#include "dungeons/cameras/DungeonCameraController.h"
#include "dungeons/modes/AutoRetryScenarioDungeonManager.h"
#include "dungeons/modes/BattleDungeonController.h"
#include "dungeons/modes/ScenarioDungeonController.h"
#include "dungeons/progress/DungeonCalendars.h"
#include "dungeons/results/AutoRetryConfirm.h"
#include "dungeons/results/ClearHeroList.h"
#include "dungeons/results/GuerrillaResultControl.h"
#include "dungeons/results/ResultWindows.h"
#include "dungeons/results/UiItemRewardResult.h"
#include "dungeons/screen/BossLifeMeter.h"
#include "dungeons/screen/ModuleDungeonHeroSkillButton.h"
#include "dungeons/screen/ModuleDungeonHeroSkillControlUI.h"
#include "dungeons/screen/PlayingScreens.h"
#include "engine/core/Routines.h"
#include "engine/core/Scene.h"
#include "facilities/pub/windows/UiWinPub.h"
#include "foundation/time/TimeManager.h"
#include "heroes/HeroData.h"
#include "heroes/HeroProcedure.h"
#include "quests/main/MainQuestDataManager.h"
#include "tests/game/support/RunFixture.h"
#include "ui/animation/UiPointEarningAnimator.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/icons/StandardIconHandler.h"
#include "ui/windows/ExternalInputController.h"
#include "ui/windows/UiWindowStack.h"
#include "world/actors/HeroActor.h"
#include "world/cameras/CameraManager.h"
#include "world/levels/LevelData.h"
#include "world/movement/HeroActorMoveControl.h"
#include "world/picking/PickingHitBox.h"
#include "world/scene/LevelActor.h"
#include "world/scene/LevelActorPropMatrix.h"
#include "world/views/MainViewTargetGroupController.h"

#include <cstdlib>

namespace inn {
namespace {

// Plays battles by the names of widgets on the screen and checks what the battle display and the
// result windows show. A test enters the inn, enters a stage, waits on a condition while the game
// runs, then taps and compares. The controller's stage links the tests: it stays set as long as a
// run still counts and has to be empty once the player has left. The waiting helpers have an
// order, since the count-up can be awaited only when a result window has come up.
class BattleScreens : public RunFixture {
protected:
    // The cast is unchecked and rests on StageType::Scenario being the type asked for. It gives
    // the tests the fields of a campaign stage, such as RewardGold and RequireActingpower.
    static const ScenarioDungeonStageSpec& Campaign(std::string_view name) {
        return static_cast<const ScenarioDungeonStageSpec&>(Stage(StageType::Scenario, name));
    }
    // The screen is looked up anew at each call. The cast to a reference throws if the playing
    // screen is of another kind, so a wrong screen ends the test here and not at some later
    // widget.
    static ModuleDungeonPlayingUIBase& Hud() {
        return dynamic_cast<ModuleDungeonPlayingUIBase&>(*RunScreen::Playing());
    }
    static ModuleDungeonHeroSkillButton& SkillButton(int place) {
        return *Hud().BattleUIController->SkillButtons.at(place);
    }
    // Both the object and its component must exist, because neither result is checked before it is
    // dereferenced.
    template <class T> static T& Part(std::string_view name) { return *Hud().Owner().Find(name)->Get<T>(); }

    // TopWindow() is tested before the cast because the cast dereferences it, and for a while
    // after a victory there is no window.
    void AwaitResult() {
        PlayUntil([&] { return TopWindow() && As<UiWinPopUpResultBase>(*TopWindow()); }, 10);
        Settle();
    }
    void AwaitCountUp() {
        AdvanceUntil([&] { return Top<UiWinPopUpResultBase>().IsRoutineCompleted(); });
    }
    // The sign turns both horizontal numbers: 1 gives -200 and 420, -1 gives 200 and -420. A swipe
    // with -1 therefore undoes one with 1.
    void SwipeView(float direction) {
        Swipe({-200 * direction, 200}, {420 * direction, 0});
        Advance(0.6);
    }
    // Blows drive fighters to the edge of the floor, but no further.
    static void ExpectFloorInPicture(const LevelActor& level, const Camera& camera) {
        const LevelActorPropMatrix& floor = *level.PropMatrix();
        // The grid has 26 steps in z and 24 in x, 624 places half a unit apart, counted from the
        // level's own position.
        for (float z = 5; z < 18; z += 0.5f)
            for (float x = -6; x < 6; x += 0.5f) {
                const Vec3 place = level.Owner().Position() + Vec3(x, 0, z);
                const float seen = camera.ToViewport(place).x;
                // A place off the floor passes by the first operand, so the grid may be larger
                // than the floor. Only the horizontal share of the picture is checked, where 0 and
                // 1 are its edges.
                EXPECT_TRUE(!floor.IsValidPosition(place) || (seen > 0 && seen < 1)) << x << ", " << z;
            }
    }
    static std::size_t ObjectCount() {
        std::size_t count = 0;
        // The callback counts and answers false in one expression: a count that has just been
        // raised is not 0, so the walk goes on through the whole tree.
        for (Object* const root : Engine::Current().Scene().Roots())
            root->Visit(Search::All, [&](Object&) { return ++count == 0; });
        return count;
    }
    // The stack has no instance Id. A test that puts it into an account's inventory has to give it
    // one.
    static ItemInfo Stack(int item, int count) {
        ItemInfo stack;
        stack.BaseItemIndex = item;
        stack.StackCount = count;
        return stack;
    }

    static constexpr int strengthTonic = 6101;
};

// Follows one campaign run from the ready banner to the world map button, using touches where a
// player would. Request is used and not Enter, so that the banner can still be caught on its way
// in.
TEST_F(BattleScreens, ARunIsPlayedByTouchToItsReward) {
    EnterInn();
    const ScenarioDungeonStageSpec& stage = Campaign("Scenario02_05");
    ModuleDungeonControllerBase& run = Request(stage);
    PlayUntil([&] { return Find<Widget>("Banners/Ready").Alpha == 1; });
    Screenshot("hud-ready");
    const DungeonCameraController& camera = *SceneObjects().CameraManager->DungeonCameraController;
    // Kept for the end of the battle, when the camera must be back at exactly this place.
    const Vec3 whereItBegan = camera.CamPos();
    PlayUntil([&] { return run.IsCurrentStageSetReadyForTutorial(); });
    Advance(1.5);
    Screenshot("hud-start");
    ExpectFloorInPicture(*run.LevelData().LvRendering, *camera.DefaultCamera);

    const auto& monsters = run.AllEnemyList();
    // The monster must have more than half its life: 60 of 100 gives 120 > 100 and is taken, 50 of
    // 100 gives 100 > 100 and is not. The result is dereferenced without a check, so one such
    // monster has to be there.
    const auto kicked = std::ranges::find_if(monsters, [](const Ref<HeroActor>& monster) {
        const auto& life = monster->HeroData->Parameters;
        return monster->AmIAlive && life.CurHP * 2 > life.MaxHP(); // no one that falls before the finger does
    });
    (*kicked)->Owner().GetInChildren<PickingHitBox>()->Owner().SetName("Kicked");
    // Tap looks for a name, and the hit box has just been given one, so the finger lands on the
    // chosen monster.
    Tap("Kicked");
    // This holds only if the gauge was full and the kick cost exactly one charge.
    EXPECT_EQ(Hud().FingerKickGauge->Charges(), FingerKickGaugeControl::max - 1);

    // A held finger only shows the range, a tap fires, and then the skill has to cool down.
    ModuleDungeonHeroSkillButton& button = SkillButton(0);
    const ActiveSkillController& skill = *button.TargetHero->ActiveSkillController;
    // This tap comes before the skill is ready and must do nothing.
    Tap(PlaceOf(button.Owner()));
    EXPECT_FALSE(skill.IsSkillUsing);
    SpeedUp(2);
    // The skill alone is not enough to wait for; a living enemy has to be in the battle too, or
    // the later tap would have nobody to fire at.
    PlayUntil([&] { return button.HasUsableSkill() && run.LevelData().GetLiveEnemyInBattleCount() > 0; });
    EXPECT_TRUE(button.Owner().Find("FaceGlow"));
    Press(PlaceOf(button.Owner()));
    // Holding for 0.4 is what sets this touch apart from a tap, so the release after it must not
    // fire the skill.
    Advance(0.4);
    Screenshot("hud-range");
    Release();
    EXPECT_FALSE(skill.IsSkillUsing);
    Tap(PlaceOf(button.Owner()));
    EXPECT_TRUE(skill.IsSkillUsing);
    PlayUntil([&] { return !skill.IsSkillUsing; });
    // The button gets one frame to take note that the skill has ended before its glow is checked.
    Frame();
    EXPECT_FALSE(button.HasUsableSkill() || button.Owner().Find("FaceGlow"));

    TapAndSettle("AutoSkillMark");
    // Nobody taps the second hero's button, so its skill can start only through the automatic mode
    // switched on above.
    PlayUntil([&] { return SkillButton(1).TargetHero->ActiveSkillController->IsSkillUsing; });
    Advance(0.2);
    Screenshot("hud-auto");
    // The bar is missing until the boss comes, hence Has before Find. A value below 1 means that
    // the boss has already been hit.
    PlayUntil([&] { return Has("BossHpGaugeBar") && Find<ProgressBar>("BossHpGaugeBar").Value < 1; });
    Screenshot("hud-boss");
    PlayUntil([&] { return IsInReach("GetRewardButton"); });
    EXPECT_FALSE(Has("BossHpGaugeBar"));
    Advance(0.5);
    Screenshot("hud-victory");
    EXPECT_EQ(camera.CamPos(), whereItBegan) << "the party lines up there";

    // The tap takes the place of the timer.
    const std::int64_t expBefore = Player().AccountData.AccountExp;
    Tap("GetRewardButton");
    AwaitResult();
    // The exit is tapped while the numbers still count up. It must neither end the run nor open a
    // second window, which the stack's count of 1 confirms after the wait.
    Tap("ExitButton");
    EXPECT_TRUE(run.stage) << "it still counts";
    Advance(2.5);
    EXPECT_EQ(MainUiConnector::Instance->WindowStack->Count(), 1);
    AwaitCountUp();
    Screenshot("result-scenario");
    EXPECT_EQ(TextOf("Gold/TargetLabel"), Format("+{0}", stage.RewardGold));
    // Asks only that the experience has changed, not by how much.
    EXPECT_NE(Player().AccountData.AccountExp, expBefore);
    TapAndSettle("WorldMapButton");
    EXPECT_FALSE(run.stage || TopWindow());
}

// Three runs follow each other on one controller: the first is given up, the second is lost, and
// the third is won while the player looks at the inn.
TEST_F(BattleScreens, ARunIsGivenUpOrLostAndOneThatIsWonBehindTheInnWaits) {
    Seed([](server::Account& account) {
        ItemInfo tonic = Stack(strengthTonic, 1);
        tonic.Id = server::NewInstanceId(account);
        // The inventory's key is the instance Id as text, not the item's index. The tonic is
        // stored before the inn is entered, so that the run can be started with it.
        account.Info.MiscItemInventory.Set(std::to_string(tonic.Id), tonic);
    });
    EnterInn();
    SpeedUp(3);
    ModuleDungeonControllerBase& run = Enter(Campaign("Scenario01_17"), strengthTonic);
    Tap("HelpItemHolder/StandardIcon(Clone)");
    // The second friend belongs to the second skill button, whose death icon is checked below.
    Strike(run.AllFriendList().at(1));
    Advance(0.3);
    Screenshot("hud-help");
    EXPECT_FALSE(TextOf("HelpItemDescLabel").empty());
    EXPECT_TRUE(SkillButton(1).Owner().Find("DeathNotiIcon")->IsActive());
    TapAndSettle("ExitButtonObject");
    EXPECT_EQ(Message(), ConstString.UI_GiveUpBattle);
    TapAndSettle("OKButton");
    EXPECT_FALSE(run.stage || IsInReach("DungeonAutoRetryMark"));

    // The returned controller is ignored because the same one serves each stage, so run stays
    // valid. What the last run left on the buttons, such as the death icon, must be gone.
    Enter(Campaign("Scenario01_01"));
    EXPECT_FALSE(SkillButton(1).Owner().Find("DeathNotiIcon")->IsActive());
    EXPECT_FALSE(IsInReach("DungeonAutoRetryMark")) << "the first stage has none";
    Wipe(run);
    Advance(0.5);
    Screenshot("hud-lost");
    // A lost campaign run offers neither a revival nor the usual exit; the way back to the inn is
    // what remains.
    EXPECT_FALSE(IsInReach("RebirthButton") || IsInReach("ExitButtonObject"));
    TapAndSettle("ReturnToInnButton");
    EXPECT_FALSE(run.stage);

    // The campaign's last stage: there is no next one.
    Enter(Campaign("Scenario03_45"));
    SwipeView(1);
    // An assertion that ends the test, since the steps below mean nothing if the battle is still
    // in view.
    ASSERT_FALSE(run.IsWatched());
    WinAtOnce(run);
    // Long enough for a result window to open if it did not wait for the player to look.
    Advance(2.5);
    EXPECT_FALSE(TopWindow());
    SwipeView(-1);
    AwaitResult();
    AwaitCountUp();
    // Each pass closes one notification that lies over the result. With none there the loop does
    // not run at all.
    while (!As<UiWinPopUpResultBase>(*TopWindow()))
        TapAndSettle("OKButton"); // a hero's last level
    EXPECT_EQ(Part<Label>("MonsterCurrentCountLabel").Text, Part<Label>("MonsterMaxCountLabel").Text);
    // After the last stage this button leads to a message and not into another run.
    TapAndSettle("NextButton");
    EXPECT_EQ(Message(), ConstString.UI_NotOpenedAreaMsg);
    TapAndSettle("OKButton");
    // The escape key must close the result and end the run just as a button does.
    ExternalInputController::Instance->OnEscapeKeyPressed();
    Settle();
    EXPECT_FALSE(run.stage);
}

// Starts a main quest, wins the stage it asks for and follows the result window to the pub, where
// the quest can be completed.
TEST_F(BattleScreens, AVictoryThatFulfilsAQuestLeadsToItsReward) {
    // The whole quest record is replaced: the index is 8 and the other fields take their defaults.
    // This has to happen before the inn is entered, so that the client loads it.
    Seed([](server::Account& account) { account.Info.MainQuestInfo.Edit() = {.CurrentQuestIndex = 8}; });
    EnterInn();
    MainQuestDataManager& story = *Player().MainQuestDataManager;
    const MainQuestSpec& quest = *story.CurrentQuestSpec();
    story.StartQuest(quest, {});
    Settle();
    SpeedUp(5);
    // The stage's name comes from the quest itself, so the test follows the quest data if the
    // target changes.
    WinAtOnce(Enter(Campaign(quest.ActingSpec->MissionTarget)));
    AwaitResult();
    AwaitCountUp();
    Screenshot("result-with-quest");
    // With a quest fulfilled, the pub button stands in for the way to the world map.
    EXPECT_FALSE(IsInReach("WorldMapButton"));
    Tap("PubButton");
    AdvanceUntil([this] { return TopWindow() && As<UiWinPub>(*TopWindow()); }, 2);
    Settle();
    EXPECT_TRUE(IsInReach("CompleteButton"));
}

// Puts one fighter at a time far to the side of the others and checks that the camera still keeps
// it in the picture.
TEST_F(BattleScreens, TheCameraLeavesNeitherAHeroNorABossBehind) {
    EnterInn();
    ModuleDungeonControllerBase& run = Enter(Campaign("Scenario01_05"));
    const StageData::Actors party = run.AllFriendList();
    PlayUntil([&] { return Has("BossHpGaugeBar"); });
    // Taken only after the boss's gauge has appeared, so that the boss is in the list. The search
    // below is dereferenced without a check and relies on that.
    const StageData::Actors monsters = run.AllEnemyList();
    const Ref<HeroActor> boss =
        *std::ranges::find_if(monsters, [](const auto& each) { return each->HeroData->HeroSpec->IsBoss; });
    // With their tactics stopped the fighters stay where the test puts them; otherwise they would
    // walk off while the camera moves.
    for (const StageData::Actors& side : {party, monsters})
        for (const Ref<HeroActor>& fighter : side)
            fighter->HeroData->StopTactics();
    const Vec3 home = run.LevelData().LvRendering->Owner().Position();
    for (const Ref<HeroActor>& hero : party)
        hero->moveControl->SetPosition(home + Vec3(1, 0, 14));
    const Camera& camera = *SceneObjects().CameraManager->DungeonCameraController->DefaultCamera;
    // First the boss and then a hero stands at x -3.5 while the party waits at x 1, which is 4.5
    // units away.
    for (const Ref<HeroActor>& fighter : {boss, party[0]}) {
        fighter->moveControl->SetPosition(home + Vec3(-3.5f, 0, 12));
        Advance(3);
        Screenshot("hud-aside");
        // The fighter must be more than 8% of the width away from the left edge, not merely inside
        // the picture.
        EXPECT_GT(camera.ToViewport(fighter->Position()).x, 0.08f);
        // Moved back so that the next fighter is the one that stands apart.
        fighter->moveControl->SetPosition(home + Vec3(1, 0, 14));
    }
}

// Calls the battle display directly, with everybody's tactics stopped, so that no blow or skill of
// the fighters disturbs the values read here.
TEST_F(BattleScreens, WarningsFlashesMetersAndASilencedHero) {
    EnterInn();
    ModuleDungeonControllerBase& run = Enter(Campaign("Scenario03_40"));
    ModuleDungeonPlayingUIBase& hud = Hud();
    const StageData::Actors monsters = run.AllEnemyList();
    for (const Ref<HeroActor>& hero : run.AllFriendList())
        hero->HeroData->StopTactics();
    for (const Ref<HeroActor>& monster : monsters)
        monster->HeroData->StopTactics();

    hud.ShowWarning(*monsters[0]);
    hud.ShowWarning(*monsters[1]);
    // Two monsters warn and one stops. The warning must stay up for the other, and only breaking
    // that one takes it down.
    hud.HideWarning(*monsters[1]);
    Advance(0.2);
    EXPECT_EQ(Part<Widget>("Warning").Alpha, 1);
    hud.BreakWarning(*monsters[0]);
    EXPECT_TRUE(Part<Widget>("Warning").Alpha == 0 && Part<Widget>("WarningBroken").Alpha == 1);

    hud.ShowHeroHitEffect();
    EXPECT_GT(hud.HeroHitRight->Alpha, 0);
    hud.HideCommonUI();
    // While the common display is hidden, a hit and a wave gauge are asked for and neither may
    // show. Restoring it brings the wave gauge back.
    hud.ShowHeroHitEffect();
    hud.ShowWaveGauge();
    EXPECT_TRUE(hud.HeroHitRight->Alpha == 0 && Part<Widget>("WaveUI").Alpha == 0);
    hud.RestoreCommonUI();
    EXPECT_EQ(Part<Widget>("WaveUI").Alpha, 1);

    hud.RegisterWaveIcon(99, 4, true);
    const Ref<Object> icon = hud.Owner().Find("WaveBossIcon(Clone)");
    EXPECT_EQ(icon->LocalPosition().x, 230);
    // 99 is the icon's key in both calls. Position 0 of 10 is the left end at -230, the mirror of
    // the 230 where it was registered.
    hud.SetWaveIconPosition(99, 0, 10);
    EXPECT_EQ(icon->LocalPosition().x, -230);

    hud.ShowBossLifeMeter(*monsters[0]->HeroData);
    hud.ShowBossLifeMeter(*monsters[1]->HeroData);
    const auto meters = hud.Owner().GetAllInChildren<BossLifeMeter>();
    // The second meter hangs 64 below the first. When the first monster falls, its meter goes and
    // the reference to it reads as empty, while the second moves up to 0.
    EXPECT_EQ(meters.at(1)->Owner().LocalPosition().y, -64);
    Strike(monsters[0]);
    Advance(0.1);
    EXPECT_TRUE(!meters[0] && meters[1]->Owner().LocalPosition().y == 0);

    HeroActor& hero = *SkillButton(0).TargetHero->Actor;
    // Fills the cooldown, so that the limit set below is the one thing that can stop the skill.
    hero.Status.AccumAllActiveSkillCool(100);
    Frame();
    hero.On(LimitedAction::Skill);
    Tap(PlaceOf(SkillButton(0).Owner()));
    EXPECT_FALSE(hero.HeroData->ActiveSkillController->IsSkillUsing);
    EXPECT_EQ(Part<Widget>("SkillBlockedSprite").Alpha, 1);
    hero.Off(LimitedAction::Skill);
    hud.ClickedGiveUp();
    Settle();
}

// Takes the daily, guerrilla and advent modes through revival and result, one after another in a
// single session.
TEST_F(BattleScreens, TheOtherModesReviveAndHaveTheirResults) {
    Seed([](server::Account& account) {
        account.Info.GuerrillaDungeonOpenInfo.Set("Guerrilla_1", {"Guerrilla_1", 1});
    });
    EnterInn();
    // Goes on a day at a time until both hold at once: the advent has its dungeons open and it is
    // Friday. Either alone would leave one of the modes below closed.
    while (Specs().AdventSpecManager->AdventDungeonStatus() != AdventStatus::Dungeon ||
           TimeManager::Today() != DayOfWeek::Friday)
        PassHours(24);
    LogInAgain();
    SpeedUp(5);

    const std::int64_t gems = Player().AccountData.GemCount;
    ModuleDungeonControllerBase& daily = Enter(*WeeklyDungeonDataManager::GetStageSpecsOfTheDay().at(0));
    Wipe(daily);
    Screenshot("hud-revive");
    TapAndSettle("RebirthButton");
    EXPECT_EQ(TextOf("CostValue"), "20");
    TapAndSettle("RightButton");
    // The price shown must be the price taken: 100 gems would become 80.
    EXPECT_EQ(Player().AccountData.GemCount, gems - 20);
    // The party is alive again, so the usual exit is back and the button of a lost run is gone.
    EXPECT_TRUE(IsInReach("ExitButtonObject") && !IsInReach("ReturnToInnButton"));
    PlayUntil([] { return SkillButton(0).HasUsableSkill(); });
    WinAtOnce(daily);
    EXPECT_EQ(Part<Label>("MonsterCurrentCountLabel").Text, Part<Label>("MonsterMaxCountLabel").Text);
    AwaitResult(); // by itself
    AwaitCountUp();
    Screenshot("result-daily");
    TapAndSettle("WorldMapButton");
    EXPECT_FALSE(daily.stage);

    ModuleDungeonControllerBase& guerrilla = Enter(Stage(StageType::Guerrilla, "Guerrilla_1"));
    WinAtOnce(guerrilla);
    AwaitResult();
    Advance(0.5);
    Screenshot("result-guerrilla");
    TapAndSettle("ExitButton");
    EXPECT_FALSE(guerrilla.stage);

    // It is left before the heroes' gauges have begun; the end of the test compares their experience.
    ModuleDungeonControllerBase& advent = Enter(Stage(StageType::Advent, "Advent_1_1"));
    Wipe(advent);
    TapAndSettle("RebirthButton");
    TapAndSettle("RightButton");
    WinAtOnce(advent);
    // Back to normal speed, or the gauges could start before the exit is tapped.
    SpeedUp(1);
    AwaitResult();
    Screenshot("result-advent");
    // Read while the result is still open. Leaving early must still credit the heroes, so the
    // value has to be another one afterwards.
    const std::int64_t exp = RecentParty().front()->CurrentExp;
    TapAndSettle("ExitButton");
    EXPECT_NE(RecentParty().front()->CurrentExp, exp);
    EXPECT_FALSE(advent.stage);
}

// INN_RETRIES=30 makes it a long one.
TEST_F(BattleScreens, AutoRetryRepeatsAVictoryAndLeavesNothing) {
    // atoi gives 0 for text that is no number, and the loop below would then not run at all.
    const int runs = std::getenv("INN_RETRIES") ? std::atoi(std::getenv("INN_RETRIES")) : 3;
    EnterInn();
    SpeedUp(8);
    AutoRetryScenarioDungeonManager& autoRetry = *SceneObjects().AutoRetryScenarioDungeonManager;
    ModuleDungeonControllerBase& run = Enter(Campaign("Scenario01_02"));
    TapAndSettle("AutoSkillMark");
    Tap("DungeonAutoRetryMark");
    Frame();
    Screenshot("hud-repeat");
    EXPECT_FALSE(IsInReach("ExitButtonObject") || IsInReach("AutoSkillMark"));

    std::size_t objects = 0, routines = 0;
    for (int played = 1; played <= runs; ++played) {
        // Weak pointers watch the old stage and one of its monsters without keeping them alive, so
        // they expire only if nothing else holds them.
        const std::weak_ptr<StageData> stage = run.stage;
        const std::weak_ptr<HeroData> monster = run.AllEnemyList().back()->HeroData;
        // Set before the last victory, because the next entry follows it without a tap.
        if (played == runs) // and the blocker gives way where the next entry is refused
            server.Refuse("/scenariodungeon/enter", droppedFailure);
        PlayUntil([] { return Hud().IsVictoryShown(); });
        EXPECT_FALSE(Find("AutoRetryNotificationLabel").IsActive()); // "Collect" has its place
        // The second operand is for the last run: once the refused entry leaves no stage, both
        // sides of the comparison are null and equal, and only the expiry ends the wait.
        PlayUntil([&] { return run.stage != stage.lock() || stage.expired(); });
        if (played < runs)
            PlayUntil([&] { return run.IsCurrentStageSetReadyForTutorial(); });
        else
            Advance(0.2);
        EXPECT_TRUE(stage.expired() && monster.expired());
        // The first run sets the measure, since things created once and kept would otherwise look
        // like a leak.
        if (played == 1) {
            objects = ObjectCount();
            routines = engine.Routines().Count();
        }
        // The allowance does not grow with the runs. Three objects left behind by each would pass
        // in a short test, but over 30 runs they make 29 * 3 = 87 and exceed 60.
        EXPECT_LE(ObjectCount(), objects + 60); // effects that still fade, and the inn's own life
        EXPECT_LE(engine.Routines().Count(), routines + 15);
    }
    Settle();
    // A refused entry does not switch the repeating off by itself; the player's tap on the blocker
    // does.
    EXPECT_TRUE(autoRetry.IsPlayingAutoRetryInScenarioDungeon());
    Tap("ClickEater");
    EXPECT_FALSE(autoRetry.IsPlayingAutoRetryInScenarioDungeon());
}

// Builds the parts of a result window on their own, without a battle, and feeds them chosen
// numbers.
TEST_F(BattleScreens, TheDisplaysOfAResult) {
    EnterInn();
    Object& place = Object::Make("Displays", Find("MainBaseUiPanel"));
    const auto make = [&](const std::string& name, float y) -> Object& {
        Object& display = *Instantiate("UI2/Window/ResultWinBase/" + name, place);
        display.SetLocalPosition({0, y, 0});
        return display;
    };

    UiPointEarningAnimator& gold = *make("Gold", 300).Get<UiPointEarningAnimator>();
    // The values each count must pass through, the last being its target. 12345 goes up by
    // thousands to 12000, by hundreds to 12300, by tens to 12340 and then by ones; 7 and 10 both
    // begin at 5.
    const std::vector<int> counts[] = {{5, 6, 7},
                                       {5, 6, 7, 8, 9, 10},
                                       {10000, 11000, 12000, 12100, 12200, 12300, 12310, 12320, 12330, 12340,
                                        12341, 12342, 12343, 12344, 12345}};
    for (const std::vector<int>& count : counts) {
        std::vector<int> shown;
        // The value is read once a frame and noted only when it changes. A frame that took two
        // steps would leave a gap and fail the comparison.
        for (gold.StartAnimation(count.back()); gold.IsCounting(); Frame())
            if (shown.empty() || shown.back() != gold.GetValue())
                shown.push_back(gold.GetValue());
        EXPECT_EQ(shown, count);
    }
    gold.StartAnimation(900);
    // Hidden in the middle of its count, the display must show the full 900, and a start while it
    // is hidden must not replace that.
    gold.Owner().SetActive(false);
    gold.StartAnimation(1, 5);
    EXPECT_EQ(gold.TargetLabel->Text, "+900");

    UiItemRewardResult& rewards = *make("ItemRewards", 150).Get<UiItemRewardResult>();
    List<ItemInfo> items = Empty;
    // The same tonic comes twice with 2 each and must share one icon that says 4.
    for (const int item : {strengthTonic, strengthTonic + 1, strengthTonic})
        items.Add(Stack(item, 2));
    rewards.Init(items, 30);
    rewards.Start(rewards.ShowReward());

    auto& list = *make("ClearHeroList", -50).Get<UiWinPopUpScenarioDungeonClearHeroList>();
    list.Add(RecentParty().front());
    list.UpdateHeroIcons(100, {50}, {{100, 200}});
    Advance(1);
    Screenshot("result-displays");
    const auto icons = rewards.Owner().GetAllInChildren<StandardIconHandler>();
    // Ends the test on a wrong number of icons, because the first is read by its index next.
    ASSERT_EQ(icons.size(), 3);
    EXPECT_EQ(icons[0]->TargetItemData()->StackCount(), 4);
    EXPECT_EQ(Find<Sprite>("Displays/Exp").Fill, 0.25f);

    bool hasStarted = false;
    UiWinPopUpScenarioDungeonAutoRetryConfirm::Create(Campaign("Scenario01_02"), [&] { hasStarted = true; });
    Settle();
    Screenshot("retry-confirm");
    EXPECT_EQ(TextOf("StaminaCountLabel"), "900/896");
    TapAndSettle("OKButton");
    EXPECT_TRUE(hasStarted && !TopWindow());

    EventInfo events;
    events.GuerrillaEventInfo = EventTimeInfo{TimeManager::Now(), TimeManager::Now().AddSeconds(60), 1};
    Player().AccountData.SetEventInfo(events);
    auto& found = *make("GuerrillaFound", -250).Get<UiWinPopUpScenarioDungeonResultGuerrillaResultContorl>();
    // One display is used for all three names, and the valid one comes first, so the other two
    // must hide what is already visible.
    for (const std::string_view stage : {"Guerrilla_1", "none", "Unknown"}) {
        found.Init(stage, 1, false);
        EXPECT_EQ(found.Owner().IsActive(), stage == "Guerrilla_1");
    }
}

// Brings a hero to its last level during an automatic retry, with the setting that stops the
// repeating then, and afterwards enters again by hand.
TEST_F(BattleScreens, AHeroAtItsLastLevelEndsTheRetryWhereThatIsWanted) {
    EnterInn();
    SpeedUp(8);
    SceneObjects().SettingHolder->SetSettingValue(SettingTypes::StopAutoBattleOnFull, 1);
    HeroData& hero = *RecentParty().front();
    hero.CurrentLevel = hero.HeroSpec->MaxLevel - 1;
    // One point short of the last level, so whatever experience the victory gives is enough: with
    // 500 needed the hero has 499.
    hero.CurrentExp = HeroProcedure::BaseExpNeededToLevelUp(hero) - 1;
    // The server's copy of the hero gets the same level and experience, so that both sides reckon
    // from the same start. The values are captured as copies.
    Seed([id = hero.InstanceID, level = hero.CurrentLevel, exp = hero.CurrentExp](server::Account& account) {
        HeroInfo& stored = account.Info.HeroInventory.At(std::to_string(id));
        stored.CurrentLevel = level;
        stored.CurrentExp = exp;
    });
    ModuleDungeonControllerBase& run = Enter(Campaign("Scenario01_02"));
    Tap("DungeonAutoRetryMark");
    WinAtOnce(run);
    AdvanceUntil([&] { return TopWindow() && As<UiWinSimpleNotification>(*TopWindow()); });
    Settle();
    EXPECT_TRUE(hero.IsBeyondMaxLevel());
    TapAndSettle("OKButton");
    AwaitCountUp();
    Advance(0.1);

    // The window has stayed, and its own button enters again.
    const int stamina = Player().AccountData.Stamina;
    TapAndSettle("RetryButton");
    PlayUntil([&] { return run.IsCurrentStageSetReadyForTutorial(); });
    // The button must charge for exactly one entry.
    EXPECT_EQ(Player().AccountData.Stamina, stamina - Campaign("Scenario01_02").RequireActingpower);
    Hud().ClickedGiveUp();
    Settle();
}

} // namespace
} // namespace inn
