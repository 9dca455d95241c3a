/*
 * Checks the quest window with its daily, weekly and achievement pages, and the growth tips and
 * the event indicator beside it. The mission tests seed the account on the server and log in
 * again, so that the client starts from the seeded state, then collect rewards by tapping and
 * compare rows, labels and marks. Time is moved on to see the pages begin anew. The tips and the
 * indicator are created directly in the scene and need no seeded quest.
 */
#include "app/GlobalObjectHolder.h"
#include "data/SpecManagers.h"
#include "data/quests/QuestSpecManager.h"
#include "foundation/time/TimeManager.h"
#include "quests/events/EventQuestIndicator.h"
#include "quests/missions/MissionManager.h"
#include "quests/missions/windows/UiWinMissionItem.h"
#include "quests/missions/windows/UiWinQuest.h"
#include "quests/tips/GrowthTipControl.h"
#include "server/rules/Missions.h"
#include "shell/menu/MenuControl.h"
#include "tests/game/facilities/pub/PubFixture.h"
#include "ui/dialogs/WinAmountOfGoodsGained.h"
#include "world/actors/HeroActor.h"
#include "world/levels/LevelDataManager.h"
#include "world/markers/HeadEvent.h"

#include <gmock/gmock.h>

namespace inn {
namespace {

using enum QuestMissionTypes;
// Ids of the daily missions that are expected to head the list in turn.
constexpr int oneCommission = 103, twoReinforcements = 107;

// The helpers look up the window, page and row anew on each call, so they also hold after a new
// login or a change of tab.
class QuestWindow : public PubFixture {
protected:
    UiWinMissionController& Page() const {
        const UiWinQuest& window = Top<UiWinQuest>();
        // The tab's value serves as the index of its controller, so both must keep the same order.
        return *window.Controllers.at(static_cast<std::size_t>(window.CurrentTab));
    }
    List<UiWinMissionItem::Data> Rows() const {
        return Page().ListContents->GetItemDataDirectly<UiWinMissionItem::Data>();
    }
    UiWinMissionItem& FirstRow() const { return *As<UiWinMissionItem>(*Page().ListContents->GetItem(0)); }
    void CollectFirst() { TapOn(FirstRow().RewardButtonSprite->Owner()); }
    // The quest window must be open somewhere below, as the loop ends only when it is on top. If
    // it is there already, no key is pressed.
    void CloseWhatCoversIt() {
        while (!As<UiWinQuest>(*TopWindow())) {
            Type({Key::Back});
            Settle();
        }
    }
};

TEST_F(QuestWindow, MissionsAreCollectedAndBeginAnewWithTheDayAndTheWeek) {
    EnterInn();
    Seed([](server::Account& account) {
        server::CountMission(account, CompletedPubRequestCount, 12);
        server::CountMission(account, EquipmentReinforcingPlayCount, 2);
        server::CountMission(account, UsedStaminaAmount, 15);
        constexpr int manyDailyMissions = 209; // of which there are eight a day
        account.Info.WeeklyMissionList = {201, 202, 203, manyDailyMissions};
    });
    LogInAgain();
    const MainMenu& menu = *SceneObjects().InnBottomMenu;
    EXPECT_TRUE(menu.HasNewEvent(MenuItemType::Quest));
    TapAndSettle("MenuCategory_Quest/Button");
    EXPECT_EQ(Rows()[0].Spec->Id, oneCommission);
    // Twelve were counted, but the label stops at the goal of one.
    EXPECT_EQ(FirstRow().ProgressLabel->Text, "1/1");

    // Only the first request is refused: the reward stays collectable, and the second try below
    // succeeds.
    server.Refuse("/quest/clear", ServerFailureType::NotEnoughValue);
    CollectFirst();
    EXPECT_EQ(Message(), "Not quite there yet.");
    CloseWhatCoversIt();
    CollectFirst();
    EXPECT_EQ(Top<WinAmountOfGoodsGained>().GoodsIcon->Name, "mileageicon");
    CloseWhatCoversIt();
    // A collected mission moves to the end of the list, which brings the next one that can be
    // collected to the top.
    EXPECT_EQ(Rows()[Rows().Count() - 1].Spec->Id, oneCommission);
    EXPECT_EQ(Rows()[0].Spec->Id, twoReinforcements);
    Advance(8);
    Screenshot("daily_missions");
    CollectFirst();
    CloseWhatCoversIt();
    CollectFirst(); // which is not reached
    // Three taps but only two rewards: the last one hit a mission that is still short of its goal
    // and must change nothing.
    EXPECT_EQ(Page().ProgressLabel->Text, "2/8");
    EXPECT_FALSE(Page().HasNew);

    TapAndSettle("WeeklyTab");
    CollectFirst();
    CloseWhatCoversIt();
    // One reward out of the four missions seeded for the week.
    EXPECT_EQ(Page().ProgressLabel->Text, "1/4");
    Screenshot("weekly_missions");

    // The next of a chain comes with the reward of the one before it.
    TapAndSettle("AchievementTab");
    // The mark is off while the achievements are open, although rewards are left there, and comes
    // back when the window is closed.
    EXPECT_FALSE(menu.HasNewEvent(MenuItemType::Quest));
    Type({Key::Back});
    Settle();
    EXPECT_TRUE(menu.HasNewEvent(MenuItemType::Quest)) << "rewards still wait";
    TapAndSettle("MenuCategory_Quest/Button");
    TapAndSettle("AchievementTab");
    // A copy, since the row changes once its reward is collected, while the id and the points are
    // needed to the end of the test.
    const QuestSpec achievement = *Rows()[0].Spec;
    const auto isNextShown = [&] {
        return std::ranges::any_of(Rows(),
                                   [&](const auto& row) { return row.Spec->PriorQuestId == achievement.Id; });
    };
    EXPECT_FALSE(isNextShown());
    // Read before collecting, as the base for the sum at the end: with 20 points and an
    // achievement worth 10, the label must then be 30.
    const int points = std::stoi(Page().ProgressLabel->Text);
    CollectFirst();
    CloseWhatCoversIt();
    EXPECT_TRUE(isNextShown());
    Screenshot("achievements");
    ExpectAgreement();

    // A full week crosses the start of a day and of a week, whatever day the test begins on.
    PassHours(7 * 24);
    for (const char* const tab : {"DailyTab", "WeeklyTab"}) {
        TapAndSettle(tab);
        EXPECT_THAT(Page().ProgressLabel->Text, testing::StartsWith("0/")) << tab;
    }
    // Achievements do not begin anew: their points must outlast both the week and a new login.
    LogInAgain();
    TapAndSettle("MenuCategory_Quest/Button");
    TapAndSettle("AchievementTab");
    EXPECT_EQ(Page().ProgressLabel->Text, Format("{0}", points + achievement.AchievePoint));
}

TEST_F(QuestWindow, GoesOnWithTheNextDayAndWeek) {
    ExpectToDiffer("stamina");
    EnterInn();
    // From Saturday, a single step of 24 hours serves for the change of both the day and the week.
    while (TimeManager::Today() != DayOfWeek::Saturday)
        PassHours(24);
    Seed([](server::Account& account) {
        server::CountMission(account, CompletedPubRequestCount, 1);
        account.Info.WeeklyMissionList = {201, 202, 203};
    });
    LogInAgain();
    TapAndSettle("MenuCategory_Quest/Button");
    CollectFirst();
    CloseWhatCoversIt();
    EXPECT_THAT(Page().ProgressLabel->Text, testing::StartsWith("1/"));
    const std::string reset = Page().ResetTimeLabel->Text;

    // The window stays open and there is no new login, so the page has to notice the change by
    // itself.
    PassHours(24);
    // More than a second, so that a countdown that looks at the clock once a second has done so.
    Advance(1.2);
    Settle();
    EXPECT_THAT(Page().ProgressLabel->Text, testing::StartsWith("0/"));
    EXPECT_NE(Page().ResetTimeLabel->Text, reset);
    const auto& week = *Top<UiWinQuest>().Controllers[1]->ListContents;
    // Compared with the server's list and not with the three seeded above, as the new week may
    // bring another number.
    EXPECT_EQ(week.GetDataLength(), Stored().Info.WeeklyMissionList.Count());
}

TEST_F(YoungPub, ListsMissionsThatCanBeDone) {
    EnterInn();
    Seed([](server::Account& account) {
        constexpr int battles = 201, commissions = 202, gold = 208, manyDailyMissions = 209, fourOthers = 210;
        account.Info.WeeklyMissionList = {battles, commissions, gold, manyDailyMissions, fourOthers};
    });
    LogInAgain();
    SkipStories();
    TapAndSettle("MenuCategory_Quest/Button");
    // Reads a page by its index, 0 for the day and 1 for the week, without opening its tab.
    const auto listed = [this](std::size_t page) {
        std::vector<QuestMissionTypes> missions;
        for (const auto& row :
             Top<UiWinQuest>().Controllers[page]->ListContents->GetItemDataDirectly<UiWinMissionItem::Data>())
            missions.push_back(row.Spec->MissionType);
        return missions;
    };
    EXPECT_THAT(listed(0),
                testing::ElementsAre(ScenarioDungeonPlayCount, UsedStaminaAmount, CompletedPubRequestCount))
        << "no work in rooms that are still to come, nor more missions than there are";
    // Of the five seeded ids, 201, 202 and 208 are left in their order; 209 and 210 ask for more
    // missions than this inn can offer.
    EXPECT_THAT(listed(1),
                testing::ElementsAre(ScenarioDungeonPlayCount, CompletedPubRequestCount, AcquiredGoldAmount))
        << "nor than a week has";
}

TEST_F(QuestWindow, TipsAndAnEventsIndicatorShowOneThingAtATime) {
    EnterInn();
    HeroActor& giver = *Player().LevelManager->FindLevel(LevelType::Pub)->NpcActors.at(0);
    EventQuestIndicator& indicator = *As<EventQuestIndicator>(
        *giver.TavernHeadEvent->ButtonIndicatorManager.Create(ButtonIndicatorType::EventQuest));
    indicator.SetState(EventQuestIndicator::State::QuestReceived);
    // Moves the samples away from the moments of change. With a new picture every 0.4 s they fall
    // at 0.55, 0.95, 1.35, 1.75 and 2.15 s, which are steps 1 to 5 of a cycle of four: 1, 2, 3, 0
    // and 1 dots.
    Advance(0.15);
    for (const int dots : {1, 2, 3, 0, 1}) {
        Advance(0.4);
        EXPECT_EQ(std::ranges::count_if(indicator.QuestReceivedDots,
                                        [](const auto& dot) { return dot->IsSelfActive(); }),
                  dots);
    }
    Screenshot("event_quest");
    indicator.SetState(EventQuestIndicator::State::Completed);
    EXPECT_FALSE(indicator.Owner().IsActive());

    Object::Make("Tips", Find("MainBaseUiPanel")).Add<GrowthTipControlGenerator>();
    TapAndSettle("Tips/SkillUpHero");
    // Hidden panels must be searched too, because all but those of the tapped type are expected to
    // be inactive.
    for (const auto& panel : Find("Tips").GetAllInChildren<GrowthTipDescPanel>(Search::All))
        EXPECT_EQ(panel->Owner().IsActive(), panel->TipType == GrowthTipType::SkillUpHero);
    Screenshot("growth_tips");
}

TEST_F(YoungPub, IsAdvisedNothingThatTheStoryKeepsLocked) {
    EnterInn();
    SkipStories();
    Object::Make("Tips", Find("MainBaseUiPanel")).Add<GrowthTipControlGenerator>();
    Settle();
    // The general advice stands in for the single tips, each of which has to stay hidden.
    EXPECT_TRUE(Find("Tips/FirstAdvice").IsActive());
    for (const auto& tip : Find("Tips").GetAllInChildren<GrowthTipItem>(Search::All))
        EXPECT_FALSE(tip->Owner().IsActive());
    Screenshot("growth_tips_of_a_young_inn");
}

} // namespace
} // namespace inn
