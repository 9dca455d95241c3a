// Stands over the giver of an event's quest: there is one to take, it is under way, or its reward waits.
#pragma once

#include "engine/animation/Tween.h"
#include "world/markers/ButtonIndicator.h"

#include <vector>

namespace inn {

class EventQuestIndicator : public ButtonIndicator {
public:
    enum class State { CanReceiveQuest, QuestReceived, CanReceiveReward, Completed };

    Ref<Object> CanReceiveQuestObject, QuestReceivedObject, CanReceiveRewardObject;
    std::vector<Ref<Object>> QuestReceivedDots; // appear one after the other
    float DotBlinkDuration = 0.3f;
    float DotShrinkDuration = 0.1f;
    float DotInitScale = 1.2f;

    void SetState(State state); // completed, it hides altogether
    void SetDepth() override;

private:
    void OnClicked() override {}
    void ShowReceiveDotAnimation();
    void HideDots();
    void OnDotShown(Object& dot) const;

    Tween receiveDotAnimation;
};

} // namespace inn
