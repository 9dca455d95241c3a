// What all markers over a head have in common, and what keeps those of one kind for one actor.
//
// A marker is a scene object that follows its actor, and goes when that is gone. Its manager belongs to one
// of the actor's two sets (HeadEvent.h).
#pragma once

#include "ui/windows/ScreenType.h"

#include <vector>

namespace inn {

class Actor;

enum class HeadEventType {
    None,
    HPGauge,
    CombatCondition,
    SpeechBubble,
    NotificationEffect,
    BattleEffect,
    ButtonIndicator,
    SimpleStringEffect,
    Disabled = 99, // the set is turned off
};

class HeadEventBase : public Component {
public:
    Ref<Actor> TargetActor;
    inn::HeadEventType HeadEventType{};
    Ref<Object> PlaceHolder; // what it follows
    ScreenType ViewType{};
    int BaseMinDepth = 0; // of its kind on that view

    void Initialize(Actor& actor, ScreenType viewType, inn::HeadEventType type);
    virtual void Remove();
    virtual void SetDepth() = 0;
    virtual void Show() {}
    virtual void Hide() {}

    void OnAfterUpdate() override; // when actor and camera have moved

protected:
    virtual float YOffset() const { return 0; }
    virtual void UpdatePosition();
    virtual void UpdateChild() {}
};

// A marker of widgets, on the picture of the view. It keeps between the floor and ceiling of a room.
class HeadEventUIBase : public HeadEventBase {
public:
    void OnClickHandler(); // not during an emergency
    bool IsContainingLevelSeenByMainCamera() const;

protected:
    virtual float UiHeight() const { return 0; }
    virtual void OnClicked() { Remove(); }
    void UpdatePosition() override;
};

// A marker's template, made on the picture of the view that shows the actor.
Object& InstantiateOver(const Actor& actor, std::string_view path);
ScreenType ViewOf(const Actor& actor);

class HeadEventItemManagerBase {
public:
    explicit HeadEventItemManagerBase(Actor& targetActor) : TargetActor(targetActor) {}
    HeadEventItemManagerBase(const HeadEventItemManagerBase&) = delete;
    virtual ~HeadEventItemManagerBase() = default;

    Ref<HeadEventBase> RepresentativeEvent;
    Actor& TargetActor;

    virtual void Clear() = 0;
    virtual bool CanBeShown() const = 0;
    virtual void Show();
    virtual void Hide();
    void CheckVisibility() { CanBeShown() ? Show() : Hide(); }
};

// Keeps several, and shows the newest while the actor is in the inn.
class HeadEventMultipleItemManagerBase : public HeadEventItemManagerBase {
public:
    using HeadEventItemManagerBase::HeadEventItemManagerBase;

    void Clear() override;
    void ClearItem(const HeadEventBase& item);
    bool CanBeShown() const override;
    void Show() override;
    void Hide() override;

protected:
    void Push(HeadEventBase& item); // one that is initialised

    std::vector<Ref<HeadEventBase>> eventStack; // the newest last
};

} // namespace inn
