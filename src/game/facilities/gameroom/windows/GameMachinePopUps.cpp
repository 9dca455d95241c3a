#include "facilities/gameroom/windows/GameMachinePopUps.h"

#include "app/GlobalObjectHolder.h"
#include "app/account/AccountProcedure.h"
#include "app/account/PlayerData.h"
#include "app/sound/GlobalEffectSoundManager.h"
#include "data/SpecManagers.h"
#include "data/rooms/ArcadeSpecManagers.h"
#include "data/rooms/GuestRules.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "facilities/gameroom/GameMachineManager.h"
#include "facilities/gameroom/windows/UiWinGameRoom.h"
#include "heroes/HeroData.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/windows/UiWindowStack.h"

#include <map>

namespace inn {

BINDABLE(UiWinPopUpSelectGameMachineUser, GuestChoiceWindow, RecommendConditionLabel, RewardLabel);
BINDABLE(UiWinPopUpGameMachineResult, UiWindow, BasicRewadMedalLabel, RecommendConditionRewardMedalLabel,
         OnRetryButtonClicked);

namespace {

// The window closes with the answer.
void Seat(std::int64_t heroId, int gameMachineIndex, UiWindow& window) {
    if (GameMachineManager::HasPlaysLeft(gameMachineIndex))
        SceneObjects().GameMachineManager->RequestForUsingGameMachine(gameMachineIndex, heroId,
                                                                      Bind(&window, &UiWindow::Hide));
    else
        UiWinSimpleNotification::CreateA1(ConstString.UI_GameRoom_GuestSlot_DailyPlayCountOver);
}

// What the condition asks for, as the tables name it.
std::string Wanted(const ArcadeGuestConditionSpec& condition) {
    switch (condition.ConditionType) {
    case ConditionType::Personality: return condition.Personality.Value();
    case ConditionType::Grade: return ToText(condition.HeroGrade);
    case ConditionType::Class: return ToText(condition.ClassType);
    case ConditionType::Gender: return ToText(condition.GenderType);
    }
    return {};
}

} // namespace

void GameMachineRecommendConditionLabel::RecommendConditionLabelSet(int gameMachineIndex, Label& label) {
    const std::map<std::string, Text> words{
        {"Bourgeoisie", ConstString.UI_GameRoom_GuestCondition_Personality1},
        {"Default", ConstString.UI_GameRoom_GuestCondition_Personality2},
        {"Brave", ConstString.UI_GameRoom_GuestCondition_Personality3},
        {"Naive", ConstString.UI_GameRoom_GuestCondition_Personality4},
        {"Cool", ConstString.UI_GameRoom_GuestCondition_Personality5},
        {"Arrogant", ConstString.UI_GameRoom_GuestCondition_Personality6},
        {"Shy", ConstString.UI_GameRoom_GuestCondition_Personality7},
        {"Quixote", ConstString.UI_GameRoom_GuestCondition_Personality8},
        {"Matchstick", ConstString.UI_GameRoom_GuestCondition_Personality9},
        {"Grade1", ConstString.UI_GameRoom_GuestCondition_Grade1},
        {"Grade2", ConstString.UI_GameRoom_GuestCondition_Grade2},
        {"Grade3", ConstString.UI_GameRoom_GuestCondition_Grade3},
        {"Grade4", ConstString.UI_GameRoom_GuestCondition_Grade4},
        {"Grade5", ConstString.UI_GameRoom_GuestCondition_Grade5},
        {"Tanker", ConstString.UI_GameRoom_GuestCondition_Tanker},
        {"Dealer", ConstString.UI_GameRoom_GuestCondition_Dealer},
        {"Archer", ConstString.UI_GameRoom_GuestCondition_Archer},
        {"Magician", ConstString.UI_GameRoom_GuestCondition_Magician},
        {"Supporter", ConstString.UI_GameRoom_GuestCondition_Supporter},
        {"Male", ConstString.UI_GameRoom_GuestCondition_Male},
        {"Female", ConstString.UI_GameRoom_GuestCondition_Female},
    };
    const int uniqueIndex = Player().AccountData.GameMachineRecommendConditionIndexList[gameMachineIndex];
    if (const auto found = words.find(Wanted(Specs().ArcadeGuestConditionSpec->At(uniqueIndex - 1)));
        found != words.end())
        label.Text = found->second;
}

// --- Before

Ref<UiWinPopUpSelectGameMachineUser> UiWinPopUpSelectGameMachineUser::Create(int gameMachineIndex) {
    const auto window = Push<UiWinPopUpSelectGameMachineUser>(
        "UI2/Window/GameRoom/GameRoomGuest/WinPopUpSelectGameMachineUser");
    window->gameMachineIndex = gameMachineIndex;
    window->Init();
    window->Show();
    return window;
}

void UiWinPopUpSelectGameMachineUser::Init() {
    const ArcadeGuestSpec& machine = GameMachineManager::SpecOf(gameMachineIndex);
    const float plusPercent = SceneObjects().GameMachineManager->BasicRewardMedalPlusPercentValue();
    GameMachineRecommendConditionLabel::RecommendConditionLabelSet(gameMachineIndex,
                                                                   *RecommendConditionLabel);
    RewardLabel->Text =
        Format("{0:n0} (+{1:n0})", GuestRules::MachineMedals(machine, plusPercent), machine.BonusMedal);
    Begin(ConstString.UI_GameRoom_GuestSlot_Title, gameMachineIndex, machine.RunningTime);
}

bool UiWinPopUpSelectGameMachineUser::IsListed(const HeroData& hero) const {
    return !hero.ActionType.HasActionType(HeroActionType::GameMachineUsing);
}

void UiWinPopUpSelectGameMachineUser::OnConfirmed() { Seat(Chosen()->InstanceID, gameMachineIndex, *this); }

void UiWinPopUpSelectGameMachineUser::OnClosedEvent() { UiGameRoomGuest::InitWhereOpen(); }

// --- After

Ref<UiWinPopUpGameMachineResult>
UiWinPopUpGameMachineResult::Create(int basicRewadMedal, int recommendConditionRewardMedal, int index) {
    const auto window =
        Push<UiWinPopUpGameMachineResult>("UI2/Window/GameRoom/GameRoomGuest/WinPopUpGameMachineResult");
    window->gameMachineIndex = index;
    window->BasicRewadMedalLabel->Text = Format("{0:#,##0}", basicRewadMedal);
    window->RecommendConditionRewardMedalLabel->Text = Format("{0:#,##0}", recommendConditionRewardMedal);
    GlobalEffectSoundManager::PlayExploreResultPopUpSound();
    window->Show();
    return window;
}

void UiWinPopUpGameMachineResult::Withdraw() {
    if (CurrentState() != WindowState::Closed)
        WindowStack->RemoveWindowOnlyFromStack(*this);
}

void UiWinPopUpGameMachineResult::OnRetryButtonClicked() {
    Seat(AccountProcedure::GetGameMachineRecentUseHeroId(gameMachineIndex), gameMachineIndex, *this);
}

void UiWinPopUpGameMachineResult::OnClosedEvent() { UiGameRoomGuest::InitWhereOpen(); }

} // namespace inn
