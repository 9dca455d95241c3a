// Ask before something of the guild's is paid for.
#pragma once

#include "data/texts/ConstString.h"
#include "engine/ui/Sprite.h"
#include "ui/dialogs/UiDialog.h"
#include "wire/types/Shops.h"

namespace inn {

// One of the currencies that the guild's shop takes.
struct GuildShopCurrency {
    static const GuildShopCurrency* Find(CostType type); // null for any other

    CostType Type;
    Text InterfaceMessages::* Name;
    Text InterfaceMessages::* Shortage;
};

class GuildPriceDialog : public UiDialog {
public:
    Ref<Label> CostLabel;

    void OnClicked_Confirm() { Answer(okHandler); }
    void OnClicked_Cancel() { Answer(cancelHandler); }

protected:
    void Ask(int cost, std::string_view message, CallbackDelegate onOk, CallbackDelegate onCancel);

private:
    CallbackDelegate okHandler, cancelHandler;
};

// For the player's own money, of which the caller knows that there is enough.
class UiWinSimpleConfirmUseGuildPoint : public GuildPriceDialog {
public:
    static void Create(CostType costType, int cost, std::string_view message, CallbackDelegate okHandler,
                       CallbackDelegate cancelHandler = {});

    Ref<Label> UseMessageTemplateLabel;
    Ref<Sprite> CostSprite;
};

// For the guild's points. Where it has too few the button is grey, and says so.
class UiWinSimpleConfirmUseGuildGem : public GuildPriceDialog {
public:
    static void Create(int cost, std::string_view message, CallbackDelegate okHandler,
                       CallbackDelegate cancelHandler = {});

    Ref<Sprite> ConfirmButtonSprite;

    void OnOpenEvent(bool isByRefresh) override;
    void CheckConditions();

private:
    bool CanPay() const;

    int price = 0;
};

// For tokens, which the caller has counted.
class UiWinSimpleConfirmUseGuildToken : public GuildPriceDialog {
public:
    static void Create(int cost, std::string_view message, CallbackDelegate okHandler,
                       CallbackDelegate cancelHandler = {});
};

} // namespace inn
