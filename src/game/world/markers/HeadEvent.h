// The two sets of markers that each actor owns: speech, effects and buttons for the inn, and the health bar
// for fights.
//
//     actor.TavernHeadEvent->NotificationEffectManager.Create(NotificationEffectType::LevelUp);
//
// HeadEventManager lists the sets of each level, so that those who came later are drawn on top.
#pragma once

#include "battle/overhead/HPGauge.h"
#include "world/markers/ButtonIndicator.h"
#include "world/markers/NotificationEffect.h"
#include "world/markers/SpeechBubble.h"

#include <cstdint>
#include <map>

namespace inn {

struct LevelData;

class HeadEvent {
public:
    explicit HeadEvent(Actor& actor) : TargetActor(actor) {}
    HeadEvent(const HeadEvent&) = delete;
    virtual ~HeadEvent();

    Actor& TargetActor;
    HeadEventType CurrentShowingType = HeadEventType::None;
    int UIDepth = 0; // its place in its level's list

    void SetVisibility(bool flag);
    void SetDepth(int depth);

    virtual void CheckShowingStatusOfAll() = 0;
    virtual void TurnOnHeadEvent() = 0;
    virtual void TurnOffHeadEvent() = 0;

    // --- Not used by the game yet
    HeadEventType GetCurrentType() const { return CurrentShowingType; }
};

// Speech gives way to an effect or a button; those two show together, but only in the inn.
class TavernHeadEvent : public HeadEvent {
public:
    using HeadEvent::HeadEvent;

    inn::SpeechBubbleManager SpeechBubbleManager{TargetActor};
    inn::ButtonIndicatorManager ButtonIndicatorManager{TargetActor};
    inn::NotificationEffectManager NotificationEffectManager{TargetActor};
    Ref<HeadEventBase> CurrentShowingEvent;
    bool IsInn = true;

    // Both while the actor belongs to the level.
    void MoveInToLevel();
    void MoveOutFromLevel();
    void MoveInToDungeon();
    void MoveOutFromDungeon();

    void ClearEvent(HeadEventType type);
    void ClearAll();
    void CheckShowingEventStatus(); // after each change of its markers

    void CheckShowingStatusOfAll() override;
    void TurnOnHeadEvent() override;
    void TurnOffHeadEvent() override;

private:
    HeadEventType BlockedEventType = HeadEventType::None; // what it showed before it was turned off
};

class CombatHeadEvent : public HeadEvent {
public:
    using HeadEvent::HeadEvent;

    inn::HPGaugeManager HPGaugeManager{TargetActor};

    void MoveInToLevel();
    void MoveOutFromLevel();
    // A fight begins for the actor, and ends. These tell its other set too.
    void MoveInToDungeon();
    void MoveOutFromDungeon();

    void ClearEvent(HeadEventType type);
    void ClearAll() { HPGaugeManager.Clear(); }

    void CheckShowingStatusOfAll() override { HPGaugeManager.CheckVisibility(); }
    void TurnOnHeadEvent() override { CurrentShowingType = HeadEventType::None; }
    void TurnOffHeadEvent() override { CurrentShowingType = HeadEventType::Disabled; }
};

// Lives in the main scene. A set whose actor has no level is neither added nor removed.
class HeadEventManager : public Component {
public:
    static inline Ref<HeadEventManager> Instance; // the running scene's

    bool IsAutoSpeakable = true;
    // Not in a tutorial or an emergency, nor in a room that is full of markers.
    bool IsSpeakable(const Actor& actor) const;
    // Those in the actor's room who have a line over their heads.
    std::vector<TavernHeadEvent*> OtherSpeakers(const Actor& actor) const;

    void AddHeadEventToInnLevel(HeadEvent& target) { Add(TavernHeadEventStackOfLevel, target); }
    void RemoveHeadEventFromInnLevel(HeadEvent& target) { Remove(TavernHeadEventStackOfLevel, target); }
    void AddHeadEventToDungeonLevel(HeadEvent& target) { Add(CombatHeadEventStackOfLevel, target); }
    void RemoveHeadEventFromDungeonLevel(HeadEvent& target) { Remove(CombatHeadEventStackOfLevel, target); }
    void RemoveLevel(const LevelData& level);
    void Forget(const HeadEvent& target); // as it ends

    void OnCreate() override { Instance = this; }
    void OnStart() override;

    // --- Not used by the game yet
    void EnableAutoSpeak() { IsAutoSpeakable = true; }
    void DisableAutoSpeak() { IsAutoSpeakable = false; }

private:
    using Lists = std::map<std::int64_t, std::vector<HeadEvent*>>; // by the level's instance id

    static void Add(Lists& lists, HeadEvent& target);
    static void Remove(Lists& lists, HeadEvent& target);
    void OnViewChanged(ScreenType nextScreen);

    Lists TavernHeadEventStackOfLevel; // only those that have a marker
    Lists CombatHeadEventStackOfLevel;
};

} // namespace inn
