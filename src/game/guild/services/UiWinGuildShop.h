// The guild's shop. It takes the player's own money; the goods come by mail.
#pragma once

#include "data/guild/GuildSpecs.h"
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "ui/lists/BaseListItem.h"
#include "ui/windows/UiWindow.h"

namespace inn {

class AdvenceListContent;
class LayerTabController;

class UiGuildShopListItem : public BaseListItem {
public:
    static std::string_view CostTypeToSpriteName(CostType costType); // empty for what the shop does not take

    Ref<Sprite> Icon, CostSprite, PurchaseButton;
    Ref<Label> ProductTitleLabel, ProductDescLabel, CostLabel;
    Ref<Object> Fader; // covers the row at its limit

    void Init(const GuildShopSpec& product);
    void OnSetItemData(int, ListEntry entry) override { Init(*entry.As<const GuildShopSpec*>()); }
    void OnClicked_PurchaseButton();

private:
    const GuildShopSpec* spec = nullptr;
};

class UiWinGuildShopNormalShop : public Component {
public:
    Ref<AdvenceListContent> ProductList;

    void Refresh();
};

// The page for goods that only a master may buy. There are none, and the window keeps it hidden.
class UiWinGuildShopMasterShop : public Component {
public:
    void Refresh() {}
};

class UiWinGuildShop : public UiWindow {
public:
    static Ref<UiWinGuildShop> Create();

    Ref<LayerTabController> TabController;
    Ref<UiWinGuildShopNormalShop> NormalShopTab;
    Ref<UiWinGuildShopMasterShop> MasterShopTab;

    void Refresh() override;
    void OnClicked_MoreInfoButton();
};

} // namespace inn
