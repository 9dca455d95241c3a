// The book that opens between a draw's answer and its result. While it plays nothing else is seen or touched.
// It lives in the main scene.
//
//     SceneObjects().GachaPresentationManager->StartOpenBook([=] { OpenMyResultWindow(); });
//
// The result windows of GachaResultWindows.h do that themselves in their Present.
#pragma once

#include "engine/animation/ClipPlayer.h"
#include "engine/world/Camera.h"
#include "engine/world/ParticleEffect.h"
#include "foundation/Names.h"

#include <functional>
#include <string_view>
#include <vector>

namespace inn {

class GachaPresentationManager : public Component {
public:
    using OnCompleted = std::function<void()>;
    static constexpr std::string_view AnimName_OpenBook = "Stand_01";

    Ref<Camera> GachaCamera;
    Ref<ClipPlayer> GachaAnimationPlayer;

    // Calls back once, while the book is still seen. One that is running begins anew and never calls back.
    void StartOpenBook(OnCompleted onCompletedEvent);
    void AnimatorCompletedEvent() { Start(AfterCompleted()); }

    // --- Not used by the game yet
    bool IsStarted() const { return isStarted; }

private:
    void StartPresentation();
    void ChangeCameras();
    void RestoreCameras();
    Routine WaitToAnimComplete();
    Routine AfterCompleted();

    OnCompleted OnCompletedEvent;
    std::vector<Ref<Camera>> Cameras; // switched off for the book
    bool isStarted = false;
};

// On the book: hears the events of its clip.
class GachaPresentationAnimator : public Component {
public:
    Ref<inn::GachaPresentationManager> GachaPresentationManager;
    Ref<ParticleEffect> Sparks;

    void AnimOpenedEvent();
    void AnimCompletedEvent() { GachaPresentationManager->AnimatorCompletedEvent(); }
};

} // namespace inn
