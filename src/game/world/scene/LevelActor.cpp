/*
 * Runs the visible side of a level: its model parts, features, clips, taps, sounds and the props
 * shown in it. InitializeDummies collects the parts, features and box connector that drawing and
 * placing rely on, and InitSoundControl must have run before a tap can sound. Updates reach the
 * level's own contents only after StartContents. Whoever decides on visibility calls SetRendering,
 * which switches the renderers, the idle clip and the registered props together; those props are
 * destroyed along with the level.
 */
#include "world/scene/LevelActor.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/sound/EffectSoundManager.h"
#include "app/sound/UiSoundManager.h"
#include "constants/ClientConstants.h"
#include "dungeons/run/DustControl.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "engine/core/Random.h"
#include "engine/world/Renderer.h"
#include "facilities/pub/emergency/EmergencyRequestController.h"
#include "foundation/log/LoggerYelt.h"
#include "heroes/HeroData.h"
#include "ui/procedures/UiProcedure.h"
#include "world/actors/HeroActor.h"
#include "world/cameras/CameraManager.h"
#include "world/effects/ActorEffectManagers.h"
#include "world/levels/LevelData.h"
#include "world/markers/HeadEvent.h"
#include "world/movement/HeroActorMoveControl.h"
#include "world/picking/PickingHitBox.h"
#include "world/scene/LevelActorBoxConnector.h"
#include "world/scene/LevelActorPropMatrix.h"
#include "world/sound/LevelActorSoundVolumeControl.h"

#include <algorithm>
#include <stdexcept>

