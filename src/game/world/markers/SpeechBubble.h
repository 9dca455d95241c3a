// A line over a hero's head. It has one at most, for five seconds; SpeechGenerator says when.
#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "world/markers/HeadEventItem.h"

namespace inn {

struct SpeechSpec;

class SpeechBubble : public HeadEventUIBase {
public:
    Ref<Label> Message;
    Ref<Sprite> Background, BackgroundTail;

    void Initialize(Actor& actor, ScreenType viewType, inn::HeadEventType type, std::string_view msg);
    void RemoveSelf();

    void SetDepth() override;
    void Show() override; // only where the camera sees its level
    void Hide() override { SetVisible(false); }

private:
    float YOffset() const override { return 1; }
    float UiHeight() const override;
    // Beside a door it moves into the picture, all but its tail. Behind one it is not seen.
    void UpdatePosition() override;
    void FitAroundMessage();
    void SetVisible(bool isVisible);
};

class SpeechBubbleManager : public HeadEventItemManagerBase {
public:
    using HeadEventItemManagerBase::HeadEventItemManagerBase;

    Ref<inn::SpeechBubble> SpeechBubble() const;
    bool IsTheSameSpeechBubble(const inn::SpeechBubble& bubble) const {
        return RepresentativeEvent.Get() == &bubble;
    }
    // Monsters say nothing, and nobody does where HeadEventManager forbids it. One in a room speaks at a
    // time: a line of their own accord is left out while another speaks, and the answer to a tap silences the
    // rest.
    void CreateSpeechBubble(const SpeechSpec& speechSpec, int speechIndex, bool isAutoSpeak = true);

    void Clear() override;
    bool CanBeShown() const override;
};

} // namespace inn
