// The wheel that turns while the server is asked. Its shield lets no finger through.
#pragma once

#include "engine/core/Component.h"
#include "engine/ui/Sprite.h"
#include "foundation/Names.h"

namespace inn {

class UiWindowLoadingIndicator : public Component {
public:
    Ref<Sprite> LoadingIcon;

    void OnUpdate() override;
};

} // namespace inn
