#include "tests/foundation/LogLines.h"
#include "tests/game/app/sound/SoundFixture.h"

#include <gmock/gmock.h>

namespace inn {

class Music : public SoundFixture {
protected:
    // What is heard, with its volume.
    std::string Heard() const {
        std::string heard;
        for (const Ref<SoundSource>& track : scene.SoundControl->Owner().GetAllInChildren<SoundSource>())
            if (track->IsPlaying() && !track->IsMuted && track->Volume > 0)
                heard += track->Owner().Name() + Format(" {0:0.0} ", track->Volume);
        return heard;
    }
    void Show(ScreenType view) {
        Root().OnSwipeInEnd(view);
        Advance(0.7);
    }
};

TEST_F(Music, FollowsTheView) {
    LoadMusic();
    EXPECT_EQ(Heard(), "theme 0.6 ");

    Show(ScreenType::Inn);
    EXPECT_EQ(Heard(), "minstrels 0.5 ");

    Show(ScreenType::Exploration);
    EXPECT_EQ(Heard(), "wanderer 0.4 ");

    // It went on unheard, and does not begin again.
    Root().OnSwipeInEnd(ScreenType::Inn);
    EXPECT_NEAR(Find<SoundSource>("minstrels").Position(), 0.4, 0.05);
}

TEST_F(Music, IsHeardWhenItComesBackBeforeItIsGone) {
    LoadMusic();
    Show(ScreenType::Inn);
    Root().BGMManager.PlayBGM(BGMType::Exploration);
    Advance(0.1);
    Show(ScreenType::Inn);
    EXPECT_EQ(Heard(), "minstrels 0.5 ");
}

TEST_F(Music, FallsBackToTheTavernsWhereThereIsNone) {
    LoadMusic();
    for (const BGMType type : {BGMType::TavernSummer, BGMType::InfiniteDungeon}) {
        Root().BGMManager.PlayBGM(type);
        Advance(0.7);
        EXPECT_EQ(Heard(), "minstrels 0.5 ");
    }
}

TEST_F(Music, IsSilentWhileItIsSwitchedOff) {
    LoadMusic();
    settings.SetSettingValue(SettingTypes::BGM, 0);
    Show(ScreenType::Exploration);
    EXPECT_EQ(Heard(), "");
    settings.SetSettingValue(SettingTypes::BGM, 1);
    Show(ScreenType::Exploration);
    EXPECT_EQ(Heard(), "wanderer 0.4 ");
}

TEST_F(Music, HoldsNobodyUpWhereItIsMissing) {
    TestLog log; // of its own: lines that nobody delivers wait for the next test's
    std::filesystem::remove(Content.Path() / "Sound/BGMSource.template.json");
    LoadMusic();
    Show(ScreenType::Inn);
    EXPECT_EQ(Heard(), "");
    EXPECT_THAT(log.Take(), testing::Each("Error Sound/BGMSource 을 찾을 수 없습니다."));
    EXPECT_FALSE(TakeReports().empty());
}

} // namespace inn
