#include "tests/game/support/RandomPlayer.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/account/Currencies.h"
#include "app/account/PlayerData.h"
#include "battle/IDungeonController.h"
#include "data/texts/ConstString.h"
#include "engine/platform/Http.h"
#include "engine/platform/Screen.h"
#include "engine/platform/SystemClock.h"
#include "engine/program/FastRun.h"
#include "engine/ui/Label.h"
#include "engine/ui/Root.h"
#include "engine/ui/TextInput.h"
#include "engine/ui/TouchBox.h"
#include "engine/world/Collider.h"
#include "engine/world/Reach.h"
#include "foundation/time/TimeManager.h"
#include "items/payment/UiWinSimpleConfirmUse.h"
#include "net/SignedToken.h"
#include "quests/tutorial/TutorialManager.h"
#include "server/guilds/Exploration.h"
#include "tests/game/support/AccountAgreement.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/windows/MainUiConnector.h"
#include "ui/windows/UiWindowStack.h"
#include "world/population/InnHeroCountManager.h"

#include <algorithm>
#include <cstdlib>
#include <limits>

namespace inn {

namespace {

// In the settings, they end the session on purpose.
constexpr std::string_view waysOutOfTheGame[] = {"LogoutButton", "DeleteButton", "LanguageButton",
                                                 "DataTransferButton", "Connect"};
// What may differ after a request has been refused, until the next login. The client tells some things
// without waiting to hear of them, and books others only when a second request is answered.
constexpr struct {
    std::string_view Path, Lags;
} takenOnTrust[] = {
    {"/pubrequest/fail", "commissions/"},
    {"/mainquest/fail", "main quest/"},
    {"/quest/resetweeklymission", "Weekly"},
    // A fight in the arena counts when its result is shown.
    {"/arena/status", "commissions/"},
    {"/arena/status", "main quest/progress"},
    {"/arena/selectleaderboard", "commissions/"},
    {"/arena/selectleaderboard", "main quest/progress"},
    {"/stamina/updateandgetstamina", "stamina"},
    {"/friend/getfriendsystemdata", "friendship points"},
    {"/friend/enquiryallfriend", "friendship points"},
    {"/attendcheck/updateandget", "days attended"},
};

constexpr std::string_view typedTexts[] = {"Ella",      "Mortimer", "a{1}", "[FF0000]GM",
                                           "여관 주인", " ",        "-1",   "199"};

// To what is only good for a time, by what is touched. Those of the inn's rooms begin in the menu.
using enum ScreenType;
constexpr std::string_view scroll = "scroll"; // a list, perhaps
constexpr std::string_view work = "work";     // that goes on there: its end is bought, or it is given up
const struct {
    ScreenType View;
    std::vector<std::string_view> Steps;
} ways[] = {
    {Inn, {"_GameRoom", "ClearingHouseTab", scroll, "PurchaseButton"}},
    {Inn, {"_GameRoom", "GuestTab", "StartButton", "/StandardIcon", "/ConfirmButton", work}},
    {Inn, {"_Bedroom", "StartButton", "/StandardIcon", "/ConfirmButton", work}},
    {Inn, {"_Library", "ReinforceTab", "StartButton", "/StandardIcon", "/ConfirmButton", work}},
    {Inn,
     {"_Restaurant", "Recipe", "ProduceButton", "/StandardIcon", "Plus", "/ConfirmButton", "WorkingTab",
      work}},
    {Inn,
     {"_AlchemyRoom", "Recipe", "ProduceButton", "/StandardIcon", "Plus", "/ConfirmButton", "WorkingTab",
      work}},
    {Inn, {"_TrainingRoom", "TrainingTab", "StartButton", "/StandardIcon", "/ConfirmButton", work}},
    {Inn,
     {"_Blacksmith", "ForwardTab", "ModifyTab", "StartButton", "SelectEquipmentButton", "/StandardIcon",
      "/ConfirmButton", "SelectHeroButton", "/StandardIcon", "/ConfirmButton", "/ConfirmButton", work}},
    {Inn, {"_Pub", "RefreshButton"}},
    {Inn, {"_Pub", scroll, "ReceiveButton", "Button", "Button"}},
    {Inn, {"_Pub", "CompleteButton"}},
    {Inn, {"_CashShop", "TabButton", scroll, "PurchaseButton"}},
    {Inn, {"_JewelShop", "TabButton", scroll, "PurchaseButton", "/RightButton", "AgainButton"}},
    {Inn, {"MenuCategory_Guild/", "Tab", "Button", "Button"}},
    {Inn,
     {"MenuCategory_Guild/", "ReinforceTab", "StartButton", "/StandardIcon", "/ConfirmButton", "Button"}},
    {Inn, {"MenuCategory_Guild/", "ShopButton", scroll, "PurchaseButton"}},
    {Inn, {"MenuCategory_Quest/", "Tab", scroll, "RewardButton"}},
    {Inn, {"MenuCategory_CashShop/", "TabButton", scroll, "PurchaseButton"}},
    {Inn, {"MailButton", "Tab", "Button"}},
    {Inn, {"AdventPrepare", "Button", "Button"}},
    {Inn, {"/StaminaCounter"}},
    {Exploration,
     {"FlagButton", "PartyModifyButton", "/StandardIcon", "/StandardIcon", "/RightButton", "/EnterButton",
      "ImmediateComplete"}},
    {Exploration, {"RecallButton"}},
    {ScenarioDungeon, {"WeeklyButton", "ResetButton"}},
    {ScenarioDungeon,
     {"WeeklyButton", "/EnterButton", "PartySettingButton", "InventoryIcon/", "/RightButton",
      "/EnterButton"}},
    {ScenarioDungeon, {"InfiniteButton", "Round"}},
    {ScenarioDungeon, {"InfiniteButton", "/ShopButton", "PurchaseButton"}},
    {ScenarioDungeon,
     {"InfiniteButton", "/EnterButton", "PartySettingButton", "InventoryIcon/", "/RightButton",
      "/EnterButton"}},
    {ScenarioDungeon,
     {"/PvpButton", "/EnterButton", "PartySettingButton", "InventoryIcon/", "/RightButton", "/EnterButton"}},
    {ScenarioDungeon,
     {"HonorPvpButton", "/EnterButton", "/EnterButton", "PartySettingButton", "InventoryIcon/",
      "/RightButton", "/EnterButton", "RefreshButton", "/RightButton", "/EnterButton"}},
    {ScenarioDungeon, {"GuildRaidButton", "ExploreTabButton", "ExploreButton", "Button", "Button"}},
    {ScenarioDungeon,
     {"GuildRaidButton", "BossTabButton", "EnterBattleButton", "PartySettingButton", "InventoryIcon/",
      "/RightButton", "/EnterButton"}},
    {ScenarioDungeon, {"GuildRaidButton", "BossTabButton", "EnterCountRefreshButton"}},
    {ScenarioDungeon,
     {"EventDungeon", "/EnterButton", "PartySettingButton", "InventoryIcon/", "/RightButton",
      "/EnterButton"}},
    {ScenarioDungeon,
     {"AdventDungeon", "View/", "/EnterButton", "PartySettingButton", "InventoryIcon/", "/RightButton",
      "/EnterButton"}},
};

bool Contains(std::string_view text, std::string_view part) { return text.find(part) != text.npos; }

bool IsDull(std::string_view name) {
    return Contains(name, "Close") || Contains(name, "Cancel") || Contains(name, "Shield");
}

bool IsFighting() { return ModuleDungeonControllerProcedure::DungeonControllerByPlayingStatus(); }

ScreenType CurrentView() { return MainUiConnector::Instance->CurrentView; }

} // namespace

// Holds some answers back for seconds of the game's time, loses some, and has the server refuse others. Now
// and then it is dead from such a loss on, until the game starts again. The chat's polls bring nothing.
class RandomPlayer::UnreliableLine : public Http {
public:
    UnreliableLine(RandomPlayer& player, std::unique_ptr<Http> line)
        : player(player), line(std::move(line)) {}

