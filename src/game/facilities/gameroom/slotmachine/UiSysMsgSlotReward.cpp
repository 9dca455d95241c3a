#include "facilities/gameroom/slotmachine/UiSysMsgSlotReward.h"

#include "app/assets/Textures.h"
#include "engine/animation/Tween.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "facilities/gameroom/slotmachine/SlotMachinePlay.h"
#include "ui/banners/UiSystemMessageController.h"
#include "ui/windows/MainUiConnector.h"

namespace inn {

BINDABLE(UiSysMsgSlotReward, UiSystemMessageBase, Icon, IconTexture, RewardMessage);

void UiSysMsgSlotReward::CreateAndPushMessage(std::string_view message, std::string_view icon,
                                              TextureType type, bool slotOneMoreTime,
                                              SlotMachinePlay& slotPlay) {
    const auto banner = Instantiate<UiSysMsgSlotReward>("UI2/SystemMessage/UiSysMsgSlotReward");
    if (!banner)
        return;
    banner->RewardMessage->Text = message;
    banner->ShowingDurationSec = 2;
    banner->MessageType = Kind::SlotReward;
    if (type == TextureType::None)
        banner->Icon->Name = icon;
    else
        banner->IconTexture->Picture = LoadIcon(icon);
    banner->slotOneMoreTime = slotOneMoreTime;
    banner->slotMachinePlay = slotPlay;
    MainUiConnector::Instance->SystemMessageController->AddSystemMessage(*banner);
}

void UiSysMsgSlotReward::Show() {
    constexpr Vec3 hidingPos{300, -450, 0}, showingPos{-150, -450, 0};
    Owner().SetLocalPosition(hidingPos);
    MoveLocalTo(Owner(), showingPos, 0.3f).RealTime();
}

void UiSysMsgSlotReward::Hide() {
    if (slotMachinePlay)
        slotMachinePlay->OnRewardBannerHidden(slotOneMoreTime);
    Owner().Destroy();
}

} // namespace inn
