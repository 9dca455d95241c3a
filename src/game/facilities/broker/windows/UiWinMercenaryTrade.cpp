#include "facilities/broker/windows/UiWinMercenaryTrade.h"

#include "app/GameInstance.h"
#include "app/account/PlayerData.h"
#include "app/sound/GlobalEffectSoundManager.h"
#include "data/SpecManagers.h"
#include "data/formulas/Heroes.h"
#include "data/quests/MainQuestSpecManagers.h"
#include "data/rooms/GuestRules.h"
#include "data/rooms/MercenaryBrokerSpec.h"
#include "data/texts/ConstString.h"
#include "data/texts/LangSpecManager.h"
#include "engine/core/Bindable.h"
#include "facilities/broker/MercenaryBrokerManager.h"
#include "facilities/broker/MercenaryConditionTypeProcedure.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "heroes/parties/FormationDataManager.h"
#include "heroes/screens/detail/UIWinPopUpHeroDetail.h"
#include "items/icons/OtherItemStandardIconControl.h"
#include "quests/main/MainQuestDataManager.h"
#include "ui/controls/ButtonSpriteProcedure.h"
#include "ui/dialogs/UiWinSimpleConfirm.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/dialogs/WinHighGradeIncludedNotification.h"
#include "ui/icons/StandardIconHolders.h"
#include "ui/texts/BBCodeProcedure.h"

