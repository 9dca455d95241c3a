#include "engine/core/Bindable.h"
#include "tests/stage/Stage.h"

#include <gmock/gmock.h>

#include <functional>
#include <string>
#include <vector>

namespace engine {

using testing::ElementsAre;

namespace {

std::vector<std::string> heard;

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

    std::function<void(const std::string&)> Then = [](const std::string&) {};

private:
    void Note(const std::string& hook) {
        heard.push_back(Owner().Name() + " " + hook);
        Then(hook);
    }
};
BINDABLE(Witness, Component);

} // namespace

class Lifetime : public Stage {
protected:
    Lifetime() { heard.clear(); }
};

TEST_F(Lifetime, HooksRunInTheOrderOfALife) {
    Object& object = Object::Make("a");
    object.Add<Witness>();
    Frame();
    object.Destroy();
    Frame();
    EXPECT_THAT(heard, ElementsAre("a create", "a enable", "a start", "a update", "a after", "a fixed",
                                   "a update", "a after", "a disable", "a destroy"));
}

} // namespace engine
