// A notice that waits over the inn until the player taps it. NotiButtonManager keeps the row in which it
// stands.
#pragma once

#include "engine/core/Component.h"
#include "engine/records/Enum.h"
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "foundation/Names.h"

#include <cstdint>
#include <string>

namespace inn {

class NotiButtonBase : public Component {
public:
    NAMED_MEMBER_ENUM(NotiButtonType, None, Treasure, BlackSmithItem, RestaurantCompleted, Store,
                      CommissionCompletet, CommissionEvent, Hire, EmergencyCommissionMessenger,
                      PalaceCommissionMessenger, PeddlerReturned, QuestClear, InfiniteDeath, LevelUp);

    std::int64_t TargetLevelID = 0; // the room that it is about
    NotiButtonType ButtonType = NotiButtonType::None;
    int UniqueIndex = 0;
    bool SelfDestroy = false;       // it leaves by itself,
    float SelfDestroyRemainInS = 0; // after so many seconds of the game's time
    OptionalRef<engine::Sprite> Sprite;

    bool IsFixed = false; // it has reached its place in the row

    void SetText(std::string text);
    void Show(bool isShown);

    virtual void RemoveThisButton(); // out of its row
    virtual void OnClicked() {}
    virtual void Open() {}
    virtual void Close() {}
    virtual void UpdateChild() {} // each frame

    void OnUpdate() override;

    // --- Not used by the game yet
    bool IsShow() const { return isShow; }

private:
    bool isShow = true;
    Ref<Label> label; // none before it has a text
};

} // namespace inn
