/*
 * Gives markers their place and depth, and keeps the stack from which one kind for one actor is
 * shown. Initialize binds a marker to its actor and view; after that each update moves it along,
 * or removes it once the actor is gone. A manager's Push and ClearItem change the stack and then
 * call the actor's inn set, which answers through CheckVisibility with Show or Hide.
 * RepresentativeEvent stands for the stack when that set compares kinds, and need not be the
 * marker on screen.
 */
#include "world/markers/HeadEventItem.h"

#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "facilities/pub/emergency/EmergencyRequestController.h"
#include "ui/procedures/UiProcedure.h"
#include "world/actors/ActorActionBoxConnector.h"
#include "world/actors/HeroActor.h"
#include "world/actors/HeroActorActionControl.h"
#include "world/levels/LevelData.h"
#include "world/markers/HeadEvent.h"
#include "world/views/MainViewTargetGroupController.h"

namespace inn {

BINDABLE(HeadEventBase, Component);
BINDABLE(HeadEventUIBase, HeadEventBase, OnClickHandler);

namespace {

// Later kinds lie above earlier ones, and the gaps leave room for the actor's place in its level.
// Speech on a picture of depth 10 starts at 310. A type without an entry, such as BattleEffect,
// makes the lookup in Initialize throw.
const std::map<HeadEventType, int> BaseMaxDepthOnTextures{
    {HeadEventType::NotificationEffect, 0}, {HeadEventType::SimpleStringEffect, 1},
    {HeadEventType::HPGauge, 100},          {HeadEventType::CombatCondition, 200},
    {HeadEventType::SpeechBubble, 300},     {HeadEventType::ButtonIndicator, 400},
};

PictureWidget& TextureOf(ScreenType view) {
    return *MainViewTargetGroupController::Instance->GetViewTexture(view);
}

} // namespace

ScreenType ViewOf(const Actor& actor) {
    return ScreenTypeProcedure::GetScreenType(actor.ContainingLevel.get());
}

Object& InstantiateOver(const Actor& actor, std::string_view path) {
    return *Instantiate(path, TextureOf(ViewOf(actor)).Owner());
}

// --- Markers

void HeadEventBase::Initialize(Actor& actor, ScreenType viewType, inn::HeadEventType type) {
    TargetActor = actor;
    HeadEventType = type;
    const HeroActor* const hero = As<HeroActor>(actor);
    // A hero has a point of its own for markers; other actors are followed by their object's
    // position.
    PlaceHolder = hero ? hero->actionControl->boxConnector->IndicatorPos : actor.Owner();
    ViewType = viewType;
    BaseMinDepth = BaseMaxDepthOnTextures.at(type) + TextureOf(viewType).Depth;
    // This comes last because the overrides read PlaceHolder, ViewType and TargetActor.
    UpdatePosition();
}

void HeadEventBase::Remove() {
    // Hidden first, so that nothing of it is seen however late the destruction comes.
    Owner().SetActive(false);
    Owner().Destroy();
}

void HeadEventBase::OnAfterUpdate() {
    // This must come before UpdatePosition, which for widgets reads the actor's level.
    if (!TargetActor)
        return Remove();
    UpdatePosition();
    UpdateChild();
}

void HeadEventBase::UpdatePosition() { Owner().SetPosition(PlaceHolder->Position() + Vec3(0, YOffset(), 0)); }

void HeadEventUIBase::UpdatePosition() {
    const Vec3 place = PlaceHolder->Position() + Vec3(0, YOffset(), 0);
    // Widgets are children of the view's picture, so the world position is first converted to that
    // picture and only then held within the room.
    Owner().SetLocalPosition(UiProcedure::WorldToMainRenderTextureRelative(Owner(), ViewType, place));
    UiProcedure::SnapUiToOwnerLevel(Owner(), UiHeight(), TargetActor->ContainingLevel.get());
}

void HeadEventUIBase::OnClickHandler() {
    if (!EmergencyRequestController::IsRunning())
        OnClicked();
}

bool HeadEventUIBase::IsContainingLevelSeenByMainCamera() const {
    return TargetActor && TargetActor->ContainingLevel &&
           TargetActor->ContainingLevel->Status.IsMainCamVisible();
}

// --- Their managers

void HeadEventItemManagerBase::Show() {
    if (RepresentativeEvent)
        RepresentativeEvent->Show();
}

void HeadEventItemManagerBase::Hide() {
    if (RepresentativeEvent)
        RepresentativeEvent->Hide();
}

void HeadEventMultipleItemManagerBase::Push(HeadEventBase& item) {
    // Markers destroyed from elsewhere leave null entries; they go first, so that an empty stack
    // means none is left.
    std::erase(eventStack, nullptr);
    // The first marker stays representative while newer ones are pushed. After A and B it is A,
    // although Show displays B; when A goes, B takes over.
    if (eventStack.empty())
        RepresentativeEvent = item;
    eventStack.emplace_back(item);
    TargetActor.TavernHeadEvent->CheckShowingEventStatus();
}

void HeadEventMultipleItemManagerBase::Clear() {
    // Remove can lead back to ClearItem, which erases from eventStack, so the loop walks a copy.
    for (const Ref<HeadEventBase>& item : std::vector(eventStack)) // each takes itself off
        if (item)
            item->Remove();
}

void HeadEventMultipleItemManagerBase::ClearItem(const HeadEventBase& item) {
    std::erase_if(eventStack, [&](const auto& each) { return !each || each.Get() == &item; });
    // A representative that still exists stays; otherwise the newest follows, or null when the
    // stack is empty, and the set then looks to its other kinds.
    if (!RepresentativeEvent || RepresentativeEvent.Get() == &item)
        RepresentativeEvent = eventStack.empty() ? nullptr : eventStack.back();
    TargetActor.TavernHeadEvent->CheckShowingEventStatus();
}

bool HeadEventMultipleItemManagerBase::CanBeShown() const {
    const TavernHeadEvent& set = *TargetActor.TavernHeadEvent;
    return set.IsInn && set.CurrentShowingType != HeadEventType::Disabled;
}

// The newest is not hidden in between: sparks would begin again.
void HeadEventMultipleItemManagerBase::Show() {
    // The comparison with back() needs the nulls gone: a null at the end would be called, and the
    // newest living marker would be hidden. With an empty stack the loop body does not run.
    std::erase(eventStack, nullptr);
    for (const Ref<HeadEventBase>& item : eventStack)
        item == eventStack.back() ? item->Show() : item->Hide();
}

void HeadEventMultipleItemManagerBase::Hide() {
    for (const Ref<HeadEventBase>& item : eventStack)
        if (item)
            item->Hide();
}

} // namespace inn
