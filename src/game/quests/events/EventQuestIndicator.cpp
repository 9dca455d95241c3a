#include "quests/events/EventQuestIndicator.h"

#include "engine/animation/StatedTween.h"
#include "engine/core/Bindable.h"

namespace inn {

BINDABLE(EventQuestIndicator, ButtonIndicator, CanReceiveQuestObject, QuestReceivedObject,
         CanReceiveRewardObject, QuestReceivedDots, DotBlinkDuration, DotShrinkDuration, DotInitScale);

void EventQuestIndicator::SetState(State state) {
    receiveDotAnimation.Kill();
    const std::pair<State, Ref<Object>> displays[] = {{State::CanReceiveQuest, CanReceiveQuestObject},
                                                      {State::QuestReceived, QuestReceivedObject},
                                                      {State::CanReceiveReward, CanReceiveRewardObject}};
    for (const auto& [shownFor, display] : displays) {
        display->SetActive(shownFor == state);
        if (shownFor == state)
            PlayTweensBelow(*display);
    }
    if (state == State::QuestReceived)
        ShowReceiveDotAnimation();
    else if (state == State::Completed)
        Owner().SetActive(false);
}

void EventQuestIndicator::ShowReceiveDotAnimation() {
    const auto pause = [this] {
        return MakeTween(Owner(), DotBlinkDuration, []() -> TweenWay { return [](float) {}; });
    };
    HideDots();
    Sequence dots;
    for (const Ref<Object>& dot : QuestReceivedDots) {
        dots.Add(pause().Then([this, dot] { OnDotShown(*dot); }));
        dots.Add(ScaleTo(dot, {1, 1, 1}, DotShrinkDuration));
    }
    dots.Add(pause().Then([this] { HideDots(); })).Wait(DotBlinkDuration);
    receiveDotAnimation = dots.Loop(-1);
}

void EventQuestIndicator::HideDots() {
    for (const Ref<Object>& dot : QuestReceivedDots)
        dot->SetActive(false);
}

void EventQuestIndicator::OnDotShown(Object& dot) const {
    dot.SetActive(true);
    dot.SetLocalScale(Vec3{1, 1, 1} * DotInitScale);
}

void EventQuestIndicator::SetDepth() {
    ButtonIndicator::SetDepth();
    for (const Ref<Object>& display : {CanReceiveQuestObject, QuestReceivedObject, CanReceiveRewardObject})
        for (const Ref<Widget>& part : display->GetAllInChildren<Widget>(Search::All))
            part->Depth = MainSprite->Depth + 1;
}

} // namespace inn
