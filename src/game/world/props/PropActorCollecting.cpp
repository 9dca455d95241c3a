// A tap on what a hero has dropped. The prop is gone before some answers come: those keep its place.
#include "world/props/PropActor.h"

#include "app/GameInstance.h"
#include "app/account/AccountProcedure.h"
#include "app/account/PlayerData.h"
#include "facilities/pub/emergency/EmergencyRequestController.h"
#include "items/ItemInventoryData.h"
#include "net/NetworkAPI.h"
#include "world/props/RewardIcons.h"

namespace inn {

using Icons = TrashPickingEventRewardIconProcedure;

// Nothing comes of a tap beyond the day's limit.
static CallbackDelegate<int> Reward(Vec3 place, void (*grant)(int, Vec3)) {
    return [=](int won) {
        // What the number means depends on the grant: for trash and event props it is the index of
        // the item, of which one is added, and for gold and gems it is the amount. A 5 is thus one
        // item of index 5, or five gold.
        if (won >= 1)
            grant(won, place);
    };
}

static void GrantItem(int index, Vec3 place) {
    Player().InventoryData->AddMiscItem(index, 1);
    Icons::ShowItemIcon(index, 1, place);
}

void PropActor::CollectWith(void (PropActor::*request)() const) {
    UserClickEvent = Bind(this, [this, request] {
        // The prop can still be tapped while its last clip plays. The flag is never reset, so a
        // second tap sends no second request.
        if (std::exchange(isCollected, true))
            return;
        // Both are needed for the end: IsOver waits for this very state and then for its clip to
        // run out, whether or not the answer has come.
        ChangeState(PropAnimationType::Hit_01);
        DestroySelfAfterAnimation(PropAnimationType::Hit_01);
        (this->*request)();
    });
}

void PropActor::OnTrashClicked() const {
    // Counted at the tap, whatever the answer will bring.
    EmergencyRequestController::Count(PubEmergencyRequestMissionType::TouchTrash);
    Game().Network().TouchEvent.GetTrash(Reward(Position(), GrantItem));
}

void PropActor::OnEventPropClicked() const {
    Game().Network().CollectEvent.GetPropFromTavern(Reward(Position(), GrantItem));
}

void PropActor::OnGoldPropClicked() const {
    Game().Network().TouchEvent.GetGold(Reward(Position(), [](int gold, Vec3 place) {
        AccountProcedure::IncreaseGold(gold, true);
        Icons::ShowGoldIcon(gold, place);
    }));
}

void PropActor::OnGemPropClicked() const {
    Game().Network().TouchEvent.GetGem(Reward(Position(), [](int gems, Vec3 place) {
        AccountProcedure::IncreaseGem(gems);
        Icons::ShowGemIcon(gems, place);
    }));
}

} // namespace inn
