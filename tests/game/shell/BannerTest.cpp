#include "tests/game/shell/MenuFixture.h"

#include "engine/core/Bindable.h"
#include "quests/banners/UiSysMsgLevelUp.h"
#include "quests/banners/UiSysMsgRequestClear.h"
#include "ui/banners/UiSystemMessageController.h"
#include "ui/dialogs/UiWinSimpleNotification.h"

namespace inn {

class Banners : public MenuFixture {
protected:
    UiSystemMessageController& Controller() { return *MainUiConnector::Instance->SystemMessageController; }
    void Announce(const char* name, UiSystemMessageBase::Kind kind = UiSystemMessageBase::Kind::QuestClear) {
        auto& banner = Object::Make(name).Add<UiSystemMessageBase>();
        banner.MessageType = kind;
        Controller().AddSystemMessage(banner);
    }
    // The names of those that are seen.
    std::string Seen() {
        std::string names;
        for (const Object* const banner : Controller().Owner().Children())
            if (banner->IsActive())
                names += banner->Name() + " ";
        return names;
    }
};

TEST_F(Banners, WaitForTheirTurn) {
    Announce("first");
    Announce("second");
    Announce("other", UiSystemMessageBase::Kind::SlotReward);
    Time().SetScale(0);
    Advance(2);
    EXPECT_EQ(Seen(), "");
    Controller().SetStarted();
    EXPECT_EQ(Seen(), "first other ");
    Advance(1.3);
    EXPECT_EQ(Seen(), "second ");
    Announce("third");
    Advance(1);
    EXPECT_EQ(Seen(), "third ");
    Advance(1.3);
    EXPECT_EQ(Seen(), "");
}

TEST_F(Banners, TellOfANewLevel) {
    SignIn({{.level = 1}});
    account.AddPlayerExp(10); // during the start
    Controller().SetStarted();
    EXPECT_EQ(Find<Label>("Level").Text, "Level 2");
    UiSysMsgRequestClear::CreateAndPushMessage("A commission is done"); // after it, not over it
    Advance(0.5);
    EXPECT_EQ(Seen(), "UiSysMsgLevelUp(Clone) ");
    Advance(3);
    EXPECT_EQ(Seen(), "UiSysMsgRequestClear(Clone) ");
    Advance(3);
    UiSysMsgLevelUp::CreateAndPushMessage(3, Note("hidden"));
    Advance(3);
    EXPECT_EQ(TakeHeard(), "");
    Advance(0.3);
    EXPECT_EQ(TakeHeard(), "hidden ");
}

TEST_F(Banners, AreOneLineWhileAWindowIsOpen) {
    Controller().SetStarted();
    UiWinSimpleNotification::CreateA1("Read me");
    UiSysMsgRequestClear::CreateAndPushMessage("A commission\nis done");
    Advance(0.5);
    EXPECT_EQ(Find<Label>("Line/Words").Text, "A commission is done");
    EXPECT_FALSE(Find("UiSysMsgRequestClear(Clone)/Board").IsActive());
    PressBack();
    Advance(0.5);
    EXPECT_TRUE(Find("UiSysMsgRequestClear(Clone)/Board").IsActive());
}

} // namespace inn
