// What is collected, drawn, worn and improved between two quests, and after a defeat.
#include "tests/game/journeys/player/Innkeeper.h"

#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/constants/SharedConstants.h"
#include "data/formulas/HeroGrowth.h"
#include "data/heroes/FormationSpecManager.h"
#include "data/heroes/HeroGrowthSpecManagers.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/items/ItemInstance.h"
#include "data/shop/CashShopSpecManager.h"
#include "facilities/blacksmith/windows/ItemResultWindows.h"
#include "facilities/blacksmith/windows/UiWinBlacksmith.h"
#include "facilities/blacksmith/windows/UiWinItemDisassemble.h"
#include "facilities/blacksmith/windows/UiWinItemReinforce.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "heroes/icons/UiHeroEquipmentIcon.h"
#include "heroes/parties/FormationDataManager.h"
#include "heroes/parties/windows/FormationWindows.h"
#include "heroes/screens/HeroInfoPanel.h"
#include "heroes/screens/UiWinHeroManagement.h"
#include "heroes/screens/equipment/UIWinPopUpHeroDetailEquipItemControl.h"
#include "heroes/training/windows/GrowthResultWindows.h"
#include "heroes/training/windows/GrowthTabs.h"
#include "heroes/training/windows/UiWinTrainingRoom.h"
#include "heroes/training/windows/WinPopUpHeroSkillEnhance.h"
#include "items/ItemInventoryData.h"
#include "items/ItemRules.h"
#include "quests/main/ContentLocks.h"
#include "quests/missions/MissionManager.h"
#include "quests/missions/windows/UiWinMissionItem.h"
#include "quests/missions/windows/UiWinQuest.h"
#include "shop/cashshop/Buying.h"
#include "shop/cashshop/windows/ShopWindows.h"
#include "shop/cashshop/windows/UICashShopItem.h"
#include "social/mail/MailBox.h"
#include "social/mail/windows/UiWinMailBox.h"
#include "tests/game/shop/Reveals.h"
#include "ui/dialogs/WinHighGradeIncludedNotification.h"

#include <algorithm>

