#include "heroes/training/windows/UiWinTrainingRoom.h"

#include "data/formulas/HeroGrowth.h"
#include "engine/core/Bindable.h"
#include "heroes/training/TrainingDataManager.h"
#include "heroes/training/windows/GrowthTabs.h"
#include "heroes/training/windows/TrainingTab.h"
#include "quests/main/ContentLocks.h"
#include "ui/controls/LayerTabController.h"
#include "ui/dialogs/UiWinMoreInfo.h"
#include "ui/windows/MainUiConnector.h"
#include "ui/windows/RoomWindows.h"

namespace inn {

BINDABLE(UiWinTrainingRoom, UiWindow, ReinforceTab, EvolutionTab, SkillEnhanceTab, TrainingTab, TabController,
         MainTitleLabel, OnMoreInfoButtonClicked);

namespace {

using Tab = UiWinTrainingRoom::TabList;

constexpr int IndexOf(Tab tab) { return static_cast<int>(tab); }

// The player is told so.
bool IsLocked(Tab tab) {
    using enum MainQuestLockContentType;
    constexpr MainQuestLockContentType locks[] = {TrainingRoom_Reinforce, TrainingRoom_Evo_Skl,
                                                  TrainingRoom_Evo_Skl, TrainingRoom_Trn};
    return ContentUnlockConditionChecker::IsContentLocked(locks[IndexOf(tab)], true);
}

} // namespace

Ref<UiWinTrainingRoom> UiWinTrainingRoom::Create(TabList selectedTab) {
    if (IsLocked(Tab::Reinforce))
        return nullptr;
    const auto window = Push<UiWinTrainingRoom>("UI2/Window/TrainingRoom/WinTrainingRoom");
    window->Init(selectedTab);
    return window;
}

Ref<UiWinTrainingRoom> UiWinTrainingRoom::Create() { return CreateWithReinforceHero(nullptr, {}); }

Ref<UiWinTrainingRoom> UiWinTrainingRoom::CreateWithReinforceHero(const std::shared_ptr<HeroData>& targetHero,
                                                                  std::function<void()> callback) {
    return CreateWithHero(Tab::Reinforce, targetHero, std::move(callback));
}

Ref<UiWinTrainingRoom> UiWinTrainingRoom::CreateWithEvolutionHero(const std::shared_ptr<HeroData>& targetHero,
                                                                  std::function<void()> callback) {
    return CreateWithHero(Tab::Evolution, targetHero, std::move(callback));
}

Ref<UiWinTrainingRoom> UiWinTrainingRoom::CreateWithHero(TabList tab, const std::shared_ptr<HeroData>& hero,
                                                         std::function<void()> callback) {
    const auto window = Create(tab);
    if (window) {
        window->GrowthTabOf(tab)->SelectHero(hero, std::move(callback));
        window->Show();
    }
    return window;
}

void UiWinTrainingRoom::Init(TabList selectedTab) {
    MainTitleLabel->Text = FloorTitle(*TrainingRoom());
    TabController->Initialize(IndexOf(Tab::Training) + 1, IndexOf(selectedTab));
    TabController->SetTabButtonClickHandler(
        Bind(this, [this](LayerTab& tab) { OnTabSelected(static_cast<Tab>(tab.TabIndex), false); }));
    badges.FollowFinishedWork(*TabController, MenuItemType::TrainingRoom, {IndexOf(Tab::Training)});
    badges.FollowMainQuest(*TabController, PubRareRequestMissionType::Training,
                           {{GrowthWork::Evolution, IndexOf(Tab::Evolution)},
                            {GrowthWork::Reinforce, IndexOf(Tab::Reinforce)},
                            {GrowthWork::Training, IndexOf(Tab::Training)}});
    OnTabSelected(selectedTab, false);
}

Ref<GrowthTab> UiWinTrainingRoom::GrowthTabOf(TabList tab) const {
    switch (tab) {
    case Tab::Reinforce: return ReinforceTab;
    case Tab::Evolution: return EvolutionTab;
    case Tab::SkillEnhance: return SkillEnhanceTab;
    default: return nullptr;
    }
}

void UiWinTrainingRoom::OnTabSelected(TabList selectedTab, bool isRefresh) {
    if (IsLocked(selectedTab))
        return TabController->SetSelected(IndexOf(currentTab));
    currentTab = selectedTab;
    if (isRefresh && selectedTab == Tab::Training)
        return TrainingTab->Refresh();

    for (const Ref<GrowthTab>& tab : {ReinforceTab, EvolutionTab, SkillEnhanceTab})
        tab->CloseTab();
    if (const Ref<GrowthTab> tab = GrowthTabOf(selectedTab))
        tab->Initialize();
    else
        TrainingTab->Initialize();
}

void UiWinTrainingRoom::InitializeTab(TabList tab) {
    const auto window = MainUiConnector::Instance->WindowStack->FindWindow<UiWinTrainingRoom>();
    if (window && window->currentTab == tab)
        window->OnTabSelected(tab, false);
}

void UiWinTrainingRoom::OnOpenEvent(bool isByRefresh) {
    if (const Ref<GrowthTab> tab = GrowthTabOf(currentTab); tab && isByRefresh)
        tab->RefreshAfterDetails();
}

void UiWinTrainingRoom::OnMoreInfoButtonClicked() { UiWinMoreInfo::Create(*TrainingRoom()); }

} // namespace inn
