/*
 * Keeps a list of known clips and plays them on its object, the order of the list being their
 * layering. Starting a clip goes through Begin and Raise, which put its state last and look up
 * what it moves. Step moves the playing states on, blends each pose over what is there, and only
 * then sends the events and reports endings. Lookups by name go through Find, which first takes in
 * a changed Clips. A pointer to a state holds only until the list is changed or reordered.
 */
#include "engine/animation/ClipPlayer.h"

#include "engine/animation/Clips.h"
#include "engine/animation/Tween.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "engine/core/Time.h"
#include "engine/ui/Widget.h"

#include <algorithm>
#include <cmath>
#include <iterator>
#include <utility>

namespace engine {

BINDABLE(ClipPlayer, Component, Clips, Prefix, Default);

namespace {

// The track's numbers at that time: between two keys, or those of the first or last one.
Vec3 ValueAt(const ClipTrack& track, float seconds) {
    const auto numbers = [](const List<float>& key) {
        return key.Count() == 4 ? Vec3(key[1], key[2], key[3]) : Vec3(key[1]);
    };
    const auto& keys = track.Keys;
    const auto next = std::ranges::find_if(keys, [=](const List<float>& key) { return key[0] > seconds; });
    if (next == keys.begin())
        return numbers(*next);
    const List<float>& last = *std::prev(next);
    if (next == keys.end())
        return numbers(last);
    // The next key is strictly later than the last one, so this never divides by zero, even where
    // two keys share a time. With keys at 0 and 0.8, 0.2 seconds give a share of 0.25.
    return Between(numbers(last), numbers(*next), (seconds - last[0]) / ((*next)[0] - last[0]));
}

// The nearest angles that mean the same.
Vec3 Near(Vec3 degrees, Vec3 goal) {
    // 350 degrees on the way to 10 become -10, so that the blend turns by 20 degrees and not by
    // 340.
    for (int axis = 0; axis < 3; ++axis)
        degrees[axis] += 360 * std::round((goal[axis] - degrees[axis]) / 360);
    return degrees;
}

void Move(Object& object, ClipValue value, Vec3 goal, float weight) {
    switch (value) {
    case ClipValue::Position: object.SetLocalPosition(Between(object.LocalPosition(), goal, weight)); break;
    case ClipValue::Scale: object.SetLocalScale(Between(object.LocalScale(), goal, weight)); break;
    case ClipValue::Angles:
        object.SetLocalEulerAngles(Between(Near(object.LocalEulerAngles(), goal), goal, weight));
        break;
    case ClipValue::Alpha:
        if (const Ref<Widget> widget = object.Get<Widget>())
            widget->Alpha = Between(widget->Alpha, goal.x, weight);
        break;
    }
}

} // namespace

// --- The clips it knows

ClipPlayer::State* ClipPlayer::Find(std::string_view name) const {
    if (Clips != known) {
        // Set before the loop, because Add comes back here through Remove and would otherwise
        // start the same work over without end.
        known = Clips;
        for (const NamedClip& clip : Clips ? Clips->Clips : std::vector<NamedClip>())
            const_cast<ClipPlayer*>(this)->Add(Prefix + clip.Name, clip.Clip);
    }
    // Mostly it is the one that plays.
    const auto found = std::ranges::find(states.rbegin(), states.rend(), name, &State::Name);
    return found == states.rend() ? nullptr : &*found;
}

std::span<ClipPlayer::State> ClipPlayer::Latest() const {
    // Stops at the first state that plays, so an empty result means that none does. Those behind
    // it may be at rest: with only 2 and 5 of seven playing, it gives 2 to 6.
    while (resting < states.size() && !states[resting].IsPlaying)
        ++resting;
    return std::span(states).subspan(resting);
}

void ClipPlayer::Add(std::string_view name, std::shared_ptr<const Clip> clip) {
    // Its lookup takes in a changed Clips first; otherwise that would happen later and replace the
    // clip added here by one of the same name.
    Remove(name);
    // Read first, as the next line moves the clip away before it sets Wrap.
    const ClipWrap wrap = clip->Wrap;
    states.push_back({.Name = std::string(name), .Clip = std::move(clip), .Wrap = wrap});
}

void ClipPlayer::Remove(std::string_view name) {
    if (const State* const state = Find(name)) {
        states.erase(states.begin() + (state - states.data()));
        resting = 0;
    }
}

float ClipPlayer::Length(std::string_view name) const {
    const State* const state = Find(name);
    return state ? state->Clip->Length : 0;
}

std::shared_ptr<const Clip> ClipPlayer::Get(std::string_view name) const {
    const State* const state = Find(name);
    return state ? state->Clip : nullptr;
}

// --- Playing

void ClipPlayer::Play(std::string_view name) { CrossFade(name, 0); }

void ClipPlayer::CrossFade(std::string_view name, float seconds) {
    State* const next = Find(name);
    if (!next)
        return;
    for (State& other : states) {
        if (&other == next)
            continue;
        if (seconds > 0)
            other.Fading = -1 / seconds;
        else
            other.End();
    }
    Begin(*next, seconds);
}

void ClipPlayer::Blend(std::string_view name, float seconds) {
    if (State* const state = Find(name))
        Begin(*state, seconds);
}

void ClipPlayer::PlayInRealTime(std::string_view name, float fade, std::function<void()> onEnded) {
    // Makes it begin at 0 even if it plays already. This has to come before IsRealTime is set, as
    // End clears that.
    Stop(name);
    CrossFade(name, fade);
    if (State* const state = Find(name))
        state->IsRealTime = true;
    // Done for an unknown name too: it counts as not playing, so its call comes with the next
    // Step.
    if (onEnded)
        awaited.push_back({std::string(name), std::move(onEnded)});
}

void ClipPlayer::Begin(State& state, float fade) {
    State& top = Raise(state);
    top.IsNew |= !top.IsPlaying;
    top.IsPlaying = true;
    top.Fading = fade > 0 ? 1 / fade : 0;
    if (fade <= 0)
        top.Weight = 1;
}

// Looks the objects up at each start, so that it finds those made since; Pose skips the ones that
// are missing. The others keep their order: raising B in A B C gives A C B. The reference passed
// in may then be to another state.
ClipPlayer::State& ClipPlayer::Raise(State& state) {
    state.Moved.clear();
    for (const ClipTrack& track : state.Clip->Tracks)
        state.Moved.push_back(track.Object.empty() ? Ref<Object>(Owner()) : Owner().Find(track.Object));
    const auto place = states.begin() + (&state - states.data());
    std::rotate(place, place + 1, states.end());
    resting = 0;
    return states.back();
}

// Fading and SeenAt stay as they are: Begin sets the first anew, and Uppermost needs the second to
// tell where the clip ended.
void ClipPlayer::State::End() {
    IsPlaying = false;
    IsRealTime = false;
    IsAtStart = true;
    Place = 0;
    Weight = 0;
}

void ClipPlayer::Stop() {
    Find({});
    for (State& state : states)
        state.End();
}

void ClipPlayer::Stop(std::string_view name) {
    if (State* const state = Find(name))
        state->End();
}

bool ClipPlayer::IsPlaying() const { return !Latest().empty(); }

bool ClipPlayer::IsPlaying(std::string_view name) const {
    const State* const state = Find(name);
    return state && state->IsPlaying;
}

// --- Each clip's time

float ClipPlayer::Seconds(std::string_view name) const {
    const State* const state = Find(name);
    return state ? static_cast<float>(state->Place) : 0;
}

void ClipPlayer::SetSeconds(std::string_view name, float seconds) {
    if (State* const state = Find(name)) {
        state->Place = std::clamp(seconds, 0.0f, state->Clip->Length);
        // At 0 the events at 0 are due again. Elsewhere an event exactly there counts as passed,
        // as one at 0.5 after a move to 0.5.
        state->IsAtStart = state->Place == 0;
    }
}

float ClipPlayer::Speed(std::string_view name) const {
    const State* const state = Find(name);
    return state ? state->Speed : 1;
}

void ClipPlayer::SetSpeed(std::string_view name, float speed) {
    if (State* const state = Find(name))
        state->Speed = std::max(speed, 0.0f);
}

void ClipPlayer::SetSpeed(float speed) {
    // Takes in a changed Clips first, whose clips would otherwise miss this and begin at speed 1.
    Find({});
    for (State& state : states)
        state.Speed = std::max(speed, 0.0f);
}

ClipWrap ClipPlayer::Wrap(std::string_view name) const {
    const State* const state = Find(name);
    return state ? state->Wrap : ClipWrap::Once;
}

void ClipPlayer::SetWrap(std::string_view name, ClipWrap wrap) {
    if (State* const state = Find(name))
        state->Wrap = wrap;
}

void ClipPlayer::SetWrap(ClipWrap wrap) {
    Find({});
    for (State& state : states)
        state.Wrap = wrap;
}

void ClipPlayer::Sample(std::string_view name, float seconds) {
    SetSeconds(name, seconds);
    if (State* const state = Find(name))
        Raise(*state).Pose(1);
}

ClipMoment ClipPlayer::Shown() const { return Uppermost(true); }

ClipMoment ClipPlayer::Posture() const { return Uppermost(false); }

ClipMoment ClipPlayer::Uppermost(bool withGestures) const {
    const auto last = [=](std::span<const State> among, auto counts) -> const State* {
        const auto found = std::find_if(among.rbegin(), among.rend(), [=](const State& state) {
            return counts(state) && (withGestures || !state.Clip->IsGesture);
        });
        return found == among.rend() ? nullptr : &*found;
    };
    const State* top = last(Latest(), [](const State& state) { return state.IsPlaying; });
    if (!top)
        top = last(states, [](const State& state) { return state.SeenAt >= 0; });
    if (!top)
        return {};
    // The name is a view of the state's own string, so it holds only until the list changes or is
    // reordered.
    return {top->Name, std::max(top->SeenAt, 0.0f), top->Clip->Length, top->Wrap == ClipWrap::Loop};
}

// --- Its life

void ClipPlayer::OnCopy(const Component& original) {
    const auto& from = static_cast<const ClipPlayer&>(original);
    // Keeps Find from taking the same set in again, which would replace the copied states and lose
    // their wrap and speed.
    known = from.known;
    for (const State& state : from.states)
        states.push_back({.Name = state.Name, .Clip = state.Clip, .Wrap = state.Wrap, .Speed = state.Speed});
}

void ClipPlayer::OnEnable() { Engine::Current().Clips().Add(*this); }

void ClipPlayer::OnDisable() { Engine::Current().Clips().Remove(*this); }

// --- Frames

void ClipPlayer::Step(float scaledSeconds, float realSeconds) {
    if (IgnoresTimeScale)
        scaledSeconds = realSeconds;
    // One clip in real time makes all of them fade so; with scaled time at a standstill the others
    // would never fade out.
    const bool fadesInRealTime = std::ranges::any_of(Latest(), &State::IsRealTime);
    // Collected here and sent after the loop, because an event may start or add clips and so
    // reorder the list.
    std::vector<ClipEvent> due;
    for (State& state : Latest()) {
        if (!state.IsPlaying)
            continue;
        const float seconds = state.IsRealTime ? realSeconds : scaledSeconds;
        state.Weight =
            std::clamp(state.Weight + state.Fading * (fadesInRealTime ? realSeconds : seconds), 0.0f, 1.0f);
        // The first Step after a start advances by nothing, so the clip shows its first moment and
        // events at 0 are still due.
        const bool isOver = state.Advance(std::exchange(state.IsNew, false) ? 0 : seconds * state.Speed, due);
        state.Pose(state.Weight);
        // A clip that fades in can have the weight 0 as well, so only a falling weight ends one.
        if (isOver || (state.Weight == 0 && state.Fading < 0))
            state.End();
    }
    const Ref<ClipPlayer> self = this;
    for (const ClipEvent& event : due) {
        if (!self) // one before it has ended us
            return;
        if (event.With.empty())
            Owner().Send(event.Call, Argument::Of(nullptr));
        else
            Owner().Send(event.Call, event.With);
    }
    if (self)
        ReportEndings();
}

void ClipPlayer::ReportEndings() {
    // Sorted out before the first call, which may await further endings or destroy the player;
    // after that only this local list is used.
    std::vector<Ending> ended;
    for (Ending& ending : std::exchange(awaited, {}))
        (IsPlaying(ending.Clip) ? awaited : ended).push_back(std::move(ending));
    for (const Ending& ending : ended) // each may end us
        Guarded("The end of " + ending.Clip, ending.Call);
}

bool ClipPlayer::State::Advance(double seconds, std::vector<ClipEvent>& due) {
    const double length = Clip->Length;
    const double last = std::exchange(IsAtStart, false) ? -1 : Place;
    double next = Place + seconds;
    if (std::abs(next - length) < FrameTime::Rounding)
        next = length;
    // A loop of 0.8 seconds that goes from 0.7 to 0.9 is 0.1 into its next round: events after 0.7
    // come first, then those up to 0.1. The second test takes only events up to last, so a frame
    // of several rounds still sends each once. Without a loop, -1 lets it find none.
    const double inNextRound = Wrap == ClipWrap::Loop ? next - length : -1;
    std::ranges::copy_if(Clip->Events, std::back_inserter(due),
                         [=](const ClipEvent& event) { return event.At > last && event.At <= next; });
    std::ranges::copy_if(Clip->Events, std::back_inserter(due),
                         [=](const ClipEvent& event) { return event.At <= last && event.At <= inNextRound; });
    Place = inNextRound >= 0 ? std::fmod(next, length) : std::min(next, length);
    return Wrap == ClipWrap::Once && next >= length;
}

void ClipPlayer::State::Pose(float weight) {
    SeenAt = static_cast<float>(Place);
    for (int i = 0; i < Clip->Tracks.Count(); ++i)
        if (Object* const object = Moved[static_cast<std::size_t>(i)].Get())
            Move(*object, Clip->Tracks[i].Value, ValueAt(Clip->Tracks[i], SeenAt), weight);
}

} // namespace engine
