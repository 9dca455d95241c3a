// The pub's commissions. A list stays until the player asks for another, which is free once a day.
#include "data/constants/VornhollowConstants.h"
#include "data/formulas/Missions.h"
#include "data/quests/PubRequestSpecManager.h"
#include "data/tables/SpecItemStringNullChecker.h"
#include "foundation/random/GachaTable.h"
#include "server/game/CatchUp.h"
#include "server/game/Routes.h"
#include "server/rules/Quests.h"

#include <cmath>
#include <set>

namespace inn::server {

namespace {

using Failure = ServerFailureType;

// By so much a client may be early.
constexpr int clockToleranceSeconds = 2;

PubRequestInfo& PubOf(Account& account) { return account.Info.PubRequestInfo.Edit(); }
const PubRequestSpecManager& Table() { return Need(Specs().PubRequestSpecManager); }
int PubLevel(const Account& account) { return HoldingsOf(account).FloorLevel(LevelType::Pub); }

// --- The list

bool IsUnique(const PubRequestSpec& request) {
    return request.AppearType == PubRequestAppearType::UniqueMainScenario ||
           request.AppearType == PubRequestAppearType::UniqueStageClear;
}

// A commission comes and goes with a cleared stage, or with a cleared main quest by its number.
bool IsPast(const AccountInfo& info, const PubRequestSpec& request, const Text& mark) {
    if (request.AppearType == PubRequestAppearType::StageClear ||
        request.AppearType == PubRequestAppearType::UniqueStageClear)
        return info.ClearedScenarioDungeonStageNames.Contains(mark);
    return info.MainQuestInfo->CurrentQuestIndex > std::stoi(mark);
}

// Null where the chain has no such part.
const PubRequestSpec* PartOfChain(int chain, int part) {
    for (const PubRequestSpec& request : Table().GetAllRequests())
        if (request.QuestGroup == chain && request.QuestGroupLine == part)
            return &request;
    return nullptr;
}

// A chain begins anew in each list. One that comes only once goes on, or its rest would be lost.
bool CanBeDrawn(const AccountInfo& info, const PubRequestSpec& request) {
    const auto isNamed = [](const Text& mark) { return !SpecItemStringNullChecker::isNone(mark); };
    const List<int>& cleared = info.PubRequestInfo->ClearedUniqueRequests;
    const PubRequestSpec* const before = PartOfChain(request.QuestGroup, request.QuestGroupLine - 1);
    return (!before || cleared.Contains(before->Id)) && !cleared.Contains(request.Id) &&
           (!isNamed(request.RequestLevel) || IsPast(info, request, request.RequestLevel)) &&
           (!isNamed(request.DisappearLevel) || !IsPast(info, request, request.DisappearLevel));
}

// No commission twice, and one emergency at most: the client knows of no second one. Those of the list before
// come again only where others are too few.
void DrawList(Account& account) {
    PubRequestInfo& pub = PubOf(account);
    std::set<int> groupsBefore;
    for (const auto& [id, commission] : pub.CurrentCommissionList)
        if (const PubRequestSpec* const request = Table().FindRequestByIndex(commission))
            groupsBefore.insert(request->QuestGroup);

    pub.CurrentCommissionList = Empty;
    pub.PurchasedCommissionList = Empty;
    pub.CompletedCommissionList = Empty;
    pub.CanceledCommissionList = Empty;
    bool hasEmergency = false;
    for (const bool isRepeated : {false, true}) {
        GachaTable<const PubRequestSpec*> candidates(SharedRandom());
        for (const PubRequestSpec& request : Table().GetAllRequests())
            if (CanBeDrawn(account.Info, request) && groupsBefore.contains(request.QuestGroup) == isRepeated)
                candidates.AddItem(&request, request.RequestFrequency);
        while (pub.CurrentCommissionList.Count() < Table().GetRequestMax(PubLevel(account)) &&
               !candidates.IsEmpty()) {
            const PubRequestSpec* const drawn = candidates.SelectRandomItem();
            candidates.RemoveItem(drawn);
            if (drawn->RequestType != PubRequestType::Playing || !std::exchange(hasEmergency, true))
                pub.CurrentCommissionList[NewInstanceId(account)] = drawn->Id;
        }
    }
}

void DrawFreeList(Account& account, UTCDateTime now) {
    DrawList(account);
    PubOf(account).NextFreeCommissionTime = CommonCalculator::NextDailyMissionStartTime(now);
    account.Info.PubRequestRefreshed = false;
}

void DrawFirstList(Player& player) {
    if (Specs().PubRequestSpecManager && PubOf(player.Account).NextFreeCommissionTime == UTCDateTime())
        DrawFreeList(player.Account, UTCDateTime::Now());
}

RefreshPubRequestResultInfo Refresh(Player& player, const RefreshPubRequestInfo& request) {
    Account& account = player.Account;
    PubRequestInfo& pub = PubOf(account);
    const UTCDateTime now = UTCDateTime::Now().AddSeconds(clockToleranceSeconds);
    const bool isPaid = request.UseGem != 0;
    if (isPaid)
        Pay(account, CostType::Gem, VornhollowConstants.PubRequestRefreshGemCost);
    if (pub.NextFreeCommissionTime <= now) {
        DrawFreeList(account, now);
    } else {
        Require(isPaid, Failure::PubRequest_AlreadyRefreshed);
        DrawList(account);
    }
    account.Info.PubRequestRefreshed = isPaid;
    return {pub.CurrentCommissionList, pub.NextFreeCommissionTime};
}

// --- One commission

// An emergency may begin again while it runs: the news that it was lost may never have come.
StartPubRequestResultInfo Start(Player& player, const StartPubRequestInfo& request) {
    PubRequestInfo& pub = PubOf(player.Account);
    const std::int64_t id = request.InstanceID;
    const PubRequestSpec& spec = Need(Table().FindRequestByIndex(
        Need(pub.CurrentCommissionList.Find(id), Failure::PubRequest_WrongCommissionSpec)));
    Require(!pub.CompletedCommissionList.Contains(id) &&
                (!pub.PurchasedCommissionList.Contains(id) || spec.RequestType == PubRequestType::Playing),
            Failure::AlreadyCleared);
    pub.CanceledCommissionList.Remove(id);
    pub.PurchasedCommissionList[id] = {.InstanceID = id,
                                       .RequestSpecIndex = spec.Id,
                                       .RequestType = spec.RequestType,
                                       .RequestEndTime = UTCDateTime::Now().AddSeconds(spec.RunningTime)};
    return {id};
}

// It is accepted no longer.
PurchasedPubRequestInfo TakeAccepted(PubRequestInfo& pub, std::int64_t id) {
    Require(!pub.CompletedCommissionList.Contains(id), Failure::AlreadyCleared);
    const PurchasedPubRequestInfo accepted =
        Need(pub.PurchasedCommissionList.Find(id), Failure::PubRequestNotStarted);
    pub.PurchasedCommissionList.Remove(id);
    return accepted;
}

CompletePubRequestResultInfo Complete(Player& player, const CompletePubRequestInfo& request) {
    Account& account = player.Account;
    PubRequestInfo& pub = PubOf(account);
    const PurchasedPubRequestInfo accepted = TakeAccepted(pub, request.InstanceID);
    const PubRequestSpec& spec = Need(Table().FindRequestByIndex(accepted.RequestSpecIndex));
    HandIn(account, spec, accepted.CurrentProgress, Failure::NotYet);
    pub.CompletedCommissionList.Add(request.InstanceID);
    if (IsUnique(spec))
        pub.ClearedUniqueRequests.Add(spec.Id);
    CountMission(account, QuestMissionTypes::CompletedPubRequestCount);

    const float bonus = Table().GetAdditionalRewardGoldPercentage(PubLevel(account));
    CompletePubRequestResultInfo answer{
        .RewardGold = spec.DefaultRewardGold,
        .RewardBonusGold = static_cast<int>(std::lround(static_cast<float>(spec.DefaultRewardGold) * bonus)),
        .RewardAccountExp = spec.PlayerExp};
    Reward reward = RewardOf(spec);
    reward.Money = {{CostType::Gold, answer.RewardGold + answer.RewardBonusGold}};
    answer.RewardItems = Grant(account, reward).Items;

    if (const PubRequestSpec* const next = PartOfChain(spec.QuestGroup, spec.QuestGroupLine + 1)) {
        answer.NextRequestInstanceID = NewInstanceId(account);
        answer.NextRequestSpecIndex = next->Id;
        pub.CurrentCommissionList.Remove(request.InstanceID);
        pub.CurrentCommissionList[answer.NextRequestInstanceID] = next->Id;
    }
    return answer;
}

CompletePubRequestResultInfo Cancel(Player& player, const CompletePubRequestInfo& request) {
    PubRequestInfo& pub = PubOf(player.Account);
    pub.CanceledCommissionList.Add(TakeAccepted(pub, request.InstanceID).InstanceID);
    return {.RewardItems = Empty};
}

void Fail(Player& player, std::int64_t instanceID) {
    Require(TakeAccepted(PubOf(player.Account), instanceID).RequestType == PubRequestType::Playing,
            Failure::WrongPubRequestType);
}

void OnDeed(Account& account, const Deed& deed) {
    for (auto& [id, accepted] : PubOf(account).PurchasedCommissionList) {
        const PubRequestSpec* const spec = Table().FindRequestByIndex(accepted.RequestSpecIndex);
        if (const PubActingRequestSpec* const goal = spec ? QuestGoals::DeedOf(*spec) : nullptr)
            deed.Advance(accepted.CurrentProgress, *goal);
    }
}

const QuestObserver observer{&OnDeed};
const CatchUp firstList{{.Timers = &DrawFirstList}};

const Routes commissions{
    {&services::PubRequest::RefreshPubRequest, &Refresh},
    {&services::PubRequest::StartPubRequest, &Start},
    {&services::PubRequest::CompletePubRequest, &Complete},
    {&services::PubRequest::CancelPubRequest, &Cancel},
    {&services::PubRequest::FailPubRequest, &Fail},
};

} // namespace

} // namespace inn::server