namespace inn {

namespace {

using Lock = MainQuestLockContentType;

// Slots 0 to 2 are in the equipment row of the hero panel and 3 to 5 in the rune row; Equip relies
// on this split.
constexpr int outfitSlots = 6; // relics are not found on the way

bool IsOpen(Lock content) { return !ContentUnlockConditionChecker::IsContentLocked(content, false); }

// The rarest spare piece, where it is rarer than the one that is worn. That change costs nothing.
ItemPtr BetterPiece(const HeroData& hero, int slot) {
    const ItemSubCategory kind =
        ItemSlotTypeHelper::ToSubCategory(SharedConstants::HeroEquipmentSlotTypeInfo.at(slot));
    // The search starts from the worn piece, so an equally rare one does not replace it. With
    // rarity 2 worn and spares of 2 and 3, the 3 wins. In an empty slot the first piece that fits
    // is taken and then has to be beaten.
    ItemPtr best = hero.Equipments[slot];
    for (const ItemPtr& piece : Player().InventoryData->EquipItemList)
        if (piece->BaseSpec().ItemSubCategory == kind &&
            EquippableClassProcedure::CanWear(hero.HeroSpec->HeroClassType, piece->BaseSpec()) &&
            (!best || piece->ItemRarity() > best->ItemRarity()))
            best = piece;
    // Null tells DoChores that there is nothing to change.
    return best == hero.Equipments[slot] ? nullptr : best;
}

} // namespace

// Notes the gold at the start; the destructor books the difference under the purpose. It must be
// created before the gold is paid and live until it has been taken. From 5000 down to 3800 adds
// 1200. Gold earned in between lowers the sum.
Innkeeper::Spending::Spending(Innkeeper& player, const char* purpose)
    : player(player), purpose(purpose), before(Player().AccountData.GoldCount) {}

Innkeeper::Spending::~Spending() { player.spent[purpose] += before - Player().AccountData.GoldCount; }

// What may be spent without touching the gold set aside for an evolution. It can be negative when
// the savings goal is higher than the purse.
std::int64_t Innkeeper::SpareGold() const { return Player().AccountData.GoldCount - savings; }

bool Innkeeper::HasAll(const MaterialColumns& costs) {
    // The two lists run in parallel: the item at one position needs the quantity at the same
    // position. A cost without materials counts as met.
    const std::vector<int> items = costs.AllMaterials(), counts = costs.AllQuantities();
    for (std::size_t at = 0; at < items.size(); ++at)
        if (Owned(items[at]) < counts[at])
            return false;
    return true;
}

// Mail and missions come first, so that what they bring is at hand for drawing, dressing and
// evolving.
void Innkeeper::DoChores() {
    CollectMail();
    CollectMissions();
    if (Player().AccountData.IsShopTutoCleared)
        Draw();
    // The goal is worked out anew each time: the calls of Evolve below set it, and GrowStronger
    // afterwards respects it through SpareGold.
    savings = 0;
    // Heirs come before fighters and so have the first choice of pieces, materials and gold. An
    // heir has a higher grade than the fighter of its class, so nobody is in both lists.
    for (const std::vector<Hero>& heroes : {Heirs(), Fighters()})
        for (const Hero& hero : heroes) {
            for (int slot = 0; slot < outfitSlots; ++slot)
                if (const Item piece = BetterPiece(*hero, slot))
                    Equip(hero, slot, piece);
            if (hero->IsMaxLevelReached() && IsOpen(Lock::TrainingRoom_Evo_Skl))
                Evolve(hero);
        }
    // Melting starts when more than half of the room is used: with 100 places, from the 51st piece
    // on.
    if (std::ssize(Player().InventoryData->EquipItemList) > Player().AccountData.EquipItemInventorySize / 2 &&
        IsOpen(Lock::Blacksmith))
        MeltSpares();
}

void Innkeeper::GrowStronger() {
    for (const Hero& hero : Fighters()) {
        // Goes through a copy, so the loop does not depend on the hero's equipment while the
        // blacksmith works on it. Empty slots are skipped, and each piece rises by one step at
        // most in a call.
        for (const Item& piece : hero->Equipments.Copy())
            if (piece && IsOpen(Lock::Blacksmith))
                Reinforce(piece);
        if (isThorough && IsOpen(Lock::TrainingRoom_Evo_Skl))
            ImproveSkill(hero);
    }
    if (IsOpen(Lock::TrainingRoom_Reinforce)) {
        // During a quest the fighters get the materials, otherwise their heirs where there are
        // any. There is at most one heir for each fighter, so this limit cuts none of them off.
        auto heroes = CurrentQuest() ? Fighters() : WithPupils(Fighters().size());
        // Those furthest behind go first, in case the materials do not last for all.
        std::ranges::sort(heroes, {}, [](const Hero& hero) { return hero->ReinforceLevel; });
        for (const Hero& hero : heroes)
            Reinforce(hero);
    }
}

// --- Collecting

void Innkeeper::CollectMail() {
    GoTo(ScreenType::Inn);
    if (!Find("NewMailArrived").IsActive())
        return;
    Touch("MailButton");
    // Asks the window again on each call, since the list shrinks as parcels are taken.
    const auto parcels = [this] {
        return BackTo<UiWinMailBox>().RewardMailTab->MailListContents->GetDataLength();
    };
    for (int tries = 0; parcels() > 0; ++tries) {
        // Keeps a mailbox that stays full from turning into an endless loop: after 100 touches
        // with parcels still there, the journey gives up.
        if (tries == 100)
            GiveUp("The mailbox does not get empty");
        Touch("ActionButton");
    }
}

void Innkeeper::CollectMissions() {
    constexpr std::pair<QuestTypes, const char*> tabs[] = {{QuestTypes::DailyMission, "DailyTab"},
                                                           {QuestTypes::WeeklyMission, "WeeklyTab"},
                                                           {QuestTypes::Achievement, "AchievementTab"}};
    // Finds the row anew each time, because the list may change after a reward is collected. Both
    // the test and the touch below must use the current first row.
    const auto firstRow = [this]() -> UiWinMissionItem& {
        const UiWinQuest& window = BackTo<UiWinQuest>();
        const auto& page = window.Controllers.at(static_cast<std::size_t>(window.CurrentTab));
        return *RowAt(*page->ListContents, 0).Get<UiWinMissionItem>();
    };
    for (const auto& [kind, tab] : tabs) {
        if (!Player().MissionManager->HasCanClearQuest(kind))
            continue;
        Open("Quest");
        Touch(tab);
        // Looks at the first row alone, so it counts on the rows with a reward being at the top
        // and stops at the first one that has none.
        while (firstRow().ConnectedData.CanBeCollected())
            Touch(*firstRow().RewardButtonSprite);
    }
}

// What is free, and crates for the gems.
void Innkeeper::Draw() {
    constexpr int oneHero = 2101, oneCrate = 2103, elevenCrates = 2104;
    for (const int index : {oneHero, oneCrate, elevenCrates}) {
        const CashShopSpec& product = *Specs().CashShopSpecManager->GetCashShopSpecByIndex(index);
        // The single draws are taken only when they are free at the moment. The eleven crates are
        // bought when the gems cover the price; exactly enough will do.
        if (index == elevenCrates ? Player().AccountData.GemCount < product.Price
                                  : !CashShopHelper::CheckCanFreePurchase(product))
            continue;
        Open("CashShop", "JewelShop_QOB");
        // The row is recognised by the address of its spec, not by its place in the shop.
        for (const Ref<UICashShopItem>& row : TopWindow()->Owner().GetAllInChildren<UICashShopItem>())
            if (row->ConnectedData.Spec == &product)
                Touch(*row->PurchaseButton);
        Confirm();
        // The reveal has to be finished before its button is touched.
        WatchUntil([this] { return IsRevealed(TopWindow()); });
        Touch("OKButton");
    }
}

// --- Growing

void Innkeeper::Equip(const Hero& hero, int slot, const Item& piece) {
    Open("Management");
    auto& management = Top<UiWinHeroManagement>();
    HeroInfoPanel& panel = *management.HeroInfoPanelWithoutRelic;
    // The window may open with this hero already chosen; then the list is left alone.
    if (panel.SelectedHero() != hero)
        TapEntry(*management.HeroListController, hero);
    // Slot 4, for example, is the rune row at position 1.
    const auto& row = slot < 3 ? panel.EquipmentIconUpdater : panel.RuneIconUpdater;
    Touch(*row->Equipments.at(slot % 3));
    TapEntry(*Top<UIWinPopUpHeroDetailEquipItemControl>().EquipListController, piece);
    Touch("EquipItemButton");
    // A mismatch is recorded as a failure of the test, but the journey goes on.
    EXPECT_EQ(hero->Equipments[slot], piece);
}

// For room and for ore.
void Innkeeper::MeltSpares() {
    Open("Inn", "Blacksmith");
    Touch("DisassembleTab");
    for (const char* const stars : {"PickGrade1", "PickGrade2"})
        Touch(stars);
    // With nothing picked there is no result window to wait for, so it leaves before confirming.
    if (Top<UiWinBlacksmith>().DisassembleWin->Picked().empty())
        return;
    Touch("ConfirmButton");
    // The warning about high grades appears only for some selections and has a confirm button of
    // the same name.
    if (IsOnTop<WinHighGradeIncludedNotification>())
        Touch("ConfirmButton");
    Await<UiWinDisassembleResultPopUp>();
}

void Innkeeper::Evolve(const Hero& hero) {
    const HeroSpec& kind = *hero->HeroSpec;
    const HeroEvolutionSpec* const step =
        Specs().HeroEvolutionSpec->GetSpec(kind.Grade, kind.HeroClassType, kind.EvolutionLevel + 1);
    // No next step, or missing materials: nothing is saved for it, as gold alone would not help.
    if (!step || !HasAll(*step))
        return;
    // Compares with the whole purse, because the savings are meant for just this. Of several
    // evolutions that lack gold the cheapest becomes the goal: 8000 and then 5000 leaves 5000.
    // Zero stands for no goal yet.
    if (Player().AccountData.GoldCount < step->GoldCost) {
        savings = savings == 0 ? step->GoldCost : std::min(savings, step->GoldCost);
        ++postponed;
        return;
    }
    // Created after the early returns, and it ends after the result window, when the price has
    // been paid.
    const Spending noted(*this, "evolutions");
    Open("Inn", "TrainingRoom");
    Touch("EvolutionTabButton");
    TapEntry(*Top<UiWinTrainingRoom>().EvolutionTab->Candidates, hero);
    Touch("ConfirmButton");
    Await<WinPopUpHeroEvolutionResult>();
}

void Innkeeper::Reinforce(const Item& piece) {
    const ItemGenReinforceSpec& step =
        Specs().ItemGenSpec->GetReinforceSpec(piece->BaseSpec(), piece->ReinforceLevel + 1);
    if (!HasAll(step))
        return;
    // With 10000 gold, 8000 of it saved, a step for 3000 is put off, since only 2000 are spare.
    // Put-off steps are counted; missing materials are not.
    if (SpareGold() < step.GoldCost) {
        ++postponed;
        return;
    }
    const Spending noted(*this, "equipment");
    Open("Inn", "Blacksmith");
    Touch("ReinforceTab");
    TapEntry(*Top<UiWinBlacksmith>().ReinforceWin->Candidates, piece);
    Touch("ConfirmButton");
    Await<WinItemReinforceResultPopup>();
}

void Innkeeper::Reinforce(const Hero& hero) {
    const HeroSpec& kind = *hero->HeroSpec;
    const HeroReinforceSpec& step =
        *Specs().HeroReinforceSpec->GetSpec(kind.HeroClassType, kind.Grade, hero->ReinforceLevel + 1);
    // Some steps also take a second material. It is kept back as long as this kind of hero still
    // has an evolution to pay for, and the hero waits at that step.
    const bool takesStones = step.Quantity2 > 0;
    if (!HasAll(step) || (takesStones && CommonCalculator::FindEvolutionCost(kind)))
        return;
    Open("Inn", "TrainingRoom");
    Touch("ReinforceTabButton");
    TapEntry(*Top<UiWinTrainingRoom>().ReinforceTab->Candidates, hero);
    Touch("ConfirmButton");
    Await<WinPopUpHeroReinforceResult>();
}

void Innkeeper::ImproveSkill(const Hero& hero) {
    const auto& everybody = Player().HeroManager->AllHiredHeroes;
    // Takes the first hero that qualifies as material. This points into the live list of heroes,
    // so it must be used before the last confirmation, which may change that list.
    const auto teacher = std::ranges::find_if(
        everybody, [&](const Hero& other) { return WinPopUpHeroSkillEnhance::IsMaterialFor(*hero, *other); });
    // The price may be empty, and then there is nothing to improve. Unlike equipment, a skill that
    // lacks gold is not counted as postponed.
    const auto price = CommonCalculator::GetSkillEnhanceCost(*hero->HeroSpec, hero->HeroSkill.SkillLevel);
    if (teacher == everybody.end() || !price || SpareGold() < *price)
        return;
    const Spending noted(*this, "skills");
    Open("Inn", "TrainingRoom");
    Touch("SkillEnhanceTabButton");
    TapEntry(*Top<UiWinTrainingRoom>().SkillEnhanceTab->Candidates, hero);
    Touch("ConfirmButton");
    TapEntry(*Top<WinPopUpHeroSkillEnhance>().Candidates, *teacher);
    Touch("ConfirmButton");
    if (IsInReach("OKButton")) // it is in a party
        Touch("OKButton");
    Await<WinPopUpHeroSkillEnhanceResult>();
}

bool Innkeeper::CanRaiseFormation() const {
    const FormationDataManager& formations = *Player().FormationDataManager;
    const auto party = formations.FindPartyByInstanceID(formations.RecentPartyID);
    // The levels of a formation have consecutive indices. One past the last level can land on
    // level 1 of another formation, which the test for Lv > 1 below turns down. Without a recent
    // party there is nothing to raise.
    const FormationSpec* const next =
        party ? Specs().FormationSpecManager->FindByIndex(formations.OwnedLevelOf(party->SpecID) + 1)
              : nullptr;
    // Asks for more than twice the price, so a step for 4000 needs over 8000 spare and leaves more
    // than the same again.
    return next && next->Lv > 1 && SpareGold() > 2 * next->GoldCost;
}

void Innkeeper::RaiseFormation() {
    const Spending noted(*this, "formations");
    Touch("FormationButton");
    Touch(*RowAt(*Top<UIWinPopUpFormationSelect>().FormationList, 0).Find("ReinforceButton"));
    // These touches must lead back to the party window, because SendParty goes on working there.
    Touch("ConfirmButton");
    Touch("ConfirmButton");
    Touch("ConfirmButton");
}

} // namespace inn
