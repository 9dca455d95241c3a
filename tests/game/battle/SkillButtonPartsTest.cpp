// What the row of skill buttons is made of, on the running game's interface.
#include "app/GameInstance.h"
#include "app/account/AccountData.h"
#include "app/account/PlayerData.h"
#include "battle/buttons/AutoSkillMark.h"
#include "battle/buttons/SkillButtonControls.h"
#include "engine/ui/Sprite.h"
#include "tests/game/support/GameFixture.h"
#include "ui/windows/MainBaseUiPanel.h"

namespace inn {
namespace {

class SkillRowParts : public GameFixture {};

TEST_F(SkillRowParts, TheMarkSwitchesAtOnceAndAsksOneThingAtATime) {
    EnterInn();
    const Ref<Object> panel = MainBaseUiPanel::Instance->PanelContents;
    AutoSkillMark& mark = *Instantiate<AutoSkillMark>("UI2/Battle/AutoSkillMark", panel);
    int switches = 0;
    mark.Init(
        StageType::Weekly, [&] { ++switches, mark.Activate(); }, [&] { ++switches, mark.Deactivate(); });
    const auto isStoredOn = [] {
        return Player().AccountData.AutoSkillFlagManager.GetUseAutoSkillFlagByType(StageType::Weekly);
    };
    ASSERT_FALSE(isStoredOn());
    mark.OnClicked();
    mark.OnClicked();
    // The second click falls while the first request is still open and is dropped. The mark
    // already looks active although nothing is stored yet.
    EXPECT_EQ(switches, 1);
    EXPECT_TRUE(mark.ActiveGroup->IsActive() && !isStoredOn());
    Settle();
    EXPECT_TRUE(isStoredOn() && Stored().Info.UseAutoSkillAtWeeklyDungeon);

    // A refusal does not leave it deaf.
    server.Refuse("/autoskill/turnoff", droppedFailure);
    TapAndSettle("AutoSkillMark(Clone)");
    TapAndSettle("AutoSkillMark(Clone)");
    // One switch from before and one for each tap: had the refused request stayed open, the second
    // tap would have been dropped and the count would be 2.
    EXPECT_EQ(switches, 3);
    mark.BlockUserControl();
    TapAndSettle("AutoSkillMark(Clone)");
    EXPECT_EQ(switches, 3);
    // A blocked mark does not switch, but it answers the tap with its label.
    EXPECT_TRUE(mark.SkillBlockedLabelTweener->IsPlaying());

    // Each kind of battle has its own switch.
    mark.Init(StageType::Pvp, {}, {});
    mark.Deactivate();
    mark.SayThatItIsOff();
    Advance(1);
    Screenshot("auto_is_off");
    EXPECT_TRUE(mark.OffNotice->IsPlaying());
    mark.Activate();
    EXPECT_FALSE(mark.OffNotice->IsPlaying());
    // Activating must also make the notice invisible; stopping its animation alone could leave it
    // half faded.
    EXPECT_EQ(mark.OffNotice->Owner().Get<Sprite>()->Alpha, 0);

    Object& button = *Instantiate("UI2/Parts/Slot", panel);
    button.SetLocalPosition({-180, 0, 0});
    SkillButtonEffectControl effects;
    effects.Init(Game().User, button);
    // The slot brings children of its own, so effects are counted from here.
    const std::size_t plain = button.Children().size();
    effects.CreateReadyEffect();
    effects.CreateReadyEffect();
    Advance(0.3);
    Screenshot("skill_row");
    // Asking twice for the ready effect gives one object, not two.
    EXPECT_EQ(button.Children().size(), plain + 1);
    effects.CreateUsingEffect(*Game().User);
    effects.CreateFireEffect(*Game().User);
    effects.CreateFireEffect(*Game().User);
    Frame();
    // Two fire effects and one using effect leave two objects in all, so repeated effects do not
    // pile up.
    EXPECT_EQ(button.Children().size(), plain + 2);
    effects.DestoryAllRemainingEffects();
    Frame();
    EXPECT_EQ(button.Children().size(), plain);
}

} // namespace
} // namespace inn
