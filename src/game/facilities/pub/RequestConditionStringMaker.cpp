#include "facilities/pub/RequestConditionStringMaker.h"

#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/heroes/HeroSpecManager.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/rooms/ExplorationSpecManager.h"
#include "data/stages/StageSpecNameProcedure.h"
#include "data/stages/StageSpecs.h"
#include "data/texts/ConstString.h"
#include "data/texts/LangSpecManager.h"
#include "facilities/pub/PubRequestDataManager.h"
#include "foundation/text/Format.h"
#include "heroes/screens/HeroTexts.h"
#include "quests/QuestStanding.h"
#include "quests/main/MainQuestDataManager.h"
#include "quests/main/MainQuestProcedure.h"

#include <algorithm>
#include <stdexcept>

namespace inn {

namespace {

std::string StageName(const Text& uniqueName) {
    const StageSpec* const stage = QuestStageSpecSearchProcedure::FindQuestStageSpecByName(uniqueName);
    return stage ? StageSpecNameProcedure::FindUiName(*stage) : uniqueName.Value();
}

std::string SpotName(const Text& number) {
    const ExplorationSpec& spot = Specs().ExplorationSpec->GetSpec(QuestGoals::SpotNumbered(number));
    const LangSpecManager& names = *Specs().LocationNameLangSpec;
    return names.FindByName(spot.UiNameId) + " " + names.FindByName(spot.UiSubNameId);
}

std::string HeroName(int setID) {
    for (const HeroSpec* const hero : Specs().HeroSpec->CollectableHeroSpecs())
        if (hero->SetID == setID)
            return HeroTexts::Name(*hero);
    return {};
}

std::string ItemsText(const std::string& format, const PubCollectingRequestSpec& items, bool isCompleted) {
    std::string text;
    for (std::size_t column = 0; column < items.ItemID.size(); ++column) {
        const ItemGenBaseSpec* const item = Specs().ItemGenSpec->FindBaseSpec(items.ItemID[column]);
        if (!item)
            continue;
        const int needed = items.Number[column];
        const int held =
            isCompleted ? needed : std::min(needed, PlayerHoldings().ItemCount(items.ItemID[column]));
        text += text.empty() ? "" : ", ";
        text += Format(format, Specs().ItemNameLangSpec->FindByName(item->UiNameId), held, needed);
    }
    return text;
}

bool IsReached(const PubRequestSpec& request) {
    if (QuestGoals::AsMainQuest(request))
        return Player().MainQuestDataManager->IsGoalReached();
    return std::ranges::any_of(
        Player().PubRequestDataManager->CurrentCommissionList, [&](const auto& listed) {
            return listed->Spec == &request &&
                   PubRequestDataManager::CheckRequestCompleted(listed->Spec, listed->CurrentProgress);
        });
}

// Only victories after the request was accepted count, and by then there are other difficulties.
std::string StageText(const std::string& format, const PubRequestSpec& request,
                      const PubActingRequestSpec& goal, const std::string& hero) {
    const std::string text = Format(format, StageName(goal.MissionTarget), hero);
    if (!IsScenarioStageCleared(goal.MissionTarget) || IsReached(request))
        return text;
    const auto& stage = *QuestStageSpecSearchProcedure::FindQuestStageSpecByName(goal.MissionTarget);
    return Format(ConstString.UI_QuestStageOnceMore, text, StageSpecNameProcedure::DifficultyOf(stage));
}

std::string DeedText(const std::string& format, const PubRequestSpec& request,
                     const PubActingRequestSpec& goal) {
    const std::string hero = goal.UsingHeroSetID != 0 ? HeroName(goal.UsingHeroSetID) : "";
    switch (goal.MissionType) {
    case PubRareRequestMissionType::Exploration:
        return Format(format, SpotName(goal.MissionTarget), goal.ClearConditionNum, hero);
    case PubRareRequestMissionType::Dungeon: return StageText(format, request, goal, hero);
    default: return Format(format, goal.ClearConditionNum);
    }
}

// Quests that branch, or say nothing of their kind, go by the first kind that their row names.
PubRequestType KindOf(const PubRequestSpec& spec) {
    if (spec.RequestType != PubRequestType::Branch && spec.RequestType != PubRequestType::Nothing)
        return spec.RequestType;
    return spec.RequestTypeCollecting != 0 ? PubRequestType::Collecting
           : spec.RequestTypeActing != 0   ? PubRequestType::Acting
           : spec.RequestTypePlaying != 0  ? PubRequestType::Playing
                                           : PubRequestType::QuestItem;
}

} // namespace

std::string RequestConditionStringMaker::GetClearCondition(const PubRequestSpec& spec, bool isCompleted) {
    const std::string format = Specs().PubRequestConditionLang->FindByName(spec.PubRequestCondition);
    switch (KindOf(spec)) {
    case PubRequestType::Collecting: return ItemsText(format, *spec.CollectingSpec, isCompleted);
    case PubRequestType::Acting: return DeedText(format, spec, *spec.ActingSpec);
    case PubRequestType::Playing: return format;
    case PubRequestType::QuestItem: {
        const MainQuestSpec* const quest = QuestGoals::AsMainQuest(spec);
        return quest && quest->QuestItemRequestSpec ? DeedText(format, spec, *quest->QuestItemRequestSpec)
                                                    : "";
    }
    default: return {};
    }
}

std::string RequestConditionStringMaker::GetOpenCondition(const MainQuestSpec& spec) {
    switch (spec.AppearType) {
    case PubRequestAppearType::MainScenario: return {};
    case PubRequestAppearType::StageClear:
        return Format(ConstString.UI_MainQuestOpenCondition_Stage, StageName(spec.RequestLevel));
    default: throw std::invalid_argument("A main quest cannot appear by " + ToText(spec.AppearType));
    }
}

} // namespace inn
