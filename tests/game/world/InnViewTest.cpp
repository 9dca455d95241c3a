#include "world/views/InnView.h"
#include "app/GlobalObjectHolder.h"

#include "tests/game/world/MainScreenFixture.h"
#include "world/cameras/ResolutionSetting.h"

namespace inn {

class TheInnView : public MainScreenFixture {
protected:
    bool IsBlurred() { return SceneObjects().CameraManager->InnCamera->Blur > 0; }
    InnView& View() { return static_cast<InnView&>(*Views().InnView); }
};

TEST_F(TheInnView, IsDrawnOnceMoreWhenItBlurs) {
    View().TurnOffAndBlur();
    Frame();
    EXPECT_TRUE(IsBlurred() && InnCamera().IsActive());
    Advance(0.1);
    EXPECT_FALSE(InnCamera().IsActive());

    View().TurnOnAndDisableBlur();
    View().TurnOffAndBlur();
    View().TurnOnAndDisableBlur(); // before the camera is off
    Advance(0.1);
    EXPECT_TRUE(!IsBlurred() && InnCamera().IsActive());
}

TEST_F(TheInnView, StaysSharpWhileItMustBeSeen) {
    View().TurnOffAndBlur();
    View().BlockTurnOffAndBlurRequest();
    EXPECT_FALSE(IsBlurred());
    View().ReleaseTurnOffAndBlurBlock();
    EXPECT_TRUE(IsBlurred());

    View().BlockTurnOffAndBlurRequest();
    View().TurnOnAndDisableBlur(); // the window has closed meanwhile
    View().ReleaseTurnOffAndBlurBlock();
    EXPECT_FALSE(IsBlurred());
}

TEST_F(TheInnView, GetsAPictureAsLargeAsTheScreen) {
    ResolutionSetting::InitRenderTexture();
    const Ref<PictureWidget> shown = View().Texture;
    EXPECT_EQ(shown->Picture, SceneObjects().CameraManager->InnCamera->Target);
    EXPECT_EQ(Vec2(shown->Picture->Width, shown->Picture->Height), Vec2(1080, 1920));
    EXPECT_EQ(shown->Size, Vec2(720, 1280));
}

} // namespace inn
