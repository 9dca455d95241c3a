#include "tests/game/support/GameFixture.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "engine/pictures/ImageFile.h"
#include "engine/platform/Http.h"
#include "engine/platform/Screen.h"
#include "engine/program/Progress.h"
#include "engine/ui/Label.h"
#include "tests/game/support/AccountAgreement.h"
#include "tests/game/support/LostAnswers.h"
#include "tests/game/support/TimedScreen.h"
#include "tests/game/support/WindowAlbum.h"
#include "ui/windows/MainUiConnector.h"
#include "ui/windows/UiWindowStack.h"
#include "world/population/InnHeroCountManager.h"

#include <chrono>
#include <cstdio>
#include <cstdlib>
#include <fstream>
#include <thread>

namespace inn {

namespace {

const char* ShotsFolder() { return std::getenv("INN_SHOTS"); }

HeadlessSettings Device(bool isDrawn) {
    HeadlessSettings device{.IsDrawn = isDrawn || ShotsFolder(), .Language = "en"};
    if (const char* const size = std::getenv("INN_SIZE"))
        std::sscanf(size, "%dx%d", &device.Width, &device.Height);
    if (const char* const language = std::getenv("INN_LANGUAGE"))
        device.Language = language;
    return device;
}

} // namespace

GameFixture::GameFixture(const std::string& newAccount)
    : GameSurroundings(newAccount), EngineFixture(Play::Game, Device(IsDrawn)) {
    GameInstance::ServerURL = server.Address();
    auto& screen = engine.Platform().Screen;
    screen->SetWatched(false);
    if (const char* const file = std::getenv("INN_WINDOW_TIMES")) // tools/bench windows
        screen = std::make_unique<TimedScreen>(*screen, file);
    if (const char* const folder = ShotsFolder())
        KeepWindowAlbum(std::filesystem::path(folder) / "windows");
    auto& line = engine.Platform().Http;
    line = std::make_unique<LostAnswers>(std::move(line), server.Address());
    SetProgressListener({.OnState =
                             [this](std::string_view name) {
                                 if (name != "battle" && name != "reward")
                                     state = name;
                             },
                         .OnGiveUp = [this](std::string_view reason) { givenUp = reason; }});
    server.OnNewAccount([this](server::Account& account) {
        account.DiceSeed = 1; // the same drops and offers in every run
        // No calendar opens and no mail comes for attendance, unless a test seeds an empty record.
        account.Attendance.LastAttendRewardReceived = true;
        account.Attendance.NextCheckTime = UTCDateTime::Now().AddYears(10);
        for (const auto& change : std::exchange(seeds, {}))
            change(account);
    });
}

GameFixture::~GameFixture() {
    server.OnNewAccount({});
    SetProgressListener({});
}

void GameFixture::TearDown() {
    if (!HasFailure() && GameInstance::Instance && Game().IsGameStarted && !engine.IsQuitting())
        ExpectAgreement();
}

// --- The server's side

// Among what is meant to differ, until the next login: the game has not heard of such a change.
static constexpr auto seeded = "seeded";

void GameFixture::Seed(std::function<void(server::Account&)> change) {
    if (!userId)
        return seeds.push_back(std::move(change));
    server.EditAccount(userId, change);
    ExpectToDiffer(seeded);
}

server::Account GameFixture::Stored() { return server.StoredAccount(userId); }

void GameFixture::ExpectAgreement() {
    Settle();
    for (const Disagreement& found : CompareWithClient(server.StoredAccount(Player().AccountData.UserID)))
        if (!differing.contains(found.Name) &&
            !differing.contains(found.Name.substr(0, found.Name.find('/'))))
            ADD_FAILURE() << found.Name << " is " << found.OnClient << " on the client, but "
                          << found.OnServer << " on the server";
}

// --- The way in

void GameFixture::EnterInn() {
    ReachTitle();
    SignInAsGuest();
    Reach("inn");
    Settle();
}

void GameFixture::KillAndStartAgain() {
    GameInstance::RestartMainScene();
    Reach("title");
    Tap("TouchTheScreenTexture");
    Reach("inn");
}

void GameFixture::LogInAgain() {
    Settle();
    if (!differing.erase(seeded)) // a fresh login hides what the client has forgotten
        ExpectAgreement();
    KillAndStartAgain();
    Settle();
}

void GameFixture::ReachTitle() {
    engine.LoadScene("MainScene");
    Reach("title");
}

void GameFixture::SignInAsGuest() {
    Tap("TouchTheScreenTexture");
    Frame();
    Tap("GuestButton");
    Frame();
    Tap("OKButton");
}

void GameFixture::Reach(const std::string& wantedState) {
    for (int frames = 0; state != wantedState; ++frames) {
        if (frames == 60 * 60)
            throw std::runtime_error("The game stays at \"" + state + "\" and never reaches \"" +
                                     wantedState + "\". " + givenUp);
        Frame();
    }
    if (state != "inn")
        return;
    userId = Player().AccountData.UserID;
    // Nobody walks in and draws random numbers, unless a test resumes this.
    SceneObjects().InnHeroCountManager->StopManager();
}

// --- Time

void GameFixture::Settle() {
    constexpr int quietFrames = 3; // a callback's window opens a frame later, and may ask again
    int quiet = 0;
    AdvanceUntil([&] {
        quiet = engine.Platform().Http->Outstanding() > 0 ? 0 : quiet + 1;
        return quiet > quietFrames;
    });
}

void GameFixture::TapAndSettle(const char* name) {
    Tap(name);
    Settle();
}

void GameFixture::Confirm() {
    for (const char* const name : {"OKButton", "RightButton"})
        if (IsInReach(name))
            return TapAndSettle(name);
    TapAndSettle("ConfirmButton");
}

void GameFixture::ExpectNotice(std::string_view message) {
    EXPECT_EQ(Message(), message);
    Confirm();
}

Vec2 GameFixture::PlaceOf(const Object& object) const {
    return Vec2(Find("MainBaseUiPanel").ToLocal(object.Position()));
}

void GameFixture::TapOn(const Object& object) {
    ASSERT_TRUE(object.IsActive()) << object.Name();
    Tap(PlaceOf(object));
    Settle();
}

void GameFixture::TapTop(std::string_view name) {
    const Ref<Object> found = TopWindow()->Owner().Find(name, Match::Exact, Search::ActiveOnly);
    ASSERT_TRUE(found) << "The top window has no " << name;
    TapOn(*found);
}

void GameFixture::Swipe(Vec2 from, Vec2 way) {
    constexpr int frames = 6;
    Press(from);
    for (int frame = 0; frame < frames; ++frame)
        Drag(way / static_cast<float>(frames));
    Release();
}

void GameFixture::PassHours(double hours) {
    Settle();
    Clock().Advance(hours * 3600);
    Settle();
}

void GameFixture::AdvanceUntil(const std::function<bool()>& holds, double seconds) {
    for (int frames = 0; !holds(); ++frames) {
        if (frames > seconds * 60)
            throw std::runtime_error("What the test waits for has not come within " +
                                     std::to_string(seconds) + " s.");
        Frame();
    }
}

void GameFixture::AwaitChat(const std::function<bool()>& holds) {
    AdvanceUntil(
        [&] { return holds() || (std::this_thread::sleep_for(std::chrono::milliseconds(5)), false); });
}

// --- What the player sees

Ref<UiWindow> GameFixture::TopWindow() const { return MainUiConnector::Instance->WindowStack->Peek(); }

std::string GameFixture::Message() const {
    const Ref<UiWindow> top = TopWindow();
    const Ref<Object> label = top ? top->Owner().Find("MessageLabel") : nullptr;
    return label ? label->Get<Label>()->Text : "";
}

std::string GameFixture::TextOf(std::string_view label) const {
    for (const Ref<Object>& object : FindAll(label))
        if (const Ref<Label> shown = object->Get<Label>(); shown && shown->IsRunning())
            return shown->Text;
    throw std::runtime_error("No label " + std::string(label) + " is shown.");
}

void GameFixture::Screenshot(std::string_view name) {
    Screen& screen = *engine.Platform().Screen;
    screen.SetWatched(true);
    Frame();
    if (const char* const folder = ShotsFolder()) {
        std::filesystem::create_directories(folder);
        std::ofstream(std::filesystem::path(folder) / (std::string(name) + ".png"), std::ios::binary)
            << EncodePng(screen.Read());
    }
    screen.SetWatched(false);
}

} // namespace inn