    std::uint64_t Send(HttpRequest request, Callback callback) override {
        if (request.IsLongPoll) { // no clock waits for its answer, so that it would come in any frame
            constexpr int second = 60;
            poll = {--lastUnsent, second, false, [=] { callback({.Status = 200, .Body = noMessages}); }};
            return lastUnsent;
        }
        request.Headers.emplace_back(clockHeader, std::to_string(player.Clock().UniversalTicks()));
        const std::string path = request.Address.substr(GameInstance::ServerURL.size());
        const bool isOfTheGame = GameInstance::Instance && Game().IsGameStarted && request.IsPost &&
                                 !path.starts_with("/ChatServer");
        if (!isOfTheGame)
            return line->Send(std::move(request), std::move(callback));
        if (isDead)
            return Answer({.Failure = HttpFailure::NoConnection}, callback);
        const bool isRepeated = std::exchange(lastRequest, path + request.Body) == lastRequest;
        if (player.Chance(0.06) && !isRepeated) // one that was done is answered
            return Refuse(path, callback);
        const bool isLost = player.Chance(0.06);
        isDead = isLost && player.Chance(0.15);
        player.mayRestart |= isDead;
        player.Note("  " + path + (isDead ? ", the last" : isLost ? ", lost" : ""));
        const int frames = player.Chance(0.08) ? static_cast<int>(player.Between(10, 150)) : 0;
        const auto id = std::make_shared<std::uint64_t>();
        return *id = line->Send(std::move(request), [=, this](HttpReply reply) {
            if (reply.Headers.contains("failuretype"))
                player.Note("  refused: " + reply.Headers["failuretype"]);
            if (const Text& key = Player().AccountData.APIKey; reply.Status == 200 && !key.IsMissing())
                player.HearOfEnds(ReadSignedToken(reply.Body, key));
            if (isLost)
                reply = {.Failure = HttpFailure::Cut};
            losses = reply.Failure == HttpFailure::None ? 0 : losses + 1; // the fixture's line has its own
            player.mayRestart |= losses > mostRepeats;
            held.push_back({*id, frames, false, [=] { callback(reply); }});
        });
    }
    void Mend() { isDead = false; }
    void Cancel(std::uint64_t request) override {
        line->Cancel(request);
        std::erase_if(held, [=](const Held& answer) { return answer.Request == request; });
        if (poll && poll->Request == request)
            poll.reset();
    }
    void Poll() override {
        line->Poll();
        while (!held.empty() && held.front().Frames-- <= 0) {
            const Held answer = std::move(held.front());
            held.pop_front();
            player.mayRestart |= answer.IsRefusedOnPurpose && TutorialManager::IsPlaying();
            answer.Deliver();
        }
        if (poll && poll->Frames-- <= 0)
            std::exchange(poll, {})->Deliver();
    }
    int Outstanding() const override { return line->Outstanding() + static_cast<int>(held.size()); }
    void AwaitAnswers() override { line->AwaitAnswers(); }

private:
    struct Held {
        std::uint64_t Request;
        int Frames;
        bool IsRefusedOnPurpose;
        std::function<void()> Deliver;
    };

