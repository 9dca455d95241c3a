// The two arenas' buttons in the menu below the world map, which handles their taps itself. They stand side
// by side there; an entry can also fold into its group and slide out of it.
#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "ui/animation/MultipleTweenHelper.h"

namespace inn {

class PvPMenuItem : public Component {
public:
    Ref<Sprite> BackgroundSprite;
    Ref<Label> DisplayNameLabel;
    OptionalRef<Sprite> MainQuestPoint, MainQuestPointGlow, BetaSprite;
    float animationTime = 0.5f;

    void SetRewardUpIcon();
    void InitializePosition(int index, int length, int spacingHeight); // folded, and unseen
    void ShowAndAnimation();
    void HideAndAnimation() { Glide({0, 0, 0}, 0); }

private:
    void Glide(Vec3 place, float alpha);

    Vec3 position{0, 0, 0}; // when it is shown
    int itemIndex = 0, itemLength = 1;
    MultipleTweenHelper tweenHelper;
};

class PvPMenuCategory : public Component {
public:
    Ref<PvPMenuItem> ArenaMenuItem, HonorArenaMenuItem;
    Ref<Sprite> PvPGroupIcon;

    void SetRewardUpEventIcon(); // for as long as the scene lasts

    // Its entries are always out.
    void HideSubMenus() {}
    void OnClicked() {}

    // --- Not used by the game yet
    void ShowSubMenus() {}
};

// --- Not used by the game yet

// Fights between two devices, which are switched off.
struct PvpProcedure {
    static void StartPvP();
    static void TerminatePvP();
};

} // namespace inn
