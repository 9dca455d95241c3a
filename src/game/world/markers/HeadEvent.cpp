/*
 * Decides which markers of an actor may be seen, and keeps the per-level lists that give actors
 * their depths. A change in the inn set's markers leads to CheckShowingEventStatus, which picks
 * the foremost marker, tells HeadEventManager when that changed, and lets each kind's manager show
 * or hide its own. The register numbers the sets of a level from 0 and passes the number back
 * through SetDepth, which runs the visibility check again. Its lists hold plain pointers, so a set
 * has to take itself out when it ends.
 */
#include "world/markers/HeadEvent.h"

#include "constants/Numbers.h"
#include "engine/core/Bindable.h"
#include "facilities/pub/emergency/EmergencyRequestController.h"
#include "quests/tutorial/TutorialManager.h"
#include "world/actors/Actor.h"
#include "world/levels/LevelData.h"
#include "world/views/MainViewTargetGroupController.h"

namespace inn {

BINDABLE(HeadEventManager, Component);

// A tool's scene has no register.
static void Tell(void (HeadEventManager::*change)(HeadEvent&), HeadEvent& set) {
    if (HeadEventManager* const manager = HeadEventManager::Instance.Get())
        (manager->*change)(set);
}

HeadEvent::~HeadEvent() {
    // The derived part is already destroyed here, so its virtual methods can no longer be reached.
    // Forget therefore only erases pointers, where Remove would renumber the others and would stop
    // at an actor without a level.
    if (HeadEventManager::Instance)
        HeadEventManager::Instance->Forget(*this);
}

void HeadEvent::SetVisibility(bool flag) {
    flag ? TurnOnHeadEvent() : TurnOffHeadEvent();
    CheckShowingStatusOfAll();
}

void HeadEvent::SetDepth(int depth) {
    UIDepth = depth;
    // The number alone changes nothing on screen; the check calls Show again on what is visible,
    // and a button takes its new depth there.
    CheckShowingStatusOfAll();
}

// --- The inn's set

void TavernHeadEvent::MoveInToLevel() {
    SetVisibility(true);
    // Adding puts the set at the end of the list, so the one who came in last is on top. A set
    // without a marker stays unlisted.
    if (CurrentShowingEvent)
        Tell(&HeadEventManager::AddHeadEventToInnLevel, *this);
}

void TavernHeadEvent::MoveOutFromLevel() {
    SpeechBubbleManager.Clear(); // somebody else may be speaking behind the door
    SetVisibility(false);
    if (CurrentShowingEvent)
        Tell(&HeadEventManager::RemoveHeadEventFromInnLevel, *this);
}

void TavernHeadEvent::MoveInToDungeon() {
    // Effects and buttons are only hidden by this flag, not cleared; they keep their stacks and
    // can return after the fight.
    IsInn = false;
    CheckShowingStatusOfAll();
}

void TavernHeadEvent::MoveOutFromDungeon() {
    IsInn = true;
    CheckShowingStatusOfAll();
}

void TavernHeadEvent::ClearEvent(HeadEventType type) {
    switch (type) {
    case HeadEventType::SpeechBubble: return SpeechBubbleManager.Clear();
    case HeadEventType::NotificationEffect: return NotificationEffectManager.Clear();
    case HeadEventType::ButtonIndicator: return ButtonIndicatorManager.Clear();
    default: return;
    }
}

void TavernHeadEvent::ClearAll() {
    SpeechBubbleManager.Clear();
    NotificationEffectManager.Clear();
    ButtonIndicatorManager.Clear();
}

void TavernHeadEvent::CheckShowingEventStatus() {
    // A button goes before an effect, and an effect before speech. With a button and an effect
    // present the type is ButtonIndicator, and when the button goes it becomes NotificationEffect.
    Ref<HeadEventBase> item = ButtonIndicatorManager.RepresentativeEvent;
    if (!item)
        item = NotificationEffectManager.RepresentativeEvent;
    if (!item)
        item = SpeechBubbleManager.RepresentativeEvent;
    const HeadEventType type = item ? item->HeadEventType : HeadEventType::None;
    // The register hears only of changes. A new foremost marker adds the set again, which moves it
    // to the end of its list and so to the top.
    if (item != CurrentShowingEvent || type != CurrentShowingType) {
        CurrentShowingEvent = item;
        CurrentShowingType = type;
        Tell(item ? &HeadEventManager::AddHeadEventToInnLevel
                  : &HeadEventManager::RemoveHeadEventFromInnLevel,
             *this);
    }
    // This is needed even when nothing changed above: a second effect leaves the representative as
    // it was, yet the newer one must now be the one shown.
    CheckShowingStatusOfAll();
}

void TavernHeadEvent::CheckShowingStatusOfAll() {
    SpeechBubbleManager.CheckVisibility();
    NotificationEffectManager.CheckVisibility();
    ButtonIndicatorManager.CheckVisibility();
}

void TavernHeadEvent::TurnOnHeadEvent() {
    if (CurrentShowingType == HeadEventType::Disabled)
        CurrentShowingType = std::exchange(BlockedEventType, HeadEventType::None);
}

void TavernHeadEvent::TurnOffHeadEvent() {
    // A second call must not save Disabled over the remembered type. From SpeechBubble, turning
    // off stores SpeechBubble and sets Disabled; turning on puts SpeechBubble back and empties the
    // store.
    if (CurrentShowingType != HeadEventType::Disabled)
        BlockedEventType = std::exchange(CurrentShowingType, HeadEventType::Disabled);
}

// --- The set of fights

void CombatHeadEvent::MoveInToLevel() { Tell(&HeadEventManager::AddHeadEventToDungeonLevel, *this); }
void CombatHeadEvent::MoveOutFromLevel() { Tell(&HeadEventManager::RemoveHeadEventFromDungeonLevel, *this); }

void CombatHeadEvent::MoveInToDungeon() {
    // The gauge is made first, so that the visibility check in the next call already finds it.
    HPGaugeManager.CreateHPGauge();
    SetVisibility(true);
    MoveInToLevel();
    TargetActor.TavernHeadEvent->MoveInToDungeon();
}

void CombatHeadEvent::MoveOutFromDungeon() {
    // This undoes MoveInToDungeon: hide, leave the list, then drop the gauge. The inn's set comes
    // last and may show its markers again.
    SetVisibility(false);
    MoveOutFromLevel();
    HPGaugeManager.Clear();
    TargetActor.TavernHeadEvent->MoveOutFromDungeon();
}

void CombatHeadEvent::ClearEvent(HeadEventType type) {
    if (type == HeadEventType::HPGauge)
        ClearAll();
}

// --- The register

void HeadEventManager::OnStart() {
    // Some markers show only on the view they were made for, so a change of view needs a new
    // check.
    if (const auto views = MainViewTargetGroupController::Instance)
        views->SetAction_ScreenTargetChanged(Bind(this, &HeadEventManager::OnViewChanged));
}

// Every set that has something to show is listed.
void HeadEventManager::OnViewChanged(ScreenType) {
    for (const Lists* const lists : {&TavernHeadEventStackOfLevel, &CombatHeadEventStackOfLevel})
        for (const auto& [level, sets] : *lists)
            for (HeadEvent* const set : sets)
                set->CheckShowingStatusOfAll();
}

bool HeadEventManager::IsSpeakable(const Actor& actor) const {
    // The missing level has to be caught here, as its id is read next.
    if (EmergencyRequestController::IsRunning() || TutorialManager::IsPlaying() || !actor.ContainingLevel)
        return false;
    const auto list = TavernHeadEventStackOfLevel.find(actor.ContainingLevel->InstanceID);
    // A room without a list has no markers and passes. The listed sets may equal the limit: were
    // it 3, a room with 3 would pass and one with 4 would not.
    return list == TavernHeadEventStackOfLevel.end() ||
           std::ssize(list->second) <= ClientConstants::HeadEventMaxCountInALevel;
}

std::vector<TavernHeadEvent*> HeadEventManager::OtherSpeakers(const Actor& actor) const {
    std::vector<TavernHeadEvent*> speakers;
    // The actor must be in a level; unlike IsSpeakable, this does not test for it.
    if (const auto list = TavernHeadEventStackOfLevel.find(actor.ContainingLevel->InstanceID);
        list != TavernHeadEventStackOfLevel.end())
        for (const HeadEvent* const set : list->second)
            if (TavernHeadEvent& other = *set->TargetActor.TavernHeadEvent;
                &set->TargetActor != &actor && other.SpeechBubbleManager.SpeechBubble())
                speakers.push_back(&other);
    return speakers;
}

void HeadEventManager::Add(Lists& lists, HeadEvent& target) {
    if (!target.TargetActor.ContainingLevel)
        return;
    // Removing first keeps a set from being listed twice. Adding A again to A, B, C gives B, C, A
    // with depths 0, 1, 2.
    Remove(lists, target);
    std::vector<HeadEvent*>& sets = lists[target.TargetActor.ContainingLevel->InstanceID];
    sets.push_back(&target);
    target.SetDepth(static_cast<int>(sets.size()) - 1);
}

// Also from the list of a level that its actor was taken out of without a word.
void HeadEventManager::Remove(Lists& lists, HeadEvent& target) {
    if (!target.TargetActor.ContainingLevel)
        return;
    // All levels are searched, because the actor's present level need not be the one it was listed
    // under. Only a list that lost the set is renumbered: without B, the C of A, B, C goes from 2
    // to 1.
    for (auto& [level, sets] : lists)
        if (std::erase(sets, &target) > 0)
            for (int index = 0; HeadEvent* const set : sets)
                set->SetDepth(index++);
}

void HeadEventManager::RemoveLevel(const LevelData& level) {
    // Only the lists go. The sets belong to their actors and keep their depths until they are
    // listed again.
    TavernHeadEventStackOfLevel.erase(level.InstanceID);
    CombatHeadEventStackOfLevel.erase(level.InstanceID);
}

// The others keep their depths until the next change: the whole scene may be ending.
void HeadEventManager::Forget(const HeadEvent& target) {
    for (Lists* const lists : {&TavernHeadEventStackOfLevel, &CombatHeadEventStackOfLevel})
        for (auto& [level, sets] : *lists)
            std::erase(sets, &target);
}

} // namespace inn
