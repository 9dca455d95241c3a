#include "shop/gacha/CardRevealWindow.h"

#include "app/account/Currencies.h"
#include "app/sound/GlobalEffectSoundManager.h"
#include "constants/Names.h"
#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"
#include "ui/animation/YawFlipTweenHelper.h"
#include "ui/icons/StandardIconHolders.h"
#include "world/effects/EffectProcedure.h"

namespace inn {

BINDABLE(CardRevealWindow, UiWindow, TitleLabel, OnceResultIcon, BonusResultIcon, MultipleResultIcon,
         ConfirmButtonObject, AgainButtonObject, CostIcon, CostLabel, NameLabel, IconClickShield,
         OnConfirmButtonClicked, OnClickAgain);

namespace {

constexpr float quickTurn = 0.2f, slowTurn = 0.8f; // seconds for half a turn

} // namespace

void CardRevealWindow::Reveal(std::vector<Card> cards, LastCard last, Offer again) {
    onBuyAgain = std::move(again.Buy);
    CostIcon->Name = CurrencyOf(again.Currency).Icon;
    CostLabel->Text = Format("{0:n0}", again.Price);
    Show();
    if (cards.size() < 2)
        return cards.empty() ? ShowButtons() : FlipIcon(*OnceResultIcon, cards[0]);
    if (last == LastCard::IsBonus) {
        bonus = cards.back();
        cards.pop_back();
    }
    grid = std::move(cards);
    grid.resize(std::min(grid.size(), MultipleResultIcon.size()));
    MultipleGachaAnimation(0, true);
}

YawFlipTweenHelper& CardRevealWindow::Deal(Sprite& place, const Card& card) {
    if (card.IsHonor)
        place.Name = ClientConstants::HeroGachaResultBackIconHonor;
    place.Alpha = 1;
    return *place.Owner().Get<YawFlipTweenHelper>();
}

void CardRevealWindow::ShowFace(Object& place, const Card& card) {
    card.Fill(StandardIconCache::CreateIconObjectUnder(place));
}

void CardRevealWindow::TrySetGradeEffect(Object& place, const Card& card) {
    if (card.Stars == 5)
        EffectProcedure::CreateHeroGachaGrade5Effect(place.Position(), place);
    else if (card.Stars == 6)
        EffectProcedure::CreateHeroGachaGrade6Effect(place.Position(), place);
}

void CardRevealWindow::FlipIcon(Sprite& place, const Card& card) {
    Deal(place, card)
        .FlipUpdateFrom(
            quickTurn, 0, [card](Object& turned) { ShowFace(turned, card); },
            [this, card](Object& turned) {
                TrySetGradeEffect(turned, card);
                NameLabel->Text = bonus ? "" : card.Name;
                ShowButtons();
            });
}

// The cards' tweens end with the window, so their calls may hold it.
void CardRevealWindow::MultipleGachaAnimation(std::size_t index, bool runNextSequence) {
    const bool isSlow = allIconDisplayed;
    const bool opens = isSlow || !grid[index].IsRare();
    const auto onEdge = [=, this](Object& place) {
        if (opens)
            ShowFace(place, grid[index]);
    };
    const auto onTurned = [=, this](Object& place) {
        if (isSlow)
            TrySetGradeEffect(place, grid[index]);
        if (!opens)
            MultipleGachaAnimation(index, false);
        else if (++animationDoneCount == grid.size())
            OnMultipleGachaAnimationDone();

        if (index + 1 == grid.size())
            allIconDisplayed = true;
        else if (runNextSequence)
            MultipleGachaAnimation(index + 1, true);
    };
    Deal(*MultipleResultIcon[index], grid[index])
        .FlipUpdateFrom(isSlow ? slowTurn : quickTurn, 0, onEdge, onTurned);
}

void CardRevealWindow::OnMultipleGachaAnimationDone() {
    if (bonus)
        Deal(*BonusResultIcon, *bonus).Shake([this] { FlipIcon(*BonusResultIcon, *bonus); });
    else
        ShowButtons();
}

void CardRevealWindow::ShowButtons() {
    GlobalEffectSoundManager::PlayResultPopUpSound();
    IconClickShield->Owner().SetActive(false);
    ConfirmButtonObject->SetActive(true);
    AgainButtonObject->SetActive(onBuyAgain != nullptr);
}

void CardRevealWindow::OnClickAgain() {
    if (!onBuyAgain)
        return;
    Hide();
    onBuyAgain();
}

} // namespace inn
