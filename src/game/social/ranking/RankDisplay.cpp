/*
 * Turns raw ranking data into widget states and display texts. The functions keep no state between
 * calls and work on their arguments, the specs and the clock. The shorter form of
 * RewardedPlacesText settles the first row and the change from shares to places, then leaves the
 * wording to the longer form.
 */
#include "social/ranking/RankDisplay.h"

#include "app/GameInstance.h"
#include "app/assets/Textures.h"
#include "data/SpecManagers.h"
#include "data/heroes/HeroSpecManager.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "foundation/text/BBCodeType.h"
#include "foundation/text/Format.h"
#include "foundation/time/TimeManager.h"
#include "social/PlainText.h"
#include "wire/Heroes.h"

namespace inn {

BINDABLE(RankPlace, Component, TrophySprite, RankLabel);

void RankPlace::Show(std::int64_t rank) {
    constexpr std::string_view trophies[] = {"ui_icn_achievement_gold", "ui_icn_achievement_silver",
                                             "ui_icn_achievement_copper"};
    // Ranks 0 to 2 pick a trophy: rank 2 gets the copper one, and its label shows 3. Any other
    // rank, a negative one included, clears the sprite's name.
    const bool hasTrophy = rank >= 0 && rank < std::ssize(trophies);
    TrophySprite->Name = hasTrophy ? trophies[rank] : "";
    RankLabel->Text = Format(ConstString.UI_Pvp_RankFormat, rank + 1);
    Vec3 place = RankLabel->Owner().LocalPosition();
    // Set in both cases, since a row may be shown again for another rank and must then return to
    // 0.
    place.y = hasTrophy ? -35 : 0;
    RankLabel->Owner().SetLocalPosition(place);
}

void ShowMascot(PictureWidget& face, const Record<AccountMascotInfo>& mascot) {
    // Cleared first, so that a widget used before does not keep the old face when no hero matches.
    face.Picture = {};
    if (!mascot)
        return;
    for (const HeroSpec* const hero : Specs().HeroSpec->FriendList())
        if (hero->SetID == mascot->SetID && hero->Grade == mascot->Grade) {
            face.Picture = LoadIcon(hero->FaceIconName);
            return;
        }
}

// Less than an hour, or a login ahead of the clock, reads as now. 23 hours are told in hours, 30
// hours in days.
std::string LastSeenText(UTCDateTime lastLogin) {
    const TimeSpan away = TimeManager::Now() - lastLogin;
    if (away.Days() >= 1)
        return Format(ConstString.UI_LastConnectTimeDayFormat, away.Days());
    return away.Hours() >= 1 ? Format(ConstString.UI_LastConnectTimeHourFormat, away.Hours())
                             : ConstString.UI_LastConnectTimeNow.Value();
}

std::string NameWithGuild(std::string_view userName, std::string_view guildName) {
    return guildName.empty() ? PlainText(userName)
                             : Format("{0}\n[{1}]{2}[-]", PlainText(userName), GetBBCode(BBCodeType::Green),
                                      PlainText(guildName));
}

std::string RewardedPlacesText(RewardedPlaces row, std::optional<RewardedPlaces> before) {
    using enum RankingRewardDataRankType;
    // The row's type is not looked at here.
    if (!before)
        return Format(ConstString.UI_Pvp_RankFormat, row.Ranking);
    // The number before is a share, so it gives no place from which a range could begin.
    if (row.RankType == Rank && before->RankType == Percentage && row.Ranking != before->Ranking + 1)
        return "";
    return RewardedPlacesText(row, before->Ranking, ConstString.UI_RankRewardPercentageTextFormat,
                              ConstString.UI_RankRewardTextFormat);
}

std::string RewardedPlacesText(RewardedPlaces row, std::optional<std::int64_t> lastPlaceBefore,
                               std::string_view shareFormat, std::string_view rangeFormat) {
    // The division drops the remainder: 2500 gives 25, and 250 gives 2.
    if (row.RankType == RankingRewardDataRankType::Percentage)
        return Format(shareFormat, row.Ranking / 100);
    // With 10 before it, a row of 50 reads as 11 to 50; with 3 before it, a row of 4 covers a
    // single place and shows only that.
    if (lastPlaceBefore && *lastPlaceBefore + 1 != row.Ranking)
        return Format(rangeFormat, *lastPlaceBefore + 1, row.Ranking);
    return Format(ConstString.UI_Pvp_RankFormat, row.Ranking);
}

} // namespace inn
