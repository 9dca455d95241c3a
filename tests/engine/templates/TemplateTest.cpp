#include "engine/core/Bindable.h"
#include "engine/ui/Label.h"
#include "tests/support/EngineFixture.h"

#include <gmock/gmock.h>

#include <string>
#include <vector>

namespace engine {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

namespace {

NAMED_ENUM(Mood, Calm, Busy);

class Sign : public Component {
public:
    std::string Text;
    Vec2 Size{10, 20};
    Mood State = Mood::Calm;
    Event<> Pulled;
};
BINDABLE(Sign, Component, Text, Size, State, Pulled);

// A row and a window that both have an Icon.
class ShelfRow : public Component {
public:
    Ref<Sign> Icon;
};
BINDABLE(ShelfRow, Component, Icon);

class Shelf : public Component {
public:
    Ref<Sign> Icon;
    Ref<Object> Rows;
    std::vector<Ref<Sign>> Signs;
    OptionalRef<Sign> Lamp;

    std::vector<int> Taken;
    std::string TitleAtCreation;
    void OnCreate() override { TitleAtCreation = Icon ? Icon->Text : ""; }

private:
    void OnTake(int number) { Taken.push_back(number); }
};
BINDABLE(Shelf, Component, Icon, Rows, Signs, Lamp, OnTake);

} // namespace

class Templates : public EngineFixture {
protected:
    Templates() : EngineFixture(Play::OwnContent) {
        Content.Write("Parts/Row.template.json", R"json({
            "ShelfRow": {},
            "Children": [{"Name": "Icon", "Sign": "row"}]
        })json");
        Content.Write("Shelf.template.json", R"json({
            "Shelf": {"Signs": ["First/Icon", "Second/Icon"]},
            "Position": [1, 2],
            "Layer": 3,
            "Children": [
                {"Name": "Icon", "Sign": {"Text": "own", "Size": [5, 6], "State": "Busy", "Pulled": "OnTake(7)"}},
                {"Name": "Rows", "Children": [
                    {"From": "Parts/Row", "Name": "First", "Layer": 4},
                    {"From": "Parts/Row", "Name": "Second", "Parts": {"Icon": {"Sign": "changed"}}}
                ]}
            ]
        })json");
    }
};

TEST_F(Templates, NameCaptionsWhichNoTextOfAPlayerCan) {
    Content.Write("Line.template.json", R"json({"Children": [
        {"Name": "Fixed", "Label": "@Confirm"},
        {"Name": "Chat", "Active": false, "Label": "@Confirm"}
    ]})json");
    SetCaptionSource([](std::string_view name) { return "<" + std::string(name) + ">"; });
    Instantiate("Line");
    Find<Label>("Chat").Text = "@Cancel";
    Find("Chat").SetActive(true);
    EXPECT_EQ(Find<Label>("Fixed").Text, "<Confirm>");
    EXPECT_EQ(Find<Label>("Chat").Text, "@Cancel");
    EXPECT_EQ(Instantiate(Find("Chat"))->Get<Label>()->Text, "@Cancel");
    SetCaptionSource({});
}

TEST_F(Templates, AreReadyWhenTheCallReturns) {
    const Ref<Object> copy = Instantiate("Shelf");
    EXPECT_EQ(copy->Name(), "Shelf(Clone)");
    EXPECT_EQ(copy->LocalPosition(), Vec3(1, 2, 0));

    const auto shelf = copy->Get<Shelf>();
    EXPECT_EQ(shelf->TitleAtCreation, "own");
    EXPECT_EQ(shelf->Icon->Size, Vec2(5, 6));
    EXPECT_EQ(shelf->Icon->State, Mood::Busy);
    EXPECT_EQ(shelf->Rows->Children().size(), 2u);
    ASSERT_EQ(shelf->Signs.size(), 2u);
    EXPECT_EQ(shelf->Signs[0]->Text, "row");
    EXPECT_EQ(shelf->Signs[1]->Text, "changed");
    EXPECT_FALSE(shelf->Lamp);
    EXPECT_EQ(shelf->Icon->Owner().Layer(), 3);
    EXPECT_EQ(shelf->Signs[0]->Owner().Layer(), 4); // the nearest one that is stated

    shelf->Icon->Pulled();
    EXPECT_THAT(shelf->Taken, ElementsAre(7));
}

TEST_F(Templates, CopiesOfLiveObjectsTakeTheirSettingsAsTheyStand) {
    const auto original = Instantiate<Shelf>("Shelf");
    Object& outside = Object::Make("elsewhere");
    original->Icon->Text = "edited";
    original->Rows = outside;

    const auto copy = Instantiate(original->Owner())->Get<Shelf>();
    EXPECT_EQ(copy->Icon->Text, "edited");
    EXPECT_TRUE(copy->Icon->Owner().IsInside(copy->Owner()));
    EXPECT_TRUE(copy->Signs[1]->Owner().IsInside(copy->Owner()));
    EXPECT_EQ(copy->Rows, &outside);

    copy->Icon->Pulled();
    EXPECT_THAT(copy->Taken, ElementsAre(7));
    EXPECT_THAT(original->Taken, IsEmpty());
}

TEST_F(Templates, MistakesAreNamedAndTheRestStillWorks) {
    Content.Write("Bad.template.json", R"json({
        "Shelf": {"Signs": [], "Colour": 3},
        "Sing": {},
        "From": "Nowhere",
        "Parts": {"Door": {}},
        "Children": [
            {"Name": "Icon", "Sign": {"Pulled": "OnTkae"}},
            {"Name": "Icon", "Sign": {"Size": "large", "Pulled": "OnTake"}}
        ]
    })json");
    EXPECT_TRUE(Instantiate("Bad")->Get<Shelf>());
    EXPECT_THAT(TakeReports(),
                testing::UnorderedElementsAre(
                    HasSubstr("no Template \"Nowhere\""), HasSubstr("no template Nowhere to build on"),
                    HasSubstr("Bad/Door: 0 parts have this name"), HasSubstr("no component class Sing"),
                    HasSubstr("Shelf.Colour: there is no such field"), HasSubstr("Bad/Icon: Sign.Size"),
                    HasSubstr("Shelf.Icon: 2 objects named Icon fit"),
                    HasSubstr("Shelf.Rows: nothing named Rows fits"),
                    HasSubstr("Sign.Pulled: there is no operation OnTkae"),
                    HasSubstr("Sign.Pulled: OnTake needs an argument")));
}

TEST_F(Templates, AMissingOneGivesNoneAndOneLine) {
    EXPECT_FALSE(Instantiate("Missing"));
    EXPECT_FALSE(Instantiate("../Shelf"));
    EXPECT_THAT(TakeReports(),
                ElementsAre(HasSubstr("no Template \"Missing\""), HasSubstr("no Template \"../Shelf\"")));
}

} // namespace engine
