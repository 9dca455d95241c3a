#include "shop/gacha/GachaPresentationManager.h"

#include "app/GlobalObjectHolder.h"
#include "app/sound/GlobalEffectSoundManager.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "engine/platform/Screen.h"
#include "engine/ui/PictureWidget.h"

namespace inn {

BINDABLE(GachaPresentationManager, Component, GachaCamera, GachaAnimationPlayer, AnimatorCompletedEvent);
BINDABLE(GachaPresentationAnimator, Component, GachaPresentationManager, Sparks, AnimOpenedEvent,
         AnimCompletedEvent);

namespace {

Object& Shield() { return *SceneObjects().GachaAnimationClickShield; }

// The interface has no camera to switch off: the shield covers it with the book's picture.
void FilmOntoShield(Camera& camera, std::shared_ptr<const CameraPicture> picture) {
    camera.SetEnabled(picture != nullptr);
    camera.Target = picture;
    Shield().GetInChildren<PictureWidget>(Search::All)->Picture = std::move(picture);
}

} // namespace

void GachaPresentationManager::StartOpenBook(OnCompleted onCompletedEvent) {
    StartPresentation();
    OnCompletedEvent = std::move(onCompletedEvent);
    GachaAnimationPlayer->Stop();
    GachaAnimationPlayer->Play(AnimName_OpenBook);
    GachaAnimationPlayer->Sample(AnimName_OpenBook, 0); // the last draw has left it open
    Start(WaitToAnimComplete());
}

void GachaPresentationManager::StartPresentation() {
    isStarted = true;
    ChangeCameras();
    Shield().SetActive(true);
}

void GachaPresentationManager::ChangeCameras() {
    for (const Ref<Camera>& camera : EnabledCameras()) {
        if (camera != GachaCamera) {
            Cameras.push_back(camera);
            camera->SetEnabled(false);
        }
    }
    const engine::Screen& screen = *Engine::Current().Platform().Screen;
    FilmOntoShield(*GachaCamera, std::make_shared<CameraPicture>(screen.Width(), screen.Height()));
}

void GachaPresentationManager::RestoreCameras() {
    FilmOntoShield(*GachaCamera, nullptr);
    for (const Ref<Camera>& camera : std::exchange(Cameras, {}))
        if (camera)
            camera->SetEnabled(true);
}

Routine GachaPresentationManager::WaitToAnimComplete() {
    while (GachaAnimationPlayer->IsPlaying(AnimName_OpenBook))
        co_await Seconds(0.2f);
    co_await AfterCompleted();
}

Routine GachaPresentationManager::AfterCompleted() {
    if (!std::exchange(isStarted, false))
        co_return;
    // A routine of its own, so that a callback that throws does not leave the screen covered.
    Start([this]() -> Routine {
        co_await EndOfFrame();
        if (isStarted)
            co_return;
        Shield().SetActive(false);
        RestoreCameras();
    });
    if (const OnCompleted completed = std::exchange(OnCompletedEvent, {}))
        completed();
}

void GachaPresentationAnimator::AnimOpenedEvent() {
    Sparks->Play();
    GlobalEffectSoundManager::PlayRecruitingStartSound();
}

} // namespace inn
