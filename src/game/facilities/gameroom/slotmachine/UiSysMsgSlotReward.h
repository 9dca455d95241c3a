// The banner of a winning line. The slot machine that has paid hears when it goes, if that is still there.
#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/PictureWidget.h"
#include "engine/ui/Sprite.h"
#include "ui/banners/UiSystemMessageBase.h"

namespace inn {

class SlotMachinePlay;

class UiSysMsgSlotReward : public UiSystemMessageBase {
public:
    enum class TextureType { Face, UiIcon, None }; // None: the icon is a sprite

    static void CreateAndPushMessage(std::string_view message, std::string_view icon, TextureType type,
                                     bool slotOneMoreTime, SlotMachinePlay& slotPlay);

    Ref<Sprite> Icon;
    Ref<PictureWidget> IconTexture;
    Ref<Label> RewardMessage;

    void Show() override;
    void Hide() override;

private:
    Ref<SlotMachinePlay> slotMachinePlay;
    bool slotOneMoreTime = false;
};

} // namespace inn
