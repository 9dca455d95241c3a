#include "app/sound/SoundControl.h"
#include "data/texts/ConstString.h"
#include "engine/sound/Sounds.h"
#include "shell/settings/UiWinSettingPopup.h"
#include "tests/game/app/login/LoginFixture.h"
#include "ui/dialogs/WebPage.h"
#include "world/cameras/CameraManager.h"
#include "world/views/MainViewTargetGroupController.h"

#include <gmock/gmock.h>

namespace inn {

class SettingWindow : public LoginFixture {
protected:
    SettingWindow() {
        SignInAsGuest();
        Open();
    }
    ~SettingWindow() override { ResolutionSetting::CanSmooth = false; }
    void Open() {
        UiWinSettingPopup::Create();
        Frame();
        Frame();
    }
    const HeadlessDevice& TheDevice() { return dynamic_cast<HeadlessDevice&>(*engine.Platform().Device); }
    bool IsLit(const char* button) const { return Find<Sprite>(button).Name == "ui_img_button_divideh"; }
};

TEST_F(SettingWindow, SwitchesWhatIsHeard) {
    scene.SoundControl = Instantiate("Sound/SoundControl")->Get<SoundControl>();
    Frame();
    const SoundSource& music = Find<SoundSource>("bgm_title");
    EXPECT_TRUE(IsLit("BGM/ONSprite"));
    Tap("BGM/OFFSprite");
    EXPECT_TRUE(music.IsMuted);
    EXPECT_EQ(engine.Sounds().Free.size(), 1u); // the tap itself

    Tap("EffectSound/OFFSprite");
    Advance(1);
    Tap("BGM/ONSprite");
    EXPECT_FALSE(music.IsMuted);
    EXPECT_TRUE(engine.Sounds().Free.empty());

    Tap("CloseButton");
    Frame();
    Open();
    EXPECT_TRUE(IsLit("EffectSound/OFFSprite"));
    EXPECT_FALSE(IsLit("EffectSound/ONSprite"));
    EXPECT_TRUE(IsLit("BGM/ONSprite"));
}

TEST_F(SettingWindow, StoresEachWishUnderItsOwnName) {
    for (const SettingTypes setting :
         {SettingTypes::AutoRetryAfterDied, SettingTypes::StopAutoBattleOnFull, SettingTypes::PushNoti}) {
        TapAndTalk((ToText(setting) + "/ONSprite").c_str());
        EXPECT_EQ(settings.GetSettingValue(setting), 1);
    }
}

TEST_F(SettingWindow, MakesSenseOfOddNumbers) {
    Tap("CloseButton");
    Frame();
    settings.SetSettingValue(SettingTypes::EffectSound, 2);
    settings.SetSettingValue(SettingTypes::AutoRetryAfterDied, 2);
    Open();
    EXPECT_TRUE(IsLit("EffectSound/OFFSprite"));
    EXPECT_EQ(settings.GetSettingValue(SettingTypes::EffectSound), 0);
    EXPECT_EQ(settings.GetSettingValue(SettingTypes::AutoRetryAfterDied), 2);
}

TEST_F(SettingWindow, HasARowForThePicturesQualityWhereThatShows) {
    EXPECT_FALSE(Stack().FindWindow<UiWinSettingPopup>()->ResolutionController->Owner().IsActive());
    Tap("CloseButton");
    Frame();
    scene.CameraManager = Instantiate("World/Cameras")->Get<CameraManager>();
    settings.SetSettingValue(SettingTypes::Resolution, 0);
    ResolutionSetting::CanSmooth = true;
    Open();
    const auto shown = [] {
        return MainViewTargetGroupController::Instance->GetViewTexture(ScreenType::Inn)->Picture;
    };
    EXPECT_EQ(shown()->Path, "Low_AA_None");
    EXPECT_EQ(shown()->Page->Width, shown()->Width);
    Tap("HighSprite");
    EXPECT_EQ(shown()->Path, "High_AA_2X");
    EXPECT_GT(shown()->Page->Width, shown()->Width);
    EXPECT_TRUE(IsLit("HighSprite") && !IsLit("LowSprite"));
    EXPECT_EQ(settings.GetSettingValue(SettingTypes::Resolution), 2);
}

TEST_F(SettingWindow, LeadsToHelpAndTerms) {
    Tap("CopyButton");
    EXPECT_EQ(TheDevice().Clipboard(), Account().PrivateID);
    Tap("ForumButton");
    Tap("PolicyButton");
    EXPECT_EQ(TheDevice().Opened(),
              (std::vector<std::string>{ConstString.CommunityForumURL, ConstString.PolicyURL}));
    for (const auto& [button, title] : {std::pair{"LanguageButton", &ConstString.Language},
                                        {"DataTransferButton", &ConstString.UI_DataTransferIssueCode}}) {
        Tap(button);
        Frame();
        EXPECT_EQ(Stack().Peek()->Owner().Find("TitleLabel")->Get<Label>()->Text, *title);
        Stack().CloseTopWindow();
        Frame();
    }
}

TEST_F(SettingWindow, TellsTheAddressThatNothingOpens) {
    OpenWebPage("inn.example/nowhere");
    Frame();
    EXPECT_THAT(Message(), testing::EndsWith("\ninn.example/nowhere"));
}

TEST_F(SettingWindow, AsksBeforeThePlayerLeaves) {
    Tap("LogoutButton");
    Frame();
    EXPECT_EQ(Message(), ConstString.UI_LogoutWarningMsg);
    Tap("CancelButton");
    Frame();
    EXPECT_EQ(StoredLoginType(), LoginType::Local);

    Tap("LogoutButton");
    Frame();
    Tap("OKButton");
    Frame();
    EXPECT_EQ(StoredLoginType(), LoginType::Invalid);
    Tap("OKButton");
    EXPECT_TRUE(hasRestarted);
}

TEST_F(SettingWindow, AsksBeforeTheAccountGoes) {
    Tap("DeleteButton");
    Frame();
    TapAndTalk("OKButton");
    EXPECT_EQ(Message(), ConstString.UI_ResetAccountCompleteMsg);
    Tap("OKButton");
    EXPECT_TRUE(hasRestarted);
}

} // namespace inn
