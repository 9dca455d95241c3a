// The stages of the campaign: fought, or once they are cleared also settled with tickets.
#include "data/constants/MailTypes.h"
#include "data/constants/SharedConstants.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/quests/QuestSpecManager.h"
#include "data/stages/StageOpening.h"
#include "data/stages/StageSpecManagers.h"
#include "engine/core/Random.h"
#include "server/areas/dungeons/Spoils.h"
#include "server/game/Routes.h"
#include "server/rules/AddOnce.h"
#include "server/rules/Mail.h"
#include "server/rules/Missions.h"

namespace inn::server {

namespace {

using Failure = ServerFailureType;
using Stage = ScenarioDungeonStageSpec;

const Stage& StageNamed(std::string_view name) {
    return static_cast<const Stage&>(
        NeedStage(StageType::Scenario, name, Failure::ScenarioDungeon_NotOpenedDungeon));
}

// Those that its cleared stages open count, also where the account's list does not name them.
bool IsOpen(const AccountInfo& info, const Stage& stage) {
    if (stage.LockedContents)
        return false;
    if (info.UnlockedScenarioDungeonStageNames.Contains(stage.UniqueName))
        return true;
    const Stage& limit = StageNamed(info.UnlockedMaxScenarioDungeonStageName);
    return std::ranges::any_of(info.ClearedScenarioDungeonStageNames, [&](const Text& cleared) {
        return std::ranges::count(StageOpening::AfterClearing(StageNamed(cleared), limit), &stage) > 0;
    });
}

void RewardChapter(Player& player, const Stage& last) {
    const QuestMissionTypes mission =
        last.Difficulty == DifficultyType::Hard     ? QuestMissionTypes::ChapterClearHard
        : last.Difficulty == DifficultyType::Normal ? QuestMissionTypes::ChapterClearNormal
                                                    : QuestMissionTypes::ChapterClearEasy;
    for (const QuestSpec* const chapter : Need(Specs().QuestSpecManager).GetAllChapterClearmissionSpecs())
        if (chapter->MissionType == mission && chapter->ClearValue == last.DungeonIndex)
            SendMail(player, SharedConstants::MailType_ChapterClearGem,
                     Enclosure::Money(MoneyTypes::Gem, chapter->RewardAmount));
}

void MarkCleared(Player& player, const Stage& stage) {
    Account& account = player.Account;
    AccountInfo& info = account.Info;
    if (info.ClearedScenarioDungeonStageNames.Contains(stage.UniqueName))
        return;
    info.ClearedScenarioDungeonStageNames.Add(stage.UniqueName);
    SetMission(account, QuestMissionTypes::ClearedScenarioDungeonStageIndex, stage.StageIndex);
    for (const Stage* const opened :
         StageOpening::AfterClearing(stage, StageNamed(info.UnlockedMaxScenarioDungeonStageName)))
        AddOnce(info.UnlockedScenarioDungeonStageNames, opened->UniqueName);
    if (StageOpening::EndsItsDifficulty(stage))
        RewardChapter(player, stage);
}

// So many victories in that stage may lead to one guerrilla dungeon, so many times.
GuerrillaDungeonOpenInfo FindGuerrillaDungeon(Account& account, const Stage& stage, int victories) {
    if (stage.GuerrillaDungeonProb <= 0 || !IsEventOn(account, LimitedEventType::GuerrillaDungeon))
        return {"", 0};
    int found = 0;
    for (int victory = 0; victory < victories; ++victory)
        found += SharedRandom().NextDouble() < stage.GuerrillaDungeonProb;
    if (found == 0)
        return {"", 0};
    const int index = SharedRandom().Next(stage.MinGuerrillaDungeonID, stage.MaxGuerrillaDungeonID + 1);
    const Text name = Need(Specs().GuerrillaDungeonStageSpec).FindByIndex(index).UniqueName;
    const GuerrillaDungeonOpenInfo* const held = account.Info.GuerrillaDungeonOpenInfo.Find(name);
    account.Info.GuerrillaDungeonOpenInfo.Set(name, {name, found + (held ? held->StackCount : 0)});
    return {name, found};
}

ScenarioDungeonEnterPermitInfo Enter(Player& player, const ScenarioDungeonEnterInfo& request) {
    Account& account = player.Account;
    const Stage& stage = StageNamed(request.TargetStageSpec);
    Require(IsOpen(account.Info, stage), Failure::ScenarioDungeon_NotOpenedDungeon);
    const Run& run =
        BeginRun(account, stage, request.PartyMembers, request.HelpItemUniqueIndex, stage.RequireActingpower);
    account.Info.RecentlyEnteredScenarioDungeon.Set(stage.DungeonIndex, stage.UniqueName);
    return {.PartyID = run.Retry.PartyID, .UsedAP = run.PaidStamina};
}

ScenarioDungeonReturnPermitInfo Return(Player& player, const ScenarioDungeonReturnInfo& request) {
    Account& account = player.Account;
    ScenarioDungeonReturnPermitInfo permit{.PartyID = request.PartyID,
                                           .PartyMembers = Empty,
                                           .HeroExpList = Empty,
                                           .RewardItems = Empty,
                                           .GuerrillaDungeonFound = ""};
    std::optional<Run> run = TakeRun(account, PartyType::ScenarioDungeon, request.PartyID);
    if (!run)
        return permit;
    for (const std::int64_t fallen : request.DeadPartyMembers)
        run->Dead.Add(fallen);
    if (IsLost(*run)) {
        permit.StaminaReturnByFailure = RefundStamina(account, *run);
        return permit;
    }

    const Stage& stage = StageNamed(run->Retry.TargetStageSpec);
    permit.PartyMembers = run->Retry.PartyMembers;
    permit.HeroExpList = GrantHeroExp(player, *run, stage.HeroExpReward).Each;
    permit.ExpBonusRate = ExpBoostPercent(account) / 100.;
    permit.TotalAccountExp = GrantAccountExp(account, stage.PlayerExpReward);
    permit.TotalGold = GrantGold(account, stage.RewardGold);
    permit.RewardItems = GrantDrops(account, stage.DropSetId, stage.RewardMin, stage.RewardMax);
    permit.GuerrillaDungeonFound = FindGuerrillaDungeon(account, stage, 1).StageSpecName;
    MarkCleared(player, stage);
    ReportDeed(account, stage);
    return permit;
}

// A ticket stands for the stamina too. No hero takes part, and no quest counts it.
ScenarioDungeonUseTicketPermitInfo UseTicket(Player& player, const ScenarioDungeonUseTicketInfo& request) {
    Account& account = player.Account;
    const Stage& stage = StageNamed(request.TargetStageSpec);
    const int runs = request.TicketCount;
    Require(account.Info.ClearedScenarioDungeonStageNames.Contains(stage.UniqueName),
            Failure::ScenarioDungeonStageNotCleared);
    const int ticket =
        Need(Need(Specs().ItemGenSpec).FindBaseSpec(ItemSubCategory::ClearTicket, Rarity::Grade1))
            .UniqueIndex;
    Require(runs > 0 && runs <= SharedConstants::MaxClearTicketsAtOnce && runs <= CountItems(account, ticket),
            Failure::ScenarioDungeon_NotEnoughTicket);
    TakeItems(account, ticket, runs);

    ScenarioDungeonUseTicketPermitInfo permit{.TicketCount = runs, .ItemRewards = Empty};
    for (int run = 0; run < runs; ++run) {
        permit.AccountExp = GrantAccountExp(account, stage.PlayerExpReward);
        permit.GoldReward = GrantGold(account, stage.RewardGold);
        permit.ItemRewards.Add(GrantDrops(account, stage.DropSetId, stage.RewardMin, stage.RewardMax));
    }
    const GuerrillaDungeonOpenInfo found = FindGuerrillaDungeon(account, stage, runs);
    permit.GuerrillaDungeonFound = found.StageSpecName;
    permit.GuerrillaDungeonFoundCount = found.StackCount;
    return permit;
}

const Routes campaign{
    {&services::ScenarioDungeon::Enter, &Enter},
    {&services::ScenarioDungeon::Return, &Return},
    {&services::ScenarioDungeon::UseTicket, &UseTicket},
};

} // namespace

} // namespace inn::server
