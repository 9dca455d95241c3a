// Tells that a stage is cleared, or that a quest or a commission has reached its goal.
#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "ui/banners/UiSlidingMessage.h"

#include <string_view>

namespace inn {

struct AdventQuestSpec;
struct PubRequestSpec;
struct StageSpec;

class UiSysMsgRequestClear : public UiSlidingMessage {
public:
    static void CreateAndPushMessage(const StageSpec& spec);
    static void CreateAndPushMessage(const PubRequestSpec& clearedRequest); // and the pub gets its mark
    static void CreateAndPushMessage(const AdventQuestSpec& clearedRequest);
    static void CreateAndPushMessage(std::string_view message);

    Ref<Sprite> RequestIcon;
    Ref<Label> RequestClearMessage;
};

} // namespace inn
