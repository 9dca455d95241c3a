/*
 * Fills the separate parts of a hero's details: name and level, experience, class and pins. Each
 * part takes a hero through its own UpdateFrom or Init and writes to its own labels and sprites.
 * Two parts also react to the player: the class part toggles a tooltip, and the pin group writes
 * the clicked pin back to the hero.
 */
#include "heroes/screens/detail/HeroDetailControls.h"

#include "constants/Looks.h"
#include "data/SpecManagers.h"
#include "data/texts/LangSpecManager.h"
#include "engine/core/Bindable.h"
#include "engine/ui/Button.h"
#include "facilities/bedroom/windows/BedroomBuffDisplay.h"
#include "foundation/text/Format.h"
#include "heroes/HeroData.h"
#include "heroes/HeroProcedure.h"
#include "heroes/icons/HeroClassIconImageNameProcedure.h"
#include "heroes/icons/UIGradeStarDrawer.h"
#include "heroes/screens/HeroTexts.h"

namespace inn {

BINDABLE(UiWinHeroDetailUpdatorName, Component, NameLabel, CurrentLevelLabel, EvolutionLevelLabel,
         GradeStarDrawer);
BINDABLE(UiWinHeroDetailUpdatorExp, Component, ExpSlider, CurExpLabel, ShowExpAsRatio);
BINDABLE(UIWinPopUpHeroDetailClassInfo, Component, ClassIcon, ClassIconInToolTip, ClassTooltip,
         ClassNameLabel, ClassDescLabel, ToggleClassToolTip);
BINDABLE(HeroDetailPinGroup, Component, PinButtons);

void UiWinHeroDetailUpdatorName::UpdateFrom(const HeroData* heroData) {
    // A hero is required here, whereas the pin group accepts null and hides its buttons.
    if (!heroData)
        throw std::invalid_argument("No HeroData !! UiWinHeroDetailUpdatorName");
    const HeroSpec& spec = *heroData->HeroSpec;
    NameLabel->Text = HeroTexts::ReinforcedName(*heroData);
    CurrentLevelLabel->Text = Format("Lv.{0}/{1}", heroData->CurrentLevel, spec.MaxLevel);
    // Evolution level and grade count from 0 but are shown from 1: evolution 0 reads 1, and grade
    // 4 passes 5 to the star drawer.
    EvolutionLevelLabel->Text = std::to_string(spec.EvolutionLevel + 1);
    GradeStarDrawer->UpdateFrom(static_cast<int>(spec.Grade) + 1, spec);
}

// --- Experience

void UiWinHeroDetailUpdatorExp::UpdateFrom(const HeroData& heroData) {
    const std::int64_t needed = HeroProcedure::BaseExpNeededToLevelUp(heroData);
    // With nothing needed for a next level the bar and its text are emptied, which also keeps the
    // division below from a zero divisor.
    if (needed <= 0)
        return Clear();
    // The casts matter, as integer division would give 0 for any unfinished level. 250 of 1000
    // gives 0.25, shown as 25.00% in ratio mode.
    const float ratio = static_cast<float>(heroData.CurrentExp) / static_cast<float>(needed);
    ExpSlider->Value = ratio;
    CurExpLabel->Text = ShowExpAsRatio ? Format("{0:0.00}%", ratio * 100)
                                       : Format("{0:n0}/{1:n0}", heroData.CurrentExp, needed);
}

void UiWinHeroDetailUpdatorExp::Clear() {
    ExpSlider->Value = 0;
    CurExpLabel->Text.clear();
}

// --- Class

void UIWinPopUpHeroDetailClassInfo::Init(const HeroData& hero) {
    const ClassType type = hero.HeroSpec->HeroClassType;
    ClassIcon->Name = ClassIconInToolTip->Name = HeroClassIconImageNameProcedure::GetClassSpriteName(type);
    ClassNameLabel->Text = Specs().HeroClassTypeNameLang->FindByName(ToText(type));
    ClassDescLabel->Text = Specs().HeroClassTypeDescNameLang->FindByName(ToText(type));
    // Each hero starts with the tooltip closed, whatever was open for the one before.
    TurnOffClassToolTip();
}

void UIWinPopUpHeroDetailClassInfo::ToggleClassToolTip() {
    ClassTooltip->IsSelfActive() ? TurnOffClassToolTip() : TurnOnClassToolTip();
}

void UIWinPopUpHeroDetailClassInfo::TurnOnClassToolTip() {
    ClassTooltip->SetActive(true);
    // Opening this tooltip closes the bedroom one, if the same object has that part.
    if (const auto bedroomInfo = Owner().Get<UIWinPopUpHeroDetailBedroomBuffInfo>())
        bedroomInfo->TurnOffBedroomBuffToolTip();
}

// --- Pins

void HeroDetailPinGroup::OnCreate() {
    // Each pin's sprite and button must sit on the same object, because the button is found
    // through the sprite's owner and OnPinClicked finds the sprite again through the object.
    for (const Ref<Sprite>& pin : PinButtons)
        pin->Owner().Get<Button>()->Clicked += Bind(this, [this, pin] { OnPinClicked(pin->Owner()); });
}

void HeroDetailPinGroup::UpdateFrom(const std::shared_ptr<HeroData>& heroData) {
    TargetHeroData = heroData;
    SetActivations(heroData != nullptr);
    // PinIndex counts from 1, and 0 means no pin. That 0 becomes -1 here, which matches no place,
    // so all pins turn grey.
    if (heroData)
        SetChecked(heroData->PinIndex - 1);
}

void HeroDetailPinGroup::SetActivations(bool isActivated) {
    for (const Ref<Sprite>& pin : PinButtons)
        pin->Owner().SetActive(isActivated);
}

void HeroDetailPinGroup::SetChecked(int pinIndex) {
    constexpr Colour grey{0.5f, 0.5f, 0.5f, 1};
    for (int place = 0; place < std::ssize(PinButtons); ++place)
        PinButtons[place]->Tint = place == pinIndex ? ClientConstants::HeroPinColors.at(place) : grey;
}

void HeroDetailPinGroup::OnPinClicked(Object& pinObject) {
    const auto found = std::ranges::find(PinButtons, pinObject.Get<Sprite>());
    if (!TargetHeroData || found == PinButtons.end())
        return;
    const int pin = static_cast<int>(found - PinButtons.begin()) + 1;
    // Clicking the second button gives pin 2: a hero with pin 3 changes to 2, and one that already
    // has 2 goes back to 0. The hero object is shared, so its other holders see the change.
    TargetHeroData->PinIndex = TargetHeroData->PinIndex == pin ? 0 : pin;
    SetChecked(TargetHeroData->PinIndex - 1);
}

} // namespace inn
