#include "world/views/ViewBase.h"

#include "constants/Numbers.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "engine/platform/Screen.h"

namespace inn {

BINDABLE(ViewBase, Component, Texture);

int ViewBase::Height() {
    const Screen& screen = *Engine::Current().Platform().Screen;
    return static_cast<int>(static_cast<float>(screen.Height()) / static_cast<float>(screen.Width()) * Width);
}

void ViewBase::ShowPicture(const std::shared_ptr<const CameraPicture>& picture) {
    constexpr int shownWidth = ClientConstants::ScreenTargetWidth;
    const Screen& screen = *Engine::Current().Platform().Screen;
    Texture->Picture = picture;
    Texture->Size = {shownWidth, shownWidth * screen.Height() / screen.Width()};
}

} // namespace inn
