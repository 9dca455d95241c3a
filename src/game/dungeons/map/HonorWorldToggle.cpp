/*
 * Switches the world map between its normal and its honor world. The button shows the group that
 * fits and passes the direction to the control, which records it, refreshes the map, swaps the
 * flags and plays the stage buttons' clips. The tweener then fades the honor picture in or out
 * over the normal one. A click is ignored until both clips and fade have ended.
 */
#include "dungeons/map/HonorWorldToggle.h"

#include "app/GlobalObjectHolder.h"
#include "app/sound/GlobalEffectSoundManager.h"
#include "app/sound/SoundControl.h"
#include "constants/Names.h"
#include "dungeons/map/UiScenarioWorldMap.h"
#include "engine/core/Bindable.h"

#include <algorithm>

namespace inn {

BINDABLE(UiScenarioWorldMapColorTweener, Component, WorldMapSprite, HonorMapSprite);
BINDABLE(UiScenarioWorldMapToggleControl, Component, StageButtonAnimators, NormalFlags, HonorFlags,
         ColorTweener);
BINDABLE(UiScenarioWorldMapToggleButton, Component, ToNormalGroup, ToHonorGroup, WorldMapToggleControl,
         OnClickedToNormalButton);

void UiScenarioWorldMapColorTweener::Toggle(bool toHonor, bool needAnimation) {
    constexpr float tweenDuration = 1;
    const float alpha = toHonor ? 1 : 0;
    // An older fade would go on writing the same alpha and fight the new one.
    StopTween();
    // An animated change starts from the opposite end: towards honor the alpha is set to 0 here
    // and fades to 1. Without animation it takes its final value at once.
    HonorMapSprite->Alpha = needAnimation ? 1 - alpha : alpha;
    // The normal picture must stay active during a fade, as the honor picture is then partly
    // transparent. It is switched off only once the honor world is fully shown.
    WorldMapSprite->Owner().SetActive(needAnimation || !toHonor);
    if (needAnimation)
        tween = FadeTo(HonorMapSprite, alpha, tweenDuration).Then(Bind(this, [this, toHonor] {
            WorldMapSprite->Owner().SetActive(!toHonor);
        }));
}

void UiScenarioWorldMapToggleControl::Init() {
    Owner().SetActive(false);
    InitFlags(false);
    ToggleToNormal(false);
}

void UiScenarioWorldMapToggleControl::InitFlags(bool isForHonor) {
    for (const Ref<Object>& flag : NormalFlags)
        flag->SetActive(!isForHonor);
    for (const Ref<Object>& flag : HonorFlags)
        flag->SetActive(isForHonor);
}

void UiScenarioWorldMapToggleControl::Toggle(bool toHonor, bool needAnimation) {
    // Set before Refresh, so that IsHonorWorld already gives the new answer while the map is
    // rebuilt.
    honorWorld = toHonor;
    Owner().GetInParents<UiScenarioWorldMap>()->Refresh();
    InitFlags(toHonor);
    if (needAnimation)
        for (const Ref<ClipPlayer>& animator : StageButtonAnimators)
            animator->Play(toHonor ? ClientConstants::WorldMapButtonAnimationNameNormalToHonor
                                   : ClientConstants::WorldMapButtonAnimationNameHonorToNormal);
    ColorTweener->Toggle(toHonor, needAnimation);
}

// Both have to be asked, because the fade lasts one second whatever the length of the clips.
bool UiScenarioWorldMapToggleControl::IsAnimationRunning() const {
    return !ColorTweener->IsColorTweenerFinished() ||
           std::ranges::any_of(StageButtonAnimators, [](const auto& each) { return each->IsPlaying(); });
}

void UiScenarioWorldMapToggleButton::Show(bool forHonor, bool needAnimation) {
    // Each world shows only the way out of it: in the honor world that is the group leading to the
    // normal one.
    ToNormalGroup->SetActive(forHonor);
    ToHonorGroup->SetActive(!forHonor);
    forHonor ? WorldMapToggleControl->ToggleToHonor(needAnimation)
             : WorldMapToggleControl->ToggleToNormal(needAnimation);
}

void UiScenarioWorldMapToggleButton::OnClickedToNormalButton() {
    // A second toggle in mid-fade would throw the honor picture back to full alpha and start over.
    if (WorldMapToggleControl->IsAnimationRunning())
        return;
    BGMManager& music = SceneObjects().SoundControl->BGMManager;
    music.PlayBGM(BGMType::ScenarioDungeon);
    music.SetScenarioDungeonBGMType(BGMType::ScenarioDungeon);
    GlobalEffectSoundManager::PlayWorldChangeSound();
    InitForNormal(true);
}

} // namespace inn
