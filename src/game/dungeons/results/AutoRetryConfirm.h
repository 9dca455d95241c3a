// Asks before a stage is fought on repeat, and says for how many runs the stamina lasts.
#pragma once

#include "engine/ui/Label.h"
#include "ui/windows/UiWindow.h"

#include <functional>

namespace inn {

struct ScenarioDungeonStageSpec;

class UiWinPopUpScenarioDungeonAutoRetryConfirm : public UiWindow {
public:
    // The handler enters the stage, and switches the retry on.
    static Ref<UiWinPopUpScenarioDungeonAutoRetryConfirm> Create(const ScenarioDungeonStageSpec& targetSpec,
                                                                 std::function<void()> okHandler);
    void OnClickedStart();
    void OnOpenEvent(bool isByRefresh) override;

private:
    Ref<Label> CountLabel, StaminaCountLabel;
    const ScenarioDungeonStageSpec* targetSpec = nullptr;
    std::function<void()> okHandler;
    int retryCount = 0;
};

} // namespace inn
