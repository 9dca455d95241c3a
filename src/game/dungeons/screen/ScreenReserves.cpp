// What the screen has for a party with reserves: the potion's slot, the tag button, and the score.
#include "dungeons/screen/PlayingScreens.h"

#include "app/account/PlayerData.h"
#include "data/items/ItemSpecs.h"
#include "data/texts/ConstString.h"
#include "dungeons/reserves/ReserveDungeonController.h"
#include "dungeons/reserves/UiWinPopupHeroTagDialog.h"
#include "engine/animation/StatedTween.h"
#include "engine/core/Engine.h"
#include "heroes/parties/windows/FormationTexts.h"
#include "heroes/parties/windows/UiWinPopUpSelectHelpItem.h"
#include "items/ItemInventoryData.h"
#include "ui/icons/StandardIconHolders.h"
#include "world/levels/LevelData.h"

namespace inn {

using Screen = BattleDungeonPlayingUI;

// The share of the time that has passed: with 15000 ms left of 60 seconds, (60000 - 15000) / 60000
// = 0.75. The total must not be zero; both callers come here only while time is left.
static float ShareGone(float remainMilliseconds, int totalSeconds) {
    const float total = static_cast<float>(totalSeconds) * 1000;
    return (total - remainMilliseconds) / total;
}

ReserveDungeonController& Screen::Reserves() const { return ReserveDungeonController::Of(TypeOfStage()); }

// Runs at the end of Init, after SetHelpItem may have put the holder at its usual place and after
// score and wave number were cleared.
void Screen::InitInfiniteGroup() {
    HelpItemHolder->Owner().SetLocalPosition({190, -390, 0});
    ClearHelpItem();
    // The slot starts empty, and a click on the empty slot is what opens the choice of a potion.
    HelpItemHolderButton->Icon().SetClickableEvenWithNullData();
    HelpItemHolderButton->Icon().SetClickHandler(Bind(this, &Screen::OnUseHelpItemClicked));
    KillTweensOf(HelpItemEffect->Owner());
    HelpItemEffect->Alpha = 0;
    // A run that ended with the tag dialog open may have left the fader on.
    HeroTagFader->SetActive(false);
    // No time left means ready: the potion's slot shows its plus, and the tag button announces at
    // once that it can be used.
    UpdateHelpItemRemainTime(0, ReserveDungeonController::HelpItemSeconds);
    UpdateHeroTagCoolTime(0, Reserves().HeroTagSeconds);
    UpdateHeroRemainCountLabel();
    if (IsInfinite()) {
        WaveNumberLabel->Text = ConstString.UI_Infinite_CurrentWave;
        SetScore(0);
    }
}

void Screen::HideInfiniteGroup() {
    ClearScore();
    InfiniteGroup->SetActive(false);
}

// --- The potion

void Screen::OnUseHelpItemClicked(StandardIconHandler&, bool) {
    UiWinPopUpSelectHelpItem::Create(Bind(this, &Screen::SelectHelpItem), ItemSubCategory::CombatConsumable);
}

void Screen::SelectHelpItem(const ItemGenBaseSpec* spec) {
    // Nothing was chosen, or the choice came after the end of the run.
    if (!spec || !CurrentStage)
        return;
    // The potion takes effect only in the callback. The controller is looked up now, since
    // Reserves() needs CurrentStage, which may be gone when the callback comes.
    Reserves().RequestHelpItem(spec->UniqueIndex, Bind(this, [this, spec, &run = Reserves()] {
                                   run.UseHelpItem(spec);
                                   HelpItemUseCallback(*spec);
                               }));
}

void Screen::HelpItemUseCallback(const ItemGenBaseSpec& spec) {
    HelpItemHolderButton->Icon().UpdateFrom(&spec, true);
    // One piece is taken from the player's own inventory data here, after the request has been
    // answered.
    Player().InventoryData->RemoveMiscItem(spec.UniqueIndex, 1);
    // The plus stays away until UpdateHelpItemRemainTime is told that no time is left.
    HelpItemPlus->SetActive(false);
    HelpItemEffectLabel->Text =
        Format(ConstString.UI_Infinite_HelpItemDesc, HelpItemStringMaker::HelpItemDescription(&spec));
    PlayTweensBelow(HelpItemEffect->Owner());
}

void Screen::ClearHelpItem() { HelpItemHolderButton->Icon().ClearAndShowBaseBackgroundImage(); }

void Screen::UpdateHelpItemRemainTime(float remainMilliseconds, int totalSeconds) {
    const bool isOver = remainMilliseconds <= 0;
    // The fill grows while the potion works, 0.7 with 3 of 10 seconds left, and drops to 0 at the
    // end. The tag's fill in UpdateHeroTagCoolTime stays at 1 instead.
    HelpItemRemainTimeSprite->Fill = isOver ? 0 : ShareGone(remainMilliseconds, totalSeconds);
    if (isOver)
        HelpItemPlus->SetActive(true);
}

// --- Tagging

void Screen::SayAboutTag(std::string_view colourTag, std::string_view message) {
    HeroTagCoolTimeLabel->Text = Format("{0}{1}", colourTag, message);
    PlayTweensBelow(HeroTagCoolTimeLabelBG->Owner());
}

void Screen::UpdateHeroTagCoolTime(float remainMilliseconds, int totalSeconds) {
    const bool isOver = remainMilliseconds <= 0;
    HeroTagCoolTimeSprite->Fill = isOver ? 1 : ShareGone(remainMilliseconds, totalSeconds);
    // Each call without time left plays the announcement from the start.
    if (isOver)
        SayAboutTag("[32FF00]", ConstString.UI_Infinite_HeroTagAvailable);
}

void Screen::UpdateHeroRemainCountLabel() {
    // Living heroes out of all that entered, such as 4/7.
    RemainLabel->Text = Format("{0}/{1}", Reserves().LivingHeroCount(), Reserves().GetEnteredHeroes().size());
}

void Screen::OnHeroTagButtonClicked() {
    ReserveDungeonController& run = Reserves();
    if (!run.CanTagHero())
        return SayAboutTag("[FFFFFF]", ConstString.UI_Infinite_HeroTagCoolTimeNoti);
    // If as many friends are alive in the fight as the run has living heroes, nobody is left in
    // reserve. With 3 and 3 the tag is refused, with 3 and 5 it goes on.
    if (run.LevelData().LiveFriendCount() >= run.LivingHeroCount())
        return SayAboutTag("[FF2A2A]", ConstString.UI_Infinite_CannotTagAnyMore);
    HeroTagFader->SetActive(true);
    // The fader is lifted whatever the dialog returns; heroes are exchanged only when both were
    // chosen.
    UiWinPopupHeroTagDialog::Create(*CurrentStage, Bind(this, [this, &run](HeroData* dest, HeroData* src) {
        HeroTagFader->SetActive(false);
        if (dest && src)
            run.ReplaceHero(*dest, *src);
    }));
}

// --- The score

void Screen::SetScore(int score) {
    constexpr float overlap = 3;
    const std::string text = std::to_string(score) + 'p';
    while (_pointSprites.size() < text.size())
        _pointSprites.push_back(Instantiate<Sprite>("UI2/DamageDigitNormal", ScoreHolder));
    float x = 0; // from its end to its beginning
    for (std::size_t place = _pointSprites.size(); place-- > 0;) {
        Sprite& digit = *_pointSprites[place];
        digit.Owner().SetActive(place < text.size());
        // Spare sprites are switched off and take no room: after 100p, the text 50p uses three of
        // the four.
        if (place >= text.size())
            continue;
        digit.Name = std::string("ui_img_Number_point_") + text[place];
        // The size is taken after the name, because the name selects the picture that is measured.
        digit.Size = digit.NaturalSize();
        // Neighbours overlap by 3: with pictures 20 wide, 50p puts its characters at -17, -34 and
        // -51, beginning with the p.
        x -= digit.Size.x - overlap;
        digit.Owner().SetLocalPosition({x, 0, 0});
    }
}

void Screen::ClearScore() {
    // The exchange empties the list before the sprites are destroyed, so the next SetScore starts
    // with new ones.
    for (const Ref<Sprite>& digit : std::exchange(_pointSprites, {}))
        digit->Owner().Destroy();
}

} // namespace inn
