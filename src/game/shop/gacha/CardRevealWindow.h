// Shows what a draw has brought, card by card. Rare cards spin face down until all others are open, and then
// turn slowly; a bonus card shakes and turns last. Only then come the buttons. It changes nothing of the
// account. Templates build on UI2/Window/CashShop/CardReveal.
#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "ui/windows/UiWindow.h"
#include "wire/types/Shops.h"

#include <functional>
#include <optional>
#include <string>
#include <vector>

namespace inn {

class StandardIconHandler;
class YawFlipTweenHelper;

class CardRevealWindow : public UiWindow {
public:
    struct Card {
        std::string Name; // shown below a card that is the only one
        int Stars = 1;
        bool IsHonor = false;
        std::function<void(StandardIconHandler&)> Fill;

        bool IsRare() const { return IsHonor || Stars >= 5; }
    };

    Ref<Label> TitleLabel;
    Ref<Label> NameLabel;
    // Their own pictures are the backs of the cards.
    Ref<Sprite> OnceResultIcon, BonusResultIcon;
    std::vector<Ref<Sprite>> MultipleResultIcon; // a draw of more shows its first so many
    Ref<Object> ConfirmButtonObject, AgainButtonObject;
    Ref<Sprite> CostIcon; // of buying again
    Ref<Label> CostLabel;
    Ref<Sprite> IconClickShield;

    struct Offer {
        std::function<void()> Buy; // without it there is no button for it
        CostType Currency = CostType::None;
        int Price = 0;
    };

    bool AreButtonsShown() const { return ConfirmButtonObject->IsSelfActive(); }
    bool ClosesByBackKey() const override { return AreButtonsShown(); }
    void OnConfirmButtonClicked() { Hide(); }
    void OnClickAgain();

protected:
    enum class LastCard { InGrid, IsBonus };
    void Reveal(std::vector<Card> cards, LastCard last, Offer again);

private:
    static YawFlipTweenHelper& Deal(Sprite& place, const Card& card);
    static void ShowFace(Object& place, const Card& card);
    static void TrySetGradeEffect(Object& place, const Card& card);
    void FlipIcon(Sprite& place, const Card& card); // the only card, or the bonus
    void MultipleGachaAnimation(std::size_t index, bool runNextSequence);
    void OnMultipleGachaAnimationDone();
    void ShowButtons();

    std::vector<Card> grid;
    std::optional<Card> bonus;
    std::function<void()> onBuyAgain;
    bool allIconDisplayed = false; // each card of the grid has turned once
    std::size_t animationDoneCount = 0;
};

} // namespace inn
