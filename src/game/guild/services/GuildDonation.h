// Giving gems and gold to the guild, for tokens.
#pragma once

#include "engine/ui/Label.h"
#include "ui/windows/UiWindow.h"
#include "wire/types/Shops.h"

#include <functional>

namespace inn {

class ValueSelector;

// An amount of the player's money, from 0 upwards in whole steps: UI2/Window/Guild/AmountStepper. The first
// step is always offered; the server refuses it where the player lacks it.
class GuildAmountStepper : public Component {
public:
    Ref<ValueSelector> Selector;
    Ref<Label> CountLabel;

    void Begin(CostType currency, int step, std::function<void()> onChanged);
    int Amount() const;

private:
    void ShowAmount();

    int step = 0;
};

class UiWinPopUpGuildDonate : public UiWindow {
public:
    static void Create();

    Ref<GuildAmountStepper> Gems, Gold;
    Ref<Label> GuildTokenLabel;
    Ref<Sprite> ConfirmButton; // grey while nothing is given

    void OnClicked_DonateButton();

private:
    void UpdateGuildMoney();
};

class UiWinPopUpGuildDonateResult : public UiWindow {
public:
    static void Create(int guildTokenAmount);

    Ref<Label> GuildTokenAmountLabel;
};

} // namespace inn
