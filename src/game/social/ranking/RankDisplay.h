// What all rankings show alike: those of the arenas, of the infinite dungeon and of the guild raid.
#pragma once

#include "engine/records/Record.h"
#include "engine/ui/Label.h"
#include "engine/ui/PictureWidget.h"
#include "engine/ui/Sprite.h"
#include "foundation/Names.h"
#include "foundation/time/UTCDateTime.h"
#include "wire/types/Shops.h"

#include <optional>
#include <string>

namespace inn {

struct AccountMascotInfo;

// A place, below its trophy for the first three: UI2/Ranking/RankPlace.
class RankPlace : public Component {
public:
    Ref<Sprite> TrophySprite;
    Ref<Label> RankLabel;

    void Show(std::int64_t rank); // from 0, as the server counts
};

// The face of another player's mascot. Without one, or with an unknown one, the widget is left empty.
void ShowMascot(PictureWidget& face, const Record<AccountMascotInfo>& mascot);

// How long another player has been away, in days or in hours.
std::string LastSeenText(UTCDateTime lastLogin);

// As they have written them: the guild, if there is one, in green on a line of its own.
std::string NameWithGuild(std::string_view userName, std::string_view guildName);

// The places that a row of rewards is for, which begin after those of the row before it.
struct RewardedPlaces {
    RankingRewardDataRankType RankType{};
    std::int64_t Ranking = 0; // the last place, or hundredths of a percent
};
// For the tower and the arenas, whose first row is always read as a place.
std::string RewardedPlacesText(RewardedPlaces row, std::optional<RewardedPlaces> before);
// In these words for a share and for a range. A share is one wherever it stands.
std::string RewardedPlacesText(RewardedPlaces row, std::optional<std::int64_t> lastPlaceBefore,
                               std::string_view shareFormat, std::string_view rangeFormat);

} // namespace inn
