#include "engine/core/Bindable.h"
#include "tests/support/EngineFixture.h"

#include <gmock/gmock.h>

#include <string>
#include <vector>

namespace engine {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::ThrowsMessage;

namespace {

class Furniture : public Component {
public:
    std::vector<std::string> Heard;

private:
    void Paint(std::string colour) { Heard.push_back(colour); }
    void Break() { throw std::runtime_error("it is broken"); }
};
BINDABLE(Furniture, Component, Paint, Break);

class Bed : public Furniture {};
BINDABLE(Bed, Furniture);

} // namespace

class Tree : public EngineFixture {
protected:
    static std::vector<std::string> NamesOf(const std::vector<Ref<Object>>& objects) {
        std::vector<std::string> names;
        for (const Ref<Object>& object : objects)
            names.push_back(object->Name());
        return names;
    }
};

TEST_F(Tree, SearchesItselfFirstThenDepthFirst) {
    Object& inn = Object::Make("inn");
    Object& upper = Object::Make("upper room", inn);
    Object::Make("bed 1", upper).Add<Bed>();
    Object::Make("lower room", inn);
    Object& closed = Object::Make("bed 2", inn);
    closed.Add<Furniture>();
    closed.SetActive(false);

    EXPECT_THAT(NamesOf(inn.FindAll("inn")), ElementsAre("inn"));
    EXPECT_THAT(NamesOf(inn.FindAll("bed", Match::Prefix)), ElementsAre("bed 1", "bed 2"));
    EXPECT_THAT(NamesOf(inn.FindAll("bed", Match::Prefix, Search::ActiveOnly)), ElementsAre("bed 1"));
    EXPECT_THAT(NamesOf(inn.FindAll("room", Match::Suffix)), ElementsAre("upper room", "lower room"));
    EXPECT_THAT(NamesOf(inn.FindAll("er r", Match::Part)), ElementsAre("upper room", "lower room"));
    EXPECT_FALSE(inn.Find("bed"));

    EXPECT_EQ(inn.GetInChildren<Furniture>()->Owner().Name(), "bed 1"); // a Bed is furniture too
    EXPECT_EQ(inn.GetAllInChildren<Furniture>(Search::All).size(), 2u);
    EXPECT_FALSE(closed.Get<Bed>());
    EXPECT_FALSE(upper.GetInParents<Furniture>());
}

TEST_F(Tree, MessagesReachEveryComponentThatKnowsThem) {
    Object& object = Object::Make("bed");
    Bed& first = object.Add<Bed>();
    Furniture& second = object.Add<Furniture>();
    EXPECT_TRUE(object.Send("Paint", "red"));
    EXPECT_TRUE(object.Send("Paint", Argument::Of(std::string("blue"))));
    EXPECT_FALSE(object.Send("Burn"));
    EXPECT_THAT(first.Heard, ElementsAre("red", "blue"));
    EXPECT_THAT(second.Heard, ElementsAre("red", "blue"));
    EXPECT_TRUE(object.Send("Break"));
    EXPECT_THAT(TakeReports(), ElementsAre(HasSubstr("it is broken"), HasSubstr("it is broken")));
}

TEST_F(Tree, AReferenceReadsAsNoneOnceItsTargetIsGone) {
    const Ref<Object> object = Object::Make("bed");
    const Ref<Bed> bed = object->Add<Bed>();
    object->Destroy();
    EXPECT_TRUE(object && bed); // usable until the frame ends
    Frame();
    for (int i = 0; i < 10; ++i)
        Object::Make("another in its place").Add<Bed>();
    EXPECT_TRUE(!object && !bed);
    EXPECT_THAT([&] { object->SetActive(true); }, ThrowsMessage<std::runtime_error>(HasSubstr("Object")));
    EXPECT_THAT([&] { bed->Owner(); }, ThrowsMessage<std::runtime_error>(HasSubstr("Bed")));
    EXPECT_THROW(Object::Make("child", object), std::runtime_error);
}

TEST_F(Tree, CallbacksGoQuietWithTheirComponent) {
    Bed& bed = Object::Make("bed").Add<Bed>();
    int calls = 0;
    Event<int> event;
    event += Bind(&bed, [&](int number) { calls += number; });
    event(1);
    bed.Owner().DestroyNow();
    event(10);
    EXPECT_EQ(calls, 1);
}

} // namespace engine
