#include "world/markers/SpeechBubble.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "constants/Numbers.h"
#include "constants/TemplatePaths.h"
#include "data/SpecManagers.h"
#include "data/presentation/SpeechSpecManager.h"
#include "engine/core/Bindable.h"
#include "foundation/timers/InGameTimeEventManager.h"
#include "heroes/HeroData.h"
#include "world/actors/HeroActor.h"
#include "world/actors/sound/HeroVoiceSoundControl.h"
#include "world/markers/HeadEvent.h"

namespace inn {

BINDABLE(SpeechBubble, HeadEventUIBase, Message, Background, BackgroundTail);

static void SetLocalX(Object& part, float x) {
    const Vec3 place = part.LocalPosition();
    part.SetLocalPosition({x, place.y, place.z});
}

void SpeechBubble::Initialize(Actor& actor, ScreenType viewType, inn::HeadEventType type,
                              std::string_view msg) {
    constexpr float secondsShown = 5;
    Message->Text = msg;
    FitAroundMessage();
    HeadEventBase::Initialize(actor, viewType, type);
    SceneObjects().InGameTimeEventManager->RegisterInstantEvent(secondsShown,
                                                                Bind(this, &SpeechBubble::RemoveSelf));
}

void SpeechBubble::FitAroundMessage() {
    constexpr int rowHeight = 22, extraWidth = 34, extraHeight = 26;
    const Vec2 text = glm::ceil(Message->TextSize());
    const int rowsHeight = static_cast<int>(text.y) / rowHeight * rowHeight;
    Background->Size = {text.x + extraWidth, rowsHeight + extraHeight};
    Vec3 tail = BackgroundTail->Owner().LocalPosition();
    tail.y = static_cast<float>(-((rowsHeight - rowHeight) / 2));
    BackgroundTail->Owner().SetLocalPosition(tail);
}

void SpeechBubble::UpdatePosition() {
    constexpr float corner = 24;       // of the bubble, where no tail fits
    constexpr float buttonsWidth = 96; // of the column at the screen's edge
    constexpr float doorway = 6.1f;    // from the middle of a room, in units of the world
    HeadEventUIBase::UpdatePosition();
    Object& bubble = Background->Owner();
    const float scale = bubble.LocalScale().x;
    const float halfWidth = Background->Size.x * scale / 2;
    const float room = std::max(0.0f, ClientConstants::ScreenTargetWidth / 2.0f - buttonsWidth - halfWidth);
    const float mostShift = std::max(0.0f, halfWidth - corner);
    const float x = Owner().LocalPosition().x;
    const float shift = std::clamp(std::clamp(x, -room, room) - x, -mostShift, mostShift);
    SetLocalX(bubble, shift);
    SetLocalX(BackgroundTail->Owner(), -shift / scale);
    const float fromMiddle = std::abs(TargetActor->Owner().LocalPosition().x);
    Background->Alpha = TargetActor->IsInInnLevel() && fromMiddle > doorway ? 0 : 1;
}

void SpeechBubble::RemoveSelf() {
    if (!TargetActor)
        return Remove();
    if (SpeechBubbleManager& manager = TargetActor->TavernHeadEvent->SpeechBubbleManager;
        manager.IsTheSameSpeechBubble(*this))
        manager.Clear();
}

void SpeechBubble::SetDepth() {
    Background->Depth = BaseMinDepth + 2 * TargetActor->TavernHeadEvent->UIDepth;
    BackgroundTail->Depth = Message->Depth = Background->Depth + 1;
}

void SpeechBubble::Show() {
    SetVisible(IsContainingLevelSeenByMainCamera());
    SetDepth();
}

void SpeechBubble::SetVisible(bool isVisible) {
    Message->Visible = Background->Visible = BackgroundTail->Visible = isVisible;
}

float SpeechBubble::UiHeight() const { return Background->Size.y * Background->Owner().LocalScale().y; }

// --- Its manager

// The first six answers to a tap have a voice each.
static void TrySpeakWithVoice(int speechIndex, SpeechType type, const HeroActor& actor) {
    const auto voice = static_cast<HeroVoiceType>(static_cast<int>(HeroVoiceType::Picking1) + speechIndex);
    if (type == SpeechType::Picking && speechIndex >= 0 && voice <= HeroVoiceType::Picking6)
        Game().HeroVoiceSoundControl->PlaySound(actor, voice);
}

Ref<SpeechBubble> SpeechBubbleManager::SpeechBubble() const {
    return RepresentativeEvent ? As<inn::SpeechBubble>(*RepresentativeEvent) : nullptr;
}

void SpeechBubbleManager::CreateSpeechBubble(const SpeechSpec& speechSpec, int speechIndex,
                                             bool isAutoSpeak) {
    const HeroActor* const hero = As<HeroActor>(TargetActor);
    if (!hero || hero->HeroData->HeroSpec->ActorType == ActorType::Monster)
        return;
    const HeadEventManager& markers = *HeadEventManager::Instance;
    if ((isAutoSpeak && !markers.IsAutoSpeakable) || !markers.IsSpeakable(TargetActor))
        return;
    const bool isAnswer = speechSpec.SpeechType == SpeechType::Picking;
    if (isAnswer && Game().HeroVoiceSoundControl->IsPlayingSoundExists())
        return;
    const std::vector<TavernHeadEvent*> others = markers.OtherSpeakers(TargetActor);
    if (isAutoSpeak && !isAnswer && !others.empty())
        return;
    if (isAnswer)
        for (TavernHeadEvent* const other : others)
            other->ClearEvent(HeadEventType::SpeechBubble);

    const auto bubble = InstantiateOver(TargetActor, ClientConstants::PrefabLocationHeadEventSpeechBubble)
                            .Get<inn::SpeechBubble>();
    Clear();
    RepresentativeEvent = bubble;
    bubble->Initialize(TargetActor, ViewOf(TargetActor), HeadEventType::SpeechBubble,
                       Specs().SpeechSpecManager->GetSpeech(speechSpec, speechIndex));
    TargetActor.TavernHeadEvent->CheckShowingEventStatus();
    TrySpeakWithVoice(speechIndex, speechSpec.SpeechType, *hero);
}

void SpeechBubbleManager::Clear() {
    if (const Ref<HeadEventBase> bubble = std::exchange(RepresentativeEvent, {})) {
        bubble->Remove();
        TargetActor.TavernHeadEvent->CheckShowingEventStatus();
    }
}

bool SpeechBubbleManager::CanBeShown() const {
    return TargetActor.TavernHeadEvent->CurrentShowingType < HeadEventType::NotificationEffect;
}

} // namespace inn
