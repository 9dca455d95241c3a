#include "quests/tutorial/TutorialManager.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/constants/TutorialNames.h"
#include "data/formulas/HeroGrowth.h"
#include "data/heroes/HeroSpecManager.h"
#include "data/skills/SkillSpecManager.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "quests/main/MainQuestDataManager.h"
#include "quests/tutorial/guides/TutorialHeroSkillActivator.h"
#include "quests/tutorial/guides/TutorialIndicator.h"
#include "quests/tutorial/guides/TutorialSimpleBoxDescUiController.h"
#include "quests/tutorial/guides/TutorialSwipe.h"
#include "shell/topbar/MainTopPanel.h"
#include "world/actors/HeroActor.h"
#include "world/levels/LevelDataManager.h"
#include "world/levels/ui/LevelBaseUI.h"

namespace inn {

BINDABLE(TutorialManager, Component, ClickEater, ClickShieldFader, FlashTexture, BlackTexture, DragHandler,
         SwipeController, ClickIndicatorOnUI, ClickConverterManager, SimpleBoxDescController,
         HeroSkillActivator);

bool TutorialManager::IsPlaying() {
    return GameInstance::Instance && SceneObjects().TutorialManager->IsPlayingTutorial();
}

void TutorialManager::Init(Tutorials tutorials) {
    Owner().SetActive(true);
    SwipeController->Hide();
    SimpleBoxDescController->Init(*this);
    TutorialMap = std::move(tutorials);
    Rest();
}

void TutorialManager::Rest() {
    SetEnabledClickShield(false);
    Owner().SetActive(false);
}

// --- Starting

void TutorialManager::ActivateTutorialObjectAndStart(std::string_view newTutoName,
                                                     std::function<void()> callback) {
    if (newTutoName.empty())
        return;
    TutorialManager& manager = *SceneObjects().TutorialManager;
    manager.Owner().SetActive(true);
    manager.StartTutorial(newTutoName);
    if (callback)
        manager.SetCallback(std::move(callback));
}

void TutorialManager::ActivateTutorialObjectAndStartAfterSeconds(std::string_view newTutoName,
                                                                 float delayInS) {
    if (newTutoName.empty())
        return;
    TutorialManager& manager = *SceneObjects().TutorialManager;
    manager.Owner().SetActive(true);
    manager.SetEnabledClickShield(true);
    manager.Start(manager.DelayAndStartTutorial(std::string(newTutoName), delayInS));
}

Routine TutorialManager::DelayAndStartTutorial(std::string newTutoName, float delayInS) {
    co_await Seconds(delayInS);
    ActivateTutorialObjectAndStart(newTutoName);
    if (!isPlayingTutorial)
        Rest();
}

void TutorialManager::StartTutorial(std::string_view newTutoName) {
    const auto builder = TutorialMap.find(newTutoName);
    if (builder == TutorialMap.end()) {
        if (isPlayingTutorial) {
            Player().MainQuestDataManager->CheckNewMainQuest();
            EndTutorial();
        }
        return;
    }
    currentTutorialName = builder->first;
    currentTutorial = builder->second();
    if (!std::exchange(isPlayingTutorial, true))
        SetEnabledClickShield(true);
    sequenceIndex = 0;
    DoCurrentSequenceAction();
    // The player has not been asked for a name yet.
    if (currentTutorialName == TutorialNames::IntroTutorial ||
        currentTutorialName == TutorialNames::PortalTutorial)
        MainTopPanel::Instance->AccountNameLabel->Text = "????";
}

// --- From step to step

void TutorialManager::DoCurrentSequenceAction() {
    // A copy, since a step may start the next tutorial.
    if (const auto step = currentTutorial.GetSequenceAction(sequenceIndex))
        step();
    else
        EndTutorial();
}

void TutorialManager::CurrentSequenceActionCompleted() {
    ++sequenceIndex;
    DoCurrentSequenceAction();
}

void TutorialManager::EndTutorial() {
    List<Text>& cleared = Player().AccountData.ClearedTutorialNames;
    if (isPlayingTutorial && !cleared.Contains(currentTutorialName))
        cleared.Add(currentTutorialName);
    isPlayingTutorial = false;
    currentTutorialName.clear();
    Rest();
    if (const auto ended = std::exchange(callback, {}))
        ended();
}

// --- The opening battle

void TutorialManager::SetVisibleInnNameUI(bool isVisible) {
    Player().LevelManager->ForEachLevelData([isVisible](const LevelData& level) {
        if (level.LevelUi)
            level.LevelUi->Owner().SetActive(isVisible);
    });
}

void TutorialManager::InitHeroSkill(SkillInfo& skill, const HeroSpec& spec) {
    skill = CommonCalculator::GetSkillsOfHero(spec, 1);
    std::erase_if(skill.ActiveSkillNames.Edit(),
                  [](const Text& name) { return !Specs().SkillSpec->FindByNameAndLevel(name, 1); });
}

std::shared_ptr<HeroData> TutorialManager::CreateIntroHero(std::string_view uniqueName,
                                                           std::int64_t instanceID) {
    SkillInfo skill;
    InitHeroSkill(skill, Specs().HeroSpec->FindByName(uniqueName));
    return Player().HeroManager->CreateHeroDataWithoutActor(uniqueName, instanceID, /*level=*/1, /*exp=*/0,
                                                            /*reinforceLevel=*/0, skill, /*isHired=*/false,
                                                            /*isLocked=*/false, /*forTutorial=*/true);
}

bool TutorialManager::IsIntroBossActor(const HeroActor& actor) {
    return actor.HeroData->HeroSpec->UniqueName == "Tutorial_Boss_01";
}

bool TutorialManager::IsIntroBattleBossSpecialSkill(const HeroActor& actor, const SkillSpec& skillSpec) {
    return IsIntroBossActor(actor) && skillSpec.UiNameId == "Tutorial_Boss_01_Skill_01";
}

} // namespace inn
