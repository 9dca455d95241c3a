// Lets the people of the main quest speak when their moment has come. Where they have nothing to say, or have
// said it, there is no window and the callback runs inside the call.
#pragma once

#include "engine/core/Ref.h"
#include "wire/types/Quests.h"

#include <functional>
#include <string_view>

namespace inn {

class UiWinStoryPlayer;
struct MainQuestSpec;

struct MainQuestDialogProcedure {
    // Only a running quest speaks, but for its opening and its closing words. Fights always wait for it.
    static Ref<UiWinStoryPlayer> ShowDialog(const MainQuestSpec* spec, MainQuestDescType type,
                                            bool needToStop = false,
                                            std::function<void()> callbackAfterClosed = {});
    // Of the current quest.
    static Ref<UiWinStoryPlayer> ShowDialog(MainQuestDescType type);
    // Only in the stage that the running quest asks for.
    static Ref<UiWinStoryPlayer> ShowDialogInScenarioDungeon(MainQuestDescType type,
                                                             std::string_view dungeonUniqueName,
                                                             std::function<void()> completeCallback);
};

} // namespace inn
