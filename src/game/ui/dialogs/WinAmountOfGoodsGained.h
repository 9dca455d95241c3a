// Shows what the player has received: how much of which currency.
#pragma once

#include "engine/ui/Sprite.h"
#include "ui/dialogs/UiDialog.h"
#include "wire/types/Shops.h"

namespace inn {

class WinAmountOfGoodsGained : public UiDialog {
public:
    // The handler is called however it closes, just before it leaves.
    static Ref<WinAmountOfGoodsGained> Create(std::string_view message, std::string_view iconName, int count,
                                              CallbackDelegate okHandler = {});
    static Ref<WinAmountOfGoodsGained> Create(std::string_view message, CostType type, int count,
                                              CallbackDelegate okHandler = {});
    static Ref<WinAmountOfGoodsGained> Create(CostType type, int count); // with the usual message

    Ref<Label> CountLabel;
    Ref<Sprite> GoodsIcon;
    CallbackDelegate okHandler;

    void OnClicked_OK() { Answer({}); }
    void OnClosingEvent() override;
};

} // namespace inn
