/*
 * Turns requests for figures into a stack in front of one camera. PushHeroRequest queues a
 * request, and the call that finds the queue empty starts LoadQueue, which takes the requests one
 * by one through PushHero and onto actorStack. An entry stays at the front until its load is over,
 * so a queue with entries means that a figure is loading; PopActorRequest then only leaves a count
 * on that entry, for LoadQueue to act on. OnCreate has to run before all this, because pushing and
 * popping both return the base object to the rotation it stores.
 */
#include "heroes/screens/view/MainHeroDetailCameraController.h"

#include "app/GlobalObjectHolder.h"
#include "constants/ClientConstants.h"
#include "data/heroes/HeroSpec.h"
#include "engine/core/Bindable.h"
#include "foundation/log/LoggerYelt.h"
#include "ui/windows/MainUiConnector.h"
#include "world/actors/ActorControl.h"
#include "world/actors/HeroActor.h"
#include "world/actors/HeroActorActionControl.h"
#include "world/cameras/ResolutionSetting.h"
#include "world/effects/ActorEffectManagers.h"

namespace inn {

BINDABLE(MainHeroDetailCameraController, Component, HeroDetailCamera, NormalBaseObject, DecoLight);
BINDABLE(HeroDetailTextureRotator, Component);

namespace {

constexpr std::string_view idleClip = "Idle_01", standClip = "Stand_01";
constexpr float crossFadeSeconds = 0.2f;

} // namespace

MainHeroDetailCameraController& HeroView() { return *MainUiConnector::Instance->HeroDetailCameraController; }

void MainHeroDetailCameraController::OnCreate() {
    normalBaseObjectInitRotation = NormalBaseObject->LocalRotation();
    HeroDetailCamera->Owner().SetActive(false);
}

// --- The picture

void MainHeroDetailCameraController::ShowOn(PictureWidget& texture) {
    SetWinHeroDetailTexture(texture);
    texture.Picture = HeroDetailCamera->Target;
}

void MainHeroDetailCameraController::ResetRenderTexture(std::shared_ptr<const CameraPicture> newTexture) {
    HeroDetailCamera->Target = newTexture;
    for (const Ref<PictureWidget>& texture : {WinHeroDetailTexture, WinHeroHireTexture})
        if (texture)
            texture->Picture = newTexture;
}

// --- Pushing

Routine MainHeroDetailCameraController::PushHeroRequest(const HeroSpec* heroSpec, Colour backgroundColor,
                                                        bool showDecoLight) {
    // Read before push_back, which itself makes IsPushingCharacter true; read afterwards, the
    // queue would never be started.
    const bool wasPushing = IsPushingCharacter();
    pushRequestQueue.push_back({heroSpec, backgroundColor, showDecoLight});
    if (!wasPushing)
        co_await Start(LoadQueue());
}

// A figure that cannot be loaded keeps none of the others waiting.
Routine MainHeroDetailCameraController::LoadQueue() {
    // The step of the loop removes the entry after a failure too, so the next request gets its
    // turn.
    for (; IsPushingCharacter(); pushRequestQueue.pop_front()) {
        try {
            // PushHero works on a copy, while PopActorRequest counts on the entry in the queue, so
            // the count is read from the front once the wait is over.
            co_await PushHero(pushRequestQueue.front());
            if (pushRequestQueue.front().PopReqCount > 0)
                Pop();
        } catch (const std::exception& error) {
            LoggerYelt::Error("The hero view cannot show {0}: {1}", pushRequestQueue.front().Spec->UniqueName,
                              error.what());
        }
    }
}

Routine MainHeroDetailCameraController::PushHero(HeroPushRequest request) {
    HeroDetailCamera->Owner().SetActive(true);
    if (const Ref<HeroActor> covered = GetActorOfTopActorStack())
        covered->Owner().SetActive(false);

    const auto made = std::make_shared<ActorContainer>();
    co_await SceneObjects().ActorController->CreateActor(request.Spec->ActorName, made);
    const Ref<HeroActor> actor = made->Actor;
    // The base is set straight before the figure is attached with no rotation of its own, so each
    // figure starts out facing the same way.
    NormalBaseObject->SetLocalRotation(normalBaseObjectInitRotation);
    actor->Owner().SetParent(NormalBaseObject, Attach::ZeroPositionAndRotation);
    HeroActorEffectManager& effects = actor->EffectManager.Make(*actor);
    co_await effects.LoadEffectsForDetailView();
    effects.AdditionalEffectManager.AddAuraEffect();

    // Its first frame passes unseen, until the clip has posed it.
    const Vec3 place = actor->Owner().Position();
    actor->Owner().SetPosition(ClientConstants::CameraInvisiblePosition);
    Play(actor, idleClip);
    co_await NextFrame();
    actor->Owner().SetPosition(place);
    actor->Owner().SetLayerOfTree(NormalBaseObject->Layer());

    HeroDetailCamera->Background = request.BGColor;
    // Only now is the figure the top one. A load that throws earlier leaves no entry behind.
    actorStack.push_back({actor, request.BGColor});
    DecoLight->SetActive(request.ShowDecoLight);
}

void MainHeroDetailCameraController::Play(Ref<HeroActor> actor, std::string_view clip) {
    if (!actor || !actor->actionControl)
        return;
    // Whatever clip came first, the callback plays standClip and passes itself on in a new form,
    // so standing goes on until another figure is on top.
    const auto standOn = Bind(this, [this, actor] {
        if (actor == GetActorOfTopActorStack())
            Play(actor, standClip);
    });
    actor->actionControl->PlayAnimationByRealTime(clip, standOn, crossFadeSeconds);
}

Routine MainHeroDetailCameraController::ShowCheering(const HeroSpec* heroSpec, Ref<PictureWidget> texture) {
    ResolutionSetting::CreateHeroDetailCameraTexture();
    ShowOn(*texture);
    PopActorRequest();
    co_await PushHeroRequest(heroSpec, Transparent, true);
    // With nothing on the stack, as after a failed load, the top is null and Play does nothing.
    Play(GetActorOfTopActorStack(), "BattleCryLoop_01");
}

// --- Popping

Ref<HeroActor> MainHeroDetailCameraController::GetActorOfTopActorStack() const {
    return actorStack.empty() ? nullptr : actorStack.back().Actor;
}

void MainHeroDetailCameraController::PopActorRequest() {
    // With A loading and B waiting, the pop is for A. With nothing loading and an empty stack,
    // nothing happens.
    if (IsPushingCharacter())
        ++pushRequestQueue.front().PopReqCount;
    else if (!actorStack.empty())
        Pop();
}

void MainHeroDetailCameraController::Pop() {
    HeroDetailCamera->Owner().SetActive(false);
    DecoLight->SetActive(false);
    // Neither caller gets here with an empty stack: PopActorRequest tests it, and LoadQueue has
    // just pushed an entry.
    if (actorStack.empty())
        throw std::logic_error("ActorStack cannot be 0 when trying pop");
    // The loop relies on DestroyNow removing the child at once; with a delayed removal it would
    // not end.
    while (!NormalBaseObject->Children().empty())
        NormalBaseObject->Children().back()->DestroyNow();
    actorStack.pop_back();
    NormalBaseObject->SetLocalRotation(normalBaseObjectInitRotation);
    HeroDetailCamera->Background = actorStack.empty() ? Transparent : actorStack.back().BackgroundColor;
}

void HeroDetailTextureRotator::OnDrag(Vec2 delta) {
    // Turns the figure and not the base, so the next figure does not inherit the turn. A drag of
    // 30 pixels to the right takes 30 degrees off the angle.
    if (const Ref<HeroActor> actor = HeroView().GetActorOfTopActorStack())
        actor->Owner().SetLocalEulerAngles(actor->Owner().LocalEulerAngles() - Vec3(0, delta.x, 0));
}

} // namespace inn
