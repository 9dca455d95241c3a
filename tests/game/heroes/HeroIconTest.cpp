/*
 * Puts one standard icon through hired heroes, table rows, a boss, a mascot and an item, and
 * compares what it shows after each. The fixture sets the icon under the main panel and hires two
 * heroes; its helpers turn the visible parts into strings. A mode such as a sort type or a label
 * rule is set first and seen after the next UpdateFrom, while changes of the shown hero reach the
 * icon without one. The last tests leave the icon for sprite names, stars, power texts and button
 * conditions.
 */
#include "data/texts/ConstString.h"
#include "heroes/HeroChecks.h"
#include "heroes/icons/HeroSpriteNames.h"
#include "heroes/icons/HeroStandardIconControl.h"
#include "heroes/icons/UIGradeStarDrawer.h"
#include "tests/game/heroes/HeroTablesFixture.h"
#include "ui/icons/StandardIconHolders.h"

namespace inn {
namespace {

using enum HeroActionType;

class HeroIcons : public HeroTablesFixture {
protected:
    // The texts that are seen on it.
    std::string Texts() const {
        // Keeps the order in which GetAllInChildren yields the labels, so the expected strings
        // below pin that order too. Empty labels leave no gap between the bars.
        std::string texts;
        for (const Ref<Label>& label : icon.Owner().GetAllInChildren<Label>())
            if (!label->Text.empty())
                texts += (texts.empty() ? "" : "|") + label->Text;
        return texts;
    }
    // The part has to exist in the icon, since the result of Find is used unchecked.
    bool Shows(std::string_view part) const { return icon.Owner().Find(part)->IsActive(); }
    // A hidden group counts as "none", so a text left over in the label is not taken for a state.
    std::string State() const { return Shows("StateGroup") ? state.StateLabel->Text : "none"; }
    std::string SortValue() const {
        return Shows("SortTargetGroup") ? control.SortTarget->SortTargetPointLabel->Text : "none";
    }

