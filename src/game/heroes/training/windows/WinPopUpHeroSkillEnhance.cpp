#include "heroes/training/windows/WinPopUpHeroSkillEnhance.h"

#include "data/formulas/HeroGrowth.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "heroes/HeroData.h"
#include "heroes/parties/FormationDataManager.h"
#include "heroes/screens/detail/UIWinPopUpHeroDetail.h"
#include "heroes/training/HeroGrowthProcedure.h"
#include "heroes/training/windows/GrowthResultWindows.h"
#include "heroes/training/windows/GrowthTabs.h"
#include "heroes/training/windows/UiWinTrainingRoom.h"
#include "items/payment/CheckCost.h"
#include "ui/dialogs/UiWinSimpleConfirm.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/icons/StandardIconHolders.h"

namespace inn {

BINDABLE(WinPopUpHeroSkillEnhance, HeroChoiceWindow, TargetHeroIconHolder);

namespace {

std::optional<int> CostFor(const HeroData& hero) {
    return CommonCalculator::GetSkillEnhanceCost(*hero.HeroSpec, hero.HeroSkill.SkillLevel);
}

// The window may have closed itself by then.
void OnFusionEventDone(std::shared_ptr<HeroData> hero) {
    WinPopUpHeroSkillEnhanceResult::Create(hero);
    UiWinTrainingRoom::InitializeTab(UiWinTrainingRoom::TabList::SkillEnhance);
}

} // namespace

Ref<WinPopUpHeroSkillEnhance> WinPopUpHeroSkillEnhance::Create(std::shared_ptr<HeroData> targetHero) {
    if (!CostFor(*targetHero)) {
        UiWinSimpleNotification::CreateA1(ConstString.UI_HeroDetailControl_SkillEnhance_MaxLevel);
        return nullptr;
    }
    const auto window =
        Push<WinPopUpHeroSkillEnhance>("UI2/Window/TrainingRoom/SkillEnhance/WinPopUpSkillEnhance");
    window->targetHero = std::move(targetHero);
    window->Init();
    window->Show();
    return window;
}

bool WinPopUpHeroSkillEnhance::IsMaterialFor(const HeroData& target, const HeroData& other) {
    return other.InstanceID != target.InstanceID && other.HeroSpec->SetID == target.HeroSpec->SetID;
}

void WinPopUpHeroSkillEnhance::Init() {
    TargetHeroIconHolder->Icon().UpdateFrom(targetHero);
    TargetHeroIconHolder->Icon().SetClickHandler(
        Bind(this, [this](StandardIconHandler&, bool) { ShowDetails(targetHero); }));
    Candidates->SetUseLockedLabel();
    Initialize();
}

void WinPopUpHeroSkillEnhance::OnOpenEvent(bool isByRefresh) {
    if (!isByRefresh)
        return;
    if (CostFor(*targetHero) && UiWinTrainingRoomSkillEnhanceTab::FilterHeroWithSameHeroExists(*targetHero))
        Init();
    else
        Hide();
}

bool WinPopUpHeroSkillEnhance::CanChoose(const HeroData& hero) const {
    return HeroChoiceWindow::CanChoose(hero) && !hero.IsLocked;
}

void WinPopUpHeroSkillEnhance::ShowDetails(const Entry& hero) { UIWinPopUpHeroDetail::CreateWithIcons(hero); }
void WinPopUpHeroSkillEnhance::ShowPrice() { Price->SetAmount(*CostFor(*targetHero)); }
const Text& WinPopUpHeroSkillEnhance::NothingChosenNotice() const {
    return ConstString.UI_NoSelectedHeroPopUpMsg;
}

void WinPopUpHeroSkillEnhance::OnConfirmed() {
    if (Chosen()->IsLocked) // the server has confirmed the lock after the choice
        return Init();
    const auto consumeHero = [hero = targetHero, consumedHero = Chosen()] {
        HeroGrowthProcedure::EnhanceSkill(hero, consumedHero, {.SceneEnded = &OnFusionEventDone});
    };
    const auto warnOfEquipment = [consumeHero, wearsSome = Chosen()->EquipedItemsCount() > 0] {
        if (wearsSome)
            UiWinSimpleConfirm::CreateB1(ConstString.UI_Warning_SkillEnhanceConsumeHeroHasEquip, consumeHero);
        else
            consumeHero();
    };
    if (FormationDataManager::IsHeroInParty(*Chosen()))
        UiWinSimpleConfirm::CreateB1(ConstString.UI_UseHeroInPartyToSkillUp, warnOfEquipment);
    else
        warnOfEquipment();
}

} // namespace inn
