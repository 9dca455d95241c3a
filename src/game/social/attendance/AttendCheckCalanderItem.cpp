/*
 * Fills one day's cell and stamps it. UpdateFrom puts the cell back to its unstamped look and then
 * shows either a currency's sprite or a loaded texture for a hero or an item. CheckItem brings the
 * stamp up, at once or with a tween. As UpdateFrom hides the stamp, CheckItem has to come after
 * it.
 */
#include "social/attendance/AttendCheckCalanderItem.h"

#include "app/account/Currencies.h"
#include "app/assets/Textures.h"
#include "data/SpecManagers.h"
#include "data/rewards/AttendSpec.h"
#include "data/texts/LangSpecManager.h"
#include "engine/animation/Tween.h"
#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"

#include <optional>
#include <stdexcept>

namespace inn {

BINDABLE(AttendCheckCalanderItem, Component, IconSprite, Stamp, IconTexture, DayLabel, RewardLabel,
         ItemRewardLabel);

namespace {

std::string_view MoneyIcon(CostType type) {
    switch (type) {
    case CostType::Gold:
    case CostType::Gem:
    case CostType::Mileage:
    case CostType::Stamina: return CurrencyOf(type).Icon;
    default: throw std::invalid_argument("A calendar cannot show " + ToText(type) + ".");
    }
}

// None for a hero or an item of any grade.
template <class Grade> std::optional<int> StarsOf(Grade grade) {
    // The enum's value counts from 0 and the stars from 1, so a grade with the value 2 gives 3
    // stars.
    return grade == Grade::Invalid ? std::nullopt : std::optional(static_cast<int>(grade) + 1);
}

// Only 3 to 5 stars pass, and 1 star for a hero. A hero with 5 stars gives
// "ui_img_shop_item_5hero"; an item without stars gives "ui_img_shop_item_item".
std::string PictureOf(bool isHero, std::optional<int> stars) {
    if (stars && !(*stars >= 3 && *stars <= 5) && !(isHero && stars == 1))
        throw std::invalid_argument("No Icon Texture");
    return Format("ui_img_shop_item_{0}{1}", stars ? std::to_string(*stars) : "", isHero ? "hero" : "item");
}

} // namespace

void AttendCheckCalanderItem::UpdateFrom(const AttendSpec& spec) {
    Stamp->Owner().SetActive(false);
    Owner().Get<Sprite>()->Name = "ui_img_checkbox_slot1";
    DayLabel->Text = std::to_string(spec.Day);

    const bool isHero = spec.RewardType == CostType::Hero;
    const bool isMoney = !isHero && spec.RewardType != CostType::Equipment;
    const auto stars = isHero ? StarsOf(spec.RewardHeroGrade) : StarsOf(spec.RewardItemRarity);
    IconSprite->Owner().SetActive(isMoney);
    IconTexture->Owner().SetActive(!isMoney);
    // With stars the name has this label to itself. Without them it goes to RewardLabel, with the
    // count put into it.
    ItemRewardLabel->Owner().SetActive(!isMoney && stars);
    if (isMoney) {
        IconSprite->Name = MoneyIcon(spec.RewardType);
        RewardLabel->Text = Format("{0:n0}", spec.RewardCount);
        return;
    }
    IconTexture->Picture = LoadTexture(PictureOf(isHero, stars));
    const Text name = Specs().AttendUiNameLang->FindByName(spec.UiName);
    ItemRewardLabel->Text = name;
    RewardLabel->Text = stars ? "" : Format(name, spec.RewardCount);
}

void AttendCheckCalanderItem::CheckItem(bool withAnimation) {
    constexpr float pause = 0.5f, fall = 0.25f;
    Stamp->Owner().SetActive(true);
    Owner().Get<Sprite>()->Name = "ui_img_checkbox_slot2";
    Stamp->Alpha = withAnimation ? 0 : 1;
    if (!withAnimation)
        return;
    // Starts at three times its size and transparent. Both tweens share delay and length, so the
    // stamp is opaque just as it reaches its normal size.
    Stamp->Owner().SetLocalScale({3, 3, 1});
    ScaleTo(Stamp->Owner(), {1, 1, 1}, fall).Ease(Easing::QuadIn).Delay(pause).RealTime();
    FadeTo(Stamp, 1, fall).Delay(pause).RealTime();
}

} // namespace inn
