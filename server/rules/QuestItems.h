// Some main quests hand out items of their own, with which their work is done in place of its materials.
#pragma once

#include "server/accounts/Account.h"
#include "wire/types/Quests.h"

namespace inn {
struct PubQuestItemRequestSpec;
}

namespace inn::server {

// Those of the running main quest, while it still waits for work of that kind; or null. Its MissionTarget
// says which work. Ask before the work is reported.
const PubQuestItemRequestSpec* QuestItemsFor(const Account& account, PubRareRequestMissionType type);

} // namespace inn::server
