#include "engine/program/Program.h"

#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "engine/core/Log.h"
#include "engine/pictures/ImageFile.h"
#include "engine/platform/DeviceClock.h"
#include "engine/platform/Http.h"
#include "engine/program/FastRun.h"
#include "engine/program/FolderLock.h"
#include "engine/program/Progress.h"
#include "tests/engine/WebServer.h"
#include "tests/support/TempFolder.h"

#include <gmock/gmock.h>

#include <future>
#include <iostream>
#include <sstream>
#include <thread>

namespace engine {

using testing::Each;
using testing::HasSubstr;
using testing::StartsWith;

namespace {

// Goes through states in its first frames.
class Journey : public Component {
public:
    std::string First, Second, Reason;
    bool Quits = false;

    void OnCreate() override {
        Start([this]() -> Routine {
            co_await NextFrame();
            ReachState(First);
            co_await Seconds(60);
            ReachState(Second);
            if (!Reason.empty())
                GiveUp(Reason);
            if (Quits)
                Engine::Current().Quit(3);
        });
    }
};
BINDABLE(Journey, Component, First, Second, Reason, Quits);

} // namespace

class Programs : public testing::Test {
protected:
    Programs() : shown(std::cerr.rdbuf(errors.rdbuf())) {
        SetReportListener([](Severity, std::string_view) {});
        content.Write(
            "Scene/Way.template.json",
            R"json({"Children": [{"Journey": {"First": "title", "Second": "inn"}, "Camera": {"Background": "#FF0000"}}]})json");
        content.Write(
            "Scene/Refused.template.json",
            R"json({"Children": [{"Journey": {"Reason": "No such account."}, "Camera": {"Background": "#FF0000"}}]})json");
        content.Write("Scene/Closed.template.json",
                      R"json({"Children": [{"Journey": {"Quits": true}}]})json");
    }
    ~Programs() override {
        SetReportListener({});
        std::cerr.rdbuf(shown);
    }

    int Run(std::string scene, std::vector<const char*> words, std::function<void()> prepare = [] {}) {
        words.insert(words.begin(), "program");
        return RunProgram({.FirstScene = std::move(scene),
                           .Content = content.Path(),
                           .Prepare = [&](const ProgramOptions&) { prepare(); }},
                          static_cast<int>(words.size()), words.data());
    }
    // The one line that says why it failed.
    std::string Error() {
        std::string line = errors.str();
        EXPECT_EQ(std::ranges::count(line, '\n'), 1) << line;
        errors.str({});
        return line;
    }

    TempFolder content;
    std::ostringstream errors;
    std::streambuf* shown;
};

TEST_F(Programs, LeaveAtTheStateAskedForOrSayWhyNot) {
    EXPECT_EQ(Run("Way", {"--headless", "--fast", "--until", "inn"}), 0);
    EXPECT_EQ(errors.str(), "");

    EXPECT_EQ(Run("Refused", {"--headless", "--fast", "--until", "inn"}), 1);
    EXPECT_THAT(Error(), HasSubstr("No such account."));
    EXPECT_EQ(Run("Way", {"--headless", "--fast", "--until", "dungeon", "--timeout", "0.01"}), 1);
    EXPECT_THAT(Error(), HasSubstr("dungeon"));
    EXPECT_EQ(Run("Closed", {"--headless", "--fast", "--until", "inn"}), 1);
    EXPECT_THAT(Error(), HasSubstr("closed"));
    EXPECT_EQ(Run("Closed", {"--headless", "--fast"}), 3);
    EXPECT_EQ(Run("Nowhere", {"--headless", "--fast"}), 1);
    EXPECT_THAT(Error(), HasSubstr("Nowhere"));
}

// A local server goes by the clock of a fast run, which stands still until the answer is there.
TEST_F(Programs, TellServersTheirTimeWhenTheyAreFast) {
    std::vector<std::int64_t> heard;
    httplib::Server server;
    server.Get("/", [&](const httplib::Request& request, httplib::Response&) {
        heard.push_back(std::stoll(request.get_header_value(std::string(clockHeader))));
    });
    const std::string address = "http://127.0.0.1:" + std::to_string(server.bind_to_any_port("127.0.0.1"));
    std::thread thread([&] { server.listen_after_bind(); });
    const std::function<void()> ask = [&] {
        Engine::Current().Platform().Http->Send({.Address = address, .IsPost = false}, [&](const HttpReply&) {
            heard.push_back(DeviceClock().UniversalTicks());
            ReachState("answer");
        });
    };
    EXPECT_EQ(Run("Way", {"--headless", "--fast", "--until", "answer"}, ask), 0);
    server.stop();
    thread.join();
    ASSERT_EQ(heard.size(), 2u);
    EXPECT_LE(heard[1] - heard[0], 10'000'000 / 30); // two frames
}

TEST_F(Programs, DoNotWaitForASilentServerBeyondTheirTimeOut) {
    std::promise<void> ended;
    httplib::Server server;
    server.Get("/", [&](const httplib::Request&, httplib::Response&) { ended.get_future().wait(); });
    const std::string address = "http://127.0.0.1:" + std::to_string(server.bind_to_any_port("127.0.0.1"));
    std::thread thread([&] { server.listen_after_bind(); });
    const auto ask = [&] {
        Engine::Current().Platform().Http->Send({.Address = address, .IsPost = false, .TimeOut = 1e4},
                                                [](const HttpReply&) { GiveUp("No answer."); });
    };
    EXPECT_EQ(Run("Way", {"--headless", "--fast", "--until", "answer", "--timeout", "0.2"}, ask), 1);
    EXPECT_THAT(Error(), HasSubstr("took longer"));
    ended.set_value();
    server.stop();
    thread.join();
}

TEST_F(Programs, DoNotShareADataFolder) {
    const std::string data = content.Path() / "data";
    const std::vector words{"--headless", "--fast", "--until", "title", "--data", data.c_str()};
    {
        const FolderLock other(data);
        EXPECT_EQ(Run("Way", words), 1);
        EXPECT_THAT(Error(), HasSubstr("Another game is running on " + data));
    }
    EXPECT_EQ(Run("Way", words), 0);
}

TEST_F(Programs, LeaveAPictureOfTheirLastFrameAlsoWhenTheyFail) {
    for (const auto& [scene, exitCode] : {std::pair("Way", 0), std::pair("Refused", 1)}) {
        const std::string shot = content.Path() / scene;
        EXPECT_EQ(Run(scene, {"--headless", "--fast", "--until", "title", "--size", "90x160", "--shot",
                              shot.c_str()}),
                  exitCode);
        const Image image = LoadImage(shot);
        EXPECT_EQ(image.Width, 90);
        EXPECT_EQ(image.Height, 160);
        EXPECT_THAT(image.Pixels, Each(0xFF0000FF)); // all that the camera sees
    }
}

TEST_F(Programs, RefuseOptionsInOneLine) {
    const std::pair<std::vector<const char*>, const char*> cases[] = {
        {{"--hedless"}, "There is no option --hedless"},
        {{"title"}, "There is no option title"},
        {{"--headless", "--until"}, "--until needs a value"},
        {{"--until", "--headless"}, "--until needs a value"},
        {{"--size", "720"}, "--size needs"},
        {{"--size", "0x1280"}, "--size needs"},
        {{"--size", "720x1280px"}, "--size needs"},
        {{"--until", "title", "--timeout", "soon"}, "--timeout needs"},
        {{"--headless", "--timeout", "5"}, "--timeout works only with --until"},
        {{"--fast"}, "--fast works only with --headless"},
    };
    for (const auto& [words, error] : cases) {
        EXPECT_EQ(Run("Way", words), 2);
        EXPECT_THAT(Error(), StartsWith(error));
    }
}

} // namespace engine
