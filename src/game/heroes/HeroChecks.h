// Conditions on heroes, for a button's ConditionChecker.
#pragma once

#include "engine/ui/Label.h"
#include "items/payment/ConditionBase.h"

#include <vector>

namespace inn {

class StandardIconDefaultHolder;
class StandardIconDefaultHolders;

// So many of the player's heroes, and at least one, are free and have reached a level. The label is red where
// not.
class CheckHero : public ConditionBase {
public:
    int RequireLevel = 0;
    int RequireAP = 0; // asked of nobody
    int RequireHeroCount = 0;
    OptionalRef<Label> HeroLabel;

    void SetCondition(int requireLevel, int requireAP, int requireHeroCount);

    bool CanPass() override;
    void AfterFailure() override;
    void Refresh() override;
};

// None of the heroes on these icons is busy.
class CheckBusyHero : public ConditionBase {
public:
    std::vector<Ref<StandardIconDefaultHolder>> HeroHandlers;
    OptionalRef<StandardIconDefaultHolders> HeroHolders;

    bool CanPass() override;
    void AfterFailure() override;
};

} // namespace inn
