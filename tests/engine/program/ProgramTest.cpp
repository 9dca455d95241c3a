#include "engine/program/Program.h"

#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "engine/core/Log.h"
#include "engine/pictures/ImageFile.h"
#include "engine/program/Progress.h"
#include "tests/stage/TempFolder.h"

#include <gmock/gmock.h>

#include <iostream>
#include <sstream>

namespace engine {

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
        content.Write("Scene/Way.template.json",
                      R"json({"Children": [{"Journey": {"First": "title", "Second": "inn"}}]})json");
        content.Write("Scene/Refused.template.json",
                      R"json({"Children": [{"Journey": {"Reason": "No such account."}}]})json");
        content.Write("Scene/Closed.template.json",
                      R"json({"Children": [{"Journey": {"Quits": true}}]})json");
    }
    ~Programs() override {
        SetReportListener({});
        std::cerr.rdbuf(shown);
    }

    int Run(std::string scene, std::vector<const char*> words) {
        words.insert(words.begin(), "program");
        return RunProgram({.FirstScene = std::move(scene), .Content = content.Path()},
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

TEST_F(Programs, LeaveAPictureOfTheirLastFrameAlsoWhenTheyFail) {
    for (const auto& [scene, exitCode] : {std::pair("Way", 0), std::pair("Refused", 1)}) {
        const std::string shot = content.Path() / scene;
        EXPECT_EQ(Run(scene, {"--headless", "--fast", "--until", "title", "--size", "90x160", "--shot",
                              shot.c_str()}),
                  exitCode);
        const Image image = LoadImage(shot);
        EXPECT_EQ(image.Width, 90);
        EXPECT_EQ(image.Height, 160);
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
