// Says in a window of results that a guerrilla dungeon was found: UI2/Window/ResultWinBase/GuerrillaFound.
#pragma once

#include "engine/ui/Label.h"
#include "foundation/Names.h"

#include <string_view>

namespace inn {

class UiWinPopUpScenarioDungeonResultGuerrillaResultContorl : public Component {
public:
    // It stays hidden for none, for an unknown stage, and outside the guerrilla event.
    void Init(std::string_view stageName, int count, bool showCount);

private:
    Ref<Object> Contents;
    Ref<Label> StageNameLabel;
    OptionalRef<Object> RewardGoldObject, RewardGoldObjecPosition; // where the gold makes room for it
};

} // namespace inn