    // Without the server. Its ids are none that a request gets.
    std::uint64_t Answer(HttpReply reply, const Callback& callback, bool isRefusedOnPurpose = false) {
        held.push_back({--lastUnsent, 0, isRefusedOnPurpose, [=] { callback(reply); }});
        return lastUnsent;
    }

    // For a reason that is told, and after which nothing is sent again.
    std::uint64_t Refuse(const std::string& path, const Callback& callback) {
        player.Note("  " + path + ", refused");
        for (const auto& [told, lags] : takenOnTrust)
            if (told == path)
                player.lagging.push_back(lags);
        return Answer({.Status = 400, .Headers = {{"failuretype", "CouchbaseLockFailed"}}}, callback, true);
    }

    RandomPlayer& player;
    std::unique_ptr<Http> line;
    std::deque<Held> held;
    std::optional<Held> poll;             // the chat's, which nobody waits for
    static constexpr int mostRepeats = 3; // after which the client gives up
    static constexpr auto noMessages = R"({"ReturnValue":{"GeneralChannelMessages":[]}})";

    bool isDead = false;
    int losses = 0; // in a row
    std::string lastRequest;
    std::uint64_t lastUnsent = std::numeric_limits<std::uint64_t>::max();
};

RandomPlayer::RandomPlayer(const std::string& newAccount, unsigned seed)
    : GameFixture(newAccount), dice(seed), nextWay(seed) {
    auto unreliable = std::make_unique<UnreliableLine>(*this, std::move(engine.Platform().Http));
    line = unreliable.get();
    engine.Platform().Http = std::move(unreliable);
    if (std::getenv("INN_PROGRAM")) {
        program = std::make_unique<server::ServerProgram>(newAccount);
        GameInstance::ServerURL = program->Address();
        Clock().SetUniversalTicks(SystemClock().UniversalTicks()); // the server's, which never goes back
    }
}

void RandomPlayer::Play(int moves) {
    constexpr int movesBetweenRests = 120;
    if (state != "inn")
        EnterInn();
    raidSeason = server::RaidSeason();
    try {
        for (int move = 1; move <= moves; ++move) {
            Move();
            Check();
            if (move % movesBetweenRests == 0 || move == moves)
                ComeToRest();
        }
    } catch (const std::exception& failure) {
        Fail(failure.what());
    }
}

// --- Moves

void RandomPlayer::Move() {
    SceneObjects().InnHeroCountManager->ResumeManager(); // heroes come and go, which the fixture stops
    if (Chance(0.002)) {
        Note("the game is killed"); // whatever is under way
        mayRestart = true;
        GameInstance::RestartMainScene();
    } else if (Chance(0.002)) {
        RestartServer();
    } else if (TopWindow() && Chance(IsAsked() ? 0.35 : 0.03)) {
        OutlastAnEnd();
    } else if (Chance(0.05) && !TutorialManager::IsPlaying() && !IsFighting()) {
        Linger();
    } else if (Chance(0.008)) {
        StayAway(Chance(0.7) ? Between(0.05f, 3) : Between(3, 30));
    } else if (Chance(0.025) && !TutorialManager::IsPlaying()) {
        Chance(0.35) && !IsFighting() ? SetOutForBattle() : SetOutForARoom();
    } else if (Chance(0.04)) {
        PressBack();
    } else if (Chance(TopWindow() ? 0.04 : 0.2)) {
        DragSomewhere();
    } else {
        TouchSomething();
    }
    Wait(Chance(0.15) ? 0 : Chance(0.95) ? 0.2 : 3);
}

void RandomPlayer::StayAway(double hours, double secondsBack) {
    Note(Format("is away for {0:0.0} hours", hours));
    auto& hand = dynamic_cast<HeadlessInput&>(*engine.Platform().Input);
    Settle();
    hand.IsAway = true;
    Frame();
    Clock().Advance(hours * 3600);
    hand.IsAway = false;
    Advance(secondsBack);
}

// --- What ends while a window is open

// Every time to come that an answer names: of an event, a subscription, a work, a list, a season.
void RandomPlayer::HearOfEnds(std::string_view text) {
    for (std::size_t at = 0; (at = text.find("\"20", at)) != text.npos; ++at)
        if (const auto time = UTCDateTime::TryParse(text.substr(at + 1, text.find('"', at + 1) - at - 1)))
            ends.insert(*time);
}

UTCDateTime RandomPlayer::SomeEnd() {
    constexpr int daysAhead = 32;
    const UTCDateTime soon = TimeManager::Now().AddSeconds(5), midnight = soon.MakeYMD().AddDays(1);
    ends.erase(ends.begin(), ends.lower_bound(soon));
    const auto named = std::distance(ends.begin(), ends.lower_bound(soon.AddDays(daysAhead)));
    if (named > 0 && Chance(0.5))
        return *std::next(ends.begin(), dice() % named);
    if (Chance(0.1))
        return UTCDateTime(soon.Year(), soon.Month(), 1).AddMonths(1);
    return midnight.AddDays(Chance(0.6) ? 0 : dice() % 7);
}

// Whoever agrees to a question a moment after something has ended gets what it says, or is told. Some sleep
// until then, some watch the end come, and some agree in the last instant.
void RandomPlayer::WaitFor(UTCDateTime end) {
    Note(Format("waits with {0} for {1}", NameOfTop(), end)); // tools/shake counts them
    const double early = Chance(0.3) ? -1 : Between(0.1f, 3);
    StayAway((end - TimeManager::Now()).TotalHours() - early / 3600,
             std::max(early, 0.0) * Between(0.8f, 1.6f) + 0.1);
    StayInTheGame();
}

void RandomPlayer::OutlastAnEnd() {
    WaitFor(SomeEnd());
    if (!TopWindow())
        return;
    const auto* const question = As<UiWinSimpleConfirmUse>(*TopWindow());
    const Currency& money = CurrencyOf(question ? question->Cost->CostType : CostType::None);
    const int price = question ? question->Cost->Amount : 0;
    const auto balance = [&] { return money.Balance ? money.Balance(Player().AccountData) : 0; };
    const auto before = balance();
    Agree();
    if (!question)
        return;
    Wait(0.2);
    Settle();
    StayInTheGame();
    if (before - balance() > price)
        throw std::runtime_error(
            Format("A question named {0}, and {1} were paid", price, before - balance()));
}

void RandomPlayer::Agree() {
    for (const std::string_view yes : {"/OKButton", "/RightButton", "/ConfirmButton", "Receive", "Reward",
                                       "Complete", "Purchase", "Buy", "Enter", "Start", "Refresh", "Get"})
        if (TouchSomething(yes))
            return;
}

void RandomPlayer::Wait(double seconds) {
    Advance(seconds);
    StayInTheGame();
}

std::string RandomPlayer::NameOf(const Object& object) const {
    const Ref<UiWindow> window = object.GetInParents<UiWindow>();
    return Format("{0}: {1}/{2}", window ? window->Class().Name() : "",
                  object.Parent() ? object.Parent()->Name() : "", object.Name());
}

bool RandomPlayer::TouchSomething(std::string_view named) {
    std::vector<std::pair<double, Ref<Object>>> offers; // the one that waits least wins
    const auto offer = [&](const Component& touchable) {
        Object& object = touchable.Owner();
        const std::string name = NameOf(object);
        if (!Contains(name, named) ||
            (std::ranges::count(waysOutOfTheGame, object.Name()) > 0 && Contains(name, "Setting")))
            return;
        const double weariness = (1.0 + touches[name]) * (IsDull(object.Name()) ? 4 : 1);
        offers.emplace_back(std::exponential_distribution(1 / weariness)(dice), object);
    };
    for (Object* const root : engine.Roots()) {
        for (const Ref<TouchBox>& box : root->GetAllInChildren<TouchBox>())
            offer(*box);
        if (!TopWindow())
            for (const Ref<Collider>& collider : root->GetAllInChildren<Collider>())
                offer(*collider);
    }
    std::ranges::sort(offers, {}, [](const auto& offer) { return offer.first; });
    for (const auto& [wait, object] : offers)
        if (const auto reach = ReachOf(*object); reach.IsFree) {
            Touch(*object, reach.Pixel);
            return true;
        }
    Wait(0.5);
    return false;
}

void RandomPlayer::Touch(Object& object, Vec2 pixel) {
    const bool isLong = Chance(0.04);
    const Ref<TextInput> field = object.Get<TextInput>();
    Note((isLong ? "holds " : "taps ") + NameOf(object));
    ++touches[NameOf(object)];
    const Screen& screen = *engine.Platform().Screen;
    const Vec2 size(screen.Width(), screen.Height());
    Press((pixel - size * 0.5f) * (Root::Width / size.x));
    if (isLong)
        Advance(1);
    Release();
    if (field) {
        if (Chance(0.8))
            field->Value.clear();
        Type({}, typedTexts[dice() % std::size(typedTexts)]);
        Type({Key::Confirm});
    }
}

void RandomPlayer::DragSomewhere() {
    const Vec2 from(Between(-300, 300), Between(-400, 400));
    const float length = Between(30, 90) * (Chance(0.5) ? 1 : -1);
    DragBy(from, Chance(0.4) ? Vec2(length, 0) : Vec2(0, length));
}

void RandomPlayer::DragBy(Vec2 from, Vec2 step) {
    Note(Format("drags from {0}, {1} by six times {2}, {3}", from.x, from.y, step.x, step.y));
    Press(from);
    for (int steps = 0; steps < 6; ++steps)
        Drag(step);
    Release();
}

void RandomPlayer::PressBack() {
    Note("presses back");
    Type({Key::Back});
}

void RandomPlayer::StayInTheGame() {
    if (!GameInstance::Instance || !Game().IsGameStarted) {
        if (!mayRestart && !hasServerRestarted)
            throw std::runtime_error("The game has gone back to its title by itself");
        Note("the game starts again");
        mayRestart = hasServerRestarted = false;
        line->Mend();
        givenUp.clear();
        lagging.clear(); // not what the login itself is refused
        Reach("title");
        Tap("TouchTheScreenTexture");
        Reach("inn");
    }
    if (ConstString.UI_ApplicationExitMsg != Message())
        return;
    Advance(0.1);
    Game().IsExit = false;
    if (ConstString.UI_ApplicationExitMsg == Message()) // or else the end of a run has closed it
        TopWindow()->Hide();
}

// --- Errands. Chance alone hardly ever gets as far as a battle or a room's work, so that these lead the way.

// It is no window of the stack.
bool RandomPlayer::IsChatOpen() const { return IsInReach("WinChat(Clone)/CloseButton"); }

// From somewhere else each time: a swipe that begins on a button is the button's.
void RandomPlayer::SwipeOn() {
    DragBy({250, Between(-300, 300)}, {-80, 0});
    Wait(0.6);
}

void RandomPlayer::GoTo(ScreenType view) {
    for (int steps = 0; steps < 12 && (TopWindow() || IsChatOpen() || CurrentView() != view); ++steps) {
        TopWindow() || IsChatOpen() ? PressBack() : SwipeOn();
        Wait(0.2);
    }
}

void RandomPlayer::Follow(std::initializer_list<std::string_view> way) {
    for (const std::string_view named : way)
        if (TouchSomething(named))
            Wait(named.starts_with("MenuCategory") ? 0.6 : 0.2);
}

void RandomPlayer::SetOutForARoom() {
    Note("sets out for a room");
    GoTo(ScreenType::Inn);
    Follow({"MenuCategory_Inn/", "MenuItem_", "StartButton", "/StandardIcon", "ProduceButton"});
}

// A question goes by what it says.
std::string RandomPlayer::NameOfTop() const {
    std::string text = IsAsked() ? Message() : std::string(TopWindow()->Class().Name());
    std::ranges::replace(text, '\n', ' ');
    return text;
}

bool RandomPlayer::IsAsked() const {
    return TopWindow() && As<UiDialog>(*TopWindow()) && !As<UiWinSimpleNotification>(*TopWindow());
}

// Goes one of the ways, lets something end at one of its steps or at the question that it leads to, and
// agrees.
void RandomPlayer::Linger() {
    const auto& [view, steps] = ways[nextWay++ % std::size(ways)];
    const std::size_t pause = Chance(0.5) ? steps.size() : 1 + dice() % steps.size();
    Note(Format("sets out for {0} {1}, and lingers after {2} steps", steps[0], steps.back(), pause));
    GoTo(view);
    if (steps[0].starts_with('_'))
        Follow({"MenuCategory_Inn/"});
    for (std::size_t step = 0; step < steps.size(); ++step) {
        if (step == pause && TopWindow())
            WaitFor(SomeEnd());
        if (steps[step] == scroll)
            for (int drags = Between(0, 4); drags > 0; --drags)
                DragBy({0, -100}, {0, 80});
        else if (TouchSomething(steps[step] != work ? steps[step]
                                : Chance(0.5)       ? "InstantComplete"
                                                    : "CancelWork"))
            Wait(0.4);
        if (TopWindow() && As<UiWinSimpleNotification>(*TopWindow())) {
            Agree(); // nobody lingers there
            Wait(0.4);
        }
    }
    if (pause == steps.size() && TopWindow())
        OutlastAnEnd();
    else if (IsAsked())
        Agree();
}

void RandomPlayer::SetOutForBattle() {
    constexpr std::string_view gates[] = {"/Flag", "/Flag", "WeeklyButton", "InfiniteButton", "PvpButton"};
    Note("sets out for a battle");
    GoTo(ScreenType::ScenarioDungeon);
    Follow({gates[dice() % std::size(gates)], "EnterButton"});
    if (!IsInReach("PartySettingButton"))
        Follow({"EnterButton"});
    Follow({"PartySettingButton"});
    for (int heroes = 0; heroes < 4 && !IsInReach("PartySettingButton"); ++heroes)
        Follow({"InventoryIcon/"});
    Follow({"Modification: Buttons/RightButton", "/EnterButton"});
}

// --- Checks

// Empty at rest.
std::string RandomPlayer::WhatGoesOn() {
    if (const TutorialManager& tutorials = *SceneObjects().TutorialManager; TutorialManager::IsPlaying())
        return Format("{0} is at step {1}", tutorials.CurrentTutorialName(), tutorials.SequenceIndex() + 1);
    if (IsFighting())
        return "a battle goes on";
    if (TopWindow())
        return "a window is open";
    if (engine.Platform().Http->Outstanding() > 0)
        return "a request is under way";
    return ReachOf(Find("MainTopPanel/StaminaCounter")).Obstacle;
}

// As one who wants to leave: the back key, the flag in a battle, and else whatever there is.
void RandomPlayer::StepTowardsRest(bool mayGiveUp) {
    if (mayGiveUp && !TopWindow() && IsInReach("ExitButtonObject")) {
        Note("gives up");
        Tap("ExitButtonObject");
        Advance(0.2);
        if (IsInReach("OKButton"))
            Tap("OKButton");
    } else if (IsChatOpen() && Chance(0.5)) {
        PressBack();
    } else if (!TopWindow() && IsFighting() && Chance(0.7)) {
        if (CurrentView() != ScreenType::ScenarioDungeon)
            SwipeOn();
    } else if (TopWindow() && Chance(TutorialManager::IsPlaying() ? 0.1 : 0.6)) {
        PressBack();
    } else if (Chance(0.1)) {
        DragSomewhere();
    } else {
        TouchSomething();
    }
    Wait(0.5);
}

void RandomPlayer::ComeToRest() {
    FindRest();
    if (const int season = server::RaidSeason(); season != raidSeason) {
        raidSeason = season;
        lagging.push_back("guild work/"); // explorers came home
    }
    CheckAgreement();
    while (!lagging.empty()) {
        lagging.clear();
        KillAndStartAgain();
        Settle();
        hasServerRestarted = false;
        FindRest(); // the line may have died meanwhile
        CheckAgreement();
    }
}

void RandomPlayer::FindRest() {
    constexpr int patience = 600;
    Note("wants to rest");
    const int watched = Chance(0.5) ? 120 : 0; // steps for a battle to end by itself
    std::string last;
    for (int steps = 0; !WhatGoesOn().empty(); ++steps) {
        if (std::exchange(last, WhatGoesOn()) != WhatGoesOn() && TutorialManager::IsPlaying()) // it gets on
            steps = 0;
        if (steps == patience)
            throw std::runtime_error("There is no way out: " + WhatGoesOn());
        StepTowardsRest(steps >= watched);
        Check();
    }
    Wait(1.5); // the client asks for what is new a second after midnight, and the line may die of that
    Settle();
    if (!WhatGoesOn().empty())
        FindRest();
}

void RandomPlayer::RestartServer() {
    Note("the server starts again");
    hasServerRestarted = true;
    program ? program->Restart() : server.EndSessions();
}

void RandomPlayer::Transact(const std::function<void(server::World&)>& work) {
    program ? program->Transact(work) : server.Transact(work);
}

server::Account RandomPlayer::StoredAccount() {
    if (!program)
        return Stored();
    hasServerRestarted = true;
    return program->Stored(Player().AccountData.UserID);
}

void RandomPlayer::CheckAgreement() {
    for (const Disagreement& found : CompareWithClient(StoredAccount()))
        if (std::ranges::none_of(lagging, [&](auto name) { return found.Name.starts_with(name); }))
            throw std::runtime_error(Format("{0} is {1} on the client, but {2} on the server", found.Name,
                                            found.OnClient, found.OnServer));
}

void RandomPlayer::Check() {
    const std::vector<std::string> reports = TakeReports();
    if (!reports.empty())
        throw std::runtime_error("Reported: " + reports.front());
    if ((!givenUp.empty() && !mayRestart && !hasServerRestarted) || engine.IsQuitting())
        throw std::runtime_error("The game has ended: " + givenUp);
}

void RandomPlayer::Note(std::string move) {
    constexpr std::size_t movesKept = 150;
    if (std::getenv("INN_MOVES"))
        std::fprintf(stderr, "%s\n", move.c_str());
    lastMoves.push_back(std::move(move));
    if (lastMoves.size() > movesKept)
        lastMoves.pop_front();
}

void RandomPlayer::Fail(const std::string& what) {
    Screenshot("failure");
    std::string text = what + ", with " +
                       std::string(TopWindow() ? TopWindow()->Class().Name() : "no window") +
                       " on top, after:";
    for (const std::string& move : lastMoves)
        text += "\n    " + move;
    throw std::runtime_error(text);
}

} // namespace inn
