#include "guild/raid/GuildRaidLeaderboardItem.h"

#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"
#include "social/PlainText.h"
#include "social/ranking/RankDisplay.h"
#include "wire/Guild.h"

namespace inn {

BINDABLE(GuildRaidLeaderboardItem, BaseListItem, Place, MascotIcon, NameLabel, ScoreLabel);

void GuildRaidLeaderboardItem::OnSetItemData(int, ListEntry entry) {
    const auto& ranker = entry.As<GuildRaidRankerShortProfile>();
    Place->Show(ranker.Rank);
    ShowMascot(*MascotIcon, ranker.Mascot);
    NameLabel->Text = PlainText(ranker.UserName);
    ScoreLabel->Text = Format(ConstString.UI_Pvp_PointFormat, ranker.Score);
}

} // namespace inn
