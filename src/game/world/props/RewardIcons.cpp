/*
 * Shows short-lived icons on the picture of the inn view. A reward icon is created, filled with
 * its item, gold or gems, and then shown; the mark for no reward is set up in one call. After each
 * update both project their world point onto the picture again, so they stay with it when the
 * camera moves. As that overwrites the position of the icon's object, the rise is made elsewhere:
 * by moving the contents, or by a lift added after the projection.
 */
#include "world/props/RewardIcons.h"

#include "constants/Numbers.h"
#include "data/SpecManagers.h"
#include "data/items/ItemGenSpecManager.h"
#include "engine/animation/Tween.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "items/icons/OtherItemStandardIconControl.h"
#include "ui/icons/StandardIconHolders.h"
#include "ui/procedures/UiProcedure.h"
#include "world/levels/LevelData.h"
#include "world/views/MainViewTargetGroupController.h"

namespace inn {

using Handler = TrashPickingEventRewardIconHandler;

BINDABLE(TrashPickingEventRewardIconHandler, Component, Icon, Contents);
BINDABLE(NoRewardIconHandler, Component, Contents, finalScale);

namespace {

Object& InnPicture() {
    return MainViewTargetGroupController::Instance->GetViewTexture(ScreenType::Inn)->Owner();
}

void KeepAt(Object& icon, Vec3 worldPos, float lift = 0) {
    icon.SetLocalPosition(UiProcedure::WorldToMainRenderTextureRelative(icon, ScreenType::Inn, worldPos) +
                          Vec3(0, lift, 0));
}

// The filling comes between creation and Show, because Show sets the depth for the icon as it then
// is.
void ShowReward(Vec3 worldPos, const auto& fill) {
    Handler& handler = Handler::CreateAndShowIcon();
    fill(handler.Icon->Icon());
    handler.Show(worldPos);
}

} // namespace

void TrashPickingEventRewardIconProcedure::ShowItemIcon(int itemIndex, int count, Vec3 worldPos) {
    const ItemPtr item = Specs().ItemGenSpec->GenerateItemFromIndex(itemIndex, count);
    ShowReward(worldPos, [&](StandardIconHandler& icon) { icon.UpdateFrom(item); });
}

void TrashPickingEventRewardIconProcedure::ShowGoldIcon(int count, Vec3 worldPos) {
    ShowReward(worldPos,
               [&](StandardIconHandler& icon) { icon.OtherItemIconControl->UpdateFromGold(count); });
}

void TrashPickingEventRewardIconProcedure::ShowGemIcon(int count, Vec3 worldPos) {
    ShowReward(worldPos, [&](StandardIconHandler& icon) { icon.OtherItemIconControl->UpdateFromGem(count); });
}

Handler& Handler::CreateAndShowIcon() {
    Handler& handler =
        *Instantiate<Handler>("UI2/TrashPickingEvent/TrashPickingEventRewardIcon", InnPicture());
    // The icon is there to be seen and takes no taps.
    handler.Icon->Icon().SetClickHandlerType(StandardIconClickHandler::NoClick);
    handler.Icon->Icon().SetTouchable(false);
    return handler;
}

void Handler::Show(Vec3 worldPos) {
    constexpr int depthsInAIcon = 100;
    // The search finds this icon too, hence the 1 taken off. With two others present the icon lies
    // 200 above the base depth, clear of the 100 that each is given.
    const int others = static_cast<int>(InnPicture().GetAllInChildren<Handler>(Search::All).size()) - 1;
    Icon->Icon().RefreshDepth(others * depthsInAIcon + ClientConstants::PickingRewardIconBaseDepthOnTexture);

    basePos = worldPos + Vec3(0.2f, -0.1f, 0);
    KeepAt(Owner(), basePos);
    Owner().SetLocalScale(Vec3(0.2f));
    ScaleTo(Owner(), Vec3(0.7f), 0.5f);
    // The contents rise and not the owner, whose position OnAfterUpdate sets anew.
    MoveLocalTo(Contents, {0, 160, 0}, 0.5f).Ease(Easing::Linear);
    Owner().DestroyAfter(1.2f);
}

void Handler::OnAfterUpdate() { KeepAt(Owner(), basePos); }

// --- No reward

void NoRewardIconHandler::ShowIcon(Vec3 worldPos, const std::shared_ptr<LevelData>& ownerLevel) {
    const auto mark = Instantiate<NoRewardIconHandler>("UI2/NoRewardIcon", InnPicture());
    mark->ownerLevel = ownerLevel;
    mark->InitPosition = worldPos;
    mark->Owner().SetLocalScale(Vec3(0));
    ScaleTo(mark->Owner(), mark->finalScale, 0.5f);
    // With the 15 that OnAfterUpdate adds, the mark stays at 15 for 0.3 seconds, then rises to 95
    // in half a second.
    TweenTo(mark, &NoRewardIconHandler::deltaScreenY, 80, 0.5f).Delay(0.3f).Ease(Easing::Linear);
    mark->Owner().DestroyAfter(2.5f);
}

void NoRewardIconHandler::OnAfterUpdate() {
    // The mark holds its level weakly: it does not keep the level alive, and ends when the level
    // is gone.
    const std::shared_ptr<LevelData> level = ownerLevel.lock();
    if (!level)
        return Owner().Destroy();
    // Switching the contents leaves the owner active, so this method can show them again later.
    Contents->SetActive(level->Status.IsMainCamVisible());
    KeepAt(Owner(), InitPosition, deltaScreenY + 15);
}

} // namespace inn
