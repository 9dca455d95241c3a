#include "quests/banners/UiSysMsgRequestClear.h"

#include "app/account/PlayerData.h"
#include "data/quests/QuestGoals.h"
#include "data/stages/StageSpecNameProcedure.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "facilities/pub/PubRequestDataManager.h"
#include "ui/banners/UiSystemMessageController.h"
#include "ui/windows/MainUiConnector.h"

namespace inn {

BINDABLE(UiSysMsgRequestClear, UiSlidingMessage, RequestIcon, RequestClearMessage);

void UiSysMsgRequestClear::CreateAndPushMessage(const StageSpec& spec) {
    CreateAndPushMessage(
        Format(ConstString.UI_DungeonStageClearedNotiMsg, StageSpecNameProcedure::FindUiName(spec)));
}

void UiSysMsgRequestClear::CreateAndPushMessage(const PubRequestSpec& clearedRequest) {
    Player().PubRequestDataManager->SetNewIcon();
    CreateAndPushMessage(QuestGoals::AsMainQuest(clearedRequest) ? ConstString.UI_CompletedScenarioQuest
                                                                 : ConstString.UI_CompletedPubQuest);
}

void UiSysMsgRequestClear::CreateAndPushMessage(const AdventQuestSpec&) {
    CreateAndPushMessage(ConstString.UI_CompletedAdventQuest);
}

void UiSysMsgRequestClear::CreateAndPushMessage(std::string_view message) {
    const auto banner = Instantiate<UiSysMsgRequestClear>("UI2/SystemMessage/UiSysMsgRequestClear");
    if (!banner)
        return;
    banner->RequestClearMessage->Text = message;
    MainUiConnector::Instance->SystemMessageController->AddSystemMessage(*banner);
}

} // namespace inn
