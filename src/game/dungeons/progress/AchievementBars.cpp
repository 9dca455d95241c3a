#include "dungeons/progress/AchievementBars.h"

#include "app/GameInstance.h"
#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/heroes/HeroSpecManager.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/quests/AdventTaskSpecManagers.h"
#include "data/quests/QuestSpecManager.h"
#include "data/stages/StageSpecs.h"
#include "data/texts/ConstString.h"
#include "dungeons/progress/StageProgress.h"
#include "engine/core/Bindable.h"
#include "foundation/log/LoggerYelt.h"
#include "items/icons/OtherItemStandardIconControl.h"
#include "ui/icons/StandardIconHolders.h"

#include <algorithm>

namespace inn {

BINDABLE(ScenarioDungeonAchievementControl, Component, ProgressBar, PercentageLabel, AchievedLabel,
         AchievementReward);
BINDABLE(AdventDungeonAchievementControl, Component, ProgressBar, StageLabel, RemainPointLabel,
         NextRewardIcon);

namespace {

QuestMissionTypes GetMissionType(DifficultyType difficulty) {
    switch (difficulty) {
    case DifficultyType::Hard: return QuestMissionTypes::ChapterClearHard;
    case DifficultyType::Normal: return QuestMissionTypes::ChapterClearNormal;
    default: return QuestMissionTypes::ChapterClearEasy;
    }
}

void ShowRung(StandardIconHandler& icon, const AdventRewardSpec& rung) {
    icon.SetItemCountLocationType(ItemCountShowLocationType::Hide);
    switch (rung.RewardType1) {
    case AdventRewardType::Gold: return icon.OtherItemIconControl->UpdateFromGoldAsReward();
    case AdventRewardType::Gem: return icon.OtherItemIconControl->UpdateFromGemAsReward();
    case AdventRewardType::Mileage: return icon.OtherItemIconControl->UpdateFromMileageAsReward();
    case AdventRewardType::Hero: icon.UpdateFrom(Specs().HeroSpec->FindByName(rung.Value1), true); break;
    case AdventRewardType::Item:
        icon.UpdateFrom(Specs().ItemGenSpec->FindBaseSpec(std::stoi(std::string(rung.Value1))), true);
        break;
    default: return;
    }
    icon.SetClickHandlerType(StandardIconClickHandler::NoClick);
}

} // namespace

void ScenarioDungeonAchievementControl::Init(std::span<const ScenarioDungeonStageSpec* const> stages) {
    const auto all = std::max<std::ptrdiff_t>(std::ssize(stages), 1);
    const auto cleared = std::ranges::count_if(
        stages, [](const StageSpec* stage) { return Game().StageClearInfoManager->IsCleared(*stage); });
    ProgressBar->Value = static_cast<float>(cleared) / static_cast<float>(all);
    PercentageLabel->Text = Format("{0}%", cleared * 100 / all);
    AchievedLabel->Text =
        cleared == all ? std::string(ConstString.UI_ScenarioChapterClearAchievementFulfilled) : "";
    const bool isRewardDue = cleared < std::ssize(stages);
    AchievementReward->Owner().SetActive(isRewardDue);
    if (isRewardDue)
        ShowReward(*stages.front());
}

void ScenarioDungeonAchievementControl::ShowReward(const ScenarioDungeonStageSpec& first) const {
    const auto chapters = Specs().QuestSpecManager->GetAllChapterClearmissionSpecs();
    const auto chapter = std::ranges::find_if(chapters, [&](const QuestSpec* quest) {
        return quest->MissionType == GetMissionType(first.Difficulty) &&
               quest->ClearValue == first.DungeonIndex;
    });
    if (chapter == chapters.end())
        return LoggerYelt::Error("No such stagespec for chapter clear quest");
    if ((*chapter)->RewardType != QuestRewardTypes::Gem)
        return LoggerYelt::Error("chapter clear quest reward must be gem");
    StandardIconHandler& icon = AchievementReward->Icon();
    icon.SetItemCountLocationType(ItemCountShowLocationType::CenterBottom);
    icon.OtherItemIconControl->UpdateFromGem((*chapter)->RewardAmount);
}

void AdventDungeonAchievementControl::Init() {
    const std::int64_t points = Player().AccountData.AdventPoint;
    const AdventRewardSpecManager& ladder = *Specs().AdventRewardSpecManager;
    const AdventRewardSpec* const next = ladder.NextRewardSpec(points);
    NextRewardIcon->Owner().SetActive(next != nullptr);
    if (!next) {
        ProgressBar->Value = 1;
        StageLabel->Text = RemainPointLabel->Text = "";
        return;
    }
    const std::int64_t reached = ladder.CurrRewardSpec(points).AchievePoint;
    StageLabel->Text = Format(ConstString.UI_AdventStageFormat, next->RewardID);
    RemainPointLabel->Text = Format(ConstString.UI_AdventRemainPointFormat, next->AchievePoint - points);
    ProgressBar->Value =
        static_cast<float>(points - reached) / static_cast<float>(next->AchievePoint - reached);
    ShowRung(NextRewardIcon->Icon(), *next);
}

} // namespace inn
