/*
 * Leads a new player through four tutorials in a fixed order: intro, portal, scenario dungeon and
 * pub. Each route hands its own tutorial and the following one to a shared step, which checks the
 * request against the account, records the tutorial as cleared and moves the account on. The last
 * route also grants items. Apart from the routes, a dungeon run begun under the third tutorial can
 * be undone, with its stamina given back.
 */
#include "server/areas/quests/Tutorials.h"

#include "data/constants/TutorialNames.h"
#include "server/game/Routes.h"
#include "server/rules/Rewards.h"
#include "server/rules/Runs.h"

namespace inn::server {

using namespace TutorialNames;

namespace {

// Gives the name of the next.
Text Finish(Account& account, const Text& named, std::string_view tutorial, std::string_view next) {
    AccountInfo& info = account.Info;
    Require(named == tutorial, ServerFailureType::Tutorial_InvalidTutorialName);
    // This test must stand before the next one. A cleared tutorial is no longer the current one,
    // so in the other order a repeated request would be answered with an invalid name instead of
    // "already cleared".
    Require(!info.ClearedTutorialNames.Contains(named), ServerFailureType::Tutorial_AlreadyCleared);
    Require(info.CurrentTutorialName == tutorial, ServerFailureType::Tutorial_InvalidTutorialName);
    info.ClearedTutorialNames.Add(named);
    // The account moves on and the same name goes back to the client, so the two agree.
    return info.CurrentTutorialName = next;
}

IntroTutorialResultInfo FinishIntro(Player& player, const FinishTutorialRequestInfo& request) {
    return {Finish(player.Account, request.TutorialName, IntroTutorial, PortalTutorial)};
}

PortalTutorialResultInfo FinishPortal(Player& player, const FinishPortalTutorialRequestInfo& request) {
    return {Finish(player.Account, request.TutorialName, PortalTutorial, ScenarioDungeonTutorial)};
}

ScenarioDungeonTutorialResultInfo FinishDungeon(Player& player,
                                                const FinishScenarioDungeonTutorialRequestInfo& request) {
    return {Finish(player.Account, request.TutorialName, ScenarioDungeonTutorial, PubTutorial)};
}

PubTutorialResultInfo FinishPub(Player& player, const FinishPubTutorialRequestInfo& request) {
    constexpr int stew = 6002, strengthTonic = 6101;
    // The checks in Finish come before the grant, so a repeated request is refused before it can
    // bring the items again.
    Finish(player.Account, request.TutorialName, PubTutorial, "");
    return {Grant(player.Account, {.Items = {{stew, 2}, {strengthTonic, 1}}}).Items};
}

const Routes tutorials{
    {&services::Tutorial::FinishIntroTutorial, &FinishIntro},
    {&services::Tutorial::FinishPortalTutorial, &FinishPortal},
    {&services::Tutorial::FinishScenarioDungeonTutorialOperation, &FinishDungeon},
    {&services::Tutorial::FinishPubTutorial, &FinishPub},
};

} // namespace

void TakeBackTutorialRun(Account& account) {
    // Once the dungeon tutorial is finished, another one is current and a run is left untouched.
    if (account.Info.CurrentTutorialName != ScenarioDungeonTutorial)
        return;
    // The amount paid is kept in the run itself, so it is read before the run is ended.
    Grant(account, CostType::Stamina, account.Run.PaidStamina);
    EndRun(account);
}

} // namespace inn::server
