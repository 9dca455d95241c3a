// Tells that the account has reached a new level.
#pragma once

#include "engine/ui/Label.h"
#include "ui/banners/UiSystemMessageBase.h"

namespace inn {

class UiSysMsgLevelUp : public UiSystemMessageBase {
public:
    static Ref<UiSysMsgLevelUp> CreateAndPushMessage(int newLevel, std::function<void()> hideEvent = {});

    Ref<Object> UIContents, Line; // one of the two is shown
    Ref<Object> EffectParent;
    Ref<Label> Level;

    void Show() override;
    void OnUpdate() override { ShowBoardOrLine(*UIContents, *Line); }
};

} // namespace inn
