// A banner that pops up over every screen and goes by itself. UiSystemMessageController says when.
#pragma once

#include "engine/core/Component.h"
#include "engine/records/Enum.h"
#include "foundation/Names.h"

#include <functional>

namespace inn {

class UiSystemMessageBase : public Component {
public:
    // Banners of one kind show one after the other, different kinds side by side: all that share a place on
    // the screen are of one kind.
    NAMED_MEMBER_ENUM(Kind, QuestClear, LevelUp, SlotReward);

    Kind MessageType = Kind::QuestClear;
    float ShowingDurationSec = 1;           // of real time
    std::function<void()> HideEventHandler; // once it has hidden

    virtual void Show() { Grow(Owner()); }
    virtual void Hide(); // and it is gone

protected:
    static void Grow(Object& object);
    // Over an open window, whose title and lists are in use, all that the board says is but a line at the
    // upper edge of the screen.
    static void ShowBoardOrLine(Object& board, Object& line);
    void OnHidden();
};

} // namespace inn
