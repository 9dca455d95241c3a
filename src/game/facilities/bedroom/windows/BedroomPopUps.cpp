/*
 * Runs the window that picks a hero for a bed and the one that shows what a rest has brought. The
 * first describes the rest by the bedroom's current level, sends the request through BedManager
 * and stays open until the answer comes. BedManager opens the second when a rest is collected.
 * That one shows the hero on a camera texture, which it gives back on closing.
 */
#include "facilities/bedroom/windows/BedroomPopUps.h"

#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "app/sound/GlobalEffectSoundManager.h"
#include "data/SpecManagers.h"
#include "data/rooms/RoomSpecManagers.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "facilities/bedroom/BedManager.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "heroes/icons/HeroClassIconImageNameProcedure.h"
#include "heroes/icons/UIGradeStarDrawer.h"
#include "heroes/screens/HeroTexts.h"
#include "heroes/screens/view/MainHeroDetailCameraController.h"
#include "items/payment/CheckCost.h"
#include "ui/texts/BBCodeProcedure.h"
#include "world/actors/HeroActor.h"
#include "world/cameras/ResolutionSetting.h"

namespace inn {

BINDABLE(UiWinPopUpSelectBedroomUser, GuestChoiceWindow, BedroomEffectDescLabel, BedroomEffectDurationLabel);
BINDABLE(UiWinPopUpUsingBedResult, UiWindow, HeroNameLabel, EvolutionLevelLabel, BuffEffectDesc,
         BuffDurationDesc, ClassIcon, GradeStar, HeroDetailTexture);

// --- Before

Ref<UiWinPopUpSelectBedroomUser> UiWinPopUpSelectBedroomUser::Create(int bedIndex) {
    const auto window = Push<UiWinPopUpSelectBedroomUser>("UI2/Window/Bedroom/WinPopUpSelectBedroomUser");
    const BedroomSpec& rest = BedProcedure::CurrentRest();
    window->bedIndex = bedIndex;
    // The markup is taken out for this label, while the result window shows the same description
    // with it.
    window->BedroomEffectDescLabel->Text = BBCodeProcedure::RemoveBBCode(BedProcedure::DescribeBuff(rest));
    window->BedroomEffectDurationLabel->Text = BedProcedure::DescribeBuffDuration(rest);
    window->Begin(ConstString.UI_Bedroom_BedTitle, bedIndex, rest.RunningTimeSec);
    window->Show();
    return window;
}

// Leaves out heroes whose buff still runs and those now in bed. Both checks are needed, since a
// sleeper gets its buff only when the rest is collected.
bool UiWinPopUpSelectBedroomUser::IsListed(const HeroData& hero) const {
    return !SceneObjects().BedManager->HasBedroomBuff(hero.InstanceID) &&
           !hero.ActionType.HasActionType(HeroActionType::InBed);
}

// The price is the same for everybody.
void UiWinPopUpSelectBedroomUser::ShowNothingChosen() {
    Price->SetAmount(BedProcedure::CurrentRest().RequireGold);
}

void UiWinPopUpSelectBedroomUser::OnConfirmed() {
    // Needs a chosen hero, as the choice is used unchecked. Hide is passed as the callback, so it
    // runs after the bed has been reserved.
    SceneObjects().BedManager->RequestForUsingBed(bedIndex, Chosen()->InstanceID,
                                                  Bind(this, &UiWindow::Hide));
}

// --- After

Ref<UiWinPopUpUsingBedResult> UiWinPopUpUsingBedResult::Create(const BedroomBuffInfo& info) {
    const auto window = Push<UiWinPopUpUsingBedResult>("UI2/Window/Bedroom/WinPopUpUsingBedResult");
    GlobalEffectSoundManager::PlayResultPopUpSound();
    window->ShowHero(*Player().HeroManager->FindById(info.UsingHeroId));
    // Uses the level stored in the buff, not the room's present one: a rest of level 3 is
    // described as such even if the bedroom has reached level 4 since.
    const BedroomSpec& rest = Specs().BedroomSpecManager->GetSpec(info.BedLevel);
    window->BuffEffectDesc->Text = BedProcedure::DescribeBuff(rest);
    window->BuffDurationDesc->Text = BedProcedure::DescribeBuffDuration(rest);
    window->Show();
    return window;
}

void UiWinPopUpUsingBedResult::ShowHero(const HeroData& hero) {
    const HeroSpec& spec = *hero.HeroSpec;
    HeroNameLabel->Text = HeroTexts::LevelAndName(hero);
    ClassIcon->Name = HeroClassIconImageNameProcedure::GetClassSpriteName(spec);
    // Grade and evolution level count from zero, so a stored 0 is shown as 1.
    GradeStar->UpdateFrom(static_cast<int>(spec.Grade) + 1, spec);
    EvolutionLevelLabel->Text = std::to_string(spec.EvolutionLevel + 1);
    Start(HeroView().ShowCheering(&spec, HeroDetailTexture));
}

// Pairs with ShowCheering, which was given the texture in ShowHero.
void UiWinPopUpUsingBedResult::OnClosedEvent() { ResolutionSetting::ReleaseHeroDetailCameraTexture(); }

} // namespace inn
