/*
 * Asks at each update whether the content is still locked, and shows the lock to match.
 */
#include "quests/main/StoryLock.h"

#include "engine/core/Bindable.h"

namespace inn {

BINDABLE(StoryLock, Component, Content, Lock);

void StoryLock::OnUpdate() {
    Lock->SetActive(Content != MainQuestLockContentType::Invalid &&
                    ContentUnlockConditionChecker::IsContentLocked(Content, false));
}

} // namespace inn
