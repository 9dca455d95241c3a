/*
 * Runs the loading display from OnUpdate: while Contents is active, each frame redraws the
 * progress and advances two timers, one for the tip and one for the thumb picture. PrepareLoading
 * clears the counts, so the maximum has to be set after it, and loaded amounts added after that.
 */
#include "ui/loading/LoadingScreen.h"

#include "data/SpecManagers.h"
#include "data/texts/LangSpecManager.h"
#include "engine/core/Bindable.h"
#include "engine/core/Time.h"
#include "engine/pictures/Picture.h"
#include "foundation/text/Format.h"

#include <algorithm>

namespace inn {

BINDABLE(LoadingScreen, Component, Contents, LoadingProgressBar, LoadingProgressValueLabel,
         LoadingPlayTipLabel, ThumbTexture);

namespace {

constexpr int thumbs = 13;
constexpr float thumbSeconds = 0.03f;
constexpr float tipSeconds = 2;

} // namespace

void LoadingScreen::PrepareLoading() {
    Contents->SetActive(true);
    SetLoadingMaxValue(0);
    ShowProgress();
    ShowNextTip();
}

void LoadingScreen::SetLoadingMaxValue(int maxCount) {
    // Amounts added before this call are lost, as the count starts again at 0.
    loadingMaxCount = maxCount;
    loadedCount = 0;
}

void LoadingScreen::OnUpdate() {
    if (!Contents->IsActive())
        return;
    ShowProgress();
    sinceTip += Time().Delta();
    if (sinceTip > tipSeconds)
        ShowNextTip();
    sinceThumb += Time().Delta();
    if (sinceThumb >= thumbSeconds)
        ShowNextThumb();
}

void LoadingScreen::ShowProgress() {
    // A maximum below 1 counts as no progress and avoids dividing by zero. 20 of 80 gives 0.25,
    // shown as 25.0%; more than the maximum stays at 100%.
    const float share = loadingMaxCount < 1 ? 0 : static_cast<float>(loadedCount) / loadingMaxCount;
    LoadingProgressBar->Value = std::min(share, 1.0f);
    LoadingProgressValueLabel->Text = Format("{0:0.0}%", LoadingProgressBar->Value * 100);
}

void LoadingScreen::ShowNextTip() {
    sinceTip = 0;
    LoadingPlayTipLabel->Text = Specs().PlayTipLang->FindRandomly();
}

// One at most in each frame, however late it is.
void LoadingScreen::ShowNextThumb() {
    // Keeps the remainder for the next frame: 0.05 seconds leave 0.02.
    sinceThumb -= thumbSeconds;
    ThumbTexture->Picture = Files().Load<Picture>(Format("loading{0:0000}", textureNumber));
    textureNumber = (textureNumber + 1) % thumbs;
}

} // namespace inn
