#include "tests/game/shell/MenuFixture.h"

#include "app/files/NewMarkStorage.h"
#include "app/files/SettingHolder.h"
#include "data/presentation/MenuSpecManagers.h"
#include "engine/platform/Devices.h"
#include "shell/menu/MenuCategory.h"
#include "shell/menu/MenuItem.h"
#include "shell/menu/MenuPanel.h"
#include "ui/dialogs/UiWinSimpleNotification.h"

namespace inn {

class TheMainMenu : public MenuFixture {
protected:
    void Build(std::initializer_list<LevelType> floors) {
        Menu().InitializeUIMenu(
            [&](LevelType floor) { return std::ranges::find(floors, floor) != floors.end(); });
        Frame();
    }
    void BuildAll() {
        Menu().InitializeUIMenu([](LevelType) { return true; });
        Frame();
    }
    std::string ItemsOf(int category) {
        std::string names;
        for (const Ref<MenuItem>& item : Menu().CategoryList()[category]->Items())
            names += std::string(item->Spec().UniqueName) + " ";
        return names;
    }
    bool IsLit(const char* button, const char* mark) { return Find(button).Find(mark)->IsActive(); }
};

TEST_F(TheMainMenu, LeadsToTheFloorsThatThereAre) {
    Build({LevelType::Pub, LevelType::Bedroom});
    EXPECT_EQ(ItemsOf(1), "Pub Bedroom ");
    EXPECT_FALSE(IsInReach("MenuCategory_Quest/Button"));
    EXPECT_FALSE(Menu().HasMenuItem(MenuItemType::Restaurant));

    Menu().AddMenuItem(*specs.MenuItemSpec->FindByType(MenuItemType::Restaurant));
    EXPECT_EQ(ItemsOf(1), "Pub Restaurant Bedroom ");
    EXPECT_THROW(Menu().AddMenuItem(*specs.MenuItemSpec->FindByType(MenuItemType::Pub)), std::runtime_error);
    EXPECT_THROW(BuildAll(), std::runtime_error);
}

TEST_F(TheMainMenu, FoldsAsThePanelFadesOutForWantOfATouch) {
    BuildAll();
    MenuPanel& panel = *MenuPanel::Instance;
    Menu().SelectCategory(1);
    Advance(9);
    panel.UpdateShowStatus();
    EXPECT_EQ(Menu().SelectedIndex(), 1);
    Advance(2);
    panel.UpdateShowStatus();
    Advance(0.6);
    EXPECT_EQ(Menu().SelectedIndex(), -1);
    EXPECT_EQ(panel.Owner().Get<Panel>()->Alpha, 0);
}

TEST_F(TheMainMenu, ATouchElsewhereClosesTheFan) {
    BuildAll();
    const auto open = [&] {
        Menu().SelectCategory(1);
        Advance(0.6);
    };
    open();
    const float nearest = Find("MenuItem_Lobby").LocalPosition().y;
    EXPECT_GT(nearest, 100);
    EXPECT_GT(Find("MenuItem_Pub").LocalPosition().y, nearest);
    Tap("MenuCategory_CashShop/Button");
    EXPECT_EQ(Menu().SelectedIndex(), 0);
    Tap("MenuCategory_CashShop/Button");
    EXPECT_EQ(Menu().SelectedIndex(), -1);
    open();
    Menu().IsMyTutorialGoing = true;
    Tap(Vec2{300, 200});
    EXPECT_EQ(Menu().SelectedIndex(), 1);
    Menu().IsMyTutorialGoing = false;
    Tap(Vec2{300, 200});
    EXPECT_EQ(Menu().SelectedIndex(), -1);
    Advance(0.6);
    EXPECT_EQ(Find("MenuItem_Pub").LocalPosition(), Vec3(0));
}

TEST_F(TheMainMenu, MarksWhatIsNew) {
    Build({LevelType::Pub, LevelType::Lobby});
    std::string told;
    Menu().OnNewEventSet += [&](MenuItemType type) { told += ToText(type); };
    Menu().SetNewEvent(MenuItemType::Restaurant); // there is none
    Menu().SetNewEvent(MenuItemType::Pub);
    EXPECT_EQ(told, "Pub");
    EXPECT_TRUE(IsLit("MenuCategory_Inn", "NewEventNotiControl"));
    Menu().SetNewEvent(MenuItemType::Lobby);
    Menu().ClearNewEvent(MenuItemType::Pub);
    EXPECT_TRUE(Menu().CategoryList()[1]->HasNewEvents());
    Menu().ClearNewEvent(MenuItemType::Lobby);
    EXPECT_FALSE(IsLit("MenuCategory_Inn", "NewEventNotiControl"));

    Menu().SetNewMainQuest(MenuCategoryType::Inn, MenuItemType::Pub);
    EXPECT_TRUE(IsLit("MenuItem_Pub", "MainQuestNotiControl"));
    Menu().ClearNewMainQuest(MenuCategoryType::Inn, MenuItemType::Pub);
    EXPECT_FALSE(IsLit("MenuItem_Pub", "MainQuestNotiControl"));

    LocalStorageDataManager marks;
    marks.Load(1);
    marks.NewQuestStorage.Add(7);
    Menu().FollowNewMarks(marks);
    EXPECT_TRUE(Menu().HasNewEvent(MenuItemType::Quest));
    marks.NewQuestStorage.Remove(7);
    EXPECT_FALSE(Menu().HasNewEvent(MenuItemType::Quest));
}

TEST_F(TheMainMenu, SlidesAwayWhileTheGameStands) {
    BuildAll();
    const Vec3 place = Menu().Owner().LocalPosition();
    Time().SetScale(0);
    Menu().HideBottomMenu();
    EXPECT_FALSE(Menu().MenuStatus());
    Advance(0.5);
    EXPECT_FALSE(Menu().Owner().IsActive());
    Menu().ShowBottomMenu();
    Advance(0.5);
    EXPECT_TRUE(IsInReach("MenuCategory_Quest/Button"));
    EXPECT_EQ(Menu().Owner().LocalPosition(), place);
}

TEST_F(TheMainMenu, TheSubMenuGoesAsAWindowOpens) {
    MenuPanel::Instance->SetShowInnMenu(true);
    Frame();
    EXPECT_FALSE(IsInReach("Forum"));
    Tap("MenuArrowButton");
    Advance(0.4);
    Tap("Forum");
    EXPECT_TRUE(IsInReach("Forum"));
    auto& settings = Object::Make("Settings of the device").Add<SettingHolder>();
    settings.LoadLocalSetting();
    scene.SettingHolder = settings;
    settings.SetSettingValue(SettingTypes::PushNoti, 2); // neither on nor off, so no server is told
    Tap("Settings");
    Frame();
    Stack().CloseAllWindowStack();
    Frame();
    EXPECT_FALSE(IsInReach("Forum"));
    Tap("MenuArrowButton");
    Advance(0.4);
    EXPECT_TRUE(IsInReach("Forum"));
}

} // namespace inn