    // Members are initialised from top to bottom and these lean on each other: the icon needs the
    // panel, and both controls are taken from the icon.
    Object& place = Find("MainBaseUiPanel");
    StandardIconHandler& icon = StandardIconCache::CreateIconObjectUnder(place);
    HeroStandardIconControl& control = *icon.HeroIconControl;
    HeroStateLabelControl& state = *icon.HeroStateLabelControl;
    const Hero alice = Hire("54_Alice_02", 30), wren = Hire("31_Wren_01", 19);
};

TEST_F(HeroIcons, ShowOneHeroAndNothingOfTheLast) {
    alice->ReinforceLevel = 3;
    alice->IsLocked = true;
    // Alice stands in the second party, so her text has two 2s in a row: her grade and then the
    // party. Wren, from the infinite list, gets a P in that place.
    saved.partyList = {std::make_shared<Party>(1, Empty, 101, ""),
                       std::make_shared<Party>(2, Party::HeroMap{{1, alice}}, 101, "")};
    icon.UpdateFrom(alice);
    EXPECT_EQ(Texts(), "+3|2|2|[32FF00]Lv.30[-]");
    EXPECT_TRUE(Shows("LockSprite") && Shows("MaxLevelAchievedSprite"));
    // Gauge and gain are switched on for alice so that the update to wren has something to clear
    // away.
    control.ShowHPGauge();
    control.AddExp(40);

    saved.infinitePartyList = {std::make_shared<Party>(3, Party::HeroMap{{10, wren}}, 101, "")};
    icon.UpdateFrom(wren);
    EXPECT_EQ(Texts(), "1|P|Lv.19");
    EXPECT_FALSE(Shows("LockSprite") || Shows("MaxLevelAchievedSprite") || Shows("HPGaugeControl"));

    icon.UpdateFrom(HeroRow("54_Alice_03"), true);
    EXPECT_EQ(Texts(), "3");
    icon.UpdateFrom(HeroDataManager::CreateDummyHeroData(HeroRow("Dragon_01"), 44));
    EXPECT_EQ(Texts(), "Lv.44|BOSS");
    EXPECT_FALSE(Shows("RaritySprite"));

    // An item takes the icon over completely: 7 is its count, and the hero shown before is let go.
    icon.UpdateFrom(&Row(wheat), 7, false);
    EXPECT_EQ(Texts(), "7");
    EXPECT_FALSE(icon.TargetHeroData() || Shows("ClassSprite"));
}

TEST_F(HeroIcons, AMascotIsOnlyAFace) {
    // The mascot mode outlasts the update that follows, so neither grade, level nor +3 gets
    // written.
    control.ShowForMascot();
    alice->ReinforceLevel = 3;
    icon.UpdateFrom(alice);
    EXPECT_EQ(Texts(), "");
    EXPECT_EQ(control.FrameSprite->Name, "ui_icon_frame_normal");
}

TEST_F(HeroIcons, FollowWhatTheirHeroIsBusyWith) {
    state.SetUpdatingStateLabelForHero();
    state.SetUpdatingBlindByHeroState();
    control.SetSortType(ParamType::HP);
    icon.UpdateFrom(wren);
    icon.UpdateFrom(alice);
    // Wren was shown first. A handler left on her would let her changes redraw an icon that now
    // belongs to alice.
    EXPECT_TRUE(wren->ActionType.OnTypeChanged.IsEmpty());
    EXPECT_EQ(SortValue(), Format("{0:n0}", alice->Parameters.MaxHP()));

    alice->SetUsingGameMachine({}, 5);
    EXPECT_EQ(State(), "Playing");
    // Playing is still set, but Cooking goes before it. Any such state also takes the place of the
    // sort value.
    alice->ActionType.AddActionType(Cooking);
    EXPECT_EQ(State(), "Cooking");
    EXPECT_EQ(SortValue(), "none");
    // These calls would brighten the button and remove the label of an idle hero. Alice is still
    // cooking, so both have to stay as they are.
    icon.SetButtonColorForActive();
    state.SetInPartyLabel();
    state.ClearInPartyLabel();
    EXPECT_FALSE(icon.IsButtonColorActive());
    EXPECT_EQ(State(), "Cooking");

    alice->ActionType.ClearActionType(Cooking);
    alice->ClearUsingGameMachine();
    EXPECT_EQ(State(), "none");
    EXPECT_TRUE(icon.IsButtonColorActive());
    EXPECT_NE(SortValue(), "none");
    alice->SetInterruptFlag(InterruptType::CallForDungeon);
    EXPECT_EQ(State(), "Interrupted");

    // The hero outlives the icon, so the icon must take its handlers off her when it is destroyed.
    icon.Owner().DestroyNow();
    EXPECT_TRUE(alice->OnSetInterruptFlag.IsEmpty());
}

TEST_F(HeroIcons, SayWhyAFreeHeroCannotBePicked) {
    state.SetUpdatingStateLabelForHero();
    state.SetUpdatingBlindByHeroState();
    alice->IsLocked = true;
    icon.UpdateFrom(alice);
    EXPECT_EQ(State(), "none");
    state.SetUsingLockedLabel();
    icon.UpdateFrom(alice);
    EXPECT_EQ(State(), "Locked");
    // Alice is still locked, yet the grade limit is named first: she is of grade 2 and the arena
    // asks for 3.
    state.SetLimitedGradeStatusOfHonorArena(HeroGrade::Grade3);
    icon.UpdateFrom(alice);
    EXPECT_EQ(State(), "Wrong grade");

    state.SetLimitedGradeStatusOfHonorArena(HeroGrade::Grade1);
    control.UpdateFrom(wren, false, false);
    EXPECT_EQ(State(), "none");
    EXPECT_FALSE(icon.IsButtonColorActive());
}

TEST_F(HeroIcons, GlowWhereTheListIsSortedByTheirBestWork) {
    state.SetUpdatingBlindByHeroState();
    for (const auto& [type, glows] :
         {std::pair(ParamType::CookPoint, true), {ParamType::BuildPoint, false}}) {
        control.SetSortType(type);
        icon.UpdateFrom(alice);
        EXPECT_EQ(Shows("SortTargetGlow"), glows);
    }
    // BuildPoint was the last type of the loop, so its value is still on the icon.
    EXPECT_EQ(SortValue(), Format("{0:0.0}", alice->BuildProductionPower()));
    control.SetSortType(ParamType::Critical);
    icon.UpdateFrom(alice);
    EXPECT_EQ(SortValue(), "none");
}

TEST_F(HeroIcons, ShowWoundsAndGains) {
    icon.UpdateFrom(wren);
    control.ShowHPGauge();
    wren->Parameters.CurHP /= 4;
    // The second round shows that the label starts again after fading: full at 0.3 seconds, gone
    // at 1.3.
    for (int gain = 0; gain < 2; ++gain) {
        control.AddExp(40);
        Advance(0.3);
        const Label& label = *icon.Owner().Find("ExpLabel")->Get<Label>();
        EXPECT_EQ(std::pair(label.Text, label.Alpha), std::pair(std::string("+40 EXP"), 1.0f));
        Advance(1);
        EXPECT_EQ(label.Alpha, 0);
    }
    EXPECT_NEAR(control.HPGaugeControl->HPGauge->Value, 0.25, 0.001);
}

TEST_F(HeroIcons, HonorHeroesHaveFramesAndStarsOfTheirOwn) {
    HeroSpec spec = HeroRow("54_Alice_01");
    // The mixed capitals check that the honor mark in a name is found whatever its case.
    spec.UniqueName = "54_HONorAlice";
    spec.Grade = HeroGrade::Grade7;
    EXPECT_EQ(HeroIconImageNameProcedure::HeroIconFrameName(spec), "ui_icon_rarity_grade7_h_frame");
    EXPECT_EQ(HeroIconImageNameProcedure::HeroRaritySpriteName(spec), "ui_icon_rarity_grade1_h");

    const auto stars = Instantiate<UIGradeStarDrawer>("UI2/Parts/GradeStars", place);
    stars->MaxWidth = 60;
    stars->UpdateFrom(5, HeroRow("54_Alice_01"));
    // Three stars on a width of 60 lie evenly around zero, at -30, 0 and 30. The five drawn before
    // must be gone.
    stars->UpdateFrom(3, spec);
    std::string drawn;
    for (const Ref<Sprite>& star : stars->Owner().GetAllInChildren<Sprite>())
        drawn += Format("{0} at {1}; ", star->Name, star->Owner().LocalPosition().x);
    EXPECT_EQ(drawn, "ui_img_star_01_h at -30; ui_img_star_01_h at 0; ui_img_star_01_h at 30; ");
}

TEST_F(HeroIcons, PowerIsWrittenInThousandsFromAMillionOn) {
    EXPECT_EQ(BattlePowerTextProcedure::BattlePowerText(999'999), "999,999");
    // The thousands are cut, not rounded: 2,345,678 would otherwise read 2,346.
    EXPECT_EQ(BattlePowerTextProcedure::BattlePowerText(2'345'678), "2,345[FF0000]K[-]");
}

TEST_F(HeroIcons, ButtonsWaitForHeroesThatAreFree) {
    CheckHero& enough = place.Add<CheckHero>();
    const auto passes = [&enough](int level, int count) {
        enough.SetCondition(level, 0, count);
        return enough.CanPass();
    };
    EXPECT_TRUE(passes(19, 2));
    EXPECT_FALSE(passes(20, 2));
    // A count of zero still asks for somebody, and no hero has reached level 31.
    EXPECT_FALSE(passes(31, 0));

    CheckBusyHero& idle = place.Add<CheckBusyHero>();
    // The first holder stays without a hero, which must not block the button.
    for (int slot = 0; slot < 2; ++slot)
        idle.HeroHandlers.push_back(Instantiate<StandardIconDefaultHolder>("UI2/Parts/IconHolder", place));
    idle.HeroHandlers[1]->Icon().UpdateFrom(wren);
    EXPECT_TRUE(idle.CanPass());

    // A party makes wren busy, so the same condition that passed with two heroes now finds one.
    wren->OwnerPartyID = 4;
    EXPECT_FALSE(passes(19, 2));
    EXPECT_FALSE(idle.CanPass());
    idle.AfterFailure();
    EXPECT_EQ(Shown("MessageLabel"), ConstString.UI_BusyHeroInPartyMsg.Value());
}

} // namespace
} // namespace inn
