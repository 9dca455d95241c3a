// The button over a peddler. Whoever places it says which store it stands for, and what a click does.
#pragma once

#include "world/markers/ButtonIndicator.h"

#include <cstdint>
#include <functional>

namespace inn {

class PeddlerIndicator : public ButtonIndicator {
public:
    std::int64_t TargetStoreId = 0;
    std::function<void(std::int64_t storeId)> OnClickedAction;

    void OnClicked() override;
};

} // namespace inn
