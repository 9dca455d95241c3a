/*
 * Makes two passing texts and moves them until they end. SimpleStringEffect is driven by a routine
 * that raises and fades it frame by frame and then removes it. TemporalText is driven by its
 * update: it counts down its wait, follows the hero, and then starts tweens whose values are read
 * at the next placing. Both also have a destruction timer set at creation, which ends them if
 * those steps do not run.
 */
#include "world/markers/FloatingTexts.h"

#include "constants/TemplatePaths.h"
#include "engine/animation/Tween.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "engine/core/Time.h"
#include "heroes/HeroData.h"
#include "ui/procedures/UiProcedure.h"
#include "world/actors/ActorActionBoxConnector.h"
#include "world/actors/HeroActor.h"
#include "world/actors/HeroActorActionControl.h"
#include "world/views/MainViewTargetGroupController.h"

#include <limits>

namespace inn {

BINDABLE(SimpleStringEffect, HeadEventBase, Message);
BINDABLE(TemporalText, Component, TargetLabel);

Ref<SimpleStringEffect> SimpleStringEffect::Create(Actor& targetActor, std::string_view message) {
    const auto text = InstantiateOver(targetActor, ClientConstants::PrefabLocationHeadEventSimpleStringEffect)
                          .Get<SimpleStringEffect>();
    text->Initialize(targetActor, ViewOf(targetActor), HeadEventType::SimpleStringEffect);
    text->Message->Text = message;
    // The depth comes from BaseMinDepth, so this must follow Initialize. No manager sets it later,
    // since the text is in no stack.
    text->SetDepth();
    text->Owner().DestroyAfter(10); // at the latest: on a view that is not shown, its routine does not run
    return text;
}

Routine SimpleStringEffect::Updater() {
    co_await Seconds(0.1f);
    // The steps count frames, not seconds: alpha falls from 1 by 0.01 while the height grows from
    // 2 by 0.015, to about 3.5 at the end. PlaceHolder is tested again after each wait, because
    // what the text follows may have gone in the meantime.
    for (Message->Alpha = 1; Message->Alpha > 0 && PlaceHolder; Message->Alpha -= 0.01f) {
        UpdatePosition();
        additionalHeight += 0.015f;
        co_await NextFrame();
    }
    Remove();
}

void SimpleStringEffect::UpdatePosition() {
    const Vec3 place = PlaceHolder->Position() + Vec3(0, additionalHeight, 0);
    Owner().SetLocalPosition(UiProcedure::WorldToMainRenderTextureRelative(Owner(), ViewType, place));
}

// --- TemporalText

Ref<TemporalText> TemporalText::Create(HeroData& ownerHero, float waitInS, std::string_view message) {
    const auto innView = MainViewTargetGroupController::Instance->GetViewTexture(ScreenType::Inn);
    const auto text = Instantiate<TemporalText>("UI2/TemporalText", innView->Owner());
    text->ownerHero = ownerHero.shared_from_this();
    // The level is kept from the moment of creation, so the text stays within that room even if
    // the hero walks into another. Without an actor it is null, and Place then leaves the height
    // unlimited.
    text->ownerLevel = ownerHero.Actor ? ownerHero.Actor->ContainingLevel : nullptr;
    text->TargetLabel->Text = message;
    text->waitInS = waitInS;
    text->Place();
    // The extra half second is the length of the fade that Leave starts.
    text->Owner().DestroyAfter(waitInS + 0.5f); // also while the inn is not shown
    return text;
}

void TemporalText::OnAfterUpdate() {
    const Ref<HeroActor> actor = ownerHero->Actor;
    TargetLabel->Owner().SetActive(!(ownerHero->ReinforceLevel != 0 && actor && actor->Status.IsHidden()));
    waitInS -= Time().Delta();
    if (waitInS <= 0)
        Leave();
    Place();
}

void TemporalText::Leave() {
    // A wait this long keeps the countdown above zero, so Leave runs once. Otherwise each further
    // frame would start new tweens.
    waitInS = std::numeric_limits<float>::max();
    TweenTo(Ref(this), &TemporalText::deltaScreenY, 20, 0.5f).Delay(0.3f).Ease(Easing::QuadIn);
    FadeTo(TargetLabel, 0, 0.5f).Ease(Easing::QuadIn);
}

void TemporalText::Place() {
    constexpr float lift = 15, height = 20;
    // Without an actor the last position stays in use, and the text does not jump.
    if (const Ref<HeroActor> actor = ownerHero->Actor)
        lastKnownPos = actor->actionControl->boxConnector->IndicatorPos->Position();
    const Vec3 place = UiProcedure::WorldToMainRenderTextureRelative(Owner(), ScreenType::Inn, lastKnownPos);
    // deltaScreenY is tweened towards 20, which raises the text from 15 towards 35 above the
    // hero's indicator.
    Owner().SetLocalPosition(place + Vec3(0, deltaScreenY + lift, 0));
    UiProcedure::SnapUiToOwnerLevel(Owner(), height, ownerLevel.get());
}

} // namespace inn
