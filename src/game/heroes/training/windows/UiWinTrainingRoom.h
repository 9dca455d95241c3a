// The training room's window, with a tab for each way in which a hero grows. While the main quest keeps it
// locked the player is told so, and there is no window.
#pragma once

#include "engine/ui/Label.h"
#include "ui/windows/RoomWindows.h"
#include "ui/windows/UiWindow.h"

#include <functional>
#include <memory>

namespace inn {

class GrowthTab;
class HeroData;
class LayerTabController;
class UiWinTrainingRoomTrainingTab;

class UiWinTrainingRoom : public UiWindow {
public:
    enum class TabList { Reinforce, Evolution, SkillEnhance, Training };

    static Ref<UiWinTrainingRoom> Create();
    static Ref<UiWinTrainingRoom> Create(TabList selectedTab); // not yet shown
    // The callback hears of every growth on that tab, as its cut-scene begins.
    static Ref<UiWinTrainingRoom> CreateWithReinforceHero(const std::shared_ptr<HeroData>& targetHero,
                                                          std::function<void()> callback);
    static Ref<UiWinTrainingRoom> CreateWithEvolutionHero(const std::shared_ptr<HeroData>& targetHero,
                                                          std::function<void()> callback);
    // Builds that tab anew, where such a window is open.
    static void InitializeTab(TabList tab);

    Ref<GrowthTab> ReinforceTab, EvolutionTab, SkillEnhanceTab;
    Ref<UiWinTrainingRoomTrainingTab> TrainingTab;
    Ref<LayerTabController> TabController;
    Ref<Label> MainTitleLabel;

    void OnTabSelected(TabList selectedTab, bool isRefresh);
    void OnMoreInfoButtonClicked();

    void OnOpenEvent(bool isByRefresh) override;

private:
    static Ref<UiWinTrainingRoom> CreateWithHero(TabList tab, const std::shared_ptr<HeroData>& hero,
                                                 std::function<void()> callback);
    void Init(TabList selectedTab);
    Ref<GrowthTab> GrowthTabOf(TabList tab) const; // none for Training

    TabList currentTab = TabList::Training;
    TabBadges badges;
};

} // namespace inn
