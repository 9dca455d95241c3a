#include "data/SpecManagers.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/quests/MainQuestSpecManagers.h"
#include "data/texts/ConstString.h"
#include "facilities/blacksmith/ItemWorks.h"
#include "facilities/blacksmith/modification/BlacksmithLabor.h"
#include "facilities/blacksmith/scene/BlacksmithEventIcons.h"
#include "facilities/blacksmith/scene/BlacksmithRoom_01_Actor.h"
#include "facilities/blacksmith/windows/ItemResultWindows.h"
#include "facilities/blacksmith/windows/ReclassifyWindows.h"
#include "facilities/blacksmith/windows/UiWinItemCraft.h"
#include "facilities/blacksmith/windows/UiWinItemDisassemble.h"
#include "facilities/blacksmith/windows/UiWinItemReinforce.h"
#include "facilities/pub/emergency/EmergencyRequestController.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "heroes/screens/UiWinHeroManagement.h"
#include "heroes/screens/equipment/UIWinPopUpHeroDetailEquipItemControl.h"
#include "items/panels/EquipmentInfoPanel.h"
#include "items/panels/MiscInfoPanel.h"
#include "items/payment/CheckCost.h"
#include "items/windows/EquipmentBlocks.h"
#include "items/windows/ItemDetailWindows.h"
#include "server/rules/Items.h"
#include "shop/cashshop/windows/ShopWindows.h"
#include "shop/cashshop/windows/UICashShopItem.h"
#include "tests/game/facilities/blacksmith/BlacksmithFixture.h"
#include "tests/game/facilities/pub/PubFixture.h"
#include "tests/game/support/ChangedRow.h"
#include "ui/controls/LayerTabController.h"
#include "ui/dialogs/WinHighGradeIncludedNotification.h"
#include "world/actors/HeroActor.h"
#include "world/levels/LevelData.h"

#include <gmock/gmock.h>

