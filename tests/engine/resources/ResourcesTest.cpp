#include "engine/resources/Resources.h"
#include "tests/support/EngineFixture.h"

#include <gmock/gmock.h>

namespace engine {

using testing::ElementsAre;
using testing::HasSubstr;

class ResourcesTest : public EngineFixture {
protected:
    ResourcesTest() : EngineFixture(Play::OwnContent) { Content.Write("Text/Greeting.txt", "Welcome"); }
};

TEST_F(ResourcesTest, AreSharedUntilTheyAreReleasedUnused) {
    const auto held = Files().Load<TextAsset>("Text/Greeting");
    ASSERT_TRUE(held);
    EXPECT_EQ(held->Text, "Welcome");
    Content.Write("Text/Greeting.txt", "Changed");
    Files().ReleaseUnused();
    EXPECT_EQ(Files().Load<TextAsset>("Text/Greeting"), held);
}

TEST_F(ResourcesTest, MissingOnesGiveNoneAndOneLine) {
    EXPECT_FALSE(Files().Load<TextAsset>("Text/Farewell"));
    EXPECT_FALSE(Files().Load<DataAsset>("Text/Greeting")); // of another kind
    EXPECT_THAT(TakeReports(), ElementsAre(HasSubstr("Text/Farewell"), HasSubstr("Text/Greeting")));
    EXPECT_FALSE(Files().Has<TextAsset>("Text/Farewell"));
}

TEST_F(ResourcesTest, OnlyWhatIsNotLoadedTakesAFrame) {
    const auto first = Files().LoadLater<TextAsset>("Text/Greeting");
    const auto other = Files().LoadLater<TextAsset>("Text/Missing");
    const auto same = Files().LoadLater<TextAsset>("Text/Greeting");
    EXPECT_FALSE(first->IsReady);
    Frame();
    EXPECT_TRUE(first->Item && !other->IsReady);
    EXPECT_EQ(same->Item, first->Item);
    EXPECT_EQ(Files().LoadLater<TextAsset>("Text/Greeting")->Item, first->Item);
}

} // namespace engine
