// Tells that a mission or an achievement is reached.
#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "ui/banners/UiSlidingMessage.h"

namespace inn {

struct QuestSpec;

class UiSysMsgQuestClear : public UiSlidingMessage {
public:
    static void CreateAndPushMessage(const QuestSpec& clearedQuest);

    Ref<Sprite> QuestIcon;
    Ref<Label> QuestClearMessage;
};

} // namespace inn
