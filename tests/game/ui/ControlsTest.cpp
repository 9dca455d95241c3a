#include "tests/engine/ui/InterfaceFixture.h"

#include "data/SpecManagers.h"
#include "data/SpecOrder.h"
#include "data/texts/ConstString.h"
#include "engine/ui/Button.h"
#include "engine/ui/Label.h"
#include "ui/controls/ClickOnDragViewHandler.h"
#include "ui/controls/DropDownMenu.h"
#include "ui/controls/UiComboBox.h"
#include "ui/controls/ValueSelector.h"

namespace inn {

class Controls : public InterfaceFixture {};

TEST_F(Controls, AnIconTellsTapsFromLongPressesAndDrags) {
    std::string told;
    auto& icon =
        *Put<Widget, TouchBox, ClickOnDragViewHandler>("icon", root, {0, 0}).Get<ClickOnDragViewHandler>();
    icon.OnClickedEvent +=
        [&](Object& object, bool isLong) { told += object.Name() + (isLong ? " held" : " tapped"); };
    icon.OnDragHorizontalEvent += [&](Vec2 way) { told += " x" + std::to_string(static_cast<int>(way.x)); };
    icon.OnDragVertialEvent += [&](Vec2 way) { told += " y" + std::to_string(static_cast<int>(way.y)); };

    struct Case {
        double Seconds;
        std::vector<Vec2> Drags;
        const char* Told;
    };
    for (const auto& [seconds, drags, expected] :
         {Case{0.2, {}, "icon tapped"}, Case{0.5, {}, "icon held"}, Case{0.1, {{3, 4}}, "icon tapped"},
          Case{0.5, {{6, 8}, {9, 1}}, " y8 x9"}}) {
        told.clear();
        Press("icon");
        for (const Vec2 way : drags)
            Drag(way);
        Advance(seconds);
        Release();
        EXPECT_EQ(told, expected);
    }
}

TEST_F(Controls, OfTwoIconsTappedAtOnceOneOpensItsWindow) {
    int windows = 0;
    for (const float x : {-200, 200})
        Put<Widget, TouchBox, ClickOnDragViewHandler>("icon", root, {x, 0})
            .Get<ClickOnDragViewHandler>()
            ->OnClickedEvent += [&](Object&, bool) {
            Put<Widget, TouchBox>("window", root, {0, 0}, {720, 1280});
            ++windows;
        };
    Press(Vec2(-200, 0), 0);
    Press(Vec2(200, 0), 1);
    Release(0);
    Release(1);
    EXPECT_EQ(windows, 1);
}

TEST_F(Controls, ASelectorKeepsItsNumberBetweenItsBounds) {
    const auto selector = Instantiate<ValueSelector>("UI2/Parts/ValueSelector", root);
    std::vector<int> told;
    selector->Init(1, 5, 9, [&](int count) { told.push_back(count); });
    EXPECT_EQ(selector->CurrentCount(), 5);
    EXPECT_EQ(selector->PlusButtonSprite->Name, "ui_img_topbar_buybutton_disabled");

    selector->Refresh(1, 5, 0);
    EXPECT_EQ(selector->MinusButtonSprite->Name, "ui_img_subtractionbutton_disabled");
    EXPECT_EQ(selector->PlusButtonSprite->Name, "ui_img_topbar_buybutton");
    Tap("Minus");
    Tap("Plus");
    EXPECT_EQ(told, (std::vector{1, 2}));
    Press("Plus"); // held, it goes on by itself
    Advance(2);
    Release();
    EXPECT_EQ(selector->CurrentCount(), 5);
    EXPECT_EQ(told.size(), 5u);
}

TEST_F(Controls, ADropDownListOpensBelowItsButton) {
    const auto menu = Instantiate<DropDownMenu>("UI2/Parts/DropDownMenu", root);
    std::string told;
    for (const char* const floor : {"Cellar", "Hall", "Attic"})
        menu->AddButton(floor, [&](Object& button) {
            told += button.GetInChildren<Label>()->Text;
            menu->OnClickShowListToggle();
        });
    const auto choices = menu->ButtonParentTransform->Children();
    EXPECT_FALSE(IsInReach("Choice(Clone)"));

    Tap(Vec2(0, 0));
    EXPECT_EQ(choices[3]->LocalPosition().y, -136);
    Tap(Vec2(0, -70 - 136)); // the third
    EXPECT_EQ(told, "Attic");
    EXPECT_FALSE(IsInReach("Choice(Clone)"));

    Tap(Vec2(0, 0));
    Tap(Vec2(0, 500)); // elsewhere
    EXPECT_FALSE(IsInReach("Choice(Clone)"));
    EXPECT_EQ(told, "Attic");
}

TEST_F(Controls, AComboBoxShowsWhatWasChosen) {
    using enum UiComboBox::ButtonType;
    SpecManagers specs;
    CreateSpecManagers(specs, SpecStep::BeforeDownload); // its texts
    const auto box = Instantiate<UiComboBox>("UI2/Parts/UiComboBox", root);
    std::vector<UiComboBox::ButtonType> told;
    box->OnButtonSelectedHandler = [&](auto type) { told.push_back(type); };
    box->AddButtons({NoFilter, OnlyArcherFilter, Korean});
    const auto choose = [&](int place) {
        Tap(Vec2(0, 0));
        Tap(Vec2(0, -70 - 68 * place));
        EXPECT_FALSE(IsInReach("Choice(Clone)"));
        return box->Owner().Get<DropDownMenu>()->ShowListToggleButtonNameLabel->Text;
    };
    EXPECT_EQ(choose(1), ConstString.UI_OnlyArcherFilterButtonText);
    EXPECT_EQ(choose(2), "한국어");
    EXPECT_EQ(told, (std::vector{OnlyArcherFilter, Korean}));
}

} // namespace inn
