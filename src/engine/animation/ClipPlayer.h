// Plays clips by name on its object and what is below it.
//
//     clips->CrossFade("Walk_01");
//     co_await Until([=] { return !clips->IsPlaying("Opening"); });
//
// Clips run on scaled time while the player runs, seen or not. Asking for one that plays already
// lets it go on. A name that it doesn't know does nothing. What a finished or stopped clip has
// moved stays there.
//
// An event calls every component of the object that has its operation. It is called once when a
// frame passes it, however long the frame. One without a value hands over the default of its type.
#pragma once

#include "engine/animation/Clip.h"
#include "engine/animation/ClipMoment.h"
#include "engine/core/Component.h"

#include <functional>
#include <memory>
#include <span>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

class ClipPlayer : public Component {
public:
    std::shared_ptr<const ClipSet> Clips; // to begin with
    std::string Prefix;                   // stands before the name of each of those
    std::string Default;                  // plays from the start on

    // --- The clips it knows
    void Add(std::string_view name, std::shared_ptr<const Clip> clip); // in place of one of that name
    void Remove(std::string_view name);
    bool Has(std::string_view name) const { return Find(name); }
    float Length(std::string_view name) const; // in seconds at speed 1; 0 for a missing one
    std::shared_ptr<const Clip> Get(std::string_view name) const;

    // --- Playing
    void Play(std::string_view name); // stops all others
    // The others fade out, and play on with their events until then.
    void CrossFade(std::string_view name, float seconds = 0.2f);
    void Blend(std::string_view name, float seconds = 0.3f); // beside the others
    // From its start, whatever the time scale. The call comes once it has ended or was stopped.
    void PlayInRealTime(std::string_view name, float fade = 0, std::function<void()> onEnded = {});
    bool IgnoresTimeScale = false; // for all its clips
    void Stop();
    void Stop(std::string_view name); // it begins anew next time
    void Rewind(std::string_view name) { SetSeconds(name, 0); }
    bool IsPlaying() const;
    bool IsPlaying(std::string_view name) const;

    // --- Each clip's time
    float Seconds(std::string_view name) const;
    void SetSeconds(std::string_view name, float seconds);
    float Speed(std::string_view name) const;
    void SetSpeed(std::string_view name, float speed);
    void SetSpeed(float speed); // of all clips that it knows
    ClipWrap Wrap(std::string_view name) const;
    void SetWrap(std::string_view name, ClipWrap wrap);
    void SetWrap(ClipWrap wrap);
    // Shows it at that time right now, whether it plays or not.
    void Sample(std::string_view name, float seconds);

    // The uppermost of those that play, or else the one that was seen last, where it ended.
    ClipMoment Shown() const;
    // The same among the clips that are no gestures: what a figure is in while it makes one.
    ClipMoment Posture() const;

    void OnCopy(const Component& original) override;
    void OnCreate() override { Play(Default); }
    void OnEnable() override;
    void OnDisable() override;

    // For the engine: so many seconds pass.
    void Step(float scaledSeconds, float realSeconds);

private:
    struct State {
        std::string Name;
        std::shared_ptr<const engine::Clip> Clip;
        ClipWrap Wrap;
        float Speed = 1;
        double Place = 0;      // seconds from its start
        bool IsAtStart = true; // an event at 0 is still to come
        bool IsPlaying = false;
        bool IsRealTime = false;
        bool IsNew = false;             // its time runs from the next frame on
        float Weight = 0;               // 1: it alone decides what it moves
        float Fading = 0;               // the weight's change in a second
        float SeenAt = -1;              // the moment that was shown last; none before the first
        std::vector<Ref<Object>> Moved; // one for each track

        bool Advance(double seconds, std::vector<ClipEvent>& due); // whether it is over
        void Pose(float weight);
        void End();
    };

    struct Ending {
        std::string Clip;
        std::function<void()> Call;
    };

    ClipMoment Uppermost(bool withGestures) const;
    void ReportEndings();
    State* Find(std::string_view name) const;
    std::span<State> Latest() const; // all that play are among them
    State& Raise(State& state);
    void Begin(State& state, float fade);

    // Those asked for later stand further behind, and show above the ones before them.
    mutable std::vector<State> states;
    // So many at the front are known not to play. A character has dozens, and a frame touches only the rest.
    mutable std::size_t resting = 0;
    mutable std::shared_ptr<const ClipSet> known; // whose clips are among them
    std::vector<Ending> awaited;
};

} // namespace engine
