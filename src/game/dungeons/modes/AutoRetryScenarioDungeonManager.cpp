#include "dungeons/modes/AutoRetryScenarioDungeonManager.h"

#include "app/GlobalObjectHolder.h"
#include "battle/buttons/AutoSkillMark.h"
#include "constants/Numbers.h"
#include "dungeons/modes/ScenarioDungeonController.h"
#include "engine/core/Bindable.h"

namespace inn {

BINDABLE(AutoRetryMark, Component, animControl, BackgroundSprite, OnClicked);
BINDABLE(AutoRetryEdgeFader, Component, EdgeColor, LeftTexture, RightTexture);
BINDABLE(AutoRetryScenarioDungeonManager, Component, ClickEater, AutoRetryNotificationLabel, ActiveImages,
         InactiveImages, DungeonAutoRetryMark, OnBlockerClicked);

static bool IsFirstStage(const StageSpec& spec) {
    return spec.StageIndex == ClientConstants::FirstStageIndex ||
           spec.StageIndex == ClientConstants::IntroStageIndex;
}

// --- The mark

void AutoRetryMark::Init(bool isActivated) {
    isActive = isActivated;
    SetColor();
}

void AutoRetryMark::SetColor() {
    const float share = isActive ? 1 : 0.5f;
    BackgroundSprite->Tint = {share, share, share, 1};
    BackgroundSprite->Alpha = share;
}

void AutoRetryMark::OnClicked() { SceneObjects().AutoRetryScenarioDungeonManager->OnRetryButtonClicked(); }

void AutoRetryMark::OnUpdate() {
    if (isActive)
        animControl->UpdateContents();
}

// --- The edges

void AutoRetryEdgeFader::OnStart() { LeftTexture->Tint = RightTexture->Tint = EdgeColor; }

void AutoRetryEdgeFader::OnUpdate() {
    constexpr float step = 0.01f; // in each frame
    alpha += alphaIncreasing ? step : -step;
    if (alpha >= 1 || alpha <= 0)
        alphaIncreasing = alpha <= 0;
    LeftTexture->Alpha = RightTexture->Alpha = std::clamp(alpha, 0.f, 1.f);
}

// --- The switch

void AutoRetryScenarioDungeonManager::Init() {
    Switch(isPlayingAutoRetryInScenarioDungeon);
    Hide();
}

void AutoRetryScenarioDungeonManager::Switch(bool isOn) {
    isPlayingAutoRetryInScenarioDungeon = isOn;
    for (const Ref<Object>& part : {ClickEater, AutoRetryNotificationLabel, ActiveImages})
        part->SetActive(isOn);
    InactiveImages->SetActive(!isOn);
    DungeonAutoRetryMark->Init(isOn);
}

void AutoRetryScenarioDungeonManager::OnBlockerClicked() {
    if (!SceneObjects().ScenarioDungeonBehaviourHandler->stage)
        HideAndDeactivate();
}

void AutoRetryScenarioDungeonManager::Show() {
    const auto* const run =
        dynamic_cast<ScenarioDungeonController*>(ModuleDungeonControllerProcedure::Find(StageType::Scenario));
    if (run && run->IsPlaying() && !run->IsStageCleared && !run->AllPartyDied &&
        (!IsFirstStage(*run->stage->StageSpec) || isPlayingAutoRetryInScenarioDungeon)) {
        DungeonAutoRetryMark->Owner().SetActive(true);
        AutoRetryNotificationLabel->SetActive(isPlayingAutoRetryInScenarioDungeon);
    }
}

void AutoRetryScenarioDungeonManager::Hide() {
    DungeonAutoRetryMark->Owner().SetActive(false);
    AutoRetryNotificationLabel->SetActive(false); // "Collect" takes its place
}

void AutoRetryScenarioDungeonManager::OnScenarioDungeonEntering(const StageSpec* spec) {
    if (spec)
        IsFirstStage(*spec) && !isPlayingAutoRetryInScenarioDungeon ? Hide() : Show();
}

} // namespace inn
