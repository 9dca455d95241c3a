// A button that brings an account here from another device, for a title that offers this by itself.
#pragma once

#include "engine/core/Component.h"
#include "foundation/Names.h"
#include "wire/types/Accounts.h"

namespace inn {

class DataTransferButtonControl : public Component {
public:
    void Show(PlatformTypes platform);
    void Hide() { Owner().SetActive(false); }
    void OnClicked();

private:
    PlatformTypes platformType = PlatformTypes::GOOGLE;
};

} // namespace inn
