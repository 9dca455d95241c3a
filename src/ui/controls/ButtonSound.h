// Lets a button be heard when it is pressed.
#pragma once

#include "engine/core/Component.h"
#include "foundation/Names.h"

namespace inn {

class ButtonSound : public Component {
public:
    void OnCreate() override;
};

} // namespace inn
