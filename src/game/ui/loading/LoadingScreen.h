// Covers the screen while the game prepares itself: how far it is, a fire that burns, and a tip that
// changes every two seconds.
//
//     screen->PrepareLoading();
//     screen->SetLoadingMaxValue(80);
//     screen->AddCurrentLoadingValue(2); // wherever two of them are done
//     screen->Hide();
#pragma once

#include "engine/core/Component.h"
#include "engine/ui/Label.h"
#include "engine/ui/PictureWidget.h"
#include "engine/ui/ProgressBar.h"
#include "foundation/Names.h"

namespace inn {

class LoadingScreen : public Component {
public:
    Ref<Object> Contents; // active while it shows
    Ref<ProgressBar> LoadingProgressBar;
    Ref<Label> LoadingProgressValueLabel;
    Ref<Label> LoadingPlayTipLabel;
    Ref<PictureWidget> ThumbTexture;

    void PrepareLoading();
    void SetLoadingMaxValue(int maxCount);
    void AddCurrentLoadingValue(int value) { loadedCount += value; }
    void Hide() { Contents->SetActive(false); }

    void OnUpdate() override;

private:
    void ShowProgress();
    void ShowNextTip();
    void ShowNextThumb();

    int loadingMaxCount = 0;
    int loadedCount = 0;
    int textureNumber = 0;
    float sinceThumb = 0;
    float sinceTip = 0;
};

} // namespace inn
