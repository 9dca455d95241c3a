// A member's place among the guild's explorers or fighters: UI2/Window/Guild/Raid/LeaderboardItem.
#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/PictureWidget.h"
#include "ui/lists/BaseListItem.h"

namespace inn {

class RankPlace;

class GuildRaidLeaderboardItem : public BaseListItem {
public:
    Ref<RankPlace> Place;
    Ref<PictureWidget> MascotIcon;
    Ref<Label> NameLabel, ScoreLabel;

    void OnSetItemData(int, ListEntry entry) override;
};

} // namespace inn
