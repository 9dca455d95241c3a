#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/constants/VornhollowConstants.h"
#include "data/heroes/HeroSpecManager.h"
#include "data/items/ItemInstance.h"
#include "data/texts/ConstString.h"
#include "data/world/HeroActorSpecManager.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "heroes/icons/UiHeroEquipmentIcon.h"
#include "heroes/parties/FormationDataManager.h"
#include "heroes/parties/windows/UIWinPopUpPartyModification.h"
#include "heroes/screens/HeroInfoPanel.h"
#include "heroes/screens/UiWinHeroManagement.h"
#include "heroes/screens/UiWinHeroTransformCheck.h"
#include "heroes/screens/collection/UiWinHeroCollection.h"
#include "heroes/screens/collection/UiWinHeroSelection.h"
#include "heroes/screens/detail/UIWinPopUpHeroDetail.h"
#include "heroes/screens/detail/UIWinPopUpHeroDetailCollection.h"
#include "heroes/screens/equipment/UIWinPopUpHeroDetailEquipItemControl.h"
#include "heroes/screens/equipment/UiEquipmentCompare.h"
#include "heroes/screens/skills/UiWinPopUpSkillDetail.h"
#include "heroes/screens/view/MainHeroDetailCameraController.h"
#include "items/ItemInventoryData.h"
#include "items/lists/InventoryControllerHero.h"
#include "items/lists/ItemLists.h"
#include "items/windows/EquipmentBlocks.h"
#include "items/windows/ItemDetailWindows.h"
#include "tests/game/support/ListTouches.h"
#include "ui/controls/LayerTabController.h"
#include "ui/menu/MainMenu.h"
#include "ui/windows/MainUiConnector.h"
#include "world/actors/HeroActor.h"

namespace inn {
namespace {

class HeroScreens : public ListTouches {
protected:
    ~HeroScreens() override { UiWinHeroManagement::SavedHeroSortingType = HeroSortingType::Grade; }

    static std::shared_ptr<HeroData> Hired(std::string_view uniqueName) {
        for (const auto& hero : Player().HeroManager->AllHiredHeroes)
            if (hero->HeroSpec->UniqueName == uniqueName)
                return hero;
        return nullptr;
    }
    static ItemPtr Spare(int baseIndex) {
        const ItemList& items = Player().InventoryData->EquipItemList;
        const auto found = std::ranges::find(items, baseIndex, &ItemInstance::BaseItemIndex);
        return found == items.end() ? nullptr : *found;
    }

