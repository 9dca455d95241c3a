// A button over somebody who has something to offer. A feature derives its own, with its OnClicked, and puts
// that into the kind's template. It stays until it is removed.
#pragma once

#include "engine/ui/Sprite.h"
#include "world/markers/HeadEventItem.h"

namespace inn {

class QuestNotiIconControl;

NAMED_ENUM(ButtonIndicatorType, Peddler, PeddlerComplete, PeddlerOthers, HarvestMaintenanceExpense,
           EvolutionCompleted, MercenaryTrade, BoostCook, BoostModifyItem, BoostAlchemy, BoostFloorReinforce,
           HonorArenaWinner, HonorArenaEmptyWinner, EventQuest);

class ButtonIndicator : public HeadEventUIBase {
public:
    Ref<Sprite> MainSprite;
    OptionalRef<QuestNotiIconControl> MainQuestNotificationIcon;

    void ShowMainQuestNoti();
    void HideMainQuestNoti();

    void Remove() override;
    void SetDepth() override;
    void Show() override; // only where the camera sees its level
    void Hide() override { MainSprite->Owner().SetActive(false); }

protected:
    float YOffset() const override { return 1; }
    float UiHeight() const override { return MainSprite->Size.y; }
};

class ButtonIndicatorManager : public HeadEventMultipleItemManagerBase {
public:
    using HeadEventMultipleItemManagerBase::HeadEventMultipleItemManagerBase;

    Ref<ButtonIndicator> Create(ButtonIndicatorType type);
};

} // namespace inn
