/*
 * Follows objects and components from creation to destruction through a component that notes its
 * hooks with its owner's name. A test may set one function that runs inside each noted hook, to
 * destroy, throw or load a scene from there; the fixture clears it and the shared list before each
 * test. Hooks come at once from calls such as Add or SetActive, or from the frames that a test
 * runs, and their order in the list is what is checked.
 */
#include "engine/core/Bindable.h"
#include "tests/support/EngineFixture.h"

#include <gmock/gmock.h>

#include <functional>
#include <string>
#include <vector>

namespace engine {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

namespace {

std::vector<std::string> heard;
std::function<void(Object&, const std::string&)> onHook; // after each is noted

class Witness : public Component {
public:
    void OnCreate() override { Note("create"); }
    void OnEnable() override { Note("enable"); }
    void OnStart() override { Note("start"); }
    void OnFixedUpdate() override { Note("fixed"); }
    void OnUpdate() override { Note("update"); }
    void OnAfterUpdate() override { Note("after"); }
    void OnDisable() override { Note("disable"); }
    void OnDestroy() override { Note("destroy"); }
    void OnPause(bool paused) override { Note(paused ? "pause" : "go on"); }

private:
    // Notes first and calls the test's function second, so a hook that throws or destroys its
    // owner is in the list all the same. The last line writes to the component itself, which
    // DestroyNow may have ended a moment before.
    void Note(const std::string& hook) {
        heard.push_back(Owner().Name() + " " + hook);
        if (onHook)
            onHook(Owner(), hook);
        hooks.push_back(hook); // its memory must last until here
    }
    std::vector<std::string> hooks;
};
BINDABLE(Witness, Component);

class EarlyBird : public Component {
public:
    static constexpr int UpdatePlace = -1;
    void OnUpdate() override { heard.push_back(Owner().Name() + " early"); }
};
BINDABLE(EarlyBird, Component);

} // namespace

class Lifetime : public EngineFixture {
protected:
    Lifetime() : EngineFixture(Play::OwnContent) {
        heard.clear();
        onHook = nullptr;
    }
    static std::vector<std::string> Heard() { return std::exchange(heard, {}); }
};

TEST_F(Lifetime, HooksRunInTheOrderOfALife) {
    Object& object = Object::Make("a");
    object.Add<Witness>();
    Frame();
    object.Destroy();
    Frame();
    // Add creates and enables at once; start waits for the first frame, and the fixed update for
    // the second. Destroy lets its frame run to the end before disable and destroy.
    EXPECT_THAT(Heard(), ElementsAre("a create", "a enable", "a start", "a update", "a after", "a fixed",
                                     "a update", "a after", "a disable", "a destroy"));
}

TEST_F(Lifetime, OneBornInactiveIsCreatedAtItsFirstActivation) {
    Object& parent = Object::Make("parent");
    parent.SetActive(false);
    Object& object = Object::Make("a", parent);
    object.Add<Witness>();
    Frame();
    EXPECT_THAT(Heard(), IsEmpty());
    parent.SetActive(true);
    parent.SetActive(false);
    parent.SetActive(true);
    EXPECT_THAT(Heard(), ElementsAre("a create", "a enable", "a disable", "a enable"));
    object.Get<Witness>()->SetEnabled(false);
    Frame();
    EXPECT_THAT(Heard(), ElementsAre("a disable")); // and neither started nor updated
}

// A minimised window is the phone that went into a pocket.
TEST_F(Lifetime, PausesWhileNobodySeesTheGame) {
    // Even a disabled component hears of a pause; the repeated states below count once, as only a
    // change is told.
    Object::Make("a").Add<Witness>().SetEnabled(false);
    auto& input = static_cast<HeadlessInput&>(*engine.Platform().Input);
    Heard();
    for (const bool isAway : {true, true, false, false}) {
        input.IsAway = isAway;
        Frame();
    }
    EXPECT_THAT(Heard(), ElementsAre("a pause", "a go on"));
}

TEST_F(Lifetime, UpdatesComeInOrderOfCreationButForClassesThatAskForAnotherPlace) {
    Object& first = Object::Make("a");
    Object& second = Object::Make("b");
    second.SetActive(false);
    second.Add<Witness>();
    first.Add<Witness>();
    first.Add<EarlyBird>();
    Frame();
    second.SetActive(true); // later, but created before
    Heard();
    engine.Frame(0);
    // b updates before a because its component was added first, though its object was made second.
    // The early bird, added last of all, still updates before both.
    EXPECT_THAT(Heard(), ElementsAre("b start", "a early", "b update", "a update", "b after", "a after"));
}

TEST_F(Lifetime, EndsInThreeWays) {
    const struct {
        const char* Name;
        void (*End)(Object&);
        double After; // seconds, by then at the latest
    } ways[] = {
        {"at the end of the frame", [](Object& object) { object.Destroy(); }, 0},
        {"at once", [](Object& object) { object.DestroyNow(); }, 0},
        {"after a while", [](Object& object) { object.DestroyAfter(0.5f); }, 0.5},
    };
    for (const auto& [name, end, after] : ways) {
        for (const std::string hook : {"create", "enable", "start", "fixed", "update", "after", "disable"}) {
            SCOPED_TRACE(std::string(name) + " in " + hook);
            Heard();
            // In the hooks that come each frame this asks again and again, so a later DestroyAfter
            // must not put off an earlier one.
            onHook = [&, end = end](Object& object, const std::string& current) {
                if (current == hook)
                    end(object);
            };
            const Ref<Object> object = Object::Make("a");
            object->Add<Witness>();
            if (hook == "disable" && object)
                object->SetActive(false);
            // Three frames more than the delay, since the first fixed update comes only in the
            // second frame.
            Advance(after + 0.05);
            EXPECT_FALSE(object);
            EXPECT_EQ(heard.back(), "a destroy");
        }
    }
}

TEST_F(Lifetime, AnErrorEndsOnlyTheHookThatThrewIt) {
    onHook = [](Object& object, const std::string& hook) {
        if (object.Name() == "a")
            throw std::runtime_error("a fails to " + hook);
    };
    Object::Make("a").Add<Witness>();
    Object::Make("b").Add<Witness>();
    Frame();
    EXPECT_THAT(Heard(), ElementsAre("a create", "a enable", "b create", "b enable", "a start", "b start",
                                     "a update", "b update", "a after", "b after"));
    const auto reports = TakeReports();
    // One each for create, enable, start, update and after: a hook that throws does not keep the
    // next ones from running, so update is at index 3.
    ASSERT_EQ(reports.size(), 5u);
    EXPECT_THAT(reports[3], HasSubstr("Witness.OnUpdate of a: a fails to update"));
}

TEST_F(Lifetime, AnotherSceneTakesThePlaceOfAllThatIsNotKept) {
    Content.Write("Scene/Title.template.json", R"json({"Children": [
        {"Name": "a", "Witness": {}, "Children": [{"Name": "b", "Witness": {}}]},
        {"Name": "c", "Witness": {}}
    ]})json");
    Content.Write("Scene/Inn.template.json", R"json({"Children": [{"Name": "d", "Witness": {}}]})json");
    engine.LoadScene("Title");
    Frame();
    EXPECT_EQ(engine.SceneName(), "Title");
    const auto first = Heard();
    // All are created, parents before children, before the first is enabled, and all enabled
    // before the first starts.
    EXPECT_THAT(
        std::vector(first.begin(), first.begin() + 7),
        ElementsAre("a create", "b create", "c create", "a enable", "b enable", "c enable", "a start"));

    Find("c").KeepAcrossScenes();
    onHook = [this](Object&, const std::string& hook) {
        // Called while d is being created, so the load under way is finished and the other is only
        // reported.
        if (hook == "create")
            engine.LoadScene("Nowhere"); // from within a load; changes nothing
    };
    engine.LoadScene("Inn");
    Frame();
    // The old scene goes before the new one is made, children before parents. c, which is kept,
    // has no hook among these, so the change comes before the updates of the frame.
    EXPECT_THAT(std::vector(heard.begin(), heard.begin() + 6),
                ElementsAre("b disable", "a disable", "b destroy", "a destroy", "d create", "d enable"));
    Frame();
    EXPECT_EQ(engine.SceneName(), "Inn");
    EXPECT_TRUE(Has("c") && Has("d") && !Has("b"));
    EXPECT_THAT(TakeReports(), ElementsAre(HasSubstr("Nowhere")));
}

} // namespace engine
