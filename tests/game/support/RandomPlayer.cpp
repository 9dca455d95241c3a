#include "tests/game/support/RandomPlayer.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "data/texts/ConstString.h"
#include "dungeons/run/IDungeonController.h"
#include "engine/platform/Http.h"
#include "engine/platform/Screen.h"
#include "engine/ui/Root.h"
#include "engine/ui/TextInput.h"
#include "engine/ui/TouchBox.h"
#include "engine/world/Collider.h"
#include "engine/world/Reach.h"
#include "quests/tutorial/TutorialManager.h"
#include "ui/windows/MainUiConnector.h"
#include "ui/windows/UiWindowStack.h"
#include "world/population/InnHeroCountManager.h"

#include <algorithm>
#include <cstdlib>

namespace inn {

namespace {

// In the settings, they end the session on purpose.
constexpr std::string_view waysOutOfTheGame[] = {"LogoutButton", "DeleteButton", "LanguageButton",
                                                 "DataTransferButton", "Connect"};
// Where one of these is refused, the client may be behind until it asks again or logs in: it tells the first
// ones without waiting to hear of them, and books stamina and a deed among friends only after the last three.
constexpr std::string_view takenOnTrust[] = {"/dungeonherodeath/singlehero",
                                             "/autoskill/",
                                             "/pubrequest/fail",
                                             "/saveprogress",
                                             "/stamina/updateandgetstamina",
                                             "/friend/getfriendsystemdata",
                                             "/friend/enquiryallfriend"};

constexpr std::string_view typedTexts[] = {"Ella",      "Mortimer", "a{1}", "[FF0000]GM",
                                           "여관 주인", " ",        "-1",   "199"};

bool Contains(std::string_view text, std::string_view part) { return text.find(part) != text.npos; }

bool IsDull(std::string_view name) {
    return Contains(name, "Close") || Contains(name, "Cancel") || Contains(name, "Shield");
}

} // namespace

// Holds some answers back for seconds of the game's time, and has the server refuse others.
class RandomPlayer::UnreliableLine : public Http {
public:
    UnreliableLine(RandomPlayer& player, std::unique_ptr<Http> line)
        : player(player), line(std::move(line)) {}

    std::uint64_t Send(HttpRequest request, Callback callback) override {
        const std::string path = request.Address.substr(player.server.Address().size());
        const bool isOfTheGame = GameInstance::Instance && Game().IsGameStarted && request.IsPost &&
                                 !path.starts_with("/ChatServer");
        if (!isOfTheGame)
            return line->Send(std::move(request), std::move(callback));
        player.Note("  " + path + Disturb(path));
        const int frames = player.Chance(0.05) ? static_cast<int>(player.Between(10, 150)) : 0;
        const auto id = std::make_shared<std::uint64_t>();
        return *id = line->Send(std::move(request), [=, this](HttpReply reply) {
            if (reply.Headers.contains("failuretype"))
                player.Note("  refused: " + reply.Headers["failuretype"]);
            held.push_back({*id, frames, [=] { callback(reply); }});
        });
    }
    void Cancel(std::uint64_t request) override {
        line->Cancel(request);
        std::erase_if(held, [=](const Held& answer) { return answer.Request == request; });
    }
    void Poll() override {
        line->Poll();
        while (!held.empty() && held.front().Frames-- <= 0) {
            const Held answer = std::move(held.front());
            held.pop_front();
            answer.Deliver();
        }
    }
    int Outstanding() const override { return line->Outstanding() + static_cast<int>(held.size()); }
    void AwaitAnswers() override { line->AwaitAnswers(); }

private:
    struct Held {
        std::uint64_t Request;
        int Frames;
        std::function<void()> Deliver;
    };

    std::string Disturb(const std::string& path) {
        if (!player.Chance(0.04) || path == "/mercenarybroker/trade") // which is meant to end the game
            return "";
        player.server.Refuse(path, ServerFailureType::CouchbaseLockFailed); // told, and not sent again
        player.mayDiffer |=
            std::ranges::any_of(takenOnTrust, [&](auto told) { return Contains(path, told); });
        return ", to be refused";
    }

