// Those on a board: how others see them, with which party they fight, and who is drawn for whom.
#include "server/areas/arena/Ladder.h"

#include "data/SpecManagers.h"
#include "data/formulas/HonorSeasons.h"
#include "data/heroes/HeroSpecManager.h"
#include "data/items/ItemSpecs.h"
#include "engine/core/Random.h"
#include "engine/records/Clone.h"
#include "server/accounts/Residents.h"
#include "server/game/Refuse.h"
#include "server/guilds/Guilds.h"
#include "server/rules/Heroes.h"
#include "server/rules/Items.h"

#include <algorithm>
#include <cmath>

namespace inn::server {

namespace {

// For a week of the honor arena, a resident hires heroes of its grade, as good as its own.
List<HeroInfo> HiredFor(HeroGrade grade, const Account& resident, const List<HeroInfo>& own) {
    const HeroSpecManager& specs = Need(Specs().HeroSpec);
    std::vector<const HeroSpec*> lines = specs.CollectableHeroSpecs();
    std::erase_if(
        lines, [grade](const HeroSpec* hero) { return hero->Grade != grade || hero->EvolutionLevel != 0; });
    const int rank = RankOf(resident);
    const int count = std::min({own.Count(), static_cast<int>(lines.size()), 2 + rank % 4});
    List<HeroInfo> hired = Empty;
    for (int place = 0; place < count; ++place) {
        const HeroSpec* form = lines[static_cast<std::size_t>(rank + place) % lines.size()];
        while (form->MaxLevel < own[place].CurrentLevel && specs.FindEvolvedByName(*form))
            form = specs.FindEvolvedByName(*form);
        HeroInfo hero = NewHero(form->UniqueName);
        hero.InstanceID = own[place].InstanceID;
        hero.CurrentLevel = std::min(own[place].CurrentLevel, form->MaxLevel);
        hero.ReinfoceLevel = own[place].ReinfoceLevel;
        hired.Add(hero);
    }
    return hired;
}

void BringParty(ArenaPlayerInfo& fighter, const Account& resident, std::optional<HeroGrade> grade) {
    PartyInfo party = Clone(PartyOf(resident));
    fighter.Party = Empty;
    for (const auto& [cell, id] : party.HeroList)
        fighter.Party.Add(Clone(resident.Info.HeroInventory.At(std::to_string(id))));
    if (grade)
        fighter.Party = HiredFor(*grade, resident, fighter.Party);
    for (const auto& [cell, id] : party.HeroList.Copy())
        if (std::ranges::count(fighter.Party, id, &HeroInfo::InstanceID) == 0)
            party.HeroList.Remove(cell);
    fighter.PartyInfo = party;
}

// A rough measure of the power that the client shows, which grows about as the square of the level.
double StrengthOf(const List<HeroInfo>& party) {
    // In levels: a piece is worth so many for each step of its rarity, runes and relics fewer.
    constexpr double atFirst = 4, forGear = 1.3, forATrinket = 0.3;
    constexpr double forAStar = 0.12;
    constexpr int gearSlots = 3;
    double strength = 0;
    for (const HeroInfo& hero : party) {
        double levels = atFirst + hero.CurrentLevel + hero.ReinfoceLevel;
        for (int slot = 0; slot < hero.EquipmentsPacked.Count(); ++slot)
            if (const Record<ItemInfo>& worn = hero.EquipmentsPacked[slot])
                levels += (slot < gearSlots ? forGear : forATrinket) *
                          (static_cast<int>(ItemSpec(worn->BaseItemIndex).Rarity) + 1);
        strength += levels * levels * (1 + forAStar * static_cast<int>(SpecOf(hero).Grade));
    }
    return strength;
}

} // namespace

std::optional<ArenaRankerShortProfile> Ladder::ProfileAt(World& world, int season, std::int64_t rank) const {
    const Contender& contender = BoardOf(world, season).Contenders[static_cast<int>(rank)];
    const Account* const account = world.Accounts.FindByUser(contender.UserID);
    if (!account)
        return {};
    return ArenaRankerShortProfile{.Mascot = account->Info.AccountMascot.Copy(),
                                   .Rank = rank,
                                   .UserID = contender.UserID,
                                   .UserName = account->Info.name,
                                   .Score = contender.Score,
                                   .AchievedSeasonIndex = IsHonor() ? season : 0,
                                   .GuildName = GuildNameOf(world, account->Info)};
}

std::optional<ArenaPlayerInfo> Ladder::FighterAt(World& world, int season, std::int64_t rank) const {
    const Contender& contender = BoardOf(world, season).Contenders[static_cast<int>(rank)];
    const Account* const account = world.Accounts.FindByUser(contender.UserID);
    if (!account)
        return {};
    ArenaPlayerInfo fighter{.UserID = contender.UserID,
                            .Score = contender.Score,
                            .Rank = rank,
                            .Mascot = account->Info.AccountMascot.Copy(),
                            .Party = Clone(contender.Party),
                            .UserName = account->Info.name,
                            .PartyInfo = Clone(contender.PartyInfo)};
    if (IsResident(*account))
        BringParty(fighter, *account, IsHonor() ? std::optional(HonorSeason::GradeOf(season)) : std::nullopt);
    return fighter;
}

std::vector<ArenaPlayerInfo> Ladder::DrawOpponents(Player& player, const List<HeroInfo>& party,
                                                   int count) const {
    constexpr int spare = 4; // so that it is not always the same ones
    const int season = CurrentArenaSeason();
    const double own = StrengthOf(party);
    struct Other {
        int Rank;
        double Difference;
    };
    std::vector<Other> others;
    const List<Contender>& contenders = BoardOf(player.World, season).Contenders;
    for (int rank = 0; rank < contenders.Count(); ++rank) {
        const Contender& other = contenders[rank];
        if (other.UserID == player.Account.Info.userId || !player.World.Accounts.Has(other.UserID))
            continue;
        // A resident's party is not on the board.
        const auto fighter = other.Party.IsEmpty() ? FighterAt(player.World, season, rank) : std::nullopt;
        const List<HeroInfo>& heroes = fighter ? fighter->Party : other.Party;
        if (!heroes.IsEmpty())
            others.push_back({rank, std::abs(StrengthOf(heroes) - own)});
    }
    std::ranges::stable_sort(others, {}, &Other::Difference);
    others.resize(std::min<std::size_t>(others.size(), count + spare));
    while (std::ssize(others) > count)
        others.erase(others.begin() + SharedRandom().Next(static_cast<int>(others.size())));
    std::vector<ArenaPlayerInfo> drawn;
    for (const Other& other : others)
        if (const auto fighter = FighterAt(player.World, season, other.Rank))
            drawn.push_back(*fighter);
    return drawn;
}

} // namespace inn::server