namespace inn {

BINDABLE(UiWinMercenaryTrade, UiWindow, ClientName, DetailDescriptionLabel, HonorPointRewardValueLabel,
         HeroController, SendButton, OnConfirmButtonClicked);
BINDABLE(UiWinMercenaryTradeResult, UiWindow, HonorPointReward, GemReward);
BINDABLE(UiWinMercenaryTradeRewardIconControl, Component, RewardIcons);

namespace {

constexpr int questThatNeedsGrade1 = 22;

HeroGrade GradeOf(const std::shared_ptr<HeroData>& hero) { return hero->HeroSpec->Grade; }

bool IsFreeToLeave(const HeroData& hero) {
    return hero.ActionType.IsActionType(HeroActionType::DoNothing) && !hero.IsLocked;
}

bool Qualifies(const HeroData& hero, const MercenaryBrokerSpec& offer) {
    return GuestRules::AcceptsGrade(offer, hero.HeroSpec->Grade) &&
           MercenaryConditionTypeProcedure::IsMet(offer.Condition1, offer.ConditionValue1, hero) &&
           MercenaryConditionTypeProcedure::IsMet(offer.Condition2, offer.ConditionValue2, hero);
}

} // namespace

Ref<UiWinMercenaryTrade> UiWinMercenaryTrade::Create(const MercenaryBrokerSpec& offer) {
    const auto window = Push<UiWinMercenaryTrade>("UI2/Window/MercenaryBroker/WinMercenaryTrade");
    window->tradeSpec = &offer;
    std::string client = Specs().MercenaryBrokerLang->FindByName(offer.UIClientName);
    std::erase(client, '\n');
    window->ClientName->Text = Format("[{0}]", client);
    window->DetailDescriptionLabel->Text = Specs().MercenaryBrokerLang->FindByName(offer.UIClientSpeech);
    window->SetCandidates();
    window->CalculateAndRenderRewards();
    window->Show();
    return window;
}

void UiWinMercenaryTrade::SetCandidates() {
    HeroController->Filter += [offer = tradeSpec](const HeroData& hero) { return Qualifies(hero, *offer); };
    HeroController->Clicked += Bind(this, &UiWinMercenaryTrade::OnHeroTapped);
    HeroController->SetSortActionTypeFirst();
    HeroController->SetAutoBlindIcon();
    HeroController->SetAutoStatusLabel();
    HeroController->SetUseLockedLabel();
    HeroController->CreateListContents(selectedHeroList, false);
}

void UiWinMercenaryTrade::OnHeroTapped(const HeroContext& entry, bool isLongPress) {
    const std::shared_ptr<HeroData>& hero = entry->TargetData;
    if (isLongPress)
        return UIWinPopUpHeroDetail::CreateWithIcons(hero);
    if (selectedHeroList.Remove(hero))
        entry->SetChosen(false);
    else if (IsFreeToLeave(*hero)) {
        selectedHeroList.Add(hero);
        entry->SetChosen(true);
    }
    CalculateAndRenderRewards();
}

// One that was locked or put to work from its details would be refused, and that ends the game. Another may
// have been unlocked there.
void UiWinMercenaryTrade::Refresh() {
    std::erase_if(selectedHeroList.Edit(), [](const auto& hero) { return !IsFreeToLeave(*hero); });
    HeroController->CreateListContents(Player().HeroManager->AllHiredHeroes, selectedHeroList, false, false,
                                       false);
    CalculateAndRenderRewards();
}

void UiWinMercenaryTrade::CalculateAndRenderRewards() {
    int totalHonorPoint = 0;
    for (const auto& hero : selectedHeroList)
        totalHonorPoint +=
            CommonCalculator::TradeHeroRewardHonorPoint(*tradeSpec, GradeOf(hero), hero->ReinforceLevel);
    HonorPointRewardValueLabel->Text = Format("{0:n0}", totalHonorPoint);
    ButtonSpriteProcedure::SetReadyToDestroy(*SendButton, !selectedHeroList.IsEmpty());
}

// --- From the button to the request

void UiWinMercenaryTrade::OnConfirmButtonClicked() {
    if (const std::string reason = WhyTheyMustStay(); !reason.empty())
        UiWinSimpleNotification::CreateA1(reason);
    else
        UiWinSimpleConfirm::CreateB1(
            BBCodeProcedure::SetBBCode(BBCodeType::DarkRed, ConstString.UI_Mercenary_WarningConfirm),
            Bind(this, &UiWinMercenaryTrade::CheckHeroRarity));
}

std::string UiWinMercenaryTrade::WhyTheyMustStay() const {
    if (selectedHeroList.IsEmpty())
        return ConstString.UI_NoSelectedHeroPopUpMsg.Value();
    if (std::ssize(Player().HeroManager->AllHiredHeroes) - selectedHeroList.Count() <
        GuestRules::MinimumResidentHeroCount)
        return ConstString.UI_Mercenary_Warning4Herores.Value();
    const auto grade1Left = HiredHeroCountProcedure::HiredHeroCount(HeroGrade::Grade1) -
                            std::ranges::count(selectedHeroList, HeroGrade::Grade1, GradeOf);
    if (Player().MainQuestDataManager->CurrQuestIndex > questThatNeedsGrade1 || grade1Left >= 1)
        return {};
    const MainQuestSpec& quest = *Specs().MainQuestSpecManager->FindQuestByIndex(questThatNeedsGrade1);
    return Format(ConstString.UI_Mercenary_WarningGrade1Herore,
                  Specs().PubRequestTitleLang->FindByName(quest.UiNameID));
}

void UiWinMercenaryTrade::CheckHeroRarity() {
    if (std::ranges::any_of(selectedHeroList,
                            [](const auto& hero) { return GradeOf(hero) > HeroGrade::Grade3; }))
        WinHighGradeIncludedNotification::Create(ConstString.UI_PopUp_HighGradeHeroIncludedMsg,
                                                 ConstString.UI_PopUp_HighGradeHeroIncludedConfirm,
                                                 Bind(this, &UiWinMercenaryTrade::CheckHeroesAreInParty), {});
    else
        CheckHeroesAreInParty();
}

void UiWinMercenaryTrade::CheckHeroesAreInParty() {
    if (FormationDataManager::IsHeroesInParty(selectedHeroList))
        UiWinSimpleConfirm::CreateB1(ConstString.UI_MercenaryIncludesHeroesInParty,
                                     Bind(this, &UiWinMercenaryTrade::Send));
    else
        Send();
}

void UiWinMercenaryTrade::Send() {
    const HeroDataList heroes(selectedHeroList.begin(), selectedHeroList.end());
    Game().MercenaryBrokerManager->TryToTrade(tradeSpec->UniqueID, heroes, false, "", [heroes] {
        Player().FormationDataManager->RemoveHeroesInParty(heroes);
    });
}

// --- Rewards

Ref<UiWinMercenaryTradeResult> UiWinMercenaryTradeResult::Create(const MercenaryTradeResultInfo& reward) {
    const auto window = Push<UiWinMercenaryTradeResult>("UI2/Window/MercenaryBroker/WinMercenaryTradeResult");
    GlobalEffectSoundManager::PlayResultPopUpSound();
    window->HonorPointReward->Text = Format("{0:n0}", reward.HonorPoint);
    window->GemReward->Text = Format("{0:n0}", reward.Gem);
    window->GemReward->Owner().Parent()->SetActive(reward.Gem > 0);
    window->Show();
    return window;
}

void UiWinMercenaryTradeRewardIconControl::Init(const MercenaryBrokerSpec& offer) {
    RewardIcons.at(0)->Icon().OtherItemIconControl->UpdateFromMileageAsReward();
    if (offer.UniqueID == GuestRules::OfferForLowGrades)
        return;
    RewardIcons.at(1)->Icon().OtherItemIconControl->UpdateFromGemAsReward();
    RewardIcons.at(2)->Icon().OtherItemIconControl->UpdateFromGoldAsReward();
    RewardIcons.at(3)->Icon().OtherItemIconControl->UpdateFromStaminaAsReward();
}

void UiWinMercenaryTradeRewardIconControl::ResetRewardCount(int honorPoint) {
    RewardIcons.at(0)->Icon().OtherItemIconControl->UpdateFromMileage(honorPoint);
}

void UiWinMercenaryTradeRewardIconControl::ResetRewardCount(int honorPoint, int gem, int gold, int stamina) {
    ResetRewardCount(honorPoint);
    RewardIcons.at(1)->Icon().OtherItemIconControl->UpdateFromGem(gem);
    RewardIcons.at(2)->Icon().OtherItemIconControl->UpdateFromGold(gold);
    RewardIcons.at(3)->Icon().OtherItemIconControl->UpdateFromStamina(stamina);
}

} // namespace inn
