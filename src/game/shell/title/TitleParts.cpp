/*
 * Puts the title's logo and intro texts into their hidden first state, and arranges for pictures
 * to be unloaded once GameInitializer reports that the loading screen has closed.
 */
#include "shell/title/TitleParts.h"

#include "app/GlobalObjectHolder.h"
#include "app/assets/AssetManagers.h"
#include "constants/Numbers.h"
#include "engine/core/Bindable.h"
#include "shell/start/GameInitializer.h"

namespace inn {

BINDABLE(CILoader, Component, CITexture);

void CILoader::Initialize() {
    CITexture->Alpha = 0;
    ReleaseWhenInnIsSeen(*CITexture);
}

Routine CILoader::ShowQuorvCI() {
    CITexture->Alpha = 1;
    co_await RealSeconds(ClientConstants::QuorvGamesCIShownSecondsForNA);
    CITexture->Alpha = 0;
    CIWasShowed = true;
}

// Replaces the whole struct, so a second call also resets IsLoadingSceneShowing to false.
void LoadingSceneControl::Init(Ref<Label> centerLabel, Ref<Label> bottomLabel, Ref<Widget> bottomBackground) {
    *this = {false, centerLabel, bottomLabel, bottomBackground};
    CenterIntroTextLabel->Text = "";
    BottomIntroTextLabel->Text = "";
    BottomIntroTextBackground->Alpha = 0;
}

void ReleaseWhenInnIsSeen(const Sprite& sprite) {
    // Keeps a copy of the name, not the sprite, which may be gone by the time the event fires.
    SceneObjects().GameInitializer->OnLoadingScreenClosed +=
        [picture = std::string(sprite.Name)] { AssetResourceLoader::UnloadAsset(picture); };
}

} // namespace inn
