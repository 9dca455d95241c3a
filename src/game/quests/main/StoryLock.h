// Lies on a button while the story keeps closed what that leads to: UI2/Parts/StoryLock. The button can still
// be pressed, and then says which quest opens it.
#pragma once

#include "engine/core/Component.h"
#include "quests/main/ContentLocks.h"

namespace inn {

class StoryLock : public Component {
public:
    MainQuestLockContentType Content = MainQuestLockContentType::Invalid; // which is always open
    Ref<Object> Lock;

    void OnCreate() override { OnUpdate(); }
    void OnUpdate() override;
};

} // namespace inn
