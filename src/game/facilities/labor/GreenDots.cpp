#include "facilities/labor/GreenDots.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/shop/CashShopSpecManager.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "facilities/bedroom/BedManager.h"
#include "facilities/blacksmith/modification/BlacksmithLabor.h"
#include "facilities/production/ProductionDataManager.h"
#include "foundation/time/TimeManager.h"
#include "heroes/training/TrainingDataManager.h"
#include "ui/menu/MainMenu.h"
#include "world/levels/LevelDataManager.h"

#include <algorithm>

namespace inn {

BINDABLE(GreenDotChecker, Component);
BINDABLE(GreenDotIndicator, Component, SpriteGroup, TitleLabel);

namespace {

bool HasCome(UTCDateTime time) { return time <= TimeManager::Now(); }

bool IsFloorRaised() {
    return std::ranges::any_of(Player().LevelManager->InnLevelData, [](std::int64_t floor) {
        const auto* const work = Player().AccountData.FloorReinforceStatus.Find(floor);
        return work && HasCome(work->EndTime);
    });
}

bool IsDishCooked() { return Player().RestaurantDataManager->HasFinishedWork(); }

bool IsItemModified() {
    return std::ranges::any_of(Player().BlacksmithLaborManager->BlacksmithWorkList, &WorkTime::IsFinished);
}

bool IsPotionBrewed() { return Player().AlchemyDataManager->HasFinishedWork(); }

bool IsSleeperRested() {
    return std::ranges::any_of(SceneObjects().BedManager->GetBedStates(),
                               [](const Ref<Bed>& bed) { return bed->User && HasCome(bed->FinishTime); });
}

bool IsTrainingOver() {
    return std::ranges::any_of(Player().TrainingDataManager->GetTrainingInfoList(), &HasCome,
                               &HeroTrainingInfo::FinishTime);
}

bool AreSubscribedGoodsDue() {
    const AccountData& account = Player().AccountData;
    return std::ranges::any_of(Specs().CashShopSpecManager->GetAllSpecs(), [&](const CashShopSpec& product) {
        if (product.ProductType != CashShopProductType::Subscription ||
            !account.IsSubscriptionActivated(product.UniqueIndex))
            return false;
        const auto* const purchase = account.SubscriptionList.Find(product.UniqueIndex);
        return purchase && purchase->LastReceiveDateTime.AddDays(1) < TimeManager::Now();
    });
}

using Messages = InterfaceMessages;

struct Check {
    MenuItemType Item;
    bool (*Holds)();
    Text Messages::* Notice;
    bool IsRoom = true; // not asked before its floor is built
};

constexpr Check checks[] = {
    {MenuItemType::Library, &IsFloorRaised, &Messages::UI_WorkIsDone_Library},
    {MenuItemType::Restaurant, &IsDishCooked, &Messages::UI_WorkIsDone_Restaurant},
    {MenuItemType::Blacksmith, &IsItemModified, &Messages::UI_WorkIsDone_Blacksmith},
    {MenuItemType::AlchemyRoom, &IsPotionBrewed, &Messages::UI_WorkIsDone_AlchemyRoom},
    {MenuItemType::Bedroom, &IsSleeperRested, &Messages::UI_WorkIsDone_Bedroom},
    {MenuItemType::TrainingRoom, &IsTrainingOver, &Messages::UI_WorkIsDone_TrainingRoom},
    {MenuItemType::CashShop, &AreSubscribedGoodsDue, &Messages::UI_WorkIsDone_CashShop, false},
};

// By the device's clock, which may also be set back.
bool TakeTurn(UTCDateTime& last) {
    const UTCDateTime now = UTCDateTime::Now();
    if (last <= now && now < last.AddSeconds(1))
        return false;
    last = now;
    return true;
}

} // namespace

void GreenDotChecker::OnUpdate() {
    if (!GameInstance::Instance || !TakeTurn(lastUpdateTime))
        return;
    const Ref<MainMenu> menu = SceneObjects().InnBottomMenu;
    if (!menu)
        return;
    Waiting.clear();
    for (const Check& check : checks) {
        if (check.IsRoom && !menu->HasMenuItem(check.Item))
            continue;
        const bool holds = check.Holds();
        holds ? menu->SetNewEvent(check.Item) : menu->ClearNewEvent(check.Item);
        if (holds && Waiting.empty())
            Waiting = ConstString.*check.Notice;
    }
}

void GreenDotIndicator::OnUpdate() {
    if (!TakeTurn(lastUpdateTime) || !GreenDotChecker::Instance)
        return;
    TitleLabel->Text = GreenDotChecker::Instance->Waiting;
    SpriteGroup->SetActive(!TitleLabel->Text.empty());
}

} // namespace inn
