#include "engine/templates/FirstTemplate.h"

#include "engine/core/Bindable.h"
#include "engine/ui/Button.h"
#include "engine/ui/Label.h"
#include "engine/ui/Root.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Sprite.h"
#include "tests/support/EngineFixture.h"

#include <filesystem>

namespace engine {

namespace {

class GuestIcon : public Component {
public:
    Ref<Sprite> Icon;
    Ref<GuestIcon> Friend; // of its own class
};
BINDABLE(GuestIcon, Component, Icon, Friend);

class GuestBook : public Component {
public:
    Ref<Label> TitleLabel; // the ready part has one
    Ref<Label> HintLabel;
    Ref<Sprite> Icon;
    Ref<GuestIcon> Host;
    Ref<ScrollView> GuestList;
    Ref<Button> GreetButton;
    std::vector<Ref<Label>> Names;

    std::string Clicked;

private:
    void OnClickClose() { Clicked += "close "; }
    void OnGreetClicked() { Clicked += "greet "; }
    void OnClickLeave() { Clicked += "leave "; }
};
BINDABLE(GuestBook, Component, TitleLabel, HintLabel, Icon, Host, GuestList, GreetButton, Names, OnClickClose,
         OnGreetClicked, OnClickLeave);

} // namespace

class FirstTemplates : public EngineFixture {
protected:
    FirstTemplates() : EngineFixture(Play::OwnContent) {
        std::filesystem::copy("content", Content.Path(), std::filesystem::copy_options::recursive);
    }
};

TEST_F(FirstTemplates, OpenWithAllTheirFieldsAndButtons) {
    Object& root = Object::Make("Root");
    root.Add<Root>();
    for (const std::string part : {"Window", "Dialog"}) {
        SCOPED_TRACE(part);
        const std::string text = WriteFirstTemplate(ClassOf<GuestBook>(), "UI2/Parts/" + part);
        Content.Write("GuestBook" + part + ".template.json", text);
        const auto book = Instantiate<GuestBook>("GuestBook" + part, root);
        ASSERT_TRUE(book) << text;
        EXPECT_TRUE(book->TitleLabel && book->HintLabel && book->Icon && book->GuestList && book->GreetButton)
            << text;
        EXPECT_TRUE(book->Host->Icon && book->Host->Icon != book->Icon);
        EXPECT_EQ(book->Names.size(), 2u);
        Frame();
        Tap("GreetButton");
        Tap("LeaveButton");
        EXPECT_EQ(book->Clicked, "greet leave ");
        book->Owner().DestroyNow();
    }
}

} // namespace engine