    RandomPlayer& player;
    std::unique_ptr<Http> line;
    std::deque<Held> held;
};

RandomPlayer::RandomPlayer(const std::string& newAccount, unsigned seed)
    : GameFixture(newAccount), dice(seed) {
    auto& line = engine.Platform().Http;
    line = std::make_unique<UnreliableLine>(*this, std::move(line));
}

void RandomPlayer::Play(int moves) {
    constexpr int movesBetweenRests = 120;
    if (state != "inn")
        EnterInn();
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
        Note("the game is killed, and started again");
        LogInAgain();
        mayDiffer = false;
    } else if (Chance(0.008)) {
        StayAway(Chance(0.7) ? Between(0.05f, 3) : Between(3, 30));
    } else if (Chance(0.04)) {
        PressBack();
    } else if (Chance(TopWindow() ? 0.04 : 0.2)) {
        DragSomewhere();
    } else {
        TouchSomething();
    }
    Wait(Chance(0.15) ? 0 : Chance(0.95) ? 0.2 : 3);
}

void RandomPlayer::StayAway(double hours) {
    Note(Format("is away for {0:0.0} hours", hours));
    auto& hand = dynamic_cast<HeadlessInput&>(*engine.Platform().Input);
    Settle();
    hand.IsAway = true;
    Frame();
    Clock().Advance(hours * 3600);
    hand.IsAway = false;
    Advance(1.5);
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

void RandomPlayer::TouchSomething() {
    std::vector<std::pair<double, Ref<Object>>> offers; // the one that waits least wins
    const auto offer = [&](const Component& touchable) {
        Object& object = touchable.Owner();
        if (std::ranges::count(waysOutOfTheGame, object.Name()) > 0 && Contains(NameOf(object), "Setting"))
            return;
        const double weariness = (1.0 + touches[NameOf(object)]) * (IsDull(object.Name()) ? 4 : 1);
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
        if (const auto reach = ReachOf(*object); reach.IsFree)
            return Touch(*object, reach.Pixel);
    Advance(0.5);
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
        Note("the game starts again"); // as it does after a refusal in a tutorial
        Reach("title");
        Tap("TouchTheScreenTexture");
        Reach("inn");
        mayDiffer = false;
    }
    if (ConstString.UI_ApplicationExitMsg != Message())
        return;
    Advance(0.1);
    Game().IsExit = false;
    TopWindow()->Hide();
}

// --- Checks

// Empty at rest.
std::string RandomPlayer::WhatGoesOn() {
    if (const TutorialManager& tutorials = *SceneObjects().TutorialManager; TutorialManager::IsPlaying())
        return Format("{0} is at step {1}", tutorials.CurrentTutorialName(), tutorials.SequenceIndex() + 1);
    if (ModuleDungeonControllerProcedure::DungeonControllerByPlayingStatus())
        return "a battle goes on";
    if (TopWindow())
        return "a window is open";
    if (engine.Platform().Http->Outstanding() > 0)
        return "a request is under way";
    return ReachOf(Find("MainTopPanel/StaminaCounter")).Obstacle;
}

// As one who wants to leave: the back key, the flag in a battle, and else whatever there is.
void RandomPlayer::StepTowardsRest() {
    if (!TopWindow() && IsInReach("ExitButtonObject")) {
        Note("gives up");
        Tap("ExitButtonObject");
        Advance(0.2);
        if (IsInReach("OKButton"))
            Tap("OKButton");
    } else if (!TopWindow() && ModuleDungeonControllerProcedure::DungeonControllerByPlayingStatus() &&
               MainUiConnector::Instance->CurrentView != ScreenType::ScenarioDungeon && Chance(0.7)) {
        DragBy({250, 0}, {-80, 0}); // to the battle, and not past it
        Advance(0.5);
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
    constexpr int patience = 600;
    Note("wants to rest");
    std::string last;
    for (int steps = 0; !WhatGoesOn().empty(); ++steps) {
        if (std::exchange(last, WhatGoesOn()) != WhatGoesOn() && TutorialManager::IsPlaying()) // it gets on
            steps = 0;
        if (steps == patience)
            throw std::runtime_error("There is no way out: " + WhatGoesOn());
        StepTowardsRest();
        Check();
    }
    if (std::exchange(mayDiffer, false))
        return LogInAgain();
    ExpectAgreement();
    if (HasFailure())
        throw std::runtime_error("Client and server differ");
}

void RandomPlayer::Check() {
    if (const std::vector<std::string> reports = TakeReports(); !reports.empty())
        throw std::runtime_error("Reported: " + reports.front());
    if (!givenUp.empty() || engine.IsQuitting())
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
