/*
 * Turns a hero's spark effects into markers that end through their manager. Create takes an effect
 * object from the hero, hangs it on the indicator point, adds the marker component to that same
 * object and pushes it on the stack. Initialize replaces the effect's own lifetime with a timed
 * event that calls Remove. Remove cancels that event, takes the marker off the stack and destroys
 * the object, whether the time ran out or somebody cleared it early.
 */
#include "world/markers/NotificationEffect.h"

#include "app/GlobalObjectHolder.h"
#include "app/effects/EffectCache.h"
#include "engine/core/Bindable.h"
#include "engine/world/EffectLook.h"
#include "foundation/timers/InGameTimeEventManager.h"
#include "world/actors/ActorActionBoxConnector.h"
#include "world/actors/HeroActor.h"
#include "world/actors/HeroActorActionControl.h"
#include "world/actors/looks/HeroActorEffectNames.h"
#include "world/effects/ActorEffectManagers.h"
#include "world/markers/HeadEvent.h"

namespace inn {

using namespace HeroActorEffectNames;

BINDABLE(NotificationEffect, HeadEventBase);

namespace {

// In the order of NotificationEffectType.
constexpr std::string_view effectPaths[] = {
    HeadEventActingPowerRecharging,
    HeadEventActingPowerExhausted,
    HeadEventUseGold,
    HeadEventEarnExp,
    HeadEventCommissionRestaurant,
    HeadEventCommissionBlacksmith,
    HeadEventCommissionAlchemy,
    HeadEventLevelUp,
    HeadEventEnhancingLevel,
};

// The seconds after which an effect would end by itself; null for one that stays.
float* LifeTimeOf(const Object& effect) {
    // A destroy timer goes before the look's own life, and a life of 0 counts as staying. The
    // result points into the component, so the caller can change the time there.
    if (const Ref<EffectDestroyTimer> timer = effect.Get<EffectDestroyTimer>())
        return &timer->Time;
    const Ref<EffectLook> look = effect.Get<EffectLook>();
    return look && look->Life > 0 ? &look->Life : nullptr;
}

} // namespace

void NotificationEffect::Initialize(Actor& actor, ScreenType viewType, inn::HeadEventType type,
                                    NotificationEffectType effectType) {
    // The base comes first: Remove, which the timer will call, needs TargetActor to find the
    // manager.
    HeadEventBase::Initialize(actor, viewType, type);
    EffectType = effectType;
    if (float* const life = LifeTimeOf(Owner())) {
        // The life is read before it is stretched. For a life of 3 the event comes after 3 and the
        // effect's own end only at 30. Were the effect to end first, ClearItem would not run and
        // the next newest would not be shown in its place.
        SetDestroyTimer(*life);
        *life *= 10; // it must end through its manager
    }
}

void NotificationEffect::SetDestroyTimer(float startTime) {
    TerminatorTimeEventId = SceneObjects().InGameTimeEventManager->RegisterInstantEvent(
        startTime, Bind(this, &NotificationEffect::Remove));
}

void NotificationEffect::Remove() {
    // After an early removal the pending event would otherwise still call this marker.
    SceneObjects().InGameTimeEventManager->DeregisterEvent(TerminatorTimeEventId);
    if (TargetActor)
        TargetActor->TavernHeadEvent->NotificationEffectManager.ClearItem(*this);
    HeadEventBase::Remove();
}

// ViewType is the view at creation, so the sparks stay hidden while another view is current. A
// change of view brings this call again through the register.
void NotificationEffect::Show() { Owner().SetActive(ViewType == MainUiConnector::Instance->CurrentView); }

Ref<NotificationEffect> NotificationEffectManager::Create(NotificationEffectType type) {
    // An actor that is no hero gets no marker, and neither does a hero without such an effect;
    // callers must expect an empty result.
    const HeroActor* const hero = As<HeroActor>(TargetActor);
    const Ref<Object> sparks =
        hero ? hero->EffectManager->GetEffect(effectPaths[static_cast<int>(type)]) : nullptr;
    if (!sparks)
        return {};
    sparks->SetParent(hero->actionControl->boxConnector->IndicatorPos, Attach::ZeroPosition);
    // The marker sits on the effect object itself, so showing, hiding and destroying its owner
    // acts on the sparks directly.
    auto& marker = sparks->Add<NotificationEffect>();
    marker.Initialize(TargetActor, ViewOf(TargetActor), HeadEventType::NotificationEffect, type);
    Push(marker);
    return marker;
}

void NotificationEffectManager::ClearItemByType(NotificationEffectType type) {
    // The copy is needed here as in Clear. Several effects of one type can be in the stack, and
    // each of them goes.
    for (const Ref<HeadEventBase>& item : std::vector(eventStack))
        if (item && As<NotificationEffect>(*item)->EffectType == type)
            item->Remove();
}

} // namespace inn
