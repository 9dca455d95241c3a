#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/heroes/HeroSpecManager.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/items/ItemInstance.h"
#include "data/shop/CashShopSpecManager.h"
#include "data/texts/ConstString.h"
#include "foundation/time/TimeManager.h"
#include "heroes/HeroDataManager.h"
#include "heroes/screens/collection/UiWinHeroSelection.h"
#include "quests/main/MainQuestDataManager.h"
#include "shell/menu/MenuControl.h"
#include "shell/topbar/MainTopPanel.h"
#include "shop/CurrencyCodeMapper.h"
#include "shop/GoodsGainedWindows.h"
#include "shop/cashshop/Buying.h"
#include "shop/cashshop/CashShopDataManager.h"
#include "shop/cashshop/windows/ShopWindows.h"
#include "shop/cashshop/windows/UICashShopItem.h"
#include "shop/gacha/UIWinPopUpGachaCostSelect.h"
#include "shop/infinite/UiWinInfiniteShop.h"
#include "social/mail/MailBox.h"
#include "tests/game/shop/Reveals.h"
#include "tests/game/support/GameFixture.h"
#include "ui/icons/StandardIconHolders.h"

namespace inn {
namespace {

constexpr int adGems = 1101, adParcel = 1102, subscription = 1103, openingDay = 1201, oneHero = 2101,
              elevenHeroes = 2102, oneCrate = 2103, elevenCrates = 2104, adHero = 2105, goldHeap = 2202,
              chosenHero = 2402;

class Shops : public GameFixture {
protected:
    static const CashShopSpec& Product(int index) {
        return *Specs().CashShopSpecManager->GetCashShopSpecByIndex(index);
    }
    template <class Row = UICashShopItem> Row& RowOf(int index) {
        for (const Ref<Row>& row : TopWindow()->Owner().GetAllInChildren<Row>())
            if (row->ConnectedData.Spec == &Product(index))
                return *row;
        throw std::runtime_error(Format("No row shows product {0}", index));
    }
    void Buy(int index) {
        TapOn(*RowOf<ProductRow>(index).PurchaseButton);
        Confirm();
    }
    int AwaitCards() {
        AdvanceUntil([this] { return IsRevealed(TopWindow()); });
        return static_cast<int>(TopWindow()->Owner().GetAllInChildren<StandardIconHandler>().size());
    }
    void OpenJewelShop(JewelShopPageType page) {
        UiWinJewelShop::Create(page);
        Settle();
    }
    int ShopMails() {
        Player().MailBox->UpdateNow();
        Settle();
        return static_cast<int>(
            std::ranges::count_if(Player().MailBox->MailList, [](const MailInfoViewOnly& mail) {
                return mail.MailType.Value().starts_with("MailType_Shop");
            }));
    }
    static AccountData& Account() { return Player().AccountData; }
};

TEST_F(Shops, DrawHeroesAndEquipmentForFreeAndForGems) {
    EnterInn();
    const int heroes = Player().HeroManager->HeroCount();
    OpenJewelShop(JewelShopPageType::GachaShop);
    Screenshot("shop-draws");
    EXPECT_EQ(RowOf(oneHero).CostLabel->Text, "Free");
    Buy(oneHero);
    EXPECT_EQ(AwaitCards(), 1);
    EXPECT_EQ(Account().GemCount, 2000);
    Screenshot("shop-one-hero");
    const Object& cards = TopWindow()->Owner();
    EXPECT_NE(cards.Find("NameLabel")->Get<Label>()->Text, "");
    EXPECT_EQ(cards.Find("CostLabel")->Get<Label>()->Text, "60") << "what one more costs";
    TapAndSettle("AgainButtonObject");
    EXPECT_EQ(TextOf("CostValue"), "60");
    TapAndSettle("CancelButton");
    EXPECT_TRUE(RowOf(oneHero).DescLabel->Text.starts_with("Free in 23:59:"));

    for (const auto& [product, cards] : {std::pair(elevenHeroes, 11), {oneCrate, 1}, {elevenCrates, 11}}) {
        Buy(product);
        EXPECT_EQ(AwaitCards(), cards);
        Screenshot(Format("shop-result-{0}", product));
        TapAndSettle("OKButton");
    }
    EXPECT_EQ(Account().GemCount, 2000 - 600 - 400);
    EXPECT_EQ(Account().SummonPoint, 600 + 10 + 110);
    EXPECT_EQ(Player().HeroManager->HeroCount(), heroes + 12);
    ExpectAgreement();

    Account().HeroInventorySize = heroes;
    TapOn(*RowOf(oneHero).PurchaseButton);
    EXPECT_EQ(Message(), ConstString.UI_NotEnoughHeroInventorySizeMsg);
    KillAndStartAgain(); // one side alone knows of the last change
    Settle();
    EXPECT_FALSE(CashShopHelper::CheckCanFreePurchase(Product(oneHero)));
    PassHours(24);
    EXPECT_TRUE(CashShopHelper::CheckCanFreePurchase(Product(oneHero)));
}

TEST_F(Shops, TheFirstHeroIsFreeAndFinishesItsQuest) {
    Seed([](server::Account& account) {
        account.Info.IsShopTutoCleared = false;
        account.Info.gem = 0;
        account.Info.MainQuestInfo.Edit().CurrentQuestIndex = 3;
        account.Info.MainQuestInfo.Edit().CurrentInstanceID = 1;
    });
    EnterInn();
    OpenJewelShop(JewelShopPageType::GachaShop);
    EXPECT_EQ(RowOf(oneCrate).CostLabel->Text, "40");
    TapOn(*RowOf(oneCrate).PurchaseButton);
    ExpectNotice(ConstString.UI_CashShop_FirstHeroFirst);
    EXPECT_EQ(RowOf(oneHero).CostLabel->Text, "Free");
    TapOn(*RowOf(oneHero).PurchaseButton);
    EXPECT_EQ(TextOf("CostValue"), "Free");
    Confirm();
    EXPECT_EQ(AwaitCards(), 1);
    EXPECT_TRUE(Account().IsShopTutoCleared);
    EXPECT_EQ(Account().SummonPoint, 600);
    EXPECT_EQ(Stored().Info.MainQuestInfo->CurrentProgress, 1);
}

TEST_F(Shops, AnEventLowersThePriceOnRowQuestionAndServer) {
    Seed([](server::Account& account) {
        const UTCDateTime now = UTCDateTime::Now();
        EventInfo& events = account.Info.EventInfo.Edit();
        events.GachaDiscountEventInfo = events.HeroGachaProbEventInfo =
            EventTimeInfo{now, now.AddDays(1), 25};
        account.Info.FreePurchaseHistory.Set(oneHero, {now, now.AddDays(1), 24, oneHero});
        account.Info.gem = 50; // enough for the lowered price
    });
    EnterInn();
    PassHours(1); // the events are fetched again first
    UiWinJewelShop::Create(JewelShopPageType::GachaShop);
    EXPECT_FALSE(TopWindow());
    AdvanceUntil([this] { return TopWindow() != nullptr; });
    Settle();
    Screenshot("shop-event");
    EXPECT_EQ(RowOf(oneHero).CostLabel->Text, "45");
    Buy(oneHero);
    EXPECT_EQ(Account().GemCount, 50 - 45);
}

TEST_F(Shops, AskAnewOnceThePriceIsAnother) {
    Seed([](server::Account& account) {
        const UTCDateTime now = UTCDateTime::Now();
        account.Info.EventInfo.Edit().GachaDiscountEventInfo = EventTimeInfo{now, now.AddHours(1), 25};
        account.Info.FreePurchaseHistory.Set(oneHero, {now, now.AddHours(2), 24, oneHero});
    });
    EnterInn();
    OpenJewelShop(JewelShopPageType::GachaShop);
    TapOn(*RowOf(oneHero).PurchaseButton);
    for (const char* const price : {"45", "60"}) {
        EXPECT_EQ(TextOf("CostValue"), price);
        PassHours(1);
        Confirm();
    }
    EXPECT_EQ(Message(), ConstString.UI_CashShop_ConfirmHeroGachaFreePurchaseMsgFormat);
    EXPECT_EQ(Account().GemCount, 2000);
    TapAndSettle("CancelButton");
    EXPECT_EQ(RowOf(elevenHeroes).CostLabel->Text, "600");
}

TEST_F(Shops, SellGoldPackagesAndAChosenHero) {
    EnterInn();
    CommonProcedure::CreateNotEnoughGoldPopUp();
    Settle();
    TapAndSettle("OKButton");
    Screenshot("shop-gold");
    Buy(goldHeap);
    EXPECT_EQ(Account().GoldCount, 500'000 + 16'500);
    TapAndSettle("OKButton");
    TapAndSettle("TicketTabButton");
    Screenshot("shop-tickets");

    TapAndSettle("SummonPointTabButton");
    EXPECT_EQ(RowOf<ProductRow>(chosenHero + 1).PurchaseButton->State(), ButtonState::Disabled);
    TapOn(*RowOf<ProductRow>(chosenHero).PurchaseButton);
    TapOn(*Top<UiWinHeroSelection>().Owner().GetInChildren<StandardIconHandler>());
    const Text chosen = Top<UiWinHeroSelection>().SelectedHeroSpec()->UniqueName;
    TapOn(*Top<UiWinHeroSelection>().OKButton);
    Settle();
    EXPECT_EQ(Message(), ConstString.UI_PurchaseNotification);
    TapAndSettle("OKButton");
    EXPECT_EQ(TextOf("SummonPointLabel"), "200");
    EXPECT_EQ(RowOf<ProductRow>(chosenHero).PackageRepurchaseLabel->Text,
              ConstString.UI_PackageCanBePurchasedEveryWeek);
    Screenshot("shop-summons");
    EXPECT_EQ(ShopMails(), 1);
    EXPECT_EQ(Player().MailBox->MailList.Edit().back().Parameters.At("herouniquename"), chosen);
    PassHours(7 * 24);
    Frame();
    EXPECT_FALSE(RowOf<ProductRow>(chosenHero).Fader->IsActive());
    TapAndSettle("CloseButton");

    CommonProcedure::CreateNotEnoughDungeonTicketPopup();
    Settle();
    TapAndSettle("OKButton");
    Screenshot("shop-packages");
    Buy(openingDay);
    TapAndSettle("OKButton");
    Advance(1.1);
    EXPECT_TRUE(RowOf(openingDay).Fader->IsActive()); // there was one for each account
    EXPECT_EQ(ShopMails(), 3);
    EXPECT_EQ(Account().GemCount, 2000 - 100 - 120);

    // Asked for again, the shop that is open comes to the top.
    UiWinCashShop::Create(ShopPageType::TranscendShop);
    Settle();
    Screenshot("shop-evolution");
    TapAndSettle("CatalystTabButton");
    Screenshot("shop-catalysts");
    TapAndSettle("CloseButton");
    EXPECT_FALSE(TopWindow());
}

TEST_F(Shops, PayForAdvertsThatWereWatchedAndForASubscription) {
    EnterInn();
    MainTopPanel::Instance->OnBuyGemClicked();
    Settle();
    Screenshot("shop-gems");
    EXPECT_EQ(TextOf("RemainCountLabel"), "30 days to collect");
    PassHours(3 * 24);
    Advance(1.1);
    EXPECT_EQ(TextOf("RemainCountLabel"), "27 days to collect") << "three were missed";
    EXPECT_TRUE(SceneObjects().InnBottomMenu->HasNewEvent(MenuItemType::CashShop));
    TapAndSettle("ReceiveButton");
    TapAndSettle("OKButton");
    Advance(1.1);
    EXPECT_EQ(TextOf("RemainCountLabel"), "26 days to collect");
    EXPECT_EQ(RowOf(subscription).SubscriptionArea->ReceiveButton->State(), ButtonState::Disabled);
    EXPECT_FALSE(SceneObjects().InnBottomMenu->HasNewEvent(MenuItemType::CashShop));
    EXPECT_EQ(ShopMails(), 2);

    const auto startAdvert = [this](int product) {
        TapOn(*RowOf(product).AdsButton);
        TapAndSettle("OKButton");
    };
    startAdvert(adGems);
    Screenshot("shop-advert");
    Tap("SkipButton");
    Advance(0.3);
    EXPECT_EQ(ShopMails(), 2);
    startAdvert(adGems);
    AdvanceUntil([] { return Account().GetAdsWatchCount("AdGems") == 1; });
    Settle();
    TapAndSettle("OKButton");
    Advance(1.1);
    EXPECT_EQ(ShopMails(), 3);
    EXPECT_TRUE(RowOf(adGems).AdsCountLabel->Text.ends_with("(1/3)"));
    EXPECT_EQ(RowOf(adGems).AdsButton->State(), ButtonState::Disabled);
    Screenshot("shop-gems-taken");

    PassHours(0.1);
    CashShopConfirmBuyingProcedure::ConfirmBuying(Product(adParcel));
    Settle();
    TapAndSettle("OKButton");
    EXPECT_EQ(ShopMails(), 3 + 3) << "gems, gold and stamina";

    PassHours(0.1);
    OpenJewelShop(JewelShopPageType::GachaShop);
    CashShopConfirmBuyingProcedure::ConfirmBuying(Product(adHero));
    EXPECT_EQ(AwaitCards(), 1);
    TapAndSettle("OKButton");
    EXPECT_FALSE(Account().DoesAdsCountRemain("AdHeroDraw", 1));

    // The server refuses one that comes too soon, and the game gives up on it.
    const UTCDateTime asked = TimeManager::Now();
    CashShopConfirmBuyingProcedure::ConfirmBuying(Product(adGems));
    Settle();
    EXPECT_EQ((TimeManager::Now() - asked).Seconds(), 5); // one before each resend
    EXPECT_EQ(Message(), ConstString.UI_Handle_QuestNotYet);
}

TEST_F(Shops, AProductWithoutAPriceEndsTheGame) {
    EnterInn();
    const_cast<CashShopSpec&>(Product(goldHeap)).UniqueIndex = 9999;
    CashShopCostProcedure::GetAllProductsCost();
    AdvanceUntil([this] { return !givenUp.empty(); }, 5);
    EXPECT_EQ(TakeReports().at(0), "No enter here!");
}

TEST_F(Shops, OpenMimicBoxesForInfiniteCoins) {
    Seed([](server::Account& account) { account.Info.infiniteCoin = 1500; });
    EnterInn();
    UiWinInfiniteShop::Create();
    Settle();
    Screenshot("shop-mimics");
    EXPECT_EQ(TextOf("MinStarLabel") + TextOf("MaxStarLabel"), "3 ~5");
    TapAndSettle("PurchaseButton");
    TapAndSettle("RightButton");
    EXPECT_EQ(AwaitCards(), 3);
    Screenshot("shop-mimic-result");
    TapAndSettle("AgainButtonObject");
    TapAndSettle("RightButton"); // too few are left
    EXPECT_EQ(Account().InfiniteCoinAmount, 500);
}

TEST_F(Shops, SmallWindowsShowWhatTheyAreGiven) {
    EnterInn();
    const ItemPtr blade = Specs().ItemGenSpec->GenerateItemFromIndex(1103);
    const ItemPtr tickets = Specs().ItemGenSpec->GenerateItemFromIndex(6301, 5);
    const auto hero = HeroDataManager::CreateDummyHeroData(Specs().HeroSpec->FindByName("31_Wren_01"), 1);
    const auto look = [this](const char* picture) {
        Settle();
        Screenshot(picture);
        TapAndSettle("OKButton");
    };
    using Goods = UIWinPackageGoodsGained;
    EXPECT_EQ(Goods::CreateMonthlyPackage_QOB(1200, hero, {blade->Pack(), blade->Pack()})
                  ->ItemIconHolders->Owner()
                  .LocalPosition()
                  .x,
              130);
    look("goods-monthly");
    EXPECT_FALSE(Goods::CreateTranscendPackage(5000, {tickets})->HeroIconHolder->Owner().IsSelfActive());
    look("goods-transcend");
    EXPECT_EQ(Goods::CreateClearTicketPackage(50, 10, 30, tickets)->MoneyCountLabel->Text, "10 ×3");
    look("goods-tickets");
    EXPECT_TRUE(UIWinPopUpLuckyShopGoodsGained::Create(tickets)->MessageLabel->Text.ends_with(" ×5"));
    look("goods-one");

    const CashShopSpec* paid = nullptr;
    UIWinPopUpGachaCostSelect::Create(Product(oneHero), Product(goldHeap), [&](auto& spec) { paid = &spec; },
                                      {});
    Settle();
    Tap("UseGoldItem");
    look("goods-cost");
    EXPECT_EQ(paid, &Product(goldHeap));
    EXPECT_EQ(CurrencyCodeMapper::GetSymbol("KRW"), "₩");
    EXPECT_EQ(CurrencyCodeMapper::GetSymbol("XXX"), "");
}

} // namespace
} // namespace inn
