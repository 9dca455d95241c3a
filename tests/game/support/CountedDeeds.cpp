#include "tests/game/support/CountedDeeds.h"

#include "app/account/EventProcedure.h"
#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/formulas/Blacksmith.h"
#include "data/formulas/HeroGrowth.h"
#include "data/quests/Deed.h"
#include "data/quests/PubRequestSpecs.h"
#include "data/stages/StageSpecManagers.h"
#include "foundation/text/Format.h"
#include "server/rules/Missions.h"

#include <limits>
#include <map>

namespace inn::CountedDeeds {

namespace {

using Counts = std::map<std::string, int>;
Counts onClient, onServer;
std::int64_t player = 0;

std::multimap<PubRareRequestMissionType, Text> Targets() {
    using enum PubRareRequestMissionType;
    std::multimap<PubRareRequestMissionType, Text> targets{
        {Blacksmith, BlacksmithWork::Craft},
        {Blacksmith, BlacksmithWork::Reinforce},
        {Blacksmith, BlacksmithWork::Disassemble},
        {Blacksmith, BlacksmithWork::Modify},
        {Training, GrowthWork::Training},
        {Training, GrowthWork::Reinforce},
        {Training, GrowthWork::SkillEnhance},
        {Training, GrowthWork::Evolution},
        {CashShop, "Hero"},
        {UsePotion, "Dungeon"},
        {UsePotion, "Exploration"},
        {AcquireMoney, "Mileage"},
    };
    for (const auto type :
         {Alchemy, Restaurant, Bedroom, ReturnHero, DailyDungeon, PVP, ChangeMascot, SendFriendshipPoint})
        targets.emplace(type, "None");
    for (int spot = 1; spot <= 9; ++spot)
        targets.emplace(Exploration, std::to_string(spot));
    for (const StageSpec* const stage : Specs().ScenarioDungeonStageSpec->AllSpecs())
        targets.emplace(Dungeon, stage->UniqueName);
    return targets;
}

void Count(Counts& counts, const Deed& deed) {
    for (const auto& [type, target] : Targets())
        deed.Advance(counts[Format("deeds/{0}/{1}", type, target)],
                     PubActingRequestSpec{.PlayType = PubRareRequestPlayType::InnSuccess,
                                          .MissionType = type,
                                          .MissionTarget = target,
                                          .ClearConditionNum = std::numeric_limits<int>::max()});
}

const server::QuestObserver observer{[](server::Account& account, const Deed& deed) {
    if (account.Info.userId == player)
        Count(onServer, deed);
}};

} // namespace

void Begin() {
    onClient = onServer = {};
    player = Player().AccountData.UserID;
    Player().Events.DeedDone += [](const Deed& deed) { Count(onClient, deed); };
}

std::vector<Disagreement> Compare() {
    std::vector<Disagreement> differences;
    Counts names = onClient;
    names.insert(onServer.begin(), onServer.end());
    for (const auto& [name, count] : names)
        if (onClient[name] != onServer[name])
            differences.push_back({name, std::to_string(onClient[name]), std::to_string(onServer[name])});
    return differences;
}

} // namespace inn::CountedDeeds
