/*
 * Fills the world with accounts that nobody plays, each with a party, equipment and a mascot.
 * Residents goes through the ranks from 0 up, finds each account by an id made from its rank, and
 * has MoveIn create those that are missing. The rank also settles strength: Between turns it into
 * levels, grades and rarities. What is left to chance is drawn with dice seeded by the rank.
 * ResidentsNewTo gives the same list, but once for each feature.
 */
#include "server/accounts/Residents.h"

#include "data/SpecManagers.h"
#include "data/formulas/HeroGrowth.h"
#include "data/heroes/FormationSpecManager.h"
#include "data/heroes/HeroSpecManager.h"
#include "data/items/ItemGenSpecManager.h"
#include "engine/records/Derive.h"
#include "foundation/text/ReadNumber.h"
#include "server/game/Dice.h"
#include "server/game/Refuse.h"
#include "server/game/World.h"
#include "server/rules/Heroes.h"
#include "server/rules/Items.h"

#include <algorithm>
#include <array>

namespace inn::server {

// It is stored once a feature has been given the residents.
struct ResidentsSeeded {
    static constexpr std::string_view Collection = "residents seeded"; // by the feature's name for it
    UTCDateTime Time;
};

namespace {

// No token leads to such an id: see AccountIdOf.
constexpr std::string_view idPrefix = "Resident:";

constexpr auto Woman = GenderType::Female, Man = GenderType::Male;

struct Person {
    const char* Name;
    GenderType Gender;
};

// The place in this table is the rank, so the weakest come first. A larger residentCount needs as
// many more entries here, since those left out would have a null Name.
constexpr std::array<Person, residentCount> people{{
    {"Pip", Man},        {"Clover", Woman},   {"Tansy", Woman},     {"Barnaby", Man},   {"Odette", Woman},
    {"Fennel", Man},     {"Mabel", Woman},    {"Tobin", Man},       {"Juniper", Woman}, {"Hob", Man},
    {"Sorrel", Woman},   {"Winifred", Woman}, {"Crispin", Man},     {"Bramble", Man},   {"Ottilie", Woman},
    {"Dunstan", Man},    {"Hazel", Woman},    {"Perrin", Man},      {"Isolde", Woman},  {"Garrick", Man},
    {"Linnet", Woman},   {"Ambrose", Man},    {"Rowena", Woman},    {"Thaddeus", Man},  {"Briony", Woman},
    {"Leofric", Man},    {"Maud", Woman},     {"Cornelius", Man},   {"Elspeth", Woman}, {"Osric", Man},
    {"Rosamund", Woman}, {"Aldous", Man},     {"Gwendolyn", Woman}, {"Balthazar", Man}, {"Seraphine", Woman},
    {"Mortimer", Man},
}};

// In the order of a formation's places.
constexpr ClassType lineUp[] = {ClassType::Tanker, ClassType::Dealer, ClassType::Archer, ClassType::Magician,
                                ClassType::Supporter};

// From the weakest resident's value to the strongest one's.
int Between(int weakest, int strongest, int rank) {
    // Multiplied before dividing, or all but the last rank would get the weakest value. With 36
    // residents, Between(1, 5, 17) is 1 + 4 * 17 / 35 = 2. Rounding down leaves the strongest
    // value to the last rank alone.
    return weakest + (strongest - weakest) * rank / (residentCount - 1);
}

// Stronger residents have had the luck to meet rarer heroes.
std::vector<const HeroSpec*> KnownHeroes(int rank, const auto& isWanted) {
    // Relies on the numbers of HeroGrade rising with rarity.
    const auto rarest = static_cast<HeroGrade>(Between(1, 5, rank));
    std::vector<const HeroSpec*> lines;
    // Each hero counts once, by its first form; DrawHero looks for the later ones.
    for (const HeroSpec* const hero : Need(Specs().HeroSpec).CollectableHeroSpecs())
        if (hero->EvolutionLevel == 0 && hero->Grade <= rarest && isWanted(*hero))
            lines.push_back(hero);
    // Callers pick by index and divide by the size, so an empty list must not get out.
    Require(!lines.empty(), ServerFailureType::NoSpec);
    return lines;
}

const HeroSpec& DrawHero(ClassType heroClass, int rank, int level) {
    const HeroSpecManager& heroes = Need(Specs().HeroSpec);
    const auto lines =
        KnownHeroes(rank, [&](const HeroSpec& hero) { return hero.HeroClassType == heroClass; });
    const HeroSpec* form = lines[SharedRandom().Next(static_cast<int>(lines.size()))];
    // Moves on to later forms until one can reach the level. The last form may still fall short,
    // which is why Hire takes the smaller of level and MaxLevel.
    while (form->MaxLevel < level && heroes.FindEvolvedByName(*form))
        form = heroes.FindEvolvedByName(*form);
    return *form;
}

void Equip(Account& account, HeroInfo& hero, Rarity rarity) {
    using enum ItemSubCategory;
    const ClassType heroClass = SpecOf(hero).HeroClassType;
    auto slot = hero.EquipmentsPacked.begin();
    for (const ItemSubCategory kind : {Weapon, Armor, Accessory}) {
        const auto items = Need(Specs().ItemGenSpec).ItemSubCategoryMap(kind);
        // Takes the first item that fits, without a draw, so heroes of one class and rarity wear
        // the same.
        const auto fitting = std::ranges::find_if(items, [&](const ItemGenBaseSpec* item) {
            return item->Rarity == rarity &&
                   (item->UseClass1 == heroClass || item->UseClass1 == ClassType::All);
        });
        if (fitting != items.end())
            *slot = TakeEquipment(account, PutEquipment(account, NewItem((*fitting)->UniqueIndex)).Id);
        // Moves on even where nothing was found: without armor the second place stays empty, and
        // the accessory still goes to the third. The hero needs three places from the start.
        ++slot;
    }
}

const HeroInfo& Hire(Account& account, ClassType heroClass, int rank) {
    // With 36 residents, rank 17 asks for level 3 + 57 * 17 / 35 = 30, and below gets 2 for
    // ReinfoceLevel, 1 for its skills and 1 for the rarity of its equipment.
    const int level = Between(3, 60, rank);
    const HeroSpec& spec = DrawHero(heroClass, rank, level);
    HeroInfo& hero =
        Grant(account, HeroInfo{.UniqueName = spec.UniqueName,
                                .CurrentLevel = std::min(level, spec.MaxLevel),
                                .ReinfoceLevel = Between(0, 5, rank),
                                .IsHiredNotiSeen = true,
                                .HeroSkill = CommonCalculator::GetSkillsOfHero(spec, Between(1, 3, rank))});
    Equip(account, hero, static_cast<Rarity>(Between(0, 4, rank)));
    return hero;
}

void FormParty(Account& account, int rank) {
    AccountInfo& info = account.Info;
    const FormationSpecManager& formations = Need(Specs().FormationSpecManager);
    const std::vector<int> first = formations.GetAllFirstFormationID();
    // The remainder deals out the first formations in turn, so neighbours in rank differ where
    // there is more than one.
    const FormationSpec& formation = Need(formations.FindByIndex(first.at(rank % first.size())));
    info.FormationInventory = {formation.UniqueID};

    PartyInfo party{.InstanceID = NewInstanceId(account), .FormationSpecIndex = formation.UniqueID};
    for (int member = 0; member < std::ssize(lineUp); ++member) {
        const HeroInfo& hero = Hire(account, lineUp[member], rank);
        // The member counts along lineUp, but its place in HeroList depends on the formation.
        party.HeroList[FormationSpecManager::GetFormationPosition(formation, member)] = hero.InstanceID;
    }
    info.PartyInfo[party.InstanceID] = party;
    // All three hold the party's InstanceID, not the formation's UniqueID. PartyOf finds the party
    // by the first of them.
    info.RecentlyUsedFormationID = info.RecentlyUsedFormationIDOnBasicArena =
        info.RecentlyUsedFormationIDOnHonorArena = party.InstanceID;
}

// The face that others see beside the name, and so one that can bear it.
void ChooseMascot(AccountInfo& info, int rank) {
    const auto faces =
        KnownHeroes(rank, [&](const HeroSpec& hero) { return hero.GenderType == people[rank].Gender; });
    // Halving the rank makes up for the other gender's turns, which would otherwise skip faces.
    // With 5 faces, rank 9 gets number 4 and rank 10 starts again at 0.
    const HeroSpec& face = *faces[rank / 2 % faces.size()]; // men and women mostly take turns
    // Unlocked before the lookup below, because the face needn't belong to a hero that the
    // resident has.
    CommonCalculator::UnlockMascot(info.AccountMascotUnlockState, face);
    info.AccountMascot = info.AccountMascotUnlockState.At(face.SetID);
}

// Calls Accounts::Add itself instead of NewAccounts::Open, so residents get no template, no
// CatchUp and no OnOpened.
const Account& MoveIn(World& world, const std::string& accountId, int rank) {
    AccountInfo info;
    info.accountId = accountId;
    // A player may have taken the name already; the resident is then called Pip2, for example.
    info.name = world.Accounts.FreeName(people[rank].Name);
    info.level = info.confirmedLevel = Between(2, 45, rank);
    info.AccountCreateTime = info.lastLoginTime = UTCDateTime::Now();
    // The seed comes from the rank alone, so rank 3 draws with seed 4 whether or not HasTrueLuck
    // is set.
    Account& account = world.Accounts.Add({.Info = info, .DiceSeed = rank + 1});
    const Dice dice(account.DiceSeed); // its own luck, not that of the player who asks
    FormParty(account, rank);
    ChooseMascot(account.Info, rank);
    return account;
}

} // namespace

std::vector<const Account*> Residents(World& world) {
    std::vector<const Account*> residents;
    for (int rank = 0; rank < residentCount; ++rank) {
        const std::string id = std::string(idPrefix) + std::to_string(rank);
        // FindById would refuse where a stored resident can't be read. This way it counts as
        // missing, and a new one moves in under the same id. The place in the result is always the
        // rank.
        const Account* const known = world.Accounts.FindByUser(world.Accounts.UserOf(id));
        residents.push_back(known ? known : &MoveIn(world, id, rank));
    }
    return residents;
}

std::vector<const Account*> ResidentsNewTo(World& world, std::string_view name) {
    // An empty list means that the feature has had its residents, not that there are none.
    if (world.Store.Find<ResidentsSeeded>(name))
        return {};
    world.Store.Edit<ResidentsSeeded>(name).Time = UTCDateTime::Now();
    return Residents(world);
}

bool IsResident(const Account& account) { return account.Info.accountId.Value().starts_with(idPrefix); }

int RankOf(const Account& resident) {
    int rank = 0;
    // For residents only: an id shorter than the prefix would make substr throw. "Resident:12"
    // gives 12.
    ReadNumber(resident.Info.accountId.Value().substr(idPrefix.size()), rank);
    return rank;
}

const PartyInfo& PartyOf(const Account& resident) {
    return resident.Info.PartyInfo.At(resident.Info.RecentlyUsedFormationID);
}

UTCDateTime LastSeen(const Account& account) {
    if (!IsResident(account))
        return std::max(account.Info.lastLoginTime, account.SeenSinceLogin);
    constexpr int hoursOfADay = 24, stride = 7; // each at an hour of its own
    const UTCDateTime now = UTCDateTime::Now();
    // Rank 5 comes at 5 * 7 % 24 = 11 o'clock. Since 7 and 24 share no factor, 24 ranks in a row
    // get 24 different hours.
    const UTCDateTime today = now.MakeYMD().AddHours(RankOf(account) * stride % hoursOfADay);
    // At 9:00, 11 o'clock is still to come, so yesterday's is given. The result is never in the
    // future.
    return today <= now ? today : today.AddDays(-1);
}

} // namespace inn::server

DESCRIBE(inn::server::ResidentsSeeded);
