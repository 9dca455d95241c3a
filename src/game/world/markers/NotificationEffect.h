// A few sparks over a hero's head that mark a moment: work begun, gold spent, a level gained. They end by
// their effect's time, also while they are hidden.
#pragma once

#include "world/markers/HeadEventItem.h"

namespace inn {

NAMED_ENUM(NotificationEffectType, ActingPowerRecharging, ActingPowerExhausted, UseGold, GainExp,
           LaborRestaurant, LaborBlacksmith, LaborAlchemy, LevelUp, EnhancingLevel);

class NotificationEffect : public HeadEventBase {
public:
    NotificationEffectType EffectType{};

    void Initialize(Actor& actor, ScreenType viewType, inn::HeadEventType type,
                    NotificationEffectType effectType);
    void SetDestroyTimer(float startTime);

    void Remove() override;
    void SetDepth() override {}
    void Show() override; // only on the current view
    void Hide() override { Owner().SetActive(false); }

private:
    float YOffset() const override { return 0.7f; }

    int TerminatorTimeEventId = -1;
};

class NotificationEffectManager : public HeadEventMultipleItemManagerBase {
public:
    using HeadEventMultipleItemManagerBase::HeadEventMultipleItemManagerBase;

    // Only over a character. None where that has not loaded the effect.
    Ref<NotificationEffect> Create(NotificationEffectType type);

    // --- Not used by the game yet
    void ClearItemByType(NotificationEffectType type);
};

} // namespace inn