    UiWinHeroManagement& OpenManagement() {
        TapAndSettle("MenuCategory_Management/Button");
        return Top<UiWinHeroManagement>();
    }
    Ref<HeroActor> Figure() {
        AdvanceUntil([] { return !HeroView().IsPushingCharacter(); }, 2);
        return HeroView().GetActorOfTopActorStack();
    }
    bool Films(const HeroSpec& spec) {
        const Ref<HeroActor> figure = Figure();
        const auto& view = HeroView();
        return figure && figure->HeroActorSpec->ActorUniqueName == spec.ActorName &&
               view.HeroDetailCamera->IsRunning() && view.HeroDetailCamera->Target &&
               view.WinHeroDetailTexture->Picture == view.HeroDetailCamera->Target &&
               view.WinHeroDetailTexture->Owner().IsInside(TopWindow()->Owner());
    }
    StandardIconHandler& KindIcon(AdvenceListContent& list, int place) {
        return *static_cast<HeroKindRow&>(*list.GetItem(0)).Icons().at(place);
    }
    void SetDate(UTCDateTime date) {
        Clock().SetUniversalTicks(Clock().UniversalTicks() + (date - UTCDateTime::Now()).Ticks());
    }
    UIWinPopUpHeroDetail& Inspect(std::shared_ptr<HeroData> hero) {
        UiWinHeroManagement::Create(std::move(hero));
        Settle();
        return Top<UIWinPopUpHeroDetail>();
    }
};

TEST_F(HeroScreens, MarksWhatIsNewUntilItIsSeenOrGone) {
    EnterInn();
    const auto isMarked = [] {
        return SceneObjects().InnBottomMenu->HasNewEvent(MenuItemType::HeroInventory);
    };
    constexpr std::int64_t gone = 1;
    Player().LocalStorage.NewHeroStroage.Add(gone);
    Player().LocalStorage.NewEquipmentStorage.Add(gone);
    EXPECT_TRUE(isMarked());
    LogInAgain();
    EXPECT_FALSE(isMarked());

    Player().LocalStorage.NewEquipmentStorage.Add(Player().InventoryData->EquipItemList.front()->InstanceID);
    Object& tab = OpenManagement().BottomTabController->Tab(1).Owner();
    const Ref<Object> tick = tab.Find("GreenDot");
    EXPECT_TRUE(tick->IsActive());
    Screenshot("management-new");
    TapOn(tab);
    EXPECT_FALSE(tick->IsActive() || isMarked());
}

TEST_F(HeroScreens, SortsInspectsTurnsAndLocks) {
    EnterInn();
    auto& window = OpenManagement();
    auto& list = *window.HeroListController;
    HeroInfoPanel& panel = *window.HeroInfoPanelWithoutRelic;
    const auto hero = Hired("78_NoNameYet3"), tailor = Hired("12_BraveTailor_01");
    TapEntry(list, hero);
    Screenshot("management");
    TapAndSettle("StatTab");
    Screenshot("management-stats");
    TapAndSettle("SkillTab");
    Screenshot("management-skills");

    TapAndSettle("SortButton");
    Tap("ByHP");
    TapAndSettle("ConfirmButton");
    EXPECT_TRUE(list.FindContext(hero)->IsChecked);

    // A dropped request leaves the panel free.
    server.Refuse("/hero/lock", droppedFailure);
    TapAndSettle("HeroLockButton");
    EXPECT_FALSE(hero->IsLocked);
    TapEntry(list, tailor);
    EXPECT_EQ(panel.SelectedHero(), tailor);
    TapAndSettle("HeroLockButton");
    EXPECT_EQ(panel.LockButtonSprite->Name, "ui_img_lock1");
    TapEntry(list, tailor);
    EXPECT_FALSE(panel.Owner().IsSelfActive());

    HoldEntry(list, hero);
    EXPECT_FALSE(panel.SelectedHero());
    auto& details = Top<UIWinPopUpHeroDetail>();
    ASSERT_TRUE(Films(*hero->HeroSpec));
    EXPECT_FALSE(details.HeroTransformButton->IsSelfActive());
    Screenshot("detail");
    const Vec3 facing = Figure()->Owner().Forward();
    Press("TurnArea");
    Drag({180, 0});
    Release();
    EXPECT_LT(glm::dot(facing, Figure()->Owner().Forward()), 0);
    Tap("ClassButton");
    Tap("StatTab2");
    Screenshot("detail-2");
    Tap("StoryTab");
    Screenshot("detail-story");

    TapOn(*details.SkillUpdator->ActiveSkillIcon);
    EXPECT_EQ(Top<UiWinPopUpSkillDetail>().SkillDescLabel->Text,
              DescribeSkill(*hero->HeroSkill.ActiveSkills()[1]));
    Screenshot("skill");
    TapAndSettle("ConfirmButton");
    EXPECT_EQ(details.LayerTabController->SelectedTabIndex(), HeroDetailWindow::Tab_StoryInfo);

    // Another failure is tried again, and then the window has gone.
    server.Refuse("/hero/lock", ServerFailureType::Unknown);
    TapAndSettle("LockButton");
    TapAndSettle("CloseButton");
    AdvanceUntil([&] { return hero->IsLocked; }, 5);
    EXPECT_FALSE(HeroView().HeroDetailCamera->Target);
    TapAndSettle("CloseButton");
    EXPECT_FALSE(Figure());

    LogInAgain();
    EXPECT_TRUE(Hired("78_NoNameYet3")->IsLocked);
    EXPECT_TRUE(Player().HeroManager->FindById(tailor->InstanceID)->IsLocked);
    EXPECT_EQ(OpenManagement().HeroListController->GetCurrentSortingType(), HeroSortingType::HP);
}

TEST_F(HeroScreens, ComparesEquipsAndTakesOff) {
    EnterInn();
    auto& window = OpenManagement();
    const auto hero = Hired("78_NoNameYet3");
    const ItemPtr first = hero->Equipments[0], best = Spare(1105), worst = Spare(1101);
    const auto gold = Player().AccountData.GoldCount;
    TapEntry(*window.HeroListController, hero);
    UiHeroEquipmentIcon& slot = *window.HeroInfoPanelWithoutRelic->EquipmentIconUpdater->Equipments[0];
    TapOn(slot);
    auto& control = Top<UIWinPopUpHeroDetailEquipItemControl>();
    auto& list = *control.EquipListController;
    const auto mainValueTint = [&] {
        return control.EquipmentCompareUIController->rightEquipment->StatValueList[0]->Tint;
    };
    EXPECT_EQ(list.IconDataList.size(), 3u); // the spare blades

    TapAndSettle("EquipItemButton");
    EXPECT_EQ(Message(), ConstString.UI_HeroDetail_EquipmentSelectionNull);
    TapAndSettle("OKButton");
    TapEntry(list, worst);
    EXPECT_EQ(mainValueTint(), UiEquipmentCompare::decreaseStatColor);
    TapEntry(list, best);
    EXPECT_EQ(mainValueTint(), UiEquipmentCompare::increaseStatColor);
    EXPECT_FALSE(list.FindContext(worst)->IsChecked);
    Screenshot("compare");
    TapAndSettle("EquipItemButton"); // a rarer one is free
    EXPECT_EQ(slot.IconHandler().TargetItemData(), best);
    EXPECT_TRUE(list.FindContext(first));
    EXPECT_EQ(Player().AccountData.GoldCount, gold);

    TapEntry(list, worst);
    TapAndSettle("EquipItemButton");
    const auto purse = std::exchange(Player().AccountData.GoldCount, 0);
    TapAndSettle("OKButton"); // says what is missing, and asks the server nothing
    EXPECT_EQ(hero->Equipments[0], best);
    TopWindow()->Hide();
    Player().AccountData.GoldCount = purse;
    TapAndSettle("EquipItemButton");
    TapAndSettle("OKButton");
    EXPECT_EQ(hero->Equipments[0], worst);
    EXPECT_LT(Player().AccountData.GoldCount, gold);

    TapAndSettle("ReleaseItemButton");
    TapAndSettle("RightButton");
    EXPECT_FALSE(control.ReleaseItemButton->IsSelfActive());
    Screenshot("compare-empty");
    ExpectAgreement();
    LogInAgain();
    EXPECT_FALSE(Hired("78_NoNameYet3")->Equipments[0]);
    EXPECT_TRUE(Spare(1105));
}

TEST_F(HeroScreens, TakingOffAsksAnewWhereAnotherPieceIsWornByThen) {
    EnterInn();
    const auto hero = Hired("78_NoNameYet3");
    const ItemPtr best = Spare(1105);
    using Control = UIWinPopUpHeroDetailEquipItemControl;
    Control::Create(hero, {}, {}, 0);
    Settle();
    TapTop("ReleaseItemButton");
    const std::string price = TextOf("CostValue");
    Control& behind = *Control::Create(hero, {}, {}, 0); // by way of the gold shop
    Settle();
    TapEntry(*behind.EquipListController, best);
    TapTop("EquipItemButton");
    TapTop("CloseButton");
    EXPECT_EQ(TextOf("CostValue"), price);
    TapTop("RightButton");
    EXPECT_NE(TextOf("CostValue"), price);
    EXPECT_EQ(hero->Equipments[0], best);
}

TEST_F(HeroScreens, SellsFromItsTabs) {
    EnterInn();
    auto& window = OpenManagement();
    auto& gear = *window.EquipListController;
    const ItemPtr blade = Spare(1101);
    TapAndSettle("EquipTabButton");
    EXPECT_FALSE(gear.FindContext(Hired("78_NoNameYet3")->Equipments[0]));
    TapEntry(gear, Spare(1105));
    Screenshot("gear");
    TapAndSettle("EquipSaleButton");
    TapEntry(gear, blade);
    EXPECT_FALSE(Find("EquipInfoPanel").IsActive());
    EXPECT_EQ(window.SalesEquipGoldValueTextLabel->Text, Format("{0:n0}", blade->SellPrice()));
    Screenshot("gear-sale");

    TapAndSettle("MiscTabButton");
    auto& stacks = *window.ConsumableListController;
    TapEntry(stacks, stacks.IconDataList[0]->TargetData);
    Screenshot("misc");
    TapAndSettle("MiscSaleButton");
    TapEntry(stacks, Player().InventoryData->FindMiscItems(7001).at(0));
    EXPECT_EQ(window.GemstoneResultCountLabel->Text, "1");
    Screenshot("misc-sale");
    TapAndSettle("CancelSaleButton");
    EXPECT_TRUE(IsInReach("MiscSaleButton"));

    TapAndSettle("EquipTabButton"); // leaving it has ended its sale
    TapAndSettle("EquipSaleButton");
    TapEntry(gear, blade);
    TapAndSettle("ConfirmSaleButton");
    while (TopWindow() != &window)
        Confirm();
    EXPECT_FALSE(Spare(1101));
    EXPECT_TRUE(IsInReach("EquipSaleButton"));
}

TEST_F(HeroScreens, SaysWhatKeepsAHeroFromTheTrainingRoom) {
    EnterInn();
    auto& window = OpenManagement();
    Hired("11_RedHood_02")->ActionType.AddActionType(HeroActionType::Cooking);
    const struct {
        const char *Hero, *Button;
        Text Message;
    } cases[]{
        {"11_RedHood_02", "HeroReinforceButton", ConstString.UI_HeroDetailControl_DoSomething},
        {"41_SnowQueen_01", "EvolutionButton", ConstString.UI_HeroDetailControl_Evolution_NotMaxLevel},
        {"54_Alice_03", "SkillEnhanceButton", ConstString.UI_HeroDetailControl_SkillEnhance_NotExistSameHero},
        {"52_Godmother_01", "TrainingButton", ConstString.UI_HeroDetailControl_Training_MaxLevel},
    };
    for (const auto& each : cases) {
        TapEntry(*window.HeroListController, Hired(each.Hero));
        TapAndSettle(each.Button);
        EXPECT_EQ(Message(), each.Message);
        TapAndSettle("OKButton");
    }
    Hired("11_RedHood_02")->ActionType.ClearActionType(HeroActionType::Cooking);
}

TEST_F(HeroScreens, TheHeroViewOutlastsItsWindows) {
    EnterInn();
    const auto hood = Hired("11_RedHood_02"), troll = Hired("23_BridgeTroll_02");
    UiWinHeroManagement::Create(hood);
    MainUiConnector::Instance->WindowStack->CloseAllWindowStack(); // during its load
    Inspect(troll);
    EXPECT_TRUE(Films(*troll->HeroSpec));
    Screenshot("detail-troll");

    // Another player's, above it: nothing can be changed, and the one below gets the view back.
    const auto other = UIWinPopUpHeroDetail::CreateForArena(Hired("78_NoNameYet3"));
    Settle();
    EXPECT_FALSE(other->LockButton->IsSelfActive());
    TapOn(*other->EquipmentIconUpdater->Equipments[1]);
    Top<UiWinPopUpEquipDetail>().Hide();
    TapAndSettle("CloseButton");
    EXPECT_TRUE(Films(*troll->HeroSpec));

    // Pops during a load are meant for that figure, and count once.
    auto& view = HeroView();
    view.Start(view.PushHeroRequest(hood->HeroSpec, view.Transparent, true));
    view.PopActorRequest();
    view.PopActorRequest();
    EXPECT_FALSE(Figure());
    EXPECT_TRUE(view.GetBaseObjectOfTopActor());
}

TEST_F(HeroScreens, ShowsTheSkillsThatThereAre) {
    EnterInn();
    const auto hero = HeroDataManager::CreateDummyHeroData(*Hired("78_NoNameYet3")->HeroSpec, 1);
    SkillInfo skills = hero->HeroSkill.GenSkillInfo();
    skills.PassiveSkillIDs = Empty;
    for (const std::size_t count : {1u, 0u}) {
        skills.ActiveSkillNames.Edit().resize(count);
        hero->HeroSkill.ResetSkill(skills);
        auto& row = *Inspect(hero).SkillUpdator;
        EXPECT_EQ(row.ActiveSkillIcon->Icon().TargetSkillSpec, count ? hero->FindMainAttackSkill() : nullptr);
        EXPECT_TRUE(row.PassiveSkillIcon1->Icon().Fader->IsActive());
    }
}

TEST_F(HeroScreens, BrowsesTheAlbum) {
    EnterInn();
    TapAndSettle("MenuArrowButton");
    Advance(0.5);
    TapAndSettle("Album");
    auto& album = *Top<UiWinHeroCollection>().NormalTab;
    Screenshot("album");
    const auto& entries = album.CollectionDataList;
    EXPECT_TRUE(std::ranges::is_sorted(entries, std::greater(),
                                       [](const auto& entry) { return entry.HeroSpec->Grade; }));
    for (const CollectionData& entry : entries)
        EXPECT_EQ(entry.IsCollected, Stored().Info.CollectedHeroSet.Contains(entry.HeroSpec->UniqueName));

    StandardIconHandler& icon = KindIcon(*album.HeroCollectionList, 0);
    const HeroSpec& kind = *icon.TargetHeroData()->HeroSpec;
    TapOn(icon);
    const auto hero = Top<UIWinPopUpHeroDetailCollection>().TargetHeroData();
    for (const char* button : {"SkillLevelControl/Plus", "HeroLevelControl/Plus", "ReinforceControl/Plus",
                               "EvolutionControl/Plus"})
        Tap(button);
    EXPECT_EQ(hero->HeroSpec, Specs().HeroSpec->FindEvolvedByName(kind));
    EXPECT_EQ(hero->CurrentLevel, hero->HeroSpec->MinLevel);
    EXPECT_EQ(hero->HeroSkill.SkillLevel, 2);
    EXPECT_TRUE(TextOf("WinPopUpHeroDetailCollection(Clone)/TitleLabel").ends_with(" +1"));
    EXPECT_TRUE(Films(*hero->HeroSpec));
    Screenshot("preview");

    TapAndSettle("HeroStoryButton");
    EXPECT_TRUE(Films(*hero->HeroSpec));
    Screenshot("story");
    Tap("StatButton");
    Screenshot("story-stats");
    TapAndSettle("CloseButton");
    EXPECT_TRUE(Films(*hero->HeroSpec));
    TapAndSettle("CloseButton");
    EXPECT_EQ(icon.TargetHeroData()->HeroSpec, &kind);

    for (const char* grade : {"ShowGrade1", "ShowGrade2", "ShowGrade3", "ShowGrade4", "ShowGrade5"})
        Tap(grade);
    EXPECT_EQ(album.DivideBarTitle->Text, Format(ConstString.UI_HeroCollection_NormalTabSubTitle, 0, 0));
}

TEST_F(HeroScreens, TransformsAHero) {
    SetDate({2021, 3, 1, 12});
    EnterInn();
    const auto old = Hired("38_Huntsman_01");
    const ItemPtr bow = Spare(1303);
    TapOn(*Inspect(old).EquipmentIconUpdater->Equipments[0]);
    TapEntry(*Top<UIWinPopUpHeroDetailEquipItemControl>().EquipListController, bow);
    TapAndSettle("EquipItemButton");
    TapAndSettle("CancelButton");
    Figure();
    Screenshot("detail-transform");
    TapAndSettle("HeroTransformButton");
    Screenshot("transform");

    const auto choose = [this] {
        TapAndSettle("TransformButton");
        StandardIconHandler& icon = KindIcon(*Top<UiWinHeroSelection>().HeroCollectionList, 1);
        TapOn(icon);
        return icon.TargetHeroData()->HeroSpec;
    };
    choose();
    Type({Key::Back});
    Settle();
    EXPECT_EQ(Top<UiWinHeroTransformCheck>().SourceHeroData, Hired("38_Huntsman_01"));

    choose();
    Screenshot("selection");
    server.Refuse("/herotransform/transform", ServerFailureType::CouchbaseLockFailed);
    TapAndSettle("ConfirmButton");
    Settle();
    EXPECT_EQ(Message(), ConstString.UI_CouchBaseLockFailedErrorMsg);
    TapAndSettle("OKButton");

    const HeroSpec* const wanted = choose();
    TapAndSettle("ConfirmButton");
    Settle();
    TapAndSettle("OKButton");
    EXPECT_FALSE(TopWindow());
    EXPECT_EQ(Player().HeroManager->FindById(old->InstanceID)->HeroSpec, wanted);
    EXPECT_FALSE(Hired("38_Huntsman_01"));
    EXPECT_TRUE(Player().InventoryData->FindEquipmentItem(bow->InstanceID));
    EXPECT_FALSE(Player().AccountData.HasLambertTransformTicket);
}

TEST_F(HeroScreens, ATransformedHeroKeepsItsPlaceInAPartyThatIsBeingEdited) {
    SetDate({2021, 3, 1, 12});
    EnterInn();
    const auto old = Hired("38_Huntsman_01");
    Player().FormationDataManager->AddParty(Party(0, {{2, old}}, 101, ""));
    Settle();
    const auto party = Player().FormationDataManager->FindPartyByIndex(0);
    UIWinPopUpPartyModification::Create(party, false);
    Settle();
    Inspect(old);
    TapAndSettle("HeroTransformButton");
    TapAndSettle("TransformButton");
    TapOn(KindIcon(*Top<UiWinHeroSelection>().HeroCollectionList, 1));
    TapAndSettle("ConfirmButton");
    Settle();
    TapAndSettle("OKButton"); // closes the editor too
    EXPECT_NE(party->Heroes.At(2), old);
    EXPECT_EQ(party->Heroes.At(2), Player().HeroManager->FindById(old->InstanceID));
}

TEST_F(HeroScreens, TakesKeysForTheTicketUntilTheOfferEnds) {
    SetDate({2021, 3, 1, 12});
    EnterInn();
    const auto hero = Hired("38_Huntsman_01");
    EXPECT_FALSE(UiWinHeroTransformCheck::IsOffered(*Hired("54_Alice_03")->HeroSpec));
    const auto now = Clock().UniversalTicks();
    SetDate({2021, 3, VornhollowConstants.TransformLimitDay + 1});
    EXPECT_FALSE(UiWinHeroTransformCheck::IsOffered(*hero->HeroSpec));
    Clock().SetUniversalTicks(now);

    const int keys = Player().AccountData.SummonPoint;
    Inspect(hero);
    TapAndSettle("HeroTransformButton");
    TapAndSettle("KeyReceiveButton");
    TapAndSettle("OKButton");
    EXPECT_FALSE(TopWindow());
    EXPECT_EQ(Player().AccountData.SummonPoint, keys + VornhollowConstants.DungeonKeyCountByNotTransforming);
    EXPECT_FALSE(Inspect(hero).HeroTransformButton->IsSelfActive());
}

} // namespace
} // namespace inn
