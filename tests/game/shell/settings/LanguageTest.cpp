#include "shell/settings/UiWinLanguageSettingPopup.h"
#include "tests/game/app/login/LoginFixture.h"

namespace inn {

class Languages : public LoginFixture {};

TEST_F(Languages, AreChangedByARestart) {
    const auto window = UiWinLanguageSettingPopup::Create();
    Frame();
    const auto isChosen = [&](LanguageType language) {
        return window->LanguageController->LanguageSprites[static_cast<std::size_t>(language)]->Name ==
               "ui_img_button_divideh";
    };
    EXPECT_TRUE(isChosen(LanguageType::English));
    Tap("Chinese"); // is not spoken
    Frame();
    Tap("OKButton");
    Tap("English");
    EXPECT_EQ(Stack().Count(), 1);
    Tap("Korean");
    Frame();
    EXPECT_TRUE(isChosen(LanguageType::Korean));
    EXPECT_FALSE(isChosen(LanguageType::English));
    EXPECT_EQ(Message(), "언어를 바꾸기 위해 게임을 다시 열게요.");
    EXPECT_EQ(settings.GetSettingValue(SettingTypes::Language), 1);
    Tap("OKButton");
    EXPECT_TRUE(hasRestarted);
}

} // namespace inn
