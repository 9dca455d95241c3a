// Runs as the player has them: by the battle's screen and the result windows.
#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "battle/skills/ActiveSkillController.h"
#include "data/stages/StageSpecs.h"
#include "data/texts/ConstString.h"
#include "dungeons/modes/AutoRetryScenarioDungeonManager.h"
#include "dungeons/modes/ScenarioDungeonController.h"
#include "dungeons/results/ResultWindows.h"
#include "dungeons/screen/ModuleDungeonHeroSkillButton.h"
#include "dungeons/screen/ModuleDungeonHeroSkillControlUI.h"
#include "dungeons/screen/PlayingScreens.h"
#include "heroes/HeroData.h"
#include "tests/game/support/RunFixture.h"
#include "ui/main/MainViewTargetGroupController.h"
#include "ui/windows/UiWindowStack.h"
#include "world/actors/HeroActor.h"
#include "world/levels/LevelData.h"

namespace inn {
namespace {

class BattleScreens : public RunFixture {
protected:
    static const ScenarioDungeonStageSpec& Campaign(std::string_view name) {
        return static_cast<const ScenarioDungeonStageSpec&>(Stage(StageType::Scenario, name));
    }
    static ModuleDungeonPlayingUIBase& Hud() {
        return dynamic_cast<ModuleDungeonPlayingUIBase&>(*RunScreen::Playing());
    }
    static ModuleDungeonHeroSkillButton& SkillButton(int place) {
        return *Hud().BattleUIController->SkillButtons.at(place);
    }
    static Vec2 PlaceOf(const Component& part) { return Vec2(part.Owner().Position()) * 640.f; }
    template <class T> static T& Part(std::string_view name) { return *Hud().Owner().Find(name)->Get<T>(); }

    void AwaitResult() {
        PlayUntil([&] { return TopWindow() && As<UiWinPopUpResultBase>(*TopWindow()); }, 10);
        Settle();
    }
    void AwaitCountUp() {
        AdvanceUntil([&] { return Top<UiWinPopUpResultBase>().IsRoutineCompleted(); });
    }
    void Look(ScreenType view) {
        MainViewTargetGroupController::Instance->ChangeViewTo(view);
        Advance(0.6);
    }
};

TEST_F(BattleScreens, ARunIsPlayedByTouchToItsReward) {
    EnterInn();
    const ScenarioDungeonStageSpec& stage = Campaign("Scenario02_05");
    ModuleDungeonControllerBase& run = Request(stage);
    PlayUntil([&] { return Find<Widget>("Banners/Ready").Alpha == 1; });
    Screenshot("hud-ready");
    PlayUntil([&] { return run.IsCurrentStageSetReadyForTutorial(); });
    Advance(1.5);
    Screenshot("hud-start");

    // A held finger only shows the range, a tap fires, and then the skill has to cool down.
    ModuleDungeonHeroSkillButton& button = SkillButton(0);
    const ActiveSkillController& skill = *button.TargetHero->ActiveSkillController;
    Tap(PlaceOf(button));
    EXPECT_FALSE(skill.IsSkillUsing);
    SpeedUp(2);
    PlayUntil([&] { return button.HasUsableSkill() && run.LevelData().GetLiveEnemyInBattleCount() > 0; });
    Press(PlaceOf(button));
    Advance(0.4);
    Screenshot("hud-range");
    Release();
    EXPECT_FALSE(skill.IsSkillUsing);
    Tap(PlaceOf(button));
    EXPECT_TRUE(skill.IsSkillUsing);
    PlayUntil([&] { return !skill.IsSkillUsing; });
    Frame();
    EXPECT_FALSE(button.HasUsableSkill());

    TapAndSettle("AutoSkillMark");
    PlayUntil([&] { return SkillButton(1).TargetHero->ActiveSkillController->IsSkillUsing; });
    Advance(0.2);
    Screenshot("hud-auto");
    PlayUntil([&] { return Has("BossHpGaugeBar") && Find<ProgressBar>("BossHpGaugeBar").Value < 1; });
    Screenshot("hud-boss");
    PlayUntil([&] { return IsInReach("GetRewardButton"); });
    EXPECT_FALSE(Has("BossHpGaugeBar"));
    Advance(0.5);
    Screenshot("hud-victory");

    // The tap takes the place of the timer.
    const std::int64_t expBefore = Player().AccountData.AccountExp;
    Tap("GetRewardButton");
    AwaitResult();
    Tap("ExitButton");
    EXPECT_TRUE(run.stage) << "it still counts";
    Advance(2.5);
    EXPECT_EQ(MainUiConnector::Instance->WindowStack->Count(), 1);
    AwaitCountUp();
    Screenshot("result-scenario");
    EXPECT_EQ(TextOf("Gold/TargetLabel"), Format("+{0}", stage.RewardGold));
    EXPECT_NE(Player().AccountData.AccountExp, expBefore);
    TapAndSettle("WorldMapButton");
    EXPECT_FALSE(run.stage || TopWindow());
}

} // namespace
} // namespace inn
