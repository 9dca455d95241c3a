#include "app/account/Currencies.h"
#include "app/login/windows/UiWinPopupChangeUserName.h"
#include "app/login/windows/UiWindowCreateNickName.h"
#include "data/texts/ConstString.h"
#include "tests/game/app/login/LoginFixture.h"

#include <gmock/gmock.h>

namespace inn {

class UserNames : public LoginFixture {
protected:
    using LoginFixture::LoginFixture;

    struct Try {
        const char* Name;
        const char* Button;
        const Text& Notice;
    };
    void Expect(const char* field, std::initializer_list<Try> tries) {
        for (const auto& [name, button, notice] : tries) {
            TypeInto(field, name);
            TapAndTalk(button);
            EXPECT_EQ(Message(), notice) << name;
            Tap("OKButton");
        }
    }
    AccountInfo Kept() {
        AccountInfo kept;
        Network().Account.Retrieve([&](const AccountInfo& info) { kept = info; });
        Talk();
        return kept;
    }
};

class FirstUserName : public UserNames {
protected:
    FirstUserName() : UserNames("new") {}
};

TEST_F(FirstUserName, IsFreeAndGoesWithTheTutorial) {
    SignInAsGuest();
    std::string given;
    UiWindowCreateNickName::Create(
        "token", [&](const std::string& token, const std::string& name) { given = token + " " + name; });
    Frame();
    Expect("UserIDText", {{"developer", "ConfirmButton", ConstString.UI_NotAllowDevNickname},
                          {"two words", "ConfirmButton", ConstString.UI_UserNameNotVerified},
                          {"Developer", "CheckButton", ConstString.UI_YouCanUseThatUserName}});
    EXPECT_EQ(given, "");
    TapAndTalk("ConfirmButton");
    EXPECT_EQ(given, "token Developer");
    EXPECT_EQ(Account().UserName(), "Developer");
    EXPECT_EQ(Kept().name, "Developer");
}

TEST_F(UserNames, AreChangedForGems) {
    SignInAsGuest();
    const std::int64_t gems = Account().GemCount;
    const int cost = VornhollowConstants.ChangeNameGemCost;
    UiWinPopupChangeUserName::Create();
    Frame();
    Expect("UserNameInput", {{"Innkeeper", "ConfirmButton", ConstString.UI_UserNameNotVerified},
                             {"Ella", "CheckButton", ConstString.UI_YouCanUseThatUserName}});
    TapAndTalk("ConfirmButton");
    EXPECT_EQ(Message(), ConstString.UI_UserNameChangedMsg);
    EXPECT_EQ(Account().UserName(), "Ella");
    EXPECT_EQ(Account().GemCount, gems - cost);
    EXPECT_EQ(Kept().name, "Ella");
    EXPECT_EQ(Kept().gem, gems - cost);
    Tap("OKButton");
    Frame();
    EXPECT_EQ(Stack().Count(), 0);

    // The paint has to dry.
    UiWinPopupChangeUserName::Create();
    Frame();
    Expect("UserNameInput", {{"Ellen", "ConfirmButton", Find<Label>("NickNameBlockDescriptionLabel").Text}});

    Account().GemCount = cost - 1;
    Tap("ConfirmButton");
    Frame();
    EXPECT_EQ(Message(), NotEnoughGem.ToText());
    EXPECT_EQ(Account().UserName(), "Ella");
}

} // namespace inn
