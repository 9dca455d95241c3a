#include "app/account/Currencies.h"

#include "app/account/AccountData.h"
#include "constants/Looks.h"
#include "constants/Names.h"
#include "data/texts/ConstString.h"
#include "foundation/text/Format.h"

#include <algorithm>
#include <iterator>

namespace inn {

using Messages = InterfaceMessages;
using Remedy = ShortageNotice::Remedy;

constexpr ShortageNotice NotEnoughGold{&Messages::UI_CashShop_MoveToChargePagePopUpMsgFormat, &Messages::Gold,
                                       Remedy::GoldShop};
constexpr ShortageNotice NotEnoughGem{&Messages::UI_CashShop_MoveToChargePagePopUpMsgFormat, &Messages::Gem,
                                      Remedy::GemShop};
constexpr ShortageNotice NotEnoughMileage{&Messages::UI_CashShop_CannotBuyMsg_NotEnoughFormat,
                                          &Messages::Mileage};
constexpr ShortageNotice NotEnoughStamina{&Messages::UI_NotEnoughStaminaDesc, nullptr, Remedy::StaminaRefill};
constexpr ShortageNotice NotEnoughMimicCoin{&Messages::UI_CashShop_CannotBuyMsg_NotEnoughFormat,
                                            &Messages::MimicCoin};
constexpr ShortageNotice NotEnoughFriendshipPoint{&Messages::UI_ShortageFriendshipPoint};
constexpr ShortageNotice NotEnoughDungeonTicket{&Messages::UI_ScenarioDungeon_NotEnoughDungeonTicket, nullptr,
                                                Remedy::PackageShop};

namespace {

constexpr ShortageNotice briefGold{&Messages::NotEnoughGold};
constexpr ShortageNotice briefGem{&Messages::UI_NotEnoughGemSoThenWouldYouWantToBuyGemMsg, nullptr,
                                  Remedy::GemShop};

template <auto Field> std::int64_t In(const AccountData& account) { return account.*Field; }
template <auto Operation> void By(AccountData& account, int amount) { (account.*Operation)(amount); }

using Account = AccountData;

constexpr Currency currencies[]{
    {.Type = CostType::Gold,
     .Balance = &In<&Account::GoldCount>,
     .Use = &By<&Account::UseGold>,
     .Icon = ClientConstants::UI_SpriteName_CoinIcon,
     .Tint = {1, 235 / 255.0f, 4 / 255.0f},
     .Name = &Messages::Gold,
     .ShortName = [] { return std::string("G"); },
     .UseMessage = &Messages::UI_UseGoldMessageTemplate,
     .Shortage = &NotEnoughGold,
     .BriefShortage = &briefGold},
    {.Type = CostType::Gem,
     .Balance = &In<&Account::GemCount>,
     .Use = &By<&Account::UseGem>,
     .Icon = ClientConstants::UI_SpriteName_GemIcon,
     .Tint = ClientConstants::UI_InnCustom_GemColor,
     .Name = &Messages::Gem,
     .ShortName = [] { return ConstString.UI_InnCustom_EnhanceCostTypeGem.Value(); },
     .UseMessage = &Messages::UI_UseGemMessageTemplate,
     .Shortage = &NotEnoughGem,
     .BriefShortage = &briefGem},
    // Only what was bought counts, but it leaves the same purse.
    {.Type = CostType::PaidGem,
     .Balance = &In<&Account::ChargedGemCount>,
     .Use = &By<&Account::UseGem>,
     .Icon = ClientConstants::UI_SpriteName_GemIcon,
     .UseMessage = &Messages::UI_UseGemMessageTemplate,
     .Shortage = &NotEnoughGem},
    {.Type = CostType::Mileage,
     .Balance = &In<&Account::Mileage>,
     .Use = &By<&Account::UseMileage>,
     .Icon = ClientConstants::UI_SpriteName_MileageIcon,
     .Name = &Messages::Mileage,
     .UseMessage = &Messages::UI_UseMileageMessageTemplate,
     .Shortage = &NotEnoughMileage},
    {.Type = CostType::Stamina,
     .Balance = [](const Account& account) -> std::int64_t { return account.Stamina; },
     .Use = &By<&Account::UseStamina>,
     .Icon = ClientConstants::UI_SpriteName_Stamina,
     .Name = &Messages::Stamina,
     .Shortage = &NotEnoughStamina},
    {.Type = CostType::FriendshipPoint,
     .Balance = [](const Account& account) { return account.FriendshipPoint(); },
     .Use = &By<&Account::UseFriendshipPoint>,
     .Icon = ClientConstants::UI_SpriteName_FriendshipPoint,
     .Name = &Messages::FriendshipPoint},
    {.Type = CostType::InfiniteCoin,
     .Balance = &In<&Account::InfiniteCoinAmount>,
     .Use = &By<&Account::UseInfiniteCoin>,
     .Icon = ClientConstants::UI_SpriteName_MimicCoinIcon,
     .Name = &Messages::MimicCoin,
     .UseMessage = &Messages::UI_UseMimicCoinMessageTemplate,
     .Shortage = &NotEnoughMimicCoin},
    {.Type = CostType::Medal,
     .Balance = &In<&Account::GameRoomMedal>,
     .Use = &By<&Account::UseGameRoomMedal>,
     .Icon = "medalicon",
     .Name = &Messages::Medal,
     .UseMessage = &Messages::UI_UseMedalMessageTemplate},
    // Watching one is the payment.
    {.Type = CostType::Ads, .Use = [](Account&, int) {}},
};

} // namespace

std::string ShortageNotice::ToText() const {
    return Name ? Format(ConstString.*Message, ConstString.*Name) : (ConstString.*Message).Value();
}

const Currency& CurrencyOf(CostType type) {
    static constexpr Currency unknown;
    const auto found = std::ranges::find(currencies, type, &Currency::Type);
    return found == std::end(currencies) ? unknown : *found;
}

} // namespace inn
