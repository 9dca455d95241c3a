/*
 * Checks the loading screen's progress label and its changing tips on the screen that the main
 * scene provides.
 */
#include "tests/game/shell/MenuFixture.h"

#include "engine/pictures/Picture.h"
#include "ui/loading/LoadingScreen.h"

#include <set>

namespace inn {

class WhileLoading : public MenuFixture {};

TEST_F(WhileLoading, ShowsHowFarItIs) {
    LoadingScreen& screen = *MainUiConnector::Instance->LoadingScreen;
    screen.PrepareLoading();
    // Each new maximum starts the count afresh: the 5 of the first case is gone in the second. 37
    // of 80 is 46.25 and shows as 46.3%, a maximum of 0 gives 0.0%, and 90 of 80 stops at 100.0%.
    const std::tuple<int, int, const char*> cases[] = {
        {0, 5, "0.0%"}, {80, 0, "0.0%"}, {80, 37, "46.3%"}, {80, 90, "100.0%"}};
    for (const auto& [most, done, text] : cases) {
        screen.SetLoadingMaxValue(most);
        screen.AddCurrentLoadingValue(done);
        Frame();
        EXPECT_EQ(screen.LoadingProgressValueLabel->Text, text);
    }
}

TEST_F(WhileLoading, TellsATipEveryTwoSeconds) {
    LoadingScreen& screen = *MainUiConnector::Instance->LoadingScreen;
    std::set<std::string> tips;
    screen.PrepareLoading();
    // Each step is a little longer than a tip lasts, and the set counts repeated tips once.
    for (int i = 0; i < 20; ++i) {
        tips.insert(screen.LoadingPlayTipLabel->Text);
        Advance(2.1);
    }
    EXPECT_GT(tips.size(), 5);
    EXPECT_FALSE(tips.contains(""));
    EXPECT_TRUE(screen.ThumbTexture->Picture);
    screen.Hide();
    EXPECT_FALSE(Find("Landscape").IsActive());
}

} // namespace inn
