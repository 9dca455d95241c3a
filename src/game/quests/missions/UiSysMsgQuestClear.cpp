#include "quests/missions/UiSysMsgQuestClear.h"

#include "data/SpecManagers.h"
#include "data/quests/QuestSpec.h"
#include "data/texts/ConstString.h"
#include "data/texts/LangSpecManager.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "foundation/text/Format.h"
#include "ui/banners/UiSystemMessageController.h"
#include "ui/windows/MainUiConnector.h"

namespace inn {

BINDABLE(UiSysMsgQuestClear, UiSlidingMessage, QuestIcon, QuestClearMessage);

static std::string IconOf(const QuestSpec& quest) {
    switch (quest.Type) {
    case QuestTypes::Achievement: return quest.TrophyType;
    case QuestTypes::DailyMission: return "ui_icn_dailyquest _01";
    case QuestTypes::WeeklyMission: return "ui_icn_weekquest_01";
    default: return {};
    }
}

static std::string MessageOf(const QuestSpec& quest) {
    if (quest.Type == QuestTypes::Achievement)
        return Specs().QuestAchievementTitleLang->FindByName(quest.AchieveTitleID);
    return Format(ConstString.UI_MissionClearMessageFormat,
                  Format(Specs().QuestMissionTextLang->FindByName(quest.MissionTextID), quest.ClearValue));
}

void UiSysMsgQuestClear::CreateAndPushMessage(const QuestSpec& clearedQuest) {
    const auto banner = Instantiate<UiSysMsgQuestClear>("UI2/SystemMessage/UiSysMsgQuestClear");
    banner->QuestIcon->Name = IconOf(clearedQuest);
    banner->QuestClearMessage->Text = MessageOf(clearedQuest);
    MainUiConnector::Instance->SystemMessageController->AddSystemMessage(*banner);
}

} // namespace inn
