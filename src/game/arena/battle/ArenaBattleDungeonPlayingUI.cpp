/*
 * Draws an arena fight over the dungeon screen: entry panels, top bar, damage counters and the
 * sudden death banner. Names, life and time are pushed in by the controller through the Show
 * methods, while each NumberPresentor pulls its own sum from the arena every frame. ShowIntro
 * comes first, and ShowTopBar then puts the bar in place of the panels. Init has to run between
 * fights, as it clears the counters and brings the banner's tweens to their ends, on which the
 * next slide depends.
 */
#include "arena/battle/ArenaBattleDungeonPlayingUI.h"

#include "app/GlobalObjectHolder.h"
#include "app/assets/Textures.h"
#include "arena/battle/ArenaBattleDungeonController.h"
#include "arena/windows/PlayerCards.h"
#include "data/constants/VornhollowConstants.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "foundation/Rounding.h"
#include "heroes/icons/HeroSpriteNames.h"
#include "social/PlainText.h"

namespace inn {

BINDABLE(NumberPresentor, Component, FoeType, Direction, NumberSprites, ScaleOnHit);
BINDABLE(ArenaBattleSuddenDeathUIComponents, Component, Contents, Background, TextTextureGroup,
         TextTextureBase, TextTextureGlow, DecoL, DecoR, DescriptionLabel);
BINDABLE(ArenaBattleSuddenDeathUIControl, Component, components);
BINDABLE(ArenaBattleDungeonPlayingUI, ModuleDungeonPlayingUIBase, SuddenDeathUIControl, ArenaTopBarObject,
         TimerLabel, PlayerUserName, EnemyUserName, PlayerUserPower, EnemyUserPower, PlayerHPGaugeSprite,
         EnemyHPGaugeSprite, PlayerDamages, EnemyDamages, ArenaUI, PlayerIntroUI, EnemyIntroUI);

// From that x to where it stands.
static Tween SlideFrom(Object& object, float x, float seconds) {
    // The present position is taken as the goal, so the object has to be at rest when this is
    // called. In mid-slide, a point on the way would become its new place.
    const Vec3 rest = object.LocalPosition();
    object.SetLocalPosition({x, rest.y, rest.z});
    return MoveLocalTo(object, rest, seconds);
}

// --- The screen

void ArenaBattleDungeonPlayingUI::Init(StageData& stage) {
    ModuleDungeonPlayingUIBase::Init(stage);
    PlayerDamages->Reset();
    EnemyDamages->Reset();
    SuddenDeathUIControl->Init();
    HideTopBar();
}

void ArenaBattleDungeonPlayingUI::Reset() {
    ModuleDungeonPlayingUIBase::Reset();
    // ArenaUI is not switched off along with the screen it stands beside, so it needs a line of
    // its own.
    ArenaUI->SetActive(false);
}

void ArenaBattleDungeonPlayingUI::ShowIntro(const ArenaPlayerInfo& player, const ArenaPlayerInfo& enemy) {
    constexpr float distance = 1000, seconds = 0.3f;
    const auto introduce = [](UiArenaMatchedPlayer& panel, const ArenaPlayerInfo& side, float offset) {
        // The offset counts from the panel's own place: one resting at x = -300 starts from -1300
        // as the player's, or from 700 as the enemy's.
        SlideFrom(panel.Owner(), panel.Owner().LocalPosition().x + offset, seconds);
        panel.UpdateFrom(side);
    };
    ArenaUI->SetActive(true);
    introduce(*PlayerIntroUI, player, -distance);
    introduce(*EnemyIntroUI, enemy, distance);
}

void ArenaBattleDungeonPlayingUI::ShowTopBar(const Text& player, int playerPower, const Text& enemy,
                                             int enemyPower) {
    PlayerUserName->Text = PlainText(player);
    EnemyUserName->Text = PlainText(enemy);
    PlayerUserPower->Text = BattlePowerTextProcedure::BattlePowerText(playerPower);
    EnemyUserPower->Text = BattlePowerTextProcedure::BattlePowerText(enemyPower);
    // The controller sets the gauges again only when damage is dealt, so without this they could
    // open with the last fight's fill.
    ShowLife(1, 1);
    ArenaTopBarObject->SetActive(true);
    ArenaUI->SetActive(false);
}

void ArenaBattleDungeonPlayingUI::HideTopBar() {
    ArenaTopBarObject->SetActive(false);
    ShowTime(0);
}

void ArenaBattleDungeonPlayingUI::ShowLife(float player, float enemy) {
    constexpr float sliver = 0.05f; // is seen while anybody lives
    // A fill of 0.01 is raised to 0.05, 0.4 stays, 1.2 is cut to 1, and only 0 or less empties the
    // gauge.
    PlayerHPGaugeSprite->Fill = player > 0 ? std::clamp(player, sliver, 1.f) : 0;
    EnemyHPGaugeSprite->Fill = enemy > 0 ? std::clamp(enemy, sliver, 1.f) : 0;
}

void ArenaBattleDungeonPlayingUI::ShowTime(float seconds) {
    TimerLabel->Text = std::to_string(Rounded(seconds));
}

// --- The sudden death

void ArenaBattleSuddenDeathUIComponents::Init() {
    const std::pair<Ref<PictureWidget>, std::string_view> pictures[] = {
        {TextTextureBase, "ui_img_pvp_sudden1"},
        {TextTextureGlow, "ui_img_pvp_sudden2"},
        {DecoL, "ui_img_pvp_sudden_deco"},
        {DecoR, "ui_img_pvp_sudden_deco"}};
    // Init runs for every fight, but a picture that is already there is kept and not loaded again.
    for (const auto& [widget, name] : pictures)
        if (!widget->Picture)
            widget->Picture = LoadTexture(name);
    // Attack is given as the coefficient itself and healing as the part that is lost: 0.5 reads as
    // 50, and a healing coefficient of 0.75 as 25.
    DescriptionLabel->Text =
        Format(ConstString.UI_ArenaSuddenDeathDescription,
               Truncated(VornhollowConstants.ArenaSuddenDeathAttackUpCoefficient * 100),
               Truncated((1 - VornhollowConstants.ArenaSuddenDeathHealUpCoefficient) * 100));
}

void ArenaBattleSuddenDeathUIControl::Init() {
    // A fight may end while the banner still slides. Begin reads each part's position as its goal,
    // so the parts must reach their places before it runs again.
    for (Tween& tween : std::exchange(tweens, {}))
        tween.Complete(); // all parts are at rest
    components->Hide();
    components->Init();
}

void ArenaBattleSuddenDeathUIControl::Begin() {
    constexpr float rightSideOutPosX = 720, leftSideOutPosX = -720, arrival = 0.1f, ornaments = 0.2f;
    ArenaBattleSuddenDeathUIComponents& banner = *components;
    banner.Show();
    // The last pulse leaves the glow at 1 and the description ends at 1 too, so a second fight
    // would start with both already visible.
    banner.TextTextureGlow->Alpha = banner.DescriptionLabel->Alpha = 0;
    SlideIn(*banner.Background, rightSideOutPosX, 0, arrival, Easing::QuadOut);
    SlideIn(*banner.TextTextureGroup, leftSideOutPosX, 0, arrival, Easing::QuadOut);
    // The ornaments wait for the 0.1 seconds in which background and text arrive, then take 0.2,
    // so all parts rest after 0.3 seconds.
    SlideIn(banner.DecoL->Owner(), leftSideOutPosX, arrival, ornaments, Easing::BackInOut);
    SlideIn(banner.DecoR->Owner(), rightSideOutPosX, arrival, ornaments, Easing::BackInOut);

    const auto glow = [&](float alpha, float seconds) {
        return FadeTo(banner.TextTextureGlow, alpha, seconds);
    };
    Sequence pulses;
    // The first flash peaks at 0.35 seconds. The second run starts at 0.75 and ends at 1.95 with
    // the glow left on; the description fades in from 1.15, just as the first pulse of that run is
    // gone.
    pulses.Wait(0.25f).Add(glow(1, 0.1f)).Add(glow(0, 0.1f)).Wait(0.3f);
    pulses.Add(glow(1, 0.2f)).Add(glow(0, 0.2f)).Add(glow(1, 0.2f)).Add(glow(0, 0.2f)).Add(glow(1, 0.4f));
    tweens.push_back(pulses);
    tweens.push_back(FadeTo(banner.DescriptionLabel, 1, 0.5f).Delay(1.15f));
}

void ArenaBattleSuddenDeathUIControl::SlideIn(Object& part, float fromX, float delay, float seconds,
                                              Easing easing) {
    // SlideFrom moves the part out at once and only the way back is delayed, so a waiting part
    // stands at fromX and not in its final place.
    tweens.push_back(SlideFrom(part, fromX, seconds).Delay(delay).Ease(easing));
}

// --- The counters

void NumberPresentor::Reset() {
    // No tally is -1, so the next OnUpdate shows the number even when it is 0.
    lastKnownNumber = -1;
    for (const Ref<Sprite>& slot : NumberSprites)
        slot->Owner().SetActive(false);
}

void NumberPresentor::OnUpdate() {
    if (const auto arena = SceneObjects().ArenaBattleDungeonBehaviourHandler)
        if (const int sum = arena->GetSumOfDamages(FoeType); sum != lastKnownNumber)
            Show(sum);
}

void NumberPresentor::Show(int number) {
    lastKnownNumber = number;
    // An older tween still running would write the same scale as the new one.
    prevTweener.Kill();
    Owner().SetLocalScale(ScaleOnHit);
    prevTweener = ScaleTo(Owner(), Vec3(1), 0.3f);

    const std::string digits = std::to_string(number);
    const bool isFromRight = Direction == FillDirection::RightToLeft;
    for (std::size_t at = 0; at < NumberSprites.size(); ++at) {
        // With 405 in five slots, right to left puts 5, 0, 4 into slots 0, 1, 2; left to right
        // puts 4, 0, 5 into slots 4, 3, 2. If there are too many digits, the first loses the
        // leading ones and the second the trailing ones.
        Sprite& slot = *NumberSprites[isFromRight ? at : NumberSprites.size() - 1 - at];
        slot.Owner().SetActive(at < digits.size());
        if (at < digits.size())
            slot.Name =
                Format("ui_img_number_level_{0}", digits[isFromRight ? digits.size() - 1 - at : at] - '0');
    }
}

} // namespace inn
