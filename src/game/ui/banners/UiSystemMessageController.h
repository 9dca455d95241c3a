// Shows the banners that features hand it, each in its turn, once the game is ready for the player.
#pragma once

#include "engine/core/Component.h"
#include "foundation/Names.h"
#include "ui/banners/UiSystemMessageBase.h"

#include <deque>
#include <map>

namespace inn {

class UiSystemMessageController : public Component {
public:
    void AddSystemMessage(UiSystemMessageBase& message);
    void SetStarted();

private:
    using Kind = UiSystemMessageBase::Kind;
    Routine ShowAll(Kind kind);

    std::map<Kind, std::deque<Ref<UiSystemMessageBase>>> waiting; // with the one that shows
    bool isStarted = false;
};

} // namespace inn
