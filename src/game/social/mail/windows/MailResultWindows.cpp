/*
 * Shows what collected mails have brought: one window lists sums of money, the other a single item
 * or hero. For money, the results are first added up by currency, and a window is pushed only if a
 * sum came out. For an item or hero, a shared opening step sets the subtitle and shows the window,
 * then the caller fills in the icon.
 */
#include "social/mail/windows/MailResultWindows.h"

#include "app/account/Currencies.h"
#include "app/sound/GlobalEffectSoundManager.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"
#include "ui/icons/StandardIconHandler.h"
#include "ui/icons/StandardIconHolders.h"

#include <map>

namespace inn {

BINDABLE(UIMailBoxGoods, Component, GoodsIcon, ValueLabel);
BINDABLE(UIWinAmountOfGoodsGainedforMailBox, UiWindow, Goods);
BINDABLE(UIWinPopUpGetHeroItemMailBox, UiDialog, IconHolder);

namespace {

// In the order of their rows.
constexpr std::pair<MoneyTypes, CostType> currencies[] = {
    {MoneyTypes::Stamina, CostType::Stamina},
    {MoneyTypes::Gold, CostType::Gold},
    {MoneyTypes::Gem, CostType::Gem},
    {MoneyTypes::Mileage, CostType::Mileage},
    {MoneyTypes::FriendshipPoint, CostType::FriendshipPoint},
    {MoneyTypes::InfiniteCoin, CostType::InfiniteCoin},
};

// Paid gems are added to the plain ones: results of 30 PaidGem and 20 Gem make one Gem sum of 50.
// Results other than money are passed over.
std::vector<std::pair<CostType, std::int64_t>> SumsOf(const List<MailActionResult>& results) {
    std::map<MoneyTypes, std::int64_t> byType;
    for (const MailActionResult& result : results) {
        if (result.ActionType != MailActionTypes::IssueMoney)
            continue;
        const auto money = result.GetResult<IssueMoneyResult>();
        byType[money.MoneyType == MoneyTypes::PaidGem ? MoneyTypes::Gem : money.MoneyType] += money.Count;
    }
    std::vector<std::pair<CostType, std::int64_t>> sums;
    // Walks the fixed table and not the map, which would sort by the enum's values. A money type
    // missing from the table gets no row, so a new currency has to be entered there.
    for (const auto& [type, kind] : currencies)
        if (byType.contains(type))
            sums.emplace_back(kind, byType[type]);
    return sums;
}

} // namespace

void UIMailBoxGoods::Init(CostType kind, std::int64_t value) {
    // Create calls this just for the rows it needs; it doesn't touch the others.
    Owner().SetActive(true);
    GoodsIcon->Name = CurrencyOf(kind).Icon;
    ValueLabel->Text = Format("{0:#,##0}", value);
}

void UIWinAmountOfGoodsGainedforMailBox::Create(const List<MailActionResult>& rewardData) {
    const auto sums = SumsOf(rewardData);
    if (sums.empty())
        return;
    const auto window =
        Push<UIWinAmountOfGoodsGainedforMailBox>("UI2/Window/MailBox/WinAmountOfGoodsGainedforMailBox");
    GlobalEffectSoundManager::PlayResultPopUpSound();
    // Sums fill the rows from the first on without gaps. The window needs at least as many rows as
    // there are sums, since at() throws beyond the last.
    for (std::size_t row = 0; const auto& [kind, sum] : sums)
        window->Goods.at(row++)->Init(kind, sum);
    window->Show();
}

UIWinPopUpGetHeroItemMailBox& UIWinPopUpGetHeroItemMailBox::Open(std::string_view subtitle) {
    const auto window = Push<UIWinPopUpGetHeroItemMailBox>("UI2/Window/MailBox/WinPopUpGetHeroItemMailBox");
    window->MessageLabel->Text = subtitle;
    window->Show();
    return *window;
}

void UIWinPopUpGetHeroItemMailBox::Create(const ItemPtr& item) {
    Open(ConstString.UI_GetItemFromMail).IconHolder->Icon().UpdateFrom(item);
}

void UIWinPopUpGetHeroItemMailBox::Create(const std::shared_ptr<HeroData>& hero) {
    Open(ConstString.UI_GetHeroFromMail).IconHolder->Icon().UpdateFrom(hero);
}

} // namespace inn
