#include "heroes/icons/HeroStandardIconControl.h"

#include "app/account/PlayerData.h"
#include "app/assets/Textures.h"
#include "constants/Names.h"
#include "dungeons/selection/UIWinPopUpMonsterDetail.h"
#include "engine/core/Bindable.h"
#include "facilities/bedroom/windows/BedroomBuffDisplay.h"
#include "heroes/HeroData.h"
#include "heroes/icons/HeroClassIconImageNameProcedure.h"
#include "heroes/icons/HeroSpriteNames.h"
#include "heroes/parties/FormationDataManager.h"
#include "heroes/screens/HeroTexts.h"
#include "heroes/screens/UiWinHeroManagement.h"
#include "ui/animation/UiExpEarningTweener.h"
#include "ui/animation/UiLevelUpSpriteAnimator.h"
#include "ui/icons/StandardIconHandler.h"
#include "ui/texts/BBCodeProcedure.h"

namespace inn {

BINDABLE(HeroStandardIconHPGaugeControl, Component, HPGauge);
BINDABLE(HeroStandardIconControl, StandardIconPart, MainFaceIconTexture, FrameSprite, GlowSprite, ClassSprite,
         RaritySprite, PartyPinSprite, LockSprite, MaxLevelAchievedSprite, LevelLabel, ReinforceLevelLabel,
         EvolutionLevelLabel, PartyNumLabel, BossLabel, LevelBottomLabel, EvolutionLevelGroup, NewSprite,
         LevelUpMarker, ExpTweener, StateLabelControl, SortTarget, HPGaugeControl, BedroomBuffControl);

void HeroStandardIconHPGaugeControl::OnFixedUpdate() {
    if (!HeroData)
        return;
    const auto full = static_cast<double>(HeroData->Parameters.MaxHP(false));
    HPGauge->Value =
        full > 0 ? static_cast<float>(static_cast<double>(HeroData->Parameters.CurHP) / full) : 0;
}

void HeroStandardIconControl::UpdateFrom(std::shared_ptr<HeroData> heroData, bool forDisplay,
                                         bool activeColorState) {
    Clear(HandlerType::Hero);
    if (!heroData)
        return;
    SetTargetHeroData(heroData, activeColorState);
    BaseIcon().HideBaseIcon();
    ShowKind();
    const HeroSpec& spec = *heroData->HeroSpec;
    if (spec.ActorType == ActorType::Hero)
        ShowPartyPin();
    RefreshGrowthInfo(forDisplay);
    if (nameLabel)
        nameLabel->Text = HeroTexts::Name(spec);
    if (ShowForMascotFlag)
        ShowForMascot();
}

void HeroStandardIconControl::ShowKind() {
    const HeroSpec& spec = *targetHeroData->HeroSpec;
    ShowSprite(*FrameSprite, HeroIconImageNameProcedure::HeroIconFrameName(spec));
    ShowSprite(*GlowSprite, HeroIconImageNameProcedure::HeroGlowImageName(spec));
    MainFaceIconTexture->Picture = LoadIcon(spec.FaceIconName);
    MainFaceIconTexture->Owner().SetActive(true);
    ShowSprite(*ClassSprite, HeroClassIconImageNameProcedure::GetClassSpriteName(spec));
    BossLabel->Owner().SetActive(spec.ActorType == ActorType::Monster && spec.IsBoss);
    if (spec.ActorType != ActorType::Hero)
        return;
    EvolutionLevelGroup->SetActive(true);
    EvolutionLevelLabel->Text = std::to_string(spec.EvolutionLevel + 1);
    ShowSprite(*RaritySprite, HeroIconImageNameProcedure::HeroRaritySpriteName(spec));
}

void HeroStandardIconControl::ShowPartyPin() {
    if (!FormationDataManager::IsHeroInParty(*targetHeroData))
        return;
    const int index = FormationDataManager::GetFormationIndexOf(*targetHeroData);
    PartyPinSprite->Owner().SetActive(true);
    PartyNumLabel->Text = index < 0 ? "P" : std::to_string(index + 1);
}

void HeroStandardIconControl::Clear() {
    SetTargetHeroData(nullptr, true);
    HideAll(MainFaceIconTexture, FrameSprite, GlowSprite, ClassSprite, RaritySprite, PartyPinSprite,
            LevelLabel, ReinforceLevelLabel, BossLabel, LevelBottomLabel, LevelUpMarker, ExpTweener,
            HPGaugeControl);
    EvolutionLevelGroup->SetActive(false);
    LevelLabel->Text.clear();
    HideNewMark();
    StateLabelControl->ClearStateLabel();
    SortTarget->Clear();
    BaseIcon().ShowBaseIcon();
    BaseIcon().ShowContents();
}

void HeroStandardIconControl::Clear(HandlerType handlerType) {
    BaseIcon().SetIconType(handlerType);
    Clear();
}

void HeroStandardIconControl::SetTargetHeroData(std::shared_ptr<HeroData> hero, bool activeColorState) {
    targetHeroData = std::move(hero);
    StateLabelControl->InitHero(targetHeroData, activeColorState);
    BedroomBuffControl->Init(targetHeroData);
    HPGaugeControl->HeroData = targetHeroData;
    RefreshHeroLockInfo();
    RefreshMaxLevelAchievedInfo();
}

void HeroStandardIconControl::DefaultClickHandler() {
    if (targetHeroData && targetHeroData->HeroSpec->ActorType == ActorType::Monster) {
        UIWinPopUpMonsterDetail::Create(targetHeroData);
        return;
    }
    if (targetHeroData && targetHeroData->HeroSpec->ActorType != ActorType::Monster)
        UiWinHeroManagement::Create(targetHeroData);
}

void HeroStandardIconControl::RefreshHeroLockInfo() {
    LockSprite->Owner().SetActive(targetHeroData && targetHeroData->IsHired && targetHeroData->IsLocked);
}

void HeroStandardIconControl::RefreshMaxLevelAchievedInfo() {
    const HeroData* const hero = targetHeroData.get();
    MaxLevelAchievedSprite->Owner().SetActive(
        hero && hero->IsHired &&
        (hero->IsBeyondMaxLevel() ||
         Player().AccountData.MaxLevelHeroSet.Contains(hero->HeroSpec->UniqueName)));
}

void HeroStandardIconControl::RefreshGrowthInfo(bool forDisplay) {
    if (!targetHeroData)
        return;
    const HeroData& hero = *targetHeroData;
    if (!forDisplay)
        SetHeroLevelLabel(hero.CurrentLevel, hero.HeroSpec->MaxLevel);
    const bool isReinforced = !forDisplay && hero.HeroSpec->IsCollectable && hero.ReinforceLevel > 0;
    ShowText(*ReinforceLevelLabel, isReinforced ? Format("+{0}", hero.ReinforceLevel) : "");
    SortTarget->SetHero(targetHeroData);
}

void HeroStandardIconControl::SetHeroLevelLabel(int lv, int maxLv) {
    if (!targetHeroData)
        return;
    const std::string level = Format("Lv.{0}", lv);
    const ActorType type = targetHeroData->HeroSpec->ActorType;
    if (type == ActorType::Hero)
        ShowText(*LevelLabel, lv >= maxLv ? BBCodeProcedure::SetBBCode(BBCodeType::Green, level) : level);
    else if (type == ActorType::Monster)
        ShowText(*LevelBottomLabel, level);
}

void HeroStandardIconControl::SetClassBasicIcon(ClassType heroType) {
    StandardIconHandler& icon = BaseIcon();
    icon.ShowBaseIcon();
    switch (heroType) {
    case ClassType::Supporter: return icon.SetBaseIcon("ui_img_slot_heal");
    case ClassType::Dealer: return icon.SetBaseIcon("ui_img_slot_sword");
    case ClassType::Tanker: return icon.SetBaseIcon("ui_img_slot_shield");
    case ClassType::Archer: return icon.SetBaseIcon("ui_img_slot_bow");
    case ClassType::Magician: return icon.SetBaseIcon("ui_img_slot_magic");
    case ClassType::Invalid: return icon.SetBaseIcon(ClientConstants::FormationBackgroundSpriteName);
    case ClassType::All: return;
    }
}

void HeroStandardIconControl::ShowNames() {
    constexpr float room = 20; // the icon moves up for it
    nameLabel = Instantiate<Label>("UI2/Item/HeroName", BaseIcon().Contents);
    Owner().SetLocalPosition({0, room, 0});
}

void HeroStandardIconControl::ShowNewMark() {
    NewSprite->SetActive(true);
    if (targetHeroData)
        Player().LocalStorage.NewHeroStroage.Remove(targetHeroData->InstanceID);
}

void HeroStandardIconControl::SetLevelUpMarker(bool isLevelUp) {
    LevelUpMarker->Owner().SetActive(true);
    LevelUpMarker->StartAnimation(isLevelUp);
}

void HeroStandardIconControl::AddExp(int exp) {
    ExpTweener->Owner().SetActive(true);
    ExpTweener->StartAnimation(exp);
}

void HeroStandardIconControl::ShowForMascot() {
    ShowForMascotFlag = true;
    HideAll(LevelLabel, ClassSprite, RaritySprite, ReinforceLevelLabel);
    EvolutionLevelGroup->SetActive(false);
    FrameSprite->Name = HeroIconImageNameProcedure::NormalHeroIconFrameName();
}

void HeroStandardIconControl::SetBedroomBuffPresentationEnabled(bool isEnabled) {
    BedroomBuffControl->SetBedroomBuffPresentationEnabled(isEnabled);
}

} // namespace inn
