// The broker's figure, and the cut-scene of a trade: the broker raises a gate in the owner's room, and the
// heroes run through it. Both belong to the MercenaryBrokerManager. The scene cannot be skipped.
#pragma once

#include "engine/core/Routine.h"
#include "heroes/HeroLists.h"
#include "world/markers/ButtonIndicator.h"
#include "world/scene/rooms/DimensionGateWormHoleControl.h"

#include <functional>

namespace inn {

class PropActor;

// The button over the broker's head.
class MercenaryTradeIndicator : public ButtonIndicator {
public:
    void OnClicked() override;
};

class MercenaryTradeEventNPCControl {
public:
    std::shared_ptr<HeroData> BrokerNPC; // null until it first comes

    // The button is there while the broker sits.
    Routine EnterBrokerActor();
    bool IsSeated() const;
    Routine NPCSummonGate(); // it stays frozen in that pose
    Routine ReturnToSit();

    // The mark outlasts the button.
    void ShowMainQuestNotiIcon() { SetMainQuestNotiIcon(true); }
    void HideMainQuestNotiIcon() { SetMainQuestNotiIcon(false); }

private:
    Routine AddIndicatorOnceSeated();
    void AddIndicator();
    void SetMainQuestNotiIcon(bool isShown);

    Ref<ButtonIndicator> ReturnQuestButtonIndicator;
    bool showMainQuestNotiIcon = false;
};

class MercenaryTradeEventFlowControl {
public:
    explicit MercenaryTradeEventFlowControl(MercenaryTradeEventNPCControl& npcControl)
        : npcControl(npcControl) {}

    // Takes them out of the inn, and makes new actors for the first five. The result says when all are ready.
    static std::function<bool()> ReadyHeroes(const HeroDataList& heroes);
    // For a broker that sits: only from its seat it gets up to raise the gate. Closes all windows and removes
    // the heroes. The callback comes once the interface is back.
    Routine StartTradeEvent(HeroDataList heroes, std::function<void()> callback);

private:
    void OpenDimensionGate();
    Routine CloseDimensionGate();

    MercenaryTradeEventNPCControl& npcControl;
    Ref<PropActor> dimensionGate;
    DimensionGateWormHoleControl dimensionGateControl;
};

} // namespace inn
