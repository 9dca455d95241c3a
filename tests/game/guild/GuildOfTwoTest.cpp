// Two games share a guild from its founding on. All that either knows of the other has come through the
// server, and nothing is changed there behind their backs. Letters are here too: a first one can be written
// only from a guild's lists.
#include "app/GameInstance.h"
#include "data/formulas/Guild.h"
#include "data/texts/ConstString.h"
#include "foundation/text/Format.h"
#include "guild/GuildFailures.h"
#include "guild/floors/GuildReinforcePopups.h"
#include "guild/joining/UiWinNoGuild.h"
#include "guild/raid/boss/BossPopups.h"
#include "heroes/parties/windows/UIWinPopUpPartyModification.h"
#include "net/NetworkAPI.h"
#include "social/mail/MailBox.h"
#include "social/mail/windows/TextMailWindows.h"
#include "tests/game/guild/GuildFixture.h"
#include "tests/game/support/TwoDevices.h"
#include "ui/lists/UiScrollTextBox.h"

namespace inn {
namespace {

// Plays a guild's life as alternating turns of two accounts, with ChangeDevices between them, so a
// turn starts from what the other left on the server. Small helpers tap through a window or two,
// and the turn methods string them together and check what the player sees. Letters, the vice
// master's office, lent heroes and the boss's remaining life pass from turn to turn, so the order
// in the test cannot change.
class GuildOfTwo : public TwoDevices<GuildFixture> {
protected:
    static constexpr const char *master = "Innkeeper", *member = "Innkeeper2";

    void Found() {
        OpenGuild();
        TapAndSettle("CreateTab");
        Write("NameInput", "Night Owls");
        Taps({"CreateButton", "RightButton", "OKButton"});
    }
    void Join() {
        OpenGuild();
        TapAndSettle("SearchTab");
        Write("GuildNameInput", "Night Owls");
        Taps({"SearchButton", "JoinButton", "OKButton"});
        ExpectNotice("Welcome to Night Owls!");
        EXPECT_EQ(TextOf("MasterNameLabel"), master);
    }
    void Attend(int arrivals, int members) {
        TapAndSettle("AttendButton");
        EXPECT_EQ(TextOf("TodayAttendCheckStatusLabel"), Format("Today {0}/{1}", arrivals, members));
        TapAndSettle("CloseButton");
    }
    void Lend(const char* button, int heroes) {
        TapAndSettle(button);
        // Places 0 to heroes - 1 are tapped, which gives different heroes only as long as a picked
        // one keeps its place in the list.
        for (int place = 0; place < heroes; ++place)
            TapHero(place);
        TapAndSettle("ConfirmButton");
    }
    // With a request made by hand, since the windows offer none.
    void ExpectToLackTheMastersRights() {
        Game().Network().Guild.ChangeGuildNotice("Mine now", [](const GuildInfo&) {}, TellGuildFailure);
        Settle();
        ExpectNotice(ConstString.UI_NotAuthorizedByGuild);
    }

    void SendLetter(const char* button, std::string_view words) {
        TapAndSettle(button);
        // The title is fixed because OpenLetter looks for it above the sender: a letter from the
        // member has to read "Soup", then "from Innkeeper2".
        Write("TitleInput", "Soup");
        Write("MessageInput", words);
        Taps({"ConfirmButton", "OKButton"});
    }
    void OpenLetter(std::string_view sender, std::string_view words) {
        Taps({"MailButton", "LettersTab"});
        EXPECT_EQ(TextOf("MessageLabel"), Format("Soup\nfrom {0}", sender));
        TapAndSettle("ShowButton");
        Screenshot(Format("two-letter-{0}", sender));
        EXPECT_EQ(Top<UiWinPopUpReceiveTextMail>().MessageBox->Owner().GetInChildren<Label>()->Text, words);
    }

    // Needs the raid window on top with a living boss, and returns once the boss is in battle. The
    // party is the first three heroes of the popup's list, so they must be free from guild work by
    // then.
    void EnterFightWithANewParty() {
        TapTop("EnterBattleButton");
        TapTop("PartySettingButton");
        InventoryControllerHero& heroes = *Top<UiWinPopupInfinitePartyModification>().HeroController;
        for (int place = 0; place < 3; ++place)
            TapOn(heroes.FindIcon(heroes.IconDataList[place]->TargetData)->Owner());
        TapTop("RightButton");
        TapTop("EnterButton");
        AwaitFight();
    }
    // Says what the mails of that type have brought. All other money comes with it.
    int CollectGold(std::string_view type) {
        TapAndSettle("MailButton");
        // Reads the mailbox anew at each call, so one lambda gives both the amount before
        // receiving and the 0 expected after it.
        const auto sum = [&] {
            int gold = 0;
            for (const MailInfoViewOnly& mail : Player().MailBox->MailList)
                if (mail.MailType.Value().ends_with(type))
                    gold += std::stoi(mail.Parameters.At("count").Value());
            return gold;
        };
        const int gold = sum();
        Screenshot(Format("two-mail-{0}", Player().AccountData.UserName()));
        TapAndSettle("ReceiveAll");
        Confirm();
        EXPECT_EQ(sum(), 0);
        TapAndSettle("CloseButton");
        return gold;
    }

