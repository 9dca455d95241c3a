/*
 * Founds guilds out of residents, the accounts that the server plays itself, and then acts for
 * them. Attending, leading and fighting each take one guild and work through the residents that
 * ResidentsOf finds in it; floors, points and the state of the raid live in the guild itself. A
 * guild made up only of residents doesn't strike a boss here: LetResidentsFight passes it over,
 * and RaidDayOfResidents gives it a daily score instead. The two tests exclude each other, so no
 * guild is served by both.
 */
#include "server/guilds/ResidentGuilds.h"

#include "data/SpecManagers.h"
#include "data/constants/VornhollowConstants.h"
#include "data/formulas/Guild.h"
#include "data/guild/GuildRaidSpecManager.h"
#include "server/accounts/Residents.h"
#include "server/game/Refuse.h"
#include "server/guilds/Boss.h"
#include "server/guilds/Exploration.h"
#include "server/guilds/Floors.h"
#include "server/guilds/Guilds.h"

#include <algorithm>

namespace inn::server {

namespace {

// Each takes the next residents, from the weakest on; its strongest is the master.
const struct {
    // The counts add up to 30, and FoundResidentGuilds walks through the residents without
    // checking for their end, so there must be at least that many.
    int MemberCount;
    CreateGuildRequestInfo Profile;
} founded[] = {
    {4, {"Early Birds", "int", 108, "New to the trade? So are we.", "Sign in before breakfast!", false}},
    {5, {"The Soup Club", "kr", 207, "One more bowl is never a problem.", "Bring your own spoon.", false}},
    {6, {"Nail and Hammer", "ca", 5, "We build first and measure later.", "Mind the wet paint.", false}},
    {7, {"Far Wanderers", "br", 302, "The map ends where we begin.", "Boots stay outside.", false}},
    {8, {"The Golden Key", "jp", 403, "Knock, and wipe your feet.", "Dragons first, tea after.", true}},
};

constexpr int foundedDaysAgo = 3;
constexpr int daysBetweenAbsences = 5;
constexpr int hoursOfCelebration = 1; // before they set out for the next boss
constexpr int raidRounds = 6, hoursBetweenRounds = 8;
// Over 6 rounds this makes a tenth of the boss's life in each.
constexpr int percentOfResidents = 60; // of a boss's life, in all their rounds
constexpr double bossesADay = 0.04;    // for each member of a guild without players

// Leaves out players and members whose account isn't found. Callers compare the size of the result
// with the member count to learn whether a guild has residents only.
std::vector<const Account*> ResidentsOf(World& world, const Guild& guild) {
    std::vector<const Account*> residents;
    for (const GuildMember& member : guild.Members)
        if (const Account* const account = world.Accounts.FindByUser(member.UserID);
            account && IsResident(*account))
            residents.push_back(account);
    return residents;
}

// A copy: the resident's party stays whole for the arena.
List<HeroInfo> OneHeroOf(const Account& resident) {
    return {engine::Clone(resident.Info.HeroInventory.begin()->second)};
}

// One floor at a time, the lowest first.
void Build(World& world, Guild& guild) {
    std::optional<GuildFloorType> lowest;
    for (const auto& [type, floor] : guild.Floors) {
        if (IsFloorDone(guild, type))
            CompleteFloor(world, guild, type);
        if (floor.IsReinforcing)
            return;
        // Of floors with equal levels the first one stays chosen, since only a lower level
        // replaces it.
        if (CanStartFloor(guild, type) && (!lowest || floor.Level < guild.Floors.At(*lowest).Level))
            lowest = type;
    }
    if (!lowest)
        return;
    StartFloor(guild, *lowest);
    for (const Account* const resident : ResidentsOf(world, guild))
        SetVolunteers(guild, *lowest, *resident, OneHeroOf(*resident));
}

// Stronger masters dare the harder areas.
int ChooseArea(const Account& master) {
    const auto areas = Need(Specs().GuildRaidSpecManager).GetAllExplorationSpec();
    Require(!areas.empty(), ServerFailureType::NoSpec);
    // Spreads the ranks evenly over the areas; multiplying first keeps the whole division from
    // yielding 0 for everybody. With 10 residents and 4 areas, rank 5 gets 5 * 4 / 10, the area at
    // index 2. A rank has to stay below residentCount, or the index would leave the list.
    return areas[RankOf(master) * areas.size() / residentCount].UniqueIndex;
}

void Raid(World& world, Guild& guild, const Account& master) {
    // A reference to the live state, so each test below sees the phase that the step before it
    // left, and one call can take several steps.
    const GuildRaidState& raid = guild.Raid;
    if (raid.Phase == RaidPhase::Complete)
        SummonBoss(world, guild);
    if (raid.Phase == RaidPhase::Eliminated &&
        guild.Points >= VornhollowConstants.GuildExplorationResetCost &&
        raid.EliminatedTime.AddHours(hoursOfCelebration) <= UTCDateTime::Now())
        RetryExploration(guild);
    if (raid.Phase != RaidPhase::Ready || IsRaidClosed())
        return;
    StartExploration(guild, ChooseArea(master));
    for (const Account* const resident : ResidentsOf(world, guild))
        SetExplorers(guild, *resident, OneHeroOf(*resident));
}

} // namespace

void FoundResidentGuilds(World& world) {
    const auto residents = ResidentsNewTo(world, "guilds");
    if (residents.empty())
        return;
    auto next = residents.begin();
    for (const auto& [memberCount, profile] : founded) {
        // Now first to next spans this guild's residents, the weakest first. With 4 members, the
        // one at index 3 founds the guild, and the loop adds 2, 1 and 0.
        const auto first = std::exchange(next, next + memberCount);
        Guild& guild = FoundGuild(world, world.Accounts.Edit(*next[-1]), profile);
        for (auto resident = next - 1; resident != first;)
            AddMember(world, guild, world.Accounts.Edit(**--resident));
        // The second strongest, because the loop above adds the members from the top down.
        guild.Members[1].Rank = GuildMemberType::ViceMaster;
        guild.Day = guild.Day.AddDays(-foundedDaysAgo);
    }
}

void LetResidentsAttend(World& world, Guild& guild) {
    // Each stays away one day in five, and the rank staggers those days: on day 12 of the year,
    // ranks 3, 8 and 13 are absent.
    for (const Account* const resident : ResidentsOf(world, guild))
        if ((guild.Day.DayOfYear() + RankOf(*resident)) % daysBetweenAbsences != 0)
            Attend(guild, *FindMember(guild, resident->Info.userId));
}

void LetResidentsLead(World& world, Guild& guild) {
    const Account* const master = world.Accounts.FindByUser(MasterOf(guild).UserID);
    if (!master || !IsResident(*master))
        return;
    // The copy keeps the loop valid if AddMember changes the applicants. Whether the guild is full
    // is asked again for each of them, as every new member takes a place.
    for (const std::int64_t applicant : guild.Applicants.Copy())
        if (const Account* const account = world.Accounts.FindByUser(applicant); account && !IsFull(guild))
            AddMember(world, guild, world.Accounts.Edit(*account));
    Raid(world, guild, *master); // first, or the floors would use up the points for its next area
    Build(world, guild);
}

void LetResidentsFight(World& world, Guild& guild) {
    GuildRaidState& raid = guild.Raid;
    const auto residents = ResidentsOf(world, guild);
    if (raid.Phase != RaidPhase::Summoned || residents.empty() ||
        std::ssize(residents) == guild.Members.Count())
        return;
    const auto hours = static_cast<int>((UTCDateTime::Now() - raid.SummonedTime).TotalHours());
    // One round is due at once and another after every 8 hours: 3 after 17 hours, and all 6 from
    // hour 40 on. ResidentRounds remembers those already fought, so a late call makes up for the
    // missed ones.
    const int due = std::min(1 + hours / hoursBetweenRounds, raidRounds);
    const std::int64_t life = CommonCalculator::GuildRaidBossLife(BossStageOf(guild));
    int strength = 0;
    for (const Account* const resident : residents)
        strength += resident->Info.level;
    for (; raid.ResidentRounds < due; ++raid.ResidentRounds)
        for (const Account* const resident : residents) {
            // A resident's part of the round, by level. With a life of 60,000 and level 20 out of
            // 100 in total, the blow is 1,200.
            const std::int64_t blow =
                life * percentOfResidents * resident->Info.level / (100 * raidRounds * strength);
            // No blow takes more than half of what is left, so it can't finish the boss: with 1
            // left, half is 0.
            StrikeBoss(world, guild, *resident, std::min(blow, (life - BossDamage(guild)) / 2));
        }
}

std::optional<RaidDay> RaidDayOfResidents(World& world, const Guild& guild) {
    if (std::ssize(ResidentsOf(world, guild)) != guild.Members.Count())
        return {};
    const int area = ChooseArea(*world.Accounts.FindByUser(MasterOf(guild).UserID));
    const int stage = Specs().GuildRaidSpecManager->GetExplorationSpec(area)->GuildRaidStageIndex;
    const double boss =
        CommonCalculator::CalculateGuildRaidDungeonScore(CommonCalculator::GuildRaidBossLife(stage));
    // Five members score a fifth of a whole boss each day.
    return RaidDay{stage, boss * bossesADay * guild.Members.Count()};
}

} // namespace inn::server