namespace inn {
namespace {

constexpr int iron = 7007, weaponOre = 7101, powder = 7108, catalyst = 7301, recipe = 7401,
              betterRecipe = 7402;

class Blacksmith : public BlacksmithFixture {
protected:
    static std::size_t IconsAtTheAnvil() {
        return SceneObjects()
            .InnEventCameraControl->InnEventControlUI->Owner()
            .GetAllInChildren<BlacksmithEventUIIcon>()
            .size();
    }
};

TEST_F(Blacksmith, CraftsUntilTheRecipesAreUsedUp) {
    EnterInn();
    UiWinItemCraft& tab = *OpenWindow().CraftWin;
    EXPECT_EQ(tab.Candidates->IconDataList.size(), 2);
    Screenshot("craft-empty");
    Confirm();
    ExpectNotice(ConstString.UI_Blacksmith_SelectTarget);

    // A tap moves the choice, and one more lets it go, in the list or on the panel.
    TapEntry(*tab.Candidates, Stack(recipe));
    TapEntry(*tab.Candidates, Stack(betterRecipe));
    EXPECT_FALSE(tab.Candidates->FindContext(Stack(recipe))->IsChecked);
    Tap("ChosenIcon/StandardIcon(Clone)");
    EXPECT_FALSE(tab.Chosen() || tab.Candidates->FindContext(Stack(betterRecipe))->IsChecked);
    EXPECT_EQ(tab.Price->Amount, 0);
    HoldEntry(*tab.Candidates, Stack(recipe));
    Top<UiWinPopUpConsumableDetail>().Hide();
    Settle();
    EXPECT_FALSE(tab.Chosen());

    TapEntry(*tab.Candidates, Stack(betterRecipe));
    Screenshot("craft");
    server.Refuse("/item/craft", droppedFailure);
    Confirm();
    EXPECT_EQ(Count(betterRecipe), 2);

    const auto gold = Gold();
    BlacksmithRoom_01_Actor& room = *BlacksmithRoom_01_Actor::Find();
    const auto cold = room.AnvilProp->Picture;
    BeginShow();
    EXPECT_TRUE(room.IsLevelLocked());
    EXPECT_EQ(gold - Gold(), 800);
    EXPECT_EQ(Count(iron), 50);
    Advance(1.4);
    Screenshot("show-spiral");
    AdvanceUntil([&] { return room.AnvilProp->Picture != cold; });
    EXPECT_EQ(IconsAtTheAnvil(), 1);
    Advance(0.6);
    Screenshot("show-strike");
    AdvanceUntil([] { return IconsAtTheAnvil() == 0; });
    Advance(0.45);
    Screenshot("show-reward");
    AwaitResult();
    EXPECT_FALSE(room.IsLevelLocked() || room.AnvilProp->Glows);
    EXPECT_TRUE(room.LvData->NpcActors.at(0)->Status.IsPickable());
    EXPECT_EQ(Player().InventoryData->EquipItemList.back()->ItemRarity(), Rarity::Grade2);
    Screenshot("craft-result");
    Confirm();

    EXPECT_EQ(tab.Chosen(), Stack(betterRecipe));
    BeginShow();
    AwaitResult();
    Confirm();
    EXPECT_FALSE(tab.Chosen());
    EXPECT_EQ(tab.Candidates->IconDataList.size(), 1);
    LogInAgain();
}

TEST_F(Blacksmith, TakesApartWhatIsPickedAndNothingElse) {
    EnterInn();
    UiWinItemDisassemble& tab = *OpenWindow().DisassembleWin;
    const ItemPtr atWork = Piece(2202), locked = Piece(2104), valuable = Piece(1404);
    atWork->ModifyBegin();
    TapAndSettle("DisassembleTab");
    TapEntry(*tab.Candidates, atWork);
    TapEntry(*tab.Candidates, locked);
    Tap("PickInnerGradeB");
    EXPECT_FALSE(Find("PickInnerGradeB/CheckIcon").IsSelfActive());
    Confirm();
    ExpectNotice(ConstString.UI_Blacksmith_SelectTarget);

    TapEntry(*tab.Candidates, valuable);
    Confirm();
    EXPECT_NO_THROW(Top<WinHighGradeIncludedNotification>());
    TapAndSettle("CancelButton");
    HoldEntry(*tab.Candidates, valuable);
    TapAndSettle("LockButton");
    Top<UiWinPopUpEquipDetail>().Hide();
    Settle();
    EXPECT_TRUE(tab.Picked().empty());

    Tap("PickGrade2");
    EXPECT_EQ(tab.Picked().size(), 10);
    Tap("PickGrade1");
    ASSERT_EQ(tab.Picked().size(), 12);
    Screenshot("disassemble");
    const std::size_t pieces = Player().InventoryData->EquipItemList.size();
    BeginShow();
    Advance(1.4);
    EXPECT_EQ(IconsAtTheAnvil(), 10);
    AwaitResult();
    EXPECT_EQ(Player().InventoryData->EquipItemList.size(), pieces - 12);
    EXPECT_FALSE(Top<UiWinDisassembleResultPopUp>().Materials->IconDataList.empty());
    Screenshot("disassemble-result");
    Confirm();

    // The grades of the last time are forgotten: the piece of the second grade stays, now that it is free.
    atWork->ModifyDone();
    Tap("PickGrade5");
    EXPECT_EQ(tab.Picked(), ItemList{Piece(1105)});
    EXPECT_EQ(StackToShow(recipe, 250)->StackCount(), 250);
}

TEST_F(Blacksmith, IsReadyOnceGoldWasBought) {
    Seed([](server::Account& account) { account.Info.gold = 0; });
    EnterInn();
    const UiWinItemCraft& tab = *OpenWindow().CraftWin;
    TapEntry(*tab.Candidates, Stack(recipe));
    const Text grey = tab.ConfirmButton->Name;
    Confirm();
    Confirm();
    TapOn(*TopWindow()->Owner().GetInChildren<UICashShopItem>()->PurchaseButton);
    Confirm();
    Confirm();
    EXPECT_GT(Gold(), 0);
    Top<UiWinJewelShop>().Hide();
    Settle();
    EXPECT_NE(tab.ConfirmButton->Name, grey);
}

TEST_F(Blacksmith, ReinforcesAWornPieceBySeveralLevels) {
    Seed([](server::Account& account) {
        for (auto& [key, piece] : account.Info.EquipItemInventory)
            piece.ReinforceLevel = piece.BaseItemIndex == 1101   ? 98
                                   : piece.BaseItemIndex == 1301 ? 99
                                                                 : piece.ReinforceLevel;
    });
    EnterInn();
    Piece(1103)->ModifyBegin();
    UiWinItemReinforce& tab = *UiWinBlacksmith::CreateReinforceWinWith(Piece(1103), {})->ReinforceWin;
    Settle();
    EXPECT_FALSE(tab.Chosen());
    Piece(1103)->ModifyDone();
    EXPECT_FALSE(tab.Candidates->FindContext(Piece(1301)));
    TapEntry(*tab.Candidates, Piece(1101));
    Tap("TargetLevel/Plus");
    EXPECT_EQ(tab.ReinforceLevelAft->Text, "99");

    TapEntry(*tab.Candidates, Piece(1105));
    const Text green = tab.ConfirmButton->Name;
    for (int level = 8; level < 19; ++level)
        Tap("TargetLevel/Plus");
    EXPECT_NE(tab.ConfirmButton->Name, green);
    Screenshot("reinforce");
    Confirm();
    ExpectNotice(ConstString.UI_NotEnoughMaterial);

    const ItemPtr worn = Player().HeroManager->AllHiredHeroes.at(0)->Equipments[0];
    TapEntry(*tab.Candidates, worn);
    for (int level = 1; level < 11; ++level)
        Tap("TargetLevel/Plus");
    Tap("TargetLevel/Minus");
    const std::string promised = tab.MainStatAft->Text;
    const auto gold = Gold();
    BeginShow();
    AwaitResult();
    EXPECT_EQ(gold - Gold(), 9 * 800 + 1600);
    EXPECT_EQ(Count(weaponOre), 100 - 9 * 3 - 6);
    EXPECT_EQ(Count(powder), 200 - 3);
    EXPECT_EQ(worn->ReinforceLevel, 10);
    EXPECT_THAT(Top<WinItemReinforceResultPopup>().EquipmentStatController->MainStatValue->Text,
                testing::StartsWith(promised + " ["));
    Screenshot("reinforce-result");
    Confirm();
    EXPECT_EQ(tab.Chosen(), worn);
    EXPECT_EQ(tab.ReinforceLevelAft->Text, "11");
}

TEST_F(Blacksmith, RegradesAWornPieceInItsSlot) {
    Seed([](server::Account& account) { server::Grant(account, server::NewItem(7305, 1)); });
    EnterInn();
    UiWinItemReclassify& tab = *OpenWindow().ReclassifyWin;
    const auto hero = Player().HeroManager->AllHiredHeroes.at(0);
    const ItemPtr before = hero->Equipments[1];
    TapAndSettle("ForwardTab");
    TapAndSettle("ReclassifyTab");
    TapEntry(*tab.Candidates, before);
    Screenshot("reclassify");
    Confirm();
    auto& catalysts = Top<UiWinPopUpSelectCatalyst>();
    Confirm();
    ExpectNotice(ConstString.UI_Blacksmith_SelectCatalystDescription);
    TapEntry(*catalysts.Candidates, Stack(7305));
    EXPECT_EQ(Find<Label>("Chance1/Probability").Text, "30.0%");
    EXPECT_EQ(Find<Label>("Chance6/Probability").Text, "-");
    Screenshot("catalyst");
    BeginShow();
    AwaitResult();
    Screenshot("reclassify-result");
    Confirm();
    EXPECT_NE(hero->Equipments[1], before);
    EXPECT_EQ(hero->Equipments[1]->InstanceID, before->InstanceID);
    EXPECT_EQ(catalysts.Candidates->IconDataList.size(), 2);
    EXPECT_FALSE(tab.Chosen());
    ExpectAgreement();

    // Its hero has gone by the time of the answer.
    const ItemPtr orphan = ItemInstance::Unpack(Piece(1103)->Pack());
    orphan->OwnerHeroInstanceId = 12345;
    ReclassifyItem(orphan, catalyst, {});
    AdvanceUntil(IsShowOn);
    AwaitResult();
    EXPECT_NO_THROW(Top<WinItemReclassifyResultPopup>());
    KillAndStartAgain(); // one side alone knows of the last change
    Settle();
}

TEST_F(Blacksmith, IsReachedFromTheInventoryWhichShowsWhatItDid) {
    EnterInn();
    TapAndSettle("MenuCategory_Management/Button");
    auto& inventory = Top<UiWinHeroManagement>();
    TapAndSettle("EquipTabButton");
    TapEntry(*inventory.EquipListController, Piece(1103));
    TapAndSettle("ReclassifyButton");
    TapEntry(*Top<UiWinPopUpSelectCatalyst>().Candidates, Stack(catalyst));
    BeginShow();
    AwaitResult();
    Confirm();
    TapAndSettle("CancelButton");
    EXPECT_TRUE(inventory.EquipListController->FindContext(Piece(1103))->IsChecked);

    const ItemPtr blade = Piece(1103);
    TapAndSettle("ReinforceButton");
    EXPECT_EQ(Top<UiWinBlacksmith>().ReinforceWin->Chosen(), blade);
    TapAndSettle("DisassembleTab");
    TapEntry(*Top<UiWinBlacksmith>().DisassembleWin->Candidates, blade);
    BeginShow();
    AwaitResult();
    Confirm();
    TapAndSettle("CloseButton");
    EXPECT_FALSE(inventory.EquipListController->FindContext(blade));
    EXPECT_FALSE(inventory.EquipInfoPanel->Owner().IsSelfActive());

    TapAndSettle("MiscTabButton");
    TapEntry(*inventory.ConsumableListController, Stack(recipe));
    TapAndSettle("ItemCraftButton");
    BeginShow();
    AwaitResult();
    Confirm();
    TapAndSettle("CloseButton");
    EXPECT_EQ(Count(recipe), 2);
    EXPECT_TRUE(inventory.ConsumableListController->FindContext(Stack(recipe))->IsChecked);
}

TEST_F(Blacksmith, IsReachedFromAHerosSlotWhichShowsWhatItDid) {
    EnterInn();
    const auto& heroes = Player().HeroManager->AllHiredHeroes;
    const auto hero = *std::ranges::find_if(
        heroes, [](const auto& each) { return each->HeroSpec->UniqueName == "78_NoNameYet3"; });
    auto& list = *UIWinPopUpHeroDetailEquipItemControl::Create(hero, {}, {}, 0)->EquipListController;
    Settle();
    TapEntry(list, Piece(1103));
    TapAndSettle("Picked/ReclassifyButton");
    TapEntry(*Top<UiWinPopUpSelectCatalyst>().Candidates, Stack(catalyst));
    BeginShow();
    AwaitResult();
    Confirm();
    Top<UiWinPopUpSelectCatalyst>().Hide();
    Settle();
    const ItemPtr blade = Piece(1103);
    ASSERT_TRUE(list.FindContext(blade));
    EXPECT_EQ(list.FindContext(blade)->TargetData, blade);
    EXPECT_TRUE(list.FindContext(blade)->IsChecked);

    TapAndSettle("Worn/ReinforceButton");
    BeginShow();
    AwaitResult();
    Confirm();
    EXPECT_EQ(hero->Equipments[0]->ReinforceLevel, 1);

    // The server would refuse to put on a piece that lies on a bench.
    Player().BlacksmithLaborManager->AddWork(blade, {hero}, 0, [] {});
    Settle();
    Top<UiWinBlacksmith>().Hide();
    Settle();
    TapAndSettle("EquipItemButton");
    ExpectNotice(ConstString.UI_HeroDetail_EquipmentSelectionNull);
}

// The way there leads over the gold shop, and the slots of the hero that was drawn in it.
TEST_F(Blacksmith, AHerosSlotOffersNothingThatIsGoneOrOnABench) {
    EnterInn();
    const auto hero = Player().HeroManager->AllHiredHeroes.at(0);
    auto& list = *UIWinPopUpHeroDetailEquipItemControl::Create(hero, {}, {}, 0)->EquipListController;
    Settle();
    const ItemPtr blade = Piece(1103), scrap = Piece(1101);
    TapEntry(list, blade);
    ASSERT_TRUE(list.FindContext(scrap));
    auto& smithy = *UiWinBlacksmith::Create();
    Player().BlacksmithLaborManager->AddWork(blade, {hero}, 0, [] {});
    Settle();
    TapAndSettle("DisassembleTab");
    TapEntry(*smithy.DisassembleWin->Candidates, scrap);
    BeginShow();
    AwaitResult();
    Confirm();
    TapTop("CloseButton");
    EXPECT_FALSE(list.FindContext(scrap));
    TapAndSettle("EquipItemButton");
    ExpectNotice(ConstString.UI_HeroDetail_EquipmentSelectionNull);
}

TEST_F(Blacksmith, AReinforcementIsThatOfThePieceAsItWasRegradedBehindIt) {
    EnterInn();
    auto& smithy = *UiWinBlacksmith::CreateReinforceWinWith(Piece(1103), {});
    Settle();
    UiWinPopUpSelectCatalyst::Create(Piece(1103), {}); // as from a hero's slot
    Settle();
    TapEntry(*Top<UiWinPopUpSelectCatalyst>().Candidates, Stack(catalyst));
    BeginShow();
    AwaitResult();
    Confirm();
    TapTop("CancelButton");
    EXPECT_EQ(smithy.ReinforceWin->Chosen(), Piece(1103));
    BeginShow();
    AwaitResult();
    EXPECT_EQ(Piece(1103)->ReinforceLevel, 1);
}

class BlacksmithsQuests : public PubFixture {
protected:
    // Lets that quest want its work done on an item of that kind, for two pieces of iron.
    struct OwnItems {
        OwnItems(int questIndex, int itemIndex)
            : quest(*Specs().MainQuestSpecManager->FindQuestByIndex(questIndex)),
              kind(*Specs().ItemGenSpec->FindBaseSpec(itemIndex)) {
            static_cast<PubActingRequestSpec&>(goal) = *quest->ActingSpec;
            goal.QuestItemIDs = {iron};
            goal.QuestItemCounts = {2};
            quest->RequestType = PubRequestType::QuestItem;
            quest->QuestItemRequestSpec = &goal;
            kind->QuestType = ItemQuestType::Quest;
        }

