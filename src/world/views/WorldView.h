// A view of the main screen that shows what one of the world's cameras sees. Blurred, it keeps the camera's
// last picture.
#pragma once

#include "ui/main/ViewBase.h"
#include "ui/windows/MainUiConnector.h"

namespace inn {

class WorldView : public ViewBase {
public:
    void TurnOffAndBlur() override;
    void TurnOnAndDisableBlur() override;
    void SetViewTexture(const std::shared_ptr<const CameraPicture>& newTexture) override;

protected:
    virtual ScreenType Screen() const = 0;
    engine::Camera& Camera() const;

private:
    Routine WaitAndTurnOffCamera();
};

} // namespace inn
