#include "tests/stage/Stage.h"

#include "tests/stage/HeadlessPlatform.h"

#include <cmath>
#include <stdexcept>

namespace engine {

Stage::Stage(Play play)
    : engine(MakeTestPlatform(), {.Content = play == Play::Game ? "content" : Content.Path(), .Seed = 1}) {
    SetReportListener([this](Severity severity, std::string_view text) {
        if (severity != Severity::Note)
            Log.emplace_back(text);
    });
}

Stage::~Stage() { SetReportListener(nullptr); }

void Stage::Advance(double seconds) {
    for (auto frames = std::lround(seconds * 60); frames > 0; --frames)
        Frame();
}

Object& Stage::Find(std::string_view name) const {
    for (const Object* const root : engine.Roots())
        if (const Ref<Object> found = root->Find(name))
            return *found;
    throw std::runtime_error("There is no object " + std::string(name));
}

} // namespace engine
