// One of the three pictures that the main screen swipes between. MainViewTargetGroupController has them.
#pragma once

#include "engine/core/Component.h"
#include "engine/ui/PictureWidget.h"
#include "engine/world/Camera.h"
#include "foundation/Names.h"

namespace inn {

class ViewBase : public Component {
public:
    static constexpr int Width = 800; // from view to view
    static int Height();              // of the same measure, on this screen

    Ref<PictureWidget> Texture; // what its camera sees

    // Once, when the game can be played.
    virtual void ShowView() {}
    // With its world.
    virtual void TurnOnView() { Owner().SetActive(true); }
    virtual void TurnOffView() { Owner().SetActive(false); }
    // Its own menus.
    virtual void TurnOnUI() {}
    virtual void TurnOffUI() {}
    // A blurred picture stays, and the world is no longer drawn.
    virtual void TurnOffAndBlur() {}
    virtual void TurnOnAndDisableBlur() {}
    // Its camera draws into this from here on.
    virtual void SetViewTexture(const std::shared_ptr<const CameraPicture>& /*newTexture*/) {}

protected:
    // As wide as the interface, and as high as the screen's shape makes it.
    void ShowPicture(const std::shared_ptr<const CameraPicture>& picture);
};

} // namespace inn
