// The application object and what it owns, in the whole game.
#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "app/assets/ResourceManager.h"
#include "app/assets/TextureManagers.h"
#include "app/effects/WarmUpMaterialControl.h"
#include "app/files/SettingHolder.h"
#include "data/stages/StageSpecManager.h"
#include "engine/world/Flipbook.h"
#include "foundation/timers/InGameTimeEventManager.h"
#include "foundation/timers/RealTimeEventManager.h"
#include "shell/settings/UiWinSettingPopup.h"
#include "shell/title/MainTitlePanel.h"
#include "shell/title/WinMaintenanceNotificationForTitle.h"
#include "tests/game/support/GameFixture.h"
#include "ui/dialogs/UiWinMoreInfo.h"
#include "ui/windows/MainUiConnector.h"
#include "world/levels/LevelDataManager.h"

#include <gmock/gmock.h>

namespace inn {

namespace {

using testing::ElementsAre;
using testing::HasSubstr;

class Application : public GameFixture {
protected:
    static UiWindowStack& Stack() { return *MainUiConnector::Instance->WindowStack; }
    static PictureWidget& WidgetIn(const UiWindow& window) {
        return Object::Make("Picture", window.PanelContents).Add<PictureWidget>();
    }
    static void Show(const IconResourceManager& icons, PictureWidget& widget, std::string name) {
        SceneObjects().ResourceManager->Start(icons.SetTextureCoroutine(widget, std::move(name)));
    }
    static Ref<UiWindow> AnyWindow() { return WinMaintenanceNotificationForTitle::Create(9, 5); }
};

TEST_F(Application, KeepsIconsUntilTheLastWindowHasClosed) {
    ReachTitle();
    AnyWindow();
    Frame();
    Screenshot("maintenance");
    EXPECT_EQ(TextOf("MaintenanceTimeLabel"), "~ 09:05");
    PictureWidget& widget = WidgetIn(*AnyWindow());
    const IconResourceManager& icons = *Game().ItemIconTextureResourceManager;
    Show(icons, widget, "Intro_Inn");
    const std::weak_ptr<const Picture> first = widget.Picture;
    Show(icons, widget, "intro_cellar");
    Frame();
    Stack().CloseTopWindow();
    Advance(0.1);
    EXPECT_FALSE(first.expired());
    Stack().CloseTopWindow();
    Advance(0.1);
    EXPECT_TRUE(first.expired());
}

TEST_F(Application, LetsWindowsWaitForPicturesAndPicturesForTheTables) {
    ReachTitle();
    TextureResourceAllocationPendingList& pending = *Game().TextureResourceAllocationPendingList;
    pending.ReserveAllocation("large");
    pending.ReserveAllocation("large");
    pending.RemoveReservation("large");
    const Ref<UiWindow> window = AnyWindow();
    PictureWidget& widget = WidgetIn(*window);
    SceneObjects().ResourceManager->LoadPatchDone = false;
    Show(*Game().FaceIconTextureResourceManager, widget, "intro_inn");
    Advance(0.3);
    EXPECT_EQ(window->CurrentState(), UiWindow::WindowState::Opening);
    EXPECT_FALSE(widget.Picture);

    pending.RemoveReservation("large");
    SceneObjects().ResourceManager->LoadPatchDone = true;
    Advance(0.2);
    EXPECT_EQ(window->CurrentState(), UiWindow::WindowState::Open);
    EXPECT_TRUE(widget.Picture);

    Show(*Game().FaceIconTextureResourceManager, widget, "Nobody");
    EXPECT_THAT(TakeReports(), ElementsAre(HasSubstr("No such asset! nobody")));
    const Ref<UiWindow> next = AnyWindow();
    Frame();
    EXPECT_EQ(next->CurrentState(), UiWindow::WindowState::Open) << "Nobody waits for what is missing.";
}

TEST_F(Application, ReportsItsFirstErrorButNoneOfTheDrivers) {
    ReachTitle();
    const Text& key = Player().AccountData.APIKey;
    for (const auto& [error, isReported] :
         {std::pair{"Desired shader compiler platform 4 is missing", false}, {"A mug is broken", true}}) {
        Report(Severity::Error, error);
        Settle();
        EXPECT_EQ(!key.IsMissing(), isReported) << "A report empties the key, so that no other follows.";
        EXPECT_THAT(TakeReports(), ElementsAre(HasSubstr(error)));
    }
}

TEST_F(Application, ShowsTheStudiosLogoForTwoSeconds) {
    ReachTitle();
    CILoader& logo = *MainTitlePanel::Instance->StudioLogo;
    logo.Start(logo.ShowQuorvCI());
    Advance(1.9);
    EXPECT_EQ(logo.CITexture->Alpha, 1);
    Advance(0.2);
    EXPECT_EQ(logo.CITexture->Alpha, 0);
}

TEST_F(Application, KeepsItsPlayerOnAnotherServer) {
    ReachTitle();
    Player().AccountData.UserID = 7;
    Game().ResetNetworkEnvironment(server.Address(), true);
    EXPECT_EQ(Player().AccountData.UserID, 7);
    EXPECT_TRUE(Game().IsAppleReview);
    SignInAsGuest();
    Reach("inn");
}

TEST_F(Application, ExplainsItsRoomsAndLetsFiguresBlink) {
    EnterInn();
    const auto window = UiWinMoreInfo::Create(*Player().LevelManager->FindLevel(LevelType::Pub));
    Settle();
    Screenshot("more-info");
    EXPECT_THAT(window->InfoText->Text->Text, HasSubstr("commission"));
    TapAndSettle("ConfirmButton");
    EXPECT_FALSE(TopWindow());
    UiWinSettingPopup::Create();
    Settle();
    Screenshot("settings");
    TapAndSettle("DataTransferButton");
    TapAndSettle("ConfirmButton");
    Screenshot("transfer-code");
    Stack().CloseAllWindowStack();

    auto& figure = Object::Make("Figure").Add<Flipbook>();
    const auto isLit = [&] { return figure.Material().Picture("_MainTex") != nullptr; };
    bool isDone = isLit();
    WarmUpMaterialControl(figure, "Figure", "dragon_glow", [&] { return isDone; }).StartToChange();
    for (const auto& [seconds, lit] : {std::pair{0.9, true}, {0.3, false}, {0.45, true}}) {
        Advance(seconds);
        EXPECT_EQ(isLit(), lit) << seconds;
    }
    isDone = true;
    Frame();
    EXPECT_FALSE(isLit());
}

class ApplicationOfATool : public EngineFixture {};

TEST_F(ApplicationOfATool, HasAllTablesAtOnceAndWithoutAServer) {
    Object& scene = Object::Make("GlobalObjects");
    auto& holder = scene.Add<GlobalObjectHolder>();
    holder.SettingHolder = scene.Add<SettingHolder>();
    holder.InGameTimeEventManager = scene.Add<InGameTimeEventManager>();
    holder.RealTimeEventManager = scene.Add<RealTimeEventManager>();
    GameInstance::InitializeForSkillTest();
    EXPECT_EQ(Game().SpecLoadedCount, GameInstance::SpecLoadedCountMax);
    EXPECT_EQ(GameInstance::GetStageSpecManager(StageType::Scenario)->FindByIndex(16).UniqueName,
              "Scenario01_16");
    Frame();
}

} // namespace

} // namespace inn
