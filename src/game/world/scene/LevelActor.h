// A level in the scene, on the top object of "Level/X/X_Set": its dummies and features, its clips, sounds
// and props. LevelActorManager loads and places it; the actors in the level stand below it and go with it.
//
// A level that does nothing of its own, such as a stage of a dungeon, has this class itself. The rooms of
// the inn have InnRoomActor (world/scene/rooms) or a class derived from that.
#pragma once

#include "app/Owned.h"
#include "data/presentation/SoundSpecs.h"
#include "engine/animation/ClipPlayer.h"
#include "engine/sound/SoundClip.h"
#include "ui/windows/ScreenType.h"
#include "world/scene/LevelFeatures.h"

#include <array>
#include <memory>
#include <string>
#include <vector>

namespace inn {

class DustControl;
class HeroData;
class LevelActorBoxConnector;
class LevelActorCollisionManager;
class LevelActorEffectManager;
class LevelActorPropMatrix;
class LevelActorSoundVolumeControl;
class PickingHitBox;
struct LevelData;

class LevelActor : public Component {
public:
    std::shared_ptr<LevelData> LvData;
    std::string
        ModelName; // with which the names of its clips begin; its asset's name unless the template says
    Ref<LevelActorBoxConnector> BoxConnector;
    std::vector<Ref<Object>> BaseModelObjects; // all of the template that is drawn
    OptionalRef<Object> BottomBaseObject;      // its own object without one
    OptionalRef<Object> TopFrameObject;
    std::unique_ptr<LevelActorSoundVolumeControl> soundControl;
    Ref<LevelActorCollisionManager> collisionManager; // where somebody has added one
    bool IsForceEnableRender = false;                 // drawn wherever the camera is
    Owned<LevelActorEffectManager> EffectManager;
    std::unique_ptr<DustControl> DungeonDustControl; // only of a stage
    void CreateDungeonDustControl();

    // --- Loading, in this order
    void InitializeDummies();
    void InitSoundControl();
    Routine InitEffectManager();
    virtual void OnAssetLoaded() { StartContents(); }
    void StartContents();

    // --- Hooks
    virtual void StartChild() {}
    virtual void UpdateChild() {}
    virtual std::string AnimationNameForLevelFlagSwing() const { return {}; } // empty: it has no flag
    virtual void OnSwipeInBegin(ScreenType) { SwingLevelFlagRandomlyDelayed(); }
    virtual void OnSwipeInEnd(ScreenType) {}
    virtual void OnSwipeOutBegin(ScreenType) {}
    virtual void OnSwipeOutEnd(ScreenType) {}
    virtual void OnEyeCandyClicked(PickingObjectType type, Vec3 hitPosition);
    virtual void OnUIButton1Clicked();
    virtual void OnUIButton2Clicked();
    virtual void OnFlagClicked();
    virtual void OnPvpInnClicked(PickingHitBox&, Vec3 /*hitPosition*/) {}
    virtual void OnFirstAppeared(ScreenType) { PlayIdleAnimation(true); }
    virtual void PlayIdleAnimation(bool isPlay);
    virtual void OnActorAdded(HeroActor&, bool /*isEventHero*/) {}
    // A cut-scene begins in it, and ends.
    virtual void InitilizeEvent(const std::vector<std::shared_ptr<HeroData>>& /*eventHeroes*/) {}
    virtual void FinalizeEvent() {}
    virtual void CreateRestoreEffectForAllHeroFromDisappearance() {}
    virtual bool IsLevelLocked() const {
        return false;
    } // its doors stay shut, and nobody chooses to go there

    // --- Places. None where it has no such thing.
    template <class T = LevelFeatureBasicTwoState> Ref<T> GetFeature(LevelFeatureType type) const {
        const auto slot = static_cast<std::size_t>(type);
        return slot < features.size() && features[slot] ? As<T>(*features[slot]) : nullptr;
    }
    Ref<LevelFeatureDoor> DoorFeature() const { return GetFeature<LevelFeatureDoor>(LevelFeatureType::Door); }
    Ref<LevelActorPropMatrix> PropMatrix() const;
    Object& Dummy(std::string_view name) const; // one that it must have: throws without
    Vec3 GenRandomSpawnPosition___TEMP() const;
    // The heights of its floor (x) and ceiling (y) on the picture of the world.
    Vec2 UiLimit() const;

    // --- Where workers stand and guests queue: the dummies "Line_…"
    std::vector<Ref<Object>> Line;
    std::vector<bool> LineReservation;
    void LoadReservationLineData();
    Ref<Object> ReserverLine(); // the first that is free
    void FreeLine(Ref<Object> seat);

    // --- Clips. One that it lacks does nothing.
    ClipPlayer& Animation();
    float GetClipLengthInS(std::string_view clipName);
    void PlayAnimation(std::string_view clipName) { Animation().Play(clipName); }
    void BlendAnimation(std::string_view clipName) { Animation().Blend(clipName); }
    void BlendDelayedAnimation(std::string clipName); // by up to half its length
    void BlendDelayedAnimation(std::string clipName, float delayInS, float speed);
    void SwingLevelFlagImmediately();
    void SwingLevelFlagRandomlyDelayed();

    // --- Taps and sounds
    void OnPickingBoxHit(PickingHitBox& hitBox, Vec3 hitPosition);
    void PlayPickingSound(PickingObjectType type) const;
    void PlayPickingSoundAt(PickingObjectType type, Vec3 position) const;
    void ActorSound_Effect_Main(std::shared_ptr<const SoundClip> sound);

    // --- Drawing. Rendered props are shown and hidden with the level, and end with it.
    void TurnOnRendering() { SetRendering(true); }
    void TurnOffRendering() { SetRendering(false); }
    void ShowMesh() { EnableRenderers(true); }
    void HideMesh() { EnableRenderers(false); }
    void AddRenderedProp(Object& prop);
    void RemoveRenderedProp(const Object& prop);
    void CheckRenderedProps(bool isShown);
    static void HideAndStopHero(HeroActor& actor);

    LevelActor();
    ~LevelActor() override;
    void OnUpdate() override;
    void OnDestroy() override;

protected:
    std::string IdleClipName() const;
    // For a sky that drifts for ever: "<ModelName>_Basic_Cloud_01", at that speed.
    void PlayCloudAnimation(bool isPlay, float speed);

private:
    void SetRendering(bool isOn);
    void EnableRenderers(bool isOn);
    void BlendAtRandom(std::string clipName, float longestDelay);
    Routine BlendLater(std::string clipName, float delayInS, float speed);

    std::array<Ref<LevelFeatureBasicTwoState>, static_cast<std::size_t>(LevelFeatureType::COUNT)> features;
    std::vector<Ref<Object>> renderedProps;
    Ref<ClipPlayer> animationCache;
    bool hasStarted = false;
    bool isIdling = false;
};

} // namespace inn
