// How heroes grow: at a scarecrow, by reinforcement, by evolution, and by learning from one of their line.
#include "data/formulas/HeroGrowth.h"
#include "data/formulas/Heroes.h"
#include "data/heroes/HeroGrowthSpecManagers.h"
#include "data/heroes/HeroSpecManager.h"
#include "data/rooms/RoomSpecManagers.h"
#include "server/game/Routes.h"
#include "server/rules/Heroes.h"
#include "server/rules/Items.h"
#include "server/rules/Mail.h"
#include "server/rules/Missions.h"
#include "server/rules/Money.h"
#include "server/rules/Work.h"

#include <algorithm>
#include <map>

namespace inn::server {

namespace {

using Failure = ServerFailureType;

void Report(Account& account, std::string_view work) {
    ReportDeed(account, {PubRareRequestMissionType::Training, work});
}

// --- Training

const TrainingRoomSpec& RoomOfLevel(int level) {
    // The inner Need is for a missing table, the outer one for a level that has no row in it.
    return Need(Need(Specs().TrainingRoomSpecManager).GetSpecOfLevel(level),
                Failure::TrainingRoom_NoSpecForSuchLevel);
}

// The checks come before the payments, and the hero is bound only after both payments.
HeroTrainingInfo StartTraining(Player& player, const TrainingRoomStartTrainingRequestInfo& request) {
    Account& account = player.Account;
    const LevelInfo& floor = OwnFloor(account, LevelType::TrainingRoom);
    const TrainingRoomSpec& room = RoomOfLevel(floor.Level);
    const int slot = request.SacreCrowIndex;
    // Slots count from 0: a room for 3 trainees takes 0, 1 and 2.
    Require(slot >= 0 && slot < room.MaxTraineeCount, Failure::TrainingRoom_NoSpecForSuchLevel);
    // The assignment at the end would overwrite a training that is still in this slot.
    Require(!account.Info.TrainingRoomInfo.Contains(slot), Failure::TrainingRoom_BusyScareCrow);
    HeroInfo& hero = IdleHero(account, request.HeroId);
    Require(hero.CurrentLevel < SpecOf(hero).MaxLevel, Failure::InvalidHero);

    // The client does not ask for stamina first, so a tired player is not refused.
    const int stamina = std::min(room.RequireStamina, account.Info.stamina);
    Pay(account, CostType::Gold, room.RequireGold);
    // A room that asks for 10 takes 4 from a player who has 4 left, and the record then says 4.
    Pay(account, CostType::Stamina, stamina);
    // The hero belongs to the floor until EndTraining sets this back to 0.
    hero.OwnerPartyID = floor.InstanceID;
    const UTCDateTime now = UTCDateTime::Now();
    // Completion reads the level and the finish time from this record, so a later change of the
    // floor's level does not alter a training under way.
    return account.Info.TrainingRoomInfo[slot] = {.ScareCrowIndex = slot,
                                                  .TraineeId = hero.InstanceID,
                                                  .TrainingRoomLevel = floor.Level,
                                                  .StartTime = now,
                                                  .FinishTime = now.AddSeconds(room.RunningTimeSec),
                                                  .UsedGold = room.RequireGold,
                                                  .UsedStamina = stamina};
}

// Frees the hero and its scarecrow.
HeroTrainingInfo EndTraining(Account& account, HeroInfo& hero) {
    auto& trainings = account.Info.TrainingRoomInfo;
    // Trainings are keyed by slot, but the requests name the hero, so the search goes by trainee.
    const auto found = std::ranges::find(trainings, hero.InstanceID,
                                         [](const auto& entry) { return entry.second.TraineeId; });
    Require(found != trainings.end(), Failure::TrainingRoom_EmptyScareCrow);
    // This is a copy, since Remove destroys the entry that found points to, and CompleteTraining
    // still needs its finish time and level.
    const auto [slot, training] = *found;
    trainings.Remove(slot);
    hero.OwnerPartyID = 0;
    return training;
}

// The gold and stamina noted in the record are not given back here, and the hero gets no
// experience.
void CancelTraining(Player& player, const TrainingRoomCancelTrainingRequestInfo& request) {
    EndTraining(player.Account, OwnHero(player.Account, request.HeroId));
}

// It teaches what the room promised at its start.
TrainingRoomCompleteTrainingResultInfo
CompleteTraining(Player& player, const TrainingRoomCompleteTrainingRequestInfo& request) {
    Account& account = player.Account;
    HeroInfo& hero = OwnHero(account, request.HeroId);
    const HeroTrainingInfo training = EndTraining(account, hero);
    const int gems = PayToFinish(account, training.FinishTime, request.GemCost);
    const int exp = RoomOfLevel(training.TrainingRoomLevel).TrainingExp;
    GiveHeroExp(player, hero, exp);
    Report(account, GrowthWork::Training);
    return {hero.InstanceID, exp, gems};
}

// --- Growth

HeroInfo& GrowingHero(Account& account, std::int64_t id) {
    // The floor itself is not used: the call is there because growing requires a training room.
    OwnFloor(account, LevelType::TrainingRoom);
    return IdleHero(account, id);
}

// Brings both lists to one form before they are compared. A pair with id 0 or count 0 asks for
// nothing, so {0: 0, 7: 3} equals {7: 3}. The std::map sorts by id, so the order of the request
// does not matter.
std::map<int, int> WithoutEmptyPairs(const Map<int, int>& materials) {
    std::map<int, int> counts(materials.begin(), materials.end());
    std::erase_if(counts, [](const auto& pair) { return pair.first == 0 || pair.second == 0; });
    return counts;
}

TrainingRoomReinforcePermitInfo Reinforce(Player& player, const TrainingRoomReinforceRequestInfo& request) {
    Account& account = player.Account;
    HeroInfo& hero = GrowingHero(account, request.HeroId);
    const HeroSpec& spec = SpecOf(hero);
    const int from = hero.ReinfoceLevel, to = request.NewReinforceLevel;
    Require(from < to && to <= CommonCalculator::GetHighestReinforceLevel(spec, from),
            Failure::TrainingRoom_InvalidReinforceLevel);

    // The client takes off what it has sent.
    Map<int, int> materials = Empty;
    CommonCalculator::GetHeroReinforceRequiredMaterials(from, to, spec.HeroClassType, spec.Grade, materials);
    // The request's list has to match the one worked out here, and it is the latter that is taken
    // from the account.
    Require(WithoutEmptyPairs(request.Materials) == WithoutEmptyPairs(materials),
            Failure::TrainingRoom_InvalidReinforceMaterialCount);
    TakeItems(account, materials);

    hero.ReinfoceLevel = to;
    // Counts levels, not requests: going from 2 to 5 adds 3.
    CountMission(account, QuestMissionTypes::HeroReinforcingPlayCount, to - from);
    Report(account, GrowthWork::Reinforce);
    return {to};
}

// A hero without a skill, or with a level below 1, counts as level 1, so its next enhancement
// leads to level 2.
int SkillLevelOf(const HeroInfo& hero) {
    return hero.HeroSkill ? std::max(hero.HeroSkill->SkillLevel, 1) : 1;
}

TrainingRoomSkillEnhancePermitInfo EnhanceSkill(Player& player,
                                                const TrainingRoomSkillEnhanceRequestInfo& request) {
    Account& account = player.Account;
    // Only the spec is kept: a reference to the hero might not outlast the removal below.
    const HeroSpec& spec = SpecOf(GrowingHero(account, request.HeroId));
    const HeroSpec& teacher = SpecOf(SpareHero(account, request.ConsumedHeroId));
    // Without the first test a hero could be consumed for itself, since its SetID matches its own.
    Require(request.HeroId != request.ConsumedHeroId && teacher.SetID == spec.SetID,
            Failure::TrainingRoom_SkillEnhance_NoMatchingHero);
    RemoveHero(account, request.ConsumedHeroId);

    HeroInfo& hero = OwnHero(account, request.HeroId); // the removal may have moved it
    const std::optional<int> cost = CommonCalculator::GetSkillEnhanceCost(spec, SkillLevelOf(hero));
    // No value means that there is no level above the present one.
    Require(cost.has_value(), Failure::TrainingRoom_SkillEnhance_NoMoreLevel);
    Pay(account, CostType::Gold, *cost);
    hero.HeroSkill = CommonCalculator::GetSkillsOfHero(spec, SkillLevelOf(hero) + 1);
    CountMission(account, QuestMissionTypes::SkillTrainingPlayCount);
    Report(account, GrowthWork::SkillEnhance);
    return {hero.HeroSkill, *cost};
}

// It keeps its id, its levels and what it wears.
TrainingRoomEvolutionPermitInfo Evolve(Player& player, const TrainingRoomEvolutionRequestInfo& request) {
    Account& account = player.Account;
    HeroInfo& hero = GrowingHero(account, request.HeroId);
    const HeroSpec& spec = SpecOf(hero);
    // No evolved form in the tables means that this one is the last.
    const HeroSpec& next =
        Need(Specs().HeroSpec->FindEvolvedByName(spec), Failure::TrainingRoom_Evolution_MaxEvolutionLevel);
    // Unlike training, which wants a hero below its maximum level, evolution wants one that has
    // reached it.
    Require(hero.CurrentLevel >= spec.MaxLevel, Failure::TrainingRoom_Evolution_NotEnoughLevel);

    const HeroEvolutionSpec& cost = Need(CommonCalculator::FindEvolutionCost(spec));
    Map<int, int> materials = Empty;
    // Joins the two parallel lists, ids and quantities, into the one map that TakeItems is given.
    AddMaterials(materials, cost.Materials, cost.Quantitiies);
    TakeItems(account, materials);
    Pay(account, CostType::Gold, cost.GoldCost);

    account.Info.BedroomBuffs.Remove(hero.InstanceID); // it goes with the old record, as on the client
    hero.UniqueName = next.UniqueName;
    // The level carries over: a skill at level 3 becomes the next form's skill at level 3.
    hero.HeroSkill = CommonCalculator::GetSkillsOfHero(next, SkillLevelOf(hero));
    // Comes after the change of name, so that the hero is collected in its new form.
    Collect(account, hero);
    CountMission(account, QuestMissionTypes::HeroEvolutionPlayCount);
    Report(account, GrowthWork::Evolution);

    // The answer carries all the stacks in the inventory, not just the ones that were paid from.
    List<ItemInfo> stacks = Empty;
    for (const auto& [id, stack] : account.Info.MiscItemInventory)
        stacks.Add(stack);
    return {hero, stacks};
}

const Routes trainingRoom{
    {&services::TrainingRoom::StartTraining, &StartTraining},
    {&services::TrainingRoom::CancelTraining, &CancelTraining},
    {&services::TrainingRoom::CompleteTraining, &CompleteTraining},
    {&services::TrainingRoom::Reinforce, &Reinforce},
    {&services::TrainingRoom::SkillEnhance, &EnhanceSkill},
    {&services::TrainingRoom::Evolution, &Evolve},
};

} // namespace

} // namespace inn::server
