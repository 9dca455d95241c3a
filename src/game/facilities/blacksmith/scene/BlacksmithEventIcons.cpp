#include "facilities/blacksmith/scene/BlacksmithEventIcons.h"

#include "app/GlobalObjectHolder.h"
#include "app/assets/Textures.h"
#include "data/items/ItemInstance.h"
#include "engine/animation/Tween.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "engine/core/Random.h"
#include "items/ItemSpriteNames.h"
#include "items/icons/ItemIconControls.h"
#include "ui/icons/StandardIconHolders.h"
#include "world/cutscenes/InnEventCameraControl.h"

#include <numbers>
#include <numeric>

namespace inn {

BINDABLE(BlacksmithEventUIIcon, Component, Icon, RuneBG, RuneFG, Frame, BG);
BINDABLE(BlacksmithEventRewardIconHandler, Component, Icon);

namespace {

constexpr Vec3 offsetFromAnvil{0.2f, -0.1f, 0};
constexpr float gatheringHeight = 1.2f, strikingHeight = 0.3f;

InnEventCameraControl& Rig() { return *SceneObjects().InnEventCameraControl; }
Object& CloseUp() { return Rig().InnEventControlUI->CameraTargetTexture->Owner(); }

// Calls the step in each frame with the share of the time that has passed, the last time with 1.
Routine Glide(Ref<Object> target, float seconds, std::function<void(float share)> step) {
    step(0);
    const Tween tween = MakeTween(target, seconds, [step] { return step; }).Ease(Easing::Linear);
    co_await Until([tween] { return !tween.IsAlive(); });
}

} // namespace

// --- One icon

Ref<BlacksmithEventUIIcon> BlacksmithEventUIIcon::Create(const ItemGenBaseSpec& spec, int frontDepth) {
    const auto icon =
        Instantiate<BlacksmithEventUIIcon>("UI2/BlacksmithEvent/BlacksmithEventItemIcon", CloseUp());
    icon->Init(spec, frontDepth);
    return icon;
}

void BlacksmithEventUIIcon::Init(const ItemGenBaseSpec& spec, int frontDepth) {
    const int grade = static_cast<int>(spec.Rarity) + 1;
    const bool isRune = spec.ItemCategory == ItemCategory::Rune;
    if (isRune || spec.ItemCategory == ItemCategory::Equipment) {
        Frame->Name = IconImageNameProcedure::NormalIconFrameName(grade);
        BG->Name = IconImageNameProcedure::NormalGlowImageName(grade);
    }
    if (isRune) {
        RuneBG->Name = spec.IconName2;
        RuneFG->Name = spec.IconName;
    } else {
        Icon->Picture = LoadIcon(spec.IconName);
    }
    Frame->Depth = frontDepth;
    Icon->Depth = RuneFG->Depth = frontDepth - 1;
    BG->Depth = RuneBG->Depth = frontDepth - 2;
}

Routine BlacksmithEventUIIcon::Move(Vec3 from, Vec3 to) {
    return Glide(Owner(), 0.2f,
                 [=, this](float share) { Owner().SetLocalPosition(Between(from, to, share)); });
}

Routine BlacksmithEventUIIcon::MoveAsMaterial(Vec3 centerPos, float degreeFromCenter, bool needScale) {
    constexpr float seconds = 0.8f, degreesPerSecond = 540, radius = 200, firstScale = 1.4f;
    return Glide(Owner(), seconds, [=, this](float share) {
        const float angle =
            (degreeFromCenter + degreesPerSecond * seconds * share) * std::numbers::pi_v<float> / 180;
        const float left = 1 - share;
        Owner().SetLocalPosition(centerPos + Vec3(std::sin(angle), std::cos(angle), 0) * (radius * left));
        if (needScale)
            Owner().SetLocalScale(Vec3(firstScale * left));
    });
}

Routine BlacksmithEventUIIcon::Hit(std::function<void()> hitAction, bool isLastHit) {
    co_await Seconds(0.18);
    co_await Glide(Owner(), 0.02f, [this](float share) { Owner().SetLocalScale({1, 1 - share, 1}); });
    co_await Seconds(0.04);
    hitAction();
    co_await Seconds(isLastHit ? 0.1 : 0.04);
    if (isLastHit)
        co_return;
    co_await Glide(Owner(), 0.02f, [this](float share) { Owner().SetLocalScale({1, share, 1}); });
    co_await Seconds(0.14);
}

// --- The item and its materials

Vec3 BlacksmithEventUIIconControl::PlaceAbove(float height) const {
    return Rig().PlaceOnPicture(anvilTop + offsetFromAnvil + Vec3(0, height, 0));
}

Routine BlacksmithEventUIIconControl::SetTargetItemAndMaterials(ItemPtr targetItem, ItemList materials) {
    constexpr int mostIcons = 10, lowestDepth = 24, depthsPerIcon = 3;
    std::vector<int> left;
    for (const ItemPtr& material : materials)
        left.push_back(material ? material->StackCount() : 0);
    const int draws = std::min(std::accumulate(left.begin(), left.end(), 0), mostIcons);
    int depth = lowestDepth + depthsPerIcon * draws;

    const Vec3 centre = PlaceAbove(gatheringHeight);
    if (targetItem) {
        iconList.push_back(BlacksmithEventUIIcon::Create(targetItem->BaseSpec(), depth + 5));
        iconList.back()->Owner().SetLocalPosition(centre);
    }
    std::vector<RoutineHandle> spirals;
    for (int draw = 0; draw < draws; ++draw) {
        std::size_t index = 0;
        do
            index = static_cast<std::size_t>(Engine::Current().SharedRandom().Next()) % materials.size();
        while (materials[index] && left[index] == 0);
        if (!materials[index])
            continue;
        --left[index];
        const auto icon =
            iconList.emplace_back(BlacksmithEventUIIcon::Create(materials[index]->BaseSpec(), depth));
        depth -= depthsPerIcon;
        spirals.push_back(icon->Start(icon->MoveAsMaterial(
            centre, 360.f * static_cast<float>(draw) / static_cast<float>(draws), targetItem != nullptr)));
    }
    for (const RoutineHandle& spiral : spirals)
        co_await spiral;
    DestroyIconsFrom(1);
}

Routine BlacksmithEventUIIconControl::MoveItemFromInitToTargetPosition() {
    Object& icon = iconList.at(0)->Owner();
    return iconList.at(0)->Move(icon.LocalPosition(), PlaceAbove(strikingHeight));
}

Routine BlacksmithEventUIIconControl::Hit(std::function<void()> hitAction, bool isLastHit) {
    return iconList.at(0)->Hit(std::move(hitAction), isLastHit);
}

void BlacksmithEventUIIconControl::DestroyIconsFrom(std::size_t first) {
    for (; iconList.size() > first; iconList.pop_back())
        iconList.back()->Owner().Destroy();
}

// --- What has come of it

float BlacksmithEventRewardIconHandler::ShowIcons(const ItemList& items, Vec3 worldPos) {
    constexpr float interval = 0.1f;
    const int count = static_cast<int>(items.size());
    for (int index = 0; index < count; ++index)
        Instantiate<BlacksmithEventRewardIconHandler>("UI2/BlacksmithEvent/BlacksmithEventRewardIcon",
                                                      CloseUp())
            ->Init(items[index], worldPos, interval * static_cast<float>(index), (count - index) * 100);
    return interval * static_cast<float>(std::max(count - 1, 0));
}

void BlacksmithEventRewardIconHandler::Init(const ItemPtr& item, Vec3 worldPos, float delay, int uiDepth) {
    StandardIconHandler& icon = Icon->Icon();
    icon.EquipmentIconControl->HideEquippedFlag();
    icon.UpdateFrom(item);
    icon.SetClickHandler(nullptr);
    icon.RefreshDepth(uiDepth);

    const Vec3 place = Rig().PlaceOnPicture(worldPos + offsetFromAnvil);
    Owner().SetLocalPosition(place);
    Owner().SetLocalScale(Vec3(0.5f));
    ScaleTo(Owner(), Vec3(1), 0.5f).Delay(delay);
    MoveLocalTo(Owner(), place + Vec3(0, 160, 0), 0.5f).Ease(Easing::Linear).Delay(delay);
    Owner().DestroyAfter(delay + 2.2f);
}

} // namespace inn
