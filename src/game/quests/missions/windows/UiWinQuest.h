// The daily missions, the weekly ones and the achievements, each on a tab. Choosing one fetches the server's
// counters of its kind.
#pragma once

#include "engine/ui/Label.h"
#include "ui/controls/LayerTabController.h"
#include "ui/lists/AdvenceListContent.h"
#include "ui/windows/UiWindow.h"
#include "wire/types/Quests.h"

#include <vector>

namespace inn {

struct QuestSpec;

// One tab's page.
class UiWinMissionController : public Component {
public:
    QuestTypes Type{};
    Ref<AdvenceListContent> ListContents;
    Ref<Label> ProgressLabel; // how many are rewarded; of achievements, their points
    OptionalRef<Label> ResetTimeLabel;
    bool HasNew = false; // a reward waits

    // What is reached comes first, what is rewarded last.
    void CreateListContents();
    // Takes the menu's marks off all missions of its kind.
    void MarkAsSeen() const;
    // Puts them on those whose reward waits.
    void MarkWaiting() const;

private:
    std::vector<const QuestSpec*> Missions() const;
    void ShowResetTime();
};

class UiWinQuest : public UiWindow {
public:
    enum class TabList { DailyMission, WeeklyMission, Achievement };

    static Ref<UiWinQuest> Create();

    Ref<LayerTabController> TabController;
    std::vector<Ref<UiWinMissionController>> Controllers; // by tab
    TabList CurrentTab = TabList::DailyMission;

    void OnTabSelected(TabList tab);
    void OnMoreInfoButtonClicked();

    void Refresh() override;
    void OnOpenEvent(bool isByRefresh) override;
    void OnClosedEvent() override;

    // --- Not used by the game yet
    void ShowAchievementTabForTutorial() { OnTabSelected(TabList::Achievement); }

private:
    void MarkTabs();
};

} // namespace inn
