#include "app/platform/UiWinReviewRequest.h"
#include "app/platform/WebViewer.h"
#include "tests/game/app/login/LoginFixture.h"

#include <gmock/gmock.h>

namespace inn {

class Review : public LoginFixture {};

TEST_F(Review, IsAskedForUntilItIsGiven) {
    SignInAsGuest();
    const auto& opened = dynamic_cast<HeadlessDevice&>(*engine.Platform().Device).Opened();
    UiWinReviewRequest::CreateReviewPopup();
    Frame();
    TapAndTalk("CancelButton");
    EXPECT_THAT(opened, testing::ElementsAre());
    UiWinReviewRequest::CreateReviewPopup();
    Frame();
    TapAndTalk("OKButton");
    EXPECT_THAT(opened, testing::ElementsAre("https://inn.example/rate"));

    StartAgain();
    TouchTitle();
    Talk();
    UiWinReviewRequest::CreateReviewPopup();
    EXPECT_EQ(Stack().Count(), 0);
}

TEST_F(Review, PagesLeaveAFrameOfTheGame) {
    WebViewer::Show("https://inn.example/news");
    const auto& view = dynamic_cast<LocalWebView&>(*services.WebView);
    EXPECT_EQ(view.Address, "https://inn.example/news");
    EXPECT_EQ(view.Around, (WebView::Margins{13, 94, 13, 32})); // of 720 by 1280
}

} // namespace inn
