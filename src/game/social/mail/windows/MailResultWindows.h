// What the player is shown of the mails just collected.
#pragma once

#include "engine/ui/Sprite.h"
#include "items/Items.h"
#include "ui/dialogs/UiDialog.h"
#include "wire/Social.h"

#include <memory>
#include <vector>

namespace inn {

class HeroData;
class StandardIconDefaultHolder;

class UIMailBoxGoods : public Component {
public:
    Ref<Sprite> GoodsIcon;
    Ref<Label> ValueLabel;

    void Init(CostType kind, std::int64_t value);
};

// The money among the results, summed up by currency.
class UIWinAmountOfGoodsGainedforMailBox : public UiWindow {
public:
    static void Create(const List<MailActionResult>& rewardData); // opens nothing where there is none

    std::vector<Ref<UIMailBoxGoods>> Goods; // a row for each currency that there is
};

class UIWinPopUpGetHeroItemMailBox : public UiDialog {
public:
    static void Create(const ItemPtr& item);
    static void Create(const std::shared_ptr<HeroData>& hero);

    Ref<StandardIconDefaultHolder> IconHolder;

private:
    static UIWinPopUpGetHeroItemMailBox& Open(std::string_view subtitle);
};

} // namespace inn
