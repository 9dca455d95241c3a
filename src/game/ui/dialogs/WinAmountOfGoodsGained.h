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

    Ref<Label> CountLabel, NameLabel; // the name only of currencies
    Ref<Sprite> GoodsIcon;
    CallbackDelegate okHandler;

    void OnClicked_OK() { Answer({}); }
    void OnClosingEvent() override;

    // --- Not used by the game yet
    // Each with (message, count, okHandler) or with the count alone.
    static auto CreateGem(auto&&... what) { return Of(CostType::Gem, what...); }
    static auto CreateGold(auto&&... what) { return Of(CostType::Gold, what...); }
    static auto CreateStamina(auto&&... what) { return Of(CostType::Stamina, what...); }
    static auto CreateMileage(auto&&... what) { return Of(CostType::Mileage, what...); }
    static auto CreateMimicCoin(auto&&... what) { return Of(CostType::InfiniteCoin, what...); }

private:
    static Ref<WinAmountOfGoodsGained> Of(CostType type, int count) { return Create(type, count); }
    static Ref<WinAmountOfGoodsGained> Of(CostType type, std::string_view message, int count,
                                          CallbackDelegate okHandler = {}) {
        return Create(message, type, count, std::move(okHandler));
    }
};

} // namespace inn
