#include "arena/PvPMenu.h"

#include "engine/core/Bindable.h"
#include "foundation/log/LoggerYelt.h"

namespace inn {

BINDABLE(PvPMenuItem, Component, BackgroundSprite, DisplayNameLabel, MainQuestPoint, MainQuestPointGlow,
         BetaSprite, animationTime, ShowAndAnimation, HideAndAnimation);
BINDABLE(PvPMenuCategory, Component, ArenaMenuItem, HonorArenaMenuItem, PvPGroupIcon, OnClicked);

constexpr std::string_view rewardUpSprite = "ui_btn_main_35";

void PvPMenuCategory::SetRewardUpEventIcon() {
    PvPGroupIcon->Name = rewardUpSprite;
    ArenaMenuItem->SetRewardUpIcon();
}

void PvPMenuItem::SetRewardUpIcon() { BackgroundSprite->Name = rewardUpSprite; }

void PvPMenuItem::InitializePosition(int index, int length, int spacingHeight) {
    constexpr int height = 124;
    itemIndex = index;
    itemLength = length;
    const auto step = static_cast<float>(spacingHeight + height);
    position = {0, step + static_cast<float>(index) * step * 0.75f, 0};
    Owner().SetLocalPosition({0, 0, 0});

    const int depth = (length - index) * 10; // later entries lie below earlier ones
    const std::pair<Widget*, int> layers[] = {{BackgroundSprite.Get(), 0},
                                              {BetaSprite.Get(), 1},
                                              {DisplayNameLabel.Get(), 2},
                                              {MainQuestPoint.Get(), 3}};
    for (const auto& [widget, layer] : layers)
        if (widget) {
            widget->Depth = depth + layer;
            widget->Alpha = 0;
        }
    if (MainQuestPointGlow)
        MainQuestPointGlow->Depth = depth + 2;
}

void PvPMenuItem::ShowAndAnimation() {
    Owner().SetLocalPosition({0, 0, 0});
    Glide(position, 1);
}

void PvPMenuItem::Glide(Vec3 place, float alpha) {
    tweenHelper.KillAll();
    tweenHelper.AddTweener(FadeTo(DisplayNameLabel, alpha, animationTime));
    tweenHelper.AddTweener(FadeTo(BackgroundSprite, alpha, animationTime));
    const float share = static_cast<float>(itemIndex + 1) / static_cast<float>(itemLength);
    tweenHelper.AddTweener(MoveLocalTo(Owner(), place, share * animationTime));
}

void PvpProcedure::StartPvP() { LoggerYelt::Log("[PVP] Starting.. : but disabled"); }
void PvpProcedure::TerminatePvP() { LoggerYelt::Log("[Pvp] Terminating.. : but disabled"); }

} // namespace inn
