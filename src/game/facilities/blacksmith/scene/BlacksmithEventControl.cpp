#include "facilities/blacksmith/scene/BlacksmithEventControl.h"

#include "app/GlobalObjectHolder.h"
#include "facilities/blacksmith/ItemWorks.h"
#include "facilities/blacksmith/scene/BlacksmithEventIcons.h"
#include "facilities/blacksmith/scene/BlacksmithRoom_01_Actor.h"
#include "tactics/TacticsContext.h"
#include "world/actors/HeroActor.h"
#include "world/cutscenes/InnEventCameraControl.h"
#include "world/levels/LevelData.h"
#include "world/markers/HeadEvent.h"

namespace inn {

namespace {

constexpr float flightSeconds = 1.5f;
constexpr int strikes = 4;

struct Script {
    ItemPtr Target; // null: the first of the materials is struck
    ItemList Materials;
    ItemList Results;
    float PauseBeforeStrikes = 0;
};

// One show, which lives in the frame of its routine.
class Show : public Tracked {
public:
    explicit Show(Script script)
        : script(std::move(script)), room(BlacksmithRoom_01_Actor::Find()),
          smith(room->LvData->NpcActors.at(0)), icons(room->AnvilTop->Position()) {}

    Routine Play() {
        ReadyActor();
        co_await FlyInAndGather();
        co_await icons.MoveItemFromInitToTargetPosition();
        co_await HitHitHitHit();
        co_await ShowRewards();
        co_await FlyOut();
        RestoreActor();
    }

private:
    static InnEventCameraCompanion& Camera() {
        return SceneObjects().InnEventCameraControl->BlacksmithControl;
    }
    ClipPlayer& Clips() const { return *smith->Owner().Get<ClipPlayer>(); }

    void ReadyActor() {
        room->InitilizeEvent({smith->HeroData});
        smith->Tactics->StopTactics();
        smith->TavernHeadEvent->ClearAll();
        smith->DisablePicking();
        Clips().Play("BStand_01");
    }

    Routine FlyInAndGather() {
        const auto listening = Camera().OnCameraMoveInDone += Bind(this, [this] { isCameraIn = true; });
        Camera().BeginCameraWork(room->LvData, flightSeconds);
        Camera().ShowFocusEffect();
        co_await Seconds(1);
        co_await icons.SetTargetItemAndMaterials(script.Target, script.Materials);
        co_await Until([this] { return isCameraIn; });
        Camera().OnCameraMoveInDone.Remove(listening);
        if (script.PauseBeforeStrikes > 0)
            co_await Seconds(script.PauseBeforeStrikes);
    }

    Routine HitHitHitHit() {
        Clips().Play("SkillStart_01");
        co_await Until([this] { return !Clips().IsPlaying("SkillStart_01"); });
        for (int strike = 1; strike <= strikes; ++strike) {
            Clips().Stop();
            Clips().Play("SkillLoop_01");
            co_await icons.Hit([this, strike] { room->SetAnvilHot(strike); }, strike == strikes);
        }
        icons.DestroyIcons();
        Clips().Play("SkillEnd_01");
        co_await Seconds(0.2);
    }

    Routine ShowRewards() {
        room->AfterAnvilHot();
        const float lastDelay = BlacksmithEventRewardIconHandler::ShowIcons(
            script.Results, room->AnvilTop->Position() + Vec3(0, 0.3f, 0));
        Camera().HideFocusEffect();
        co_await Seconds(lastDelay);
    }

    Routine FlyOut() {
        Camera().FinCameraWork(flightSeconds);
        co_await Until([] { return !SceneObjects().InnEventCameraControl->IsEventOpen(); });
    }

    void RestoreActor() {
        Clips().Play("Stand_01");
        smith->Tactics->RestartTactics();
        smith->EnablePicking();
        room->SetAnvilHot(0);
        room->FinalizeEvent();
    }

    Script script;
    Ref<BlacksmithRoom_01_Actor> room;
    Ref<HeroActor> smith;
    BlacksmithEventUIIconControl icons;
    bool isCameraIn = false;
};

Routine Present(Script script, std::function<void()> callback) {
    Show show(std::move(script));
    co_await show.Play();
    callback();
}

} // namespace

Routine BlacksmithEventControl::Upgrade(ItemPtr targetItem, ItemPtr resultItem, ItemList materials,
                                        std::function<void()> callback) {
    return Present({.Target = targetItem, .Materials = materials, .Results = {resultItem}},
                   std::move(callback));
}

Routine BlacksmithEventControl::Disassemble(ItemList toDisassembleList, Map<int, int> resultMaterials,
                                            std::function<void()> callback) {
    return Present({.Target = nullptr,
                    .Materials = toDisassembleList,
                    .Results = StacksToShow(resultMaterials),
                    .PauseBeforeStrikes = 0.2f},
                   std::move(callback));
}

} // namespace inn
