// The story: one quest after the other. Nobody reports its progress; it is counted here.
#include "data/quests/MainQuestSpecManagers.h"
#include "server/game/Routes.h"
#include "server/rules/Quests.h"

namespace inn::server {

namespace {

using Failure = ServerFailureType;

// ClearDialogs builds a list of this length and UpdateDialogs refuses every other count, so a list
// stored by either of them has five entries.
constexpr int dialogSlots = 5;

MainQuestInfo& StoryOf(Account& account) { return account.Info.MainQuestInfo.Edit(); }

// The result is a pointer because the index may name no quest. A caller that cannot go on without
// one wraps it in Need; OnDeed simply skips.
const MainQuestSpec* CurrentQuest(Account& account) {
    return Need(Specs().MainQuestSpecManager).FindQuestByIndex(StoryOf(account).CurrentQuestIndex);
}

const MainQuestSpec& RunningQuest(Account& account, std::int64_t instanceID) {
    // Zero marks "no quest is running". Without the first test, a request with the ID 0 would
    // match an idle story and pass.
    Require(instanceID != 0 && instanceID == StoryOf(account).CurrentInstanceID,
            Failure::MainQuestNotStarted);
    return Need(CurrentQuest(account));
}

// Clearing the ID is what ends the quest, since Start, RunningQuest and OnDeed all test it. The
// index stays, so the same quest can be started again unless the caller raises it.
void Stop(MainQuestInfo& story) { story.CurrentInstanceID = story.CurrentProgress = 0; }

// The answer learns of a new floor. Locks need nothing: they follow from the number of the quest.
void OpenContent(Account& account, const MainQuestSpec& quest, MainQuestOpenCondition moment, auto& answer) {
    // A quest opens its content at one moment. Start passes QuestStart and Complete passes
    // QuestComplete, and the call that does not match the quest returns here.
    if (quest.TypeOpenCondition != moment)
        return;
    const Text& content = quest.OpenContentValue;
    switch (quest.OpenContentType) {
    case MainQuestOpenContentType::Scenario: return OpenStagesUpTo(account, content);
    case MainQuestOpenContentType::Exploration:
        return OpenSpotsUpTo(account, QuestGoals::SpotNumbered(content));
    case MainQuestOpenContentType::Floor: {
        // The answer is a template parameter because Start and Complete return different types,
        // which share the two fields filled here.
        const LevelInfo& floor = OpenFloor(account, QuestGoals::FloorNamed(content));
        answer.NewFloorInfoKey = floor.InstanceID;
        answer.NewFloorInfoValue = floor.floor;
        return;
    }
    default: return;
    }
}

// An emergency may begin again while it runs: the news that it was lost may never have come.
StartMainQuestResultInfo Start(Player& player, const StartMainQuestInfo& request) {
    Account& account = player.Account;
    MainQuestInfo& story = StoryOf(account);
    Require(request.QuestIndex == story.CurrentQuestIndex, Failure::WrongMainQuestDataReceived);
    const MainQuestSpec& quest = Need(CurrentQuest(account));
    // A quest of another type is refused while its ID is set; a Playing one passes and is begun
    // afresh.
    Require(story.CurrentInstanceID == 0 || quest.RequestType == PubRequestType::Playing,
            Failure::AlreadyCleared);
    Require(quest.AppearType != PubRequestAppearType::StageClear ||
                account.Info.ClearedScenarioDungeonStageNames.Contains(quest.RequestLevel),
            Failure::ScenarioDungeonStageNotCleared);

    // A restart overwrites both ID and progress, so nothing counted in a lost attempt is carried
    // into the new one.
    story.CurrentInstanceID = NewInstanceId(account);
    // The first progress is worked out from the quest, the player's holdings and the mileage, not
    // simply set to zero.
    story.CurrentProgress = QuestGoals::FirstProgress(quest, HoldingsOf(account), account.Info.mileage);
    StartMainQuestResultInfo answer{.InstanceID = story.CurrentInstanceID};
    OpenContent(account, quest, MainQuestOpenCondition::QuestStart, answer);
    return answer;
}

MainQuestDialogStatusInfo ClearDialogs(Player& player) {
    return {StoryOf(player.Account).DialogShown = List<bool>(List<bool>::Items(dialogSlots))};
}

// Gold, gems and mileage come from the quest's default amounts and replace whatever money RewardOf
// gave. Items stay only for the Item drop set, and DropHero is set only for the Hero drop set: a
// Hero quest thus pays money, experience and one hero, but no items.
void PayReward(Account& account, const MainQuestSpec& quest, ClearMainQuestResultInfo& answer) {
    Reward reward = RewardOf(quest);
    reward.Money = {{CostType::Gold, quest.DefaultRewardGold},
                    {CostType::Gem, quest.DefaultRewardGem},
                    {CostType::Mileage, quest.DefaultRewardHonorPoint}};
    if (quest.DropSetType != MainQuestDropsetType::Item)
        reward.Items = {};
    if (quest.DropSetType == MainQuestDropsetType::Hero)
        reward.Heroes = {quest.DropHero};

    const Granted granted = Grant(account, reward);
    // Money and experience are reported as asked for, but items and the hero as Grant returned
    // them.
    answer.RewardMoneys = reward.Money;
    answer.RewardAccountExp = reward.AccountExp;
    answer.RewardItems = granted.Items;
    if (!granted.Heroes.IsEmpty())
        answer.RewardHero = granted.Heroes[0];
}

// The order matters. The quest is looked up before the index goes up, because afterwards
// CurrentQuest would give the next one, and reward and content must still come from the quest just
// finished. HandIn needs the progress before Stop sets it to zero.
ClearMainQuestResultInfo Complete(Player& player, const ClearMainQuestInfo& request) {
    Account& account = player.Account;
    MainQuestInfo& story = StoryOf(account);
    const MainQuestSpec& quest = RunningQuest(account, request.InstanceID);
    HandIn(account, quest, story.CurrentProgress, Failure::NotYet);
    Stop(story);
    story.ClearedQuests.Add(quest.Id);
    // The next quest becomes current but does not run: its ID stays zero until Start is called.
    ++story.CurrentQuestIndex;
    ClearDialogs(player);
    SetMission(account, QuestMissionTypes::ClearedMainQuestIndex, quest.Id);

    ClearMainQuestResultInfo answer;
    PayReward(account, quest, answer);
    OpenContent(account, quest, MainQuestOpenCondition::QuestComplete, answer);
    return answer;
}

void Fail(Player& player, const ClearMainQuestInfo& request) {
    // Only a Playing quest can be lost. The index is left alone, so the player tries the same
    // quest again.
    Require(RunningQuest(player.Account, request.InstanceID).RequestType == PubRequestType::Playing,
            Failure::WrongPubRequestType);
    Stop(StoryOf(player.Account));
}

MainQuestDialogStatusInfo GetDialogs(Player& player) { return {StoryOf(player.Account).DialogShown}; }

MainQuestDialogStatusInfo UpdateDialogs(Player& player, const MainQuestDialogStatusInfo& request) {
    Require(request.DialogStatus.Count() == dialogSlots, Failure::WrongMainQuestDataReceived);
    return {StoryOf(player.Account).DialogShown = request.DialogStatus};
}

void OnDeed(Account& account, const Deed& deed) {
    MainQuestInfo& story = StoryOf(account);
    // Deeds done between two quests count for nothing. A null quest is skipped too, so a deed is
    // not refused when the index names no quest.
    if (const MainQuestSpec* const quest = story.CurrentInstanceID != 0 ? CurrentQuest(account) : nullptr)
        deed.Advance(story.CurrentProgress, *quest, HoldingsOf(account), account.Info.mileage);
}

const QuestObserver observer{&OnDeed};

const Routes mainQuests{
    {&services::MainQuest::StartMainQuest, &Start},
    {&services::MainQuest::CompleteMainQuest, &Complete},
    {&services::MainQuest::FailMainQuest, &Fail},
    {&services::MainQuest::GetDialogStatus, &GetDialogs},
    {&services::MainQuest::UpdateDialogStatus, &UpdateDialogs},
    {&services::MainQuest::ClearDialogStatus, &ClearDialogs},
};

} // namespace

} // namespace inn::server
