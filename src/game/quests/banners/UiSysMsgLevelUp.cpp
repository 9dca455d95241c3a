#include "quests/banners/UiSysMsgLevelUp.h"

#include "app/GameInstance.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "foundation/text/Format.h"
#include "ui/banners/UiSystemMessageController.h"
#include "ui/windows/MainUiConnector.h"
#include "world/effects/EffectProcedure.h"

namespace inn {

BINDABLE(UiSysMsgLevelUp, UiSystemMessageBase, UIContents, Line, EffectParent, Level);

Ref<UiSysMsgLevelUp> UiSysMsgLevelUp::CreateAndPushMessage(int newLevel, std::function<void()> hideEvent) {
    const auto banner = Instantiate<UiSysMsgLevelUp>("UI2/SystemMessage/UiSysMsgLevelUp");
    if (!banner)
        return banner;
    banner->Level->Text = Format(ConstString.UI_LevelUp_LevelTextFormat, newLevel);
    banner->HideEventHandler = std::move(hideEvent);
    MainUiConnector::Instance->SystemMessageController->AddSystemMessage(*banner);
    return banner;
}

void UiSysMsgLevelUp::Show() {
    Grow(*UIContents);
    if (GameInstance::Instance)
        EffectProcedure::CreateLevelUpEffect(EffectParent->Position());
}

} // namespace inn
