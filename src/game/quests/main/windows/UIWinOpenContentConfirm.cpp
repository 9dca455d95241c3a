#include "quests/main/windows/UIWinOpenContentConfirm.h"

#include "data/SpecManagers.h"
#include "data/formulas/Stages.h"
#include "data/quests/QuestGoals.h"
#include "data/rooms/ExplorationSpecManager.h"
#include "data/texts/ConstString.h"
#include "data/texts/LangSpecManager.h"
#include "data/world/LevelActorSpecManager.h"
#include "engine/core/Bindable.h"
#include "ui/dialogs/InAnyCase.h"
#include "ui/texts/BBCodeProcedure.h"

namespace inn {

BINDABLE(UIWinOpenContentConfirm, UiDialog, IconSprite, OnClicked_OK);

static std::string MessageOf(const MainQuestSpec& quest) {
    const Text& content = quest.OpenContentValue;
    const auto naming = [&quest](const std::string& name) {
        return Format(Specs().PubRequestDescLang->FindByName(quest.OpenContentText), name);
    };
    switch (quest.OpenContentType) {
    case MainQuestOpenContentType::Scenario:
        return naming(Specs().StageNameScenarioLangSpec->FindByName(content));
    case MainQuestOpenContentType::Exploration: {
        const ExplorationSpec& spot = Specs().ExplorationSpec->GetSpec(QuestGoals::SpotNumbered(content));
        return naming(Specs().LocationNameLangSpec->FindByName(spot.UiNameId));
    }
    case MainQuestOpenContentType::Floor:
        return naming(Specs().LevelActorNameLang->FindByName(
            CommonCalculator::GetLevelSpecNameFromInnLevelType(QuestGoals::FloorNamed(content))));
    case MainQuestOpenContentType::LockContent:
        return Format(ConstString.UI_ContentUnlockMsg, Specs().MainQuestContentLang->FindByName(content));
    default: return {};
    }
}

Ref<UIWinOpenContentConfirm> UIWinOpenContentConfirm::Create(const MainQuestSpec& spec,
                                                             CallbackDelegate handler) {
    const std::string message = BBCodeProcedure::RemoveBBCode(MessageOf(spec));
    const auto window = Push<UIWinOpenContentConfirm>("UI2/Window/PopUp/WinOpenContentConfirm");
    window->Say(ConstString.UI_Title_Notice, message);
    window->IconSprite->Name = spec.OpenContentIcon;
    window->OkHandler = InAnyCase(std::move(handler));
    window->AnswerBackKey([&window = *window] { window.OnClicked_OK(); });
    window->Show();
    return window;
}

} // namespace inn
