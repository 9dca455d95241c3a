// The gauge below a floor's sign, from the start of its raising until that is collected or cancelled. Its
// button finishes the work at once.
#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/ProgressBar.h"
#include "foundation/Names.h"
#include "wire/types/Levels.h"

namespace inn {

struct LevelData;

class FloorReinforceLevelUI : public Component {
public:
    static FloorReinforceLevelUI& Of(const LevelData& floor); // of the inn

    Ref<Object> Contents, ImmediateButtonObject;
    Ref<engine::ProgressBar> ProgressBar;
    Ref<Label> ProgressLabel;

    void Show();
    void Hide();
    void OnImmediateCompleteButtonClicked();

    void OnUpdate() override;

private:
    LevelType FloorType() const;
    void SetRunning(bool isRunning);

    bool needUpdateGauge = false;
};

} // namespace inn
