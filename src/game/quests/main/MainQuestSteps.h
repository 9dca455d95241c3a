// What follows once the server has started or completed a main quest: the window that names what it opens,
// the opening itself, its dialog and its reward. Each step begins when the window before it closes.
#pragma once

#include "wire/Records.h"

#include <cstdint>
#include <functional>

namespace inn {

struct MainQuestSpec;

struct MainQuestStartProcedure {
    // Key and value are the id and the place of a new floor. An emergency's callback waits for the dialog;
    // any other runs inside the call.
    static void AfterStartQuest(const MainQuestSpec& spec, std::int64_t key, int value,
                                const std::function<void()>& callback);
};

struct MainQuestCompleteProcedure {
    // The callback runs inside the call.
    static void AfterCompleteQuest(const MainQuestSpec& spec, const ClearMainQuestResultInfo& response,
                                   const std::function<void()>& callback);
    // Pays, and shows what it has paid. The story goes on to the next quest when that window closes.
    static void UnpackReward(const MainQuestSpec& spec, const ClearMainQuestResultInfo& response);
};

} // namespace inn