namespace inn {

BINDABLE(LevelActor, Component, ModelName, BottomBaseObject, TopFrameObject);

// Defined here, where the types held by unique pointers are complete, as their destruction
// requires.
LevelActor::LevelActor() = default;
LevelActor::~LevelActor() = default;

void LevelActor::CreateDungeonDustControl() { DungeonDustControl = std::make_unique<DustControl>(*this); }

// --- Loading

void LevelActor::InitializeDummies() {
    for (const Ref<Renderer>& part : Owner().GetAllInChildren<Renderer>(Search::All))
        if (part->IsEnabled())
            BaseModelObjects.emplace_back(part->Owner());
    // The slot number is the feature's type. A type without dummies in this model leaves its slot
    // empty.
    for (std::size_t slot = 0; slot < features.size(); ++slot) {
        const auto type = static_cast<LevelFeatureType>(slot);
        if (!LevelFeatureBasicTwoState::HasDummies(type, Owner()))
            continue;
        features[slot] = type == LevelFeatureType::Door ? Owner().Add<LevelFeatureDoor>()
                                                        : Owner().Add<LevelFeatureBasicTwoState>();
        features[slot]->FeatureType = type;
        features[slot]->InitializeEventDummies(Owner());
    }
    BoxConnector = Owner().Get<LevelActorBoxConnector>();
    BoxConnector->InitializeBoxConnectorByExport();
}

void LevelActor::InitSoundControl() {
    soundControl = std::make_unique<LevelActorSoundVolumeControl>();
    soundControl->Init(*this);
}

Routine LevelActor::InitEffectManager() { return EffectManager.Make(*this).LoadEffects(); }

void LevelActor::StartContents() {
    StartChild();
    // Set last, so that OnUpdate does not reach contents that StartChild has not finished.
    hasStarted = true;
}

void LevelActor::OnUpdate() {
    if (hasStarted)
        UpdateChild();
}

void LevelActor::OnDestroy() {
    if (EffectManager)
        EffectManager->UnloadEffects();
    // The list is emptied before the loop, so a prop that takes itself off the list while being
    // destroyed cannot disturb the iteration. Props that have ended earlier are skipped.
    for (const Ref<Object>& prop : std::exchange(renderedProps, {}))
        if (prop)
            prop->Destroy();
}

// --- Places

Ref<LevelActorPropMatrix> LevelActor::PropMatrix() const { return BoxConnector->PropMatrix; }

// Throws for a missing name, so callers get a reference they need not test.
Object& LevelActor::Dummy(std::string_view name) const {
    const Ref<Object> dummy = Owner().Find(name);
    if (!dummy)
        throw std::runtime_error(Format("The level {0} has no {1}.", ModelName, name));
    return *dummy;
}

Vec3 LevelActor::GenRandomSpawnPosition___TEMP() const {
    const Vec3 here = Owner().Position();
    if (const Ref<LevelActorPropMatrix> grid = PropMatrix())
        return grid->UnitIndexToRealPosition(grid->GetRandomPropFreeUnit(), here.y);
    // Without a grid the place is drawn from a rectangle, -6 to 6 across and 1 to 10 deep from the
    // level's origin. Draws of 0.25 and 0.5 give -3 and 5.5.
    const float across = LooseRandom().Value();
    return here + Vec3(12 * across - 6, 0, 1 + 9 * LooseRandom().Value());
}

// Gives the heights of the level's lower and upper edge on the picture, as x and y. The upper edge
// is a fixed height above the base, so a base at 10 has its top at 16.3, or 16.8 in a hunting
// dungeon.
Vec2 LevelActor::UiLimit() const {
    const Vec3 bottom = (BottomBaseObject ? *BottomBaseObject : Owner()).Position();
    const Vec3 top = bottom + Vec3(0, LvData->IsHuntingDungeonLevel() ? 6.8f : 6.3f, 0);
    const CameraManager& cameras = *SceneObjects().CameraManager;
    // An inn level is measured with the inn's camera, even while another view is the current one.
    const Ref<Camera> camera = LvData->IsInnLevel() ? cameras.InnCamera : cameras.GetCurrentViewCamera();
    return {UiProcedure::WorldToMainRenderTextureRelative(bottom, camera).y,
            UiProcedure::WorldToMainRenderTextureRelative(top, camera).y};
}

void LevelActor::LoadReservationLineData() {
    Line = Owner().FindAll("Line_", Match::Prefix, Search::ActiveOnly);
    // The two lists run in parallel, index by index. Loading again frees all places.
    LineReservation.assign(Line.size(), false);
}

Ref<Object> LevelActor::ReserverLine() {
    // Takes the first free place: with the first taken and the second free it gives Line[1]. The
    // place stays taken until FreeLine gets the same object back; if none is free the result is
    // empty.
    const auto free = std::find(LineReservation.begin(), LineReservation.end(), false);
    if (free == LineReservation.end())
        return {};
    *free = true;
    return Line[free - LineReservation.begin()];
}

void LevelActor::FreeLine(Ref<Object> seat) {
    if (const auto found = std::ranges::find(Line, seat); found != Line.end())
        LineReservation[found - Line.begin()] = false;
}

// --- Clips

ClipPlayer& LevelActor::Animation() {
    // Looked up once and added if the level has none, so callers can ask for a clip even on a
    // level without clips.
    if (!animationCache)
        animationCache = Owner().Get<ClipPlayer>();
    if (!animationCache)
        animationCache = Owner().Add<ClipPlayer>();
    return *animationCache;
}

float LevelActor::GetClipLengthInS(std::string_view clipName) {
    if (!Animation().Has(clipName))
        LoggerYelt::Log("Failed to find Clip : {0}", clipName);
    return Animation().Length(clipName);
}

void LevelActor::BlendDelayedAnimation(std::string clipName) {
    // The number is drawn from the whole clip in milliseconds but divided by 2000, so the delay is
    // at most half the clip: up to 1.5 seconds for one of 3 seconds.
    const int milliseconds = LooseRandom().Range(0, static_cast<int>(GetClipLengthInS(clipName) * 1000));
    BlendDelayedAnimation(std::move(clipName), static_cast<float>(milliseconds) / 2000, 1);
}

void LevelActor::BlendDelayedAnimation(std::string clipName, float delayInS, float speed) {
    Start(BlendLater(std::move(clipName), delayInS, speed));
}

// The name is passed by value because the routine can outlast the caller's string.
Routine LevelActor::BlendLater(std::string clipName, float delayInS, float speed) {
    if (delayInS > 0)
        co_await Seconds(delayInS);
    BlendAnimation(clipName);
    Animation().SetSpeed(clipName, speed);
}

// So that the rooms do not all move in step.
void LevelActor::BlendAtRandom(std::string clipName, float longestDelay) {
    const float delay = GameInstance::GetRandomScale(0, longestDelay);
    BlendDelayedAnimation(std::move(clipName), delay, GameInstance::GetRandomScale(0.7f, 1));
}

void LevelActor::SwingLevelFlagImmediately() {
    const std::string clip = AnimationNameForLevelFlagSwing();
    if (clip.empty())
        return;
    UiSoundManager::PlayClick();
    // Stopping first makes a clip that is still swinging begin again from its start.
    Animation().Stop(clip);
    BlendAnimation(clip);
}

void LevelActor::SwingLevelFlagRandomlyDelayed() {
    if (std::string clip = AnimationNameForLevelFlagSwing(); !clip.empty())
        BlendAtRandom(std::move(clip), 0.2f);
}

std::string LevelActor::IdleClipName() const {
    return ModelName + std::string(ClientConstants::LevelBasicStandAnimationNameSuffix);
}

void LevelActor::PlayIdleAnimation(bool isPlay) {
    const std::string clip = IdleClipName();
    if (!isPlay)
        Animation().Stop(clip);
    else if (Animation().Has(clip))
        BlendAtRandom(clip, 0.1f);
}

void LevelActor::PlayCloudAnimation(bool isPlay, float speed) {
    const std::string clip = ModelName + "_Basic_Cloud_01";
    if (!isPlay)
        Animation().Stop(clip);
    else if (Animation().Has(clip)) {
        BlendDelayedAnimation(clip, 0, speed);
        Animation().SetWrap(clip, ClipWrap::Loop);
    }
}

// --- Taps and sounds

void LevelActor::OnPickingBoxHit(PickingHitBox& hitBox, Vec3 hitPosition) {
    using enum PickingObjectType;
    // A flag tapped during an emergency request returns at once and makes no sound. The other
    // cases go on to the sound below, which is all that an anvil does here.
    switch (hitBox.Type) {
    case LevelFlag:
        if (EmergencyRequestController::IsRunning())
            return;
        OnFlagClicked();
        break;
    case PvpInn: OnPvpInnClicked(hitBox, hitPosition); break;
    case UIButton1: OnUIButton1Clicked(); break;
    case UIButton2: OnUIButton2Clicked(); break;
    case Anvil: break;
    case HeroActor:
    case PropActor:
        LoggerYelt::Error("[Level.Picking] unsupported picking type : " + ToText(hitBox.Type));
        break;
    default: OnEyeCandyClicked(hitBox.Type, hitPosition);
    }
    PlayPickingSound(hitBox.Type);
}

void LevelActor::OnEyeCandyClicked(PickingObjectType type, Vec3) {
    const std::string clip = ModelName + "_HITBOX_" + ToText(type);
    // With nothing playing, the clip is started directly. Otherwise it is blended in, so that what
    // is running, such as the idle clip, is not cut off.
    if (!Animation().IsPlaying())
        return PlayAnimation(clip);
    Animation().Stop(clip);
    BlendAnimation(clip);
}

void LevelActor::OnUIButton1Clicked() { LoggerYelt::Log("[Level.Picking] UIButton1 : Not implemented"); }
void LevelActor::OnUIButton2Clicked() { LoggerYelt::Log("[Level.Picking] UIButton2 : Not implemented"); }
void LevelActor::OnFlagClicked() { LoggerYelt::Log("[Level.Picking] FlagClicked : Not implemented"); }

void LevelActor::PlayPickingSound(PickingObjectType type) const {
    PlayPickingSoundAt(type, soundControl->soundEffectObject->Position());
}

void LevelActor::PlayPickingSoundAt(PickingObjectType type, Vec3 position) const {
    // Types without an entry stay silent.
    if (const auto found = soundControl->pickingSounds.find(type); found != soundControl->pickingSounds.end())
        found->second.sound->PlayMusicOneShotAt(position);
}

void LevelActor::ActorSound_Effect_Main(std::shared_ptr<const SoundClip> sound) {
    const Ref<SoundSource> source =
        EffectSoundManager::InitEffectSoundSource(*soundControl->soundEffectObject, std::move(sound));
    if (!source)
        return;
    // The level's volume scales the source's own: 0.8 at a level volume of 0.5 gives 0.4.
    source->Volume *= soundControl->soundVolume();
    source->PlayMusicAt(Owner().Position());
    source->Owner().Add<AudioSourceDestroyer>();
}

// --- Drawing

static void EnableRenderersOf(const Ref<Object>& part, bool isOn) {
    if (part)
        for (const auto& component : part->Components())
            if (As<Renderer>(*component))
                component->SetEnabled(isOn);
}

void LevelActor::EnableRenderers(bool isOn) {
    for (const Ref<Object>& part : BaseModelObjects)
        EnableRenderersOf(part, isOn);
}

void LevelActor::SetRendering(bool isOn) {
    EnableRenderers(isOn);
    EnableRenderersOf(TopFrameObject, isOn);
    // The idle clip is touched on a change alone; otherwise repeated calls would blend it in again
    // and again, each with a new random delay.
    if (std::exchange(isIdling, isOn) != isOn) // it is told in every frame in which the camera moves
        PlayIdleAnimation(isOn);
    CheckRenderedProps(isOn);
}

void LevelActor::AddRenderedProp(Object& prop) {
    // A prop that joins a level not being drawn is hidden at once, as CheckRenderedProps may not
    // come by until the next change.
    if (!LvData->Status.IsLevelRendered())
        prop.SetActive(false);
    // Removing it first keeps a prop from being listed twice, and clears out those that have been
    // destroyed.
    RemoveRenderedProp(prop);
    renderedProps.emplace_back(prop);
}

void LevelActor::RemoveRenderedProp(const Object& prop) {
    std::erase_if(renderedProps, [&](const Ref<Object>& each) { return !each || each == &prop; });
}

void LevelActor::CheckRenderedProps(bool isShown) {
    std::erase(renderedProps, nullptr);
    // Iterates over a copy, because switching a prop can run code that adds or removes props.
    // Destroyed ones were taken out just before, so the loop need not test for them.
    for (const Ref<Object>& prop : std::vector(renderedProps)) {
        prop->SetActive(isShown);
        // The marker above an actor's head is switched along with it.
        if (const Ref<Actor> actor = prop->Get<Actor>())
            actor->TavernHeadEvent->SetVisibility(isShown);
    }
}

// Takes a hero out of sight without destroying the actor: it is put at a place the camera does not
// see, its tactics end and its attachments go.
void LevelActor::HideAndStopHero(inn::HeroActor& actor) {
    actor.moveControl->SetPosition(ClientConstants::CameraInvisiblePosition);
    actor.HeroData->StopTactics();
    actor.DestroyAllAttachments();
}

} // namespace inn