        PubQuestItemRequestSpec goal;
        ChangedRow<MainQuestSpec> quest;
        ChangedRow<ItemGenBaseSpec> kind;
    };

    std::optional<OwnItems> onClient, onServer;

    void GiveOwnItems(int questIndex, const ItemInstance& item) {
        onClient.emplace(questIndex, item.BaseItemIndex);
        server.Transact([&](server::World&) { onServer.emplace(questIndex, item.BaseItemIndex); });
    }
    template <class Tab> void ExpectWorkWithOwnItems(Tab& tab, const ItemPtr& item) {
        SkipStories();
        for (const auto& entry : tab.Candidates->IconDataList)
            EXPECT_EQ(entry->TargetData->BaseItemIndex, item->BaseItemIndex);
        const auto ironLeft = [] { return Player().InventoryData->GetMiscItemTotalCount(iron); };
        const int before = ironLeft();
        TapAndSettle("ConfirmButton");
        AdvanceUntil([] { return Story().IsGoalReached(); });
        EXPECT_EQ(before - ironLeft(), 2);
    }
    void Accept() {
        OpenPub();
        AcceptMainQuest();
        SkipStories();
    }
};

TEST_F(BlacksmithsQuests, TheBellowsArePumped) {
    StandAt(9);
    EnterInn();
    Accept();
    SceneObjects().InnEventCameraControl->SetCameraHeight(*BlacksmithFloor());
    Advance(0.5);
    Screenshot("bellows");
    EXPECT_TRUE(Has("PickingArrowForObject(Clone)"));
    for (int tap = 0; tap < 15; ++tap)
        Tap((BlacksmithRoom_01_Actor::Find()->Owner().Name() + "/Eyecandy3").c_str());
    EXPECT_TRUE(Story().IsGoalReached());
    Advance(1);
    EXPECT_FALSE(EmergencyRequestController::IsRunning() || Has("PickingArrowForObject(Clone)"));
}

TEST_F(BlacksmithsQuests, AReinforcementCountsWhileTheSecondTabsAreLocked) {
    StandAt(10);
    EnterInn();
    Accept();
    const ItemPtr piece = Player().InventoryData->EquipItemList.at(0);
    const auto window = UiWinBlacksmith::CreateReinforceWinWith(piece, {});
    SkipStories();
    Screenshot("quest-tabs");
    TapAndSettle("ForwardTab");
    TapAndSettle("LeftButton");
    EXPECT_EQ(window->TabController->SelectedTabIndex(), 1);
    TapAndSettle("ConfirmButton");
    AdvanceUntil([] { return Story().IsGoalReached(); });
}

TEST_F(BlacksmithsQuests, ACraftCounts) {
    StandAt(21);
    EnterInn();
    Accept();
    CraftItem(Player().InventoryData->FindMiscItems(recipe).at(0), {});
    AdvanceUntil([] { return Story().IsGoalReached(); });
}

TEST_F(BlacksmithsQuests, OneWithItsOwnItemsTakesThoseForAReinforcement) {
    StandAt(10);
    EnterInn();
    const ItemPtr piece = Player().InventoryData->EquipItemList.at(0);
    GiveOwnItems(10, *piece);
    Accept();
    ExpectWorkWithOwnItems(*UiWinBlacksmith::CreateReinforceWinWith(piece, {})->ReinforceWin, piece);
}

TEST_F(BlacksmithsQuests, OneWithItsOwnItemsTakesThoseForACraft) {
    StandAt(21);
    EnterInn();
    const ItemPtr scroll = Player().InventoryData->FindMiscItems(betterRecipe).at(0);
    GiveOwnItems(21, *scroll);
    Accept();
    ExpectWorkWithOwnItems(*UiWinBlacksmith::CreateCraftWith(scroll, {})->CraftWin, scroll);
}

TEST_F(BlacksmithsQuests, AModificationCountsOnceItIsCollected) {
    StandAt(26);
    EnterInn();
    Accept();
    BlacksmithLaborManager& works = *Player().BlacksmithLaborManager;
    works.AddWork(Player().InventoryData->EquipItemList.at(0), {Player().HeroManager->AllHiredHeroes.at(0)},
                  0, [] {});
    Settle();
    EXPECT_FALSE(Story().IsGoalReached());
    PassHours(24);
    works.CompleteWork(works.CurrShowingWork(), 0, [] {});
    Settle();
    EXPECT_TRUE(Story().IsGoalReached());
}

} // namespace
} // namespace inn
