#include "tests/support/EngineFixture.h"

#include "engine/binding/Names.h"
#include "engine/core/Log.h"
#include "engine/platform/Screen.h"
#include "engine/ui/Root.h"
#include "engine/ui/Touch.h"
#include "engine/world/Reach.h"

#include <cmath>
#include <stdexcept>

namespace engine {

namespace {

template <class T> T& Install(Engine& engine) {
    auto source = std::make_unique<T>();
    T& installed = *source;
    engine.SetRandom(std::move(source));
    return installed;
}

} // namespace

EngineFixture::EngineFixture(Play play, const HeadlessSettings& device)
    : engine(MakeHeadlessPlatform(device),
             {.Content = play == Play::Game ? "content" : Content.Path(), .Seed = 1}),
      Draws(Install<ScriptedShared>(engine)), Looks(Install<ScriptedLoose>(engine)) {
    AwaitOtherThreads();
    SetReportListener([this](Severity severity, std::string_view text) {
        if (severity >= Severity::Error)
            reports.emplace_back(text);
    });
}

EngineFixture::~EngineFixture() {
    for (const std::string& report : reports)
        ADD_FAILURE() << "Reported, and no part of the test: " << report;
    SetReportListener(nullptr);
}

// --- Time

void EngineFixture::Frame() {
    constexpr double length = 1.0 / 60;
    AwaitOtherThreads();
    Clock().Advance(length);
    engine.Frame(length);
}

void EngineFixture::Advance(double seconds) {
    for (auto frames = std::lround(seconds * 60); frames > 0; --frames)
        Frame();
}

ManualClock& EngineFixture::Clock() { return dynamic_cast<ManualClock&>(*engine.Platform().Clock); }

// --- Objects

std::vector<Ref<Object>> EngineFixture::FindAll(std::string_view name) const {
    std::vector<Ref<Object>> all;
    for (const Object* const root : engine.Roots())
        for (Tracked* const found : FindNamed(*root, name, nullptr))
            all.emplace_back(static_cast<Object*>(found));
    return all;
}

Object& EngineFixture::Find(std::string_view name) const {
    const auto all = FindAll(name);
    if (all.empty())
        throw std::runtime_error("There is no object " + std::string(name));
    return *all.front();
}

bool EngineFixture::Has(std::string_view name) const { return !FindAll(name).empty(); }

// --- Fingers and keys

void EngineFixture::Tap(const char* name) {
    Press(name);
    Release();
}

void EngineFixture::Press(const char* name, int finger) {
    std::string obstacles;
    for (const Ref<Object>& object : FindAll(name)) {
        const Reach reach = ReachOf(*object);
        if (reach.IsFree)
            return Put(finger, reach.Pixel);
        obstacles += "; " + reach.Obstacle;
    }
    throw std::runtime_error(std::string("No finger reaches ") + name +
                             (obstacles.empty() ? ": there is none" : obstacles.replace(0, 1, ":")));
}

bool EngineFixture::IsInReach(std::string_view name) const {
    for (const Ref<Object>& object : FindAll(name))
        if (ReachOf(*object).IsFree)
            return true;
    return false;
}

void EngineFixture::Tap(Vec2 place) {
    Press(place);
    Release();
}

void EngineFixture::Press(Vec2 place, int finger) {
    const Screen& screen = *engine.Platform().Screen;
    const Vec2 size(screen.Width(), screen.Height());
    Put(finger, size * 0.5f + place * (size.x / Root::Width));
}

void EngineFixture::Put(int finger, Vec2 pixels) {
    while (engine.Touch().IsUnmeant(pixels))
        Frame();
    Hand().Fingers.Press(finger, fingers[finger] = pixels);
    Frame();
}

void EngineFixture::Drag(Vec2 movement, int finger) {
    const float pixelsInUnit = engine.Platform().Screen->Width() / Root::Width;
    Hand().Fingers.Move(finger, fingers[finger] += movement * pixelsInUnit);
    Frame();
}

void EngineFixture::Release(int finger) {
    Hand().Fingers.Release(finger, fingers[finger]);
    Frame();
}

void EngineFixture::Type(std::initializer_list<Key> keys, std::string_view text) {
    for (const Key key : keys)
        Hand().Press(key);
    Hand().Type(text);
    Frame();
}

void EngineFixture::TurnWheel(float notches) {
    Hand().Turn(notches);
    Frame();
}

HeadlessInput& EngineFixture::Hand() { return dynamic_cast<HeadlessInput&>(*engine.Platform().Input); }

} // namespace engine
