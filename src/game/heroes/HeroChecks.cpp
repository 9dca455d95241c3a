#include "heroes/HeroChecks.h"

#include "app/account/PlayerData.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "heroes/HeroProcedure.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/icons/StandardIconHolders.h"

#include <algorithm>

namespace inn {

BINDABLE(CheckHero, ConditionBase, RequireLevel, RequireAP, RequireHeroCount, HeroLabel);
BINDABLE(CheckBusyHero, ConditionBase, HeroHandlers, HeroHolders);

void CheckHero::SetCondition(int requireLevel, int requireAP, int requireHeroCount) {
    RequireLevel = requireLevel;
    RequireAP = requireAP;
    RequireHeroCount = requireHeroCount;
    Refresh();
}

bool CheckHero::CanPass() {
    const auto counts = [this](const auto& hero) {
        return HeroProcedure::CanRecruit(*hero) && hero->CurrentLevel >= RequireLevel;
    };
    return std::ranges::count_if(Player().HeroManager->AllHiredHeroes, counts) >=
           std::max(RequireHeroCount, 1);
}

void CheckHero::AfterFailure() {
    UiWinSimpleNotification::CreateA1(ConstString.UI_CannotRequestPopUp_TooLowHeroesLevelMsg);
}

void CheckHero::Refresh() {
    if (HeroLabel)
        HeroLabel->Tint = CanPass() ? Colour{} : Colour{1, 0, 0, 1};
}

static bool ShowsBusyHero(const Ref<StandardIconHandler>& icon) {
    const std::shared_ptr<HeroData> hero = icon->TargetHeroData();
    return hero && !HeroProcedure::CanRecruit(*hero);
}

bool CheckBusyHero::CanPass() {
    const auto iconOf = [](const Ref<StandardIconDefaultHolder>& holder) { return Ref(holder->Icon()); };
    return std::ranges::none_of(HeroHandlers, ShowsBusyHero, iconOf) &&
           (!HeroHolders || std::ranges::none_of(HeroHolders->Icons(), ShowsBusyHero));
}

void CheckBusyHero::AfterFailure() { UiWinSimpleNotification::CreateA1(ConstString.UI_BusyHeroInPartyMsg); }

} // namespace inn