    // --- The turns
    void MemberJoinsAndShops() {
        Join();
        // The master came when the guild had one member and saw 1/1; the second arrival among two
        // makes it 2/2.
        Attend(2, 2);
        Taps({"ShopButton", "PurchaseButton", "OKButton", "OKButton"});
        EXPECT_EQ(TextOf("ProductDescLabel"), "4/5 left");
        TapAndSettle("CloseButton");
        Screenshot("two-member-info");
        SendLetter("SendMailButton", "How much salt?");
        EXPECT_FALSE(IsInReach("MasterOnlyArea") || IsInReach("ViceMasterButton"));
        Taps({"ReinforceTab", "StartButtonSprite"});
        ExpectNotice(ConstString.UI_GuildReinforce_NotGuildMaster);
        Screenshot("two-member-floors");
        TapAndSettle("ManageTab");
        Screenshot("two-member-manage");
        // A plain member cannot open the list of members; the same button works two turns later,
        // once this player is vice master.
        EXPECT_FALSE(Find<Button>("MembersButton").IsEnabled());
        ExpectToLackTheMastersRights();
    }
    void MasterSetsToWork() {
        OpenLetter(member, "How much salt?");
        // Inside an open letter, ConfirmButton starts the reply, so the helper for new letters
        // serves here too.
        SendLetter("ConfirmButton", "A pinch.");
        Taps({"CancelButton", "CloseButton"});
        OpenGuild();
        TapAndSettle("ShopButton");
        EXPECT_EQ(TextOf("ProductDescLabel"), "5/5 left") << "each has a stock of their own";
        // ViceMasterButton hands the office to the only other member, who finds their own name
        // under it in the next turn.
        Taps({"CloseButton", "ViceMasterButton", "ReinforceTab"});
        Lend("StartButtonSprite", 1);
        TapAndSettle("CloseButton");
        OpenRaid();
        Taps({"ExploreTabButton", "ExploreButtonSprite", "OKButton"});
        Lend("HeroSupportButton", 1);
    }
    void ViceMasterHelps() {
        OpenLetter(master, "A pinch.");
        Taps({"CancelButton", "CloseButton"});
        OpenGuild();
        EXPECT_EQ(TextOf("ViceMaster1"), member);
        Screenshot("two-vice-info");
        ExpectToLackTheMastersRights();
        Taps({"ManageTab", "MembersButton"});
        Screenshot("two-vice-members");
        EXPECT_FALSE(Find<Button>("ForceQuitButton").IsEnabled()) << "the only other one is the master";
        Taps({"ConfirmButton", "ReinforceTab"});
        Lend("SupportButton", 2);
        TapAndSettle("DetailInfoButton");
        Screenshot("two-vice-floor");
        Taps({"CancelButton", "CloseButton"});
        OpenRaid();
        TapAndSettle("ExploreTabButton");
        Lend("HeroSupportButton", 3);
        // CountAt looks at this player's heroes alone: the one that the master lent to each work
        // is not part of the 2 and 3.
        EXPECT_EQ(std::pair(CountAt(FloorWork), CountAt(ExplorationWork)), std::pair(2, 3));
        Screenshot("two-vice-exploring");

        // Long enough for both works to finish: the label below shows the exploration full, and
        // the master can complete the floor in the next turn.
        PassHours(48);
        Taps({"BossTabButton", "ExploreTabButton"});
        EXPECT_EQ(TextOf("ExplorationProgressLabel"), "6,000/6,000");
        // Even with the exploration full, a vice master is not offered the button that the master
        // is about to tap.
        EXPECT_FALSE(IsInReach("BossSummonButton"));
        Screenshot("two-vice-explored");
    }
    // Says what the boss has left.
    std::int64_t MasterCompletesAndSummons() {
        OpenGuild();
        // The button that gave the office now takes it back, which the member's next turn sees as
        // UI_None.
        TapAndSettle("ViceMasterButton");
        Taps({"ReinforceTab", "CompleteButton", "ConfirmButton", "CloseButton"});
        OpenRaid();
        Taps({"ExploreTabButton", "BossSummonButton", "ConfirmButton"});
        // Completing the floor and summoning the boss have released the master's own two heroes,
        // so they can be picked for the party.
        EXPECT_EQ(CountAt(FloorWork) + CountAt(ExplorationWork), 0);
        EnterFightWithANewParty();
        const std::int64_t full = CommonCalculator::GuildRaidBossLife(1);
        // The party may fall only after the boss has been hurt, or there would be no damage for
        // the next turn to find.
        PlayUntil([&] { return Boss().Parameters.CurHP < full; });
        FallTogether();
        AwaitWindow();
        std::string damage = TextOf("DamageAmountLabel");
        // The label groups its digits, and std::stoi stops at the first comma: "1,234" would be
        // read as 1 instead of 1234.
        std::erase(damage, ',');
        return full - std::stoi(damage);
    }
    void MemberHearsOfItAndWins(std::int64_t lifeLeft) {
        OpenGuild();
        EXPECT_EQ(TextOf("ViceMaster1"), ConstString.UI_None);
        EXPECT_EQ(Own().MaxMemberCount, 15);
        // Both works are over, yet the member's five heroes stay bound to them until the two
        // result windows have been seen; only then is the count 0.
        EXPECT_EQ(std::pair(CountAt(FloorWork), CountAt(ExplorationWork)), std::pair(2, 3));
        TapAndSettle("ReinforceTab");
        Top<UiWinPopUpGuildReinforceResult>();
        TapAndSettle("DetailButton");
        Screenshot("two-member-floor-result");
        Taps({"ConfirmButton", "CloseButton"});
        // OpenRaid would not do here: it waits for the raid window to be on top, and the
        // exploration's result lies over it.
        SwipeToTheMap();
        TapAndSettle("GuildRaidButton");
        Top<UiWinPopUpGuildRaidExplorationResult>();
        TapTop("ConfirmButton");
        EXPECT_EQ(CountAt(FloorWork) + CountAt(ExplorationWork), 0);
        Screenshot("two-member-boss");

        EnterFightWithANewParty();
        // Exact equality shows that the master's damage went through the server whole and that
        // nothing else has hurt the boss since.
        EXPECT_EQ(Boss().Parameters.CurHP, lifeLeft);
        Strike(Boss().Actor);
        AwaitWindow();
        TapTop("ExitButton");
        Screenshot("two-member-boss-dead");
        TapTop("RewardListButton");
        EXPECT_TRUE(TextOf("MyInfoLabel").starts_with("#1 of 2"));
        Screenshot("two-member-boss-rewards");
    }
    void MasterExpels() {
        OpenGuild();
        // The button that was disabled for the vice master works for the master, as there is now
        // someone below them to expel.
        Taps({"ManageTab", "MembersButton", "ForceQuitButton", "OKButton", "OKButton"});
        EXPECT_EQ(Own().MemberInfos.Count(), 1);
        Screenshot("two-master-alone");
    }
    void MemberComesBackAndLeaves() {
        // An ID of -1 means no guild: the member's game knows of the expulsion before any guild
        // window is opened.
        EXPECT_EQ(Player().GuildDataManager->GuildID(), -1);
        Join();
        Taps({"ManageTab", "QuitButton", "OKButton"});
        ExpectNotice(ConstString.UI_GuildQuitSuccessMsg);
    }
};

TEST_F(GuildOfTwo, IsFoundedJoinedWorkedForAndLeft) {
    EnterInn();
    Found();
    Attend(1, 1);
    ChangeDevices();
    MemberJoinsAndShops();
    ChangeDevices();
    MasterSetsToWork();
    ChangeDevices();
    ViceMasterHelps();
    ChangeDevices();
    const std::int64_t lifeLeft = MasterCompletesAndSummons();
    ChangeDevices();
    MemberHearsOfItAndWins(lifeLeft);

    ChangeDevices();
    // The master's prize is kept for comparison: the member stood first of two and has to receive
    // more.
    const int secondPrize = CollectGold("GuildRaidBossRewardGold");
    EXPECT_GT(secondPrize, 0);
    MasterExpels();
    ChangeDevices();
    EXPECT_GT(CollectGold("GuildRaidBossRewardGold"), secondPrize) << "it outlasts the membership";
    MemberComesBackAndLeaves();
    // A fresh login shows that the server, too, has the member outside the guild, and not just the
    // running game.
    LogInAgain();
    OpenGuild();
    Top<UiWinNoGuild>();
}

} // namespace
} // namespace inn
