// A view of the main screen that shows what one of the world's cameras sees. Another camera below that one's
// object may draw what lies far behind. Blurred, the view keeps the last picture.
#pragma once

#include "ui/windows/MainUiConnector.h"
#include "world/views/ViewBase.h"

#include <vector>

namespace inn {

class WorldView : public ViewBase {
public:
    void TurnOnView() override;
    void TurnOffView() override;
    void TurnOffAndBlur() override;
    void TurnOnAndDisableBlur() override;
    void SetViewTexture(const std::shared_ptr<const CameraPicture>& newTexture) override;

    // Follows a window that changes its size.
    void OnAfterUpdate() override;

protected:
    virtual ScreenType Screen() const = 0;
    Object& CameraObject() const; // active while it draws

private:
    std::vector<Ref<Camera>> Cameras() const;
    void SetBlur(float blur);
    Routine WaitAndTurnOffCamera();
};

} // namespace inn
