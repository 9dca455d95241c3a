/*
 * Keeps a widget over its level on the screen and darkens the level with a fader plane. Initialize
 * ties both to the level and must come first, since updates do nothing until AttachedLevelData is
 * set. After that each update, while Contents is active, recomputes the position and moves the
 * alpha one step according to FadingState. The alpha reaches the screen only through
 * ApplyFaderAlphaToMaterial, which subclasses may replace.
 */
#include "world/levels/ui/LevelBaseUI.h"

#include "constants/ClientConstants.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "engine/core/Time.h"
#include "engine/world/Renderer.h"
#include "ui/procedures/UiProcedure.h"
#include "world/levels/LevelDataManager.h"
#include "world/scene/LevelActor.h"

namespace inn {

BINDABLE(LevelBaseUI, Component, Contents, LevelNameLabel, LevelFader, fadingSpeed, FaderClosedAlpha,
         FaderOpendAlpha);

namespace {

constexpr std::string_view faderTemplate = "Effects/fx_fader/LevelFader";
constexpr Vec3 upToCeiling{0, 7, 0};

} // namespace

void LevelBaseUI::Initialize(std::shared_ptr<LevelData> newLevelData) {
    AttachedLevelData = std::move(newLevelData);
    Object& level = AttachedLevelData->LvRendering->Owner();
    if (!LevelFader)
        LevelFader = Instantiate(faderTemplate);
    // The local position is read before the change of parent and set again after it, so the plane
    // keeps its offset, now measured from the level.
    const Vec3 place = LevelFader->LocalPosition();
    LevelFader->SetParent(level);
    LevelFader->SetLocalPosition(place);
    if (LevelDataManager::NeedFaderForCeil(*AttachedLevelData) && !LevelFaderForCeil) {
        LevelFaderForCeil = Instantiate(faderTemplate, level);
        LevelFaderForCeil->SetLocalPosition(LevelFaderForCeil->LocalPosition() + upToCeiling);
    }
    LevelNameLabel->Text = GetLevelNameForUI();
    // Places the widget at once rather than a frame later. UpdatePosition is virtual, so a
    // subclass's version runs here before the rest of its own Initialize and may rely only on what
    // is set by now.
    BaseUpdate();
}

std::string LevelBaseUI::GetLevelNameForUI() const { return std::string(AttachedLevelData->Name); }

void LevelBaseUI::BaseStart() {
    if (FadingState == FaderState::Invalid) // a curtain that was closed before its first frame stays so
        OpenImmediately();
    ApplyFaderAlphaToMaterial();
    if (LevelFaderForCeil)
        LevelFaderForCeil->SetActive(false);
}

void LevelBaseUI::BaseUpdate() {
    if (!AttachedLevelData || !Contents->IsSelfActive())
        return;
    UpdatePosition();
    if (LevelFader)
        FaderUpdate();
}

void LevelBaseUI::UpdatePosition() {
    const Vec3 centre =
        AttachedLevelData->LvRendering->Owner().Position() + ClientConstants::InnLevelCenterOffset;
    Owner().SetLocalPosition(
        UiProcedure::WorldToMainRenderTextureRelative(Owner(), AttachedLevelData->ScreenType(), centre));
}

void LevelBaseUI::SetEnabled(bool isEnabled) {
    if (Contents->IsSelfActive() == isEnabled)
        return;
    Contents->SetActive(isEnabled);
    // When shown again, the widget gets its present position immediately; when hidden, this call
    // returns early.
    BaseUpdate();
}

// --- The curtain

void LevelBaseUI::CloseLevel() {
    // The plane is switched off at the end of an opening, so it has to be active again before it
    // can darken.
    LevelFader->SetActive(true);
    FadingState = FaderState::Closing;
}

void LevelBaseUI::OpenImmediately() {
    FadingState = FaderState::Open;
    currentFaderAlpha = FaderOpendAlpha;
}

void LevelBaseUI::CloseImmediately() {
    LevelFader->SetActive(true);
    FadingState = FaderState::Closed;
    currentFaderAlpha = FaderClosedAlpha;
}

void LevelBaseUI::FaderUpdate() {
    if (FadingState == FaderState::Closing) {
        // Scaled by frame time, so the speed does not depend on the frame rate: with the defaults,
        // going from 0 to 0.9 at 2 a second takes 0.45 seconds.
        currentFaderAlpha += Time().Delta() * fadingSpeed;
        if (currentFaderAlpha >= FaderClosedAlpha)
            FadingState = FaderState::Closed;
    } else if (FadingState == FaderState::Opening) {
        currentFaderAlpha -= Time().Delta() * fadingSpeed;
        if (currentFaderAlpha <= 0) {
            FadingState = FaderState::Open;
            LevelFader->SetActive(false);
        }
    }
    ApplyFaderAlphaToMaterial();
}

void LevelBaseUI::SetFaderAlpha(float alpha) {
    currentFaderAlpha = alpha;
    ApplyFaderAlphaToMaterial();
}

void LevelBaseUI::ApplyFaderAlphaToMaterial() {
    if (!LevelFader)
        return;
    Renderer& plane = *LevelFader->Get<Renderer>();
    plane.Material().Set("_Alpha", currentFaderAlpha);
    plane.SetEnabled(currentFaderAlpha > 0); // a clear plane costs as much to draw as a dark one
}

} // namespace inn
