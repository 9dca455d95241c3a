#include "heroes/screens/detail/UIWinPopUpHeroDetail.h"

#include "app/account/PlayerData.h"
#include "engine/core/Bindable.h"
#include "facilities/bedroom/windows/BedroomBuffDisplay.h"
#include "heroes/HeroData.h"
#include "heroes/icons/UiHeroEquipmentIcon.h"
#include "heroes/screens/UiWinHeroTransformCheck.h"
#include "heroes/screens/equipment/UIWinPopUpHeroDetailEquipItemControl.h"
#include "items/windows/ItemDetailWindows.h"
#include "ui/icons/StandardIconHandler.h"
#include "ui/windows/UiWindowStack.h"
#include "world/cameras/ResolutionSetting.h"

namespace inn {

BINDABLE(UIWinPopUpHeroDetail, HeroDetailWindow, EquipmentIconUpdater, RuneIconUpdater, LockButton,
         HeroTransformButton, LockButtonSprite, MaxLevelAchievedSprite, BedroomBuffToolTipControl,
         OnLockButtonClicked, OnHeroTransformClicked);

// All windows open in the same way.
void UIWinPopUpHeroDetail::CreateWithList(std::shared_ptr<HeroData> heroData, bool /*withCreateAnimation*/) {
    Open(std::move(heroData), true);
}

Ref<UIWinPopUpHeroDetail> UIWinPopUpHeroDetail::CreateForArena(std::shared_ptr<HeroData> heroData) {
    return Open(std::move(heroData), false);
}

Ref<UIWinPopUpHeroDetail> UIWinPopUpHeroDetail::Open(std::shared_ptr<HeroData> heroData, bool isHired) {
    const auto window = Push<UIWinPopUpHeroDetail>("UI2/Window/HeroManagement/WinPopUpHeroDetailNA");
    window->targetHeroData = std::move(heroData);
    window->isHired = isHired;
    window->Init();
    window->Show();
    return window;
}

void UIWinPopUpHeroDetail::OnCreate() {
    for (const auto& row : {EquipmentIconUpdater, RuneIconUpdater})
        for (const Ref<UiHeroEquipmentIcon>& icon : row->Equipments)
            icon->Clicked += Bind(this, &UIWinPopUpHeroDetail::OnClickedEquipmentIcon);
}

void UIWinPopUpHeroDetail::Init() {
    InitTabs();
    ShowHero();
    Start(LoadFigure());
    const HeroSpec& spec = *targetHeroData->HeroSpec;
    for (const auto& row : {EquipmentIconUpdater, RuneIconUpdater}) {
        row->UpdateFrom(targetHeroData.get());
        if (isHired) {
            row->ShowEquippableItemIndicator(spec);
            row->ShowHasSuperiorCandidateMark();
        }
    }
    LockButton->SetActive(isHired);
    RefreshHeroLockInfo();
    RefreshMaxLevelAchievedInfo();
    BedroomBuffToolTipControl->Init(targetHeroData);
    HeroTransformButton->SetActive(UiWinHeroTransformCheck::IsOffered(spec));
}

void UIWinPopUpHeroDetail::RefreshHeroLockInfo() {
    LockButtonSprite->Name = HeroLockSwitch::SpriteName(*targetHeroData);
}

void UIWinPopUpHeroDetail::RefreshMaxLevelAchievedInfo() {
    const HeroData& hero = *targetHeroData;
    MaxLevelAchievedSprite->Owner().SetActive(
        isHired && (hero.IsBeyondMaxLevel() ||
                    Player().AccountData.MaxLevelHeroSet.Contains(hero.HeroSpec->UniqueName)));
}

void UIWinPopUpHeroDetail::OnLockButtonClicked() {
    lock.Toggle(targetHeroData, Bind(this, &UIWinPopUpHeroDetail::RefreshHeroLockInfo));
}

void UIWinPopUpHeroDetail::OnClickedEquipmentIcon(UiHeroEquipmentIcon& icon, bool) {
    if (isHired)
        UIWinPopUpHeroDetailEquipItemControl::Create(targetHeroData, EquipmentIconUpdater, RuneIconUpdater,
                                                     icon.SlotIndex);
    else
        UiWinPopUpEquipDetail::CreateForArenaResult(icon.IconHandler().TargetItemData());
}

void UIWinPopUpHeroDetail::OnHeroTransformClicked() {
    UiWinHeroTransformCheck::Create(targetHeroData,
                                    Bind(WindowStack.Get(), &UiWindowStack::CloseAllWindowStack),
                                    Bind(this, &UiWindow::Hide));
}

void UIWinPopUpHeroDetail::OnOpenEvent(bool isByRefresh) {
    if (isByRefresh)
        Init();
}

void UIWinPopUpHeroDetail::OnClosedEvent() {
    if (HasHeroView())
        ResolutionSetting::ReleaseHeroDetailCameraTexture();
}

} // namespace inn
