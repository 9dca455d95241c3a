// The buttons over the seat of honor, with a name.
#pragma once

#include "engine/ui/Label.h"
#include "world/markers/ButtonIndicator.h"

namespace inn {

class HonorSeatIndicator : public ButtonIndicator {
public:
    Ref<Label> NameLabel; // below the main sprite, with which it shows and hides

    void SetName(std::string_view name);
};

class HonorArenaWinnerIndicator : public HonorSeatIndicator {
public:
    void OnClicked() override; // shows the winner's party
};

class HonorArenaEmptyWinnerIndicator : public HonorSeatIndicator {
public:
    void OnClicked() override;
};

} // namespace inn
