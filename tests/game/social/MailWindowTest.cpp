#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "data/texts/ConstString.h"
#include "foundation/time/TimeManager.h"
#include "heroes/HeroData.h"
#include "shop/gacha/GachaPresentationManager.h"
#include "social/mail/MailActionProcessors.h"
#include "social/mail/MailBox.h"
#include "social/mail/MailBoxItemTemplateProcessor.h"
#include "social/mail/windows/MailResultWindows.h"
#include "social/mail/windows/UiWinMailBox.h"
#include "tests/game/shop/Reveals.h"
#include "tests/game/support/GameFixture.h"
#include "ui/icons/StandardIconHandler.h"
#include "ui/icons/StandardIconHolders.h"

namespace inn {
namespace {

class MailWindow : public GameFixture {
protected:
    bool IsMarked() { return Find("NewMailArrived").IsActive(); }
    UiWinRewardMailTab& ParcelsPage() { return *Top<UiWinMailBox>().RewardMailTab; }
    int Parcels() { return ParcelsPage().MailListContents->GetDataLength(); }
    void Show(const List<MailInfoViewOnly>& mails) {
        Player().MailBox->MailList = mails;
        TopWindow()->Refresh();
        Settle();
    }
};

TEST_F(MailWindow, HandsOutTheWelcomeAtOnceAndOneByOne) {
    EnterInn();
    Settle();
    const server::Account before = Stored();
    EXPECT_TRUE(IsMarked());
    Screenshot("mail-button");
    TapAndSettle("MailButton");
    EXPECT_EQ(Parcels(), 4);
    EXPECT_EQ(TextOf("ExpiryLabel"), "7d left");
    const auto blade = Player().MailBox->MailList[2];
    EXPECT_EQ(MailBoxItemTemplateProcessor::GenerateMailBoxItemData(blade).Message,
              "Guard's Longsword\nWelcome to your new inn");
    Screenshot("mail-parcels");

    TapAndSettle("ReceiveAllFriendship");
    EXPECT_EQ(Message(), ConstString.UI_MailBox_NoMail);
    TapAndSettle("OKButton");
    TapAndSettle("ReceiveAll");
    const auto& goods = Top<UIWinAmountOfGoodsGainedforMailBox>().Goods;
    EXPECT_EQ(goods[0]->ValueLabel->Text, "5,000");
    EXPECT_EQ(goods[1]->ValueLabel->Text, "100");
    Screenshot("mail-money");
    TapAndSettle("ConfirmButton");
    Screenshot("mail-rest");

    for (const int left : {2, 1}) {
        ASSERT_EQ(Parcels(), left);
        EXPECT_TRUE(ParcelsPage().UnwrapHint->IsActive()) << "It says why they are still here.";
        TapAndSettle("ActionButton");
        if (SceneObjects().GachaPresentationManager->IsStarted()) { // the blade
            AdvanceUntil([this] { return IsRevealed(TopWindow()); });
            Screenshot("mail-equipment");
            TapAndSettle("OKButton");
            continue;
        }
        EXPECT_EQ(Top<UIWinPopUpGetHeroItemMailBox>().MessageLabel->Text, ConstString.UI_GetItemFromMail);
        Screenshot("mail-item");
        TapAndSettle("OKButton");
    }
    EXPECT_EQ(Parcels(), 0);
    EXPECT_FALSE(ParcelsPage().UnwrapHint->IsActive());
    EXPECT_FALSE(IsMarked());
    EXPECT_EQ(Stored().Info.gold, before.Info.gold + 5000);
    EXPECT_EQ(Stored().Info.EquipItemInventory.Count(), before.Info.EquipItemInventory.Count() + 1);

    // A hero joins as it is shown. The welcome has none, so that the server knows nothing of this one.
    HeroInfo hero = before.Info.HeroInventory.begin()->second;
    hero.InstanceID = 77;
    hero.EquipmentsPacked.Edit().assign(hero.EquipmentsPacked.Count(), {});
    MailActionRewardProcessor::Process(
        Empty, {MailActionResult{MailActionTypes::IssueHeroAction, 19, RawJson::Of(List<HeroInfo>{hero})}});
    AdvanceUntil([this] { return IsRevealed(TopWindow()); });
    EXPECT_EQ(TopWindow()->Owner().GetInChildren<StandardIconHandler>()->TargetHeroData()->InstanceID, 77);
    ExpectToDiffer("heroes");
    TapAndSettle("OKButton");

    // One of an unknown type runs out while the player looks at it.
    Show({MailInfoViewOnly{.ID = 20, .MailType = "New", .ExpireTime = TimeManager::Now().AddHours(2.1)}});
    EXPECT_TRUE(TextOf("ExpiryLabel").starts_with("02:0"));
    PassHours(3);
    Settle();
    EXPECT_EQ(TextOf("ExpiryLabel"), "[FF0000]00:00:00[-]");
    EXPECT_FALSE(IsInReach("ActionButton"));

    const auto letter = [](std::int64_t id, const char* title, bool isLocked) {
        return MailInfoViewOnly{.ID = id,
                                .SenderName = "Hans",
                                .MailType = "MailType_TextMail",
                                .Parameters = {{"title", title}},
                                .TextMailRead = isLocked,
                                .IsLocked = isLocked};
    };
    TapAndSettle("LettersTab");
    Screenshot("mail-no-letters");
    Show({letter(21, "Keep this", true), letter(22, "[FF0000]Hello {1}", false)});
    EXPECT_EQ(TextOf("MessageLabel"), "[FF0000]Hello {1}\nfrom Hans");
    EXPECT_TRUE(IsMarked());
    Screenshot("mail-letters");
    TapAndSettle("DeleteButton");
    TapAndSettle("OKButton");
    EXPECT_EQ(Message(), ConstString.UI_DeleteTextMailCompletedMsg);
    TapAndSettle("OKButton");
    EXPECT_FALSE(IsMarked());
    TapAndSettle("DeleteAll");
    EXPECT_EQ(Message(), ConstString.UI_NoCandidateDeleteTextMailMsg);
}

} // namespace
} // namespace inn
