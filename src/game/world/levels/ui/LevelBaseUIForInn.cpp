/*
 * Extends the level widget with a plate held at the room's sign, a localized name and a row of
 * stars. Initialize lets the base class attach the level first, then picks the sign's picture and
 * builds the stars. From then on OnUpdate compares the level's number with the last one drawn and
 * rebuilds the row only on a change, while the plate is repositioned along with the base widget.
 * Drags and presses are handed on to the main camera's handler.
 */
#include "world/levels/ui/LevelBaseUIForInn.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "app/assets/Textures.h"
#include "data/SpecManagers.h"
#include "data/texts/LangSpecManager.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "facilities/floors/windows/FloorReinforceLevelUI.h"
#include "ui/procedures/UiProcedure.h"
#include "ui/windows/MainUiConnector.h"
#include "world/cameras/CameraManager.h"
#include "world/cameras/MainSceneCameraDragHandler.h"
#include "world/levels/LevelDataManager.h"
#include "world/scene/LevelActor.h"
#include "world/scene/LevelActorBoxConnector.h"

#include <stdexcept>

namespace inn {

BINDABLE(LevelBaseUIForInnNotiDotControl, Component, MainQuestNotiDot, CompleteNotiDot);
BINDABLE(LevelBaseUIForInn, LevelBaseUI, Plate, LevelNameSprite, NotiDotControl, Star, FloorReinforceGauge,
         OnDragHorizontalEvent_CallMainSceneCameraDragHorizontalHandler,
         OnDragVerticalEvent_CallMainSceneCameraDragVerticalHandler,
         OnPressEvent_CallMainSceneCameraDragPressHandler);

namespace {

struct StarLook {
    const char* Sprite;
    Vec2 Size;
};
constexpr StarLook bigStar{"ui_img_floorenchant1", {42, 40}};
constexpr StarLook smallStar{"ui_img_floorenchant2", {23, 22}};
constexpr int levelsInBigStar = 5;

} // namespace

Ref<LevelBaseUIForInnNotiDotControl> LevelBaseUIForInnNotiDotControl::OfFloor(LevelType type) {
    // Player() is asked only once a GameInstance exists, so this may be called before the game is
    // up. The room's widget may also be of another class, which gives none as well.
    const auto level = GameInstance::Instance ? Player().LevelManager->FindLevel(type) : nullptr;
    const auto* const plate = level && level->LevelUi ? As<LevelBaseUIForInn>(*level->LevelUi) : nullptr;
    return plate ? plate->NotiDotControl : nullptr;
}

void LevelBaseUIForInn::Initialize(std::shared_ptr<LevelData> newLevelData) {
    LevelBaseUI::Initialize(std::move(newLevelData));
    if (AttachedLevelData->LvRendering->BoxConnector->MainSignUiPositionObject)
        LevelNameSprite->Picture = LoadIcon("ui_innview_sign_" + ToText(AttachedLevelData->Spec->Type));
    else
        Plate->SetActive(false); // the cellar has no sign
    if (!Star)
        throw std::runtime_error("Please assign star sprite.");
    FloorReinforceGauge->Hide();
    // The list has to begin with the template star, as UpdateStar adds copies only for the places
    // beyond it.
    stars = {Star};
    UpdateStar();
}

std::string LevelBaseUIForInn::GetLevelNameForUI() const {
    return Specs().LevelActorNameLang->FindByName(AttachedLevelData->Spec->UiId);
}

// The world is larger on a taller screen and the interface is not, so no fixed offset would do.
void LevelBaseUIForInn::UpdatePosition() {
    // The base class must move the widget first: the plate's place is the anchor's screen position
    // less the widget's own, so an old widget position would shift the plate.
    LevelBaseUI::UpdatePosition();
    if (const Ref<Object> anchor = AttachedLevelData->LvRendering->BoxConnector->MainSignUiPositionObject)
        Plate->SetLocalPosition(UiProcedure::WorldToMainRenderTextureRelative(
                                    anchor->Position(), SceneObjects().CameraManager->InnCamera) -
                                Owner().LocalPosition());
}

void LevelBaseUIForInn::OnUpdate() {
    if (AttachedLevelData && AttachedLevelData->Level != lastCheckedLevel)
        UpdateStar();
}

void LevelBaseUIForInn::UpdateStar() {
    lastCheckedLevel = AttachedLevelData->Level;
    // Level 13 gives 13 / 5 = 2 big stars and 13 % 5 = 3 small ones, five sprites in all; level 0
    // gives none.
    const int big = lastCheckedLevel / levelsInBigStar;
    const int count = big + lastCheckedLevel % levelsInBigStar;
    // The list only grows. After a change from level 9 (five stars) to level 10 (two), the three
    // spare sprites stay in it for later use, with their names emptied below.
    while (std::ssize(stars) < count)
        stars.push_back(Instantiate(Star->Owner(), Star->Owner().Parent())->Get<Sprite>());

    // Starts from the first star's own place, which the loop writes back unchanged, so repeated
    // calls do not make the row drift. Each star moves the next by its own width: for level 13 the
    // offsets are 0, 42, 84, 107 and 130.
    Vec3 place = Star->Owner().LocalPosition();
    for (int index = 0; index < std::ssize(stars); ++index) {
        const StarLook& look = index < big ? bigStar : smallStar;
        stars[index]->Name = index < count ? look.Sprite : "";
        stars[index]->Size = look.Size;
        stars[index]->Owner().SetLocalPosition(place);
        place.x += look.Size.x;
    }
}

void LevelBaseUIForInn::OnDragHorizontalEvent_CallMainSceneCameraDragHorizontalHandler(float value) {
    MainUiConnector::Instance->CameraDragHandler->DoHorizontalDragFromOutside(value);
}

void LevelBaseUIForInn::OnDragVerticalEvent_CallMainSceneCameraDragVerticalHandler(float value) {
    MainUiConnector::Instance->CameraDragHandler->DoVerticalDragFromOutside(value);
}

void LevelBaseUIForInn::OnPressEvent_CallMainSceneCameraDragPressHandler(bool pressed) {
    MainUiConnector::Instance->CameraDragHandler->DoPressFromOutside(pressed);
}

} // namespace inn
