// The winners of the honor arena's seasons: the hall of fame, their mascots and their runes. A season that is
// over gets its champion when somebody next asks. Residents make their choices at once.
#include "data/constants/MailTypes.h"
#include "data/formulas/HonorSeasons.h"
#include "data/items/ItemGenSpecManager.h"
#include "engine/records/Derive.h"
#include "server/accounts/Residents.h"
#include "server/areas/arena/Ladder.h"
#include "server/game/Routes.h"
#include "server/rules/Items.h"
#include "server/rules/Mail.h"

#include <algorithm>
#include <set>

namespace inn::server {

struct Champion {
    static constexpr std::string_view Collection = "honor arena champions"; // by season

    ArenaRankerShortProfile Profile; // as it was then; its user id is 0 where nobody had fought
    List<HeroInfo> Party;
    Text MascotHero;   // empty until it is chosen
    int RuneIndex = 0; // of a grand slam; 0 until it is chosen
    UTCDateTime RuneSaleEnd;

    int Season() const { return Profile.AchievedSeasonIndex; }
};

namespace {

using Failure = ServerFailureType;
using Champions = std::vector<const Champion*>;

constexpr int shownWeeks = HonorSeason::GradeCount;
constexpr int runeSaleDays = 7;

// --- Crowning

// Wins count towards one grand slam only.
bool CompletesGrandSlam(const Champions& latestFirst, std::int64_t userID, int season) {
    std::set grades{HonorSeason::GradeOf(season)};
    for (const Champion* const earlier : latestFirst) {
        if (earlier->Profile.UserID != userID)
            continue;
        if (earlier->Profile.IsSuperGrandSlam)
            break;
        grades.insert(HonorSeason::GradeOf(earlier->Season()));
    }
    return grades.size() == HonorSeason::GradeCount;
}

void OfferRune(Champion& champion, int index) {
    champion.RuneIndex = index;
    champion.RuneSaleEnd = UTCDateTime::Now().AddDays(runeSaleDays);
}

void ChooseForResident(Champion& champion) {
    champion.MascotHero = champion.Party[0].UniqueName;
    const auto kinds = Need(Specs().ItemGenSpec).GetAllIItemSpecs();
    const auto rune = std::ranges::find(kinds, true, &ItemGenBaseSpec::UserCreated);
    if (champion.Profile.IsSuperGrandSlam && rune != kinds.end())
        OfferRune(champion, rune->UniqueIndex);
}

const Champion& Crown(World& world, int season, const Champions& earlier) {
    Champion& champion = world.Store.Edit<Champion>(season);
    champion.Profile.AchievedSeasonIndex = season;
    for (int rank = 0; rank < Ladder::Honor.BoardOf(world, season).Contenders.Count(); ++rank) {
        const auto fighter = Ladder::Honor.FighterAt(world, season, rank);
        if (!fighter || fighter->Party.IsEmpty())
            continue;
        champion.Profile = *Ladder::Honor.ProfileAt(world, season, rank);
        champion.Profile.IsSuperGrandSlam = CompletesGrandSlam(earlier, fighter->UserID, season);
        champion.Party = fighter->Party;
        if (IsResident(*world.Accounts.FindByUser(fighter->UserID)))
            ChooseForResident(champion);
        break;
    }
    return champion;
}

// Of every season that has had a board, the latest first.
Champions AllChampions(World& world) {
    Champions champions;
    for (int season = 1, current = CurrentArenaSeason(); season < current; ++season)
        if (Ladder::Honor.FindBoard(world, season)) {
            const Champion* const known = world.Store.Find<Champion>(season);
            champions.insert(champions.begin(), known ? known : &Crown(world, season, champions));
        }
    return champions;
}

const Champion* LatestWhere(World& world, const auto& holds) {
    const Champions champions = AllChampions(world);
    const auto found =
        std::ranges::find_if(champions, [&](const Champion* champion) { return holds(*champion); });
    return found == champions.end() ? nullptr : *found;
}

bool IsRecent(const Champion& champion) { return champion.Season() >= CurrentArenaSeason() - shownWeeks; }
bool IsOwn(const Player& player, const Champion& champion) {
    return champion.Profile.UserID == player.Account.Info.userId;
}

// --- The hall of fame

// The residents have fought also in the weeks in which nobody looked.
List<ArenaRankerShortProfile> OfTheLastWeeks(Player& player) {
    const int current = CurrentArenaSeason();
    for (int season = std::max(current - shownWeeks, 1); season < current; ++season)
        Ladder::Honor.BoardOf(player.World, season);
    List<ArenaRankerShortProfile> winners = Empty;
    for (const Champion* const champion : AllChampions(player.World))
        if (IsRecent(*champion))
            winners.Add(champion->Profile);
    return winners;
}

HonorArenaRankerListInfo OfTheGrade(Player& player, HeroGrade grade) {
    List<ArenaRankerShortProfile> winners = Empty;
    for (const Champion* const champion : AllChampions(player.World))
        if (HonorSeason::GradeOf(champion->Season()) == grade)
            winners.Add(champion->Profile);
    std::ranges::reverse(winners);
    return {winners};
}

HonorArenaRankerPartyInfo PartyOfTheSeason(Player& player, int season) {
    const Champion* const winner =
        LatestWhere(player.World, [season](const Champion& each) { return each.Season() == season; });
    Require(winner && player.World.Accounts.FindByUser(winner->Profile.UserID), Failure::CouchbaseReadFailed);
    return {winner->Profile.Mascot, winner->Profile.UserName, winner->Party};
}

const Champion* LatestGrandSlam(World& world) {
    return LatestWhere(world, [](const Champion& each) { return each.Profile.IsSuperGrandSlam; });
}

ArenaRankerShortProfile GetSuperGrandSlammer(Player& player) {
    const Champion* const slam = LatestGrandSlam(player.World);
    return slam ? slam->Profile : ArenaRankerShortProfile{};
}

HonorArenaSuperGrandSlamRankerParyInfo GetSuperGrandSlamParty(Player& player) {
    const Champion& slam = Need(LatestGrandSlam(player.World), Failure::HonorArenaNoSuperGrandSlammer);
    Map<HeroGrade, List<HeroInfo>> parties = Empty;
    for (const Champion* const win : AllChampions(player.World))
        if (const HeroGrade grade = HonorSeason::GradeOf(win->Season());
            win->Profile.UserID == slam.Profile.UserID && win->Season() <= slam.Season() &&
            !parties.Contains(grade))
            parties.Set(grade, win->Party);
    return {parties};
}

// --- The mascot

// A season is named only once its mascot is chosen: that is how the winner's client knows to ask for it.
HonorArenaWinnerMascotInfo GetWinnerMascot(Player& player) {
    const Champion* const winner =
        LatestWhere(player.World, [](const Champion& each) { return !each.MascotHero.IsEmpty(); });
    const auto mascot =
        winner ? HonorArenaWinnerMascotInfo{winner->MascotHero, winner->Profile.UserName, winner->Season()}
               : HonorArenaWinnerMascotInfo{"", ""};
    AccountInfo& info = player.Account.Info;
    info.HonorArenaWinnerMascotCharacterUniqueName = mascot.CharacterUniqueName;
    info.HonorArenaWinnerName = mascot.UserName;
    info.HonorArenaSeasonIndoexOfMascotCharacter = mascot.SeasonIndex;
    return mascot;
}

// For the latest season won with that hero: the player may have won another since the choice was opened.
void SetWinnerMascot(Player& player, const Text& uniqueName) {
    const auto isOwn = [&](const Champion& each) { return IsOwn(player, each); };
    const auto isWonWithIt = [&](const Champion& each) {
        return isOwn(each) && std::ranges::count(each.Party, uniqueName, &HeroInfo::UniqueName) > 0;
    };
    Require(LatestWhere(player.World, isOwn), Failure::HonorArenaNotWinner);
    const Champion& won = Need(LatestWhere(player.World, isWonWithIt), Failure::PartyInfoInvalid);
    player.World.Store.Edit<Champion>(won.Season()).MascotHero = uniqueName;
    GetWinnerMascot(player);
}

// --- The rune

// The client takes the season that is named here for the one whose rune its player has chosen. So while the
// player's own grand slam is still listed, that one goes before a later one.
HonorArenaSuperGrandSlamRuneInfo GetSuperGrandSlamRune(Player& player) {
    const Champion* slam = LatestWhere(player.World, [&](const Champion& each) {
        return each.RuneIndex != 0 && IsOwn(player, each) && IsRecent(each);
    });
    if (!slam)
        slam = LatestWhere(player.World, [](const Champion& each) { return each.RuneIndex != 0; });
    if (!slam)
        return {.NamePrefix = ""};
    return {slam->Profile.UserName, slam->RuneIndex, slam->Season(), slam->RuneSaleEnd,
            UTCDateTime::Now() < slam->RuneSaleEnd};
}

void SetSuperGrandSlamRune(Player& player, int index) {
    const auto isDue = [&](const Champion& each) {
        return each.Profile.IsSuperGrandSlam && IsOwn(player, each) && each.RuneIndex == 0;
    };
    const int season =
        Need(LatestWhere(player.World, isDue), Failure::HonorArenaNotSuperGrandSlammer).Season();
    Require(ItemSpec(index).UserCreated, Failure::UseTypeMismatch);
    OfferRune(player.World.Store.Edit<Champion>(season), index);
    player.Account.Info.HonorArenaSuperGrandSlamSeasonIndex = season;

    Enclosure rune = Enclosure::Items(index);
    rune.ChampionName = player.Account.Info.name;
    SendMail(player, SharedConstants::MailType_SuperGrandSlamRune, rune);
}

const Routes champions{
    {&services::HonorArena::GetHonorArenaRankerOfTheLast5Weeks, &OfTheLastWeeks},
    {&services::HonorArena::GetHonorArenaRankerOfTheGradeListInfo, &OfTheGrade},
    {&services::HonorArena::GetHonorArenaRankerPartyInfo, &PartyOfTheSeason},
    {&services::HonorArena::GetSuperGrandSlamUserProfile, &GetSuperGrandSlammer},
    {&services::HonorArena::GetSuperGrandSlamPartyInfo, &GetSuperGrandSlamParty},
    {&services::HonorArena::GetWinnerMascotCharacter, &GetWinnerMascot},
    {&services::HonorArena::SetWinnerMascotCharacter, &SetWinnerMascot},
    {&services::HonorArena::GetSuperGrandSlamRune, &GetSuperGrandSlamRune},
    {&services::HonorArena::SetSuperGrandSlamRune, &SetSuperGrandSlamRune},
};

} // namespace

} // namespace inn::server

DESCRIBE(inn::server::Champion);
