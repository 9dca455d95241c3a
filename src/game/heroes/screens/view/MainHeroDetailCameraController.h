// Films one hero's figure, far from the inn, for the windows that show it. The main scene has the one there
// is: HeroView(). A window makes the picture, drops the figure before its own, and asks for that:
//
//     ResolutionSetting::CreateHeroDetailCameraTexture();
//     HeroView().ShowOn(*Picture);
//     HeroView().PopActorRequest();
//     co_await HeroView().PushHeroRequest(hero.HeroSpec, HeroView().Transparent, false);
//
// Figures load one at a time, on this component: a window may close while it waits for one.
#pragma once

#include "engine/ui/PictureWidget.h"
#include "engine/world/Camera.h"
#include "foundation/Names.h"

#include <deque>
#include <vector>

namespace inn {

class HeroActor;
struct HeroSpec;

class MainHeroDetailCameraController : public Component {
public:
    static constexpr Colour Transparent{0, 0, 0, 0};

    Ref<Camera> HeroDetailCamera;
    Ref<Object> NormalBaseObject; // figures stand below it, on its layer
    Ref<Object> DecoLight;

    // --- The picture
    Ref<PictureWidget> WinHeroDetailTexture, WinHeroHireTexture;
    void SetWinHeroDetailTexture(Ref<PictureWidget> texture) { WinHeroDetailTexture = texture; }
    void ShowOn(PictureWidget& texture); // makes it the detail picture, and gives it what the camera sees
    void ResetRenderTexture(std::shared_ptr<const CameraPicture> newTexture);

    // --- The stack of figures
    // Ends when the figure stands, or at once where another one is loading: then it comes in its turn.
    Routine PushHeroRequest(const HeroSpec* heroSpec, Colour backgroundColor, bool showDecoLight);
    // During a load it is meant for that figure. It takes the covered figures along, but not their entries.
    void PopActorRequest();
    // For the windows of results: all four steps above, and then the figure cheers.
    Routine ShowCheering(const HeroSpec* heroSpec, Ref<PictureWidget> texture);
    bool IsPushingCharacter() const { return !pushRequestQueue.empty(); }
    Ref<HeroActor> GetActorOfTopActorStack() const;

    void OnCreate() override;

    // --- Not used by the game yet
    void SetWinHeroHireTexture(Ref<PictureWidget> texture) { WinHeroHireTexture = texture; }
    Ref<Object> GetBaseObjectOfTopActor() const { return actorStack.empty() ? nullptr : NormalBaseObject; }

private:
    struct ActorInfo {
        Ref<HeroActor> Actor;
        Colour BackgroundColor;
    };
    struct HeroPushRequest {
        const HeroSpec* Spec = nullptr;
        Colour BGColor;
        bool ShowDecoLight = false;
        int PopReqCount = 0;
    };

    Routine LoadQueue();
    Routine PushHero(HeroPushRequest request);
    void Pop();
    void Play(Ref<HeroActor> actor, std::string_view clip); // and then it stands, as long as it is on top

    std::vector<ActorInfo> actorStack;
    std::deque<HeroPushRequest> pushRequestQueue; // the first is loading
    Quat normalBaseObjectInitRotation{1, 0, 0, 0};
};

MainHeroDetailCameraController& HeroView();

// On the area over the picture: a drag turns the figure, a degree for each pixel.
class HeroDetailTextureRotator : public Component {
public:
    void OnDrag(Vec2 delta) override;
};

} // namespace inn
