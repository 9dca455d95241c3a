// The inn, as the main screen shows it.
#pragma once

#include "world/views/WorldView.h"

namespace inn {

class InnView : public WorldView {
public:
    void TurnOnView() override;
    void TurnOffView() override;
    void TurnOnUI() override;
    void TurnOffUI() override;
    void TurnOffAndBlur() override;
    void TurnOnAndDisableBlur() override;

    // Keeps the inn sharp while something there has to be seen. What is asked for meanwhile comes after.
    void BlockTurnOffAndBlurRequest();
    void ReleaseTurnOffAndBlurBlock();

protected:
    ScreenType Screen() const override { return ScreenType::Inn; }

private:
    bool isBlurred = false; // or is to be, once nothing holds it back
    bool isBlurBlocked = false;
};

} // namespace inn
